#include "ktprotocolstack/events/SiteEvents.h"

#include "ktprotocolstack/base/Names.h"
#include "ktprotocolstack/events/EventRows.h"

namespace kt::events {
namespace {

// Devices send one tank, a list or both; the record has the first tank by itself and in the list.
void ListTanks(Io& io, GasTankDetectionEventInfo& r)
{
    io.IfPresent("Object", r.stuObject).IfPresent("Objects", List{r.nObjectsNum, r.stuObjects});
    if (io.Has("Object") == io.Has("Objects")) return;
    if (io.Has("Objects")) return Read(io.In()["Objects"][0u], r.stuObject);
    Read(io.In()["Object"], r.stuObjects[0]);
    r.nObjectsNum = 1;
}

void TakeKnownAction(const StreamItem& item, SCADADevAlarmEventInfo& r)
{
    r.nKnownAction = item.emAction == State ? -1 : item.emAction;
}

}  // namespace

void Fields(Io& io, WaterQualityDetectionEventInfo& r)
{
    io("Class", r.szClass)("AlarmType", List{r.nAlarmTypeNum, r.emAlarmType});
    Io uploadInfo = io.At("UploadInfo");
    uploadInfo("PH", r.flPH)("NTU", r.flNTU)("NH3-N", r.flNH3N)("TN", r.flTN)("SD", r.flSD)("COD", r.flCOD);
    uploadInfo("NN", r.flNN)("DO", r.flDO)("Chl-a", r.flChlA)("TP", r.flTP)("CODMn", r.flCODMn)("SS", r.flSS);
    uploadInfo("BOD5", r.flBOD5)("NO3-N", r.flNO3N)("TSI", r.flTSI);
    uploadInfo("BlackSmellyLevel", r.emBlackSmellyLevel);
}

void Fields(Io& io, SorvikAlarmEventInfo& r)
{
    io("RealUTC", Utc{r.stuDataRealUTC})("DeviceID", r.szDeviceID)("FileType", r.nFileType);
    io("FileUrl", r.szFileUrl)("AlarmTime", TimeText{r.stuAlarmTime, Milliseconds});
    io("SignalStrength", r.nSignalStrength)("Power", r.nPower)("SDTotal", r.nSDTotal)("SDFree", r.nSDFree);
    io("Temperature", r.dbTemperature)("Longitude", r.dbLongitude)("Latitude", r.dbLatitude);
}

void Fields(Io& io, AIPickUpWorkStateEventInfo& r)
{
    io("State", r.emState);
}

void Fields(Io& io, IntelliTypeChangeEventInfo& r)
{
    io("TypeListAfterChange", List{r.nTypeListAfterChangeNum, r.emTypeListAfterChange});
    io("TypeListBeforeChange", List{r.nTypeListBeforeChangeNum, r.emTypeListBeforeChange});
    io("UTC", Utc{r.stuDataUTC})("LocaleTime", TimeText{r.stuLocaleTime, Milliseconds});
}

void Fields(Io& io, HumanAnimalCoexistenceEventInfo& r)
{
    io("UTCMS", r.nUTCMS)("Class", r.emClass)("RuleId", r.nRuleId)("GroupID", r.nGroupID);
    io("CountInGroup", r.nCountInGroup)("IndexInGroup", r.nIndexInGroup)("PresetID", r.nPresetID);
    io("AlarmType", Range{r.nAlarmType, 0, 2, 0});
    io("DetectionSceneType", r.emDetectionSceneType);
}

void Fields(Io& io, MiniIndoorRadarAlarmEventInfo& r)
{
    io("Class", r.szClass)("UTCMS", r.nUTCMS)("BreatheAbnormal", Flag{r.bBreatheAbnormal});
    io("HeartBeatAbnormal", Flag{r.bHeartBeatAbnormal})("AFBStatusAbnormal", Flag{r.bAFBStatusAbnormal});
    io("FallAlarm", Flag{r.bFallAlarm})("NumAbnormal", Flag{r.bNumAbnormal});
}

void Fields(Io& io, GasTankDetectionEventInfo& r)
{
    io("Class", r.szClass)("RuleID", r.nRuleID)("GroupID", r.nGroupID)("CountInGroup", r.nCountInGroup);
    io("IndexInGroup", r.nIndexInGroup)("UTCMS", r.nUTCMS);
    ListTanks(io, r);
    io("DetectRegion", List{r.nDetectRegionNum, r.stuDetectRegion})("Count", r.nCount);
    io("Level", Range{r.nLevel, 0, 2, -1})("PresetID", r.nPresetID)("PresetName", r.szPresetName);
    io.IfPresent("GPS", r.stuGPS);
}

void Fields(Io& io, IntelliTrackEventInfo& r)
{
    io("UTCMS", r.nUTCMS)("TrackStatus", r.nTrackStatus)("Position", r.nPosition)("ObjectType", r.szObjectType);
}

void Fields(Io& io, SensitiveWordsEventInfo& r)
{
    io("AlarmType", r.nAlarmType);
}

void Fields(Io& io, SmokingDetectEventInfo& r)
{
    io("Class", r.szClass)("GroupID", r.nGroupID)("CountInGroup", r.nCountInGroup);
    io("IndexInGroup", r.nIndexInGroup)("DetectRegion", Points{r.nDetectRegionNum, r.stuDetectRegion});
    io.IfPresent("Object", r.stuObject)("SceneImage", r.stuSceneImage)("UserName", r.szUserName);
    io("PresetID", r.nPresetID);
}

void Fields(Io& io, SiteOverTimeAlarmEventInfo& r)
{
    io("DepartureID", r.nDepartureID)("TerminusID", r.nTerminusID)("StartTimeUTC", Utc{r.stuStartTimeUTC});
    io("EndTimeUTC", Utc{r.stuEndTimeUTC})("TimeLimit", r.nTimeLimit)("DriveTime", r.nDriveTime);
}

void Fields(Io& io, SmartSoundDetectEventInfo& r)
{
    io("ACK", r.nACK)("GroupID", r.nGroupID)("StartTime", r.stuStartTime)("Type", r.emType);
    io("alarmChannel", Default{r.nAlarmChannel, -1});
}

void Fields(Io& io, ReqWorkTimeCalcEventInfo& r)
{
    io("UserID", r.szUserID)("UserName", r.szUserName)("Type", Default{r.nType, -1})("OverTime", r.flOverTime);
    io("CurrentTime", r.stuCurrentTime)("WorkStartTime", r.stuWorkStartTime);
}

void Fields(Io& io, DoorStateDetectionEventInfo& r)
{
    io("Class", r.szClass)("RuleId", r.nRuleId)("GroupID", r.nGroupID)("CountInGroup", r.nCountInGroup);
    io("IndexInGroup", r.nIndexInGroup)("PresetID", r.nPresetID);
    io("DetectRegion", List{r.nDetectRegionNum, r.stuDetectRegion})("SceneImage", r.stuSceneImage);
    io("AlarmType", r.szAlarmType)("Objects", OwnedList<KT_MSG_OBJECT>{r.nObjectsNum, r.pstuObjects, UINT32_MAX});
    Io doorStateAbnormal = io.At("DoorStateAbnormal");
    doorStateAbnormal("DSTimeSection", r.stuDSTimeSection)("DoorState", r.nDoorState);
    Io openDoorAbnormal = io.At("OpenDoorAbnormal");
    openDoorAbnormal("ODTimeSection", r.stuODTimeSection)("LongTime", r.nLongTime);
}

void Fields(Io& io, TrappedInLiftDetectionEventInfo& r)
{
    io("RuleId", r.nRuleId)("Class", r.szClass)("GroupID", r.nGroupID)("CountInGroup", r.nCountInGroup);
    io("IndexInGroup", r.nIndexInGroup)("PresetID", r.nPresetID)("TrappedTime", r.nTrappedTime);
    io("CurrentNumber", r.nCurrentNumber).IfPresent("ElevatorWorkState", UnsignedPlusOne{r.nElevatorWorkState});
    io("ElevatorFloor", r.szElevatorFloor)("DetectRegion", List{r.nDetectRegionNum, r.stuDetectRegion});
    io("Objects", OwnedList<KT_MSG_OBJECT>{r.nObjectsNum, r.pstuObjects, UINT32_MAX})("SceneImage", r.stuSceneImage);
}

void Fields(Io& io, SCADADevAlarmEventInfo& r)
{
    io("DevName", r.szDevName)("Desc", r.szDesc)("ID", r.szID)("DeviceId", r.szDeviceId)("FSUID", r.szFSUID);
    io("PointName", r.szPointName)("AlarmFlag", r.nAlarmFlag)("DevType", r.emDevType);
    io("DevStatus", r.nDevStatus);
}

void Fields(Io& io, ElevatorWorkInfoEventInfo& r)
{
    io("CurrentNumber", r.nCurrentNumber)("ElevatorFloor", r.szElevatorFloor);
    io("ElevatorWorkState", r.nElevatorWorkState)("ElevatorWorkSpeed", r.nElevatorWorkSpeed);
    io("IsCheckFloor", Flag{r.bIsCheckFloor})("DoorState", r.nDoorState);
}

void Fields(Io& io, REIDClusterStateEventInfo& r)
{
    io("ClusterState", r.nClusterState)("ClusterDate", r.nClusterDate)("ClusterType", r.nClusterType);
    io("DealTime", r.stuDealTime);
}

void Fields(Io& io, UserParameter& r)
{
    io("Name", r.szName)("Value", r.flValue);
}

void Fields(Io& io, DravoUserInformationEventInfo& r)
{
    io("Paramter", List{r.nParametersNum, r.stuParameters});
}

void Fields(Io& io, DravoServiceAlarmEventInfo& r)
{
    io("ServiceAlarm", r.szServiceAlarm);
}

void Fields(Io& io, FinaceSchemeEventInfo& r)
{
    io.IfString("BusinessSeverID", r.szBusinessSeverID);
    io("BusinessSeverType", Range{r.nBusinessSeverType, 1, 5, 0})("FinaceSchemeTime", r.stuFinaceSchemeTime);
    io("SchemeStartTime", r.stuSchemeStartTime)("SchemeEndTime", r.stuSchemeEndTime);
    io.IfString("ProductName", r.szProductName).IfString("CardNo", r.szCardNo).IfString("PersonID", r.szPersonID);
    io.IfString("PersonName", r.szPersonName).IfString("OrgNo", r.szOrgNo).IfString("StuffID", r.szStuffID);
    io("RecStartTime", r.stuRecStartTime)("RecEndTime", r.stuRecEndTime);
}

void Fields(Io& io, ReqRecordEventInfo& r)
{
    io("CollectMode", r.emCollectMode)("Interval", r.nInterval)("Duration", r.nDuration);
}

void Fields(Io& io, ReqSnapEventInfo& r)
{
    io("CollectMode", r.emCollectMode)("Interval", r.nInterval);
}

void Fields(Io& io, MotionRecordAlarmEventInfo& r)
{
    io("MotionIsOpen", Flag{r.bMotionIsOpen})("RecordIsOpen", Flag{r.bRecordIsOpen});
}

static constexpr EventRow kRows[] = {
    EventOf<WaterQualityDetectionEventInfo>("WaterQualityDetection"),
    EventOf<SorvikAlarmEventInfo>("SorvikAlarm"),
    EventOf<AIPickUpWorkStateEventInfo>("AIPickUpWorkState"),
    EventOf<IntelliTypeChangeEventInfo>("IntelliTypeChange"),
    EventOf<HumanAnimalCoexistenceEventInfo>("HumanAnimalCoexistence"),
    EventOf<MiniIndoorRadarAlarmEventInfo>("MiniIndoorRadarAlarm"),
    EventOf<GasTankDetectionEventInfo>("GasTankDetection"),
    EventOf<IntelliTrackEventInfo>("IntelliTrackEvent"),
    EventOf<SensitiveWordsEventInfo>("SensitiveWords"),
    EventOf<SmokingDetectEventInfo>("SmokingDetect"),
    EventOf<SiteOverTimeAlarmEventInfo>("SiteOverTimeAlarm"),
    EventOf<SmartSoundDetectEventInfo>("SmartSoundDetect"),
    EventOf<ReqWorkTimeCalcEventInfo>("ReqWorkTimeCalc"),
    EventOf<DoorStateDetectionEventInfo>("DoorStateDetection"),
    PlainEventOf<WorkCheckEventInfo>("WorkCheck"),
    EventOf<TrappedInLiftDetectionEventInfo>("TrappedInLiftDetection"),
    EventOf<SCADADevAlarmEventInfo, &TakeKnownAction>("SCADADevAlarm"),
    EventOf<ElevatorWorkInfoEventInfo>("ElevatorWorkInfo"),
    EventOf<REIDClusterStateEventInfo>("REIDClusterState"),
    EventOf<DravoUserInformationEventInfo>("DravoUserInformation"),
    EventOf<DravoServiceAlarmEventInfo>("DravoServiceAlarm"),
    EventOf<FinaceSchemeEventInfo>("FinaceScheme"),
    EventOf<ReqRecordEventInfo>("ReqRecord"),
    EventOf<ReqSnapEventInfo>("ReqSnap"),
    EventOf<MotionRecordAlarmEventInfo>("MotionRecordAlarm"),
    PlainEventOf<ViolatingNoFlyTimeEventInfo>("ViolatingNoFlyTime"),
};
const std::span<const EventRow> kSiteEvents = kRows;

}  // namespace kt::events
