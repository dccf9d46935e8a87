// What no list can be seen to do from its keys alone.
#include "ktprotocolstack/smartevents/AccessEvents.h"
#include "ktprotocolstack/smartevents/BehaviourEvents.h"
#include "ktprotocolstack/smartevents/CrowdEvents.h"
#include "ktprotocolstack/smartevents/DeviceEvents.h"
#include "ktprotocolstack/smartevents/DriverEvents.h"
#include "ktprotocolstack/smartevents/FaceEvents.h"
#include "ktprotocolstack/smartevents/FeatureEvents.h"
#include "ktprotocolstack/smartevents/FireEvents.h"
#include "ktprotocolstack/smartevents/GateEvents.h"
#include "ktprotocolstack/smartevents/GoodsEvents.h"
#include "ktprotocolstack/smartevents/LaneEvents.h"
#include "ktprotocolstack/smartevents/ParkingEvents.h"
#include "ktprotocolstack/smartevents/PeopleEvents.h"
#include "ktprotocolstack/smartevents/RegionEvents.h"
#include "ktprotocolstack/smartevents/SensorEvents.h"
#include "ktprotocolstack/smartevents/TurnEvents.h"
#include "ktprotocolstack/smartevents/VideoEvents.h"
#include "tests/ktprotocolstack/smartevents/Decode.h"

namespace kt::smartevents {
namespace {

class SmartEventCases : public ::testing::Test, public Notified
{
};

TEST_F(SmartEventCases, Gates)
{
    const char* data = R"("Breaking":["overspeed","RunRedLight","?"],"SpeedLimit":[40,80],"SnapTimes":3,
        "Vehicle":{"Category":"0123456789012345678901234567890123456789"},
        "TrafficCar":{"UpperSpeedLimit":90,"CountInGroup":2,"PlateNumber":"A1","PlateColor":"Blue"})";
    auto& gate = Take<TrafficGateEventInfo>("TrafficGate", data);
    EXPECT_EQ(gate.dwBreaking, 0x14u);
    EXPECT_EQ(gate.stuSpeedLimit.nLower, 40);
    EXPECT_EQ(gate.stuSpeedLimit.nUpper, 90);
    EXPECT_EQ(gate.stuGroup.byCountInGroup, 2);
    EXPECT_EQ(group.byCountInGroup, 0);
    EXPECT_STREQ(gate.szVehicleSize, "0123456789012345678901234567890");
    EXPECT_EQ(gate.byDirection, 8);
    EXPECT_STREQ(gate.stuObject.szText, "A1");
    EXPECT_TRUE(gate.stuObject.bMainColor);

    data = R"("CarWayInfo":[{"SigInfo":[]},{"SigInfo":[null,{"Speed":50}]}])";
    auto& lanes = Take<TrafficSnapshotEventInfo>("TrafficSnapshot", data);
    EXPECT_EQ(lanes.byLaneNum, 1);
    EXPECT_EQ(lanes.stuLanes[0].byLane, 1);
    EXPECT_EQ(lanes.stuLanes[0].bySignalNum, 1);
    EXPECT_EQ(lanes.stuLanes[0].stuSignals[0].nSpeed, 50);
}

TEST_F(SmartEventCases, Access)
{
    const char* data = R"("Type":"entry","CardType":9,"Method":8,"SnapURL":"/a","Mask":2,"UserType":6,
        "CompanionCards":["1","2","3","4","5","6","7"],"CompanionNames":["a","b","c","d","e","f","g","h"],
        "ObjectProperties":{"HatInfo":{"HatColor":"Transparent"},"RedScarfResult":0},"CitizenIDMinzu":4,
        "ClassNumber":5,"CardName":"n")";
    auto& r = Take<AccessControlEventInfo>("AccessControl", data);
    EXPECT_EQ(r.emOpenDirection, 1);
    EXPECT_EQ(r.nStatus, 1);
    EXPECT_EQ(r.nCardType, -1);
    EXPECT_EQ(r.nMethod, 10);
    EXPECT_EQ(r.nNumbers, 1);
    EXPECT_EQ(r.nMask, 3);
    EXPECT_EQ(r.nUserType, -1);
    EXPECT_EQ(r.nCompanionCardsNum, 6);
    EXPECT_EQ(r.nCompanionNum, 8);
    EXPECT_STREQ(r.stuCompanions[6].szCard, "7");
    EXPECT_STREQ(r.stuCompanions[7].szName, "h");
    EXPECT_EQ(r.emHatColor, -1);
    EXPECT_EQ(r.nRedScarfResult, 1);
    EXPECT_EQ(r.dwCitizenIDEthnicity, 4u);
    EXPECT_FALSE(r.bClassNumberEx);  // is no text
    EXPECT_TRUE(r.bCardNameEx);

