// Subscriptions to what a service of a device reports by itself. They outlive a lost link: the next login attaches them
// again. Derive one class for each kind, and keep its subscriptions in a list:
//
//     QX_HANDLE CXFunMdl::Attach(…) { return m_attachments.Open(std::make_shared<XSubscription>(…), nWaitTime); }
//     int CXFunMdl::Detach(QX_HANDLE hAttach) { return m_attachments.Stop(hAttach); }
//     int CXFunMdl::ReleaseDevice(CDevice* device) { return m_attachments.Release(device); }
//     bool CXFunMdl::RestoreDevice(CDevice* device) { return m_attachments.Restore(device); }
#pragma once

#include <algorithm>
#include <atomic>
#include <chrono>
#include <functional>
#include <memory>
#include <mutex>
#include <vector>

#include "QXProtocolStack/Request.h"
#include "frontend/Device.h"
#include "frontend/Include/Gate.h"
#include "frontend/Include/HandleList.h"

namespace QX_QORLIX {

// Subscriptions of one session that are being attached hold this together. Its tasks run when the last has its answer:
// until then nobody knows whose a number is.
class AfterAttaching
{
public:
    ~AfterAttaching()
    {
        for (const auto& task : m_tasks) KTTools::Guarded("After subscriptions were attached", task);
    }
    void Add(std::function<void()> task)
    {
        const std::lock_guard lock(m_mutex);
        m_tasks.push_back(std::move(task));
    }

private:
    std::mutex m_mutex;
    std::vector<std::function<void()>> m_tasks;
};

// Before a subscription that has been refused for so long is tried again: short while the device may still be starting.
inline std::chrono::seconds RestorePause(std::chrono::steady_clock::duration refused)
{
    using std::chrono::seconds;
    return std::clamp(std::chrono::floor<seconds>(refused / 8), seconds(1), seconds(60));
}

class Subscription : public Handled, public std::enable_shared_from_this<Subscription>
{
public:
    virtual ~Subscription() = default;

protected:
    // The service that is opened for the subscription and closed with it, such as "eventManager"; "": none.
    Subscription(CDevice* device, const char* service);

    virtual std::unique_ptr<IPDU> MakeAttach(bool again) = 0;
    virtual uint32_t GetNumber(const IPDU& attached) const = 0;  // that its messages have; 0: there is none
    virtual std::unique_ptr<IPDU> MakeDetach(uint32_t number) = 0;
    virtual bool AddRoute(uint32_t number, const Route& route, unsigned login)
    {
        return m_device->AddSubscription(number, route, login);
    }
    virtual void OnMessage(const char* data, int jsonLength, int binaryLength) = 0;

    template <class Function>
    void CallApplication(Function&& call)
    {
        m_gate.Call(std::forward<Function>(call));
    }
    bool HasEnded() const { return m_ended; }

    const std::shared_ptr<CDevice> m_device;

private:
    friend class SubscriptionList;

    // The numbers that the device has given, and in which login.
    struct Attachment
    {
        unsigned login = 0;
        unsigned instance = 0;
        uint32_t number = 0;
    };

    bool BelongsTo(const CDevice* device) const { return m_device.get() == device; }
    // False: it is of no use. A number that belongs to another subscription is set to 0, so that nobody detaches it.
    bool Listen(Attachment& attachment);
    bool Restore();  // in a new login; true: it is done
    void OpenAgain(unsigned login);
    void AttachAgain(unsigned login, unsigned instance);
    void Retry(unsigned login);
    void Detach(const Attachment& attachment);
    void DetachUnclaimed(const Attachment& attachment);
    std::unique_ptr<IPDU> StartAttach(unsigned login, bool again);  // detaches if the answer comes too late
    void End();                                                     // afterwards the application is not called

    const std::string m_service;
    Gate m_gate{handle, m_device->handle};
    std::atomic<bool> m_ended{false};

    std::mutex m_mutex;
    bool m_attaching = true;
    std::chrono::steady_clock::time_point m_firstTry, m_nextTry;  // of Restore, in this login
    Attachment m_attachment;
    Route m_route;  // the same in every login: messages that arrived in one are still delivered in the next
};

class SubscriptionList
{
public:
    QX_HANDLE Open(const std::shared_ptr<Subscription>& subscription, int waitTime);  // 0: see the last error
    int Stop(QX_HANDLE handle);                                                       // -1: see the last error

    int Release(CDevice* device);
    bool Restore(CDevice* device);

private:
    HandleList<Subscription> m_subscriptions;
};

}  // namespace QX_QORLIX
