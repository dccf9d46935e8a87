// Buses: their lines and schedules, what is sent to their drivers, and what they report.
#pragma once

#include <vector>

#include "api/QorlixControl.h"
#include "ktprotocolstack/base/CRequest.h"
#include "ktprotocolstack/storage/BusNotices.h"

namespace kt::storage {

using CReqBusInstance = Instance<"bus.factory.instance">;
using CReqBusDestroy = Request<"bus.destroy", None, None, Answer::Result>;

// ---- notices ----

struct BusAttachParam  // asks for all
{
};
void Fields(Io& io, BusAttachParam& param);

struct BusNoticeList
{
    std::vector<ResultItem> notices;  // each with its BusNotifyCode and the record of that
};
void Fields(Io& io, BusNoticeList& list);  // only read

using CReqBusAttach = Attach<"bus.attach", "client.notifyBusInfo", BusNoticeList, BusAttachParam, Proc::IdXorSession,
                             SignedProc | ObjectAlways | PlainRefusal>;

struct BusDetachParam
{
};
void Fields(Io& io, BusDetachParam& param);
using CReqBusDetach = Request<"bus.detach", BusDetachParam, None, Answer::Result, ObjectAlways>;

struct BusConfirmEventItem
{
    uint32_t dwSize = sizeof(BusConfirmEventItem);
    BusNotifyCode emCode;
    DateTime stuTime;  // not sent
    int32_t nUTC;
};
void Fields(Io& io, BusConfirmEventItem& item);
void CopyBusConfirmEventItem(const BusConfirmEventItem* from, BusConfirmEventItem* to);

struct BusConfirmEventParam
{
    uint32_t dwSize = sizeof(BusConfirmEventParam);
    uint32_t dwCount;
    BusConfirmEventItem stuItems[8];
};
void Fields(Io& io, BusConfirmEventParam& param);
void CopyBusConfirmEventParam(const BusConfirmEventParam* from, BusConfirmEventParam* to);

struct BusEventInfoParam
{
    uint32_t dwSize = sizeof(BusEventInfoParam);
    char szText[256];
    char szURL[256];
    int32_t nChannel;
    char szPlateNumber[32];
    DateTime stuEventTime;
};
void Fields(Io& io, BusEventInfoParam& param);

using CReqBusConfirmEvent = Request<"bus.confirmEvent", BusConfirmEventParam>;
using CReqDispatchEventInfo = Request<"bus.dispatchEventInfo", BusEventInfoParam>;

// ---- lines ----

struct BusCheckLineParam
{
    uint32_t dwSize = sizeof(BusCheckLineParam);
    char szLineID[32];
    char szDesignation[32];
    BusLineDirection emDirection;
    int32_t nSiteCount;
    char szDirectionName[32];
    char szVersion[32];
};
void Fields(Io& io, BusCheckLineParam& param);
void CopyBusCheckLineParam(const BusCheckLineParam* from, BusCheckLineParam* to);

inline constexpr const char* kBusLineRecvStatuses[] = {"Unknown", "Updated", "NotUpdated"};
using BusLineRecvStatus = Named<kBusLineRecvStatuses, 0, NoCase>;

struct BusCheckLineResult
{
    uint32_t dwSize = sizeof(BusCheckLineResult);
    char szDeviceID[32];
    char szLineID[32];
    BusLineRecvStatus emRecvStatus;
};
void Fields(Io& io, BusCheckLineResult& result);
void CopyBusCheckLineResult(const BusCheckLineResult* from, BusCheckLineResult* to);

struct BusLinePoint
{
    int32_t nLongitude;
    int32_t nLatitude;
};
void Fields(Io& io, BusLinePoint& point);

struct BusInflexionInfo
{
    int32_t nLimitDistance;
    uint32_t dwPointNum;
    BusLinePoint stuPoints[64];
    std::vector<BusLinePoint> externalPoints;  // sent in the places of the first of those, and beyond them
    int32_t nLimitDuration;
};
void Fields(Io& io, BusInflexionInfo& info);

inline constexpr const char* kBusAreaTypes[] = {"Enclosure", "Circle"};
using BusAreaType = Named<kBusAreaTypes, 0, ElseFirst>;

struct BusLineInfo  // a line with one of its stops
{
    uint32_t dwSize = sizeof(BusLineInfo);
    char szLineID[32];
    int32_t nSiteCount;
    BusLineDirection emDirection;
    int32_t nSiteNum;
    char szSiteID[32];
    char szSiteName[32];
    BusAreaType emAreaType;
    uint32_t dwPointNum;
    BusLinePoint stuPoints[64];
    int32_t nRadius;
    int32_t nSpeed;
    int32_t nDriverTime;
    int32_t nTicketPrice;
    QX_TimeSection stuTimeSchedule[8][6];
    char szDesignation[64];
    char szDirectionName[64];
    char szVersion[32];
    BOOL bUseLongSiteName;  // 1: the next is sent rather than szSiteName
    char szLongSiteName[128];
    BusInflexionInfo stuInflexion;
    QX_TimeSection stuTimeScheduleEx[8][36];  // only CReqBusDispatchLineInfoEx sends it
};
void Fields(Io& io, BusLineInfo& line);
void CopyBusLineInfo(const BusLineInfo* from, BusLineInfo* to);

struct BusDispatchLineParam
{
    uint32_t dwSize = sizeof(BusDispatchLineParam);
    uint32_t dwLineNum;
    BusLineInfo stuLines[32];
};
void Fields(Io& io, BusDispatchLineParam& param);
void CopyBusDispatchLineParam(const BusDispatchLineParam* from, BusDispatchLineParam* to);

struct BusDispatchLineExParam
{
    uint32_t dwSize = sizeof(BusDispatchLineExParam);
    std::vector<BusLineInfo> stuLines;
};
void Fields(Io& io, BusDispatchLineExParam& param);
void CopyBusDispatchLineExParam(const BusDispatchLineExParam* from, BusDispatchLineExParam* to);

struct BusHttpsServer
{
    char szIPAddress[64];
    int32_t nPort;
};
void Fields(Io& io, BusHttpsServer& server);

struct BusHttpsServersParam
{
    uint32_t dwSize = sizeof(BusHttpsServersParam);
    uint32_t dwServerNum;
    BusHttpsServer stuServers[4];
    char szToken[128];
};
void Fields(Io& io, BusHttpsServersParam& param);

using CReqBusCheckLineInfo =
    Request<"bus.checkLine", Member<"lineInfo", BusCheckLineParam>, Member<"checkResult", BusCheckLineResult>>;
using CReqBusDispatchLineInfo = Request<"bus.dispatchLineInfo", BusDispatchLineParam>;
using CReqBusDispatchLineInfoEx = Request<"bus.dispatchLineInfo", BusDispatchLineExParam>;
using CReqBusDispatchHttpsServers = Request<"bus.dispatchHttpsServers", BusHttpsServersParam>;

// ---- schedules ----

struct BusScheduleParam
{
    uint32_t dwSize = sizeof(BusScheduleParam);
    char szLineID[64];
    BusLineDirection emDirection;
    QX_DateTimeEx stuStartTime;
};
void Fields(Io& io, BusScheduleParam& param);
void CopyBusScheduleParam(const BusScheduleParam* from, BusScheduleParam* to);

inline constexpr const char* kBusWorkPlanStates[] = {"Closure", "Running"};
using BusWorkPlanState = Named<kBusWorkPlanStates, 0, ElseFirst>;

struct BusWorkPlanParam
{
    uint32_t dwSize = sizeof(BusWorkPlanParam);
    char szID[32];
    QX_DateTimeEx stuStartTime;
    char szDriverName[64];
    char szStartSite[64];
    char szEndSite[64];
    BusWorkPlanState emState;
};
void Fields(Io& io, BusWorkPlanParam& param);
void CopyBusWorkPlanParam(const BusWorkPlanParam* from, BusWorkPlanParam* to);

struct BusWorkPlanRecord
{
    uint32_t dwSize = sizeof(BusWorkPlanRecord);
    BusWorkPlanParam stuPlan;
};
void CopyBusWorkPlanRecord(const BusWorkPlanRecord* from, BusWorkPlanRecord* to);

struct BusWeatherForecastParam
{
    uint32_t dwSize = sizeof(BusWeatherForecastParam);
    int32_t nHighTemperature;
    int32_t nLowTemperature;
    int32_t nCurrentTemperature;
    char szWeatherState[64];
    int32_t nWeatherCode;
};
void Fields(Io& io, BusWeatherForecastParam& param);

using CReqBusScheduleInfo = Request<"bus.schedule", BusScheduleParam>;
using CReqBusDispatchWorkPlan = Request<"bus.dispatchWorkPlan", BusWorkPlanParam>;
using CReqBusPushWeatherForecast = Request<"bus.pushWeatherForecast", Member<"info", BusWeatherForecastParam>>;

}  // namespace kt::storage
