// The device's service for tests.
#pragma once

#include "ktprotocolstack/base/Request.h"

namespace kt::system {

struct RPCTestUSBInfo
{
    uint32_t dwSize = sizeof(RPCTestUSBInfo);
    int32_t protocolKind;  // of the USB port; 0: not known
};
bool Fields(Io& io, RPCTestUSBInfo& info);  // false: no protocol

using CReqRPCTestGetUSBInfo = Request<"RPCTest.getUSBInfo", None, RPCTestUSBInfo>;

// A command made of numbers. The caller allocates the arrays.
struct TransmitCmdParam
{
    uint32_t dwSize = sizeof(TransmitCmdParam);
    int32_t nChannel;
    int32_t nHannel;  // the device calls it so
    BOOL bReply;
    int32_t nMessageNum;
    int32_t* pnMessage;
};
bool Fields(Io& io, TransmitCmdParam& r);

struct TransmitCmdInfo
{
    static constexpr bool kCallers = true;

    uint32_t dwSize = sizeof(TransmitCmdInfo);
    int32_t nChannel;
    int32_t nHannel;
    int32_t nRetMessageNum;
    int32_t nMaxMessageNum;
    int32_t* pnMessage;
};
bool Fields(Io& io, TransmitCmdInfo& r);

using CReqTransmitCmd = Request<"RPCTest.TransmitCmd", TransmitCmdParam, TransmitCmdInfo>;

}  // namespace kt::system
