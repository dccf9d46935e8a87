// Who opens the cabins of a secured trunk.
#pragma once

#include "ktprotocolstack/base/Request.h"

namespace kt::traffic {

struct TrunkAccessInfo
{
    int32_t type;
    int32_t cabinIndex;
    char accessorID[64];
    char accessorName[64];
    char reviewerID[64];
    char reviewerName[64];
    char approverID[64];
    char approverName[64];
    int32_t result;
    char time[32];
    char accessorSnap[128];
    char reviewerSnap[128];
    char confirmSnap[128];
    char RFIDNo[128];
};
void Fields(Io& io, TrunkAccessInfo& r);

using CAttachTrunkAccessManager = Attach<"TrunkAccessManager.attach", "client.notifyTrunkAccessManager",
                                         TrunkAccessInfo, None, Proc::None, From<"Info">, TakesSid>;
using CDetachTrunkAccessManager = Detach<"TrunkAccessManager.detach">;

}  // namespace kt::traffic
