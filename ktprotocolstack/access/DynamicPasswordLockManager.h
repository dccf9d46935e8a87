// Locks that open with dynamic passwords. Keys, signatures and codes travel as the application and the lock give them.
#pragma once

#include <vector>

#include "ktprotocolstack/base/Request.h"

namespace kt::access {

struct DynamicLockIdEntry
{
    char szID[32];
    uint8_t byReserved[128];
};
void Fields(Io& io, DynamicLockIdEntry& r);

struct DynamicLockListInfo
{
    uint32_t dwSize = sizeof(DynamicLockListInfo);
    int32_t nErrorCode;  // 0 to 4; -1: not known
    int32_t nCount;
    std::vector<DynamicLockIdEntry> stuLocks;
};
void Fields(Io& io, DynamicLockListInfo& r);

struct DynamicLockInfoParam
{
    uint32_t dwSize = sizeof(DynamicLockInfoParam);
    int32_t nCount;
    DynamicLockIdEntry stuIDs[32];
};
void Fields(Io& io, DynamicLockInfoParam& r);

struct DynamicLockStateEntry
{
    char szID[32];
    BOOL bInitState;
    BOOL bLockState;
    BOOL bOnlineState;
    uint8_t byReserved[124];
};
void Fields(Io& io, DynamicLockStateEntry& r);

struct DynamicLockStateInfo
{
    uint32_t dwSize = sizeof(DynamicLockStateInfo);
    int32_t nErrorCode;  // 0 to 4; -1: not known
    int32_t nCount;
    DynamicLockStateEntry stuStates[32];
};
void Fields(Io& io, DynamicLockStateInfo& r);

template <Literal key>
struct DynamicLockTextParam
{
    uint32_t dwSize = sizeof(DynamicLockTextParam);
    char szID[32];
    char szText[512];
};
template <Literal key>
void Fields(Io& io, DynamicLockTextParam<key>& r)
{
    io("ID", r.szID)(key.text, r.szText);
}

struct DynamicLockPublicKeyInfo
{
    uint32_t dwSize = sizeof(DynamicLockPublicKeyInfo);
    int32_t nErrorCode;  // 0 to 4; -1: not known
    char szRandomPublicKey[512];
};
void Fields(Io& io, DynamicLockPublicKeyInfo& r);

struct DynamicLockCommuKeyParam
{
    uint32_t dwSize = sizeof(DynamicLockCommuKeyParam);
    char szID[32];
    char szCommuKey[512];
    char szKeyVerify[512];
    char szOldKeyVerify[512];
    char szPrivateSigniture[512];
};
void Fields(Io& io, DynamicLockCommuKeyParam& r);

struct DynamicLockOpenKeyParam
{
    uint32_t dwSize = sizeof(DynamicLockOpenKeyParam);
    char szID[32];
    char szOpenKey[512];
    char szKeyVerify[512];
    char szKeyVersion[512];
};
void Fields(Io& io, DynamicLockOpenKeyParam& r);

struct DynamicLockResultInfo
{
    uint32_t dwSize = sizeof(DynamicLockResultInfo);
    int32_t nErrorCode;  // 0 to 4; -1: not known
};
void Fields(Io& io, DynamicLockResultInfo& r);

using CReqGetDynamicPasswordLockList = Request<"DynamicPasswordLockManager.getList", None, DynamicLockListInfo>;
using CReqGetDynamicPasswordLockInfo =
    Request<"DynamicPasswordLockManager.getInfo", DynamicLockInfoParam, DynamicLockStateInfo>;
using CReqGetDynamicLockRandomPublicKey = Request<"DynamicPasswordLockManager.getRandomPublicKey",
                                                  DynamicLockTextParam<"CenterPublicKey">, DynamicLockPublicKeyInfo>;
using CReqSetDynamicLockCommunicationKey =
    Request<"DynamicPasswordLockManager.setCommuKey", DynamicLockCommuKeyParam, DynamicLockResultInfo>;
using CReqSetDynamicLockOpenKey =
    Request<"DynamicPasswordLockManager.setOpenKey", DynamicLockOpenKeyParam, DynamicLockResultInfo>;
using CReqSetDynamicLockTempUserID =
    Request<"DynamicPasswordLockManager.setTmpUserID", DynamicLockTextParam<"TmpUserID">, DynamicLockResultInfo>;
using CReqSetDynamicLockOpenCode =
    Request<"DynamicPasswordLockManager.setOpenCode", DynamicLockTextParam<"OpenCode">, DynamicLockResultInfo>;

}  // namespace kt::access
