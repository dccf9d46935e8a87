#include "ktprotocolstack/face/VideoTalkPhone.h"

namespace kt::face {
namespace {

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
    io.IfPresent("callState", result.emCallState);
}

void Fields(Io& io, TalkPhoneCallStateInfo& info)
{
    io("Number", info.szNumber)("CallID", info.szCallID)("State", info.emCallState);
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
    io("CallStatus", status.emCallStatus);
}

bool CReqVTPInstance::PackParams(Value& root)
{
    Write(root["subClassID"], Names{emSubClass, kSubClasses, 0, ElseNothing});
    return true;
}

}  // namespace kt::face
