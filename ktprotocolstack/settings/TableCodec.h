// Configuration tables as records:
//     inline constexpr auto ParseTrustListConfig = &ReadTable<CFG_TRUST_LIST_INFO>;
//     inline constexpr auto PackTrustListConfig = &WriteTable<CFG_TRUST_LIST_INFO>;
// Both return 1, or 0 without a record and when its list refuses. What a table lacks keeps its value in most records;
// what stands in the table and not in the record stays there.
#pragma once

#include "ktprotocolstack/base/Request.h"

namespace kt::settings {

template <class T>
int RunTable(Io io, T* record)
{
    if (!record) return 0;
    if constexpr (std::is_void_v<decltype(Convert(io, *record))>)
        return Convert(io, *record), 1;
    else
        return Convert(io, *record);
}

template <class T>
int ReadTable(const Value& table, T* record)
{
    return RunTable(Io::Reader(table), record);
}

template <class T>
int WriteTable(const T* record, Value& table)
{
    return RunTable(Io::Writer(table), const_cast<T*>(record));  // a list that writes changes nothing
}

// Whether the table has the member, be it null; always true when writing.
inline bool Has(const Io& io, const char* key)
{
    return !io.reads || io.Probing() || io.In().isMember(key);
}

// The same, but null does not count.
inline bool Gives(const Io& io, const char* key)
{
    return !io.reads || io.Probing() || !io.In()[key].isNull();
}

}  // namespace kt::settings
