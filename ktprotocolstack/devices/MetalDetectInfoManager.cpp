#include "ktprotocolstack/devices/MetalDetectInfoManager.h"

namespace kt::devices {

void Fields(Io& io, MetalDetectInfo& r)
{
    io("MetalIntensity", r.nMetalIntensity)("SignalPhaseDiff", r.nSignalPhaseDiff)("DoorRegion", r.nDoorRegion);
    io("AlarmPositon", List{r.nAlarmPositionCount, r.nAlarmPositions});  // as devices spell it
    io.IfPresent("TurnOffMetalDetect", UnsignedPlusOne{r.nTurnOffMetalDetect});
    io.IfPresent("WriteToFlash", UnsignedPlusOne{r.nWriteToFlash})("MetalRelativeIntensity", r.nMetalRelativeIntensity);
}

}  // namespace kt::devices
