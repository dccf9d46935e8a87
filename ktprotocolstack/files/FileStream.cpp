#include "ktprotocolstack/files/FileStream.h"

#include <algorithm>

#include "Utils/ParamConvert.h"

namespace kt::files {
namespace {

void ReadGrid(const Value& rows, MotionGrid& grid)
{
    grid.nRowNum = 18;  // of every device, whatever it sends
    grid.nColumnNum = 22;
    const uint32_t count = rows.isArray() ? std::min(rows.size(), 32u) : 0;
    for (uint32_t i = 0; i < count; ++i) {
        for (uint32_t j = 0; j < 32; ++j) grid.byCells[i][j] = rows[i].asUInt() >> j & 1;
    }
}

void ConditionFields(Io& io, FileStreamCondition& condition, bool skipTimes)
{
    io("Channel", condition.nChannel);
    if (!skipTimes) io("StartTime", condition.stuStartTime)("EndTime", condition.stuEndTime);
    io("Disk", condition.nDisk)("Cluster", condition.nCluster)("Partition", condition.byPartition);
    io("FilePath", condition.szFilePath)("RecordType", condition.byRecordType)("StreamType", condition.byStreamType);
    if (!io.reads) io.Out()["Type"] = "kav";
}

}  // namespace

void PackFileStreamCondition(Value& value, const FileStreamCondition& condition, bool skipTimes)
{
    Io io = Io::Writer(value);
    ConditionFields(io, const_cast<FileStreamCondition&>(condition), skipTimes);
}

void Fields(Io& io, FileStreamOpenParam& param)
{
    if (param.emOpenType == kOpenByName) return (void)io("filename", param.szFileName);
    Io at = io.At("condition");
    ConditionFields(at, param.stuCondition, param.bRealUTC);
    if (!param.bRealUTC) return;
    at("StartTimeRealUTC", TimeText{param.stuStartTimeRealUTC, Iso});
    at("EndTimeRealUTC", TimeText{param.stuEndTimeRealUTC, Iso});
}

bool CReqFileStreamMotionMatchInstance::PackParams(Value& root)
{
    if (in.emOpenType == kOpenByName)
        Write(root["params"]["filename"], in.szFileName);
    else
        PackFileStreamCondition(root["params"]["condition"], in.stuCondition, false);
    return true;
}

void Fields(Io& io, MotionMatchParam& param)
{
    io("region", List{param.nRegionNum, param.stuRegion, NegativeIsNone});
}

void Fields(Io& io, MotionTimeSection& section)
{
    io("StartTime", section.stuStartTime)("EndTime", section.stuEndTime);
}

void Fields(Io& io, MotionMatchResult& result)
{
    io("timeSections", List{result.nSectionNum, result.stuSections});
}

void Fields(Io& io, FileStreamMark& mark)
{
    io("Time", mark.stuTime)("Context", mark.szContext)("UserName", mark.szUserName);
    io("ChannelName", mark.szChannelName);
}

void Fields(Io& io, FileStreamTag& tag)
{
    Fields(io, static_cast<FileStreamMark&>(tag));
    io("Duration", tag.nDuration);
}

void Fields(Io& io, FileStreamTagFilter& filter)
{
    io.IfSet("Context", filter.szContext).IfSet("UserName", filter.szUserName);
    io.IfSet("ChannelName", filter.szChannelName);
}

void Fields(Io& io, SetTagsParam& param)
{
    io("tags", AtMost{param.value, UINT32_MAX, ArrayWhenEmpty});
}

bool Fields(Io& io, ClearTagsParam& param)
{
    return io.Targets("tags", param.value);
}

static void AllButDuration(Io& io, FileStreamTagInfo& tag)
{
    Fields(io, static_cast<FileStreamMark&>(tag));
    io("Millisecond", tag.nMillisecond)("Sequence", tag.nSequence)("StartTime", tag.stuStartTime);
    io("EndTime", tag.stuEndTime)("Type", tag.emType);
}

void Fields(Io& io, FileStreamTagInfo& tag)
{
    AllButDuration(io("Duration", tag.nDuration), tag);
}

void Fields(Io& io, FilteredTagInfo& tag)
{
    AllButDuration(io, tag);
}

void Fields(Io& io, FindTagsParam& param)
{
    io("offset", param.nOffset)("count", param.nCount);
    if (param.bCondition)
        io.At("condition")("Context", param.szContext);
    else
        io("token", param.nToken);
}

void Fields(Io& io, FoundSubTag& tag)
{
    io("Time", tag.stuTime)("SubTagName", tag.szName);
}

void Fields(Io& io, FoundTag& tag)
{
    io("Context", tag.szContext)("StartTime", tag.stuStartTime)("EndTime", tag.stuEndTime);
    io("SubTag", List{tag.nSubTagNum, tag.stuSubTags});
}

void Fields(Io& io, FindTagsResult& result)
{
    io.IfPresent("token", result.nToken).IfPresent("total", result.nTotal)("tags", result.tags);
}

void Fields(Io& io, MotionFrame& frame)
{
    io("Pts", frame.stuPts)("PtsRealUTC", TimeText{frame.stuPtsRealUTC, Iso});
    if (!io.reads) return;
    ReadGrid(io.In()["MotionResult"], frame.stuAny);
    ReadGrid(io.In()["MotionResultHuman"], frame.stuHuman);
    ReadGrid(io.In()["MotionResultVehicle"], frame.stuVehicle);
}

void Fields(Io& io, FrameInfo& frame)
{
    io("Channel", frame.nChannel)("StartTime", frame.stuStartTime)("EndTime", frame.stuEndTime);
    io("StartTimeRealUTC", TimeText{frame.stuStartTimeRealUTC, Iso});
    io("EndTimeRealUTC", TimeText{frame.stuEndTimeRealUTC, Iso});
    io("StreamType", frame.emStreamType);
    if (io.reads && io.Has("MotionFrame")) {
        Allowance::Draw(1, sizeof(MotionFrame));
        frame.pstuMotionFrame = std::make_shared<MotionFrame>();
    }
    if (frame.pstuMotionFrame) io("MotionFrame", *frame.pstuMotionFrame);
}

void Fields(Io& io, FrameCondition& condition)
{
    io("count", condition.nCount)("type", NameBits{condition.nTypeMask, kMotionKinds});
}

void CopyFileStreamOpenParam(const FileStreamOpenParam* from, FileStreamOpenParam* to)
{
    using T = FileStreamOpenParam;
    CopyFields(from, to, &T::emOpenType, &T::szFileName, &T::stuCondition, &T::dwReserved, &T::bRealUTC,
               &T::stuStartTimeRealUTC, &T::stuEndTimeRealUTC);
}

void CopyFileStreamOpenResult(const FileStreamOpenResult* from, FileStreamOpenResult* to)
{
    CopyFields(from, to, &FileStreamOpenResult::nStream);
}

void CopyMotionMatchParam(const MotionMatchParam* from, MotionMatchParam* to)
{
    using T = MotionMatchParam;
    CopyFields(from, to, &T::emOpenType, &T::szFileName, &T::stuCondition, &T::nRegionNum, &T::stuRegion);
}

void CopyMotionMatchResult(const MotionMatchResult* from, MotionMatchResult* to)
{
    using T = MotionMatchResult;
    CopyFields(from, to, &T::nSectionNum, &T::stuSections);
}

void CopyMotionFrame(const MotionFrame* from, MotionFrame* to)
{
    using T = MotionFrame;
    CopyFields(from, to, &T::stuPts, &T::stuAny, &T::stuHuman, &T::stuVehicle, &T::stuPtsRealUTC);
}

void CopyFrameInfo(const FrameInfo* from, FrameInfo* to)
{
    using T = FrameInfo;
    CopyFields(from, to, &T::nChannel, &T::stuStartTime, &T::stuEndTime, &T::emStreamType, &T::pstuMotionFrame,
               &T::stuStartTimeRealUTC, &T::stuEndTimeRealUTC);
}

void CopyFrameInfoParam(const FrameInfoParam* from, FrameInfoParam* to)
{
    CopyFields(from, to, &FrameInfoParam::nCount);
}

void CopyFrameInfoResult(const FrameInfoResult* from, FrameInfoResult* to)
{
    using T = FrameInfoResult;
    CopyFields(from, to, &T::pstuFrames, &T::nMaxNum, &T::nRetNum);
}

}  // namespace kt::files
