#include "ktprotocolstack/devices/RemoteDeviceManager.h"

#include "ktprotocolstack/base/Names.h"

namespace kt::devices {

void Fields(Io& io, RemoteDeviceQueryParam& r)
{
    io.IfSet("device", r.szDevice);
    if (!io.reads) io.Out()["device"];  // null rather than an empty text
    io.At("attribute")("IP", r.szIP)("Port", r.nPort)("Username", r.szUsername)("Password", r.szPassword)(
        "Manufacturer", r.szManufacturer);
}

void Fields(Io& io, RemoteDeviceManagerCaps& r)
{
    io.At("caps")("SupportedProtocolList", Each(r.nProtocolNum, r.emProtocols, [](Io& at, int32_t& protocol) {
                      at("Type", Names{protocol, kCameraProtocols});
                  }));
}

}  // namespace kt::devices
