// For records whose pointers lead to room of the application's, or to room of their own that a request or an event has
// made. A copy of the record has its own room too:
//
//     struct Wall : WithOwnRoom<Wall, WallPointers, WallRoom>  // MakeRoom calls WallRoom::LendTo(WallPointers&)
//     {
//         static constexpr auto Callers() { return std::tuple{&Wall::szName, &Wall::byNameSize, &Wall::ownRoom}; }
#pragma once

#include <type_traits>

#include "Json/Fields.h"

namespace kt {

template <class Record, class Pointers, class Room>
struct WithOwnRoom : Pointers
{
    WithOwnRoom() = default;
    WithOwnRoom(const WithOwnRoom& other) : Pointers(other)
    {
        if (!other.ownRoom) return;
        *ownRoom.Make() = *other.ownRoom;
        Qorlix::Json::ForEachCallers<Record>([&](auto member) {
            using Member = std::remove_reference_t<decltype(this->*member)>;
            if constexpr (std::is_pointer_v<Member>) {
                const auto place = uintptr_t(this->*member) - uintptr_t(other.ownRoom.get());
                if (place < sizeof(Room)) this->*member = Member(uintptr_t(ownRoom.get()) + place);
            }
        });
    }
    WithOwnRoom(WithOwnRoom&&) = default;
    WithOwnRoom& operator=(const WithOwnRoom& other) { return *this = WithOwnRoom(other); }
    WithOwnRoom& operator=(WithOwnRoom&&) = default;

    void MakeRoom() { ownRoom.Make()->LendTo(*this); }

    Qorlix::Json::Owned<Room> ownRoom;  // null: all room is the application's
};

}  // namespace kt
