#include "ktprotocolstack/storage/BurnerSessionManager.h"

namespace kt::storage {

void Fields(Io& io, BurnCaseList& r)
{
    io("recordList", Objects<BurnCaseInfo>{r.stuCases});
}

}  // namespace kt::storage
