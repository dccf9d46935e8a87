#include "ktprotocolstack/system/SmartLock.h"

namespace kt::system {

void Fields(Io& io, SmartLockUserName& r)
{
    io("SN", r.szSN)("UserID", r.szUserID)("Name", r.szName);
    if (io.reads || (r.emType >= 1 && r.emType <= 3)) io("Type", r.emType);
}

void Fields(Io& io, SmartLockRegisterQuery& r)
{
    io("SN", r.szSN)("offset", r.nOffset);
    if (!io.reads) io.Out()["count"] = int(std::size(SmartLockRegisterInfos().stuInfos));
}

void Fields(Io& io, SmartLockRegisterInfo& r)
{
    io("Type", Lenient{Range{r.emType, 1, 3, 0}})("UserID", r.szUserID)("Name", r.szName);
}

bool Fields(Io& io, SmartLockRegisterInfos& r)
{
    if (!io.Has()) return false;
    io("total", r.nTotal)("RegisterInfo", List{r.nCount, r.stuInfos});
    return true;
}

}  // namespace kt::system
