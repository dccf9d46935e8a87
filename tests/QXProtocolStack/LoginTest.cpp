#include "QXProtocolStack/Login.h"

#include "Utils/Digest.h"
#include "tests/QXProtocolStack/Exchange.h"

using namespace QX_QORLIX;

namespace {

LoginRequestInfo Info(int stage, const char* encryption = "")
{
    LoginRequestInfo info{"10.0.0.9", "admin", "pass1", stage, {"Login to X", "Rnd1", ""}, 77, 5, 1700000000};
    strcpy(info.stuChallenge.szEncryption, encryption);
    return info;
}

std::string PacketOf(IPDU& request, KTIPHeader* header)
{
    int length = -1;
    const std::unique_ptr<char[]> packet(request.Serialize(&length));
    if (!packet) {
        EXPECT_EQ(length, 0);
        return "";
    }
    memcpy(header, packet.get(), sizeof(*header));
    EXPECT_EQ(header->nHeaderLength, 32u);
    EXPECT_EQ(std::string(header->szMagic, 4), "KTIP");
    EXPECT_EQ(header->nBodyLength, uint32_t(length) - 32);
    EXPECT_EQ(header->nJsonLength, header->nBodyLength);
    EXPECT_EQ(header->nFragment + header->nBinaryLength, 0u);
    EXPECT_EQ(packet[length], 0);
    return {packet.get() + 32, size_t(length) - 32};
}

std::string Stage(const LoginRequestInfo& info, KTIPHeader* header)
{
    CReqLogin login;
    login.SetLoginInfo(&info);
    return PacketOf(login, header);
}

}  // namespace

TEST(Login, FirstStageAsksForAChallenge)
{
    KTIPHeader header;
    EXPECT_EQ(Stage(Info(LoginFirst), &header),
              "{ \"id\" : 1, \"method\" : \"global.login\", \"params\" : { \"clientType\" : \"Kelto3.0-RPC\", "
              "\"ipAddr\" : \"10.0.0.9\", \"password\" : \"\", \"stochasticId\" : 1700000000, \"userName\" : \"admin\" "
              "} }\n");
    EXPECT_EQ(header.nSession, 0u);
    EXPECT_EQ(header.nRequestId, 1u);

    LoginRequestInfo info = Info(LoginFirst);
    info.pszLocalAddress = nullptr;
    EXPECT_NE(Stage(info, &header).find("\"ipAddr\" : \"\""), std::string::npos);
    info.pszPassword = nullptr;
    EXPECT_EQ(Stage(info, &header), "");
}

TEST(Login, SecondStageAnswersIt)
{
    const std::string digest = "A5FFE68DE780DE8057EFB296B87419EC";
    char old[9];
    Qorlix::Utils::MakeOldDigest(old, "pass1");
    const std::pair<const char*, std::string> cases[] = {
        {"default", digest}, {"", digest}, {"OldDigest", old}, {"BASIC", "YWRtaW46cGFzczE="}};
    for (const auto& [type, answer] : cases) {
        KTIPHeader header;
        EXPECT_EQ(Stage(Info(LoginSecond, type), &header),
                  std::string("{ \"id\" : 2, \"method\" : \"global.login\", \"params\" : { \"authorityType\" : \"") +
                      type + "\", \"clientType\" : \"Kelto3.0-RPC\", \"ipAddr\" : \"10.0.0.9\", \"password\" : \"" +
                      answer + "\", \"userName\" : \"admin\" }, \"session\" : 77 }\n");
        EXPECT_EQ(header.nSession, 77u);
        EXPECT_EQ(header.nRequestId, 2u);
    }
    KTIPHeader header;
    EXPECT_EQ(Stage(Info(LoginSecond, "Other"), &header), "");
}

TEST(Login, ReadsTheChallenge)
{
    const std::string challenge =
        R"({"result":false,"session":4000000000,"error":{"code":268632079},"params":{"realm":"Login to X",)"
        R"("random":"Rnd1","encryption":"Default","authorization":"auth","mac":"0123456789abcdef"}})";
    const auto first = Info(LoginFirst);
    CReqLogin login;
    login.SetLoginInfo(&first);
    EXPECT_EQ(Receive(login, challenge), 0);
    const LoginAnswer& answer = *login.GetAnswer();
    EXPECT_EQ(answer.bResult, 0);
    EXPECT_EQ(answer.emReason, kLoginChallenged);
    EXPECT_STREQ(answer.stuChallenge.szRealm, "Login to X");
    EXPECT_STREQ(answer.stuChallenge.szRandom, "Rnd1");
    EXPECT_STREQ(answer.stuChallenge.szEncryption, "Default");
    EXPECT_STREQ(answer.szAuthorization, "auth");
    EXPECT_STREQ(answer.szMac, "0123456789ab");

    // The session goes back just as the device has given it.
    LoginRequestInfo second = Info(LoginSecond);
    second.nSession = answer.nSession;
    KTIPHeader header;
    EXPECT_NE(Stage(second, &header).find("\"session\" : 4000000000"), std::string::npos);
    EXPECT_EQ(header.nSession, 4000000000u);

    struct FirstStage : CReqLogin
    {
        FirstStage()
        {
            const auto info = Info(LoginFirst);
            SetLoginInfo(&info);
        }
    };
    ExpectSturdy<FirstStage>(challenge);
}

