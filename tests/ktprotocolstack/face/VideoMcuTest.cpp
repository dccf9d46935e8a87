/*
 * Checks the conference, terminal and registration requests of the video MCU against their JSON.
 * Texts used by several requests are kept in shared constants, so a change to one of them touches
 * each request that uses it. Further tests cover member counts, a terminal that is read from one
 * answer and sent back in another request, and orders that must not go out because they name no
 * target.
 */
#include "ktprotocolstack/face/VideoConferenceTerminal.h"
#include "ktprotocolstack/face/VideoMcuTerminalManager.h"
#include "tests/Echo.h"
#include "tests/ktprotocolstack/Requests.h"

using namespace kt;
using namespace kt::face;

namespace {

TEST(VideoMcu, Requests)
{
    Echo::ExpectAll<McuConferenceParam, McuMicControlParam, McuTerminalList, ParticipatingConferenceInfo>();
    // Create and modify send the same full object. Unset fields are written too, as empty strings,
    // zeros or the all-zero time, in contrast to an empty member list, which is left out
    // altogether.
    const char* const conference = R"({"Conference":{"CreatorId":"","CreatorName":"","EndTime":"0000-00-00 00:00:00.0",
        "Id":"5","Member":[{"Appeared":true,"Chairman":false,"Creator":false,"MicOpen":false,"Name":"A",
        "Presented":false,"TerminalId":"1"}],"Name":"","Password":"","StartTime":"2023-06-01 12:30:00.500","State":"",
        "Time":0,"Type":""},"Handlers":"x"})";
    // Sent when a terminal is added or modified, and also read back as the answer of getTerminal.
    const char* const terminal = R"({"Id":"1","Name":"A","Online":true,"Password":""})";
    // The answer to both getConference and queryConference; it carries a few members of a
    // conference, so reading must cope with the rest being absent.
    const char* const list = R"({"Conference":[{"Id":"5","Member":[{"TerminalId":"1","MicOpen":true}]}]})";
    const char* const microphone = R"({"ConferenceId":"5","Handlers":"x","TerminalId":["1","2"]})";
    // A query runs in three steps tied together by FindId: opening it returns 9, fetching and
    // closing send 9 back. Fetching also sends an Offset and a Count.
    ExpectRequests({
        {Try<CReqCreateVideoMcuConference>, "VideoMcuConferenceManager.createConference", conference},
        {Try<CReqModifyVideoMcuConference>, "VideoMcuConferenceManager.modifyConference", conference},
        {Try<CReqApplyVideoMcuConferenceID>, "VideoMcuConferenceManager.applyConferenceId", "null", R"({"Id":"5"})"},
        {Try<CReqFinishVideoMcuConference>, "VideoMcuConferenceManager.finishConference",
         R"({"ConferenceId":"5","Handlers":"x"})"},
        {Try<CReqExitVideoMcuConference>, "VideoMcuConferenceManager.exitConference",
         R"({"ConferenceId":"5","Handlers":"x","TerminalId":"1"})"},
        {Try<CReqOpenMicVideoMcuConference>, "VideoMcuConferenceManager.openMic", microphone},
        {Try<CReqCloseMicVideoMcuConference>, "VideoMcuConferenceManager.closeMic", microphone},
        {Try<CReqGetVideoMcuConference>, "VideoMcuConferenceManager.getConference",
         R"({"Conference":{"ConferenceId":"5"},"Terminal":{"IsParticipating":true,"TerminalId":"1"}})", list},
        {Try<CReqStartQueryVideoMcuConference>, "VideoMcuConferenceManager.queryConferenceOpen",
         R"({"EndTime":"2023-06-02 12:30:00.0","StartTime":"2023-06-01 12:30:00.0"})", R"({"Total":3,"FindId":9})"},
        {Try<CReqQueryVideoMcuConference>, "VideoMcuConferenceManager.queryConference",
         R"({"Count":50,"FindId":9,"Offset":0})", list},
        {Try<CReqStopQueryVideoMcuConference>, "VideoMcuConferenceManager.queryConferenceClose", R"({"FindId":9})"},
        {Try<CReqAddVideoMcuTerminal>, "VideoMcuTerminalManager.addTerminal", terminal},
        {Try<CReqModifyVideoMcuTerminal>, "VideoMcuTerminalManager.modifyTerminal", terminal},
        {Try<CReqApplyVideoMcuTerminalID>, "VideoMcuTerminalManager.applyTerminalId", "null", R"({"Id":"1"})"},
        {Try<CReqDeleteVideoMcuTerminal>, "VideoMcuTerminalManager.deleteTerminal", R"({"Id":"1"})"},
        {Try<CReqGetAllVideoMcuTerminal>, "VideoMcuTerminalManager.getTerminalAll", "null",
         R"({"Info":[{"Id":"1","Online":true}]})"},
        {Try<CReqGetVideoMcuTerminal>, "VideoMcuTerminalManager.getTerminal", R"({"TerminalId":"1"})", terminal},
        {Try<CReqGetRegisterStatus>, "VideoConferenceTerminal.getRegisterStatus", "null", R"({"IsRegistered":true})"},
        {Try<CReqGetParticipatingConference>, "VideoConferenceTerminal.getParticipatingConference", "null",
         R"({"ConferenceInfo":{"Name":"A","StartTime":"2023-06-01 12:30:00","Bandwidth":5}})"},
    });
}

