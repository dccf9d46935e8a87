/*
 * Checks the records for classroom recordings: found course files, channel lists and recording
 * states. The cases beyond the plain round trip deal with counts, since a count in an answer or a
 * record need not match the entries that exist, and the record types do not treat a negative one
 * alike.
 */
#include "ktprotocolstack/settings/Classroom.h"

#include "tests/Echo.h"
#include "tests/ktprotocolstack/settings/Written.h"

using namespace kt;
using namespace kt::settings;

TEST(ClassroomSettings, EveryMemberComesBack)
{
    EXPECT_TRUE(Echo::Of<CourseMediaFindCondition>());
    EXPECT_TRUE(Echo::Of<CourseMediaFindStart>());
    EXPECT_TRUE(Echo::Of<CourseMediaFindRange>());
    EXPECT_TRUE(Echo::Of<CourseMediaFindId>());
    EXPECT_TRUE(Echo::Of<CourseMediaFindResult>());
    EXPECT_TRUE(Echo::Of<RealChannelList>());
    EXPECT_TRUE(Echo::Of<LogicChannelPairList>());
    EXPECT_TRUE(Echo::Of<RealLogicChannelMap>());
    EXPECT_TRUE(Echo::Of<MediaOutputList>());
    EXPECT_TRUE(Echo::Of<ClassroomIdParam>());
    EXPECT_TRUE(Echo::Of<ClassroomRecordStateList>());
    EXPECT_TRUE(Echo::Of<ClassroomRecordStateSet>());
    EXPECT_TRUE(Echo::Of<ClassroomTimeSet>());
    EXPECT_TRUE(Echo::Of<ClassroomTimeValue>());
    EXPECT_TRUE(Echo::Of<ClassroomLogicChannelParam>());
    EXPECT_TRUE(Echo::Of<ClassroomLogicChannelParamEx>());
    EXPECT_TRUE(Echo::Of<ClassroomStateInfo>());
    EXPECT_TRUE(Echo::Of<ClassroomCourseInfo>());
    EXPECT_TRUE(Echo::Of<ClassroomCourseInfoSet>());
}

TEST(ClassroomSettings, ReadsFoundCourses)
{
    Value page;
    for (int i = 0; i < 5; ++i) page["courseMediaFile"][i]["id"] = i + 1;
    Value& rows = page["courseMediaFile"][0]["recordInfo"];
    // Row 0 is left null, so the file has two channels, the first without recordings. The second
    // gets 20, of which 16 fit.
    for (int i = 0; i < 20; ++i) rows[1][i]["fileLen"] = i;
    rows[1][15]["Compression"] = "H.265";
    rows[1][14]["Compression"] = "MJPG";

    const struct
    {
        int told, read;
    } cases[] = {{3, 3}, {10, 5}, {-1, 5}, {0, 0}};
    // The number read is the smaller of countResult and the files present; -1 means all of them.
    // countResult itself is stored as told, so with 10 told and 5 read it is no limit for a loop
    // over files.
    for (const auto& row : cases) {
        page["countResult"] = row.told;
        const auto result = MakeRecord<CourseMediaFindResult>();
        Read(page, *result);
        EXPECT_EQ(result->countResult, row.told);
        for (int i = 0; i < 6; ++i) EXPECT_EQ(result->files[i].id, i < row.read ? i + 1 : 0) << row.told;
        if (row.read == 0) continue;
        const CourseMediaFile& file = result->files[0];
        EXPECT_EQ(file.channelCount, 2);
        EXPECT_EQ(file.fileCounts[0], 0);
        EXPECT_EQ(file.fileCounts[1], 16);
        EXPECT_EQ(file.records[1][15].fileLen, 15u);
        EXPECT_EQ(file.records[1][15].Compression, 2);
        EXPECT_EQ(file.records[1][14].Compression, 0);
    }
}

TEST(ClassroomSettings, WritesLists)
{
    // The largest 32-bit id must go out unsigned and not as -1.
    EXPECT_EQ(Written(CourseMediaFindId{0, 4294967295}), Json(R"({"findID":4294967295})"));
    // A count of -1 gives null here, whereas a RealChannelList with -1 is written with all 64
    // places.
    EXPECT_EQ(Written(ClassroomRecordStateSet{0, 3, -1, {}}), Json(R"({"classroomId":3,"Info":null})"));
    EXPECT_EQ(Written(RealChannelList{}), Json(R"({"real":null})"));
    RealChannelList ids{0, 2, {4, 5}};
    // The same record is sent under "realChannel" by this function and under "real" by Written
    // without one.
    EXPECT_EQ(Written(PackRealChannelIds, ids), Json(R"({"realChannel":[4,5]})"));
    Value all;
    Write(all, RealChannelList{0, -1, {}});
    EXPECT_EQ(all["real"].size(), 64u);
    EXPECT_EQ(Written(RealLogicChannelMap{0, 1, {7}, {{1, 2}}}), Json(R"({"real":[7],"logic":[[1,2]]})"));
}

TEST(ClassroomSettings, ReadsStates)
{
    // The state is turned round: a 0 or a missing member gives 1, while 1 and 2 give 0.
    const struct
    {
        const char* answer;
        int state;
    } cases[] = {{"{}", 1}, {R"({"state":0})", 1}, {R"({"state":1})", 0}, {R"({"state":2})", 0}};
    for (const auto& row : cases) {
        ClassroomStateInfo info{};
        Read(Parse(row.answer), info);
        EXPECT_EQ(info.state, row.state) << row.answer;
    }
}
