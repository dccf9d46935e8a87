// How the lessons of a classroom are recorded.
#pragma once

#include "ktprotocolstack/base/Request.h"

namespace kt::system {

struct CourseRecordModeSetting
{
    uint32_t dwSize;
    int32_t emRecordMode;  // 1 "Course", 2 "Normal"
    int32_t nClassroomId;
};
void Fields(Io& io, CourseRecordModeSetting& setting);

struct CourseRecordMode
{
    uint32_t dwSize;
    int32_t emRecordMode;
};
void Fields(Io& io, CourseRecordMode& mode);

using ReqSetCourseRecordMode = Request<"CourseRecordManager.setMode", CourseRecordModeSetting, None, Answer::Result>;
using ReqGetCourseRecordMode = Request<"CourseRecordManager.getMode", Member<"classroomId", int32_t>, CourseRecordMode>;

}  // namespace kt::system
