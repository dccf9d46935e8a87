#include "ktprotocolstack/access/DynamicPasswordLockManager.h"

#include "ktprotocolstack/base/Counted.h"

namespace kt::access {

void Fields(Io& io, DynamicLockIdEntry& r)
{
    io("ID", r.szID);
}

void Fields(Io& io, DynamicLockListInfo& r)
{
    io("List", Counted{r.nCount, r.stuLocks})("ErrorCode", Range{r.nErrorCode, 0, 4, -1});
}

void Fields(Io& io, DynamicLockInfoParam& r)
{
    io("IDList", List{r.nCount, r.stuIDs});
}

void Fields(Io& io, DynamicLockStateEntry& r)
{
    io("ID", r.szID)("InitState", r.bInitState)("LockState", r.bLockState)("OnlineState", r.bOnlineState);
}

void Fields(Io& io, DynamicLockStateInfo& r)
{
    io("Info", List{r.nCount, r.stuStates})("ErrorCode", Range{r.nErrorCode, 0, 4, -1});
}

void Fields(Io& io, DynamicLockPublicKeyInfo& r)
{
    io("RandomPublicKey", r.szRandomPublicKey)("ErrorCode", Range{r.nErrorCode, 0, 4, -1});
}

void Fields(Io& io, DynamicLockCommuKeyParam& r)
{
    io("ID", r.szID)("CommuKey", r.szCommuKey)("KeyVerify", r.szKeyVerify)("OldKeyVerify", r.szOldKeyVerify);
    io("PrivateSigniture", r.szPrivateSigniture);
}

void Fields(Io& io, DynamicLockOpenKeyParam& r)
{
    io("ID", r.szID)("OpenKey", r.szOpenKey)("KeyVerify", r.szKeyVerify)("KeyVersion", r.szKeyVersion);
}

void Fields(Io& io, DynamicLockResultInfo& r)
{
    io("ErrorCode", Range{r.nErrorCode, 0, 4, -1});
}

}  // namespace kt::access
