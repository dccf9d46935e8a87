// The device's analog alarm inputs.
#pragma once

#include "QXProtocolStack/Alarm.h"

namespace QX_QORLIX {

using CReqAnalogAlarmInstance = Instance<"AnalogAlarm.factory.instance">;
using CReqAnalogAlarmDestroy = Request<"AnalogAlarm.destroy">;

struct AnalogAlarmCapsInfo
{
    uint32_t dwSize;
    uint32_t nLocalAnalogs;
    int32_t nDefenceAreaTypeNum;
    DefenceAreaType emDefenceAreaTypes[8];
    int32_t nMaxDelay;
};
static_assert(sizeof(AnalogAlarmCapsInfo) == 48);
void Fields(Io& io, AnalogAlarmCapsInfo& caps);

using CReqAnalogAlarmCaps = Request<"AnalogAlarm.getCaps", None, AnalogAlarmCapsInfo>;

void CopyAnalogAlarmCapsInfo(const AnalogAlarmCapsInfo* from, AnalogAlarmCapsInfo* to);

}  // namespace QX_QORLIX
