// The CAN bus of a vehicle.
#pragma once

#include "ktprotocolstack/storage/DevComm.h"

namespace kt::storage {

struct CanSendDataParam
{
    uint32_t dwSize = sizeof(CanSendDataParam);
    int32_t nChannel;  // not sent: the instance was opened for it
    int32_t nLength;
    const void* pData;  // the caller sends them after the text
};
void Fields(Io& io, CanSendDataParam& r);
void CopyCanSendDataParam(const CanSendDataParam* from, CanSendDataParam* to);

using CReqCANInstance = Instance<"CAN.factory.instance", Member<"channel", int32_t>>;
using CReqCANDestroy = Request<"CAN.destroy">;
using CReqCANSendData = Request<"CAN.sendData", CanSendDataParam>;
using CReqCANAttach = CommDataAttach<"CAN.attach", "client.notifyCANData">;
using CReqCANDetach = Request<"CAN.detach", None, None, Answer::Result, ObjectAlways>;

}  // namespace kt::storage
