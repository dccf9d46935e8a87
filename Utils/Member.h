#pragma once

#include "Json/Fields.h"
#include "Utils/HeldRecord.h"
#include "Utils/Literal.h"

namespace Qorlix::Utils {

enum MemberOption : bool
{
    Sized,
    SizedWhenSent,  // a versioned record has dwSize 0 unless the device has sent it, so that a copy takes nothing from
                    // it
};

// A record of one member, for requests and answers that have no more. Without that member it stays as it was made.
template <Literal key, class T, MemberOption = Sized>
struct Member
{
    static constexpr bool kCallers = CallersRecord<T>;

    T value{};
};
template <Literal key, class T>
struct Member<key, T, SizedWhenSent> : Member<key, T>
{
    Member() { this->value.dwSize = 0; }
};

template <Literal key, class T>
void Fields(Json::Io& io, Member<key, T>& member)
{
    io.IfPresent(key.text, member.value);
}

}  // namespace Qorlix::Utils
