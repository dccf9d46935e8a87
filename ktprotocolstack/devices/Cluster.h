// Whether a device of a cluster is idle, its master or a slave.
#pragma once

#include "ktprotocolstack/base/Request.h"

namespace kt::devices {

inline constexpr const char* kClusterStates[] = {"", "idle", "master", "slave"};
using ClusterState = Named<kClusterStates>;
inline ClusterState ConvertClusterStateText(const std::string& text)
{
    return ClusterState::FromName(text);
}

struct ClusterStateInfo
{
    uint32_t dwSize = sizeof(ClusterStateInfo);
    ClusterState emState;
};
void Fields(Io& io, ClusterStateInfo& r);
void CopyClusterStateInfo(const ClusterStateInfo* from, ClusterStateInfo* to);

using CReqClusterInstance = Instance<"cluster.factory.instance">;
using CReqClusterDestroy = Request<"cluster.destroy">;
using CReqClusterGetState = Request<"cluster.getState", None, ClusterStateInfo>;

}  // namespace kt::devices
