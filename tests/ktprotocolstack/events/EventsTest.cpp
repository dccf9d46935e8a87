#include "ktprotocolstack/events/AccessEvents.h"
#include "ktprotocolstack/events/ArmingEvents.h"
#include "ktprotocolstack/events/DeviceStateEvents.h"
#include "ktprotocolstack/events/PanelEvents.h"
#include "ktprotocolstack/events/TrafficEvents.h"
#include "tests/Echo.h"
#include "tests/ktprotocolstack/events/Decode.h"

using namespace kt;
using namespace kt::events;

namespace {

std::string CountingTo(int count)
{
    std::string text = "[0";
    for (int i = 1; i < count; ++i) text += "," + std::to_string(i);
    return text + "]";
}

}  // namespace

TEST(Events, ComeBack)
{
    Echo::ExpectAll<TrafficLaneEventInfo, TrafficBlockedLaneEventInfo, HighSpeedEventInfo, FireLaneDetectionEventInfo,
                    BlindSpotDetectionEventInfo, TrafficCarPassingEventInfo, ParkingSpaceDetectorStateEventInfo>();
    Echo::ExpectAll<AreaArmModeChangeEventInfo, ZoneModuleLostEventInfo, AreaAlarmEventInfo, ZoneOpenEventInfo,
                    PatrolStatusEventInfo, AlarmDefenseChangeEventInfo, ArmStateEventInfo, JablotronAlarmEventInfo,
                    AlarmDoubleDoorEventInfo, AlarmAudioStateEventInfo, DisassemblyAlarmEventInfo,
                    RemoteDisassemblyAlarmEventInfo, WireLessDevPowerLossEventInfo, BlueToothHeadsetAlarmEventInfo>();
    Echo::ExpectAll<DoorControlEventInfo, UnAuthorizedMaliciousSwipEventInfo, SwipCardStatusEventInfo,
                    LockModeEventInfo, LockRoomNumBindEventInfo, QRCodeCheckEventInfo, CitizenPictureCompareEventInfo,
                    HospitalAlarmEventInfo, SIPRegisterResultEventInfo, VideoTalkEventInfo, CancelCallEventInfo,
                    HomeSceneChangeEventInfo, SecurityInspectorNotConfirmPackageEventInfo, UserLockEventInfo,
                    RecordScheduleChangeEventInfo, NTPChangeEventInfo, PublishInfoConfirmEventInfo>();
    Echo::ExpectAll<DefenceArmModeChangeEventInfo, AlarmSubSystemStatusEventInfo, AlarmLocalEventInfo,
                    AnalogAlarmEventInfo, AnalogPulseEventInfo, RCEmergencyCallEventInfo, ArmModeChangeEventInfo,
                    BypassModeChangeEventInfo, SubSystemStatusChangeEventInfo, PowerFaultEventInfo,
                    ChassisIntrudedEventInfo>();
    Echo::ExpectAll<UPSInfoReportEventInfo, TyreInfoEventInfo, EnclosureAlarmEventInfo, CoilFaultEventInfo,
                    AuxiliaryDevStateEventInfo>();
}

TEST(Events, OfTraffic)
{
    ExpectAll({
        {"HighSpeed", R"("SpeedLimit":60.5,"MaxSpeed":60.5)", R"("SpeedLimit":0,"MaxSpeed":60)",
         &Take<HighSpeedEventInfo>},
        {"HighSpeed", R"("DriverID":"1234567890123456789012345678901234567890","StartTime":"2024-07-01 10:00:00.5")",
         R"("DriverID":"123456789012345678901234567890","StartTime":"2024-07-01 10:00:00.5")",
         &Take<HighSpeedEventInfo>},
        {"ParkingSpaceDetectorState", R"("TriggerSource":0)", R"("TriggerSource":0)",
         &Take<ParkingSpaceDetectorStateEventInfo>},
        {"ParkingSpaceDetectorState", "", R"("TriggerSource":-1)", &Take<ParkingSpaceDetectorStateEventInfo>},
        {"TrafficAccident", R"("Lane":-1)", R"("Lane":0)", &Take<TrafficBlockedLaneEventInfo>},
        {"TrafficRoadAlert", R"("Lane":-1)", R"("Lane":-1)", &Take<TrafficLaneEventInfo>},
        {"FireLaneDetection", R"("Objects":{},"Class":"City")", R"("Objects":null,"Class":"City")",
         &Take<FireLaneDetectionEventInfo>},
    });
    ResultItem item;
    const auto& cars = Decode<TrafficCarPassingEventInfo>(
        item, "TrafficCarPassing", R"("CarPassing":[{"Lane":2,"strMoveState":"Leave"},{"strMoveState":"Stop"}])");
    EXPECT_EQ(cars.nCarPassingNum, 2);
    EXPECT_EQ(cars.stuCarPassing[0].emMoveState, 2);
    EXPECT_EQ(cars.stuCarPassing[1].emMoveState, 0);
}

