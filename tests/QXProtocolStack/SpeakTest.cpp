#include "QXProtocolStack/Speak.h"

#include "Utils/ParamConvert.h"
#include "tests/Echo.h"
#include "tests/QXProtocolStack/Exchange.h"

using namespace QX_QORLIX;

TEST(Speak, InstanceAndDestroy)
{
    CReqSpeakInstance instance;
    EXPECT_EQ(Sent(instance), "speak.factory.instance null");
    CReqSpeakDestroy destroy;
    EXPECT_EQ(Sent(destroy), "speak.destroy");
    EXPECT_EQ(Receive(destroy, "{}"), QX_ERROR_ANSWER);
    CReqControlStopAudio stop;
    EXPECT_EQ(Sent(stop), "speak.stopPlay");
    EXPECT_EQ(Receive(stop, "{}"), -1);
}

TEST(Speak, PlayTellsItsStatusWithARefusal)
{
    CReqControlPlayAudio request;
    request.in.value = "a.pcm";
    EXPECT_EQ(Sent(request), "speak.startPlay { \"path\" : \"a.pcm\" }");
    EXPECT_EQ(Receive(request, R"({"result":false,"params":{"Status":"Busy"}})"), -1);
    EXPECT_STREQ(request.out.szStatus, "Busy");
    ExpectSturdy<CReqControlPlayAudio>(R"({"result":true,"params":{"Status":"OK"}})");
}

TEST(Speak, Capabilities)
{
    EXPECT_TRUE(Echo::Of<SpeakCapsInfo>());
    std::string property = R"({"BitRate":64,"SampleBit":16,"SampleRate":8000})", properties = property;
    for (int i = 1; i < 40; ++i) properties += "," + property;
    std::string formats = R"({"Format":"AAC","Property":[)" + properties + "]}";
    for (int i = 1; i < 20; ++i) formats += R"(,{"Format":"aac"})";
    CReqSpeakGetCaps request;
    EXPECT_EQ(Receive(request, R"({"result":true,"params":{"caps":{"SupportedAudioFormat":[)" + formats + "]}}}"), 0);
    const SpeakCapsInfo& caps = request.out.value;
    EXPECT_EQ(caps.dwSize, sizeof(caps));
    EXPECT_EQ(caps.nFormatNum, 16);
    EXPECT_EQ(caps.stuFormats[0].emFormat, QX_AUDIO_AAC);
    EXPECT_EQ(caps.stuFormats[0].nPropertyNum, 32);
    EXPECT_EQ(caps.stuFormats[0].stuProperties[31].nSampleRate, 8000);
    EXPECT_EQ(caps.stuFormats[15].emFormat, QX_AUDIO_PCM);
    EXPECT_EQ(caps.stuFormats[15].dwSize, 524u);

    const auto copy = MakeRecord<SpeakCapsInfo>();
    for (AudioFormatCaps& format : copy->stuFormats) {
        format.dwSize = sizeof(format);
        for (AudioFormatProperty& p : format.stuProperties) p.dwSize = sizeof(p);
    }
    CopySpeakCapsInfo(&caps, copy.get());
    EXPECT_EQ(copy->nFormatNum, 16);
    EXPECT_EQ(copy->stuFormats[0].stuProperties[31].nSampleRate, 8000);

    CReqSpeakGetCaps empty;
    EXPECT_EQ(Receive(empty, R"({"result":true,"params":{}})"), 0);
    EXPECT_EQ(empty.out.value.dwSize, 0u);
    CopySpeakCapsInfo(&empty.out.value, copy.get());
    EXPECT_EQ(copy->nFormatNum, 16);
    ExpectSturdy<CReqSpeakGetCaps>(
        R"({"result":true,"params":{"caps":{"SupportedAudioFormat":[{"Format":"AAC","Property":[)" + property +
        "]}]}}}");
}

TEST(Speak, UpdatesFiles)
{
    EXPECT_TRUE(Echo::Of<QX_SpeakFileList>());
    const auto caller = MakeRecord<QX_SpeakFileList>();
    caller->nFileNum = 2;
    caller->stuFiles[0] = {272, "a", QX_SPEAK_FILE_DELETE, 1};
    caller->stuFiles[1] = {272, "b", 5, 2};
    CReqSpeakUpdateFiles request;
    CopySpeakFileList(caller.get(), &request.in);
    EXPECT_EQ(Sent(request),
              "speak.updateFiles { \"info\" : [ { \"Action\" : \"Del\", \"Path\" : \"a\", \"SaveFlag\" : true }, "
              "{ \"Action\" : \"\", \"Path\" : \"b\", \"SaveFlag\" : false } ] }");
    const std::pair<int, size_t> cases[] = {{0, 0}, {31, 31}, {33, 32}, {-1, 32}};
    for (const auto& [count, sent] : cases) {
        request.in.nFileNum = count;
        const std::string text = Sent(request);
        size_t files = 0;
        for (size_t at = 0; (at = text.find("\"Path\"", at)) != text.npos; ++at) ++files;
        EXPECT_EQ(files, sent) << count;
    }
    request.in.nFileNum = 0;
    EXPECT_EQ(Sent(request), "speak.updateFiles");
}
