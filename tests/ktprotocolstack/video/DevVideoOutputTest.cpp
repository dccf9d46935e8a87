#include "ktprotocolstack/video/DevVideoOutput.h"

#include "tests/Copies.h"
#include "tests/Echo.h"
#include "tests/ktprotocolstack/Requests.h"

using namespace kt;
using namespace kt::video;

TEST(DevVideoOutput, ComesBack)
{
    Echo::ExpectAll<VideoOutputMode, VideoOutputCapsInfo>();
}

TEST(DevVideoOutput, SendsAndReads)
{
    ExpectRequests({
        {Try<CReqVideoOutputInstance>, "devVideoOutput.factory.instance", R"({"channel":1})"},
        {Try<CReqVideoOutputDestroy>, "devVideoOutput.destroy"},
        {Try<CReqVideoOutputGetCollect>, "devVideoOutput.factory.getCollect", "null", R"({"channels":2})"},
        {Try<CReqVideoOutputGetCaps>, "devVideoOutput.getCaps", "null",
         R"({"caps":{"SetBack":["Pic"],"Layers":2,"VideoOutAudio":{"Support":true,"Mode":["MainCard","SubCard"]}}})"},
        {Try<CReqVideoOutputAdapter>, "devVideoOutput.getAdapter", "null", R"({"adapter":"dvi"})",
         R"({"adapter":"DVI"})"},
        {Try<CReqVideoOutputBGColor>, "devVideoOutput.setBackgroundColor", R"({"color":[1,2,3,4]})"},
        {Try<CReqVideoOutputSetColor>, "devVideoOutput.setColor",
         R"({"brightness":1,"contrast":2,"saturation":3,"hue":4})"},
        {Try<CReqVideoOutputSetMargin>, "devVideoOutput.setMargin", R"({"Rect":[1,2,3,4]})"},
        {Try<CReqVideoOutputSetSize>, "devVideoOutput.setSize", R"({"size":[1,2]})"},
    });
    CReqVideoOutputInstance instance;
    EXPECT_EQ(Receive(instance, R"({"result":-5})"), 0);
    EXPECT_EQ(instance.GetObject(), 4294967291u);
    CReqVideoOutputAdapter adapter(false);
    EXPECT_EQ(Sent(adapter), R"(devVideoOutput.setAdapter { "adapter" : "AUTO" })");
    CReqVideoOutputGetCollect collect;
    EXPECT_EQ(Sent(collect), "devVideoOutput.factory.getCollect");
    CReqVideoOutputSetHotPlugMode plug;
    plug.in.emMode = 1;
    EXPECT_EQ(Sent(plug), R"(devVideoOutput.setHotPlugMode { "mode" : "Force" })");
    CReqVideoOutputGetCaps caps;
    EXPECT_EQ(Receive(caps, R"({"result":true,"params":{"caps":{"SetBack":"Pic"}}})"), 0);
    EXPECT_EQ(caps.out.value.dwSetBackMask, 0u);  // only a list counts
    EXPECT_EQ(Receive(caps, R"({"result":true})"), 0);
    EXPECT_EQ(caps.out.value.dwSize, 0u);
    CReqVideoOutputSetMargin margin;
    margin.in.value.nTop = (int64_t(1) << 32) + 5;
    EXPECT_EQ(SentParams(margin)["Rect"], Parse("[0,5,0,0]"));
    CReqVideoOutputEnumModes modes;
    EXPECT_EQ(Receive(modes, R"({"result":true,"params":{"modeTable":[{"Format":"vga"},{"ScanFormat":"INTERLACE"}]}})"),
              0);
    ASSERT_EQ(modes.out.value.size(), 2u);
    EXPECT_EQ(modes.out.value[0].emFormat, 0);
    EXPECT_EQ(modes.out.value[1].emScanFormat, 1);
}

TEST(DevVideoOutput, ConvertsNames)
{
    EXPECT_EQ(ConvertStringToVideoOutputFormat("VGA"), 2);
    EXPECT_EQ(ConvertStringToVideoOutputAdapter("vga"), 1);
    char text[4];
    EXPECT_TRUE(ConvertVideoOutputAdapterToString(9, text, sizeof text));
    EXPECT_STREQ(text, "AUT");
    EXPECT_FALSE(ConvertVideoOutputAdapterToString(1, nullptr, 4));
    EXPECT_STREQ(ConvertHotPlugModeToString(1), "Force");
    EXPECT_STREQ(ConvertHotPlugModeToString(5), "");
}

TEST(DevVideoOutput, CopiesBetweenVersions)
{
    ExpectCopies(CopyVideoOutputMode, CopyVideoOutputCapsInfo, CopyVideoOutputValueRecord, CopyVideoOutputPointerRecord,
                 CopyVideoOutputLongRecord);
}
