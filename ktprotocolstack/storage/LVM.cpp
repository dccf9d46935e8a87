#include "ktprotocolstack/storage/LVM.h"

namespace kt::storage {

void Fields(Io& io, LvmInfoResult& r)
{
    io("FreeSpace", r.dFreeSpace)("TotalSpace", r.dTotalSpace)("State", r.emState);
}

}  // namespace kt::storage
