#include "ktprotocolstack/events/PeopleEvents.h"

#include "ktprotocolstack/events/DetectionEvents.h"
#include "ktprotocolstack/events/DoorEvents.h"
#include "ktprotocolstack/events/SensorEvents.h"
#include "tests/Echo.h"
#include "tests/ktprotocolstack/events/Decode.h"

using namespace kt;
using namespace kt::events;

TEST(PeopleEvents, FoundByAnalysis)
{
    const auto& breed =
        Got<BreedDetectionEventInfo>("BreedDetection", R"("Class":"Traffic","Objects":[{"Category":"Pig"}])");
    EXPECT_EQ(breed.emClass, 2);
    EXPECT_EQ(breed.stuObjects[0].emCategory, 1);
    EXPECT_EQ(breed.stuObjects[0].stuImage.dwIndexInData, 0xFFFFFFFF);
    EXPECT_EQ(Got<RunDetectionEventInfo>("RunDetection", R"("Class":"Traffic")").emClass, 6);
    const auto& animals = Got<AnimalDetectionEventInfo>(
        "AnimalDetection", R"("ObjectsStatistics":{"AnimalsAmount":40,"AnimalTypes":[{"ObjectID":5}]})");
    EXPECT_EQ(animals.nAnimalsAmount, 40u);
    EXPECT_EQ(animals.stuAnimalTypes[0].dwObjectID, 5u);
    EXPECT_EQ(Got<AnatomyTempDetectEventInfo>("AnatomyTempDetect", "").nIndexInData, -1);
    EXPECT_EQ(Got<AnatomyTempDetectToPhoneEventInfo>("AnatomyTempDetectToPhone", R"("TempType":3)").emTempType, 0);
    const auto smoke = [](const char* data) {
        return First(3, Got<SmokeDetectionEventInfo>("SmokeDetection", data).nPosition);
    };
    EXPECT_EQ(smoke(R"("Position":[1,2],"Postion":[4,5,6])"), (Ints{0, 0, 0}));
    EXPECT_EQ(smoke(R"("Postion":[4,5,6])"), (Ints{4, 5, 6}));
    const auto& faces =
        Got<FaceDetectionEventInfo>("FaceDetection", R"("Faces":[{},{"Angle":[1,2],"AngleRange":[[3,4],[5,6]]}])");
    EXPECT_EQ(First(3, faces.stuFaces[0].nAngle), (Ints{999, 999, 999}));
    EXPECT_EQ(First(3, faces.stuFaces[1].nAngle), (Ints{1, 2, 0}));
    EXPECT_EQ(faces.stuFaces[1].nAngleRange[1][0], 5);
    EXPECT_EQ(Got<VideoAbnormalDetectionEventInfo>("VideoAbnormalDetection", R"("Type":"blur")").emType, 9);
    const auto& motion = Got<VideoMotionEventInfo>("VideoMotion", R"("Id":[1,2,3],"RegionName":["a","b"])");
    EXPECT_EQ(motion.nRegionNum, 2);
    EXPECT_EQ(motion.stuRegions[1].nId, 2u);
    EXPECT_STREQ(motion.stuRegions[1].szName, "b");
    EXPECT_EQ(motion.stuRegions[2].nId, 0u);
    EXPECT_EQ(Got<LeftDetectionEventInfo>("LeftDetection", R"("PresetID":70000)").nPresetID, 4464);
    EXPECT_EQ(Got<TumbleDetectionEventInfo>("TumbleDetection", "").nSubType, -1);

    const char* paste =
        R"({"Code":"PasteDetection","EventHandler":{"RecordEnable":true},"Data":{"DetectRegion":[[1,2],[3],[5,6]]}})";
    ResultItem item;
    ASSERT_TRUE(CReqListenEvent::ParseEventItemText(paste, &item, nullptr, 0));
    const auto& pasted = *static_cast<PasteDetectionEventInfo*>(item.record.get());
    EXPECT_EQ(pasted.nDetectRegionNum, 2);
    EXPECT_EQ(pasted.stuDetectRegion[1].nX, 0);
    EXPECT_EQ(pasted.stuDetectRegion[2].nX, 5);
    EXPECT_EQ(pasted.stuEventHandler.dwActionMask, 0xFBu);
}

