/*
 * Checks how requests are written as packets and how packets are judged and read back. Templates
 * such as Request, Attach and Instance take the method name, the records and the rules for answers
 * as arguments; other requests here are classes of their own. TextOf gives the packet that a
 * request would send, and Receive hands it one and returns its status, after which the test looks
 * at out, the object, the SID or the state. SetRequestInfo has to come before the text is taken,
 * and a subscription needs its answer before its notifications.
 */
#include "ktprotocolstack/base/Request.h"

#include <gtest/gtest.h>

#include "ktprotocolstack/base/CRequest.h"
#include "ktprotocolstack/base/EncryptedRequest.h"
#include "ktprotocolstack/base/VideoOutWindows.h"
#include "tests/Exchange.h"
#include "tests/Json/Parse.h"

using namespace kt;

namespace {

struct ArmParam
{
    // Not named in Fields, so it doesn't travel. The request sets it in out to the size of the
    // record, 8 here.
    uint32_t dwSize;
    int32_t nArea;
};
// One list of names serves both directions: the Io decides whether the area is read or written.
void Fields(Io& io, ArmParam& param)
{
    io("area", param.nArea);
}

using CReqSetArm = Request<"AlarmRegion.setArmMode", ArmParam, ArmParam>;
using CReqArmInstance = Instance<"AlarmRegion.factory.instance">;
using CReqArmAttach = Attach<"AlarmRegion.attach", "client.notifyArm", ArmParam, None, From<"Config">>;
using CReqArmDetach = Detach<"AlarmRegion.detach">;

// Keeps what it is notified of.
class CReqArmWatch : public CRequest
{
public:
    char* Serialize(int* outLen) override
    {
        // Nothing is put into the root, so ParamsOptional leaves "params" out of the packet, while
        // ObjectAlways keeps "object" in it.
        Value root;
        return WriteRequest(root, "AlarmRegion.watch", outLen, ObjectAlways | ParamsOptional);
    }
    int OnPacket(const char*, int) override
    {
        // The item holds its record without knowing the type. A string of 1000 characters has heap
        // memory of its own, so freeing the record without running the string's destructor would
        // leak.
        ResultItem item{290, MakeAnyRecord<std::string>(), sizeof(std::string)};
        static_cast<std::string*>(item.record.get())->assign(1000, 'x');
        // The item is moved, so from here the request owns the record until the results are taken
        // or the request ends.
        AddResult(std::move(item));
        notifyFlag = 1;
        return 0;
    }
};

}  // namespace

TEST(CatalogueRequest, WritesItsEnvelope)
{
    CReqSetArm arm;
    arm.in.nArea = 3;
    // The three numbers are session, id and object. An object of 0 is left out of the packet by
    // default.
    arm.SetRequestInfo(RequestInfo{7, 8, 0});
    EXPECT_EQ(
        TextOf(arm),
        "{ \"id\" : 8, \"method\" : \"AlarmRegion.setArmMode\", \"params\" : { \"area\" : 3 }, \"session\" : 7 }\n");
    // Without SetRequestInfo the id and session are 0, and a request without parameters sends null
    // for them.
    CReqArmInstance instance;
    instance.SetTarget("panel");
    EXPECT_EQ(TextOf(instance),
              "{ \"id\" : 0, \"method\" : \"AlarmRegion.factory.instance\", \"params\" : null, \"session\" : 0, "
              "\"target\" : \"panel\" }\n");
}

