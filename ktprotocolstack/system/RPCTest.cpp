#include "ktprotocolstack/system/RPCTest.h"

#include "Utils/Log.h"

namespace kt::system {

void Fields(Io& io, RPCTestUSBInfo& info)
{
    if (!io.reads) return;
    const int32_t protocol = io.In()["protocol"].asInt();
    if (protocol == 0 || protocol == 1) info.protocolKind = protocol + 1;
}

bool CReqRPCTestGetUSBInfo::ParseResult(const Value& answer)
{
    return !answer["params"]["protocol"].isNull() && Request::ParseResult(answer);
}

bool Fields(Io& io, TransmitCmdParam& r)
{
    io("channel", r.nChannel)("hannel", r.nHannel)("reply", r.bReply);
    if (!r.pnMessage) LOG_INFO("pMessage is null");
    io("message", List{r.nMessageNum, r.pnMessage, r.nMessageNum, NegativeIsNone});
    return r.pnMessage;
}

bool Fields(Io& io, TransmitCmdInfo& r)
{
    io("channel", r.nChannel)("hannel", r.nHannel);
    if (!r.pnMessage) LOG_INFO("pMessage is null");
    io("message", List{r.nRetMessageNum, r.pnMessage, r.nMaxMessageNum, 0});
    return r.pnMessage;
}

}  // namespace kt::system
