#include "frontend/AlarmFunMdl.h"

#include <algorithm>

#include "QXProtocolStack/EventLog.h"
#include "QXProtocolStack/EventManager.h"
#include "QXProtocolStack/EventStream.h"
#include "Utils/StrParse.h"
#include "Utils/Text.h"
#include "frontend/DeviceFunMdl.h"
#include "frontend/Include/Gate.h"
#include "frontend/Include/Operation.h"
#include "frontend/LastError.h"
#include "frontend/Manager.h"

namespace QX_QORLIX {

static CDeviceFunMdl& Devices()
{
    return *CManager::Instance().GetDeviceFunMdl();
}

class CAlarmFunMdl::Subscription : public Handled, public std::enable_shared_from_this<Subscription>
{
public:
    // What the device has given for the subscription, in which login.
    struct Attachment
    {
        unsigned login = 0;
        unsigned instance = 0;
        uint32_t sid = 0;
    };

    Subscription(CDevice* device, const QX_SubscribeParam& param, unsigned login);

    bool BelongsTo(const CDevice* device) const { return m_device.get() == device; }
    bool Hears(const CDevice* device, uint32_t sid);

    bool Listen(const Attachment& attachment);  // false: it was given in vain
    bool Restore();                             // in a new login; true: it is done
    void End();

private:
    void Attach(unsigned login, unsigned instance);
    void Retry(unsigned login);
    void Detach(const Attachment& attachment);
    void OnMessage(const char* data, int jsonLength, int binaryLength);
    bool IsWanted(const char* code) const;  // since a lost link the device sends all its events

    const std::shared_ptr<CDevice> m_device;
    const QX_EventCodeFilter m_filter;
    const QX_EventCallback m_callback;
    const uint64_t m_user;
    std::vector<std::string> m_codes;  // none: all
    Gate m_gate;
    std::atomic<bool> m_ended{false};

