/*
 * Checks the course schedule: lists of courses sent to the device, and the ids and courses it
 * returns. Answers differ in the member that holds the ids, so there is a parser for each, and
 * they share one result record whose count is replaced by each parse. The remaining cases hold
 * counts to the 64 places of the arrays, both when reading and when writing.
 */
#include "ktprotocolstack/settings/CourseSchedule.h"

#include <cstring>

#include "Utils/Record.h"
#include "tests/Echo.h"
#include "tests/ktprotocolstack/settings/Written.h"

using namespace kt;
using namespace kt::settings;

TEST(CourseSchedule, ComesBack)
{
    Echo::ExpectAll<CourseListParam, CourseIdResult, CourseAddExResult, CourseIdParam, CourseModifyParam,
                    CourseFindParam, CourseFindResult, CourseDoFindParam, CourseDoFindResult>();
}

TEST(CourseSchedule, WritesCourses)
{
    const auto modify = MakeRecord<CourseModifyParam>();
    modify->nCount = 1;
    modify->nIds[0] = 7;
    CourseInfo& course = modify->stuCourses[0];
    course.stuStartTime = {2026, 1, 2, 3, 4, 5};
    strcpy(course.szCourseName, "c");
    // The count decides how many flags are written, so both appear although only the second is
    // set. The end time was never set and goes out as zeros, not as a missing member.
    course.nIsRecordNum = 2;
    course.nIsRecord[1] = 1;
    EXPECT_EQ(Written(*modify),
              Json(R"({"id":[7],"courseInfo":[{"StartTime":"2026-01-02 03:04:05","EndTime":"0000-00-00 00:00:00",)"
                   R"("CourseName":"c","TeacherName":"","Introduction":"","IsRecord":[0,1],)"
                   R"("CompositeChannelMode":0,"CourseState":0}]})"));
    course.nCanStartStreamNum = 70;
    Value list;
    EXPECT_TRUE(PackCourseInfo(list, &course));
    EXPECT_EQ(list["CanStartStream"].size(), 64u);
    EXPECT_EQ(Written(PackCourseStopFindParams, {.nFindID = 5}), Json(R"({"findID":5})"));
    EXPECT_EQ(Written(PackCourseRemoveParams, {.nCount = 1, .nIds = {7}}), Json(R"({"id":[7]})"));
    const CourseIdParam none{};
    // Removing with no ids is refused instead of sending an empty list.
    EXPECT_FALSE(PackCourseRemoveParams(&none, list));
}

TEST(CourseSchedule, ReadsAnswers)
{
    CourseIdResult result{.nCount = 1, .nIds = {7}};
    const Value answer = Parse(R"({"resultID":[3,4],"id":[5]})");
    // The remove answer is read from "resultId", with a small d. Neither member of this answer
    // matches, so the call succeeds with no ids and the old count of 1 is cleared, while the
    // modify parser finds "resultID".
    EXPECT_TRUE(ParseCourseRemoveResult(answer, &result));
    EXPECT_EQ(result.nCount, 0);
    EXPECT_TRUE(ParseCourseModifyResult(answer, &result));
    EXPECT_EQ(Written(result), Json("[3,4]"));
    EXPECT_TRUE(ParseCourseRemoveResult(Parse(R"({"resultId":[6]})"), &result));
    EXPECT_EQ(Written(result), Json("[6]"));
    Value ids;
    for (int i = 0; i < 100; ++i) ids["id"][i] = i;
    EXPECT_TRUE(ParseCourseAddResult(ids, &result));
    EXPECT_EQ(result.nCount, 64);
    EXPECT_FALSE(ParseCourseAddResult(Value(), nullptr));

    const auto replaced = MakeRecord<CourseAddExResult>();
    Read(Parse(R"({"overwriteTotalCount":3})"), *replaced);
    // The total is not taken from an answer that has nothing else; it stays 0 until the ids and
    // courses come with it.
    EXPECT_EQ(replaced->nOverwriteTotalCount, 0);
    Read(Parse(R"({"id":[1],"overwriteTotalCount":3,"overwriteCourseInfo":[{"CourseName":"c"}]})"), *replaced);
    EXPECT_EQ(replaced->nOverwriteTotalCount, 3);
    EXPECT_EQ(replaced->nIdNum, 1);
    EXPECT_STREQ(replaced->stuOverwriteCourses[0].szCourseName, "c");
}

TEST(CourseSchedule, CountsFoundCourses)
{
    const struct
    {
        const char* told;
        int count;
    } cases[] = {{"3", 3}, {"-1", 1}, {"null", 1}, {"100", 64}, {"0", 0}};
    for (const auto& row : cases) {
        const auto result = MakeRecord<CourseDoFindResult>();
        // The nines show that items beyond the courses received are cleared and not left as they
        // were.
        for (CourseFindItem& item : result->stuItems) item.nId = 9;
        Read(Parse(std::string(R"({"course":[{"id":7,"courseInfo":{"CourseName":"c"}}],"countResult":)") + row.told +
                   "}"),
             *result);
        ASSERT_EQ(result->nCount, row.count) << row.told;
        for (int i = 0; i < row.count; ++i) EXPECT_EQ(result->stuItems[i].nId, i == 0 ? 7 : 0) << i;
    }
    const auto found = MakeRecord<CourseDoFindResult>();
    // A count far beyond the array must not be followed when writing.
    found->nCount = 1000;
    Value list;
    Write(list, *found);
    EXPECT_EQ(list["course"].size(), 64u);
}
