// Requests that carry one record to the device and fill another one from its answer, each through the function that
// writes or reads it as JSON. The caller's records may be of another version, but the one for the device must reach the
// end of the member `last`.
#pragma once

#include "frontend/Include/Operation.h"

namespace QX_QORLIX {

template <class Record>
using Packer = bool (*)(const std::type_identity_t<Record>* record, Value& params);
template <class Record>
using Parser = bool (*)(const Value& params, std::type_identity_t<Record>* record);

template <class In, class Last>
int PackRecord(JsonReqRes& request, const In* pIn, Last In::*last, Packer<In> pack)
{
    if (const int status = CheckRecords(pIn, pIn)) return status;
    if (!Covers(pIn, last)) return QX_ERROR_PARAMETER;
    const auto in = MakeRecord<In>();
    CopyRecord(pIn, in.get());
    Value params;
    if (!pack(in.get(), params)) return QX_ERROR_PACK;
    request.SetParams(params);
    return QX_OK;
}

template <class Out>
int ParseRecord(JsonReqRes& request, Out* pOut, Parser<Out> parse)
{
    const auto out = MakeRecord<Out>();
    CopyRecord(pOut, out.get());
    const bool read = parse(request.GetResultParams(), out.get());
    CopyRecord(out.get(), pOut);
    return read ? QX_OK : QX_ERROR_PARSE;
}

template <class In, class Last>
int Tell(CDevice* device, const char* method, const In* pIn, Last In::*last, Packer<In> pack, int waitTime)
{
    JsonReqRes request(method);
    const int status = PackRecord(request, pIn, last, pack);
    return status == QX_OK ? RunRequest(device, request, waitTime) : status;
}

template <class Out>
int Ask(CDevice* device, const char* method, Out* pOut, Parser<Out> parse, int waitTime)
{
    if (const int status = CheckRecords(pOut, pOut)) return status;
    JsonReqRes request(method);
    const int status = RunRequest(device, request, waitTime);
    return status == QX_OK ? ParseRecord(request, pOut, parse) : status;
}

template <class In, class Last, class Out>
int Ask(CDevice* device, const char* method, const In* pIn, Last In::*last, Packer<In> pack, Out* pOut,
        Parser<Out> parse, int waitTime)
{
    if (const int status = CheckRecords(pIn, pOut)) return status;
    JsonReqRes request(method);
    int status = PackRecord(request, pIn, last, pack);
    if (status == QX_OK) status = RunRequest(device, request, waitTime);
    return status == QX_OK ? ParseRecord(request, pOut, parse) : status;
}

}  // namespace QX_QORLIX
