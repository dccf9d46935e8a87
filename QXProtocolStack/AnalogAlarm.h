// The device's analog alarm inputs.
#pragma once

#include "QXProtocolStack/Request.h"

namespace QX_QORLIX {

using CReqAnalogAlarmInstance = Instance<"AnalogAlarm.factory.instance">;
using CReqAnalogAlarmDestroy = Request<"AnalogAlarm.destroy">;

struct AnalogAlarmCapsInfo
{
    uint32_t dwSize;
    uint32_t nLocalAnalogs;
    int32_t nDefenceAreaTypeNum;
    int32_t emDefenceAreaTypes[8];  // positions in kDefenceAreaTypes
    int32_t nMaxDelay;
};
static_assert(sizeof(AnalogAlarmCapsInfo) == 48);
void Fields(Io& io, AnalogAlarmCapsInfo& caps);

using CReqAnalogAlarmCaps = Request<"AnalogAlarm.getCaps", None, AnalogAlarmCapsInfo>;

void CopyAnalogAlarmCapsInfo(const AnalogAlarmCapsInfo* from, AnalogAlarmCapsInfo* to);

}  // namespace QX_QORLIX
