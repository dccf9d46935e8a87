/*
 * Ties the members of each factory test record to their names on the wire; one function per record
 * serves both directions, as Io either writes the request or reads the answer.
 */
#include "ktprotocolstack/robots/RobotFactoryTester.h"

namespace kt::robots {

void Fields(Io& io, RobotPreventFallingInfo& r)
{
    io("value", List{r.nValueCount, r.nValues});
}

void Fields(Io& io, RobotControlLightParam& r)
{
    io("mask", r.wMask)("color", r.nColor)("intervalTime", r.nIntervalTime);
}

void Fields(Io& io, RobotUsbDevice& r)
{
    io("Vid", r.nVid)("Pid", r.nPid);
}

void Fields(Io& io, RobotUsbListInfo& r)
{
    io("infos", List{r.nDeviceCount, r.stuDevices});
}

void Fields(Io& io, RobotKeyInfo& r)
{
    // Both values sit one level down, inside the keyInfo object.
    io.At("keyInfo")("KeyId", r.nKeyId)("Action", r.nAction);
}

void Fields(Io& io, RobotControlVoiceParam& r)
{
    io("voiceId", r.nVoiceId);
}

}  // namespace kt::robots
