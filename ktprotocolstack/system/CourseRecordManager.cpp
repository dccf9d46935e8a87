#include "ktprotocolstack/system/CourseRecordManager.h"

namespace kt::system {

void Fields(Io& io, CourseRecordModeSetting& r)
{
    io("recordMode", r.emRecordMode)("classroomId", r.nClassroomId);
}

void Fields(Io& io, CourseRecordMode& r)
{
    io("recordMode", r.emRecordMode);
}

}  // namespace kt::system
