#include "ktprotocolstack/traffic/TrunkAccessManager.h"

namespace kt::traffic {

void Fields(Io& io, TrunkAccessInfo& r)
{
    io("Type", r.type)("CabinIndex", r.cabinIndex)("AccessorID", r.accessorID)("AccessorName", r.accessorName);
    io("ReviewerID", r.reviewerID)("ReviewerName", r.reviewerName)("ApproverID", r.approverID);
    io("ApproverName", r.approverName)("Result", r.result)("Time", r.time)("AccessorSnap", r.accessorSnap);
    io("ReviewerSnap", r.reviewerSnap)("ConfirmSnap", r.confirmSnap)("RFIDNo", r.RFIDNo);
}

}  // namespace kt::traffic
