// Platforms that stand above and below each other, and their devices.
#pragma once

#include <vector>

#include "ktprotocolstack/storage/RemoteDeviceRecord.h"

namespace kt::devices {

struct CascadeSearchParam  // what is empty does not count
{
    std::string strDeviceSerialNo;
    std::string strMachineName;
    std::string strMachineAddress;
    std::string strSerialNo;
    std::string strChannelName;
};
void Fields(Io& io, CascadeSearchParam& r);

struct CascadeDevices
{
    std::vector<storage::KTRemoteDevice> stuDevices;
};
void Fields(Io& io, CascadeDevices& r);

struct CascadeTreeParam
{
    std::string strDeviceSerialNo;
    int32_t nLevel;
};
void Fields(Io& io, CascadeTreeParam& r);

struct CascadeTreeNode
{
    int32_t nLevel;       // 0: the top
    std::string strPath;  // the serial numbers from the top, each behind a '.'
    storage::KTRemoteDevice stuDevice;
};

struct CascadeTree
{
    std::vector<CascadeTreeNode> stuNodes;  // each before those below it
};
void Fields(Io& io, CascadeTree& r);

struct CascadeTreeNodeInfo  // of an application
{
    uint32_t dwSize = sizeof(CascadeTreeNodeInfo);
    int32_t nLevel;
    char szPath[260];
    storage::RemoteDeviceParam stuDevice;
};
static_assert(sizeof(CascadeTreeNodeInfo) == 1008);

// Into the application's array, of whatever version; returns how many were filled.
int GiveCascadeDevices(const std::vector<storage::KTRemoteDevice>& devices, storage::RemoteDeviceParam* array,
                       int room);
int GiveCascadeNodes(const std::vector<CascadeTreeNode>& nodes, CascadeTreeNodeInfo* array, int room);

using CReqCascadeInstance = Instance<"cascade.factory.instance">;
using CReqCascadeDestroy = Request<"cascade.destroy">;
using CReqCascadeSearch = Request<"cascade.search", CascadeSearchParam, CascadeDevices>;
using CReqCascadeGetMatrixTree = Request<"cascade.getTree", CascadeTreeParam, CascadeTree>;
using CReqCascadeGetSuperiorList =
    Request<"cascade.getSuperiorList", None, Member<"devices", std::vector<storage::KTRemoteDevice>>>;

}  // namespace kt::devices
