// Accessories of alarm panels: sensors, remote controls, modules.
#pragma once

#include "ktprotocolstack/base/Names.h"
#include "ktprotocolstack/smartevents/EventRows.h"

namespace kt::smartevents {

// The part that the accessory events have in common. A derived record's Fields must convert it
// explicitly, as nothing does so by itself.
struct AccessoryEvent : SmartEvent
{
    char szClass[16];
    char szSN[32];
};
void Fields(Io& io, AccessoryEvent& r);

// A status is stored as its place in this list, so "ExtInputAlarm" is 2 and the empty first entry
// is the unknown one. Add new names at the end, or the stored numbers shift.
inline constexpr const char* kAlarmAccessoryStatuses[] = {"", "DevSelfCheck", "ExtInputAlarm"};
using AlarmAccessoryStatus = Named<kAlarmAccessoryStatuses>;

struct DEV_EVENT_ALARM_ACCESSORY_INFO : AccessoryEvent
{
    int32_t emSenseMethod;  // of Utils/SensorNames.h; -1: unknown
    AlarmAccessoryStatus emStatus;
};
void Fields(Io& io, DEV_EVENT_ALARM_ACCESSORY_INFO& r);

// These numbers differ from those of kPanelModules: "SmartLock" is 4 here and 1 there, so the two
// must not be mixed.
inline constexpr const char* kWirelessAccessories[] = {"",          "RemoteControl", "Defence",       "KeyBoard",
                                                       "SmartLock", "AlarmBell",     "ExternalSensor"};
using WirelessAccessory = Named<kWirelessAccessories>;

inline constexpr const char* kBatteryFaults[] = {"", "BatAbnormal"};
using BatteryFault = Named<kBatteryFaults>;

struct DEV_EVENT_WIRE_LESS_DEV_LOW_POWER_INFO : AccessoryEvent
{
    BOOL bLowPower;
    WirelessAccessory emType;
    int32_t emSenseMethod;  // of Utils/SensorNames.h; -1: unknown
    float fPercent;
    BatteryFault emStatus;
};
void Fields(Io& io, DEV_EVENT_WIRE_LESS_DEV_LOW_POWER_INFO& r);

struct DEV_EVENT_SENSOR_ABNORMAL_INFO : AccessoryEvent
{
    SensorFault emStatus;
    int32_t emSenseMethod;  // of Utils/SensorNames.h; -1: unknown
};
void Fields(Io& io, DEV_EVENT_SENSOR_ABNORMAL_INFO& r);

// The entries are compared with the device's text, so their spelling has to stay as it is, letter
// for letter.
inline constexpr const char* kPanelModules[] = {
    "",          "SmartLock",           "Defence", "KeyBoard", "RemoteControl", "Magnetomer",
    "AlarmBell", "AccessSubController", "GPS",     "WIFI",     "MobileDevice",  "LiftController",
    "Printer"};
using PanelModule = Named<kPanelModules>;

struct DEV_EVENT_MODULE_LOST_INFO : AccessoryEvent
{
    uint32_t dwACK;
    PanelBus emType;
    PanelModule emDevType;
    int32_t emSenseMethod;  // of Utils/SensorNames.h; -1: unknown
    int32_t nAddr[32];
    // Number of used places at the start of nAddr; the places after them have no meaning.
    int32_t nAddrNum;
    BOOL bOnline;
};
void Fields(Io& io, DEV_EVENT_MODULE_LOST_INFO& r);

}  // namespace kt::smartevents
