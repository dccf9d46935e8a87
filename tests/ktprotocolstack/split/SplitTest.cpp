#include "ktprotocolstack/split/Split.h"

#include "tests/Copies.h"
#include "tests/Echo.h"
#include "tests/ktprotocolstack/Requests.h"

using namespace kt;
using namespace kt::split;

TEST(Split, ComesBack)
{
    Echo::ExpectAll<SplitModeInfo, SplitCapsInfo, SplitGroupCountParam, SplitConfigParam, SplitDecoderPolicyParam,
                    SplitOpenWindowParam, SplitOpenWindowInfo, SplitOpenWindowsParam, SplitOpenedWindow,
                    SplitWindowParam, SplitGetRectParam, SplitSetRectParam, SplitWindowZOrder, SplitScene,
                    SplitAllWindowInfo, SplitDockParam, SplitGetOSDInfo, SplitSetOSDParam, SplitAudioOutputInfo,
                    SplitBackgroundInfo, SplitSetHighLightParam, SplitWaterMarkParam, SplitPushInfo,
                    SplitDeleteCollectionParam, SplitSetCollectionNameParam>();
}

TEST(Split, SendsAndReads)
{
    const std::string osd =
        R"({"channel":0,"window":1,"OSD":[{"BackColor":[1,2,3,4],"BackgroundRect":[1,2,3,4],"Content":"c",)"
        R"("Enable":true,"Font":200,"FontType":"f","ForegroundRect":[5,6,7,8],"FrontColor":[5,6,7,8],"IsRoll":false,)"
        R"("Pattern":"p","Pitch":0.5,"RollMode":"B2T","RollSpeed":3,"TextAlign":"Right","Type":"DateWeekTime"}]})";
    ExpectRequests({
        {Try<CReqSplitInstance>, "split.factory.instance", R"({"channel":-1})"},
        {Try<CReqSplitInstanceByCompositeID>, "split.factory.instanceByCompositeID", R"({"compositeID":"A"})"},
        {Try<CReqSplitDestroy>, "split.destroy"},
        {Try<CReqSplitGetMode>, "split.getMode", R"({"channel":0})",
         R"({"mode":"PIP1","group":2,"displayType":"Custom"})"},
        {Try<CReqSplitSetMode>, "split.setMode", R"({"channel":0,"mode":"Split4","group":2,"displayType":"PIP"})"},
        {Try<CReqSplitSetMode>, "split.setMode", R"({"channel":0,"mode":"Split4","group":2})"},
        {Try<CReqSplitGetCaps>, "split.getCaps", R"({"channel":0})",
         R"({"caps":{"Modes":["Split4","Split9"],"DisplayTypes":["General","PIP"],"PIPModes":["PIP1"],)"
         R"("InputChannels":[7,8],"BootModes":["Free1"],"DisplaySources":1,"FreeWindowCount":2}})"},
        {Try<CReqSplitGroupCount>, "split.getGroupCount", R"({"channel":0,"mode":"Split9"})", R"({"count":3})"},
        {Try<CReqSplitConfig>, "split.config", R"({"channel":0,"config":{"WorkMode":"Replay"}})"},
        {Try<CReqSplitGetDecoderPolicy>, "split.getDecoderPolicy", R"({"channel":0,"window":1})", R"({"policy":2})"},
        {Try<CReqSplitSetDecoderPolicy>, "split.setDecoderPolicy", R"({"channel":0,"window":1,"policy":2})"},
        {Try<CReqSplitOpenWindow>, "split.openWindow", R"({"channel":0,"rect":[1,2,3,4],"directable":true})",
         R"({"window":7,"zorder":1})"},
        {Try<CReqSplitOpenWindows>, "split.openWindows", R"({"channel":0,"rects":[[1,2,3,-4]],"directable":true})",
         R"({"windows":[{"window":7,"zorder":1,"ControlID":"c"}]})"},
        {Try<CReqSplitCloseWindow>, "split.closeWindow", R"({"channel":0,"window":-1})"},
        {Try<CReqSplitGetRect>, "split.getRect", R"({"channel":0,"window":4294967295})", R"({"rect":[1,2,3,4]})"},
        {Try<CReqSplitSetRect>, "split.setRect", R"({"channel":0,"window":1,"rect":[1,2,3,4],"directable":false})"},
        {Try<CReqSplitSetTopWindow>, "split.setTopWindow", R"({"channel":0,"window":1})",
         R"({"zorders":[{"window":2,"zorder":0},{"window":1,"zorder":1}]})"},
        {Try<CReqSplitGetAllWindowInfo>, "split.getAllWindowInfo", R"({"channel":0})",
         R"({"infos":{"Mode":"Split9","Windows":[{"Source":{"Interval":3,"DeviceInfo":{"Port":80}}}]}})"},
        {Try<CReqSplitDockControl>, "split.dockControl", R"({"channel":0,"window":1,"dock":true})"},
        {Try<CReqSplitGetOSD>, "split.getOSD", R"({"channel":0,"window":1})"},
        {Try<CReqSplitSetOSD>, "split.setOSD", osd.c_str()},
        {Try<CReqSplitSetOSD>, "split.setOSD", R"({"channel":0,"window":1,"OSD":[]})"},
        {Try<CReqSplitSetAudioOutput>, "split.setAudioOutput", R"({"channel":0,"window":1,"mode":"Multi"})"},
        {Try<CReqSplitGetBackground>, "split.getBackground", R"({"channel":0})", R"({"enable":true,"name":"n"})"},
        {Try<CReqSplitSetBackground>, "split.setBackground", R"({"channel":0,"enable":true,"name":null})"},
        {Try<CReqSplitSetHighLight>, "split.setHighLight",
         R"({"channel":0,"window":1,"enable":true,"color":[1,2,3,4],"blinkTimes":5,"blinkInterval":6})"},
        {Try<CReqSetWaterMark>, "split.setWaterMark",
         R"({"channel":0,"window":1,"info":{"content":"c","enable":true,"frontColor":[1,2,3,4],"font":5,)"
         R"("rotationAngle":6}})"},
        {Try<CReqSplitGetPushInfo>, "split.getPushInfo", R"({"window":1})", R"({"info":{"port":9}})"},
        {Try<CReqSplitSaveCollection>, "split.saveCollection", R"({"channel":0,"name":"n"})"},
        {Try<CReqSplitLoadCollection>, "split.loadCollection", R"({"channel":0,"name":"n"})"},
        {Try<CReqSplitDeleteCollection>, "split.deleteCollection", R"({"channel":0,"names":["a",""]})"},

        {Try<CReqSplitGetCollectionNames>, "split.getCollectionNames", R"({"channel":0})", R"({"names":["a","b"]})"},
        {Try<CReqSplitSetCollectionName>, "split.setCollectionName", R"({"channel":0,"oldName":"a","newName":"b"})"},
        {Try<CReqSplitGetScene>, "split.getScene", R"({"channel":0})", R"({"infos":{"Mode":"Split9","Screen":2}})"},
        {Try<CReqSplitEnableTour>, "split.enableTour", R"({"channel":0,"enable":true})"},
        {Try<CReqSplitIsTourEnabled>, "split.isTourEnabled", R"({"channel":0})", R"({"enable":true})"},
        {Try<CReqSplitIsTourStarted>, "split.isTourStarted", R"({"channel":0})", R"({"started":true})"},
    });
    CReqSplitOpenWindows none;
    EXPECT_EQ(TextOf(none), "");
    CReqSplitDeleteCollection nothing;
    EXPECT_EQ(TextOf(nothing), "");
    nothing.in.names = {""};
    EXPECT_EQ(TextOf(nothing), "");
}

