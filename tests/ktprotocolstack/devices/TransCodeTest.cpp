#include "ktprotocolstack/devices/TransCode.h"

#include "ktprotocolstack/devices/EncodeGroup.h"
#include "ktprotocolstack/devices/MultiVideo.h"
#include "ktprotocolstack/devices/PrivacyMask.h"
#include "ktprotocolstack/devices/SplitLayout.h"
#include "tests/Echo.h"
#include "tests/ktprotocolstack/NamedCodecs.h"
#include "tests/ktprotocolstack/Repeated.h"
#include "tests/ktprotocolstack/Requests.h"

using namespace kt;
using namespace kt::devices;

TEST(TransCode, SendsAndReads)
{
    Echo::ExpectAll<TransCodeCaps, TransCodeChannelParams, TransCodeEncodeSize, TransCodeVirtualChannel,
                    TransCodeChannelNum, RemoteCompressStatusList>();
    ExpectRequests({
        {Try<CReqGetTransCodeCaps>, "TransCode.getCaps", "null",
         R"({"Caps":{"VirtualChannel":[1,2],"SupportCompressResolutionRange":["D1"],"SupportCompressFpsRange":[5,25]}})",
         R"({"Caps":{"VirtualChannel":[1,2],"SupportCompressResolutionRange":["",""],"SupportCompressFpsRange":[5,25]}})"},
        {Try<CReqDetachVirtualChannelStatus>, "TransCode.detachChannelStatus", R"({"SID":5})"},
        {Try<CReqGetSpliceData>, "MultiVideo.getSpliceData", "null",
         R"([{"Channel":3,"SpliceData":[{"Scale":1,"Offset_x":-2,"PanoWidth":3}],"PlatformFlag":2}])",
         R"([{"Channel":3,"SpliceData":[{"Scale":1,"Offset_x":-2,"PanoWidth":3}],"PlatformFlag":null}])"},
    });
    ExpectParses(ParseVirtualChannel, R"({"virtualChannel":5})");
    ExpectPacks(PackVirtualChannel, R"({"virtualChannel":5})");
    ExpectPacks(PackTransCodeEncodeSize, R"({"Encode":{"Width":1,"Height":2,"FPS":3}})");
    ExpectParses(ParseChannelNum, R"({"channelNum":5})");
    CReqAttachVirtualChannelStatus attach;
    EXPECT_EQ(Receive(attach, R"({"method":"client.notifyTransCodeChannelStatus","params":{"Status":300}})"), 0);
    EXPECT_EQ(attach.out.nStatus, -1);

    TransCodeChannelParams params{};
    Value sent;
    EXPECT_TRUE(PackTransCodeChannelParams(&params, sent));
    EXPECT_FALSE(sent["VideoSource"].isMember("URL"));
    EXPECT_EQ(sent["TranscodeParams"]["EncodeFormat"]["Video"]["Compression"].asString(), "Auto");
    EXPECT_EQ(sent["TranscodeParams"]["EncodeFormat"]["Watermark"].size(), 4u);

    RemoteCompressStatusList list;
    EXPECT_TRUE(GetRemoteCompressStatus(Parse(R"({"Table":)" + Repeated("{}", 1030) + "}"), &list));
    EXPECT_EQ(list.rows.size(), 1030u);
    EXPECT_FALSE(GetRemoteCompressStatus(Value(), &list));
    Read(Parse(R"({"Table":[{"RemoteCompressStatus":255,"OriginResolution":"D1","StartStreamTime":1e30},
                            {"RemoteCompressStatus":6,"OriginResolution":"x","TradeType":9}]})"),
         list);
    ASSERT_EQ(list.rows.size(), 2u);
    EXPECT_EQ(list.rows[0].nRemoteCompressStatus, 255);
    EXPECT_NE(list.rows[0].nOriginResolution, 255);
    EXPECT_EQ(list.rows[1].nRemoteCompressStatus, -1);
    EXPECT_EQ(list.rows[1].nOriginResolution, 255);
    EXPECT_EQ(list.rows[1].nTradeType, -1);
}

