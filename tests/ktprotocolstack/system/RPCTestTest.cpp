#include "ktprotocolstack/system/RPCTest.h"

#include "tests/Exchange.h"

using namespace kt::system;

TEST(RPCTest, ReadsTheKindOfTheUSBPort)
{
    const struct
    {
        const char* answer;
        int status, kind;
    } kAnswers[] = {
        {R"({"result":true,"params":{"protocol":1}})", 0, 2},   {R"({"result":true,"params":{"protocol":0}})", 0, 1},
        {R"({"result":true,"params":{"protocol":"1"}})", 0, 1}, {R"({"result":true,"params":{"protocol":7}})", 0, 0},
        {R"({"result":true,"params":{}})", QX_ERROR_ANSWER, 0}, {R"({"result":true})", QX_ERROR_ANSWER, 0},
        {R"({"params":{"protocol":1}})", QX_ERROR_ANSWER, 0},
    };
    for (const auto& [answer, status, kind] : kAnswers) {
        CReqRPCTestGetUSBInfo request;
        EXPECT_EQ(Sent(request), "RPCTest.getUSBInfo null");
        EXPECT_EQ(Receive(request, answer), status) << answer;
        EXPECT_EQ(request.out.protocolKind, kind) << answer;
    }
}
