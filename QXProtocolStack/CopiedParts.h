// For CopyFields: parts of a record that are copied in one piece, but are not just one member.
#pragma once

#include "Utils/ParamConvert.h"

namespace QX_QORLIX {

// From one member to the end of another, as it is: a count with its entries, or a nested record with its size.
template <class T, class First, class Last>
Qorlix::Utils::CopiedFieldOf<T> Together(First T::* first, Last T::* last)
{
    const auto begin = uint32_t(std::bit_cast<ptrdiff_t>(first));
    const auto end = uint32_t(std::bit_cast<ptrdiff_t>(last) + sizeof(Last));
    return Qorlix::Utils::CopiedFieldOf<T>(Qorlix::Utils::CopiedField{begin, end - begin});
}

template <class T, class Member>
Qorlix::Utils::CopiedFieldOf<T> Whole(Member T::* member)
{
    return Together(member, member);
}

// Copies a nested record also when the application has given it no size. For records whose loss would change what
// somebody may do.
template <auto copy, class Record>
void CopyFilled(const Record* from, Record* to)
{
    if (from->dwSize == 0) {
        Record whole = *from;
        whole.dwSize = sizeof(whole);
        return CopyFilled<copy>(&whole, to);
    }
    const uint32_t size = to->dwSize;
    if (size == 0) to->dwSize = sizeof(*to);
    copy(from, to);
    to->dwSize = size;
}

// One element of an array that has grown from one version to the next.
template <size_t index, class T, class Number, size_t N>
Qorlix::Utils::CopiedFieldOf<T> ElementOf(Number (T::*array)[N])
{
    static_assert(index < N && std::is_arithmetic_v<Number>);
    const auto begin = uint32_t(std::bit_cast<ptrdiff_t>(array) + index * sizeof(Number));
    return Qorlix::Utils::CopiedFieldOf<T>(Qorlix::Utils::CopiedField{begin, sizeof(Number)});
}

}  // namespace QX_QORLIX
