// Vehicles that park, wait or drive where they must not, and pictures taken by hand.
#pragma once

#include "ktprotocolstack/base/Names.h"
#include "ktprotocolstack/smartevents/TrafficEvent.h"

namespace kt::smartevents {

struct TrafficParkingEventInfo : NonMotorTrafficEvent, WithGroup, WithPtzPreset, WithFTPPath, WithCommPaths
{
    int32_t nRuleID;
    QX_DateTimeEx stuStartParking;
    int32_t nAlarmInterval;
    int32_t nParkingAllowedTime;
    // Travels with stuDetectRegion through Points. Points from this index on are not part of the
    // region, and a value above 20 would lead past the array.
    int32_t nDetectRegionNum;
    ShortPoint stuDetectRegion[20];
    SceneClass emClass;
    // An unsigned byte that holds a signed number: a -1 would be kept as 255. Convert it to int8_t
    // before comparing it with a negative value.
    uint8_t byPreAlarm;
    char szSN[32];
    uint32_t dwParkingDuration;
};
void Fields(Io& io, TrafficParkingEventInfo& r);
using DEV_EVENT_TRAFFIC_PARKING_INFO = TrafficParkingEventInfo;  // as the result of an analysis

struct ParkingInfo
{
    uint32_t dwChannel;  // 0xFFFFFFFF: not given
    uint32_t dwStatus;
    char szPlateNumber[64];
    char szParkingNo[32];
    // Fields does not touch these bytes, but they count towards the size of each entry in
    // stuParkingInfo; dropping them would shift the entries that follow the first.
    uint8_t byReserved[128];
};
void Fields(Io& io, ParkingInfo& r);

struct TrafficManualSnapEventInfo : TrafficEvent, WithGroup, WithCommPaths
{
    char szSerialNo[64];
    OpenStrobeState::Byte emOpenStrobeState;
    // Counts the entries of stuParkingInfo, although the three weights stand between the two. It
    // may not exceed 32.
    int32_t nParkingInfoNum;
    uint32_t dwRough;
    uint32_t dwTare;
    uint32_t dwNet;
    ParkingInfo stuParkingInfo[32];
};
void Fields(Io& io, TrafficManualSnapEventInfo& r);

struct TrafficNoPassingEventInfo : TrafficEvent, WithGroup, WithCommPaths
{
    int32_t nTriggerType;
};
void Fields(Io& io, TrafficNoPassingEventInfo& r);

// Adds nothing to its bases and so has no Fields overload. To give it a field, declare and define
// one and change its row from PlainEventOf to EventOf.
struct TrafficStayEventInfo : TrafficEvent, WithGroup, WithCommPaths
{
};

struct TrafficVehicleInRouteEventInfo : TrafficEvent, WithGroup, WithCommPaths
{
    SceneClass emClass;
};
void Fields(Io& io, TrafficVehicleInRouteEventInfo& r);

struct TrafficPedestrainPriorityEventInfo : TrafficEvent, WithGroup, WithInitialUTC, WithCommPaths
{
};

struct TrafficVehicleInBusRouteEventInfo : TrafficEvent, WithGroup, WithCommPaths
{
};

struct TrafficBackingEventInfo : TrafficEvent, WithGroup, WithCommPaths
{
    SceneClass emClass;
};
void Fields(Io& io, TrafficBackingEventInfo& r);
using DEV_EVENT_TRAFFIC_BACKING_INFO = TrafficBackingEventInfo;  // as the result of an analysis

struct TrafficParkingOnYellowBoxEventInfo : TrafficEvent, WithGroup, WithCommPaths
{
    int32_t nInterval1;
    int32_t nInterval2;
    int32_t nFollowTime;
};
void Fields(Io& io, TrafficParkingOnYellowBoxEventInfo& r);

}  // namespace kt::smartevents
