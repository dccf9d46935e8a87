// Roads and parking lots: what blocks or crowds them, which vehicles come, wait and refuel.
#pragma once

#include "ktprotocolstack/base/Names.h"
#include "ktprotocolstack/base/RoadUserTypes.h"
#include "ktprotocolstack/smartevents/GateEvents.h"
#include "ktprotocolstack/smartevents/TrafficEvent.h"

namespace kt::smartevents {

// Road construction uses this type too, through the alias below. A member added here therefore
// appears in both events, and no overload can tell them apart.
struct DEV_EVENT_TRAFFIC_ROAD_BLOCK_INFO : SmartEvent, WithUnsignedGroup
{
    Rect stuBoundingBox;
    int32_t nLane;
    EventCommInfo stuCommInfo;
};
void Fields(Io& io, DEV_EVENT_TRAFFIC_ROAD_BLOCK_INFO& r);
using DEV_EVENT_TRAFFIC_ROAD_CONSTRUCTION_INFO = DEV_EVENT_TRAFFIC_ROAD_BLOCK_INFO;

// Fields converts the members below and leaves those of TrafficEvent to TrafficFields.
struct DEV_EVENT_CAR_DRIVING_IN_OUT_INFO : TrafficEvent, WithUnsignedGroup
{
    int32_t nDrivingDirection;
    ImageInfo stuGlobalScene;
    ImageInfo stuParkingImage;
    char szParkingNum[32];
};
void Fields(Io& io, DEV_EVENT_CAR_DRIVING_IN_OUT_INFO& r);

struct DEV_EVENT_TRAM_CAR_SECTIONS_DETECTION_INFO : SmartEvent
{
    uint32_t dwRuleID;
    SceneClass emClass;
    int32_t nSequence;
    uint32_t dwCarSections;
    ImageBlock stuSceneImage;
};
void Fields(Io& io, DEV_EVENT_TRAM_CAR_SECTIONS_DETECTION_INFO& r);

// Positions matter: "Appear" has index 1, "Stay" 3. Add new names at the end so that the others
// keep their index.
inline constexpr const char* kStationVehicleActions[] = {"", "Appear", "Disappear", "Stay"};
using StationVehicleAction = Named<kStationVehicleActions>;

struct GasStationVehicle
{
    StationVehicleAction emAction;
    uint32_t dwObjectID;
    // Offset and length come from a nested "Image" object in the text and belong together: one is
    // of no use without the other.
    uint32_t dwImageOffset;
    uint32_t dwImageLength;
    Color stuMainColor;
    RoadUserType emCategory;
    uint32_t dwFrameSequence;
    uint32_t dwCarLogoIndex;
    uint32_t dwSubBrand;
    uint32_t dwBrandYear;
    uint32_t dwConfidence;
    Rect stuBoundingBox;
    char szText[128];
    uint32_t dwSpeed;
    int32_t nDirection;
    char szRegionName[64];
};
void Fields(Io& io, GasStationVehicle& r);

struct GasStationPlate
{
    uint32_t dwObjectID;
    uint32_t dwRelativeID;
    uint32_t dwImageOffset;
    uint32_t dwImageLength;
    PlateType emCategory;
    PlateColor emColor;
    uint32_t dwConfidence;
    // Room for two characters and the terminating 0.
    char szCountry[3];
    char szText[128];
};
void Fields(Io& io, GasStationPlate& r);

struct FuelDispenser
{
    uint32_t dwFuelingStartTime;
    uint32_t dwFuelingEndTime;
    uint32_t dwMoney;
    uint32_t dwLitre;
    // Holds at most seven characters if a terminating 0 is to follow.
    char szOilType[8];
};
void Fields(Io& io, FuelDispenser& r);

struct DEV_EVENT_GAS_STATION_VEHICLE_DETECTION_INFO : SmartEvent
{
    uint32_t dwRuleID;
    SceneClass emClass;
    GasStationVehicle stuVehicle;
    GasStationPlate stuPlate;
    // Decides whether the next two members are converted at all. When it is 0, they keep what they
    // held, so look at this flag before using them.
    BOOL bIsGlobalScene;
    uint32_t dwGlobalSceneOffset;
    uint32_t dwGlobalSceneLength;
    int32_t nCarCandidateNum;
    CarCandidate stuCarCandidate[50];
    FuelDispenser stuFuelDispenser;
    TrafficCarInfo stuTrafficCar;
    char szOilGunColor[32];
};
void Fields(Io& io, DEV_EVENT_GAS_STATION_VEHICLE_DETECTION_INFO& r);

struct DEV_EVENT_CONGESTION_DETECTION_INFO : SmartEvent, WithUnsignedGroup
{
    SceneClass emClass;
    uint32_t dwRuleID;
    uint32_t dwPresetID;
    char szPresetName[64];
    uint32_t dwAlarmMask;
    uint32_t dwVehicleQuantity;
    uint32_t dwQueueLength;
    int32_t nDetectRegionNum;
    // Up to 32 points here and in the vehicle limit event, against 20 in the airport event; code
    // shared between them must take the length from the array.
    ShortPoint stuDetectRegion[32];
};
void Fields(Io& io, DEV_EVENT_CONGESTION_DETECTION_INFO& r);

struct SpaceUpdate
{
    int32_t nType;
    char szName[32];
    int32_t nBeforeUpdateType;
    int32_t nAfterUpdateType;
};
void Fields(Io& io, SpaceUpdate& r);

struct DEV_EVENT_VEHICLE_LIMIT_DETECTION_INFO : SmartEvent, WithUnsignedGroup
{
    SceneClass emClass;
    uint32_t dwRuleID;
    uint32_t dwPresetID;
    char szPresetName[64];
    uint32_t dwVehicleQuantity;
    int32_t nDetectRegionNum;
    ShortPoint stuDetectRegion[32];
    // Bounds 0 to 5, with -1 as the value outside them, as for nSpaceType in ParkingAreaMode and
    // ParkingSpaceMode. Since 0 is a listed value, a zeroed record does not read as "unknown".
    int32_t nSpaceType;
    int32_t nUpdateInfoNum;
    SpaceUpdate stuUpdateInfo[20];
};
void Fields(Io& io, DEV_EVENT_VEHICLE_LIMIT_DETECTION_INFO& r);

inline constexpr const char* kAirportVehicleTypes[] = {"", "Tanker", "ConveyorCar", "TrailerCar"};
using AirportVehicleType = Named<kAirportVehicleTypes>;

// Positions matter here as well: "EnterRegion" has index 1, "StartWork" 3 and "OverRefuel" 6.
// Inserting a name in the middle would shift all those behind it.
inline constexpr const char* kAirportVehicleActions[] = {"",         "EnterRegion", "LeaveRegion", "StartWork",
                                                         "OverWork", "StartRefuel", "OverRefuel"};
using AirportVehicleAction = Named<kAirportVehicleActions>;

struct AirportVehicle
{
    uint32_t dwObjectID;
    AirportVehicleType emVehicleType;
    Rect stuRect;
    AirportVehicleAction emAction;
};
void Fields(Io& io, AirportVehicle& r);

struct DEV_EVENT_AIRPORT_VEHICLE_DETECT_INFO : SmartEvent
{
    uint32_t dwRuleID;
    uint32_t dwSequence;
    SceneClass emClass;
    int32_t nDetectRegionNum;
    ShortPoint stuDetectRegion[20];
    ImageInfo stuSceneImage;
    int32_t nVehicleObjectNum;
    AirportVehicle stuVehicleObject[16];
};
void Fields(Io& io, DEV_EVENT_AIRPORT_VEHICLE_DETECT_INFO& r);

struct DEV_EVENT_MAN_CAR_COEXISTENCE_INFO : SmartEvent
{
    uint32_t dwRuleID;
    uint32_t dwSequence;
    SceneClass emClass;
    ImageBlock stuSceneImage;
};
void Fields(Io& io, DEV_EVENT_MAN_CAR_COEXISTENCE_INFO& r);

struct DEV_EVENT_PARKING_SPACE_STATUS_INFO : SmartEvent, WithUnsignedGroup
{
    int32_t nSource;
    int32_t nFrameSequence;
    int32_t nMark;
    int32_t nParkingSpaceStatus;
    char szParkingNum[32];
    char szText[32];
    // Its bounds are 0 to 2 with 0 as the last argument of Range, so unlike nPersonIntrudeStatus,
    // which has -1, it offers no separate value for "not given".
    int32_t nCarDoorState;
    // Paired with -1 in Fields, so test for a negative value before using it as a count.
    int32_t nWorkerNum;
    ShortPoint stuBoxcarDetectRegion[4];
    int32_t nBoxcarDetectRegionNum;
    int32_t nLoadingRate;
    int32_t nUnLoadLength;
    int32_t nPersonIntrudeStatus;
};
void Fields(Io& io, DEV_EVENT_PARKING_SPACE_STATUS_INFO& r);

struct ParkingLotArea
{
    char szName[32];
    int32_t nID;
    uint32_t dwParkedNumber;
    int32_t nChangeStatus;
};
void Fields(Io& io, ParkingLotArea& r);

// Has the members of ParkingLotArea in another order: nID lies at offset 0 and szName at 4, while
// there szName lies at 0 and nID at 32. Both structs take 44 bytes, so copying one over the other
// as raw memory would go unnoticed and mix up the two members. Copy member by member.
struct ParkingAreaState
{
    int32_t nID;
    char szName[32];
    uint32_t dwParkedNumber;
    int32_t nChangeStatus;
};
void Fields(Io& io, ParkingAreaState& r);

struct DEV_EVENT_PARKING_LOT_STATUS_DETECTION_INFO : SmartEvent
{
    SceneClass emClass;
    uint32_t dwRuleID;
    uint32_t dwSequence;
    int32_t nParkingStatusNum;
    ParkingLotArea stuParkingStatus[100];
    ImageInfo stuSceneImage;
};
void Fields(Io& io, DEV_EVENT_PARKING_LOT_STATUS_DETECTION_INFO& r);

// The alias below makes this the record of the status change event too, so both have the same
// members and the same Fields.
struct DEV_EVENT_PARKING_LIMIT_DETECTION_INFO : SmartEvent
{
    uint32_t dwUTCMS;
    // SceneClassEx, where the other events in this header have SceneClass; the two are separate
    // types, so do not assign one to the other without looking at their values.
    SceneClassEx emClass;
    uint32_t dwRuleID;
    uint32_t dwSequence;
    ParkingAreaState stuParkingStatus[100];
    int32_t nParkingStatusNum;
};
void Fields(Io& io, DEV_EVENT_PARKING_LIMIT_DETECTION_INFO& r);
using DEV_EVENT_PARKING_STATUS_CHANGE_DETECTION_INFO = DEV_EVENT_PARKING_LIMIT_DETECTION_INFO;

struct DEV_EVENT_TRAFFIC_LIGHT_FAULT_INFO : SmartEvent
{
    // Each array is one number in the text, with entry i as bit i: {1, 1, 0} stands for 3, and the
    // highest value with three entries is 7. Changing the length of an array changes how many bits
    // are kept, because the conversion takes N from it.
    BOOL bStraightLightMask[3];
    BOOL bTurnLeftLightMask[3];
    BOOL bTurnRightLightMask[3];
    BOOL bUTurnLightMask[3];
    // Four entries instead of three, so these numbers go up to 15. A loop written for the masks
    // above would miss the last entry.
    BOOL bStraightLightFaultType[4];
    BOOL bTurnLeftLightFaultType[4];
    BOOL bTurnRightLightFaultType[4];
    BOOL bUTurnLightFaultType[4];
    int32_t nDetectSource;
    // Set only when the event has "CommInfo", so test it before use. The flags and the source
    // above do not depend on it.
    Owned<EventCommInfo> pstuCommInfo;
};
void Fields(Io& io, DEV_EVENT_TRAFFIC_LIGHT_FAULT_INFO& r);

// All three members have bounds that start at 1, with 0 outside them, so a zeroed entry matches
// none of the listed values.
struct LaneIndicator
{
    int32_t nLightDirection;
    int32_t nLightState;
    int32_t nFaultType;
};
void Fields(Io& io, LaneIndicator& r);

struct DEV_EVENT_TRAFFIC_LANE_INDICATOR_FAULT_INFO : SmartEvent
{
    LaneIndicator stuLaneIndicatorInfo[5];
    int32_t nLaneIndicatorInfoNum;
};
void Fields(Io& io, DEV_EVENT_TRAFFIC_LANE_INDICATOR_FAULT_INFO& r);

struct DEV_EVENT_ROAD_OBSTACLE_DETECTION_INFO : SmartEvent
{
    SceneClass emClass;
    uint32_t dwRuleID;
};
void Fields(Io& io, DEV_EVENT_ROAD_OBSTACLE_DETECTION_INFO& r);

struct ParkingAreaMode
{
    char szName[32];
    uint32_t dwCount;
    int32_t nSpaceType;
    int32_t nRemainCnt;
};
void Fields(Io& io, ParkingAreaMode& r);

struct ParkingSpaceMode
{
    char szParkNo[32];
    int32_t nSpaceType;
    BOOL bUsed;
};
void Fields(Io& io, ParkingSpaceMode& r);

// The same members as SpaceUpdate, but nType has the bounds 0 to 1 instead of 0 to 2. That is why
// it is a type with its own Fields.
struct ParkingModeUpdate
{
    int32_t nType;
    char szName[32];
    int32_t nBeforeUpdateType;
    int32_t nAfterUpdateType;
};
void Fields(Io& io, ParkingModeUpdate& r);

// Three independent lists with a count each: up to 5 areas, 99 spaces and 99 updates. Nothing ties
// an index in one to an index in another; areas and updates carry a name, spaces a number.
struct DEV_EVENT_TRAFFIC_PARKING_STATISTICS_INFO : SmartEvent
{
    ParkingAreaMode stuAreaModeInfo[5];
    int32_t nAreaModeInfoNum;
    ParkingSpaceMode stuSpaceModeInfo[99];
    int32_t nSpaceModeInfoNum;
    StatisticsMode emStatisticsMode;
    ParkingModeUpdate stuUpdateInfo[99];
    int32_t nUpdateInfoNum;
};
void Fields(Io& io, DEV_EVENT_TRAFFIC_PARKING_STATISTICS_INFO& r);

struct BlindSpotObject
{
    float fLateralDistance;
    KT_MSG_OBJECT stuObject;
};
void Fields(Io& io, BlindSpotObject& r);

struct DEV_EVENT_BLIND_SPOT_DETECTION_INFO : SmartEvent, WithVideoPath
{
    uint32_t dwAlarmLevel;
    int32_t nObjectInfoNum;
    BlindSpotObject stuObjectInfo[32];
    GpsInfo stuGPS;
    int32_t nTargetCount;
};
void Fields(Io& io, DEV_EVENT_BLIND_SPOT_DETECTION_INFO& r);

struct DEV_EVENT_VEHICLE_PERIPHERAL_ALARM_INFO : SmartEvent, WithVideoPath
{
    GpsInfo stuGPS;
    VehicleBus emPeripheralType;
    int32_t nAlarmType;
    double dbSpeed;
    double dbDistance;
};
void Fields(Io& io, DEV_EVENT_VEHICLE_PERIPHERAL_ALARM_INFO& r);

struct DEV_EVENT_EMERGENCY_INFO : SmartEvent, WithRelatedVideos
{
    uint32_t dwID;
    GpsInfo stuGPS;
    // An IMEI has 15 digits, which leaves one place for the terminating 0.
    char szIMEI[16];
    uint32_t dwDistance;
    char szPlateNumber[64];
    char szReplyNumber[16];
    int32_t nImageInfoNum;
    ImageInfoWithId stuImageInfo[16];
};
void Fields(Io& io, DEV_EVENT_EMERGENCY_INFO& r);

struct DEV_EVENT_TRAFFIC_ZEBRA_CROSSING_SPEEDY_INFO : TrafficEvent, WithGroupUnread
{
    // Bounds 0 to 2, with -1 outside them. Compare with -1 to find out whether a trigger type is
    // known, since 0 is a listed value.
    int32_t nTriggerType;
};
void Fields(Io& io, DEV_EVENT_TRAFFIC_ZEBRA_CROSSING_SPEEDY_INFO& r);

struct DEV_EVENT_TRAFFIC_LARGE_CAR_TURN_RIGHT_NO_STOP_INFO : TrafficEvent
{
    int32_t nTriggerType;
    GpsInfo stuGps;
};
void Fields(Io& io, DEV_EVENT_TRAFFIC_LARGE_CAR_TURN_RIGHT_NO_STOP_INFO& r);

// Adds nothing to its bases. The alias below is the same type, not a second one, so a template or
// overload sees no difference between the two events.
struct DEV_EVENT_TRAFFIC_OVERTAKE_ON_THE_RIGHT_INFO : TrafficEvent, WithGroupUnread
{
};
using DEV_EVENT_TRAFFIC_TRUCK_OCCUPIED_INFO = DEV_EVENT_TRAFFIC_OVERTAKE_ON_THE_RIGHT_INFO;

struct DEV_EVENT_TRAFFIC_SMALL_DISPLACEMENT_INFO : TrafficEvent, WithGroupUnread
{
    uint32_t dwRuleID;
    int32_t nTriggerType;
};
void Fields(Io& io, DEV_EVENT_TRAFFIC_SMALL_DISPLACEMENT_INFO& r);

struct DEV_EVENT_TRAFFIC_OCCUPYING_THE_PATH_INFO : TrafficEvent, WithGroupUnread
{
    uint32_t dwRuleID;
};
void Fields(Io& io, DEV_EVENT_TRAFFIC_OCCUPYING_THE_PATH_INFO& r);

struct DEV_EVENT_TRAFFIC_RUN_A_STOP_SIGN_INFO : NonMotorTrafficEvent, WithGroupUnread
{
};

// The same bases as the overtaking event, but a type of its own, so members can be added here
// without changing that one.
struct DEV_EVENT_TRAFFIC_VEHICLE_OVER_LOAD_INFO : TrafficEvent, WithGroupUnread
{
};

// Like the prewarning event below, it has no group base, in contrast to the stop sign event, which
// is also built on NonMotorTrafficEvent.
struct DEV_EVENT_TRAFFIC_SPEED_DROP_SHARPLY_INFO : NonMotorTrafficEvent
{
};

struct DEV_EVENT_TRAFFIC_SPEED_DIFF_PREWARNING_INFO : NonMotorTrafficEvent
{
};

// Built on GroupedEvent, so TrafficFields is not used for it; Fields calls the overload of the
// base instead. Look at bVehicle, bObject and bNonMotor before using the object that belongs to
// each.
struct DEV_EVENT_TRAFFIC_QUEUE_OVERFLOW_INFO : GroupedEvent
{
    int32_t nLane;
    int32_t nFrameSequence;
    int32_t nSequence;
    float fQueueLength;
    BOOL bVehicle;
    BOOL bObject;
    BOOL bNonMotor;
    KT_MSG_OBJECT stuVehicle;
    KT_MSG_OBJECT stuObject;
    NonMotorObject stuNonMotor;
};
void Fields(Io& io, DEV_EVENT_TRAFFIC_QUEUE_OVERFLOW_INFO& r);

// Close to the overflow event but not the same layout: bVehicle comes first and there is no
// fQueueLength. Since Fields goes by keys, this order does not matter for decoding, but it rules
// out a cast between the two.
struct DEV_EVENT_TRAFFIC_QUEUE_TIMEOUT_INFO : GroupedEvent
{
    BOOL bVehicle;
    int32_t nLane;
    int32_t nFrameSequence;
    int32_t nSequence;
    BOOL bObject;
    BOOL bNonMotor;
    KT_MSG_OBJECT stuVehicle;
    KT_MSG_OBJECT stuObject;
    NonMotorObject stuNonMotor;
};
void Fields(Io& io, DEV_EVENT_TRAFFIC_QUEUE_TIMEOUT_INFO& r);

}  // namespace kt::smartevents
