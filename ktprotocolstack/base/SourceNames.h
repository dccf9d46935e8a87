// How decoders name the streams of a source, and the kind and protocol of the device that it comes from.
#pragma once

#include <string>

#include "ktprotocolstack/base/Request.h"

namespace kt {

inline constexpr NamedNumber kSplitStreamTypes[] = {{"Auto", -1},  {"Main", 0}, {"Extra1", 1},  {"Extra2", 2},
                                                    {"Extra3", 3}, {"@", 4},    {"Preview", 5}, {"Multiplay", 6}};
using SplitStreamType = Named<kSplitStreamTypes, 0, ElseFirst>;

inline constexpr const char* kRemoteDeviceDefinitions[] = {"Standard", "High"};
using RemoteDeviceDefinition = Named<kRemoteDeviceDefinitions, 0, ElseFirst>;

inline constexpr const char* kRemoteDeviceProtocols[] = {"Kelto2", "Kelto3", "Onvif", "VNC", "TS", "Umbrix", "General"};
inline constexpr int32_t kFirstVendorProtocol = 100;  // from here on, those of Utils/NameTables.h
using RemoteDeviceProtocol = int32_t;                 // of either kind; lists say RemoteProtocol{r.nProtocolType}

struct RemoteProtocol
{
    RemoteDeviceProtocol& protocol;
};
void Convert(Io& at, const RemoteProtocol& protocol);

int32_t ConvertStringToSplitStreamType(const std::string& text);  // 0: unknown
std::string ConvertSplitStreamTypeToString(int32_t type);         // "Auto": unknown
int32_t ConvertStringToRemoteDeviceDefinition(const std::string& text);
std::string ConvertRemoteDeviceDefinitionToString(int32_t definition);
int32_t ConvertStringToRemoteDeviceProtocol(const std::string& text);  // 100: unknown
std::string ConvertRemoteDeviceProtocolToString(int32_t protocol);     // empty: unknown

}  // namespace kt
