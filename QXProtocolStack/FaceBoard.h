// The face board of a door station, here for the state of its power supplies and batteries.
#pragma once

#include <vector>

#include "QXProtocolStack/Request.h"
#include "api/QorlixControl.h"

void Fields(Qorlix::Json::Io& io, QX_PowerInfo& power);
void Fields(Qorlix::Json::Io& io, QX_BatteryInfo& battery);

namespace QX_QORLIX {

struct PowerState
{
    std::vector<QX_PowerInfo> powers;
    std::vector<QX_BatteryInfo> batteries;
};
void Fields(Io& io, PowerState& state);

using CReqFaceBoradInstance = Instance<"faceBoard.factory.instance">;
using CReqFaceBoardDestroy = Request<"faceBoard.destroy">;
using CReqGetPowerState = Request<"faceBoard.getPowerState", None, PowerState>;

void CopyPowerInfo(const QX_PowerInfo* from, QX_PowerInfo* to);
void CopyBatteryInfo(const QX_BatteryInfo* from, QX_BatteryInfo* to);
void CopyPowerStateInfo(const QX_PowerStateInfo* from, QX_PowerStateInfo* to);

}  // namespace QX_QORLIX
