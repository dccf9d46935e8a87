#include "ktprotocolstack/tables/VideoTables.h"

#include "ktprotocolstack/tables/EncodeTable.h"
#include "ktprotocolstack/tables/VideoWidget.h"
#include "tests/ktprotocolstack/tables/Tables.h"

namespace kt::tables {
namespace {

TEST(EncodeTable, ConvertsStreams)
{
    CFG_ENCODE_LEGACY r{};
    r.stuMainStream[1].byGop = 7;
    ASSERT_EQ(ParseRecord("Encode", R"({"MainFormat":[{"VideoEnable":true,"AudioEnable":true,"Video":{
        "Compression":"H.264","Width":1280,"Height":720,"BitRateControl":"VBR","Quality":200,"FPS":25,"GOP":50,
        "BitRate":2048,"Profile":"main"},"Audio":{"Compression":"AAC","Frequency":8000,"Depth":16}}],
        "ExtraFormat":[{"Video":{"Compression":"h.264","BitRateControl":"vbr","Width":1,"Height":1}}]})",
                          r),
              1);
    EXPECT_EQ(r.stuExtraStream[0].byCompression, 255);
    EXPECT_EQ(r.stuExtraStream[0].byBitRateControl, 255);
    const Value table = Parse(PackRecord("Encode", r));
    EXPECT_EQ(table["MainFormat"][0], Parse(R"({"VideoEnable":true,"AudioEnable":true,"QualityRange":6,"Video":{
        "Compression":"H.264","Width":1280,"Height":720,"BitRateControl":"VBR","Quality":72,"FPS":25,"GOP":50,
        "BitRate":2048,"Profile":"Main"},"Audio":{"Compression":"AAC","Frequency":8000,"Depth":16}})"))
        << table["MainFormat"][0].toCompactString();
    EXPECT_EQ(table["MainFormat"][1]["Video"]["GOP"].asInt(), 7);
    EXPECT_FALSE(table["ExtraFormat"][0]["Video"].isMember("Compression"));

    ProtocolFixParam param{};
    param.szTableName = "Encode";
    param.pInput = &r;
    param.nInputLength = 408;
    EXPECT_EQ(PackTable(param), "failed null");
    param.nInputLength = 409;
    EXPECT_NE(PackTable(param).find("failed {"), std::string::npos);
}

TEST(EncodeTable, KnowsFrameSizesOfBothStandards)
{
    const struct
    {
        int resolution, standard, width, height, read;
    } cases[] = {{0, 0, 704, 576, 0},    {0, 1, 704, 480, 0},   {1, 1, 352, 480, 1},  {1, 2, 352, 480, 0},
                 {17, 1, 1280, 720, 17}, {28, 0, 960, 576, 28}, {32, 0, 160, 90, 32}, {40, 0, 0, 0, 0}};
    for (const auto& c : cases) {
        CFG_ENCODE_LEGACY r{};
        ProtocolFixParam param{};
        param.nVideoStandard = c.standard;
        r.stuMainStream[2].byResolution = uint8_t(c.resolution);
        const std::string table = PackRecord("Encode", r, param);
        const Value packed = Parse(table)["MainFormat"][2]["Video"];
        EXPECT_EQ(packed["Width"].asInt(), c.width);
        EXPECT_EQ(packed["Height"].asInt(), c.height);
        ASSERT_EQ(ParseRecord("Encode", table.c_str(), r, param), 1);
        EXPECT_EQ(r.stuMainStream[2].byResolution, c.read);
    }
}

TEST(EncodeTable, ConvertsSnapshots)
{
    const struct
    {
        const char* fps;
        int stored;
    } rates[] = {{"0.25", -4}, {"0.3", -3}, {"25.9", 25}, {"0", 0}, {"-3", 0}, {"1e300", 0}, {"1e-300", 0}};
    for (const auto& rate : rates) {
        CFG_ENCODE_LEGACY r{};
        r.stuSnapStream[0].byQuality = 50;
        r.stuSnapStream[1].byQuality = 2;
        const std::string fps = rate.fps;
        ASSERT_EQ(ParseRecord("Encode",
                              (R"({"SnapFormat":[{"SnapEnable":true,"Video":{"Quality":4,"FPS":)" + fps +
                               R"(}},{"Video":{"Quality":4}}]})")
                                  .c_str(),
                              r),
                  1);
        EXPECT_EQ(int8_t(r.stuSnapStream[0].byFrameRate), rate.stored) << fps;
        EXPECT_EQ(r.stuSnapStream[0].byQuality, 60);
        EXPECT_EQ(r.stuSnapStream[1].byQuality, 4);
        EXPECT_EQ(r.bSnapEnable, 1);
    }
    CFG_ENCODE_LEGACY r{};
    r.stuSnapStream[0].byFrameRate = uint8_t(-4);
    r.stuSnapStream[0].byQuality = 60;
    r.stuSnapStream[1].byQuality = 77 | 0x80;
    const Value snapshots = Parse(PackRecord("Encode", r))["SnapFormat"];
    EXPECT_EQ(snapshots[0]["Video"]["FPS"].asDouble(), 0.25);
    EXPECT_EQ(snapshots[0]["Video"]["Quality"].asInt(), 4);
    EXPECT_EQ(snapshots[1]["Video"]["Quality"].asInt(), 77);
    EXPECT_EQ(snapshots[1]["Video"]["QualityRange"].asInt(), 100);
}