TEST(Split, NamesTheOutput)
{
    CReqSplitGroupCount count;
    count.address.nChannel = -1;
    EXPECT_EQ(Sent(count), R"(split.getGroupCount { "channel" : 4294967295, "mode" : "Split1" })");
    strcpy(count.address.szCompositeID, "A");
    EXPECT_EQ(Sent(count), R"(split.getGroupCount { "compositeID" : "A", "mode" : "Split1" })");
    count.SetRequestInfo({1, 2, 5});
    EXPECT_EQ(Sent(count), R"(split.getGroupCount { "mode" : "Split1" })");
    CReqSplitSetTopWindow top;
    top.in.nChannel = -1;
    EXPECT_EQ(Sent(top), R"(split.setTopWindow { "channel" : -1, "window" : 0 })");
    strcpy(top.address.szCompositeID, "A");
    EXPECT_EQ(Sent(top), R"(split.setTopWindow { "compositeID" : "A", "window" : 0 })");
    CReqSplitOpenWindow open;
    open.in.rcRect = {-1, (int64_t(1) << 32) + 5, 0, 0};
    EXPECT_EQ(SentParams(open)["rect"].toCompactString(), Parse("[4294967295,5,0,0]").toCompactString());

    CReqSplitGetMode mode;
    mode.SetRequestInfo({1, 2, 5});
    EXPECT_EQ(Sent(mode), "split.getMode null");
    EXPECT_EQ(mode.Deserialize(nullptr, 0), QX_ERROR_ANSWER);
    CReqSplitInstance instance;
    EXPECT_EQ(Receive(instance, R"({"result":0})"), QX_ERROR_ANSWER);
    EXPECT_EQ(Receive(instance, R"({"result":7})"), 0);
    EXPECT_EQ(instance.GetObject(), 7u);
}

