/*
 * Ties message keys to struct fields for the storage events, and event names to structs. A Fields
 * function gets an Io and chains key and field pairs on it; the Io knows whether it reads or
 * writes, so one listing serves both directions. Nested structs go through the Fields or Convert
 * of their own type, which the header declares ahead of use. Wrappers such as List, TimeText,
 * Range and Flag go round a field where its plain type doesn't say enough about how to carry it.
 * The table kRows at the end names the struct for an event, and kStorageEvents hands that table to
 * the rest of the program.
 */
#include "ktprotocolstack/events/StorageEvents.h"

#include "Utils/Text.h"
#include "ktprotocolstack/base/Names.h"
#include "ktprotocolstack/base/RuleType.h"
#include "ktprotocolstack/events/EventRows.h"

namespace kt::events {
namespace {

// Gives the int32_t a type of its own, so that overload choice lands on the Convert below and not
// on the one for plain numbers.
struct StorageGroup
{
    // Being a reference, this can be assigned even through a const StorageGroup, which lets a
    // temporary built inside an io chain fill the caller's field.
    int32_t& emGroup;
};
void Convert(Io& at, const StorageGroup& group)
{
    // Works in one direction: reading turns the name into a code, while writing leaves the node as
    // it is. The codes come from GetStoragePartitionType, so a new name is added there.
    if (at.reads) group.emGroup = GetStoragePartitionType(at.In().asCString());
}

struct LowWord  // of a number of 64 bits
{
    // Refers to the field in the struct, so the wrapper is meant to live no longer than the io
    // call it is made for.
    uint32_t& number;
};
void Convert(Io& at, const LowWord& word)
{
    // The cast keeps the number modulo 4294967296. A value of 4294967301 is stored as 5, while
    // 4294967295 and below are kept whole. Writing sends the 32 stored bits, so a number that was
    // cut goes out as its low part.
    if (at.reads)
        word.number = uint32_t(at.In().asUInt64());
    else
        at.Out() = word.number;
}

}  // namespace

// Stands outside the unnamed namespace because the header declares it for other files. Passing
// emFlag picks the Convert of the Named type, so a flag is a bare value in the message, with no
// key of its own, and this function doesn't call itself.
void Convert(Io& at, FileFlag& flag)
{
    Convert(at, flag.emFlag);
}

void Fields(Io& io, HDDTemperatureAlarmEventInfo& r)
{
    // HDDSmartInfo goes through IfPresent because a message may come without it; the plain calls
    // are for the ordinary keys.
    io("Temperature", r.nTemperature)("HDDName", r.szHDDName).IfPresent("HDDSmartInfo", r.stuHDDSmartInfo);
}

// HDDShakeAlarm uses this struct too, so a key added here applies to both events.
void Fields(Io& io, HDDHealthAlarmEventInfo& r)
{
    io("HDDName", r.szHDDName).IfPresent("HDDSmartInfo", r.stuHDDSmartInfo);
}

void Fields(Io& io, DiskHealthFailureEventInfo& r)
{
    // Each statement starts again from the same io, so where the chain is broken makes no
    // difference to the result.
    io("Group", r.szGroup)("Device", r.szDevice)("Status", r.emStatus);
    io("Error", r.emError)("PhysicNo", r.nPhysicNo);
    io("ManuFactory", r.emManuFactory)("Media", r.emMedia);
    io("SerialNo", r.szSerialNo)("CmdErrMask", r.nCmdErrMask);
}

void Fields(Io& io, NASServerStateEventInfo& r)
{
    // List binds the count and the array as a pair. With two names in the message the count is 2,
    // and slots 2 and 3 hold no name.
    io("ServerName", List{r.nServerNameNum, r.emServerName});
}

void Fields(Io& io, VolumeGroupFaultEventInfo& r)
{
    io("Members", List{r.nMembersNum, r.szMembers});
}

// Serves the elements of stuDevices. It has no row in kRows because it is never an event by
// itself.
void Fields(Io& io, AilingDisk& r)
{
    io("Name", r.szName)("Reason", r.emReason);
}

void Fields(Io& io, StorageHealthAbnormalEventInfo& r)
{
    io("Devices", List{r.nDevicesNum, r.stuDevices});
}

void Fields(Io& io, StorageFormatEventInfo& r)
{
    io("Device", r.szDevice)("Path", r.szPath)("Result", r.emResult);
}

void Fields(Io& io, StorageWorkDirectorySwitchEventInfo& r)
{
    io("Group", r.szGroup);
}

void Fields(Io& io, NASFileStatusEventInfo& r)
{
    // Case is part of a key: this event has status and progress, whereas NASApkInstallStatus has
    // Status and Progress.
    io("status", r.emStatus)("ID", r.szID);
    io("type", r.emType)("srcList", List{r.nSrcListNum, r.szSrcList});
    io("dstPath", r.szDstPath)("progress", r.nProgress);
}

void Fields(Io& io, NASFileRemoveStatusEventInfo& r)
{
    io("status", r.emStatus)("ID", r.szID)("progress", r.nProgress);
}

void Fields(Io& io, NASApkInstallStatusEventInfo& r)
{
    io("Status", r.emStatus)("ApkPath", r.szApkPath);
    io("Progress", r.nProgress);
}

void Fields(Io& io, FileCompressStatusEventInfo& r)
{
    io("ID", r.szID)("Type", r.emType);
    io("SrcList", List{r.nSrcListNum, r.szSrcList})("Dst", r.szDst);
    io("Status", r.emStatus)("Progress", r.nProgress);
}

void Fields(Io& io, DownloadRemoteFileEventInfo& r)
{
    io("FileUrl", r.szFileUrl)("Progress", r.nProgress)("Velocity", r.nVelocity);
}

void Fields(Io& io, RecordBackupFailureEventInfo& r)
{
    io("Id", r.nId)("Reason", r.nReason);
    // The struct is flat but the message isn't: the keys bound through this second Io sit inside a
    // TaskInfo object, while Id and Reason stay one level up. A key moved from one Io to the other
    // would be sought at the wrong level.
    Io taskInfo = io.At("TaskInfo");
    taskInfo("DeviceIP", r.szDeviceIP)("Port", r.nPort)("Channel", r.nChannel)("RemoteChannel", r.nRemoteChannel);
    taskInfo("StartTime", r.stuStartTime)("EndTime", r.stuEndTime)("FileType", r.emFileType);
    taskInfo("StreamType", r.emStreamType);
}

void Fields(Io& io, ChannelRecShortageAlarmEventInfo& r)
{
    // The number for time can be wider than nTime, hence the wrapper; days is bound directly.
    io("days", r.nDays)("time", LowWord{r.nTime});
}

void Fields(Io& io, EmergencyFileUploadEventInfo& r)
{
    // The struct has no count for its files, so the array is bound without List. The Fields for
    // its elements is defined further down and is known here through the header.
    io("Files", r.stuFiles);
}

void Fields(Io& io, EmergencyFile& r)
{
    io("UniqueID", r.szUniqueID)("OriginalDeviceID", r.szOriginalDeviceID)("Format", r.nFormat);
    io("FileType", r.emFileType)("FileName", r.szFileName);
    io("FilePath", r.szFilePath)("StartTime", r.stuStartTime)("EndTime", r.stuEndTime)("Length", r.nLength);
    // These are DateTime like stuStartTime and stuEndTime, so the type alone would give them the
    // same text form. TimeText with Iso picks another form for just these two.
    io("StartTimeRealUTC", TimeText{r.stuStartTimeRealUTC, Iso});
    io("EndTimeRealUTC", TimeText{r.stuEndTimeRealUTC, Iso})("Flags", r.emFlags);
}

void Fields(Io& io, CancelledFile& r)
{
    // A cancelled file is named by UniqueID alone, a key that EmergencyFile carries as well.
    io("UniqueID", r.szUniqueID);
}

void Fields(Io& io, EmergencyFileUploadCancelEventInfo& r)
{
    io("Files", List{r.nFilesNum, r.stuFiles});
}

void Fields(Io& io, NewFileEventInfo& r)
{
    // RuleCode and PartitionType are both int32_t, so bound directly the two fields would pass as
    // numbers. RuleType and StorageGroup make the message side a name.
    io("Event", RuleType{r.emEvent})("Size", r.nSize)("Index", r.nDataIndex);
    io("StoragePoint", StorageGroup{r.emStoragePoint})("File", r.szFile);
}

void Fields(Io& io, RecordLossEventInfo& r)
{
    io("IP", r.szIP)("Port", r.nPort);
}

void Fields(Io& io, UploadPicEventInfo& r)
{
    io("FailCount", r.nFailCount);
}

void Fields(Io& io, RaidSlot& r)
{
    io("SlotNumber", r.nSlotNumber)("State", r.emState);
}

void Fields(Io& io, AlarmRaidEventInfo& r)
{
    io("Device", r.szDevice)("Error", r.emError);
    // The index in stuDetailInfo and the SlotNumber inside an entry are separate: entry 0 may
    // describe slot 7.
    io("DetailInfo", List{r.nDetailInfoNum, r.stuDetailInfo});
}

void Fields(Io& io, RecordEventInfo& r)
{
    io("StoragePoint", r.szStoragePoint)("StreamType", r.emStreamType)("User", r.szUser);
}

void Fields(Io& io, OfflineLogSyncEventInfo& r)
{
    io("DevAddrs", r.nDevAddrs)("Status", r.emStatus);
}

void Fields(Io& io, UpgradeEventInfo& r)
{
    io("State", r.emState)("Progress", r.nProgress)("File", r.szFile);
}

void Fields(Io& io, LatestShutDownEventInfo& r)
{
    io("Reason", r.emReason);
}

void Fields(Io& io, CGIRecordEventInfo& r)
{
    // Milliseconds keeps short spans apart: cut to whole seconds, a start at 10.200 and an end at
    // 10.900 would look the same.
    io("Start", TimeText{r.stuStart, Milliseconds})("End", TimeText{r.stuEnd, Milliseconds});
}

void Fields(Io& io, BitRatesOverLimitEventInfo& r)
{
    io("LimitBps", r.nLimitBps)("CurrentBps", r.nCurrentBps);
}

void Fields(Io& io, BufDropFrameEventInfo& r)
{
    io("Type", r.emType);
}

void Fields(Io& io, DoubleDevVersionAbnormalEventInfo& r)
{
    io("Master", r.szMaster)("Slave", r.szSlave);
}

void Fields(Io& io, DCSSwtichEventInfo& r)
{
    io("Master", r.szMaster)("Slave", r.szSlave)("StartTime", TimeText{r.stuStartTime, Milliseconds});
}

void Fields(Io& io, AutoInspectionEventInfo& r)
{
    // Of the Flag fields in these events, this is the one bound through IfBool and not by a plain
    // call.
    io("StartTime", TimeText{r.stuStartTime, Milliseconds}).IfBool("CheckResult", Flag{r.bCheckResult});
}

void Fields(Io& io, AIOAppConfigEventInfo& r)
{
    io("Address", r.szAddress);
}

void Fields(Io& io, MCSGeneralCapacityLowEventInfo& r)
{
    io("EventInfo", r.szEventInfo);
}

void Fields(Io& io, StorageLowSpaceEventInfo& r)
{
    io("Device", r.szDevice)("Group", r.szGroup)("Total", r.nTotal)("Free", r.nFree)("Percent", r.nPercent);
    io.IfPresent("GPS", r.stuGPS);
}

void Fields(Io& io, StorageFailureEventInfo& r)
{
    io("Device", r.szDevice)("Group", r.szGroup)("Path", r.szPath)("Error", r.emError);
    io("PhysicNo", r.nPhysicNo).IfPresent("GPS", r.stuGPS);
}

void Fields(Io& io, StorageNotExistEventInfo& r)
{
    io("Group", r.szGroup).IfPresent("GPS", r.stuGPS);
}

void Fields(Io& io, HotPlugEventInfo& r)
{
    io("Action", r.emAction)("Device", r.szDevice)("Media", r.szMedia)("BUS", r.szBUS);
    io("MountOn", r.szMountOn)("PhysicNo", r.nPhysicNo)("LogicNo", r.nLogicNo);
}

void Fields(Io& io, DiskMixModeAlarmEventInfo& r)
{
    io("PhysicNo", r.nPhysicNo)("Device", r.szDevice)("Group", r.szGroup)("SerialNo", r.szSerialNo);
    io("Media", r.emMedia);
}

void Fields(Io& io, ISCSIStatusEventInfo& r)
{
    io("Address", r.szAddress)("UserName", r.szUserName);
    io("Status", r.emStatus);
}

void Fields(Io& io, SnapUploadEventInfo& r)
{
    // On its own bResult is an int32_t and would pass as a number; Flag marks it as a yes or no.
    io("result", Flag{r.bResult})("FilePath", r.szFilePath);
}

void Fields(Io& io, CourseFile& r)
{
    io("FilePath", r.szFilePath)("FileTime", r.nFileTime)("FileLength", r.nFileLength)("Index", r.nIndex);
    // Range gets the span and then a number lying outside it. For Status that is 0, beside 1 to 3.
    // ErrorCode below has 0 as a code of its own, in 0 to 6, so -1 takes that part there.
    io("FileUploadProcess", r.nFileUploadProcess)("Status", Range{r.nStatus, 1, 3, 0});
    io("ErrorCode", Range{r.nErrorCode, 0, 6, -1});
}

void Fields(Io& io, CourseRecordUploadEventInfo& r)
{
    // Status turns up at two levels: each CourseFile has its own, and the one bound here belongs
    // to the upload as a whole.
    io("UploadResult", Flag{r.bUploadResult})("FileInfo", List{r.nFileInfoNum, r.stuFileInfo})("Id", r.nId);
    io("FileStartTime", r.stuFileStartTime)("FileEndTime", r.stuFileEndTime)("Status", Range{r.nStatus, 1, 3, 0});
    io("FileId", r.nFileId)("Channel", r.nChannel)("CallID", r.szCallID);
    io("RecordType", Range{r.nRecordType, 1, 3, 0});
}

// A struct is reached only through a row here, so a new event needs one besides its Fields.
// EventOf is used for structs that have a Fields, PlainEventOf for those that don't. Names may
// share a struct, as RecordLoss and VideoFrameLoss do, and then the name alone tells the events
// apart. The strings are protocol text and can't be derived from the type names: AIOAppConfigEvent
// keeps a word that the others drop.
static constexpr EventRow kRows[] = {
    EventOf<HDDTemperatureAlarmEventInfo>("HDDTemperatureAlarm"),
    EventOf<HDDHealthAlarmEventInfo>("HDDHealthAlarm"),
    EventOf<HDDHealthAlarmEventInfo>("HDDShakeAlarm"),
    EventOf<DiskHealthFailureEventInfo>("DiskHealthFailure"),
    EventOf<NASServerStateEventInfo>("NASServerState"),
    EventOf<VolumeGroupFaultEventInfo>("VolumeGroupFault"),
    PlainEventOf<DiskCheckEventInfo>("DiskCheck"),
    EventOf<StorageHealthAbnormalEventInfo>("StorageHealthAbnormal"),
    EventOf<StorageFormatEventInfo>("StorageFormat"),
    EventOf<StorageWorkDirectorySwitchEventInfo>("StorageWorkDirectorySwitch"),
    EventOf<NASFileStatusEventInfo>("NASFileStatus"),
    EventOf<NASFileRemoveStatusEventInfo>("NASFileRemoveStatus"),
    EventOf<NASApkInstallStatusEventInfo>("NASApkInstallStatus"),
    EventOf<FileCompressStatusEventInfo>("FileCompressStatus"),
    EventOf<DownloadRemoteFileEventInfo>("DownloadRemoteFile"),
    EventOf<RecordBackupFailureEventInfo>("RecordBackupFailure"),
    EventOf<ChannelRecShortageAlarmEventInfo>("ChannelRecShortageAlarm"),
    EventOf<EmergencyFileUploadEventInfo>("EmergencyFileUpload"),
    EventOf<EmergencyFileUploadCancelEventInfo>("EmergencyFileUploadCancel"),
    EventOf<NewFileEventInfo>("NewFile"),
    EventOf<RecordLossEventInfo>("RecordLoss"),
    EventOf<RecordLossEventInfo>("VideoFrameLoss"),
    EventOf<UploadPicEventInfo>("UploadPic"),
    PlainEventOf<UploadPicFailEventInfo>("UploadPicFail"),
    EventOf<AlarmRaidEventInfo>("AlarmRaid"),
    PlainEventOf<StorageIPCFailureEventInfo>("StorageIPCFailure"),
    PlainEventOf<StorageIPCFailureEventInfo>("DevStay"),
    EventOf<RecordEventInfo>("Record"),
    EventOf<OfflineLogSyncEventInfo>("OfflineLogSync"),
    EventOf<UpgradeEventInfo>("Upgrade"),
    PlainEventOf<MPTBaseConnectEventInfo>("MPTBaseConnect"),
    EventOf<LatestShutDownEventInfo>("LatestShutDown"),
    EventOf<CGIRecordEventInfo>("CGIRecord"),
    EventOf<BitRatesOverLimitEventInfo>("BitRatesOverLimit"),
    EventOf<BufDropFrameEventInfo>("BufDropFrame"),
    EventOf<DoubleDevVersionAbnormalEventInfo>("DoubleDevVersionAbnormal"),
    EventOf<DCSSwtichEventInfo>("DCSSwtich"),
    EventOf<AutoInspectionEventInfo>("AutoInspection"),
    EventOf<AIOAppConfigEventInfo>("AIOAppConfigEvent"),
    PlainEventOf<SwitchScreenEventInfo>("SwitchScreen"),
    EventOf<MCSGeneralCapacityLowEventInfo>("MCSGeneralCapacityLow"),
    EventOf<MCSGeneralCapacityLowEventInfo>("MCSDataNodeOffline"),
    EventOf<MCSGeneralCapacityLowEventInfo>("MCSDiskOffline"),
    EventOf<MCSGeneralCapacityLowEventInfo>("MCSDiskSlow"),
    EventOf<MCSGeneralCapacityLowEventInfo>("MCSDiskBroken"),
    EventOf<MCSGeneralCapacityLowEventInfo>("MCSDiskUnknowError"),
    EventOf<MCSGeneralCapacityLowEventInfo>("MCSMetadataServerAbnormal"),
    EventOf<MCSGeneralCapacityLowEventInfo>("MCSCatalogServerAbnormal"),
    EventOf<MCSGeneralCapacityLowEventInfo>("MCSGeneralCapacityResume"),
    EventOf<MCSGeneralCapacityLowEventInfo>("MCSDataNodeOnline"),
    EventOf<MCSGeneralCapacityLowEventInfo>("MCSDiskOnline"),
    EventOf<MCSGeneralCapacityLowEventInfo>("MCSMetadataSlaveOnline"),
    EventOf<MCSGeneralCapacityLowEventInfo>("MCSCatalogServerOnline"),
    EventOf<StorageLowSpaceEventInfo>("StorageLowSpace"),
    EventOf<StorageFailureEventInfo>("StorageFailure"),
    PlainEventOf<RecordFailureEventInfo>("RecordFailure"),
    PlainEventOf<StorageBreakdownEventInfo>("StorageBreakdown"),
    EventOf<StorageNotExistEventInfo>("StorageNotExist"),
    EventOf<HotPlugEventInfo>("HotPlug"),
    EventOf<DiskMixModeAlarmEventInfo>("DiskMixModeAlarm"),
    EventOf<ISCSIStatusEventInfo>("ISCSIStatus"),
    PlainEventOf<RecordVolumeFailureEventInfo>("RecordVolumeFailure"),
    EventOf<SnapUploadEventInfo>("SnapUpload"),
    PlainEventOf<InsufficientQuotaSpaceEventInfo>("InsufficientQuotaSpace"),
    EventOf<CourseRecordUploadEventInfo>("CourseRecordUpload"),
};
// The span only points at kRows, which lasts as long as the program. Both are built from
// constants, so the table is ready before dynamic initialisers run. A const at namespace scope is
// local to its file unless declared extern beforehand, so an included header has to declare this
// name.
const std::span<const EventRow> kStorageEvents = kRows;

}  // namespace kt::events
