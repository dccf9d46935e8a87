#include "ktprotocolstack/devices/DecodeManager.h"
#include "ktprotocolstack/devices/DevAudioDecode.h"
#include "ktprotocolstack/devices/DevAudioOutput.h"
#include "ktprotocolstack/devices/DevVariableCapsManager.h"
#include "ktprotocolstack/devices/DevVideoDetect.h"
#include "ktprotocolstack/devices/DevVideoEncode.h"
#include "ktprotocolstack/devices/DrawOverlay.h"
#include "ktprotocolstack/devices/Peripherals.h"
#include "ktprotocolstack/devices/ThermoRefrigerate.h"
#include "ktprotocolstack/devices/TrafficParking.h"
#include "tests/Copies.h"
#include "tests/Echo.h"
#include "tests/ktprotocolstack/NamedCodecs.h"
#include "tests/ktprotocolstack/Requests.h"
#include "tests/ktprotocolstack/base/Through.h"

using namespace kt;
using namespace kt::devices;

TEST(Channels, ComesBack)
{
    Echo::ExpectAll<AudioDecodeCapsParam, AudioDecodeCaps, AudioOutputCaps, AudioMatrixOutputConfig,
                    ThermoSensorControlParam, LightSpeakerControlCaps, LightSpeakerStatus, LightIOConfigParam,
                    AlarmSensorInfoList, VariableCapsCheckStartParam, VariableCapsFunTypeInfo, VariableCapsFuncTypeList,
                    ParkingSpaceStatusInfo, ParkingSpaceStatusResult, VideoDetectCaps, MotionWindow, DrawTextInfo,
                    DrawRegionInfo>();
}

TEST(Channels, SendsAndReads)
{
    ExpectRequests({
        {Try<CReqAudioDecodeCaps>, "devAudioDecode.getCaps", R"({"channel":1,"sourceType":2})",
         R"({"formats":[{"Compression":"G711U","Frequency":8000}]})",
         R"({"formats":[{"Compression":"G.711Mu","Frequency":8000,"Depth":0,"PacketPeriod":0}]})"},
        {Try<devAudioOutput::CReqGetCaps>, "devAudioOutput.getCaps", R"({"channel":1})",
         R"({"caps":{"Type":{"LineOut":1,"Speaker":2}}})"},
        {Try<CReqControlThermoSensor>, "ThermoRefrigerate.controlSensor", R"({"Channel":-1,"State":-2})"},
        {Try<CReqControlThermoDelayShutDown>, "ThermoRefrigerate.delayShutDown", R"({"Channel":3})"},
        {Try<CReqDevVariableCapsManagerGetFuncTypeList>, "DevVariableCapsManager.getFuncTypeList", "null",
         R"({"FuncTypeList":["SmartMotion","Intelligent"]})"},
        {Try<CReqGetAllParkingSpaceStatus>, "trafficParking.getAllParkingSpaceStatus", "null",
         R"({"sceneType":"ParkingSpace","areaStatus":[{"Name":"a","Count":1,"SpaceType":null,"RemainCnt":2}]})"},
        {Try<CReqDevVideoDetectInstance>, "devVideoDetect.factory.instance", R"({"channel":1})"},
        {Try<CReqDevVideoDetectDestroy>, "devVideoDetect.destroy"},
        {Try<CReqDevVideoDetect>, "devVideoDetect.getCaps", "null",
         R"({"caps":{"MotionLinkPtzPreset":0,"DetectVersion":["V1.0","?","V3.0"]}})",
         R"({"caps":{"MotionLinkPtzPreset":true,"DetectVersion":["V1.0","","V3.0"]}})"},
        {Try<CReqDevVideoEncodeDestroy>, "devVideoEncode.destroy"},
        {Try<CReqDevVideoEncodeSetEncodeDelay>, "devVideoEncode.setEncodeDelay", R"({"delay":-1})"},
        {Try<CReqDevVideoEncodeGetEncodeBitrate>, "devVideoEncode.getBitrate", "null", R"({"bitrate":4096})"},
    });
    CReqDevVideoEncodeInstance encoder;
    encoder.in = {3, 2};
    EXPECT_EQ(Parse(TextOf(encoder))["params"], Parse(R"({"channel":3,"group":0,"stream":"Extra1"})"));
    devAudioOutput::CReqGetCaps output;
    EXPECT_EQ(Receive(output, R"({"result":true,"params":{}})"), QX_ERROR_ANSWER);
}

