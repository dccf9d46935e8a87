// Sets how bright a lamp is. "Light.factory.instance" opens it.
#pragma once

#include "ktprotocolstack/base/Request.h"

namespace kt::devices {

struct LightBrightness
{
    uint32_t dwSize = sizeof(LightBrightness);
    int32_t nLevel;
};
void Fields(Io& io, LightBrightness& r);

using CReqLightInstance = Instance<"Light.factory.instance">;
using CReqLightAdjudtBright = Request<"Light.adjustBright", LightBrightness, None, Answer::Result>;
using CReqLightDestroy = Request<"Light.destroy">;

}  // namespace kt::devices
