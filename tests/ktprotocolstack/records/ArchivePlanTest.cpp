#include "ktprotocolstack/records/ArchivePlan.h"

#include "tests/Echo.h"
#include "tests/Json/Parse.h"

using namespace kt;
using namespace kt::records;

TEST(ArchivePlan, ReadsAndWrites)
{
    Echo::ExpectAll<ArchivePlan, ArchivePlanCaps, ArchivePlanInfo, RecordFileInfo, RecordAliasParam, RecordInfoList>();
    const auto plan = std::make_unique<ArchivePlan>();
    plan->stuTimeSections[7][23].nEndHour = 5;
    Value sent;
    Write(sent, *plan);
    EXPECT_EQ(sent["Plan"]["VideoStream"].asString(), "Main");
    EXPECT_EQ(sent["Plan"]["TimeSection"][7][23].asString(), "0 00:00:00-05:00:00");

    ArchivePlanInfoList plans;
    Read(Parse(R"({"Infos":[{"VideoStream":"Extra2"},{"Status":3}]})"), plans);
    ASSERT_EQ(plans.value.size(), 2u);
    EXPECT_EQ(plans.value[0].nStatus, UINT32_MAX);
    EXPECT_EQ(plans.value[0].stuPlan.emVideoStream, 3);

    RecordInfoList found;
    Read(Parse(R"({"count":2,"recordInfo":[{"Flags":["Card","new"],"Type":"jpg"},{},{}]})"), found);
    ASSERT_EQ(found.infos.size(), 2u);
    EXPECT_EQ(found.infos[0].emFlags[0], 14);
    EXPECT_EQ(found.infos[0].emFlags[1], -1);
    EXPECT_EQ(found.infos[0].emFileType, 2);

    RecordFileInfo file{};
    file.emVideoStream = 7;
    file.nFlagCount = 1;
    file.emFlags[0] = 20;
    Value other;
    Write(other, file);
    EXPECT_EQ(other["VideoStream"].asString(), "Main");
    EXPECT_EQ(other["Type"].asString(), "zov");
    EXPECT_EQ(other["Flags"], Parse(R"([""])"));
}
