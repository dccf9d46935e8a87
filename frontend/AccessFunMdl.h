// Access-control records, cards and smart locks.
#pragma once

#include "api/Qorlix.h"
#include "frontend/FunMdl.h"
#include "frontend/Include/HandleList.h"
#include "frontend/Include/Subscription.h"

namespace QX_QORLIX {

struct SpeakCapsInfo;

class CAccessFunMdl : public IFunMdl
{
public:
    using IFunMdl::IFunMdl;

    QX_HANDLE FindRecordSet(CDevice* device, const QX_FindRecordParam* pIn, QX_SizeOnlyRecord* pOut, int nWaitTime);
    int FindNextRecordSet(QX_HANDLE hFind, const QX_FindNextRecordParam* pIn, QX_FindNextRecordResult* pOut,
                          int nWaitTime);
    int QueryRecordSetSize(QX_HANDLE hFind, QX_RecordSetSizeInfo* pOut, int nWaitTime);
    int FindCloseRecordSet(QX_HANDLE hFind);
    int InsertAccessControlCards(CDevice* device, int nCardNum, const QX_AccessCardInfo* pCards, int32_t* pRecNos,
                                 int nWaitTime);
    int ClearRepeatEnter(CDevice* device, const char* pszCardNo, int nWaitTime);
    QX_HANDLE AttachSmartLockOfflineAuth(CDevice* device, const QX_SmartLockAttachParam* pIn, QX_SizeOnlyRecord* pOut,
                                         int nWaitTime);
    int DetachSmartLockOfflineAuth(QX_HANDLE hAttach);
    int AckSmartLockOfflineAuth(CDevice* device, const QX_AckOfflineAuthParam* pIn, int nWaitTime);

    // For QX_QueryState
    int GetDoorStatus(CDevice* device, QX_DoorStatusInfo* pInfo, int nWaitTime);
    int GetDoorWorkMode(CDevice* device, QX_DoorWorkModeInfo* pInfo, int nWaitTime);
    int GetLockVersion(CDevice* device, const QX_GetLockVersionParam* pIn, QX_LockVersionInfo* pOut, int nWaitTime);

    // For QX_ControlDevice
    int CloseDoor(CDevice* device, const QX_CloseDoorParam* pIn, int nWaitTime);
    int CaptureFingerprint(CDevice* device, const QX_CaptureFingerprintParam* pIn, int nWaitTime);
    int SetDoorWorkMode(CDevice* device, const QX_DoorWorkModeParam* pIn, int nWaitTime);
    int SyncCabinLedTime(CDevice* device, const QX_SizeOnlyRecord* pIn, int nWaitTime);
    int CabinLedPlayControl(CDevice* device, const QX_CabinLedPlayControlParam* pIn, int nWaitTime);
    int ModifyCabinLedContent(CDevice* device, const QX_CabinLedContentParam* pIn, int nWaitTime);

    int GetSpeakCaps(CDevice* device, SpeakCapsInfo* pCaps, int nWaitTime);

    int ReleaseDevice(CDevice* device) override;
    bool RestoreDevice(CDevice* device) override { return m_smartLocks.Restore(device); }

private:
    struct Search;

    HandleList<Search> m_searches;
    SubscriptionList m_smartLocks;
};

}  // namespace QX_QORLIX
