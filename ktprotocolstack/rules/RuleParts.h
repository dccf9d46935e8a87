// What the configurations of many analysis rules share: regions, size filters and trigger positions.
#pragma once

#include <algorithm>

#include "ktprotocolstack/base/Attributes.h"
#include "ktprotocolstack/base/Geometry.h"

namespace kt::rules {

// Elements that write nothing leave their places null; behind the last that writes there are none.
template <class T>
struct Gaps
{
    List<T> list;
};
template <class T>
Gaps(List<T>) -> Gaps<T>;
template <class T>
void Convert(Io& at, const Gaps<T>& gaps)
{
    const List<T>& list = gaps.list;
    if (at.reads) return Convert(at, list);
    const int64_t count = list.count.Get();
    const size_t none = list.options & NegativeIsNone ? 0 : list.capacity;
    for (size_t i = 0; i < (count < 0 ? none : std::min(list.capacity, size_t(count))); ++i) {
        Io element = at.Element(uint32_t(i));
        Convert(element, list.first[i]);
    }
}

struct RulePointList  // null without points
{
    int32_t nNum;
    Point stuPoints[20];
};
void Fields(Io& io, RulePointList& r);
inline List<Point> IfAny(RulePointList& r)  // no member without points
{
    return {r.nNum, r.stuPoints};
}

inline Names BasicColor(AnyInt color)  // up to "Brown"
{
    Names names{color, kDetailedColors};
    names.table.size = 12;
    return names;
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

struct RuleSizeFilter
{
    RuleCalibrateBoxes stuBoxes;
    Given<uint8_t> byMeasureMode;
    Given<uint8_t> byType;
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

struct FullRuleSizeFilter  // the same, as records hold it that hold a rule whole
{
    RuleCalibrateBoxes stuBoxes;
    uint8_t bMeasureMode;  // whether there is one, as the other flags of one byte before their values
    uint8_t byMeasureMode;
    uint8_t bType;
    uint8_t byType;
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

// Writes the "Config" of a rule from the record that other programs hold of it; without one, nothing.
template <class Record>
void WriteFullRule(Value& config, const Record* record)
{
    if (record) Write(config, *record);
}

struct TriggerPositions
{
    int32_t nNum;
    uint8_t byPositions[8];
};
void Fields(Io& io, TriggerPositions& r);
bool PackTriggerPositions(const uint8_t* codes, uint32_t count, Value& positions);  // false: no codes

// Codes without a name leave their places null; behind the last name there are none.
template <class T, size_t N, size_t M>
struct KnownNames
{
    int32_t& count;
    T (&codes)[N];
    const char* const (&names)[M];
};
template <class T, size_t N, size_t M>
KnownNames(int32_t&, T (&)[N], const char* const (&)[M]) -> KnownNames<T, N, M>;
template <class T, size_t N, size_t M>
void Convert(Io& at, const KnownNames<T, N, M>& list)
{
    if (at.reads) return Convert(at, Qorlix::Json::ListOf<Names>(list.count, list.codes, list.names));
    for (uint32_t i = 0; i < N && i < uint32_t(list.count); ++i)
        if (size_t(list.codes[i]) < M) at.Element(i).Out() = Value(list.names[size_t(list.codes[i])]);
}

}  // namespace kt::rules
