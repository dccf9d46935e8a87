// The device itself, its load, users and accessories.
#pragma once

#include "ktprotocolstack/base/ArmNames.h"
#include "ktprotocolstack/base/Names.h"
#include "ktprotocolstack/base/Time.h"
#include "ktprotocolstack/events/StreamEvent.h"

namespace kt::events {

struct NamedArea
{
    char szName[128];
    int32_t nIndex;
    uint8_t byReserved[64];
};
static_assert(sizeof(NamedArea) == 196);
void Fields(Io& io, NamedArea& r);

struct MemoryOverLoadEventInfo : StreamEvent
{
    double dbTotal;
    double dbFree;
    uint32_t nUsage;
    uint8_t byReserved[1028];
};
static_assert(sizeof(MemoryOverLoadEventInfo) == 1096);
void Fields(Io& io, MemoryOverLoadEventInfo& r);

struct CPUOverLoadEventInfo : StreamEvent
{
    uint32_t nUsage;
    uint8_t byReserved[1024];
};
static_assert(sizeof(CPUOverLoadEventInfo) == 1072);
void Fields(Io& io, CPUOverLoadEventInfo& r);

struct LossFrameAlarmEventInfo : StreamEvent
{
    char szGroup[32];
    uint8_t byReserved[1024];
};
static_assert(sizeof(LossFrameAlarmEventInfo) == 1100);
void Fields(Io& io, LossFrameAlarmEventInfo& r);

struct IntelliModuleHighTempEventInfo : StreamEvent
{
    char szChip[16];
    int32_t nCPUTemperature;
    int32_t nGPUTemperature;
    uint8_t byReserved[1024];
};
static_assert(sizeof(IntelliModuleHighTempEventInfo) == 1092);
void Fields(Io& io, IntelliModuleHighTempEventInfo& r);

struct IntelliModuleOfflineEventInfo : StreamEvent
{
    char szChip[16];
    uint8_t byReserved[1024];
};
static_assert(sizeof(IntelliModuleOfflineEventInfo) == 1084);
void Fields(Io& io, IntelliModuleOfflineEventInfo& r);

inline constexpr const char* kSSDHealthFailureErrors[] = {"", "SSDRemainLifeFailure"};
using SSDHealthFailureError = Named<kSSDHealthFailureErrors>;

struct SSDHealthFailureEventInfo : WithAction, WithIndex, WithName<>
{
    QX_DateTimeEx stuDataUTC;
    char szDevice[64];
    SSDHealthFailureError emError;
    uint8_t byReserved[1024];
};
static_assert(sizeof(SSDHealthFailureEventInfo) == 1264);
void Fields(Io& io, SSDHealthFailureEventInfo& r);

struct AbnormalloginEventInfo : StreamEvent
{
    uint32_t nUTCMS;
    uint8_t byReserved[1024];
};
static_assert(sizeof(AbnormalloginEventInfo) == 1072);
void Fields(Io& io, AbnormalloginEventInfo& r);

struct RFJammingEventInfo : StreamEvent, WithName<256>
{
    uint8_t byReserved[1024];
};
static_assert(sizeof(RFJammingEventInfo) == 1324);

struct ArmingFailureEventInfo : StreamEvent
{
    AlarmRegionArmMode emMode;
    uint8_t byReserved[1024];
};
static_assert(sizeof(ArmingFailureEventInfo) == 1072);
void Fields(Io& io, ArmingFailureEventInfo& r);

inline constexpr const char* kModifications[] = {"", "Add", "Delete", "Modify"};
using Modification = Named<kModifications>;

inline constexpr const char* kModifiedUserTypes[] = {"", "Keypad"};
using ModifiedUserType = Named<kModifiedUserTypes>;

struct UserModifiedEventInfo : WithAction, WithIndex
{
    char szUser[128];
    Modification emType;
    ModifiedUserType emUserType;
    uint8_t byReserved[1024];
};
static_assert(sizeof(UserModifiedEventInfo) == 1168);
void Fields(Io& io, UserModifiedEventInfo& r);

struct ManualTestEventInfo : StreamEvent, WithName<32>
{
    char szSN[32];
    char szAreaName[128];
    uint8_t byReserved[1024];
};
static_assert(sizeof(ManualTestEventInfo) == 1260);
void Fields(Io& io, ManualTestEventInfo& r);

inline constexpr const char* kModifiedDeviceTypes[] = {"", "Card"};
using ModifiedDeviceType = Named<kModifiedDeviceTypes>;

struct DeviceModifiedEventInfo : StreamEvent
{
    char szUser[32];
    Modification emType;
    ModifiedDeviceType emDeviceType;
    uint8_t byReserved[1024];
};
static_assert(sizeof(DeviceModifiedEventInfo) == 1108);
void Fields(Io& io, DeviceModifiedEventInfo& r);

// ATSFault, PSTNPeriodicTest
struct ATSFaultEventInfo : StreamEvent
{
    uint8_t byReserved[1024];
};
static_assert(sizeof(ATSFaultEventInfo) == 1068);

struct ARCOfflineEventInfo : StreamEvent
{
    char szDetail[128];
    uint8_t byReserved[1024];
};
static_assert(sizeof(ARCOfflineEventInfo) == 1196);
void Fields(Io& io, ARCOfflineEventInfo& r);

struct WifiFailureEventInfo : ActionEvent, WithName<64>
{
    char szSN[32];
    int32_t nErrorCode;
    int32_t nAreaInfoNum;
    NamedArea stuAreaInfo[64];
    uint8_t byReserved[1024];
};
static_assert(sizeof(WifiFailureEventInfo) == 13712);
void Fields(Io& io, WifiFailureEventInfo& r);

struct OverTemperatureAlarmEventInfo : StreamEvent, WithName<64>
{
    char szSN[32];
    int32_t nType;
    int32_t nAreaInfoNum;
    NamedArea stuAreaInfo[64];
    uint8_t byReserved[1024];
};
static_assert(sizeof(OverTemperatureAlarmEventInfo) == 13716);
void Fields(Io& io, OverTemperatureAlarmEventInfo& r);

struct StorageOverloadEventInfo : NumberedEvent, WithName<32>
{
    char szGroup[128][32];
    int32_t nGroupNum;
    uint8_t byReserved[1020];
};
static_assert(sizeof(StorageOverloadEventInfo) == 5208);
void Fields(Io& io, StorageOverloadEventInfo& r);

struct ZoneMode
{
    int32_t nIndex;
    int32_t nAreasNum;
    int32_t nAreas[64];
    char szMode[32];
    uint8_t byReserved[64];
};
static_assert(sizeof(ZoneMode) == 360);
void Fields(Io& io, ZoneMode& r);

struct ZoneModeChangeEventInfo : StreamEvent
{
    OpenDoorTrigger emTriggerMode;
    char szUser[16];
    uint32_t nID;
    uint32_t nUserCode;
    int32_t nStatusNum;
    ZoneMode stuStatus[256];
    uint8_t byReserved[1024];
};
static_assert(sizeof(ZoneModeChangeEventInfo) == 93260);
void Fields(Io& io, ZoneModeChangeEventInfo& r);

struct PhoneCallingEventInfo : WithSize<PhoneCallingEventInfo>, StreamEvent, RealTime
{
    char szNetcardName[16];
    char szPhonenum[32];
    uint8_t byReserved[1024];
};
static_assert(sizeof(PhoneCallingEventInfo) == 1160);
void Fields(Io& io, PhoneCallingEventInfo& r);

inline constexpr const char* kDiskNumberChangeTypes[] = {"", "Add", "Delete"};
using DiskNumberChangeType = Named<kDiskNumberChangeTypes>;

struct DiskNumberChangeEventInfo : StreamEvent, RealTime
{
    uint32_t nPreDiskNumber;
    uint32_t nCurDiskNumber;
    DiskNumberChangeType emType;
    uint8_t byReserved[2044];
};
static_assert(sizeof(DiskNumberChangeEventInfo) == 2140);
void Fields(Io& io, DiskNumberChangeEventInfo& r);

struct DelayedFile
{
    uint32_t nFormat;
    char szFileType[32];
    char szUniqueID[128];
    char szFilePath[260];
    uint32_t nLength;
    DateTime stuAlarmRealUTC;
    uint8_t byReserved[256];
};
static_assert(sizeof(DelayedFile) == 708);
void Fields(Io& io, DelayedFile& r);

struct SpecialFileDelayUploadEventInfo : StreamEvent, RealTime
{
    char szUploadSeq[128];
    int32_t nFilesNum;
    DelayedFile stuFiles[50];
    uint8_t byReserved[2048];
};
static_assert(sizeof(SpecialFileDelayUploadEventInfo) == 37664);
void Fields(Io& io, SpecialFileDelayUploadEventInfo& r);

// RequestIdleMode, ForceIntoIdleMode
struct RequestIdleModeEventInfo : StreamEvent, WithName<>
{
    uint8_t byReserved[1024];
};
static_assert(sizeof(RequestIdleModeEventInfo) == 1196);

struct ScreenDisplayAlarmEventInfo : ActionEvent
{
    int32_t bHdmiStatus;
    uint8_t byReserved[1020];
};
static_assert(sizeof(ScreenDisplayAlarmEventInfo) == 1064);
void Fields(Io& io, ScreenDisplayAlarmEventInfo& r);

struct AlarmServiceStartEventInfo : ActionEvent, RealTime
{
    int32_t nServiceStatus;
    uint8_t byReserved[132];
};
static_assert(sizeof(AlarmServiceStartEventInfo) == 216);
void Fields(Io& io, AlarmServiceStartEventInfo& r);

}  // namespace kt::events
