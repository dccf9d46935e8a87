/*
 * Checks the requests that list a device's services and methods, bundle several calls into one, or
 * pass a call on to a device behind a channel. TextOf and Sent show what a request would send,
 * Receive hands it an answer and returns an error code, and decoded values are then read from its
 * out member. The two wrapping requests hand inner answers on to the request objects they were
 * given, so those objects are checked as well.
 */
#include "ktprotocolstack/system/System.h"

#include "tests/ktprotocolstack/Requests.h"

using namespace kt;
using namespace kt::system;

namespace {

using CReqPlain = Request<"a.b", None, Member<"n", int32_t>>;
using CReqMute = Request<"a.c", CascadeCallTarget>;

}  // namespace

namespace kt::system {

// Gives CReqMute parameters that cannot be written, so it has no text and a batch has to leave it
// out.
bool Fields(Io&, CascadeCallTarget&)  // refuses
{
    return false;
}

}  // namespace kt::system

TEST(System, ListsWhatADeviceOffers)
{
    using Names = std::vector<std::string>;
    CReqSystemListService services;
    // The same answer is read twice because the list has to be replaced, not extended: the result
    // is one "a", not two.
    for (int i = 0; i < 2; ++i) EXPECT_EQ(Receive(services, R"({"result":true,"params":{"service":["a"]}})"), 0);
    EXPECT_EQ(services.out.names, Names({"a"}));
    EXPECT_EQ(Sent(services), "system.listService null");

    CReqSystemListMethod methods, other("x.listMethod");
    EXPECT_EQ(Sent(methods), "system.listMethod null");
    EXPECT_EQ(Sent(other), "x.listMethod null");
    EXPECT_EQ(Receive(methods, R"({"result":true,"params":{"method":["a","b"]}})"), 0);
    EXPECT_EQ(methods.out.value, Names({"a", "b"}));
    EXPECT_NE(Receive(methods, R"({"result":false})"), 0);
    EXPECT_TRUE(methods.out.value.empty());
    EXPECT_EQ(Receive(other, R"({"result":true})"), 0);

    CReqSystemSupportTargetListMethod targets;
    EXPECT_EQ(Receive(targets, R"({"result":true,"params":{"list":["t"]}})"), 0);
    EXPECT_EQ(targets.out.names, Names({"t"}));
    EXPECT_EQ(Receive(targets, R"({"result":true})"), QX_ERROR_ANSWER);
    EXPECT_TRUE(targets.out.names.empty());
}

TEST(System, CallsSeveralMethodsAtOnce)
{
    CReqMulticall batch;
    CReqPlain first, third;
    CReqMute second;
    EXPECT_EQ(TextOf(batch), "");
    EXPECT_FALSE(batch.AddRequest(nullptr));
    EXPECT_FALSE(batch.AddRequest(&batch));
    for (IREQ* request : {static_cast<IREQ*>(&first), static_cast<IREQ*>(&second), static_cast<IREQ*>(&third)})
        EXPECT_TRUE(batch.AddRequest(request));
    batch.SetRequestInfo({1, 2, 0}, 5, nullptr);
    Value sent = Parse(TextOf(batch));
    EXPECT_EQ(sent["params"].size(), 2u);
    EXPECT_EQ(sent["params"][1u]["method"].asString(), "a.b");
    EXPECT_EQ(sent["channel"].asInt(), 5);
    batch.SetRequestInfo({1, 2, 0}, 5, std::string(70, 'x').c_str());
    EXPECT_EQ(Parse(TextOf(batch))["compositeID"].asString(), std::string(63, 'x'));

    const std::string good = R"({"result":true,"params":{"n":7}})";
    // Answers go to the requests that were really sent: the second one belongs to third, the spare
    // {} to nobody, and second gets QX_ERROR_ANSWER without using one up.
    EXPECT_EQ(Receive(batch, R"({"result":true,"params":[)" + good + R"(,{"result":false,"error":{"code":1}},{}]})"),
              0);
    EXPECT_EQ(first.out.value, 7);
    const std::vector<int>& results = batch.GetResults();
    ASSERT_EQ(results.size(), 3u);
    EXPECT_EQ(results[0], 0);
    EXPECT_EQ(results[1], QX_ERROR_ANSWER);
    EXPECT_EQ(results[2], Receive(third, R"({"result":false,"error":{"code":1}})"));
    EXPECT_EQ(Receive(batch, "{"), QX_ERROR_ANSWER);
    EXPECT_EQ(results[0], QX_ERROR_ANSWER);
    // The batch succeeds although nothing is inside; that first went unanswered shows only in its
    // own result.
    EXPECT_EQ(Receive(batch, R"({"result":true,"params":[]})"), 0);
    EXPECT_EQ(results[0], QX_ERROR_ANSWER);
    EXPECT_NE(Receive(batch, R"({"result":false})"), 0);
}

TEST(System, CallsTheDeviceBehindAChannel)
{
    CJsonParamsCascadeCallReq call;
    CReqPlain inner;
    CascadeCallTarget target{0, -1, 3};
    EXPECT_EQ(TextOf(call), "");
    call.SetRequestInfo({}, nullptr, "text", &target);
    EXPECT_EQ(Sent(call), R"(system.cascadeCall { "channel" : 3, "content" : "text" })");
    // The outer result is false, yet the call returns 0 once there is an inner request, because
    // the answer inside content is what counts. With no inner request to read it, the call gives
    // QX_ERROR_PARAMETER.
    const std::string answer = R"({"result":false,"params":{"content":"{\"result\":true,\"params\":{\"n\":4}}"}})";
    EXPECT_EQ(Receive(call, answer), QX_ERROR_PARAMETER);
    target.nType = 2;
    call.SetRequestInfo({}, &inner, "text", &target);
    EXPECT_EQ(Sent(call), R"(system.cascadeCall { "channel" : 3, "content" : "text", "type" : 2 })");
    EXPECT_EQ(Receive(call, answer), 0);
    EXPECT_EQ(inner.out.value, 4);
    for (const char* bad : {"{", R"({"result":5})", R"({"result":true,"params":{}})"})
        EXPECT_EQ(Receive(call, bad), QX_ERROR_PARSE);
}
