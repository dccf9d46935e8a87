// The device's service for tests.
#pragma once

#include "ktprotocolstack/base/Request.h"

namespace kt::system {

struct RPCTestUSBInfo
{
    uint32_t dwSize;
    int32_t protocolKind;  // of the USB port; 0: not known
};
void Fields(Io& io, RPCTestUSBInfo& info);

// An answer without a protocol is a bad one.
class CReqRPCTestGetUSBInfo : public Request<"RPCTest.getUSBInfo", None, RPCTestUSBInfo>
{
protected:
    bool ParseResult(const Value& answer) override;
};

}  // namespace kt::system
