#include "ktprotocolstack/records/ArchivePlan.h"

namespace kt::records {

void Fields(Io& io, ArchivePlan& r)
{
    io("ChannelID", r.szChannelID);
    Io plan = io.At("Plan");
    plan("ChannelName", r.szChannelName)("TimeSection", r.stuTimeSections);
    RecordedStream main = "Main";
    plan("VideoStream", io.reads || r.emVideoStream != 0 ? r.emVideoStream : main);
}

void Fields(Io& io, ArchivePlanCaps& r)
{
    io.At("Info")("MaxPlanNum", r.nMaxPlanNum)("InUsePlanNum", r.nInUsePlanNum)("RemovedPlanNum", r.nRemovedPlanNum);
}

void Fields(Io& io, ArchivePlanInfo& r)
{
    io("ChannelID", r.szChannelID)("ChannelName", r.szChannelName);
    io("TimeSection", r.stuTimeSections)("RealRtspURL", r.szRealRtspURL)("Status", Default{r.nStatus, -1});
    io("LastArchivedTime", r.stuLastArchivedTime)("LastModifiedTime", r.stuLastModifiedTime);
    io("VideoStream", r.emVideoStream);
}

void Fields(Io& io, RecordFileInfo& r)
{
    io("Channel", r.nChannel)("StartTime", r.stuStartTime)("EndTime", r.stuEndTime)("RecordAlias", r.szRecordAlias);
    io("VideoStream", Names{r.emVideoStream, 0, ElseFirst})("Flags", ListOf<Names>(r.nFlagCount, r.emFlags, 0));
    io("Type", r.emFileType);
}

void Fields(Io& io, RecordAliasParam& r)
{
    io("RecordAlias", r.szRecordAlias)("maxCount", r.nMaxCount);
}

void Fields(Io& io, RecordInfoItem& r)
{
    io("Channel", r.nChannel)("VideoStream", Names{r.emVideoStream, 0})("StartTime", r.stuStartTime);
    io("EndTime", r.stuEndTime)("Flags", List{r.nFlagCount, r.emFlags});
    io("Disk", r.nDisk)("Cluster", r.nCluster)("Type", r.emFileType);
    io("Partition", r.nPartition)("Length", r.nLength)("CutLength", r.nCutLength)("FilePath", r.szFilePath);
}

void Fields(Io& io, RecordInfoList& r)
{
    uint32_t count = uint32_t(r.infos.size());
    io("count", count)("recordInfo", r.infos);
}

void Fields(Io& io, ArchiveChannelIdList& r)
{
    io("ChannelIDs", List{r.nChannelCount, r.szChannelIDs});
}

void Fields(Io& io, ArchivePlanQuery& r)
{
    io("QueryType", r.nQueryType);
}

void Fields(Io& io, ArchivePlanInfoList& r)
{
    io("Infos", r.infos);
}

}  // namespace kt::records
