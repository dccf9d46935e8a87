// Settings that are one bare value under a key: inline constexpr auto PackX = &PackMember<"X", int32_t>;
#pragma once

#include "ktprotocolstack/base/Request.h"

namespace kt::settings {

// `Travels` is what the value is converted as, where that is not its own type.
template <Literal key, class T, class Travels = T>
bool PackMember(const T* value, Value& params)
{
    if (!value) return false;
    const Member<key, Travels> member{*value};
    return PackRecord(&member, params);
}

template <Literal key, class T, class Travels = T>
bool ParseMember(const Value& params, T* value)
{
    Member<key, Travels> member;
    if (!value || !ParseRecord(params, &member)) return false;
    *value = member.value;
    return true;
}

}  // namespace kt::settings
