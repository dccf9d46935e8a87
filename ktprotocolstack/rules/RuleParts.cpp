#include "ktprotocolstack/rules/RuleParts.h"

namespace kt::rules {

constexpr const char* kMeasureModes[] = {"Pixel", "Metric", "CalibratedPixel"};
constexpr const char* kFilterTypes[] = {"ByLength", "ByArea", "ByWidthHeight"};
constexpr const char* kPositions[] = {"Center", "LeftCenter", "TopCenter", "RightCenter", "BottomCenter"};

void Fields(Io& io, RulePointList& r)
{
    Convert(io, List{r.nNum, r.stuPoints, NullWhenEmpty});
}

void Fields(Io& io, RuleExcludeRegion& r)
{
    Convert(io, List{r.nNum, r.stuPoints, NegativeIsNone});
}

void Fields(Io& io, RuleExcludeRegions& r)
{
    if (io.reads) return Convert(io, List{r.nNum, r.stuRegions});
    for (int32_t i = 0; i < r.nNum && i < 10; ++i) {
        Io region = io.Element(uint32_t(i));
        Fields(region, r.stuRegions[i]);  // one without points leaves its place null
    }
}

void Fields(Io& io, RuleCalibrateBox& r)
{
    io("CenterPoint", r.stuCenter)("Ratio", r.fRatio);
}

void Fields(Io& io, RuleCalibrateBoxes& r)
{
    Convert(io, List{r.nNum, r.stuBoxes, NullWhenEmpty | NegativeIsNone});
}

template <size_t N>
static void GivenName(Io& io, const char* key, Given<uint8_t>& given, const char* const (&names)[N])
{
    if (io.reads) given.bPresent = io.Probing() || !io.In()[key].isNull();
    if (given.bPresent) io(key, Names{given.value, names, 0, ElseNothing});
}

void Fields(Io& io, RuleSizeFilter& r)
{
    GivenName(io, "MeasureMode", r.byMeasureMode, kMeasureModes);
    GivenName(io, "Type", r.byType, kFilterTypes);
    io("MinSize", r.fMinSize)("MaxSize", r.fMaxSize);
    io("CalibrateBoxs", r.stuBoxes)("AreaCalibrateBoxs", r.stuAreaBoxes)("RatioCalibrateBoxs", r.stuRatioBoxes);
    io("ByArea", r.bByArea)("MinArea", r.fMinArea)("MaxArea", r.fMaxArea);
    io("MinAreaSize", r.fMinAreaSize)("MaxAreaSize", r.fMaxAreaSize);
    io("ByRatio", r.bByRatio)("MinRatio", r.dbMinRatio)("MaxRatio", r.dbMaxRatio);
    io("MinRatioSize", r.fMinRatioSize)("MaxRatioSize", r.fMaxRatioSize)("BySize", r.bBySize);
}

bool WriteRuleSizeFilter(const RuleSizeFilter* filter, Value& value, int32_t enable)
{
    if (!filter || !enable) return false;
    Write(value, *filter);
    return true;
}

void Fields(Io& io, SwitchedSizeFilter& r)
{
    if (io.reads) r.nEnable = 1;
    if (r.nEnable)
        Fields(io, r.stuFilter);
    else
        io.Out();
}

void Convert(Io& at, const WhenOne& one)
{
    if (at.reads || one.filter.nEnable == 1) Fields(at, one.filter);
}

void Fields(Io& io, TriggerPositions& r)
{
    if (!io.reads) io.Out();
    Convert(io, KnownNames{r.nNum, r.byPositions, kPositions});
}

bool PackTriggerPositions(const uint8_t* codes, uint32_t count, Value& positions)
{
    if (!codes) return false;
    for (uint32_t i = 0; i < count; ++i)
        if (codes[i] < std::size(kPositions)) positions[i] = Value(kPositions[codes[i]]);
    return true;
}

}  // namespace kt::rules
