// The names of a smart lock's users, and who is registered on it.
#pragma once

#include "ktprotocolstack/base/Request.h"

namespace kt::system {

using SmartLockUserType = int32_t;  // 1 to 3, 0: not known

struct SmartLockUserName
{
    uint32_t dwSize = sizeof(SmartLockUserName);
    SmartLockUserType emType;  // not sent outside its range
    char szSN[32];
    char szUserID[16];
    char szName[32];
};
void Fields(Io& io, SmartLockUserName& user);

struct SmartLockRegisterQuery
{
    uint32_t dwSize = sizeof(SmartLockRegisterQuery);
    char szSN[32];
    int32_t nOffset;
};
void Fields(Io& io, SmartLockRegisterQuery& query);

struct SmartLockRegisterInfo
{
    SmartLockUserType emType;
    char szUserID[16];
    char szName[32];
};
void Fields(Io& io, SmartLockRegisterInfo& info);

struct SmartLockRegisterInfos
{
    uint32_t dwSize = sizeof(SmartLockRegisterInfos);
    int32_t nTotal;
    int32_t nCount;
    SmartLockRegisterInfo stuInfos[32];
};
bool Fields(Io& io, SmartLockRegisterInfos& infos);

using CReqSetSmartLockUserName = Request<"SmartLock.setUserIDtoName", SmartLockUserName>;
using CReqGetSmartLockRegisterInfo =
    Request<"SmartLock.getUserIDRegisterInfo", SmartLockRegisterQuery, SmartLockRegisterInfos, Answer::Always>;

}  // namespace kt::system
