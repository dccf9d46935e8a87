#include "ktprotocolstack/devices/RemoteDeviceManager.h"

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
                      static constexpr const char* kProtocols[] = {"",        "Kelto2", "Kelto3",    "Onvif", "General",
                                                                   "GB28181", "EHome",  "HIKVISION", "BSCP",  "Private",
                                                                   "Rtsp",    "HBGK",   "LUAN"};
                      at("Type", Names{protocol, kProtocols});
                  }));
}

}  // namespace kt::devices
