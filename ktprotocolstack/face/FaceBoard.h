// The face-recognition module of an access or intercom device.
#pragma once

#include <vector>

#include "ktprotocolstack/base/Request.h"

namespace kt::face {

inline constexpr const char* kLedTypes[] = {"", "Net", "Power", "Info", "Alarm"};
using LedType = Named<kLedTypes>;

struct LedModeParam
{
    uint32_t dwSize = sizeof(LedModeParam);
    LedType emLedType;
    int32_t nMode;  // -1: not sent
    uint32_t dwReserved;
};
static_assert(sizeof(LedModeParam) == 16);
void Fields(Io& io, LedModeParam& param);

struct InkScreenModeInfo
{
    char szName[32];
    int32_t nType;
    uint8_t byReserved[252];
};
void Fields(Io& io, InkScreenModeInfo& mode);

struct InkScreenCaps
{
    uint32_t dwSize = sizeof(InkScreenCaps);
    int32_t nModeNum;
    InkScreenModeInfo stuModes[32];
};
static_assert(sizeof(InkScreenCaps) == 9224);
void Fields(Io& io, InkScreenCaps& caps);

struct InkScreenConfig
{
    uint32_t dwSize = sizeof(InkScreenConfig);
    char szName[32];
    int32_t nType;
    uint8_t byReserved[252];
};
static_assert(sizeof(InkScreenConfig) == 292);
void Fields(Io& io, InkScreenConfig& config);

using CReqSetLedMode = Request<"faceBoard.setLedMode", LedModeParam, None, Answer::Result>;
using CReqFaceBoardGetInkScreenCaps = Request<"faceBoard.getInkScreenCaps", None, InkScreenCaps>;
using CReqGetFaceBoardInkScreenConfig = Request<"faceBoard.getInkScreenConfig", None, InkScreenConfig>;
using CReqSetFaceBoardInkScreenConfig = Request<"faceBoard.setInkScreenConfig", InkScreenConfig>;

// ---- fans, power and temperatures ----

struct FanSpeedInfo
{
    uint32_t dwSize = sizeof(FanSpeedInfo);
    char szName[64];
    int32_t nSpeed;
};
static_assert(sizeof(FanSpeedInfo) == 72);

struct TemperatureInfo
{
    uint32_t dwSize = sizeof(TemperatureInfo);
    char szName[64];
    float fTemperature;
};
static_assert(sizeof(TemperatureInfo) == 72);

inline constexpr const char* kPowerSupplySwitchStates[] = {"Off", "On", "OnFault"};
using PowerSupplySwitchState = Named<kPowerSupplySwitchStates>;

inline constexpr const char* kCurrentStates[] = {"", "OverCurrent", "Normal", "UnderCurrent"};
using CurrentState = Named<kCurrentStates>;

inline constexpr const char* kVoltageStates[] = {"", "OverVoltage", "Normal", "UnderVoltage"};
using VoltageState = Named<kVoltageStates>;

struct PowerSupplyInfo
{
    uint32_t dwSize = sizeof(PowerSupplyInfo);
    PowerSupplySwitchState emSwitch;
    CurrentState emCurrentState;
    VoltageState emVoltageState;  // the same
};
static_assert(sizeof(PowerSupplyInfo) == 16);
void Fields(Io& io, PowerSupplyInfo& power);

inline constexpr const char* kBatteryExists[] = {"", "Exist", "Missing"};
using BatteryExist = Named<kBatteryExists>;

inline constexpr const char* kBatteryStates[] = {"", "Normal", "Low"};
using BatteryState = Named<kBatteryStates>;

inline constexpr const char* kTemperStates[] = {"",           "LowTemper",  "NormalTemper",
                                                "HighTemper", "OverTemper", "AbnormalTemper"};
using TemperState = Named<kTemperStates>;

struct BatteryInfo
{
    uint32_t dwSize = sizeof(BatteryInfo);
    int32_t nPercent;
    BOOL bCharging;
    BatteryExist emBatExist;
    BatteryState emState;
    float fVoltage;
    TemperState emTemperState;
};
static_assert(sizeof(BatteryInfo) == 28);
void Fields(Io& io, BatteryInfo& battery);

struct FanSpeedResult
{
    std::vector<FanSpeedInfo> fans;
};
void Fields(Io& io, FanSpeedResult& result);

struct TemperatureResult
{
    std::vector<TemperatureInfo> temperatures;
};
void Fields(Io& io, TemperatureResult& result);

struct PowerStateResult
{
    std::vector<PowerSupplyInfo> supplies;
    std::vector<BatteryInfo> batteries;
};
void Fields(Io& io, PowerStateResult& result);

using CReqFaceBoradInstance = Instance<"faceBoard.factory.instance", None, ObjectAlways>;
using CReqFaceBoardDestroy = Request<"faceBoard.destroy", None, None, Answer::Result, ObjectAlways>;
using CReqGetFanSpeed = Request<"faceBoard.getFanSpeed", None, FanSpeedResult, Answer::Result, ObjectAlways>;
using CReqGetPowerState = Request<"faceBoard.getPowerState", None, PowerStateResult, Answer::Result, ObjectAlways>;
using CReqGetTemperature = Request<"faceBoard.getTemperature", None, TemperatureResult, Answer::Result, ObjectAlways>;

// ---- values by their place on the board ----

enum TemperatureUnit : int32_t
{
    kCentigrade,
    kFahrenheit,
    kKelvin,
};

inline constexpr const char* kFaceBoardCapsTemperatureUnits[] = {"Centigrade", "Fahrenheit", "Kelvin"};
using FaceBoardCapsTemperatureUnit = Named<kFaceBoardCapsTemperatureUnits>;

struct FaceBoardCaps
{
    uint32_t dwSize = sizeof(FaceBoardCaps);
    BOOL bHasBattery;
    BOOL bPowerVoltageDetect;
    int32_t bTemperatures;
    int32_t bOSDTemperatureUnit;
    int32_t nUnitNum;
    FaceBoardCapsTemperatureUnit emUnits[8];  // TemperatureUnit
    BOOL bSupportDevStateLight;
};
void Fields(Io& io, FaceBoardCaps& caps);

enum BoardLocation : int32_t
{
    kAllLocations = 1,
    kPowerLocation,
    kCabinetLocation,
    kGlobalLocation,
    kMainboardLocation,
    kCardLocation,
    kBackboardLocation,
    kCpuLocation,
};

inline constexpr const char* kFaceBoardLocations[] = {"",          "All",  "Power",     "Cabinet", "Global",
                                                      "Mainboard", "Card", "Backboard", "CPU"};
using FaceBoardLocation = Named<kFaceBoardLocations>;

struct BoardLocationParam
{
    uint32_t dwSize = sizeof(BoardLocationParam);
    FaceBoardLocation emType;  // BoardLocation
};
void Fields(Io& io, BoardLocationParam& param);

inline constexpr const char* kBasicLocations[] = {"All", "CPU", "Cabinet", "Mainboard", "Power"};
using BasicLocation = Named<kBasicLocations>;

struct BoardLocationBasicParam
{
    uint32_t dwSize = sizeof(BoardLocationBasicParam);
    BasicLocation emType;
};
void Fields(Io& io, BoardLocationBasicParam& param);

inline constexpr const char* kLocationCpus[] = {"CPU"};
using LocationCpu = Named<kLocationCpus>;

struct CpuLocationParam
{
    uint32_t dwSize = sizeof(CpuLocationParam);
    LocationCpu emType;
};
void Fields(Io& io, CpuLocationParam& param);

struct LocationValueEntry
{
    int32_t emType;  // BoardLocation
    int32_t nValueNum;
    float afValue[64];
    uint8_t byReserved[128];
};

struct LocationValueSeries  // one entry for each place that the device tells of
{
    uint32_t dwSize = sizeof(LocationValueSeries);
    int32_t nEntryNum;
    LocationValueEntry stuEntries[7];
};
void Fields(Io& io, LocationValueSeries& series);

struct InfoValueRow
{
    double adValue[64];
    int32_t nValueNum;
};
void Convert(Io& at, InfoValueRow& row);

struct InfoValueTable
{
    uint32_t dwSize = sizeof(InfoValueTable);
    uint32_t dwReserved;
    int32_t nRowNum;
    InfoValueRow stuRows[8];
};
void Fields(Io& io, InfoValueTable& table);

struct InfoCommand
{
    uint32_t nTypeId;
    uint32_t nCmd;
    uint8_t byReserved[256];
};
void Fields(Io& io, InfoCommand& command);
using InfoCommandList = Member<"Info", std::vector<InfoCommand>>;

struct FaceBoardWeatherInfo
{
    uint32_t dwSize = sizeof(FaceBoardWeatherInfo);
    float fWindSpeed;
    float fWindDirection;
    float fHumidity;
    float fTemperature;
    float fAirPressure;
    float fSunBathe;
};
void Fields(Io& io, FaceBoardWeatherInfo& weather);

struct EncodeBlendConfig
{
    int32_t bEncodeBlend;
    uint32_t nMask;
};
void Fields(Io& io, EncodeBlendConfig& config);

struct LocationIntList  // -1: not given
{
    int32_t nValueNum;
    int32_t nValues[16];
};
void Convert(Io& at, LocationIntList& list);

struct LocationIntLists
{
    uint32_t dwSize = sizeof(LocationIntLists);
    LocationIntList stuCPU;
    LocationIntList stuCabinet;
    LocationIntList stuMainboard;
    LocationIntList stuPower;
};
void Fields(Io& io, LocationIntLists& lists);

}  // namespace kt::face
