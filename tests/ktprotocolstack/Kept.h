// Checks all records that keep their original, that is, those that are read, changed and sent back:
// - what was not changed goes back as the device had it, also what the library does not know;
// - a member that was changed is sent, and nothing else differs; a list that was emptied is sent as [];
// - a second answer that tells less leaves nothing of the first.
// list_kept.py finds the records in a domain's headers.
#pragma once

#include <gtest/gtest.h>

#include <vector>

#include "Utils/HeldRecord.h"
#include "ktprotocolstack/base/Request.h"

struct KeptRecordKind
{
    const char* name;
    const Qorlix::Utils::RecordKind& kind;
    void (*copy)(const void* from, void* to);  // null: it cannot be copied
    bool (*parse)(const Qorlix::Json::Value& value, void* record);
    void (*list)(Qorlix::Json::Io& io, void* record);  // without its original
};

void ExpectKept(const std::vector<KeptRecordKind>& records);

template <class T>
KeptRecordKind Kept(const char* name)
{
    KeptRecordKind row{name, Qorlix::Utils::kRecordKind<T>, nullptr,
                       [](const Qorlix::Json::Value& value, void* record) {
                           return Qorlix::Utils::ParseRecord(value, static_cast<T*>(record));
                       },
                       [](Qorlix::Json::Io& io, void* record) { Fields(io, *static_cast<T*>(record)); }};
    if constexpr (std::is_copy_assignable_v<T>)
        row.copy = [](const void* from, void* to) { *static_cast<T*>(to) = *static_cast<const T*>(from); };
    return row;
}
