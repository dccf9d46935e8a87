// The courses that a classroom's recorder has on its schedule: the parameters and answers of requests that add, remove,
// change and find them.
#pragma once

#include "ktprotocolstack/base/Request.h"
#include "ktprotocolstack/base/Time.h"

namespace kt::settings {

struct CourseInfo
{
    DateTime stuStartTime;
    DateTime stuEndTime;
    char szCourseName[64];
    char szTeacherName[64];
    char szIntroduction[128];
    uint32_t nCanStartStreamNum;
    uint32_t nIsRecordNum;
    int32_t nCanStartStream[64];  // this and the next: one per channel
    int32_t nIsRecord[64];
    int32_t nCompositeChannelMode;
    int32_t nCourseState;
    uint8_t byReserved[128];
    Original original;
};
void Fields(Io& io, CourseInfo& course);
inline constexpr auto PackCourseInfo = &WriteRecord<CourseInfo>;
inline constexpr auto ParseCourseInfo = &ParseRecord<CourseInfo>;

struct CourseIdResult
{
    uint32_t dwSize = sizeof(CourseIdResult);
    int32_t nCount;
    int32_t nIds[64];
};
void Fields(Io& io, CourseIdResult& result);  // the list alone
bool ParseCourseAddResult(const Value& params, CourseIdResult* result);
bool ParseCourseRemoveResult(const Value& params, CourseIdResult* result);
bool ParseCourseModifyResult(const Value& params, CourseIdResult* result);

struct CourseListParam
{
    uint32_t dwSize = sizeof(CourseListParam);
    uint32_t nCount;
    CourseInfo stuCourses[64];
};
void Fields(Io& io, CourseListParam& param);
inline constexpr auto PackCourseAddParams = &PackRecord<CourseListParam>;
inline constexpr auto PackCourseAddExParams = &PackRecord<CourseListParam>;

struct CourseAddExResult
{
    uint32_t dwSize = sizeof(CourseAddExResult);
    int32_t nIdNum;
    int32_t nIds[64];
    CourseInfo stuOverwriteCourses[64];
    int32_t nOverwriteTotalCount;  // as the device says; may exceed these
};
void Fields(Io& io, CourseAddExResult& result);
inline constexpr auto ParseCourseAddExResult = &ParseRecord<CourseAddExResult>;

struct CourseIdParam
{
    uint32_t dwSize = sizeof(CourseIdParam);
    uint32_t nCount;
    int32_t nIds[64];
};
bool Fields(Io& io, CourseIdParam& param);  // false: it names no course
inline constexpr auto PackCourseRemoveParams = &PackRecord<CourseIdParam>;

struct CourseModifyParam
{
    uint32_t dwSize = sizeof(CourseModifyParam);
    uint32_t nCount;  // of both
    CourseInfo stuCourses[64];
    int32_t nIds[64];
};
void Fields(Io& io, CourseModifyParam& param);
inline constexpr auto PackCourseModifyParams = &PackRecord<CourseModifyParam>;

struct CourseFindParam
{
    uint32_t dwSize = sizeof(CourseFindParam);
    DateTime stuStartTime;
    DateTime stuEndTime;
};
void Fields(Io& io, CourseFindParam& param);
inline constexpr auto PackCourseStartFindParams = &PackRecord<CourseFindParam>;

struct CourseFindResult
{
    uint32_t dwSize = sizeof(CourseFindResult);
    int32_t nTotalNum;
    int32_t nFindID;
};
void Fields(Io& io, CourseFindResult& result);
inline constexpr auto ParseCourseStartFindResult = &ParseRecord<CourseFindResult>;

struct CourseDoFindParam
{
    uint32_t dwSize = sizeof(CourseDoFindParam);
    int32_t nFindID;
    int32_t nOffset;
    int32_t nCount;
};
void Fields(Io& io, CourseDoFindParam& param);
inline constexpr auto PackCourseDoFindParams = &PackRecord<CourseDoFindParam>;

struct CourseFindItem
{
    CourseInfo stuCourseInfo;
    int32_t nId;
    uint8_t byReserved[4];
};
void Fields(Io& io, CourseFindItem& item);

struct CourseDoFindResult
{
    uint32_t dwSize = sizeof(CourseDoFindResult);
    int32_t nCount;  // by which one goes on: more may have been asked for than have room
    CourseFindItem stuItems[64];
};
void Fields(Io& io, CourseDoFindResult& result);
inline constexpr auto ParseCourseDoFindResult = &ParseRecord<CourseDoFindResult>;

struct CourseStopFindParam
{
    uint32_t dwSize = sizeof(CourseStopFindParam);
    int32_t nFindID;
};
void Fields(Io& io, CourseStopFindParam& param);
inline constexpr auto PackCourseStopFindParams = &PackRecord<CourseStopFindParam>;

}  // namespace kt::settings
