#include "ktprotocolstack/events/SystemEvents.h"

#include "ktprotocolstack/base/ArmNames.h"
#include "ktprotocolstack/base/Names.h"
#include "ktprotocolstack/events/EventRows.h"

namespace kt::events {

void Fields(Io& io, NamedArea& r)
{
    io("Name", r.szName)("Index", r.nIndex);
}

void Fields(Io& io, MemoryOverLoadEventInfo& r)
{
    io("Total", r.dbTotal)("Free", r.dbFree)("Usage", r.nUsage);
}

void Fields(Io& io, CPUOverLoadEventInfo& r)
{
    io("Usage", r.nUsage);
}

void Fields(Io& io, LossFrameAlarmEventInfo& r)
{
    io("Group", r.szGroup);
}

void Fields(Io& io, IntelliModuleHighTempEventInfo& r)
{
    io("Chip", r.szChip)("CPUTemperature", r.nCPUTemperature)("GPUTemperature", r.nGPUTemperature);
}

void Fields(Io& io, IntelliModuleOfflineEventInfo& r)
{
    io("Chip", r.szChip);
}

void Fields(Io& io, SSDHealthFailureEventInfo& r)
{
    io("UTC", Utc{r.stuDataUTC})("Device", r.szDevice)("Error", r.emError);
}

void Fields(Io& io, AbnormalloginEventInfo& r)
{
    io("UTCMS", r.nUTCMS);
}

void Fields(Io& io, ArmingFailureEventInfo& r)
{
    io("Mode", r.emMode);
}

void Fields(Io& io, UserModifiedEventInfo& r)
{
    io("User", r.szUser)("Type", r.emType)("UserType", r.emUserType);
}

void Fields(Io& io, ManualTestEventInfo& r)
{
    io("SN", r.szSN)("AreaName", r.szAreaName);
}

void Fields(Io& io, DeviceModifiedEventInfo& r)
{
    io("User", r.szUser)("Type", r.emType);
    io("DeviceType", r.emDeviceType);
}

void Fields(Io& io, ARCOfflineEventInfo& r)
{
    io("Detail", r.szDetail);
}

void Fields(Io& io, WifiFailureEventInfo& r)
{
    io("SN", r.szSN)("ErrorCode", r.nErrorCode)("AreaInfo", List{r.nAreaInfoNum, r.stuAreaInfo});
}

void Fields(Io& io, OverTemperatureAlarmEventInfo& r)
{
    io("SN", r.szSN)("Type", r.nType)("AreaInfo", List{r.nAreaInfoNum, r.stuAreaInfo});
}

void Fields(Io& io, StorageOverloadEventInfo& r)
{
    io("Group", List{r.nGroupNum, r.szGroup});
}

void Fields(Io& io, ZoneMode& r)
{
    io("Index", r.nIndex)("Areas", List{r.nAreasNum, r.nAreas})("Mode", r.szMode);
}

void Fields(Io& io, ZoneModeChangeEventInfo& r)
{
    io("TriggerMode", r.emTriggerMode)("User", r.szUser)("ID", r.nID);
    io("UserCode", r.nUserCode)("Status", List{r.nStatusNum, r.stuStatus});
}

void Fields(Io& io, PhoneCallingEventInfo& r)
{
    io("NetcardName", r.szNetcardName)("Phonenum", r.szPhonenum);
}

void Fields(Io& io, DiskNumberChangeEventInfo& r)
{
    io("PreDiskNumber", r.nPreDiskNumber)("CurDiskNumber", r.nCurDiskNumber)("Type", r.emType);
}

void Fields(Io& io, DelayedFile& r)
{
    io("Format", r.nFormat)("FileType", r.szFileType)("UniqueID", r.szUniqueID)("FilePath", r.szFilePath);
    io("Length", r.nLength)("AlarmRealUTC", Utc{r.stuAlarmRealUTC});
}

void Fields(Io& io, SpecialFileDelayUploadEventInfo& r)
{
    io("UploadSeq", r.szUploadSeq)("Files", List{r.nFilesNum, r.stuFiles});
}

void Fields(Io& io, ScreenDisplayAlarmEventInfo& r)
{
    io("HdmiStatus", Flag{r.bHdmiStatus});
}

void Fields(Io& io, AlarmServiceStartEventInfo& r)
{
    io("ServiceStatus", Range{r.nServiceStatus, 0, 4, -1});
}

static constexpr EventRow kRows[] = {
    EventOf<MemoryOverLoadEventInfo>("MemoryOverLoad"),
    EventOf<CPUOverLoadEventInfo>("CPUOverLoad"),
    EventOf<LossFrameAlarmEventInfo>("LossFrameAlarm"),
    EventOf<IntelliModuleHighTempEventInfo>("IntelliModuleHighTemp"),
    EventOf<IntelliModuleOfflineEventInfo>("IntelliModuleOffline"),
    EventOf<SSDHealthFailureEventInfo>("SSDHealthFailure"),
    EventOf<AbnormalloginEventInfo>("Abnormallogin"),
    PlainEventOf<RFJammingEventInfo>("RFJamming"),
    EventOf<ArmingFailureEventInfo>("ArmingFailure"),
    EventOf<UserModifiedEventInfo>("UserModified"),
    EventOf<ManualTestEventInfo>("ManualTest"),
    EventOf<DeviceModifiedEventInfo>("DeviceModified"),
    PlainEventOf<ATSFaultEventInfo>("ATSFault"),
    PlainEventOf<ATSFaultEventInfo>("PSTNPeriodicTest"),
    EventOf<ARCOfflineEventInfo>("ARCOffline"),
    EventOf<WifiFailureEventInfo>("WifiFailure"),
    EventOf<OverTemperatureAlarmEventInfo>("OverTemperatureAlarm"),
    EventOf<StorageOverloadEventInfo>("StorageOverload"),
    EventOf<ZoneModeChangeEventInfo>("ZoneModeChange"),
    EventOf<PhoneCallingEventInfo>("PhoneCalling"),
    EventOf<DiskNumberChangeEventInfo>("DiskNumberChange"),
    EventOf<SpecialFileDelayUploadEventInfo>("SpecialFileDelayUpload"),
    PlainEventOf<RequestIdleModeEventInfo>("RequestIdleMode"),
    PlainEventOf<RequestIdleModeEventInfo>("ForceIntoIdleMode"),
    EventOf<ScreenDisplayAlarmEventInfo>("ScreenDisplayAlarm"),
    EventOf<AlarmServiceStartEventInfo>("AlarmServiceStart"),
};
const std::span<const EventRow> kSystemEvents = kRows;

}  // namespace kt::events
