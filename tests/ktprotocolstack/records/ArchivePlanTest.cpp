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
    EXPECT_TRUE(PackArchivePlan(plan.get(), sent));
    EXPECT_EQ(sent["Plan"]["VideoStream"].asString(), "Main");
    EXPECT_EQ(sent["Plan"]["TimeSection"][7][23].asString(), "0 00:00:00-05:00:00");

    ArchivePlanInfoList plans;
    ParseArchivePlanInfos(Parse(R"({"Infos":[{"VideoStream":"Extra2"},{"Status":3}]})"), &plans);
    ASSERT_EQ(plans.infos.size(), 2u);
    EXPECT_EQ(plans.infos[0].nStatus, UINT32_MAX);
    EXPECT_EQ(plans.infos[0].emVideoStream, 3);

    RecordInfoList found;
    ParseRecordInfoList(Parse(R"({"count":2,"recordInfo":[{"Flags":["Card","new"],"Type":"jpg"},{},{}]})"), &found);
    ASSERT_EQ(found.infos.size(), 3u);
    EXPECT_EQ(found.infos[0].emFlags[0], 14);
    EXPECT_EQ(found.infos[0].emFlags[1], -1);
    EXPECT_EQ(found.infos[0].emFileType, 2);

    RecordFileInfo file{};
    file.emVideoStream = 7;
    file.emFileType = 5;
    file.nFlagCount = 1;
    file.emFlags[0] = 20;
    Value other;
    EXPECT_TRUE(PackRecordFileInfo(&file, other));
    EXPECT_EQ(other["VideoStream"].asString(), "Main");
    EXPECT_EQ(other["Type"].asString(), "zov");
    EXPECT_EQ(other["Flags"], Parse(R"([""])"));

    const auto ids = MakeRecord<ArchiveChannelIdList>();
    ids->nChannelCount = 70;
    const ArchivePlanQuery query{.nQueryType = 2};
    const RecordAliasParam alias{.nMaxCount = 3};
    Value params;
    EXPECT_TRUE(PackArchiveChannelIds(ids.get(), params) && PackArchiveQueryType(&query, params) &&
                PackRecordAlias(&alias, params));
    EXPECT_EQ(params["ChannelIDs"].size(), 64u);
    EXPECT_EQ(params["QueryType"].asInt(), 2);
    EXPECT_EQ(params["maxCount"].asInt(), 3);
    ArchivePlanCaps caps{};
    EXPECT_TRUE(ParseArchivePlanCaps(Parse(R"({"Info":{"InUsePlanNum":4}})"), &caps));
    EXPECT_EQ(caps.nInUsePlanNum, 4u);
}
