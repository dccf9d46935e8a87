// A table is a row: its name, the list of its record, which serves both directions, and a function for each direction
// of the older text.
#pragma once

#include <span>

#include "ktprotocolstack/tables/ProtocolFix.h"

namespace kt::tables {

struct TableRow
{
    using RecordList = bool (*)(Io& io, void* record, const ProtocolFixParam& param);
    using TextConverter = bool (*)(const Value& from, Value& to, const ProtocolFixParam& param);

    const char* name;
    RecordList record;  // null: there is no such form
    TextConverter packText = nullptr;
    TextConverter parseText = nullptr;
    bool textInOtherModes = false;  // what is no record is parsed into a text, whatever the mode
};

template <class Result, class T, class... Param>
bool RunList(Result (*list)(Io&, T&, Param...), Io& io, void* record, const ProtocolFixParam& param)
{
    const auto run = [&]() -> Result {
        if constexpr (sizeof...(Param) == 0)
            return list(io, *static_cast<T*>(record));
        else
            return list(io, *static_cast<T*>(record), param);
    };
    if constexpr (std::is_void_v<Result>)
        return run(), true;
    else
        return run();
}

// A list may also take the parameters, and may return false when it cannot convert.
template <auto list>
bool Record(Io& io, void* record, const ProtocolFixParam& param)
{
    return RunList(list, io, record, param);
}

template <auto convert>
bool Text(const Value& from, Value& to, const ProtocolFixParam&)
{
    convert(from, to);
    return true;
}

inline void CopyPresent(const Value& from, const char* key, Value& to, const char* toKey)
{
    if (!from[key].isNull()) to[toKey] = from[key];
}

// The flag that is one bit of a field.
struct Bit
{
    AnyInt field;
    uint32_t bit;
};
void Convert(Io& at, const Bit& flag);

bool ReadDocument(const char* text, Value& document);  // false: null, or no JSON

std::span<const TableRow> AlarmTables();

}  // namespace kt::tables
