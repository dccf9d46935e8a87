#include "frontend/AlarmFunMdl.h"

#include <algorithm>
#include <utility>

#include "QXProtocolStack/Alarm.h"
#include "QXProtocolStack/EventLog.h"
#include "QXProtocolStack/EventManager.h"
#include "QXProtocolStack/EventStream.h"
#include "Utils/Log.h"
#include "Utils/StrParse.h"
#include "Utils/Text.h"
#include "frontend/Include/Operation.h"
#include "frontend/Manager.h"

namespace QX_QORLIX {

namespace {

class StreamSubscription : public Subscription
{
public:
    StreamSubscription(CDevice* device, const QX_SubscribeParam& param);

private:
    std::unique_ptr<IPDU> MakeAttach(bool again) override;
    uint32_t GetNumber(const IPDU& attached) const override
    {
        return static_cast<const CReqEventAttach&>(attached).GetSID();
    }
    std::unique_ptr<IPDU> MakeDetach(uint32_t number) override;
    void OnMessage(const char* data, int jsonLength, int binaryLength) override;
    bool IsWanted(const char* code) const;

    const QX_EventCodeFilter m_filter;
    const QX_EventCallback m_callback;
    const uint64_t m_user;
    std::vector<std::string> m_codes;  // none: all
    bool m_hasLeftOut = false;         // for the dispatcher only
};

StreamSubscription::StreamSubscription(CDevice* device, const QX_SubscribeParam& param)
    : Subscription(device, "eventManager"), m_filter(param.stuFilter), m_callback(param.cbEvent), m_user(param.dwUser)
{
    CStrParse codes(m_filter.szCodes, "&&");
    for (int i = 0; i < codes.Size(); ++i) m_codes.push_back(codes.GetWord(i));
    if (m_codes.size() == 1 && CompareStringNoCase(m_codes[0].c_str(), "All") == 0) m_codes.clear();
}

std::unique_ptr<IPDU> StreamSubscription::MakeAttach(bool again)
{
    auto attach = std::make_unique<CReqEventAttach>();
    attach->in.stuFilter = m_filter;
    if (again) CopyTextToBuffer("All", attach->in.stuFilter.szCodes, sizeof(attach->in.stuFilter.szCodes));
    return attach;
}

std::unique_ptr<IPDU> StreamSubscription::MakeDetach(uint32_t number)
{
    auto detach = std::make_unique<CReqEventDetach>();
    detach->in.stuFilter = m_filter;
    detach->in.nSID = number;
    return detach;
}

// After a lost link the subscription is to "All", so the library has to pick the wanted events.
bool StreamSubscription::IsWanted(const char* code) const
{
    return m_codes.empty() || std::find(m_codes.begin(), m_codes.end(), code) != m_codes.end();
}

void StreamSubscription::OnMessage(const char* data, int jsonLength, int binaryLength)
{
    if (!m_callback) return;
    TaskThread& dispatcher = CManager::Instance().GetDispatcher();
    EventReader events(data, jsonLength, binaryLength);
    bool more;
    do {
        more = false;
        // One pass through the gate for many events, but it is left for what cannot wait, such as a lost session.
        CallApplication([&] {
            do {
                EventStreamRecord event;
                more = !HasEnded() && events.Next(event);
                if (more && IsWanted(event.szCode)) m_callback(m_device->handle, event.szCode, &event, m_user);
            } while (more && !dispatcher.IsHurried());
        });
    } while (more && dispatcher.RunUrgent());
    const char* const unknown = events.LastUnknown();
    if (unknown && IsWanted(unknown) && !std::exchange(m_hasLeftOut, true))
        LOG_ERROR("%s sends events that are not delivered, such as %.64s", m_device->GetIp().c_str(), unknown);
}

}  // namespace

QX_HANDLE CAlarmFunMdl::Subscribe(CDevice* device, const QX_SubscribeParam* pIn, int nWaitTime)
{
    if (!pIn || pIn->dwSize == 0) return NoHandle(QX_ERROR_HANDLE);
    QX_SubscribeParam in{sizeof(in), {sizeof(in.stuFilter)}};
    CopySubscribeParam(pIn, &in);
    return m_subscriptions.Open(std::make_shared<StreamSubscription>(device, in), nWaitTime);
}

int CAlarmFunMdl::StopSubscribe(QX_HANDLE hSubscription)
{
    return m_subscriptions.Stop(hSubscription);
}

int CAlarmFunMdl::ReleaseDevice(CDevice* device)
{
    return m_subscriptions.Release(device);
}

bool CAlarmFunMdl::RestoreDevice(CDevice* device)
{
    return m_subscriptions.Restore(device);
}

bool CAlarmFunMdl::GetAlarmSlotCounts(CDevice* device, int32_t* pInputs, int32_t* pOutputs)
{
    if (!device || !pInputs || !pOutputs) return false;
    const RemoteInstance alarm(device, "alarm", 0);  // some devices answer without one
    if (IsUnanswered(alarm.Status())) return false;
    CReqAlarmGetInSlots inputs;
    const int status = RunRequest(device, inputs, 0, alarm.Id());
    if (IsUnanswered(status)) return false;
    if (status == QX_OK) *pInputs = inputs.out.value;
    CReqAlarmGetOutSlots outputs;
    if (RunRequest(device, outputs, 0, alarm.Id()) != QX_OK) return false;
    *pOutputs = outputs.out.value;
    return true;
}

int CAlarmFunMdl::GetEventLog(CDevice* device, const QX_EventLogParam* pIn, QX_EventLogResult* pOut, int nWaitTime)
{
    if (const int status = CheckRecords(pIn, pOut)) return status;
    CReqGetAlarmEventLog request;
    CopyRecord(pIn, &request.in);
    CopyRecord(pOut, &request.out);
    const int status = RunRequestWithBinary(device, request, nWaitTime);
    CopyRecord(&request.out, pOut);
    return status;
}

int CAlarmFunMdl::TriggerAutoInspection(CDevice* device, int nWaitTime)
{
    JsonReqRes request("RPCTest.autoInspection");
    return RunRequest(device, request, nWaitTime);
}

}  // namespace QX_QORLIX
