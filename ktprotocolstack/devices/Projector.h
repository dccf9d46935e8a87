// Raises and lowers a projector. "projector.factory.instance" opens it, by its device id.
#pragma once

#include "ktprotocolstack/base/Request.h"

namespace kt::devices {

struct ProjectorDevice
{
    std::string deviceID;
};
bool Fields(Io& io, ProjectorDevice& device);

using CReqProjectorInstance = Instance<"projector.factory.instance", ProjectorDevice>;
using CReqProjectorRise = Request<"projector.rise">;
using CReqProjectorFall = Request<"projector.fall">;
using CReqProjectorStop = Request<"projector.stop">;
using CReqProjectorDestroy = Request<"projector.destroy">;

}  // namespace kt::devices
