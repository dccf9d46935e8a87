#include "ktprotocolstack/robots/RobotChargingStation.h"

namespace kt::robots {

static constexpr const char* kStates[] = {"",      "Idle",    "Docked",  "InCharging",
                                          "Fault", "Offline", "Porrect", "InitNotFinish"};
static constexpr const char* kModes[] = {"", "Auto", "Manual"};
static constexpr const char* kDockAcks[] = {"UnknownDevice", "OK"};

void Fields(Io& io, RobotPowerOutput& r)
{
    io.IfPresent("Voltage", r.dbVoltage).IfPresent("Current", r.dbCurrent);
}

void Fields(Io& io, RobotChargingInfo& r)
{
    io.IfPresent("State", Names{r.emState, kStates}).IfPresent("Mode", Names{r.emMode, kModes});
    io.IfPresent("ErrorCode", r.nErrorCode).IfPresent("PowerOutput", r.stuPowerOutput);
}

void Fields(Io& io, RobotChargingDockAck& r)
{
    io("Ack", Names{r.emAck, kDockAcks});
}

bool Fields(Io& io, RobotChargingStateInfo& r)
{
    io.IfPresent("ErrorCode", r.nErrorCode).IfPresent("SerialNumber", r.szSerialNumber);
    io.IfPresent("State", Names{r.emState, kStates});
    return !io.reads || io.Probing() || !io.In()["State"].isNull();
}

bool Fields(Io& io, RobotChargingModeInfo& r)
{
    io.IfPresent("SerialNumber", r.szSerialNumber).IfPresent("Mode", Names{r.emMode, kModes});
    return !io.reads || io.Probing() || !io.In()["Mode"].isNull();
}

void Fields(Io& io, RobotChargingPowerInfo& r)
{
    io.IfPresent("SerialNumber", r.szSerialNumber).IfPresent("PowerOutput", r.stuPowerOutput);
}

}  // namespace kt::robots
