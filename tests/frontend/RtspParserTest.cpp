#include <gtest/gtest.h>

#include <string>

#include "frontend/Rtsp/RtspReqParser.h"
#include "frontend/Rtsp/RtspStateMachine.h"
#include "frontend/Rtsp/SdpParser.h"
#include "tests/Locale.h"

using namespace QX_QORLIX;
using std::string;

namespace {

string Answer(int cseq, const string& headers = {}, const string& body = {}, int status = 200)
{
    return "RTSP/1.0 " + std::to_string(status) + " Some Text\r\nCSeq: " + std::to_string(cseq) + "\r\n" + headers +
           "\r\n" + body;
}

string Describe(const string& headers, const string& body)
{
    return Answer(
        1, headers + "Content-Type: application/sdp\r\ncontent-length: " + std::to_string(body.size()) + "\r\n", body);
}

// Has sent one request of this kind, with CSeq 1.
CRtspReqParser Asked(RtspMethod method, const string& url = "rtsp://h:554/x?y")
{
    CRtspReqParser parser;
    parser.SetUrl(url);
    switch (method) {
        case RTSP_DESCRIBE:
            parser.GetDescribeRequest();
            break;
        case RTSP_SETUP:
            parser.GetSetupRequest({});
            break;
        case RTSP_PLAY:
            parser.GetPlayRequest(false, 0, 0, 1);
            break;
        default:
            parser.GetOptionsRequest();
    }
    return parser;
}

RtspResult Take(CRtspReqParser& parser, const string& answer)
{
    RtspResponseInfo info;
    EXPECT_TRUE(parser.ParseResponseHead(answer, info)) << answer;
    return parser.ParseData(answer, info);
}

}  // namespace

TEST(RtspRequests, WholeSession)
{
    CRtspReqParser parser;
    EXPECT_EQ(parser.GetOptionsRequest(), "OPTIONS * RTSP/1.0\r\nUser-Agent: Rtsp Client/2.0\r\nCSeq: 1\r\n\r\n");
    parser.SetUrl("rtsp://h/a");
    EXPECT_EQ(parser.GetDescribeRequest(),
              "DESCRIBE rtsp://h/a RTSP/1.0\r\nUser-Agent: Rtsp Client/2.0\r\nCSeq: 2\r\n"
              "Accept: application/sdp\r\n\r\n");
    EXPECT_EQ(parser.SetHeader(RTSP_PLAY, "B", "2"), 0);
    EXPECT_EQ(parser.SetHeader(RTSP_PLAY, "A", nullptr), 0);
    EXPECT_EQ(parser.SetHeader(RTSP_NO_METHOD, "A", ""), -1);
    EXPECT_EQ(parser.SetHeader(RTSP_PLAY, nullptr, ""), -1);
    SetupInfo setup;
    setup.control = "trackID=1";
    setup.client[1] = 1;
    EXPECT_EQ(parser.GetSetupRequest(setup),
              "SETUP rtsp://h/a/trackID=1 RTSP/1.0\r\nUser-Agent: Rtsp Client/2.0\r\nCSeq: 3\r\n"
              "Transport: RTP/AVP/TCP;unicast;interleaved=0-1\r\n\r\n");
    EXPECT_EQ(Take(parser, Answer(3, "Transport: RTP/AVP/TCP\r\nSession: 12;timeout=60\r\n")), RTSP_PARSED);
    EXPECT_EQ(parser.GetPlayRequest(false, 0, 0, 1),
              "PLAY rtsp://h/a RTSP/1.0\r\nUser-Agent: Rtsp Client/2.0\r\nCSeq: 4\r\nSession: 12\r\nA: \r\nB: 2\r\n"
              "Range: npt=0.000000-\r\n\r\n");
    EXPECT_EQ(parser.GetTeardownRequest(),
              "TEARDOWN rtsp://h/a RTSP/1.0\r\nUser-Agent: Rtsp Client/2.0\r\nCSeq: 5\r\nSession: 12\r\n\r\n");
    parser.Restart();
    EXPECT_EQ(parser.GetOptionsRequest(),
              "OPTIONS rtsp://h/a RTSP/1.0\r\nUser-Agent: Rtsp Client/2.0\r\nCSeq: 6\r\n\r\n");
}

