// Smart locks that ask the application whether somebody whom they do not know may enter.
#include "QXProtocolStack/SmartLockAuth.h"

#include "frontend/AccessFunMdl.h"
#include "frontend/Include/Operation.h"

namespace QX_QORLIX {

namespace {

class SmartLockSubscription : public Subscription
{
public:
    SmartLockSubscription(CDevice* device, const QX_SmartLockAttachParam& lock) : Subscription(device, ""), m_lock(lock)
    {
    }

private:
    std::unique_ptr<IPDU> MakeAttach(bool) override
    {
        auto attach = std::make_unique<CReqSmartLockOfflineAuthAttach>();
        attach->in = m_lock;
        return attach;
    }
    uint32_t GetNumber(const IPDU& attached) const override { return attached.GetId(); }
    std::unique_ptr<IPDU> MakeDetach(uint32_t number) override
    {
        auto detach = std::make_unique<CReqSmartLockOfflineAuthDetach>();
        detach->in = {m_lock.szUUID, int32_t(number)};
        return detach;
    }
    bool AddRoute(uint32_t number, const Route& route, unsigned login) override
    {
        return m_device->AddNotify(number, route, login);
    }
    void OnMessage(const char* data, int jsonLength, int) override
    {
        CReqSmartLockOfflineAuthAttach question;
        if (!m_lock.cbOfflineAuth || question.Deserialize(data, jsonLength) != QX_OK) return;
        CallApplication([&] { m_lock.cbOfflineAuth(m_device->handle, handle, &question.out, m_lock.dwUser); });
    }

    const QX_SmartLockAttachParam m_lock;
};

}  // namespace

QX_HANDLE CAccessFunMdl::AttachSmartLockOfflineAuth(CDevice* device, const QX_SmartLockAttachParam* pIn,
                                                    QX_SizeOnlyRecord* pOut, int nWaitTime)
{
    if (!IsGiven(pIn) || !IsGiven(pOut)) return NoHandle(QX_ERROR_PARAMETER);
    QX_SmartLockAttachParam lock{sizeof(lock)};
    CopySmartLockAttachParam(pIn, &lock);
    return m_smartLocks.Open(std::make_shared<SmartLockSubscription>(device, lock), nWaitTime);
}

int CAccessFunMdl::DetachSmartLockOfflineAuth(QX_HANDLE hAttach)
{
    return m_smartLocks.Stop(hAttach);
}

int CAccessFunMdl::AckSmartLockOfflineAuth(CDevice* device, const QX_AckOfflineAuthParam* pIn, int nWaitTime)
{
    if (!Holds(pIn, &QX_AckOfflineAuthParam::nAck)) return QX_ERROR_PARAMETER;
    CReqAckSmartLockOfflineAuth request;
    CopyAckOfflineAuthParam(pIn, &request.in);
    return RunRequest(device, request, nWaitTime);
}

}  // namespace QX_QORLIX
