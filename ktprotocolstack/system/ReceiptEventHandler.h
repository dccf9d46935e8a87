// Tells a device what has become of an event that it raised.
#pragma once

#include "ktprotocolstack/base/Request.h"

namespace kt::system {

struct ReceiptExParam
{
    uint32_t dwSize;
    int32_t nEventID;
    int32_t emResult;  // 1 "Idle", 2 "Running", 3 "Success", 4 "Fail"
};
void Fields(Io& io, ReceiptExParam& param);

using CReqReceiptEventHandlerCaps = Request<"ReceiptEventHandler.getCaps", None, Member<"SupportReceiptEx", BOOL>>;
using CReqReceiptEventHandlerReceiptEx = Request<"ReceiptEventHandler.receiptEx", ReceiptExParam>;

}  // namespace kt::system
