// What goes out of a text that a device had told, once an application has changed the record that was read from it.
#pragma once

#include <cstdint>
#include <optional>

#include "Json/Value.h"

namespace Qorlix::Json {

// What a list of members says of a value that it writes.
enum class Note : uint8_t
{
    None,
    Blank,    // a new record leaves it out
    Settled,  // a record that was read, and has been compared: it goes out as it is
    New,      // a record that was not read: it has nothing of the one that was told in its place
};

// One place of that text. Null where there was nothing.
struct Was
{
    const Value* told = nullptr;    // what the device told there
    const Value* before = nullptr;  // what the record wrote there when it had just been read
    const Value* held = nullptr;    // what it may have there by now: what was sent last, or else told
    bool isMoved = false;           // the record came from another place, and `held` is what that one had here

    Was operator[](const char* name) const;
};

// What goes out where the record now writes `now`: what was told, with all that differs from `before`. Nothing: no
// member.
std::optional<Value> Changed(const Was& place, const Value& now);

// The member of an object; null when there is none.
const Value* MemberOf(const Value* object, const char* name);

}  // namespace Qorlix::Json
