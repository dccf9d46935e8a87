/*
 * Turns the network storage requests and answers into messages and back, and copies their structs.
 * A Fields function serves both directions, and io.reads tells it which one runs. Both answers
 * with a list go through ListItems, whose result tells whether there was a list at all. The Copy
 * functions leave out dwSize, as it describes the struct it stands in and not the content.
 */
#include "ktprotocolstack/storage/NetStorage.h"

#include "Utils/ParamConvert.h"

namespace kt::storage {

bool Fields(Io& io, NetStorageInstanceParam& r)
{
    io("name", r.pszName);
    // The pointer is tested before its first character, so null and "" both give false.
    return r.pszName && *r.pszName;
}

void Fields(Io& io, NetStorageWriteItem& r)
{
    io("ID", r.nID)("StreamID", r.nStreamID)("RecycleTimestamp", r.nRecycleTimestamp);
    io("BeginTimestamp", r.nBeginTimestamp)("EndTimestamp", r.nEndTimestamp)("LockCount", r.nLockCount);
    io("DiskUUID", r.szDiskUUID);
}

static bool ListItems(Io& io, int32_t& count, NetStorageWriteItem (&items)[64])
{
    if (io.reads) {
        // All 64 entries are cleared first, dwSize too, so that those the list does not reach keep
        // neither old data nor the default size.
        for (NetStorageWriteItem& item : items) item = {.dwSize = 0};
    }
    io("info", List{count, items});
    // An empty array still counts as a list; a missing "info" does not.
    return io.In()["info"].isArray();
}

bool Fields(Io& io, NetStorageWriteInfoResult& r)
{
    return ListItems(io, r.nInfoNum, r.stuInfos);
}

bool Fields(Io& io, NetStorageWriteStateInfo& r)
{
    io("status", r.emStatus);
    return ListItems(io, r.nInfoNum, r.stuInfos);
}

void CopyNetStorageInstanceParam(const NetStorageInstanceParam* from, NetStorageInstanceParam* to)
{
    CopyFields(from, to, &NetStorageInstanceParam::pszName);
}

void CopyNetStorageWriteItem(const NetStorageWriteItem* from, NetStorageWriteItem* to)
{
    using T = NetStorageWriteItem;
    CopyFields(from, to, &T::nID, &T::nStreamID, &T::nRecycleTimestamp, &T::nBeginTimestamp, &T::nEndTimestamp,
               &T::nLockCount, &T::szDiskUUID);
}

void CopyNetStorageWriteInfoResult(const NetStorageWriteInfoResult* from, NetStorageWriteInfoResult* to)
{
    using T = NetStorageWriteInfoResult;
    // The entries go through CopyNetStorageWriteItem, as in the state below, so a new member of
    // the item is to be listed there.
    CopyFields(from, to, &T::nInfoNum, Entries(&T::stuInfos, CopyNetStorageWriteItem));
}

void CopyNetStorageWriteStateInfo(const NetStorageWriteStateInfo* from, NetStorageWriteStateInfo* to)
{
    using T = NetStorageWriteStateInfo;
    CopyFields(from, to, &T::emStatus, &T::nInfoNum, Entries(&T::stuInfos, CopyNetStorageWriteItem));
}

}  // namespace kt::storage
