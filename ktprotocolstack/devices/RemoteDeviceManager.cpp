#include "ktprotocolstack/devices/RemoteDeviceManager.h"

#include "Utils/ParamConvert.h"

namespace kt::devices {

void Fields(Io& io, RemoteDeviceQueryParam& r)
{
    io.IfSet("device", r.szDevice);
    if (!io.reads) io.Out()["device"];  // null rather than an empty text
    Io attributeAt = io.At("attribute");
    attributeAt("IP", r.szIP)("Port", r.nPort)("Username", r.szUsername)("Password", r.szPassword);
    attributeAt("Manufacturer", r.szManufacturer);
}

void Fields(Io& io, RemoteDeviceManagerCaps& r)
{
    Io capsAt = io.At("caps");
    capsAt("SupportedProtocolList", Each(r.nProtocolNum, r.emProtocols,
                                         [](Io& at, RemoteDeviceManagerProtocol& protocol) { at("Type", protocol); }));
}

void Fields(Io& io, VirtualChannelRange& r)
{
    Io channels = io.At("Channels");
    Io start = channels.Element(0), end = channels.Element(1);
    Convert(start, r.nRangeStart);
    Convert(end, r.nRangeEnd);
}

bool PackRemoteDeviceSubClassId(const char* subClassId, Value& value)
{
    if (subClassId && *subClassId) value["subClassID"] = subClassId;
    return true;
}

void CopyRemoteDeviceQueryParam(const RemoteDeviceQueryParam* from, RemoteDeviceQueryParam* to)
{
    using T = RemoteDeviceQueryParam;
    CopyFields(from, to, &T::szDevice, &T::szIP, &T::nPort, &T::szUsername, &T::szPassword, &T::szManufacturer);
}

void CopyRemoteDeviceQueryResult(const RemoteDeviceQueryResult* from, RemoteDeviceQueryResult* to)
{
    using T = RemoteDeviceQueryResult;
    CopyFields(from, to, Nested(&T::stuDevice, storage::CopyRemoteDeviceParam));
}

}  // namespace kt::devices
