#include "ktprotocolstack/devices/DevAudioOutput.h"

#include "ktprotocolstack/devices/AlarmBoxManager.h"
#include "tests/Echo.h"
#include "tests/ktprotocolstack/Requests.h"

using namespace kt;
using namespace kt::devices;

TEST(AlarmBoxManager, SendsAndReads)
{
    ExpectRequests({
        {Try<CReqGetAlarmBoxCaps>, "AlarmBoxManager.getCaps", "null",
         R"({"Caps":{"maxBoxNumber":4,"maxInputPerBox":5,"maxOutputPerBox":6}})"},
        {Try<ReqGetAlarmBoxVideoConnectionStatus>, "AlarmBoxVideo.getConnectionStatus", "null", R"({"state":[1,2]})"},
    });
    CReqGetAlarmBoxCaps caps;
    EXPECT_EQ(Receive(caps, R"({"result":true,"params":{"x":1}})"), QX_ERROR_ANSWER);
    ReqGetAlarmBoxVideoConnectionStatus status;
    EXPECT_EQ(Receive(status, R"({"result":1})"), QX_ERROR_ANSWER);
}

TEST(DevAudioOutput, SendsAndReads)
{
    Echo::ExpectAll<AudioSourceDeviceBinding>();
    ExpectRequests({
        {Try<CReqGetAudioInputChannel>, "devAudioInput.factory.getCollect", "null", R"({"channels":4})"},
        {Try<CReqGetAudioOutputChannel>, "devAudioOutput.factory.getCollect", "null", R"({"channels":4})"},
        {Try<CReqSetChannelAudioVolume>, "devAudioOutput.setVolume", R"({"Channel":3,"Volume":50})"},
        {Try<CReqSetChannelAudioEnable>, "devAudioOutput.setAudioOutput", R"({"Channel":3,"Enable":true})"},
        {Try<CReqBindAudioSourceDevIDInfo>, "devAudioOutput.bindSource",
         R"({"Channel":3,"Source":{"VideoChannel":1,"Device":"d","VideoStream":"Preview"}})"},
        {Try<CReqClearBindAudioSourceDevInfo>, "devAudioOutput.bindSource", R"({"Channel":3,"Source":null})"},
    });
    CReqBindAudioSourceDeviceInfo bind;
    bind.in.stuDeviceInfo.emProtocolType = 5;
    EXPECT_FALSE(Parse(TextOf(bind))["params"]["Source"]["DeviceInfo"].isMember("VideoInputs"));
    bind.in.stuDeviceInfo.videoInputs.resize(1);
    bind.in.stuDeviceInfo.videoInputs[0].nOptionalExtraUrlCount = 12;
    const Value device = Parse(TextOf(bind))["params"]["Source"]["DeviceInfo"];
    EXPECT_EQ(device["ProtocolType"].asString(), "General");
    EXPECT_EQ(device["VideoInputs"][0u]["OptionalExtraUrls"].size(), 8u);
    EXPECT_FALSE(device["VideoInputs"][0u].isMember("OptionalMainUrls"));
}
