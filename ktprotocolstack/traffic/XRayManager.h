// How many packages X-ray machines have seen, as they report it.
#pragma once

#include "ktprotocolstack/traffic/XRayPackageFind.h"

namespace kt::traffic {

struct XRayStatisticsAttachParam
{
    uint32_t dwSize = sizeof(XRayStatisticsAttachParam);
    char UUID[52];
};
void Fields(Io& io, XRayStatisticsAttachParam& r);

struct XRayMassStatisticsAttachParam
{
    uint32_t dwSize = sizeof(XRayMassStatisticsAttachParam);
    char UUID[148];
};
void Fields(Io& io, XRayMassStatisticsAttachParam& r);

struct XRayStatisticsAckParam
{
    uint32_t SID;
    uint32_t statisticsInfoID;
    std::string UUID;
};
void Fields(Io& io, XRayStatisticsAckParam& r);

struct XRayMassStatisticsAckParam
{
    uint32_t statisticsInfoID;
    std::string UUID;
};
void Fields(Io& io, XRayMassStatisticsAckParam& r);

struct XRayStatisticsDetachParam
{
    int32_t SID;
    std::string UUID;
};
void Fields(Io& io, XRayStatisticsDetachParam& r);

struct XRayMassStatisticsDetachParam
{
    int32_t SID;
    std::string UUID;
};
void Fields(Io& io, XRayMassStatisticsDetachParam& r);

struct XRayPackageStatisticsNotify
{
    char UUID[52];
    uint32_t statisticsInfoID;
    QX_DateTimeEx startTime;
    QX_DateTimeEx endTime;
    uint32_t totalCount;
    uint32_t gradeCount;
    XRayGradeCount grades[16];
    uint32_t typeCount;
    XRayTypeCount types[64];
    int32_t needAck;
};
void Fields(Io& io, XRayPackageStatisticsNotify& r);

using NET_PACKAGE_STATISTICS_INFO = XRayPackageStatisticsInfo;

struct XRayMassStatisticsNotify
{
    char UUID[128];
    uint32_t statisticsInfoID;
    std::vector<NET_PACKAGE_STATISTICS_INFO> infos;
    int32_t statisticsType;  // one above the device's number, 0: none
    int32_t needAck;
};
void Fields(Io& io, XRayMassStatisticsNotify& r);

using CReqXRayAttachAlarmStatistics =
    Attach<"XRayManager.attachStatistics", "", None, XRayStatisticsAttachParam, Proc::None, AnyAnswer>;
using CReqXRayAckStatistics = Request<"XRayManager.ackStatistics", XRayStatisticsAckParam>;
using CReqXRayDetachStatistics = Request<"XRayManager.detachStatistics", XRayStatisticsDetachParam>;
using CReqAttachXRayMassStatistics =
    Attach<"XRayManager.attachMassStatistics", "", None, XRayMassStatisticsAttachParam, Proc::None, AnyAnswer>;
using CReqAckXRayMassStatistics = Request<"XRayManager.ackMassStatistics", XRayMassStatisticsAckParam>;
using CReqDetachXRayMassStatistics = Request<"XRayManager.detachMassStatistics", XRayMassStatisticsDetachParam>;
// These two send nothing, and read whatever packet they are given.
using CReqNotifyXRayPackageStatistics = Request<"", None, XRayPackageStatisticsNotify, Answer::Always>;
using CReqNotifyMassPackageStatistics = Request<"", None, XRayMassStatisticsNotify, Answer::Always>;

// ---- counts of a channel, which applications ask for with requests of their own ----

struct XRayStatisticsCondition
{
    uint32_t dwSize = sizeof(XRayStatisticsCondition);
    uint32_t channelCount;
    int32_t channels[10];
    QX_DateTimeEx startTime;
    QX_DateTimeEx endTime;
};
void Fields(Io& io, XRayStatisticsCondition& r);
inline constexpr auto PackXRayStatisticsCondition = &PackRecord<XRayStatisticsCondition>;

struct XRayPackInfo
{
    uint32_t totalNum;
    uint32_t gradePack[3];
    uint32_t typeNum[19];  // of the first of kXRayObjectTypes
    int32_t channel;
};
void Fields(Io& io, XRayPackInfo& r);

struct XRayPackInfoList
{
    uint32_t dwSize = sizeof(XRayPackInfoList);
    XRayPackInfo infos[10];
    int32_t count;
};
void Fields(Io& io, XRayPackInfoList& r);
inline constexpr auto ParseXRayPackInfoList = &ParseRecord<XRayPackInfoList>;

}  // namespace kt::traffic
