// One page of a search: "found" records in a list.
//     using CReqDoFind = Request<"ParkingControl.doFind", Page, FoundPage<"items", CarPassRecord>>;
#pragma once

#include "ktprotocolstack/base/Request.h"

namespace kt {

template <Literal key, class Record>
struct FoundPage
{
    uint32_t found;  // as the device says; may exceed the records
    std::vector<Record> records;
};

// False: records are announced but missing.
template <Literal key, class Record>
bool Fields(Io& io, FoundPage<key, Record>& r)
{
    io("found", r.found);
    if (io.reads) r.records.clear();
    if (r.found == 0) return true;
    io(key.text, r.records);
    if (r.records.size() > r.found) r.records.resize(r.found);
    const Value& list = io.In()[key.text];
    return !io.reads || (!list.isNull() && list.isArray());
}

}  // namespace kt
