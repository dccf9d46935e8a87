#include "Utils/EventNames.h"

#include <gtest/gtest.h>

#include <atomic>
#include <cstring>
#include <map>
#include <string>
#include <thread>
#include <vector>

using namespace Qorlix::Utils;

namespace {

const CEventNameRegistry& Registry()
{
    return *CEventNameRegistry::Instance();
}

// What the registry makes of a number's own name, for the numbers that do not come back.
using Strays = std::map<int, int>;

TEST(EventNames, AlarmCodesComeBackButForTheKnownOnes)
{
    int named = 0;
    Strays strays;
    for (int code = -1; code < 0x10000; ++code) {
        const char* name = Registry().FindAlarmName(code);
        if (!name) continue;
        ++named;
        if (const int back = Registry().GetAlarmCode(name); back != code) strays[code] = back;
    }
    EXPECT_GE(named, 573);
    EXPECT_EQ(strays, (Strays{{0x320B, 0x348B}}));
}

TEST(EventNames, RuleTypesComeBackButForTheKnownOnes)
{
    int named = 0;
    Strays strays;
    for (unsigned type = 0; type < 0x1010000; ++type) {
        const char* name = Registry().FindRuleName(type);
        if (!name) continue;
        ++named;
        if (const int back = Registry().GetRuleType(name); back != int(type)) strays[int(type)] = back;
    }
    EXPECT_GE(named, 547);
    EXPECT_EQ(strays, (Strays{{511, 0}, {802, 0}}));
}

TEST(EventNames, AlarmNames)
{
    const struct
    {
        const char* name;
        int code;
        const char* back;
    } cases[] = {
        {"CoilFault", 0x2119, "CoilFault"},
        {"VideoMotion", 0x218F, "VideoMotion"},
        {"XRaySourceAbnormity", 0x7009, "XRaySourceAbnormity"},
        {"AlarmCutLine", 0x348B, "AlarmCutLine"},
        {"GPSStatus", 0x2143, "GPS"},
        {"GPS", 0x2143, "GPS"},
        {"AudioAnomaly", 0x2178, "AudioAbnormalDetection"},
        {"AudioAbnormalDetection", 0x2178, "AudioAbnormalDetection"},
        {"TrafficPictureAnalyse", 0x31D7, nullptr},
        {"videomotion", 0, nullptr},
        {"VideoMotion ", 0, nullptr},
        {"", 0, nullptr},
        {nullptr, 0, nullptr},
    };
    for (const auto& c : cases) {
        EXPECT_EQ(Registry().GetAlarmCode(c.name), c.code) << (c.name ? c.name : "null");
        EXPECT_STREQ(Registry().FindAlarmName(c.code), c.back);
    }
}

TEST(EventNames, RuleNames)
{
    const struct
    {
        const char* name;
        int type;
        const char* back;
        const char* newer;
    } cases[] = {
        {"All", 1, "All", "All"},
        {"LeftDetection", 5, "LeftDetection", "LeftDetection"},
        {"TrafficYellowPlateInLane", 270, "TrafficYellowPlateInLane", "TrafficYellowInRoute"},
        {"TrafficYellowInRoute", 270, "TrafficYellowPlateInLane", "TrafficYellowInRoute"},
        {"CrowdDistriMap", 556, "CrowdDetection", "CrowdDistriMap"},
        {"PassChange", 562, "All", "All"},
        {"TrafficRearendAccident", 802, "TrafficReaRendAccident", "TrafficReaRendAccident"},
        {"ObjectPlacementDetection", 873, "ObjectPlacementDetection", "ObjectPlacement"},
        {"ManLeavingDetection", 0x1000005, "ManLeavingDetection", "ManLeavingDetection"},
        {"ObjectPlacement", 0, "All", "All"},
        {"Traffic*", 0, "All", "All"},
        {nullptr, 0, "All", "All"},
    };
    for (const auto& c : cases) {
        EXPECT_EQ(GetRuleTypeByName(c.name), c.type) << (c.name ? c.name : "null");
        char name[64]{}, newer[64]{}, older[64]{};
        Registry().GetRuleName(unsigned(c.type), name, sizeof(name));
        Registry().GetRuleNameEx(c.type, newer, sizeof(newer), true);
        Registry().GetRuleNameEx(c.type, older, sizeof(older), false);
        EXPECT_STREQ(name, c.back);
        EXPECT_STREQ(newer, c.newer);
        EXPECT_STREQ(older, c.back);
    }
    for (const auto& [type, newer] :
         std::map<int, const char*>{{572, "NormalFightDetection"}, {881, "IntelliDial"}, {882, "DefectDetection"}}) {
        char name[64]{};
        Registry().GetRuleNameEx(type, name, sizeof(name), true);
        EXPECT_STREQ(name, newer);
    }
}

TEST(EventNames, CopiesStayInTheBuffer)
{
    const auto copy = [](auto&& get, int room) {
        std::string buffer = "########";
        get(buffer.data(), room);
        return buffer;
    };
    const auto alarm = [](char* buf, int len) { Registry().GetAlarmName(0x218F, buf, len); };
    const auto noAlarm = [](char* buf, int len) { Registry().GetAlarmName(0x31D7, buf, len); };
    const auto rule = [](char* buf, int len) { Registry().GetRuleName(2, buf, len); };
    const auto noRule = [](char* buf, int len) { Registry().GetRuleName(0, buf, len); };
    EXPECT_EQ(copy(alarm, 8), "VideoMo#");
    EXPECT_EQ(copy(noAlarm, 8), "########");
    EXPECT_EQ(copy(rule, 8), std::string("CrossLi\0", 8));
    EXPECT_EQ(copy(rule, 1), std::string("\0#######", 8));
    EXPECT_EQ(copy(noRule, 6), std::string("All\0\0###", 8));
    EXPECT_EQ(copy(noRule, 1), "########");
    for (int room : {0, -1}) {
        EXPECT_EQ(copy(alarm, room), "########");
        EXPECT_EQ(copy(rule, room), "########");
    }
    Registry().GetRuleName(2, nullptr, 8);
}

TEST(EventNames, FirstCallsMayComeTogether)
{
    std::atomic<int> right{0};
    std::vector<std::thread> threads;
    for (int i = 0; i < 8; ++i) {
        threads.emplace_back([&] {
            const CEventNameRegistry* registry = CEventNameRegistry::Instance();
            right += registry == CEventNameRegistry::Instance() && registry->GetAlarmCode("VideoMotion") == 0x218F;
        });
    }
    for (auto& thread : threads) thread.join();
    EXPECT_EQ(right, 8);
}

}  // namespace
