// The device itself, its load, users and accessories.
#pragma once

#include "ktprotocolstack/base/Time.h"

namespace kt::events {

struct NamedArea
{
    char szName[128];
    int32_t nIndex;
    uint8_t byReserved[64];
};
static_assert(sizeof(NamedArea) == 196);
void Fields(Io& io, NamedArea& r);

struct MemoryOverLoadEventInfo
{
    int32_t nIndex;
    int32_t nAction;
    QX_DateTimeEx stuUTC;
    uint8_t byReserved[4];
    double dbTotal;
    double dbFree;
    uint32_t nUsage;
    uint8_t byReserved2[1028];
};
static_assert(sizeof(MemoryOverLoadEventInfo) == 1096);
void Fields(Io& io, MemoryOverLoadEventInfo& r);

struct CPUOverLoadEventInfo
{
    int32_t nIndex;
    int32_t nAction;
    QX_DateTimeEx stuUTC;
    uint32_t nUsage;
    uint8_t byReserved[1024];
};
static_assert(sizeof(CPUOverLoadEventInfo) == 1072);
void Fields(Io& io, CPUOverLoadEventInfo& r);

struct LossFrameAlarmEventInfo
{
    int32_t nIndex;
    int32_t nAction;
    QX_DateTimeEx stuUTC;
    char szGroup[32];
    uint8_t byReserved[1024];
};
static_assert(sizeof(LossFrameAlarmEventInfo) == 1100);
void Fields(Io& io, LossFrameAlarmEventInfo& r);

struct IntelliModuleHighTempEventInfo
{
    int32_t nIndex;
    int32_t nAction;
    QX_DateTimeEx stuUTC;
    char szChip[16];
    int32_t nCPUTemperature;
    int32_t nGPUTemperature;
    uint8_t byReserved[1024];
};
static_assert(sizeof(IntelliModuleHighTempEventInfo) == 1092);
void Fields(Io& io, IntelliModuleHighTempEventInfo& r);

struct IntelliModuleOfflineEventInfo
{
    int32_t nIndex;
    int32_t nAction;
    QX_DateTimeEx stuUTC;
    char szChip[16];
    uint8_t byReserved[1024];
};
static_assert(sizeof(IntelliModuleOfflineEventInfo) == 1084);
void Fields(Io& io, IntelliModuleOfflineEventInfo& r);

struct SSDHealthFailureEventInfo
{
    int32_t nIndex;
    int32_t nAction;
    QX_DateTimeEx stuDataUTC;
    char szName[128];
    char szDevice[64];
    int32_t emError;
    uint8_t byReserved[1024];
};
static_assert(sizeof(SSDHealthFailureEventInfo) == 1264);
void Fields(Io& io, SSDHealthFailureEventInfo& r);

struct AbnormalloginEventInfo
{
    int32_t nIndex;
    int32_t nAction;
    QX_DateTimeEx stuUTC;
    uint32_t nUTCMS;
    uint8_t byReserved[1024];
};
static_assert(sizeof(AbnormalloginEventInfo) == 1072);
void Fields(Io& io, AbnormalloginEventInfo& r);

struct RFJammingEventInfo
{
    int32_t nAction;
    int32_t nIndex;
    QX_DateTimeEx stuUTC;
    char szName[256];
    uint8_t byReserved[1024];
};
static_assert(sizeof(RFJammingEventInfo) == 1324);

struct ArmingFailureEventInfo
{
    int32_t nAction;
    int32_t nIndex;
    QX_DateTimeEx stuUTC;
    int32_t emMode;
    uint8_t byReserved[1024];
};
static_assert(sizeof(ArmingFailureEventInfo) == 1072);
void Fields(Io& io, ArmingFailureEventInfo& r);

struct UserModifiedEventInfo
{
    int32_t nAction;
    int32_t nIndex;
    char szUser[128];
    int32_t emType;
    int32_t emUserType;
    uint8_t byReserved[1024];
};
static_assert(sizeof(UserModifiedEventInfo) == 1168);
void Fields(Io& io, UserModifiedEventInfo& r);

struct ManualTestEventInfo
{
    int32_t nAction;
    int32_t nIndex;
    QX_DateTimeEx stuUTC;
    char szSN[32];
    char szName[32];
    char szAreaName[128];
    uint8_t byReserved[1024];
};
static_assert(sizeof(ManualTestEventInfo) == 1260);
void Fields(Io& io, ManualTestEventInfo& r);

struct DeviceModifiedEventInfo
{
    int32_t nAction;
    int32_t nIndex;
    QX_DateTimeEx stuUTC;
    char szUser[32];
    int32_t emType;
    int32_t emDeviceType;
    uint8_t byReserved[1024];
};
static_assert(sizeof(DeviceModifiedEventInfo) == 1108);
void Fields(Io& io, DeviceModifiedEventInfo& r);

// ATSFault, PSTNPeriodicTest
struct ATSFaultEventInfo
{
    int32_t nAction;
    int32_t nIndex;
    QX_DateTimeEx stuUTC;
    uint8_t byReserved[1024];
};
static_assert(sizeof(ATSFaultEventInfo) == 1068);

struct ARCOfflineEventInfo
{
    int32_t nAction;
    int32_t nIndex;
    QX_DateTimeEx stuUTC;
    char szDetail[128];
    uint8_t byReserved[1024];
};
static_assert(sizeof(ARCOfflineEventInfo) == 1196);
void Fields(Io& io, ARCOfflineEventInfo& r);

struct WifiFailureEventInfo
{
    int32_t nAction;
    QX_DateTimeEx stuUTC;
    char szSN[32];
    char szName[64];
    int32_t nErrorCode;
    int32_t nAreaInfoNum;
    NamedArea stuAreaInfo[64];
    uint8_t byReserved[1024];
};
static_assert(sizeof(WifiFailureEventInfo) == 13712);
void Fields(Io& io, WifiFailureEventInfo& r);

struct OverTemperatureAlarmEventInfo
{
    int32_t nAction;
    int32_t nIndex;
    QX_DateTimeEx stuUTC;
    char szSN[32];
    char szName[64];
    int32_t nType;
    int32_t nAreaInfoNum;
    NamedArea stuAreaInfo[64];
    uint8_t byReserved[1024];
};
static_assert(sizeof(OverTemperatureAlarmEventInfo) == 13716);
void Fields(Io& io, OverTemperatureAlarmEventInfo& r);

struct StorageOverloadEventInfo
{
    int32_t nAction;
    int32_t nIndex;
    double dbPTS;
    QX_DateTimeEx stuUTC;
    uint32_t dwEventID;
    char szName[32];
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

struct ZoneModeChangeEventInfo
{
    int32_t nAction;
    int32_t nIndex;
    QX_DateTimeEx stuUTC;
    int32_t emTriggerMode;
    char szUser[16];
    uint32_t nID;
    uint32_t nUserCode;
    int32_t nStatusNum;
    ZoneMode stuStatus[256];
    uint8_t byReserved[1024];
};
static_assert(sizeof(ZoneModeChangeEventInfo) == 93260);
void Fields(Io& io, ZoneModeChangeEventInfo& r);

struct PhoneCallingEventInfo
{
    uint32_t dwSize;
    int32_t nIndex;
    int32_t nAction;
    QX_DateTimeEx stuUTC;
    int32_t bRealUTC;
    uint8_t byReserved[4];
    QX_DateTimeEx stuRealUTC;
    uint8_t byReserved2[1020];
    char szNetcardName[16];
    char szPhonenum[32];
};
static_assert(sizeof(PhoneCallingEventInfo) == 1160);
void Fields(Io& io, PhoneCallingEventInfo& r);

struct DiskNumberChangeEventInfo
{
    int32_t nIndex;
    int32_t nAction;
    int32_t bRealUTC;
    uint8_t byReserved[4];
    QX_DateTimeEx stuRealUTC;
    uint8_t byReserved2[1020];
    QX_DateTimeEx stuUTC;
    uint32_t nPreDiskNumber;
    uint32_t nCurDiskNumber;
    int32_t emType;
    uint8_t byReserved3[1020];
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

struct SpecialFileDelayUploadEventInfo
{
    int32_t nIndex;
    int32_t nAction;
    int32_t bRealUTC;
    uint8_t byReserved[4];
    QX_DateTimeEx stuRealUTC;
    uint8_t byReserved2[1020];
    QX_DateTimeEx stuUTC;
    char szUploadSeq[128];
    int32_t nFilesNum;
    DelayedFile stuFiles[50];
    uint8_t byReserved3[1024];
};
static_assert(sizeof(SpecialFileDelayUploadEventInfo) == 37664);
void Fields(Io& io, SpecialFileDelayUploadEventInfo& r);

// RequestIdleMode, ForceIntoIdleMode
struct RequestIdleModeEventInfo
{
    int32_t nIndex;
    int32_t nAction;
    char szName[128];
    QX_DateTimeEx stuUTC;
    uint8_t byReserved[1024];
};
static_assert(sizeof(RequestIdleModeEventInfo) == 1196);

struct ScreenDisplayAlarmEventInfo
{
    int32_t nAction;
    int32_t bHdmiStatus;
    QX_DateTimeEx stuUTC;
    uint8_t byReserved[1020];
};
static_assert(sizeof(ScreenDisplayAlarmEventInfo) == 1064);
void Fields(Io& io, ScreenDisplayAlarmEventInfo& r);

struct AlarmServiceStartEventInfo
{
    int32_t nAction;
    int32_t nServiceStatus;
    int32_t bRealUTC;
    uint8_t byReserved[4];
    QX_DateTimeEx stuUTC;
    QX_DateTimeEx stuRealUTC;
    uint8_t byReserved2[128];
};
static_assert(sizeof(AlarmServiceStartEventInfo) == 216);
void Fields(Io& io, AlarmServiceStartEventInfo& r);

}  // namespace kt::events
