#include "ktprotocolstack/system/RPCTest.h"

#include "Utils/Log.h"

namespace kt::system {

bool Fields(Io& io, RPCTestUSBInfo& r)
{
    int32_t protocol = r.protocolKind - 1;
    if (!io.Needs("protocol", Lenient{Range{protocol, 0, 1, -1}})) return false;
    if (io.reads) r.protocolKind = protocol + 1;
    return true;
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
