// What sensors and thermal cameras tell of.
#pragma once

#include "ktprotocolstack/smartevents/EventRows.h"

namespace kt::smartevents {

struct TemperatureAlarmEventInfo
{
    int32_t nChannelID;
    int32_t nAction;
    QX_DateTimeEx stuUTC;
    char szName[128];
    float fCurrent;
    int32_t nRange[2];
    GpsInfo stuGPS;
    uint8_t byReserved[1024];
};
void Fields(Io& io, TemperatureAlarmEventInfo& r);

struct HumidityAlarmEventInfo
{
    int32_t nChannelID;
    int32_t nAction;
    QX_DateTimeEx stuUTC;
    float fCurrentValue;
    float fLimitValue;
    GpsInfo stuGPS;
    int32_t nRange[2];
    uint8_t byReserved[1024];
};
void Fields(Io& io, HumidityAlarmEventInfo& r);

struct PowerSwitcherAlarmEventInfo
{
    int32_t nChannelID;
    int32_t nAction;
    QX_DateTimeEx stuUTC;
    char szName[128];
    int32_t nPowerVoltage;
    int32_t nPowerCurrent;
    int32_t nPowerValue;
    int32_t nSwitchOn;
    int32_t nPowerState;
    int32_t emInterfaceType;
    int32_t nAlarmTypeNum;
    int32_t emAlarmType[8];
    int32_t nCurrentCT;
    int32_t nVoltagePT;
    uint8_t byReserved[1024];
};
void Fields(Io& io, PowerSwitcherAlarmEventInfo& r);

struct MethaneAlarmEventInfo
{
    int32_t nChannelID;
    int32_t nAction;
    QX_DateTimeEx stuUTC;
    uint32_t dwConcentration;
    uint32_t dwConcentrationThreshold;
    int32_t emReportType;
    uint32_t dwPresetID;
    char szPresetName[64];
    double dbConcentrationLEL;
    uint8_t byReserved[936];
};
void Fields(Io& io, MethaneAlarmEventInfo& r);

struct CoLowAlarmEventInfo : ActionHeader
{
    QX_DateTimeEx stuUTC;
    int32_t nCOConcentration;
    uint8_t byReserved[1024];
};
void Fields(Io& io, CoLowAlarmEventInfo& r);

struct HotSpotWarningEventInfo
{
    int32_t nChannelID;
    int32_t nAction;
    char szName[128];
    double dbPTS;
    QX_DateTimeEx stuUTC;
    GroupUnread stuGroup;
    uint32_t dwEventID;
    ShortPoint stuPoint;
    float fHotSpotValue;
    int32_t emTemperatureUnit;
    uint8_t byReserved[256];
};
void Fields(Io& io, HotSpotWarningEventInfo& r);

struct ColdSpotWarningEventInfo : ActionHeader
{
    QX_DateTimeEx stuUTC;
    UShortPoint stuPoint;
    float fColdSpotValue;
    int32_t emTemperatureUnit;
    uint8_t byReserved[1024];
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
    int32_t emSex;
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

struct AnatomyTempDetectEventInfo
{
    int32_t nChannelID;
    int32_t nAction;
    char szName[128];
    double dbPTS;
    QX_DateTimeEx stuUTC;
    uint32_t dwEventID;
    int32_t emClass;
    int32_t nPresetID;
    ManTemperature stuManTempInfo;
    ThermalImage stuVisSceneImage;
    ThermalImage stuThermalSceneImage;
    uint32_t dwSequence;
    uint32_t dwEventRelevanceID;
    BOOL bIsFaceRecognition;
    Owned<EventImageInfo> pstuImages;
    int32_t nImageNum;
    BOOL bRealUTC;
    uint32_t dwReserved;
    QX_DateTimeEx stuRealUTC;
    uint8_t byReserved2[2024];
};
void Fields(Io& io, AnatomyTempDetectEventInfo& r);

struct FireWarningEventInfo
{
    int32_t nChannelID;
    char szName[128];
    GroupUnread stuGroup;
    int32_t nAction;
    uint32_t dwFSID;
    int32_t emPicType;
    BOOL bIsLeaveFireDetect;
    Owned<EventImageInfo> pstuImages;
    int32_t nImageNum;
    uint8_t byReserved[1004];
};
void Fields(Io& io, FireWarningEventInfo& r);

struct ProfileAlarmTransmitEventInfo
{
    int32_t nChannelID;
    uint32_t dwEventID;
    char szName[128];
    double dbPTS;
    int32_t nAction;
    QX_DateTimeEx stuUTC;
    int32_t emSenseMethod;
    int32_t emDevSrcType;
    char szUserID[32];
    int32_t emTransmittedAlarm;
    BOOL bRealUTC;
    QX_DateTimeEx stuRealUTC;
    uint32_t dwReserved;
    int32_t nPercent;
    uint8_t byReserved2[128];
    int32_t nChannel;
    uint8_t byReserved3[128];
    double dbValue;
    char szUnit[32];
    uint8_t byReserved4[256];
    char szSN[32];
    char szSnapURL[128];
    uint32_t dwAlarmLevel;
    uint8_t byReserved5[252];
};
void Fields(Io& io, ProfileAlarmTransmitEventInfo& r);

}  // namespace kt::smartevents
