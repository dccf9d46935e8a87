#include "ktprotocolstack/devices/LiftControl.h"

#include "tests/Echo.h"

using namespace kt::devices;
using Qorlix::Json::Value;

TEST(LiftControl, Records)
{
    EXPECT_TRUE(Echo::Of<QX_CallLiftParam>());
    EXPECT_TRUE(Echo::Of<QX_ControlLiftParam>());
    EXPECT_TRUE(Echo::Of<LiftFloorsParam>());
    EXPECT_TRUE(Echo::Of<LiftModuleInfoList>());
}

TEST(LiftControl, CountsBeyondTheRecord)
{
    QX_ControlLiftParam control{sizeof(control)};
    LiftFloorsParam floors{sizeof(floors)};
    for (const auto& [count, sent] : {std::pair{40, 32u}, std::pair{2, 2u}, std::pair{0, 0u}, std::pair{-1, 0u}}) {
        control.nFloorNum = floors.count = count;
        Value controlled, listed;
        EXPECT_TRUE(PackControlLiftParams(&control, controlled));
        EXPECT_TRUE(PackLiftFloorsParams(&floors, listed));
        EXPECT_EQ(controlled["floor"].size(), sent);
        EXPECT_TRUE(controlled.isMember("detail"));
        EXPECT_EQ(listed["floors"].size(), sent);
    }
    Value params;
    EXPECT_FALSE(PackCallLiftParams(nullptr, params));
    EXPECT_FALSE(PackControlLiftParams(nullptr, params));

    const auto modules = std::make_unique<LiftModuleInfoList>();
    for (int i = 0; i < 200; ++i) params["info"][i]["CallLiftModulePort"] = -1;
    EXPECT_TRUE(ParseLiftModuleInfo(params, modules.get()));
    EXPECT_EQ(modules->count, 128u);
    EXPECT_EQ(modules->info[0].CallLiftModulePort, 0u);
}