TEST(EncodeTable, ConvertsOlderTexts)
{
    const Value table = Parse(PackText("Encode", R"({"Encode":{"Audio":{"Format":"G711U"},"MainFormat":[{"VideoEn":1,
        "Video":{"FPS":25}}],"SnapFormat":[{"Video":{"FPS":-2}}]}})"));
    EXPECT_EQ(table["ExtraFormat"][2]["Audio"]["Compression"], Value("G.711Mu"));
    EXPECT_EQ(table["MainFormat"][0]["Video"]["FPS"].asInt(), 25);
    EXPECT_TRUE(table["MainFormat"][0]["Video"].isMember("GOP"));
    EXPECT_EQ(table["SnapFormat"][0]["Video"]["FPS"].asDouble(), 0.5);
    EXPECT_EQ(ParseText("Encode", R"({"MainFormat":[{"VideoEnable":true,"Video":{"FPS":12.5,"Width":1},"Audio":{
        "Compression":"G.711A"}}],"SnapFormat":[{"Video":{"FPS":0.5}}]})",
                        R"({"Encode":{"Own":1}})"),
              R"({"Encode":{"Audio":{"Format":"G711A"},"MainFormat":[{"Video":{"FPS":12,"Width":1},"VideoEn":1}],)"
              R"("Own":1,"SnapFormat":[{"Video":{"FPS":-2}}]}})");
}

TEST(VideoTables, ConvertsColors)
{
    CFG_VIDEOCOLOR_LEGACY r{};
    ASSERT_EQ(ParseRecord("VideoColor", R"({"Brightness":300,"TimeSection":"3 00:00:00-23:59:59"})", r), 1);
    EXPECT_EQ(r.stuSection[0].stuTimeSection.nFlags, 5);
    ASSERT_EQ(ParseRecord("VideoColor", R"([{},{"Hue":1},{"Hue":2}])", r), 1);
    EXPECT_EQ(PackRecord("VideoColor", r),
              R"([{"Brightness":44,"Contrast":0,"Hue":0,"Saturation":0,"TimeSection":"3 00:00:00-23:59:59"},)"
              R"({"Brightness":0,"Contrast":0,"Hue":1,"Saturation":0,"TimeSection":"0 00:00:00-00:00:00"}])");
    ExpectTexts({{"VideoColor", R"([{"Hue":1},{"Hue":2}])", R"({"Encode":{"VideoColor":{"Hue":50}}})",
                  R"([{"Hue":50}])", R"({"Encode":{"VideoColor":{"Hue":1}}})"},
                 {"VideoColor", "{}", "{}", "null", "{}"}});
}

TEST(VideoTables, ConvertsStandardsAndPolicies)
{
    CFG_VIDEOSTANDARD_LEGACY standard{};
    ASSERT_EQ(ParseRecord("VideoStandard", R"("ntsc")", standard), 1);
    EXPECT_EQ(PackRecord("VideoStandard", standard), R"("NTSC")");
    standard.dwVideoStandard = 3;
    EXPECT_EQ(PackRecord("VideoStandard", standard), "null");
    ASSERT_EQ(ParseRecord("VideoStandard", "[1]", standard), 1);
    EXPECT_EQ(standard.dwVideoStandard, 3u);

    const struct
    {
        const char *read, *written;
        uint32_t enable, policy;
    } cases[] = {{R"({"StreamPolicy":"fluency"})", R"({"StreamPolicy":"Fluency"})", 1, 1},
                 {R"({"StreamPolicy":"None"})", R"({"StreamPolicy":"None"})", 0, 7},
                 {"{}", R"({"StreamPolicy":"None"})", 0, 0}};
    for (const auto& c : cases) {
        CFG_DVRIP_TRANS_LEGACY r{0, 1, 7};
        EXPECT_EQ(PackRecord("DVRIP_TRANS", r), R"({"StreamPolicy":null})");
        ASSERT_EQ(ParseRecord("DVRIP_TRANS", c.read, r), 1);
        EXPECT_EQ(r.bStreamPolicyEnable, c.enable);
        EXPECT_EQ(r.dwStreamPolicy, c.policy);
        EXPECT_EQ(PackRecord("DVRIP_TRANS", r), c.written);
    }
}

