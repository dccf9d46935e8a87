#include "ktprotocolstack/system/ReceiptEventHandler.h"

namespace kt::system {

void Fields(Io& io, ReceiptExParam& r)
{
    io("EventID", r.nEventID);
    Io data = io.At("Data");
    if (io.reads || r.emResult) data("Result", r.emResult);
}

void Fields(Io& io, ReceiptEventHandlerCaps& r)
{
    io("SupportReceiptEx", r.bSupportReceiptEx);
}

}  // namespace kt::system
