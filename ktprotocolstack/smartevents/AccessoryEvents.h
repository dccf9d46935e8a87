// Accessories of alarm panels: sensors, remote controls, modules.
#pragma once

#include "ktprotocolstack/smartevents/EventRows.h"

namespace kt::smartevents {

struct AccessoryEvent : SmartEvent
{
    char szClass[16];
    char szSN[32];
};
void Fields(Io& io, AccessoryEvent& r);

struct DEV_EVENT_ALARM_ACCESSORY_INFO : AccessoryEvent
{
    int32_t emSenseMethod;
    int32_t emStatus;
};
void Fields(Io& io, DEV_EVENT_ALARM_ACCESSORY_INFO& r);

struct DEV_EVENT_WIRE_LESS_DEV_LOW_POWER_INFO : AccessoryEvent
{
    BOOL bLowPower;
    int32_t emType;
    int32_t emSenseMethod;
    float fPercent;
    int32_t emStatus;
};
void Fields(Io& io, DEV_EVENT_WIRE_LESS_DEV_LOW_POWER_INFO& r);

struct DEV_EVENT_SENSOR_ABNORMAL_INFO : AccessoryEvent
{
    int32_t emStatus;
    int32_t emSenseMethod;
};
void Fields(Io& io, DEV_EVENT_SENSOR_ABNORMAL_INFO& r);

struct DEV_EVENT_MODULE_LOST_INFO : AccessoryEvent
{
    uint32_t dwACK;
    int32_t emType;
    int32_t emDevType;
    int32_t emSenseMethod;
    int32_t nAddr[32];
    int32_t nAddrNum;
    BOOL bOnline;
};
void Fields(Io& io, DEV_EVENT_MODULE_LOST_INFO& r);

}  // namespace kt::smartevents
