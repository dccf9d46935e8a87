#include "ktprotocolstack/video/Encode.h"

#include "ktprotocolstack/video/AudioFormat.h"
#include "tests/Copies.h"
#include "tests/Echo.h"
#include "tests/ktprotocolstack/NamedCodecs.h"
#include "tests/ktprotocolstack/Requests.h"

using namespace kt;
using namespace kt::video;

TEST(Encode, ComesBack)
{
    Echo::ExpectAll<AudioFormatList, AudioSourceCaps, EncodePlanParam, EncodeStreamConfigList, EncodeCapsList,
                    EncodeChannelList, EncodeBitrateList>();
}

TEST(Encode, TellsWhatItCanDo)
{
    CReqEncodeGetCfgCaps request;
    request.in.nChannel = request.in.emStream = 1;
    EXPECT_EQ(Sent(request), R"(encode.getConfigCaps { "channel" : 1, "stream" : "Extra1" })");
    request.in.emStream = 7;
    for (const auto& [config, sent] :
         {std::pair{R"({"a":1})", R"([{"a":1}])"}, {"[1,2]", "[1,2]"}, {"null", "[null]"}, {"{", "null"}}) {
        request.in.strConfig = config;
        const Value params = Parse(TextOf(request))["params"];
        EXPECT_FALSE(params.isMember("stream"));
        EXPECT_EQ(params["config"], Parse(sent));
    }

    const char* format =
        R"({"Audio":{"CompressionTypes":["g.711a","x"]},"Video":{"ResolutionTypes":["D1","1920x1080","x","nhd","wxga"],)"
        R"("CompressionTypes":["H.264","h.265","SVAC"],"BitRateOptions":[64,8192],"FPSMax":60,"ResolutionFPSMax":[25,30],)"
        R"("H264Profile":["main","High","x","Baseline","Extended"],"CifPFrameSize":[7]}})";
    request.emVideoStandard = Lines525;
    EXPECT_EQ(
        Receive(request, std::string(R"({"result":true,"params":{"caps":[{},{"MainFormat":[)") + format + "]}]}}"), 0);
    ASSERT_EQ(request.caps->nMainFormatNum, 1);
    const EncodeFormatCapsInfo& main = request.caps->stuMainFormats[0];
    EXPECT_EQ(main.nAudioCompressionNum, 2);
    EXPECT_EQ(main.emAudioCompressions[0], 2);
    EXPECT_EQ(main.dwVideoCompressionMask, 0x280u);
    ASSERT_EQ(main.nResolutionNum, 3);
    EXPECT_EQ(main.stuResolutions[0].wHeight, 480);
    EXPECT_EQ(main.stuResolutions[1].wWidth, 1920);
    EXPECT_EQ(main.stuResolutions[2].wWidth, 640);
    EXPECT_EQ(main.nMinBitRate, 64);
    EXPECT_EQ(main.nMaxBitRate, 8192);
    EXPECT_EQ(main.nFpsMax, 0);
    EXPECT_EQ(main.nResolutionFpsMax[1], 30);
    EXPECT_EQ(main.nH264ProfileNum, 4);
    EXPECT_EQ(main.byH264Profiles[0], 2);
    EXPECT_EQ(main.byH264Profiles[2], 0);
    EXPECT_EQ(main.nMaxCifPFrameSize, 0);

    const auto copy = MakeRecord<EncodeConfigCapsInfo>();
    CopyEncodeConfigCapsInfo(request.caps.get(), copy.get());
    EXPECT_EQ(std::memcmp(copy.get(), request.caps.get(), sizeof *copy), 0);

    request.emVideoStandard = VideoStandard(7);
    EXPECT_EQ(Receive(request, R"({"result":true,"params":{"caps":{"SnapFormat":[{},{},{}],"ExtraFormat":[{"Video":{)"
                               R"("IndividualResolution":{"H.264":["D1","CIF"],"SVAC":["QCIF"]},)"
                               R"("CompressionTypes":["H.264","SVAC"]}}]}}})"),
              0);
    const EncodeFormatCapsInfo& extra = request.caps->stuExtraFormats[0];
    EXPECT_EQ(request.caps->nSnapFormatNum, 2);
    EXPECT_EQ(request.caps->nMainFormatNum, 0);
    EXPECT_EQ(extra.nIndividualResolutionNum[7], 2);
    EXPECT_EQ(extra.nIndividualResolutionNum[9], 1);
    EXPECT_EQ(extra.nResolutionNum, 1);
    EXPECT_EQ(extra.stuIndividualResolutions[7][0].wHeight, 576);
    request.in.nChannel = 5;
    EXPECT_EQ(Receive(request, R"({"result":true,"params":{"caps":[{"SnapFormat":[{}]},{}]}})"), 0);
    EXPECT_EQ(request.caps->nSnapFormatNum, 0);
    EXPECT_NE(Receive(request, R"({"result":false})"), 0);
    ExpectSturdy<CReqEncodeGetCfgCaps>(std::string(R"({"result":true,"params":{"caps":{"MainFormat":[)") + format +
                                       "]}}}");
}