TEST(CatalogueRequest, ReadsAnswers)
{
    CReqSetArm arm;
    EXPECT_EQ(Receive(arm, "{\"result\":true,\"params\":{\"area\":4}}"), 0);
    EXPECT_EQ(arm.out.nArea, 4);
    EXPECT_EQ(arm.out.dwSize, sizeof(ArmParam));
    // A refusal turns the device's error code into one of the library's own and doesn't touch out:
    // the area stays 4, not 5.
    EXPECT_EQ(Receive(arm, "{\"result\":false,\"params\":{\"area\":5},\"error\":{\"code\":285409281}}"),
              QX_ERROR_PARAMETER);
    EXPECT_EQ(arm.out.nArea, 4);
    EXPECT_EQ(Receive(arm, "{}"), QX_ERROR_ANSWER);
    EXPECT_EQ(Receive(arm, "no JSON"), QX_ERROR_ANSWER);
    EXPECT_EQ(arm.Deserialize(nullptr, 0), QX_ERROR_ANSWER);
    // The buffer goes on after the packet, as when several arrive together. Only the length given
    // may end the reading; the rest would spoil the JSON.
    const std::string packet = R"({"result":true,"params":{"area":6}})", buffer = packet + "4} of another";
    EXPECT_EQ(arm.Deserialize(buffer.c_str(), int(packet.size())), 0);
    // A length of 0 means that the text runs up to its terminator.
    EXPECT_EQ(arm.Deserialize(packet.c_str(), 0), 0);
    EXPECT_EQ(arm.out.nArea, 6);

    CReqArmInstance instance;
    // The number in "result" is the handle of the instance, and later packets of this request
    // carry it as "object".
    EXPECT_EQ(Receive(instance, "{\"result\":12345}"), 0);
    EXPECT_EQ(instance.GetObject(), 12345u);
    EXPECT_NE(TextOf(instance).find("\"object\" : 12345"), std::string::npos);
    // A device may answer true instead of a number; that counts as object 1.
    EXPECT_EQ(Receive(instance, R"({"result":true})"), 0);
    EXPECT_EQ(instance.GetObject(), 1u);
    // Zero, negative numbers, null and quoted numbers are no handles. They fail and also set the
    // object back to 0, so the 1 from the answer before is not used again.
    for (const char* const none : {"0", "-5", "null", R"("17")"}) {
        EXPECT_EQ(Receive(instance, std::string(R"({"result":)") + none + "}"), QX_ERROR_ANSWER) << none;
        EXPECT_EQ(instance.GetObject(), 0u) << none;
    }
}

TEST(CatalogueRequest, JudgesAnswers)
{
    constexpr const char* kAnswers[] = {R"({"result":true,"params":{"area":4}})",
                                        R"({"result":false,"params":{"area":4}})", R"({"result":true})",
                                        R"({"result":5,"params":{}})", R"({"params":{"area":4}})"};
    const auto taken = [&](auto&& request) {  // 1 for each answer that is a good one, or only refused
        std::string all;
        for (const char* answer : kAnswers) {
            // Cleared before each answer, so that a 4 found afterwards was read from this one and
            // not left by the last.
            request.out.nArea = 0;
            const bool good = Receive(request, answer) == 0;
            all += good                     ? (request.out.nArea == 4 ? "read " : "good ")
                   : request.out.nArea == 4 ? "refused,read "
                                            : "bad ";
        }
        return all;
    };
    // By default any result but false is good, even 5, and a missing one is bad.
    EXPECT_EQ(taken(Request<"a.b", None, ArmParam>()), "read bad good good bad ");
    // Params also demands that "params" be there, which the third answer lacks.
    EXPECT_EQ(taken(Request<"a.b", None, ArmParam, Answer::Params>()), "read bad bad good bad ");
    // Always reads the parameters even of a refusal, and lets a missing result pass.
    EXPECT_EQ(taken(Request<"a.b", None, ArmParam, Answer::Always>()), "read refused,read good good read ");
    // Boolean takes only true or false for a result, so 5 is bad. A false one is still read.
    EXPECT_EQ(taken(Request<"a.b", None, ArmParam, Answer::Boolean>()), "read refused,read good bad bad ");
    // Details differs from Always in the last answer alone: its parameters are read, but without a
    // result it is refused.
    EXPECT_EQ(taken(Request<"a.b", None, ArmParam, Answer::Details>()), "read refused,read good good refused,read ");
    CReqArmInstance refused;
    // The error code is used even when "result" is missing altogether.
    EXPECT_EQ(Receive(refused, R"({"error":{"code":285409281}})"), QX_ERROR_PARAMETER);
}

TEST(CatalogueRequest, SubscriptionTakesItsAnswerThenNotifications)
{
    CReqArmAttach attach;
    attach.SetRequestInfo(RequestInfo{7, 8, 9});
    // By default "proc" is the id of the request.
    EXPECT_NE(TextOf(attach).find("\"params\" : { \"proc\" : 8 }"), std::string::npos);
    EXPECT_EQ(Receive(attach, "{\"result\":true,\"params\":{\"SID\":77}}"), 0);
    EXPECT_EQ(attach.GetSID(), 77u);
    EXPECT_FALSE(attach.IsNotified());
    // The packet is known as a notification by its method, and From<"Config"> takes the record
    // from that member of the parameters.
    EXPECT_EQ(Receive(attach, "{\"method\":\"client.notifyArm\",\"params\":{\"Config\":{\"area\":2}}}"), 0);
    EXPECT_TRUE(attach.IsNotified());
    EXPECT_EQ(attach.out.nArea, 2);
    EXPECT_EQ(Receive(attach, "{\"method\":\"client.notifyOther\",\"params\":{}}"), QX_ERROR_ANSWER);

    Attach<"a.attach", "b", ArmParam, None, Proc::IdXorSession> mixed;
    mixed.SetRequestInfo(RequestInfo{7, 8, 9});
    // 7 xor 8 is 15, as the two share no bits.
    EXPECT_EQ(Sent(mixed), "a.attach { \"proc\" : 15 }");
    Attach<"a.attach", "b", ArmParam, None, Proc::None> bare;
    EXPECT_EQ(Sent(bare), "a.attach null");

    CReqArmDetach detach;
    // The SID from the answer to the subscription is what ends it, so it must be copied before
    // detaching.
    detach.in.SID = attach.GetSID();
    EXPECT_NE(TextOf(detach).find("\"params\" : { \"SID\" : 77 }"), std::string::npos);
}

