#include "ktprotocolstack/records/ArchivePlan.h"

#include "ktprotocolstack/base/Names.h"
#include "ktprotocolstack/files/EventFileCondition.h"

namespace kt::records {
namespace {

constexpr const char* kPlanStreams[] = {"", "Main", "Extra1", "Extra2"};
constexpr const char* kFileTypes[] = {"zov", "jpg"};
constexpr int32_t kUnknownFlag = -1;

void ListStream(Io& io, int32_t& stream)
{
    int32_t sent = stream ? stream : 1;
    io("VideoStream", Names{io.reads ? stream : sent, kPlanStreams});
}

}  // namespace

void Fields(Io& io, ArchivePlan& r)
{
    io("ChannelID", r.szChannelID);
    Io plan = io.At("Plan");
    plan("ChannelName", r.szChannelName)("TimeSection", r.stuTimeSections);
    ListStream(plan, r.emVideoStream);
}

void Fields(Io& io, ArchivePlanCaps& r)
{
    io.At("Info")("MaxPlanNum", r.nMaxPlanNum)("InUsePlanNum", r.nInUsePlanNum)("RemovedPlanNum", r.nRemovedPlanNum);
}

void Fields(Io& io, ArchivePlanInfo& r)
{
    io("ChannelID", r.stuPlan.szChannelID)("ChannelName", r.stuPlan.szChannelName);
    io("TimeSection", r.stuPlan.stuTimeSections)("RealRtspURL", r.szRealRtspURL)("Status", Default{r.nStatus, -1});
    io("LastArchivedTime", r.stuLastArchivedTime)("LastModifiedTime", r.stuLastModifiedTime);
    ListStream(io, r.stuPlan.emVideoStream);
}

void Fields(Io& io, RecordFileInfo& r)
{
    io("Channel", r.nChannel)("StartTime", r.stuStartTime)("EndTime", r.stuEndTime)("RecordAlias", r.szRecordAlias);
    io("VideoStream", Names{r.emVideoStream, 0, ElseFirst})("Flags", ListOf<Names>(r.nFlagCount, r.emFlags, 0));
    io("Type", Names{r.bPicture, kFileTypes});
}

void Fields(Io& io, RecordAliasParam& r)
{
    io("RecordAlias", r.szRecordAlias)("maxCount", r.nMaxCount);
}

void Fields(Io& io, RecordInfoItem& r)
{
    io("Channel", r.nChannel)("VideoStream", Names{r.emVideoStream, 0})("StartTime", r.stuStartTime);
    io("EndTime", r.stuEndTime)("Flags", ListOf<Names>(r.nFlagCount, r.emFlags, kMediaFileFlags, kUnknownFlag));
    io("Disk", r.nDisk)("Cluster", r.nCluster)("Type", r.emFileType);
    io("Partition", r.nPartition)("Length", r.nLength)("CutLength", r.nCutLength)("FilePath", r.szFilePath);
}

void Fields(Io& io, RecordInfoList& r)
{
    uint32_t count = uint32_t(r.infos.size());
    if (!io.Probing()) io("count", count);
    io("recordInfo", r.infos);
    if (io.reads && !io.Probing() && r.infos.size() > count) r.infos.resize(count);
}

}  // namespace kt::records