TEST(VideoTables, ConvertsCameraOptions)
{
    CFG_VIDEOINOPTIONS_LEGACY r{};
    const char* const table = R"({"Backlight":1,"ExposureSpeed":2,"ExposureValue1":1.5,"ExposureValue2":2.5,
        "ExternalSync":70000,"ExternalSyncPhase":-1.5,"FlashControl":{"Mode":3,"Pole":4,"PreValue":5,"Value":6},
        "Flip":2,"GainBlue":7,"GainGreen":8,"GainRed":9,"IrisAuto":true,"Mirror":1,"NightOptions":{
        "BrightnessThreshold":10,"ExposureSpeed":11,"ExposureValue1":3.5,"ExposureValue2":4.5,"Gain":12,"GainAuto":13,
        "GainBlue":14,"GainGreen":15,"GainRed":16,"ReferenceLevel":17,"SunriseHour":18,"SunriseMinute":19,
        "SunriseSecond":20,"SunsetHour":21,"SunsetMinute":22,"SunsetSecond":23,"WhiteBalance":"Night",
        "WideDynamicRange":24},"Rotate90":25,"SignalFormat":"1080i","WhiteBalance":"sunny","WideDynamicRange":26})";
    ASSERT_EQ(ParseRecord("VideoInOptions", table, r), 1);
    Value expected = Parse(table);
    expected["ExternalSync"] = 4464;
    expected["ExternalSyncPhase"] = 255;
    expected["Flip"] = 1;
    expected["Mirror"] = true;
    expected["WhiteBalance"] = "Disable";
    EXPECT_EQ(PackRecord("VideoInOptions", r), Tight(expected.toCompactString()));
    ASSERT_EQ(ParseRecord("VideoInOptions", "[1]", r), 1);
    r.byWhiteBalance = 12;
    r.bySignalFormat = 200;
    expected["SignalFormat"] = "Inside";
    EXPECT_EQ(PackRecord("VideoInOptions", r), Tight(expected.toCompactString()));
}

TEST(VideoWidget, ConvertsTitles)
{
    CFG_VIDEOWIDGET_OSD_LEGACY osd{};
    osd.stuTitles[0].dwFrontColor = 0xffffffff;
    ASSERT_EQ(ParseRecord("VideoWidget_OSD", R"({"CustomTitle":[{"Text":"a","Rect":[1,-2,3,4],"FrontColor":[1,2,3,4],
        "BackColor":[1,2,3],"EncodeBlend":true}]})",
                          osd),
              1);
    EXPECT_EQ(osd.stuTitles[0].dwFrontColor, 0x04030201u);
    const Value titles = Parse(PackRecord("VideoWidget_OSD", osd))["CustomTitle"];
    EXPECT_EQ(titles.size(), 8u);
    EXPECT_EQ(titles[0], Parse(R"({"Text":"a","Rect":[1,-2,3,4],"FrontColor":[1,2,3,4],"BackColor":[0,0,0,0],
        "EncodeBlend":true,"PreviewBlend":false})"));

    CFG_VIDEOWIDGET_CHANNEL_LEGACY channel{};
    ASSERT_EQ(ParseRecord("VideoWidget_CHANNEL", R"({"ChannelTitle":{"Rect":[-5,1,2,3],"ShowWeek":true},
        "TimeTitle":{"BackColor":[300,-1,3,255],"ShowWeek":true,"EncodeBlend":true}})",
                          channel),
              1);
    EXPECT_EQ(PackRecord("VideoWidget_CHANNEL", channel),
              R"({"ChannelTitle":{"BackColor":[0,0,0,0],"EncodeBlend":false,"FrontColor":[0,0,0,0],"Rect":[0,1,2,3]},)"
              R"("TimeTitle":{"BackColor":[255,0,3,255],"EncodeBlend":true,"FrontColor":[0,0,0,0],"Rect":[0,0,0,0],)"
              R"("ShowWeek":true}})");
}