TEST(EncodeGroup, SendsAndReads)
{
    Echo::ExpectAll<EncodeGroupInfoInput, EncodeGroupIDResult, EncodeGroupIDList, EncodeGroupModifyInput,
                    EncodeGroupInfoList>();
    const std::string group = R"({"GroupName":"n","Row":2,"Column":3,"EncChannel":4})";
    ExpectPacks(PackEncodeGroupInfo, R"({"Info":)" + group + "}");
    ExpectPacks(PackEncodeGroupModify, R"({"GroupID":"g","Info":)" + group + "}");
    ExpectPacks(PackEncodeGroupIDList, R"({"GroupIDList":["g","h"]})");
    ExpectPacks(PackEncodeGroupSources, R"({"GroupID":"g","Sources":[{"Channel":1,"DeviceID":"d"}]})");
    ExpectParses(ParseEncodeGroupID, R"({"GroupID":"g"})");
    ExpectParses(ParseEncodeGroupInfoList, R"({"InfoList":[{"GroupID":"g","Group":)" + group + "}]}");
    EncodeGroupSourcesList list;
    EXPECT_TRUE(
        ParseEncodeGroupSourcesList(Parse(R"({"InfoList":)" + Repeated(R"({"Sources":[{}]})", 20) + "}"), &list));
    ASSERT_EQ(list.groups.size(), 20u);
    EXPECT_EQ(list.groups[0].sources.at(0).stuDevice.nProtocol, 0);

    EncodeGroupSource source{};
    source.nChannel = 3;
    source.emVideoStream = 6;
    source.stuDevice.nProtocol = 2;
    strcpy(source.stuDevice.szMainStreamUrl, "u");
    Value sent;
    Write(sent, source);
    EXPECT_FALSE(sent.isMember("VideoStream") || sent.isMember("DeviceID"));
    EXPECT_EQ(sent["DeviceInfo"]["VideoInputs"][3u]["MainStreamUrl"].asString(), "u");
    EXPECT_EQ(sent["DeviceInfo"]["ProtocolType"].asString(), "Onvif");
    EncodeGroupSource back{};
    Read(sent, back);
    EXPECT_STREQ(back.stuDevice.szMainStreamUrl, "u");
    EXPECT_EQ(back.stuDevice.nProtocol, 2);
    EXPECT_EQ(back.emVideoStream, -1);
    Read(Parse(R"({"Channel":-1})"), back);
    EXPECT_EQ(back.nChannel, -1);

    source.nChannel = 2000000000;
    Value distant;
    Write(distant, source);
    EXPECT_FALSE(distant["DeviceInfo"].isMember("VideoInputs"));
    strcpy(source.szDeviceID, "d");
    Value named;
    Write(named, source);
    EXPECT_FALSE(named.isMember("DeviceInfo"));
}

TEST(PrivacyMask, SendsAndReads)
{
    Echo::ExpectAll<PrivacyMaskPageQuery, PrivacyMaskPage, PrivacyMaskSetInput, PrivacyMaskEnableInput,
                    PrivacyMaskIndexInput, PrivacyMaskChannelInput, PrivacyMaskEnableResult>();
    const std::string mask = R"({"Index":1,"ShapeType":"Polygon","Polygon":[[1,2],[3,4]]})";
    ExpectPacks(PackPrivacyMaskPageQuery, R"({"channel":1,"offset":2,"limit":3})");
    ExpectParses(ParsePrivacyMaskPage, R"({"total":5,"PrivacyMasking":[)" + mask + "]}");
    ExpectPacksAmongOthers(PackPrivacyMaskSet, R"({"channel":1,"PrivacyMasking":)" + mask + "}");
    ExpectPacks(PackPrivacyMaskEnable, R"({"channel":1,"Enable":true})");
    ExpectPacks(PackPrivacyMaskChannel, R"({"channel":1})");
    ExpectParses(ParsePrivacyMaskEnable, R"({"Enable":true})");
    ExpectPacks(PackPrivacyMaskIndex, R"({"channel":1,"index":2})");
}

TEST(SplitLayout, SendsAndReads)
{
    Echo::ExpectAll<SplitLayoutInfoList, SplitLayoutModeResultList, SplitLayoutModeList, SplitLayoutReturnCodeList>();
    ExpectPacks(PackSplitLayoutInfos, R"({"info":[{"name":"n"}]})");
    ExpectParses(ParseSplitLayoutModeResults, R"({"res":[{"mode":1,"returnCode":2}]})");
    ExpectPacks(PackSplitLayoutModes, R"({"mode":[1,2]})");
    ExpectParses(ParseSplitLayoutReturnCodes, R"({"res":[{"returnCode":2}]})");
    ExpectPacks(PackSplitLayoutCount, R"({"count":5})");
    const auto list = std::make_unique<SplitLayoutModeInfoList>();
    ParseSplitLayoutModeInfos(
        Parse(R"({"res":[{"mode":5,"info":{"name":"n","windows":[{"rect":[1,2,3,4],"zOrder":6}]}},{}]})"), list.get());
    Value sent;
    EXPECT_TRUE(PackSplitLayoutModeInfos(list.get(), sent));
    EXPECT_EQ(sent["mode"], Parse("[5,0]"));
    EXPECT_EQ(sent["info"][0u]["windows"], Parse(R"([{"rect":[1,2,3,4],"zOrder":6}])"));
    list->nCount = -1;
    Value nothing;
    Write(nothing, *list);
    EXPECT_TRUE(nothing.isNull());
}
