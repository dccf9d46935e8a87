#include "ktprotocolstack/storage/NetStorage.h"

namespace kt::storage {

void Fields(Io& io, NetStorageWriteItem& r)
{
    io("ID", r.nID)("StreamID", r.nStreamID)("RecycleTimestamp", r.nRecycleTimestamp);
    io("BeginTimestamp", r.nBeginTimestamp)("EndTimestamp", r.nEndTimestamp)("LockCount", r.nLockCount);
    io("DiskUUID", r.szDiskUUID);
}

bool Fields(Io& io, NetStorageWriteInfoResult& r)
{
    io("info", List{r.nInfoNum, r.stuInfos});
    return io.In()["info"].isArray();
}

bool Fields(Io& io, NetStorageWriteStateInfo& r)
{
    io("status", r.emStatus)("info", List{r.nInfoNum, r.stuInfos});
    return io.In()["info"].isArray();
}

}  // namespace kt::storage
