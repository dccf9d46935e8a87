#include "QXProtocolStack/AnalogAlarm.h"

#include "tests/Echo.h"
#include "tests/QXProtocolStack/Exchange.h"

using namespace QX_QORLIX;

TEST(AnalogAlarm, ReadsCapabilities)
{
    EXPECT_TRUE(Echo::Of<AnalogAlarmCapsInfo>());
    CReqAnalogAlarmInstance instance;
    EXPECT_EQ(Sent(instance), "AnalogAlarm.factory.instance");
    CReqAnalogAlarmDestroy destroy;
    EXPECT_EQ(Sent(destroy), "AnalogAlarm.destroy");

    CReqAnalogAlarmCaps caps;
    EXPECT_EQ(Sent(caps), "AnalogAlarm.getCaps");
    EXPECT_EQ(Receive(caps, "{}"), -1);
    EXPECT_EQ(Receive(caps, R"({"result":true,"params":{"caps":{"LocalAnalogs":-1,"MaxDelay":300,)"
                            R"("DefenceAreaTypes":["Delay",5,"Fullday"]}}})"),
              0);
    EXPECT_EQ(caps.out.nLocalAnalogs, 0u);
    EXPECT_EQ(caps.out.nMaxDelay, 300);
    EXPECT_EQ(caps.out.nDefenceAreaTypeNum, 3);
    const std::vector<int> types(caps.out.emDefenceAreaTypes, caps.out.emDefenceAreaTypes + 3);
    EXPECT_EQ(types, (std::vector<int>{2, 0, 3}));

    AnalogAlarmCapsInfo older{44};
    CopyAnalogAlarmCapsInfo(&caps.out, &older);
    EXPECT_EQ(older.nDefenceAreaTypeNum, 3);
    EXPECT_EQ(older.nMaxDelay, 0);
}