TEST(Login, Reasons)
{
    const std::pair<const char*, int> cases[] = {{R"({"result":false,"error":{"code":268632070}})", 2},
                                                 {R"({"result":false,"error":{"code":268632080}})", -1},
                                                 {R"({"result":false,"error":{"code":268632089}})", 36},
                                                 {R"({"result":true,"session":3})", -1}};
    for (const auto& [text, reason] : cases) {
        const auto info = Info(LoginSecond);
        CReqLogin login;
        login.SetLoginInfo(&info);
        EXPECT_EQ(Receive(login, text), 0);
        EXPECT_EQ(login.GetAnswer()->emReason, reason) << text;
    }
}

TEST(Login, LegacyRedirect)
{
    CReqLogin query;
    int length = 0;
    const std::unique_ptr<char[]> text(query.Serialize(&length));
    std::string expected(32, 0);
    expected[0] = char(0xA0);
    expected[24] = 5;
    EXPECT_EQ(std::string(text.get(), size_t(length)), expected);

    std::string granted(32, 0);
    granted[0] = char(0xB0);
    granted[8] = 1;
    granted[9] = 0x0A;
    granted[21] = char(0x90);
    granted[22] = 0x1F;
    std::string refused = granted, foreign = granted;
    refused[9] = 0x0B;
    foreign[0] = 'x';
    const struct
    {
        std::string answer;
        int result, granted, port;
    } cases[] = {
        {granted, 0, 1, 8080}, {refused, 0, 0, 0}, {foreign, -1, 0, 0}, {granted.substr(1), -1, 0, 0}, {"", -1, 0, 0}};
    for (const auto& c : cases) {
        CReqLogin login;
        EXPECT_EQ(Receive(login, c.answer), c.result);
        EXPECT_EQ(login.GetAnswer()->bResult, c.granted);
        EXPECT_EQ(login.GetAnswer()->nRedirectPort, c.port);
    }
}

TEST(Login, KeepAliveAndLogout)
{
    CReqKeepLive keepLive;
    keepLive.SetKeepAliveInfo(7, 3, 10);
    KTIPHeader header;
    EXPECT_EQ(
        PacketOf(keepLive, &header),
        "{ \"id\" : 3, \"method\" : \"global.keepAlive\", \"params\" : { \"timeout\" : 10 }, \"session\" : 7 }\n");
    EXPECT_EQ(header.nSession, 7u);
    EXPECT_EQ(header.nRequestId, 3u);
    EXPECT_EQ(Receive(keepLive, R"({"result":false,"params":{"timeout":20}})"), QX_ERROR_ANSWER);
    EXPECT_EQ(keepLive.GetTimeout(), 10);
    EXPECT_EQ(Receive(keepLive, R"({"result":true,"params":{"timeout":20}})"), 0);
    EXPECT_EQ(keepLive.GetTimeout(), 20);

    CReqLogout logout;
    const RequestInfo info{7, 4, 0};
    logout.SetRequestInfo(&info);
    EXPECT_EQ(PacketOf(logout, &header), "{ \"id\" : 4, \"method\" : \"global.logout\", \"session\" : 7 }\n");
    EXPECT_EQ(Receive(logout, "?"), 0);
}

TEST(Login, CopiesAsFarAsTheLayoutReaches)
{
    const QX_LoginParam from{sizeof(from), "a", 1, "b", "c", 1, nullptr, 9, 1};
    const struct
    {
        uint32_t size;
        uint64_t user;
        int skip;
    } cases[] = {{52, 0, 0}, {64, 9, 0}, {68, 9, 1}, {72, 9, 1}};
    for (const auto& c : cases) {
        QX_LoginParam to{c.size};
        CopyLoginParam(&from, &to);
        EXPECT_EQ(to.pszPassword, from.pszPassword);
        EXPECT_EQ(to.dwUser, c.user);
        EXPECT_EQ(to.bSkipRedirect, c.skip);
    }
    const QX_LoginResult result{sizeof(result), 1, 2, 3, "type", 1, 4, {5, 6, 7}, 8, 9, "10.0.0.9"};
    QX_LoginResult copy{sizeof(copy)};
    CopyLoginResult(&result, &copy);
    EXPECT_EQ(memcmp(&result, &copy, sizeof(copy)), 0);
}

TEST(Packet, FramesARequest)
{
    CReqKeepLive plain;
    JsonReqRes request("a.b");
    const RequestInfo info{5, 6, 0};
    request.SetRequestInfo(&info);
    int length = 0;
    const std::unique_ptr<char[]> packet(BuildRequestPacket(request, &length));
    const std::string text = TextOf(request);
    EXPECT_EQ(std::string(packet.get() + 32, size_t(length) - 32), text);
    const uint32_t words[] = {32, 0x5049544B, 5, 6, uint32_t(text.size()), 0, uint32_t(text.size()), 0};
    EXPECT_EQ(memcmp(packet.get(), words, 32), 0);

    CReqLogin refused;
    const auto unknown = Info(LoginSecond, "Other");
    refused.SetLoginInfo(&unknown);
    EXPECT_EQ(BuildRequestPacket(refused, &length), nullptr);
}
