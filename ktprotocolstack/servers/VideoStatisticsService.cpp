#include "ktprotocolstack/servers/VideoStatisticsService.h"

#include <algorithm>
#include <cstring>
#include <iterator>

namespace kt::servers {

template <class Summary>
static Io& Begin(Io& io, Summary& r)
{
    return io.IfPresent("UTC", Utc{r.stuTime});
}

void Fields(Io& io, VideoStatPositionSummary& r)
{
    Begin(io, r)("Channel", r.nChannel)("PtzPresetId", r.nPtzPresetId)("Type", r.nType);
    io.At("InsideSubtotal")("PosXs", List{r.nPositionNum, r.nPositions});
}

void Fields(Io& io, VideoStatRegionCount& r)
{
    io("RegionName", r.szRegionName)("RegionPeopleNum", r.nRegionPeopleNum);
}

void Fields(Io& io, VideoStatRegionSummary& r)
{
    Begin(io, r)("Channel", r.nChannel)("PresetId", r.nPresetId);
    io("RegionList", List{r.nRegionNum, r.stuRegions});
    // The device's own count, which may include regions that are not in its list.
    if (!io.In()["RegionList"].isNull())
        r.nRegionNum = int32_t(std::min<size_t>(io.In()["RegionNum"].asUInt(), std::size(r.stuRegions)));
}

void Fields(Io& io, VideoStatParkingId& r)
{
    io("Id", r.nId)("IsUsed", r.nIsUsed);
}

void Fields(Io& io, VideoStatParkingSummary& r)
{
    Begin(io, r)("Channel", r.nChannel)("PtzPresetId", r.nPtzPresetId)("Type", r.emAreaType);
    if (r.emAreaType == VideoStatParkingArea::Planned) io.At("PlanArea")("IDInfoArray", List{r.nIdNum, r.stuIds});
    if (r.emAreaType == VideoStatParkingArea::Open) io.At("OpenArea")("Id", r.nOpenAreaId)("ParkingNum", r.nParkingNum);
}

void Fields(Io& io, VideoStatFaceHumanSummary& r)
{
    Begin(io, r)("Channel", r.nChannel)("PtzPresetId", r.nPtzPresetId);
    io("FaceCount", r.nFaceCount)("HumanCount", r.nHumanCount);
}

void Fields(Io& io, VideoStatTankSummary& r)
{
    Begin(io, r)("Channel", r.nChannel)("TankStatus", r.emTankStatus);
    io("CurrentRatio", r.nCurrentRatio);
}

void Fields(Io& io, VideoStatStreamAttachParam& r)
{
    io("Channel", r.nChannel)("Type", r.emType);
}

void Fields(Io& io, VideoStatDataQueryParam& r)
{
    Io condition = io.At("condition");
    condition("Channel", r.nChannel)("PtzPresetId", r.nPtzPresetId)("StartTime", r.stuStartTime);
    condition("EndTime", r.stuEndTime).At("VideoStatDataInfo")("Type", r.nType)("PartitionNum", r.nPartitionNum);
}

bool CopyVideoStatData(const void* source, int length, VideoStatDataResult* output)
{
    uint32_t head[2];
    if (!source || !output || length < int(sizeof head)) return false;
    std::memcpy(head, source, sizeof head);
    output->nFirst = head[0];
    const size_t held = (size_t(length) - sizeof head) / sizeof(uint32_t);
    output->nValueNum = uint32_t(std::min({size_t(head[1]), std::size(output->nValues), held}));
    std::memcpy(output->nValues, static_cast<const char*>(source) + sizeof head, output->nValueNum * sizeof(uint32_t));
    return true;
}

void Fields(Io& io, HeadLiftQueryParam& r)
{
    io.At("condition")("Channel", r.nChannel)("PtzPresetId", r.nPtzPresetId);
}

void Fields(Io& io, HeadLiftResult& r)
{
    io("FaceCount", r.nFaceCount)("HumanCount", r.nHumanCount);
}

bool ReqVideoStatistics::CNotifyVideoStatStream::ParseResult(const Value& packet)
{
    const Value& summary = packet["params"]["VideoStatSummary"];
    switch (m_kind) {
        case VideoStatKind::Position:
            Read(summary, m_record.emplace<VideoStatPositionSummary>());
            break;
        case VideoStatKind::Region:
            Read(summary, m_record.emplace<VideoStatRegionSummary>());
            break;
        case VideoStatKind::Parking:
            Read(summary, m_record.emplace<VideoStatParkingSummary>());
            break;
        case VideoStatKind::FaceHuman:
            Read(summary, m_record.emplace<VideoStatFaceHumanSummary>());
            break;
        case VideoStatKind::Tank:
            Read(summary, m_record.emplace<VideoStatTankSummary>());
            break;
    }
    return true;
}

}  // namespace kt::servers
