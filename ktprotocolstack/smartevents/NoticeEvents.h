// What devices and sensors report beside their pictures.
#pragma once

#include "ktprotocolstack/base/Names.h"
#include "ktprotocolstack/base/RuleType.h"
#include "ktprotocolstack/smartevents/EventRows.h"

namespace kt::smartevents {

struct DEV_EVENT_ANALOG_ALARM_INFO : SmartEvent, WithGroupUnread
{
    int32_t nIndex;
    int32_t emSenseMethod;  // of Utils/SensorNames.h; -1: unknown
    AnalogState emStatus;
    float fValue;
    DateTime stuTime;
    TemperatureScale emUnit;
};
void Fields(Io& io, DEV_EVENT_ANALOG_ALARM_INFO& r);

struct DEV_EVENT_PIC_INFO_INFO : SmartEvent
{
    DateTimeMs stuTime;
    int32_t emType;  // a rule type of Utils/EventNames.h
    int32_t nSpeed;
    int32_t nSpeedHighLine;
    int32_t nDisk;
    int32_t nCluster;
    int32_t nPartition;
    char szHappenAddress[128];
    char szPicID[32];
    char szPlate[16];
};
void Fields(Io& io, DEV_EVENT_PIC_INFO_INFO& r);

struct DEV_EVENT_NET_PLAY_CHECK_INFO : SmartEvent, WithGroupTime
{
    char szIC[32];
    char szNetBarName[32];
    char szNetBarID[32];
    char szAddress[64];
};
void Fields(Io& io, DEV_EVENT_NET_PLAY_CHECK_INFO& r);

struct LevelReading
{
    uint32_t dwLiquidLevel;
    uint32_t dwDistMeasure;
    int32_t nTemperature;
    int32_t nHumidity;
    uint32_t dwWaterFlow;
    BOOL bAlarmFlag;
};
void Fields(Io& io, LevelReading& r);

struct DEV_EVENT_SNAP_BY_TIME_INFO : SmartEvent, WithGroupTime
{
    uint32_t dwLiquidLevel;
    uint32_t dwDistMeasure;
    int32_t nTemperature;
    int32_t nHumidity;
    int32_t nDataArrayNum;
    LevelReading stuDataArray[20];
};
void Fields(Io& io, DEV_EVENT_SNAP_BY_TIME_INFO& r);

struct DEV_EVENT_PTZ_PRESET_INFO : SmartEvent
{
    float fPosition[3];
    int32_t nPresetID;
};
void Fields(Io& io, DEV_EVENT_PTZ_PRESET_INFO& r);

struct DEV_EVENT_RFID_INFO_INFO : SmartEvent, WithNotStarted
{
    int32_t nRFIDNum;
    char szRFID[10][12];
};
void Fields(Io& io, DEV_EVENT_RFID_INFO_INFO& r);

struct DEV_EVENT_ALARM_IPC_INFO : SmartEvent, WithNotStarted
{
};

}  // namespace kt::smartevents
