// Sets how bright a lamp is. "Light.factory.instance" opens it.
#pragma once

#include "ktprotocolstack/base/Request.h"

namespace kt::devices {

using LightBrightness = Member<"Level", int32_t>;

using CReqLightInstance = Instance<"Light.factory.instance">;
using CReqLightAdjudtBright = Request<"Light.adjustBright", LightBrightness, None, Answer::Result>;
using CReqLightDestroy = Request<"Light.destroy">;

}  // namespace kt::devices
