#include "ktprotocolstack/face/VideoTalkPhone.h"

namespace kt::face {
namespace {

constexpr const char* kCallStates[] = {"",        "Idle",       "Calling",     "Called",
                                       "Ringing", "Connecting", "Connecting2", "Disconnect"};
constexpr const char* kCallStatuses[] = {"",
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
constexpr const char* kSubClasses[] = {"SIP", "GSM", "Kelto2"};

}  // namespace

void Fields(Io& io, TalkPhoneCallStateParam& param)
{
    io("callID", param.szCallID);
}

void Fields(Io& io, TalkPhoneDisconnectParam& param)
{
    io("callID", param.szCallID);
}

void Fields(Io& io, TalkPhoneCallStateResult& result)
{
    io.IfPresent("callState", Names{result.emCallState, kCallStates});
}

void Fields(Io& io, TalkPhoneCallStateInfo& info)
{
    io("Number", info.szNumber)("CallID", info.szCallID)("State", Names{info.emCallState, kCallStates});
}

void Fields(Io& io, TalkPhoneDivertAckParam& param)
{
    if (io.reads) return;
    io.Out()["CallID"];  // null when there is none
    io("CallID", param.pszCallID);
    io.Out()["Ack"] = param.emAck == 1 ? "Busy" : "OK";
}

void Fields(Io& io, TalkPhoneCallStatus& status)
{
    io("CallStatus", Names{status.emCallStatus, kCallStatuses});
}

bool CReqVTPInstance::PackParams(Value& root)
{
    Write(root["subClassID"], Names{emSubClass, kSubClasses, 0, ElseNothing});
    return true;
}

}  // namespace kt::face
