// Access-control records, cards and smart locks.
#pragma once

#include "api/Qorlix.h"
#include "frontend/FunMdl.h"

namespace QX_QORLIX {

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
};

}  // namespace QX_QORLIX
