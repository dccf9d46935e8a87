#include "ktprotocolstack/system/CourseRecordManager.h"

#include "Utils/ParamConvert.h"

namespace kt::system {

void Fields(Io& io, CourseRecordModeSetting& r)
{
    io("recordMode", r.emRecordMode)("classroomId", r.nClassroomId);
}

void Fields(Io& io, CourseRecordMode& r)
{
    io("recordMode", r.emRecordMode);
}

void Fields(Io& io, CourseRecordModeQuery& r)
{
    io("classroomId", r.nClassroomId);
}

void CopyCourseRecordModeSetting(const CourseRecordModeSetting* from, CourseRecordModeSetting* to)
{
    using T = CourseRecordModeSetting;
    CopyFields(from, to, &T::emRecordMode, &T::nClassroomId);
}

void CopyCourseRecordModeValue(const CourseRecordModeQuery* from, CourseRecordModeQuery* to)
{
    using T = CourseRecordModeQuery;
    CopyFields(from, to, &T::nClassroomId);
}

void CopyCourseRecordModeValue(const CourseRecordMode* from, CourseRecordMode* to)
{
    using T = CourseRecordMode;
    CopyFields(from, to, &T::emRecordMode);
}

}  // namespace kt::system
