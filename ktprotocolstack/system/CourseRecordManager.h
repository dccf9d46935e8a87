// How the lessons of a classroom are recorded.
#pragma once

#include "ktprotocolstack/base/Request.h"

namespace kt::system {

inline constexpr const char* kClassroomRecordModes[] = {"", "Course", "Normal"};
using ClassroomRecordMode = Named<kClassroomRecordModes>;

struct CourseRecordModeSetting
{
    uint32_t dwSize = sizeof(CourseRecordModeSetting);
    ClassroomRecordMode emRecordMode;
    int32_t nClassroomId;
};
void Fields(Io& io, CourseRecordModeSetting& setting);
void CopyCourseRecordModeSetting(const CourseRecordModeSetting* from, CourseRecordModeSetting* to);

struct CourseRecordModeQuery
{
    uint32_t dwSize = sizeof(CourseRecordModeQuery);
    int32_t nClassroomId;
};
void Fields(Io& io, CourseRecordModeQuery& query);
void CopyCourseRecordModeValue(const CourseRecordModeQuery* from, CourseRecordModeQuery* to);

struct CourseRecordMode
{
    uint32_t dwSize = sizeof(CourseRecordMode);
    ClassroomRecordMode emRecordMode;
};
void Fields(Io& io, CourseRecordMode& mode);
void CopyCourseRecordModeValue(const CourseRecordMode* from, CourseRecordMode* to);

using ReqSetCourseRecordMode = Request<"CourseRecordManager.setMode", CourseRecordModeSetting, None, Answer::Result>;
using ReqGetCourseRecordMode =
    Request<"CourseRecordManager.getMode", CourseRecordModeQuery, CourseRecordMode, Answer::Details>;

}  // namespace kt::system