TEST(Events, OfAlarmPanels)
{
    ExpectAll({
        {"AreaArmModeChange", R"("Mode":"t","User":"nobody")", R"("Mode":"t","User":"")",
         &Take<AreaArmModeChangeEventInfo>},
        {"AlarmDoubleDoor", R"("DoubleDoorStatus":3)", R"("DoubleDoorStatus":null)", &Take<AlarmDoubleDoorEventInfo>},
        {"AlarmDoubleDoor", R"("DoubleDoorStatus":1.5)", R"("DoubleDoorStatus":null)", &Take<AlarmDoubleDoorEventInfo>},
        {"JablotronAlarm", R"("JablotronTimestamp":"07:08:09")", R"("JablotronTimestamp":"07:08:09")",
         &Take<JablotronAlarmEventInfo>},
        {"BypassModeChange", R"("TriggerMode":"keyboard")", R"("TriggerMode":"Keyboard")",
         &Take<BypassModeChangeEventInfo>},
        {"AlarmSubSystemStatus", R"("TriggerMode":"keyboard","Status":"partarming")",
         R"("TriggerMode":"","Status":"PartArming")", &Take<AlarmSubSystemStatusEventInfo>},
        {"DefenceArmModeChange", R"("DefenceAreaType":"Robbery")", R"("DefenceAreaType":"")",
         &Take<DefenceArmModeChangeEventInfo>},
        {"AlarmLocal", R"("DefenceAreaType":"Robbery")", R"("DefenceAreaType":"Robbery")", &Take<AlarmLocalEventInfo>},
    });
    ResultItem item;
    EXPECT_EQ(Decode<ZoneModuleLostEventInfo>(item, "ZoneModuleLost", R"("Zones":)" + CountingTo(100)).nZonesNum, 72);
    EXPECT_EQ(Decode<ArmModeChangeEventInfo>(item, "ArmModeChange", R"("Mode":"none")").emMode, -1);
    EXPECT_EQ(Decode<ArmModeChangeEventInfo>(item, "ArmModeChange", "").emMode, 0);
    EXPECT_EQ(Decode<PowerFaultEventInfo>(item, "PowerFault", "").emFault, -1);
    EXPECT_EQ(Decode<PowerFaultEventInfo>(item, "PowerFault", R"("Fault":"LostAdapterLowBattery")").emFault, 10);
    EXPECT_EQ(Decode<PowerFaultEventInfo>(item, "PowerFault", "").bNotStarted, 0);
    EXPECT_EQ(Decode<RCEmergencyCallEventInfo>(item, "RCEmergencyCall", R"("AlarmType":"PANIC")", "Pulse").emAlarmType,
              6);
    EXPECT_EQ(Decode<RCEmergencyCallEventInfo>(item, "RCEmergencyCall", "", "Pulse").nStartStop, -1);
    EXPECT_EQ(Decode<AnalogAlarmEventInfo>(item, "AnalogAlarm", R"("status":"UPPER3")").emStatus, 4);
    EXPECT_EQ(Decode<AnalogAlarmEventInfo>(item, "AnalogAlarm", "").bIsValid, -1);
    EXPECT_EQ(Decode<AnalogAlarmEventInfo>(item, "AnalogAlarm", R"("time":-86400)").stuTime.nYear, 1969);
    EXPECT_EQ(Decode<AlarmLocalEventInfo>(item, "AlarmLocal", R"("SenseMethod":"none")").emSenseMethod, -1);

    const char* linked = R"({"Code":"AlarmLocal","EventHandler":{"RecordEnable":true},"Data":{"EventHandler":{}}})";
    ASSERT_TRUE(CReqListenEvent::ParseEventItemText(linked, &item, nullptr, 0));
    EXPECT_EQ(static_cast<AlarmLocalEventInfo*>(item.record.get())->stuEventHandler.dwActionFlags, 2u);
    EXPECT_EQ(Decode<AlarmLocalEventInfo>(item, "AlarmLocal", R"("EventHandler":{})").stuEventHandler.dwActionMask, 0u);
}

