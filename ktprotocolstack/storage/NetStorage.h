// Network storage that a device writes its streams to: how the writing of each goes.
#pragma once

#include <string>

#include "ktprotocolstack/base/Request.h"

namespace kt::storage {

struct NetStorageInstanceParam
{
    uint32_t dwSize = sizeof(NetStorageInstanceParam);
    // Null and the empty text are both refused by Fields.
    const char* pszName;
};
bool Fields(Io& io, NetStorageInstanceParam& param);  // false: no name
void CopyNetStorageInstanceParam(const NetStorageInstanceParam* from, NetStorageInstanceParam* to);

struct NetStorageWriteItem  // after the first nInfoNum entries: all zero
{
    // The default suits an item that the application makes. Reading a list sets it to 0 in all
    // entries before any is filled.
    uint32_t dwSize = sizeof(NetStorageWriteItem);
    uint32_t nID;
    uint32_t nStreamID;
    uint32_t nRecycleTimestamp;
    uint32_t nBeginTimestamp;
    uint32_t nEndTimestamp;
    uint32_t nLockCount;
    char szDiskUUID[64];
};
void Fields(Io& io, NetStorageWriteItem& item);
void CopyNetStorageWriteItem(const NetStorageWriteItem* from, NetStorageWriteItem* to);

// Answer to "NetStorage.getWriteInfo". Its list has the same form as that of
// NetStorageWriteStateInfo, and one function reads both.
struct NetStorageWriteInfoResult
{
    uint32_t dwSize = sizeof(NetStorageWriteInfoResult);
    // Goes with stuInfos, which has room for 64 entries; a loop over the items ends here and not
    // at the array's end.
    int32_t nInfoNum;
    NetStorageWriteItem stuInfos[64];
};
bool Fields(Io& io, NetStorageWriteInfoResult& result);  // false: no list
void CopyNetStorageWriteInfoResult(const NetStorageWriteInfoResult* from, NetStorageWriteInfoResult* to);

// The texts have no numbers beside them, so their order matters: "Success" is at 1 and "DiskFault"
// at 4. Add new ones at the end, and leave the spelling as it is, "StreamNotExsit" included, since
// received text is matched against it.
inline constexpr const char* kNetStorageWriteStatuses[] = {
    "", "Success", "DiskIOError", "DiskNotReady", "DiskFault", "StreamNotExsit", "MountDiskError"};
using NetStorageWriteStatus = Named<kNetStorageWriteStatuses>;
inline NetStorageWriteStatus GetNetStorageWriteStatus(const std::string& text)
{
    return NetStorageWriteStatus::FromName(text);
}

// What "client.notifyWriteInfo" brings: one status for the whole, then the list of items.
struct NetStorageWriteStateInfo
{
    uint32_t dwSize = sizeof(NetStorageWriteStateInfo);
    // Read on its own before the list, so it can be filled even when Fields returns false because
    // "info" is no array.
    NetStorageWriteStatus emStatus;
    int32_t nInfoNum;
    NetStorageWriteItem stuInfos[64];
};
bool Fields(Io& io, NetStorageWriteStateInfo& info);  // false: no list
void CopyNetStorageWriteStateInfo(const NetStorageWriteStateInfo* from, NetStorageWriteStateInfo* to);

using CReqNetStorageInstance = Instance<"NetStorage.factory.instance", NetStorageInstanceParam>;
using CReqNetStorageDestroy = Request<"NetStorage.destroy">;
using CReqNetStorageAttachWriteInfo = Attach<"NetStorage.attachWriteInfo", "", None, None, Proc::Session, AnyAnswer>;
using CReqNetStorageDetachWriteInfo = DetachProc<"NetStorage.detachWriteInfo", Proc::Session>;
using CReqNetStorageNotifyWriteInfo = Notification<"client.notifyWriteInfo", NetStorageWriteStateInfo, ReadsBad>;
using CReqNetStorageGetWriteInfo =
    Request<"NetStorage.getWriteInfo", None, NetStorageWriteInfoResult, Answer::Result, ReadsBad>;

}  // namespace kt::storage
