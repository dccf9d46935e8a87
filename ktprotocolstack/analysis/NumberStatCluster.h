// People counted in areas, put together to clusters over periods of time: the rule, the results as they come, and the
// searches for stored ones.
#pragma once

#include <vector>

#include "ktprotocolstack/base/Time.h"

namespace kt::analysis {

// ---- results ----

struct ClusterInfoItem
{
    DateTime stuStartTime;
    DateTime stuEndTime;
    uint64_t nTotalNum;
};
void Fields(Io& io, ClusterInfoItem& item);

struct ClusterResultDetail
{
    char szAreaName[64];
    int32_t nAreaID;
    ClusterInfoItem stuClusterInfo[300];
    int32_t nClusterInfoNum;
};
void Fields(Io& io, ClusterResultDetail& detail);

struct NET_CLUSTER_RESULT_DETAIL_EXTERN  // what only notifications have of an area, not the pages of a search
{
    int32_t nTotalBatchNum[300];
    int32_t nClusterInfoNum;
};
void Fields(Io& io, NET_CLUSTER_RESULT_DETAIL_EXTERN& extension);

struct ClusterResultInfo
{
    char szRuleType[64];
    ClusterResultDetail stuDetail[50];
    int32_t nDetailNum;
    std::vector<NET_CLUSTER_RESULT_DETAIL_EXTERN> extensions;  // one for each detail
    uint64_t nCustomerBatchTotal;
    int32_t nBatchNo;
    int32_t nTotal;
    int32_t nIndex;
};
void Fields(Io& io, ClusterResultInfo& info);

// ---- the rule ----

struct ClusterAreaInfo
{
    int32_t nAreaID;
    int32_t nChannelNum;
    int32_t nChannels[128];
    char szAreaName[64];
    Original others;  // areas of the same rule for which the caller's array had no room; they are sent behind it
    Original original;
};
void Fields(Io& io, ClusterAreaInfo& area);

struct ClusterChannelRule
{
    int32_t nChannelID;
    int32_t nClusterRule;
    int32_t nBatchRule;
    Original original;
};
void Fields(Io& io, ClusterChannelRule& rule);

struct ClusterDuplicateTime
{
    int32_t nDuplicateStartHour;
    int32_t nDuplicateEndHour;
    int32_t nDuplicateStartMinute;
    int32_t nDuplicateEndMinute;
    Original original;
};
void Fields(Io& io, ClusterDuplicateTime& time);

struct ClusterBatchRule
{
    int32_t nAppearTimes;
    int32_t nAppearInterval;
    Original original;
};
void Fields(Io& io, ClusterBatchRule& rule);

struct ClusterBusinessHour
{
    int32_t nBusinessStart;
    int32_t nBusinessEnd;
    int32_t nBusinessStartMinute;
    int32_t nBusinessEndMinute;
    Original original;
};
void Fields(Io& io, ClusterBusinessHour& hour);

inline constexpr const char* kClusterGranularities[] = {"", "Minute", "Hour"};
using ClusterGranularity = Named<kClusterGranularities>;

struct ClusterGranularityInfo
{
    ClusterGranularity emGranularity;
    int32_t nCycle;
    Original original;
};
void Fields(Io& io, ClusterGranularityInfo& info);

struct ClusterFilter
{
    ClusterChannelRule stuChannelRules[256];
    int32_t nChannelRuleNum;
    Original original;
};
void Fields(Io& io, ClusterFilter& filter);

struct ClusterLocal
{
    BOOL bEnable;
    Original original;
};
void Fields(Io& io, ClusterLocal& local);

struct ClusterRuleSetParam
{
    uint32_t dwSize = sizeof(ClusterRuleSetParam);
    char szRuleType[32];         // names the one section that is sent, also when empty: "AreaInfo", "BatchRule" ...
    ClusterAreaInfo* pstuAreas;  // allocated by the caller
    int32_t nAreaNum;
    ClusterBatchRule stuBatchRule;
    ClusterBusinessHour stuBusinessHour;
    ClusterGranularityInfo stuGranularityInfo;
    ClusterFilter stuFilter;
    ClusterLocal stuLocal;
    ClusterDuplicateTime stuDuplicateTime[24];
    int32_t nDuplicateTimeNum;
};
void Fields(Io& io, ClusterRuleSetParam& param);

struct ClusterRuleSetResult
{
    uint32_t dwSize = sizeof(ClusterRuleSetResult);
    int32_t nState;
};
void Fields(Io& io, ClusterRuleSetResult& result);

struct ClusterRuleGetParam
{
    uint32_t dwSize = sizeof(ClusterRuleGetParam);
    int32_t nRuleTypeSelector;  // 1: the sections of szRuleType
    char szRuleType[32];
    int32_t nChannels[128];
    int32_t nChannelNum;
    int32_t nFilterSelector;  // 1: those of szRuleType for these channels
};
void Fields(Io& io, ClusterRuleGetParam& param);

struct ClusterRuleGetResult
{
    static constexpr bool kCallers = true;

