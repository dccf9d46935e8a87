// Management stations that take over each other's hosts.
#pragma once

#include "ktprotocolstack/base/Request.h"

namespace kt::face {

struct HostTransferResultParam
{
    uint32_t dwSize = sizeof(HostTransferResultParam);
    int32_t nOperator;
    BOOL bResult;
    char szErrorInfo[512];
    char szSrcHostCode[64];
    char szDestHostCode[64];
};
static_assert(sizeof(HostTransferResultParam) == 652);
void Fields(Io& io, HostTransferResultParam& param);

using CReqTransferHospitalHostResult = Request<"ZRMManager.transferResult", HostTransferResultParam>;

}  // namespace kt::face