    std::mutex m_mutex;
    bool m_attaching = true;
    Attachment m_attachment;
    Route m_route;
};

CAlarmFunMdl::Subscription::Subscription(CDevice* device, const QX_SubscribeParam& param, unsigned login)
    : m_device(device->Share()), m_filter(param.stuFilter), m_callback(param.cbEvent), m_user(param.dwUser)
{
    m_attachment.login = login;
    CStrParse codes(m_filter.szCodes, "&&");
    for (int i = 0; i < codes.Size(); ++i) m_codes.push_back(codes.GetWord(i));
    if (m_codes.size() == 1 && CompareStringNoCase(m_codes[0].c_str(), "All") == 0) m_codes.clear();
}

bool CAlarmFunMdl::Subscription::Hears(const CDevice* device, uint32_t sid)
{
    const std::lock_guard lock(m_mutex);
    return BelongsTo(device) && m_attachment.sid == sid && m_attachment.login == device->GetLoginCount();
}

bool CAlarmFunMdl::Subscription::Listen(const Attachment& attachment)
{
    const std::lock_guard lock(m_mutex);
    if (m_ended || m_attachment.login != attachment.login || m_device->GetLoginCount() != attachment.login)
        return false;
    m_attachment = attachment;
    m_attaching = false;
    m_route = m_device->AddSubscription(attachment.sid,
                                        [weak = weak_from_this()](const char* data, int jsonLength, int binaryLength) {
                                            if (const auto self = weak.lock())
                                                self->OnMessage(data, jsonLength, binaryLength);
                                        });
    return true;
}

void CAlarmFunMdl::Subscription::End()
{
    m_ended = true;
    m_gate.Close();
    Attachment attachment;
    {
        const std::lock_guard lock(m_mutex);
        m_route.reset();
        std::swap(attachment, m_attachment);
    }
    Detach(attachment);
}

void CAlarmFunMdl::Subscription::Detach(const Attachment& attachment)
{
    // The numbers of an earlier login may be somebody else's now.
    if (attachment.instance == 0 || attachment.login != m_device->GetLoginCount()) return;
    if (attachment.sid != 0) {
        CReqEventDetach detach;
        detach.in.stuFilter = m_filter;
        detach.in.nSID = attachment.sid;
        Stamp(m_device.get(), detach, attachment.instance);
        Devices().SendOnly(m_device.get(), detach);
    }
    CReqEventDestroy destroy;
    Stamp(m_device.get(), destroy, attachment.instance);
    Devices().SendOnly(m_device.get(), destroy);
}

// ---- After a lost link ----

bool CAlarmFunMdl::Subscription::Restore()
{
    const unsigned login = m_device->GetLoginCount();
    {
        const std::lock_guard lock(m_mutex);
        if (m_ended) return true;
        if (m_attachment.login == login && m_attaching) return false;
        if (m_attachment.login == login && m_attachment.sid != 0) return true;
        m_attaching = true;
        m_attachment = {login};
        m_route.reset();
    }
    auto open = std::make_unique<CReqEventInstance>();
    Stamp(m_device.get(), *open);
    Devices().SendAsync(m_device.get(), std::move(open), 0, [=, self = shared_from_this()](int status, IPDU& opened) {
        if (status == QX_OK)
            self->Attach(login, opened.GetObject());
        else
            self->Retry(login);
    });
    return false;
}

void CAlarmFunMdl::Subscription::Attach(unsigned login, unsigned instance)
{
    auto attach = std::make_unique<CReqEventAttach>();
    CopyTextToBuffer("All", attach->in.stuFilter.szCodes, sizeof(attach->in.stuFilter.szCodes));
    Stamp(m_device.get(), *attach, instance);
    Devices().SendAsync(m_device.get(), std::move(attach), 0, [=, self = shared_from_this()](int status, IPDU& answer) {
        const Attachment attachment{login, instance, static_cast<CReqEventAttach&>(answer).GetSID()};
        if (status == QX_OK && attachment.sid != 0 && self->Listen(attachment)) return;
        self->Detach(attachment);
        self->Retry(login);
    });
}

// With the next call of Restore.
void CAlarmFunMdl::Subscription::Retry(unsigned login)
{
    const std::lock_guard lock(m_mutex);
    if (m_attachment.login == login) m_attaching = false;
}

// ---- Delivery ----

bool CAlarmFunMdl::Subscription::IsWanted(const char* code) const
{
    return m_codes.empty() || std::find(m_codes.begin(), m_codes.end(), code) != m_codes.end();
}

void CAlarmFunMdl::Subscription::OnMessage(const char* data, int jsonLength, int binaryLength)
{
    if (!m_callback) return;
    CReqEventNotifyServerToClient message;
    if (message.DeserializeWithBinary(data, jsonLength, binaryLength) != QX_OK) return;
    // Through the gate once for all: events are many.
    m_gate.Call([&] {
        for (const EventStreamRecord& event : message.GetEventList()) {
            if (m_ended) return;
            if (IsWanted(event.szCode)) m_callback(m_device->handle, event.szCode, &event, m_user);
        }
    });
}

// ---- The operations ----

QX_HANDLE CAlarmFunMdl::Subscribe(CDevice* device, const QX_SubscribeParam* pIn, int nWaitTime)
{
    const auto fail = [](int error) {
        CLastError::SetLastError(error);
        return QX_HANDLE{0};
    };
    if (!pIn || pIn->dwSize == 0) return fail(QX_ERROR_HANDLE);
    QX_SubscribeParam in{sizeof(in), {sizeof(in.stuFilter)}};
    CopySubscribeParam(pIn, &in);

    const unsigned login = device->GetLoginCount();
    RemoteInstance instance(device, "eventManager", nWaitTime);
    if (!instance) return fail(instance.Status());
    CReqEventAttach attach;
    attach.in.stuFilter = in.stuFilter;
    const int status = RunRequest(device, attach, nWaitTime, instance.Id());
    if (status != QX_OK) return fail(status);
    const uint32_t sid = attach.GetSID();
    if (sid == 0) return fail(QX_ERROR_NOT_SUPPORTED);
    for (const auto& other : m_subscriptions.All())
        if (other->Hears(device, sid)) return fail(QX_ERROR_SEND);

    const auto subscription = std::make_shared<Subscription>(device, in, login);
    // Listed first: if the link is lost now, the subscription is restored.
    m_subscriptions.Add(subscription);
    if (!subscription->Listen({login, instance.Id(), sid})) {
        StopSubscribe(subscription->handle);
        return fail(QX_ERROR_SEND);
    }
    instance.Keep();
    return subscription->handle;
}

int CAlarmFunMdl::StopSubscribe(QX_HANDLE hSubscription)
{
    // It leaves the list when its last callback has returned: whoever finds it gone relies on that.
    if (const auto subscription = m_subscriptions.Find(hSubscription)) subscription->End();
    if (m_subscriptions.Take(hSubscription)) return QX_OK;
    CLastError::SetLastError(QX_ERROR_HANDLE);
    return -1;
}

int CAlarmFunMdl::ReleaseDevice(CDevice* device)
{
    for (const auto& subscription : m_subscriptions.All()) {
        if (!subscription->BelongsTo(device)) continue;
        subscription->End();
        m_subscriptions.Take(subscription->handle);
    }
    return QX_OK;
}

bool CAlarmFunMdl::RestoreDevice(CDevice* device)
{
    bool restored = true;
    for (const auto& subscription : m_subscriptions.All())
        if (subscription->BelongsTo(device) && !subscription->Restore()) restored = false;
    return restored;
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
