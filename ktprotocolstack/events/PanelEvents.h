// Alarm panels, their zones and accessories.
#pragma once

#include "ktprotocolstack/base/ArmNames.h"
#include "ktprotocolstack/base/Gps.h"
#include "ktprotocolstack/base/Names.h"
#include "ktprotocolstack/events/StreamEvent.h"

namespace kt::events {

// The position of a name is its value: Supervisor is 1, Patrol 7. New names belong at the end,
// since inserting one would shift the values after it.
inline constexpr const char* kAreaArmModeChangeUsers[] = {"",     "Supervisor", "Manager", "Master",
                                                          "User", "Temporary",  "Duress",  "Patrol"};
using AreaArmModeChangeUser = Named<kAreaArmModeChangeUsers>;

struct AreaArmModeChangeEventInfo : WithIndex, WithTime, WithEventID
{
    OpenDoorTrigger emTriggerMode;
    AreaArmModeChangeUser emUser;
    uint32_t nID;
    AlarmRegionArmMode emMode;
    uint8_t byReserved[1024];
};
// 4 for the index, 36 for the time and 4 for the event ID, then four fields of 4 bytes and the
// reserve of 1024.
static_assert(sizeof(AreaArmModeChangeEventInfo) == 1084);
void Fields(Io& io, AreaArmModeChangeEventInfo& r);

// Wired is 1 and Wireless 2.
inline constexpr const char* kZoneModuleLostTypes[] = {"", "Wired", "Wireless"};
using ZoneModuleLostType = Named<kZoneModuleLostTypes>;

struct ZoneModuleLostEventInfo : WithTime, WithEventID
{
    ZoneModuleLostType emType;
    int32_t nZonesNum;
    int32_t nZones[72];
    uint8_t bOnline;
    // An odd count on purpose of layout: with the single byte of bOnline it makes 1028, a multiple
    // of 4, so no hidden padding follows.
    uint8_t byReserved[1027];
};
static_assert(sizeof(ZoneModuleLostEventInfo) == 1364);
void Fields(Io& io, ZoneModuleLostEventInfo& r);

// Mind the names that look like numbers: Delay is at position 2 and Delay2 at 3.
inline constexpr const char* kAlarmDefenceAreaTypes[] = {"",        "Intime", "Delay", "Delay2",  "Follow",  "Exitend",
                                                         "Fullday", "Fire",   "Panic", "Robbery", "Medical", "Key"};
using AlarmDefenceAreaType = Named<kAlarmDefenceAreaTypes>;

using AreaAlarmCause = Named<kAlarmRegionZoneStatuses>;

struct AreaAlarmEventInfo : WithIndex, WithTime, WithEventID, WithName<>
{
    AlarmDefenceAreaType emDefenceAreaType;
    // The Index from the event's data, not the one in WithIndex.
    int32_t nDataIndex;
    AreaAlarmCause emMeans;
    uint8_t byReserved[1024];
};
static_assert(sizeof(AreaAlarmEventInfo) == 1208);
void Fields(Io& io, AreaAlarmEventInfo& r);

struct ZoneOpenEventInfo : StreamEvent, WithEventID, WithName<>
{
    int32_t nAreasNum;
    int32_t nAreas[8];
    uint8_t byReserved[1024];
};
// 44 + 4 + 128 for the bases, 4 for the count, 8 * 4 for the areas and 1024 in reserve.
static_assert(sizeof(ZoneOpenEventInfo) == 1236);
void Fields(Io& io, ZoneOpenEventInfo& r);

struct SystemTamperEventInfo : ActionEvent, WithEventID
{
    uint8_t byReserved[1024];
};
static_assert(sizeof(SystemTamperEventInfo) == 1068);

using PatrolStatus = Named<kPatrolStatuses>;

struct PatrolStatusEventInfo : WithTime
{
    PatrolStatus emStatus;
    uint8_t byReserved[512];
};
// Only a time comes before the status, 36 + 4 + 512. This record has neither action nor index.
static_assert(sizeof(PatrolStatusEventInfo) == 552);
void Fields(Io& io, PatrolStatusEventInfo& r);

struct DefenseState
{
    DefenceMode emState;
    int32_t nDefenseID;
    uint8_t byReserved[256];
};
// Ten of these lie in AlarmDefenseChangeEventInfo, so they take 2640 bytes there, and a change of
// size here moves nSourceFlag.
static_assert(sizeof(DefenseState) == 264);
void Fields(Io& io, DefenseState& r);

struct AlarmDefenseChangeEventInfo : NamedEvent, RealTime
{
    char szClass[16];
    int32_t nDefenseStateNum;
    DefenseState stuDefenseState[10];
    int32_t nSourceFlag;
    uint8_t byReserved[2048];
};
// 224 for the bases, 16 + 4 before the states, 2640 for them, then 4 + 2048.
static_assert(sizeof(AlarmDefenseChangeEventInfo) == 4936);
void Fields(Io& io, AlarmDefenseChangeEventInfo& r);

// Delay is 1, Arming 2 and Disarming 3.
inline constexpr const char* kArmingProgress[] = {"", "Delay", "Arming", "Disarming"};
using ArmingProgress = Named<kArmingProgress>;

struct ArmStateEventInfo : NumberedEvent
{
    ArmingProgress emStatus;
    uint8_t byReserved[132];
};
static_assert(sizeof(ArmStateEventInfo) == 192);
void Fields(Io& io, ArmStateEventInfo& r);

// Counted by position: Intrusion 1, Fire 2, Panic 3, Armed 4, Disarmed 5, PG 6.
inline constexpr const char* kJablotronAlarmTypes[] = {"", "Intrusion", "Fire", "Panic", "Armed", "Disarmed", "PG"};
using JablotronAlarmType = Named<kJablotronAlarmTypes>;

struct JablotronAlarmEventInfo : WithAction, WithIndex
{
    JablotronAlarmType emAlarmType;
    uint32_t nDefenceZone;
    TimeOfDay stuJablotronTimestamp;
    uint8_t byReserved[1152];
};
// 4 + 4 for action and index, 4 + 4 for type and zone, 12 for the time of day and 1152 in reserve.
static_assert(sizeof(JablotronAlarmEventInfo) == 1180);
void Fields(Io& io, JablotronAlarmEventInfo& r);

struct AlarmDoubleDoorEventInfo : ActionEvent, RealTime
{
    // 0 to 2, or -1 when the device sent another number.
    int32_t nDoubleDoorStatus;
    uint8_t byReserved[132];
};
static_assert(sizeof(AlarmDoubleDoorEventInfo) == 216);
void Fields(Io& io, AlarmDoubleDoorEventInfo& r);

struct AlarmOpenOutTimeSectionEventInfo : ActionEvent, RealTime
{
    uint8_t byReserved[128];
};
static_assert(sizeof(AlarmOpenOutTimeSectionEventInfo) == 208);

struct AlarmAudioStateEventInfo : StreamEvent, WithEventID, WithName<>
{
    uint32_t nChannel;
    int32_t nState;
    uint8_t byReserved[2048];
};
// StreamEvent, event ID and name take 176 bytes, the two numbers 8 and the reserve 2048.
static_assert(sizeof(AlarmAudioStateEventInfo) == 2232);
void Fields(Io& io, AlarmAudioStateEventInfo& r);

struct AlarmCutLineEventInfo : NamedEvent
{
    uint8_t byReserved[512];
};
static_assert(sizeof(AlarmCutLineEventInfo) == 696);

struct DisassemblyAlarmEventInfo : ActionEvent
{
    GpsInfo stuGPS;
};
// 40 for ActionEvent and 776 for the position. There is no reserve, so any new member changes the
// size.
static_assert(sizeof(DisassemblyAlarmEventInfo) == 816);
void Fields(Io& io, DisassemblyAlarmEventInfo& r);

struct RemoteDisassemblyAlarmEventInfo : StreamEvent
{
    GpsInfo stuGPS;
    uint8_t byReserved[512];
};
// StreamEvent ends at 44, but stuGPS has to start at a multiple of 8, so 4 bytes of padding come
// first: 48 + 776 + 512 = 1336.
static_assert(sizeof(RemoteDisassemblyAlarmEventInfo) == 1336);
void Fields(Io& io, RemoteDisassemblyAlarmEventInfo& r);

// The name has 32 bytes here instead of the default 128, so the bases take 44 + 32 + 40 = 116.
struct WireLessDevPowerLossEventInfo : StreamEvent, WithName<32>, RealTime
{
    char szModel[32];
    char szSN[32];
    char szAreaName[32];
    uint8_t byReserved[1152];
};
static_assert(sizeof(WireLessDevPowerLossEventInfo) == 1364);
void Fields(Io& io, WireLessDevPowerLossEventInfo& r);

struct BlueToothHeadsetAlarmEventInfo : StreamEvent, WithEventID, WithName<>
{
    char szSN[32];
    uint8_t byReserved[256];
};
// 176 for the bases, 32 for the serial text and 256 in reserve.
static_assert(sizeof(BlueToothHeadsetAlarmEventInfo) == 464);
void Fields(Io& io, BlueToothHeadsetAlarmEventInfo& r);
}  // namespace kt::events
