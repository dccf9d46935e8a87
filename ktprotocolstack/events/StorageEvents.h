// Disks, files and recordings.
#pragma once

#include "ktprotocolstack/base/Gps.h"
#include "ktprotocolstack/base/Names.h"
#include "ktprotocolstack/base/Storage.h"
#include "ktprotocolstack/events/Names.h"
#include "ktprotocolstack/events/StreamEvent.h"

namespace kt::events {

// Declares the records for events about disks, files, recordings and uploads, with the name tables
// behind their coded fields. Named turns a table of strings into a 4-byte field type, which a
// struct holds in place of the text. Inherited parts come first in a struct, its own fields
// follow, and in most a byReserved block fills up the size that the static_assert demands. Fields
// functions carry the data between a struct and a message through Io; structs without fields of
// their own have none. Element structs such as CourseFile and RaidSlot must stand before the
// events that embed arrays of them.
inline constexpr const char* kStorageFileFlags[] = {"", "Timing", "Event", "Marked", "Card", "Tag", "Restrict"};
using StorageFileFlag = Named<kStorageFileFlags>;

// Wrapping the single value gives flags a type for which Convert can be overloaded. It adds no
// bytes: 64 of them take 256 in EmergencyFile.
struct FileFlag
{
    StorageFileFlag emFlag;
};
void Convert(Io& at, FileFlag& flag);

// The place of a name in the table is its number: mp4 stands at 2 and jpg at 5. Append new types,
// since one put in the middle would renumber those after it.
inline constexpr const char* kEmergencyFileTypes[] = {"", "zov", "mp4", "aac", "mp3", "jpg"};
using EmergencyFileType = Named<kEmergencyFileTypes>;

struct EmergencyFile
{
    char szUniqueID[128];
    char szOriginalDeviceID[128];
    uint32_t nFormat;
    EmergencyFileType emFileType;
    // The terminator counts, so the longest name that fits is 259 bytes; the same goes for the
    // path.
    char szFileName[260];
    char szFilePath[260];
    DateTime stuStartTime;
    DateTime stuEndTime;
    uint32_t nLength;
    // The same type as stuStartTime, so the compiler won't object if the two pairs of times are
    // mixed. Take start and end from the same pair when working out a length.
    DateTime stuStartTimeRealUTC;
    DateTime stuEndTimeRealUTC;
    // No count goes with these 64 slots, so a reader has to judge each by its value.
    FileFlag emFlags[64];
    uint8_t byReserved[192];
};
static_assert(sizeof(EmergencyFile) == 1332);
void Fields(Io& io, EmergencyFile& r);

struct CourseFile
{
    char szFilePath[256];
    // The 256 bytes of text put the 64-bit numbers on a multiple of 8. The total of 1296 is one
    // too, so that holds for each element of an array.
    uint64_t nFileTime;
    uint64_t nFileLength;
    int32_t nIndex;
    int32_t nFileUploadProcess;
    int32_t nStatus;
    // Zero is a code here, so a test against 0 doesn't mean that nothing was reported; Fields uses
    // -1 for that side, unlike the 0 used for nStatus.
    int32_t nErrorCode;
    uint8_t byReserved[1008];
};
static_assert(sizeof(CourseFile) == 1296);
void Fields(Io& io, CourseFile& r);

struct HDDTemperatureAlarmEventInfo : ActionEvent
{
    int32_t nTemperature;
    char szHDDName[64];
    // The size of DiskHealthItem counts in this struct and in HDDHealthAlarmEventInfo, so a change
    // to it trips both asserts. The two totals differ by 4, which is nTemperature.
    DiskHealthItem stuHDDSmartInfo;
    uint8_t byReserved[1024];
};
static_assert(sizeof(HDDTemperatureAlarmEventInfo) == 1252);
void Fields(Io& io, HDDTemperatureAlarmEventInfo& r);

// HDDHealthAlarm, HDDShakeAlarm
struct HDDHealthAlarmEventInfo : ActionEvent
{
    char szHDDName[64];
    DiskHealthItem stuHDDSmartInfo;
    uint8_t byReserved[1024];
};
static_assert(sizeof(HDDHealthAlarmEventInfo) == 1248);
void Fields(Io& io, HDDHealthAlarmEventInfo& r);

// Place 0 has a real name, so a message can state Unknown outright.
inline constexpr const char* kDiskHealthFailureStatuses[] = {"Unknown", "Good", "Warn", "Error"};
using DiskHealthFailureStatus = Named<kDiskHealthFailureStatuses>;

inline constexpr const char* kDiskHealthFailureErrors[] = {"",           "Temperature", "Vibration", "PhysicalShock",
                                                           "HardDriver", "HostReset",   "OtherError"};
using DiskHealthFailureError = Named<kDiskHealthFailureErrors>;

inline constexpr const char* kManuFactories[] = {"Unknown", "WD", "SG"};
using ManuFactory = Named<kManuFactories>;

// Shared by DiskHealthFailureEventInfo and DiskMixModeAlarmEventInfo, so a medium added for one is
// accepted in the other. HotPlugEventInfo keeps its medium as text and doesn't use this table.
inline constexpr const char* kDiskMediums[] = {"UNKNOWN", "CDROM", "DISK", "FLASH", "FROCK"};
using DiskMedium = Named<kDiskMediums>;

struct DiskHealthFailureEventInfo : StreamEvent, WithName<>
{
    char szGroup[32];
    char szDevice[64];
    DiskHealthFailureStatus emStatus;
    DiskHealthFailureError emError;
    int32_t nPhysicNo;
    ManuFactory emManuFactory;
    DiskMedium emMedia;
    char szSerialNo[32];
    uint32_t nCmdErrMask;
    uint8_t byReserved[1020];
};
static_assert(sizeof(DiskHealthFailureEventInfo) == 1344);
void Fields(Io& io, DiskHealthFailureEventInfo& r);

inline constexpr const char* kServerNames[] = {"", "NFS", "FTP", "SAMBA", "ISCSI"};
using ServerName = Named<kServerNames>;

struct NASServerStateEventInfo : ActionEvent, RealTime
{
    // There are as many slots as server names in kServerNames, so a list without repeats fits. A
    // fifth name would call for a fifth slot and four bytes less of reserve.
    ServerName emServerName[4];
    int32_t nServerNameNum;
    uint8_t byReserved[2048];
};
static_assert(sizeof(NASServerStateEventInfo) == 2148);
void Fields(Io& io, NASServerStateEventInfo& r);

struct VolumeGroupFaultEventInfo : ActionEvent, WithName<32>, RealTime
{
    // The members take 512 times 32, or 16384, of the 18548 bytes. The text lies in the struct
    // itself, so there is nothing to free, but a copy moves the whole block.
    char szMembers[512][32];
    int32_t nMembersNum;
    uint8_t byReserved[2048];
};
static_assert(sizeof(VolumeGroupFaultEventInfo) == 18548);
void Fields(Io& io, VolumeGroupFaultEventInfo& r);

struct DiskCheckEventInfo : ActionEvent, WithName<>, RealTime
{
    uint8_t byReserved[2048];
};
static_assert(sizeof(DiskCheckEventInfo) == 2256);

inline constexpr const char* kAilingDiskReasons[] = {"", "TemperatureHigh", "HardDriveAbnormal", "AboutToError"};
using AilingDiskReason = Named<kAilingDiskReasons>;

struct AilingDisk
{
    char szName[32];
    AilingDiskReason emReason;
    uint8_t byReserved[252];
};
static_assert(sizeof(AilingDisk) == 288);
void Fields(Io& io, AilingDisk& r);

struct StorageHealthAbnormalEventInfo : NamedEvent, RealTime
{
    // The count stands before its array here and behind it in VolumeGroupFaultEventInfo. The place
    // has no meaning of its own, but it is part of the layout.
    int32_t nDevicesNum;
    AilingDisk stuDevices[16];
    uint8_t byReserved[2052];
};
static_assert(sizeof(StorageHealthAbnormalEventInfo) == 6888);
void Fields(Io& io, StorageHealthAbnormalEventInfo& r);

inline constexpr const char* kStorageFormatResults[] = {"", "Successful", "Failed"};
using StorageFormatResult = Named<kStorageFormatResults>;

struct StorageFormatEventInfo : ActionEvent
{
    char szDevice[64];
    char szPath[256];
    StorageFormatResult emResult;
    uint8_t byReserved[260];
};
static_assert(sizeof(StorageFormatEventInfo) == 624);
void Fields(Io& io, StorageFormatEventInfo& r);

// Takes 100 bytes, 36 from WithTime and 64 from the group, and has no reserve to give a new field.
struct StorageWorkDirectorySwitchEventInfo : WithTime
{
    char szGroup[64];
};
static_assert(sizeof(StorageWorkDirectorySwitchEventInfo) == 100);
void Fields(Io& io, StorageWorkDirectorySwitchEventInfo& r);

// Bases are laid out in the order they are listed. WithPts comes first here and last in
// NASFileRemoveStatusEventInfo, so the two structs don't share a common head, and this one has no
// event ID.
struct NASFileStatusEventInfo : WithPts, WithTime
{
    PlusOneUpTo<1> emStatus;
    char szID[128];
    PlusOneUpTo<1> emType;
    int32_t nSrcListNum;
    char szSrcList[8][128];
    char szDstPath[128];
    uint32_t nProgress;
    uint8_t byReserved[1028];
};
static_assert(sizeof(NASFileStatusEventInfo) == 2368);
void Fields(Io& io, NASFileStatusEventInfo& r);

struct NASFileRemoveStatusEventInfo : ActionEvent, WithEventID, WithPts
{
    PlusOneUpTo<1> emStatus;
    char szID[128];
    uint32_t nProgress;
    uint8_t byReserved[1024];
};
static_assert(sizeof(NASFileRemoveStatusEventInfo) == 1216);
void Fields(Io& io, NASFileRemoveStatusEventInfo& r);

struct NASApkInstallStatusEventInfo : ActionEvent, WithEventID, WithPts
{
    PlusOneUpTo<2> emStatus;
    char szApkPath[128];
    uint32_t nProgress;
    uint8_t byReserved[1024];
};
static_assert(sizeof(NASApkInstallStatusEventInfo) == 1216);
void Fields(Io& io, NASApkInstallStatusEventInfo& r);

struct FileCompressStatusEventInfo : ActionEvent, WithEventID, WithPts
{
    char szID[128];
    PlusOneUpTo<1> emType;
    int32_t nSrcListNum;
    // Eight paths of up to 127 characters and a terminator, the same shape as in
    // NASFileStatusEventInfo; nSrcListNum says how many are filled.
    char szSrcList[8][128];
    char szDst[128];
    // The bound is 4 here, 2 for the install status and 1 for the NAS file events. These are
    // different types, so a number from one emStatus says nothing about another.
    PlusOneUpTo<4> emStatus;
    uint32_t nProgress;
    uint8_t byReserved[1024];
};
static_assert(sizeof(FileCompressStatusEventInfo) == 2376);
void Fields(Io& io, FileCompressStatusEventInfo& r);

struct DownloadRemoteFileEventInfo : WithPts, WithTime, WithEventID
{
    char szFileUrl[256];
    uint32_t nProgress;
    uint32_t nVelocity;
    uint8_t byReserved[1016];
};
static_assert(sizeof(DownloadRemoteFileEventInfo) == 1328);
void Fields(Io& io, DownloadRemoteFileEventInfo& r);

// Main stands at 0 in this table but at 1 in kRecordStreams, so a stream number from a backup
// event can't be used for a recording event.
inline constexpr const char* kBackupStreams[] = {"Main", "Extra1", "Extra2"};
using BackupStream = Named<kBackupStreams>;

struct RecordBackupFailureEventInfo : WithTime
{
    uint32_t nId;
    // From here to emStreamType the fields are filled from the nested TaskInfo object; nId and
    // nReason on either side come from the level above.
    char szDeviceIP[64];
    uint32_t nPort;
    uint32_t nChannel;
    uint32_t nRemoteChannel;
    DateTime stuStartTime;
    DateTime stuEndTime;
    BackupFileKind emFileType;
    BackupStream emStreamType;
    uint32_t nReason;
    uint8_t byReserved[256];
};
static_assert(sizeof(RecordBackupFailureEventInfo) == 432);
void Fields(Io& io, RecordBackupFailureEventInfo& r);

struct ChannelRecShortageAlarmEventInfo : WithAction, WithIndex
{
    int32_t nDays;
    // Keeps the low 32 bits of a number that may be 64 bits wide in the message. It sits at offset
    // 12, so a uint64_t in its place would be pushed to 16, and the reserve would have to give up
    // eight bytes for the gap and the wider field.
    uint32_t nTime;
    uint8_t byReserved[1024];
};
static_assert(sizeof(ChannelRecShortageAlarmEventInfo) == 1040);
void Fields(Io& io, ChannelRecShortageAlarmEventInfo& r);

struct EmergencyFileUploadEventInfo : RealTime
{
    // These 50 files have no count, while EmergencyFileUploadCancelEventInfo has nFilesNum for its
    // own.
    EmergencyFile stuFiles[50];
    uint8_t byReserved[1536];
};
// 50 files at 1332 bytes make 66600; with 1536 of reserve and 40 of RealTime that is 68176. Four
// more bytes in EmergencyFile would add 200 here.
static_assert(sizeof(EmergencyFileUploadEventInfo) == 68176);
void Fields(Io& io, EmergencyFileUploadEventInfo& r);

struct CancelledFile
{
    // As long as szUniqueID in EmergencyFile, so an ID taken from there fits uncut.
    char szUniqueID[128];
    uint8_t byReserved[512];
};
static_assert(sizeof(CancelledFile) == 640);
void Fields(Io& io, CancelledFile& r);

struct EmergencyFileUploadCancelEventInfo : ActionEvent, WithEventID, WithPts
{
    int32_t nFilesNum;
    // The limit of 50 matches the upload event, so one cancellation can name each file of a full
    // upload.
    CancelledFile stuFiles[50];
    uint8_t byReserved[1020];
};
static_assert(sizeof(EmergencyFileUploadCancelEventInfo) == 33080);
void Fields(Io& io, EmergencyFileUploadCancelEventInfo& r);

using RuleCode = int32_t;       // as GetRuleTypeByName of Utils/EventNames.h gives it
using PartitionType = int32_t;  // as GetStoragePartitionType of Utils/NameTables.h gives it

struct NewFileEventInfo : WithSize<NewFileEventInfo>, WithIndex, WithEventID
{
    // RuleCode is an alias and not a type of its own, so the compiler won't notice if this is
    // swapped with emStoragePoint or nSize.
    RuleCode emEvent;
    int32_t nSize;
    int32_t nDataIndex;
    PartitionType emStoragePoint;
    char szFile[128];
};
// Three bases of 4 bytes, four 4-byte fields and 128 of text make 156, without a reserve.
static_assert(sizeof(NewFileEventInfo) == 156);
void Fields(Io& io, NewFileEventInfo& r);

// RecordLoss, VideoFrameLoss
struct RecordLossEventInfo : WithAction, WithIndex
{
    // Enough for an IPv6 address written in full, which takes 39 characters and the terminator.
    char szIP[40];
    int32_t nPort;
    uint8_t byReserved[1024];
};
static_assert(sizeof(RecordLossEventInfo) == 1076);
void Fields(Io& io, RecordLossEventInfo& r);

struct UploadPicEventInfo
{
    int32_t nFailCount;
    uint8_t byReserved[1024];
};
static_assert(sizeof(UploadPicEventInfo) == 1028);
void Fields(Io& io, UploadPicEventInfo& r);

struct UploadPicFailEventInfo : WithNotStarted
{
    uint8_t byReserved[1024];
};
static_assert(sizeof(UploadPicFailEventInfo) == 1028);

inline constexpr const char* kRaidSlotStates[] = {"", "Offline", "Faulty", "WriteError"};
using RaidSlotState = Named<kRaidSlotStates>;

struct RaidSlot
{
    uint32_t nSlotNumber;
    RaidSlotState emState;
    // Brings a slot to 32 bytes, so the 16 in AlarmRaidEventInfo take 512.
    uint8_t byReserved[24];
};
static_assert(sizeof(RaidSlot) == 32);
void Fields(Io& io, RaidSlot& r);

struct AlarmRaidEventInfo : WithNotStarted, RealTime
{
    char szDevice[16];
    RaidFailure emError;
    // Says how many entries of stuDetailInfo are filled, from 0 to 16. It isn't a slot number;
    // that is in the entry.
    int32_t nDetailInfoNum;
    RaidSlot stuDetailInfo[16];
    uint8_t byReserved[1532];
};
static_assert(sizeof(AlarmRaidEventInfo) == 2112);
void Fields(Io& io, AlarmRaidEventInfo& r);

// StorageIPCFailure, DevStay
struct StorageIPCFailureEventInfo : WithNotStarted, WithIndex
{
    uint8_t byReserved[1024];
};
static_assert(sizeof(StorageIPCFailureEventInfo) == 1032);

// NoCase sets this table apart from the others here: main and Main give the same stream. Two names
// that differ only in case can't both be used.
inline constexpr const char* kRecordStreams[] = {"",         "Main",   "Extra1", "Extra2",  "Extra3",
                                                 "Snapshot", "Object", "Auto",   "Preview", "None"};
using RecordStream = Named<kRecordStreams, 0, NoCase>;

struct RecordEventInfo : WithNotStarted, WithIndex
{
    char szStoragePoint[64];
    RecordStream emStreamType;
    char szUser[128];
    // What 1032 leaves after 8 bytes of bases, 64 and 128 of text and 4 for the stream type.
    uint8_t byReserved[828];
};
static_assert(sizeof(RecordEventInfo) == 1032);
void Fields(Io& io, RecordEventInfo& r);

struct OfflineLogSyncEventInfo : ActionEvent
{
    int32_t nDevAddrs;
    TaskOutcome emStatus;
    uint8_t byReserved[1024];
};
static_assert(sizeof(OfflineLogSyncEventInfo) == 1072);
void Fields(Io& io, OfflineLogSyncEventInfo& r);

// The order is no scale of progress. Succeeded stands at 10 with failures on both sides,
// DownloadFailed at 5 and FileUnmatch at 12, so compare with exact states and not with greater or
// less.
inline constexpr const char* kUpgradeStates[] = {"",
                                                 "None",
                                                 "Invalid",
                                                 "NotEnoughMemory",
                                                 "Downloading",
                                                 "DownloadFailed",
                                                 "DownloadSucess",
                                                 "Preparing",
                                                 "Upgrading",
                                                 "Failed",
                                                 "Succeeded",
                                                 "Cancelled",
                                                 "FileUnmatch",
                                                 "FeatureEngineUnmatch",
                                                 "FeatureFuncUnmatch",
                                                 "FeaturePartionUnmatch",
                                                 "NetworkErrror",
                                                 "RemoteFileCheckFailed",
                                                 "PartUpgraded",
                                                 "FeatureAPIUnmatch",
                                                 "FeatureSDKUnmatch",
                                                 "SetUrl",
                                                 "OEMNotCompare",
                                                 "UnmatchVersion"};
using UpgradeState = Named<kUpgradeStates>;

struct UpgradeEventInfo
{
    UpgradeState emState;
    int32_t nProgress;
    char szFile[64];
    uint8_t byReserved[1024];
};
static_assert(sizeof(UpgradeEventInfo) == 1096);
void Fields(Io& io, UpgradeEventInfo& r);

struct MPTBaseConnectEventInfo : WithAction
{
    uint8_t byReserved[512];
};
static_assert(sizeof(MPTBaseConnectEventInfo) == 516);

inline constexpr const char* kLatestShutDownReasons[] = {"", "BatteryLowPower", "LostPower", "Manual", "Crash"};
using LatestShutDownReason = Named<kLatestShutDownReasons>;

struct LatestShutDownEventInfo
{
    LatestShutDownReason emReason;
    uint8_t byReserved[512];
};
static_assert(sizeof(LatestShutDownEventInfo) == 516);
void Fields(Io& io, LatestShutDownEventInfo& r);

struct CGIRecordEventInfo : NumberedEvent
{
    // QX_DateTimeEx takes 36 bytes where DateTime takes 24, so changing one for the other shifts
    // what follows and has to be made up in the reserve.
    QX_DateTimeEx stuStart;
    QX_DateTimeEx stuEnd;
    uint8_t byReserved[512];
};
static_assert(sizeof(CGIRecordEventInfo) == 640);
void Fields(Io& io, CGIRecordEventInfo& r);

struct BitRatesOverLimitEventInfo : WithAction, WithIndex
{
    // As a signed 32-bit number this holds at most 2147483647, and so does nCurrentBps.
    int32_t nLimitBps;
    int32_t nCurrentBps;
    uint8_t byReserved[1024];
};
static_assert(sizeof(BitRatesOverLimitEventInfo) == 1040);
void Fields(Io& io, BitRatesOverLimitEventInfo& r);

inline constexpr const char* kBufDropFrameTypes[] = {"", "DevBuf", "ExtBuf", "NetBuf", "Extra1NetBuf"};
using BufDropFrameType = Named<kBufDropFrameTypes>;

struct BufDropFrameEventInfo : WithNotStarted
{
    BufDropFrameType emType;
    uint8_t byReserved[1024];
};
static_assert(sizeof(BufDropFrameEventInfo) == 1032);
void Fields(Io& io, BufDropFrameEventInfo& r);

struct DoubleDevVersionAbnormalEventInfo : WithNotStarted, RealTime
{
    char szMaster[64];
    char szSlave[64];
    uint8_t byReserved[2048];
};
static_assert(sizeof(DoubleDevVersionAbnormalEventInfo) == 2220);
void Fields(Io& io, DoubleDevVersionAbnormalEventInfo& r);

struct DCSSwtichEventInfo : WithNotStarted, RealTime
{
    // Half the room of szMaster in DoubleDevVersionAbnormalEventInfo: a name from there may have
    // to be cut to 31 characters to fit here.
    char szMaster[32];
    char szSlave[32];
    QX_DateTimeEx stuStartTime;
    uint8_t byReserved[2048];
};
static_assert(sizeof(DCSSwtichEventInfo) == 2192);
void Fields(Io& io, DCSSwtichEventInfo& r);

struct AutoInspectionEventInfo : WithPts, WithTime, WithEventID, RealTime
{
    QX_DateTimeEx stuStartTime;
    int32_t bCheckResult;
    uint8_t byReserved[2048];
};
static_assert(sizeof(AutoInspectionEventInfo) == 2176);
void Fields(Io& io, AutoInspectionEventInfo& r);

struct AIOAppConfigEventInfo
{
    // Holds a dotted IPv4 address, 15 characters at most and the terminator. An IPv6 address in
    // full needs the 40 bytes that RecordLossEventInfo has.
    char szAddress[16];
    uint8_t byReserved[1060];
};
static_assert(sizeof(AIOAppConfigEventInfo) == 1076);
void Fields(Io& io, AIOAppConfigEventInfo& r);

struct SwitchScreenEventInfo : WithIndex
{
    uint8_t byReserved[512];
};
static_assert(sizeof(SwitchScreenEventInfo) == 516);

// MCSGeneralCapacityLow, MCSDataNodeOffline, MCSDiskOffline, MCSDiskSlow, MCSDiskBroken, MCSDiskUnknowError,
// MCSMetadataServerAbnormal, MCSCatalogServerAbnormal, MCSGeneralCapacityResume, MCSDataNodeOnline, MCSDiskOnline,
// MCSMetadataSlaveOnline, MCSCatalogServerOnline
struct MCSGeneralCapacityLowEventInfo
{
    // The events that share this struct include both failures and recoveries, and nothing in it
    // says which is meant. Go by the event name; this text is the only detail.
    char szEventInfo[128];
    uint8_t byReserved[1024];
};
static_assert(sizeof(MCSGeneralCapacityLowEventInfo) == 1152);
void Fields(Io& io, MCSGeneralCapacityLowEventInfo& r);

struct StorageLowSpaceEventInfo : WithSize<StorageLowSpaceEventInfo>, WithNotStarted, WithTime, WithName<>, RealTime
{
    char szDevice[128];
    char szGroup[128];
    // The bases and two texts before this come to 468 bytes, so four bytes of padding bring it to
    // 472, a multiple of 8.
    int64_t nTotal;
    int64_t nFree;
    int32_t nPercent;
    GpsInfo stuGPS;
    uint8_t byReserved[1016];
};
static_assert(sizeof(StorageLowSpaceEventInfo) == 2288);
void Fields(Io& io, StorageLowSpaceEventInfo& r);

struct StorageFailureEventInfo : WithSize<StorageFailureEventInfo>, WithNotStarted, WithTime, WithName<>, RealTime
{
    char szDevice[128];
    char szGroup[128];
    char szPath[260];
    StorageFailure emError;
    int32_t nPhysicNo;
    GpsInfo stuGPS;
    uint8_t byReserved[1024];
};
static_assert(sizeof(StorageFailureEventInfo) == 2536);
void Fields(Io& io, StorageFailureEventInfo& r);

// The body is empty because the bases carry everything: three values of 4 bytes make the 12.
struct RecordFailureEventInfo : WithSize<RecordFailureEventInfo>, WithNotStarted, WithIndex
{
};
static_assert(sizeof(RecordFailureEventInfo) == 12);

// The same as RecordFailureEventInfo without WithIndex, which is why it is 8 bytes and not 12.
struct StorageBreakdownEventInfo : WithSize<StorageBreakdownEventInfo>, WithNotStarted
{
};
static_assert(sizeof(StorageBreakdownEventInfo) == 8);

struct StorageNotExistEventInfo : WithSize<StorageNotExistEventInfo>, WithNotStarted, WithDateTime
{
    char szGroup[128];
    // With 160 bytes ahead of it this takes the other 776. No reserve follows, so if GpsInfo grows
    // the total can't be held.
    GpsInfo stuGPS;
};
static_assert(sizeof(StorageNotExistEventInfo) == 936);
void Fields(Io& io, StorageNotExistEventInfo& r);

struct HotPlugEventInfo : WithNotStarted
{
    PlugAction emAction;
    char szDevice[128];
    char szMedia[32];
    char szBUS[32];
    char szMountOn[128];
    int32_t nPhysicNo;
    int32_t nLogicNo;
    uint8_t byReserved[256];
};
static_assert(sizeof(HotPlugEventInfo) == 592);
void Fields(Io& io, HotPlugEventInfo& r);

struct DiskMixModeAlarmEventInfo : StreamEvent, RealTime
{
    // Unsigned here but int32_t in HotPlugEventInfo and StorageFailureEventInfo; a -1 copied from
    // there would become 4294967295.
    uint32_t nPhysicNo;
    char szDevice[32];
    char szGroup[32];
    char szSerialNo[128];
    DiskMedium emMedia;
    uint8_t byReserved[2044];
};
static_assert(sizeof(DiskMixModeAlarmEventInfo) == 2328);
void Fields(Io& io, DiskMixModeAlarmEventInfo& r);

// Asks WithName for 64 bytes, where the default is 128. With 8 for the other bases and 100 for the
// fields that makes 172, and there is no reserve.
struct ISCSIStatusEventInfo : WithSize<ISCSIStatusEventInfo>, WithIndex, WithName<64>
{
    char szAddress[32];
    char szUserName[64];
    ISCSIState emStatus;
};
static_assert(sizeof(ISCSIStatusEventInfo) == 172);
void Fields(Io& io, ISCSIStatusEventInfo& r);

struct RecordVolumeFailureEventInfo : WithAction, WithIndex
{
    uint8_t byReserved[1024];
};
static_assert(sizeof(RecordVolumeFailureEventInfo) == 1032);

struct SnapUploadEventInfo : WithAction, WithIndex
{
    int32_t bResult;
    char szFilePath[260];
    uint8_t byReserved[1024];
};
static_assert(sizeof(SnapUploadEventInfo) == 1296);
void Fields(Io& io, SnapUploadEventInfo& r);

struct InsufficientQuotaSpaceEventInfo : StreamEvent
{
    uint8_t byReserved[1020];
};
static_assert(sizeof(InsufficientQuotaSpaceEventInfo) == 1064);

struct CourseRecordUploadEventInfo : ActionEvent
{
    int32_t bUploadResult;
    // Ends the 48 bytes ahead of the array, a multiple of 8 as the uint64_t members of CourseFile
    // need. With one 4-byte field fewer, a gap of four bytes would open here.
    int32_t nFileInfoNum;
    // 64 files at 1296 bytes take 82944 of the 84016, even when nFileInfoNum is 1. Think of the
    // stack before making this a local variable.
    CourseFile stuFileInfo[64];
    uint32_t nId;
    DateTime stuFileStartTime;
    DateTime stuFileEndTime;
    int32_t nStatus;
    uint32_t nFileId;
    int32_t nChannel;
    char szCallID[64];
    int32_t nRecordType;
    uint8_t byReserved[892];
};
static_assert(sizeof(CourseRecordUploadEventInfo) == 84016);
void Fields(Io& io, CourseRecordUploadEventInfo& r);

}  // namespace kt::events
