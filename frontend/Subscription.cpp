#include "frontend/Include/Subscription.h"

#include <optional>

#include "Utils/Guarded.h"
#include "Utils/Log.h"
#include "frontend/DeviceFunMdl.h"
#include "frontend/Include/Operation.h"
#include "frontend/LastError.h"
#include "frontend/Manager.h"

namespace QX_QORLIX {

static constexpr int kRestoreWaitTime = 12000;  // a device that has just started is slow
static constexpr char kRestoring[] = "Attaching a subscription again";

static CDeviceFunMdl& Devices()
{
    return *CManager::Instance().GetDeviceFunMdl();
}

Subscription::Subscription(CDevice* device, const char* service) : m_device(device->Share()), m_service(service)
{
    m_attachment.login = device->GetLoginCount();
}

bool Subscription::Listen(Attachment& attachment)
{
    const std::lock_guard lock(m_mutex);
    if (m_ended || m_attachment.login != attachment.login) return false;
    if (!m_route) {
        m_route = MakeRoute([weak = weak_from_this()](const char* data, int jsonLength, int binaryLength) {
            if (const auto self = weak.lock()) self->OnMessage(data, jsonLength, binaryLength);
        });
    }
    if (!AddRoute(attachment.number, m_route, attachment.login)) {
        return LOG_FAIL(false, "The number %u that %s gives to a subscription is taken or out of date",
                        std::exchange(attachment.number, 0), m_device->GetIp().c_str());
    }
    m_attachment = attachment;
    m_attaching = false;
    return true;
}

void Subscription::End()
{
    m_ended = true;
    m_gate.Close();
    Attachment attachment;
    {
        const std::lock_guard lock(m_mutex);
        m_device->RemoveRoute(std::exchange(m_route, nullptr));
        std::swap(attachment, m_attachment);
    }
    KTTools::Guarded("Ending a subscription", [&] { Detach(attachment); });
}

void Subscription::Detach(const Attachment& attachment)
{
    // The numbers of an earlier login may belong to others now.
    if (attachment.login != m_device->GetLoginCount()) return;
    const auto send = [&](IPDU& request) {
        Stamp(m_device.get(), request, attachment.instance);
        Devices().SendOnly(m_device.get(), request);
    };
    if (attachment.number != 0) send(*MakeDetach(attachment.number));
    if (attachment.instance == 0) return;
    IPDU destroy((m_service + ".destroy").c_str());
    send(destroy);
}

// The device may have given the same number to another subscription, which goes on.
void Subscription::DetachUnclaimed(const Attachment& attachment)
{
    const Route route = MakeRoute([](const char*, int, int) {});
    if (attachment.number != 0 && AddRoute(attachment.number, route, attachment.login)) Detach(attachment);
    m_device->RemoveRoute(route);
}

std::unique_ptr<IPDU> Subscription::StartAttach(unsigned login, bool again)
{
    auto attach = MakeAttach(again);
    attach->whenLate = [=, self = shared_from_this()](const RequestInfo& info, const char* text, int length) {
        const auto attached = self->MakeAttach(again);
        attached->SetRequestInfo(&info);
        if (attached->Deserialize(text, length) != QX_OK) return;
        const Attachment late{login, 0, self->GetNumber(*attached)};  // the instance has been closed
        self->m_device->BeginAttaching()->Add([=] { self->DetachUnclaimed(late); });
    };
    return attach;
}

// ---- After a lost link ----

bool Subscription::Restore()
{
    const unsigned login = m_device->GetLoginCount();
    {
        const std::lock_guard lock(m_mutex);
        if (m_ended) return true;
        if (m_attachment.login == login && m_attaching) return false;
        if (m_attachment.login == login && m_attachment.number != 0) return true;
        const auto now = std::chrono::steady_clock::now();
        if (m_attachment.login != login)
            m_firstTry = now;
        else if (now < m_nextTry)
            return false;
        m_nextTry = now + RestorePause(now - m_firstTry);
        m_attaching = true;
        m_attachment = {login};
    }
    if (!KTTools::Guarded(kRestoring, [&] { OpenAgain(login); })) Retry(login);
    return false;
}

void Subscription::OpenAgain(unsigned login)
{
    if (m_service.empty()) return AttachAgain(login, 0);
    auto open = std::make_unique<InstanceRequest>((m_service + ".factory.instance").c_str());
    DestroyWhenLate(m_device.get(), *open, m_service);
    Stamp(m_device.get(), *open);
    const auto done = [=, self = shared_from_this()](int status, IPDU& opened) {
        if (status == QX_OK)
            self->m_device->LastInstance(self->m_service) = CDevice::InstanceKey(login, opened.GetObject());
        if (status != QX_OK || !KTTools::Guarded(kRestoring, [&] { self->AttachAgain(login, opened.GetObject()); }))
            self->Retry(login);
    };
    Devices().SendWithCallback(m_device.get(), std::move(open), kRestoreWaitTime, done);
}

void Subscription::AttachAgain(unsigned login, unsigned instance)
{
    auto attach = StartAttach(login, true);
    Stamp(m_device.get(), *attach, instance);
    const auto done = [=, self = shared_from_this(), attaching = m_device->BeginAttaching()](int status, IPDU& answer) {
        Attachment attachment{login, instance, status == QX_OK ? self->GetNumber(answer) : 0};
        KTTools::Guarded(kRestoring, [&] {
            if (attachment.number == 0 || !self->Listen(attachment)) self->Detach(attachment);
        });
        self->Retry(login);  // unless it is attached now
    };
    Devices().SendWithCallback(m_device.get(), std::move(attach), kRestoreWaitTime, done);
}

// Lets the next call of Restore try again.
void Subscription::Retry(unsigned login)
{
    const std::lock_guard lock(m_mutex);
    if (m_attachment.login == login) m_attaching = false;
}

// ---- The list ----

QX_HANDLE SubscriptionList::Open(const std::shared_ptr<Subscription>& subscription, int waitTime)
{
    CDevice* const device = subscription->m_device.get();
    const unsigned login = device->GetLoginCount();
    const auto attaching = device->BeginAttaching();
    std::optional<RemoteInstance> instance;
    if (!subscription->m_service.empty()) {
        instance.emplace(device, subscription->m_service.c_str(), waitTime);
        if (!*instance) return NoHandle(instance->Status());
    }
    const unsigned object = instance ? instance->Id() : 0;
    const auto attach = subscription->StartAttach(login, false);
    const int status = RunRequest(device, *attach, waitTime, object);
    if (status != QX_OK) return NoHandle(status);
    const uint32_t number = subscription->GetNumber(*attach);
    if (number == 0) return NoHandle(QX_ERROR_NOT_SUPPORTED);

    // Listed first: if the link is lost now, the subscription is restored.
    if (!m_subscriptions.Add(subscription, device->GetGate())) return 0;
    Subscription::Attachment attachment{login, object, number};
    bool listens = false;
    const bool tried =
        KTTools::Guarded("Listening to a subscription", [&] { listens = subscription->Listen(attachment); });
    if (!listens) {
        const int error = subscription->HasEnded() ? QX_ERROR_HANDLE : QX_ERROR_SEND;  // by a log-out
        Stop(subscription->handle);
        return NoHandle(tried ? error : QX_ERROR_MEMORY);
    }
    if (instance) instance->Keep();
    return subscription->handle;
}

int SubscriptionList::Stop(QX_HANDLE handle)
{
    if (const auto subscription = m_subscriptions.Find(handle)) subscription->End();
    Gate::WaitFor(handle);
    if (m_subscriptions.Take(handle)) return QX_OK;
    CLastError::SetLastError(QX_ERROR_HANDLE);
    return -1;
}

int SubscriptionList::Release(CDevice* device)
{
    for (const auto& subscription : m_subscriptions.All()) {
        if (!subscription->BelongsTo(device)) continue;
        subscription->End();
        m_subscriptions.Take(subscription->handle);
    }
    return QX_OK;
}

bool SubscriptionList::Restore(CDevice* device)
{
    bool restored = true;
    for (const auto& subscription : m_subscriptions.All())
        if (subscription->BelongsTo(device) && !subscription->Restore()) restored = false;
    return restored;
}

}  // namespace QX_QORLIX
