// What the configurations of many analysis rules share: regions, size filters and trigger positions.
#pragma once

#include "ktprotocolstack/base/Attributes.h"
#include "ktprotocolstack/base/Geometry.h"

namespace kt::rules {

// For members that have only the first names of an enumeration.
template <class T>
Names FirstNames(T& field, size_t known, unsigned options = 0)
{
    Names names{field, 0, options};
    names.table.size = known;
    return names;
}

struct RulePointList  // null without points
{
    int32_t nNum;
    Point stuPoints[20];
};
void Fields(Io& io, RulePointList& r);
bool WriteRulePointList(const Point* points, int32_t count, Value& value);  // false: no points
inline List<Point> IfAny(RulePointList& r)                                  // no member without points
{
    return {r.nNum, r.stuPoints};
}

struct RuleExcludeRegion
{
    int32_t nNum;
    ShortPoint stuPoints[20];
};
void Fields(Io& io, RuleExcludeRegion& r);

struct RuleExcludeRegions
{
    int32_t nNum;
    RuleExcludeRegion stuRegions[10];
};
void Fields(Io& io, RuleExcludeRegions& r);

struct RuleCalibrateBox
{
    Point stuCenter;
    float fRatio;
};
void Fields(Io& io, RuleCalibrateBox& r);

struct RuleCalibrateBoxes
{
    int32_t nNum;
    RuleCalibrateBox stuBoxes[10];
};
void Fields(Io& io, RuleCalibrateBoxes& r);

template <class T>
struct Given  // sent only when present
{
    uint8_t bPresent;
    T value;
};

template <class T>
void Convert(Io& at, Given<T>& given)
{
    if (!at.Has()) return;
    if (at.reads) given.bPresent = 1;
    if (given.bPresent) Convert(at, given.value);
}

inline constexpr const char* kSizeMeasureModes[] = {"Pixel", "Metric", "CalibratedPixel"};
using SizeMeasureMode = Named<kSizeMeasureModes, 0, ElseNothing>;
inline constexpr const char* kSizeFilterTypes[] = {"ByLength", "ByArea", "ByWidthHeight"};
using SizeFilterType = Named<kSizeFilterTypes, 0, ElseNothing>;

struct RuleSizeFilter
{
    RuleCalibrateBoxes stuBoxes;
    Given<SizeMeasureMode::Byte> byMeasureMode;
    Given<SizeFilterType::Byte> byType;
    Given<float[2]> fMinSize;
    Given<float[2]> fMaxSize;
    Given<bool> bByArea;
    Given<float> fMinArea;
    Given<float> fMaxArea;
    Given<float[2]> fMinAreaSize;
    Given<float[2]> fMaxAreaSize;
    Given<bool> bByRatio;
    Given<double> dbMinRatio;
    Given<double> dbMaxRatio;
    Given<float[2]> fMinRatioSize;
    Given<float[2]> fMaxRatioSize;
    RuleCalibrateBoxes stuAreaBoxes;
    RuleCalibrateBoxes stuRatioBoxes;
    Given<bool> bBySize;
};
void Fields(Io& io, RuleSizeFilter& r);
bool WriteRuleSizeFilter(const RuleSizeFilter* filter, Value& value, int32_t enable);  // false: nothing written

struct FullRuleSizeFilter  // the same, for records that hold a whole rule
{
    RuleCalibrateBoxes stuBoxes;
    uint8_t bMeasureMode;  // 1: byMeasureMode is set; the other members have such flags too
    SizeMeasureMode::Byte byMeasureMode;
    uint8_t bType;
    SizeFilterType::Byte byType;
    uint8_t byReserved[2];
    uint8_t bMinSize, bMaxSize;
    float fMinSize[2], fMaxSize[2];
    uint8_t bByArea, bMinArea, bMaxArea, bMinAreaSize, bMaxAreaSize;
    uint8_t byByArea;
    float fMinArea, fMaxArea;
    float fMinAreaSize[2], fMaxAreaSize[2];
    uint8_t bByRatio, bMinRatio, bMaxRatio, bMinRatioSize, bMaxRatioSize;
    uint8_t byByRatio;
    double dbMinRatio, dbMaxRatio;
    float fMinRatioSize[2], fMaxRatioSize[2];
    RuleCalibrateBoxes stuAreaBoxes;
    RuleCalibrateBoxes stuRatioBoxes;
    uint8_t bBySize;
    uint8_t byBySize;
};
void Fields(Io& io, FullRuleSizeFilter& r);
bool WriteFullRuleSizeFilter(const FullRuleSizeFilter* filter, Value& value, int32_t enable);
bool WriteFullRuleCalibrateBoxes(const RuleCalibrateBox* boxes, const int32_t* count, Value& value);  // up to 10

struct SwitchedSizeFilter  // null when the switch is 0
{
    int32_t nEnable;
    RuleSizeFilter stuFilter;
};
void Fields(Io& io, SwitchedSizeFilter& r);

struct SwitchedFullSizeFilter
{
    int32_t nEnable;
    FullRuleSizeFilter stuFilter;
};
void Fields(Io& io, SwitchedFullSizeFilter& r);

struct WhenOne  // io("SizeFilter", WhenOne{r.stuSizeFilter}): no member unless the switch is 1
{
    SwitchedSizeFilter& filter;
};
void Convert(Io& at, const WhenOne& one);

// Writes the "Config" of a rule from its record; without one, nothing.
template <class Record>
void WriteRule(Value& config, const Record* record)
{
    if (record) Write(config, *record);
}

inline constexpr const char* kTriggerPositions[] = {"Center", "LeftCenter", "TopCenter", "RightCenter", "BottomCenter"};
using TriggerPosition = Named<kTriggerPositions, 0, ElseNothing>;

struct TriggerPositions
{
    int32_t nNum;
    TriggerPosition::Byte byPositions[8];
};
void Fields(Io& io, TriggerPositions& r);
bool PackTriggerPositions(const uint8_t* codes, uint32_t count, Value& positions);  // false: no codes

}  // namespace kt::rules
