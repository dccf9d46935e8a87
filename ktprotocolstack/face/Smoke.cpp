#include "ktprotocolstack/face/Smoke.h"

#include "ktprotocolstack/base/Names.h"

namespace kt::face {

void Fields(Io& io, SmokeChannelParam& param)
{
    io("channel", param.nChannel);
}

void Fields(Io& io, SmokeErasureParam& param)
{
    io("channel", param.nChannel).Optional("erasureMode", PlusOne{param.emErasureMode});
}

void Fields(Io& io, SmokeDataInfo& data)
{
    io("temperatureData", data.fTemperature)("temperatureUnit", data.emTemperatureUnit);
    io("humidityData", data.nHumidity)("COData", data.nCO)("CH4Data", data.fCH4);
}

bool Fields(Io& io, SmokeDataResult& result)
{
    return io.Needs("data", result.stuData);
}

}  // namespace kt::face
