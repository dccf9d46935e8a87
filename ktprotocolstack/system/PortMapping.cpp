#include "ktprotocolstack/system/PortMapping.h"

namespace kt::system {

constexpr const char* kStatuses[] = {"Unknown", "Success", "Error"};
constexpr const char* kMapStates[] = {"Unknown", "Success", "Failed"};

void Convert(Io& at, PortMapState& r)
{
    Convert(at, Names{r.emState, kMapStates});
}

void Fields(Io& io, PortMappingStatus& r)
{
    Io status = io.At("status");
    if (io.reads && !io.Probing() && status.In().isNull()) return;
    status.IfPresent("Working", r.bWorking).IfPresent("Status", Names{r.emStatus, kStatuses});
    status.IfPresent("InnerAddress", r.szInnerAddress).IfPresent("OuterAddress", r.szOuterAddress);
    status("PortMapStatus", r.states);
}

}  // namespace kt::system
