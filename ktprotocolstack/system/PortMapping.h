// How a device's ports are mapped by its router.
#pragma once

#include <vector>

#include "ktprotocolstack/base/Request.h"

namespace kt::system {

inline constexpr const char* kMapStates[] = {"Unknown", "Success", "Failed"};
using MapState = Named<kMapStates>;

struct PortMapState
{
    MapState emState;
};
void Convert(Io& at, PortMapState& state);

inline constexpr const char* kStatusKinds[] = {"Unknown", "Success", "Error"};
using StatusKind = Named<kStatusKinds>;

struct PortMappingStatus
{
    BOOL bWorking;
    StatusKind emStatus;
    char szInnerAddress[64];
    char szOuterAddress[64];
    std::vector<PortMapState> states;
};
void Fields(Io& io, PortMappingStatus& status);

inline constexpr auto ParsePortMappingStatus = &ParseRecord<PortMappingStatus>;

}  // namespace kt::system
