/*
 * Holds intercom, talk-peer, phone and monitor messages against literal JSON, so that a changed
 * key, method or enum name shows up as a failure. A request row gives the class and method name,
 * then, where needed, the params expected on the wire and the answer fed back. Notifications run
 * the other way: text goes in through Receive and the out fields are examined. Records are also
 * exercised without a request, through Write and Read and through the Pack, Parse and Copy
 * functions.
 */
#include "ktprotocolstack/face/IntercomDevices.h"
#include "ktprotocolstack/face/VideoTalkManager.h"
#include "ktprotocolstack/face/VideoTalkPeer.h"
#include "ktprotocolstack/face/VideoTalkPhone.h"
#include "ktprotocolstack/face/ZRMManager.h"
#include "ktprotocolstack/face/ZRNMonitor.h"
#include "tests/Copies.h"
#include "tests/Echo.h"
#include "tests/ktprotocolstack/NamedCodecs.h"
#include "tests/ktprotocolstack/Requests.h"

using namespace kt;
using namespace kt::face;

namespace {

TEST(Intercom, Records)
{
    Echo::ExpectAll<TalkPeerInviteAckParam, TalkStateInfo, TalkPeerControlParam, TalkPeerDeviceStateInfo,
                    TalkManagerCapsInfo, IntercomNumberInfo, IntercomDisplayScreenInfo, IntercomDeviceAddParam,
                    IntercomDeviceUpdateParam, IntercomDeviceRemoveParam, IntercomDeviceFailResult,
                    IntercomDeviceQueryParam, IntercomDeviceQueryResult, IntercomNodeQueryParam,
                    IntercomNodeQueryResult, IntercomNodeSetParam, IntercomErrorResult, TalkPhoneCallStateInfo,
                    TalkPhoneCallStatus>();
}

TEST(Intercom, Requests)
{
    // A params column of "null" stands for a request sent without parameters; it has to be written
    // out when an answer column follows. The two peer instance requests share one method name but
    // not one type: the first sends Channel as the string "3", the second as the number 3. In
    // startMonitor the index is unsigned, so the largest 32-bit value appears as 4294967295, while
    // type keeps its sign as -1.
    ExpectRequests({
        {Try<CReqVTPeerInstance>, "VideoTalkPeer.factory.instance", R"({"Channel":"3"})"},
        {Try<CReqVideoTalkPeerInstance>, "VideoTalkPeer.factory.instance", R"({"Channel":3})"},
        {Try<CReqVTPeerDestroy>, "VideoTalkPeer.destroy"},
        {Try<CReqVideoTalkPeerInviteAck>, "VideoTalkPeer.inviteAck", R"({"Ack":"Busy"})"},
        {Try<CReqVideoTalkPeerStateAttach>, "VideoTalkPeer.attachState", "null", R"({"CallID":"5"})"},
        {Try<CReqVideoTalkPeerStateDetach>, "VideoTalkPeer.detachState", R"({"proc":0})"},
        {Try<CReqVideoTalkPeerRemoteTalkControl>, "VideoTalkPeer.remoteTalkControl",
         R"({"action":"Invite","callID":"5"})"},
        {Try<CVideoTalkPeerGetDeviceState>, "VideoTalkPeer.getDeviceState", R"({"callID":"5"})",
         R"({"info":{"Node":[{"State":"Online","ID":"7","IpAddr":"1.2.3.4","Port":80},{"State":""}]}})"},
        {Try<CReqVideoTalkManagerGetCaps>, "VideoTalkManager.getCaps", "null",
         R"({"caps":{"Support":true,"Protocol":["SIP",""],"SIP":{"Class":"ZRN",
             "SIPCascade":{"CascadeClientClass":{"All":true}}}}})"},
        {Try<CReqVTPDestroy>, "VideoTalkPhone.destroy"},
        {Try<CReqVTPCallState>, "VideoTalkPhone.getCallState", R"({"callID":"5"})", R"({"callState":"Connecting2"})"},
        {Try<CReqVTPDisconnect>, "VideoTalkPhone.disconnect", R"({"callID":"5"})"},
        {Try<CReqVTPCallStateAttach>, "VideoTalkPhone.attachCallState", R"({"proc":0})"},
        {Try<CReqVTPCallStateDetach>, "VideoTalkPhone.detachCallState", R"({"proc":0})"},
        {Try<CStartZRNMonitor>, "ZRNMonitor.startMonitor", R"({"index":4294967295,"type":-1})"},
        {Try<CStopZRNMonitor>, "ZRNMonitor.stopMonitor", R"({"index":1,"type":2})"},
        {Try<CReqTransferHospitalHostResult>, "ZRMManager.transferResult",
         R"({"DestHostCode":"b","ErrorInfo":"","Operator":1,"Result":true,"SrcHostCode":"a"})"},
    });
}

