// The line on which an intercom calls and is called.
#pragma once

#include "ktprotocolstack/base/Request.h"

namespace kt::face {

inline constexpr const char* kTalkPhoneCallStates[] = {"",        "Idle",       "Calling",     "Called",
                                                       "Ringing", "Connecting", "Connecting2", "Disconnect"};
using TalkPhoneCallState = Named<kTalkPhoneCallStates>;

struct TalkPhoneCallStateParam
{
    uint32_t dwSize = sizeof(TalkPhoneCallStateParam);
    int32_t nReserved;
    char szCallID[128];
    int64_t nReserved64;
    TalkPhoneCallState emCallState;  // not sent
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

struct TalkPhoneCallStateResult
{
    TalkPhoneCallState emCallState;
};
void Fields(Io& io, TalkPhoneCallStateResult& result);

struct TalkPhoneCallStateInfo
{
    uint32_t dwSize = sizeof(TalkPhoneCallStateInfo);
    char szNumber[128];
    char szCallID[128];
    TalkPhoneCallState emCallState;
};
static_assert(sizeof(TalkPhoneCallStateInfo) == 264);
void Fields(Io& io, TalkPhoneCallStateInfo& info);

inline constexpr const char* kTalkPhoneDivertAcks[] = {"OK", "Busy"};
using TalkPhoneDivertAck = Named<kTalkPhoneDivertAcks, 0, ElseFirst>;

struct TalkPhoneDivertAckParam
{
    uint32_t dwSize = sizeof(TalkPhoneDivertAckParam);
    int32_t nReserved;
    const char* pszCallID;  // allocated by the caller
    TalkPhoneDivertAck emAck;
};
static_assert(sizeof(TalkPhoneDivertAckParam) == 24);
void Fields(Io& io, TalkPhoneDivertAckParam& param);

inline constexpr const char* kTalkPhoneStatuses[] = {"",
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
using TalkPhoneStatus = Named<kTalkPhoneStatuses>;

struct TalkPhoneCallStatus  // as the phone reports it to its own programs
{
    uint32_t dwSize = sizeof(TalkPhoneCallStatus);
    TalkPhoneStatus emCallStatus;
};
void Fields(Io& io, TalkPhoneCallStatus& status);
inline constexpr auto PackTalkPhoneCallStatus = &PackRecord<TalkPhoneCallStatus>;

struct TalkPhoneCallID
{
    uint32_t dwSize = sizeof(TalkPhoneCallID);
    char szCallID[64];
};
void Fields(Io& io, TalkPhoneCallID& call);
inline constexpr auto ParseTalkPhoneCallID = &ParseRecord<TalkPhoneCallID>;

inline constexpr const char* kTalkPhoneLines[] = {"SIP", "GSM", "Kelto2"};  // other numbers ask for none
using TalkPhoneLine = Named<kTalkPhoneLines, 0, ElseNothing>;

class CReqVTPInstance : public Instance<"VideoTalkPhone.factory.instance">
{
public:
    TalkPhoneLine emSubClass = TalkPhoneLine("SIP");

protected:
    bool PackParams(Value& root) override;
};
using CReqVTPDestroy = Request<"VideoTalkPhone.destroy">;
using CReqVTPCallState =
    Request<"VideoTalkPhone.getCallState", TalkPhoneCallStateParam, TalkPhoneCallStateResult, Answer::Result>;
using CReqVTPDisconnect = Request<"VideoTalkPhone.disconnect", TalkPhoneDisconnectParam>;
using CReqVTPCallStateAttach = Attach<"VideoTalkPhone.attachCallState", "", None, None, Proc::Session, AnyAnswer>;
using CReqVTPCallStateNotify =
    Notification<"client.notifyCallState", TalkPhoneCallStateInfo, From<"state">, Needs<"state">>;
using CReqVTPCallStateDetach = DetachProc<"VideoTalkPhone.detachCallState", Proc::Session>;
using CReqVTPDivertAck = Request<"VideoTalkPhone.divertAck", TalkPhoneDivertAckParam>;

struct TalkPhoneExtraRecord  // for callers; no request reads it
{
    uint32_t dwSize = sizeof(TalkPhoneExtraRecord);
    uint32_t nValue;
    uint64_t nFirst;
    uint64_t nSecond;
    uint64_t nThird;
};

// Between versions of a record.
void CopyTalkPhoneCallStateParam(const TalkPhoneCallStateParam* from, TalkPhoneCallStateParam* to);
void CopyTalkPhoneDisconnectParam(const TalkPhoneDisconnectParam* from, TalkPhoneDisconnectParam* to);
void CopyTalkPhoneDivertAckParam(const TalkPhoneDivertAckParam* from, TalkPhoneDivertAckParam* to);
void CopyTalkPhoneExtraRecord(const TalkPhoneExtraRecord* from, TalkPhoneExtraRecord* to);

}  // namespace kt::face
