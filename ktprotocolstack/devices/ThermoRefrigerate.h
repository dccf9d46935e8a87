// The refrigeration of a thermal camera.
#pragma once

#include "ktprotocolstack/base/Request.h"

namespace kt::devices {

struct ThermoSensorControlParam
{
    uint32_t dwSize = sizeof(ThermoSensorControlParam);
    int32_t nChannel;
    int32_t nState;
    uint32_t dwReserved;
};
void Fields(Io& io, ThermoSensorControlParam& r);

struct ThermoDelayShutDownParam
{
    uint32_t dwSize = sizeof(ThermoDelayShutDownParam);
    int32_t nChannel;
};
void Fields(Io& io, ThermoDelayShutDownParam& r);

using CReqControlThermoSensor =
    Request<"ThermoRefrigerate.controlSensor", ThermoSensorControlParam, None, Answer::Result>;
using CReqControlThermoDelayShutDown =
    Request<"ThermoRefrigerate.delayShutDown", ThermoDelayShutDownParam, None, Answer::Result>;

}  // namespace kt::devices
