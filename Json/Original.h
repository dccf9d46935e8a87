// The JSON from which a record was read. A record that is read, changed and sent back has one line for it:
//
//     struct Camera { ...; Original original; };
//
// What differs between the record as it was read and the record as it is goes out; all else stays as it was told. That
// works for every list of members, since
// - the record is read again from the same text by the same list, so a difference is the application's doing;
// - both are written whole, also what a new record leaves out, so a missing member is never taken for an emptied one
//   (Io::IsWhole);
// - names are exact. Where devices expect something else than they tell, the list says so (Io::Expects).
//
// Each element of a list keeps its own original, wherever the application moves it; a new record has none, and is sent
// as it is. Copy such a record by assignment and clear it with `= {}`, never with memcpy or memset. What describes
// another thing begins with a new record, or it gets the unknown members of the old one.
//
// A record goes back to the device, and to the person or thing, from which it was read; for another one read that
// one's. Its copies share what was sent last: what was set and sent counts as changed until the record is read again.
// Only an emptied password that was not told changes nothing, since devices do not tell theirs.
//
// A record needs the blocks to which it points as long as it is used. If they are taken back all the same (their
// pointers are null), what was read into them goes out as it was told: no list is emptied, but a change that was made
// there and sent is undone.
#pragma once

#include <concepts>
#include <cstdint>
#include <memory>

#include "Json/Value.h"

namespace Qorlix::Json {

// Null for a record that was not read. Copies of a record share it.
class Original
{
public:
    Original() = default;
    Original(std::nullptr_t) {}
    using Maker = void* (*)();

    // `told` may be a part of a document. `lent`: what the application had lent a record of this type when it was read.
    explicit Original(std::shared_ptr<const Value> told, std::shared_ptr<const void> lent = nullptr,
                      Maker type = nullptr);

    const Value* get() const { return m_reading ? m_reading->told.get() : nullptr; }
    const Value& operator*() const { return *get(); }
    const Value* operator->() const { return get(); }
    explicit operator bool() const { return m_reading != nullptr; }

    // Null for a record of another type, to which the original was copied.
    const void* LentTo(Maker type) const { return type == m_reading->type ? m_reading->lent.get() : nullptr; }
    // The text that was last made of the record, or else what was told: the device may have that.
    std::shared_ptr<const Value> LastText() const;
    void SetLastText(const Value& text) const;

private:
    struct Reading
    {
        std::shared_ptr<const Value> told;
        std::shared_ptr<const void> lent;
        Maker type;
        mutable std::shared_ptr<const Value> lastText;  // guarded: several threads may send copies
    };

    std::shared_ptr<const Reading> m_reading;
};

Original OriginalOf(const Value& told);  // of a copy; null for null

template <class T>
concept KeepsOriginal = requires(T& record) {
    { (record.original) } -> std::same_as<Original&>;
};

}  // namespace Qorlix::Json
