#include "ktprotocolstack/events/FireEvents.h"
#include "ktprotocolstack/events/InspectionEvents.h"
#include "ktprotocolstack/events/NetworkEvents.h"
#include "ktprotocolstack/events/PeripheralEvents.h"
#include "ktprotocolstack/events/RobotEvents.h"
#include "ktprotocolstack/events/SecurityEvents.h"
#include "ktprotocolstack/events/SiteEvents.h"
#include "ktprotocolstack/events/StorageEvents.h"
#include "ktprotocolstack/events/SystemEvents.h"
#include "ktprotocolstack/events/WifiEvents.h"
#include "tests/ktprotocolstack/events/Decode.h"

using namespace kt;
using namespace kt::events;

namespace {

std::string Many(int count, const std::string& element)
{
    std::string text = "[" + element;
    for (int i = 1; i < count; ++i) text += "," + element;
    return text + "]";
}

}  // namespace

TEST(DeviceEvents, Inspection)
{
    const auto& shell = Got<XRayMachineShellOpenEventInfo>("XRayMachineShellOpen", R"("Position":[0,4,5,"2"])");
    EXPECT_EQ(shell.nPositionNum, 4);
    EXPECT_EQ(First(5, shell.nPosition), (Ints{0, 4, -1, -1, 0}));
    const auto& source = Got<XRaySourceAbnormityEventInfo>("XRaySourceAbnormity", R"("AbnormalDetail":[3])");
    EXPECT_EQ(First(3, source.nAbnormalDetail), (Ints{3, -1, -1}));
    EXPECT_EQ(Got<ASGAlarmEventInfo>("ASGAlarm", R"("AlarmType":512)").emAlarmType, 10);
    EXPECT_EQ(Got<ASGAlarmEventInfo>("ASGAlarm", R"("AlarmType":3)").emAlarmType, 0);
    EXPECT_EQ(Got<ASGIntrudedEventInfo>("ASGIntruded", R"("ASGRole":1)").emASGRole, 2);
    EXPECT_EQ(Got<ASGIntrudedEventInfo>("ASGIntruded", R"("ASGRole":2)").emASGRole, 0);
    EXPECT_EQ(Got<LiquidDetectionEventInfo>("LiquidDetection", R"("Objects":[{"Type":0}])").stuObjects[0].nType, 1u);
}

TEST(DeviceEvents, Fire)
{
    const auto& fire = Got<HYFireDetectionEventInfo>(
        "QVFireDetection", R"("TriggerType":3,"Distance":[1.5],"DetectRegion":[[1,2,3],[4,5]])");
    EXPECT_EQ(fire.nTriggerType, -1);
    EXPECT_EQ(fire.flDistance[0], 0);
    EXPECT_EQ(fire.nDetectRegionNum, 2);
    EXPECT_EQ(fire.stuDetectRegion[0].nX, 0);
    EXPECT_EQ(fire.stuDetectRegion[1].nX, 4);
    const auto name = [](const char* data) {
        return std::string(Got<InFirePassageDetectionEventInfo>("InFirePassageDetection", data).szPresetName);
    };
    EXPECT_EQ(name(R"("PresetID":0,"PresetName":"gate")"), "");
    EXPECT_EQ(name(R"("PresetID":5,"PresetName":"gate")"), "gate");
    EXPECT_EQ(Got<FireControlOfflineFaultEventInfo>("FireControlOfflineFault", R"("DeviceType":"SoundLightAlarm")")
                  .emDeviceType,
              9);
}

TEST(DeviceEvents, System)
{
    EXPECT_EQ(Got<UserModifiedEventInfo>("UserModified", R"("Type":"add","UserType":"Keypad")").emType, 0);
    EXPECT_EQ(Got<UserModifiedEventInfo>("UserModified", R"("Type":"Modify","UserType":"Keypad")").emUserType, 1);
    EXPECT_EQ(Got<WifiFailureEventInfo>("WifiFailure", R"("AreaInfo":{"Name":"x"})").nAreaInfoNum, 0);
    EXPECT_EQ(Got<SSDHealthFailureEventInfo>("SSDHealthFailure", R"("UTC":0,"UTCMS":5)").stuDataUTC.nYear, 1970);
    EXPECT_EQ(Got<AlarmServiceStartEventInfo>("AlarmServiceStart", R"("ServiceStatus":5)").nServiceStatus, -1);
    EXPECT_EQ(Got<SyncUserInfoEventInfo>("SyncUserInfo", "").emType, -1);
    EXPECT_EQ(Got<SyncUserInfoEventInfo>("SyncUserInfo", R"("Type":"Remove")").emType, 2);
    EXPECT_EQ(Got<BlueToothEventInfo>("BlueToothEvent", "").nResult, -1);
    const auto& talk =
        Got<HospitalTalkControlEventInfo>("HospitalTalkControl", R"("ImageInfo":[{"Width":70000,"Type":6}])");
    EXPECT_EQ(talk.stuImageInfo[0].nWidth, 4464);
    EXPECT_EQ(talk.stuImageInfo[0].nType, -1);
}

