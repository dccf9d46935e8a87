#include "ktprotocolstack/wall/DisplayScreen.h"

namespace kt::wall {
namespace {

constexpr uint32_t kMostPeriods = 8, kMostDates = 32, kMostChildren = 16;
constexpr size_t kMostUnits = 170;
constexpr const char* kUnitStates[] = {"100", "010", "001"};

}  // namespace

void Fields(Io& io, ScreenOpenPeriodInfo& r)
{
    io.IfPresent("Enable", r.bEnable)("DateType", FromOne{r.emDateType, 2});
    io("PlayDates", AtMost{r.playDates, kMostDates})("OpenTime", r.stuOpen)("CloseTime", r.stuClose);
}

void Fields(Io& io, ChildScreenInfo& r)
{
    io.IfPresent("ScreenId", r.szScreenId)("Rect", r.rcRect)("ChildScreenBright", r.nBright);
}

void Fields(Io& io, SunTimeInfo& r)
{
    SunTimeInfo usual{6, 18};
    SunTimeInfo& times = io.reads || r.nSunrise || r.nSunset ? r : usual;
    io("Sunrise", times.nSunrise)("Sunset", times.nSunset);
}

void Fields(Io& io, AutoBrightInfo& r)
{
    io("Enable", r.bEnable)("LightBright", r.nLightBright)("DarkBright", r.nDarkBright);
    if (io.reads && io.In()["Time"].isArray())
        std::fill(std::begin(r.stuSunTimes), std::end(r.stuSunTimes), SunTimeInfo{});
    io("Time", r.stuSunTimes);
}

void Fields(Io& io, ScreenConfigInfo& r)
{
    if (io.reads) r.emStatus = 0;
    io.IfPresent("ID", r.szID).IfPresent("Status", FromOne{r.emStatus, 1}).IfPresent("IsForeverOpen", r.bIsForeverOpen);
    for (const char* list : {"Time", "SplitScreenList"}) io.At(list);  // null without any
    io("Time", AtMost{r.openPeriods, kMostPeriods})("Bright", r.nBright);
    io("Contrast", r.nContrast)("Saturation", r.nSaturation)("Volume", r.nVolume)("Width", r.nWidth);
    io("Height", r.nHeight)("SplitScreenList", AtMost{r.childScreens, kMostChildren});
    io.IfPresent("AutoBright", r.stuAutoBright);
}

void Fields(Io& io, ScreenConfigList& r)
{
    io("infos", ByName{r.configs, &ScreenConfigInfo::szID});
}

void Fields(Io& io, ScreenStatusParam& r)
{
    if (io.reads) return;
    const size_t count = std::min(r.states.size(), kMostUnits);
    std::string status;
    for (size_t i = 0; i < count; ++i) {
        if (r.states[i] < 0 || r.states[i] > 2) break;  // the text ends at what has no code
        status += kUnitStates[r.states[i]];
    }
    io("ScreenId", r.szScreenId)("Status", status);
    io.Out()["GDNum"] = int32_t(count);
}

}  // namespace kt::wall
