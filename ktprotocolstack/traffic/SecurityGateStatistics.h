// What a security gate counts: SecurityGateStatisticsFind searches it by period, SecurityGateAlarmManager reports it,
// SecurityGatePopulationStatistics has the people of the day.
#pragma once

#include "ktprotocolstack/base/Subscription.h"
#include "ktprotocolstack/traffic/SecurityGate.h"

namespace kt::traffic {

// ---- searches ----

struct SecurityGateStatisticsFindParam
{
    uint32_t dwSize;
    DateTime startTime;
    DateTime endTime;
    uint32_t granularity;
    uint8_t byReserved[1020];
};
static_assert(sizeof(SecurityGateStatisticsFindParam) == 1076);
void Fields(Io& io, SecurityGateStatisticsFindParam& r);

struct SecurityGateStatisticsFindResult
{
    uint32_t dwSize;
    uint32_t token;
    uint32_t total;
};
static_assert(sizeof(SecurityGateStatisticsFindResult) == 12);
void Fields(Io& io, SecurityGateStatisticsFindResult& r);

struct SecurityGateStatisticsNextParam
{
    uint32_t dwSize;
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
    uint32_t dwSize;
    uint32_t found;
    SecurityGateStatisticsPeriod periods[128];
    int32_t periodCount;
};
static_assert(sizeof(SecurityGateStatisticsNextResult) == 1189388);
void Fields(Io& io, SecurityGateStatisticsNextResult& r);

using CReqStartFindSecurityGateStatistics =
    Request<"SecurityGateStatisticsFind.startFind", SecurityGateStatisticsFindParam, SecurityGateStatisticsFindResult>;
using CReqFindNextSecurityGateStatistics =
    Request<"SecurityGateStatisticsFind.findNext", SecurityGateStatisticsNextParam, SecurityGateStatisticsNextResult>;
using CReqStopFindSecurityGateStatistics =
    Request<"SecurityGateStatisticsFind.stopFind", Member<"Token", uint32_t>, None, Answer::Result>;

// ---- reports, which may want an acknowledgement ----

struct SecurityGateStatisticsAck
{
    std::string uuid;
    uint32_t statisticsInfoID;
    uint32_t SID;
};
void Fields(Io& io, SecurityGateStatisticsAck& r);

struct SecurityGateStatisticsSubscription
{
    uint32_t SID;
    std::string uuid;
};
void Fields(Io& io, SecurityGateStatisticsSubscription& r);

struct SecurityGateAlarmStatisticsInfo
{
    char uuid[36];
    uint32_t statisticsInfoID;
    DateTimeMs startTime;
    uint8_t byReserved1[8];
    DateTimeMs endTime;
    uint8_t byReserved2[8];
    SecurityGateCounts counts;
    int32_t classCount;
    SecurityGateClassifyCount classes[32];
    uint8_t byReserved3[1024];
    bool needAck;
};
void Fields(Io& io, SecurityGateAlarmStatisticsInfo& r);

using CReqSecurityGateAttachAlarmStatistics =
    Subscription<"SecurityGateAlarmManager.attachStatistics", Member<"UUID", char[52]>>;
using CReqSecurityGateAckAlarmStatistics = Request<"SecurityGateAlarmManager.ackStatistics", SecurityGateStatisticsAck>;
using CReqSecurityGateDetachAlarmStatistics =
    Request<"SecurityGateAlarmManager.detachStatistics", SecurityGateStatisticsSubscription>;
using CReqSecurityGateNotifyAlarmStatistics = Request<"", None, SecurityGateAlarmStatisticsInfo, Answer::Always>;

struct SecurityGateMassStatisticsItem
{
    DateTime startTime;
    DateTime endTime;
    SecurityGateCounts counts;
    SecurityGateClassifyCount classes[32];
    int32_t classCount;
    uint8_t byReserved[1020];
};
void Fields(Io& io, SecurityGateMassStatisticsItem& r);

struct SecurityGateAlarmMassStatisticsInfo
{
    char uuid[128];
    uint32_t statisticsInfoID;
    int32_t count;
    Owned<SecurityGateMassStatisticsItem> items;
    uint32_t statisticsType;  // one above the device's number, 0: not given
    uint8_t byReserved[1020];
    bool needAck;
};
void Fields(Io& io, SecurityGateAlarmMassStatisticsInfo& r);

struct SecurityGateMassStatisticsAck
{
    std::string uuid;
    uint32_t statisticsInfoID;
};
void Fields(Io& io, SecurityGateMassStatisticsAck& r);

using CReqAttachSecurityGateAlarmMassStatistics =
    Subscription<"SecurityGateAlarmManager.attachMassStatistics", Member<"Condition", Member<"UUID", char[148]>>>;
using CReqAckSecurityGateAlarmMassStatistics =
    Request<"SecurityGateAlarmManager.ackMassStatistics", Member<"AckInfo", SecurityGateMassStatisticsAck>>;
using CReqDetachSecurityGateAlarmMassStatistics =
    Request<"SecurityGateAlarmManager.detachStatistics", Member<"Condition", SecurityGateStatisticsSubscription>>;
using CReqNotifyMassGateAlarmStatistics =
    Request<"", None, Member<"Info", SecurityGateAlarmMassStatisticsInfo>, Answer::Always>;

// ---- people ----

struct SecurityGatePopulationInfo
{
    uint32_t dwSize;
    uint32_t passPopulation;
    uint32_t metalAlarmPopulation;
    uint32_t reversePassPopulation;
    uint32_t reverseMetalAlarmPopulation;
    uint64_t tempNormalPopulation;
    uint64_t tempAlarmPopulation;
};
static_assert(sizeof(SecurityGatePopulationInfo) == 40);
void Fields(Io& io, SecurityGatePopulationInfo& r);

using CAttachPopulationStatisticsProc =
    SecurityGateAttach<"SecurityGatePopulationStatistics.attach", "client.notifySecurityGatePopulationStatistics",
                       SecurityGatePopulationInfo>;
using CDetachPopulationStatistics = Detach<"SecurityGatePopulationStatistics.detach">;
using CGetPopulationStatistics =
    Request<"SecurityGatePopulationStatistics.getPopulationStatistics", None, SecurityGatePopulationInfo>;
using CStartPopulationOverrunAlarm =
    Request<"SecurityGatePopulationStatistics.startPopulationOverrunAlarm",
            Member<"OverrunAlarmInfo", Member<"MaxPopulation", uint32_t>>, None, Answer::Result>;
using CResetPopulationStatistics =
    Request<"SecurityGatePopulationStatistics.resetPopulationStatistics", None, None, Answer::Result>;

}  // namespace kt::traffic
