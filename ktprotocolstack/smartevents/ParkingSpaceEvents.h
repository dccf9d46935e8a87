// Parking spaces that are taken, left or overstepped, and what stands about in a city.
#pragma once

#include "ktprotocolstack/smartevents/TrafficEvent.h"

namespace kt::smartevents {

struct OccupiedWarning
{
    char szParkingNo[32];
    char szPlateNumber[5][64];
    // Number of plates in use in szPlateNumber, 5 at the most. Here and in some records below the
    // count stands after its array, so do not rely on a fixed order of the two.
    int32_t nPlateNumberNum;
};
void Fields(Io& io, OccupiedWarning& r);

struct ParkingChangeInfo
{
    char szPreParkingNo[32];
    char szAfterParkingNo[32];
    uint32_t dwStrandTime;
};
void Fields(Io& io, ParkingChangeInfo& r);

struct MatchedParkingInfo
{
    char szParkingNo[32];
    char szPlateNum[64];
    uint32_t dwSimilarity;
};
void Fields(Io& io, MatchedParkingInfo& r);

struct DEV_EVENT_TRAFFIC_PARKING_SPACE_PARKING_INFO : TrafficEvent, WithGroup, WithCommPaths
{
    int32_t nParkingSpaceStatus;
    int32_t nFeaturePicAreaNum;
    ShortPoint stuFeaturePicArea[16];
    uint8_t byTextSource;
    char szParkingNum[32];
    uint32_t dwPresetNum;
    BOOL bParkingFault;
    ImageBlock stuParkingImage;
    uint32_t dwConfidence;
    // 1 or 2 as the device gives it, otherwise 0. The same holds for the five fields that follow,
    // so test for the value you mean and do not treat them as plain flags.
    int32_t nAcrossParking;
    int32_t nParkingDirection;
    int32_t nForbidParkingStatus;
    int32_t nSmallOccupyLarge;
    int32_t nNonAllowListCar;
    int32_t nNonNewEnergyCar;
    // -1 when the device gives none; a test for nonzero would take that for a trigger type.
    int32_t nTriggerType;
    OccupiedWarning stuOccupiedWarning;
    char szAllParkingNo[12][32];
    int32_t nAllParkingNoNum;
    // 0 or 1, and -1 for a value outside these. Unlike the vehicle states above, 0 is a type here
    // and not the lack of one.
    int32_t nParkingSpaceType;
    ParkingChangeInfo stuParkingChangeInfo;
};
void Fields(Io& io, DEV_EVENT_TRAFFIC_PARKING_SPACE_PARKING_INFO& r);

struct DEV_EVENT_TRAFFIC_PARKING_SPACE_NO_PARKING_INFO : TrafficEvent, WithGroup, WithCommPaths
{
    int32_t nFeaturePicAreaNum;
    ShortPoint stuFeaturePicArea[16];
    uint8_t byTextSource;
    char szParkingNum[32];
    uint32_t dwPresetNum;
    BOOL bParkingFault;
    ImageBlock stuGlobalScene;
    ImageBlock stuParkingImage;
    uint32_t dwConfidence;
    int32_t nTriggerType;
    MatchedParkingInfo stuMatchParkingInfo[5];
    // Up to 5 matches can be held, each with a similarity of its own.
    int32_t nMatchParkingInfoNum;
    char szAllParkingNo[12][32];
    int32_t nAllParkingNoNum;
};
void Fields(Io& io, DEV_EVENT_TRAFFIC_PARKING_SPACE_NO_PARKING_INFO& r);

// Of its own keys this event has just the feature area; plate, car and group come in through its
// bases and PlateFields.
struct DEV_EVENT_TRAFFIC_PARKING_SPACE_OVER_LINE_INFO : TrafficEvent, WithGroup, WithCommPaths
{
    int32_t nFeaturePicAreaNum;
    ShortPoint stuFeaturePicArea[16];
};
void Fields(Io& io, DEV_EVENT_TRAFFIC_PARKING_SPACE_OVER_LINE_INFO& r);

// Not a TrafficEvent, so the plate handling of the parking space records does not apply. Vehicles
// are found in stuObjects.
struct DEV_EVENT_CITY_MOTOR_PARKING_INFO : SmartEvent, WithUnsignedGroup
{
    int32_t nObjectsNum;
    KT_MSG_OBJECT stuObjects[32];
    int32_t nDetectRegionNum;
    ShortPoint stuDetectRegion[20];
    char szPresetName[64];
    SceneClass emClass;
    uint32_t dwPresetID;
    uint32_t dwParkingDuration;
    char szSourceID[32];
    // Check this before using dbPtzPosition. The two are filled together, and the position is
    // skipped when the device does not send three numbers.
    BOOL bPtzPosition;
    double dbPtzPosition[3];
    uint32_t dwStatus;  // one above the device's number
    ImageBlock stuSceneImage;
    // 0 or 1 from the device, with -1 for any other number that is sent. The field is handled just
    // when the key is present, so -1 is not a sign of a missing key.
    int32_t nPreAlarm;
    uint8_t byVehicleHeadDirection;
};
void Fields(Io& io, DEV_EVENT_CITY_MOTOR_PARKING_INFO& r);

struct DEV_EVENT_CITY_NON_MOTOR_PARKING_INFO : SmartEvent, WithUnsignedGroup
{
    int32_t nDetectRegionNum;
    ShortPoint stuDetectRegion[20];
    int32_t nAlarmNum;
    int32_t nNoMotorNum;
    char szPresetName[64];
    SceneClass emClass;
    uint32_t dwPresetID;
    uint32_t dwViolationDuration;
    int32_t nObjectsNum;
    // All 200 objects are part of the record whatever nObjectsNum says, which makes copies costly;
    // pass the record by reference.
    KT_MSG_OBJECT stuObjects[200];
    char szSourceID[32];
    ImageBlock stuSceneImage;
};
void Fields(Io& io, DEV_EVENT_CITY_NON_MOTOR_PARKING_INFO& r);

}  // namespace kt::smartevents
