#include "ktprotocolstack/split/SplitSource.h"

#include "tests/Copies.h"
#include "tests/Echo.h"
#include "tests/ktprotocolstack/Requests.h"

using namespace kt;
using namespace kt::split;

namespace {

std::string Packed(const SplitSourceParam& source)
{
    Value value;
    PackSplitSource(value, &source);
    return value.toCompactString();
}

SplitSourceParam ByID(const char* id)
{
    SplitSourceParam source{};
    strcpy(source.szDeviceID, id);
    return source;
}

const std::string kSourceA =
    R"({ "Device" : "a", "Enable" : false, "Interval" : 0, "VideoChannel" : 0, "VideoStream" : "Main" })";

}  // namespace

TEST(SplitSource, ReadsDevices)
{
    const struct
    {
        const char* device;
        int type;
        const char* id;
    } rows[] = {{R"("Local1")", 0, ""}, {R"("")", 0, ""},       {R"("Loc")", 1, "Loc"},
                {R"("Remote")", 1, ""}, {R"("Unique")", 2, ""}, {R"("cam")", 1, "cam"}};
    for (const auto& row : rows) {
        SplitSourceRecord source{};
        EXPECT_TRUE(ParseSplitSource(Parse(std::string(R"({"Device":)") + row.device + "}"), &source));
        EXPECT_EQ(source.emSourceType, row.type) << row.device;
        EXPECT_STREQ(source.szDeviceID, row.id) << row.device;
        EXPECT_EQ(source.bHasDevice, 1);
    }
    SplitSourceRecord source{};
    EXPECT_FALSE(ParseSplitSource(Value(), &source));
    ParseSplitSource(Parse(R"({"Device":"Local","DeviceInfo":{"Name":"n"},"ConnectingMethod":"TCP-Push",)"
                           R"("PushStream":"PS","Interval":5.0,"VideoStream":"Auto","SRect":[1,2],)"
                           R"("CascadeAuthenticator":{"PassWord":"p"}})"),
                     &source);
    EXPECT_EQ(source.emSourceType, 1);
    EXPECT_STREQ(source.stuDevice.szName, "n");
    EXPECT_STREQ(source.stuDevice.szID, "Local");
    EXPECT_EQ(source.emPushStream, 2);
    EXPECT_EQ(source.nInterval, 0);
    EXPECT_EQ(source.nVideoStream, -1);
    EXPECT_EQ(source.rcSourceRect.nTop, 2);
    EXPECT_STREQ(source.stuCascadeAuth.szPassword, "p");
}

TEST(SplitSource, WritesOneOfFourForms)
{
    SplitSourceParam source{};
    EXPECT_EQ(Packed(source), "null\n");
    source.byConnectMode = 1;
    source.byServiceType = 2;
    EXPECT_EQ(Packed(source), "{ \"ConnectingMethod\" : \"TCP-Push\", \"Enable\" : false }\n");
    source.byServiceType = 1;
    source.emPushStream = 2;
    EXPECT_EQ(Parse(Packed(source))["PushStream"].asString(), "PS");

    source = ByID("a");
    strcpy(source.szAddress, "10.0.0.1");
    EXPECT_EQ(Packed(source), kSourceA + "\n");

    source.szDeviceID[0] = 0;
    strcpy(source.szShortAddress, "short");
    strcpy(source.szShortPassword, "pw");
    source.nVideoChannel = 2;
    source.nOptionalMainUrlCount = 12;
    strcpy(source.szOptionalMainUrls[2], "u");
    const Value sent = Parse(Packed(source));
    EXPECT_TRUE(sent.isMember("Device") && sent["Device"].isNull());
    const Value& info = sent["DeviceInfo"];
    EXPECT_EQ(info["Address"].asString(), "10.0.0.1");
    EXPECT_EQ(info["Name"].asString(), "short");
    EXPECT_EQ(info["Password"].asString(), "pw");
    EXPECT_EQ(info["ProtocolType"].asString(), "Kelto2");
    EXPECT_FALSE(info.isMember("Definition"));
    ASSERT_EQ(info["VideoInputs"].size(), 3u);
    EXPECT_EQ(info["VideoInputs"][2]["OptionalMainUrls"], Parse(R"([null,null,"u"])"));
    EXPECT_EQ(info["VideoInputs"][2]["ServiceType"].asString(), "TCP");

    source.nVideoChannel = INT32_MAX;
    const Value huge = Parse(Packed(source));
    EXPECT_EQ(huge["VideoChannel"].asInt(), INT32_MAX);
    EXPECT_FALSE(huge["DeviceInfo"].isMember("VideoInputs"));
}

