#include "ktprotocolstack/storage/Bus.h"
#include "Utils/ParamConvert.h"

namespace kt::storage {

// ---- notices ----

void Fields(Io& io, BusAttachParam&)
{
    if (!io.reads) io.Out()["event"][0] = "All";
}

void Fields(Io& io, BusNoticeList& list)
{
    const Value& items = io.In()["info"];
    for (uint32_t i = 0; items.isArray() && i < items.size(); ++i) {
        const Value& item = items[i];
        uint32_t code = 0;
        if (!ParseBusNotifyCode(item["Code"].asCString(), &code)) continue;
        ResultItem& notice = Append(list.notices);
        notice.code = code;
        notice.record = DecodeBusNotice(int32_t(code), item["Data"], item["Action"].asString());
        notice.recordSize = notice.record.get_deleter().nSize;
    }
}

void Fields(Io& io, BusDetachParam&)
{
    if (!io.reads) io.Out()["proc"] = 1;  // whatever the subscription's was
}

void Fields(Io& io, BusConfirmEventItem& item)
{
    io("Code", item.emCode)("UTC", item.nUTC);
}

void Fields(Io& io, BusConfirmEventParam& param)
{
    io("event", List{param.dwCount, param.stuItems, ArrayWhenEmpty});
}

void Fields(Io& io, BusEventInfoParam& param)
{
    io("Text", param.szText)("URL", param.szURL);
    Io event = io.At("EventInfo");
    event("Channel", param.nChannel)("PlateNumber", param.szPlateNumber)("EventTime", param.stuEventTime);
}

// ---- lines ----

void Fields(Io& io, BusCheckLineParam& param)
{
    io("LineID", param.szLineID)("Designation", param.szDesignation)("Direction", param.emDirection);
    io("SiteCount", param.nSiteCount)("DirectionName", param.szDirectionName)("Version", param.szVersion);
}

void Fields(Io& io, BusCheckLineResult& result)
{
    io("DeviceID", result.szDeviceID)("LineID", result.szLineID);
    io("RecvStatus", result.emRecvStatus);
}

void Fields(Io& io, BusLinePoint& point)
{
    io("Longitude", point.nLongitude)("Latitude", point.nLatitude);
}

void Fields(Io& io, BusInflexionInfo& info)
{
    io("LimitDistance", info.nLimitDistance)("LimitDuration", info.nLimitDuration);
    io("PointArray", List{info.dwPointNum, info.stuPoints, ArrayWhenEmpty});
    if (!io.reads) io("PointArray", info.externalPoints);
}

void Fields(Io& io, BusLineInfo& line)
{
    io("LineID", line.szLineID)("Designation", line.szDesignation)("SiteCount", line.nSiteCount);
    io("Direction", line.emDirection)("DirectionName", line.szDirectionName)("SiteNum", line.nSiteNum);
    io("SiteID", line.szSiteID)("AreaType", line.emAreaType);
    if (line.bUseLongSiteName == 1)
        io("SiteName", line.szLongSiteName);
    else
        io("SiteName", line.szSiteName);
    io("GPSPoint", Each(line.dwPointNum, line.stuPoints, [](Io& at, BusLinePoint& point) {
           at("Longitude", point.nLongitude)("Latitude ", point.nLatitude);  // devices want the blank
       }));
    io("Radius", line.nRadius)("Speed", line.nSpeed)("DriverTime", line.nDriverTime);
    io("TicketPrice", line.nTicketPrice)("TimeSchedule", line.stuTimeSchedule)("Version", line.szVersion);
    io("InflexionInfos", line.stuInflexion);
}

void Fields(Io& io, BusDispatchLineParam& param)
{
    io("LinesiteInfos", List{param.dwLineNum, param.stuLines, NullWhenEmpty});
}

void Fields(Io& io, BusDispatchLineExParam& param)
{
    Io lines = io.At("LinesiteInfos");  // null when there are none
    const ElementConverter withBothSchedules = [](Io& at, void* element, const void*) {
        BusLineInfo& line = *static_cast<BusLineInfo*>(element);
        Fields(at, line);
        at("TimeScheduleEx", line.stuTimeScheduleEx);
    };
    ConvertVector(lines, AtMost{param.stuLines, UINT32_MAX}, withBothSchedules, nullptr);
}

void Fields(Io& io, BusHttpsServer& server)
{
    io("IPAddress", server.szIPAddress)("Port", server.nPort);
}

void Fields(Io& io, BusHttpsServersParam& param)
{
    io("Address", List{param.dwServerNum, param.stuServers})("Token", param.szToken);
}

// ---- schedules ----

void Fields(Io& io, BusScheduleParam& param)
{
    io("LineID", param.szLineID)("Direction", param.emDirection);
    io("StartTime", TimeText{param.stuStartTime, Milliseconds});
}

void Fields(Io& io, BusWorkPlanParam& param)
{
    Io plans = io.At("plan");
    Io plan = plans.Element(0);
    plan("ID", param.szID)("StartTime", TimeText{param.stuStartTime, Milliseconds});
    plan("DriverName", param.szDriverName)("StartSite", param.szStartSite)("EndSite", param.szEndSite);
    plan("State", param.emState);
}

void Fields(Io& io, BusWeatherForecastParam& param)
{
    io("HighTemperature", param.nHighTemperature)("LowTemperature", param.nLowTemperature);
    io("CurrentTemperature", param.nCurrentTemperature)("WeatherState", param.szWeatherState);
    io("WeatherCode", param.nWeatherCode);
}

// ---- copies ----

void CopyBusConfirmEventItem(const BusConfirmEventItem* from, BusConfirmEventItem* to)
{
    using T = BusConfirmEventItem;
    CopyFields(from, to, &T::emCode, &T::stuTime, &T::nUTC);
}

void CopyBusConfirmEventParam(const BusConfirmEventParam* from, BusConfirmEventParam* to)
{
    using T = BusConfirmEventParam;
    CopyFields(from, to, &T::dwCount, Entries(&T::stuItems, CopyBusConfirmEventItem));
}

void CopyBusCheckLineParam(const BusCheckLineParam* from, BusCheckLineParam* to)
{
    using T = BusCheckLineParam;
    CopyFields(from, to, &T::szLineID, &T::szDesignation, &T::emDirection, &T::nSiteCount, &T::szDirectionName,
               &T::szVersion);
}

void CopyBusCheckLineResult(const BusCheckLineResult* from, BusCheckLineResult* to)
{
    using T = BusCheckLineResult;
    CopyFields(from, to, &T::szDeviceID, &T::szLineID, &T::emRecvStatus);
}

void CopyBusLineInfo(const BusLineInfo* from, BusLineInfo* to)
{
    using T = BusLineInfo;
    CopyFields(from, to, &T::szLineID, &T::nSiteCount, &T::emDirection, &T::nSiteNum, &T::szSiteID, &T::szSiteName,
               &T::emAreaType, &T::dwPointNum, &T::stuPoints, &T::nRadius, &T::nSpeed, &T::nDriverTime,
               &T::nTicketPrice, &T::stuTimeSchedule, &T::szDesignation, &T::szDirectionName, &T::szVersion,
               &T::bUseLongSiteName, &T::szLongSiteName, &T::stuInflexion, &T::stuTimeScheduleEx);
}

void CopyBusDispatchLineParam(const BusDispatchLineParam* from, BusDispatchLineParam* to)
{
    using T = BusDispatchLineParam;
    CopyFields(from, to, &T::dwLineNum, Nested(&T::stuLines, CopyBusLineInfo));
}

void CopyBusDispatchLineExParam(const BusDispatchLineExParam* from, BusDispatchLineExParam* to)
{
    CopyFields(from, to, &BusDispatchLineExParam::stuLines);
}

void CopyBusScheduleParam(const BusScheduleParam* from, BusScheduleParam* to)
{
    using T = BusScheduleParam;
    CopyFields(from, to, &T::szLineID, &T::emDirection, &T::stuStartTime);
}

void CopyBusWorkPlanParam(const BusWorkPlanParam* from, BusWorkPlanParam* to)
{
    using T = BusWorkPlanParam;
    CopyFields(from, to, &T::szID, &T::stuStartTime, &T::szDriverName, &T::szStartSite, &T::szEndSite, &T::emState);
}

void CopyBusWorkPlanRecord(const BusWorkPlanRecord* from, BusWorkPlanRecord* to)
{
    CopyFields(from, to, Nested(&BusWorkPlanRecord::stuPlan, CopyBusWorkPlanParam));
}

}  // namespace kt::storage
