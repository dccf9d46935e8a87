#include "ktprotocolstack/base/Gps.h"

#include "Utils/NameTables.h"

namespace kt {

int32_t GetJsonDmsCoordinate(const Value& value)
{
    if (!value.isArray() || value.size() < 3) return 0;
    const float degrees = float(value[0].asUInt()) + value[1].asFloat() / 60 + value[2].asFloat() / 3600;
    return Value(double(degrees * 1000000)).asInt();  // 0 when it does not fit
}

double GetJsonDmsCoordinateDouble(const Value& value)
{
    if (!value.isArray() || value.size() < 3) return 0;
    return (float(value[0].asUInt()) + value[1].asUInt() / 60.0 + value[2].asDouble() / 3600.0) * 1000000.0;
}

void SetJsonDmsCoordinate(Value& value, double degrees)
{
    const auto whole = [](double number) { return Value(number).asInt(); };
    const double minutes = (degrees - whole(degrees)) * 60;
    value[0] = whole(degrees);
    value[1] = whole(minutes);
    value[2] = whole((minutes - whole(minutes)) * 60 * 100) / 100.0;
}

void Convert(Io& at, const Dms& coordinate)
{
    if (at.Probing()) {  // whole degrees, which every conversion keeps
        void* field = coordinate.real ? static_cast<void*>(coordinate.real) : coordinate.integer;
        const int32_t degrees = int32_t(at.Probing()->Number(field, coordinate.real ? 8 : 4, 1, 179)) * 1000000;
        if (coordinate.real)
            *coordinate.real = degrees;
        else
            *coordinate.integer = degrees;
        return;
    }
    if (!at.reads)
        return SetJsonDmsCoordinate(at.Out(), (coordinate.real ? *coordinate.real : *coordinate.integer) / 1e6);
    if (coordinate.real)
        *coordinate.real = GetJsonDmsCoordinateDouble(at.In());
    else
        *coordinate.integer = GetJsonDmsCoordinate(at.In());
}

void Fields(Io& io, GpsInfo& gps)
{
    io.IfPresent("Time", TimeNumbers{gps.stuTime});
    io.IfPresent("Longitude", Dms{gps.dbLongitude}).IfPresent("Latitude", Dms{gps.dbLatitude});
    io.IfPresent("Altitude", gps.dbAltitude).IfPresent("Bearing", gps.dbBearing).IfPresent("Speed", gps.dbSpeed);
    io.IfPresent("SatelliteCount", gps.wSatelliteCount);
    io("AntennasStatus", Range{gps.emAntennasStatus, kGpsBad, kGpsGood, kGpsUnknown});
    io("PositioningResult", Range{gps.emPositioningResult, kGpsBad, kGpsGood, kGpsUnknown});
    io.IfPresent("WorkStatus", gps.nWorkStatus);
    io.IfPresent("AlarmPoints", Each(gps.nAlarmPointNum, gps.nAlarmPoints, [](Io& at, int32_t& code) {
                     // Only devices report these, with numbers of their own.
                     if (at.reads) code = ConvertAlarmPointTypeToEventCode(at.In().asInt());
                 }));
    io("SNR", gps.bySNR)("Source", gps.emSource);
    io.IfPresent("SignalStrength", gps.nSignalStrength);
    io.IfPresent("HDOP", gps.fHDOP).IfPresent("PDOP", gps.fPDOP).IfPresent("Mileage", gps.nMileage);
}

void Fields(Io& io, GpsPosition& position)
{
    io("Longitude", Dms{position.nLongitude})("Latitude", Dms{position.nLatitude});
    io("Altitude", Align4{position.dbAltitude})("Speed", Align4{position.dbSpeed});
    io("Bearing", Align4{position.dbBearing});
}

void Fields(Io& io, GpsPositionInt& position)
{
    io("Longitude", position.nLongitude)("Latitude", position.nLatitude)("Altitude", position.dbAltitude);
}

}  // namespace kt
