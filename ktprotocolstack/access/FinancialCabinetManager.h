// Cabinets for valuables: what lies in each cabin.
#pragma once

#include "ktprotocolstack/base/Request.h"

namespace kt::access {

struct FinancialCabinParam
{
    uint32_t dwSize = sizeof(FinancialCabinParam);
    int32_t nCount;
    uint32_t nIndexes[64];
};
void Fields(Io& io, FinancialCabinParam& r);

struct FinancialCabinEntry
{
    char szRFIDNo[128];
    char szBindRFIDNo[128];
    char szType[32];
    char szDoorState[32];
    float fAmount;
    uint8_t byReserved[124];
};
void Fields(Io& io, FinancialCabinEntry& r);

struct FinancialCabinInfo
{
    uint32_t dwSize = sizeof(FinancialCabinInfo);
    int32_t nCount;
    FinancialCabinEntry stuCabins[64];
};
void Fields(Io& io, FinancialCabinInfo& r);

using CReqGetFinancialCabinInfo =
    Request<"FinancialCabinetManager.getCabinInfo", FinancialCabinParam, FinancialCabinInfo>;

}  // namespace kt::access
