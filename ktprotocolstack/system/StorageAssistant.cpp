#include "ktprotocolstack/system/StorageAssistant.h"

namespace kt::system {

void Fields(Io& io, StorageIFrameInput& r)
{
    io.At("Infos")("Channel", r.nChannel)("Time", r.stuTime);
}

void Fields(Io& io, StorageGroupInfo& r)
{
    io("Group", r.szGroup)("FreeSpace", r.nFreeSpace)("TotalSpace", r.nTotalSpace)("DeviceNum", r.nDeviceNum);
}

void Fields(Io& io, StorageGroupInfos& r)
{
    io("GroupInfos", List{r.nCount, r.stuGroups});
}

}  // namespace kt::system