TEST(Split, ReadsWindows)
{
    CReqSplitGetScene scene;
    EXPECT_EQ(Receive(scene, R"({"result":true,"params":{"infos":{"Windows":[{"WindowID":1,"FreePosition":{"Zorder":5,)"
                             R"("Rect":[1,2,3,4]},"Source":{"VideoStream":"Extra1","UniqueChannel":8,"Interval":9}},)"
                             R"({"FreePosition":{"Rect":[1,2,3]}}]}}})"),
              0);
    const SplitScene& read = scene.out.value;
    EXPECT_EQ(read.emSplitMode, 1);
    ASSERT_EQ(read.windows.size(), 2u);
    EXPECT_EQ(read.windows[0].rcRect.nBottom, 4);
    EXPECT_EQ(read.windows[0].nZOrder, 5);
    EXPECT_EQ(read.windows[0].nVideoStream, 0);
    EXPECT_EQ(read.windows[0].nUniqueChannel, 8);
    EXPECT_EQ(read.windows[0].nInterval, 0);
    EXPECT_EQ(read.windows[1].rcRect.nLeft, 0);
    EXPECT_NE(Receive(scene, R"({"result":false})"), 0);
    EXPECT_TRUE(read.windows.empty());

    CReqSplitGetOSD osd;
    Value answer = Parse(R"({"result":true,"params":{"OSD":[{"Type":"Icon"},null]}})");
    for (int i = 2; i < 300; ++i) answer["params"]["OSD"][i]["Content"] = "text";
    EXPECT_EQ(Receive(osd, answer.toCompactString()), 0);
    EXPECT_EQ(osd.out.nOSDCount, 256);
    EXPECT_EQ(osd.out.stuOSD[0].byType, 1);
    EXPECT_STREQ(osd.out.stuOSD[255].szContent, "text");
    EXPECT_STREQ(osd.out.stuOSD[255].szContentEx, "text");
}

TEST(Split, ReadsAudioOutputs)
{
    CReqSplitGetAudioOutputEx several;
    EXPECT_EQ(Sent(several), R"(split.getAudioOutputEx { "channel" : 0 })");
    EXPECT_EQ(Receive(several, R"({"params":{"mode":"ForceOne","window":[3,5]}})"), 0);
    EXPECT_EQ(several.out.nWindow, 3);
    EXPECT_EQ(several.out.windows, std::vector<int32_t>({3, 5}));
    EXPECT_EQ(Receive(several, R"({"params":{"mode":"Multi","window":[7]}})"), 0);
    EXPECT_EQ(several.out.nWindow, 0);
    CReqSplitGetAudioOutput one;
    EXPECT_EQ(Receive(one, R"({"result":true,"params":{"mode":"Multi","window":4}})"), 0);
    EXPECT_EQ(one.out.emMode, 5);
    CReqSplitSetAudioOutput set;
    set.in.emMode = 9;
    EXPECT_EQ(Sent(set), R"(split.setAudioOutput { "channel" : 0, "mode" : "Auto", "window" : 0 })");
}

