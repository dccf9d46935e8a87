// Requests that carry one record to the device and fill another one from its answer, each through the function that
// writes or reads it as JSON. The caller's records may be of another version: what they lack is 0.
#pragma once

#include "frontend/Include/Operation.h"

namespace QX_QORLIX {

template <class Record>
using Packer = bool (*)(const std::type_identity_t<Record>* record, Value& params);
template <class Record>
using Parser = bool (*)(const Value& params, std::type_identity_t<Record>* record);

// How many entries of an array the caller's record holds whole.
template <class Record, class Entry, size_t N>
uint32_t WholeEntries(const Record& record, Entry (Record::*array)[N])
{
    const size_t first = size_t(std::bit_cast<ptrdiff_t>(array)), end = record.dwSize ? record.dwSize : sizeof(Record);
    return uint32_t(end > first ? std::min((end - first) / sizeof(Entry), N) : 0);
}

template <class In>
int PackParams(JsonReqRes& request, const In* pIn, Packer<In> pack)
{
    if (const int status = CheckRecords(pIn, pIn)) return status;
    const auto in = MakeRecord<In>();
    CopyRecord(pIn, in.get());
    Value params;
    if (!pack(in.get(), params)) return QX_ERROR_PACK;
    request.SetParams(params);
    return QX_OK;
}

template <class Out>
int ParseAnswer(JsonReqRes& request, Out* pOut, Parser<Out> parse)
{
    const auto out = MakeRecord<Out>();
    const bool read = parse(request.GetResultParams(), out.get());
    CopyRecord(out.get(), pOut);
    return read ? QX_OK : QX_ERROR_PARSE;
}

template <class In>
int Tell(CDevice* device, const char* method, const In* pIn, Packer<In> pack, int waitTime)
{
    JsonReqRes request(method);
    const int status = PackParams(request, pIn, pack);
    return status == QX_OK ? RunRequest(device, request, waitTime) : status;
}

// For commands to which a missing member must not become 0: the record must reach the end of the member `last`.
template <class In, class Last>
int Tell(CDevice* device, const char* method, const In* pIn, Last In::* last, Packer<In> pack, int waitTime)
{
    return pIn && !Covers(pIn, last) ? QX_ERROR_PARAMETER : Tell(device, method, pIn, pack, waitTime);
}

template <class Out>
int Ask(CDevice* device, const char* method, Out* pOut, Parser<Out> parse, int waitTime)
{
    if (const int status = CheckRecords(pOut, pOut)) return status;
    JsonReqRes request(method);
    const int status = RunRequest(device, request, waitTime);
    return status == QX_OK ? ParseAnswer(request, pOut, parse) : status;
}

template <class In, class Out>
int Ask(CDevice* device, const char* method, const In* pIn, Packer<In> pack, Out* pOut, Parser<Out> parse, int waitTime)
{
    if (const int status = CheckRecords(pIn, pOut)) return status;
    JsonReqRes request(method);
    int status = PackParams(request, pIn, pack);
    if (status == QX_OK) status = RunRequest(device, request, waitTime);
    return status == QX_OK ? ParseAnswer(request, pOut, parse) : status;
}

}  // namespace QX_QORLIX
