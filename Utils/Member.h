#pragma once

#include "Json/Fields.h"
#include "Utils/HeldRecord.h"
#include "Utils/Literal.h"

namespace Qorlix::Utils {

// A record of one member, for requests and answers that have no more. Without that member it stays as it was made.
template <Literal key, class T>
struct Member
{
    static constexpr bool kCallers = CallersRecord<T>;

    T value{};
};

template <Literal key, class T>
void Fields(Json::Io& io, Member<key, T>& member)
{
    io.IfPresent(key.text, member.value);
}

}  // namespace Qorlix::Utils
