#include "ktprotocolstack/events/RoadEvents.h"

#include "ktprotocolstack/events/EventRows.h"
#include "ktprotocolstack/events/JunctionEvents.h"
#include "ktprotocolstack/events/SignalEvents.h"
#include "ktprotocolstack/events/TrafficFlowEvents.h"
#include "ktprotocolstack/events/TransitEvents.h"
#include "ktprotocolstack/events/VehicleEvents.h"
#include "tests/ktprotocolstack/events/Decode.h"

using namespace kt;
using namespace kt::events;

TEST(RoadEvents, FlowOnLanes)
{
    const auto& flow = Got<TrafficFlowStatEventInfo>("TrafficFlowStat", R"("PTS":12.9,"FlowStates":[
        {"Lane":1,"OverflowState":5,"CustomFlowAttribute":3,"DrivingDirection":["Approach","East"],
         "DetailInfo":{"Direction":["straight","?","U-Turn"],"TotalStopNum":4,"QueueEnd":[7]}},
        null,
        {"Lane":3,"CustomFlowAttribute":2,"DrivingDirection":["Leave","East","West"],
         "DetailInfo":{"TotalStopNum":4,"QueueEnd":[7,8,9],"Occupyheadcoil":5,"Rank":"Trunk"}},
        {},{},{},{},{},{},{}])");
    EXPECT_EQ(flow.nPTS, 12);
    EXPECT_EQ(flow.nFlowStatesNum, 8);
    const auto &first = flow.stuFlowStates[0], &third = flow.stuFlowStates[2];
    EXPECT_EQ(first.nOverflowState, 6);
    EXPECT_EQ(first.nCustomFlowAttribute, 0);
    EXPECT_EQ(first.stuDrivingDirection.emDirection, 1);
    EXPECT_STREQ(first.stuDrivingDirection.szFrom, "East");
    EXPECT_EQ(First(4, first.byDirection), (Ints{3, 0, 4, 0}));
    EXPECT_EQ(first.byDirectionNum, 3);
    EXPECT_EQ(first.nTotalStopNum, 0u);  // the directions broke off
    EXPECT_EQ(third.nTotalStopNum, 4u);
    EXPECT_EQ(third.stuQueueEnd.nY, 8);
    EXPECT_EQ(third.bOccupyheadcoil, 1);
    EXPECT_EQ(third.emRank, 2);
    EXPECT_EQ(flow.stuFlowStates[1].nLane, 0);
    EXPECT_EQ(Got<TrafficFlowQueueInfoEventInfo>(
                  "TrafficFlowQueueInfo", R"("FlowQueueInfo":{"QueueInfo":[{"OverflowState":1},{"OverflowState":5}]})")
                  .stuQueueInfo[0]
                  .emOverflowState,
              2);
    const auto& coils = Got<TrafficXinKongEventInfo>(
        "TrafficXinKong", R"("LaneInfo":[{"Coils":[[{"CarType":36},{"CarType":35,"Direction":0},{}]]}])");
    EXPECT_EQ(coils.stuLaneInfo[0].stuCoils[0][0].nCarType, 0);
    EXPECT_EQ(coils.stuLaneInfo[0].stuCoils[0][1].nCarType, 35);
    EXPECT_EQ(coils.stuLaneInfo[0].stuCoils[0][1].nDirection, 1);
    EXPECT_EQ(Got<RadarRegionDetectionEventInfo>("RadarRegionDetection", R"("AlarmLevel":"Alarm")").emAlarmLevel, 2);
}

