#include "ktprotocolstack/storage/BurnerSessionManager.h"

namespace kt::storage {

void Fields(Io& io, BurnCaseList& r)
{
    io("recordList", AtMost{r.stuCases, UINT32_MAX, SkipsNull});
}

}  // namespace kt::storage
