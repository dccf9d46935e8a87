#include "ktprotocolstack/devices/LocationCalibrate.h"

namespace kt::devices {

void Fields(Io& io, CalibratePoint& r)
{
    io("Position", r.fPosition);
    if (io.reads) {
        io("Location", r.nLocation);
    } else {  // devices answer with signed numbers, but take unsigned ones
        Value& location = io.Out()["Location"];
        for (uint32_t i = 0; i < 2; ++i) location[i] = uint32_t(r.nLocation[i]);
    }
}

void Fields(Io& io, CalibrateInfo& r)
{
    io("ID", r.nID)("Name", r.szName)("Enable", r.bEnable)("Longitude", r.nLongitude)("Latitude", r.nLatitude);
    io("Altitude", r.dbAltitude)("CalcInfo", List{r.nPairCount, r.stuPairs, NullWhenEmpty});
}

void Fields(Io& io, CalibrateInfoQuery& r)
{
    io("ID", r.nID)("Channel", r.nChannel);
}

void Fields(Io& io, CalibrateGPSInfo& r)
{
    io("Longitude", r.nLongitude)("Latitude", r.nLatitude)("Altitude", r.dbAltitude)("Enable", r.bEnable);
    io("SurfaceHeight", r.fSurfaceHeight);
}

void Fields(Io& io, CalibrateViewPoint& r)
{
    io("Height", r.nHeight)("Width", r.nWidth)("Position", r.fPosition)("Location", r.nLocation)("HFOV", r.nHFOV);
    io("VFOV", r.nVFOV);
}

void Fields(Io& io, LocationCalibrateEntry& r)
{
    io("ID", r.nID)("Name", r.szName)("Enable", r.bEnable)("Longitude", r.nLongitude)("Latitude", r.nLatitude);
    io("Altitude", r.dbAltitude)("CalibrateInfo", List{r.nPairCount, r.stuPairs});
}

void Fields(Io& io, LocationCalibrateInfo& r)
{
    io("VisualMaxHFOV", r.nVisualMaxHFOV)("VisualMaxVFOV", r.nVisualMaxVFOV)("ThermoMaxHFOV", r.nThermoMaxHFOV);
    io("ThermoMaxVFOV", r.nThermoMaxVFOV)("Info", List{r.nCount, r.stuInfos});
}

void Fields(Io& io, CalibrateAllInfo& r)
{
    io("GPS", r.stuGPS)("LocationCalibrate", r.stuLocationCalibrate);
}

void Fields(Io& io, CalibrateAllQuery& r)
{
    io("Channel", r.nChannel);
}

void Fields(Io& io, CalibrateDeleteQuery& r)
{
    io("ID", r.nID);
}

}  // namespace kt::devices
