#include "ktprotocolstack/devices/TransCode.h"

#include "ktprotocolstack/devices/EncodeGroup.h"
#include "ktprotocolstack/devices/MultiVideo.h"
#include "ktprotocolstack/devices/PrivacyMask.h"
#include "ktprotocolstack/devices/SplitLayout.h"
#include "tests/Echo.h"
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
         R"([{"Channel":3,"SpliceData":[{"Scale":1,"Offset_x":-2,"PanoWidth":3}],"PlatformFlag":-1}])"},
    });
    CReqAttachVirtualChannelStatus attach;
    EXPECT_EQ(Receive(attach, R"({"method":"client.notifyTransCodeChannelStatus","params":{"Status":300}})"), 0);
    EXPECT_EQ(attach.out.nStatus, -1);

    TransCodeChannelParams params{};
    Value sent;
    Write(sent, params);
    EXPECT_FALSE(sent["VideoSource"].isMember("URL"));
    EXPECT_EQ(sent["TranscodeParams"]["EncodeFormat"]["Video"]["Compression"].asString(), "Auto");
    EXPECT_EQ(sent["TranscodeParams"]["EncodeFormat"]["Watermark"].size(), 4u);

    RemoteCompressStatusList list;
    Io none = Io::Reader(Value::null);
    EXPECT_FALSE(Fields(none, list));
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
}

TEST(SplitLayout, SendsAndReads)
{
    Echo::ExpectAll<SplitLayoutInfoList, SplitLayoutModeResultList, SplitLayoutModeList, SplitLayoutReturnCodeList>();
    const auto list = std::make_unique<SplitLayoutModeInfoList>();
    list->stuInfos[1].nMode = 7;
    Read(Parse(R"({"res":[{"mode":5,"info":{"name":"n","windows":[{"rect":[1,2,3,4],"zOrder":6}]}},{}]})"), *list);
    Value sent;
    Write(sent, *list);
    EXPECT_EQ(sent["mode"], Parse("[5,7]"));
    EXPECT_EQ(sent["info"][0u]["windows"], Parse(R"([{"rect":[1,2,3,4],"logicChannel":0,"zOrder":6}])"));
    list->nCount = -1;
    Value nothing;
    Write(nothing, *list);
    EXPECT_TRUE(nothing.isNull());
}
