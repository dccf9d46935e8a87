#include "ktprotocolstack/system/RPCTest.h"

#include "tests/Exchange.h"
#include "tests/Json/Parse.h"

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

TEST(RPCTest, TransmitsCommands)
{
    int32_t numbers[] = {7, 8, 9, 0};
    CReqTransmitCmd command;
    EXPECT_EQ(TextOf(command), "");
    command.in = {0, 1, 2, 5, 3, numbers};
    EXPECT_EQ(Parse(TextOf(command))["params"], Parse(R"({"channel":1,"hannel":2,"reply":true,"message":[7,8,9]})"));
    const char* const answer = R"({"result":true,"params":{"channel":3,"message":[1,2,3]}})";
    EXPECT_EQ(Receive(command, answer), QX_ERROR_ANSWER);
    command.out.pnMessage = numbers;
    command.out.nMaxMessageNum = 2;
    EXPECT_EQ(Receive(command, answer), 0);
    EXPECT_EQ(command.out.nRetMessageNum, 2);
    EXPECT_EQ(numbers[2], 9);
}
