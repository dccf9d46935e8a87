// Vehicles and roads.
#pragma once

#include "ktprotocolstack/base/Gps.h"
#include "ktprotocolstack/base/Names.h"
#include "ktprotocolstack/base/Objects.h"
#include "ktprotocolstack/base/SceneNames.h"
#include "ktprotocolstack/events/StreamEvent.h"

namespace kt::events {

// TrafficRoadAlert, TrafficCrossLane, TrafficOverYellowLine, TrafficCarDistanceShort, TrafficVehicleRacing
struct TrafficLaneEventInfo : NumberedEvent
{
    int32_t nLane;
    uint8_t byReserved[1020];
};
static_assert(sizeof(TrafficLaneEventInfo) == 1080);
void Fields(Io& io, TrafficLaneEventInfo& r);

// TrafficAccident, TrafficRoadBlock, TrafficRoadConstruction
struct TrafficBlockedLaneEventInfo : NumberedEvent
{
    uint32_t nLane;
    uint8_t byReserved[1020];
};
static_assert(sizeof(TrafficBlockedLaneEventInfo) == 1080);
void Fields(Io& io, TrafficBlockedLaneEventInfo& r);

struct HighSpeedEventInfo : ActionEvent, WithPts
{
    GpsInfo stuGPS;
    int32_t nSpeedLimit;
    int32_t nCurSpeed;
    int32_t nMaxSpeed;
    QX_DateTimeEx stuStartTime;
    char szDriverID[32];
    float flOverSpeedMileage;
    uint8_t byReserved[436];
};
static_assert(sizeof(HighSpeedEventInfo) == 1344);
void Fields(Io& io, HighSpeedEventInfo& r);

struct FireLaneDetectionEventInfo : NamedEvent, RealTime
{
    SceneClass emClass;
    KT_MSG_OBJECT stuObjects[32];
    int32_t nObjectsNum;
    int32_t nRuleID;
    uint8_t byReserved[2044];
};
void Fields(Io& io, FireLaneDetectionEventInfo& r);

struct BlindSpotObject
{
    float flLateralDistance;
    KT_MSG_OBJECT stuObject;
    uint8_t byReserved[256];
};
void Fields(Io& io, BlindSpotObject& r);

struct BlindSpotDetectionEventInfo : NamedEvent
{
    uint32_t nAlarmLevel;
    int32_t nObjectInfoNum;
    BlindSpotObject stuObjectInfo[32];
    uint8_t byReserved[512];
};
void Fields(Io& io, BlindSpotDetectionEventInfo& r);

struct PassingCar
{
    uint32_t nCarId;
    uint32_t nLane;
    char szPlateNumber[32];
    char szPlateColor[32];
    int32_t nSpeed;
    int32_t nCarSize;
    MoveState emMoveState;
    QX_DateTimeEx stuTime;
    uint32_t nRoadwayNumber;
    uint32_t nCoilID;
    double dbCarX;
    double dbCarY;
    double dbCarAngle;
    uint8_t byReserved[128];
};
static_assert(sizeof(PassingCar) == 280);
void Fields(Io& io, PassingCar& r);

struct TrafficCarPassingEventInfo : StreamEvent, WithEventID, WithName<>
{
    uint32_t nUTCMS;
    uint32_t nTimeZone;
    uint32_t nFrameSequence;
    int32_t nCarPassingNum;
    PassingCar stuCarPassing[16];
    uint8_t byReserved[1024];
};
static_assert(sizeof(TrafficCarPassingEventInfo) == 5696);
void Fields(Io& io, TrafficCarPassingEventInfo& r);

struct ParkingSpaceDetectorStateEventInfo : StreamEvent
{
    int32_t nTriggerSource;  // one above the device's number, 0: not given
    uint32_t nLane;
    char szDetectionEquipmentID[32];
    char szCustomParkNo[32];
    int32_t nParkingState;
    uint8_t byReserved[1024];
};
static_assert(sizeof(ParkingSpaceDetectorStateEventInfo) == 1144);
void Fields(Io& io, ParkingSpaceDetectorStateEventInfo& r);

struct NoPassageEventInfo : StreamEvent, RealTime
{
    uint8_t byReserved[1028];
};
static_assert(sizeof(NoPassageEventInfo) == 1112);

struct PersonPeccancyEventInfo : StreamEvent, RealTime
{
    uint8_t byReserved[2044];
};
static_assert(sizeof(PersonPeccancyEventInfo) == 2128);
}  // namespace kt::events
