#include "QXProtocolStack/ExAlarm.h"

#include "tests/Echo.h"
#include "tests/QXProtocolStack/Exchange.h"

using namespace QX_QORLIX;

TEST(ExAlarm, ReadsTheCapabilitiesOfABox)
{
    EXPECT_TRUE(Echo::Of<ExAlarmBoxCapsInfo>());
    CReqExAlarmBoxCaps box;
    EXPECT_EQ(Sent(box), "alarm.getExAlarmBoxCaps { \"channel\" : -1 }");
    EXPECT_EQ(Receive(box, R"({"result":true,"params":{"caps":{"AlarmIn":8}}})"), 0);
    EXPECT_EQ(box.out.nAlarmInNum, 8);
    ExAlarmBoxCapsInfo older{8};
    CopyExAlarmBoxCapsInfo(&box.out, &older);
    EXPECT_EQ(older.nAlarmInNum, 8);
}

TEST(ExAlarm, ReadsTheCapabilitiesOfAll)
{
    EXPECT_TRUE(Echo::Of<ExAlarmCapsInfo>());
    CReqExAlarmCaps caps;
    EXPECT_EQ(Sent(caps), "alarm.getExAlarmCaps");
    const std::string answer = R"({"result":true,"params":{"caps":{"AlarmIn":4,"AlarmOut":2,"MaxDelay":9,)"
                               R"("DefenceAreaTypes":["Intime","Fullday","Burglary","delay"],)"
                               R"("SupportSenseMethod":[["passiveinfrared","GasFlow","Oil"],null,"GasFlow"],)"
                               R"("ProtocolList":["KT_AlarmBox","Other"]}}})";
    EXPECT_EQ(Receive(caps, answer), 0);
    EXPECT_EQ(caps.out.nMaxDelay, 9);
    EXPECT_EQ(caps.out.nDefenceAreaTypeNum, 4);
    const std::vector<int> types(caps.out.emDefenceAreaTypes, caps.out.emDefenceAreaTypes + 4);
    EXPECT_EQ(types, (std::vector<int>{1, 3, 0, 0}));
    EXPECT_EQ(caps.out.nSenseMethodNum, 3);
    const SenseMethodItem& first = caps.out.stuSenseMethods[0];
    EXPECT_EQ(first.nMethodNum, 3);
    EXPECT_EQ(first.emMethods[0], QX_SENSE_METHOD_PASSIVE_INFRARED);
    EXPECT_EQ(first.emMethods[1], QX_SENSE_METHOD_GAS_FLOW);
    EXPECT_EQ(first.emMethods[2], 0);
    EXPECT_EQ(caps.out.stuSenseMethods[2].nMethodNum, 0);
    EXPECT_EQ(caps.out.nProtocolNum, 2);
    EXPECT_EQ(caps.out.emProtocols[0], 1);
    ExpectSturdy<CReqExAlarmCaps>(answer);
}

TEST(ExAlarm, CopiesItemsByTheSizeOfTheFirst)
{
    const auto from = MakeRecord<ExAlarmCapsInfo>();
    from->nSenseMethodNum = 256;
    from->stuSenseMethods[255].emMethods[15] = 7;
    from->emProtocols[7] = 1;
    const auto copied = [&] {
        const auto to = MakeRecord<ExAlarmCapsInfo>();
        CopyExAlarmCapsInfo(from.get(), to.get());
        EXPECT_EQ(to->nSenseMethodNum, 256);
        EXPECT_EQ(to->emProtocols[7], 1);
        return to->stuSenseMethods[255].emMethods[15];
    };
    EXPECT_EQ(copied(), 7);
    for (const uint32_t size : {0u, 0x01000000u, 0xffffffffu}) {
        from->stuSenseMethods[0].dwSize = size;
        EXPECT_EQ(copied(), 0) << size;
    }
}

TEST(ExAlarm, ListsChannels)
{
    QX_ExAlarmChannelItem inputs[2]{{140}, {140}};
    CReqExAlarmChannels query;
    EXPECT_EQ(Sent(query), "alarm.getExAlarmChannels { \"inCount\" : 0, \"outCount\" : 0 }");
    const QX_ExAlarmChannelsInfo info{sizeof(info), 2, 9, inputs, 0, 9, nullptr};
    CopyExAlarmChannelsInfo(&info, &query.in);
    EXPECT_EQ(Receive(query, R"({"result":true,"params":{}})"), -1);
    EXPECT_EQ(Receive(query, R"({"result":true,"params":{"in":{}}})"), 0);
    EXPECT_EQ(query.in.nInputNum, 0);
    EXPECT_EQ(query.in.nOutputNum, 0);

    const std::string answer = R"({"result":true,"params":{"in":[null,{"ExAlarmBox":1,"Channel":2,"Name":")" +
                               std::string(200, 'x') + R"("},{},{},{}]}})";
    EXPECT_EQ(Receive(query, answer), 0);
    EXPECT_EQ(query.in.nInputNum, 5);
    EXPECT_EQ(inputs[0].nAlarmBox, -1);
    EXPECT_EQ(inputs[0].nChannel, -1);
    EXPECT_STREQ(inputs[0].szName, "NULL");
    EXPECT_EQ(inputs[1].nAlarmBox, 1);
    EXPECT_EQ(inputs[1].nChannel, 2);
    EXPECT_EQ(inputs[1].szName, std::string(127, 'x'));

    // The room without the array.
    QX_ExAlarmChannelsInfo older = info;
    older.dwSize = 12;
    CReqExAlarmChannels without;
    CopyExAlarmChannelsInfo(&older, &without.in);
    EXPECT_EQ(Receive(without, answer), 0);
    EXPECT_EQ(without.in.nInputNum, 5);
}
