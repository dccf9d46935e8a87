// Each reader and writer that has a name speaks the members of its own method.
#include "ktprotocolstack/settings/AccessControl.h"
#include "ktprotocolstack/settings/AlarmServers.h"
#include "ktprotocolstack/settings/BodyMind.h"
#include "ktprotocolstack/settings/CabinLed.h"
#include "ktprotocolstack/settings/Calibration.h"
#include "ktprotocolstack/settings/CaseBackup.h"
#include "ktprotocolstack/settings/ChannelGroups.h"
#include "ktprotocolstack/settings/Classroom.h"
#include "ktprotocolstack/settings/ComposeChannel.h"
#include "ktprotocolstack/settings/CourseSchedule.h"
#include "ktprotocolstack/settings/DeviceState.h"
#include "ktprotocolstack/settings/Display.h"
#include "ktprotocolstack/settings/EncodeCaps.h"
#include "ktprotocolstack/settings/Evidence.h"
#include "ktprotocolstack/settings/Intercom.h"
#include "ktprotocolstack/settings/MediaEncrypt.h"
#include "ktprotocolstack/settings/PirDetect.h"
#include "ktprotocolstack/settings/PlaybackPlan.h"
#include "ktprotocolstack/settings/Projects.h"
#include "ktprotocolstack/settings/Ptz.h"
#include "ktprotocolstack/settings/SmartLock.h"
#include "ktprotocolstack/settings/Snapshots.h"
#include "ktprotocolstack/settings/Vehicles.h"
#include "ktprotocolstack/settings/WorkGroup.h"
#include "tests/ktprotocolstack/NamedCodecs.h"

using namespace kt::settings;
using Qorlix::Json::Value;
using Qorlix::Utils::MakeRecord;

TEST(NamedSettings, Classroom)
{
    ExpectPacks(
        PackCourseMediaFindCondition,
        R"({"StartTime":"2024-01-05 03:04:05","EndTime":"2024-01-05 03:04:05","Keyword":"a","Type":1,"RecordType":2})");
    ExpectParses(ParseCourseMediaFindStart, R"({"totalNum":3,"findID":4})");
    ExpectPacks(PackCourseMediaFindRange, R"({"findID":4,"offset":1,"count":2})");
    ExpectParses(ParseCourseMediaFindResult, R"({"countResult":1,"courseMediaFile":[{"id":5}]})");
    ExpectPacks(PackCourseMediaFindId, R"({"findID":4294967295})");
    ExpectPacks(PackRealChannelList, R"({"real":[1,2]})");
    ExpectParses(ParseLogicChannelPairs, R"({"logic":[[1,2]]})");
    ExpectPacks(PackRealLogicChannelMap, R"({"real":[1],"logic":[[1,2]]})");
    ExpectParses(ParseMediaOutputList, R"({"media":["HDMI"]})");
    for (const auto pack : {PackClassroomIdForRecordState, PackClassroomIdForTime, PackClassroomIdForCourseInfo})
        ExpectPacks(pack, R"({"classroomId":3})");
    ExpectParses(ParseClassroomRecordState, R"({"Info":{"isRecord":[1,0]}})");
    ExpectPacks(PackClassroomRecordState, R"({"classroomId":3,"Info":{"isRecord":[1]}})");
    for (const auto pack : {PackClassroomTime, PackClassroomCourseTime})
        ExpectPacks(pack, R"({"classroomId":3,"time":"2024-01-05 03:04:05"})");
    ExpectParses(ParseClassroomTime, R"({"time":77})");
    ExpectPacks(PackClassroomLogicChannel, R"({"classroomId":3,"logicChannel":2})");
    ExpectPacks(PackClassroomLogicChannelEx, R"({"classroomId":3,"logicChannel":2})");
    ExpectParses(ParseClassroomState, R"({"state":1})");
    ExpectParses(ParseClassroomCourseInfo, R"({"Info":{"courseName":"a","canStartStream":[1]}})");
    ExpectPacks(PackClassroomCourseInfo,
                R"({"classroomId":3,"Info":{"courseName":"a","teacherName":"b","compositeChannelMode":1}})");
}

