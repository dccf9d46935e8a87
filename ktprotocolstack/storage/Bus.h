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

class CReqBusAttach : public Request<"bus.attach", None, None, Answer::Result, ObjectAlways>
{
public:
    std::vector<ResultItem> notices;  // of the last notification; their codes are positions in kBusNotices

protected:
    bool PackParams(Value& root) override;
    bool ParseResult(const Value& packet) override;
};

struct BusDetachParam
{
};
void Fields(Io& io, BusDetachParam& param);
using CReqBusDetach = Request<"bus.detach", BusDetachParam, None, Answer::Result, ObjectAlways>;

struct BusConfirmEventItem
{
    BusNotice emCode;
    int32_t nUTC;
};
void Fields(Io& io, BusConfirmEventItem& item);

struct BusConfirmEventParam
{
    uint32_t dwSize = sizeof(BusConfirmEventParam);
    uint32_t dwCount;
    BusConfirmEventItem stuItems[8];
};
void Fields(Io& io, BusConfirmEventParam& param);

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

// ---- lines; directions are positions in kBusDirections ----

struct BusCheckLineParam
{
    uint32_t dwSize = sizeof(BusCheckLineParam);
    char szLineID[32];
    char szDesignation[32];
    int32_t emDirection;
    int32_t nSiteCount;
    char szDirectionName[32];
    char szVersion[32];
};
void Fields(Io& io, BusCheckLineParam& param);

inline constexpr const char* kRecvStatuses[] = {"Unknown", "Updated", "NotUpdated"};
using RecvStatus = Named<kRecvStatuses, 0, NoCase>;

struct BusCheckLineResult
{
    uint32_t dwSize = sizeof(BusCheckLineResult);
    char szDeviceID[32];
    char szLineID[32];
    RecvStatus emRecvStatus;
};
void Fields(Io& io, BusCheckLineResult& result);

struct BusLinePoint
{
    int32_t nLongitude;
    int32_t nLatitude;
};
void Fields(Io& io, BusLinePoint& point);

struct BusInflexionInfo
{
    int32_t nLimitDistance;
    std::vector<BusLinePoint> stuPoints;
    int32_t nLimitDuration;
};
void Fields(Io& io, BusInflexionInfo& info);

inline constexpr const char* kAreaTypes[] = {"Enclosure", "Circle"};
using AreaType = Named<kAreaTypes, 0, ElseFirst>;

struct BusLineInfo  // a line with one of its stops
{
    char szLineID[32];
    int32_t nSiteCount;
    int32_t emDirection;
    int32_t nSiteNum;
    char szSiteID[32];
    char szSiteName[128];
    AreaType emAreaType;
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
    BusInflexionInfo stuInflexion;
};
void Fields(Io& io, BusLineInfo& line);

struct BusDispatchLineParam
{
    uint32_t dwSize = sizeof(BusDispatchLineParam);
    uint32_t dwLineNum;
    BusLineInfo stuLines[32];
};
void Fields(Io& io, BusDispatchLineParam& param);

struct BusLineInfoEx : BusLineInfo
{
    QX_TimeSection stuTimeScheduleEx[8][36];
};
void Fields(Io& io, BusLineInfoEx& line);

struct BusDispatchLineExParam
{
    std::vector<BusLineInfoEx> stuLines;
};
void Fields(Io& io, BusDispatchLineExParam& param);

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
    int32_t emDirection;
    QX_DateTimeEx stuStartTime;
};
void Fields(Io& io, BusScheduleParam& param);

inline constexpr const char* kPlanStates[] = {"Closure", "Running"};
using PlanState = Named<kPlanStates, 0, ElseFirst>;

struct BusWorkPlanParam
{
    uint32_t dwSize = sizeof(BusWorkPlanParam);
    char szID[32];
    QX_DateTimeEx stuStartTime;
    char szDriverName[64];
    char szStartSite[64];
    char szEndSite[64];
    PlanState emState;
};
void Fields(Io& io, BusWorkPlanParam& param);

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
