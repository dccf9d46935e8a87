// Event subscriptions, their delivery, and the event log.
#pragma once

#include "api/Qorlix.h"
#include "frontend/FunMdl.h"

namespace QX_QORLIX {

class CAlarmFunMdl : public IFunMdl
{
public:
    using IFunMdl::IFunMdl;

    QX_HANDLE Subscribe(CDevice* device, const QX_SubscribeParam* pIn, int nWaitTime);
    int StopSubscribe(QX_HANDLE hSubscription);
    int GetEventLog(CDevice* device, const QX_EventLogParam* pIn, QX_EventLogResult* pOut, int nWaitTime);
    int TriggerAutoInspection(CDevice* device, int nWaitTime);
};

}  // namespace QX_QORLIX
