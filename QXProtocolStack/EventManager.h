// The device's event manager: subscribing to its event stream, and confirming events.
#pragma once

#include "QXProtocolStack/Login.h"
#include "api/QorlixEvents.h"

namespace QX_QORLIX {

using CReqEventInstance = Instance<"eventManager.factory.instance">;
using CReqEventDestroy = Request<"eventManager.destroy">;

struct EventAttachInfo
{
    QX_EventCodeFilter stuFilter;  // an empty one is refused
    uint32_t nProc;                // 0: not sent, and no nObject
    uint32_t nObject;
};
void Fields(Io& io, EventAttachInfo& info);

struct EventSubscription
{
    uint32_t nSID;  // every notification has it
};
void Fields(Io& io, EventSubscription& subscription);

class CReqEventAttach : public Request<"eventManager.attach", EventAttachInfo, EventSubscription>
{
public:
    uint32_t GetSID() const { return out.nSID; }

protected:
    bool PackParams(Value& root) override;
};

struct EventDetachInfo
{
    QX_EventCodeFilter stuFilter;
    uint32_t nSID;
    uint32_t nProc;
};
void Fields(Io& io, EventDetachInfo& info);

class CReqEventDetach : public Request<"eventManager.detach", EventDetachInfo>
{
protected:
    bool PackParams(Value& root) override;
};

// A confirmation with a password needs SetLogin and is sent by another method.
class CReqEventConfirmEvent : public IPDU
{
public:
    CReqEventConfirmEvent() : IPDU(GetMethodName()) {}
    static const char* GetMethodName() { return "eventManager.confirmEvent"; }
    static const char* GetPasswordMethodName() { return "eventManager.confirmEventByPassword"; }

    // What the session has logged in with. The name must outlive the request's sending.
    void SetLogin(const char* userName, const LoginChallenge& challenge)
    {
        m_userName = userName;
        m_challenge = challenge;
    }
    bool HasPassword() const { return in.pszPassword != nullptr; }

    QX_ConfirmEventParam in{sizeof(in)};

protected:
    bool PackParams(Value& root) override;
    int ParseResult(Value& root) override;

private:
    const char* m_userName = nullptr;
    LoginChallenge m_challenge{};
};

void CopyEventCodeFilter(const QX_EventCodeFilter* from, QX_EventCodeFilter* to);
void CopySubscribeParam(const QX_SubscribeParam* from, QX_SubscribeParam* to);
void CopyConfirmEventParam(const QX_ConfirmEventParam* from, QX_ConfirmEventParam* to);

}  // namespace QX_QORLIX