TEST(CatalogueRequest, TakesNoRefusalForSuccessAndNoNumberForAnInstance)
{
    CReqArmDetach detach;
    detach.SetRequestInfo(RequestInfo{7, 8, 9});
    // A result of 0 counts as a refusal, just as false does.
    EXPECT_EQ(Receive(detach, R"({"result":0,"error":{"code":285409281}})"), QX_ERROR_PARAMETER);
    EXPECT_EQ(Receive(detach, R"({"result":1})"), 0);
    // The result was 1, but only success is taken from it: the object stays the 9 of
    // SetRequestInfo. IREQ below does take the number as its object.
    EXPECT_EQ(detach.GetObject(), 9u);
    IREQ plain("a.b");
    EXPECT_EQ(Receive(plain, R"({"result":12345})"), 0);
    EXPECT_EQ(plain.GetObject(), 12345u);
    // PlainRefusal doesn't look at the error code, so the refusal is QX_ERROR_ANSWER and not
    // QX_ERROR_PARAMETER.
    Detach<"a.b", Answer::Result, PlainRefusal> terse;
    EXPECT_EQ(Receive(terse, R"({"result":false,"error":{"code":285409281}})"), QX_ERROR_ANSWER);
}

namespace {
struct Zone
{
    // One MiB for each zone, so that a handful of them uses up the allowance set below.
    char szName[1 << 20];
};
void Fields(Io& io, Zone& zone)
{
    io("name", zone.szName);
}
struct Areas
{
    int32_t nCount, nLast;
    std::vector<std::vector<Zone>> zones;
};
// Returns false when the count is missing. By then the other members have been read, so the
// request must decide what becomes of a record that is half good.
bool Fields(Io& io, Areas& areas)
{
    io.IfPresent("last", areas.nLast)("zones", areas.zones);
    return io.Needs("count", areas.nCount);
}
}  // namespace

TEST(CatalogueRequest, ReadsAPacketWholeOrNotAtAll)
{
    const auto told = [](auto&& request) {  // "last" after each answer
        std::string all;
        for (const char* params : {R"({"count":1,"last":4})", R"({"last":5})", R"({"count":1})"}) {
            Receive(request, std::string(R"({"result":true,"params":)") + params + "}");
            all += std::to_string(request.out.nLast);
        }
        return all;
    };
    // The digits are "last" after a good, a bad and a good packet. By default the bad one leaves
    // the 4, and the third starts from a fresh record and so gives 0.
    EXPECT_EQ(told(Request<"a.b", None, Areas>()), "440");
    // ReadsBad lets the 5 of the failed packet through.
    EXPECT_EQ(told(Request<"a.b", None, Areas, Answer::Result, ReadsBad>()), "450");
    // ClearsOut empties the record on failure, so the 4 is lost.
    EXPECT_EQ(told(Request<"a.b", None, Areas, Answer::Result, ClearsOut>()), "400");
    Request<"a.b", None, Member<"n", int32_t>, Answer::Result, KeepsOut> keeps;
    Receive(keeps, R"({"result":true,"params":{"n":3}})");
    // An answer without parameters doesn't reset the 3 under KeepsOut.
    Receive(keeps, R"({"result":true})");
    EXPECT_EQ(keeps.out.value, 3);
}

