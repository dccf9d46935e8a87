#include "ktprotocolstack/devices/Projector.h"

#include "Utils/Text.h"

namespace kt::devices {

bool Fields(Io& io, ProjectorDevice& r)
{
    std::string text = io.reads ? "" : ConvertToDeviceText(r.deviceID);
    io("DeviceID", io.reads ? r.deviceID : text);
    return !r.deviceID.empty();
}

}  // namespace kt::devices
