#include "ktprotocolstack/settings/CourseSchedule.h"

#include <algorithm>
#include <iterator>

namespace kt::settings {

void Fields(Io& io, CourseInfo& r)
{
    io.IfPresent("StartTime", r.stuStartTime).IfPresent("EndTime", r.stuEndTime);
    io("CourseName", r.szCourseName)("TeacherName", r.szTeacherName)("Introduction", r.szIntroduction);
    io.IfPresent("CanStartStream", List{r.nCanStartStreamNum, r.nCanStartStream});
    io.IfPresent("IsRecord", List{r.nIsRecordNum, r.nIsRecord});
    io("CompositeChannelMode", r.nCompositeChannelMode)("CourseState", r.nCourseState);
}

void Fields(Io& io, CourseIdResult& r)
{
    Convert(io, List{r.nCount, r.nIds});
}

bool ParseCourseAddResult(const Value& params, CourseIdResult* result)
{
    return ParseRecord(params["id"], result);
}

bool ParseCourseRemoveResult(const Value& params, CourseIdResult* result)
{
    return ParseRecord(params["resultId"], result);
}

bool ParseCourseModifyResult(const Value& params, CourseIdResult* result)
{
    return ParseRecord(params["resultID"], result);
}

void Fields(Io& io, CourseListParam& r)
{
    io("courseInfo", List{r.nCount, r.stuCourses});
}

void Fields(Io& io, CourseAddExResult& r)
{
    if (!io.Has("id")) return;
    io("id", List{r.nIdNum, r.nIds});
    io("overwriteCourseInfo", r.stuOverwriteCourses)("overwriteTotalCount", r.nOverwriteTotalCount);
}

bool Fields(Io& io, CourseIdParam& r)
{
    return io.Targets("id", List{r.nCount, r.nIds});
}

void Fields(Io& io, CourseModifyParam& r)
{
    uint32_t count = r.nCount;
    io("courseInfo", List{r.nCount, r.stuCourses})("id", List{count, r.nIds});
}

void Fields(Io& io, CourseFindParam& r)
{
    io.At("condition")("StartTime", r.stuStartTime)("EndTime", r.stuEndTime);
}

void Fields(Io& io, CourseFindResult& r)
{
    io("totalNum", r.nTotalNum)("findID", r.nFindID);
}

void Fields(Io& io, CourseDoFindParam& r)
{
    io("findID", r.nFindID)("offset", r.nOffset)("count", r.nCount);
}

void Fields(Io& io, CourseFindItem& r)
{
    io("id", r.nId)("courseInfo", r.stuCourseInfo);
}

void Fields(Io& io, CourseDoFindResult& r)
{
    constexpr int32_t kMost = std::extent_v<decltype(r.stuItems)>;
    io("countResult", Default{r.nCount, -1});
    if (io.reads) {
        if (r.nCount < 0) r.nCount = int32_t(ListSize<CourseFindItem>(io.In()["course"], kMost));
        r.nCount = std::min(r.nCount, kMost);
        std::fill_n(r.stuItems, r.nCount, CourseFindItem{});
    }
    int32_t count = r.nCount;
    io("course", List{count, r.stuItems, std::min(r.nCount, kMost), 0});
}

void Fields(Io& io, CourseStopFindParam& r)
{
    io("findID", r.nFindID);
}

}  // namespace kt::settings
