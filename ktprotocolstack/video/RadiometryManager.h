// Cameras that measure temperatures: their heat maps, what was measured where, and the rules that raise alarms.
#pragma once

#include "ktprotocolstack/base/BinaryPart.h"
#include "ktprotocolstack/base/Caps.h"
#include "ktprotocolstack/base/Geometry.h"
#include "ktprotocolstack/base/Names.h"
#include "ktprotocolstack/base/Says.h"
#include "ktprotocolstack/base/Time.h"

namespace kt::video {

// Units of temperature are 1: Centigrade, 2: Fahrenheit; what is measured (emMeterType) 1: a spot, a line, an area.

// ---- pictures ----

struct HeatMapDataInfo
{
    int32_t nHeight;
    int32_t nWidth;
    int32_t nChannel;
    DateTime stuTime;
    int32_t nLength;
    char szSensorType[64];
    int32_t nParamR;  // what the device's raw values mean
    int32_t nParamB;
    int32_t nParamF;
    int32_t nParamO;
};
void Fields(Io& io, HeatMapDataInfo& info);

class CReqGetHeatMapsDirectly : public Request<"RadiometryManager.getHeatMapsDirectly", Member<"channel", int32_t>,
                                               Member<"dataInfo", HeatMapDataInfo>>
{
public:
    ByteList map;

protected:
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

inline constexpr const char* kMeterTypes[] = {"", "Spot", "Line", "Area"};
using MeterType = Named<kMeterTypes>;

struct RadiometryTemperStat
{
    MeterType emMeterType;
    TemperatureScale emTemperatureUnit;
    float fTemperAver;
    float fTemperMax;
    float fTemperMin;
    float fTemperMid;
    float fTemperStd;
};
void Fields(Io& io, RadiometryTemperStat& stat);
using PointTemperAnswer = Member<"pointTempInfo", RadiometryTemperStat>;
using TemperAnswer = Member<"TempInfo", RadiometryTemperStat>;

struct RadiometryCondition
{
    int32_t nPresetId;
    int32_t nRuleId;
    MeterType emMeterType;
    char szName[64];
    int32_t nChannel;
};
void Fields(Io& io, RadiometryCondition& condition);
using TemperConditionQuery = Member<"condition", RadiometryCondition>;

using RadiometryPointQuery = Member<"coordinate", UShortPoint>;

struct RadiometryRegionQuery
{
    uint32_t dwSize = sizeof(RadiometryRegionQuery);
    int32_t nChannel;
    int32_t nPointNum;
    UShortPoint stuPolygon[8];
};
void Fields(Io& io, RadiometryRegionQuery& query);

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

struct RadiometryFindCondition
{
    uint32_t dwSize = sizeof(RadiometryFindCondition);
    DateTime stuStartTime;
    DateTime stuEndTime;
    MeterType emMeterType;
    int32_t nChannel;
    int32_t nPeriod;
};
void Fields(Io& io, RadiometryFindCondition& condition);

struct RadiometryFindStartResult
{
    uint32_t dwSize = sizeof(RadiometryFindStartResult);
    int32_t nToken;
    int32_t nTotalCount;
};
void Fields(Io& io, RadiometryFindStartResult& result);

struct RadiometryFindNextParam
{
    uint32_t dwSize = sizeof(RadiometryFindNextParam);
    int32_t nToken;
    int32_t nBeginNumber;
    int32_t nCount;
};
void Fields(Io& io, RadiometryFindNextParam& param);
using RadiometryFindStopParam = Member<"token", int32_t>;

struct RadiometryFindItem
{
    DateTime stuTime;
    int32_t nPresetId;
    int32_t nRuleId;
    char szName[64];
    int32_t nChannel;
    int32_t emMeterType;
    TemperatureScale emTemperatureUnit;
    float fTemperAve;
    float fTemperMax;
    float fTemperMin;
    int32_t nPointNum;
    ShortPoint stuPoints[8];
};
void Fields(Io& io, RadiometryFindItem& item);

struct RadiometryFindResult
{
    uint32_t dwSize = sizeof(RadiometryFindResult);
    int32_t nFound;  // as the device counts
    int32_t nItemNum;
    RadiometryFindItem stuItems[32];
};
void Fields(Io& io, RadiometryFindResult& result);

struct RadiometryInfoItem : RadiometryFindItem  // emMeterType is 1: a spot, an area, a line
{
};
void Fields(Io& io, RadiometryInfoItem& item);

struct RadiometryInfoList
{
    int32_t nCount;
    RadiometryInfoItem stuItems[32];
};
void Fields(Io& io, RadiometryInfoList& list);

using RadiometryCapsQuery = Says<"name", "All">;

struct RadiometryCaps
{
    uint32_t dwSize = sizeof(RadiometryCaps);
    uint32_t dwMaxNum;
    uint32_t dwSpots;
    uint32_t dwLines;
    uint32_t dwMaxAreas;
    uint32_t dwMaxPresets;
    uint32_t dwMeterTypeMask;  // bit 1: spot, line, area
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

// ---- tables of the configuration ----

struct ThermometryAlarmSetting
{
    int32_t nId;
    BOOL bEnable;
    HeatResult emResult;
    HeatCondition emAlarmCondition;
    float fThreshold;
    float fHysteresis;
    int32_t nDuration;
};
void Fields(Io& io, ThermometryAlarmSetting& setting);

struct ThermometryLocalParameters
{
    BOOL bEnable;
    float fObjectEmissivity;
    int32_t nObjectDistance;
    int32_t nReflectedTemp;
};
void Fields(Io& io, ThermometryLocalParameters& parameters);

inline constexpr const char* kAreaSubTypes[] = {"", "Rect", "Ellipse", "Polygon"};
using AreaSubType = Named<kAreaSubTypes>;

struct ThermometryRule
{
    BOOL bEnable;
    int32_t nPresetId;
    int32_t nRuleId;
    char szName[128];
    MeterType emMeterType;
    int32_t nPointNum;
    UIntPair stuPoints[64];
    int32_t nT;
    int32_t nAlarmSettingNum;
    ThermometryAlarmSetting stuAlarmSettings[64];
    ThermometryLocalParameters stuLocalParameters;
    AreaSubType emAreaSubType;
    int32_t nBlackBodyTemp;
};
void Fields(Io& io, ThermometryRule& rule);

struct ThermometryRuleTable
{
    int32_t nCount;
    ThermometryRule stuRules[512];
};
bool Fields(Io& io, ThermometryRuleTable& table);  // false: no table, like the next

struct TemperStatisticsItem
{
    BOOL bEnable;
    char szName[128];
    MeterType emMeterType;
    int32_t nPeriod;
};
void Fields(Io& io, TemperStatisticsItem& item);

struct TemperStatisticsTable
{
    int32_t nCount;
    TemperStatisticsItem stuItems[512];
};
bool Fields(Io& io, TemperStatisticsTable& table);

struct ThermometryOptions
{
    int32_t nRelativeHumidity;
    float fAtmosphericTemperature;
    float fObjectEmissivity;
    int32_t nObjectDistance;
    float fReflectedTemperature;
    TemperatureScale emTemperatureUnit;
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
};
void Fields(Io& io, ThermometryOptions& options);

struct LaneLockStateItem
{
    uint32_t dwLane;
    LaneLockState emState;
    int32_t nVoltageState;  // only read
};
void Fields(Io& io, LaneLockStateItem& item);

inline constexpr const char* kLockControls[] = {"", "Normal", "Manual"};
using LockControl = Named<kLockControls>;

struct LaneLockStateList
{
    uint32_t dwSize = sizeof(LaneLockStateList);
    int32_t nCount;
    LaneLockStateItem stuItems[6];
    LockControl emControlType;
};
void Fields(Io& io, LaneLockStateList& list);

}  // namespace kt::video
