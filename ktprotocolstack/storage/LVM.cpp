#include "ktprotocolstack/storage/LVM.h"

namespace kt::storage {

void Fields(Io& io, LvmInfoParam& r)
{
    io("name", r.szName);
}

void Fields(Io& io, LvmInfoResult& r)
{
    io.At("info")("FreeSpace", r.dFreeSpace)("TotalSpace", r.dTotalSpace)("State", r.emState);
}

}  // namespace kt::storage
