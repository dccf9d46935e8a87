// A recorded file as a stream on the device: where something moved in it, its tags and its frames.
#pragma once

#include <vector>

#include "ktprotocolstack/base/Geometry.h"
#include "ktprotocolstack/base/Names.h"
#include "ktprotocolstack/base/Time.h"

namespace kt::files {

inline constexpr NamedNumber kRecordTypes[] = {{"General", 0}, {"Alarm", 1}, {"Motion", 2}, {"Card", 3}, {"All", 255}};
using RecordType = Named<kRecordTypes>;

struct FileStreamCondition
{
    uint32_t nChannel;
    char szFilePath[132];
    DateTime stuStartTime;
    DateTime stuEndTime;
    uint32_t nDisk;
    uint32_t nCluster;
    RecordType::Byte byRecordType;
    uint8_t byReserved;
    uint8_t byPartition;
    StreamKind::Byte byStreamType;
};

struct FileStreamOpenParam
{
    uint32_t dwSize = sizeof(FileStreamOpenParam);
    int32_t emOpenType;  // 1: by its name, else by the condition
    char szFileName[260];
    FileStreamCondition stuCondition;
    uint32_t dwReserved;
    int32_t bRealUTC;  // these times hold in place of those of the condition
    DateTime stuStartTimeRealUTC;
    DateTime stuEndTimeRealUTC;
};
void Fields(Io& io, FileStreamOpenParam& param);

using CReqFileStreamFactory = Instance<"fileStream.factory.create", FileStreamOpenParam>;
using CReqFileStreamMotionMatchInstance = CReqFileStreamFactory;
using CReqFileStreamMotionMatchDestroy = Request<"fileStream.destroy">;
using CReqFileStreamDestroy = Request<"fileStream.destroy", None, None, Answer::Result>;

struct MotionMatchParam
{
    int32_t nRegionNum;
    ShortPoint stuRegion[20];
};
void Fields(Io& io, MotionMatchParam& param);

struct MotionTimeSection
{
    DateTime stuStartTime;
    DateTime stuEndTime;
};
void Fields(Io& io, MotionTimeSection& section);

struct MotionMatchResult
{
    uint32_t dwSize = sizeof(MotionMatchResult);
    int32_t nSectionNum;
    MotionTimeSection stuSections[128];
};
void Fields(Io& io, MotionMatchResult& result);
using CReqFileStreamMotionMatch =
    Request<"fileStream.motionMatch", MotionMatchParam, MotionMatchResult, Answer::Always>;

// ---- tags ----

struct FileStreamMark
{
    DateTime stuTime;
    char szContext[64];
    char szUserName[32];
    char szChannelName[64];
};
void Fields(Io& io, FileStreamMark& mark);

struct FileStreamTag : FileStreamMark
{
    int32_t nDuration;
};
void Fields(Io& io, FileStreamTag& tag);

struct FileStreamTagFilter
{
    uint32_t dwSize = sizeof(FileStreamTagFilter);
    char szContext[64];
    char szUserName[32];
    char szChannelName[64];
};
void Fields(Io& io, FileStreamTagFilter& filter);

inline constexpr const char* kTagTypes[] = {"", "normal", "alarm", "detection"};
using TagType = Named<kTagTypes, 0, NoCase>;

struct FileStreamTagInfo : FileStreamTag
{
    int32_t nMillisecond;
    int32_t nSequence;
    DateTime stuStartTime;
    DateTime stuEndTime;
    TagType emType;
};
void Fields(Io& io, FileStreamTagInfo& tag);

struct FindTagsParam
{
    int32_t bCondition;  // a new search; else the next page of that of the token
    char szContext[64];
    uint32_t nToken;
    int32_t nOffset;
    int32_t nCount;
};
void Fields(Io& io, FindTagsParam& param);

struct FoundSubTag
{
    DateTime stuTime;
    char szName[64];
    uint8_t byReserved[512];
};
void Fields(Io& io, FoundSubTag& tag);

struct FoundTag
{
    char szContext[64];
    DateTime stuStartTime;
    DateTime stuEndTime;
    int32_t nSubTagNum;
    FoundSubTag stuSubTags[20];
    uint8_t byReserved[1024];
};
void Fields(Io& io, FoundTag& tag);

struct FindTagsResult
{
    int32_t nToken;
    int32_t nTotal;
    std::vector<FoundTag> tags;
};
void Fields(Io& io, FindTagsResult& result);

using CReqFileStreamSetTags =
    Request<"fileStream.setTags", Member<"tags", std::vector<FileStreamTag>>, None, Answer::Result>;
using CReqFileStreamClearTags =
    Request<"fileStream.clearTags", Member<"tags", std::vector<FileStreamMark>>, None, Answer::Result>;
using CReqFileStreamGetTags = Request<"fileStream.getTags", None, Member<"tags", std::vector<FileStreamTagInfo>>>;
using CReqFileStreamFilterTags = Request<"fileStream.filterTags", Member<"filter", FileStreamTagFilter>,
                                         Member<"tags", std::vector<FileStreamTagInfo>>>;
using CReqFileStreamFindTags = Request<"fileStream.findTags", FindTagsParam, FindTagsResult>;

// ---- frames ----

struct MotionGrid
{
    int32_t nRowNum;
    int32_t nColumnNum;
    uint8_t byCells[32][32];  // 1: motion
};

struct MotionFrame
{
    uint32_t dwSize = sizeof(MotionFrame);
    DateTime stuPts;
    MotionGrid stuAny;
    MotionGrid stuHuman;
    MotionGrid stuVehicle;
    DateTime stuPtsRealUTC;
};
void Fields(Io& io, MotionFrame& frame);

struct FrameInfo
{
    uint32_t dwSize = sizeof(FrameInfo);
    int32_t nChannel;
    DateTime stuStartTime;
    DateTime stuEndTime;
    int16_t emStreamType;                // 0: main, 1 to 3: extra streams
    Owned<MotionFrame> pstuMotionFrame;  // null: none
    DateTime stuStartTimeRealUTC;
    DateTime stuEndTimeRealUTC;
};
void Fields(Io& io, FrameInfo& frame);

struct FrameCondition
{
    int32_t nTypeMask;  // bit 0: any motion, bit 1: humans, bit 2: vehicles
    int32_t nCount;
};
void Fields(Io& io, FrameCondition& condition);
using CReqFileStreamGetFrameInfo =
    Request<"fileStream.getFrameInfo", Member<"condition", FrameCondition>, Member<"infos", std::vector<FrameInfo>>>;

}  // namespace kt::files
