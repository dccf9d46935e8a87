// A recorder's disks: what they hold and since when, files that are added or deleted, and the targets of storage
// servers. "storage.factory.instance" opens the service.
#pragma once

#include <vector>

#include "ktprotocolstack/base/Names.h"
#include "ktprotocolstack/base/Time.h"
#include "ktprotocolstack/storage/StorageDevice.h"

namespace kt::storage {

void Fields(Io& io, ISCSITargetInfo& target);

}  // namespace kt::storage

namespace kt::system {

// ---- disks ----

inline constexpr const char* kStorageDeviceDetailAccesses[] = {"", "ReadWrite", "ReadOnly", "Generic"};
using StorageDeviceDetailAccess = Named<kStorageDeviceDetailAccesses>;

struct StorageDeviceDetail
{
    BOOL bIsError;
    StorageDeviceDetailAccess emType;
    double dbTotalBytes;
    double dbUsedBytes;
    char szPath[128];
};
void Fields(Io& io, StorageDeviceDetail& detail);

struct StorageDeviceSummary
{
    char szName[32];
    BOOL bCantHotPlug;
    float fLifePercent;
    int32_t nLockState;  // this and the next two: 0 to 2, -1: not known
    int32_t nSDEncryptFlag;
    int32_t nHealthDataFlag;
    StorageReadiness emState;
    StorageDeviceDetail stuDetails[12];
    int32_t nDetailCount;
};
void Fields(Io& io, StorageDeviceSummary& summary);

struct StorageDeviceAllInfo
{
    uint32_t dwSize = sizeof(StorageDeviceAllInfo);
    int32_t nCount;
    StorageDeviceSummary stuDevices[8];
};
void Fields(Io& io, StorageDeviceAllInfo& info);

struct StorageTankSlot
{
    int32_t nSlotNum;
};
void Fields(Io& io, StorageTankSlot& slot);

struct StorageTankList
{
    uint32_t dwSize = sizeof(StorageTankList);
    int32_t nCount;
    StorageTankSlot stuSlots[32];
};
void Fields(Io& io, StorageTankList& list);

struct StorageBoundTimeEntry
{
    uint32_t nChannel;
    DateTime stuStartTime;
    DateTime stuEndTime;
};
void Fields(Io& io, StorageBoundTimeEntry& entry);

struct StorageCaps
{
    uint32_t dwSize = sizeof(StorageCaps);
    int32_t nNeedRebootAfterFormat;  // 0 to 2
    BOOL bIsGeneralRecord;
};
void Fields(Io& io, StorageCaps& caps);

struct StorageDiskList
{
    uint32_t dwSize = sizeof(StorageDiskList);
    int32_t nCount;
    int32_t nDisks[1024];
};
void Fields(Io& io, StorageDiskList& list);

struct StorageDiskTime
{
    uint32_t nDisk;
    QX_DateTimeEx stuStartTime;
    QX_DateTimeEx stuEndTime;
};
void Fields(Io& io, StorageDiskTime& time);

struct StorageDiskTimes
{
    uint32_t dwSize = sizeof(StorageDiskTimes);
    int32_t nCount;
    StorageDiskTime stuTimes[1024];
};
void Fields(Io& io, StorageDiskTimes& times);

struct StorageDeviceCounts
{
    uint32_t dwSize = sizeof(StorageDeviceCounts);
    uint32_t nTotal;
    uint32_t nPlug;
    uint32_t nMask;
    uint32_t nBad;
    uint32_t nIDE;
    uint32_t neSATA;
    uint32_t nUSB2;
    uint32_t nUSB3;
};
bool Fields(Io& io, StorageDeviceCounts& counts);

struct StorageNameList
{
    uint32_t dwSize = sizeof(StorageNameList);
    int32_t nCount;
    char szNames[64][32];
};
void Fields(Io& io, StorageNameList& list);

// ---- files ----

struct RecordFileInfo
{
    int32_t nChannel;
    char szFileName[260];
    uint32_t nType;
    BOOL bDeleted;
};
void Fields(Io& io, RecordFileInfo& info);

struct RecordInfoAttachInput
{
    uint32_t dwSize = sizeof(RecordInfoAttachInput);
    int32_t nInterval;
    int32_t nDelay;
};
void Fields(Io& io, RecordInfoAttachInput& input);

struct AddFileInfoState
{
    std::string fileName;
    std::string state;  // a file without one has that of the file before
};

struct AddFileInfoStates
{
    std::vector<AddFileInfoState> files;
};
void Fields(Io& io, AddFileInfoStates& states);

inline constexpr const char* kBitmapQueryAccuracies[] = {"Day", "Hour", "5Minutes"};
using BitmapQueryAccuracy = Named<kBitmapQueryAccuracies>;

// A bit for each span of time in which a channel has recorded.
struct BitmapQuery
{
    uint32_t dwSize = sizeof(BitmapQuery);
    DateTime stuStartTime;
    DateTime stuEndTime;
    int32_t nChannels[256];  // as far as the first 0
    BitmapQueryAccuracy emAccuracy;
    int32_t emTimeKind;  // 0: the first two times, 1: the next two
    DateTime stuStartTimeRealUTC;
    DateTime stuEndTimeRealUTC;
};
void Fields(Io& io, BitmapQuery& query);  // only writes

struct BitmapInfo
{
    uint32_t dwSize = sizeof(BitmapInfo);
    int32_t nChannel;
    uint8_t byBits[256];  // the lowest bit first
    int32_t nBitCount;
};
void Fields(Io& io, BitmapInfo& info);

struct BitmapList
{
    std::vector<BitmapInfo> infos;
};
void Fields(Io& io, BitmapList& list);

// ---- storage servers ----

struct ISCSITargetQuery
{
    char szAddress[256];
    int32_t nPort;
    char szUserName[128];
    char szPassword[128];
};
bool Fields(Io& io, ISCSITargetQuery& query);

using ISCSITargets = Member<"targets", std::vector<storage::ISCSITargetInfo>>;

// ---- requests ----

using CReqStorageMgrInstance = Instance<"storage.factory.instance", None, ObjectNever>;
using CReqStorageInstance = Instance<"storage.factory.instance">;
using CReqStorageMgrDestroy = Request<"storage.destroy", None, None, Answer::Result, ObjectAlways>;
using CReqStorageDestroy = Request<"storage.destroy", None, None, Answer::Result>;
using CReqGetDeviceAllInfo = Request<"storage.getDeviceAllInfo", None, StorageDeviceAllInfo, Answer::Params>;
using CReqGetStorageTankInfo = Request<"storage.getTankInfo", None, StorageTankList>;
using CGetStorageBoundTime = Request<"storage.getBoundTime", Member<"channelList", std::vector<uint32_t>>,
                                     Member<"time", std::vector<StorageBoundTimeEntry>>>;
using CReqGetBitmap = Request<"storage.getBitmap", BitmapQuery, BitmapList, Answer::Result, ObjectAlways>;
using CReqStorageGetISCSITargets =
    Request<"storage.getiSCSITargets", ISCSITargetQuery, ISCSITargets, Answer::Result, ObjectAlways>;
using CReqStorageGetISCSITargetsAll =
    Request<"storage.getiSCSITargetsAll", None, ISCSITargets, Answer::Result, ObjectAlways>;
using CReqStorageMgrDetachFileState =
    Request<"storage.detachAddFileInfoState", None, None, Answer::Result, ObjectAlways>;

// Notifications without files are bad ones.
class CReqStorageMgrAttachFileState : public Attach<"storage.attachAddFileInfoState", "client.notifyAddFileInfoState",
                                                    AddFileInfoStates, None, Proc::None>
{
protected:
    bool ParseResult(const Value& packet) override;
};

class CReqStorageAttachRecordInfo
    : public Attach<"storage.attachRecordInfo", "client.notifyRecordInfo", Member<"info", std::vector<RecordFileInfo>>,
                    RecordInfoAttachInput, Proc::None>
{
protected:
    bool ParseResult(const Value& packet) override;
};

}  // namespace kt::system
