#include "ktprotocolstack/devices/Cluster.h"

#include "Utils/ParamConvert.h"

namespace kt::devices {

void Fields(Io& io, ClusterStateInfo& r)
{
    io.At("states")("Current", r.emState);
}

void CopyClusterStateInfo(const ClusterStateInfo* from, ClusterStateInfo* to)
{
    using T = ClusterStateInfo;
    CopyFields(from, to, &T::emState);
}

}  // namespace kt::devices
