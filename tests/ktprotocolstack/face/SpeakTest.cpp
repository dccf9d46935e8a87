/*
 * Covers playing, file updates and talk channels of the speak service, together with the separate
 * RemoteSpeak requests. The request rows pin method names and JSON; the tests after them look at
 * what is sent when inputs are unset, zero or out of range. The capabilities test differs in that
 * the caller supplies the array that the answer is read into.
 */
#include "ktprotocolstack/face/Speak.h"

#include "ktprotocolstack/face/RemoteSpeak.h"
#include "tests/Copies.h"
#include "tests/Echo.h"
#include "tests/ktprotocolstack/NamedCodecs.h"
#include "tests/ktprotocolstack/Requests.h"

using namespace kt;
using namespace kt::face;
using namespace kt::face::RemoteSpeak;

namespace {

TEST(Speak, Requests)
{
    Echo::ExpectAll<SpeakPlayItem, SpeakUpdateFilesParam, SpeakStartChannelInfo, RemoteSpeakCaps, SpeakPlateNotInDB>();
    ExpectRequests({
        {Try<CReqSpeakInstance>, "speak.factory.instance"},
        {Try<CReqSpeakDestroy>, "speak.destroy"},
        {Try<CReqSpeakStartPlay>, "speak.startPlay", R"({"path":"/a.pcm"})", "{}", R"({"Status":"OK"})"},
        {Try<CReqSpeakStartPlayEx>, "speak.startPlayEx",
         R"({"info":[{"Detail":"5","ListRepeatTimes":2,"Nice":"Back","Times":1,"Type":"Money"}]})",
         R"({"Status":"Busy"})"},
        {Try<CReqSpeakUpdateFiles>, "speak.updateFiles",
         R"({"info":[{"Action":"Update","Path":"/a","SaveFlag":true}]})"},
        {Try<CReqStartChannel>, "speak.startChannel", R"({"channels":[1,2]})",
         R"({"token":3,"formats":{"Frequency":8000,"Depth":16,"Compression":"MP3"}})"},
        {Try<CReqTalkChannelSendData>, "speak.sendChannel", R"({"token":3})"},
        {Try<CReqStopTalkChannel>, "speak.stopChannel", R"({"token":3})"},
        {Try<CStartPlay>, "RemoteSpeak.startPlay", R"({"Channel":1,"Path":"/a"})", R"({"Status":"FtpNotValid"})"},
    });
    // One class serves both stop requests, and the constructor flag chooses the method name.
    EXPECT_STREQ(CReqSpeakStopPlay(false).GetMethod(), "speak.stopPlay");
    EXPECT_STREQ(CReqSpeakStopPlay(true).GetMethod(), "speak.stopPlayEx");
}

TEST(Speak, Outputs)
{
    CReqSpeakSelectPlay play;
    // Without a path there is nothing to play and the text is empty, so no request goes out.
    EXPECT_EQ(TextOf(play), "");
    play.in.pszPath = "/a";
    EXPECT_EQ(Sent(play), R"(speak.selectPlay { "path" : "\/a" })");
    // The type is a set of bits: 3 is 1 and 2 together and yields two names. While it is 0, as
    // above, the member is left out.
    play.in.dwType = 3;
    EXPECT_EQ(Sent(play), R"(speak.selectPlay { "path" : "\/a", "type" : [ "MicOut", "Speaker" ] })");
}

TEST(Speak, Counts)
{
    CReqStartChannel channel;
    // A channel count of 0 makes the request empty, and 40 is cut to the 32 channels that can be
    // sent.
    EXPECT_EQ(TextOf(channel), "");
    channel.in.nChannelCount = 40;
    EXPECT_EQ(Parse(TextOf(channel))["params"]["channels"].size(), 32u);
    CReqSpeakStartPlayEx list;
    // A repeat count without items is not worth sending, so params is null. With a count of -1 the
    // whole array of 16 items goes out.
    list.in.nListRepeatTimes = 2;
    EXPECT_EQ(Sent(list), "speak.startPlayEx null");
    list.in.nCount = -1;
    EXPECT_EQ(Parse(TextOf(list))["params"]["info"].size(), 16u);
}

TEST(Speak, CodecsAndCopies)
{
    ExpectPacksAmongOthers(PackSpeakPlateNotInDB, R"({"PlateNotInDB":"/a"})");
    ExpectParses(ParseSpeakPlateNotInDB, R"({"PlateNotInDB":"/a"})");
    ExpectCopies(CopySpeakSelectPlayParam, CopySpeakStartPlayParam, CopySpeakPlayItem, CopySpeakStartPlayExParam,
                 CopySpeakFileItem, CopySpeakUpdateFilesParam, CopySpeakStartChannelParam, CopySpeakStartChannelInfo);
}

TEST(RemoteSpeak, Caps)
{
    const auto caps = std::make_unique<RemoteSpeakCaps[]>(2);
    GetCaps request;
    const char* const answer = R"({"result":true,"params":{"Caps":[null,{"SupportedAudioFormat":[{"Format":"AMR"},
        {"Format":"G.722"}],"AudioPlayPath":[{"Path":"/a","MaxFileUploadNum":3}]},{}]}})";
    // With no array to fill, even a well-formed answer is refused. The caller has to set both the
    // pointer and the capacity before receiving.
    EXPECT_NE(Receive(request, answer), 0);
    request.out.pstuCaps = caps.get();
    // Also plants a stale path count of 2 in the first record. The answer has three entries for
    // two places, so the third is dropped, and the null entry must reset the first record to 0
    // paths instead of leaving the old count standing.
    request.out.nMaxCapsNum = caps[0].nPathNum = 2;
    EXPECT_EQ(Receive(request, answer), 0);
    EXPECT_EQ(request.out.nRetCapsNum, 2);
    EXPECT_EQ(caps[0].nPathNum, 0);
    EXPECT_EQ(caps[1].stuFormats[0].emFormat, 8);
    // "AMR" maps to 8, while "G.722" ends as 0.
    EXPECT_EQ(caps[1].stuFormats[1].emFormat, 0);
    EXPECT_EQ(caps[1].stuPaths[0].nMaxFileUploadNum, 3);
}

}  // namespace
