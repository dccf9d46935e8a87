#include "QXProtocolStack/PasswordDigest.h"

#include "QXProtocolStack/Alarm.h"
#include "tests/QXProtocolStack/Exchange.h"

using namespace QX_QORLIX;

TEST(PasswordDigest, HasTheFormThatTheLoginAgreed)
{
    const struct
    {
        const char *realm, *type, *password, *digest;
    } cases[] = {
        {"Login to X", "", "pass1", "754342A42ED7511A7907C84CB8359097"},
        {"Login to X", "DEFAULT", "pass1", "754342A42ED7511A7907C84CB8359097"},
        {"", "", "pass1", "9C45ECFC25E877551E53F4915D82DAB1"},
        {"Login to X", "Default", "", "D3CCAC91655C3BF457637E81CF9E7867"},
        {"Login to X", "olddigest", "pass1", "0EA43EA8E42F1887CC5ADDF61B79B41F"},
        {"Login to X", "Basic", "pass1", "YWRtaW46cGFzczE="},
        {"Login to X", "basic", "", "YWRtaW46"},
        {"Login to X", "Default ", "pass1", nullptr},
    };
    for (const auto& test : cases) {
        LoginChallenge challenge{"", "a random text changes nothing", ""};
        strcpy(challenge.szRealm, test.realm);
        strcpy(challenge.szEncryption, test.type);
        Value digest;
        EXPECT_EQ(MakePasswordDigest("admin", test.password, challenge, digest), test.digest != nullptr) << test.type;
        EXPECT_EQ(digest.asString(), test.digest ? test.digest : "") << test.type;
        EXPECT_FALSE(MakePasswordDigest(nullptr, test.password, challenge, digest));
        EXPECT_FALSE(MakePasswordDigest("admin", nullptr, challenge, digest));
    }
}

TEST(PasswordDigest, NothingIsSentWithoutIt)
{
    CReqSetArmMode arm;
    arm.in.pszPassword = "pass1";
    EXPECT_EQ(Sent(arm), "");  // no login
    arm.SetLogin("admin", {"", "", "Other"});
    EXPECT_EQ(Sent(arm), "");
    arm.SetLogin("admin", {});
    arm.in.pszPassword = nullptr;
    EXPECT_EQ(Sent(arm), "");
}

TEST(PasswordDigest, ReadsAPasswordNoFurtherThanItsField)
{
    CReqSetDefenceArmMode arm;
    arm.SetLogin("admin", {});
    memset(arm.in.szPassword, 'a', sizeof(arm.in.szPassword));
    arm.in.nChannel = 0x41414141;
    EXPECT_NE(Sent(arm).find("1E6DD672B2827D7AEF436A40201C8E8E"), std::string::npos);
}
