// Smart locks that ask whether somebody whom they do not know may enter.
#pragma once

#include "QXProtocolStack/Request.h"
#include "api/QorlixSmartLock.h"

void Fields(Qorlix::Json::Io& io, QX_SmartLockAttachParam& lock);
void Fields(Qorlix::Json::Io& io, QX_AckOfflineAuthParam& answer);
void Fields(Qorlix::Json::Io& io, QX_OfflineAuthInfo& question);
void Fields(Qorlix::Json::Io& io, QX_OfflineAuthCredentialInfo& credential);

namespace QX_QORLIX {

// Also reads the lock's questions, which arrive as notifications: into `out`. They are marked with the request's id.
class CReqSmartLockOfflineAuthAttach : public Request<"SmartLock.attach", QX_SmartLockAttachParam, QX_OfflineAuthInfo>
{
protected:
    bool PackParams(Value& root) override;
    int ParseResult(Value& root) override;
};

struct SmartLockDetachInfo
{
    const char* pszUUID;
    int32_t nProc;  // the id of the attach request
};
void Fields(Io& io, SmartLockDetachInfo& detach);

using CReqSmartLockOfflineAuthDetach = Request<"SmartLock.detach", SmartLockDetachInfo>;
using CReqAckSmartLockOfflineAuth = Request<"SmartLock.ackOfflineAuth", QX_AckOfflineAuthParam>;

void CopySmartLockAttachParam(const QX_SmartLockAttachParam* from, QX_SmartLockAttachParam* to);
void CopyAckOfflineAuthParam(const QX_AckOfflineAuthParam* from, QX_AckOfflineAuthParam* to);
void CopyOfflineAuthCredentialInfo(const QX_OfflineAuthCredentialInfo* from, QX_OfflineAuthCredentialInfo* to);
void CopyOfflineAuthInfo(const QX_OfflineAuthInfo* from, QX_OfflineAuthInfo* to);

}  // namespace QX_QORLIX
