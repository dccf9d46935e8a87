// The line on which an intercom calls and is called.
#pragma once

#include "ktprotocolstack/face/TalkRequest.h"

namespace kt::face {

enum TalkPhoneCallState : int32_t
{
    kCallIdle = 1,
    kCallCalling,
    kCallCalled,
    kCallRinging,
    kCallConnecting,
    kCallConnecting2,
    kCallDisconnect,
};

struct TalkPhoneCallStateParam
{
    uint32_t dwSize;
    int32_t nReserved;
    char szCallID[128];
    int64_t nReserved64;
    int32_t emCallState;
};
static_assert(sizeof(TalkPhoneCallStateParam) == 152);
void Fields(Io& io, TalkPhoneCallStateParam& param);

struct TalkPhoneDisconnectParam
{
    uint32_t dwSize;
    int64_t nReserved64;
    int32_t nReserved;
    char szCallID[128];
};
static_assert(sizeof(TalkPhoneDisconnectParam) == 152);
void Fields(Io& io, TalkPhoneDisconnectParam& param);

struct TalkPhoneCallStateResult
{
    int32_t emCallState;  // TalkPhoneCallState
};
void Fields(Io& io, TalkPhoneCallStateResult& result);

struct TalkPhoneCallStateInfo
{
    uint32_t dwSize;
    char szNumber[128];
    char szCallID[128];
    int32_t emCallState;  // TalkPhoneCallState
};
static_assert(sizeof(TalkPhoneCallStateInfo) == 264);
void Fields(Io& io, TalkPhoneCallStateInfo& info);

struct TalkPhoneDivertAckParam
{
    uint32_t dwSize;
    int32_t nReserved;
    const char* pszCallID;  // the caller's
    int32_t emAck;          // 1: busy
};
static_assert(sizeof(TalkPhoneDivertAckParam) == 24);
void Fields(Io& io, TalkPhoneDivertAckParam& param);

struct TalkPhoneCallStatus  // as the phone tells it to its own programs
{
    uint32_t dwSize;
    int32_t emCallStatus;
};
void Fields(Io& io, TalkPhoneCallStatus& status);

class CReqVTPInstance : public Instance<"VideoTalkPhone.factory.instance">
{
public:
    int32_t emSubClass = 0;  // 0: SIP, 1: GSM, 2: the intercoms' own

protected:
    bool PackParams(Value& root) override;
};
using CReqVTPDestroy = Request<"VideoTalkPhone.destroy">;
using CReqVTPCallState = Request<"VideoTalkPhone.getCallState", TalkPhoneCallStateParam, TalkPhoneCallStateResult>;
using CReqVTPDisconnect = Request<"VideoTalkPhone.disconnect", TalkPhoneDisconnectParam>;
using CReqVTPCallStateAttach = SessionRequest<"VideoTalkPhone.attachCallState">;
using CReqVTPCallStateNotify = Notification<"client.notifyCallState", TalkNotice<TalkPhoneCallStateInfo>>;
using CReqVTPCallStateDetach = SessionRequest<"VideoTalkPhone.detachCallState">;
using CReqVTPDivertAck = Request<"VideoTalkPhone.divertAck", TalkPhoneDivertAckParam>;

}  // namespace kt::face
