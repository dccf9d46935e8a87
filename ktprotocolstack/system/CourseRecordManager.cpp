#include "ktprotocolstack/system/CourseRecordManager.h"

namespace kt::system {

constexpr const char* kRecordModes[] = {"", "Course", "Normal"};

void Fields(Io& io, CourseRecordModeSetting& r)
{
    io("recordMode", Names{r.emRecordMode, kRecordModes})("classroomId", r.nClassroomId);
}

void Fields(Io& io, CourseRecordMode& r)
{
    io("recordMode", Names{r.emRecordMode, kRecordModes});
}

}  // namespace kt::system