TEST(RtspRequests, TransportAndRange)
{
    SetupInfo setup;
    setup.control = "rtsp://other/track";
    setup.profileKT = true;
    setup.client[0] = 5000;
    setup.client[1] = 5001;
    CRtspReqParser parser = Asked(RTSP_OPTIONS, "rtsp://h/a/");
    const auto has = [&](const string& line) {
        const string text = parser.GetSetupRequest(setup);
        return text.find("SETUP rtsp://other/track ") == 0 && text.find("\r\n" + line + "\r\n") != string::npos;
    };
    EXPECT_TRUE(has("Transport: KT/AVP/TCP;unicast;interleaved=5000-5001"));
    setup.transport = RTSP_OVER_UDP;
    EXPECT_TRUE(has("Transport: KT/AVP;unicast;client_port=5000-5001"));
    setup.multicast = true;
    EXPECT_TRUE(has("Transport: KT/AVP;multicast;client_port=5000-5001 "));
    setup.group.destination = "239.1.1.1";
    setup.keyData = "abc";
    EXPECT_TRUE(
        has("Transport: KT/AVP;multicast;destination=239.1.1.1;port=5000-5001;ttl=64 \r\n"
            "keymgmt: prot=mikey; data=\"abc\""));

    const auto play = [&](bool scale, float start, float end, float speed) {
        const string text = parser.GetPlayRequest(scale, start, end, speed);
        return text.substr(text.find("\r\n", text.find("CSeq")) + 2);
    };
    const TurkishLocale withComma;  // no header has one
    EXPECT_EQ(play(true, 10, 20, 2), "Scale: 2.000\r\nRange: npt=10.000000-20.000000\r\n\r\n");
    EXPECT_EQ(play(false, -1, 0, 0.5), "Speed: 0.500\r\n\r\n");
}

TEST(RtspRequests, PlayUrl)
{
    const string longPath(1000, 'p');
    const struct
    {
        string url, base, play;
    } cases[] = {
        {"rtsp://h/cam/real?c=1", "rtsp://h/cam/real?c=1/", "rtsp://h/cam/real?c=1/"},
        {"rtsp://h/cam/real?c=1", "rtsp://10.0.0.1/cam/", "rtsp://10.0.0.1/cam/real?c=1"},
        {"rtsp://h/cam/real?c=1", "rtsp://h/cam/real", "rtsp://h/cam/real/?c=1"},
        {"rtsp://h/cam", "rtsp://h/other/", "rtsp://h/other"},
        {"rtsp://h/cam", "rtsp://h/", "rtsp://h/cam"},
        {"rtsp://h:554/x?y", "/live/", "rtsp://h:554/live"},
        {"rtsp://h/cam", "rtsp://h/" + longPath, "rtsp://h/" + longPath},
    };
    for (const auto& c : cases) {
        CRtspReqParser parser = Asked(RTSP_DESCRIBE, c.url);
        EXPECT_EQ(Take(parser, Describe("Content-Base: " + c.base + "\r\n", "v=0\r\n")), RTSP_PARSED);
        const string text = parser.GetPlayRequest(false, 0, 0, 1);
        EXPECT_EQ(text.substr(5, text.find(" RTSP/1.0") - 5), c.play) << c.base;
    }
}

