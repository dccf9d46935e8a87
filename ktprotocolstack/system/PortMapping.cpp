#include "ktprotocolstack/system/PortMapping.h"

namespace kt::system {

void Fields(Io& io, PortMappingStatus& r)
{
    Io status = io.At("status");
    if (!status.Has()) return;
    status.IfPresent("Working", r.bWorking).IfPresent("Status", r.emStatus);
    status.IfPresent("InnerAddress", r.szInnerAddress).IfPresent("OuterAddress", r.szOuterAddress);
    status("PortMapStatus", r.states);
}

}  // namespace kt::system
