// Documents that travel as texts within another, and values that are held as texts.
#pragma once

#include <vector>

#include "Json/Reader.h"
#include "ktprotocolstack/traffic/Things.h"

namespace kt::traffic {

ThingsValueType ReadTyped(const Value& value, char* text, size_t size);  // lists and Other: the text stays as it was
// False: no boolean, or no number. Lists and other types write nothing.
bool WriteTyped(Io& at, ThingsValueType type, const char* text, size_t size);

// Whether a member is a list, or not there at all.
inline bool IsListOrNone(const Io& io, const char* key)
{
    return io.In()[key].isArray();
}

template <class T>
struct TextOfRecord
{
    T& record;
};
template <class T>
TextOfRecord<T> AsText(T& record)
{
    return {record};
}
template <class T>
bool Convert(Io& at, const TextOfRecord<T>& text)  // false: no document
{
    Value document;
    if (at.reads) {
        if (!Qorlix::Json::Reader().parse(at.In().asString(), document)) return false;
        Read(document, text.record);
    } else {
        Write(document, text.record);
        at.Out() = document.toCompactString();
    }
    return true;
}

// False when a record refuses. It ends the list, so that the caller can tell which one it was.
template <class T>
bool AllOf(Io& io, const char* key, std::vector<T>& records)
{
    if (!io.reads) {
        io(key, records);
        return true;
    }
    records.clear();
    const Value& list = io.In()[key];
    for (uint32_t i = 0; list.isArray() && i < list.size(); ++i) {
        Io at = Io::Reader(list[i]);
        if (!Fields(at, Append(records))) return false;
    }
    return true;
}

}  // namespace kt::traffic