TEST(Encode, Plans)
{
    CReqEncodeInstance instance;
    EXPECT_EQ(Sent(instance), "encode.factory.instance null");
    CReqEncodeDestroy destroy;
    EXPECT_EQ(Sent(destroy), "encode.destroy null");
    CReqEncodeGetWholeState state;
    EXPECT_EQ(Receive(state, R"({"params":{"state":3}})"), 0);
    EXPECT_EQ(state.out.value, 3);

    CReqEncodePlan plan;
    EXPECT_EQ(Receive(plan, R"({"result":true,"params":{"BitRate":2048,"Resolution":"720P",)"
                            R"("ResolutionTypes":["D1","1080P","x"]}})"),
              0);
    EXPECT_EQ(plan.out.dwBitRate, 2048u);
    EXPECT_EQ(plan.out.emResolution, 17);
    EXPECT_EQ(plan.out.nResolutionTypeNum, 3);
    EXPECT_EQ(plan.out.emResolutionTypes[1], 18);
    EXPECT_EQ(plan.out.emResolutionTypes[2], 255);
    CReqEncodePlanByResolution reverse;
    reverse.SetRequestInfo(RequestInfo{1, 2, 3});
    reverse.in.emResolution = 17;
    const Value sent = Parse(TextOf(reverse));
    EXPECT_EQ(sent["params"]["Resolution"].asString(), "720");
    EXPECT_FALSE(sent.isMember("object"));

    EXPECT_EQ(Receive(reverse, R"({"result":true,"params":{"ExpectTime":9}})"), 0);
    EXPECT_EQ(reverse.out.dwExpectTime, 9u);

    EncodeSmoothInfo smooth{{{4, 1}, {5, 1}}, {{1, 7}}};
    Value value;
    PackEncodeSmoothInfo(&smooth, value);
    EXPECT_EQ(value["MainFormat"], Parse(R"([{"IPSmooth":4}])"));
    EXPECT_EQ(value["ExtraFormat"][0], Parse(R"({"IPSmooth":1,"AdaptEnable":1})"));
    smooth = {};
    value["ExtraFormat"][0]["AdaptEnable"] = 7;
    ParseEncodeSmoothInfo(value, &smooth);
    EXPECT_EQ(smooth.stuExtra[0].nAdaptEnable, 7);
    EXPECT_EQ(smooth.stuMain[0].nIPSmooth, 4);

    Value talk;
    const AudioStreamParam stream{.emStream = "Talkback"};
    PackAudioStreamParams(&stream, talk);
    EXPECT_EQ(talk, Parse(R"({"stream":"Talkback","channel":1})"));
}

TEST(Encode, HasNamedReadersAndWriters)
{
    ExpectPacks(PackEncodeStreamConfigList, R"({"channel":1,"config":[{"Compression":"H.264","Policy":2,"Enable":true,)"
                                            R"("Width":3,"Height":4,"FPS":12.5}]})");
    ExpectParses(ParseEncodeCapsList, R"({"caps":[1,2]})");
    ExpectPacks(PackEncodeChannelList, R"({"Channels":[1,2]})");
    ExpectParses(ParseEncodeBitrateList, R"({"Bitrate":[1,2]})");
    ExpectParses(ParseAudioFormatList,
                 R"({"formats":[{"Compression":"MP3","Depth":true,"Frequency":8000.0,"PacketPeriod":4}]})",
                 R"({"formats":[{"Compression":"MP3","Depth":0,"Frequency":0,"PacketPeriod":4}]})");
    ExpectParses(ParseAudioSourceCaps, R"({"caps":{"SupportSourceSelect":true,"SourceType":["Mic"]}})");
}

TEST(Encode, CopiesBetweenVersions)
{
    ExpectCopies(CopyEncodeConfigCapsParam, CopyEncodeFormatCapsInfo, CopyEncodeConfigCapsInfo);
}
