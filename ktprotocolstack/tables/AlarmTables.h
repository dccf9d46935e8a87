// The older records of alarm inputs, detections and faults.
#pragma once

#include "ktprotocolstack/base/Names.h"
#include "ktprotocolstack/tables/EventHandler.h"

namespace kt::tables {

struct CFG_ALARM_LEGACY
{
    RestingContact::Byte bySensorType;
    uint8_t bEnable;
    CFG_TIME_SECTION_LEGACY stuTimeSection[7][6];
    CFG_EVENT_HANDLER_LEGACY stuEventHandler;
};

struct CFG_NETALARM_LEGACY : CFG_ALARM_LEGACY
{
};

struct CFG_LOSSDETECT_LEGACY
{
    uint8_t bEnable;
    CFG_TIME_SECTION_LEGACY stuTimeSection[7][6];
    CFG_EVENT_HANDLER_LEGACY stuEventHandler;
};

struct CFG_BLINDDETECT_LEGACY
{
    uint8_t bEnable;
    uint8_t byLevel;
    CFG_TIME_SECTION_LEGACY stuTimeSection[7][6];
    CFG_EVENT_HANDLER_LEGACY stuEventHandler;
};

struct CFG_STORAGE_ALARM_LEGACY_ITEM
{
    uint8_t bEnable;
    uint8_t byLowerLimit;  // of low space only
    CFG_TIME_SECTION_LEGACY stuTimeSection[7][6];
    CFG_EVENT_HANDLER_LEGACY stuEventHandler;
};

struct CFG_STORAGE_ALARM_LEGACY  // each of the three tables has its own item
{
    CFG_STORAGE_ALARM_LEGACY_ITEM stuNotExist;
    CFG_STORAGE_ALARM_LEGACY_ITEM stuLowSpace;
    CFG_STORAGE_ALARM_LEGACY_ITEM stuFailure;
};

struct CFG_NETABORT_LEGACY
{
    uint8_t bEnable;
    CFG_EVENT_HANDLER_LEGACY stuEventHandler;
};

struct CFG_IPCONFLICT_LEGACY
{
    int32_t bEnable;
    CFG_EVENT_HANDLER_LEGACY_SHORT stuEventHandler;
};

struct CFG_MACCONFLICT_LEGACY : CFG_IPCONFLICT_LEGACY
{
};

struct CFG_MOTIONDETECT_LEGACY
{
    uint8_t bEnable;
    uint16_t wLevel;
    uint16_t wRow;
    uint16_t wCol;
    uint8_t abyRegion[32][32];  // rows of columns
    CFG_TIME_SECTION_LEGACY stuTimeSection[7][6];
    CFG_EVENT_HANDLER_LEGACY stuEventHandler;
};

}  // namespace kt::tables
