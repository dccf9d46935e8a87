// Recorders of courses: the recorded files, the channels of a classroom, and what it records.
#pragma once

#include "ktprotocolstack/base/Request.h"
#include "ktprotocolstack/base/Time.h"

namespace kt::settings {

// ---- recorded courses ----

struct CourseMediaFindCondition
{
    uint32_t dwSize = sizeof(CourseMediaFindCondition);
    DateTime StartTime;
    DateTime EndTime;
    char Keyword[128];
    int32_t Type;
    int32_t RecordType;
};
void Fields(Io& io, CourseMediaFindCondition& condition);
inline constexpr auto PackCourseMediaFindCondition = &PackRecord<CourseMediaFindCondition>;

struct CourseMediaFindStart
{
    uint32_t dwSize = sizeof(CourseMediaFindStart);
    uint32_t totalNum;
    uint32_t findID;
};
void Fields(Io& io, CourseMediaFindStart& found);
inline constexpr auto ParseCourseMediaFindStart = &ParseRecord<CourseMediaFindStart>;

struct CourseMediaFindRange
{
    uint32_t dwSize = sizeof(CourseMediaFindRange);
    uint32_t findID;
    int32_t offset;
    int32_t count;
};
void Fields(Io& io, CourseMediaFindRange& range);
inline constexpr auto PackCourseMediaFindRange = &PackRecord<CourseMediaFindRange>;

struct CourseMediaFindId
{
    uint32_t dwSize = sizeof(CourseMediaFindId);
    uint32_t findID;
};
void Fields(Io& io, CourseMediaFindId& find);
inline constexpr auto PackCourseMediaFindId = &PackRecord<CourseMediaFindId>;

inline constexpr const char* kCourseCompressions[] = {"", "H.264", "H.265"};
using CourseCompression = Named<kCourseCompressions>;

struct CourseRecordFile
{
    int32_t realChannel;
    DateTime StartTime;
    DateTime EndTime;
    uint32_t fileLen;
    uint32_t fileLenEx;
    uint32_t recordTime;
    uint32_t fileType;
    CourseCompression Compression;
};
void Fields(Io& io, CourseRecordFile& file);

struct CourseMediaFile
{
    int32_t id;
    char courseName[64];
    char teacherName[64];
    char introduction[128];
    int32_t channelCount;
    int32_t fileCounts[64];
    CourseRecordFile records[64][16];
};
void Fields(Io& io, CourseMediaFile& file);

struct CourseMediaFindResult  // over 5 MB
{
    uint32_t dwSize = sizeof(CourseMediaFindResult);
    int32_t countResult;  // as the device gives it
    CourseMediaFile files[64];
};
void Fields(Io& io, CourseMediaFindResult& result);
inline constexpr auto ParseCourseMediaFindResult = &ParseRecord<CourseMediaFindResult>;

// ---- channels ----

struct RealChannelList
{
    uint32_t dwSize = sizeof(RealChannelList);
    int32_t count;
    int32_t channels[64];
};
void Fields(Io& io, RealChannelList& list);  // "real"
inline constexpr auto PackRealChannelList = &PackRecord<RealChannelList>;
bool PackRealChannelIds(const RealChannelList* list, Value& params);  // "realChannel"

struct LogicChannelPairList
{
    uint32_t dwSize = sizeof(LogicChannelPairList);
    int32_t count;
    int32_t pairs[64][2];
};
void Fields(Io& io, LogicChannelPairList& list);
inline constexpr auto ParseLogicChannelPairs = &ParseRecord<LogicChannelPairList>;

struct RealLogicChannelMap
{
    uint32_t dwSize = sizeof(RealLogicChannelMap);
    int32_t count;  // of both
    int32_t real[64];
    int32_t logic[64][2];
};
void Fields(Io& io, RealLogicChannelMap& map);
inline constexpr auto PackRealLogicChannelMap = &PackRecord<RealLogicChannelMap>;

inline constexpr const char* kMediaOutputs[] = {"UnKnow", "VGA", "HDMI"};
using MediaOutput = Named<kMediaOutputs>;

struct MediaOutputList
{
    uint32_t dwSize = sizeof(MediaOutputList);
    int32_t count;
    MediaOutput media[64];
};
void Fields(Io& io, MediaOutputList& list);
inline constexpr auto ParseMediaOutputList = &ParseRecord<MediaOutputList>;

// ---- classrooms ----

struct ClassroomIdParam
{
    uint32_t dwSize = sizeof(ClassroomIdParam);
    int32_t classroomId;
};
void Fields(Io& io, ClassroomIdParam& param);
inline constexpr auto PackClassroomIdForRecordState = &PackRecord<ClassroomIdParam>;
inline constexpr auto PackClassroomIdForTime = &PackRecord<ClassroomIdParam>;
inline constexpr auto PackClassroomIdForCourseInfo = &PackRecord<ClassroomIdParam>;

struct ClassroomRecordStateList
{
    uint32_t dwSize = sizeof(ClassroomRecordStateList);
    int32_t count;
    int32_t isRecord[64];
};
void Fields(Io& io, ClassroomRecordStateList& list);
inline constexpr auto ParseClassroomRecordState = &ParseRecord<ClassroomRecordStateList>;

struct ClassroomRecordStateSet
{
    uint32_t dwSize = sizeof(ClassroomRecordStateSet);
    int32_t classroomId;
    int32_t count;
    int32_t isRecord[64];
};
void Fields(Io& io, ClassroomRecordStateSet& set);
inline constexpr auto PackClassroomRecordState = &PackRecord<ClassroomRecordStateSet>;

struct ClassroomTimeSet
{
    uint32_t dwSize = sizeof(ClassroomTimeSet);
    int32_t classroomId;
    DateTime time;
};
void Fields(Io& io, ClassroomTimeSet& set);
inline constexpr auto PackClassroomTime = &PackRecord<ClassroomTimeSet>;
inline constexpr auto PackClassroomCourseTime = &PackRecord<ClassroomTimeSet>;

struct ClassroomTimeValue
{
    uint32_t dwSize = sizeof(ClassroomTimeValue);
    uint32_t time;
};
void Fields(Io& io, ClassroomTimeValue& value);
inline constexpr auto ParseClassroomTime = &ParseRecord<ClassroomTimeValue>;

struct ClassroomLogicChannelParam
{
    uint32_t dwSize = sizeof(ClassroomLogicChannelParam);
    int32_t classroomId;
    int32_t logicChannel;
};
void Fields(Io& io, ClassroomLogicChannelParam& param);
inline constexpr auto PackClassroomLogicChannel = &PackRecord<ClassroomLogicChannelParam>;

struct ClassroomLogicChannelParamEx
{
    uint32_t dwSize = sizeof(ClassroomLogicChannelParamEx);
    int32_t nReserved;
    int32_t classroomId;
    int32_t logicChannel;
};
void Fields(Io& io, ClassroomLogicChannelParamEx& param);
inline constexpr auto PackClassroomLogicChannelEx = &PackRecord<ClassroomLogicChannelParamEx>;

struct ClassroomStateInfo
{
    uint32_t dwSize = sizeof(ClassroomStateInfo);
    int32_t state;  // 1: the device says 0
};
void Fields(Io& io, ClassroomStateInfo& info);
inline constexpr auto ParseClassroomState = &ParseRecord<ClassroomStateInfo>;

struct ClassroomCourseInfo
{
    uint32_t dwSize = sizeof(ClassroomCourseInfo);
    char courseName[128];
    char teacherName[64];
    int32_t compositeChannelMode;
    int32_t count;
    int32_t canStartStream[64];
};
void Fields(Io& io, ClassroomCourseInfo& course);
inline constexpr auto ParseClassroomCourseInfo = &ParseRecord<ClassroomCourseInfo>;

struct ClassroomCourseInfoSet
{
    uint32_t dwSize = sizeof(ClassroomCourseInfoSet);
    int32_t classroomId;
    char courseName[128];
    char teacherName[64];
    int32_t compositeChannelMode;
    int32_t count;
    int32_t canStartStream[64];
};
void Fields(Io& io, ClassroomCourseInfoSet& course);
inline constexpr auto PackClassroomCourseInfo = &PackRecord<ClassroomCourseInfoSet>;

}  // namespace kt::settings