TEST(SplitSource, Sets)
{
    Echo::ExpectAll<SplitCascadeAuth, SplitSourceAttributeParam, SplitExchangeSourceParam, WindowSourceChange>();
    CReqSplitSetSource set;
    set.in.nWindow = -1;
    EXPECT_EQ(Sent(set), R"(split.setSource { "channel" : 0, "source" : [  ], "window" : -1 })");
    set.in.sources = {ByID("a"), {}};
    EXPECT_EQ(Parse(TextOf(set))["params"]["source"], Parse("[" + kSourceA + ",null]"));
    set.in.nWindow = 3;
    EXPECT_EQ(Parse(TextOf(set))["params"]["source"], Parse(kSourceA));
    set.in.sources.clear();
    EXPECT_EQ(Parse(TextOf(set))["params"]["source"], Value());

    CReqSplitSetWinSource window;
    EXPECT_EQ(TextOf(window), "");
    window.in.sources = {ByID("a")};
    EXPECT_EQ(Sent(window),
              R"(split.setWinSource { "channel" : 0, "source" : [ )" + kSourceA + R"( ], "window" : 0 })");

    CReqSplitSetMulitWindowSource several;
    EXPECT_EQ(TextOf(several), "");
    several.in.windows = {{4, ByID("a")}};
    several.in.bModeValid = 1;
    EXPECT_EQ(Parse(TextOf(several))["params"],
              Parse(R"({"channel":0,"group":0,"mode":"Split","window":[4],"source":[)" + kSourceA + "]}"));

    CReqSetBackupSources backup;
    EXPECT_EQ(Sent(backup), R"(windowManager.setBackupSources { "source" : [  ] })");
    ExpectRequests({
        {Try<CReqSplitSaveSources>, "split.saveSources", R"({"channel":0})"},
        {Try<CReqSplitExchangeSource>, "split.exchangeSource", R"({"channel":0,"window1":-1,"window2":2})"},
        {Try<CReqSplitSetSourceAttribute>, "split.setSourceAttribute",
         R"({"channel":0,"window":1,"Attribute":{"Brightness":200,"Contrast":1,"Saturation":2,"EQ":3,)"
         R"("Margin":[1,2,3,4]}})"},
    });
}

TEST(SplitSource, TellsWhichSourcesCouldBePrepulled)
{
    CReqSplitSetPrepullSrc prepull;
    EXPECT_EQ(Sent(prepull), R"(split.setPrepullSource { "channel" : 0, "source" : null, "window" : 0 })");
    EXPECT_EQ(Receive(prepull, R"({"result":false,"params":{"info":{"success":[1,2,9],"fail":[1],"code":[1]}}})"),
              QX_ERROR_ANSWER);
    ASSERT_EQ(prepull.out.results.size(), 4u);
    EXPECT_EQ(prepull.out.results[2].bSuccess, 1);
    EXPECT_EQ(prepull.out.results[1].bSuccess, 0);
    EXPECT_EQ(prepull.out.results[1].nErrorCode, -1);

    SplitPrepullResult results[2]{};
    SplitPrepullOutput output{.nCount = 2, .pResults = results};
    EXPECT_TRUE(prepull.GetResults(&output));
    EXPECT_EQ(output.nCount, 2);
    EXPECT_EQ(results[1].nErrorCode, -1);
    output.pResults = nullptr;
    EXPECT_TRUE(prepull.GetResults(&output));
    EXPECT_EQ(output.nCount, 0);
    EXPECT_FALSE(prepull.GetResults(nullptr));

    prepull.in.sources = {ByID("a"), ByID("b")};
    prepull.in.sources[1].dwSize = offsetof(SplitSourceParam, szDeviceID);
    EXPECT_EQ(SentParams(prepull)["source"], Parse("[" + kSourceA + ",null]"));
}

