#include "QXProtocolStack/VideoTalkPeer.h"

#include "tests/QXProtocolStack/Exchange.h"

using namespace QX_QORLIX;

TEST(VideoTalkPeer, Requests)
{
    ExpectPlain<CReqVideoTalkPeerDestroy>("VideoTalkPeer.destroy", QX_ERROR_ANSWER);
    ExpectPlain<CReqVideoTalkPeerAnswer>(R"(VideoTalkPeer.answer { "Talkback" : null })");
    ExpectPlain<CReqVideoTalkPeerHangup>("VideoTalkPeer.hangup null");
    ExpectPlain<CReqVideoTalkPeerRefuse>("VideoTalkPeer.refuse null");
    ExpectPlain<CReqVideoTalkPeerCancel>("VideoTalkPeer.cancel null");
    CReqVideoTalkPeerInstance instance;
    instance.in.nChannel = 3;
    EXPECT_EQ(Sent(instance), R"(VideoTalkPeer.factory.instance { "Channel" : "3" })");

    const RequestInfo info{1, 2, 9};
    CReqVideoTalkPeerAttachState attach;
    attach.SetRequestInfo(&info);
    EXPECT_EQ(Sent(attach), "");  // nothing to mark the notifications with
    attach.in.value = 5;
    EXPECT_EQ(Sent(attach), R"(VideoTalkPeer.attachState { "object" : 9, "proc" : 5 })");
    EXPECT_EQ(Receive(attach, R"({"result":false})"), QX_ERROR_ANSWER);
    CReqVideoTalkPeerDetachState detach;
    detach.SetRequestInfo(&info);
    EXPECT_EQ(Sent(detach), R"(VideoTalkPeer.detachState { "object" : 9, "proc" : 0 })");
}

TEST(VideoTalkPeer, Invites)
{
    struct Case
    {
        TalkType type;
        int video;
        const char *typeText, *videoText;
    } const cases[] = {{TalkTypeBroadcast, QX_VIDEO_H264, "Broadcast", "H.264"}, {TalkTypeTalk, 9, "Talk", ""}};
    for (const auto& [type, video, typeText, videoText] : cases) {
        CReqVideoTalkPeerInvite invite;
        invite.in = {7, 40000, "10.0.0.1", type, {0, QX_AUDIO_G711A, 8000, 16, 40, {}}, {0, video, 90000}};
        EXPECT_EQ(
            Sent(invite),
            R"(VideoTalkPeer.invite { "Number" : "7", "Talkback" : { "Audio" : { "AudioPort" : 40000, "Format" : )"
            R"([ { "Compression" : "G.711A", "Depth" : 16, "Frequency" : 8000, "PacketPeriod" : 40 } ] }, )"
            R"("MediaAddr" : "10.0.0.1", "Pack" : "RTP", "Protocol" : "UDP", "Type" : ")" +
                std::string(typeText) + R"(", "Video" : { "Format" : [ { "Compression" : ")" + videoText +
                R"(", "Frequency" : 90000 } ], "VideoPort" : 40001 } } })");
        EXPECT_EQ(Receive(invite, R"({"result":true})"), 0);
        EXPECT_EQ(Receive(invite, R"({"result":false})"), -1);
        EXPECT_EQ(Receive(invite, R"({"result":true,"method":"client.notifyOther"})"), -1);
    }
}

TEST(VideoTalkPeer, ReadsItsState)
{
    const auto notify = [](const std::string& state) {
        return R"({"method":"client.notifyTalkState","params":{"state":)" + state + "}}";
    };
    const std::string talkback =
        R"("Talkback":{"MediaAddr":"10.0.0.2","Video":{"VideoPort":51},"Audio":{"AudioPort":50,)"
        R"("Format":[{"Compression":"AAC","Frequency":8000,"Depth":16}]}})";
    const std::string answered = notify(R"({"State":"Answer","Numbers":["7",8],)" + talkback + "}");
    ExpectSturdy<CReqVideoTalkPeerNotifyState>(answered);

    CReqVideoTalkPeerNotifyState state;
    CReqVideoTalkPeerInvite invite;  // may be answered with the state
    EXPECT_EQ(Receive(state, answered), 0);
    EXPECT_EQ(Receive(invite, answered), 0);
    for (const TalkStateInfo* info : {&state.out, &invite.out}) {
        EXPECT_EQ(info->emState, TalkStateAnswer);
        EXPECT_EQ(info->nAudioPort, 50);
        EXPECT_EQ(info->nVideoPort, 51);
        EXPECT_STREQ(info->szMediaAddress, "10.0.0.2");
        EXPECT_EQ(info->stuAudioFormat.emCompression, QX_AUDIO_AAC);
        EXPECT_EQ(info->nNumberNum, 2);
        EXPECT_STREQ(info->szNumbers[0], "7");
    }
    CReqVideoTalkPeerNotifyState lowerCase;
    EXPECT_EQ(Receive(lowerCase, notify(R"({"State":"answer",)" + talkback + "}")), 0);
    EXPECT_EQ(lowerCase.out.emState, TalkStateUnknown);
    EXPECT_EQ(lowerCase.out.nAudioPort, 0);
    EXPECT_EQ(Receive(lowerCase, notify("null")), QX_ERROR_ANSWER);
    EXPECT_EQ(Receive(lowerCase, R"({"method":"client.notify","params":{"state":{}}})"), QX_ERROR_ANSWER);
}

TEST(VideoTalkPeer, AStateKeepsNothingOfTheLast)
{
    TalkStateInfo info{5000, 5001, "10.0.0.1", TalkStateAnswer};
    Value state;
    EXPECT_EQ(ParseTalkState(state, &info), QX_ERROR_ANSWER);
    EXPECT_EQ(info.nAudioPort, 5000);
    state["State"] = "Ringing";
    EXPECT_EQ(ParseTalkState(state, &info), 0);
    EXPECT_EQ(std::pair(info.emState, info.nAudioPort), std::pair(TalkStateRinging, 0));
}
