// Sends the keys of remote controls. "Infrared.factory.instance" opens the emitter.
#pragma once

#include "ktprotocolstack/base/Request.h"

namespace kt::devices {

using CReqInfraredIntance = Instance<"Infrared.factory.instance", Member<"channel", int32_t>>;
using CReqInfraredKeyCmd = Request<"Infrared.keyCommand", Member<"id", uint32_t>>;
using CReqInfraredDestroy = Request<"Infrared.destroy">;

}  // namespace kt::devices
