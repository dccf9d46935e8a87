#include "ktprotocolstack/devices/LiftControl.h"

using namespace Qorlix::Json;

// Who wants the lift.
template <class Param>
static void Caller(Io& io, Param& param)
{
    Io detail = io.At("detail");
    detail("RoomNo", param.szRoomNo)("UserID", param.szUserID)("CardNo", param.szCardNo)("Src", param.nSource);
}

void Fields(Io& io, QX_CallLiftParam& call)
{
    io("floor", call.szFloor);
    Caller(io, call);
}

void Fields(Io& io, QX_ControlLiftParam& control)
{
    io("floor", List{control.nFloorNum, control.szFloors, NegativeIsNone});
    Caller(io, control);
}

namespace kt::devices {

void Fields(Io& io, LiftFloorsParam& param)
{
    io("floors", List{param.count, param.floors, NegativeIsNone});
}

void Fields(Io& io, LiftModuleInfo& module)
{
    io("Floor", module.Floor);
    io("ControlModuleToken", module.ControlModuleToken)("ControlModulePort", module.ControlModulePort);
    io("CallLiftModuleToken", module.CallLiftModuleToken)("CallLiftModulePort", module.CallLiftModulePort);
}

void Fields(Io& io, LiftModuleInfoList& modules)
{
    io("info", List{modules.count, modules.info});
}

}  // namespace kt::devices