TEST(DeviceEvents, Sites)
{
    const auto& water = Got<WaterQualityDetectionEventInfo>("WaterQualityDetection",
                                                            R"("AlarmType":["PH","?"],"UploadInfo":{"NH3-N":2})");
    EXPECT_EQ(First(3, water.emAlarmType), (Ints{2, 0, 0}));
    EXPECT_EQ(water.flNH3N, 2);
    const auto& one = Got<GasTankDetectionEventInfo>("GasTankDetection", R"("Object":{"ObjectID":7})");
    EXPECT_EQ(one.nObjectsNum, 1);
    EXPECT_EQ(one.stuObjects[0].nObjectID, 7);
    EXPECT_EQ(one.stuObject.nObjectID, 7);
    const auto& listed =
        Got<GasTankDetectionEventInfo>("GasTankDetection", R"("Objects":)" + Many(120, R"({"ObjectID":8})"));
    EXPECT_EQ(listed.nObjectsNum, 100);
    EXPECT_EQ(listed.stuObject.nObjectID, 8);
    EXPECT_EQ(Got<DoorStateDetectionEventInfo>("DoorStateDetection", R"("Objects":)" + Many(500, "{}")).nObjectsNum,
              500);
    EXPECT_FALSE(Got<DoorStateDetectionEventInfo>("DoorStateDetection", R"("Objects":[])").pstuObjects);
    EXPECT_EQ(
        Got<TrappedInLiftDetectionEventInfo>("TrappedInLiftDetection", R"("ElevatorWorkState":0)").nElevatorWorkState,
        1);
    EXPECT_EQ(Got<SmokingDetectEventInfo>("SmokingDetect", R"("DetectRegion":[[1,2],[3],[4,5]])").nDetectRegionNum, 2);
    EXPECT_EQ(First(3, Got<IntelliTrackEventInfo>("IntelliTrackEvent", R"("Position":[7])").nPosition),
              (Ints{7, 0, 0}));
    EXPECT_EQ(Got<SCADADevAlarmEventInfo>("SCADADevAlarm", "", "State").nKnownAction, -1);
    EXPECT_EQ(Got<ReqSnapEventInfo>("ReqSnap", R"("CollectMode":3)").emCollectMode, 0);
    EXPECT_EQ(Got<ReqRecordEventInfo>("ReqRecord", R"("CollectMode":3)").emCollectMode, 4);
    EXPECT_EQ(Got<FinaceSchemeEventInfo>("FinaceScheme", R"("BusinessSeverType":"2")").nBusinessSeverType, 0);
}

TEST(DeviceEvents, Robots)
{
    const auto fault = [](const std::string& data) { return Got<RobotFaultEventInfo>("RobotFault", data).stuFault; };
    EXPECT_EQ(fault(R"("Dev":"Motor","Module":22,"Reason":3)").nMotorModule, -1);
    EXPECT_EQ(fault(R"("Dev":"Motor","Module":22,"Reason":3)").nMotorReason, 3);
    EXPECT_EQ(fault(R"("Dev":"Lidar","Module":0)").nLidarModule, -1);
    EXPECT_EQ(fault(R"("Dev":"IMU","Reason":1)").nLidarModule, -1);
    EXPECT_EQ(fault(R"("Dev":"motor","Reason":3)").emDev, 0);
    EXPECT_EQ(fault(R"("Dev":"MCUConfig","Module":4)").nMCUModule, 4);
    const auto& number = Got<RobotFaultEventInfo>("RobotFault", R"("ErrorNo":72623859790382856)").stuErrorNo;
    EXPECT_EQ(First(6, number.byParts), (Ints{1, 2, 3, 4, 5, 6}));
    EXPECT_EQ(number.wNumber, 0x0708);
    const auto& report = Got<RobotErrorReportEventInfo>("RobotErrorReport", R"("ErrorInfo":33751045)").stuErrorInfo;
    EXPECT_EQ((Ints{report.nLevel, report.nClass, report.nNumber}), (Ints{3, 2, 5}));
    EXPECT_EQ(Got<RobotErrorReportEventInfo>("RobotErrorReport", R"("ErrorInfo":134217733)").stuErrorInfo.nNumber, 0);
    EXPECT_EQ(Got<RobotUpgraderFailEventInfo>("RobotUpgraderFail", R"("ErrCode":14338,"Type":3)").emErrCode, 18);
    EXPECT_EQ(Got<RobotEmergencyStopEventInfo>("RobotEmergencyStop", R"("Type":5)").emType, 0);
    ResultItem item;
    ASSERT_TRUE(
        CReqListenEvent::ParseEventItemText(R"({"Code":"RobotOverload","TaskId":4,"Overload":5})", &item, nullptr, 0));
    EXPECT_EQ(static_cast<RobotOverloadEventInfo*>(item.record.get())->nOverload, 5);
}

