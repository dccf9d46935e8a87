// Alarm inputs, arming and faults of alarm panels.
#pragma once

#include "api/QorlixEvents.h"
#include "ktprotocolstack/base/Gps.h"
#include "ktprotocolstack/base/Names.h"
#include "ktprotocolstack/events/Names.h"
#include "ktprotocolstack/events/StreamEvent.h"

namespace kt::events {

inline constexpr const char* kTriggerModes[] = {"", "Net", "Keyboard", "RemoteControl"};
using TriggerMode = Named<kTriggerModes>;

inline constexpr const char* kDefenceArmAreaTypes[] = {
    "",        "Intime",       "Delay",         "Fullday",   "Follow",    "MedicalPanic",
    "Fire",    "FulldaySound", "FulldaySlient", "Entrance1", "Entrance2", "Inside",
    "Outside", "PeopleDetect"};
using DefenceArmAreaType = Named<kDefenceArmAreaTypes>;

struct DefenceArmModeChangeEventInfo : WithIndex, WithName<64>
{
    DefenceMode emMode;
    QX_DateTimeEx stuDataUTC;
    TriggerMode emTriggerMode;
    DefenceArmAreaType emDefenceAreaType;
    uint32_t nID;
    uint32_t nAlarmSubSystem;
    char szNetClientAddr[64];
    uint8_t byReserved[368];
};
static_assert(sizeof(DefenceArmModeChangeEventInfo) == 556);
void Fields(Io& io, DefenceArmModeChangeEventInfo& r);

inline constexpr NamedNumber kSubSystemStatuses[] = {{"AllArming", 4}, {"AllDisarming", 5}, {"PartArming", 6}};
using SubSystemStatus = Named<kSubSystemStatuses, 0, NoCase>;

struct AlarmSubSystemStatusEventInfo : WithIndex, WithName<64>
{
    SubSystemStatus emStatus;
    QX_DateTimeEx stuDataUTC;
    TriggerMode emTriggerMode;
    uint32_t nID;
    char szNetClientAddr[64];
    uint8_t byReserved[440];
};
static_assert(sizeof(AlarmSubSystemStatusEventInfo) == 620);
void Fields(Io& io, AlarmSubSystemStatusEventInfo& r);

struct AlarmLocalEventInfo : WithSize<AlarmLocalEventInfo>,
                             WithNotStarted,
                             WithIndex,
                             WithDateTime,
                             WithName<32>,
                             RealTime
{
    SensorType emSenseMethod;
    QX_EventHandlerInfo stuEventHandler;
    DefenceAreaType emDefenceAreaType;
    uint32_t nToldID;  // only in an event that is sent to a device
    int32_t nCount;
    GpsInfo stuGPS;
    char szUserID[32];
    char szUserName[128];
    char szSN[32];
    int32_t bExAlarmIn;
    int32_t nAreasNum;
    int32_t nAreas[64];
    char szDelayUploadSeq[128];
    uint8_t byReserved[1464];
};
static_assert(sizeof(AlarmLocalEventInfo) == 3904);
void Fields(Io& io, AlarmLocalEventInfo& r);

struct AnalogAlarmEventInfo : WithSize<AnalogAlarmEventInfo>,
                              WithNotStarted,
                              WithIndex,
                              WithDateTime,
                              WithName<>,
                              RealTime
{
    SensorType emSenseMethod;
    int32_t bIsValid;  // -1: not given
    AnalogState emStatus;
    float flValue;
    DateTime stuTime;
    GpsInfo stuGPS;
    TemperatureScale emUnit;
    uint8_t byReserved[1028];
};
static_assert(sizeof(AnalogAlarmEventInfo) == 2056);
void Fields(Io& io, AnalogAlarmEventInfo& r);

struct AnalogPulseEventInfo : WithSize<AnalogPulseEventInfo>, WithIndex, WithDateTime, WithName<>
{
    SensorType emSenseMethod;
    AnalogState emStatus;
    float flValue;
    DateTime stuTime;
    GpsInfo stuGPS;
    float flTempture;
    float flHumidity;
    float flVoltage;
    float flCurrent;
    float flActivePower;
    float flEImp;
    float flEExp;
    float flComEp;
    float flComEq;
};
static_assert(sizeof(AnalogPulseEventInfo) == 1016);
void Fields(Io& io, AnalogPulseEventInfo& r);

inline constexpr const char* kEmergencyCallTypes[] = {"", "Fire", "Duress", "Robber", "Medical", "Emergency", "Panic"};
using EmergencyCallType = Named<kEmergencyCallTypes, 0, NoCase>;

inline constexpr const char* kRCEmergencyCallModes[] = {"", "Keyboard", "WirelessControl"};
using RCEmergencyCallMode = Named<kRCEmergencyCallModes, 0, NoCase>;

struct RCEmergencyCallEventInfo : WithSize<RCEmergencyCallEventInfo>, WithStartStop, WithDateTime, RealTime
{
    EmergencyCallType emAlarmType;
    RCEmergencyCallMode emMode;
    uint32_t nID;
    char szDelayUploadSeq[128];
    uint8_t byReserved[2044];
};
static_assert(sizeof(RCEmergencyCallEventInfo) == 2256);
void Fields(Io& io, RCEmergencyCallEventInfo& r);

inline constexpr NamedNumber kArmingStates[] = {{"Disarming", 0}, {"Arming", 1}, {"PartArming", 3}};
using ArmingState = Named<kArmingStates, -1, NoCase>;

inline constexpr const char* kArmModeChangeProfiles[] = {"", "Outdoor", "AtHome", "Whole", "RightNow"};
using ArmModeChangeProfile = Named<kArmModeChangeProfiles, 0, NoCase>;

struct ArmModeChangeEventInfo : WithSize<ArmModeChangeEventInfo>, WithDateTime
{
    ArmingState emMode;
    ArmModeChangeProfile emProfile;
    uint32_t nID;
    TriggerMode emTriggerMode;
    char szNetClientAddr[64];
    uint32_t nUserCode;
};
static_assert(sizeof(ArmModeChangeEventInfo) == 112);
void Fields(Io& io, ArmModeChangeEventInfo& r);

inline constexpr const char* kBypassedInputs[] = {"", "Alarm", "AnalogAlarm"};
using BypassedInput = Named<kBypassedInputs>;

using ZoneBypassMode = Named<kBypassModeTypes>;

struct BypassModeChangeEventInfo : WithSize<BypassModeChangeEventInfo>, WithIndex, WithDateTime
{
    BypassedInput emType;
    int32_t bExtended;
    ZoneBypassMode emMode;
    uint32_t nID;
    TriggerMode emTriggerMode;
};
static_assert(sizeof(BypassModeChangeEventInfo) == 52);
void Fields(Io& io, BypassModeChangeEventInfo& r);

inline constexpr const char* kSubSystemChangeStatuses[] = {"", "Active", "Inactive"};
using SubSystemChangeStatus = Named<kSubSystemChangeStatuses, 0, NoCase>;

struct SubSystemStatusChangeEventInfo : WithSize<SubSystemStatusChangeEventInfo>, WithIndex, WithDateTime
{
    SubSystemChangeStatus emStatus;
};
static_assert(sizeof(SubSystemStatusChangeEventInfo) == 36);
void Fields(Io& io, SubSystemStatusChangeEventInfo& r);

inline constexpr const char* kPowerTypes[] = {"Main", "Backup"};
using PowerType = Named<kPowerTypes, 0, NoCase | ElseKeep>;

inline constexpr const char* kPowerFaults[] = {"Lost",
                                               "LostAdapter",
                                               "LowBattery",
                                               "LowAdapter",
                                               "LowAdapterLostBattery",
                                               "LessAdapterLowBattery",
                                               "LessAdapterLostBattery",
                                               "LostAdapterLostBattery",
                                               "LowAdapterLowBattery",
                                               "LessAdapter",
                                               "LostAdapterLowBattery"};
using PowerFault = Named<kPowerFaults, -1>;

struct PowerFaultEventInfo : WithSize<PowerFaultEventInfo>, WithNotStarted, WithDateTime, RealTime
{
    PowerType emPowerType;
    PowerFault emFault;
    uint8_t byReserved[1024];
};
static_assert(sizeof(PowerFaultEventInfo) == 1104);
void Fields(Io& io, PowerFaultEventInfo& r);

inline constexpr const char* kIntrudedDevices[] = {
    "", "Controller", "RS485ExpansionModule", "MBUSExpansionModule", "Keyboard", "Siren"};
using IntrudedDevice = Named<kIntrudedDevices>;

struct ChassisIntrudedEventInfo : WithSize<ChassisIntrudedEventInfo>, WithNotStarted, WithIndex, WithDateTime, RealTime
{
    char szReaderID[32];
    char szSN[32];
    IntrudedDevice emDevType;
    uint8_t byReserved[4];
};
static_assert(sizeof(ChassisIntrudedEventInfo) == 148);
void Fields(Io& io, ChassisIntrudedEventInfo& r);

struct AlarmExInfo  // where an alarm came from
{
    uint32_t dwRealUTC;
    char szUserID[32];
    SensorType emSenseMethod;
    AlarmSource emDevSrcType;
    ProfileAlarm emAlarmType;
    int32_t nPercent;
    int32_t nAlarmInChannel;
    int32_t nVideoLinkChannel;
    char szSN[32];
    char szSnapURL[128];
};
void Fields(Io& io, AlarmExInfo& r);
inline constexpr auto ParseAlarmExInfo = &ParseRecord<AlarmExInfo>;

}  // namespace kt::events
