// The turns and shocks that a device feels.
#pragma once

#include "ktprotocolstack/base/Request.h"

namespace kt::devices {

struct GyroData
{
    double dbAngularSpeedX;
    double dbAngularSpeedY;
    double dbAngularSpeedZ;
    double dbAccelX;
    double dbAccelY;
    double dbAccelZ;
};
void Fields(Io& io, GyroData& data);

using CAttachGyro = Attach<"Gyro.attach", "client.notifyGyroData", GyroData, None, Proc::None, From<"Data">, TakesSid>;
using CDetachGyro = Request<"Gyro.detach", Member<"SID", uint32_t>>;

}  // namespace kt::devices
