// States of devices, sensors and vehicles' equipment.
#pragma once

#include "ktprotocolstack/base/Gps.h"
#include "ktprotocolstack/base/Names.h"
#include "ktprotocolstack/events/Names.h"
#include "ktprotocolstack/events/StreamEvent.h"

namespace kt::events {

inline constexpr const char* kLampModes[] = {"", "KtrsStroboscopicLamp", "KtrsSteadyLamp", "KtrsFlashLamp"};
using LampMode = Named<kLampModes>;

struct TrafficLampStatus
{
    uint32_t nPort;
    uint32_t nAddress;
    char szSoftwareVersion[128];
    char szDeviceID[32];
    uint32_t nLatitude;
    uint32_t nLongitude;
    uint32_t nNumOfSatellite;
    int32_t bIsOffline;  // this and the next three: -1: not given
    int32_t bIsVoltageFault;
    int32_t bIsCurrentFault;
    int32_t bBrightState;
    uint32_t nPower;
    uint32_t nTemperature;
    uint32_t nPhotoSensitivity;
    uint32_t nAmbientBrightnessThreshold;
    LampMode emWorkMode;
    uint32_t nStroboscopicMode;  // this and the next four: a stroboscopic lamp's
    uint32_t nStayTime;
    uint32_t nFrequency;
    uint32_t nStroboscopicBrightLevel;
    uint32_t nStroboscopicPulseWidth;
    uint32_t nTriggerMode;  // this and the next five: a flash lamp's
    uint32_t nTriggerCount;
    uint32_t nFlashCount;
    uint32_t nFlashPulseWidth;
    uint32_t nPulseWidthDetectThreshold;
    uint32_t nErrorDetectThreshold;
    uint32_t nSteadyBrightLevel;
    uint8_t byReserved[196];
};
static_assert(sizeof(TrafficLampStatus) == 460);
void Fields(Io& io, TrafficLampStatus& r);

struct TrafficLampWorkStateEventInfo : WithIndex, WithTime
{
    int32_t nUTCMS;
    int32_t nLampStatusNum;
    TrafficLampStatus stuLampStatus[8];
    uint8_t byReserved[256];
};
static_assert(sizeof(TrafficLampWorkStateEventInfo) == 3984);

struct UPSInfo
{
    uint32_t dwSize;  // 0: the event has none
    float flInputVoltage;
    float flInputAbnormalVoltage;
    float flOutputVoltage;
    float flOutputCurrent;
    float flInputFrequency;
    float flVoltage;
    float flTemp;
    uint8_t byStatus[8];  // one per bit, the lowest bit first
    uint8_t byReserved[56];
    char szVersion[64];
};
static_assert(sizeof(UPSInfo) == 160);
void Fields(Io& io, UPSInfo& r);

struct UPSInfoReportEventInfo : WithSize<UPSInfoReportEventInfo>, WithAction
{
    UPSInfo stuUPSInfo;
};
static_assert(sizeof(UPSInfoReportEventInfo) == 168);
void Fields(Io& io, UPSInfoReportEventInfo& r);

inline constexpr const char* kTyreAlarms[] = {
    "None", "Normal", "HighPressure", "LowerPressure", "HighTemp", "HighTempHighPressure", "HighTempLowPressure"};
using TyreAlarm = Named<kTyreAlarms, 0, NoCase | ElseSize>;

struct TyreInfo
{
    uint8_t byReserved[4];
    int32_t nSensorIDNum;
    int32_t nSensorID[20];
    uint32_t nTyreNum;
    uint32_t nTyrePlace;
    TyreAlarm emAlarmFlag;
    int32_t nTemp;
    int32_t nTempLimit;
    float flPressure;
    float flUpperLimit;
    float flLowerLimit;
    float flVoltage;
};
static_assert(sizeof(TyreInfo) == 124);
void Fields(Io& io, TyreInfo& r);

struct TyreInfoEventInfo : WithSize<TyreInfoEventInfo>, WithAction
{
    int32_t nTyreInfoNum;
    Owned<TyreInfo> pstuTyreInfo;
};
static_assert(sizeof(TyreInfoEventInfo) == 24);
void Fields(Io& io, TyreInfoEventInfo& r);

struct EnclosureAlarmEventInfo
{
    uint32_t dwSize = sizeof(EnclosureAlarmEventInfo);
    uint32_t dwAlarmType;    // bit n - 1 for each EnclosureAlarmType n
    uint32_t dwAlarmDetail;  // bit n - 1 for each EnclosureCrossing n
    SiteState emState;
    int32_t nDriverNo;
    int32_t nEnclosureID;
    int32_t nLimitSpeed;
    int32_t nCurrentSpeed;
    DateTime stuCurrentTime;
    uint8_t byReserved[16];
    GpsInfo stuGPS;
};
static_assert(sizeof(EnclosureAlarmEventInfo) == 848);
void Fields(Io& io, EnclosureAlarmEventInfo& r);

struct CoilFaultEventInfo : WithStarted, WithIndex, WithDateTime
{
    uint32_t nLane;
    uint32_t nFirstDevID;
    int32_t nDevIDNum;
    uint32_t nDevID[8];
    uint8_t byReserved[1092];
};
static_assert(sizeof(CoilFaultEventInfo) == 1168);
void Fields(Io& io, CoilFaultEventInfo& r);

inline constexpr const char* kCarDetectors[] = {"OffLine", "OnLine", "LoopOffLine"};
using CarDetector = Named<kCarDetectors, -1>;

inline constexpr const char* kOnlineStates[] = {"OffLine", "OnLine"};
using OnlineState = Named<kOnlineStates, -1>;

inline constexpr const char* kICCardStatuses[] = {"Normal", "NoCard", "LowCard", "FullCards"};
using ICCardStatus = Named<kICCardStatuses, -1>;

inline constexpr const char* kWorkModes[] = {"", "Offline", "Online"};
using WorkMode = Named<kWorkModes>;

struct AuxiliaryDevStateEventInfo
{
    uint32_t dwSize = sizeof(AuxiliaryDevStateEventInfo);
    CarDetector emCarDetector;
    OnlineState emLED;
    OnlineState emICDetectBoard;
    OnlineState emICSenderBoard;
    ICCardStatus emICCardStatus;
    WorkMode emWorkMode;
};
static_assert(sizeof(AuxiliaryDevStateEventInfo) == 28);
void Fields(Io& io, AuxiliaryDevStateEventInfo& r);
}  // namespace kt::events
