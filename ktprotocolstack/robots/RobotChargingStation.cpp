#include "ktprotocolstack/robots/RobotChargingStation.h"

namespace kt::robots {

void Fields(Io& io, RobotPowerOutput& r)
{
    io.IfPresent("Voltage", r.dbVoltage).IfPresent("Current", r.dbCurrent);
}

void Fields(Io& io, RobotChargingInfo& r)
{
    io.IfPresent("State", r.emState).IfPresent("Mode", r.emMode);
    io.IfPresent("ErrorCode", r.nErrorCode).IfPresent("PowerOutput", r.stuPowerOutput);
}

void Fields(Io& io, RobotChargingDockAck& r)
{
    io("Ack", r.emAck);
}

bool Fields(Io& io, RobotChargingStateInfo& r)
{
    io.IfPresent("ErrorCode", r.nErrorCode).IfPresent("SerialNumber", r.szSerialNumber);
    io.IfPresent("State", r.emState);
    return io.Has("State");
}

bool Fields(Io& io, RobotChargingModeInfo& r)
{
    io.IfPresent("SerialNumber", r.szSerialNumber).IfPresent("Mode", r.emMode);
    return io.Has("Mode");
}

void Fields(Io& io, RobotChargingPowerInfo& r)
{
    io.IfPresent("SerialNumber", r.szSerialNumber).IfPresent("PowerOutput", r.stuPowerOutput);
}

}  // namespace kt::robots