TEST(RtspAnswers, FindTheirRequests)
{
    CRtspReqParser parser = Asked(RTSP_SETUP);
    RtspResponseInfo info;
    EXPECT_TRUE(parser.ParseResponseHead(Answer(1), info));
    EXPECT_EQ(info.method, RTSP_SETUP);
    EXPECT_EQ(info.status, 200);
    EXPECT_TRUE(parser.ParseResponseHead(Answer(1), info));
    EXPECT_EQ(info.method, RTSP_NO_METHOD);
    EXPECT_FALSE(parser.ParseResponseHead("RTSP/1.0 200 OK\r\n\r\n", info));
    EXPECT_FALSE(parser.ParseResponseHead("RTSP/1.0\r\nCSeq: 5\r\n\r\n", info));
    EXPECT_FALSE(parser.ParseResponseHead(Answer(5, "X: " + string(4096, 'x') + "\r\n"), info));

    parser.GetHeartbeatRequest();  // CSeq 2
    EXPECT_TRUE(parser.ParseResponseHead(Answer(2), info));
    EXPECT_EQ(info.method, RTSP_NO_METHOD);
    EXPECT_EQ(Take(parser, Answer(7)), RTSP_PARSED);
    EXPECT_NE(parser.GetOptionsRequest().find("CSeq: 8\r\n"), string::npos);
}

TEST(RtspAnswers, Challenge)
{
    CRtspReqParser parser = Asked(RTSP_OPTIONS);
    EXPECT_EQ(Take(parser, Answer(1, "WWW-Authenticate:  Digest realm=\"a\"\r\nwww-authenticate: Basic realm=\"b\"\r\n",
                                  {}, 401)),
              RTSP_UNAUTHORIZED);
    EXPECT_EQ(parser.GetAuthenticate(), "Basic realm=\"b\"");
    EXPECT_EQ(Take(parser, Answer(2, {}, {}, 401)), RTSP_UNAUTHORIZED);
    EXPECT_EQ(parser.GetAuthenticate(), "Basic realm=\"b\"");
}

TEST(RtspAnswers, Headers)
{
    CRtspReqParser parser = Asked(RTSP_DESCRIBE);
    EXPECT_EQ(Take(parser, Describe({}, "v=0\r\n\r\nrest")), RTSP_PARSED);
    EXPECT_EQ(parser.GetContent(), "v=0\r\n\r\nrest");
    EXPECT_EQ(parser.GetAnswers().contentType, "application/sdp");
    parser = Asked(RTSP_DESCRIBE);
    EXPECT_EQ(Take(parser, Describe({}, "")), RTSP_PARSED);
    EXPECT_EQ(parser.GetContent(), "");

    parser = Asked(RTSP_SETUP);
    EXPECT_EQ(Take(parser, Answer(1,
                                  "Transport: RTP/AVP;unicast;client_port=5000-5001;server_port=6000-6001;"
                                  "ssrc=4F2A10C8\r\n")),
              RTSP_PARSED);
    const SetupInfo& transport = parser.GetAnswers().transport;
    EXPECT_EQ(transport.transport, RTSP_OVER_UDP);
    EXPECT_EQ(transport.client[1], 5001u);
    EXPECT_EQ(transport.server[0], 6000u);
    EXPECT_EQ(transport.ssrc, 0x4F2A10C8u);
    parser = Asked(RTSP_SETUP);
    EXPECT_EQ(Take(parser, Answer(1, "Transport: KT/AVP/TCP;multicast;destination=239.1.1.1;port=70-71;ttl=3\r\n")),
              RTSP_PARSED);
    EXPECT_TRUE(parser.GetAnswers().transport.profileKT);
    EXPECT_EQ(parser.GetAnswers().transport.group.destination, "239.1.1.1");
    EXPECT_EQ(parser.GetAnswers().transport.server[1], 71u);
    EXPECT_EQ(parser.GetAnswers().transport.group.ttl, 3);
    parser = Asked(RTSP_SETUP);
    EXPECT_EQ(Take(parser, Answer(1, "Transport: RTP/AVP;multicast;destination=;port=70-71\r\n")), RTSP_PARSED);
    EXPECT_EQ(parser.GetAnswers().transport.group.destination, "");
    parser = Asked(RTSP_SETUP);
    EXPECT_EQ(Take(parser, Answer(1, "Transport: carrier pigeon\r\n")), RTSP_BAD_ANSWER);

    parser = Asked(RTSP_PLAY);
    EXPECT_EQ(Take(parser, Answer(1, "RTP-Info: url=a;seq=1;rtptime=2,url=b;rtptime=4;seq=3\r\n")), RTSP_PARSED);
    const auto& infos = parser.GetAnswers().rtpInfo;
    ASSERT_EQ(infos.size(), 2u);
    EXPECT_EQ(infos[0].url + infos[1].url, "ab");
    EXPECT_EQ(infos[0].rtptime, 2u);
    EXPECT_EQ(infos[1].seq, 3u);
    parser = Asked(RTSP_PLAY);
    string many = "RTP-Info: ";
    for (int i = 0; i < 40; ++i) many += "url=x;seq=1,";
    EXPECT_EQ(Take(parser, Answer(1, many + "\r\n")), RTSP_PARSED);
    EXPECT_EQ(infos.size(), 32u);
}

