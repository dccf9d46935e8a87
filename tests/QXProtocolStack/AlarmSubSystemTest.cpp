#include "QXProtocolStack/AlarmSubSystem.h"

#include "tests/QXProtocolStack/Exchange.h"

using namespace QX_QORLIX;

TEST(AlarmSubSystem, SetsAndReadsTheState)
{
    CReqAlarmSubSystemInstance instance;
    EXPECT_EQ(Sent(instance), "alarmSubSystem.factory.instance { \"channel\" : 0 }");
    EXPECT_EQ(Receive(instance, R"({"result":0})"), -1);
    EXPECT_EQ(Receive(instance, R"({"result":12})"), 0);
    EXPECT_EQ(instance.GetObject(), 12u);

    CReqAlarmSubSystemSetActive set;
    EXPECT_EQ(Sent(set), "alarmSubSystem.setActive { \"active\" : false }");
    set.in.value = 2;
    EXPECT_EQ(Sent(set), "alarmSubSystem.setActive { \"active\" : true }");
    EXPECT_EQ(Receive(set, R"({"result":false})"), QX_ERROR_ANSWER);

    CReqAlarmSubSystemGetActiveStatus get;
    EXPECT_EQ(Sent(get), "alarmSubSystem.getActiveStatus");
    const struct
    {
        const char* answer;
        int status;
        bool active;
    } cases[] = {
        {R"({"result":true,"params":{}})", QX_ERROR_ANSWER, false},
        {R"({"result":false,"params":{"active":true}})", QX_ERROR_ANSWER, false},
        {R"({"result":true,"params":{"active":1}})", 0, true},
        {R"({"result":true,"params":{"active":false}})", 0, false},
    };
    for (const auto& test : cases) {
        EXPECT_EQ(Receive(get, test.answer), test.status) << test.answer;
        EXPECT_EQ(get.out.value, test.active) << test.answer;
    }

    CReqAlarmSubSytemDestroy destroy;
    EXPECT_EQ(Sent(destroy), "alarmSubSystem.destroy");
    EXPECT_EQ(Receive(destroy, R"({"result":false})"), QX_ERROR_ANSWER);

    const QX_SubSystemActiveParam from{8, 3, TRUE};
    QX_SubSystemActiveParam to{12, 0, FALSE};
    CopySubSystemActiveParam(&from, &to);
    EXPECT_EQ(to.nSubSystem, 3);
    EXPECT_EQ(to.bActive, FALSE);
}
