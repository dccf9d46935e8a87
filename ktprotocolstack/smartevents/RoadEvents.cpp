/*
 * Ties the keys of road and parking events to the members of their records and offers these events
 * as one table. A row of kRows pairs an event name with a record type; the Fields overload for
 * that type names the keys, nested records and lists lead to further overloads, and Io carries the
 * values. Records built on TrafficEvent also pass through TrafficFields, and those built on
 * GroupedEvent through the overload of that base. The same description serves reading and writing,
 * so a step that only makes sense for reading has to ask Io first, as the mask conversion does.
 */
#include "ktprotocolstack/smartevents/RoadEvents.h"

#include "ktprotocolstack/base/RoadUserTypes.h"

namespace kt::smartevents {
namespace {

// Flags that travel as the bits of a number.
template <size_t N>
struct MaskBits
{
    // A reference to the array in the record, not a copy: what Convert stores here lands in the
    // record, even though the mask itself is passed as const. It must not outlive the record.
    BOOL (&bits)[N];
};
// Deduces N from the array, so MaskBits{r.bStraightLightMask} becomes MaskBits<3> and the length
// is not repeated at the call.
template <size_t N>
MaskBits(BOOL (&)[N]) -> MaskBits<N>;
// Packs the flags into one number, lets Io carry that number, and unpacks it again when reading. N
// must not exceed 32, because a shift by 32 or more on a uint32_t is undefined.
template <size_t N>
void Convert(Io& at, const MaskBits<N>& mask)
{
    // Packed before the direction is known, since writing needs the number. Any nonzero flag
    // counts as 1, and entry i becomes bit i: {1, 0, 1} gives 1 + 4 = 5.
    uint32_t all = 0;
    for (size_t i = 0; i < N; ++i) all |= uint32_t(mask.bits[i].value != 0) << i;
    // Sample gets each flag separately, not the packed number. all_of stops at the first flag for
    // which it returns false, and the number below is used then; only when it returns true for all
    // N flags is the work done here.
    if (std::ranges::all_of(mask.bits, [&](BOOL& bit) { return at.Sample(bit, 1, 1); })) return;
    Convert(at, all);
    // When writing, the loop does not run and the record stays as it is. When reading, bits from N
    // upwards are dropped: 13 is 1101 in binary, so with N = 3 the flags become 1, 0, 1 and bit 3
    // is lost. If Convert left the number alone, the flags come back as they were, with nonzero
    // values turned into 1. The shift binds tighter than the &, so no parentheses are needed.
    for (size_t i = 0; at.reads && i < N; ++i) mask.bits[i].value = all >> i & 1;
}

}  // namespace

void Fields(Io& io, DEV_EVENT_TRAFFIC_ROAD_BLOCK_INFO& r)
{
    // Only the box of the object is kept, so this goes one level down instead of converting a
    // whole KT_MSG_OBJECT.
    io.At("Object")("BoundingBox", r.stuBoundingBox);
    io("Lane", r.nLane).IfPresent("CommInfo", r.stuCommInfo);
}

void Fields(Io& io, DEV_EVENT_CAR_DRIVING_IN_OUT_INFO& r)
{
    io("DrivingDirection", r.nDrivingDirection)("GlobalScene", r.stuGlobalScene)("ParkingImage", r.stuParkingImage);
    io("ParkingNum", r.szParkingNum);
    // Handles what the record shares with the other traffic events. Leaving it out would still
    // compile, but the members from TrafficEvent would no longer be converted here.
    TrafficFields(io, r);
}

void Fields(Io& io, DEV_EVENT_TRAM_CAR_SECTIONS_DETECTION_INFO& r)
{
    io("RuleID", r.dwRuleID)("Class", r.emClass)("Sequence", r.nSequence);
    io("CarSections", r.dwCarSections)("SceneImage", r.stuSceneImage);
}

void Fields(Io& io, GasStationVehicle& r)
{
    io("Action", r.emAction)("ObjectID", r.dwObjectID);
    // The image is nested in the text but flat in the record: "Image" / "Offset" goes to
    // dwImageOffset and "Image" / "Length" to dwImageLength.
    io.At("Image")("Offset", r.dwImageOffset)("Length", r.dwImageLength);
    io("MainColor", r.stuMainColor)("Category", r.emCategory);
    io("FrameSequence", r.dwFrameSequence)("CarLogoIndex", r.dwCarLogoIndex)("SubBrand", r.dwSubBrand);
    io("BrandYear", r.dwBrandYear)("Confidence", r.dwConfidence)("BoundingBox", r.stuBoundingBox)("Text", r.szText);
    io("Speed", r.dwSpeed)("Direction", r.nDirection)("RegionName", r.szRegionName);
}

void Fields(Io& io, GasStationPlate& r)
{
    io("ObjectID", r.dwObjectID)("RelativeID", r.dwRelativeID);
    io.At("Image")("Offset", r.dwImageOffset)("Length", r.dwImageLength);
    io("Category", r.emCategory)("Color", r.emColor);
    io("Confidence", r.dwConfidence)("Country", r.szCountry)("Text", r.szText);
}

void Fields(Io& io, FuelDispenser& r)
{
    io("FuelingStartTime", r.dwFuelingStartTime)("FuelingEndTime", r.dwFuelingEndTime)("Money", r.dwMoney);
    io("Litre", r.dwLitre)("OilType", r.szOilType);
}

void Fields(Io& io, DEV_EVENT_GAS_STATION_VEHICLE_DETECTION_INFO& r)
{
    io("RuleID", r.dwRuleID)("Class", r.emClass).IfPresent("Plate", r.stuPlate);
    io("IsGlobalScene", r.bIsGlobalScene);
    // Depends on the line before: the flag must be converted first, or this would test an old
    // value. When it is 0, offset and length are not touched.
    if (r.bIsGlobalScene) io.At("GlobalScene")("Offset", r.dwGlobalSceneOffset)("Length", r.dwGlobalSceneLength);
    io("CarCandidate", List{r.nCarCandidateNum, r.stuCarCandidate})("FuelDispenser", r.stuFuelDispenser);
    io.At("OilGun")("OilGunColor", r.szOilGunColor);
    io.IfPresent("Vehicle", r.stuVehicle).IfPresent("TrafficCar", r.stuTrafficCar);
}

void Fields(Io& io, DEV_EVENT_CONGESTION_DETECTION_INFO& r)
{
    io("Class", r.emClass)("RuleID", r.dwRuleID)("PresetID", r.dwPresetID);
    io("PresetName", r.szPresetName)("AlarmMask", r.dwAlarmMask)("VehicleQuantity", r.dwVehicleQuantity);
    // Converted with List, while the airport event uses Points for its region. These are different
    // helpers, so do not exchange one for the other just because both arrays hold ShortPoint.
    io("QueueLength", r.dwQueueLength)("DetectRegion", List{r.nDetectRegionNum, r.stuDetectRegion});
}

void Fields(Io& io, SpaceUpdate& r)
{
    // -1 lies outside the bounds 0 to 2 and 0 to 5, so it cannot be mistaken for one of the listed
    // values, among which 0 is a real one.
    io("Type", Range{r.nType, 0, 2, -1})("Name", r.szName)("BeforeUpdateType", Range{r.nBeforeUpdateType, 0, 5, -1});
    io("AfterUpdateType", Range{r.nAfterUpdateType, 0, 5, -1});
}

void Fields(Io& io, DEV_EVENT_VEHICLE_LIMIT_DETECTION_INFO& r)
{
    io("Class", r.emClass)("RuleID", r.dwRuleID)("PresetID", r.dwPresetID);
    io("PresetName", r.szPresetName)("VehicleQuantity", r.dwVehicleQuantity);
    io("DetectRegion", List{r.nDetectRegionNum, r.stuDetectRegion})("SpaceType", Range{r.nSpaceType, 0, 5, -1});
    io("UpdateInfo", List{r.nUpdateInfoNum, r.stuUpdateInfo});
}

void Fields(Io& io, AirportVehicle& r)
{
    io("ObjectID", r.dwObjectID)("VehicleType", r.emVehicleType)("Rect", r.stuRect);
    io("Action", r.emAction);
}

void Fields(Io& io, DEV_EVENT_AIRPORT_VEHICLE_DETECT_INFO& r)
{
    io("RuleID", r.dwRuleID)("Sequence", r.dwSequence)("Class", r.emClass);
    io("DetectRegion", Points{r.nDetectRegionNum, r.stuDetectRegion})("SceneImage", r.stuSceneImage);
    io("VehicleObject", List{r.nVehicleObjectNum, r.stuVehicleObject});
}

void Fields(Io& io, DEV_EVENT_MAN_CAR_COEXISTENCE_INFO& r)
{
    io("RuleID", r.dwRuleID)("Sequence", r.dwSequence)("Class", r.emClass);
    io("SceneImage", r.stuSceneImage);
}

void Fields(Io& io, DEV_EVENT_PARKING_SPACE_STATUS_INFO& r)
{
    io("Source", r.nSource)("FrameSequence", r.nFrameSequence)("Mark", r.nMark);
    io("ParkingSpaceStatus", PlusOne{r.nParkingSpaceStatus})("ParkingNum", r.szParkingNum)("Text", r.szText);
    // Here the last argument of Range is 0, which is also within the bounds 0 to 2, so a 0 in
    // nCarDoorState does not by itself show that the device sent one. nWorkerNum is paired with
    // -1, which stays distinct from a count of 0 workers.
    io("CarDoorState", Range{r.nCarDoorState, 0, 2, 0})("WorkerNum", Default{r.nWorkerNum, -1});
    io("BoxcarDetectRegion", ListOf<Unchecked<ShortPoint>>(r.nBoxcarDetectRegionNum, r.stuBoxcarDetectRegion));
    io("LoadingRate", r.nLoadingRate)("UnLoadLength", r.nUnLoadLength);
    io("PersonIntrudeStatus", Range{r.nPersonIntrudeStatus, 0, 1, -1});
}

void Fields(Io& io, ParkingLotArea& r)
{
    io("Name", r.szName)("ID", r.nID)("ParkedNumber", r.dwParkedNumber);
    io("ChangeStatus", Range{r.nChangeStatus, 0, 2, -1});
}

void Fields(Io& io, ParkingAreaState& r)
{
    io("ID", r.nID)("Name", r.szName)("ParkedNumber", r.dwParkedNumber);
    io("ChangeStatus", Range{r.nChangeStatus, 0, 2, -1});
}

void Fields(Io& io, DEV_EVENT_PARKING_LOT_STATUS_DETECTION_INFO& r)
{
    io("Class", r.emClass)("RuleID", r.dwRuleID)("Sequence", r.dwSequence);
    io("ParkingStatus", List{r.nParkingStatusNum, r.stuParkingStatus})("SceneImage", r.stuSceneImage);
}

void Fields(Io& io, DEV_EVENT_PARKING_LIMIT_DETECTION_INFO& r)
{
    io("UTCMS", r.dwUTCMS)("Class", r.emClass)("RuleID", r.dwRuleID);
    io("Sequence", r.dwSequence)("ParkingStatus", List{r.nParkingStatusNum, r.stuParkingStatus});
}

void Fields(Io& io, DEV_EVENT_TRAFFIC_LIGHT_FAULT_INFO& r)
{
    // Keeps the nested place in a variable because several keys are taken from it. The keys with
    // "Mask" belong under "FaultStates", those with "FaultType" under "FaultType"; using the wrong
    // variable would look in the wrong object.
    Io faultStates = io.At("FaultStates");
    faultStates("StraightLightMask", MaskBits{r.bStraightLightMask});
    faultStates("TurnLeftLightMask", MaskBits{r.bTurnLeftLightMask});
    faultStates("TurnRightLightMask", MaskBits{r.bTurnRightLightMask})("U-TurnLightMask", MaskBits{r.bUTurnLightMask});
    Io faultType = io.At("FaultType");
    faultType("StraightLightFaultType", MaskBits{r.bStraightLightFaultType});
    faultType("TurnLeftLightFaultType", MaskBits{r.bTurnLeftLightFaultType});
    faultType("TurnRightLightFaultType", MaskBits{r.bTurnRightLightFaultType});
    faultType("U-TurnLightFaultType", MaskBits{r.bUTurnLightFaultType});
    io("DetectSource", Range{r.nDetectSource, 1, 2, 0});
    // The record holds only a pointer to this part, so it goes through OnHeap, unlike the road
    // block event, where the same type lies in the record.
    io.IfPresent("CommInfo", OnHeap{r.pstuCommInfo});
}

void Fields(Io& io, LaneIndicator& r)
{
    // The bounds start at 1 in all three members, which leaves 0 free as the value outside them.
    io("LightDirection", Range{r.nLightDirection, 1, 5, 0})("LightState", Range{r.nLightState, 1, 2, 0});
    io("FaultType", Range{r.nFaultType, 1, 4, 0});
}

void Fields(Io& io, DEV_EVENT_TRAFFIC_LANE_INDICATOR_FAULT_INFO& r)
{
    io("LaneIndicatorInfo", List{r.nLaneIndicatorInfoNum, r.stuLaneIndicatorInfo});
}

void Fields(Io& io, DEV_EVENT_ROAD_OBSTACLE_DETECTION_INFO& r)
{
    io("Class", r.emClass)("RuleID", r.dwRuleID);
}

void Fields(Io& io, ParkingAreaMode& r)
{
    io("Name", r.szName)("Count", r.dwCount)("SpaceType", Range{r.nSpaceType, 0, 5, -1})("RemainCnt", r.nRemainCnt);
}

void Fields(Io& io, ParkingSpaceMode& r)
{
    io("ParkNo", r.szParkNo)("SpaceType", Range{r.nSpaceType, 0, 5, -1})("Used", r.bUsed);
}

void Fields(Io& io, ParkingModeUpdate& r)
{
    // The keys are those of SpaceUpdate, but "Type" ends at 1 here and at 2 there, so the two
    // overloads cannot simply be merged.
    io("Type", Range{r.nType, 0, 1, -1})("Name", r.szName)("BeforeUpdateType", Range{r.nBeforeUpdateType, 0, 5, -1});
    io("AfterUpdateType", Range{r.nAfterUpdateType, 0, 5, -1});
}

void Fields(Io& io, DEV_EVENT_TRAFFIC_PARKING_STATISTICS_INFO& r)
{
    io("AreaModeInfo", List{r.nAreaModeInfoNum, r.stuAreaModeInfo});
    io("SpaceModeInfo", List{r.nSpaceModeInfoNum, r.stuSpaceModeInfo});
    io("StatisticsMode", r.emStatisticsMode);
    io("UpdateInfo", List{r.nUpdateInfoNum, r.stuUpdateInfo});
}

void Fields(Io& io, BlindSpotObject& r)
{
    io("LateralDistance", r.fLateralDistance);
    io("Object", r.stuObject);
}

void Fields(Io& io, DEV_EVENT_BLIND_SPOT_DETECTION_INFO& r)
{
    io("AlarmLevel", r.dwAlarmLevel)("ObjectInfo", List{r.nObjectInfoNum, r.stuObjectInfo});
    io.IfPresent("GPS", r.stuGPS)("TargetCount", r.nTargetCount);
}

void Fields(Io& io, DEV_EVENT_VEHICLE_PERIPHERAL_ALARM_INFO& r)
{
    io.IfPresent("GPS", r.stuGPS)("PeripheralType", r.emPeripheralType);
    io("AlarmType", Range{r.nAlarmType, 1, 7, 0})("Speed", r.dbSpeed)("Distance", r.dbDistance);
}

void Fields(Io& io, DEV_EVENT_EMERGENCY_INFO& r)
{
    io("ID", r.dwID)("GPS", r.stuGPS)("IMEI", r.szIMEI)("Distance", r.dwDistance)("PlateNumber", r.szPlateNumber);
    io("ReplyNumber", r.szReplyNumber)("ImageInfo", List{r.nImageInfoNum, r.stuImageInfo});
}

void Fields(Io& io, DEV_EVENT_TRAFFIC_ZEBRA_CROSSING_SPEEDY_INFO& r)
{
    io("TriggerType", Range{r.nTriggerType, 0, 2, -1});
    // The trigger type is not part of TrafficFields, so each traffic event that has one converts
    // it itself before the shared part.
    TrafficFields(io, r);
}

void Fields(Io& io, DEV_EVENT_TRAFFIC_LARGE_CAR_TURN_RIGHT_NO_STOP_INFO& r)
{
    io("TriggerType", Range{r.nTriggerType, 0, 2, -1}).IfPresent("Gps", r.stuGps);
    TrafficFields(io, r);
}

void Fields(Io& io, DEV_EVENT_TRAFFIC_SMALL_DISPLACEMENT_INFO& r)
{
    io("RuleID", r.dwRuleID)("TriggerType", Range{r.nTriggerType, 0, 2, -1});
    TrafficFields(io, r);
}

void Fields(Io& io, DEV_EVENT_TRAFFIC_OCCUPYING_THE_PATH_INFO& r)
{
    io("RuleID", r.dwRuleID);
    TrafficFields(io, r);
}

void Fields(Io& io, DEV_EVENT_TRAFFIC_QUEUE_OVERFLOW_INFO& r)
{
    // The cast selects the overload of the base. Without it, r would match this very function
    // again and the call would recurse without end.
    Fields(io, static_cast<GroupedEvent&>(r));
    io("Lane", r.nLane)("FrameSequence", r.nFrameSequence)("Sequence", r.nSequence)("QueueLength", r.fQueueLength);
    // Each object is paired with its own BOOL in the record. Keep the pairs together: a flag
    // passed with the wrong object would compile, since all three flags have the same type.
    io.IfPresent("Vehicle", Flagged{r.bVehicle, r.stuVehicle}).IfPresent("Object", Flagged{r.bObject, r.stuObject});
    io.IfPresent("NonMotor", Flagged{r.bNonMotor, r.stuNonMotor});
}

void Fields(Io& io, DEV_EVENT_TRAFFIC_QUEUE_TIMEOUT_INFO& r)
{
    // As in the overflow event, the cast keeps this from calling itself.
    Fields(io, static_cast<GroupedEvent&>(r));
    io("Lane", r.nLane)("FrameSequence", r.nFrameSequence)("Sequence", r.nSequence);
    io.IfPresent("Vehicle", Flagged{r.bVehicle, r.stuVehicle}).IfPresent("Object", Flagged{r.bObject, r.stuObject});
    io.IfPresent("NonMotor", Flagged{r.bNonMotor, r.stuNonMotor});
}

// The name in a row is what tells events apart when they share a type: road block and road
// construction are one struct, as are parking limit and status change, and overtaking and truck
// occupied. PlainEventOf is used for the structs that add no members and have no Fields overload
// of their own; once such a struct gains a member, it needs an overload and EventOf.
static constexpr EventRow kRows[] = {
    EventOf<DEV_EVENT_TRAFFIC_ROAD_BLOCK_INFO>("TrafficRoadBlock"),
    EventOf<DEV_EVENT_TRAFFIC_ROAD_CONSTRUCTION_INFO>("TrafficRoadConstruction"),
    EventOf<DEV_EVENT_CAR_DRIVING_IN_OUT_INFO>("CarDrivingInOut"),
    EventOf<DEV_EVENT_TRAM_CAR_SECTIONS_DETECTION_INFO>("TramCarSectionsDetection"),
    EventOf<DEV_EVENT_GAS_STATION_VEHICLE_DETECTION_INFO>("GasStationVehicleDetection"),
    EventOf<DEV_EVENT_CONGESTION_DETECTION_INFO>("CongestionDetection"),
    EventOf<DEV_EVENT_VEHICLE_LIMIT_DETECTION_INFO>("VehicleLimitDetection"),
    EventOf<DEV_EVENT_AIRPORT_VEHICLE_DETECT_INFO>("AirportVehicleDetect"),
    EventOf<DEV_EVENT_MAN_CAR_COEXISTENCE_INFO>("ManCarCoexistence"),
    EventOf<DEV_EVENT_PARKING_SPACE_STATUS_INFO>("ParkingSpaceStatus"),
    EventOf<DEV_EVENT_PARKING_LOT_STATUS_DETECTION_INFO>("ParkingLotStatusDetection"),
    EventOf<DEV_EVENT_PARKING_LIMIT_DETECTION_INFO>("ParkingLimitDetection"),
    EventOf<DEV_EVENT_PARKING_STATUS_CHANGE_DETECTION_INFO>("ParkingStatusChangeDetection"),
    EventOf<DEV_EVENT_TRAFFIC_LIGHT_FAULT_INFO>("TrafficLightFault"),
    EventOf<DEV_EVENT_TRAFFIC_LANE_INDICATOR_FAULT_INFO>("TrafficLaneIndicatorFault"),
    EventOf<DEV_EVENT_ROAD_OBSTACLE_DETECTION_INFO>("RoadObstacleDetection"),
    EventOf<DEV_EVENT_TRAFFIC_PARKING_STATISTICS_INFO>("TrafficParkingStatistics"),
    EventOf<DEV_EVENT_BLIND_SPOT_DETECTION_INFO>("BlindSpotDetection"),
    EventOf<DEV_EVENT_VEHICLE_PERIPHERAL_ALARM_INFO>("VehiclePeripheralAlarm"),
    EventOf<DEV_EVENT_EMERGENCY_INFO>("Emergency"),
    EventOf<DEV_EVENT_TRAFFIC_ZEBRA_CROSSING_SPEEDY_INFO>("TrafficZebraCrossingSpeedy"),
    EventOf<DEV_EVENT_TRAFFIC_LARGE_CAR_TURN_RIGHT_NO_STOP_INFO>("TrafficLargeCarTurnRightNoStop"),
    PlainEventOf<DEV_EVENT_TRAFFIC_OVERTAKE_ON_THE_RIGHT_INFO>("TrafficOvertakeOnTheRight"),
    PlainEventOf<DEV_EVENT_TRAFFIC_TRUCK_OCCUPIED_INFO>("TrafficTruckOccupied"),
    EventOf<DEV_EVENT_TRAFFIC_SMALL_DISPLACEMENT_INFO>("TrafficSmallDisplacement"),
    EventOf<DEV_EVENT_TRAFFIC_OCCUPYING_THE_PATH_INFO>("TrafficOccupyingThePath"),
    PlainEventOf<DEV_EVENT_TRAFFIC_RUN_A_STOP_SIGN_INFO>("TrafficRunAStopSign"),
    PlainEventOf<DEV_EVENT_TRAFFIC_VEHICLE_OVER_LOAD_INFO>("TrafficVehicleOverLoad"),
    PlainEventOf<DEV_EVENT_TRAFFIC_SPEED_DROP_SHARPLY_INFO>("TrafficSpeedDropSharply"),
    PlainEventOf<DEV_EVENT_TRAFFIC_SPEED_DIFF_PREWARNING_INFO>("TrafficSpeedDiffPrewarning"),
    EventOf<DEV_EVENT_TRAFFIC_QUEUE_OVERFLOW_INFO>("TrafficQueueOverflow"),
    EventOf<DEV_EVENT_TRAFFIC_QUEUE_TIMEOUT_INFO>("TrafficQueueTimeout"),
};
// Points at kRows without owning it. Both are initialized with constants, so the table is ready
// before any dynamic initializer runs.
const std::span<const EventRow> kRoadEvents = kRows;

}  // namespace kt::smartevents
