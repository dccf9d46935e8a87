#include "ktprotocolstack/traffic/FinancialCabinetManager.h"

namespace kt::traffic {

void Fields(Io& io, RemoteApprovalReply& r)
{
    io("ApprovalNo", r.approvalNo)("ApprovalResult", r.approvalResult)("ApproverID", r.approverID);
    io("ApproverName", r.approverName);
}

void Fields(Io& io, VaultDoorState& r)
{
    io("LockState", r.lockState)("DoorState", r.doorState);
}

void Fields(Io& io, FinancialCabinetState& r)
{
    io("Temperature", r.temperature)("Humidity", r.humidity);
}

}  // namespace kt::traffic
