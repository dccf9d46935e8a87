// A table is a row: its name, the list of its record, which serves both directions, and a function for each direction
// of the older text.
#pragma once

#include <memory>
#include <span>
#include <utility>

#include "ktprotocolstack/tables/ProtocolFix.h"

namespace kt::tables {

struct TableRow
{
    using RecordList = bool (*)(Io& io, void* record, const ProtocolFixParam& param);  // refuses a null record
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
    return Verdict([&]() -> Result {
        if constexpr (sizeof...(Param) == 0)
            return list(io, *static_cast<T*>(record));
        else
            return list(io, *static_cast<T*>(record), param);
    });
}

// A new record, with what the caller sets before one is read: void StartLike(const T& record, T& fresh).
using RecordMaker = std::shared_ptr<void> (*)(const void* like);
template <class Result, class T, class... Param>
std::shared_ptr<void> MakeRecordOf(Result (*)(Io&, T&, Param...), const void* like)
{
    const auto fresh = std::make_shared<T>();
    if constexpr (requires { StartLike(*fresh, *fresh); }) StartLike(*static_cast<const T*>(like), *fresh);
    return fresh;
}

// The table of the caller's answer, if there is one: false when it is no JSON.
bool ReadBase(const ProtocolFixParam& param, Value& table);

// That table, with what has changed in the record since.
bool WriteChanges(Io& io, void* record, const ProtocolFixParam& param, TableRow::RecordList list, RecordMaker make);

// A list may also take the parameters, and may return false when it cannot convert.
template <auto list>
bool Record(Io& io, void* record, const ProtocolFixParam& param)
{
    if (!record) return false;
    const auto run = [](Io& at, void* any, const ProtocolFixParam& with) { return RunList(list, at, any, with); };
    if (io.reads || !param.szBaseAnswer) return run(io, record, param);
    return WriteChanges(io, record, param, run, [](const void* like) { return MakeRecordOf(list, like); });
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

// The flag that is one bit of a field.
struct Bit
{
    AnyInt field;
    uint32_t bit;
};
void Convert(Io& at, const Bit& flag);

bool ReadDocument(const char* text, Value& document);        // false: null, or no JSON
char* WriteDocument(const Value& document, int* outLength);  // the text for Serialize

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