TEST(RtspStates, TakeAnswersInOrder)
{
    CRtspStateMachine machine;
    const auto take = [&](RtspMethod method, int status = 200, bool handled = true) {
        return machine.ProcessResponse({method, status, 1}, [=](int) { return handled; });
    };
    EXPECT_FALSE(take(RTSP_PLAY));
    EXPECT_TRUE(take(RTSP_OPTIONS));
    EXPECT_TRUE(take(RTSP_DESCRIBE));
    EXPECT_FALSE(take(RTSP_SETUP, 461));
    EXPECT_FALSE(take(RTSP_SETUP, 200, false));
    EXPECT_FALSE(take(RTSP_PLAY));
    EXPECT_TRUE(take(RTSP_SETUP));
    EXPECT_TRUE(take(RTSP_SETUP));
    EXPECT_FALSE(take(RTSP_OPTIONS));
    EXPECT_TRUE(take(RTSP_NO_METHOD));
    EXPECT_TRUE(take(RTSP_PLAY));
    EXPECT_FALSE(take(RTSP_PLAY, 204));
    EXPECT_TRUE(take(RTSP_OPTIONS));
}

TEST(Sdp, Description)
{
    CSdpParser parser;
    ASSERT_EQ(parser.Parse("v=0\r\no=- 1 2 IN IP4 10.0.0.1\r\no=x 1 2 IN IP4 10.0.0.2\r\ns=Live\r\ns=Other\r\n"
                           "e=a@b\r\nr=7d 1h\r\nc=IN IP4 1.1.1.1\r\nc=IN IP4 224.2.1.1/127/3\r\nb=AS:500\nt=1 2\r\n"
                           "z=1 -1h 2 0\r\nz=3 0\r\nk=clear:abc\r\na=packetization-supported:KT\r\n"
                           "m=video 0 RTP/AVP 96\r\na=control:trackID=0\r\na=rtpmap:96 H264/90000\r\na=recvonly\r\n"
                           "a=empty:\r\nk=prompt\r\nc=IN IP4 1.1.1.1\r\nc=IN IP4 1.1.1.2\r\n"
                           "m=application 0 RTP/AVP 107\r\n"
                           "m=audio 5000/2 RTP/AVP/UDP 8 97\r\na=control:rtsp://h/a\r\n"
                           "m=broken 0 RTP/AVP 96 \r\nm=late 0 RTP/AVP 1"),
              0);
    const SdpSession& session = parser.GetSession();
    EXPECT_EQ(session.origin->address, "10.0.0.1");
    EXPECT_EQ(session.origin->sessionVersion, 2u);
    EXPECT_EQ(*session.name, "Live");
    ASSERT_EQ(session.connections.size(), 1u);
    EXPECT_EQ(session.connections[0].address, "224.2.1.1");
    EXPECT_EQ(session.connections[0].ttl, 127u);
    EXPECT_EQ(session.connections[0].addresses, 3);
    EXPECT_EQ(session.bandwidths.at(0).value, 500u);
    EXPECT_EQ(session.times.at(0).stop, 2u);
    EXPECT_EQ(session.zones.size(), 2u);
    EXPECT_EQ(session.key->method, "clear");
    EXPECT_EQ(*session.key->value, "abc");
    EXPECT_EQ(parser.GetPacketization(), 1);

    ASSERT_EQ(parser.GetMediaCount(), 3);
    const SdpMedia& video = session.media[0];
    EXPECT_EQ(video.attributes.size(), 3u);
    EXPECT_EQ(*video.attributes[1].value, "96 H264/90000");
    EXPECT_FALSE(video.attributes[2].value);
    EXPECT_FALSE(video.key->value);
    EXPECT_EQ(video.connections.size(), 2u);
    EXPECT_EQ(video.payload, 96);
    EXPECT_EQ(session.media[2].portCount, 2);
    EXPECT_EQ(session.media[2].payload, 97);
    EXPECT_EQ(session.media[2].formats.size(), 2u);

    EXPECT_EQ(parser.GetMediaControlIndex(0), 1);
    EXPECT_EQ(parser.GetMediaControlIndex(1), -1);
    EXPECT_EQ(parser.GetMediaControlIndex(2), 3);
    EXPECT_EQ(parser.GetMediaControlIndex(3), -1);
    EXPECT_STREQ(parser.GetMediaControl(2), "rtsp://h/a");
    EXPECT_EQ(parser.GetMediaKind(1), SDP_VIDEO);
    EXPECT_EQ(parser.GetMediaKind(3), SDP_AUDIO);
    EXPECT_EQ(parser.GetMediaKind(2), SDP_OTHER);
    EXPECT_EQ(parser.GetMediaPort(3), 5000);
    EXPECT_STREQ(parser.GetMediaProto(3), "RTP/AVP/UDP");

    EXPECT_EQ(parser.Parse("a=packetization-supported:RTP\n"), 0);
    EXPECT_EQ(parser.GetMediaCount(), 0);
    EXPECT_EQ(parser.GetPacketization(), 5);
    parser.Reset();
    EXPECT_EQ(parser.GetPacketization(), 0);
    EXPECT_EQ(parser.Parse(""), -1);
}