TEST(CatalogueRequest, NestedListsShareOneAllowance)
{
    Request<"a.b", None, Areas, Answer::Result, MemoryError> request;
    // Five MiB. Two lists of two zones take 4 MiB and fit; three lists need 6 MiB and fail, though
    // no single list is large.
    Allowance::SetSize(5 << 20);
    // Done twice, as the allowance must begin anew with each packet: together the two would take 8
    // MiB.
    for (int i = 0; i < 2; ++i)
        EXPECT_EQ(Receive(request, R"({"result":true,"params":{"count":1,"zones":[[0,0],[0,0]]}})"), 0);
    EXPECT_EQ(Receive(request, R"({"result":true,"params":{"count":2,"zones":[[0,0],[0,0],[0,0]]}})"), QX_ERROR_MEMORY);
    // The size is shared by the whole program, so it is put back for the tests that follow.
    Allowance::SetSize(Allowance::kUsual);
    // The packet that ran out of memory left the record of the last good one.
    EXPECT_EQ(request.out.nCount, 1);
    EXPECT_EQ(request.out.zones.size(), 2u);
}

TEST(CatalogueRequest, SubscriptionsDifferByTheirWays)
{
    // All six go to the same request in turn, so its SID and state carry over from one packet to
    // the next.
    constexpr const char* kPackets[] = {
        R"({"result":false,"params":{"SID":3}})",        R"({"params":{"SID":4}})",
        R"({"result":true,"params":{"SID":-5}})",        R"({"result":true,"params":{"SID":7}})",
        R"({"method":"n","params":{"SID":8,"area":1}})", R"({"method":"N"})"};
    const auto told = [&](auto&& attach) {  // after each packet: good or bad, the SID, the state
        std::string all;
        for (const char* packet : kPackets) {
            all += Receive(attach, packet) == 0 ? "+" : "!";
            all += std::to_string(attach.GetSID()) + "/" + std::to_string(attach.GetResultState()) + " ";
        }
        return all;
    };
    // Here the state is 1 after a good answer and 2 after a notification. The SID of a refusal is
    // not taken, -5 gives 0, the 8 in the notification doesn't replace the 7, and "N" is not "n".
    EXPECT_EQ(told(Attach<"a", "n", ArmParam>()), "!0/0 !0/0 +0/1 +7/1 +7/2 !7/2 ");
    // AnyAnswer accepts a packet without a result, SignedSid keeps -5, and ComparesSid refuses the
    // notification because its 8 is not the 7 held.
    EXPECT_EQ(told(Attach<"a", "n", ArmParam, None, AnyAnswer, SignedSid, ComparesSid>()),
              "!0/0 +4/0 +-5/1 +7/1 !7/1 !7/1 ");
    // The SID 3 is taken although the answer is refused, and later the 8 of the notification
    // replaces the 7. "N" passes for "n", and the state turns to 1 only with the first
    // notification.
    EXPECT_EQ(told(Attach<"a", "n", ArmParam, None, SidOfRefusal, TakesSid, NoCaseMethod, NotifyFlag>()),
              "!3/0 !3/0 +3/0 +7/0 +8/1 +8/1 ");
    // No method name is given; the last packet is still refused, as it has no area.
    EXPECT_EQ(told(Attach<"a", "", ArmParam, None, Needs<"area">>()), "!0/0 !0/0 +0/1 +7/1 +7/2 !7/2 ");
    EXPECT_EQ(told(Notification<"n", ArmParam, IgnoresOthers>()), "!0/0 +0/0 +0/1 +0/1 +0/2 +0/2 ");
}

TEST(CatalogueRequest, WritesOtherEnvelopes)
{
    const auto sent = [](auto&& request) {
        request.SetRequestInfo(RequestInfo{1, 2, 0});
        return TextOf(request);
    };
    // ObjectAlways sends the object even when it is 0; the second form drops both "object" and
    // "params".
    EXPECT_EQ(sent(Request<"a.b", None, None, Answer::Any, ObjectAlways>()),
              "{ \"id\" : 2, \"method\" : \"a.b\", \"object\" : 0, \"params\" : null, \"session\" : 1 }\n");
    EXPECT_EQ(sent(Request<"a.b", None, None, Answer::Any, ObjectNever | ParamsOptional>()),
              "{ \"id\" : 2, \"method\" : \"a.b\", \"session\" : 1 }\n");
}

TEST(CatalogueRequest, ItemsReleaseTheirRecords)  // the leak check tells
{
    CReqArmWatch watch;
    watch.SetRequestInfo(RequestInfo{1, 2, 3});
    EXPECT_EQ(TextOf(watch), "{ \"id\" : 2, \"method\" : \"AlarmRegion.watch\", \"object\" : 3, \"session\" : 1 }\n");
    EXPECT_EQ(watch.GetResultState(), -1);
    for (int i = 0; i < 3; ++i) Receive(watch, "");
    // Taking the results empties the list, so the second call finds none.
    EXPECT_EQ(watch.TakeResults().size(), 3u);
    EXPECT_TRUE(watch.TakeResults().empty());
    // This item is not taken, so the request itself has to free it at the end.
    Receive(watch, "");
    EXPECT_EQ(watch.GetResultState(), 1);
}

