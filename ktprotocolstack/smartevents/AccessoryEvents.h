// Accessories of alarm panels: sensors, remote controls, modules.
#pragma once

#include "ktprotocolstack/base/Names.h"
#include "ktprotocolstack/smartevents/EventRows.h"

namespace kt::smartevents {

struct AccessoryEvent : SmartEvent
{
    char szClass[16];
    char szSN[32];
};
void Fields(Io& io, AccessoryEvent& r);

inline constexpr const char* kAlarmAccessoryStatuses[] = {"", "DevSelfCheck", "ExtInputAlarm"};
using AlarmAccessoryStatus = Named<kAlarmAccessoryStatuses>;

struct DEV_EVENT_ALARM_ACCESSORY_INFO : AccessoryEvent
{
    int32_t emSenseMethod;
    AlarmAccessoryStatus emStatus;
};
void Fields(Io& io, DEV_EVENT_ALARM_ACCESSORY_INFO& r);

inline constexpr const char* kWireLessDevLowPowerTypes[] = {"",          "RemoteControl", "Defence",       "KeyBoard",
                                                            "SmartLock", "AlarmBell",     "ExternalSensor"};
using WireLessDevLowPowerType = Named<kWireLessDevLowPowerTypes>;

inline constexpr const char* kWireLessDevLowPowerStatuses[] = {"", "BatAbnormal"};
using WireLessDevLowPowerStatus = Named<kWireLessDevLowPowerStatuses>;

struct DEV_EVENT_WIRE_LESS_DEV_LOW_POWER_INFO : AccessoryEvent
{
    BOOL bLowPower;
    WireLessDevLowPowerType emType;
    int32_t emSenseMethod;
    float fPercent;
    WireLessDevLowPowerStatus emStatus;
};
void Fields(Io& io, DEV_EVENT_WIRE_LESS_DEV_LOW_POWER_INFO& r);

struct DEV_EVENT_SENSOR_ABNORMAL_INFO : AccessoryEvent
{
    SensorFault emStatus;
    int32_t emSenseMethod;
};
void Fields(Io& io, DEV_EVENT_SENSOR_ABNORMAL_INFO& r);

inline constexpr const char* kModuleLostDevTypes[] = {
    "",          "SmartLock",           "Defence", "KeyBoard", "RemoteControl", "Magnetomer",
    "AlarmBell", "AccessSubController", "GPS",     "WIFI",     "MobileDevice",  "LiftController",
    "Printer"};
using ModuleLostDevType = Named<kModuleLostDevTypes>;

struct DEV_EVENT_MODULE_LOST_INFO : AccessoryEvent
{
    uint32_t dwACK;
    PanelBus emType;
    ModuleLostDevType emDevType;
    int32_t emSenseMethod;
    int32_t nAddr[32];
    int32_t nAddrNum;
    BOOL bOnline;
};
void Fields(Io& io, DEV_EVENT_MODULE_LOST_INFO& r);

}  // namespace kt::smartevents
