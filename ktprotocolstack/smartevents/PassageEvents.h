// Vehicles that pass a junction, a scale or a radar.
#pragma once

#include "ktprotocolstack/base/Names.h"
#include "ktprotocolstack/base/Traffic.h"
#include "ktprotocolstack/smartevents/ReadMore.h"
#include "ktprotocolstack/smartevents/TrafficEvent.h"

namespace kt::smartevents {

struct RiderFeature
{
    // Check this first: with 0, the zeros in the other members mean that no rider data was read,
    // not that the rider has no bag or hat. Fields sets it itself; it is not a key of the device.
    uint8_t bValid;
    uint8_t byBag;
    uint8_t byUmbrella;
    uint8_t byCarrierBag;
    uint8_t byHat;
    uint8_t byHelmet;
    Sex::Byte bySex;
    uint8_t byAge;
    Color stuUpperBodyColor;
    Color stuLowerBodyColor;
    uint8_t byUpClothes;
    uint8_t byDownClothes;
};
void Fields(Io& io, RiderFeature& r);

struct JunctionCard
{
    char szCardNumber[36];
    // Not handled by Fields, but part of the size of each of the 16 cards in the junction record.
    uint8_t byReserved[32];
};
void Fields(Io& io, JunctionCard& r);

// The order carries meaning: on reading, the junction event turns each colour after YellowGreen
// into Unknown. A colour added before that entry is accepted there, one added after it is not, and
// inserting one also moves the numbers of those behind it.
inline constexpr const char* kEventPlateColors[] = {"Unknown",
                                                    "Other",
                                                    "Blue",
                                                    "Yellow",
                                                    "White",
                                                    "Black",
                                                    "Red",
                                                    "Green",
                                                    "ShadowGreen",
                                                    "YellowGreen",
                                                    "YellowbottomBlackText",
                                                    "BluebottomWhiteText",
                                                    "BlackBottomWhiteText"};
using EventPlateColor = Named<kEventPlateColors>;

struct EventPlates
{
    char szFrontPlateNumber[64];
    EventPlateColor emFrontPlateColor;
    char szBackPlateNumber[64];
    EventPlateColor emBackPlateColor;
};
void Fields(Io& io, EventPlates& r);

// NoCase lets "head" and "Head" name the same entry, which is 1; Tail is 2.
inline constexpr const char* kTrafficJunctionVehicleDirections[] = {"", "Head", "Tail"};
using TrafficJunctionVehicleDirection = Named<kTrafficJunctionVehicleDirections, 0, NoCase>;

// The inherited weights are read from the Custom key, but the members added here are not, despite
// the name of the record's field.
struct TrafficCustomInfo : WeighInfo
{
    uint32_t dwCbirFeatureOffset;
    uint32_t dwCbirFeatureLength;
    uint32_t dwVehicleHeadDirection;
    BOOL bFeatureEnc;
};

struct DEV_EVENT_TRAFFIC_JUNCTION_INFO : NonMotorTrafficEvent,
                                         WithGroup,
                                         WithTransferMode,
                                         WithRecordFile,
                                         WithCommPaths
{
    // The junction record uses the Byte forms of these types, while the measurement record below
    // uses the full ones. Copy between the two field by field, not as a block of memory.
    SafeBeltState::Byte emMainSeat;
    SafeBeltState::Byte emSlaveSeat;
    TrafficJunctionVehicleDirection::Byte emVehicleDirection;
    OpenStrobeState::Byte emOpenStrobeState;
    uint32_t dwBreaking;  // a bit for each rule that was broken
    QX_DateTimeEx stuRedLightUTC;
    JunctionDirection::Byte emJunctionDirection;
    // Read as a signed number into an unsigned byte, so a -1 would appear as 255.
    uint8_t byLightState;
    TrafficCustomInfo stuCustom;
    uint8_t byTextSource;
    RiderFeature stuNonMotorFeature;
    char szEventLongID[52];
    int32_t nTriggerType;
    int32_t nCardInfoNum;
    JunctionCard stuCardInfo[16];
    SceneClass emClass;
    EventPlates stuPlateInfo;
    BOOL bSceneImage;
    ImageInfo stuSceneImage;
    Owned<KT_MSG_OBJECT> pstObjects;
    // The length of two lists, pstObjects and pstuObjectsEx2. Whoever changes one list must change
    // the other to match.
    int32_t nObjectsNum;
    int32_t nVehiclePosture;
    uint32_t dwVehicleSignConfidence;
    uint32_t dwCategoryConfidence;
    int32_t nCarDrivingDirection;
    char szSerialNo[128];
    uint32_t dwAlarmCompliance;
    // This and nCarryType are missing from Fields: the TakeLoad hook fills them on reading. A
    // record written through Fields alone does not carry them.
    int32_t nMuckHide;
    int32_t nCarryType;
    // The extended form of the one object under the key Object, as pstuVehicleEx is for Vehicle.
    // Neither is a list, so nObjectsNum does not apply to them.
    Owned<EventObjectEx> pstuObjectEx;
    Owned<EventObjectEx> pstuVehicleEx;
    Owned<EventObjectEx> pstuObjectsEx2;  // as many as pstObjects
    uint32_t dwPresetID;
    char szFeatureVersion[32];
    uint32_t dwDetectMode;
};
void Fields(Io& io, DEV_EVENT_TRAFFIC_JUNCTION_INFO& r);

// Has no SmartEvent base of its own. The data common to events is in stuJunction, so code that
// expects a SmartEvent has to be given that member.
struct DEV_EVENT_ZVK_TRAFFIC_CAR_WEIGHT_INFO
{
    AxleInfo stuCarWeightInfo;
    DEV_EVENT_TRAFFIC_JUNCTION_INFO stuJunction;
};
void Fields(Io& io, DEV_EVENT_ZVK_TRAFFIC_CAR_WEIGHT_INFO& r);

struct DEV_EVENT_TRAFFIC_CAR_MEASUREMENT_INFO : TrafficEvent, WithGroupOrZero, WithCommPaths
{
    int32_t nTriggerType;
    int32_t nTriggerOccur;
    QX_DateTimeEx stuRedLightUTC;
    // One card, read straight from CardInfo, whereas the junction event keeps a list of up to 16
    // under the same key.
    char szCardNumber[36];
    JunctionDirection emJunctionDirection;
    // The number after conversion through kLightStates. It must not be compared with byLightState
    // of the junction record, which is not converted.
    int32_t nLightState;
    OpenStrobeState emOpenStrobeState;
    VehicleSide emVehicleDirection;
    SafeBeltState emMainSeat;
    SafeBeltState emSlaveSeat;
    EventPlates stuPlateInfo;
    AxleInfo stuCarWeightInfo;
    VehicleDimensions stuRadarInfo;
};
void Fields(Io& io, DEV_EVENT_TRAFFIC_CAR_MEASUREMENT_INFO& r);

// Resembles ParkingInfo of the manual snap traffic event, but has no channel and no reserved bytes
// and keeps the plate at another offset. The two cannot stand in for each other.
struct ManualSnapParkingInfo
{
    int32_t nStatus;
    char szPlateNumber[64];
    char szParkingNo[32];
};
void Fields(Io& io, ManualSnapParkingInfo& r);

struct DEV_EVENT_TRAFFIC_MANUAL_PARKING_SPACE_SNAP_INFO : SmartEvent, WithGroupUnread
{
    TrafficCarInfo stuTrafficCar;
    char szSerialNo[128];
    int32_t nParkingInfoNum;
    ManualSnapParkingInfo stuParkingInfo[32];
    char szSN[32];
};
void Fields(Io& io, DEV_EVENT_TRAFFIC_MANUAL_PARKING_SPACE_SNAP_INFO& r);

struct FollowCarImageInfo
{
    uint32_t dwGroupID;
    // 0 or 1, and -1 for a number outside these, so do not use it as an index unchecked.
    int32_t nType;
    uint32_t dwOffset;
    uint32_t dwLength;
};
void Fields(Io& io, FollowCarImageInfo& r);

struct DEV_EVENT_FOLLOW_CAR_ALARM_INFO : SmartEvent
{
    // Number of entries in use in stuImageInfo, 8 at the most.
    int32_t nImageInfoNum;
    FollowCarImageInfo stuImageInfo[8];
    GpsInfo stuGPS;
    TrafficCarInfo stuTrafficCar;
};
void Fields(Io& io, DEV_EVENT_FOLLOW_CAR_ALARM_INFO& r);

}  // namespace kt::smartevents