    uint32_t dwSize = sizeof(ClusterRuleGetResult);
    int32_t nDuplicateTimeNum;
    ClusterDuplicateTime stuDuplicateTime[24];
    int32_t nMaxAreaNum;
    int32_t nRetAreaNum;
    ClusterAreaInfo* pstuAreas;  // allocated by the caller
    ClusterBatchRule stuBatchRule;
    ClusterBusinessHour stuBusinessHour;
    ClusterGranularityInfo stuGranularityInfo;
    ClusterFilter stuFilter;
    ClusterLocal stuLocal;
};
void Fields(Io& io, ClusterRuleGetResult& result);

struct ClusterStateParam
{
    uint32_t dwSize = sizeof(ClusterStateParam);
    int32_t nClusterDate;  // 0: any
};
void Fields(Io& io, ClusterStateParam& param);

struct ClusterStateInfo
{
    uint32_t dwSize = sizeof(ClusterStateInfo);
    int32_t nClusterState;
    QX_DateTimeEx stuDealTime;
    int32_t nClusterDate;
    int32_t nClusterType;
};
void Fields(Io& io, ClusterStateInfo& info);

// ---- searches ----

struct ClusterFindParam
{
    uint32_t dwSize = sizeof(ClusterFindParam);
    DateTime stuDate;
    char szRuleType[32];
    int32_t nAreaNum;
    int32_t nAreaID[50];
};
void Fields(Io& io, ClusterFindParam& param);

struct ClusterFindResult
{
    uint32_t dwSize = sizeof(ClusterFindResult);
    int32_t nToken;
    int32_t nTotalCount;
};
void Fields(Io& io, ClusterFindResult& result);

struct ClusterDoFindParam
{
    uint32_t dwSize = sizeof(ClusterDoFindParam);
    int32_t nToken;
    int32_t nBeginNumber;
    int32_t nCount;
};
void Fields(Io& io, ClusterDoFindParam& param);

struct ClusterDoFindResult
{
    static constexpr bool kCallers = true;

    uint32_t dwSize = sizeof(ClusterDoFindResult);
    char szRuleType[64];
    int32_t nFound;
    uint64_t nBatchTotal;
    ClusterResultDetail* pstuInfo;  // allocated by the caller
    int32_t nMaxNum;
    int32_t nRetNum;  // the next page begins behind them
};
void Fields(Io& io, ClusterDoFindResult& result);

struct ClusterStopFindParam
{
    uint32_t dwSize = sizeof(ClusterStopFindParam);
    int32_t nToken;
};
void Fields(Io& io, ClusterStopFindParam& param);

struct ClusterDetailFindParam
{
    uint32_t dwSize = sizeof(ClusterDetailFindParam);
    int32_t nClusterDate;
    BOOL bProfileID;  // whether the next is used
    int32_t nProfileID;
    int32_t nBatchID;
    int32_t nStaffType;
    int32_t nAreaID;
};
void Fields(Io& io, ClusterDetailFindParam& param);

struct ClusterDetailFindResult
{
    uint32_t dwSize = sizeof(ClusterDetailFindResult);
    int32_t nToken;
    int32_t nCount;
    QX_DateTimeEx stuClusterBeginTime;
    QX_DateTimeEx stuClusterEndTime;
};
void Fields(Io& io, ClusterDetailFindResult& result);

struct ClusterDetailDoFindParam
{
    uint32_t dwSize = sizeof(ClusterDetailDoFindParam);
    int32_t nToken;
    uint32_t nStartIndex;
    uint32_t nCount;
};
void Fields(Io& io, ClusterDetailDoFindParam& param);

struct ClusterDetailEntry
{
    int64_t nRcNo;
    char szTrackID[40];
    int64_t nProfileID;
    int64_t nChannel;
    int32_t nAge;
    int32_t nGender;
    int32_t nStaffType;
    QX_DateTimeEx stuEventTime;
    int32_t nHumanState;
    char szEmotion[20];
    int64_t nBatchID;
};
void Fields(Io& io, ClusterDetailEntry& entry);

struct ClusterDetailDoFindResult
{
    uint32_t dwSize = sizeof(ClusterDetailDoFindResult);
    uint32_t nFound;
    int32_t nTotal;
    std::vector<ClusterDetailEntry> stuEntries;
};
void Fields(Io& io, ClusterDetailDoFindResult& result);

using CAttachClusterResult = Attach<"NumberStatCluster.attachClusterResult", "NumberStatCluster.notifyClusterResult",
                                    ClusterResultInfo, None, Proc::None, From<"Info">, TakesSid>;
using CDetachClusterResult = Detach<"NumberStatCluster.detachClusterResult">;
using CSetClusterRule = Request<"NumberStatCluster.setClusterRule", ClusterRuleSetParam, ClusterRuleSetResult>;
using CReqGetClusterRule = Request<"NumberStatCluster.getClusterRule", ClusterRuleGetParam, ClusterRuleGetResult>;
using CGetClusterState = Request<"NumberStatCluster.getClusterState", ClusterStateParam, ClusterStateInfo>;

using CStartFindNumberStatCluster = Request<"NumberStatCluster.startFind", ClusterFindParam, ClusterFindResult>;
using CDoFindNumberStatCluster = Request<"NumberStatCluster.doFind", ClusterDoFindParam, ClusterDoFindResult>;
using CStopFindNumberStatCluster = Request<"NumberStatCluster.stopFind", ClusterStopFindParam, None, Answer::Result>;
using CStartFindDetailNumberStatCluster =
    Request<"NumberStatCluster.startFindDetail", ClusterDetailFindParam, ClusterDetailFindResult>;
using CDoFindDetailNumberStatCluster =
    Request<"NumberStatCluster.doFindDetail", ClusterDetailDoFindParam, ClusterDetailDoFindResult>;
using CStopFindDetailNumberStatCluster =
    Request<"NumberStatCluster.stopFindDetail", ClusterStopFindParam, None, Answer::Result>;

}  // namespace kt::analysis
