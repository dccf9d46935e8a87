#include "ktprotocolstack/site/Alarm.h"

#include "ktprotocolstack/site/AlarmSubSystem.h"
#include "tests/Echo.h"
#include "tests/Exchange.h"
#include "tests/Json/Parse.h"

using namespace kt;
using namespace kt::site;

TEST(AlarmCodecs, FieldLists)
{
    EXPECT_TRUE(Echo::Of<QX_DefenceArmModeQuery>());
    EXPECT_TRUE(Echo::Of<QX_DefenceArmState>());
    EXPECT_TRUE(Echo::Of<QX_SubsystemArmState>());
    EXPECT_TRUE(Echo::Of<ArmModeInfo>());
    EXPECT_TRUE(Echo::Of<AlarmSensorListInfo>());
    EXPECT_TRUE(Echo::Of<QX_SubSystemActiveParam>());
}

TEST(AlarmCodecs, AskForArmModes)
{
    QX_DefenceArmModeQuery query{sizeof(query)};
    for (const int count : {200, 0, -1}) {
        query.nChannelNum = count;
        Value params;
        PackDefenceArmModeQuery(query, params);
        if (count > 0)
            EXPECT_EQ(params["channel"].size(), 128u);
        else
            EXPECT_TRUE(params.isNull());
    }
    Value info;
    PackArmModeInfoQuery(info);
    EXPECT_EQ(info.toCompactString(), "{ \"info\" : null }\n");
}

TEST(AlarmCodecs, ReadArmStates)
{
    const std::string longText(70, 'A');
    QX_SubsystemArmState states{sizeof(states)};
    ParseSubsystemArmStates(Parse(R"({"State":["Undistributed","PartArming",5,null,")" + longText + "\"]}"), states);
    EXPECT_EQ(states.nSubSystemNum, 5);
    EXPECT_EQ(std::vector(states.emStates, states.emStates + 5), (std::vector{3, 6, 0, 0, 0}));
    ParseSubsystemArmStates(Parse("{}"), states);
    EXPECT_EQ(states.nSubSystemNum, 0);
    EXPECT_EQ(states.emStates[0], 3);

    QX_DefenceArmState modes{sizeof(modes)};
    ParseDefenceArmModeStates(Parse(R"({"State":["ARMING","Disarming","x"]})"), modes);
    EXPECT_EQ(std::vector(modes.emModes, modes.emModes + 3), (std::vector{1, 2, 0}));

    ArmModeInfo info{12, 7, 2};
    ParseArmModeInfo(Parse("{}"), info);
    EXPECT_EQ(info.delay, 7);
    ParseArmModeInfo(Parse(R"({"armMode":{"Mode":"ForceArming","Delay":30}})"), info);
    EXPECT_EQ(info.delay, 30);
    EXPECT_EQ(info.mode, 0);
}

TEST(AlarmCodecs, SendADigestOfThePassword)
{
    QX_DefenceArmModeParam arm{sizeof(arm), "", 4, 3};
    memset(arm.szPassword, 'p', sizeof(arm.szPassword));  // without a terminator
    Value params;
    PackDefenceArmModeParams(arm, params);
    EXPECT_EQ(params["pwd"].asString().size(), 32u);
    EXPECT_EQ(params["channel"].asInt(), 4);
    EXPECT_FALSE(params.isMember("mode"));
    arm.emMode = QX_DEFENCE_ARM_MODE_DISARM;
    PackDefenceArmModeParams(arm, params);
    EXPECT_EQ(params["mode"].asString(), "Disarming");
}

TEST(AlarmCodecs, ReadSensors)
{
    std::string list =
        R"({"MediaType":"433","APIndex":3,"AlarmChannel":9,"DeviceType":"SmartLock","SensorType":"PIR"})";
    for (int i = 1; i < 300; ++i) list += R"(,{"SensorType":"Nose"})";
    const auto sensors = std::make_unique<AlarmSensorListInfo>();
    sensors->dwSize = 0;
    ParseAlarmSensorList(Parse(R"({"sensorId":[)" + list + "]}"), *sensors);
    EXPECT_EQ(sensors->count, 256);
    EXPECT_EQ(sensors->dwSize, 0u);
    const AlarmSensorItem& first = sensors->sensors[0];
    EXPECT_EQ((std::vector<int>{first.mediaType, int(first.apIndex), int(first.alarmChannel), first.deviceType,
                                first.sensorType}),
              (std::vector{2, 3, 9, 7, 5}));
    EXPECT_EQ(sensors->sensors[1].sensorType, 0);
}

TEST(AlarmSubSystem, IsSwitchedOnAndOff)
{
    CReqSubSystemActiveSet set;
    for (const int active : {0, 1, 2}) {
        set.in.bActive = active;
        EXPECT_EQ(Sent(set),
                  std::string("alarmSubSystem.setActive { \"active\" : ") + (active == 1 ? "true }" : "false }"));
    }
    CReqSubSystemActiveGet get;
    EXPECT_EQ(Sent(get), "alarmSubSystem.getActiveStatus null");
    EXPECT_EQ(Receive(get, R"({"result":true,"params":{"active":true}})"), 0);
    EXPECT_EQ(get.out.bActive, 1);
    EXPECT_EQ(Receive(get, R"({"result":true})"), 0);
    EXPECT_EQ(get.out.bActive, 0);
}