TEST(RoadEvents, Signals)
{
    EXPECT_EQ(Got<RtscPhaseRuningEventInfo>("RtscPhaseRuning", R"("runMode":250)").emRunMode, 2);
    EXPECT_EQ(Got<RtscPhaseRuningEventInfo>("RtscPhaseRuning", R"("runMode":244)").emRunMode, 0);
    const char* running = R"("UTC":1719828000,"Longitude":[1,2,3,4,5],"Latitude":[],"LampState":{"EnterInfo":[
        {"LampInfo":[{"LampColor":[1,2,3,4,5,6]}]}]},"CurStepInfo":{"StepInfo":[{"LampInfo":[{"Type":16},{"Type":15}]}]})";
    const auto& all = Got<RtscRunningInfoExEventInfo>("RtscRunningInfo", running);
    EXPECT_EQ(all.stuPlace.nLongitudeNum, 3);
    EXPECT_EQ(all.stuPlace.nLatitudeNum, 0);
    EXPECT_EQ(all.stuPlace.nAction, Start);
    EXPECT_EQ(all.stuUTC.nYear, 2024);
    EXPECT_EQ(all.stuEnterInfo[0].stuLampInfo[0].nLampColorNum, 4);
    EXPECT_EQ(all.stuCurStepInfo.stuStepInfo[0].stuLampInfo[0].nType, 0);
    EXPECT_EQ(all.stuCurStepInfo.stuStepInfo[0].stuLampInfo[1].nType, 15);
    SetEventRecordFormat({12, 0x5003, 1});
    EXPECT_EQ(Got<RtscRunningInfoEventInfo>("RtscRunningInfo", running).stuEnterInfo[0].stuLampInfo[0].nLampColor[3],
              4);
    SetEventRecordFormat({12, 0x5003, 0});
}

TEST(RoadEvents, Junction)
{
    const auto& passed = Got<TrafficJunctionEventInfo>("TrafficJunction", R"("GroupID":5,"CountInGroup":2,
        "Breaking":["runredlight","Overline","U-Turn",null],"RedLightUTCMS":7,"TriggerType":true,"TrackStatus":5,
        "Object":{"Text":"old"},"TrafficCar":{"GroupID":7,"PlateNumber":"A 1","PlateColor":"Blue","PlateType":"Normal"},
        "CardInfo":[{"CardNumber":"1"},{}],"MainSeat":"WithoutSafeBelt","OpenStrobeState":"manual","NonMotor":{})");
    EXPECT_EQ(passed.dwBreaking, 0x41u);
    EXPECT_EQ(passed.stuRedLightUTC.nMillisecond, 7);
    EXPECT_EQ(passed.stuRedLightUTC.nYear, 0);
    EXPECT_EQ(passed.stuGroup.dwGroupID, 7u);
    EXPECT_EQ(passed.stuGroup.byCountInGroup, 2);
    EXPECT_STREQ(passed.stuObject.szText, "A 1");
    EXPECT_STREQ(passed.stuObject.szCategory, "Normal");
    EXPECT_EQ(passed.stuObject.bMainColor, 1);
    EXPECT_EQ(passed.nTriggerType, 0);
    EXPECT_EQ(passed.emTrackStatus, 0);
    EXPECT_EQ(passed.byCardInfoNum, 2);
    EXPECT_EQ(passed.emMainSeat, 2);
    EXPECT_EQ(passed.emOpenStrobeState, 3);
    EXPECT_EQ(passed.bNonMotor, 1);
    EXPECT_EQ(passed.stuNonMotorFeature.bValid, 0);
}

TEST(RoadEvents, CommonInformation)
{
    smartevents::EventCommInfo info{};
    EXPECT_EQ(smartevents::ParseEventCommInfo(Parse(R"({"NTPCheckTime":"DISABLE","Drivers":[{},{}],
        "Seat":[{"Type":"slave","Status":["NotSmoking","calling","?"]}],"ExhaustPara":{"CO":1500,"Temperature":-2500},
        "OriginalPictures":[{"IndexInData":3},{},{},{},{},{},{}],"ExtraPlates":[{"Area":[1,2,3],"Color":"blue"}],
        "RFIDEleTagInfo":{"CardID":"12345678901234567890"},"StandardVehicleType":"SUV-MPV"})"),
                                              &info),
              1);
    EXPECT_EQ(info.emNTPCheckTime, 1);
    EXPECT_EQ(info.nDriversNum, 2);
    EXPECT_EQ(info.stuSeats[0].bUsed, 1);
    EXPECT_EQ(info.stuSeats[0].emType, 2);
    EXPECT_EQ(info.stuSeats[0].stuStatus.bySmoking, 2);
    EXPECT_EQ(info.stuSeats[0].stuStatus.byCalling, 1);
    EXPECT_EQ(info.stuSeats[1].bUsed, 0);
    EXPECT_FLOAT_EQ(info.fCO, 1.5f);
    EXPECT_FLOAT_EQ(info.fTemperature, -2.5f);
    EXPECT_EQ(info.nOriginalPicturesNum, 6);
    EXPECT_EQ(info.stuOriginalPictures[0].nIndexInData, 3);
    EXPECT_EQ(info.stuOriginalPictures[1].nIndexInData, -1);
    EXPECT_EQ(info.stuBinarizedPlate.nIndexInData, -1);
    EXPECT_EQ(info.stuExtraPlates[0].stuArea.nLeft, 0);
    EXPECT_EQ(info.stuExtraPlates[0].emColor, 1);
    EXPECT_EQ(strlen(info.stuRFIDEleTagInfo.szCardID), 14u);
    EXPECT_EQ(info.emStandardVehicleType, 25);
}