TEST(NamedSettings, Pictures)
{
    ExpectPacks(PackComposeChannel, R"({"ComposeChannel":2})");
    ExpectPacks(PackComposeChannelWindowIds, R"({"ComposeChannel":2,"Windows":[{"WindowId":1,"UniqueChannel":3}]})");
    ExpectPacks(PackComposeChannelLayout, R"({"ComposeChannel":2,"Split":"Split4"})",
                R"({"ComposeChannel":2,"Split":"Split4","Windows":[]})");
    ExpectParses(ParseComposeChannelLayout, R"({"Split":"Split4","Windows":[{"Channel":3}]})");
    ExpectParses(ParseCameraSerialInfo, R"({"Serial":"a","CameraID":"b"})");
    for (const auto pack : {PackDisplayChannel, PackTargetDisplayChannel, PackChannelModeChannel})
        ExpectPacks(pack, R"({"channel":2})");
    ExpectParses(ParseDisplayControl, R"({"info":{"DisplayLock":true,"ImageControl":2}})");
    ExpectCodecs(ParseTargetDisplayInfo, PackTargetDisplayInfo,
                 R"({"channel":2,"displayTargetBox":1,"displayTrackBox":0,"displayTargetNumber":1})");
    ExpectCodecs(ParseChannelMode, PackChannelMode, R"({"channel":2,"mode":3})");
    ExpectPacks(PackBallCameraLink, R"({"channel":2,"ballip":"a","x":1,"y":2,"zoom":1.5})");
    for (const auto pack : {PackMediaEncryptChannel, PackVkIdChannel}) ExpectPacks(pack, R"({"channel":2})");
    ExpectPacks(PackEncryptCapsRange, R"({"ChannelOffset":1,"Count":2})");
    ExpectParses(ParsePlainPassword, R"({"plainPasswd":"a"})");
    ExpectCodecs(ParsePtzFunctionInfo, PackPtzFunctionInfo,
                 R"({"Enable":true,"Function":"Auto","PatternId":1,"PresetId":2,"ScanId":3,"TourId":4})");
    ExpectParses(ParsePrivacyShapes, R"([{"ShapeType":"Polygon","Mosaic":16}])");
    ExpectPacks(PackPtzCommand, R"({"channel":2,"command":{"code":"Left","arg1":1,"arg2":2,"arg3":3}})");
    ExpectPacks(PackRegionModeInfo, R"({"mode":"Auto","rect":[1,2,3,4]})");
    ExpectParses(ParseSerialPortInfo, R"({"Port":2,"CurrentMode":"hardware"})");
    ExpectPacksAmongOthers(PackDisplayControl, R"({"info":{"DisplayLock":true,"ImageControl":2}})");
    ExpectPacksAmongOthers(PackOsdBlendInfo, R"({"DisplayTime":3,"NetAbort":1})");
    ExpectPacksAmongOthers(PackPrivacyShapes, R"([{"ShapeType":"Polygon","Mosaic":16}])");
    ExpectPacksAmongOthers(PackLevelSetting, R"({"Enable":true,"Level":2})");
    ExpectCodecs(ParseInstallPosition, PackInstallPosition,
                 R"({"Longitude":1,"Latitude":2,"Altitude":1.5,"Enable":true,"SurfaceHeight":2.5})");
    ExpectCodecs(ParseThermoSnapOption, PackThermoSnapOption,
                 R"({"VisualOverviewEnable":true,"VisualDetailEnable":true,"ThermoSnapTimes":2})");
    ExpectCodecs(ParseCalibrationTable, PackCalibrationTable,
                 R"({"VisualMaxHFOV":1,"VisualMaxVFOV":2,"ThermoMaxHFOV":3,"ThermoMaxVFOV":4})");
    ExpectCodecs(ParseSnapUploadInfo, PackSnapUploadInfo,
                 R"({"Enable":true,"UploadNormalSnap":false,"PicCompressRate":3})");
    for (const auto parse : {ParseLevelSetting, ParseLevelSettingEx})
        ExpectParses(parse, R"({"Level":2,"LevelSeparate":[{"Time":"Day"},{"Level":1},{"Level":2},{"Level":3}]})");
    ExpectCodecs(ParsePresetSnapRules, PackPresetSnapRules, R"([{"PresetID":2,"SnapShotWithRule":null}])");
    ExpectParses(ParseEncodeCaps, R"({"caps":{"MaxSVCTLevel":2,"PrivacyMasking":{"Version":"V2"}}})");
}

