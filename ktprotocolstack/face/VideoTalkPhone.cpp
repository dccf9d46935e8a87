#include "ktprotocolstack/face/VideoTalkPhone.h"

#include "Utils/ParamConvert.h"

namespace kt::face {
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
    io("callState", result.emCallState);
}

void Fields(Io& io, TalkPhoneCallStateInfo& info)
{
    io("Number", info.szNumber)("CallID", info.szCallID)("State", info.emCallState);
}

void Fields(Io& io, TalkPhoneDivertAckParam& param)
{
    if (!io.reads) io.Out()["CallID"];  // null when there is none
    io("CallID", param.pszCallID)("Ack", param.emAck);
}

void Fields(Io& io, TalkPhoneCallStatus& status)
{
    io("CallStatus", status.emCallStatus);
}

void Fields(Io& io, TalkPhoneCallID& call)
{
    io("CallID", call.szCallID);
}

bool CReqVTPInstance::PackParams(Value& root)
{
    Write(root["subClassID"], emSubClass);
    return true;
}

void CopyTalkPhoneCallStateParam(const TalkPhoneCallStateParam* from, TalkPhoneCallStateParam* to)
{
    using T = TalkPhoneCallStateParam;
    CopyFields(from, to, &T::nReserved, &T::szCallID, &T::nReserved64, &T::emCallState);
}

void CopyTalkPhoneDisconnectParam(const TalkPhoneDisconnectParam* from, TalkPhoneDisconnectParam* to)
{
    using T = TalkPhoneDisconnectParam;
    CopyFields(from, to, &T::nReserved64, &T::nReserved, &T::szCallID);
}

void CopyTalkPhoneDivertAckParam(const TalkPhoneDivertAckParam* from, TalkPhoneDivertAckParam* to)
{
    using T = TalkPhoneDivertAckParam;
    CopyFields(from, to, &T::nReserved, &T::pszCallID, &T::emAck);
}

void CopyTalkPhoneExtraRecord(const TalkPhoneExtraRecord* from, TalkPhoneExtraRecord* to)
{
    using T = TalkPhoneExtraRecord;
    CopyFields(from, to, &T::nValue, &T::nFirst, &T::nSecond, &T::nThird);
}

}  // namespace kt::face
