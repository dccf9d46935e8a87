#include "ktprotocolstack/servers/LocalRemoteList.h"

namespace kt::servers {

void Fields(Io& io, LocalRemoteList& r)
{
    io("local", List{r.nLocalNum, r.nLocal})("remote", List{r.nRemoteNum, r.nRemote});
}

}  // namespace kt::servers
