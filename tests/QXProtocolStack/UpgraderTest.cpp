#include "QXProtocolStack/Upgrader.h"

#include "tests/Echo.h"
#include "tests/QXProtocolStack/Exchange.h"

using namespace QX_QORLIX;

TEST(Upgrader, SendsAFileInPieces)
{
    ExpectPlain<CReqUpgradeInstance>("upgrader.factory.instance");
    ExpectPlain<CReqUpgradeDestroy>("upgrader.destroy");
    ExpectPlain<CReqUpgradePrepare>("upgrader.prepare");
    ExpectPlain<CReqUpgradeExecute>("upgrader.execute");
    ExpectPlain<CReqUpgradeCancel>("upgrader.cancel");
    CReqUpgradeAppenData piece;
    piece.in = {1000, 70000};
    EXPECT_EQ(Sent(piece), R"(upgrader.appendData { "length" : 1000, "totalLength" : 70000 })");
    EXPECT_EQ(Receive(piece, R"({"result":false})"), -1);
}

TEST(Upgrader, TellsItsState)
{
    EXPECT_TRUE(Echo::Of<QX_UpgradeProgressInfo>());
    const std::string good = R"({"result":true,"params":{"State":"Succeeded","Progress":100,"File":"a.bin"}})";
    ExpectSturdy<CReqUpgradeState>(good);
    CReqUpgradeState state;
    EXPECT_EQ(Receive(state, good), 0);
    EXPECT_EQ(state.out.emState, QX_UPGRADE_SUCCEEDED);
    EXPECT_EQ(state.out.nPercent, 100);
    EXPECT_STREQ(state.out.szFileName, "a.bin");
    EXPECT_EQ(Receive(state, R"({"result":true,"params":{"State":"succeeded"}})"), 0);
    EXPECT_EQ(state.out.emState, QX_UPGRADE_PREPARING);
}
