// The refrigeration of a thermal camera.
#pragma once

#include "ktprotocolstack/base/Request.h"

namespace kt::devices {

struct ThermoSensorControlParam
{
    uint32_t dwSize = sizeof(ThermoSensorControlParam);
    int32_t nChannel;
    int32_t nState;
};
void Fields(Io& io, ThermoSensorControlParam& r);

using CReqControlThermoSensor =
    Request<"ThermoRefrigerate.controlSensor", ThermoSensorControlParam, None, Answer::Result>;
using CReqControlThermoDelayShutDown =
    Request<"ThermoRefrigerate.delayShutDown", Member<"Channel", int32_t>, None, Answer::Result>;

}  // namespace kt::devices
