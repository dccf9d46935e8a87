// Cameras that measure temperatures: their heat maps, what was measured where, and the rules that raise alarms.
#pragma once

#include "ktprotocolstack/base/BinaryPart.h"
#include "ktprotocolstack/base/Caps.h"
#include "ktprotocolstack/base/Geometry.h"
#include "ktprotocolstack/base/Names.h"
#include "ktprotocolstack/base/Says.h"
#include "ktprotocolstack/base/Time.h"
#include "ktprotocolstack/events/PeripheralEvents.h"
#include "ktprotocolstack/events/SensorEvents.h"

namespace kt::video {

using TemperatureUnit = TemperatureScale;
using RadiometryAlarmCondition = HeatCondition;
using RadiometryResultType = HeatResult;

// ---- the "Data" of events; members from outside it, such as the action, are not changed ----

using events::HeatImagingTemperInfo;
// Returns false when either the record or its name can't be parsed; info may already be partly
// filled by then.
bool ParseHeatImagingTemperInfo(const Value& data, HeatImagingTemperInfo* info);

using events::FireWarningInfo;
inline constexpr auto ParseFireWarningInfo = &ParseRecord<FireWarningInfo>;

// ---- pictures ----

struct HeatMapsParam
{
    uint32_t dwSize = sizeof(HeatMapsParam);
    int32_t nChannel;
};
void Fields(Io& io, HeatMapsParam& r);

// Describes the picture that comes with the same answer and is kept in
// CReqGetHeatMapsDirectly::map.
struct HeatMapDataInfo
{
    int32_t nHeight;
    int32_t nWidth;
    int32_t nChannel;
    DateTime stuTime;
    // Decides how many bytes OnPacket asks for as the picture.
    int32_t nLength;
    char szSensorType[64];
    int32_t nParamR;  // what the device's raw values mean
    int32_t nParamB;
    int32_t nParamF;
    int32_t nParamO;
};
void Fields(Io& io, HeatMapDataInfo& info);

// The answer has two parts: the text fills a HeatMapDataInfo in out.value, and the raw bytes go to
// map. Use map only after the request has succeeded.
class CReqGetHeatMapsDirectly : public Request<"RadiometryManager.getHeatMapsDirectly", HeatMapsParam,
                                               Member<"dataInfo", HeatMapDataInfo>, Answer::Result, PlainRefusal>
{
public:
    // Belongs to the request and is emptied when the next packet arrives, so copy it if it has to
    // outlive that.
    ByteList map;

protected:
    // Returns 0 on success, otherwise the status of the base class or QX_ERROR_ANSWER when the
    // picture can't be taken out.
    int OnPacket(const char* buf, int len) override;
};

struct ThermalYImageInfo
{
    uint32_t dwSize = sizeof(ThermalYImageInfo);
    uint32_t dwWidth;
    double dbPTS;
    uint32_t dwHeight;
    uint32_t dwLength;
};
void Fields(Io& io, ThermalYImageInfo& image);

using ReqGetRadiometryYImage = Request<"RadiometryManager.getThermalYImage", Member<"info", Member<"Channel", int32_t>>,
                                       Member<"metadata", ThermalYImageInfo>, Answer::Boolean>;

// ---- measured temperatures ----

inline constexpr const char* kRadiometryMeterTypes[] = {"", "Spot", "Line", "Area"};
using RadiometryMeterType = Named<kRadiometryMeterTypes>;

// Shared by the two answers below. The values are floats in the unit given by emTemperatureUnit,
// so compare the units before comparing two results.
struct RadiometryTemperStat
{
    RadiometryMeterType emMeterType;
    TemperatureUnit emTemperatureUnit;
    float fTemperAver;
    float fTemperMax;
    float fTemperMin;
    float fTemperMid;
    float fTemperStd;
};
void Fields(Io& io, RadiometryTemperStat& stat);

// Has the same members as TemperAnswer but can't stand in for it: its Fields looks under
// "pointTempInfo", the other under "TempInfo".
struct PointTemperAnswer
{
    uint32_t dwSize = sizeof(PointTemperAnswer);
    RadiometryTemperStat stuStat;
};
void Fields(Io& io, PointTemperAnswer& r);
inline constexpr auto ParsePointTemperAnswer = &ParseRecord<PointTemperAnswer>;

struct TemperAnswer
{
    uint32_t dwSize = sizeof(TemperAnswer);
    RadiometryTemperStat stuStat;
};
void Fields(Io& io, TemperAnswer& r);
inline constexpr auto ParseTemperAnswer = &ParseRecord<TemperAnswer>;

struct RadiometryCondition
{
    int32_t nPresetId;
    int32_t nRuleId;
    RadiometryMeterType emMeterType;
    char szName[64];
    int32_t nChannel;
};
void Fields(Io& io, RadiometryCondition& condition);

struct TemperConditionQuery
{
    uint32_t dwSize = sizeof(TemperConditionQuery);
    RadiometryCondition stuCondition;
};
void Fields(Io& io, TemperConditionQuery& r);
inline constexpr auto PackTemperConditionQuery = &PackRecord<TemperConditionQuery>;

struct RadiometryPointQuery
{
    uint32_t dwSize = sizeof(RadiometryPointQuery);
    int32_t nReserved;  // not sent
    UShortPoint stuPoint;
};
void Fields(Io& io, RadiometryPointQuery& r);
inline constexpr auto PackRadiometryPointQuery = &PackRecord<RadiometryPointQuery>;

struct RadiometryRegionQuery
{
    uint32_t dwSize = sizeof(RadiometryRegionQuery);
    int32_t nChannel;
    // Set it together with stuPolygon; it must not exceed the 8 corners the array can hold.
    int32_t nPointNum;
    UShortPoint stuPolygon[8];
};
void Fields(Io& io, RadiometryRegionQuery& query);
inline constexpr auto PackRadiometryRegionQuery = &PackRecord<RadiometryRegionQuery>;

// Temperatures are whole numbers here, where RadiometryTemperStat has floats, and the unit is of
// another type, so values can't simply be moved between the two.
struct RegionTemperInfo
{
    uint32_t dwSize = sizeof(RegionTemperInfo);
    MeasuredScale emTemperatureUnit;
    int32_t nTemperAver;
    int32_t nTemperMax;
    int32_t nTemperMin;
    UShortPoint stuTemperMaxPoint;
    UShortPoint stuTemperMinPoint;
};
void Fields(Io& io, RegionTemperInfo& region);
inline constexpr auto ParseRegionTemperInfo = &ParseRecord<RegionTemperInfo>;

// Opens a search that runs in steps: RadiometryFindStartResult brings back a token,
// RadiometryFindNextParam fetches a page with it, as often as needed, and RadiometryFindStopParam
// ends the search with the same token.
struct RadiometryFindCondition
{
    uint32_t dwSize = sizeof(RadiometryFindCondition);
    DateTime stuStartTime;
    DateTime stuEndTime;
    RadiometryMeterType emMeterType;
    int32_t nChannel;
    int32_t nPeriod;
};
void Fields(Io& io, RadiometryFindCondition& condition);
inline constexpr auto PackRadiometryFindCondition = &PackRecord<RadiometryFindCondition>;

struct RadiometryFindStartResult
{
    uint32_t dwSize = sizeof(RadiometryFindStartResult);
    // Ties the steps together: copy it into nToken of the next and stop parameters.
    int32_t nToken;
    // Can be more than one page holds: a total of 70 takes at least three pages, such as 32, 32
    // and 6.
    int32_t nTotalCount;
};
void Fields(Io& io, RadiometryFindStartResult& result);
inline constexpr auto ParseRadiometryFindStart = &ParseRecord<RadiometryFindStartResult>;

struct RadiometryFindNextParam
{
    uint32_t dwSize = sizeof(RadiometryFindNextParam);
    int32_t nToken;
    // To move on, add nFound of the page just read: a full page moves it on by 32.
    int32_t nBeginNumber;
    // Asking for more than 32 gains nothing, because RadiometryFindResult has no room for them.
    int32_t nCount;
};
void Fields(Io& io, RadiometryFindNextParam& param);
inline constexpr auto PackRadiometryFindNext = &PackRecord<RadiometryFindNextParam>;

struct RadiometryFindStopParam
{
    uint32_t dwSize = sizeof(RadiometryFindStopParam);
    int32_t nToken;
};
void Fields(Io& io, RadiometryFindStopParam& r);
inline constexpr auto PackRadiometryFindStop = &PackRecord<RadiometryFindStopParam>;

// The common part of found items and info items. It has no meter type, since the derived types use
// different name tables.
struct RadiometryItem
{
    DateTime stuTime;
    int32_t nPresetId;
    int32_t nRuleId;
    char szName[64];
    int32_t nChannel;
    TemperatureUnit emTemperatureUnit;
    float fTemperAve;
    float fTemperMax;
    float fTemperMin;
    // How many of the 8 points are filled; at 0 the array holds nothing to use.
    int32_t nPointNum;
    ShortPoint stuPoints[8];
};

struct RadiometryFindItem : RadiometryItem
{
    RadiometryMeterType emMeterType;
    // Set only while reading. Changing it has no effect on a packed message, which takes its
    // coordinates from stuPoints.
    ShortPoint stuCoordinate;  // the first of the points
};
void Fields(Io& io, RadiometryFindItem& item);

struct RadiometryFindResult
{
    uint32_t dwSize = sizeof(RadiometryFindResult);
    int32_t nFound;  // that were read, no more than the array holds; the next page begins behind them
    // Entries from nFound on don't belong to this page.
    RadiometryFindItem stuItems[32];
};
void Fields(Io& io, RadiometryFindResult& result);
inline constexpr auto ParseRadiometryFindResult = &ParseRecord<RadiometryFindResult>;

// Counted from 0, place 2 is Area here but Line in kRadiometryMeterTypes, so don't cast or copy
// the raw value from one type to the other; go by the name.
inline constexpr const char* kRadiometryInfoMeterTypes[] = {"", "Spot", "Area", "Line"};  // in another order
using RadiometryInfoMeterType = Named<kRadiometryInfoMeterTypes>;

struct RadiometryInfoItem : RadiometryItem
{
    RadiometryInfoMeterType emMeterType;
};
void Fields(Io& io, RadiometryInfoItem& item);

// Unlike RadiometryFindResult it has no dwSize and reads no separate number of items from the
// message; the count comes with the list.
struct RadiometryInfoList
{
    int32_t nCount;
    RadiometryInfoItem stuItems[32];
};
void Fields(Io& io, RadiometryInfoList& list);
inline constexpr auto ParseRadiometryInfoList = &ParseRecord<RadiometryInfoList>;

using RadiometryCapsQuery = Says<"name", "All">;
// Both key and text are fixed in the type, so there is nothing to fill in before packing.
inline constexpr auto PackRadiometryCapsQuery = &PackRecord<RadiometryCapsQuery>;

// Flattens an answer made of nested groups: the limits come from "TotalNum" and "TemperPresets",
// the ranges from "MeterInfo", and the last three members from "Statistics" and "Isotherm".
struct RadiometryCaps
{
    uint32_t dwSize = sizeof(RadiometryCaps);
    uint32_t dwMaxNum;
    uint32_t dwSpots;
    uint32_t dwLines;
    uint32_t dwMaxAreas;
    uint32_t dwMaxPresets;
    uint32_t dwMeterTypeMask;  // a bit for each RadiometryMeterType
    FloatRangeCaps stuObjectEmissivity;
    FloatRangeCaps stuObjectDistanceMeter;
    FloatRangeCaps stuReflectedTemperature;
    FloatRangeCaps stuRelativeHumidity;
    FloatRangeCaps stuAtmosphericTemperature;
    int32_t nMinPeriod;
    float fIsothermMaxTemp;
    float fIsothermMinTemp;
};
void Fields(Io& io, RadiometryCaps& caps);
inline constexpr auto ParseRadiometryCaps = &ParseRecord<RadiometryCaps>;

// ---- tables of the configuration ----

struct ThermometryAlarmSetting
{
    int32_t nId;
    BOOL bEnable;
    RadiometryResultType emResult;
    RadiometryAlarmCondition emAlarmCondition;
    float fThreshold;
    float fHysteresis;
    int32_t nDuration;
    Original original;
};
void Fields(Io& io, ThermometryAlarmSetting& setting);

// Values for a single rule with a switch of their own. Some exist in ThermometryOptions too, but
// the types differ: the reflected temperature is a whole number here and a float there.
struct ThermometryLocalParameters
{
    BOOL bEnable;
    float fObjectEmissivity;
    int32_t nObjectDistance;
    int32_t nReflectedTemp;
};
void Fields(Io& io, ThermometryLocalParameters& parameters);

// Refines a rule's area; the rule's emMeterType has its own table, which knows just Area.
inline constexpr const char* kRadiometryAreaSubTypes[] = {"", "Rect", "Ellipse", "Polygon"};
using RadiometryAreaSubType = Named<kRadiometryAreaSubTypes>;

struct ThermometryRule
{
    // Switches the rule itself; its alarm settings and local parameters have further switches of
    // their own.
    BOOL bEnable;
    int32_t nPresetId;
    int32_t nRuleId;
    char szName[128];
    RadiometryMeterType emMeterType;
    // Counts the filled entries of stuPoints, at most 64. In the message they lie inside
    // "MeterRegion".
    int32_t nPointNum;
    UIntPair stuPoints[64];
    int32_t nT;
    // Counts the filled entries of stuAlarmSettings, at most 64, and has to change along with
    // them.
    int32_t nAlarmSettingNum;
    ThermometryAlarmSetting stuAlarmSettings[64];
    ThermometryLocalParameters stuLocalParameters;
    RadiometryAreaSubType emAreaSubType;
    int32_t nBlackBodyTemp;
    Original original;
};
void Fields(Io& io, ThermometryRule& rule);

// Holds its contents in place, so it is large: 512 rules with 64 settings each make 32768 alarm
// settings, over half a megabyte for their four-byte numbers. Keep it on the heap, not in a local
// variable.
struct ThermometryRuleTable
{
    int32_t nCount;  // those for which there is no room go back as they were
    ThermometryRule stuRules[512];
    Original original;
};
bool Fields(Io& io, ThermometryRuleTable& table);  // false: no table, like the next
inline constexpr auto ParseThermometryRules = &ParseRecord<ThermometryRuleTable>;
inline constexpr auto PackThermometryRules = &PackRecord<ThermometryRuleTable>;

struct TemperStatisticsItem
{
    BOOL bEnable;
    char szName[128];
    RadiometryMeterType emMeterType;
    int32_t nPeriod;
    Original original;
};
void Fields(Io& io, TemperStatisticsItem& item);

// The names alone take 64 KB (512 of 128 bytes), so this too is better kept off the stack.
struct TemperStatisticsTable
{
    int32_t nCount;
    TemperStatisticsItem stuItems[512];
    Original original;
};
bool Fields(Io& io, TemperStatisticsTable& table);
inline constexpr auto ParseTemperStatistics = &ParseRecord<TemperStatisticsTable>;
inline constexpr auto PackTemperStatistics = &PackRecord<TemperStatisticsTable>;

// The members from bIsothermEnable to bColorBarDisplay lie inside "Isotherm" in the message; the
// others are at its top level.
struct ThermometryOptions
{
    int32_t nRelativeHumidity;
    float fAtmosphericTemperature;
    float fObjectEmissivity;
    int32_t nObjectDistance;
    float fReflectedTemperature;
    TemperatureUnit emTemperatureUnit;
    BOOL bIsothermEnable;
    int32_t nMinLimitTemp;
    int32_t nMediumTemp;
    int32_t nMaxLimitTemp;
    int32_t nSaturationTemp;
    Rect stuIsothermRect;
    BOOL bColorBarDisplay;
    BOOL bHotSpotFollow;
    BOOL bTemperEnable;
    Color stuHighCTMakerColor;
    Color stuLowCTMakerColor;
    Original original;
};
void Fields(Io& io, ThermometryOptions& options);
inline constexpr auto ParseThermometryOptions = &ParseRecord<ThermometryOptions>;
inline constexpr auto PackThermometryOptions = &PackRecord<ThermometryOptions>;

struct LaneLockStateItem
{
    uint32_t dwLane;
    LaneLockState emState;
    int32_t nVoltageState;  // only read
    Original original;
};
void Fields(Io& io, LaneLockStateItem& item);

inline constexpr const char* kLaneLockControlTypes[] = {"", "Normal", "Manual"};
using LaneLockControlType = Named<kLaneLockControlTypes>;

struct LaneLockStateList
{
    uint32_t dwSize = sizeof(LaneLockStateList);
    int32_t nCount;
    // Room for 6 lanes; nCount says how many are in use.
    LaneLockStateItem stuItems[6];
    // Parsing doesn't fill it, so set it before a list that came from the device is packed and
    // sent back.
    LaneLockControlType emControlType;
    Original original;
};
void Fields(Io& io, LaneLockStateList& list);
inline constexpr auto ParseLaneLockStates = &ParseRecord<LaneLockStateList>;
inline constexpr auto PackLaneLockStates = &PackRecord<LaneLockStateList>;

}  // namespace kt::video
