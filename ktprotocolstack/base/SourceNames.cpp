#include "ktprotocolstack/base/SourceNames.h"

#include <iterator>

#include "Utils/NameTables.h"

namespace kt {

int32_t ConvertStringToSplitStreamType(const std::string& text)
{
    return SplitStreamType::FromName(text);
}

std::string ConvertSplitStreamTypeToString(int32_t type)
{
    return SplitStreamType(type).Name();
}

int32_t ConvertStringToRemoteDeviceDefinition(const std::string& text)
{
    return RemoteDeviceDefinition::FromName(text);
}

std::string ConvertRemoteDeviceDefinitionToString(int32_t definition)
{
    return RemoteDeviceDefinition(definition).Name();
}

int32_t ConvertStringToRemoteDeviceProtocol(const std::string& text)
{
    for (size_t i = 0; i < std::size(kRemoteDeviceProtocols); ++i) {
        if (text == kRemoteDeviceProtocols[i]) return int32_t(i);
    }
    return kFirstVendorProtocol + ConvertStringToVendorProtocol(text.c_str());
}

std::string ConvertRemoteDeviceProtocolToString(int32_t protocol)
{
    if (protocol >= 0 && protocol < int32_t(std::size(kRemoteDeviceProtocols))) return kRemoteDeviceProtocols[protocol];
    char name[64] = "";
    if (protocol >= kFirstVendorProtocol)
        ConvertVendorProtocolToString(uint8_t(protocol - kFirstVendorProtocol), name, sizeof name);
    return name;
}

void Convert(Io& at, const RemoteProtocol& protocol)
{
    if (at.Sample(protocol.protocol, 1, std::size(kRemoteDeviceProtocols) - 1)) return;
    if (at.reads)
        protocol.protocol = ConvertStringToRemoteDeviceProtocol(at.In().asString());
    else
        at.Out() = ConvertRemoteDeviceProtocolToString(protocol.protocol);
}

}  // namespace kt