    data = R"("Sex":9,"Mask":2,"End":"Endless","CardTypeArray":[0,3],"CardNoArray":["1","2","3","4","5","6"])";
    auto& citizen = Take<CitizenPictureCompareEventInfo>("CitizenPictureCompare", data);
    EXPECT_EQ(citizen.emSex, 3);
    EXPECT_EQ(citizen.nMask, 3);
    EXPECT_EQ(citizen.nMethod, 1);
    EXPECT_TRUE(citizen.bEndless);
    EXPECT_EQ(citizen.nCardTypes[1], 4);
    EXPECT_EQ(citizen.pstuCardNoArray->nCardNoNum, 5);
    EXPECT_EQ(citizen.pstuFingerPrint->nFingerprintNum, 0);
}

TEST_F(SmartEventCases, Faces)
{
    const char* data = R"("DetectStatus":1,"Eye":2,"Mask":-1,"Attractive":101,"Age":"30","Feature":["Smile","?"],
        "Faces":[{"BoundingBox":[-5,0,10,20,1]}])";
    auto& found = Take<FaceDetectionEventInfo>("FaceDetection", data);
    EXPECT_EQ(found.nDetectStatus, 2);
    EXPECT_EQ(found.stuFace.nEye, 3);
    EXPECT_EQ(found.stuFace.nMask, 0);
    EXPECT_EQ(found.stuFace.nAttractive, -1);
    EXPECT_EQ(found.stuFace.nAge, -1);
    EXPECT_EQ(found.stuFace.emFeatures[0], 2);
    EXPECT_EQ(found.stuFace.nAngle[2], 999);
    EXPECT_EQ(found.stuFaces[0].stuBoundingBox.nLeft, -5);

    notice.nImageNum = 3;
    data = R"("DetectObject":0,"FaceAttributes":{"Mask":3,"Attractive":101,"Angle":5,"Glass":2},"FeatureVersion":"v")";
    auto& human = Take<HumanTraitEventInfo>("HumanTrait", data);
    EXPECT_EQ(human.nDetectObject, 1);
    EXPECT_EQ(human.stuFaceAttributes.nAttractive, 0);
    EXPECT_EQ(human.stuFaceAttributes.nAngle[0], 999);
    EXPECT_EQ(human.stuFaceAttributes.nGlass, 1);
    EXPECT_STREQ(human.szFeatureVersion, "v");
    EXPECT_EQ(human.nImageNum, 3);
    EXPECT_TRUE(human.pstuImages);
}

TEST_F(SmartEventCases, Regions)
{
    auto& fire =
        Take<SmokeDetectionEventInfo>("SmokeDetection", R"("Postion":[4,5,6],"SmokeColor":["White","?","Yellow"])");
    EXPECT_EQ(fire.stuPosition.nZoom, 6);
    EXPECT_EQ(fire.emSmokeColor[2], 4);
    EXPECT_EQ(fire.nTriggerType, -1);
    EXPECT_EQ(Take<SmokeDetectionEventInfo>("SmokeDetection", R"("Position":[1],"Postion":[4,5,6])").stuPosition.nZoom,
              0);
    auto& stay =
        Take<StayDetectionEventInfo>("StayDetection", R"("LinkInfo":{},"BoatObjects":[{"Boat":{"Direction":3}}])");
    EXPECT_EQ(stay.stuLinkInfo.stuLinkRealUTC.nYear, 1970);
    EXPECT_EQ(stay.nBoatObjectsNum, 1);
    EXPECT_EQ(Take<StayDetectionEventInfo>("StayDetection", "").stuLinkInfo.stuLinkRealUTC.nYear, 0);
    auto& tracks = Take<InRegionDetectionEventInfo>("InRegionDetection", R"("Tracks":[null,[[1,2],[3]]])");
    EXPECT_EQ(tracks.nTracksNum, 1);
    EXPECT_EQ(tracks.stuTracks[0].nPointNum, 1);
    auto& line = Take<QueueDetectionEventInfo>("QueueDetection", R"("DetectLine":[[1,2],[3,4],[5,6]])");
    EXPECT_EQ(line.stuDetectLine[0].nX, 0);
    EXPECT_EQ(Take<CrossFenceDetectionEventInfo>("CrossFenceDetection", R"("Direction":"righttoleft")").emDirection, 1);
    auto& crowd = Take<CrowdDetectionEventInfo>("CrowdDetection", R"("AlarmMask":6,"CrowdList":{"a":1})");
    EXPECT_EQ(crowd.dwAlarmMask, 2u);
    EXPECT_EQ(crowd.nCrowdListNum, 0);
    const char* windows = R"("WindowId":[1,2,3],"RegionName":["a"],"object":[{"VehicleID":9}])";
    auto& motion = Take<SmartMotionHumanEventInfo>("SmartMotionVehicle", windows);
    EXPECT_EQ(motion.nWindowNum, 1);
    EXPECT_EQ(motion.stuObject[0].dwObjectID, 9u);
    const char* phones = R"("Object":{"SerialUUID":"o"},"Objects":[{"SerialUUID":"a"},{"SerialUUID":"b"}])";
    auto& phone = Take<PhoneCallDetectEventInfo>("PhoneCallDetect", phones);
    EXPECT_EQ(phone.nSerialNum, 2);
    EXPECT_STREQ(phone.szSerialUUID[0], "a");
}

