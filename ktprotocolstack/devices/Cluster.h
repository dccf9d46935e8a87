// Whether a device of a cluster is idle, its master or a slave.
#pragma once

#include "ktprotocolstack/base/Request.h"

namespace kt::devices {

inline constexpr const char* kClusterStates[] = {"", "idle", "master", "slave"};
using ClusterState = Named<kClusterStates>;

struct ClusterStateInfo
{
    uint32_t dwSize = sizeof(ClusterStateInfo);
    ClusterState emState;
};
void Fields(Io& io, ClusterStateInfo& r);

using CReqClusterInstance = Instance<"cluster.factory.instance">;
using CReqClusterDestroy = Request<"cluster.destroy">;
using CReqClusterGetState = Request<"cluster.getState", None, ClusterStateInfo>;

}  // namespace kt::devices
