// The face-recognition module of an access or intercom device.
#pragma once

#include <vector>

#include "ktprotocolstack/base/Request.h"

namespace kt::face {

struct LedModeParam
{
    uint32_t dwSize;
    int32_t emLedType;  // 1: network, 2: power, 3: information, 4: alarm
    int32_t nMode;      // -1: not sent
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
    uint32_t dwSize;
    int32_t nModeNum;
    InkScreenModeInfo stuModes[32];
};
static_assert(sizeof(InkScreenCaps) == 9224);
void Fields(Io& io, InkScreenCaps& caps);

struct InkScreenConfig
{
    uint32_t dwSize;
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
    uint32_t dwSize;
    char szName[64];
    int32_t nSpeed;
};
static_assert(sizeof(FanSpeedInfo) == 72);

struct TemperatureInfo
{
    uint32_t dwSize;
    char szName[64];
    float fTemperature;
};
static_assert(sizeof(TemperatureInfo) == 72);

struct PowerSupplyInfo
{
    uint32_t dwSize;
    int32_t emSwitch;        // 0: off, 1: on, 2: on and faulty
    int32_t emCurrentState;  // 1: too high, 2: normal, 3: too low
    int32_t emVoltageState;  // the same
};
static_assert(sizeof(PowerSupplyInfo) == 16);
void Fields(Io& io, PowerSupplyInfo& power);

struct BatteryInfo
{
    uint32_t dwSize;
    int32_t nPercent;
    BOOL bCharging;
    int32_t emBatExist;  // 1: there, 2: missing
    int32_t emState;     // 1: normal, 2: low
    float fVoltage;
    int32_t emTemperState;  // kTemperStates in FaceBoard.cpp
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

using CReqFaceBoradInstance = Request<"faceBoard.factory.instance", None, None, Answer::Result, ObjectAlways>;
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

struct FaceBoardCaps
{
    uint32_t dwSize;
    BOOL bHasBattery;
    BOOL bPowerVoltageDetect;
    int32_t bTemperatures;
    int32_t bOSDTemperatureUnit;
    int32_t nUnitNum;
    int32_t emUnits[8];  // TemperatureUnit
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

struct BoardLocationParam
{
    uint32_t dwSize;
    int32_t emType;  // BoardLocation
};
void Fields(Io& io, BoardLocationParam& param);

struct BoardLocationBasicParam
{
    uint32_t dwSize;
    int32_t emType;  // 0: all, 1: processor, 2: cabinet, 3: mainboard, 4: power supply
};
void Fields(Io& io, BoardLocationBasicParam& param);

struct CpuLocationParam
{
    uint32_t dwSize;
    int32_t emType;  // 0: processor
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
    uint32_t dwSize;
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
    uint32_t dwSize;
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
    uint32_t dwSize;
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
    uint32_t dwSize;
    LocationIntList stuCPU;
    LocationIntList stuCabinet;
    LocationIntList stuMainboard;
    LocationIntList stuPower;
};
void Fields(Io& io, LocationIntLists& lists);

}  // namespace kt::face
