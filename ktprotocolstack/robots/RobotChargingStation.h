// How robots are charged.
#pragma once

#include "ktprotocolstack/robots/RobotAttach.h"

namespace kt::robots {

struct RobotPowerOutput
{
    double dbVoltage;
    double dbCurrent;
};
void Fields(Io& io, RobotPowerOutput& r);

struct RobotChargingInfo
{
    uint32_t dwSize;
    int32_t emState;
    int32_t emMode;
    uint32_t nErrorCode;
    RobotPowerOutput stuPowerOutput;
};
void Fields(Io& io, RobotChargingInfo& r);

struct RobotChargingDockAck
{
    uint32_t dwSize;
    int32_t emAck;
};
void Fields(Io& io, RobotChargingDockAck& r);

struct RobotChargingStateInfo
{
    int32_t emState;
    char szSerialNumber[32];
    uint32_t nErrorCode;
};
bool Fields(Io& io, RobotChargingStateInfo& r);

struct RobotChargingModeInfo
{
    int32_t emMode;
    char szSerialNumber[32];
};
bool Fields(Io& io, RobotChargingModeInfo& r);

struct RobotChargingPowerInfo
{
    RobotPowerOutput stuPowerOutput;
    char szSerialNumber[32];
};
void Fields(Io& io, RobotChargingPowerInfo& r);

using CReqRobotGetChargingInfo =
    Request<"RobotChargingStation.getChargingInfo", None, RobotChargingInfo, Answer::Params>;
using CReqRobotACKChargingDock =
    Request<"RobotChargingStation.ackChargingDock", RobotChargingDockAck, None, Answer::Result>;
using CReqRobotFinishCharging = Request<"RobotChargingStation.finishCharging", None, None, Answer::Result>;
using CReqNotifyChargingArrive = Request<"RobotChargingStation.notifyChargingArrive", None, None, Answer::Result>;
using CReqRobotChargingManagerAttach =
    RobotAttach<"RobotChargingStation.attachState", "client.notifyRobotChargingState", RobotChargingStateInfo>;
using CReqRobotChargingModeManagerAttach =
    RobotAttach<"RobotChargingStation.attachMode", "client.notifyRobotChargingMode", RobotChargingModeInfo>;
using CReqRobotChargingPowerManagerAttach =
    RobotAttach<"RobotChargingStation.attachPowerState", "client.notifyRobotChargingPower", RobotChargingPowerInfo>;

}  // namespace kt::robots
