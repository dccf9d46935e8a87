// How a device's ports are mapped by its router.
#pragma once

#include <vector>

#include "ktprotocolstack/base/Request.h"

namespace kt::system {

inline constexpr const char* kPortMapStates[] = {"Unknown", "Success", "Failed"};
using PortMapState = Named<kPortMapStates>;

inline constexpr const char* kPortMappingStates[] = {"Unknown", "Success", "Error"};
using PortMappingState = Named<kPortMappingStates>;

struct PortMappingStatus
{
    uint32_t dwSize = sizeof(PortMappingStatus);
    BOOL bWorking;
    PortMappingState emStatus;
    char szInnerAddress[64];
    char szOuterAddress[64];
    std::vector<PortMapState> states;
};
void Fields(Io& io, PortMappingStatus& status);

inline constexpr auto ParsePortMappingStatus = &ParseRecord<PortMappingStatus>;

}  // namespace kt::system
