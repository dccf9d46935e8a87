/*
 * Checks how thermal camera settings are converted between JSON and fixed-size records, first
 * through the typed records and then through the named Parse and Pack functions. Most of the
 * checks look at the edges of the conversion: more regions than the record counts, words outside
 * the known list, numbers left unset and arrays of the wrong length.
 */
#include "ktprotocolstack/system/Thermography.h"

#include "tests/Echo.h"
#include "tests/ktprotocolstack/NamedCodecs.h"

using namespace kt;
using namespace kt::system;

TEST(Thermography, SendsAndReads)
{
    Echo::ExpectAll<ThermoPresetInfoAnswer, ThermoOptimizedRegionAnswer, ThermoExPresetList, ThermoSystemInfo,
                    ThermoLinkVideo, ThermoFFCMode, ThermoModeRate, ThermoLCEState>();
    ThermoPresetInfo preset{};
    Value regions;
    // The record counts at most 80 regions, so 100 are offered to reach the limit.
    for (int i = 0; i < 100; ++i) Write(regions["OptimizedRegion"]["Regions"][i], Rect{1, 2, 3, i});
    regions["Colorization"] = "Alarm";
    EXPECT_TRUE(ParseThermoPresetInfo(regions, &preset));
    EXPECT_EQ(preset.stuPicture.emColorization, 19);
    EXPECT_EQ(preset.stuPicture.stuOptimizedRegion.nRegionCount, 80);
    EXPECT_EQ(preset.stuPicture.nAgc, 0);
    preset.original = nullptr;
    // INT32_MIN marks a number as not set: Brightness is then left out of the text, while
    // Sharpness, which is 0, is still sent.
    preset.nBrightness = INT32_MIN;
    Value sent;
    EXPECT_TRUE(PackThermoPresetInfo(&preset, sent));
    EXPECT_FALSE(sent.isMember("Brightness"));
    EXPECT_TRUE(sent.isMember("Sharpness"));
    // All 100 regions go out although the count says 80, so the 20 beyond the limit are not lost
    // as long as the count is unchanged. Setting the count to 0 sends an empty array, not null.
    EXPECT_EQ(sent["OptimizedRegion"]["Regions"].size(), 100u);
    preset.stuPicture.stuOptimizedRegion.nRegionCount = 0;
    EXPECT_TRUE(PackThermoPresetInfo(&preset, sent));
    EXPECT_EQ(sent["OptimizedRegion"]["Regions"], Value(arrayValue));

    ThermoCaps caps{};
    ParseThermoCaps(
        Parse(R"({"caps":{"PresetModes":["Indoor","Outdoor"],"PresetROIModes":["x"],"FFCPeriod":{"Min":5}}})"), &caps);
    // The modes form a bit mask: Indoor and Outdoor together give 4 + 8 = 12. An unknown word such
    // as "x" sets bit 0, hence the 1 below.
    EXPECT_EQ(caps.nPresetModes, 12u);
    EXPECT_EQ(caps.nPresetROIModes, 1u);
    EXPECT_EQ(caps.stuFFCPeriod.nMin, 5);
}

TEST(Thermography, HasNamedReadersAndWriters)
{
    ExpectCodecs(ParseThermoGainAutoSwitch, PackThermoGainAutoSwitch,
                 R"({"LowToHigh":1,"LHROI":2,"HighToLow":3,"HLROI":4})");
    ExpectCodecs(ParseThermoFFCMode, PackThermoFFCMode, R"({"Mode":"Manual","Period":5})");
    ExpectCodecs(ParseThermoModeRate, PackThermoModeRate, R"({"Mode":1,"Rate":2})");
    ExpectCodecs(ParseThermoLCE, PackThermoLCE, R"({"LCEValue":1,"HistGramValue":2})");
    // A region is sent as exactly four numbers: [1,2,3] is filled up with a 0 and [1,2,3,4,5]
    // loses its 5.
    ExpectPacks(PackThermoOptimizedRegion, R"({"Enable":true,"Type":"Sky","Regions":[[1,2,3],[1,2,3,4,5]]})",
                R"({"Enable":true,"Type":"Sky","Regions":[[1,2,3,0],[1,2,3,4]]})");
    ExpectParses(ParseThermoOptimizedRegionAnswer, R"({"optimizedRegion":{"Type":"Custom"}})");
    ExpectParses(ParseThermoPresetInfoAnswer, R"({"presetInfo":{"Brightness":5,"Colorization":"Sepia"}})");
    ExpectParses(ParseThermoSystemInfo, R"({"sysInfo":{"LibVersion":"1"}})");
    ExpectPacks(PackThermoLinkVideo, R"({"linkVideoChannel":[1,2],"speed":0.5})");
    const char* presets = R"([{"Mode":"Auto","HighTempGainMode":{"Agc":5},"ContrastRect":[1,2,3,4]}])";
    ExpectPacksAmongOthers(PackThermoExPresets, presets);
    const auto list = MakeRecord<ThermoExPresetList>();
    EXPECT_TRUE(ParseThermoExPresets(Parse(presets), list.get()));
    EXPECT_EQ(list->nCount, 1);
    // The field is unsigned but goes out as a signed number, so UINT32_MAX appears as -1.
    list->stuPresets[0].nContrastRect[0] = UINT32_MAX;
    Value sent;
    EXPECT_TRUE(PackThermoExPresets(list.get(), sent));
    EXPECT_EQ(sent[0]["ContrastRect"], Parse("[-1,2,3,4]"));
    EXPECT_FALSE(ParseThermoExPresets(Value(5), list.get()));

    // The three packers share one record and one target, and each adds its member without dropping
    // the others. The "enable" of true comes from no field of its own, since only nChannel and
    // nValue are filled. PackThermoNameAll needs no record at all and takes null.
    const ThermoChannelValue value{.nChannel = 7, .nValue = ThermoSceneMode("Indoor")};
    Value params;
    for (const auto pack : {PackThermoSceneMode, PackThermoEnable, PackThermoChannel})
        EXPECT_TRUE(pack(&value, params));
    EXPECT_TRUE(PackThermoNameAll(nullptr, params));
    EXPECT_EQ(params, Parse(R"({"mode":"Indoor","enable":true,"channel":7,"name":"All"})"));
}
