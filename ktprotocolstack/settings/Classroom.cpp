#include "ktprotocolstack/settings/Classroom.h"

#include <algorithm>
#include <iterator>

namespace kt::settings {

void Fields(Io& io, CourseMediaFindCondition& condition)
{
    io("StartTime", condition.StartTime)("EndTime", condition.EndTime)("Keyword", condition.Keyword);
    io("Type", condition.Type)("RecordType", condition.RecordType);
}

void Fields(Io& io, CourseMediaFindStart& found)
{
    io("totalNum", found.totalNum)("findID", found.findID);
}

void Fields(Io& io, CourseMediaFindRange& range)
{
    io("findID", range.findID)("offset", range.offset)("count", range.count);
}

void Fields(Io& io, CourseMediaFindId& find)
{
    io("findID", find.findID);
}

void Fields(Io& io, CourseRecordFile& file)
{
    io("StartTime", file.StartTime)("EndTime", file.EndTime)("fileLen", file.fileLen)("fileLenEx", file.fileLenEx);
    io("recordTime", file.recordTime)("fileType", file.fileType)("realChannel", file.realChannel);
    io("Compression", file.Compression);
}

void Fields(Io& io, CourseMediaFile& file)
{
    io("id", file.id);
    Io course = io.At("courseInfo");
    course("courseName", file.courseName)("teacherName", file.teacherName)("introduction", file.introduction);
    io("recordInfo", Rows<int32_t, CourseRecordFile, 64, 16>{file.channelCount, file.fileCounts, file.records});
}

void Fields(Io& io, CourseMediaFindResult& result)
{
    io("countResult", result.countResult);
    uint32_t count = uint32_t(result.countResult);
    const int64_t most = std::min<int64_t>(count, std::size(result.files));
    io("courseMediaFile", List{count, result.files, most, 0});
}

void Fields(Io& io, RealChannelList& list)
{
    io("real", List{list.count, list.channels, NullWhenEmpty});
}

bool PackRealChannelIds(const RealChannelList* list, Value& params)
{
    if (!list) return false;
    RealChannelList written = *list;
    Io::Writer(params)("realChannel", List{written.count, written.channels, NullWhenEmpty});
    return true;
}

void Fields(Io& io, LogicChannelPairList& list)
{
    io("logic", List{list.count, list.pairs});
}

void Fields(Io& io, RealLogicChannelMap& map)
{
    int32_t count = map.count;
    io("real", List{map.count, map.real, NullWhenEmpty})("logic", List{count, map.logic, NullWhenEmpty});
}

void Fields(Io& io, MediaOutputList& list)
{
    io("media", List{list.count, list.media});
}

void Fields(Io& io, ClassroomIdParam& param)
{
    io("classroomId", param.classroomId);
}

void Fields(Io& io, ClassroomRecordStateList& list)
{
    io.At("Info")("isRecord", List{list.count, list.isRecord});
}

void Fields(Io& io, ClassroomRecordStateSet& set)
{
    io("classroomId", set.classroomId);
    io.At("Info")("isRecord", List{set.count, set.isRecord, NegativeIsNone});
}

void Fields(Io& io, ClassroomTimeSet& set)
{
    io("classroomId", set.classroomId)("time", set.time);
}

void Fields(Io& io, ClassroomTimeValue& value)
{
    io("time", value.time);
}

void Fields(Io& io, ClassroomLogicChannelParam& param)
{
    io("classroomId", param.classroomId)("logicChannel", param.logicChannel);
}

void Fields(Io& io, ClassroomLogicChannelParamEx& param)
{
    io("classroomId", param.classroomId)("logicChannel", param.logicChannel);
}

void Fields(Io& io, ClassroomStateInfo& info)
{
    int32_t sent = info.state == 0;
    io("state", sent);
    if (io.reads) info.state = sent == 0;
}

template <class Course>
static void CourseFields(Io io, Course& course)
{
    io("courseName", course.courseName)("teacherName", course.teacherName);
    io("compositeChannelMode", course.compositeChannelMode);
    io("canStartStream", List{course.count, course.canStartStream, NegativeIsNone});
}

void Fields(Io& io, ClassroomCourseInfo& course)
{
    CourseFields(io.At("Info"), course);
}

void Fields(Io& io, ClassroomCourseInfoSet& course)
{
    io("classroomId", course.classroomId);
    CourseFields(io.At("Info"), course);
}

}  // namespace kt::settings