TEST(SplitSource, Gets)
{
    CReqSplitGetSource one;
    EXPECT_EQ(Receive(one, R"({"result":true,"params":{}})"), 0);
    EXPECT_EQ(one.out.stuSource.nUniqueChannel, -1);
    CReqSplitGetSources all;
    EXPECT_EQ(Receive(all, R"({"result":true,"params":{"sources":[{"VideoChannel":1},{},{}]}})"), 0);
    EXPECT_EQ(all.out.value.size(), 3u);
    EXPECT_EQ(all.out.value[0].nVideoChannel, 1);
    Value hostile = Parse(R"({"result":true})");
    for (int i = 0; i < 8; ++i) hostile["params"]["sources"][i]["DeviceInfo"]["VideoInputs"][19999] = 0;
    EXPECT_EQ(Receive(all, hostile.toCompactString()), QX_ERROR_ANSWER);
    EXPECT_TRUE(all.out.value.empty());

    CReqSplitGetWinSource windows;
    EXPECT_EQ(Receive(windows, R"({"result":true,"params":{"source":[{},{}]}})"), 0);
    ASSERT_EQ(windows.out.windows.size(), 1u);
    EXPECT_EQ(windows.out.windows[0].size(), 2u);
    windows.in.nWindow = -1;
    EXPECT_EQ(Receive(windows, R"({"result":true,"params":{"source":[[{},{}],[{}],5]}})"), 0);
    ASSERT_EQ(windows.out.windows.size(), 3u);
    EXPECT_EQ(windows.out.windows[1].size(), 1u);
}

TEST(SplitSource, FollowsWindows)
{
    CReqAttachWindowSource attach;
    attach.SetRequestInfo({7, 8, 0});
    attach.in.nWindow = 1;
    EXPECT_EQ(Sent(attach), R"(windowManager.attachWindowSource { "channel" : 0, "proc" : 7, "window" : 1 })");
    EXPECT_EQ(Receive(attach, R"({"result":true})"), 0);

    CReqNotifyWindowSource notice;
    const auto tell = [&](int32_t filter, const std::string& list) {
        notice.nWindowFilter = filter;
        return Receive(notice, R"({"method":"client.notifyWindowSource","params":{"list":)" + list + "}}");
    };
    const char* two = R"([{"window":2,"info":{"Mode":"Replay","StartTime":"2020-01-02"}},{"info":{"Mode":"x"}}])";
    const auto& infos = notice.out.infos;
    EXPECT_EQ(tell(-1, two), 0);
    ASSERT_EQ(infos.size(), 2u);
    EXPECT_EQ(infos[0].stuStartTime.nDay, 2);
    EXPECT_EQ(infos[1].emMode, 2);
    EXPECT_EQ(tell(2, two), 0);
    ASSERT_EQ(infos.size(), 1u);
    EXPECT_TRUE(infos[0].emMode.Is("Replay"));
    EXPECT_EQ(tell(1, two), 0);
    EXPECT_EQ(infos[0].nWindow, 1);
    EXPECT_EQ(infos[0].emMode, 0);
    EXPECT_EQ(tell(-1, "5"), QX_ERROR_ANSWER);
    EXPECT_EQ(tell(-1, "null"), 0);
    EXPECT_TRUE(infos.empty());
    EXPECT_NE(Receive(notice, R"({"method":"client.notifyOther","params":{}})"), 0);

    CReqDetachWindowSource detach;
    detach.SetRequestInfo({7, 9, 0});
    EXPECT_EQ(Sent(detach), R"(windowManager.detachWindowSource { "channel" : 0, "proc" : 7, "window" : 0 })");
}

TEST(SplitSource, CopiesBetweenVersions)
{
    ExpectCopies(CopySplitCascadeAuth, CopySplitSourceParam, CopySplitSetSourceParam, CopySplitSetSourceResult,
                 CopySplitSetSourceInfo, CopySplitWinSourceParam, CopySplitPrepullParam, CopySplitPrepullResult,
                 CopySplitPrepullOutput, CopySplitMultiWindowSourceParam, CopySplitWinSourceInfo,
                 CopyWindowSourceAttachParam);
}