TEST(Channels, ShowsWhatDecodersPlay)
{
    DecodeVideoInfo infos[2]{};
    CReqDecodeManager request;
    const char* const answer = R"({"result":true,"params":{"info":[{"State":"Tour","Resolution":"1080p"},{},{}]}})";
    EXPECT_EQ(Receive(request, answer), QX_ERROR_ANSWER);
    request.out.pstuInfos = infos;
    request.out.nMaxInfos = 2;
    EXPECT_EQ(Receive(request, answer), 0);
    EXPECT_EQ(request.out.nRetInfos, 2);
    EXPECT_TRUE(infos[0].emState == 4 && infos[0].emResolution == 18 && infos[1].emResolution == 255);
}

TEST(Channels, ChecksWhatExcludesAFunction)
{
    CReqDevVariableCapsManagerCheckStart request;
    request.in.emFuncType = 7;
    VariableCapsTableParam table{.bEnable = 3};
    request.in.pstuTable = &table;
    request.in.nPtzPresetNum = 300;
    const Value sent = Parse(TextOf(request))["params"];
    EXPECT_EQ(sent["PtzPresetID"].size(), 256u);
    EXPECT_EQ(sent["Table"], Parse(R"({"Enable":true})"));

    const auto info = std::make_unique<VariableCapsFunTypeInfo>();
    request.out.pstuInfos = info.get();
    request.out.nMaxInfos = 1;
    EXPECT_EQ(Receive(request, R"({"result":true,"params":{"Reboot":2,"FunTypes":[
        {"ExclusionType":["FaceCompare"],"OutofResourcesType":[5,6]}]}})"),
              0);
    EXPECT_TRUE(request.out.nReboot == -1 && info->emExclusionTypes[0] == 4);
    EXPECT_TRUE(info->nOutofResourcesTypes[0] == 5 && info->nOutofResourcesTypes[1] == 0);
}

TEST(Channels, WatchesMotion)
{
    CReqDevVideoDetectAttachMotionData attach;
    attach.SetRequestInfo({1, 2, 3});
    EXPECT_EQ(Parse(TextOf(attach))["params"]["proc"].asInt(), 1);
    EXPECT_EQ(Receive(attach, R"({"method":"devVideoDetect.notifyMotionData","params":
        {"data":[{"id":1,"threshold":5}],"Region":[2097153,4194304]}})"),
              0);
    const MotionDataInfo& motion = attach.out;
    EXPECT_TRUE(motion.nWindowNum == 1 && motion.nRowNum == 2 && motion.nColumnNum == 22);
    EXPECT_TRUE(motion.byCells[0][0] && motion.byCells[0][21] && !motion.byCells[0][1]);
    EXPECT_EQ(std::count(motion.byCells[1], motion.byCells[2], 0), 32);
    CReqDevVideoDetectDetachMotionData detach;
    detach.SetRequestInfo({1, 5, 3});
    EXPECT_EQ(Sent(detach), R"(devVideoDetect.detachMotionData { "proc" : 1 })");
}

