// Documents that travel as texts within another, and values that are held as texts.
#pragma once

#include <vector>

#include "Json/Reader.h"
#include "ktprotocolstack/base/Request.h"

namespace kt::traffic {

// The value's type (1 integer, 2 boolean, 3 text), or 0: the text stays as it was.
int32_t ReadTyped(const Value& value, char* text, size_t size);
bool WriteTyped(Io& at, int32_t type, const char* text, size_t size);  // false: no boolean; other types write nothing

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

// A list that ends with the first record that refuses; false then.
template <class T>
bool AllOf(Io& io, const char* key, std::vector<T>& records)
{
    if (!io.reads) {
        io(key, records);
        return true;
    }
    records.clear();
    const Value& list = io.In()[key];
    if (!list.isArray()) return false;
    for (uint32_t i = 0; i < list.size(); ++i) {
        Io at = Io::Reader(list[i]);
        if (!Fields(at, records.emplace_back())) {
            records.pop_back();
            return false;
        }
    }
    return true;
}

}  // namespace kt::traffic
