// Searches for what a security gate counted, period by period.
#pragma once

#include <vector>

#include "ktprotocolstack/traffic/SecurityGate.h"

namespace kt::traffic {

struct SecurityGateStatisticsFindParam
{
    uint32_t dwSize = sizeof(SecurityGateStatisticsFindParam);
    DateTime startTime;
    DateTime endTime;
    uint32_t granularity;
    uint8_t byReserved[1020];
};
static_assert(sizeof(SecurityGateStatisticsFindParam) == 1076);
void Fields(Io& io, SecurityGateStatisticsFindParam& r);

struct SecurityGateStatisticsFindResult
{
    uint32_t dwSize = sizeof(SecurityGateStatisticsFindResult);
    uint32_t token;
    uint32_t total;
};
static_assert(sizeof(SecurityGateStatisticsFindResult) == 12);
void Fields(Io& io, SecurityGateStatisticsFindResult& r);

struct SecurityGateStatisticsNextParam
{
    uint32_t dwSize = sizeof(SecurityGateStatisticsNextParam);
    uint32_t token;
    int32_t count;
};
static_assert(sizeof(SecurityGateStatisticsNextParam) == 12);
void Fields(Io& io, SecurityGateStatisticsNextParam& r);

struct SecurityGateStatisticsPeriod
{
    DateTime startTime;
    DateTime endTime;
    SecurityGateCounts counts;
    int32_t classCount;
    SecurityGateClassifyCount classes[32];
    uint8_t byReserved[1024];
};
void Fields(Io& io, SecurityGateStatisticsPeriod& r);

struct SecurityGateStatisticsNextResult
{
    uint32_t dwSize = sizeof(SecurityGateStatisticsNextResult);
    uint32_t found;
    std::vector<SecurityGateStatisticsPeriod> periods;
    int32_t periodCount;
};
void Fields(Io& io, SecurityGateStatisticsNextResult& r);

struct SecurityGateStatisticsStopParam
{
    uint32_t dwSize = sizeof(SecurityGateStatisticsStopParam);
    uint32_t token;
};
void Fields(Io& io, SecurityGateStatisticsStopParam& r);

using CReqStartFindSecurityGateStatistics =
    Request<"SecurityGateStatisticsFind.startFind", SecurityGateStatisticsFindParam, SecurityGateStatisticsFindResult>;
using CReqFindNextSecurityGateStatistics =
    Request<"SecurityGateStatisticsFind.findNext", SecurityGateStatisticsNextParam, SecurityGateStatisticsNextResult>;
using CReqStopFindSecurityGateStatistics =
    Request<"SecurityGateStatisticsFind.stopFind", SecurityGateStatisticsStopParam, None, Answer::Result>;

}  // namespace kt::traffic
