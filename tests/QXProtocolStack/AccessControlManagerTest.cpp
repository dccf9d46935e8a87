#include "QXProtocolStack/AccessControlManager.h"

#include "tests/QXProtocolStack/Exchange.h"

using namespace QX_QORLIX;

TEST(AccessControlManager, Requests)
{
    ExpectPlain<CReqAccessControlInstance>("accessControlManager.factory.instance");
    ExpectPlain<CReqAccessControlDestroy>("accessControlManager.destroy");
    ExpectPlain<CReqClearRepeatEnter>("accessControlManager.clearRepeatEnter");
    CReqClearRepeatEnter clear;
    clear.in.value = "123";
    EXPECT_EQ(Sent(clear), R"(accessControlManager.clearRepeatEnter { "CardNo" : "123" })");

    CReqSetQRCodeDecodeInfo code;
    code.in.emCipher = 2;
    memset(code.in.szKey, 'k', sizeof(code.in.szKey));  // without a terminating zero
    EXPECT_EQ(Sent(code), R"(accessControlManager.setQRCodeDecodeInfo { "cipher" : "", "key" : ")" +
                              std::string(36, 'k') + R"(" })");
    code.in.emCipher = 1;
    EXPECT_NE(Sent(code).find("AES-256"), std::string::npos);
    EXPECT_EQ(Receive(code, R"({"result":false})"), QX_ERROR_ANSWER);

    const QX_SafeLevelParam caller{5, 200};  // the level is the last byte of the shortest record
    CReqSetSafeLevel level;
    CopySafeLevelParam(&caller, &level.in);
    EXPECT_EQ(Sent(level), R"(accessControlManager.setSafeLevel { "level" : 200 })");

    CReqAccessControlCaps caps;
    EXPECT_EQ(Receive(caps, R"({"result":true,"params":{"caps":{"AccessControlChannels":4,"SupportESD":1}}})"), 0);
    EXPECT_EQ(caps.out.nChannelNum, 4);
    EXPECT_TRUE(caps.out.bSupportESD);
}
