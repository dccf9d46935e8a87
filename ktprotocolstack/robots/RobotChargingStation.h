// How robots are charged.
#pragma once

#include "ktprotocolstack/base/Names.h"
#include "ktprotocolstack/base/Request.h"

namespace kt::robots {

struct RobotPowerOutput
{
    double dbVoltage;
    double dbCurrent;
};
void Fields(Io& io, RobotPowerOutput& r);

inline constexpr const char* kRobotChargingStates[] = {"",      "Idle",    "Docked",  "InCharging",
                                                       "Fault", "Offline", "Porrect", "InitNotFinish"};
using RobotChargingState = Named<kRobotChargingStates>;

struct RobotChargingInfo
{
    uint32_t dwSize = sizeof(RobotChargingInfo);
    RobotChargingState emState;
    AutoOrManual emMode;
    uint32_t nErrorCode;
    RobotPowerOutput stuPowerOutput;
};
void Fields(Io& io, RobotChargingInfo& r);

inline constexpr const char* kRobotDockAckTypes[] = {"UnknownDevice", "OK"};
using RobotDockAckType = Named<kRobotDockAckTypes>;

struct RobotChargingDockAck
{
    uint32_t dwSize = sizeof(RobotChargingDockAck);
    RobotDockAckType emAck;
};
void Fields(Io& io, RobotChargingDockAck& r);

struct RobotChargingStateInfo
{
    RobotChargingState emState;
    char szSerialNumber[32];
    uint32_t nErrorCode;
};
bool Fields(Io& io, RobotChargingStateInfo& r);

struct RobotChargingModeInfo
{
    AutoOrManual emMode;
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

// The notifications have only what has changed; the rest of `out` stays.
using CReqRobotChargingManagerAttach = Attach<"RobotChargingStation.attachState", "client.notifyRobotChargingState",
                                              RobotChargingStateInfo, None, KeepsOut, ReadsBad>;
using CReqRobotChargingModeManagerAttach = Attach<"RobotChargingStation.attachMode", "client.notifyRobotChargingMode",
                                                  RobotChargingModeInfo, None, KeepsOut, ReadsBad>;
using CReqRobotChargingPowerManagerAttach =
    Attach<"RobotChargingStation.attachPowerState", "client.notifyRobotChargingPower", RobotChargingPowerInfo, None,
           NeedsParams, KeepsOut>;

}  // namespace kt::robots
