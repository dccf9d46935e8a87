#include "ktprotocolstack/wall/DisplayScreen.h"

#include "ktprotocolstack/wall/Wrappers.h"

namespace kt::wall {

void Fields(Io& io, ScreenOpenPeriodInfo& r)
{
    io.IfPresent("Enable", r.bEnable)("DateType", FromOne{r.emDateType, 2, true});
    io("PlayDates", ListOf<SentUnsigned>(r.nPlayDateCount, r.nPlayDates));
    io("OpenTime", r.stuOpen)("CloseTime", r.stuClose);
}

void Fields(Io& io, ChildScreenInfo& r)
{
    io.IfPresent("ScreenId", r.szScreenId)("Rect", r.rcRect)("ChildScreenBright", SentUnsigned{r.nBright});
}

void Fields(Io& io, SunTimeInfo& r)
{
    SunTimeInfo usual{6, 18};
    SunTimeInfo& times = io.reads || r.nSunrise || r.nSunset ? r : usual;
    io("Sunrise", SentUnsigned{times.nSunrise})("Sunset", SentUnsigned{times.nSunset});
}

void Fields(Io& io, AutoBrightInfo& r)
{
    io("Enable", r.bEnable)("LightBright", SentUnsigned{r.nLightBright})("DarkBright", SentUnsigned{r.nDarkBright});
    io("Time", r.stuSunTimes);
}

void Fields(Io& io, ScreenConfigInfo& r)
{
    io.IfPresent("ID", r.szID).IfPresent("Status", FromOne{r.emStatus, 1, true});
    io.IfPresent("IsForeverOpen", r.bIsForeverOpen).IfPresent("AutoBright", r.stuAutoBright);
    io("Bright", SentUnsigned{r.nBright})("Contrast", SentUnsigned{r.nContrast});
    io("Saturation", SentUnsigned{r.nSaturation})("Volume", SentUnsigned{r.nVolume});
    io("Width", SentUnsigned{r.nWidth})("Height", SentUnsigned{r.nHeight});
    io("Time", List{r.nOpenPeriodCount, r.stuOpenPeriods, ArrayWhenEmpty});
    io("SplitScreenList", List{r.nChildScreenCount, r.stuChildScreens, NullWhenEmpty});
}

void Fields(Io& io, ScreenIdParam& r)
{
    io("ScreenID", r.szScreenID);
}

void Fields(Io& io, ScreenConfigRecordInfo& r)
{
    io("DisplayScreenCfg", r.stuConfig);
}

void Fields(Io& io, ScreenConfigListInfo& r)
{
    if (io.reads)
        ReadMembers(io.At("infos"), r.configs);
    else
        io("infos", ByName{r.configs, &ScreenConfigInfo::szID});
}

void Fields(Io& io, ScreenStatusParam& r)
{
    if (io.reads) return;
    const size_t count = std::min<size_t>(r.nScreenCount, std::size(r.emStates));
    std::string status;  // ends at what has no code
    for (size_t i = 0; i < count && *r.emStates[i].Name(); ++i) status += r.emStates[i].Name();
    io("ScreenId", r.szScreenId)("Status", status);
    io.Out()["GDNum"] = int32_t(count);
}

}  // namespace kt::wall
