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
    uint32_t dwSize = sizeof(TalkPhoneCallStateParam);
    int32_t nReserved;
    char szCallID[128];
    int64_t nReserved64;
    int32_t emCallState;
};
static_assert(sizeof(TalkPhoneCallStateParam) == 152);
void Fields(Io& io, TalkPhoneCallStateParam& param);

struct TalkPhoneDisconnectParam
{
    uint32_t dwSize = sizeof(TalkPhoneDisconnectParam);
    int64_t nReserved64;
    int32_t nReserved;
    char szCallID[128];
};
static_assert(sizeof(TalkPhoneDisconnectParam) == 152);
void Fields(Io& io, TalkPhoneDisconnectParam& param);

inline constexpr const char* kCallStates[] = {"",        "Idle",       "Calling",     "Called",
                                              "Ringing", "Connecting", "Connecting2", "Disconnect"};
using CallState = Named<kCallStates>;

struct TalkPhoneCallStateResult
{
    CallState emCallState;  // TalkPhoneCallState
};
void Fields(Io& io, TalkPhoneCallStateResult& result);

struct TalkPhoneCallStateInfo
{
    uint32_t dwSize = sizeof(TalkPhoneCallStateInfo);
    char szNumber[128];
    char szCallID[128];
    CallState emCallState;  // TalkPhoneCallState
};
static_assert(sizeof(TalkPhoneCallStateInfo) == 264);
void Fields(Io& io, TalkPhoneCallStateInfo& info);

struct TalkPhoneDivertAckParam
{
    uint32_t dwSize = sizeof(TalkPhoneDivertAckParam);
    int32_t nReserved;
    const char* pszCallID;  // the caller's
    int32_t emAck;          // 1: busy
};
static_assert(sizeof(TalkPhoneDivertAckParam) == 24);
void Fields(Io& io, TalkPhoneDivertAckParam& param);

inline constexpr const char* kCallStatuses[] = {"",
                                                "noticeTrying",
                                                "noticeRinging",
                                                "noticePrepareConnected",
                                                "noticeConnected",
                                                "noticeCalled",
                                                "noticePrepareLeavingMessage",
                                                "noticeLeavingMessageConnected",
                                                "noticeCallEnd",
                                                "noticeCallTransfer",
                                                "noticeCallTransferConnected",
                                                "noticeHeld",
                                                "noticeResume",
                                                "noticeDnd",
                                                "noticeRemoteSDPChange",
                                                "noticeRefuse"};
using CallStatus = Named<kCallStatuses>;

struct TalkPhoneCallStatus  // as the phone tells it to its own programs
{
    uint32_t dwSize = sizeof(TalkPhoneCallStatus);
    CallStatus emCallStatus;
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
using CReqVTPCallStateAttach = Attach<"VideoTalkPhone.attachCallState", "", None, None, Proc::Session, AnyAnswer>;
using CReqVTPCallStateNotify = Notification<"client.notifyCallState", TalkNotice<TalkPhoneCallStateInfo>>;
using CReqVTPCallStateDetach = Attach<"VideoTalkPhone.detachCallState", "", None, None, Proc::Session, AnyAnswer>;
using CReqVTPDivertAck = Request<"VideoTalkPhone.divertAck", TalkPhoneDivertAckParam>;

}  // namespace kt::face
