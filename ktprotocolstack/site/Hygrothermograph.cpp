#include "ktprotocolstack/site/Hygrothermograph.h"

namespace kt::site {

void Fields(Io& io, HygrothermographInfo& r)
{
    io.At("Info")("Temperature", r.temperature)("Humidity", r.humidity);
    io("Channel", r.channel);
}

void Fields(Io& io, HygrothermographConfigParam& r)
{
    io("TemperatureRange", r.temperatureRange)("HumidityRange", r.humidityRange)("CommChannel", r.commChannel);
}

}  // namespace kt::site
