#include "ktprotocolstack/system/RPCTest.h"

namespace kt::system {

void Fields(Io& io, RPCTestUSBInfo& info)
{
    const int32_t protocol = io.In()["protocol"].asInt();
    if (protocol == 0 || protocol == 1) info.protocolKind = protocol + 1;
}

bool CReqRPCTestGetUSBInfo::ParseResult(const Value& answer)
{
    return !answer["params"]["protocol"].isNull() && Request::ParseResult(answer);
}

}  // namespace kt::system