TEST(Intercom, FullFieldsWithoutTerminator)
{
    CReqVideoTalkPeerRemoteTalkControl control;
    // All 32 bytes are filled, which leaves no terminating zero. The writer has to stop at the
    // size of the array; a plain search for the terminator would run on into whatever lies behind
    // it.
    std::memset(control.in.szCallID, 'x', sizeof control.in.szCallID);
    EXPECT_EQ(Parse(TextOf(control))["params"]["callID"].asString(), std::string(32, 'x'));
}

TEST(Intercom, TalkStates)
{
    CReqVideoTalkPeerStateNotify notify;
    // Every call sends the same Numbers and Talkback and changes just the state name, so a
    // difference in the out fields comes from the state alone.
    const auto state = [&](const char* name) {
        return Receive(notify, std::string(R"({"method":"client.notifyTalkState","params":{"state":{"State":")") +
                                   name + R"(","Numbers":["1","2"],"Talkback":{"Audio":{"AudioPort":5},
                                   "Video":{"VideoPort":6},"MediaAddr":"1.2.3.4"}}}})");
    };
    EXPECT_EQ(state("Answer"), 0);
    EXPECT_EQ(notify.out.emState, TalkState("Answer"));
    EXPECT_EQ(notify.out.nVideoPort, 6);
    EXPECT_STREQ(notify.out.szNumbers[1], "2");
    // The second message goes into the same object. Port 6 and the address left by "Answer" must
    // be gone, and the Talkback block that arrives with "Ringing" must not be taken over either.
    EXPECT_EQ(state("Ringing"), 0);
    EXPECT_EQ(notify.out.nVideoPort, 0);
    EXPECT_STREQ(notify.out.szMediaAddr, "");
    // A call-state message is for the phone notification further down, and a talk-state message
    // without a state has nothing to read. Both must give a nonzero result.
    EXPECT_NE(Receive(notify, R"({"method":"client.notifyCallState","params":{"state":{}}})"), 0);
    EXPECT_NE(Receive(notify, R"({"method":"client.notifyTalkState","params":{}})"), 0);

    CReqVideoTalkPeerStateAttach attach;
    // The code sent by the device, 285409281, is not what the caller gets: a refused attach is
    // reported as QX_ERROR_ANSWER.
    EXPECT_EQ(Receive(attach, R"({"result":false,"error":{"code":285409281}})"), QX_ERROR_ANSWER);

    CReqVTPCallStateNotify call;
    EXPECT_EQ(Receive(call, R"({"method":"client.notifyCallState","params":{"state":{"State":"Idle"}}})"), 0);
    EXPECT_EQ(call.out.emCallState, TalkPhoneCallState("Idle"));
}

TEST(Intercom, Phones)
{
    // Value 2 has a name on the wire. Value 3 has none, and subClassID then reads as null.
    for (const auto& [line, name] : {std::pair{2, Value("Kelto2")}, {3, Value()}}) {
        CReqVTPInstance instance;
        instance.emSubClass = line;
        const Value sent = Parse(TextOf(instance));
        EXPECT_EQ(sent["subClassID"], name);
        EXPECT_TRUE(sent["params"].isNull());
    }
    CReqVTPDivertAck ack;
    // An untouched acknowledgement can be sent: emAck 0 becomes "OK" and the unset pointer becomes
    // a JSON null. Setting emAck to 1 turns the text into "Busy".
    EXPECT_EQ(Sent(ack), R"(VideoTalkPhone.divertAck { "Ack" : "OK", "CallID" : null })");
    ack.in.pszCallID = "5";
    ack.in.emAck = 1;
    EXPECT_EQ(Sent(ack), R"(VideoTalkPhone.divertAck { "Ack" : "Busy", "CallID" : "5" })");
}