TEST(NamedSettings, Devices)
{
    ExpectCodecs(ParseSpeedMeasureLimit, PackSpeedMeasureLimit, R"({"SpeedMeasureLimit":1.5,"SpeedUpperLimit":2.5})");
    ExpectCodecs(ParseIdlingThreshold, PackIdlingThreshold, R"({"IdlingTimeThreshold":1,"SpeedThreshold":2})");
    ExpectCodecs(ParseAccelerationThreshold, PackAccelerationThreshold,
                 R"({"AccelerationThreshold":1,"DecelerationThreshold":2})");
    ExpectParses(ParseRadarSpeedConfig, R"({"Angle":3,"DetectMode":0})");
    ExpectCodecs(ParsePlateNumber, PackPlateNumber, R"({"PlateNumber":"A1"})");
    ExpectParses(ParseFlightInfo, R"({"info":{"RCLinkQuality":3}})");
    ExpectPacks(PackFaultCodeRange, R"({"offset":1,"count":2})");
    ExpectPacks(PackListRange, R"({"offset":1,"count":2})");
    ExpectParses(ParseContentText, R"({"content":"a"})");
    ExpectPacks(PackPasswordAuth, R"({"authN":{"mode":"pwd","password":"a"}})");
    ExpectPacks(PackTypedPasswordAuth, R"({"type":2,"authN":{"mode":"pwd","password":"a"}})");
    ExpectPacks(PackTypeParam, R"({"type":2})");
    ExpectPacks(PackProject, R"({"Project":"a"})");
    ExpectParses(ParseProjectState, R"({"state":[{"Running":true},{"TaskState":2}]})");
    ExpectParses(ParseReportCaps, R"({"SupportDelInfo":true})");
    ExpectParses(ParseDeduplicateCaps, R"({"DeduplicatePeriod":[1,2]})");
    ExpectPacks(PackNameList, R"({"names":["a"]})");
    ExpectCodecs(ParseTextList, PackTextList, R"(["a","b"])");
    ExpectParses(ParseDeviceStateList, R"({"total":9,"list":[{"SN":"a"}]})");
    ExpectPacks(PackSlotPoliceIds, R"({"list":[{"Slot":1,"PoliceID":["a"]}]})");
    ExpectParses(ParseSwitchList, R"({"list":[true,false]})");
    ExpectParses(ParseBoardStateList, R"({"statelist":[{"state":"Slave"}]})");
    ExpectCodecs(ParseKeyValidity, PackKeyValidity, R"({"Key":"a","KeyValid":true})");
    ExpectPacks(PackNetworkCard, R"({"card":"3G2"})");
    ExpectParses(ParseNetworkFlux, R"({"info":{"TotalFlux":3,"Time":"2024-01-05 03:04:05"}})");
    ExpectParses(ParseLiftSignal, R"({"info":{"LiftStatus":3}})");
    ExpectPacks(PackSensorInfoCapsName, R"({"name":["SensorInfo"]})");
    ExpectParses(ParseSensorInfoCaps, R"({"caps":{"SensorInfo":{"Support":true,"Detail":[{"Type":"Tau"}]}}})");
    ExpectCodecs(ParseActionCode, PackActionCode, R"({"Action":true,"Code":"a"})");
    ExpectParses(ParseSwitchState, R"({"state":1})");
    ExpectPacks(PackAttachProc, R"({"proc":9})");
    ExpectParses(ParseAudioInputCaps, R"({"caps":{"Mic":2}})");
    ExpectParses(ParseBodyMindData, R"({"info":{"SPO2":97}})");
    ExpectParses(ParseCallForward, R"({"BusyForwardEnable":true,"BusyForwardNumber":"12"})");
    ExpectParses(ParseCaseBackup, R"({"Condition":{"FileType":["jpg"]},"Mode":{"Pack":"MP4"}})");
    ExpectParses(ParseCaseBackupError, R"({"ErrorCode":"DeviceBusy"})");
    ExpectParses(ParseCaseBackupState, R"({"BackupRetState":{"State":"Stop"}})");
    ExpectParses(ParseLinkList, R"({"linkList":[1,2]})");
    ExpectParses(ParseLinkLists, R"({"linkList":[[1,2],[3]]})");
    ExpectParses(ParseIntercomSetting, R"({"RoomRule":"Serial"})");
    ExpectParses(ParseWorkGroupInfo, R"({"info":{"State":"Ruined"}})");
}

