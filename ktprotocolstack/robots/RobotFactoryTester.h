// What is tried out on robots before they leave the factory.
#pragma once

#include "ktprotocolstack/base/Request.h"

namespace kt::robots {

struct RobotPreventFallingInfo
{
    // Holds the size of the whole record, set by default on construction; Fields gives it no name,
    // so it is not sent or read.
    uint32_t dwSize = sizeof(RobotPreventFallingInfo);
    // Travels with nValues as one list, in which 4 values have room.
    int32_t nValueCount;
    int32_t nValues[4];
};
void Fields(Io& io, RobotPreventFallingInfo& r);

struct RobotControlLightParam
{
    uint32_t dwSize = sizeof(RobotControlLightParam);
    uint16_t wMask;
    int32_t nColor;
    int32_t nIntervalTime;
};
void Fields(Io& io, RobotControlLightParam& r);

struct RobotUsbDevice
{
    int32_t nVid;
    int32_t nPid;
};
void Fields(Io& io, RobotUsbDevice& r);

struct RobotUsbListInfo
{
    uint32_t dwSize = sizeof(RobotUsbListInfo);
    // Tells how many entries of stuDevices are in use, 20 at most.
    int32_t nDeviceCount;
    RobotUsbDevice stuDevices[20];
};
void Fields(Io& io, RobotUsbListInfo& r);

// Arrives with the client.notifyKeyInfo notification instead of as an answer, and unlike the
// request records it has no dwSize. A member added here must also be added to Fields, or it is
// left out when reading.
struct RobotKeyInfo
{
    int32_t nKeyId;
    int32_t nAction;
};
void Fields(Io& io, RobotKeyInfo& r);

struct RobotControlVoiceParam
{
    uint32_t dwSize = sizeof(RobotControlVoiceParam);
    int32_t nVoiceId;
};
void Fields(Io& io, RobotControlVoiceParam& r);

using CReqRobotGetPreventFallingInfo =
    Request<"RobotFactoryTester.getPreventFallingInfo", None, RobotPreventFallingInfo, Answer::Params>;
using CReqRobotControlLight = Request<"RobotFactoryTester.controlLight", RobotControlLightParam>;
using CReqRobotControlVoice = Request<"RobotFactoryTester.controlVoice", RobotControlVoiceParam>;
using CReqRobotGetUSBList = Request<"RobotFactoryTester.getUsbList", None, RobotUsbListInfo, Answer::Params>;
using CReqRobotKeyInfoManagerAttach =
    Attach<"RobotFactoryTester.attachKeyInfo", "client.notifyKeyInfo", RobotKeyInfo, None, NeedsParams>;

}  // namespace kt::robots
