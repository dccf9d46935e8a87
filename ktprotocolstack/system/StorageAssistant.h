// Single pictures out of recordings, and the groups of a recorder's disks.
#pragma once

#include "ktprotocolstack/base/Time.h"

namespace kt::system {

struct StorageIFrameInput
{
    uint32_t dwSize = sizeof(StorageIFrameInput);
    int32_t nChannel;
    DateTime stuTime;
};
void Fields(Io& io, StorageIFrameInput& input);

struct StorageGroupInfo
{
    char szGroup[32];
    uint64_t nFreeSpace;
    uint64_t nTotalSpace;
    uint32_t nDeviceNum;
};
void Fields(Io& io, StorageGroupInfo& info);

struct StorageGroupInfos
{
    uint32_t dwSize = sizeof(StorageGroupInfos);
    int32_t nCount;
    StorageGroupInfo stuGroups[128];
};
void Fields(Io& io, StorageGroupInfos& infos);

using CReqGetIFrameDataFromStorageVideo =
    Request<"StorageAssistant.getIFrameData", StorageIFrameInput, None, Answer::Result>;
using CGetStorageAssistantGroupInfos = Request<"StorageAssistant.getGroupInfos", None, StorageGroupInfos>;

}  // namespace kt::system
