// Sensors, keypads and other parts of alarm systems.
#pragma once

#include "ktprotocolstack/base/Geometry.h"
#include "ktprotocolstack/base/Gps.h"
#include "ktprotocolstack/base/Names.h"
#include "ktprotocolstack/events/Names.h"
#include "ktprotocolstack/events/StreamEvent.h"

namespace kt::events {

struct FireWarningInfo : WithStartStop, WithIndex
{
    int32_t nPresetId;
    LongRect stuBoundingBox;
    TemperatureScale emTemperatureUnit;
    float flTemperature;
    uint32_t nDistance;
    uint32_t nLongitude;
    uint32_t nLatitude;
    int32_t bIsLeaveFireDetect;
    uint8_t byReserved[244];
};
static_assert(sizeof(FireWarningInfo) == 320);
void Fields(Io& io, FireWarningInfo& r);

inline constexpr const char* kPosChanges[] = {"Add", "Remove", "Modify"};
using PosChange = Named<kPosChanges>;

inline constexpr const char* kPOSManageProtocols[] = {"", "NONE", "POS"};
using POSManageProtocol = Named<kPOSManageProtocols>;

struct POSManageEventInfo : WithAction, WithName<64>
{
    PosChange emType;
    uint32_t nPosID;
    int32_t nLinkChannel[32];
    int32_t nLinkChannelNum;
    POSManageProtocol emProtocol;
    uint8_t byReserved[1024];
};
static_assert(sizeof(POSManageEventInfo) == 1236);
void Fields(Io& io, POSManageEventInfo& r);

using RemoteControlStatusMode = Named<kWirelessDeviceModes>;

struct RemoteControlStatusEventInfo : WithName<32>
{
    QX_DateTimeEx stuDataUTC;
    uint32_t nID;
    char szUser[32];
    RemoteControlStatusMode emMode;
    uint8_t byReserved[1024];
};
static_assert(sizeof(RemoteControlStatusEventInfo) == 1132);
void Fields(Io& io, RemoteControlStatusEventInfo& r);

struct SoundAlarmEventInfo : WithIndex
{
    QX_DateTimeEx stuDataUTC;
    uint8_t byReserved[1024];
};
static_assert(sizeof(SoundAlarmEventInfo) == 1064);
void Fields(Io& io, SoundAlarmEventInfo& r);

struct FlowMeterInfoEventInfo
{
    uint32_t dwSize = sizeof(FlowMeterInfoEventInfo);
    float flInstantRate;
    float flInstantFlow;
    float flTotalFlow;
    float flCurDayFlow;
    uint32_t nCurDayWorkingTime;
    uint32_t nTotalWorktingTime;
    GpsInfo stuGPS;
    float flCurTemp;
    uint8_t byReserved[4];
};
static_assert(sizeof(FlowMeterInfoEventInfo) == 816);
void Fields(Io& io, FlowMeterInfoEventInfo& r);

struct RFIDInfoEventInfo : WithNotStarted, WithIndex, WithTime
{
    int32_t nRFIDNum;
    char szRFID[10][12];
};
static_assert(sizeof(RFIDInfoEventInfo) == 168);
void Fields(Io& io, RFIDInfoEventInfo& r);

struct BetweenRulesTemperDiffAlarmEventInfo : WithNotStarted, WithIndex, RealTime
{
    int32_t nChannel;
    HeatCondition emAlarmCondition;
    int32_t nRuleId1;
    int32_t nRuleId2;
    float flDiffValue;
    TemperatureScale emTemperatureUnit;
    uint32_t nPresetID;
    uint8_t byReserved[1152];
};
static_assert(sizeof(BetweenRulesTemperDiffAlarmEventInfo) == 1228);
void Fields(Io& io, BetweenRulesTemperDiffAlarmEventInfo& r);

struct HotSpotWarningEventInfo : WithNotStarted, WithIndex, RealTime
{
    ShortPoint stuPoint;
    float flHotSpotValue;
    TemperatureScale emTemperatureUnit;
    uint8_t byReserved[1024];
};
static_assert(sizeof(HotSpotWarningEventInfo) == 1084);
void Fields(Io& io, HotSpotWarningEventInfo& r);

struct ColdSpotWarningEventInfo : WithNotStarted, WithIndex, RealTime
{
    ShortPoint stuPoint;
    float flColdSpotValue;
    TemperatureScale emTemperatureUnit;
    uint8_t byReserved[1024];
};
static_assert(sizeof(ColdSpotWarningEventInfo) == 1084);
void Fields(Io& io, ColdSpotWarningEventInfo& r);

struct FireSpot
{
    int32_t nPresetId;
    Rect stuBoundingBox;
    TemperatureScale emTemperatureUnit;
    float flTemperature;
    uint32_t nDistance;
    uint32_t nLongitude;
    uint32_t nLatitude;
    int32_t nPosition[3];
    uint8_t byReserved[32];
    float flAltitude;
    uint32_t nThermoHFOV;
    uint32_t nThermoVFOV;
    uint32_t nFSID;
    uint8_t byReserved2[4];
    uint32_t nFiringGPSLongitude;
    uint32_t nFiringGPSLatitude;
    double dbAltitude;
    uint8_t byReserved3[32];
    int32_t nFireType;
    uint8_t byReserved4[148];
};
static_assert(sizeof(FireSpot) == 304);
void Fields(Io& io, FireSpot& r);

struct FireWarningInfoEventInfo : WithIndex, RealTime
{
    int32_t nInfoNum;
    FireSpot stuInfo[4];
    uint8_t byReserved[1280];
};
static_assert(sizeof(FireWarningInfoEventInfo) == 2544);
void Fields(Io& io, FireWarningInfoEventInfo& r);

struct FaceOverHeatingEventInfo : WithIndex
{
    int32_t nRelativeID;
    TemperatureScale emTemperatureUnit;
    float flTemperatureValue;
    uint8_t byReserved[124];
};
static_assert(sizeof(FaceOverHeatingEventInfo) == 140);
void Fields(Io& io, FaceOverHeatingEventInfo& r);

struct SensorAbnormalEventInfo : WithNotStarted, WithIndex, WithTime, RealTime
{
    SensorFault emStatus;
    SensorType emSenseMethod;
    uint8_t byReserved[1148];
};
static_assert(sizeof(SensorAbnormalEventInfo) == 1240);
void Fields(Io& io, SensorAbnormalEventInfo& r);

struct PollingAlarmEventInfo : RealTime
{
    QX_DateTimeEx stuDataUTC;
    char szPollingID[64];
    char szSN[64];
    int32_t nSupplyLight;
    int32_t nKeyboard;
    int32_t nCard;
    int32_t nScreen;
    int32_t nVoice;
    int32_t nCamera;
    uint8_t byReserved[824];
};
static_assert(sizeof(PollingAlarmEventInfo) == 1052);
void Fields(Io& io, PollingAlarmEventInfo& r);

struct PowerSwitcherAlarmEventInfo : StreamEvent, WithName<>
{
    int32_t nPowerVoltage;
    int32_t nPowerCurrent;
    int32_t nPowerValue;
    int32_t nSwitchOn;
    int32_t nPowerState;
    InterfaceType emInterfaceType;
    uint8_t byReserved[1020];
};
static_assert(sizeof(PowerSwitcherAlarmEventInfo) == 1216);
void Fields(Io& io, PowerSwitcherAlarmEventInfo& r);

inline constexpr const char* kLabelStates[] = {"Enter", "Leave"};
using LabelState = Named<kLabelStates>;

struct LabelInfoAlarmEventInfo : WithIndex
{
    char szIndexIs[8];
    int32_t nVideoIndex;
    uint32_t nACK;
    char szReceiverID[16];
    char szLabelID[16];
    QX_DateTimeEx stuDateTime;
    LabelState emState;
    uint8_t byReserved[1024];
};
static_assert(sizeof(LabelInfoAlarmEventInfo) == 1116);
void Fields(Io& io, LabelInfoAlarmEventInfo& r);

struct AlarmExtendedEventInfo : WithSize<AlarmExtendedEventInfo>, WithNotStarted, WithIndex, WithDateTime
{
};
static_assert(sizeof(AlarmExtendedEventInfo) == 36);

// AlarmInputSourceSignal, PSTNBreakLine
struct AlarmInputSourceSignalEventInfo : WithSize<AlarmInputSourceSignalEventInfo>,
                                         WithNotStarted,
                                         WithIndex,
                                         WithDateTime,
                                         RealTime
{
    uint8_t byReserved[1024];
};
static_assert(sizeof(AlarmInputSourceSignalEventInfo) == 1100);

struct ProfileAlarmTransmitEventInfo : WithSize<ProfileAlarmTransmitEventInfo>,
                                       WithNotStarted,
                                       WithIndex,
                                       WithDateTime,
                                       RealTime
{
    SensorType emSenseMethod;
    char szUserID[128];
    AlarmSource emDevSrcType;
    ProfileAlarm emAlarmType;
    char szSN[32];
    char szSnapURL[128];
    int32_t bRealUTC2;
    QX_DateTimeEx stuRealUTC2;
    int32_t nPercent;
    int32_t nChannel;
    double dbValue;
    char szUnit[32];
    int32_t nVideoLinkChannel;
    uint8_t byReserved[2556];
};
static_assert(sizeof(ProfileAlarmTransmitEventInfo) == 3024);
void Fields(Io& io, ProfileAlarmTransmitEventInfo& r);

inline constexpr const char* kAlarmClearTypes[] = {"", "All", "AlarmArea", "AlarmLocal"};
using AlarmClearType = Named<kAlarmClearTypes>;

struct AlarmClearEventInfo : WithSize<AlarmClearEventInfo>, WithAction, WithIndex, WithDateTime
{
    AlarmClearType emType;
    int32_t nAreasNum;
    uint32_t nAreas[64];
    int32_t nZonesNum;
    uint32_t nZones[256];
};
static_assert(sizeof(AlarmClearEventInfo) == 1328);
void Fields(Io& io, AlarmClearEventInfo& r);

struct ModuleLostEventInfo : WithSize<ModuleLostEventInfo>, WithIndex, WithDateTime, RealTime
{
    PanelBus emType;
    int32_t nAddrNum;
    int32_t nAddr[256];
    char szDevType[64];
    int32_t bOnline;
    char szSN[32];
    uint8_t byReserved[1024];
};
static_assert(sizeof(ModuleLostEventInfo) == 2228);
void Fields(Io& io, ModuleLostEventInfo& r);

struct BatteryPowerEventInfo : WithSize<BatteryPowerEventInfo>, WithDateTime
{
    uint8_t byReserved[4];
    int32_t nPercent;
    float flVoltage;
    int32_t bCharging;
};
static_assert(sizeof(BatteryPowerEventInfo) == 44);
void Fields(Io& io, BatteryPowerEventInfo& r);

struct AlarmOutputEventInfo : StreamEvent, RealTime
{
};
static_assert(sizeof(AlarmOutputEventInfo) == 84);

struct PSTNReportFailureEventInfo : WithTime
{
};
static_assert(sizeof(PSTNReportFailureEventInfo) == 36);

inline constexpr const char* kGsmFaults[] = {"", "GSMModule", "SIMCard"};
using GsmFault = Named<kGsmFaults>;

struct NoGSMFieldEventInfo : ActionEvent, RealTime
{
    GsmFault emFaultType;
    uint8_t byReserved[1024];
};
static_assert(sizeof(NoGSMFieldEventInfo) == 1108);
void Fields(Io& io, NoGSMFieldEventInfo& r);

struct AlarmBoxAlarmEventInfo : NumberedEvent, WithName<64>
{
    uint32_t nAlarmBoxIndex;
    uint32_t nAlarmIndex;
    uint8_t byReserved[1016];
};
static_assert(sizeof(AlarmBoxAlarmEventInfo) == 1144);
void Fields(Io& io, AlarmBoxAlarmEventInfo& r);

// KeypadTamper, KeypadFailure, SirenTamper, KeypadLock
struct KeypadTamperEventInfo : StreamEvent, RealTime
{
    uint8_t byReserved[2048];
};
static_assert(sizeof(KeypadTamperEventInfo) == 2132);

struct WireLessDevBatteryLossEventInfo : StreamEvent, WithName<32>, RealTime
{
    char szAreaName[32];
    char szModel[32];
    char szSN[32];
    uint8_t byReserved[2048];
};
static_assert(sizeof(WireLessDevBatteryLossEventInfo) == 2260);
void Fields(Io& io, WireLessDevBatteryLossEventInfo& r);

struct AlarmNetEventInfo : StreamEvent, WithName<>
{
    char szTrigger[32];
    char szDesc[128];
    uint8_t byReserved[2092];
};
static_assert(sizeof(AlarmNetEventInfo) == 2424);
void Fields(Io& io, AlarmNetEventInfo& r);

struct PicUploadAlarmEventInfo : StreamEvent
{
    char szProtocol[16];
    char szPicDirectory[128];
    uint8_t byReserved[1028];
};
static_assert(sizeof(PicUploadAlarmEventInfo) == 1216);
void Fields(Io& io, PicUploadAlarmEventInfo& r);

struct UserPassConfirmEventInfo : StreamEvent, RealTime
{
    uint32_t nCount;
    DoorDirection emType;
    uint8_t byReserved[1028];
};
static_assert(sizeof(UserPassConfirmEventInfo) == 1120);
void Fields(Io& io, UserPassConfirmEventInfo& r);

struct SIAEventInfo : StreamEvent, RealTime
{
    int32_t nFormat;
    char szMessageData[32];
    char szURL[512];
    char szAreaName[128];
    char szID[32];
    char szName[128];
    uint8_t byReserved[2048];
};
static_assert(sizeof(SIAEventInfo) == 2968);
void Fields(Io& io, SIAEventInfo& r);

struct APConnectEventInfo : StreamEvent, RealTime
{
    char szMAC[32];
    uint8_t byReserved[2048];
};
static_assert(sizeof(APConnectEventInfo) == 2164);
void Fields(Io& io, APConnectEventInfo& r);

struct DGSErrorReportEventInfo : StreamEvent, RealTime
{
    uint32_t nErrorCode;
    uint8_t byReserved[2048];
};
static_assert(sizeof(DGSErrorReportEventInfo) == 2136);
void Fields(Io& io, DGSErrorReportEventInfo& r);

struct ResidentAlarmEventInfo : StreamEvent, RealTime
{
    uint32_t nTime;
    int32_t nTriggerType;
    char szMac[32];
    uint8_t byReserved[2012];
};
static_assert(sizeof(ResidentAlarmEventInfo) == 2136);
void Fields(Io& io, ResidentAlarmEventInfo& r);

}  // namespace kt::events
