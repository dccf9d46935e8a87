#include "ktprotocolstack/base/SourceNames.h"

#include <iterator>

#include "Utils/NameTables.h"

namespace kt {
namespace {

constexpr const char* kStreams[] = {"Auto", "Main", "Extra1", "Extra2", "Extra3", "@", "Preview", "Multiplay"};
constexpr const char* kProtocols[] = {"Kelto2", "Kelto3", "Onvif", "VNC", "TS", "Umbrix", "General"};
constexpr int32_t kVendorProtocols = 100;

// In a test the probe gives one of the numbers from `lowest` on.
void ConvertName(Io& at, int32_t& field, int32_t lowest, int32_t highest, int32_t (*number)(const std::string&),
                 std::string (*text)(int32_t))
{
    if (at.Probing())
        field = int32_t(at.Probing()->Number(&field, sizeof(field), lowest, highest));
    else if (at.reads)
        field = number(at.In().asString());
    else
        at.Out() = text(field);
}

}  // namespace

int32_t ConvertStringToSplitStreamType(const std::string& text)
{
    for (size_t i = 0; i < std::size(kStreams); ++i) {
        if (text == kStreams[i]) return int32_t(i) - 1;
    }
    return 0;
}

std::string ConvertSplitStreamTypeToString(int32_t type)
{
    return type >= 0 && type < int32_t(std::size(kStreams)) - 1 ? kStreams[type + 1] : kStreams[0];
}

int32_t ConvertStringToRemoteDeviceDefinition(const std::string& text)
{
    return text == "High";
}

std::string ConvertRemoteDeviceDefinitionToString(int32_t definition)
{
    return definition == 1 ? "High" : "Standard";
}

int32_t ConvertStringToRemoteDeviceProtocol(const std::string& text)
{
    for (size_t i = 0; i < std::size(kProtocols); ++i) {
        if (text == kProtocols[i]) return int32_t(i);
    }
    return kVendorProtocols + ConvertStringToVendorProtocol(text.c_str());
}

std::string ConvertRemoteDeviceProtocolToString(int32_t protocol)
{
    if (protocol >= 0 && protocol < int32_t(std::size(kProtocols))) return kProtocols[protocol];
    char name[64] = "";
    if (protocol >= kVendorProtocols)
        ConvertVendorProtocolToString(uint8_t(protocol - kVendorProtocols), name, sizeof name);
    return name;
}

void Convert(Io& at, const SplitStream& stream)
{
    ConvertName(at, stream.stream, 1, 6, ConvertStringToSplitStreamType, ConvertSplitStreamTypeToString);
}

void Convert(Io& at, const RemoteDefinition& definition)
{
    ConvertName(at, definition.definition, 1, 1, ConvertStringToRemoteDeviceDefinition,
                ConvertRemoteDeviceDefinitionToString);
}

void Convert(Io& at, const RemoteProtocol& protocol)
{
    ConvertName(at, protocol.protocol, 1, 6, ConvertStringToRemoteDeviceProtocol, ConvertRemoteDeviceProtocolToString);
}

}  // namespace kt
