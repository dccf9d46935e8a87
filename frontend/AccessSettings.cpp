// Access capsules, the classes of rights, and what smart locks and readers of QR codes must know.
#include "QXProtocolStack/AccessControlManager.h"
#include "frontend/ConfigFunMdl.h"
#include "frontend/ControlFunMdl.h"
#include "frontend/Include/RecordExchange.h"
#include "ktprotocolstack/settings/AccessControl.h"
#include "ktprotocolstack/settings/SmartLock.h"
#include "ktprotocolstack/settings/UserAuth.h"

namespace QX_QORLIX {

using namespace kt::settings;

int CConfigFunMdl::GetCapsuleLockState(CDevice* device, const QX_CapsuleChannelParam* pIn, QX_CapsuleLockState* pOut,
                                       int nWaitTime)
{
    return Ask(device, "accessControl.getLockStatus", pIn, PackCapsuleLockStatusParams, pOut, ParseCapsuleLockStatus,
               nWaitTime);
}

int CConfigFunMdl::GetCapsuleHumanNum(CDevice* device, const QX_CapsuleChannelParam* pIn, QX_CapsuleHumanNum* pOut,
                                      int nWaitTime)
{
    return Ask(device, "accessControl.getHumanNum", pIn, PackCapsuleHumanNumParams, pOut, ParseCapsuleHumanNum,
               nWaitTime);
}

int CConfigFunMdl::GetAuthClassifyList(CDevice* device, QX_AuthClassifyList* pOut, int nWaitTime)
{
    return Ask(device, "userAuth.getClassify", pOut, ParseAuthClassifyList, nWaitTime);
}

int CControlFunMdl::SelectLockToUpdate(CDevice* device, const QX_SelectLockParam* pIn, int nWaitTime)
{
    return Tell(device, "RemoteUpgrader.selectLock", pIn, &QX_SelectLockParam::nChannels, PackSelectLockParams,
                nWaitTime);
}

// Returns the device's reason for a refusal, if it gives one.
template <class In>
static int TellSmartLock(CDevice* device, const char* method, const In* pIn, Packer<In> pack, int waitTime)
{
    JsonReqRes request(method);
    if (const int status = PackParams(request, pIn, pack)) return status;
    const int status = RunRequest(device, request, waitTime);
    return status != QX_OK && request.GetErrorCode() != 0 ? request.GetErrorCode() : status;
}

int CConfigFunMdl::UpdateSmartLockUser(CDevice* device, const QX_SmartLockUserInfo* pIn, int nWaitTime)
{
    if (const int status = CheckRecords(pIn, pIn)) return status;
    using T = QX_SmartLockUserInfo;
    const auto user = MakeRecord<T>();
    CopyRecord(pIn, user.get());
    // A credential that the record does not hold whole would reach the lock as an empty one.
    const auto cut = [&](int32_t& count, auto list) { count = std::min(uint32_t(count), WholeEntries(*pIn, list)); };
    cut(user->nCardNum, &T::stuCards);
    cut(user->nPasswordNum, &T::stuPasswords);
    cut(user->nFingerprintNum, &T::stuFingerprints);
    return TellSmartLock(device, "SmartLock.updateUser", user.get(), PackSmartLockUpdateUserParams, nWaitTime);
}

int CConfigFunMdl::RemoveSmartLockUser(CDevice* device, const QX_SmartLockRemoveInfo* pIn, int nWaitTime)
{
    if (pIn && !Covers(pIn, &QX_SmartLockRemoveInfo::nIndex)) return QX_ERROR_PARAMETER;
    if (pIn && !*pIn->szSN && !*pIn->szCredentialHolder) return QX_ERROR_PARAMETER;
    return TellSmartLock(device, "SmartLock.removeUser", pIn, PackSmartLockRemoveUserParams, nWaitTime);
}

int CConfigFunMdl::SetQRCodeDecodeInfo(CDevice* device, const QX_QRCodeDecodeInfo* pIn, int nWaitTime)
{
    if (!Covers(pIn, &QX_QRCodeDecodeInfo::szKey)) return QX_ERROR_PARAMETER;
    CReqSetQRCodeDecodeInfo request;
    CopyRecord(pIn, &request.in);
    return RunRequest(device, request, nWaitTime);
}

}  // namespace QX_QORLIX
