#include "QXProtocolStack/AnalogAlarm.h"

#include "QXProtocolStack/Alarm.h"
#include "Utils/ParamConvert.h"

namespace QX_QORLIX {

void Fields(Io& io, AnalogAlarmCapsInfo& caps)
{
    Io at = io.At("caps");
    at("LocalAnalogs", caps.nLocalAnalogs);
    at("DefenceAreaTypes", ListOf<Names>(caps.nDefenceAreaTypeNum, caps.emDefenceAreaTypes, kDefenceAreaTypes));
    at("MaxDelay", caps.nMaxDelay);
}

void CopyAnalogAlarmCapsInfo(const AnalogAlarmCapsInfo* from, AnalogAlarmCapsInfo* to)
{
    using T = AnalogAlarmCapsInfo;
    CopyFields(from, to, &T::nLocalAnalogs, &T::nDefenceAreaTypeNum, &T::emDefenceAreaTypes, &T::nMaxDelay);
}

}  // namespace QX_QORLIX
