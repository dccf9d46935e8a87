// The CAN bus of a vehicle.
#pragma once

#include "ktprotocolstack/storage/DevComm.h"

namespace kt::storage {

using CReqCANInstance = Instance<"CAN.factory.instance", Member<"channel", int32_t>>;
using CReqCANDestroy = Request<"CAN.destroy">;
using CReqCANSendData = Request<"CAN.sendData", Member<"len", int32_t>>;
using CReqCANAttach =
    Attach<"CAN.attach", "client.notifyCANData", CommData, None, Proc::None, From<"data">, Needs<"data">>;
using CReqCANDetach = Request<"CAN.detach", None, None, Answer::Result, ObjectAlways>;

}  // namespace kt::storage