TEST(VideoMcu, Counts)
{
    CReqCreateVideoMcuConference create;
    // With no members set, the Member key is missing. A count of -1 is treated as too large and
    // gives all 32 entries.
    EXPECT_FALSE(Parse(TextOf(create))["params"]["Conference"].isMember("Member"));
    create.in.stuConference.nMemberNum = -1;
    EXPECT_EQ(Parse(TextOf(create))["params"]["Conference"]["Member"].size(), 32u);
}

TEST(VideoMcu, RenamesATerminalAndKeepsItsPassword)
{
    // Builds 40 terminals: one with Id "0" and 39 with Id "1". None of them carries Online or
    // Password, which matters for the comparison at the end.
    std::string terminals = R"({"Id":"0","Name":"A"})";
    for (int i = 1; i < 40; ++i) terminals += R"(,{"Id":"1","Name":"A"})";
    CReqGetAllVideoMcuTerminal all;
    EXPECT_EQ(Receive(all, R"({"result":true,"params":{"Info":[)" + terminals + "]}}"), 0);
    // Has to hold before index 39, the last terminal, is read.
    ASSERT_EQ(all.out.nTerminalNum, 40);
    CReqModifyVideoMcuTerminal modify;
    // The copied record must remember which members the answer left out. The request then holds
    // just Id and the new name; if it also sent an empty Password, a mere rename could overwrite
    // the one stored on the device. Changing the first letter is enough, since the terminator
    // behind "A" stays in place.
    modify.in.stuTerminal = all.out.stuTerminals[39];
    modify.in.stuTerminal.szName[0] = 'B';
    EXPECT_EQ(SentParams(modify), Parse(R"({"Id":"1","Name":"B"})"));
}

TEST(VideoMcu, RefusesOrdersThatNameNothing)
{
    // An untouched request names neither a conference nor a terminal. Each of these must serialize
    // to empty text, so that no order with a blank target reaches the device.
    EXPECT_EQ(TextOf(*std::make_unique<CReqOpenMicVideoMcuConference>()), "");
    EXPECT_EQ(TextOf(*std::make_unique<CReqCloseMicVideoMcuConference>()), "");
    EXPECT_EQ(TextOf(*std::make_unique<CReqFinishVideoMcuConference>()), "");
    EXPECT_EQ(TextOf(*std::make_unique<CReqExitVideoMcuConference>()), "");
    EXPECT_EQ(TextOf(*std::make_unique<CReqDeleteVideoMcuTerminal>()), "");
}

}  // namespace
