// A recorded file as a stream on the device: where something moved in it, its tags and its frames.
#pragma once

#include <memory>
#include <vector>

#include "ktprotocolstack/base/Geometry.h"
#include "ktprotocolstack/base/Names.h"
#include "ktprotocolstack/base/Request.h"
#include "ktprotocolstack/base/Time.h"
#include "ktprotocolstack/base/Versioned.h"

namespace kt::files {

inline constexpr NamedNumber kRecordTypes[] = {{"General", 0}, {"Alarm", 1}, {"Motion", 2}, {"Card", 3}, {"All", 255}};
using RecordType = Named<kRecordTypes>;

struct FileStreamCondition
{
    uint32_t nChannel;
    char szFilePath[260];
    DateTime stuStartTime;
    DateTime stuEndTime;
    uint32_t nDisk;
    uint32_t nCluster;
    RecordType::Byte byRecordType;
    uint8_t byReserved;
    uint8_t byPartition;
    StreamKind::Byte byStreamType;
};
void PackFileStreamCondition(Value& value, const FileStreamCondition& condition, bool skipTimes);

enum FileStreamOpenType : int32_t
{
    kOpenByCondition,  // as does any other number
    kOpenByName,
};

struct FileStreamOpenParam
{
    uint32_t dwSize = sizeof(FileStreamOpenParam);
    FileStreamOpenType emOpenType;
    char szFileName[260];
    FileStreamCondition stuCondition;
    uint32_t dwReserved;
    int32_t bRealUTC;  // these times are used instead of those of the condition
    DateTime stuStartTimeRealUTC;
    DateTime stuEndTimeRealUTC;
};
void Fields(Io& io, FileStreamOpenParam& param);

struct FileStreamOpenResult  // for callers that keep the stream; GetObject of the request gives it
{
    uint32_t dwSize = sizeof(FileStreamOpenResult);
    uint64_t nStream;
};

using CReqFileStreamFactory = Instance<"fileStream.factory.create", FileStreamOpenParam>;
using CReqFileStreamMotionMatchDestroy = Request<"fileStream.destroy">;
using CReqFileStreamDestroy = Request<"fileStream.destroy", None, None, Answer::Result>;

using RegionPoint = ShortPoint;

struct MotionMatchParam
{
    uint32_t dwSize = sizeof(MotionMatchParam);
    FileStreamOpenType emOpenType;  // this and the next two open the stream
    char szFileName[260];
    FileStreamCondition stuCondition;
    int32_t nRegionNum;
    RegionPoint stuRegion[20];
};
void Fields(Io& io, MotionMatchParam& param);

class CReqFileStreamMotionMatchInstance : public Instance<"fileStream.factory.create", MotionMatchParam>
{
protected:
    bool PackParams(Value& root) override;
};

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
    uint32_t dwSize = sizeof(FileStreamMark);
    DateTime stuTime;
    char szContext[64];
    char szUserName[32];
    char szChannelName[64];
};
void Fields(Io& io, FileStreamMark& mark);

struct FileStreamTag : Sized<FileStreamTag, FileStreamMark>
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

struct FileStreamTagInfo : Sized<FileStreamTagInfo, FileStreamTag>
{
    int32_t nMillisecond;
    int32_t nSequence;
    DateTime stuStartTime;
    DateTime stuEndTime;
    TagType emType;
};
void Fields(Io& io, FileStreamTagInfo& tag);

struct FilteredTagInfo : FileStreamTagInfo  // its duration is not given
{
};
void Fields(Io& io, FilteredTagInfo& tag);

struct FindTagsParam
{
    uint32_t dwSize = sizeof(FindTagsParam);
    int32_t bCondition;  // a new search; else the next page of that of the token
    char szContext[1088];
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
    uint32_t dwSize = sizeof(FindTagsResult);
    int32_t nToken;
    int32_t nTotal;
    std::vector<FoundTag> tags;
};
void Fields(Io& io, FindTagsResult& result);

struct SetTagsParam
{
    std::vector<FileStreamTag> value;
};
void Fields(Io& io, SetTagsParam& param);

struct ClearTagsParam
{
    std::vector<FileStreamMark> value;
};
bool Fields(Io& io, ClearTagsParam& param);  // false: no tag

using CReqFileStreamSetTags = Request<"fileStream.setTags", SetTagsParam, None, Answer::Result>;
using CReqFileStreamClearTags = Request<"fileStream.clearTags", ClearTagsParam, None, Answer::Result>;
using CReqFileStreamGetTags =
    Request<"fileStream.getTags", None, Member<"tags", std::vector<FileStreamTagInfo>>, Answer::IfTrue>;
using CReqFileStreamFilterTags = Request<"fileStream.filterTags", Member<"filter", FileStreamTagFilter>,
                                         Member<"tags", std::vector<FilteredTagInfo>>, Answer::IfTrue>;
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

using FrameStreamType = Named<kStreamKinds, 0, NoCase, int16_t>;

struct FrameInfo
{
    uint32_t dwSize = sizeof(FrameInfo);
    int32_t nChannel;
    DateTime stuStartTime;
    DateTime stuEndTime;
    FrameStreamType emStreamType;
    std::shared_ptr<MotionFrame> pstuMotionFrame;  // null: none; copies share it
    DateTime stuStartTimeRealUTC;
    DateTime stuEndTimeRealUTC;
};
void Fields(Io& io, FrameInfo& frame);

inline constexpr const char* kMotionKinds[] = {"motion", "Human", "Vehicle"};

struct FrameCondition
{
    int32_t nTypeMask;  // a bit for each of kMotionKinds
    int32_t nCount;
};
void Fields(Io& io, FrameCondition& condition);
using CReqFileStreamGetFrameInfo = Request<"fileStream.getFrameInfo", Member<"condition", FrameCondition>,
                                           Member<"infos", std::vector<FrameInfo>>, Answer::Result, ClearsOut>;

// For callers that gather frames themselves; the request reads neither.
struct FrameInfoParam
{
    uint32_t dwSize = sizeof(FrameInfoParam);
    uint32_t nCount;
};

struct FrameInfoResult
{
    uint32_t dwSize = sizeof(FrameInfoResult);
    FrameInfo* pstuFrames;
    uint32_t nMaxNum;
    uint32_t nRetNum;
};

// ---- between versions of a record ----

void CopyFileStreamOpenParam(const FileStreamOpenParam* from, FileStreamOpenParam* to);
void CopyFileStreamOpenResult(const FileStreamOpenResult* from, FileStreamOpenResult* to);
void CopyMotionMatchParam(const MotionMatchParam* from, MotionMatchParam* to);
void CopyMotionMatchResult(const MotionMatchResult* from, MotionMatchResult* to);
void CopyMotionFrame(const MotionFrame* from, MotionFrame* to);
void CopyFrameInfo(const FrameInfo* from, FrameInfo* to);
void CopyFrameInfoParam(const FrameInfoParam* from, FrameInfoParam* to);
void CopyFrameInfoResult(const FrameInfoResult* from, FrameInfoResult* to);

}  // namespace kt::files
