#include "ktprotocolstack/system/RTMPManager.h"

#include "tests/Echo.h"
#include "tests/ktprotocolstack/Requests.h"

using namespace kt;
using namespace kt::system;

TEST(RTMPManager, SendsAndReads)
{
    Echo::ExpectAll<RTMPAddInput, RTMPPushInfos>();
    const char* push = R"({"PushId":5})";
    const char* fine = R"({"ErrCode":2})";
    ExpectRequests({
        {Try<CDetachRTMPManagerDetachStatus>, "RTMPManager.detachStatus", R"({"SID":7,"PushId":5})"},
        {Try<ReqRTMPManagerGetCaps>, "RTMPManager.getCaps", "null", R"({"MaxLive":5,"MaxRecord":6})"},
        {Try<ReqRTMPManagerAdd>, "RTMPManager.add",
         R"({"LiveStream":{"Channel":3},"RecordStream":{"FilePath":"","StartTime":"","EndTime":"","Channel":0},"Url":"u"})",
         R"({"ErrCode":5,"PushId":5})"},
        {Try<ReqRTMPManagerRemove>, "RTMPManager.remove", push, fine},
        {Try<ReqRTMPManagerStart>, "RTMPManager.start", push, R"({"ErrCode":5})", R"({"ErrCode":0})"},
        {Try<ReqRTMPManagerStop>, "RTMPManager.stop", push, R"({"ErrCode":"2"})", R"({"ErrCode":0})"},
        {Try<ReqRTMPManagerPause>, "RTMPManager.pause", push, fine},
        {Try<ReqRTMPManagerResume>, "RTMPManager.resume", push, fine},
        {Try<ReqRTMPManagerSetSpeed>, "RTMPManager.setSpeed", R"({"PushId":5,"Speed":0.5})", fine},
        {Try<ReqRTMPManagerGetPushInfos>, "RTMPManager.getPushInfos", "null",
         R"({"PushInfos":[{"PushId":5,"Type":1,"Status":5}]})",
         R"({"PushInfos":[{"PushId":5,"Type":1,"Status":null}]})"},
    });
    CAttachRTMPManagerAttachStatusProc attach;
    attach.in.nPushId = 5;
    EXPECT_EQ(Sent(attach), R"(RTMPManager.attachStatus { "PushId" : 5 })");
    EXPECT_EQ(Receive(attach, R"({"result":true,"params":{"SID":7,"ErrCode":2}})"), 0);
    EXPECT_EQ(attach.answer.nErrCode, 2);
    EXPECT_EQ(attach.GetSID(), 7u);
    EXPECT_EQ(
        Receive(attach, R"({"method":"client.notifyRTMPStatus","params":{"SID":8,"Info":{"PushId":5,"Status":4}}})"),
        0);
    EXPECT_EQ(attach.out.nPushId, 5u);
    EXPECT_EQ(attach.out.nStatus, 4);
    EXPECT_TRUE(attach.answer.nSID == 7 && attach.out.nSID == 8 && attach.GetSID() == 8);
}
