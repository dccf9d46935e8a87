// The JSON from which a record was read. A record that is read, changed and sent back has one line for it:
//
//     struct Camera { ...; Original original; };
//
// Writing it sends what the device told, with all that the record has no room or no name for, and without what the
// device did not tell; only what was changed since comes from the record. A list that was emptied is sent as []. Each
// element of a list keeps its own original, wherever the application moves it; a new record has none, and is sent as it
// is. Copy such a record by assignment and clear it with `= {}`, never with memcpy or memset. What describes another
// thing begins with a new record, or it gets the unknown members of the old one.
#pragma once

#include <concepts>
#include <cstddef>
#include <cstdint>
#include <memory>
#include <vector>

#include "Json/Value.h"

namespace Qorlix::Json {

class Io;

// Null for a record that was not read. Records that were read together share one document.
using Original = std::shared_ptr<const Value>;
Original OriginalOf(const Value& told);

template <class T>
concept KeepsOriginal = requires(T& record) {
    { (record.original) } -> std::same_as<Original&>;
};

// A record with an original, whatever its type.
struct KeptRecord
{
    void* record;
    Original& original;
    size_t size;
    bool (*list)(Io& io, void* record);  // false: it refuses
    void* (*make)();
    void (*release)(void* record);
    std::shared_ptr<void> (*giveRoom)(void* fresh, const void* record);  // for what is the caller's
};
bool ConvertKept(Io& at, const KeptRecord& kept);

// What the places of one document know of the record that is read or written there.
struct Pass
{
    enum class Way : uint8_t
    {
        Plain,
        Adds,      // reading leaves what the record has, unless it is told anew
        Forgets,   // as if there were no originals
        Verbatim,  // records that were read are written as they were told
    };

    struct Kept
    {
        const Value* written;
        bool isNew;
    };

    Way way = Way::Plain;
    Original document{};           // that is being read
    const char* record = nullptr;  // that is being written,
    const char* other = nullptr;   // and what it was when it was read; for Verbatim what it is now
    size_t size = 0;
    std::vector<Kept> kept{};  // the records within it that have merged their own original
};

}  // namespace Qorlix::Json
