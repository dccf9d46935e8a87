// For records whose pointers lead to room of the application's, or to room of their own that a request or an event has
// made. A copy of the record has its own room too:
//
//     struct Wall : WithOwnRoom<Wall, WallPointers, WallRoom>  // MakeRoom calls WallRoom::LendTo(WallPointers&)
//     {
//         static constexpr auto Callers() { return std::tuple{&Wall::szName, &Wall::byNameSize, &Wall::ownRoom}; }
#pragma once

#include <cstdint>
#include <tuple>
#include <type_traits>

#include "Json/Owned.h"

namespace kt {

template <class Record, class Pointers, class Room>
struct WithOwnRoom : Pointers
{
    WithOwnRoom() = default;
    WithOwnRoom(const WithOwnRoom& other) : Pointers(other)
    {
        if (!other.ownRoom) return;
        *ownRoom.Make() = *other.ownRoom;
        std::apply([&](auto... members) { (Follow(this->*members, *other.ownRoom), ...); }, Record::Callers());
    }
    WithOwnRoom(WithOwnRoom&&) = default;
    WithOwnRoom& operator=(const WithOwnRoom& other) { return *this = WithOwnRoom(other); }
    WithOwnRoom& operator=(WithOwnRoom&&) = default;

    void MakeRoom() { ownRoom.Make()->LendTo(*this); }

    Qorlix::Json::Owned<Room> ownRoom;  // null: all room is the application's

private:
    // A pointer into the old room leads to the same place in the new one; the application's stay.
    template <class Member>
    void Follow(Member& member, const Room& old) const
    {
        if constexpr (std::is_pointer_v<Member>) {
            const auto place = uintptr_t(member) - uintptr_t(&old);
            if (place < sizeof(Room)) member = Member(uintptr_t(ownRoom.get()) + place);
        }
    }
};

}  // namespace kt
