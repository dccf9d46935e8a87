#include "ktprotocolstack/rules/RuleParts.h"

namespace kt::rules {

void Fields(Io& io, RulePointList& r)
{
    Convert(io, List{r.nNum, r.stuPoints, NullWhenEmpty});
}

bool WriteRulePointList(const Point* points, int32_t count, Value& value)
{
    if (!points) return false;
    for (int32_t i = 0; i < count; ++i) Write(value[uint32_t(i)], points[i]);
    return true;
}

void Fields(Io& io, RuleExcludeRegion& r)
{
    Convert(io, List{r.nNum, r.stuPoints, NegativeIsNone});
}

void Fields(Io& io, RuleExcludeRegions& r)
{
    Convert(io, List{r.nNum, r.stuRegions, NegativeIsNone | OnlyWritten});
}

void Fields(Io& io, RuleCalibrateBox& r)
{
    io("CenterPoint", r.stuCenter)("Ratio", r.fRatio);
}

void Fields(Io& io, RuleCalibrateBoxes& r)
{
    Convert(io, List{r.nNum, r.stuBoxes, NullWhenEmpty | NegativeIsNone});
}

template <class T>
static void IfFlagged(Io& io, const char* key, uint8_t& present, T&& value)
{
    if (io.reads) present = io.Has(key);
    if (present) io(key, value);
}

void Fields(Io& io, RuleSizeFilter& r)
{
    io("MeasureMode", r.byMeasureMode)("Type", r.byType);
    io("MinSize", r.fMinSize)("MaxSize", r.fMaxSize);
    io("CalibrateBoxs", r.stuBoxes)("AreaCalibrateBoxs", r.stuAreaBoxes)("RatioCalibrateBoxs", r.stuRatioBoxes);
    io("ByArea", r.bByArea)("MinArea", r.fMinArea)("MaxArea", r.fMaxArea);
    io("MinAreaSize", r.fMinAreaSize)("MaxAreaSize", r.fMaxAreaSize);
    io("ByRatio", r.bByRatio)("MinRatio", r.dbMinRatio)("MaxRatio", r.dbMaxRatio);
    io("MinRatioSize", r.fMinRatioSize)("MaxRatioSize", r.fMaxRatioSize)("BySize", r.bBySize);
}

void Fields(Io& io, FullRuleSizeFilter& r)
{
    IfFlagged(io, "MeasureMode", r.bMeasureMode, r.byMeasureMode);
    IfFlagged(io, "Type", r.bType, r.byType);
    IfFlagged(io, "MinSize", r.bMinSize, r.fMinSize);
    IfFlagged(io, "MaxSize", r.bMaxSize, r.fMaxSize);
    io("CalibrateBoxs", r.stuBoxes)("AreaCalibrateBoxs", r.stuAreaBoxes)("RatioCalibrateBoxs", r.stuRatioBoxes);
    IfFlagged(io, "ByArea", r.bByArea, Flag{r.byByArea});
    IfFlagged(io, "MinArea", r.bMinArea, r.fMinArea);
    IfFlagged(io, "MaxArea", r.bMaxArea, r.fMaxArea);
    IfFlagged(io, "MinAreaSize", r.bMinAreaSize, r.fMinAreaSize);
    IfFlagged(io, "MaxAreaSize", r.bMaxAreaSize, r.fMaxAreaSize);
    IfFlagged(io, "ByRatio", r.bByRatio, Flag{r.byByRatio});
    IfFlagged(io, "MinRatio", r.bMinRatio, r.dbMinRatio);
    IfFlagged(io, "MaxRatio", r.bMaxRatio, r.dbMaxRatio);
    IfFlagged(io, "MinRatioSize", r.bMinRatioSize, r.fMinRatioSize);
    IfFlagged(io, "MaxRatioSize", r.bMaxRatioSize, r.fMaxRatioSize);
    IfFlagged(io, "BySize", r.bBySize, Flag{r.byBySize});
}

template <class Filter>
static bool WriteEnabled(const Filter* filter, Value& value, int32_t enable)
{
    if (!filter || !enable) return false;
    Write(value, *filter);
    return true;
}

bool WriteRuleSizeFilter(const RuleSizeFilter* filter, Value& value, int32_t enable)
{
    return WriteEnabled(filter, value, enable);
}

bool WriteFullRuleSizeFilter(const FullRuleSizeFilter* filter, Value& value, int32_t enable)
{
    return WriteEnabled(filter, value, enable);
}

bool WriteFullRuleCalibrateBoxes(const RuleCalibrateBox* boxes, const int32_t* count, Value& value)
{
    if (!boxes || !count) return false;
    for (int32_t i = 0; i < *count && i < 10; ++i) Write(value[uint32_t(i)], boxes[i]);
    return true;
}

template <class Switched>
static void SwitchedFields(Io& io, Switched& r)
{
    if (io.reads) r.nEnable = 1;
    if (r.nEnable)
        Fields(io, r.stuFilter);
    else
        io.Out();
}

void Fields(Io& io, SwitchedSizeFilter& r)
{
    SwitchedFields(io, r);
}

void Fields(Io& io, SwitchedFullSizeFilter& r)
{
    SwitchedFields(io, r);
}

void Convert(Io& at, const WhenOne& one)
{
    if (at.reads || one.filter.nEnable == 1) Fields(at, one.filter);
}

void Fields(Io& io, TriggerPositions& r)
{
    if (!io.reads) io.Out();
    Convert(io, List{r.nNum, r.byPositions, OnlyWritten});
}

bool PackTriggerPositions(const uint8_t* codes, uint32_t count, Value& positions)
{
    if (!codes) return false;
    for (uint32_t i = 0; i < count; ++i)
        if (codes[i] < std::size(kTriggerPositions)) positions[i] = Value(kTriggerPositions[codes[i]]);
    return true;
}

}  // namespace kt::rules
