#include "ktprotocolstack/site/Hygrothermograph.h"

namespace kt::site {

void Fields(Io& io, HygrothermographInfo& r)
{
    io.At("Info")("Temperature", r.temperature)("Humidity", r.humidity);
    io("Channel", r.channel);
}

void Fields(Io& io, HygrothermographConfigParam& r)
{
    io.IfSet("TemperatureRange", r.temperatureRange).IfSet("HumidityRange", r.humidityRange);
    io("CommChannel", r.commChannel);
}

}  // namespace kt::site