TEST(NamedSettings, Stations)
{
    ExpectPacksAmongOthers(PackCallForward, R"({"BusyForwardEnable":true,"BusyForwardNumber":"12"})");
    ExpectPacksAmongOthers(PackIntercomSetting, R"({"RoomRule":"Serial","MaxExtensionIndex":5})");
    ExpectPacksAmongOthers(PackCaseBackup, R"({"Condition":{"FileType":["jpg"]},"Mode":{"Pack":"MP4"}})");
    ExpectPacksAmongOthers(PackRadarSpeedConfig, R"({"Angle":3,"DetectMode":1})");
    ExpectPacksAmongOthers(PackParkingSpaceState, R"({"PresetNum":3,"HaveCar":true})");
    for (const auto pack : {PackCapsuleLockStatusParams, PackCapsuleHumanNumParams})
        ExpectPacks(pack, R"({"channel":2})");
    ExpectParses(ParseCabinLedContent, R"({"content":{"MsgId":2,"Text":"a"}})");
    ExpectParses(ParseCabinLedCharacterEncoding, R"({"CharacterEncoding":1})");
    ExpectPacks(PackPirDetectGetParams, R"({"channel":2})");
    ExpectPacksAmongOthers(PackPirDetectSetParams, R"({"channel":2,"config":{"Enable":true}})");
    EXPECT_EQ(ParsePirDetectSetResult(), 1);
}

TEST(NamedSettings, Tables)
{
    ExpectParses(ParseEventLinkConfig, R"({"EventLink":{"VoiceEnable":true,"AlarmOutChannels":[1,2]}})");
    ExpectCodecs(ParseServerListConfig, PackServerListConfig,
                 R"({"Enable":true,"Servers":[{"Name":"a","Number":"1"}]})");
    ExpectCodecs(ParsePeriodicReportConfig, PackPeriodicReportConfig,
                 R"({"Enable":true,"Period":3,"AlarmServer":[1]})");
    ExpectPacks(PackCodeListConfig, R"({"Enable":true,"Code":["a"]})");
    ExpectParses(ParseTrustListConfig, R"({"Enable":true,"TrustList":["a"]})");
    ExpectPacks(PackServerAccessConfig,
                R"({"Enable":true,"ServerPort":1,"ServerIP":"a","DeviceID":"b","UserName":"c"})");
    ExpectPacks(PackCombinationConfig, R"([{"Combination":[1,2]}])");
    ExpectPacks(PackMosaicRegionConfig, R"({"Enable":true,"Mosaic":8,"Regions":[[1,2,3,4]]})");
    ExpectPacksAmongOthers(PackPtzAutoTrackConfig, R"({"Enable":true,"LocateUnlockTime":3})");
    // The flags of a lane group are read as booleans and written as numbers.
    const char* const lanes = R"({"Enable":true,"AcceptNetCtrl":false,"Lanes":[1,0]})";
    const char* const written = R"({"Enable":1,"AcceptNetCtrl":0,"Lanes":[1,0]})";
    ExpectParses(ParseLaneGroup, lanes, written);
    ExpectPacks(PackLaneGroup, lanes, written);
    ExpectPacks(PackLaneGroupsConfig, R"([{"Enable":true,"AcceptNetCtrl":true,"Lanes":[1]}])",
                R"([{"Enable":1,"AcceptNetCtrl":1,"Lanes":[1]}])");
}

