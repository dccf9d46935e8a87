#include "ktprotocolstack/face/Smoke.h"

namespace kt::face {

constexpr const char* kTemperatureUnits[] = {"", "Centigrade", "Fahrenheit"};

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
    io("temperatureData", data.fTemperature)("temperatureUnit", Names{data.emTemperatureUnit, kTemperatureUnits});
    io("humidityData", data.nHumidity)("COData", data.nCO)("CH4Data", data.fCH4);
}

bool Fields(Io& io, SmokeDataResult& result)
{
    if (io.reads && !io.Probing() && io.In()["data"].isNull()) return false;
    io("data", result.stuData);
    return true;
}

}  // namespace kt::face
