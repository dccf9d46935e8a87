#include "QXProtocolStack/SelfTest.h"

#include "tests/QXProtocolStack/Exchange.h"

using namespace QX_QORLIX;

TEST(SelfTest, TellsTheResult)
{
    CReqAccessAppHelperDevSeflTest test;
    test.in.nSelfTestItem = 3;
    EXPECT_EQ(Sent(test), R"(AccessAppHelper.devSelfTest { "selfTestItem" : 3 })");
    const std::string good = R"({"result":true,"params":{"selfTestResult":4000000000}})";
    EXPECT_EQ(Receive(test, R"({"result":false,"params":{"selfTestResult":4}})"), QX_ERROR_ANSWER);
    EXPECT_EQ(test.out.nSelfTestResult, 0u);
    EXPECT_EQ(Receive(test, good), 0);
    EXPECT_EQ(test.out.nSelfTestResult, 4000000000u);
    EXPECT_EQ(Receive(test, R"({"result":true})", "binary"), 0);
    EXPECT_EQ(test.out.nSelfTestResult, 0u);
}
