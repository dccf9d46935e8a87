// How decoders name the streams of a source, and the kind and protocol of the device that it comes from.
#pragma once

#include <string>

#include "ktprotocolstack/base/Request.h"

namespace kt {

struct SplitStream  // io("VideoStream", SplitStream{r.nVideoStream}): -1 "Auto", 0 "Main", 1 "Extra1"
{
    int32_t& stream;
};
void Convert(Io& at, const SplitStream& stream);

struct RemoteDefinition  // 0 "Standard", 1 "High"
{
    int32_t& definition;
};
void Convert(Io& at, const RemoteDefinition& definition);

struct RemoteProtocol  // 0 "Kelto2" ... 6 "General"; from 100 on the protocols of Utils/NameTables.h
{
    int32_t& protocol;
};
void Convert(Io& at, const RemoteProtocol& protocol);

int32_t ConvertStringToSplitStreamType(const std::string& text);  // 0: unknown
std::string ConvertSplitStreamTypeToString(int32_t type);         // "Auto": unknown
int32_t ConvertStringToRemoteDeviceDefinition(const std::string& text);
std::string ConvertRemoteDeviceDefinitionToString(int32_t definition);
int32_t ConvertStringToRemoteDeviceProtocol(const std::string& text);  // 100: unknown
std::string ConvertRemoteDeviceProtocolToString(int32_t protocol);     // empty: unknown

}  // namespace kt
