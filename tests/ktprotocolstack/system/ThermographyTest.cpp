#include "ktprotocolstack/system/Thermography.h"

#include "tests/Echo.h"
#include "tests/Json/Parse.h"

using namespace kt;
using namespace kt::system;

TEST(Thermography, SendsAndReads)
{
    Echo::ExpectAll<ThermoPresetInfoAnswer, ThermoOptimizedRegionAnswer, ThermoExPresetList, ThermoSystemInfo,
                    ThermoSceneMode, ThermoLinkVideo, ThermoFFCMode, ThermoModeRate, ThermoLCEState>();
    ThermoPresetInfo preset{};
    Value regions;
    for (int i = 0; i < 100; ++i) Write(regions["OptimizedRegion"]["Regions"][i], Rect{1, 2, 3, i});
    regions["Colorization"] = "Alarm";
    Read(regions, preset);
    EXPECT_EQ(preset.stuPicture.emColorization, 19);
    EXPECT_EQ(preset.stuPicture.stuOptimizedRegion.nRegionCount, 80);
    EXPECT_EQ(preset.stuPicture.nAgc, 0);
    preset.nBrightness = INT32_MIN;
    Value sent;
    Write(sent, preset);
    EXPECT_FALSE(sent.isMember("Brightness"));
    EXPECT_TRUE(sent.isMember("Sharpness"));

    ThermoCaps caps{};
    Read(Parse(R"({"caps":{"PresetModes":["Indoor","Outdoor"],"PresetROIModes":["x"],"FFCPeriod":{"Min":5}}})"), caps);
    EXPECT_EQ(caps.nPresetModes, 12u);
    EXPECT_EQ(caps.nPresetROIModes, 1u);
    EXPECT_EQ(caps.stuFFCPeriod.nMin, 5);
}