TEST(RoadEvents, LightsAndParking)
{
    const auto& lights = Got<TrafficLightStateEventInfo>(
        "TrafficLightState", R"("LightSource":2,"LightStates":[{"StraightLightState":1,"TurnLeftLightState":5}])");
    EXPECT_EQ(lights.emLightSource, 3);
    EXPECT_EQ(lights.stuLightStates[0].emStraight, 2);
    EXPECT_EQ(lights.stuLightStates[0].emTurnLeft, 0);
    EXPECT_EQ(Got<TrafficLightStateEventInfo>("TrafficLightState", R"("LightSource":-1)").emLightSource, 0);
    const auto& fault =
        Got<TrafficLightFaultEventInfo>("TrafficLightFault", R"("FaultStates":{"StraightLightMask":5})");
    EXPECT_EQ(First(3, fault.stuStraight.bFaults), (Ints{1, 0, 1}));

    const auto& city =
        Got<CityMotorParkingEventInfo>("CityMotorParking", R"("DetectRegion":[[1,2],[3],[4,5]],"PtzPosition":[1,2])");
    EXPECT_EQ(city.nDetectRegionNum, 2);
    EXPECT_EQ(city.stuDetectRegion[1].nX, 4);
    EXPECT_EQ(city.bPtzPosition, 0);
    EXPECT_EQ(city.nStatus, 1u);
    EXPECT_EQ(
        Got<ParkingLotStatusDetectionEventInfo>("ParkingLotStatusDetection", R"("ParkingStatus":[{"ChangeStatus":3}])")
            .stuParkingStatus[0]
            .nChangeStatus,
        -1);
    const auto& full = Got<ParkingOverloadEventInfo>(
        "ParkingOverload", R"("ParkingCapacity":3,"ParkingInfo":[{},{"PlateNumber":["1","2"]},{},{"ParkingNo":"4"}])");
    EXPECT_EQ(full.nParkingCapacity, 3);
    EXPECT_EQ(full.stuParkingInfo[1].nPlateNumberNum, 2);
    EXPECT_STREQ(full.stuParkingInfo[3].szParkingNo, "");
    EXPECT_EQ(Got<ParkingOverloadEventInfo>("ParkingOverload", R"("ParkingCapacity":4294967295)").nParkingCapacity, 64);
    const auto& fast = Got<TrafficOverSpeedEventInfo>("TrafficOverSpeed", R"("SpeedLimit":[60,120])");
    EXPECT_EQ(fast.stuSpeedLimit.nUpper, 120);
    EXPECT_EQ(fast.stuSpeedLimit.nLower, 60);
    const auto& lane = Got<TrafficFlowInfoEventInfo>("TrafficFlowInfo", R"("Name":"n","UTC":1719828000,"EventID":4)");
    EXPECT_STREQ(lane.stuHeader.szName, "n");
    EXPECT_EQ(lane.stuHeader.stuUTC.nYear, 2024);
    EXPECT_EQ(lane.stuHeader.nChannelID, -1);
    EXPECT_EQ(lane.stuHeader.dwEventID, 4u);
    const auto& suspect = Got<TrafficSuspiciousCarEventInfo>(
        "TrafficSuspiciousCar", R"("CarInfo":{"ControlledType":"FocalCar","Location":3})", "Pulse");
    EXPECT_EQ(suspect.stuCarInfo.dwSize, sizeof(records::TrafficListRecord));
    EXPECT_EQ(suspect.stuCarInfo.emControlledType, 8);
    EXPECT_EQ(suspect.stuCarInfo.nLocation, 3u);
    EXPECT_EQ(suspect.nPulse, 2);
    EXPECT_EQ(Got<RadarHighSpeedEventInfo>("RadarHighSpeed", R"("UTC":5,"UTCMS":6)").stuDataUTC.nMillisecond, 0);
}

