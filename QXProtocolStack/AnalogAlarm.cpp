#include "QXProtocolStack/AnalogAlarm.h"

#include "Utils/ParamConvert.h"

namespace QX_QORLIX {

void Fields(Io& io, AnalogAlarmCapsInfo& caps)
{
    Io at = io.At("caps");
    at("LocalAnalogs", caps.nLocalAnalogs);
    at("DefenceAreaTypes", List{caps.nDefenceAreaTypeNum, caps.emDefenceAreaTypes});
    at("MaxDelay", caps.nMaxDelay);
}

void CopyAnalogAlarmCapsInfo(const AnalogAlarmCapsInfo* from, AnalogAlarmCapsInfo* to)
{
    using T = AnalogAlarmCapsInfo;
    CopyFields(from, to, &T::nLocalAnalogs, &T::nDefenceAreaTypeNum, &T::emDefenceAreaTypes, &T::nMaxDelay);
}

}  // namespace QX_QORLIX