TEST(Events, OfAccess)
{
    ExpectAll({
        {"CitizenPictureCompare", R"("Sex":9,"Minzu":5,"Mask":2)", R"("Sex":9,"Minzu":5,"Mask":2)",
         &Take<CitizenPictureCompareEventInfo>},
        {"CitizenPictureCompare", R"("Sex":"1","Ethnicity":6,"Minzu":5,"Mask":3)", R"("Sex":0,"Minzu":6,"Mask":0)",
         &Take<CitizenPictureCompareEventInfo>},
        {"LockMode", R"("Mode":7)", R"("Mode":2)", &Take<LockModeEventInfo>},
        {"LockMode", "", R"("Mode":0)", &Take<LockModeEventInfo>},
        {"DoorControl", R"("Method":2)", R"("Method":null)", &Take<DoorControlEventInfo>},
        {"VideoTalk", R"("Time":"2021-3-4 5:6:7")", R"("Time":"2021-3-4 5:6:7")", &Take<VideoTalkEventInfo>},
    });
    ResultItem item;
    const auto& endless = Decode<CitizenPictureCompareEventInfo>(item, "CitizenPictureCompare", R"("End":"Endless")");
    EXPECT_EQ(endless.bEndless, 1);
    EXPECT_EQ(endless.stuEnd, DateTime{});
    EXPECT_EQ(Decode<HospitalAlarmEventInfo>(item, "HospitalAlarm", R"("Action":"stop")").nAction, 2);
    EXPECT_EQ(Decode<HospitalAlarmEventInfo>(item, "HospitalAlarm", R"("Action":"State")").nAction, 1);
    const auto& read =
        Decode<PublishInfoConfirmEventInfo>(item, "PublishInfoConfirm", R"("ReadInfoID":)" + CountingTo(300));
    EXPECT_EQ(read.nReadInfoIDNum, 256);
}

TEST(Events, OfDeviceStates)
{
    ResultItem item;
    const auto& ups =
        Decode<UPSInfoReportEventInfo>(item, "UPSInfoReport", R"("CommPortInfo":{"UPSInfo":{"Status":"101"}})");
    EXPECT_EQ(ups.stuUPSInfo.dwSize, 160u);
    EXPECT_EQ(ups.stuUPSInfo.byStatus[7], 1);
    EXPECT_EQ(ups.stuUPSInfo.byStatus[6], 0);
    EXPECT_EQ(ups.stuUPSInfo.byStatus[5], 1);
    const auto& coil = Decode<CoilFaultEventInfo>(item, "CoilFault", R"("DevID":[7,2,3,4,5,6,7,8,9,10])");
    EXPECT_EQ(coil.nDevIDNum, 8);
    EXPECT_EQ(coil.nFirstDevID, 7u);
    EXPECT_EQ(coil.bStarted, 1);
    const auto& tyres = Decode<TyreInfoEventInfo>(
        item, "TyreInfoEvent",
        R"("TyreInfo":[{"SensorID":[1,2,3],"AlarmFlag":"HIGHTEMP"},{"AlarmFlag":"none of these"},{}])");
    ASSERT_EQ(tyres.nTyreInfoNum, 3);
    EXPECT_EQ(tyres.pstuTyreInfo[0].nSensorIDNum, 3);
    EXPECT_EQ(tyres.pstuTyreInfo[0].emAlarmFlag, 4);
    EXPECT_EQ(tyres.pstuTyreInfo[1].emAlarmFlag, 7);
    EXPECT_EQ(tyres.pstuTyreInfo[2].emAlarmFlag, 0);
    const auto& fence = Decode<EnclosureAlarmEventInfo>(
        item, "EnclosureAlarm", R"("AlarmType":["limitspeed","LoadGoods","?"],"AlarmDetail":"DriveOut")");
    EXPECT_EQ(fence.dwAlarmType, 9u);
    EXPECT_EQ(fence.dwAlarmDetail, 2u);
    const auto& state =
        Decode<AuxiliaryDevStateEventInfo>(item, "AuxiliaryDevState", R"("LED":"online","WorkMode":"Online")");
    EXPECT_EQ(state.emLED, -1);
    EXPECT_EQ(state.emCarDetector, 0);
    EXPECT_EQ(state.emWorkMode, 2);
}
