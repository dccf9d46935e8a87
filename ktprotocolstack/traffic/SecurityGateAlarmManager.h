// What a security gate counts, as it reports it; it may want an acknowledgement.
#pragma once

#include "ktprotocolstack/traffic/SecurityGate.h"

namespace kt::traffic {

struct SecurityGateAlarmStatisticsAttachParam
{
    uint32_t dwSize = sizeof(SecurityGateAlarmStatisticsAttachParam);
    char uuid[52];
};
void Fields(Io& io, SecurityGateAlarmStatisticsAttachParam& r);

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

using CReqSecurityGateAttachAlarmStatistics = Attach<"SecurityGateAlarmManager.attachStatistics", "", None,
                                                     SecurityGateAlarmStatisticsAttachParam, Proc::None, AnyAnswer>;
using CReqSecurityGateAckAlarmStatistics = Request<"SecurityGateAlarmManager.ackStatistics", SecurityGateStatisticsAck>;
using CReqSecurityGateDetachAlarmStatistics =
    Request<"SecurityGateAlarmManager.detachStatistics", SecurityGateStatisticsSubscription>;
using CReqSecurityGateNotifyAlarmStatistics = Request<"", None, SecurityGateAlarmStatisticsInfo, Answer::Always>;

struct SecurityGateAlarmMassStatisticsAttachParam
{
    uint32_t dwSize = sizeof(SecurityGateAlarmMassStatisticsAttachParam);
    char uuid[148];
};
void Fields(Io& io, SecurityGateAlarmMassStatisticsAttachParam& r);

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
    Attach<"SecurityGateAlarmManager.attachMassStatistics", "", None, SecurityGateAlarmMassStatisticsAttachParam,
           Proc::None, AnyAnswer>;
using CReqAckSecurityGateAlarmMassStatistics =
    Request<"SecurityGateAlarmManager.ackMassStatistics", Member<"AckInfo", SecurityGateMassStatisticsAck>>;
using CReqDetachSecurityGateAlarmMassStatistics =
    Request<"SecurityGateAlarmManager.detachStatistics", Member<"Condition", SecurityGateStatisticsSubscription>>;
// Entries are taken all or none, so that none is acknowledged unseen.
using CReqNotifyMassGateAlarmStatistics =
    Request<"", None, SecurityGateAlarmMassStatisticsInfo, Answer::Always, ClearsOut>;

}  // namespace kt::traffic
