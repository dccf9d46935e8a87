#include "QXProtocolStack/Caps.h"

#include "tests/QXProtocolStack/Exchange.h"

using namespace QX_QORLIX;

TEST(Caps, SendsTheChannelWhereItIsWanted)
{
    const std::pair<const char*, const char*> cases[] = {
        {"RecordFinder.getCaps", "RecordFinder.getCaps"},
        {"alarm.getExAlarmBoxCaps", "alarm.getExAlarmBoxCaps { \"channel\" : 3 }"},
        {"alarm.getexalarmboxcaps", "alarm.getexalarmboxcaps"},
        {nullptr, ""}};
    for (const auto& [method, sent] : cases) {
        CReqGetCaps caps(method);
        caps.in.value = 3;
        EXPECT_EQ(Sent(caps), sent);
        EXPECT_EQ(Receive(caps, R"({"result":false})"), -1);
        EXPECT_EQ(Receive(caps, R"({"result":false})", ""), QX_ERROR_ANSWER);
    }
}
