#include "ktprotocolstack/files/FileStream.h"

#include <algorithm>

namespace kt::files {
namespace {

constexpr const char* kMotions[] = {"motion", "Human", "Vehicle"};

void ReadGrid(const Value& rows, MotionGrid& grid)
{
    grid.nRowNum = 18;  // of every device, whatever it sends
    grid.nColumnNum = 22;
    const uint32_t count = rows.isArray() ? std::min(rows.size(), 32u) : 0;
    for (uint32_t i = 0; i < count; ++i) {
        for (uint32_t j = 0; j < 32; ++j) grid.byCells[i][j] = rows[i].asUInt() >> j & 1;
    }
}

}  // namespace

void Fields(Io& io, FileStreamOpenParam& param)
{
    if (param.emOpenType == 1) return (void)io("filename", param.szFileName);
    Io at = io.At("condition");
    FileStreamCondition& condition = param.stuCondition;
    at("Channel", condition.nChannel);
    if (param.bRealUTC) {
        at("StartTimeRealUTC", TimeText{param.stuStartTimeRealUTC, Iso});
        at("EndTimeRealUTC", TimeText{param.stuEndTimeRealUTC, Iso});
    } else {
        at("StartTime", condition.stuStartTime)("EndTime", condition.stuEndTime);
    }
    at("Disk", condition.nDisk)("Cluster", condition.nCluster)("Partition", condition.byPartition);
    at("FilePath", condition.szFilePath)("RecordType", condition.byRecordType);
    at("StreamType", condition.byStreamType);
    if (!at.reads) at.Out()["Type"] = "kav";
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
    io("Context", filter.szContext)("UserName", filter.szUserName)("ChannelName", filter.szChannelName);
}

void Fields(Io& io, FileStreamTagInfo& tag)
{
    Fields(io, static_cast<FileStreamTag&>(tag));
    io("Millisecond", tag.nMillisecond)("Sequence", tag.nSequence)("StartTime", tag.stuStartTime);
    io("EndTime", tag.stuEndTime)("Type", tag.emType);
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
    io("StreamType", Names{frame.emStreamType, kStreamKinds, 0, NoCase});
    if (io.reads && !io.In()["MotionFrame"].isNull()) frame.pstuMotionFrame.Make();
    if (frame.pstuMotionFrame) io("MotionFrame", *frame.pstuMotionFrame);
}

void Fields(Io& io, FrameCondition& condition)
{
    io("count", condition.nCount)("type", NameBits{condition.nTypeMask, kMotions});
}

}  // namespace kt::files
