// Alarm inputs, arming and faults of alarm panels.
#pragma once

#include "api/QorlixEvents.h"
#include "ktprotocolstack/base/Gps.h"
#include "ktprotocolstack/events/StreamEvent.h"

namespace kt::events {

struct DefenceArmModeChangeEventInfo
{
    int32_t emMode;  // 1: armed, 2: disarmed
    int32_t nIndex;
    QX_DateTimeEx stuDataUTC;
    int32_t emTriggerMode;
    int32_t emDefenceAreaType;
    uint32_t nID;
    uint32_t nAlarmSubSystem;
    char szName[64];
    char szNetClientAddr[64];
    uint8_t byReserved[368];
};
static_assert(sizeof(DefenceArmModeChangeEventInfo) == 556);
void Fields(Io& io, DefenceArmModeChangeEventInfo& r);

struct AlarmSubSystemStatusEventInfo
{
    int32_t emStatus;  // 4: armed, 5: disarmed, 6: partly armed
    QX_DateTimeEx stuDataUTC;
    char szName[64];
    int32_t nIndex;
    int32_t emTriggerMode;
    uint32_t nID;
    char szNetClientAddr[64];
    uint8_t byReserved[440];
};
static_assert(sizeof(AlarmSubSystemStatusEventInfo) == 620);
void Fields(Io& io, AlarmSubSystemStatusEventInfo& r);

struct AlarmLocalEventInfo : VersionedRecord, RealTime
{
    int32_t nIndex;
    int32_t bNotStarted;
    DateTime stuUTC;
    int32_t emSenseMethod;
    QX_EventHandlerInfo stuEventHandler;
    int32_t emDefenceAreaType;
    uint32_t nToldID;  // only of an event that a device is told of
    char szName[32];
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

struct AnalogAlarmEventInfo : VersionedRecord, RealTime
{
    int32_t nIndex;
    int32_t bNotStarted;
    DateTime stuUTC;
    int32_t emSenseMethod;
    char szName[128];
    int32_t bIsValid;  // -1: not said
    int32_t emStatus;  // -1: not known
    float flValue;
    DateTime stuTime;
    GpsInfo stuGPS;
    int32_t emUnit;
    uint8_t byReserved[1028];
};
static_assert(sizeof(AnalogAlarmEventInfo) == 2056);
void Fields(Io& io, AnalogAlarmEventInfo& r);

struct AnalogPulseEventInfo
{
    uint32_t dwSize;
    int32_t nIndex;
    DateTime stuUTC;
    int32_t emSenseMethod;
    char szName[128];
    int32_t emStatus;  // -1: not known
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

struct RCEmergencyCallEventInfo : VersionedRecord, RealTime
{
    int32_t nStartStop;
    int32_t emAlarmType;
    DateTime stuUTC;
    int32_t emMode;
    uint32_t nID;
    char szDelayUploadSeq[128];
    uint8_t byReserved[2044];
};
static_assert(sizeof(RCEmergencyCallEventInfo) == 2256);
void Fields(Io& io, RCEmergencyCallEventInfo& r);

struct ArmModeChangeEventInfo
{
    uint32_t dwSize;
    DateTime stuUTC;
    int32_t emMode;
    int32_t emProfile;
    uint32_t nID;
    int32_t emTriggerMode;
    char szNetClientAddr[64];
    uint32_t nUserCode;
};
static_assert(sizeof(ArmModeChangeEventInfo) == 112);
void Fields(Io& io, ArmModeChangeEventInfo& r);

struct BypassModeChangeEventInfo
{
    uint32_t dwSize;
    int32_t nIndex;
    DateTime stuUTC;
    int32_t emType;
    int32_t bExtended;
    int32_t emMode;
    uint32_t nID;
    int32_t emTriggerMode;
};
static_assert(sizeof(BypassModeChangeEventInfo) == 52);
void Fields(Io& io, BypassModeChangeEventInfo& r);

struct SubSystemStatusChangeEventInfo
{
    uint32_t dwSize;
    int32_t nIndex;
    DateTime stuUTC;
    int32_t emStatus;
};
static_assert(sizeof(SubSystemStatusChangeEventInfo) == 36);
void Fields(Io& io, SubSystemStatusChangeEventInfo& r);

struct PowerFaultEventInfo : VersionedRecord, RealTime
{
    int32_t emPowerType;
    int32_t emFault;  // -1: not known
    DateTime stuUTC;
    int32_t bNotStarted;
    uint8_t byReserved[1024];
};
static_assert(sizeof(PowerFaultEventInfo) == 1104);
void Fields(Io& io, PowerFaultEventInfo& r);

struct ChassisIntrudedEventInfo : VersionedRecord, RealTime
{
    int32_t bNotStarted;
    DateTime stuUTC;
    int32_t nIndex;
    char szReaderID[32];
    char szSN[32];
    int32_t emDevType;
    uint8_t byReserved[4];
};
static_assert(sizeof(ChassisIntrudedEventInfo) == 148);
void Fields(Io& io, ChassisIntrudedEventInfo& r);
}  // namespace kt::events
