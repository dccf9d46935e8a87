// A table is a row: its name, the list of its record, which serves both directions, and a function for each direction
// of the older text.
#pragma once

#include <span>
#include <utility>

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
    if (from[key].isNull()) return;
    Value copy = from[key];  // assigning would merge lists
    to[toKey].swap(copy);
}

// Fills the member or element `key` of `parent`, which is created only when something is written.
template <class Key, class Fill>
void Within(Value& parent, Key key, Fill fill)
{
    Value part = std::as_const(parent)[key];
    fill(part);
    if (!part.isNull()) parent[key].swap(part);
}

// An integer, not a number with a fraction or a flag; the field keeps its value otherwise.
template <class T>
void IfNumber(Io& io, const char* key, T& field)
{
    if (!io.reads || io.In()[key].isInt()) io(key, field);
}

// Days of reports and restarts: tables count those of a week from 0; 7 is every day, -1 none. Records say 0 for none
// and 1 for every day.
inline int32_t DayFromLegacy(int32_t day)
{
    return day == 0 ? -1 : day == 1 ? 7 : int32_t(uint32_t(day) - 2);
}
inline int32_t DayToLegacy(int32_t day)
{
    return day == -1 ? 0 : day == 7 ? 1 : int32_t(uint32_t(day) + 2);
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
std::span<const TableRow> EncodeTables();
std::span<const TableRow> GeneralTables();
std::span<const TableRow> NetworkTables();
std::span<const TableRow> RecordTables();
std::span<const TableRow> SerialTables();
std::span<const TableRow> ServerTables();
std::span<const TableRow> VideoTables();
std::span<const TableRow> WidgetTables();

}  // namespace kt::tables
