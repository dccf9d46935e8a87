// Streams of counts, of one kind each: where people stand, how many are in a region, which parking spaces are taken …
#pragma once

#include "ktprotocolstack/base/Names.h"
#include "ktprotocolstack/base/Time.h"

namespace kt::servers {

// The records of the kinds, which are numbers that the service knows.

struct VideoStatPositionSummary
{
    static constexpr int32_t kKind = 0;
    QX_DateTimeEx stuTime;
    int32_t nChannel;
    int32_t nPtzPresetId;
    int32_t nType;
    int32_t nPositionNum;
    uint32_t nPositions[32];
};
void Fields(Io& io, VideoStatPositionSummary& r);

struct VideoStatRegionCount
{
    char szRegionName[128];
    uint32_t nRegionPeopleNum;
};
void Fields(Io& io, VideoStatRegionCount& r);

struct VideoStatRegionSummary
{
    static constexpr int32_t kKind = 1;
    QX_DateTimeEx stuTime;
    uint32_t nChannel;
    uint32_t nPresetId;
    int32_t nRegionNum;
    VideoStatRegionCount stuRegions[16];
};
void Fields(Io& io, VideoStatRegionSummary& r);

struct VideoStatParkingId
{
    int32_t nId;
    uint32_t nIsUsed;
};
void Fields(Io& io, VideoStatParkingId& r);

struct VideoStatParkingSummary
{
    static constexpr int32_t kKind = 3;
    QX_DateTimeEx stuTime;
    int32_t nChannel;
    int32_t nPtzPresetId;
    int32_t emAreaType;  // 0: planned, with the ids; 1: open, with the next two
    int32_t nOpenAreaId;
    int32_t nParkingNum;
    int32_t nIdNum;
    VideoStatParkingId stuIds[32];
};
void Fields(Io& io, VideoStatParkingSummary& r);

struct VideoStatFaceHumanSummary
{
    static constexpr int32_t kKind = 4;
    int32_t nChannel;
    int32_t nPtzPresetId;
    QX_DateTimeEx stuTime;
    uint32_t nFaceCount;
    uint32_t nHumanCount;
};
void Fields(Io& io, VideoStatFaceHumanSummary& r);

struct VideoStatTankSummary
{
    static constexpr int32_t kKind = 5;
    int32_t nChannel;
    TankStatus emTankStatus;
    QX_DateTimeEx stuTime;
    uint32_t nCurrentRatio;
};
void Fields(Io& io, VideoStatTankSummary& r);

struct VideoStatStreamAttachParam
{
    int32_t nChannel;
    int32_t emType;  // the kind, which CAttach sets
};
void Fields(Io& io, VideoStatStreamAttachParam& r);

struct VideoStatDataQueryParam
{
    uint32_t dwSize = sizeof(VideoStatDataQueryParam);
    int32_t nChannel;
    int32_t nPtzPresetId;
    DateTime stuStartTime;
    DateTime stuEndTime;
    int32_t emType;
    int32_t nPartitionNum;
};
void Fields(Io& io, VideoStatDataQueryParam& r);

struct VideoStatDataResult
{
    uint32_t dwSize = sizeof(VideoStatDataResult);
    uint32_t nFirst;
    uint32_t nValueNum;
    uint32_t nValues[128];
};

// From a block of 32-bit words: the first value, the count, the values. False: there is none.
bool CopyVideoStatData(const void* source, int length, VideoStatDataResult* output);

struct HeadLiftQueryParam
{
    uint32_t dwSize = sizeof(HeadLiftQueryParam);
    int32_t nChannel;
    int32_t nPtzPresetId;
};
void Fields(Io& io, HeadLiftQueryParam& r);

struct HeadLiftResult
{
    uint32_t dwSize = sizeof(HeadLiftResult);
    uint32_t nFaceCount;
    uint32_t nHumanCount;
};
void Fields(Io& io, HeadLiftResult& r);

namespace ReqVideoStatistics {

template <class Summary>
class CAttach : public Attach<"videoStatisticsService.attach", "client.notifyVideoStatStream", Summary,
                              VideoStatStreamAttachParam, Proc::IdXorSession, From<"VideoStatSummary">>
{
public:
    CAttach() { this->in.emType = Summary::kKind; }
};
template <class Summary>  // whatever the device calls the notification
using CNotifyVideoStatStream = Notification<"", Member<"VideoStatSummary", Summary>>;
using CDetach = Detach<"videoStatisticsService.detach", Answer::Result>;
using CGetStatData = Request<"videoStatisticsService.getStatData", VideoStatDataQueryParam, None, Answer::Result>;
using CGetHeadLiftData = Request<"videoStatisticsService.getHeadLiftData", HeadLiftQueryParam, HeadLiftResult>;

}  // namespace ReqVideoStatistics

}  // namespace kt::servers
