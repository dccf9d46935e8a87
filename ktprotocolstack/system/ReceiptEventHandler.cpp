#include "ktprotocolstack/system/ReceiptEventHandler.h"

namespace kt::system {

constexpr const char* kResults[] = {"", "Idle", "Running", "Success", "Fail"};

void Fields(Io& io, ReceiptExParam& r)
{
    io("EventID", r.nEventID);
    Io data = io.At("Data");
    if (io.reads || r.emResult) data("Result", Names{r.emResult, kResults});
}

}  // namespace kt::system
