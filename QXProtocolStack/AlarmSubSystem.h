// One sub-system of an alarm panel: an instance stands for its number.
#pragma once

#include "QXProtocolStack/Request.h"
#include "api/QorlixAlarm.h"

namespace QX_QORLIX {

using CReqAlarmSubSystemInstance = Instance<"alarmSubSystem.factory.instance", Member<"channel", int32_t>>;
using CReqAlarmSubSytemDestroy = Request<"alarmSubSystem.destroy", None, None, QX_ERROR_ANSWER>;
using CReqAlarmSubSystemSetActive = Request<"alarmSubSystem.setActive", Member<"active", bool>, None, QX_ERROR_ANSWER>;

class CReqAlarmSubSystemGetActiveStatus
    : public Request<"alarmSubSystem.getActiveStatus", None, Member<"active", bool>, QX_ERROR_ANSWER>
{
protected:
    int ParseResult(Value& root) override;
};

void CopySubSystemActiveParam(const QX_SubSystemActiveParam* from, QX_SubSystemActiveParam* to);
inline constexpr auto CopySubSystemActiveInfo = &CopySubSystemActiveParam;

}  // namespace QX_QORLIX
