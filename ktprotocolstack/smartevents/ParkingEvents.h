// Vehicles that park, wait or drive where they must not, and pictures taken by hand.
#pragma once

#include "ktprotocolstack/base/Names.h"
#include "ktprotocolstack/smartevents/TrafficEvent.h"

namespace kt::smartevents {

struct TrafficParkingEventInfo : NonMotorTrafficEvent
{
    int32_t nRuleID;
    EventGroupInfo stuGroup;
    QX_DateTimeEx stuStartParking;
    int32_t nAlarmInterval;
    int32_t nParkingAllowedTime;
    int32_t nDetectRegionNum;
    ShortPoint stuDetectRegion[20];
    char szFTPPath[256];
    SceneClass emClass;
    uint8_t byPreAlarm;
    uint32_t dwPtzPresetId;
    char szSN[32];
    uint32_t dwParkingDuration;
};
void Fields(Io& io, TrafficParkingEventInfo& r);

struct ParkingInfo
{
    uint32_t dwChannel;  // 0xFFFFFFFF: not given
    uint32_t dwStatus;
    char szPlateNumber[64];
    char szParkingNo[32];
    uint8_t byReserved[128];
};
void Fields(Io& io, ParkingInfo& r);

struct TrafficManualSnapEventInfo : TrafficEvent
{
    char szSerialNo[64];
    EventGroupInfo stuGroup;
    OpenStrobeState::Byte emOpenStrobeState;
    int32_t nParkingInfoNum;
    uint32_t dwRough;
    uint32_t dwTare;
    uint32_t dwNet;
    ParkingInfo stuParkingInfo[32];
};
void Fields(Io& io, TrafficManualSnapEventInfo& r);

struct TrafficNoPassingEventInfo : TrafficEvent
{
    int32_t nTriggerType;
    EventGroupInfo stuGroup;
};
void Fields(Io& io, TrafficNoPassingEventInfo& r);

struct TrafficStayEventInfo : TrafficEvent
{
    EventGroupInfo stuGroup;
};

struct TrafficVehicleInRouteEventInfo : TrafficEvent
{
    EventGroupInfo stuGroup;
    SceneClass emClass;
};
void Fields(Io& io, TrafficVehicleInRouteEventInfo& r);

struct TrafficPedestrainPriorityEventInfo : TrafficEvent
{
    EventGroupInfo stuGroup;
    double dbInitialUTC;
};

struct TrafficVehicleInBusRouteEventInfo : TrafficEvent
{
    EventGroupInfo stuGroup;
};

struct TrafficBackingEventInfo : TrafficEvent
{
    EventGroupInfo stuGroup;
    SceneClass emClass;
};
void Fields(Io& io, TrafficBackingEventInfo& r);

struct TrafficParkingOnYellowBoxEventInfo : TrafficEvent
{
    EventGroupInfo stuGroup;
    int32_t nInterval1;
    int32_t nInterval2;
    int32_t nFollowTime;
};
void Fields(Io& io, TrafficParkingOnYellowBoxEventInfo& r);

}  // namespace kt::smartevents
