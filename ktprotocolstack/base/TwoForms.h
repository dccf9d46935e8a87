// Values that have two forms: a short and a long member of a record, or two names on devices.
#pragma once

#include <cstring>

#include "ktprotocolstack/base/Request.h"

namespace kt {

// Reading fills both members. Of a record that was read the changed one is sent, else the one that the flag names.
template <size_t N, size_t M>
struct ShortOrLong
{
    char (&text)[N];
    char (&textEx)[M];
    BOOL& usesEx;  // set by reading
};
template <size_t N, size_t M>
ShortOrLong(char (&)[N], char (&)[M], BOOL&) -> ShortOrLong<N, M>;
template <size_t N, size_t M>
void Convert(Io& at, const ShortOrLong<N, M>& either)
{
    if (at.reads) {
        Convert(at, either.text);
        Convert(at, either.textEx);
        either.usesEx = 1;
    } else if (at.Prefers(either.textEx, either.text, either.usesEx != 0)) {
        Convert(at, either.textEx);
    } else {
        Convert(at, either.text);
    }
}

// The same for lists, with the flag as it is.
template <class Count, class CountEx, class T, size_t N, class U, size_t M>
struct ShortOrLongList
{
    Count& count;
    T (&list)[N];
    CountEx& countEx;
    U (&listEx)[M];
    bool usesEx;
    unsigned options = 0;
};
template <class Count, class CountEx, class T, size_t N, class U, size_t M>
ShortOrLongList(Count&, T (&)[N], CountEx&, U (&)[M], bool, unsigned = 0)
    -> ShortOrLongList<Count, CountEx, T, N, U, M>;
template <class Count, class CountEx, class T, size_t N, class U, size_t M>
void Convert(Io& at, const ShortOrLongList<Count, CountEx, T, N, U, M>& r)
{
    const List<T> brief(r.count, r.list, r.options);
    const List<U> full(r.countEx, r.listEx, r.options);
    if (at.reads) {
        Convert(at, brief);
        Convert(at, full);
        return;
    }
    if (at.Prefers(std::tie(r.countEx, r.listEx), std::tie(r.count, r.list), r.usesEx))
        Convert(at, full);
    else
        Convert(at, brief);
}

// Some devices have another name for a member. A record that was read goes back with that of its device.
template <class T>
const char* NameIn(const Io& io, const T& record, const char* name, const char* other)
{
    const Value& told = io.reads || !record.original ? io.In() : *record.original;
    return told[name].isNull() && !told[other].isNull() ? other : name;
}

// Gives a member that other name. Null: it is left out.
inline void Rename(Value& record, const char* from, const char* to)
{
    if (!record.isMember(from)) return;
    Value all;
    for (auto member = record.begin(); member != record.end(); ++member) {
        const char* const name = std::strcmp(member.memberName(), from) == 0 ? to : member.memberName();
        if (name) all[name].swap(*member);
    }
    record.swap(all);
}

}  // namespace kt
