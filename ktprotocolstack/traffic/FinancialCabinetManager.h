// Financial cabinets: approval from afar, the vault's door and the climate inside.
#pragma once

#include "ktprotocolstack/base/Request.h"

namespace kt::traffic {

struct RemoteApprovalReply
{
    uint32_t dwSize = sizeof(RemoteApprovalReply);
    int32_t approvalNo;
    BOOL approvalResult;
    char approverID[64];
    char approverName[64];
};
void Fields(Io& io, RemoteApprovalReply& r);

inline constexpr const char* kFinancialCabinetDoorStates[] = {"", "IsClosed", "IsOpened"};
using FinancialCabinetDoorState = Named<kFinancialCabinetDoorStates>;

struct VaultDoorState
{
    uint32_t dwSize = sizeof(VaultDoorState);
    FinancialCabinetDoorState lockState;
    FinancialCabinetDoorState doorState;
};
void Fields(Io& io, VaultDoorState& r);

struct FinancialCabinetState
{
    uint32_t dwSize = sizeof(FinancialCabinetState);
    float temperature;
    float humidity;
};
void Fields(Io& io, FinancialCabinetState& r);

using CReplyRemoteApproval =
    Request<"FinancialCabinetManager.replyRemoteApproval", RemoteApprovalReply, None, Answer::Result>;
using CGetVaultDoorState = Request<"FinancialCabinetManager.getVaultDoorState", None, VaultDoorState>;
using CFinancialCabinetGetState = Request<"FinancialCabinetManager.getState", None, FinancialCabinetState>;

}  // namespace kt::traffic
