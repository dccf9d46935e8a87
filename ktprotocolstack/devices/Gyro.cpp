#include "ktprotocolstack/devices/Gyro.h"

namespace kt::devices {

void Fields(Io& io, GyroData& r)
{
    io("AngularSpeedX", r.dbAngularSpeedX)("AngularSpeedY", r.dbAngularSpeedY)("AngularSpeedZ", r.dbAngularSpeedZ);
    io("AccelX", r.dbAccelX)("AccelY", r.dbAccelY)("AccelZ", r.dbAccelZ);
}

}  // namespace kt::devices
