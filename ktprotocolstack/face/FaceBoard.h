// The face-recognition module of an access or intercom device.
#pragma once

#include <vector>

#include "ktprotocolstack/base/Request.h"

namespace kt::face {

inline constexpr const char* kFaceBoardLedTypes[] = {"", "Net", "Power", "Info", "Alarm"};
using FaceBoardLedType = Named<kFaceBoardLedTypes>;

struct LedModeParam
{
    uint32_t dwSize = sizeof(LedModeParam);
    FaceBoardLedType emLedType;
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
    Original original;
};
void Fields(Io& io, InkScreenConfig& config);

using CReqSetLedMode = Request<"faceBoard.setLedMode", LedModeParam, None, Answer::Result>;
using CReqFaceBoardGetInkScreenCaps = Request<"faceBoard.getInkScreenCaps", None, InkScreenCaps, Answer::IfTrue>;
using CReqGetFaceBoardInkScreenConfig = Request<"faceBoard.getInkScreenConfig", None, InkScreenConfig, Answer::IfTrue>;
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

inline constexpr const char* kPowerSwitchStates[] = {"Off", "On", "OnFault"};
using PowerSwitchState = Named<kPowerSwitchStates>;

inline constexpr const char* kPowerCurrentStates[] = {"", "OverCurrent", "Normal", "UnderCurrent"};
using PowerCurrentState = Named<kPowerCurrentStates>;

inline constexpr const char* kPowerVoltageStates[] = {"", "OverVoltage", "Normal", "UnderVoltage"};
using PowerVoltageState = Named<kPowerVoltageStates>;

struct PowerSupplyInfo
{
    uint32_t dwSize = sizeof(PowerSupplyInfo);
    PowerSwitchState emSwitch;
    PowerCurrentState emCurrentState;
    PowerVoltageState emVoltageState;
};
static_assert(sizeof(PowerSupplyInfo) == 16);
void Fields(Io& io, PowerSupplyInfo& power);

inline constexpr const char* kBatteryExistStates[] = {"", "Exist", "Missing"};
using BatteryExistState = Named<kBatteryExistStates>;

inline constexpr const char* kBatteryLevelStates[] = {"", "Normal", "Low"};
using BatteryLevelState = Named<kBatteryLevelStates>;

inline constexpr const char* kBatteryTemperStates[] = {"",           "LowTemper",  "NormalTemper",
                                                       "HighTemper", "OverTemper", "AbnormalTemper"};
using BatteryTemperState = Named<kBatteryTemperStates>;

struct BatteryInfo
{
    uint32_t dwSize = sizeof(BatteryInfo);
    int32_t nPercent;
    BOOL bCharging;
    BatteryExistState emBatExist;
    BatteryLevelState emState;
    float fVoltage;
    BatteryTemperState emTemperState;
};
static_assert(sizeof(BatteryInfo) == 28);
void Fields(Io& io, BatteryInfo& battery);

struct FanSpeedList
{
    std::vector<FanSpeedInfo> fans;
};
void Fields(Io& io, FanSpeedList& result);

struct TemperatureList
{
    std::vector<TemperatureInfo> temperatures;
};
void Fields(Io& io, TemperatureList& result);

struct PowerStateList
{
    std::vector<PowerSupplyInfo> supplies;
    std::vector<BatteryInfo> batteries;
};
void Fields(Io& io, PowerStateList& result);

using CReqFaceBoradInstance = Instance<"faceBoard.factory.instance", None, ObjectAlways>;
using CReqFaceBoardDestroy = Request<"faceBoard.destroy", None, None, Answer::Result, ObjectAlways>;
using CReqGetFanSpeed = Request<"faceBoard.getFanSpeed", None, FanSpeedList, Answer::Result, ObjectAlways | ClearsOut>;
using CReqGetPowerState =
    Request<"faceBoard.getPowerState", None, PowerStateList, Answer::Result, ObjectAlways | ClearsOut>;
using CReqGetTemperature =
    Request<"faceBoard.getTemperature", None, TemperatureList, Answer::Result, ObjectAlways | ClearsOut>;

// Records of a fixed size in which a caller may gather these lists.
struct FanSpeedResult
{
    uint32_t dwSize = sizeof(FanSpeedResult);
    uint32_t dwReserved;
    uint32_t nFanNum;
    FanSpeedInfo stuFans[16];
};

struct PowerStateResult
{
    uint32_t dwSize = sizeof(PowerStateResult);
    uint32_t dwReserved;
    uint32_t nSupplyNum;
    PowerSupplyInfo stuSupplies[16];
    uint32_t nBatteryNum;
    BatteryInfo stuBatteries[16];
};

struct TemperatureResult
{
    uint32_t dwSize = sizeof(TemperatureResult);
    uint32_t dwReserved;
    uint32_t nTemperatureNum;
    TemperatureInfo stuTemperatures[256];
};

// ---- values by their place on the board ----

inline constexpr const char* kTemperatureUnits[] = {"Centigrade", "Fahrenheit", "Kelvin"};
using TemperatureUnit = Named<kTemperatureUnits>;

struct FaceBoardCaps
{
    uint32_t dwSize = sizeof(FaceBoardCaps);
    BOOL bHasBattery;
    BOOL bPowerVoltageDetect;
    int32_t bTemperatures;
    int32_t bOSDTemperatureUnit;
    int32_t nUnitNum;
    TemperatureUnit emUnits[8];
    BOOL bSupportDevStateLight;
};
void Fields(Io& io, FaceBoardCaps& caps);

inline constexpr const char* kBoardLocations[] = {"",          "All",  "Power",     "Cabinet", "Global",
                                                  "Mainboard", "Card", "Backboard", "CPU"};
using BoardLocation = Named<kBoardLocations>;

inline constexpr const char* kBoardLocationBasics[] = {"All", "CPU", "Cabinet", "Mainboard", "Power"};
using BoardLocationBasic = Named<kBoardLocationBasics>;

struct BoardLocationParam
{
    uint32_t dwSize = sizeof(BoardLocationParam);
    BoardLocation emType;
};
void Fields(Io& io, BoardLocationParam& param);
inline constexpr auto PackBoardLocationType = &PackRecord<BoardLocationParam>;
// The same record in other numberings: the value of a BoardLocationBasic; 0 for the processor.
bool PackBoardLocationBasicType(const BoardLocationParam* param, Value& params);
bool PackCpuType(const BoardLocationParam* param, Value& params);

struct LocationValueEntry
{
    BoardLocation emType;
    int32_t nValueNum;
    float afValue[64];
    uint8_t byReserved[128];
};

struct LocationValueSeries  // one entry for each place that the device reports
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
struct InfoCommandList
{
    uint32_t dwSize = sizeof(InfoCommandList);
    std::vector<InfoCommand> commands;
};
void Fields(Io& io, InfoCommandList& list);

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
    Original original;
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

inline constexpr auto ParseFaceBoardCaps = &ParseRecord<FaceBoardCaps>;
inline constexpr auto ParseLocationValueSeries = &ParseRecord<LocationValueSeries>;
inline constexpr auto ParseInfoValueTable = &ParseRecord<InfoValueTable>;
inline constexpr auto PackInfoCommands = &PackRecord<InfoCommandList>;
inline constexpr auto ParseWeatherInfo = &ParseRecord<FaceBoardWeatherInfo>;
inline constexpr auto ParseEncodeBlend = &ParseRecord<EncodeBlendConfig>;
inline constexpr auto PackEncodeBlend = &PackRecord<EncodeBlendConfig>;
inline constexpr auto ParseLocationIntLists = &ParseRecord<LocationIntLists>;

// Between versions of a record.
void CopyFanSpeedInfo(const FanSpeedInfo* from, FanSpeedInfo* to);
void CopyPowerSupplyInfo(const PowerSupplyInfo* from, PowerSupplyInfo* to);
void CopyBatteryInfo(const BatteryInfo* from, BatteryInfo* to);
void CopyTemperatureInfo(const TemperatureInfo* from, TemperatureInfo* to);
void CopyFanSpeedResult(const FanSpeedResult* from, FanSpeedResult* to);
void CopyPowerStateResult(const PowerStateResult* from, PowerStateResult* to);
void CopyTemperatureResult(const TemperatureResult* from, TemperatureResult* to);

}  // namespace kt::face
