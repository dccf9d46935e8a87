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

struct CourseMediaFindStart
{
    uint32_t dwSize = sizeof(CourseMediaFindStart);
    uint32_t totalNum;
    uint32_t findID;
};
void Fields(Io& io, CourseMediaFindStart& found);

struct CourseMediaFindRange
{
    uint32_t dwSize = sizeof(CourseMediaFindRange);
    uint32_t findID;
    int32_t offset;
    int32_t count;
};
void Fields(Io& io, CourseMediaFindRange& range);

struct CourseMediaFindId
{
    uint32_t dwSize = sizeof(CourseMediaFindId);
    uint32_t findID;
};
void Fields(Io& io, CourseMediaFindId& find);

struct CourseRecordFile
{
    int32_t realChannel;
    DateTime StartTime;
    DateTime EndTime;
    uint32_t fileLen;
    uint32_t fileLenEx;
    uint32_t recordTime;
    uint32_t fileType;
    int32_t Compression;  // 1: H.264, 2: H.265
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
    int32_t countResult;  // as the device tells it
    CourseMediaFile files[64];
};
void Fields(Io& io, CourseMediaFindResult& result);

// ---- channels ----

struct RealChannelList
{
    uint32_t dwSize = sizeof(RealChannelList);
    int32_t count;
    int32_t channels[64];
};
void Fields(Io& io, RealChannelList& list);              // "real"
void PackRealChannelIds(Io& io, RealChannelList& list);  // "realChannel"

struct LogicChannelPairList
{
    uint32_t dwSize = sizeof(LogicChannelPairList);
    int32_t count;
    int32_t pairs[64][2];
};
void Fields(Io& io, LogicChannelPairList& list);

struct RealLogicChannelMap
{
    uint32_t dwSize = sizeof(RealLogicChannelMap);
    int32_t count;  // of both
    int32_t real[64];
    int32_t logic[64][2];
};
void Fields(Io& io, RealLogicChannelMap& map);

struct MediaOutputList
{
    uint32_t dwSize = sizeof(MediaOutputList);
    int32_t count;
    int32_t media[64];  // 1: VGA, 2: HDMI
};
void Fields(Io& io, MediaOutputList& list);

// ---- classrooms ----

struct ClassroomIdParam
{
    uint32_t dwSize = sizeof(ClassroomIdParam);
    int32_t classroomId;
};
void Fields(Io& io, ClassroomIdParam& param);

struct ClassroomRecordStateList
{
    uint32_t dwSize = sizeof(ClassroomRecordStateList);
    int32_t count;
    int32_t isRecord[64];
};
void Fields(Io& io, ClassroomRecordStateList& list);

struct ClassroomRecordStateSet
{
    uint32_t dwSize = sizeof(ClassroomRecordStateSet);
    int32_t classroomId;
    int32_t count;
    int32_t isRecord[64];
};
void Fields(Io& io, ClassroomRecordStateSet& set);

struct ClassroomTimeSet
{
    uint32_t dwSize = sizeof(ClassroomTimeSet);
    int32_t classroomId;
    DateTime time;
};
void Fields(Io& io, ClassroomTimeSet& set);

struct ClassroomTimeValue
{
    uint32_t dwSize = sizeof(ClassroomTimeValue);
    uint32_t time;
};
void Fields(Io& io, ClassroomTimeValue& value);

struct ClassroomLogicChannelParam
{
    uint32_t dwSize = sizeof(ClassroomLogicChannelParam);
    int32_t classroomId;
    int32_t logicChannel;
};
void Fields(Io& io, ClassroomLogicChannelParam& param);

struct ClassroomLogicChannelParamEx
{
    uint32_t dwSize = sizeof(ClassroomLogicChannelParamEx);
    int32_t nReserved;
    int32_t classroomId;
    int32_t logicChannel;
};
void Fields(Io& io, ClassroomLogicChannelParamEx& param);

struct ClassroomStateInfo
{
    uint32_t dwSize = sizeof(ClassroomStateInfo);
    int32_t state;  // 1: the device says 0
};
void Fields(Io& io, ClassroomStateInfo& info);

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

}  // namespace kt::settings
