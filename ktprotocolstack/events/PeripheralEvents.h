// Parts of devices, and what is connected to them.
#pragma once

#include "ktprotocolstack/base/Geometry.h"
#include "ktprotocolstack/base/Gps.h"
#include "ktprotocolstack/base/Names.h"
#include "ktprotocolstack/base/SceneNames.h"
#include "ktprotocolstack/events/Names.h"
#include "ktprotocolstack/events/StreamEvent.h"

namespace kt::events {

struct AbnormalRestartEventInfo : StreamEvent
{
    uint32_t nAbnormalCode;
    uint8_t byReserved[1024];
};
static_assert(sizeof(AbnormalRestartEventInfo) == 1072);
void Fields(Io& io, AbnormalRestartEventInfo& r);

inline constexpr const char* kLeStatusSyncFunctions[] = {"",         "WightLight",  "Siren",
                                                         "LensMask", "SupperLight", "VlogState"};
using LeStatusSyncFunction = Named<kLeStatusSyncFunctions>;

struct LeFunctionStatusSyncEventInfo : StreamEvent, WithName<>
{
    LeStatusSyncFunction emFunction;
    int32_t bStatus;
    uint8_t byReserved[1024];
};
static_assert(sizeof(LeFunctionStatusSyncEventInfo) == 1204);
void Fields(Io& io, LeFunctionStatusSyncEventInfo& r);

struct ChannelCapsChangeEventInfo : ActionEvent, WithEventID, WithPts
{
    uint32_t nChannel;
    int32_t nOldCapsNum;
    int32_t nNewCapsNum;
    char szOldCaps[16][64];
    char szNewCaps[16][64];
    uint8_t byReserved[1020];
};
static_assert(sizeof(ChannelCapsChangeEventInfo) == 3136);
void Fields(Io& io, ChannelCapsChangeEventInfo& r);

struct DevBoardHotPlugEventInfo : WithTime
{
    PlugAction emDataAction;
    int32_t nBoardSlot;
    uint8_t byReserved[512];
};
static_assert(sizeof(DevBoardHotPlugEventInfo) == 556);
void Fields(Io& io, DevBoardHotPlugEventInfo& r);

inline constexpr const char* kPeripheralTypes[] = {"",
                                                   "RFIDOffLine",
                                                   "RFIDOutage",
                                                   "LidarOffLine",
                                                   "LidarOutage",
                                                   "ScreenOutage",
                                                   "TrumpetOutage",
                                                   "AlarmLightOutage"};
using PeripheralType = Named<kPeripheralTypes>;

inline constexpr const char* kPeripheralFaults[] = {"",
                                                    "RFIDOffLine",
                                                    "RFIDOutage",
                                                    "LidarOffLine",
                                                    "LidarOutage",
                                                    "ScreenOutage",
                                                    "TrumpetOutage",
                                                    "AlarmLightOutage",
                                                    "CameraOffLine",
                                                    "RCDOffLine",
                                                    "RadarOffLine",
                                                    "FlashLampOffLine",
                                                    "StroboLampOffLine",
                                                    "FlashLameLifeWarning"};
using PeripheralFault = Named<kPeripheralFaults>;

struct DeviceAbnormalEventInfo : NamedEvent
{
    PeripheralType emPeripheralType;
    PeripheralFault emAbnormalPeripheralList[4];
    int32_t nAbnormalPeripheralListNum;
    uint8_t byReserved[1000];
};
static_assert(sizeof(DeviceAbnormalEventInfo) == 1208);
void Fields(Io& io, DeviceAbnormalEventInfo& r);

struct RegulatorAbnormalEventInfo : NamedEvent, RealTime
{
    char szTypes[32];
    uint8_t byReserved[2048];
};
static_assert(sizeof(RegulatorAbnormalEventInfo) == 2304);
void Fields(Io& io, RegulatorAbnormalEventInfo& r);

// KtopCustom, KtopCustomOnce
struct KtopCustomEventInfo : NamedEvent
{
    int32_t nSourceIndex;
    char szAppName[128];
    char szAppVersion[64];
    char szCustomData[4096];
    uint8_t byReserved[3068];
};
static_assert(sizeof(KtopCustomEventInfo) == 7544);
void Fields(Io& io, KtopCustomEventInfo& r);

inline constexpr const char* kPtzActions[] = {"", "None", "Pattern", "Scan", "Tour", "Pan"};
using PtzAction = Named<kPtzActions>;

struct PtzAbnormalEventInfo : StreamEvent
{
    PtzAction emDataAction;
    int32_t nReason;
    uint8_t byReserved[1024];
};
static_assert(sizeof(PtzAbnormalEventInfo) == 1076);
void Fields(Io& io, PtzAbnormalEventInfo& r);

inline constexpr const char* kAppCmdStates[] = {
    "",          "Preparing",       "Downloading", "Upgrading",     "Invalid",        "Failed",       "Succeeded",
    "Cancelled", "NotEnoughMemory", "FileUnmatch", "OEMNotCompare", "UnmatchVersion", "PartUpgraded", "SetUrl"};
using AppCmdState = Named<kAppCmdStates>;

struct AppCmdStateEventInfo : ActionEvent
{
    char szUuid[64];
    AppCommand emType;
    AppCmdState emState;
    int32_t nProgress;
    uint8_t byReserved[508];
};
static_assert(sizeof(AppCmdStateEventInfo) == 624);
void Fields(Io& io, AppCmdStateEventInfo& r);

struct SolarcellSystemInfoEventInfo : ActionEvent, WithPts
{
    int32_t nPercent;
    float flVoltage;
    float flTemperature;
    float flControllerTemper;
    float flSolarPanelVoltage;
    float flCurrent;
    float flPower;
    int32_t nTotalRunDay;
    int32_t nOverDischargeTimes;
    int32_t nTotalChargeTimes;
    int32_t nWarningMessage[32];
    int32_t nWarningMessageNum;
    uint8_t byReserved[1780];
};
static_assert(sizeof(SolarcellSystemInfoEventInfo) == 2000);
void Fields(Io& io, SolarcellSystemInfoEventInfo& r);

inline constexpr const char* kSleepModes[] = {"", "Timing", "ShortMessage", "TimePeriod", "MoveCtrl"};
using SleepMode = Named<kSleepModes>;

struct SleepControlStatusEventInfo : StreamEvent
{
    int32_t nDevStatus;
    SleepMode emSleepMode;
};
static_assert(sizeof(SleepControlStatusEventInfo) == 52);
void Fields(Io& io, SleepControlStatusEventInfo& r);

inline constexpr const char* kScreenSaverStatuses[] = {"Unknown", "Open", "Close"};
using ScreenSaverStatus = Named<kScreenSaverStatuses>;

struct ScreenSaverEventInfo : WithAction
{
    ScreenSaverStatus emStatus;
    int32_t bScreenOff;
    int32_t bClosePage;
    uint8_t byReserved[128];
};
static_assert(sizeof(ScreenSaverEventInfo) == 144);
void Fields(Io& io, ScreenSaverEventInfo& r);

struct ASGSelfCheckEventInfo : StreamEvent
{
    int32_t nResult;
    int32_t nErrorcode;
    int32_t nFaultNoListNum;
    uint32_t nFaultNoList[32];
    int32_t nFirmwareErrorcode;
    int32_t nMotorErrorcode;
    uint8_t byReserved[2560];
};
static_assert(sizeof(ASGSelfCheckEventInfo) == 2752);
void Fields(Io& io, ASGSelfCheckEventInfo& r);

struct RefrigeShutDownEventInfo : WithAction, WithIndex
{
    uint32_t nLeftTime;
    uint8_t byReserved[1020];
};
static_assert(sizeof(RefrigeShutDownEventInfo) == 1032);
void Fields(Io& io, RefrigeShutDownEventInfo& r);

inline constexpr const char* kMobileCarriers[] = {"", "ChinaTelecom", "ChinaMobile", "ChinaUnicom"};
using MobileCarrier = Named<kMobileCarriers>;

struct Aroud4GProbeSearchEventInfo : WithAction, WithIndex
{
    char szIMSI[20];
    char szIMEI[20];
    MobileCarrier emAPN;
    int32_t nStrength;
    DateTime stuTime;
    uint8_t byReserved[1020];
};
static_assert(sizeof(Aroud4GProbeSearchEventInfo) == 1100);
void Fields(Io& io, Aroud4GProbeSearchEventInfo& r);

struct IMSICheckEventInfo : StreamEvent
{
    char szIMSI[32];
    uint8_t byReserved[1024];
};
static_assert(sizeof(IMSICheckEventInfo) == 1100);
void Fields(Io& io, IMSICheckEventInfo& r);

struct CoaxialAlarmLocalEventInfo : StreamEvent, WithName<64>, RealTime
{
    int32_t nAlarmChannel;
    SensorType emSenseMethod;
    uint8_t byReserved[2044];
};
static_assert(sizeof(CoaxialAlarmLocalEventInfo) == 2200);
void Fields(Io& io, CoaxialAlarmLocalEventInfo& r);

// CoaxialHighTemperatureAlarm, CoaxialLowTemperatureAlarm
struct CoaxialHighTemperatureAlarmEventInfo : NamedEvent
{
    int32_t nAlarmChannel;
    float flValue;
    uint8_t byReserved[1024];
};
static_assert(sizeof(CoaxialHighTemperatureAlarmEventInfo) == 1216);
void Fields(Io& io, CoaxialHighTemperatureAlarmEventInfo& r);

struct HumidityAlarmEventInfo : NamedEvent
{
    float flCurrentValue;
    float flLimitValue;
    GpsInfo stuGPS;
    uint8_t byReserved[1024];
};
static_assert(sizeof(HumidityAlarmEventInfo) == 1992);
void Fields(Io& io, HumidityAlarmEventInfo& r);

struct RainFallMsgEventInfo : NamedEvent
{
    SceneClassEx emClass;
    RealOrAlarm emEventType;
    float flRainLevel;
    int32_t nStatus;
    uint8_t byReserved[1024];
};
static_assert(sizeof(RainFallMsgEventInfo) == 1224);
void Fields(Io& io, RainFallMsgEventInfo& r);

struct TemperatureAlarmEventInfo : WithSize<TemperatureAlarmEventInfo>, WithNotStarted, WithDateTime, WithName<64>
{
    float flCurrent;
    GpsInfo stuGPS;
    uint8_t byReserved[1064];
};
static_assert(sizeof(TemperatureAlarmEventInfo) == 1944);
void Fields(Io& io, TemperatureAlarmEventInfo& r);

struct FanSpeedAlarmEventInfo : WithSize<FanSpeedAlarmEventInfo>, WithNotStarted, WithIndex, WithName<64>
{
    uint32_t nCurrent;
    uint8_t byReserved[1088];
};
static_assert(sizeof(FanSpeedAlarmEventInfo) == 1168);
void Fields(Io& io, FanSpeedAlarmEventInfo& r);

struct HeatImagingTemperInfo : WithStartStop, WithName<64>, RealTime
{
    int32_t nAlarmId;
    HeatResult emResult;
    HeatCondition emAlarmCondition;
    float flValue;
    TemperatureScale emTemperatureUnit;
    ShortPoint stuCoordinate;
    int32_t nPresetID;
    int32_t nChannel;
    int32_t nPointNum;
    ShortPoint stuPoints[20];
    double dbMaxValue;
    double dbMinValue;
    uint8_t byReserved[1168];
};
static_assert(sizeof(HeatImagingTemperInfo) == 1408);
void Fields(Io& io, HeatImagingTemperInfo& r);

struct Oil4GFlowRateEventInfo : WithAction, WithIndex
{
    uint32_t nFlowRate;
    uint8_t byReserved[512];
};
static_assert(sizeof(Oil4GFlowRateEventInfo) == 524);
void Fields(Io& io, Oil4GFlowRateEventInfo& r);

struct BatteryLowPowerEventInfo : WithSize<BatteryLowPowerEventInfo>, WithNotStarted, WithIndex, WithDateTime, RealTime
{
    int32_t nPercent;
    GpsInfo stuGPS;
    uint8_t byReserved[1024];
};
static_assert(sizeof(BatteryLowPowerEventInfo) == 1880);
void Fields(Io& io, BatteryLowPowerEventInfo& r);

struct GyroAbnormalAttitudeEventInfo : NumberedEvent
{
    double dbGyroCurRoll;
    double dbGyroCurPitch;
    double dbGyroCurAccel;
    uint8_t byReserved[1024];
};
static_assert(sizeof(GyroAbnormalAttitudeEventInfo) == 1104);
void Fields(Io& io, GyroAbnormalAttitudeEventInfo& r);

}  // namespace kt::events
