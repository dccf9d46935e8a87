#include "ktprotocolstack/storage/LVM.h"

namespace kt::storage {

static constexpr const char* kStates[] = {"", "Normal", "Ruined", "Error"};

void Fields(Io& io, LvmInfoResult& r)
{
    io("FreeSpace", r.dFreeSpace)("TotalSpace", r.dTotalSpace)("State", Names{r.emState, kStates});
}

}  // namespace kt::storage