TEST(CatalogueRequest, EncryptsParameters)
{
    const RequestInfo info{7, 8, 9};
    // The inner request is handed over by address, and answers end up in its out, so it must
    // outlive the wrapper.
    const auto make = [&](CReqSetArm& inner, const char* key) {
        auto request = std::make_unique<CJsonParamsEncryptREQ>("AlarmRegion.setArmMode");
        request->SetEncryptInfo(&info, &inner, "1", "1", 1, CipherTypeAes, key, "sealed");
        return request;
    };
    CReqSetArm inner, other;
    inner.in.nArea = 3;
    inner.SetRequestInfo(info);
    // Both keys have 16 characters, a length that AES takes; the second serves to show what a
    // wrong key does.
    const auto request = make(inner, "0123456789abcdef"), stranger = make(other, "another key 4567");

    Value root = Parse(TextOf(*request));
    EXPECT_EQ(root["params"]["salt"].asString(), "sealed");
    // The envelope stays readable; only the parameters are encrypted.
    EXPECT_EQ(root["session"].asInt(), 7);
    EXPECT_FALSE(root["params"].isMember("area"));
    std::string plain;
    const std::string text = root.toCompactString();
    EXPECT_EQ(request->DecryptContent(text.c_str(), int(text.size()), &plain), 0);
    EXPECT_EQ(Parse(plain.c_str())["area"].asInt(), 3);

    // Adding a result turns the packet sent into an answer with the same encrypted parameters, so
    // decrypting it must bring the 3 from in to out.
    root["result"] = true;
    EXPECT_EQ(Receive(*request, root.toCompactString()), 0);
    EXPECT_EQ(inner.out.nArea, 3);
    EXPECT_EQ(Receive(*stranger, root.toCompactString()), QX_ERROR_DECRYPT);
    // Parameters that come unencrypted are read as they are.
    EXPECT_EQ(Receive(*request, "{\"result\":true,\"params\":{\"area\":5}}"), 0);
    EXPECT_EQ(inner.out.nArea, 5);
    EXPECT_EQ(Receive(*request, "{\"result\":5}"), QX_ERROR_PARSE);

    CReqArmInstance bare;
    CJsonParamsEncryptREQ unsealed("x");
    // Before SetEncryptInfo there is nothing to wrap, and the text is empty.
    EXPECT_EQ(TextOf(unsealed), "");
    unsealed.SetEncryptInfo(&info, &bare, "1", "1", 1, CipherTypeAes, "0123456789abcdef", "sealed");
    // An inner request without parameters goes out unchanged, as there is nothing to encrypt.
    EXPECT_EQ(TextOf(unsealed), TextOf(bare));
    // A key of 10 characters is no AES key; no text is written, rather than an unencrypted one.
    EXPECT_EQ(TextOf(*make(inner, "no AES key")), "");

    int length = 0;
    Value byHand;
    byHand["params"]["a"] = 1;
    // The caller owns the buffer. The length given is 33 more than that of the text, so the two
    // can't be used for each other.
    const std::unique_ptr<char[]> padded(unsealed.SerializeEncrypted(&length, byHand));
    EXPECT_EQ(length, int(strlen(padded.get())) + 33);
}

TEST(CatalogueRequest, ReadsWindowsOfVideoOutputs)
{
    CA4VideoOutWindows request;
    request.SetChannel(12);
    EXPECT_EQ(TextOf(request), "Channel:12\r\n\r\n");
    const std::string window = "BackboardNum:1\r\nScreenNum:2\r\nWindows:4\r\n";
    EXPECT_EQ(Receive(request, "VideoOutNum:2\r\n" + window + window), 0);
    ASSERT_EQ(request.GetWindows().size(), 2u);
    EXPECT_EQ(request.GetWindows()[1].nWindows, 4);
    // Two outputs are announced but only one follows. The packet fails, and the windows of the
    // packet before are dropped too.
    EXPECT_EQ(Receive(request, "VideoOutNum:2\r\n" + window), QX_ERROR_ANSWER);
    EXPECT_TRUE(request.GetWindows().empty());
    // No outputs is a good answer, while a missing count is not.
    EXPECT_EQ(Receive(request, "VideoOutNum:0\r\n"), 0);
    EXPECT_EQ(Receive(request, window), QX_ERROR_ANSWER);
}