TEST(Sdp, LongTextsAreCut)
{
    const std::string text(3000, 'x');
    CSdpParser parser;
    ASSERT_EQ(parser.Parse("s=" + text + "\nc=IN IP4 " + text + "/7\na=" + text + ":" + text + "\nm=video 0 " + text +
                           " " + text + " 96\na=control:" + text.substr(0, 200) + "\n"),
              0);
    const SdpSession& session = parser.GetSession();
    EXPECT_EQ(session.name.value().size(), 255u);
    EXPECT_EQ(session.connections.at(0).address.size(), 255u);
    EXPECT_EQ(session.connections[0].ttl, 7u);
    EXPECT_EQ(session.attributes.at(0).name.size(), 2047u);
    EXPECT_EQ(session.attributes[0].value.value().size(), 2047u);
    EXPECT_EQ(session.media.at(0).protocol.size(), 2047u);
    EXPECT_EQ(session.media[0].formats.at(0).size(), 2046u);
    EXPECT_EQ(session.media[0].payload, 96);
    EXPECT_EQ(session.media[0].control.size(), 200u);
}

TEST(RtspTime, IsReadAndWritten)
{
    const std::pair<const char*, int> cases[] = {{"20240305T140709Z", 16},
                                                 {"20240305T140709.250Z", 20},
                                                 {"20240305T140709", -1},
                                                 {"20240305 140709Z", -1},
                                                 {"20240305T140709+", -1}};
    for (const auto& [text, length] : cases) {
        RtspTime time;
        EXPECT_EQ(ParseUtcTime(text, &time), length) << text;
        EXPECT_EQ(FormatUtcTime(time), length > 0 ? text : "00000000T000000Z");
    }
    EXPECT_EQ(FormatUtcTime({2024, 3, 5, 14, 7, 9, 5}), "20240305T140709.05Z");
    EXPECT_EQ(FormatPlayTime(1, 2, 3), "01:02:03");
}
