/*
 * Translates between the messages of temperature-measuring cameras and plain structs. The Fields
 * functions pair message keys with members and serve both reading and writing; io.reads marks the
 * few steps that belong to one direction. Nested objects are entered with io.At, and lists travel
 * as a count beside an array of fixed size. The heat map request does more: its answer describes a
 * picture whose bytes are in the same packet, and OnPacket takes them out.
 */
#include "ktprotocolstack/video/RadiometryManager.h"

#include <algorithm>

namespace kt::video {

bool ParseHeatImagingTemperInfo(const Value& data, HeatImagingTemperInfo* info)
{
    // The record is read first and szName second, from the same data; when the record fails, the
    // && stops before the name is touched.
    return ParseRecord(data, info) && ParseRecord(data["Name"], &info->szName);
}

// ---- pictures ----

void Fields(Io& io, HeatMapsParam& r)
{
    io("channel", r.nChannel);
}

void Fields(Io& io, HeatMapDataInfo& info)
{
    io("Height", info.nHeight)("Width", info.nWidth)("Channel", info.nChannel)("Time", info.stuTime);
    io("Length", info.nLength)("sensorType", info.szSensorType);
    io.At("Unzip")("ParamR", info.nParamR)("ParamB", info.nParamB)("ParamF", info.nParamF)("ParamO", info.nParamO);
}

// The base class has to handle the packet first, because the length of the picture is known only
// from the parsed answer in out.value. A non-zero status from the base is passed on as it is, and
// the picture is then not looked for.
int CReqGetHeatMapsDirectly::OnPacket(const char* buf, int len)
{
    // Cleared before anything can fail, so a packet refused by the base class leaves an empty map
    // and not the picture of an earlier answer.
    map.clear();
    if (const int status = Request::OnPacket(buf, len)) return status;
    // errorCode gets the same value that is returned: 0, or QX_ERROR_ANSWER when the answer was
    // fine but its binary part couldn't be taken.
    return errorCode = TakeBinaryPart(buf, len, out.value.nLength, &map) ? 0 : QX_ERROR_ANSWER;
}

void Fields(Io& io, ThermalYImageInfo& image)
{
    io("Width", image.dwWidth)("PTS", image.dbPTS)("Height", image.dwHeight)("Length", image.dwLength);
}

// ---- measured temperatures ----

void Fields(Io& io, RadiometryTemperStat& stat)
{
    io("Type", stat.emMeterType);
    io("TemperatureUnit", stat.emTemperatureUnit);
    io("TemperAver", stat.fTemperAver)("TemperMax", stat.fTemperMax)("TemperMin", stat.fTemperMin);
    io("TemperMid", stat.fTemperMid)("TemperStd", stat.fTemperStd);
}

void Fields(Io& io, PointTemperAnswer& r)
{
    io("pointTempInfo", r.stuStat);
}

void Fields(Io& io, TemperAnswer& r)
{
    io("TempInfo", r.stuStat);
}

void Fields(Io& io, RadiometryCondition& condition)
{
    io("PresetId", condition.nPresetId)("RuleId", condition.nRuleId)("Name", condition.szName);
    io("Type", condition.emMeterType)("channel", condition.nChannel);
}

void Fields(Io& io, TemperConditionQuery& r)
{
    io("condition", r.stuCondition);
}

void Fields(Io& io, RadiometryPointQuery& r)
{
    io("coordinate", r.stuPoint);
}

void Fields(Io& io, RadiometryRegionQuery& query)
{
    // The count goes with the array: nPointNum says how many of the 8 places in stuPolygon hold
    // corners.
    io("Channel", query.nChannel)("Polygon", List{query.nPointNum, query.stuPolygon});
}

void Fields(Io& io, RegionTemperInfo& region)
{
    // Works inside the nested object, so the calls below go through info; through io the same keys
    // would belong one level higher.
    Io info = io.At("RegionTempInfo");
    info("TemperatureUnit", region.emTemperatureUnit);
    info("TemperAver", region.nTemperAver)("TemperMax", region.nTemperMax)("TemperMin", region.nTemperMin);
    info("TemperMaxPoint", Unchecked{region.stuTemperMaxPoint})("TemperMinPoint", Unchecked{region.stuTemperMinPoint});
}

void Fields(Io& io, RadiometryFindCondition& query)
{
    Io condition = io.At("condition");
    condition("StartTime", query.stuStartTime)("EndTime", query.stuEndTime);
    condition("Type", query.emMeterType)("channel", query.nChannel)("Period", query.nPeriod);
}

void Fields(Io& io, RadiometryFindStartResult& result)
{
    io("token", result.nToken)("totalCount", result.nTotalCount);
}

void Fields(Io& io, RadiometryFindNextParam& param)
{
    io("token", param.nToken)("beginNumber", param.nBeginNumber)("count", param.nCount);
}

void Fields(Io& io, RadiometryFindStopParam& r)
{
    io("token", r.nToken);
}

// Holds what the two item types share. Type is left to the callers, because their emMeterType
// members use name tables in different orders.
static void ItemFields(Io& io, RadiometryItem& item)
{
    io("Time", item.stuTime)("PresetId", item.nPresetId)("RuleId", item.nRuleId)("Name", item.szName);
    io("channel", item.nChannel)("TemperatureUnit", item.emTemperatureUnit);
    io("Coordinate", List{item.nPointNum, item.stuPoints});
    Io temperatures = io.At("QueryTemperInfo");
    temperatures("TemperAve", item.fTemperAve)("TemperMax", item.fTemperMax)("TemperMin", item.fTemperMin);
}

void Fields(Io& io, RadiometryFindItem& item)
{
    ItemFields(io, item);
    io("Type", item.emMeterType);
    // The coordinate has no key of its own and is derived from the points, so ItemFields must have
    // run before. With the points (5,7) and (9,9) it becomes (5,7); with no points it is left as
    // it was.
    if (io.reads && item.nPointNum > 0) item.stuCoordinate = item.stuPoints[0];
}

void Fields(Io& io, RadiometryInfoItem& item)
{
    ItemFields(io, item);
    io("Type", item.emMeterType);
}

void Fields(Io& io, RadiometryFindResult& result)
{
    io("found", result.nFound);
    // The number from the device is brought into 0 to 32 before it is used as the room in the
    // array below: 40 becomes 32 and -1 becomes 0. When writing, the caller's count is left alone.
    if (io.reads) result.nFound = std::clamp(result.nFound, 0, int32_t(std::size(result.stuItems)));
    io("info", Room{result.stuItems, result.nFound, ReadsAll});
}

void Fields(Io& io, RadiometryInfoList& list)
{
    io("info", List{list.nCount, list.stuItems});
}

void Fields(Io& io, RadiometryCaps& caps)
{
    Io totalNum = io.At("TotalNum");
    totalNum("MaxNum", caps.dwMaxNum)("Spots", caps.dwSpots)("Lines", caps.dwLines)("MaxAreas", caps.dwMaxAreas);
    io.At("TemperPresets")("MaxPresets", caps.dwMaxPresets);
    Io meter = io.At("MeterInfo");
    // Several names are gathered into one mask, so a device that lists Spot and Area sets two
    // bits.
    meter.IfArray("Type", NameBits{caps.dwMeterTypeMask, kRadiometryMeterTypes, UnknownIsFirst});
    meter("ObjectEmissivity", caps.stuObjectEmissivity)("ObjectDistanceMeter", caps.stuObjectDistanceMeter);
    meter("ReflectedTemperature", caps.stuReflectedTemperature)("RelativeHumidity", caps.stuRelativeHumidity);
    meter("AtmosphericTemperature", caps.stuAtmosphericTemperature);
    io.At("Statistics")("MinPeriod", caps.nMinPeriod);
    io.At("Isotherm")("MaxTemp", caps.fIsothermMaxTemp)("MinTemp", caps.fIsothermMinTemp);
}

// ---- tables of the configuration ----

void Fields(Io& io, ThermometryAlarmSetting& setting)
{
    io("Id", setting.nId)("Enable", setting.bEnable)("Result", setting.emResult);
    io("AlarmCondition", setting.emAlarmCondition)("Threshold", setting.fThreshold);
    io("Hysteresis", setting.fHysteresis)("Duration", setting.nDuration);
}

void Fields(Io& io, ThermometryLocalParameters& parameters)
{
    io("Enable", parameters.bEnable)("ObjectEmissivity", parameters.fObjectEmissivity);
    io("ObjectDistance", parameters.nObjectDistance)("ReflectedTemp", parameters.nReflectedTemp);
}

void Fields(Io& io, ThermometryRule& rule)
{
    io("Enable", rule.bEnable)("PresetId", rule.nPresetId)("RuleId", rule.nRuleId)("Name", rule.szName);
    io("Type", rule.emMeterType)("T", rule.nT);
    io.At("MeterRegion")("Coordinates", ListOf<Unchecked<UIntPair>>(rule.nPointNum, rule.stuPoints));
    // The elements are records themselves, mapped by the Fields of ThermometryAlarmSetting above.
    io("AlarmSetting", List{rule.nAlarmSettingNum, rule.stuAlarmSettings});
    io("LocalParameters", rule.stuLocalParameters)("AreaSubType", rule.emAreaSubType);
    io("BlackBodyTemp", rule.nBlackBodyTemp);
}

// Null passes as well as an array, so a configuration that doesn't exist yet is treated like an
// empty table. An object, a number or a string is refused.
static bool IsTable(const Io& io)
{
    return io.In().isNull() || io.In().isArray();
}

bool Fields(Io& io, ThermometryRuleTable& table)
{
    if (!IsTable(io)) return false;
    // The table is the array itself, with no key around it, so the list is converted at io and not
    // under a name.
    Convert(io, List{table.nCount, table.stuRules, ArrayWhenEmpty});
    return true;
}

void Fields(Io& io, TemperStatisticsItem& item)
{
    io("Enable", item.bEnable)("Name", item.szName)("Type", item.emMeterType);
    io("Period", item.nPeriod);
}

bool Fields(Io& io, TemperStatisticsTable& table)
{
    if (!IsTable(io)) return false;
    // Takes NegativeIsNone besides the flag used for the rules, so the two tables don't treat
    // their counts alike.
    Convert(io, List{table.nCount, table.stuItems, ArrayWhenEmpty | NegativeIsNone});
    return true;
}

void Fields(Io& io, ThermometryOptions& options)
{
    io("RelativeHumidity", options.nRelativeHumidity)("AtmosphericTemperature", options.fAtmosphericTemperature);
    io("ObjectEmissivity", options.fObjectEmissivity)("ObjectDistance", options.nObjectDistance);
    io("ReflectedTemperature", options.fReflectedTemperature);
    io("TemperatureUnit", options.emTemperatureUnit);
    io("HotSpotFollow", options.bHotSpotFollow)("TemperEnable", options.bTemperEnable);
    io("HighCTMakerColor", options.stuHighCTMakerColor)("LowCTMakerColor", options.stuLowCTMakerColor);
    Io isotherm = io.At("Isotherm");
    isotherm("Enable", options.bIsothermEnable)("ColorBarDisplay", options.bColorBarDisplay);
    isotherm("MinLimitTemp", options.nMinLimitTemp)("MediumTemp", options.nMediumTemp);
    isotherm("MaxLimitTemp", options.nMaxLimitTemp)("SaturationTemp", options.nSaturationTemp);
    isotherm("Rect", options.stuIsothermRect);
}

void Fields(Io& io, LaneLockStateItem& item)
{
    io("Lane", item.dwLane)("State", item.emState);
    if (io.reads) io("VoltageState", item.nVoltageState);
}

void Fields(Io& io, LaneLockStateList& list)
{
    io("StateList", List{list.nCount, list.stuItems});
    // The reverse of VoltageState: the control type goes out with the list but isn't taken from an
    // answer.
    if (!io.reads) io("ControlType", list.emControlType);
}

}  // namespace kt::video
