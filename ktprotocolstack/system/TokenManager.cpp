#include "ktprotocolstack/system/TokenManager.h"

namespace kt::system {

void Fields(Io& io, MakeTokenInput& r)
{
    io("uuid", r.szUuid)("keepLiveTime", r.nKeepLiveTime);
}

void Fields(Io& io, MakeTokenOutput& r)
{
    io("token", r.nToken);
}

}  // namespace kt::system
