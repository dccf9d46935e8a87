#include "QXProtocolStack/EventManager.h"

#include <gtest/gtest.h>

#include <cstring>

#include "tests/QXProtocolStack/Exchange.h"

using namespace QX_QORLIX;

TEST(EventManager, SendsTheCodesOfASubscription)
{
    const struct
    {
        const char* codes;
        const char* sent;
    } cases[] = {
        {"VideoMotion&&AlarmLocal", R"([ "VideoMotion", "AlarmLocal" ])"},
        {" VideoMotion && AlarmLocal\r\n", R"([ "VideoMotion", "AlarmLocal" ])"},
        {"VideoMotion&&", R"([ "VideoMotion", "" ])"},
        {"All", R"([ "All" ])"},
    };
    const RequestInfo info{1, 2, 12};
    for (const auto& test : cases) {
        CReqEventAttach attach;
        attach.SetRequestInfo(&info);
        strcpy(attach.in.stuFilter.szCodes, test.codes);
        EXPECT_EQ(TextOf(attach), std::string(R"({ "id" : 2, "method" : "eventManager.attach", "object" : 12, )") +
                                      R"("params" : { "codes" : )" + test.sent + " }, \"session\" : 1 }\n");
    }
    CReqEventAttach attach;
    EXPECT_EQ(TextOf(attach), "");
    memset(attach.in.stuFilter.szCodes, 'x', sizeof(attach.in.stuFilter.szCodes));  // without an end
    attach.in.nProc = 5;
    attach.in.nObject = 9;
    EXPECT_NE(TextOf(attach).find('"' + std::string(1024, 'x') + R"(" ], "object" : 9, "proc" : 5 })"),
              std::string::npos);

    EXPECT_EQ(Receive(attach, R"({"result":false,"params":{"SID":7}})"), -1);
    EXPECT_EQ(attach.GetSID(), 0u);
    EXPECT_EQ(Receive(attach, R"({"result":true,"params":{"SID":7}})"), 0);
    EXPECT_EQ(attach.GetSID(), 7u);
}

TEST(EventManager, DetachesByIdAndInstance)
{
    CReqEventDetach detach;
    EXPECT_EQ(TextOf(detach), "");
    strcpy(detach.in.stuFilter.szCodes, "All");
    detach.in.nSID = 77;
    EXPECT_EQ(TextOf(detach), R"({ "id" : 0, "method" : "eventManager.detach", "object" : 0, )"
                              R"("params" : { "SID" : 77, "codes" : [ "All" ] }, "session" : 0 })"
                              "\n");
    const RequestInfo info{1, 2, 12};
    detach.SetRequestInfo(&info);
    EXPECT_NE(TextOf(detach).find("\"object\" : 12"), std::string::npos);

    CReqEventInstance instance;
    EXPECT_EQ(Receive(instance, R"({"result":-4})"), -1);
    EXPECT_EQ(Receive(instance, R"({"result":12})"), 0);
    EXPECT_EQ(instance.GetObject(), 12u);
    CReqEventDestroy destroy;
    EXPECT_EQ(Receive(destroy, R"({"result":true})"), 0);
}

TEST(EventManager, ConfirmsEvents)
{
    CReqEventConfirmEvent confirm;
    confirm.in.nIndex = -2;
    confirm.in.pszCode = "AlarmLocal";
    EXPECT_EQ(TextOf(confirm), R"({ "id" : 0, "method" : "eventManager.confirmEvent", "params" : )"
                               R"({ "code" : "AlarmLocal", "index" : -2, "name" : null }, "session" : 0 })"
                               "\n");
    EXPECT_EQ(Receive(confirm, R"({"result":false})"), -1);
    EXPECT_EQ(Receive(confirm, R"({"result":true})"), 0);

    confirm.in.pszPassword = "secret";
    EXPECT_EQ(TextOf(confirm), "");  // no user
    LoginChallenge challenge{"", "", "Basic"};
    confirm.SetLogin("admin", challenge);
    EXPECT_EQ(TextOf(confirm),
              R"({ "id" : 0, "method" : "eventManager.confirmEventByPassword", "params" : { "code" : "AlarmLocal", )"
              R"("index" : -2, "name" : null, "password" : "YWRtaW46c2VjcmV0" }, "session" : 0 })"
              "\n");
    strcpy(challenge.szEncryption, "Default ");
    confirm.SetLogin("admin", challenge);
    EXPECT_EQ(TextOf(confirm), "");
}

TEST(EventManager, CopiesWhatTheCallersRecordHolds)
{
    const struct
    {
        uint32_t size, filterSize;
        bool filter, callback, user;
    } cases[] = {
        {1048, 1028, true, true, true},  {1040, 1028, true, true, false}, {1036, 1028, true, false, false},
        {1048, 1024, false, true, true}, {0, 1028, false, false, false},  {1028, 1028, false, false, false},
    };
    for (const auto& test : cases) {
        QX_SubscribeParam from{test.size, {test.filterSize, "All"}, [](auto...) {}, 5};
        QX_SubscribeParam to{sizeof(to), {sizeof(to.stuFilter)}};
        CopySubscribeParam(&from, &to);
        EXPECT_EQ(to.stuFilter.szCodes[0] != 0, test.filter) << test.size;
        EXPECT_EQ(to.cbEvent != nullptr, test.callback) << test.size;
        EXPECT_EQ(to.dwUser, test.user ? 5 : 0) << test.size;
    }
}