TEST(PeopleEvents, Crowds)
{
    EXPECT_EQ(Got<CrowdDetectionEventInfo>("CrowdDetection", R"("AlarmMask":6)").nAlarmMask, 2);
    const auto& faces = Got<FaceFeatureAbstractEventInfo>("FaceFeatureAbstract",
                                                          R"("Infos":[{"Errcode":30},{"Errcode":null},{"Errcode":7}])");
    EXPECT_EQ((Ints{faces.stuInfos[0].nErrcode, faces.stuInfos[1].nErrcode, faces.stuInfos[2].nErrcode}),
              (Ints{1, 0, 7}));
    EXPECT_EQ(Got<FaceRecognitionEventInfo>("FaceRecognition", R"("FaceBoxColor":{"Color":[1,2,3]})").stuColor.nRed, 0);
}

TEST(PeopleEvents, AtDoors)
{
    const auto access = [](const std::string& data) -> const AccessControlEventInfo& {
        return Got<AccessControlEventInfo>("AccessControl", data);
    };
    EXPECT_EQ(access("").bStatus, 1);
    EXPECT_EQ(access(R"("Status":0)").bStatus, 0);
    EXPECT_EQ(access(R"("CardType":9)").nCardType, -1);
    EXPECT_EQ(access(R"("CardType":19)").nCardType, 19);
    for (const auto& [sent, method] :
         {std::pair{0, 1}, {7, 8}, {8, 10}, {9, 11}, {10, 0}, {11, 12}, {16, 0}, {20, 21}, {-1, 0}})
        EXPECT_EQ(access(R"("Method":)" + std::to_string(sent)).emMethod, method) << sent;
    EXPECT_EQ(access("").emMethod, 0);
    EXPECT_EQ(access(R"("SnapURL":"a")").nNumbers, 1);
    EXPECT_EQ(access(R"("SnapURL":"a","Numbers":3)").nNumbers, 3);
    EXPECT_EQ(access(R"("ObjectProperties":{"HatInfo":{"HatColor":"Transparent"},"RedScarfResult":255})").emHatColor,
              -1);
    EXPECT_EQ(access(R"("ObjectProperties":{"HatInfo":{"HatColor":"White"},"RedScarfResult":255})").emHatColor, 1);
    EXPECT_EQ(access(R"("ObjectProperties":{"RedScarfResult":255})").nRedScarfResult, 255);
    EXPECT_EQ(access(R"("ObjectProperties":{"RedScarfResult":2})").nRedScarfResult, 3);
    EXPECT_EQ(access(R"("Mask":0)").emMask, 0);
    EXPECT_EQ(access(R"("Mask":1)").emMask, 2);
    EXPECT_EQ(access("").nHSJCInfoResult, 0);
    EXPECT_EQ(access(R"("HSJCInfo":{})").nHSJCInfoResult, -1);
    EXPECT_EQ(access("").nHSJCResult, -1);

    const auto& duress = Got<DuressEventInfo>("Duress", R"("UserID":"12345678901234567890")");
    EXPECT_STREQ(duress.szUserID, "12345678901");
    EXPECT_STREQ(duress.szUserIDEx, "12345678901234567890");
    const auto card = [](const char* data) {
        const auto& r = Got<AccessControlCardOperateEventInfo>("AccessControlCardOperate", data);
        return Ints{r.emResult, r.nErrorCode};
    };
    EXPECT_EQ(card(R"("ErrorCode":5)"), (Ints{2, 0}));
    EXPECT_EQ(card(R"("Result":0,"ErrorCode":5)"), (Ints{0, 5}));
    EXPECT_EQ(Got<WireLessDevLowPowerEventInfo>("WireLessDevLowPower", R"("LowPower":"TRUE")").emLowPower, 1);
    EXPECT_EQ(Got<WireLessDevLowPowerEventInfo>("WireLessDevLowPower", R"("LowPower":"?")").emLowPower, 2);
    EXPECT_EQ(Got<WireLessDevLowPowerEventInfo>("WireLessDevLowPower", "").emLowPower, 0);
    EXPECT_EQ(Got<LockStatusEventInfo>("LockStatus", R"("Status":"fakelocked")").emStatus, 4);
    EXPECT_EQ(Got<InviteEventInfo>("Invite", R"("RemoteDevice":{"ProtocolType":"Private"})").emProtocolType, 0);
    EXPECT_EQ(Got<BankCardInsertEventInfo>("BankCardInsert", "", "Pulse").nStartStop, -1);
    EXPECT_EQ(Got<RequestAppointmentInfoEventInfo>("RequestAppointmentInfo", R"("ProofType":0)").nProofType, 1u);
    EXPECT_EQ(Echo::KeysOf<AccessControlEventInfo>(),
              "Age AntigenInfo AntigenExpiresIn AntigenReportDate AntigenStatus AttendanceState BlockId CardName "
              "CardNo CardStatus CardType CheckOutCause CheckOutType CitizenIDNo CitizenName CompanionCards "
              "CompanyName DeviceID DynPWD ErrorCode FaceIndex HSJCInfo HSJCExpiresIn HSJCReportDate HSJCResult "
              "HSJCResult HealthGreenStatus LiftCaller LiftNo ManTemperatureInfo CurrentTemperature "
              "IsOverTemperature TempType TemperatureUnit Mask Method Note Numbers ObjectProperties HatInfo "
              "HatColor HatType RedScarfResult Password QRCode QRCodeEx QRCodeIsExpired QRCodeState QRCodeValidTo "
              "ReadCardState ReaderID RecNo SN Score Section SnapURL Status TempPassword TestItems TestResult "
              "ESDResult HandValue LeftFootValue RightFootValue TravelInfo PassingCity TravelCodeColor Type UserID "
              "UserType UserUniqueID VaccineInfo VaccinateDate VaccinateFlag VaccineName WorkClass");
}