TEST(RoadEvents, Vehicles)
{
    EXPECT_EQ(Got<VehicleStateEventInfo>("VehicleState", "").nCurrentGear, 0xFFFFFFFF);
    EXPECT_TRUE(Got<LowSpeedEventInfo>("LowSpeed", "").pstuGPS);
    EXPECT_EQ(Got<LowSpeedEventInfo>("LowSpeed", R"("GPS":{"Speed":5})").pstuGPS->dbSpeed, 5);
    const auto& radar = Got<VehicleInOutEventInfo>(
        "VehicleInOut", R"("ObjectList":[{"SensorType":7,"Category":"Non-Motor","ObjectInVideoLane":0,
                           "CarBoundingBox":[1,2,3],"Extra":{"Direction":"U-Turn"}},{"ObjectInVideoLane":-1}],
                           "FlowPackets":[{"State":3,"OccupyHeadCoil":2},{},{},{},{},{},{},{},{},{},{},{}])");
    ASSERT_EQ(radar.nObjectListNum, 2);
    EXPECT_EQ(radar.pstuObjectList[0].nSensorType, 0);
    EXPECT_EQ(radar.pstuObjectList[0].emCategory, 56);
    EXPECT_EQ(radar.pstuObjectList[0].nObjectInVideoLane, 1);
    EXPECT_EQ(radar.pstuObjectList[1].nObjectInVideoLane, 0);
    EXPECT_EQ(radar.pstuObjectList[0].emDirection, 4);
    EXPECT_EQ(radar.pstuObjectList[0].stuCarBoundingBox.nLeft, 0);
    EXPECT_EQ(radar.nFlowPacketsNum, 8);
    EXPECT_EQ(radar.stuFlowPackets[0].nOccupyHeadCoil, -1);
    EXPECT_FALSE(Got<VehicleInOutEventInfo>("VehicleInOut", R"("ObjectList":[])").pstuObjectList);

    EXPECT_EQ(Got<VideoLossEventInfo>("VideoLoss", R"("ViFormat":3)").nViFormat, -1);
    EXPECT_EQ(Got<PassengerCardCheckEventInfo>("PassengerCardCheck", R"("UTCMS":5)").stuDataUTC.nMillisecond, 0);
    EXPECT_EQ(Got<PoliceCheckEventInfo>("PoliceCheck", R"("Type":"Signout")").dwSize, 1928u);
    EXPECT_EQ(Got<GPSStatusEventInfo>("GPSStatus", R"("Speed":5)").stuGPS.dbSpeed, 5);
    const auto& engine = Got<VehicleACCEventInfo>("VehicleACC", R"("Status":1,"ConstantElectricStatus":"On")");
    EXPECT_EQ(engine.emStatus, 2);
    EXPECT_EQ(engine.emConstantElectricStatus, 1);
    EXPECT_EQ(Got<VehicleACCEventInfo>("VehicleACC", "").emStatus, 0);
    const auto& standing = Got<VehicleStandingOverTimeEventInfo>("VehicleStandingOverTime", R"("Time":"2024-7-1")");
    EXPECT_EQ(standing.stuTime, (DateTime{2024, 7, 1, 0, 0, 0}));
}

TEST(RoadEvents, Transit)
{
    EXPECT_EQ(Got<SubWayPECESwitchEventInfo>("SubWayPECESwitch", R"("State":"open")", "State").emState, -1);
    EXPECT_EQ(Got<SubWayPECESwitchEventInfo>("SubWayPECESwitch", R"("State":"Open")", "State").bNotStarted, 1);
    const auto& fence =
        Got<EnclosureEventInfo>("EnclosureEvent", R"("Type":"ForbidDrive","Action":["Overspeed","?"],"GPS":{})");
    EXPECT_EQ(fence.nEnclosureNum, 1);
    EXPECT_EQ(fence.emType, 3);
    EXPECT_EQ(First(2, fence.emDataAction), (Ints{3, 0}));
    EXPECT_TRUE(fence.pstuGPS);
    EXPECT_FALSE(Got<EnclosureEventInfo>("EnclosureEvent", "").pstuGPS);
    EXPECT_EQ(Got<MissionConfirmEventInfo>("MissionConfirm", R"("Action":true)").emDataAction, 0);
    EXPECT_EQ(Got<MissionConfirmEventInfo>("MissionConfirm", R"("Action":"Yes")").emDataAction, 1);
}
