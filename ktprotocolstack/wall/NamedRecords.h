// Records that travel as members of an object, each under its own name, and lists that travel beside each other.
#pragma once

#include <algorithm>
#include <cstring>
#include <string>
#include <vector>

#include "Utils/Text.h"
#include "ktprotocolstack/base/Request.h"

namespace kt::wall {

// io("Blocks", ByName{r.blocks, &Block::szBlockID}): null without any, read in the names' byte order.
template <class T, size_t N>
struct ByName
{
    std::vector<T>& records;
    char (T::*name)[N];
    const char* member = nullptr;  // each record is this member of an object of its own
};
template <class T, size_t N>
ByName(std::vector<T>&, char (T::*)[N], const char* = nullptr) -> ByName<T, N>;
template <class T, size_t N>
void Convert(Io& at, const ByName<T, N>& list)
{
    const auto convert = [&](const std::string& name, T& record) {
        Io place = at.At(name.c_str());
        if (list.member)
            place(list.member, record);
        else
            Convert(place, record);
    };
    if (at.reads) {
        list.records.clear();
        for (const std::string& name : at.In().getMemberNames()) {
            T& record = Append(list.records);
            CopyTextToBuffer(name.c_str(), record.*list.name, int(N));  // the record may say it once more
            convert(name, record);
        }
        return;
    }
    at.Out();
    for (T& record : list.records) {
        const char* const name = record.*list.name;
        convert(std::string(name, strnlen(name, N)), record);
    }
}

// io("names", Column{r.entries, &Entry::szName})("enable", Column{r.entries, &Entry::bEnable}): as many as there are
// records.
template <class T, class Field>
struct Column
{
    std::vector<T>& records;
    Field T::*field;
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

// A text or a list without which nothing is sent.
template <Literal key, class T>
struct Needed
{
    T value;
};
template <Literal key, class T>
bool Fields(Io& io, Needed<key, T>& needed)
{
    io(key.text, needed.value);
    return !needed.value.empty();
}

// A number from 0 to `highest` that the record holds one higher. 0: not set, and not written; the device's 0 when it
// sends none.
struct FromOne
{
    int32_t& field;
    int32_t highest;
};
inline void Convert(Io& at, const FromOne& number)
{
    if (at.reads) {
        const int32_t value = at.In().asInt();
        number.field = value >= 0 && value <= number.highest ? value + 1 : 0;
    } else if (number.field != 0) {
        at.Out() = Value(Value::Int64(number.field) - 1);
    }
}

}  // namespace kt::wall
