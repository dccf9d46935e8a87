// A recorder's disks: what they hold and since when, files that are added or deleted, and the targets of storage
// servers. "storage.factory.instance" opens the service.
#pragma once

#include <pthread.h>

#include <list>
#include <memory>
#include <vector>

#include "Utils/Thread.h"
#include "ktprotocolstack/base/Names.h"
#include "ktprotocolstack/base/Time.h"
#include "ktprotocolstack/storage/StorageDevice.h"

namespace kt::system {

// ---- disks ----

inline constexpr const char* kStoragePartitionAccesses[] = {"", "ReadWrite", "ReadOnly", "Generic"};
using StoragePartitionAccess = Named<kStoragePartitionAccesses>;

struct StorageDeviceDetail
{
    BOOL bIsError;
    StoragePartitionAccess emType;
    double dbTotalBytes;
    double dbUsedBytes;
    char szPath[128];
};
void Fields(Io& io, StorageDeviceDetail& detail);

using StorageDeviceState = StorageReadiness;

struct StorageDeviceSummary
{
    char szName[32];
    BOOL bCantHotPlug;
    float fLifePercent;
    int32_t nLockState;  // this and the next two: 0 to 2, -1: not known
    int32_t nSDEncryptFlag;
    int32_t nHealthDataFlag;
    StorageDeviceState emState;
    std::vector<StorageDeviceDetail> stuDetails;
    int32_t nDetailCount;
};
void Fields(Io& io, StorageDeviceSummary& summary);

struct StorageDeviceAllInfo
{
    uint32_t dwSize = sizeof(StorageDeviceAllInfo);
    int32_t nCount;
    std::vector<StorageDeviceSummary> stuDevices;
};
void Fields(Io& io, StorageDeviceAllInfo& info);

struct StorageTankSlot
{
    int32_t nSlotNum;
};
void Fields(Io& io, StorageTankSlot& slot);

struct StorageTankInfo
{
    uint32_t dwSize = sizeof(StorageTankInfo);
    int32_t nCount;
    StorageTankSlot stuSlots[32];
};
void Fields(Io& io, StorageTankInfo& list);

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

inline constexpr auto ParseStorageCaps = &ParseRecord<StorageCaps>;
inline constexpr auto PackStorageDiskList = &PackRecord<StorageDiskList>;
inline constexpr auto ParseStorageDiskTimes = &ParseRecord<StorageDiskTimes>;
inline constexpr auto ParseStorageDeviceCounts = &ParseRecord<StorageDeviceCounts>;
inline constexpr auto ParseStorageNameList = &ParseRecord<StorageNameList>;

// ---- files ----

struct RecordFileInfo
{
    uint32_t dwSize = sizeof(RecordFileInfo);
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
    uint64_t nWord1;  // this and the next are for the caller's own use: each notification returns them
    uint64_t nWord2;
};
void Fields(Io& io, RecordInfoAttachInput& input);

struct RecordInfoNotify
{
    std::vector<RecordFileInfo> files;
    uint64_t nContext1;
    uint64_t nContext2;
    uint64_t nWord1;
    uint64_t nWord2;
};

// The caller owns all three. A notification is appended under the mutex; then the event, if there is one, is signalled.
struct RecordInfoQueue
{
    std::list<std::unique_ptr<RecordInfoNotify>>* pList;
    pthread_mutex_t* pMutex;
    KTTools::COSEvent* pEvent;
};

struct AddFileInfoState
{
    uint32_t dwSize = sizeof(AddFileInfoState);
    std::string fileName;
    std::string state;  // a file without one has that of the file before
};

struct AddFileInfoStates
{
    std::vector<AddFileInfoState> files;
};
bool Fields(Io& io, AddFileInfoStates& states);  // false: no list

inline constexpr const char* kBitmapAccuracies[] = {"Day", "Hour", "5Minutes"};
using BitmapAccuracy = Named<kBitmapAccuracies>;

enum BitmapTimeKind : int32_t  // with any other no times are sent
{
    BitmapLocalTimes = 0,
    BitmapUtcTimes = 1,
};

// A bit for each span of time in which a channel has recorded.
struct BitmapQuery
{
    uint32_t dwSize = sizeof(BitmapQuery);
    DateTime stuStartTime;
    DateTime stuEndTime;
    int32_t nChannels[256];  // up to the first 0, so that channel 0 cannot be asked for; without any: all
    BitmapAccuracy emAccuracy;
    BitmapTimeKind emTimeKind;  // the first two times, or the next two
    DateTime stuStartTimeRealUTC;
    DateTime stuEndTimeRealUTC;
};
void Fields(Io& io, BitmapQuery& query);  // only writes

struct BitmapInfo
{
    uint32_t dwSize = sizeof(BitmapInfo);
    int32_t nChannel;
    std::vector<uint8_t> byBits;  // the lowest bit first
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
    uint32_t dwSize = sizeof(ISCSITargetQuery);
    std::string strAddress;  // nothing is sent without one
    int32_t nPort;
    std::string strUserName;
    std::string strPassword;
};
bool Fields(Io& io, ISCSITargetQuery& query);
void CopyISCSITargetQuery(const ISCSITargetQuery* from, ISCSITargetQuery* to);

using storage::CopyISCSITargetInfo;
using storage::ISCSITargetInfo;
using ISCSITargetStatus = decltype(ISCSITargetInfo::emStatus);

struct ISCSITargets
{
    std::vector<ISCSITargetInfo> targets;
};
void Fields(Io& io, ISCSITargets& list);

struct OfferedISCSITargets : ISCSITargets  // by one server: without user and status
{
};
void Fields(Io& io, OfferedISCSITargets& list);

// ---- requests ----

using CReqStorageMgrInstance = Instance<"storage.factory.instance", None, ObjectNever | ParamsOptional>;
using CReqStorageInstance = Instance<"storage.factory.instance">;
using CReqStorageMgrDestroy = Request<"storage.destroy", None, None, Answer::Result, ObjectAlways>;
using CReqStorageDestroy = Request<"storage.destroy", None, None, Answer::Result>;
using CReqGetDeviceAllInfo = Request<"storage.getDeviceAllInfo", None, StorageDeviceAllInfo, Answer::Params>;
using CReqGetStorageTankInfo = Request<"storage.getTankInfo", None, StorageTankInfo>;
using CGetStorageBoundTime = Request<"storage.getBoundTime", Member<"channelList", std::vector<uint32_t>>,
                                     Member<"time", std::vector<StorageBoundTimeEntry>>>;
using CReqGetBitmap = Request<"storage.getBitmap", BitmapQuery, BitmapList, Answer::Result, ObjectAlways | ClearsOut>;
using CReqStorageGetISCSITargets =
    Request<"storage.getiSCSITargets", ISCSITargetQuery, OfferedISCSITargets, Answer::Result, ObjectAlways | ClearsOut>;
using CReqStorageGetISCSITargetsAll =
    Request<"storage.getiSCSITargetsAll", None, ISCSITargets, Answer::Result, ObjectAlways | ClearsOut>;
using CReqStorageMgrDetachFileState =
    Request<"storage.detachAddFileInfoState", None, None, Answer::Result, ObjectAlways>;

using CReqStorageMgrAttachFileState = Attach<"storage.attachAddFileInfoState", "client.notifyAddFileInfoState",
                                             AddFileInfoStates, None, Proc::None, ObjectAlways, PlainRefusal>;

// Hands each "client.notifyRecordInfo" to the caller's queue. One that is not queued gives QX_ERROR_ANSWER, and
// GetErrorCode says why: -1 no queue, QX_ERROR_ANSWER another packet, QX_ERROR_MEMORY, 0 no files.
class CReqStorageAttachRecordInfo : public Request<"storage.attachRecordInfo", RecordInfoAttachInput>
{
public:
    void SetNotifyQueue(const RecordInfoQueue& queue) { m_queue = queue; }
    int GetResultState() override { return m_answered; }  // 1 once the device has answered, yes or no
    int GetErrorCode() override { return m_error; }

    uint64_t nContext1 = 0;  // this and the next come back with each notification
    uint64_t nContext2 = 0;

protected:
    int OnPacket(const char* buf, int len) override;
    bool ParseResult(const Value& packet) override;

private:
    void Enqueue(const Value& files);

    RecordInfoQueue m_queue{};
    bool m_answered = false;
    int m_error = 0;
};

}  // namespace kt::system