TEST(Channels, DrawsOverPictures)
{
    DrawIdResults results;
    const Value pairs = Parse(R"({"id":[1,2,3,4,5],"returnCode":[0,7,-1]})");
    EXPECT_FALSE(ParseDrawIdResults(Parse(R"({"id":1})"), &results));
    EXPECT_TRUE(ParseDrawIdResults(pairs, &results));
    EXPECT_EQ(results.first, (std::vector<int32_t>{1, 2, 3}));
    EXPECT_EQ(results.second, (std::vector<int32_t>{0, 7, -1}));
    Value written;
    EXPECT_FALSE(Io::Writer(written).Accepts("list", *std::make_unique<DrawIdList>()));
    DrawTextInfo text{};
    Read(Parse(R"({"color":[1,2,3,4],"point":[1,2,3]})"), text);
    EXPECT_TRUE(text.stuColor.nAlpha == 4 && text.stuPoint.nX == 0);
    DrawFileRegionList files;
    EXPECT_TRUE(
        ParseDrawFileRegionList(Parse(R"({"info":[{}],"fullFileName":[")" + std::string(300, 'f') + R"("]})"), &files));
    EXPECT_EQ(strlen(files.first.at(0).szName), 259u);
}

TEST(Channels, HaveNamedCodecs)
{
    const char* const text = R"({"text":"t","point":[10,-3],"color":[255,0,0,128],"fontSize":9})";
    const char* const region = R"({"type":"sideFace","rect":[1,2,3,4]})";
    const std::string texts = std::string(R"("info":[)") + text + "]";
    const std::string files = std::string(R"({"fullFileName":["f"],"info":[)") + region + "]}";
    ExpectCodecs(ParseDrawText, PackDrawText, text);
    ExpectCodecs(ParseDrawRegion, PackDrawRegion, region);
    ExpectCodecs(ParseDrawTextList, PackDrawTextList, "{" + texts + "}");
    ExpectCodecs(ParseDrawFileRegionList, PackDrawFileRegionList, files);
    ExpectPacks(PackDrawIdTextList, R"({"id":[4],)" + texts + "}");
    ExpectPacks(PackDrawIdList, R"({"id":[4,-5]})");
    ExpectPacks(PackDrawFileNameList, R"({"fullFileName":["f"]})");
    ExpectPacks(PackDrawLength, R"({"len":4})");
    ExpectParses(ParseDrawReturnCodes, R"({"returnCode":[0,7,-1]})");

    ExpectPacks(PackAudioMatrixOutput,
                R"({"enable":true,"list":[{"Matrix":1,"Output":[2]},{"Matrix":3,"Output":[]}]})");
    ExpectPacks(PackLightSpeakerCapsParams, R"({"channel":-1})");
    ExpectPacks(PackAlarmSensorParams, R"({"channel":-1})");
    ExpectPacks(PackLightSpeakerStatusParams, R"({"channel":-1})", R"({"channel":4294967295})");
    ExpectPacks(PackLightIOConfigParams, R"({"info":[{},{"Type":3},{}]})", R"({"channel":0,"info":[null,{"Type":3}]})");
    ExpectPacks(PackLightIOConfigParams, R"({"info":[{},{}]})", R"({"channel":0,"info":null})");
    ExpectParses(ParseLightSpeakerStatus, R"({"status":{"WhiteLight":"On","Speaker":"Off"}})");
    ExpectParses(ParseAlarmSensorInfo, R"({"sensorInfo":[{"SensorId":{"MediaType":"433","SensorType":"PIR"}}]})");
    LightSpeakerControlCaps caps{};
    EXPECT_TRUE(
        ParseLightSpeakerCaps(Parse(R"({"caps":{"SupportControlLight":true,"SupportControlSpeaker":2}})"), &caps));
    EXPECT_TRUE(caps.bSupportControlLight && !caps.bSupportControlSpeaker);

    ExpectCopies(CopyVideoDetectCaps, CopyVideoDetectParam);
}

TEST(Channels, KeepNothingOfAnEarlierAnswer)
{
    CReqDevVideoDetect request;
    EXPECT_EQ(Receive(request, R"({"result":true,"params":{"caps":{"MotionRows":4,"SmartMotion":{"Support":true}}}})"),
              0);
    EXPECT_EQ(Receive(request, R"({"result":true,"params":{"caps":{}}})"), 0);
    EXPECT_TRUE(!request.out.stuSmartMotion.bSupport && request.out.nMotionRows == 0);
}
