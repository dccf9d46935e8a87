// What a metal detector feels.
#pragma once

#include "ktprotocolstack/base/Request.h"

namespace kt::devices {

struct MetalDetectInfo
{
    uint32_t nMetalIntensity;
    uint32_t nSignalPhaseDiff;
    uint32_t nDoorRegion;
    int32_t nAlarmPositionCount;
    uint32_t nAlarmPositions[128];
    uint32_t nTurnOffMetalDetect;  // this and the next: one above the device's number, 0: not given
    uint32_t nWriteToFlash;
    uint32_t nMetalRelativeIntensity;
};
void Fields(Io& io, MetalDetectInfo& info);

using CAttachMetalDetectInfoManager =
    Attach<"MetalDetectInfoManager.attachMetalDetectInfo", "client.notifyMetalDetectInfoManager", MetalDetectInfo, None,
           Proc::None, From<"MetalDetectInfo">, TakesSid>;
using CDetachMetalDetectInfoManager = Request<"MetalDetectInfoManager.detachMetalDetectInfo", Member<"SID", uint32_t>>;
using CReqGetMetalDetectInfo =
    Request<"MetalDetectInfoManager.getMetalDetectInfo", None, MetalDetectInfo, Answer::Always>;

}  // namespace kt::devices
