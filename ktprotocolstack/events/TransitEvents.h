// Railway carriages, fences on the map, tickets and missions.
#pragma once

#include "ktprotocolstack/base/Gps.h"
#include "ktprotocolstack/base/Names.h"
#include "ktprotocolstack/events/Names.h"
#include "ktprotocolstack/events/StreamEvent.h"

namespace kt::events {

// Fixes the order of the shared parts, and the order of the bases is their order in memory.
// Together they take 56 bytes: 1088 for SubWayEmerHandleEventInfo, less 8 for its two fields and
// 1024 reserved. Swapping two bases could leave the sizes as they are and so slip past the checks
// below.
struct SubWayEvent : WithPts, WithNotStarted, WithTime, WithEventID
{
};

// The index runs from 1 for Lost to 4 for Normal, so a new name belongs at the end if the present
// ones are to keep their places.
inline constexpr const char* kSubWayDoorStates[] = {"", "Lost", "Isolation", "UnLock", "Normal"};
using SubWayDoorState = Named<kSubWayDoorStates>;

struct SubWayDoorStateEventInfo : SubWayEvent, WithIndex
{
    SubWayDoorState emState;
    uint32_t nCarriageNumber;
    // WithIndex costs four bytes, so 1020 are reserved here and 1024 in SubWayCabCoverEventInfo,
    // which lacks it: 56 + 4 + 4 + 4 + 1020 = 1088.
    uint8_t byReserved[1020];
};
static_assert(sizeof(SubWayDoorStateEventInfo) == 1088);
void Fields(Io& io, SubWayDoorStateEventInfo& r);

struct SubWayPECESwitchEventInfo : SubWayEvent, WithIndex
{
    SwitchState emState;
    uint32_t nCarriageNumber;
    uint8_t byReserved[1020];
};
static_assert(sizeof(SubWayPECESwitchEventInfo) == 1088);
void Fields(Io& io, SubWayPECESwitchEventInfo& r);

struct SubWayFireAlarmEventInfo : SubWayEvent, WithIndex
{
    int32_t bState;
    uint8_t byReserved[1024];
};
static_assert(sizeof(SubWayFireAlarmEventInfo) == 1088);
void Fields(Io& io, SubWayFireAlarmEventInfo& r);

// SubWayEmerHandle, SubWayDeraObst
struct SubWayEmerHandleEventInfo : SubWayEvent
{
    int32_t bState;
    uint32_t nCarriageNumber;
    uint8_t byReserved[1024];
};
static_assert(sizeof(SubWayEmerHandleEventInfo) == 1088);
void Fields(Io& io, SubWayEmerHandleEventInfo& r);

struct SubWayCabCoverEventInfo : SubWayEvent
{
    SwitchState emState;
    uint32_t nCarriageNumber;
    uint8_t byReserved[1024];
};
static_assert(sizeof(SubWayCabCoverEventInfo) == 1088);
void Fields(Io& io, SubWayCabCoverEventInfo& r);

struct SubWayPECUCallEventInfo : SubWayEvent, WithIndex
{
    int32_t bState;
    uint32_t nCarriageNumber;
    uint8_t byReserved[1020];
};
static_assert(sizeof(SubWayPECUCallEventInfo) == 1088);
void Fields(Io& io, SubWayPECUCallEventInfo& r);

struct AlarmBoxEventInfo : ActionEvent, WithEventID, WithPts
{
    uint32_t nAlarmBoxIndex;
    uint32_t nAlarmIndex;
    uint8_t byReserved[1020];
};
static_assert(sizeof(AlarmBoxEventInfo) == 1088);
void Fields(Io& io, AlarmBoxEventInfo& r);

// DoorClosedManually, DoorNotClosedLongTime
struct DoorClosedManuallyEventInfo : NamedEvent
{
    uint8_t byReserved[1024];
};
static_assert(sizeof(DoorClosedManuallyEventInfo) == 1208);

struct UnderVoltageEventInfo : NumberedEvent, RealTime
{
    // The bases take 1632 - 1536 = 96 bytes. OverVoltageEventInfo, without RealTime, needs 568 -
    // 512 = 56, so RealTime accounts for 40.
    uint8_t byReserved[1536];
};
static_assert(sizeof(UnderVoltageEventInfo) == 1632);

struct OverVoltageEventInfo : NumberedEvent
{
    uint8_t byReserved[512];
};
static_assert(sizeof(OverVoltageEventInfo) == 568);

// Passing its own type lets WithSize refer to the whole struct instead of just to itself.
struct WideViewRegionEventInfo : WithSize<WideViewRegionEventInfo>, WithAction
{
};
static_assert(sizeof(WideViewRegionEventInfo) == 8);

struct FibreOpticAbortEventInfo : StreamEvent
{
    uint8_t byReserved[1024];
};
static_assert(sizeof(FibreOpticAbortEventInfo) == 1068);

struct EnclosureEventInfo : StreamEvent, RealTime
{
    int32_t nEnclosureNum;
    EnclosureAlarmType emType;
    int32_t nDataActionNum;
    EnclosureCrossing emDataAction[16];
    int32_t nDriverNo;
    int32_t nEnclosureID;
    int32_t nLongitude;
    int32_t nLatitude;
    int32_t nLimitSpeed;
    int32_t nSpeed;
    char szDeviceID[32];
    int32_t nStartEnclosureID;
    int32_t nEndEnclosureID;
    QX_DateTimeEx stuStartTime;
    QX_DateTimeEx stuEndTime;
    int32_t nMileage;
    int32_t nTriggerCount;
    int32_t nMultiTypeNum;
    char szMultiType[16][32];
    // Lies outside the struct, so a bytewise copy would duplicate the pointer and not the
    // position. It can be empty: test it before use.
    Owned<GpsInfo> pstuGPS;
    uint8_t byReserved[1776];
};
static_assert(sizeof(EnclosureEventInfo) == 2608);
void Fields(Io& io, EnclosureEventInfo& r);

struct TicketStatisticEventInfo
{
    // There is no StreamEvent base here, so the initializer supplies the size. Clearing the struct
    // with memset after construction would wipe it out; initializing with empty braces zeroes the
    // plain members and keeps it.
    uint32_t dwSize = sizeof(TicketStatisticEventInfo);
    GpsInfo stuGPS;
    DateTime stuTime;
    int32_t nNormal;
    int32_t nDiscount;
    int32_t nSubsidy;
    int32_t nDriver;
    int32_t nPriceNormal;
    int32_t nPriceDiscount;
    int32_t nPriceSubsidy;
};
static_assert(sizeof(TicketStatisticEventInfo) == 840);
void Fields(Io& io, TicketStatisticEventInfo& r);

struct MissionConfirmEventInfo
{
    uint32_t dwSize = sizeof(MissionConfirmEventInfo);
    char szTitle[256];
    char szID[256];
    char szComment[256];
    GpsInfo stuGPS;
    YesOrNo emDataAction;
};
// The members do not fill this size: 4 + 768 + 776 + 4 = 1552. Since GpsInfo needs a multiple of
// eight, it starts at 776 instead of 772, and four more bytes round off the end.
static_assert(sizeof(MissionConfirmEventInfo) == 1560);
void Fields(Io& io, MissionConfirmEventInfo& r);

struct DeviceMsgNotifyEventInfo
{
    uint32_t dwSize = sizeof(DeviceMsgNotifyEventInfo);
    char szMsg[256];
    // Fills by name the gap that would otherwise be padding: 4 + 256 + 4 = 264, a multiple of
    // eight, which leaves 776 bytes for GpsInfo.
    uint8_t byReserved[4];
    GpsInfo stuGPS;
};
static_assert(sizeof(DeviceMsgNotifyEventInfo) == 1040);
void Fields(Io& io, DeviceMsgNotifyEventInfo& r);

struct TresvikVehicleProhibitedEventInfo : StreamEvent
{
    DateTime stuVehicleProhibitedStartTime;
    DateTime stuVehicleProhibitedEndTime;
    GpsInfo stuGPS;
    uint8_t byReserved[1024];
};
static_assert(sizeof(TresvikVehicleProhibitedEventInfo) == 1896);
void Fields(Io& io, TresvikVehicleProhibitedEventInfo& r);

}  // namespace kt::events
