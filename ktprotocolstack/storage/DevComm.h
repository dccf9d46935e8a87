// Data that pass through the serial ports of a device.
#pragma once

#include "ktprotocolstack/base/BinaryPart.h"
#include "ktprotocolstack/base/Request.h"

namespace kt::storage {

struct CommData  // travels as a list of numbers
{
    ByteList content;
};
void Fields(Io& io, CommData& data);

struct CommCollectInfo
{
    uint32_t dwSize = sizeof(CommCollectInfo);
    int32_t nChannels;
};
bool Fields(Io& io, CommCollectInfo& info);  // false: no number

struct CommExternalDataParam
{
    int32_t nTimeout;
    ByteList data;
};
void Fields(Io& io, CommExternalDataParam& param);  // only sent

struct CommExternalData
{
    CommData data;
};
bool Fields(Io& io, CommExternalData& answer);  // false: no data

using CReqDevCommGetCollect = Request<"devComm.factory.getCollect", None, CommCollectInfo>;
using CReqDevCommGetExternalData = Request<"devComm.getExternalData", CommExternalDataParam, CommExternalData>;
using CReqCommDevice = Request<"devComm.getExternalData", None, Value>;  // the answer as it is
using CReqDevCommAttach =
    Attach<"devComm.attach", "client.notifyCommData", CommData, None, Proc::None, From<"data">, Needs<"data">>;
using CReqDevCommDetach = Detach<"devComm.detach", Answer::Result, ObjectAlways>;

}  // namespace kt::storage
