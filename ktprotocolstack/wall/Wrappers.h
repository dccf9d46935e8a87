// How members of this folder's records travel, where their types cannot say it.
#pragma once

#include <algorithm>
#include <string>
#include <vector>

#include "Utils/TextFields.h"
#include "ktprotocolstack/base/Time.h"

namespace kt::wall {

// io("Blocks", ByName{r.blocks, &Block::szBlockID}): records as the members of an object, each under its own name.
// Null without any, but {} when they were removed; read in the names' byte order. Only new ones are sent no further
// than the limit.
template <class T, size_t N>
struct ByName
{
    std::vector<T>& records;
    char (T::*name)[N];
    uint32_t most = UINT32_MAX;
    void (*convert)(Io& at, T& record) = [](Io& at, T& record) { Convert(at, record); };
};
template <class T, size_t N, class... More>
ByName(std::vector<T>&, char (T::*)[N], More...) -> ByName<T, N>;
template <class T, size_t N>
void Convert(Io& at, const ByName<T, N>& list)
{
    const auto convert = [&](const std::string& name, T& record) {
        Io member = at.At(name.c_str());
        list.convert(member, record);
    };
    if (!at.reads) {
        const size_t most = at.IsWhole() ? SIZE_MAX : list.most;
        if (at.Out().isNull() && at.IsWhole()) at.Out() = Value(objectValue);
        for (size_t i = 0; i < std::min(list.records.size(), most); ++i)
            convert(std::string(FieldText(list.records[i].*list.name)), list.records[i]);
        return;
    }
    list.records.clear();
    for (const std::string& name : at.In().getMemberNames()) {
        T& record = Append(list.records);
        StoreText(name, record.*list.name);
        convert(name, record);
    }
}

// Reads the members of an object, in the byte order of their names, which are not kept.
template <class T>
void ReadMembers(Io object, std::vector<T>& records)
{
    records.clear();
    for (const std::string& name : object.In().getMemberNames()) object(name.c_str(), Append(records));
}

// io("names", Column{r.entries, &Entry::szName})("enable", Column{r.entries, &Entry::bEnable}): as many as there are
// records.
template <class T, class Field>
struct Column
{
    std::vector<T>& records;
    Field T::* field;
};
template <class T, class Field>
Column(std::vector<T>&, Field T::*) -> Column<T, Field>;
template <class T, class Field>
void Convert(Io& at, const Column<T, Field>& column)
{
    for (uint32_t i = 0; i < column.records.size(); ++i) {
        Io element = at.Element(i);
        Convert(element, column.records[i].*column.field);
    }
}

// A number from 0 to `highest` that the record holds one higher. 0: not set, and not written; the device's 0 when it
// sends none.
struct FromOne
{
    AnyInt field;
    int32_t highest;
    bool checked = false;  // what is out of range is not written either
};
void Convert(Io& at, const FromOne& number);

struct SentUnsigned  // read signed, sent unsigned
{
    int32_t& field;
};
void Convert(Io& at, const SentUnsigned& number);

struct Schedule  // reading ends at the first text that is no section
{
    QX_TimeSection (&sections)[8][6];
};
void Convert(Io& at, const Schedule& schedule);

}  // namespace kt::wall