TEST(Split, CopiesBetweenVersions)
{
    ExpectCopies(CopySplitGetAudioOutputParam, CopySplitGetBackgroundParam, CopySplitGetCollectionNamesParam,
                 CopySplitLoadCollectionParam, CopySplitModeInfo, CopySplitCapsInfo, CopySplitConfigParam,
                 CopySplitDecoderPolicyParam, CopySplitDecoderPolicyInfo, CopySplitOpenWindowParam,
                 CopySplitOpenWindowInfo, CopySplitOpenWindowsParam, CopySplitOpenedWindow, CopySplitOpenWindowsInfo,
                 CopySplitCloseWindowParam, CopySplitCloseWindowsParam, CopySplitCloseWindowsInfo,
                 CopySplitGetRectParam, CopySplitRectInfo, CopySplitSetRectParam, CopySplitWindowZOrder,
                 CopySplitTopWindowInfo, CopySplitAllWindowInfo, CopySplitWindowCollectionInfo, CopySplitOSDInfo,
                 CopySplitGetOSDInfo, CopySplitSetOSDParam, CopySplitGetOSDInfo8, CopySplitSetOSDParam8,
                 CopySplitAudioOutputInfo, CopySplitSetAudioOutputParam, CopySplitBackgroundInfo,
                 CopySplitSetBackgroundParam, CopySplitSetHighLightParam, CopySplitSaveCollectionParam,
                 CopySplitDeleteCollectionParam, CopySplitGetCollectionNamesInfo, CopySplitSetCollectionNameParam,
                 CopySplitGetSceneParam, CopySplitOutputParam, CopySplitWindowParam, CopySplitTopWindowParam,
                 CopySplitGetOSDParam, CopySplitAudioOutputInfoEx);
}

TEST(Split, ReadsOddAnswers)
{
    CReqSplitGetMode mode;
    EXPECT_EQ(Receive(mode, R"({"result":true,"params":[]})"), QX_ERROR_ANSWER);
    EXPECT_EQ(Receive(mode, R"({"result":0,"error":{"code":285409281}})"), int(0x80000007));

    CReqSplitGetCaps caps;
    EXPECT_EQ(Receive(caps, R"({"result":true,"params":{"caps":{"Modes":["Split4",null,"Split9"]}}})"), 0);
    EXPECT_EQ(std::vector(caps.out.value.emModes, caps.out.value.emModes + caps.out.value.nModeCount),
              std::vector({4, 0, 0}));

    CReqSplitIsTourStarted tour;
    EXPECT_TRUE(tour.out.bStarted);
    EXPECT_NE(Receive(tour, R"({"result":false})"), 0);
    EXPECT_FALSE(tour.out.bStarted);
}

TEST(Split, SendsTheLongTextOrTheShort)
{
    CReqSplitSetOSD set;
    set.in.nOSDCount = 1;
    strcpy(set.in.stuOSD[0].szContent, "short");
    EXPECT_EQ(SentParams(set)["OSD"][0]["Content"].asString(), "short");
    strcpy(set.in.stuOSD[0].szContentEx, "long");
    EXPECT_EQ(SentParams(set)["OSD"][0]["Content"].asString(), "long");

    // Of a text that was read, the member that was changed.
    const std::string told(300, 'x');
    for (const auto& [brief, full, expected] : {std::tuple{"Gate open", told.c_str(), "Gate open"},
                                                {told.c_str(), "Gate open", "Gate open"},
                                                {told.c_str(), told.c_str(), told.c_str()},
                                                {told.c_str(), "", ""}}) {
        SplitOSDInfo& osd = set.in.stuOSD[0];
        osd = {};
        Read(Parse(R"({"Content":")" + told + R"("})"), osd);
        strncpy(osd.szContent, brief, sizeof osd.szContent - 1);
        strcpy(osd.szContentEx, full);
        EXPECT_EQ(SentParams(set)["OSD"][0]["Content"].asString(), expected);
    }

    const auto copy = MakeRecord<SplitSetOSDParam>();
    set.in.stuOSD[0].dwSize = copy->stuOSD[0].dwSize = 0x01000000;  // 256 of them are 0 in 32 bits
    CopySplitSetOSDParam(&set.in, copy.get());
    EXPECT_EQ(copy->nOSDCount, 1);
    EXPECT_STREQ(copy->stuOSD[0].szContent, "");
}