TEST(DeviceEvents, Storage)
{
    EXPECT_EQ(Got<StorageLowSpaceEventInfo>("StorageLowSpace", R"("Total":1.5e12)").nTotal, 1500000000000);
    EXPECT_EQ(Got<StorageLowSpaceEventInfo>("StorageLowSpace", R"("Total":1e300)").nTotal, 0);
    const auto& copied = Got<NASFileStatusEventInfo>("NASFileStatus", R"("status":0,"srcList":"a")");
    EXPECT_EQ(copied.emStatus, 1);
    EXPECT_EQ(copied.nSrcListNum, 0);
    EXPECT_EQ(Got<NASFileStatusEventInfo>("NASFileStatus", "").emStatus, 0);
    const auto& files =
        Got<EmergencyFileUploadEventInfo>("EmergencyFileUpload", R"("Files":[{"Flags":["Marked","Tag"]}])");
    EXPECT_EQ(files.stuFiles[0].emFlags[1].emFlag, 5);
    EXPECT_EQ(Got<RecordEventInfo>("Record", R"("StreamType":"extra1")").emStreamType, 2);
    EXPECT_EQ(Got<ChannelRecShortageAlarmEventInfo>("ChannelRecShortageAlarm", R"("time":4294967301)").nTime, 5u);
    EXPECT_EQ(Got<AutoInspectionEventInfo>("AutoInspection", R"("CheckResult":1)").bCheckResult, 0);
    EXPECT_EQ(Got<HotPlugEventInfo>("HotPlug", R"("Action":"add")").emAction, 0);
    EXPECT_EQ(Got<ISCSIStatusEventInfo>("ISCSIStatus", R"("Status":"connect timeout")").emStatus, 5);
    EXPECT_EQ(Got<AlarmRaidEventInfo>("AlarmRaid", R"("Error":"RaidDegraded","DetailInfo":)" + Many(20, "{}")).emError,
              2);
}

TEST(DeviceEvents, Peripherals)
{
    const auto& parts = Got<DeviceAbnormalEventInfo>(
        "DeviceAbnormal",
        R"("PeripheralType":"CameraOffLine","AbnormalPeripheralList":["RadarOffLine","FlashLameLifeWarning","?"])");
    EXPECT_EQ(parts.emPeripheralType, 0);
    EXPECT_EQ(First(4, parts.emAbnormalPeripheralList), (Ints{10, 13, 0, 0}));
    EXPECT_EQ(Got<Aroud4GProbeSearchEventInfo>("Aroud4GProbeSearch", "").emAPN, -1);
    EXPECT_EQ(Got<Aroud4GProbeSearchEventInfo>("Aroud4GProbeSearch", R"("APN":"?")").emAPN, 0);
    const auto& heat = Got<HeatImagingTemperInfo>("HeatImagingTemper", R"("Coordinate":[1,2,3,4,5,6,7])");
    EXPECT_EQ(heat.nPointNum, 3);
    EXPECT_EQ(heat.stuPoints[2].nY, 6);
    EXPECT_EQ(heat.stuCoordinate.nX, 0);
    EXPECT_EQ(Got<HeatImagingTemperInfo>("HeatImagingTemper", R"("Coordinate":)" + Many(50, "1")).nPointNum, 20);
}

TEST(DeviceEvents, Networks)
{
    EXPECT_EQ(Got<NetMonitorAbortEventInfo>("NetMonitorAbort", "").nNumber, 4);
    EXPECT_EQ(Got<AudioMutationEventInfo>("AudioMutation", "", "Pulse").bStopped, 0);
    EXPECT_EQ(Got<AudioMutationEventInfo>("AudioMutation", "", "Stop").bStopped, 1);
    EXPECT_EQ(Got<RegisterReOnlineEventInfo>("RegisterReOnline", "").dwSize, 4u);

    const auto& probe = Got<AroudWifiSearchEventInfo>(
        "AroudWifiSearch", R"("GPS":{"PositioningResult":0,"Speed":5},"DevInfo":)" +
                               Many(1500, R"({"MacHistorySSID":["1","2","3","4","5","6","7"],"APEncryption":"AES"})"));
    EXPECT_EQ(probe.nDevInfoNum, 1024);
    EXPECT_EQ(probe.stuDevInfo[1023].nMacHistorySSIDNum, 5);
    EXPECT_EQ(probe.stuDevInfo[0].emAPEncryption, 4);
    EXPECT_EQ((Ints{probe.bGPS, probe.emPositioningResult, probe.nSpeed}), (Ints{1, 1, 0}));
    ResultItem item;
    for (const char* data : {R"({"DevInfo":{}})", R"({"DevInfo":[],"BasicInfo":[]})"}) {
        const std::string text = std::string(R"({"Code":"AroudWifiSearch","Data":)") + data + "}";
        EXPECT_FALSE(CReqListenEvent::ParseEventItemText(text, &item, nullptr, 0)) << data;
    }
}
