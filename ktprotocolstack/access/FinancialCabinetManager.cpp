#include "ktprotocolstack/access/FinancialCabinetManager.h"

namespace kt::access {

void Fields(Io& io, FinancialCabinParam& r)
{
    io("Index", List{r.nCount, r.nIndexes});
}

void Fields(Io& io, FinancialCabinEntry& r)
{
    io("RFIDNo", r.szRFIDNo)("BindRFIDNo", r.szBindRFIDNo)("Type", r.szType)("DoorState", r.szDoorState);
    io("Amount", r.fAmount);
}

void Fields(Io& io, FinancialCabinInfo& r)
{
    io("Info", List{r.nCount, r.stuCabins});
}

}  // namespace kt::access
