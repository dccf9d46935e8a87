// Sensors of temperature and humidity.
#pragma once

#include "ktprotocolstack/site/ChannelReadings.h"

namespace kt::site {

struct HygrothermographInfo
{
    float temperature;
    float humidity;
    int32_t channel;
    uint8_t byReserved[1020];
};
void Fields(Io& io, HygrothermographInfo& r);

struct HygrothermographConfigParam
{
    uint32_t dwSize = sizeof(HygrothermographConfigParam);
    Limits temperatureRange;  // beyond these the sensor raises an alarm; two zeros change nothing
    Limits humidityRange;
    int32_t commChannel;
};
static_assert(sizeof(HygrothermographConfigParam) == 24);
void Fields(Io& io, HygrothermographConfigParam& r);

using HygrothermographAttachParam = ChannelFilterParam;
using CAttachHygrothermograph = Attach<"Hygrothermograph.attach", "client.notifyHygrothermographInfo",
                                       HygrothermographInfo, HygrothermographAttachParam, Proc::None, TakesSid>;
using CDetachHygrothermograph = Detach<"Hygrothermograph.detach">;
using CReqSetHygrothermographConfig = Request<"Hygrothermograph.setConfig", HygrothermographConfigParam>;

}  // namespace kt::site
