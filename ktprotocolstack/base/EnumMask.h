// A list of names as the bits of their positions in a table, where NameBits will not do: unknown names count too.
#pragma once

#include "Utils/EnumText.h"
#include "ktprotocolstack/base/Request.h"

namespace kt {

// An unknown name has position 0 with `notFoundAsZero`, else the table's size. Only with `allBits` do these two have a
// bit; without it the first name behind the "" of a table with `notFoundAsZero` is bit 0.
inline int32_t GetJsonEnumMask(const Value& list, std::span<const char* const> names, bool notFoundAsZero, bool allBits)
{
    uint32_t mask = 0;
    for (uint32_t i = 0; list.isArray() && i < list.size(); ++i) {
        const size_t position = size_t(ConvertStringToEnum(list[i], names, notFoundAsZero));
        if (allBits)
            mask |= 1u << position % 32;
        else if (position != 0 && position != names.size())
            mask |= 1u << (position - notFoundAsZero) % 32;
    }
    return int32_t(mask);
}

}  // namespace kt
