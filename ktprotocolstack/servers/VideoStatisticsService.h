// Streams of counts, of one kind each: where people stand, how many are in a region, which parking spaces are taken …
#pragma once

#include <variant>

#include "ktprotocolstack/base/Names.h"
#include "ktprotocolstack/base/Time.h"

namespace kt::servers {

enum class VideoStatKind : int32_t  // others have no record
{
    Position = 0,
    Region = 1,
    Parking = 3,
    FaceHuman = 4,
    Tank = 5,
};

struct VideoStatPositionSummary
{
    QX_DateTimeEx stuTime;
    int32_t nChannel;
    int32_t nPtzPresetId;
    int32_t nType;
    int32_t nPositionNum;
    uint32_t nPositions[32];
    uint8_t byReserved[2012];
};
void Fields(Io& io, VideoStatPositionSummary& r);

struct VideoStatRegionCount
{
    char szRegionName[128];
    uint32_t nRegionPeopleNum;
    uint8_t byReserved[1020];
};
void Fields(Io& io, VideoStatRegionCount& r);

struct VideoStatRegionSummary
{
    QX_DateTimeEx stuTime;
    uint32_t nChannel;
    uint32_t nPresetId;
    int32_t nRegionNum;
    VideoStatRegionCount stuRegions[16];
    uint8_t byReserved[1024];
};
void Fields(Io& io, VideoStatRegionSummary& r);

struct VideoStatParkingId
{
    int32_t nId;
    uint32_t nIsUsed;
    uint8_t byReserved[512];
};
void Fields(Io& io, VideoStatParkingId& r);

enum class VideoStatParkingArea : int32_t
{
    Planned,
    Open
};

struct VideoStatParkingSummary
{
    QX_DateTimeEx stuTime;
    int32_t nChannel;
    int32_t nPtzPresetId;
    VideoStatParkingArea emAreaType;  // an open one has the next two, a planned one the ids
    int32_t nOpenAreaId;
    int32_t nParkingNum;
    int32_t nIdNum;
    VideoStatParkingId stuIds[32];
    uint8_t byReserved[2048];
};
void Fields(Io& io, VideoStatParkingSummary& r);

struct VideoStatFaceHumanSummary
{
    int32_t nChannel;
    int32_t nPtzPresetId;
    QX_DateTimeEx stuTime;
    uint32_t nFaceCount;
    uint32_t nHumanCount;
    uint8_t byReserved[1024];
};
void Fields(Io& io, VideoStatFaceHumanSummary& r);

struct VideoStatTankSummary
{
    int32_t nChannel;
    TankStatus emTankStatus;
    QX_DateTimeEx stuTime;
    uint32_t nCurrentRatio;
    uint8_t byReserved[1024];
};
void Fields(Io& io, VideoStatTankSummary& r);

struct VideoStatStreamAttachParam
{
    int32_t nChannel;
    VideoStatKind emType;
};
void Fields(Io& io, VideoStatStreamAttachParam& r);

struct VideoStatDataQueryParam
{
    uint32_t dwSize = sizeof(VideoStatDataQueryParam);
    int32_t nChannel;
    int32_t nPtzPresetId;
    DateTime stuStartTime;
    DateTime stuEndTime;
    int32_t nType;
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
    uint8_t byReserved[1024];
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

using CAttach = Attach<"videoStatisticsService.attach", "", None, VideoStatStreamAttachParam, Proc::IdXorSession>;

// Reads every packet, whatever the device calls it, as the kind that was subscribed to.
class CNotifyVideoStatStream : public IREQ
{
public:
    using Record = std::variant<std::monostate, VideoStatPositionSummary, VideoStatRegionSummary,
                                VideoStatParkingSummary, VideoStatFaceHumanSummary, VideoStatTankSummary>;

    explicit CNotifyVideoStatStream(VideoStatKind kind) : IREQ("client.notifyVideoStatStream", 0), m_kind(kind) {}

    const Record& GetRecord() const { return m_record; }  // of the last notification
    void ReleaseRecord() { m_record = {}; }

protected:
    bool ParseResult(const Value& packet) override;

private:
    const VideoStatKind m_kind;
    Record m_record;
};

using CDetach = Detach<"videoStatisticsService.detach", Answer::Result, ProcAlways>;
using CGetStatData = Request<"videoStatisticsService.getStatData", VideoStatDataQueryParam, None, Answer::Result>;
using CGetHeadLiftData = Request<"videoStatisticsService.getHeadLiftData", HeadLiftQueryParam, HeadLiftResult>;

}  // namespace ReqVideoStatistics

}  // namespace kt::servers
