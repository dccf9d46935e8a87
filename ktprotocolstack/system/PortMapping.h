// How a device's ports are mapped by its router.
#pragma once

#include <vector>

#include "ktprotocolstack/base/Request.h"

namespace kt::system {

struct PortMapState
{
    int32_t emState;  // 0 "Unknown", 1 "Success", 2 "Failed"
};
void Convert(Io& at, PortMapState& state);

struct PortMappingStatus
{
    BOOL bWorking;
    int32_t emStatus;  // 0 "Unknown", 1 "Success", 2 "Error"
    char szInnerAddress[64];
    char szOuterAddress[64];
    std::vector<PortMapState> states;
};
void Fields(Io& io, PortMappingStatus& status);

inline constexpr auto ParsePortMappingStatus = &ParseRecord<PortMappingStatus>;

}  // namespace kt::system
