#include "ktprotocolstack/devices/Cluster.h"

namespace kt::devices {

void Fields(Io& io, ClusterStateInfo& r)
{
    io.At("states")("Current", r.emState);
}

}  // namespace kt::devices
