// Numbers of a device's own channels and of remote ones.
#pragma once

#include "ktprotocolstack/base/Request.h"

namespace kt::servers {

struct LocalRemoteList
{
    uint32_t dwSize = sizeof(LocalRemoteList);
    int32_t nLocalNum;
    int32_t nLocal[1024];
    int32_t nRemoteNum;
    int32_t nRemote[1024];
};
void Fields(Io& io, LocalRemoteList& r);

inline constexpr auto ParseLocalRemoteList = &ParseRecord<LocalRemoteList>;

}  // namespace kt::servers