TEST(NamedSettings, Courses)
{
    ExpectParses(ParseCourseInfo, R"({"CourseName":"a","IsRecord":[1]})");
    ExpectPacksAmongOthers(
        +[](const CourseInfo* course, Value& value) { return PackCourseInfo(value, course); },
        R"({"CourseName":"a","IsRecord":[1]})");
    for (const auto pack : {PackCourseAddParams, PackCourseAddExParams})
        ExpectPacksAmongOthers(pack, R"({"courseInfo":[{"CourseName":"a"}]})");
    ExpectParses(ParseCourseAddResult, R"({"id":[4,5]})", "[4,5]");
    ExpectParses(ParseCourseAddExResult,
                 R"({"id":[4],"overwriteCourseInfo":[{"CourseName":"a"}],"overwriteTotalCount":3})",
                 R"({"id":[4],"overwriteTotalCount":3})");
    ExpectPacks(PackCourseRemoveParams, R"({"id":[4,5]})");
    ExpectParses(ParseCourseRemoveResult, R"({"resultId":[4]})", "[4]");
    ExpectPacksAmongOthers(PackCourseModifyParams, R"({"courseInfo":[{"CourseName":"a"}],"id":[4]})");
    ExpectParses(ParseCourseModifyResult, R"({"resultID":[4]})", "[4]");
    ExpectPacks(PackCourseStartFindParams,
                R"({"condition":{"StartTime":"2024-01-05 03:04:05","EndTime":"2024-01-06 03:04:05"}})");
    ExpectParses(ParseCourseStartFindResult, R"({"totalNum":3,"findID":4})");
    ExpectPacks(PackCourseDoFindParams, R"({"findID":4,"offset":1,"count":2})");
    ExpectParses(ParseCourseDoFindResult, R"({"countResult":1,"course":[{"id":5}]})");
    ExpectPacks(PackCourseStopFindParams, R"({"findID":4})");
}

// Their records cannot be filled from the text that they write, or not be written again.
TEST(NamedSettings, OneWay)
{
    Value params;
    CrimeTagInfo tag{};
    tag.Channel = 2;
    EXPECT_TRUE(PackCrimeTag(&tag, params));
    QX_SmartLockRemoveInfo credential{sizeof(credential)};
    credential.nIndex = 3;
    EXPECT_TRUE(PackSmartLockRemoveUserParams(&credential, params));
    int32_t enable = 5;
    EXPECT_TRUE(PackEnableDefenceArm(&enable, params));
    EXPECT_TRUE(Holds(params, Parse(R"({"Channel":2,"Index":3,"EnableDefenceArm":true})"))) << params.toCompactString();
    EXPECT_TRUE(ParseEnableDefenceArm(params, &enable));
    EXPECT_EQ(enable, 1);

    const auto table = MakeRecord<NameValueTable>();
    EXPECT_TRUE(ParseNameValueTable(Parse(R"({"table":{"a":"b"}})"), table.get()));
    EXPECT_STREQ(table->entries[0].value, "b");
    const auto plan = MakeRecord<PlaybackPlan>();
    PlaybackPlanList plans{.capacity = 1, .returned = 0, .plans = plan.get()};
    EXPECT_TRUE(ParsePlaybackPlanList(Parse(R"([{"Number":7}])"), &plans));
    EXPECT_EQ(plan->Number, 7);
    EXPECT_EQ(ParseMediaEncryptAlgorithm(Parse(R"({"Algorithm":"AES256-OFB"})")).value, 1);
}

TEST(NamedSettings, SomeNumbersAreSignedOneWayOnly)
{
    SerialPortInfo port{};
    port.Port = port.Address = UINT32_MAX;
    Value params;
    EXPECT_TRUE(PackSerialPortInfo(&port, params));
    EXPECT_EQ(params["Port"].asInt64(), -1);
    EXPECT_EQ(params["Address"].asInt64(), -1);
    EXPECT_TRUE(ParseSerialPortInfo(Parse(R"({"Port":4294967294,"Address":-1})"), &port));
    EXPECT_EQ(port.Port, UINT32_MAX - 1);
    EXPECT_EQ(port.Address, 0u);

    IntercomSettingInfo station{};
    EXPECT_TRUE(ParseIntercomSetting(Parse(R"({"MaxExtensionIndex":-1})"), &station));
    station.original = nullptr;
    EXPECT_TRUE(PackIntercomSetting(&station, params));
    EXPECT_EQ(params["MaxExtensionIndex"].asInt64(), int64_t{UINT32_MAX});
}
