// Reports to a device what was done about an event that it raised.
#pragma once

#include "ktprotocolstack/base/Request.h"

namespace kt::system {

inline constexpr const char* kReceiptExResults[] = {"", "Idle", "Running", "Success", "Fail"};
using ReceiptExResult = Named<kReceiptExResults>;

struct ReceiptExParam
{
    uint32_t dwSize = sizeof(ReceiptExParam);
    int32_t nEventID;
    ReceiptExResult emResult;
};
void Fields(Io& io, ReceiptExParam& param);

struct ReceiptEventHandlerCaps
{
    uint32_t dwSize = sizeof(ReceiptEventHandlerCaps);
    BOOL bSupportReceiptEx;
};
void Fields(Io& io, ReceiptEventHandlerCaps& r);

using CReqReceiptEventHandlerCaps = Request<"ReceiptEventHandler.getCaps", None, ReceiptEventHandlerCaps>;
using CReqReceiptEventHandlerReceiptEx = Request<"ReceiptEventHandler.receiptEx", ReceiptExParam>;

}  // namespace kt::system