TEST_F(SmartEventCases, Traffic)
{
    auto& over = Take<TrafficOverSpeedEventInfo>("TrafficOverSpeed", R"("SpeedLimit":[60],"NonMotor":{})");
    EXPECT_EQ(over.stuSpeedLimit.nLower, 0);
    EXPECT_TRUE(over.bNonMotor);
    auto& jam = Take<TrafficJamEventInfo>("TrafficJam", R"("JamLenght":300,"JamRegionFlag":0)");
    EXPECT_EQ(jam.byJamLenght, 44);
    EXPECT_TRUE(jam.bHasJamRegionFlag);
    auto& parking =
        Take<TrafficParkingEventInfo>("TrafficParkingB", R"("TrafficCar":{"LaneType":"TidalLane"},"RuleID":7)");
    EXPECT_EQ(parking.stuTrafficCar.emLaneType, 7);
    EXPECT_EQ(parking.nRuleID, 7);
    auto& manual =
        Take<TrafficManualSnapEventInfo>("TrafficManualSnap", R"("ParkingInfo":[{}],"OpenStrobeState":"auto")");
    EXPECT_EQ(manual.stuParkingInfo[0].dwChannel, 0xFFFFFFFF);
    EXPECT_EQ(manual.emOpenStrobeState, 2);
    auto& ban = Take<TrafficBanEventInfo>("TrafficBan", R"("TriggerType":3)");
    EXPECT_EQ(ban.nTriggerType, -1);
    EXPECT_EQ(ban.stuStartParking.nYear, 1970);
    EXPECT_EQ(Take<TrafficQueueJumpEventInfo>("TrafficQueueJump", "").dwEventType, 1u);
    auto& near = Take<TrafficCarDistanceShortEventInfo>("TrafficCarDistanceShort", R"("EventType":2,"GroupID":5)");
    EXPECT_FALSE(near.bEventType[0]);
    EXPECT_TRUE(near.bEventType[1]);
    EXPECT_EQ(Take<PedestrianJunctionEventInfo>("PedestrianJunction", "").nGroupID, 5);
    auto& guide = Take<TrafficOverGuideLineEventInfo>("TrafficOverGuideLine", R"("TriggerType":0)");
    EXPECT_EQ(guide.nTriggerType, 1);
    EXPECT_EQ(guide.stuGroup.dwGroupID, 0u);  // a missing group is none, for those that follow too
    EXPECT_EQ(Take<PedestrianJunctionEventInfo>("PedestrianJunction", "").nGroupID, 0);
}

TEST_F(SmartEventCases, Devices)
{
    EXPECT_EQ(Take<LaneDepartureWarnningEventInfo>("LaneDepartureWarnning", R"("MediResult":{})")
                  .stuMediResult.nDepartureStatus,
              -1);
    EXPECT_EQ(Take<LaneDepartureWarnningEventInfo>("LaneDepartureWarnning", "").stuMediResult.nDepartureStatus, 0);
    EXPECT_EQ(Take<PassengerFlowAlarmEventInfo>("PassengerFlowAlarm", "").stuUTC.nYear, 1970);
    EXPECT_EQ(Take<HighSpeedEventInfo>("HighSpeed", "").stuGPS.emAntennasStatus, 0);
    EXPECT_EQ(Take<TrafficDriverChangeEventInfo>("TrafficDriverChange", "").stuGPS.emAntennasStatus, 2);
    auto& power = Take<VehicleACCEventInfo>("VehicleACC", R"("Status":"on","ConstantElectricStatus":0)");
    EXPECT_EQ(power.emStatus, 2);
    EXPECT_EQ(power.emConstantElectricStatus, 2);
    EXPECT_EQ(
        Take<VideoMotionEventInfo>("AlarmLocal", R"("SenseMethod":"?","DefenceAreaType":"Robbery")").emDefenceAreaType,
        15);
    EXPECT_EQ(Take<PowerSwitcherAlarmEventInfo>("PowerSwitcherAlarm", R"("SwitchOn":2147483647)").nSwitchOn, INT32_MIN);
    auto& profile = Take<ProfileAlarmTransmitEventInfo>("ProfileAlarmTransmit", R"("SenseMethod":"GasSensor")");
    EXPECT_EQ(profile.emSenseMethod, 2);
    EXPECT_EQ(Take<ConveyorBeltStatusEventInfo>("ConveyorBeltStatus", "").nStatusType, 2);
    EXPECT_EQ(Take<TrafficFccEventInfo>("TrafficFcc", R"("Type":"-50#")").emFuelType, 12);
    EXPECT_EQ(Take<VideoStaticEventInfo>("VideoStatic", R"("Mode":"OUTDOOR")").emMode, 2);
    EXPECT_FALSE(Take<LinkSDEventInfo>("LinkSD", "").pstuSrcInfo);
    EXPECT_TRUE(Take<LinkSDEventInfo>("LinkSD", R"("SrcInfo":{})").pstuSrcInfo);
    EXPECT_EQ(Take<POSExchangeEventInfo>("POSExchange", R"("ItemList":[{},{"Price":2.5}])").pstuItemList[1].dbPrice,
              2.5);
}

}  // namespace
}  // namespace kt::smartevents
