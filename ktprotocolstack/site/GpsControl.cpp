#include "ktprotocolstack/site/GpsControl.h"

#include "Utils/NameTables.h"

namespace kt::site {

void Fields(Io& io, GpsStatusResult& r)
{
    io("status", r.status);
}

void Fields(Io& io, GpsChannelTimeLevelParam& r)
{
    io("channel", r.channel)("time", r.time)("level", r.level);
}

void Fields(Io& io, GpsModuleInfo& r)
{
    Io gps = io.At("GPS"), found = gps.At("SearchNumber");
    gps("Latitude", r.latitude)("Longitude", r.longitude)("Speed", r.speed)("ModuleState", r.moduleState);
    gps("Position", r.position)("RfState", r.rfState)("Signal", r.signal);
    found("BD", r.bd)("GPS", r.gps)("GLONASS", r.glonass)("BDEffect", r.bdEffect)("GPSEffect", r.gpsEffect);
    found("GLONASSEffect", r.glonassEffect)("InfoEffect", r.infoEffect)("InfoTotal", r.infoTotal);
}

void Fields(Io& io, GpsStatusRecord& r)
{
    Io status = io.At("status");
    if (io.reads) r.antennasStatus = r.positioningResult = 2;
    status("Time", TimeNumbers{r.time}).IfPresent("Longitude", Dms{r.longitude}).IfPresent("Latitude", Dms{r.latitude});
    status.IfPresent("Speed", r.speed).IfPresent("Bearing", r.bearing).IfPresent("Altitude", r.altitude);
    status.IfPresent("AntennasStatus", Flag{r.antennasStatus})
        .IfPresent("PositioningResult", Flag{r.positioningResult});
    status("WorkStatus", Lenient{Numbers{r.workStatus, kGpsWorkStatuses}})
        .IfPresent("SatelliteCount", r.satelliteCount);
    status.IfPresent("AlarmPoints", List{r.alarmPointCount, r.alarmPoints}).IfPresent("HDOP", r.hdop);
    if (!io.reads || status.In()["AlarmPoints"].isNull()) return;
    for (int32_t i = 0; i < r.alarmPointCount; ++i)
        r.alarmPoints[i] = ConvertAlarmPointTypeToEventCode(uint32_t(r.alarmPoints[i]));
}

void Fields(Io& io, GpsStatusSetParam& r)
{
    static constexpr const char* kSources[] = {"InertialNavigation", "GPS"};
    int32_t fromReceiver = r.source == 0;
    io("enable", r.enable)("channel", r.channel);
    Io status = io.At("status");
    status("Source", Names{fromReceiver, kSources})("Time", TimeNumbers{r.time})("Altitude", r.altitude);
    status("Speed", r.speed)("Bearing", r.bearing)("SatelliteCount", r.satelliteCount)("HDOP", r.hdop);
    status("AlarmPoints", List{r.alarmPointCount, r.alarmPoints});
    if (io.reads) return;
    SetJsonDmsCoordinate(status.Out()["Longitude"], r.longitude);
    SetJsonDmsCoordinate(status.Out()["Latitude"], r.latitude);
    if (uint32_t(r.antennasStatus) < 2) status("AntennasStatus", r.antennasStatus);
    if (uint32_t(r.positioningResult) < 2) status("PositioningResult", r.positioningResult);
    if (r.workStatus > 0 && r.workStatus < int32_t(std::size(kGpsWorkStatuses)))
        status("WorkStatus", Numbers{r.workStatus, kGpsWorkStatuses});
}

void Fields(Io& io, GpsChannelParam& r)
{
    io("channel", r.channel);
}

}  // namespace kt::site
