#include "QXProtocolStack/SmartLockAuth.h"

#include "tests/Echo.h"
#include "tests/QXProtocolStack/Exchange.h"

using namespace QX_QORLIX;

TEST(SmartLockAuth, SubscribesWithItsOwnId)
{
    CReqSmartLockOfflineAuthAttach attach;
    const RequestInfo info{1, 77, 0};
    attach.SetRequestInfo(&info);
    strcpy(attach.in.szUUID, "lock");
    EXPECT_EQ(Sent(attach), R"(SmartLock.attach { "UUID" : "lock", "proc" : 77 })");
    CReqSmartLockOfflineAuthDetach detach;
    detach.in = {"lock", 77};
    EXPECT_EQ(Sent(detach), R"(SmartLock.detach { "UUID" : "lock", "proc" : 77 })");

    const QX_AckOfflineAuthParam caller{40, "lock", "sn", 1};  // of a version that ends with the lock
    CReqAckSmartLockOfflineAuth answer;
    CopyAckOfflineAuthParam(&caller, &answer.in);
    EXPECT_EQ(Sent(answer), R"(SmartLock.ackOfflineAuth { "ACK" : 0, "SN" : "", "UUID" : "lock" })");
}

TEST(SmartLockAuth, ReadsQuestions)
{
    EXPECT_TRUE(Echo::Of<QX_OfflineAuthInfo>());
    const std::string question = R"({"method":"client.notifyOfflineAuth","params":{"SN":"s1","ACK":5,"CredentialInfo":)"
                                 R"({"CredentialHolder":"anna","ValidDateStart":"2024-01-02 03:04:05",)"
                                 R"("ValidDateEnd":7,"Type":5,"Index":-1,"CardNo":"12"}}})";
    ExpectSturdy<CReqSmartLockOfflineAuthAttach>(question);
    CReqSmartLockOfflineAuthAttach request;
    EXPECT_EQ(Receive(request, question), 0);
    const QX_OfflineAuthInfo& info = request.out;
    EXPECT_STREQ(info.szSN, "s1");
    EXPECT_EQ(info.nAck, 5u);
    const QX_OfflineAuthCredentialInfo& credential = info.stuCredentialInfo;
    EXPECT_STREQ(credential.szCredentialHolder, "anna");
    EXPECT_EQ(credential.stuValidDateStart.nMinute, 4);
    EXPECT_EQ(credential.stuValidDateEnd.nYear, 0);
    EXPECT_EQ(credential.emType, 0);
    EXPECT_EQ(credential.nIndex, 0u);
    EXPECT_STREQ(credential.szCardNo, "12");

    const std::pair<const char*, int> others[] = {
        {R"({"result":true,"method":"any"})", 0},
        {R"({"result":false})", -1},
        {R"({"method":"client.notifyOther","params":{"CredentialInfo":{}}})", QX_ERROR_ANSWER},
        {R"({"method":"client.notifyOfflineAuth","params":{"SN":"s1"}})", QX_ERROR_ANSWER}};
    for (const auto& [message, status] : others) EXPECT_EQ(Receive(request, message), status) << message;
}

TEST(SmartLockAuth, AQuestionWithoutACredentialStillNamesItsLock)
{
    CReqSmartLockOfflineAuthAttach request;
    EXPECT_EQ(Receive(request, R"({"method":"client.notifyOfflineAuth","params":{"SN":"L1"}})"), QX_ERROR_ANSWER);
    EXPECT_STREQ(request.out.szSN, "L1");
}
