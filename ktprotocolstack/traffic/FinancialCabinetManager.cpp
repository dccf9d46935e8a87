#include "ktprotocolstack/traffic/FinancialCabinetManager.h"

namespace kt::traffic {

static constexpr const char* kDoorStates[] = {"", "IsClosed", "IsOpened"};

void Fields(Io& io, RemoteApprovalReply& r)
{
    io("ApprovalNo", r.approvalNo)("ApprovalResult", r.approvalResult)("ApproverID", r.approverID);
    io("ApproverName", r.approverName);
}

void Fields(Io& io, VaultDoorState& r)
{
    io("LockState", Names{r.lockState, kDoorStates})("DoorState", Names{r.doorState, kDoorStates});
}

void Fields(Io& io, FinancialCabinetState& r)
{
    io("Temperature", r.temperature)("Humidity", r.humidity);
}

}  // namespace kt::traffic
