#include "QXProtocolStack/CabinLed.h"

#include "tests/Echo.h"
#include "tests/QXProtocolStack/Exchange.h"

using namespace QX_QORLIX;

TEST(CabinLed, Requests)
{
    EXPECT_TRUE(Echo::Of<QX_CabinLedContentParam>());
    ExpectPlain<CReqControlAccessSyncCabinLedTime>("CabinLed.syncTime");
    const std::pair<int, const char*> actions[] = {{0, "null"},
                                                   {1, R"({ "action" : 0 })"},
                                                   {8, R"({ "action" : 7 })"},
                                                   {9, R"({ "action" : 255 })"},
                                                   {10, "null"}};
    for (const auto& [action, params] : actions) {
        CReqControlAccessCabinLedPlayControl play;
        play.in.emAction = action;
        EXPECT_EQ(Sent(play), std::string("CabinLed.playControl ") + params);
    }
    CReqControlAccessCabinLedModifyContent content;
    content.in = {0, 1, 2, 3, 4, 5, "Hello"};
    EXPECT_EQ(Sent(content), R"(CabinLed.modifyContent { "content" : { "Cmd" : 1, "Duration" : 5, "Effect" : 3, )"
                             R"("MsgId" : 2, "Speed" : 4, "Text" : "Hello" } })");
}
