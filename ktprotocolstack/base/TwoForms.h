// Values that have two forms: a short and a long member of a record, or two names on devices.
#pragma once

#include <cstring>

#include "ktprotocolstack/base/Request.h"

namespace kt {

// Reading fills both members. Of a record that was read the changed one is sent, else the one that the flag names.
inline bool SendsLong(const Io& at, bool isFlagged, bool isShortChanged, bool isLongChanged)
{
    if (isShortChanged != isLongChanged) return isLongChanged;
    return isFlagged || (at.WritesWhatWasRead() && !isLongChanged);
}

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
    } else if (SendsLong(at, either.usesEx, at.IsChanged(either.text), at.IsChanged(either.textEx))) {
        Convert(at, either.textEx);
    } else {
        Convert(at, either.text);
    }
}

// The same for lists, with the flag as it is. When only the short one was changed, its cut texts are sent whole, and
// what it had no room for stays behind it.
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
    const bool isLong = SendsLong(at, r.usesEx, at.IsChanged(r.count, r.list), at.IsChanged(r.countEx, r.listEx));
    if (isLong) return Convert(at, full);
    Convert(at, brief);
    if (!at.WritesWhatWasRead()) return;
    Value all;
    Io whole = Io::Writer(all);
    Convert(whole, full);
    const uint32_t size = all.size();
    if constexpr (std::is_array_v<T>) {
        for (uint32_t i = 0; i < at.Out().size(); ++i) {
            const std::string text = at.Out()[i].asString();
            for (uint32_t j = 0; j < size && text.size() == sizeof(T) - 1; ++j) {
                if (all[j].asString().compare(0, text.size(), text) == 0) at.Out()[i] = all[j];
            }
        }
    }
    for (uint32_t i = uint32_t(N); i < size; ++i) at.Out().append(all[i]);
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