TEST(VideoWidget, ConvertsCovers)
{
    const auto r = std::make_unique<CFG_VIDEOWIDGET_COVER_LEGACY>();
    std::string table = R"({"Covers":[{"Rect":[-5,1,2,3],"FrontColor":[1,2,3,4],"PreviewBlend":true})";
    for (int i = 1; i < 20; ++i) table += ",{}";
    table += "]}";
    for (const auto& [most, count] : {std::pair(3, 3), {200, 16}}) {
        r->byCoverMax = uint8_t(most);
        ASSERT_EQ(ParseRecord("VideoWidget_COVER", table.c_str(), *r), 1);
        EXPECT_EQ(r->byCoverCount, count);
    }
    EXPECT_EQ(r->stuCovers[0].dwColor, 0x04010203u);
    r->byCoverCount = 200;
    EXPECT_EQ(Parse(PackRecord("VideoWidget_COVER", *r))["Covers"].size(), 16u);
    r->byCoverCount = 1;
    EXPECT_EQ(PackRecord("VideoWidget_COVER", *r),
              R"({"Covers":[{"EncodeBlend":false,"FrontColor":[1,2,3,4],"PreviewBlend":true,"Rect":[-5,1,2,3]}]})");
    ASSERT_EQ(ParseRecord("VideoWidget_COVER", "{}", *r), 1);
    EXPECT_EQ(r->byCoverCount, 0);
    EXPECT_EQ(r->stuCovers[0].dwColor, 0u);
}

TEST(VideoWidget, ConvertsOlderTexts)
{
    ExpectTexts({
        {"VideoWidget", R"({"TimeTitle":{"EncodeBlend":true},"Covers":[{"Rect":[1,2,3,4],"EncodeBlend":true}]})",
         R"({"Encode":{"ChnTitle":{"FrontColor":{"Red":1,"Alpha":2},"Show":1},"Covers":{"CoverBlock":[{"Own":1},{
             "PreviewBlend":0}]},"UserDefinedOSD":{"OSDs":[{"Rect":{"Left":7}}]}}})",
         R"({"ChannelTitle":{"EncodeBlend":true,"FrontColor":[1,null,null,2]},"Covers":[null,{"PreviewBlend":false}],)"
         R"("CustomTitle":[{"Rect":[7]}]})",
         R"({"Encode":{"ChnTitle":{"FrontColor":{"Alpha":2,"Red":1},"Show":1},"Covers":{"CoverBlock":[{"EncodeBlend":1,)"
         R"("Rect":{"Bottom":4,"Left":1,"Right":3,"Top":2}}]},"TimeTitle":{"Show":1},)"
         R"("UserDefinedOSD":{"OSDs":[{"Rect":{"Left":7}}]}}})"},
        {"VideoWidget", "{}", "{}", "null", "{}"},
        {"VideoWaterMark", R"([{"Enable":true,"String":"b"},{}])", R"({"WaterMark":[{"En":1,"String":"a"}]})",
         R"({"Enable":true,"String":"a"})", R"({"WaterMark":[{"En":1,"String":"b"},{"En":0,"String":null}]})"},
        {"VideoWaterMark", R"({"Enable":false,"String":"b"})", R"({"WaterMark":{"En":1}})", R"({"Enable":true})",
         R"({"WaterMark":{"En":0,"String":"b"}})"},
    });
    CFG_VIDEOWATERMARK_LEGACY mark{};
    ASSERT_EQ(ParseRecord("VideoWaterMark", R"([{"Enable":true,"String":"a"}])", mark), 1);
    EXPECT_EQ(mark.bStringValid, 1);
    EXPECT_EQ(PackRecord("VideoWaterMark", mark), R"({"Enable":true,"String":"a"})");
}

TEST(VideoTables, NamesWhiteBalancesAndSignals)
{
    EXPECT_EQ(WhiteBalanceToText(3) + WhiteBalanceToText(12), "SunnyDisable");
    EXPECT_EQ(SignalFormatToText(2) + SignalFormatToText(200), "720pInside");
    EXPECT_EQ(TextToWhiteBalance("Night"), 7);
    EXPECT_EQ(TextToSignalFormat("1080p"), 3);
    EXPECT_EQ(TextToSignalFormat("1080P"), 0);
}

}  // namespace
}  // namespace kt::tables
