#include "ktprotocolstack/storage/Bus.h"

namespace kt::storage {

static Names Direction(int32_t& direction)
{
    return {direction, kBusDirections, 0, NoCase | ElseFirst};
}

// ---- notices ----

bool CReqBusAttach::PackParams(Value& root)
{
    root["params"]["proc"] = int32_t(GetId() ^ GetSession());
    root["params"]["event"][0] = "All";
    return true;
}

bool CReqBusAttach::ParseResult(const Value& packet)
{
    if (!packet["result"].isNull()) return packet["result"].asBool();
    if (packet["method"].asString() != "client.notifyBusInfo") return false;
    resultState = 2;
    notices.clear();
    const Value& items = packet["params"]["info"];
    for (uint32_t i = 0; items.isArray() && i < items.size(); ++i) {
        const Value& action = items[i]["Action"];
        int32_t code = 0;
        Read(items[i]["Code"], Names{code, kBusNotices, 0, NoCase});
        ResultItem notice;
        notice.record = DecodeBusNotice(code, items[i]["Data"], action.isString() ? action.asString() : "");
        if (!notice.record) continue;
        notice.code = uint32_t(code);
        notice.recordSize = notice.record.get_deleter().nSize;
        notices.push_back(std::move(notice));
    }
    return true;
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
    io("LineID", param.szLineID)("Designation", param.szDesignation)("Direction", Direction(param.emDirection));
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
    if (!io.reads) io.Out()["PointArray"] = Value(arrayValue);
    io("LimitDistance", info.nLimitDistance)("LimitDuration", info.nLimitDuration);
    if (io.reads || !info.stuPoints.empty()) io("PointArray", info.stuPoints);
}

void Fields(Io& io, BusLineInfo& line)
{
    io("LineID", line.szLineID)("Designation", line.szDesignation)("SiteCount", line.nSiteCount);
    io("Direction", Direction(line.emDirection))("DirectionName", line.szDirectionName)("SiteNum", line.nSiteNum);
    io("SiteID", line.szSiteID)("SiteName", line.szSiteName);
    io("AreaType", line.emAreaType);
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

void Fields(Io& io, BusLineInfoEx& line)
{
    Fields(io, static_cast<BusLineInfo&>(line));
    io("TimeScheduleEx", line.stuTimeScheduleEx);
}

void Fields(Io& io, BusDispatchLineExParam& param)
{
    if (!io.reads) io.Out()["LinesiteInfos"];  // null when there are none
    io("LinesiteInfos", param.stuLines);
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
    io("LineID", param.szLineID)("Direction", Direction(param.emDirection));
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

}  // namespace kt::storage
