// How the lessons of a classroom are recorded.
#pragma once

#include "ktprotocolstack/base/Request.h"

namespace kt::system {

inline constexpr const char* kRecordModes[] = {"", "Course", "Normal"};
using RecordMode = Named<kRecordModes>;

struct CourseRecordModeSetting
{
    uint32_t dwSize = sizeof(CourseRecordModeSetting);
    RecordMode emRecordMode;
    int32_t nClassroomId;
};
void Fields(Io& io, CourseRecordModeSetting& setting);

struct CourseRecordMode
{
    uint32_t dwSize = sizeof(CourseRecordMode);
    RecordMode emRecordMode;
};
void Fields(Io& io, CourseRecordMode& mode);

using ReqSetCourseRecordMode = Request<"CourseRecordManager.setMode", CourseRecordModeSetting, None, Answer::Result>;
using ReqGetCourseRecordMode = Request<"CourseRecordManager.getMode", Member<"classroomId", int32_t>, CourseRecordMode>;

}  // namespace kt::system
