// Versioned records that share a base, and copies that take more than one call of CopyFields.
#pragma once

#include <type_traits>

#include "Utils/ParamConvert.h"
#include "ktprotocolstack/base/Request.h"

namespace kt {

// Gives a record its own size when its base has dwSize: struct BoatCondition : Sized<BoatCondition, Condition>.
template <class Record, class Base>
struct Sized : Base
{
    Sized() : Base{} { this->dwSize = sizeof(Record); }
};

// Whether there is a record, and its version has that member.
template <class T, class Member, class Owner>
bool Reaches(const T* record, Member Owner::* member)
{
    const auto end = std::bit_cast<ptrdiff_t, Member T::*>(member) + ptrdiff_t(sizeof(Member));
    return record && int32_t(record->dwSize) >= end;
}

// As many entries as `count` says, each by `copy`; none for a negative count.
template <class Entry, size_t N, class Copy>
void CopyCounted(int64_t count, const Entry (&from)[N], Entry (&to)[N], Copy copy)
{
    for (int64_t i = 0; i < count && i < int64_t(N); ++i) copy(&from[i], &to[i]);
}

// The same between versions: when the source has the count, and both have the whole array.
template <class T, class Count, class Array, class Copy>
void CopyCounted(const T* from, T* to, Count count, Array array, Copy copy)
{
    if (Reaches(from, count) && Reaches(from, array) && Reaches(to, array))
        CopyCounted(from->*count, from->*array, to->*array, copy);
}

template <class Member>
void CopyMember(const Member& from, Member& to)
{
    AssignMember<Member>(&from, &to);
    if constexpr (std::is_same_v<Member, char[sizeof to]>) to[sizeof to - 1] = 0;
}

// CopyFields for records that have no versions.
template <class T, class... Members>
void CopyMembers(const T* from, T* to, Members... members)
{
    (CopyMember(from->*members, to->*members), ...);
}

}  // namespace kt
