// Heat maps and counts of people in areas.
#pragma once

#include <vector>

#include "ktprotocolstack/base/Channel.h"
#include "ktprotocolstack/base/Geometry.h"
#include "ktprotocolstack/base/Time.h"

namespace kt::servers {

// ---- heat maps ----

inline constexpr const char* kHeatMapTypes[] = {"", "AverageStayTime", "HumanStatistics", "HumanTrack"};
using HeatMapType = Named<kHeatMapTypes>;

struct HeatMapQueryParam
{
    uint32_t dwSize = sizeof(HeatMapQueryParam);
    uint32_t nSID;  // of the subscription
    int32_t nPlanID;
    DateTime stuStartTime;
    DateTime stuEndTime;
    HeatMapType emHeatMapType;
};
bool Fields(Io& io, HeatMapQueryParam& r);  // false: no type

struct HeatMapQueryResult
{
    uint32_t dwSize = sizeof(HeatMapQueryResult);
    uint32_t nToken;
};
void Fields(Io& io, HeatMapQueryResult& r);

struct HeatMapNotifyInfo
{
    uint32_t nToken;
    HeatMapType emHeatMapType;
    uint8_t byReserved[1024];
};
void Fields(Io& io, HeatMapNotifyInfo& r);

struct HeatMapMetaDataAttachParam
{
    uint32_t dwSize = sizeof(HeatMapMetaDataAttachParam);
    int32_t bCondition;  // 1: the next four are used
    uint32_t nOverX;
    uint32_t nOverY;
    uint32_t nOverTimeUpload;
    uint32_t nOverPieceUpload;
    uint8_t byReserved[152];
};
void Fields(Io& io, HeatMapMetaDataAttachParam& r);

struct HeatMapMetaDataItem
{
    uint32_t nObjectID;
    int32_t nPersonX;
    int32_t nPersonY;
    uint32_t nDuration;
    DateTime stuStartTime;
    uint8_t byReserved[256];
};
void Fields(Io& io, HeatMapMetaDataItem& r);

struct HeatMapMetaDataNotifyInfo
{
    uint32_t nChannel;
    std::vector<HeatMapMetaDataItem> stuItems;
    uint8_t byReserved[256];
};
void Fields(Io& io, HeatMapMetaDataNotifyInfo& r);

// ---- areas and counts ----

inline constexpr const char* kVideoStatAreaTypes[] = {"", "QueueDetection", "ManNumDetection", "NumberStat",
                                                      "StereoNumberStat"};
using VideoStatAreaType = Named<kVideoStatAreaTypes>;

struct VideoStatAreaInfo
{
    uint16_t nAreaID;
    VideoStatAreaType emType;
    int32_t nPointNum;
    ShortPoint stuDetectRegion[20];
    char szAreaName[64];
    uint8_t byReserved[1024];
};
void Fields(Io& io, VideoStatAreaInfo& r);

struct VideoStatAreaInfoResult
{
    uint32_t dwSize = sizeof(VideoStatAreaInfoResult);
    int32_t nChannel;
    int32_t nAreaNum;
    VideoStatAreaInfo stuAreas[20];
};
void Fields(Io& io, VideoStatAreaInfoResult& r);

inline constexpr const char* kVideoStatGranularities[] = {"", "Minute"};
using VideoStatGranularity = Named<kVideoStatGranularities>;

struct VideoStatisticsAttachParam
{
    uint32_t dwSize = sizeof(VideoStatisticsAttachParam);
    VideoStatGranularity emGranularity;
    char szRuleType[32];
    char szStartTime[40];
    uint16_t nCycle;
    int32_t nMinStayTimeNum;
    int32_t nMinStayTimes[8];
};
void Fields(Io& io, VideoStatisticsAttachParam& r);

struct VideoStatisticsStreamInfo
{
    int32_t nChannel;
    int32_t nPtzPresetId;
    char szRuleName[128];
    char szStartTime[20];
    char szRuleType[32];
    VideoStatGranularity emGranularity;
    uint16_t nCycle;
    uint16_t nAreaID;
    uint32_t nEnteredSubtotal;
    uint32_t nExitedSubtotal;
    uint32_t nPassedSubtotal;
    int32_t nInsideTotal;
    int32_t nInsideTotalStayTime;
    int32_t nManStayNum;
    int32_t nManStaySummary[8];
    int32_t nStayTimeNum;
    int32_t nTotalStayTimeSummary[8];
    uint8_t byReserved[940];
};
void Fields(Io& io, VideoStatisticsStreamInfo& r);

// ---- the summary of a channel ----

struct VideoStatSubtotal
{
    int32_t nTotal;
    int32_t nHour;
    int32_t nToday;
    int32_t nTotalInTimeSection;
    uint32_t nTotalNonMotor;
    uint32_t nHourNonMotor;
    uint32_t nTodayNonMotor;
    uint32_t nTotalPig;
    uint32_t nHourPig;
    uint32_t nTodayPig;
    uint32_t nTotalPigInTimeSection;
    uint8_t byReserved[224];
};
void Fields(Io& io, VideoStatSubtotal& r);

struct VideoStatStayEntry
{
    DateTime stuEnterTime;
    DateTime stuExitTime;
    uint8_t byReserved[128];
};
void Fields(Io& io, VideoStatStayEntry& r);

struct VideoStatInside
{
    uint32_t nTotal;
    uint32_t nToday;
    uint32_t nTotalNonMotor;
    uint32_t nTodayNonMotor;
    uint32_t nTotalPig;
    uint32_t nTodayPig;
    int32_t nManStayNum;
    VideoStatStayEntry stuManStays[32];
    int32_t nNonMotorStayNum;
    VideoStatStayEntry stuNonMotorStays[32];
    int32_t nPigStayNum;
    VideoStatStayEntry stuPigStays[32];
};
void Fields(Io& io, VideoStatInside& r);

inline constexpr const char* kVideoStatSummaryRuleTypes[] = {"", "NumberStat", "ManNumDetection", "QueueDetection"};
using VideoStatSummaryRuleType = Named<kVideoStatSummaryRuleTypes>;

struct VideoStatSummaryInfo
{
    int32_t nChannel;
    char szRuleName[32];
    QX_DateTimeEx stuTime;
    VideoStatSubtotal stuEntered;
    VideoStatSubtotal stuExited;
    VideoStatInside stuInside;
    VideoStatSubtotal stuPassed;
    VideoStatSummaryRuleType emRuleType;
    uint32_t nPlanID;
    uint32_t nAreaID;
};
void Fields(Io& io, VideoStatSummaryInfo& r);

bool ParseVideoStatSummaryItem(const Value& holder, const std::string& name, VideoStatSummaryInfo* out);
bool ParseVideoStatSummary(const Value& holder, VideoStatSummaryInfo* out);  // devices call it by two names

namespace ReqVideoStatServer {

using CInstance = Instance<"videoStatServer.factory.instance", ServiceChannel>;
using CDestroy = Request<"videoStatServer.destroy">;
using CAttachHeatMapProc = Attach<"videoStatServer.attachHeatMapProc", "videoStatServer.notifyHeatMap",
                                  HeatMapNotifyInfo, None, Proc::IdXorSession>;
// Reads every packet, whatever the device calls it; so does CNotifyStream.
using CNotifyHeatMap = Request<"videoStatServer.notifyHeatMap", None, HeatMapNotifyInfo, Answer::Always>;
using CDetachHeatMapProc = Detach<"videoStatServer.detachHeatMapProc", Answer::Result>;

class CGetHeatMap : public Request<"videoStatServer.getHeatMap", HeatMapQueryParam, HeatMapQueryResult>
{
protected:
    bool ParseResult(const Value& answer) override
    {
        return answer["params"]["SID"].asUInt() == in.nSID && Request::ParseResult(answer);
    }
};

using CReqGetAreaInfo = Request<"videoStatServer.getAreaInfo", None, VideoStatAreaInfoResult>;
using CAttachStatistics = Attach<"videoStatServer.attachStatistics", "client.notifyVideoStatisticsStream",
                                 VideoStatisticsStreamInfo, VideoStatisticsAttachParam, Proc::None>;
using CNotifyStream = Request<"client.notifyVideoStatisticsStream", None, VideoStatisticsStreamInfo, Answer::Always>;
using CDetachStreamProc = Detach<"videoStatServer.detachStatistics", Answer::Result>;

}  // namespace ReqVideoStatServer

class CReqAttachHeatMapMetaData
    : public Attach<"videoStatServer.attachHeatMapMetaData", "client.notifyHeatMapMetaData", HeatMapMetaDataNotifyInfo,
                    HeatMapMetaDataAttachParam, Proc::None, From<"Info">, SignedSid, TakesSid>
{
public:
    int GetResultState() override { return m_packetKind; }  // 1: the last packet was no answer, be it a good one or not

protected:
    bool ParseResult(const Value& packet) override
    {
        m_packetKind = packet["result"].isNull();
        return Attach::ParseResult(packet);
    }

private:
    int m_packetKind = 0;
};
using CReqDetachHeatMapMetaData = Detach<"videoStatServer.detachHeatMapMetaData", Answer::Any, SignedSid>;
using CReqClearSectionStat = Request<"videoStatServer.clearSectionStat">;

}  // namespace kt::servers
