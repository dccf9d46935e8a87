#include "ktprotocolstack/devices/Cluster.h"

namespace kt::devices {

void Fields(Io& io, ClusterStateInfo& r)
{
    static constexpr const char* kStates[] = {"", "idle", "master", "slave"};
    io.At("states")("Current", Names{r.emState, kStates});
}

}  // namespace kt::devices
