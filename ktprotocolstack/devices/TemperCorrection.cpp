#include "ktprotocolstack/devices/TemperCorrection.h"

namespace kt::devices {

void Fields(Io& io, HotColdSpotInfo& r)
{
    Io info = io.At("info");
    info("HotPoint", r.stuHotPoint)("ColdPoint", r.stuColdPoint)("HotSpotValue", r.fHotSpotValue);
    info("ColdSpotValue", r.fColdSpotValue)("TemperatureUnit", r.nTemperatureUnit);
}

void Fields(Io& io, ThermoReceptorParam& r)
{
    io.At("info")("HourseTemp", r.nHourseTemp)("TECTemp", r.nTECTemp)("BoardTemp", r.nBoardTemp);
}

void Fields(Io& io, TemperChannelQuery& r)
{
    io("Channel", r.nChannel);
}

void Fields(Io& io, ThermoReceptorQuery& r)
{
    io("channel", r.nChannel);
}

}  // namespace kt::devices
