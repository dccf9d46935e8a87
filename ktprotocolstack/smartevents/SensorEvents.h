// What sensors and thermal cameras report.
#pragma once

#include "ktprotocolstack/base/Attributes.h"
#include "ktprotocolstack/base/Names.h"
#include "ktprotocolstack/smartevents/EventRows.h"

namespace kt::smartevents {

struct TemperatureAlarmEventInfo : SmartEvent
{
    float fCurrent;
    int32_t nRange[2];
    GpsInfo stuGPS;
};
void Fields(Io& io, TemperatureAlarmEventInfo& r);

struct HumidityAlarmEventInfo : SmartEvent
{
    float fCurrentValue;
    float fLimitValue;
    GpsInfo stuGPS;
    int32_t nRange[2];
};
void Fields(Io& io, HumidityAlarmEventInfo& r);

inline constexpr const char* kPowerSwitcherAlarmTypes[] = {
    "", "LowCurrent", "HighCurrent", "LowVoltage", "HighVoltage", "LowPower", "HighPower"};
using PowerSwitcherAlarmType = Named<kPowerSwitcherAlarmTypes>;

struct PowerSwitcherAlarmEventInfo : SmartEvent
{
    int32_t nPowerVoltage;
    int32_t nPowerCurrent;
    int32_t nPowerValue;
    int32_t nSwitchOn;
    int32_t nPowerState;
    InterfaceType emInterfaceType;
    int32_t nAlarmTypeNum;
    PowerSwitcherAlarmType emAlarmType[8];
    int32_t nCurrentCT;
    int32_t nVoltagePT;
};
void Fields(Io& io, PowerSwitcherAlarmEventInfo& r);

inline constexpr const char* kReportTypes[] = {"", "Timing", "Alarm"};
using ReportType = Named<kReportTypes>;

struct MethaneAlarmEventInfo : SmartEvent
{
    uint32_t dwConcentration;
    uint32_t dwConcentrationThreshold;
    ReportType emReportType;
    uint32_t dwPresetID;
    char szPresetName[64];
    double dbConcentrationLEL;
};
void Fields(Io& io, MethaneAlarmEventInfo& r);

struct CoLowAlarmEventInfo : SmartEvent
{
    int32_t nCOConcentration;
};
void Fields(Io& io, CoLowAlarmEventInfo& r);
using CoHighAlarmEventInfo = CoLowAlarmEventInfo;

struct HotSpotWarningEventInfo : SmartEvent, WithGroupUnread
{
    ShortPoint stuPoint;
    float fHotSpotValue;
    TemperatureScale emTemperatureUnit;
};
void Fields(Io& io, HotSpotWarningEventInfo& r);

struct ColdSpotWarningEventInfo : SmartEvent
{
    UShortPoint stuPoint;
    float fColdSpotValue;
    TemperatureScale emTemperatureUnit;
};
void Fields(Io& io, ColdSpotWarningEventInfo& r);

struct ManTemperature
{
    uint32_t dwObjectID;
    Rect stuBoundingBox;
    double dbHighTemp;
    uint32_t dwTempUnit;
    BOOL bIsOverTemp;
    BOOL bIsUnderTemp;
    uint32_t dwOffset;
    uint32_t dwLength;
    int32_t nIsMask;
    Rect stuTherBoundingBox;
    uint32_t dwAge;
    FoundSex emSex;
    int32_t nIndexInData;
    uint8_t byReserved[36];
};
void Fields(Io& io, ManTemperature& r);

struct ThermalImage
{
    ImageBlock stuImage;
    uint8_t byReserved[60];
};
void Fields(Io& io, ThermalImage& r);

struct AnatomyTempDetectEventInfo : SmartEvent
{
    SceneClass emClass;
    int32_t nPresetID;
    ManTemperature stuManTempInfo;
    ThermalImage stuVisSceneImage;
    ThermalImage stuThermalSceneImage;
    uint32_t dwSequence;
    uint32_t dwEventRelevanceID;
    BOOL bIsFaceRecognition;
};
void Fields(Io& io, AnatomyTempDetectEventInfo& r);

inline constexpr const char* kFireWarningPicTypes[] = {"", "None", "Overview", "Detail"};
using FireWarningPicType = Named<kFireWarningPicTypes>;

struct FireWarningEventInfo : SmartEvent, WithGroupUnread
{
    uint32_t dwFSID;
    FireWarningPicType emPicType;
    BOOL bIsLeaveFireDetect;
};
void Fields(Io& io, FireWarningEventInfo& r);

struct ProfileAlarmTransmitEventInfo : SmartEvent
{
    int32_t emSenseMethod;  // of Utils/SensorNames.h; -1: unknown
    AlarmSource emDevSrcType;
    char szUserID[32];
    ProfileAlarm emTransmittedAlarm;
    int32_t nPercent;
    int32_t nChannel;
    double dbValue;
    char szUnit[32];
    char szSN[32];
    char szSnapURL[128];
    uint32_t dwAlarmLevel;
};
void Fields(Io& io, ProfileAlarmTransmitEventInfo& r);

}  // namespace kt::smartevents
