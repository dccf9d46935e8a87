/*
 * Checks the requests for user sessions, temporary tokens, password validity and password reset.
 * Simple calls are compared in tables of method name, parameters and answer. The two attach
 * requests are driven step by step, since one object receives both the reply to its call and the
 * notifications that follow, and each kind of message has to update its out member or its SID.
 */
#include "ktprotocolstack/system/UserManager.h"

#include "ktprotocolstack/system/UserPwdReset.h"
#include "tests/Echo.h"
#include "tests/ktprotocolstack/NamedCodecs.h"
#include "tests/ktprotocolstack/Requests.h"

using namespace kt;
using namespace kt::system;

TEST(UserManager, SendsAndReads)
{
    Echo::ExpectAll<ActiveUserStateChange, UserPwdValidPeriodInfo>();
    ExpectPacks(PackUserPwdValidPeriodInfo, R"({"name":"n","user":{"Name":"u","Group":"g","PwdValidPeriod":90}})");
    // The two token requests look alike but spell their members differently, such as Username and
    // UserName, so their texts cannot be shared. In the second getCaps row the number 1 is not
    // accepted as a boolean and reads as false. RemainDays may be negative.
    ExpectRequests({
        {Try<CUserManagerDetachActiveUserState>, "userManager.detachActiveUserState", R"({"proc":19})"},
        {Try<CReqGetTemporaryToken>, "userManager.getTemporaryToken", R"({"clientIP":"","keepAliveTime":60})",
         R"({"TempUserInfo":{"Username":"u","Token":"t"}})"},
        {Try<CReqGetRemoteTemporaryToken>, "RemoteUserManager.getTemporaryToken", R"({"KeepAliveTime":60,"Channel":3})",
         R"({"TempUserInfo":{"UserName":"u","Token":"t"}})"},
        {Try<CUserManagerGetCaps>, "userManager.getCaps", "null", R"({"caps":{"SupportTokenLoginType":true}})"},
        {Try<CUserManagerGetCaps>, "userManager.getCaps", "null", R"({"caps":{"SupportTokenLoginType":1}})",
         R"({"caps":{"SupportTokenLoginType":false}})"},
        {Try<CUserManagerGetPwdValidPeriod>, "userManager.getPwdValidPeriod", R"({"name":"u"})",
         R"({"RemainDays":-3,"TotalDays":90})"},
    });
    CUserManagerAttachActiveUserState attach;
    // The proc joins the first two numbers bit by bit: 0x10 | 0x3 is 0x13, which is 19 in the
    // text.
    attach.SetRequestInfo({0x10, 0x3, 0});
    EXPECT_EQ(Sent(attach), R"(userManager.attachActiveUserState { "proc" : 19 })");
    EXPECT_EQ(Receive(attach, R"({"result":true})"), 0);
    EXPECT_EQ(Receive(attach, R"({"method":"client.notifyActiveUserStateChange","params":{"ChangeType":"KickOut"}})"),
              0);
    EXPECT_EQ(attach.out.emChangeType, 3);
}

TEST(UserPwdReset, SendsAndReads)
{
    // In the last row a missing PwdResetState comes back as null, so it can be told from a state
    // of 0.
    ExpectRequests({
        {Try<CDetachPwdResetState>, "userPwdReset.detachPwdResetState", R"({"SID":5})"},
        {Try<CSendPwdResetRequest>, "userPwdReset.sendPwdResetRequest", R"({"PwdResetInfo":{"VerifyCode":"c"}})"},
        {Try<CSendCodeCheckResult>, "userPwdReset.sendCodeCheckResult",
         R"({"PwdResetInfo":{"VerifyCode":"c"},"PwdResetState":2})"},
        {Try<CGetCodeCheckResult>, "userPwdReset.getCodeCheckResult", "null", R"({"PwdResetState":3})"},
        {Try<CGetCodeCheckResult>, "userPwdReset.getCodeCheckResult", "null", "{}", R"({"PwdResetState":null})"},
    });
    CAttachPwdResetState attach;
    EXPECT_EQ(Sent(attach), "userPwdReset.attachPwdResetState null");
    EXPECT_EQ(Receive(attach, R"({"result":true,"params":{"SID":5}})"), 0);
    EXPECT_EQ(attach.GetSID(), 5u);
    // A notification carries a SID too, and it replaces the one from the reply: 5 becomes 6.
    EXPECT_EQ(
        Receive(attach,
                R"({"method":"client.notifyPwdResetState","params":{"SID":6,"PwdResetInfo":{"VerifyCode":"c"}}})"),
        0);
    EXPECT_STREQ(attach.out.szVerifyCode, "c");
    EXPECT_EQ(attach.GetSID(), 6u);
}
