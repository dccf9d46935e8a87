#include "QXProtocolStack/AtmTradeType.h"

#include "tests/QXProtocolStack/Exchange.h"

using namespace QX_QORLIX;

TEST(AtmTradeType, Copies)
{
    const auto from = MakeRecord<QX_ATMTradeTypeList>(), to = MakeRecord<QX_ATMTradeTypeList>();
    from->nTradeTypeNum = 2;
    from->stuTradeTypes[0] = {68, "Query"};
    from->stuTradeTypes[1] = {64, "Withdraw"};
    for (auto& type : to->stuTradeTypes) type.dwSize = sizeof(type);
    to->dwSize = 8;
    CopyATMTradeTypeList(from.get(), to.get());
    EXPECT_EQ(to->nTradeTypeNum, 2);
    EXPECT_STREQ(to->stuTradeTypes[0].szName, "");
    to->dwSize = sizeof(*to);
    CopyATMTradeTypeList(from.get(), to.get());
    EXPECT_STREQ(to->stuTradeTypes[0].szName, "Query");
    EXPECT_STREQ(to->stuTradeTypes[1].szName, "");
}

TEST(AtmTradeType, RequestAndHolder)
{
    CReqATMTradeType request;
    EXPECT_EQ(Sent(request), "");
    EXPECT_EQ(Receive(request, R"({"result":false})"), QX_ERROR_ANSWER);

    struct Watched : CReqATMTradeType
    {
        explicit Watched(bool* gone) : gone(gone) {}
        ~Watched() override { *gone = true; }
        bool* gone;
    };
    for (const bool owns : {true, false}) {
        bool gone = false;
        auto* held = new Watched(&gone);
        {
            COperation operation(owns);
            operation.pRequest = held;
        }
        EXPECT_EQ(gone, owns);
        if (!owns) delete held;
    }
}