TEST(PeopleEvents, Fingerprints)
{
    const auto print = [](const std::string& data, const std::string& binary) {
        ResultItem item;
        const std::string text = R"({"Code":"Fingerprint","Data":{"CollectResult":true,)" + data + "}}";
        EXPECT_TRUE(CReqListenEvent::ParseEventItemText(text, &item, binary.data(), int(binary.size())));
        const auto& r = *static_cast<FingerprintEventInfo*>(item.record.get());
        const char* first = reinterpret_cast<const char*>(r.pFingerprintData.get());
        return std::to_string(r.bCollectResult) + (first ? " " + std::string(first, 3) : "");
    };
    const std::string six = R"("FingerprintPacket":{"Length":2,"Count":3})";
    EXPECT_EQ(print(six + R"(,"FingerprintData":"YWJjZGVm")", ""), "1 abc");
    EXPECT_EQ(print(six + R"(,"FingerprintData":"YWJjZGVmYWJjZGVm")", ""), std::string("0 \0\0\0", 5));
    EXPECT_EQ(print(R"("FingerprintData":"YWJjZGVm")", ""), "1");
    EXPECT_EQ(print(six, "0123456789"), "1 012");
    EXPECT_EQ(print(six, "01234"), "0");
    EXPECT_EQ(print(R"("FingerprintPacket":{"Length":65536,"Count":65537},"FingerprintData":"YWJj")", ""), "0");
}

TEST(PeopleEvents, AlarmSystems)
{
    EXPECT_EQ(Got<POSManageEventInfo>("POSManage", R"("Type":"Modify")").emType, 2);
    const auto& fires =
        Got<FireWarningInfoEventInfo>("FireWarningInfo", R"("Info":[{},{"FireType":3},{"FireType":1},{},{}])");
    EXPECT_EQ(fires.nInfoNum, 4);
    EXPECT_EQ((Ints{fires.stuInfo[0].nFireType, fires.stuInfo[1].nFireType, fires.stuInfo[2].nFireType}),
              (Ints{-1, -1, 1}));
    EXPECT_EQ(Got<SensorAbnormalEventInfo>("SensorAbnormal", R"("SenseMethod":"?")").emSenseMethod, -1);
    const auto& polled = Got<PollingAlarmEventInfo>("PollingAlarm", R"("DeviceState":{"Card":2})");
    EXPECT_EQ((Ints{polled.nCard, polled.nVoice}), (Ints{2, -1}));
    const auto& sent =
        Got<ProfileAlarmTransmitEventInfo>("ProfileAlarmTransmit", R"("RealUTC":1719828000,"SenseMethod":5)");
    EXPECT_EQ(sent.emSenseMethod, 0);
    EXPECT_EQ(sent.bRealUTC2, 1);
    EXPECT_EQ(sent.stuRealUTC2.nYear, 2024);
    EXPECT_EQ(Got<ResidentAlarmEventInfo>("ResidentAlarm", "").nTriggerType, -1);
    EXPECT_EQ(Got<ModuleLostEventInfo>("ModuleLost", R"("Type":"rs-485","Addr":5)").emType, 2);
}
