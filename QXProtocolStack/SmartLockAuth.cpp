#include "QXProtocolStack/SmartLockAuth.h"

#include "QXProtocolStack/GlobalTime.h"
#include "QXProtocolStack/Texts.h"
#include "Utils/ParamConvert.h"

using namespace Qorlix::Json;
using QX_QORLIX::TimeText;

void Fields(Io& io, QX_SmartLockAttachParam& lock)
{
    io("UUID", lock.szUUID);
}

void Fields(Io& io, QX_AckOfflineAuthParam& answer)
{
    io("UUID", answer.szUUID);
    io("SN", answer.szSN);
    io("ACK", answer.nAck);
}

void Fields(Io& io, QX_OfflineAuthCredentialInfo& credential)
{
    io("CredentialHolder", credential.szCredentialHolder);
    io("ValidDateStart", TimeText{credential.stuValidDateStart});
    io("ValidDateEnd", TimeText{credential.stuValidDateEnd});
    io("Type", Range{credential.emType, 0, 3, 0});
    io("Index", credential.nIndex);
    io("CardNo", credential.szCardNo);
}

void Fields(Io& io, QX_OfflineAuthInfo& question)
{
    io("SN", question.szSN);
    io("ACK", question.nAck);
    io("CredentialInfo", question.stuCredentialInfo);
}

namespace QX_QORLIX {

bool CReqSmartLockOfflineAuthAttach::PackParams(Value& root)
{
    root["params"]["proc"] = GetId();
    return Request::PackParams(root);
}

int CReqSmartLockOfflineAuthAttach::ParseResult(Value& root)
{
    const Value& message = root;
    if (!message["result"].isNull()) return message["result"].asBool() ? 0 : -1;
    if (message["method"].asString() != "client.notifyOfflineAuth") return QX_ERROR_ANSWER;
    ReadOut(message["params"]);
    return message["params"]["CredentialInfo"].isNull() ? QX_ERROR_ANSWER : 0;
}

void Fields(Io& io, SmartLockDetachInfo& detach)
{
    io("proc", detach.nProc);
    io("UUID", detach.pszUUID);
}

void CopySmartLockAttachParam(const QX_SmartLockAttachParam* from, QX_SmartLockAttachParam* to)
{
    using T = QX_SmartLockAttachParam;
    CopyFields(from, to, &T::szUUID, &T::cbOfflineAuth, &T::dwUser);
}

void CopyAckOfflineAuthParam(const QX_AckOfflineAuthParam* from, QX_AckOfflineAuthParam* to)
{
    using T = QX_AckOfflineAuthParam;
    CopyFields(from, to, &T::szUUID, &T::szSN, &T::nAck);
}

void CopyOfflineAuthCredentialInfo(const QX_OfflineAuthCredentialInfo* from, QX_OfflineAuthCredentialInfo* to)
{
    using T = QX_OfflineAuthCredentialInfo;
    CopyFields(from, to, &T::szCredentialHolder, Nested(&T::stuValidDateStart, CopyTimeInfo),
               Nested(&T::stuValidDateEnd, CopyTimeInfo), &T::emType, &T::nIndex, &T::szCardNo);
}

void CopyOfflineAuthInfo(const QX_OfflineAuthInfo* from, QX_OfflineAuthInfo* to)
{
    using T = QX_OfflineAuthInfo;
    CopyFields(from, to, &T::szSN, &T::nAck, Nested(&T::stuCredentialInfo, CopyOfflineAuthCredentialInfo));
}

}  // namespace QX_QORLIX
