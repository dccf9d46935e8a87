// Network storage that a device writes its streams to: how the writing of each goes.
#pragma once

#include "ktprotocolstack/storage/DevStorage.h"

namespace kt::storage {

struct NetStorageWriteItem
{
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

struct NetStorageWriteInfoResult
{
    uint32_t dwSize = sizeof(NetStorageWriteInfoResult);
    int32_t nInfoNum;
    NetStorageWriteItem stuInfos[64];
};
bool Fields(Io& io, NetStorageWriteInfoResult& result);  // false: no list

inline constexpr const char* kNetStorageWriteStateStatuses[] = {
    "", "Success", "DiskIOError", "DiskNotReady", "DiskFault", "StreamNotExsit", "MountDiskError"};
using NetStorageWriteStateStatus = Named<kNetStorageWriteStateStatuses>;

struct NetStorageWriteStateInfo
{
    uint32_t dwSize = sizeof(NetStorageWriteStateInfo);
    NetStorageWriteStateStatus emStatus;
    int32_t nInfoNum;
    NetStorageWriteItem stuInfos[64];
};
bool Fields(Io& io, NetStorageWriteStateInfo& info);  // false: no list

using CReqNetStorageInstance = Instance<"NetStorage.factory.instance", DeviceName>;
using CReqNetStorageDestroy = Request<"NetStorage.destroy">;
using CReqNetStorageAttachWriteInfo = Attach<"NetStorage.attachWriteInfo", "", None, None, Proc::Session, AnyAnswer>;
using CReqNetStorageDetachWriteInfo = Attach<"NetStorage.detachWriteInfo", "", None, None, Proc::Session, AnyAnswer>;
using CReqNetStorageNotifyWriteInfo = Notification<"client.notifyWriteInfo", NetStorageWriteStateInfo>;
using CReqNetStorageGetWriteInfo = Request<"NetStorage.getWriteInfo", None, NetStorageWriteInfoResult>;

}  // namespace kt::storage
