#include "QXProtocolStack/Request.h"

#include <gtest/gtest.h>

#include "tests/QXProtocolStack/Exchange.h"

using namespace QX_QORLIX;

namespace {

struct Slots
{
    int32_t nInputs;
};
void Fields(Io& io, Slots& slots)
{
    io("inputs", slots.nInputs);
}

}  // namespace

TEST(Request, CarriesItsEnvelopeAndParameters)
{
    Request<"alarm.setSlots", Slots> request;
    request.in.nInputs = -2;
    RequestInfo info{7, 8, 0};
    request.SetRequestInfo(&info);
    EXPECT_EQ(TextOf(request),
              "{ \"id\" : 8, \"method\" : \"alarm.setSlots\", \"params\" : { \"inputs\" : -2 }, \"session\" : 7 }\n");
    info.object = 5;
    request.SetRequestInfo(&info);
    EXPECT_NE(TextOf(request).find("\"object\" : 5"), std::string::npos);
    Request<"alarm.stop", NullParams> stop;
    EXPECT_EQ(Sent(stop), "alarm.stop null");
    JsonReqRes plain("");
    EXPECT_EQ(TextOf(plain), "{ \"id\" : 0, \"method\" : \"\", \"params\" : null, \"session\" : 0 }\n");
}

TEST(Request, ReadsAnswers)
{
    Request<"alarm.getSlots", None, Slots> request;
    EXPECT_EQ(Receive(request, "{\"result\":1,\"params\":{\"inputs\":3}}"), 0);
    EXPECT_EQ(request.out.nInputs, 3);
    EXPECT_EQ(Receive(request, "{\"result\":false,\"params\":{\"inputs\":4}}"), -1);
    EXPECT_EQ(request.out.nInputs, 0);
    EXPECT_EQ(Receive(request, ""), QX_ERROR_ANSWER);

    Instance<"alarm.factory.instance"> instance;
    EXPECT_EQ(Receive(instance, "{\"result\":12}"), 0);
    EXPECT_EQ(instance.GetObject(), 12u);
    EXPECT_EQ(Receive(instance, "{\"result\":false}"), -1);

    JsonReqRes plain("any.method");
    EXPECT_EQ(Receive(plain, "{\"result\":false,\"error\":{\"code\":285409281}}"), QX_ERROR_ANSWER);
    EXPECT_EQ(plain.GetErrorCode(), QX_ERROR_PARAMETER);
}

TEST(Request, RecordsOfOneMember)
{
    Request<"log.find", Member<"name", std::string>, Member<"items", std::vector<Slots>>> request;
    request.in.value = "a";
    EXPECT_EQ(Sent(request), "log.find { \"name\" : \"a\" }");
    EXPECT_EQ(Receive(request, R"({"result":true,"params":{"items":[{"inputs":3},null,{"inputs":4}]}})"), 0);
    ASSERT_EQ(request.out.value.size(), 3u);
    EXPECT_EQ(request.out.value[1].nInputs, 0);
    EXPECT_EQ(request.out.value[2].nInputs, 4);
    EXPECT_EQ(Receive(request, R"({"result":true,"params":{"items":{"inputs":3}}})"), 0);
    EXPECT_TRUE(request.out.value.empty());
    ExpectSturdy<Request<"a.b", None, Member<"items", std::vector<Slots>>>>(
        R"({"result":true,"params":{"items":[{"inputs":3}]}})");
}

TEST(Request, TellsOnlyWhatTheLastAnswerSaid)
{
    Request<"a.list", None, Member<"names", TextList>> request;
    for (const char* next : {R"({"result":true})", R"({"result":false})"}) {
        ASSERT_EQ(Receive(request, R"({"result":true,"params":{"names":["a"]}})"), 0);
        ASSERT_EQ(request.out.value.size(), 1u);
        Receive(request, next);
        EXPECT_TRUE(request.out.value.empty()) << next;
    }
}

TEST(Request, RefusesAnAnswerBeyondTheAllowance)
{
    Request<"a.list", None, Member<"names", TextList>> request;
    Allowance::SetSize(2 * sizeof(std::string));
    EXPECT_EQ(Receive(request, R"({"result":true,"params":{"names":["a","b","c"]}})"), QX_ERROR_MEMORY);
    Allowance::SetSize(Allowance::kUsual);
}