TEST(Intercom, Lists)
{
    const auto add = std::make_unique<IntercomDeviceAddParam>();
    // The count is limited to the 128 entries that can be sent: 2 gives 2 and 200 gives 128. A
    // count of -1 also gives 128, so a negative number acts like one that is too large, not like
    // an empty list.
    for (const auto& [count, sent] : {std::pair{0, 0u}, {2, 2u}, {200, 128u}, {-1, 128u}}) {
        Value value;
        add->nCount = count;
        Write(value, *add);
        EXPECT_EQ(value["AddInfo"].size(), sent);
        // The device type is still zero here and is left out of the entry, not sent as an empty
        // name.
        EXPECT_FALSE(value["AddInfo"][0].isMember("DevType"));
    }
    IntercomDisplayScreenInfo info{};
    // Five numbers for Display are not taken over piecemeal: the first field stays 0 although the
    // list starts with 1. Six numbers for Screen fill three pairs, so the pair at index 2 ends
    // with 6.
    Read(Parse(R"({"Display":[1,2,3,4,5],"Screen":[1,2,3,4,5,6]})"), info);
    EXPECT_EQ(info.stuDisplay[0].nFirst, 0u);
    EXPECT_EQ(info.stuScreen[2].nSecond, 6u);
}

TEST(Intercom, Codecs)
{
    // Number and display records travel both ways and are held to one text for packing and
    // parsing. The device and node parameters are packed, and their results are parsed.
    ExpectPacksAmongOthers(PackIntercomNumberInfo, R"({"Type":"Sub","AppType":"Manager"})");
    ExpectParses(ParseIntercomNumberInfo, R"({"Type":"Sub","AppType":"Manager"})");
    ExpectPacksAmongOthers(PackIntercomDisplayScreen, R"({"Screen":[1,2,3,4,5,6]})");
    ExpectParses(ParseIntercomDisplayScreen, R"({"Screen":[1,2,3,4,5,6]})");
    ExpectPacksAmongOthers(PackIntercomDeviceAdd, R"({"AddInfo":[{"DevType":"ZRM"}]})");
    ExpectPacksAmongOthers(PackIntercomDeviceUpdate, R"({"UpdateInfo":[{"InfoDetail":{"AccessMode":"AutoReg"}}]})");
    ExpectPacksAmongOthers(PackIntercomDeviceRemove, R"({"Index":[{"ID":"5"}]})");
    ExpectPacksAmongOthers(PackIntercomDeviceQuery, R"({"Type":"ZRQ","Offset":2})");
    ExpectPacksAmongOthers(PackIntercomNodeQuery, R"({"Offset":2})");
    ExpectPacksAmongOthers(PackIntercomNodeSet, R"({"NodeInfo":[{"Name":"a"}],"NeedReset":true})");
    ExpectParses(ParseIntercomDeviceFail, R"({"FailCount":1,"FailCodes":[7]})");
    ExpectParses(ParseIntercomDeviceQuery, R"({"Info":[{"DevType":"ZRA"}],"IsCompleted":true})");
    ExpectParses(ParseIntercomNodeQuery, R"({"Nodes":[{"ID":"5"}]})");
    ExpectParses(ParseIntercomError, R"({"ErrorCode":-2})");
    ExpectPacksAmongOthers(PackTalkPhoneCallStatus, R"({"CallStatus":"noticeRefuse"})");
    ExpectParses(ParseTalkPhoneCallID, R"({"CallID":"5"})");
    ExpectCopies(CopyTalkPeerAttachStateInfo, CopyTalkPhoneCallStateParam, CopyTalkPhoneDisconnectParam,
                 CopyTalkPhoneDivertAckParam, CopyTalkPeerExtraRecord, CopyTalkPhoneExtraRecord);
    const TalkPhoneExtraRecord whole{.nValue = 1, .nFirst = 2, .nSecond = 3, .nThird = 4};
    // The destination claims a size of 24 bytes, as a caller built with a shorter record would.
    // The copy must stop there: nValue, nFirst and nSecond arrive, while nThird stays 0 because
    // writing it would go past the size the caller declared.
    TalkPhoneExtraRecord older{.dwSize = 24};
    CopyTalkPhoneExtraRecord(&whole, &older);
    EXPECT_TRUE(older.nValue == 1 && older.nFirst == 2 && older.nSecond == 3 && older.nThird == 0);
}

}  // namespace
