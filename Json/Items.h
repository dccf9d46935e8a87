// How arrays and objects store their entries; for the value, the reader and the writers only.
// Entries are sorted. What they point to never moves, so references into a container outlive its growth.
#pragma once

#include <cstring>
#include <string_view>

#include "Json/Value.h"

namespace Qorlix::Json {

// The first eight bytes as a number that orders like the bytes. A last byte of 0 means: that was the whole text.
inline uint64_t OrderOf(const char* text, size_t length)
{
    uint64_t first = 0;
    if (length >= 8) {
        memcpy(&first, text, 8);
    } else if (length >= 4) {
        uint32_t head, tail;
        memcpy(&head, text, 4);
        memcpy(&tail, text + length - 4, 4);
        first = head | uint64_t{tail} << (8 * (length - 4));
    } else if (length > 0) {
        const auto* bytes = reinterpret_cast<const unsigned char*>(text);
        first = bytes[0] | uint64_t{bytes[length / 2]} << (8 * (length / 2)) |
                uint64_t{bytes[length - 1]} << (8 * (length - 1));
    }
    return __builtin_bswap64(first);
}

// A member's name. Plain bytes: it is moved with memcpy and released by hand.
class Name
{
public:
    static constexpr size_t kInside = 22;

    void Set(const char* text, size_t length)
    {
        if (length > kInside) return SetFar(new char[length + 1], text, length);
        memset(m_inside, 0, sizeof(m_inside));
        memcpy(m_inside, text, length);
        m_inside[kLast] = static_cast<char>(length);
    }
    void SetFar(char* place, const char* text, size_t length)
    {
        m_far.text = place;
        m_far.length = length;
        memcpy(place, text, length);
        place[length] = '\0';
        m_inside[kLast] = kFar;
    }
    void Unset() { m_inside[kLast] = 0; }  // so that Release does nothing
    void Release()
    {
        if (m_inside[kLast] == kFar) delete[] m_far.text;
    }
    const char* c_str() const { return m_inside[kLast] == kFar ? m_far.text : m_inside; }
    size_t Length() const { return m_inside[kLast] == kFar ? m_far.length : static_cast<size_t>(m_inside[kLast]); }
    std::string_view View() const { return {c_str(), Length()}; }
    uint64_t Order() const
    {
        uint64_t first;
        memcpy(&first, c_str(), 8);  // short names are followed by zeros
        return __builtin_bswap64(first);
    }

private:
    static constexpr size_t kLast = 23;
    static constexpr char kFar = 127;
    union
    {
        char m_inside[kLast + 1];
        struct
        {
            char* text;
            size_t length;
        } m_far;
    };
};

struct NamedValue
{
    Value value;
    Name name;
};

struct Items
{
    using Entry = Value::Entry;

    Entry* entries;
    uint32_t count;
    uint32_t capacity;
    char* unused;  // places for values, up to unusedEnd
    char* unusedEnd;
    void* vacated;     // places of erased values, each pointing to the next
    void* blocks;      // further memory, each block pointing to the next
    const bool named;  // values are the first part of a NamedValue

    static size_t SizeOf(bool named, size_t capacity)
    {
        return sizeof(Items) + capacity * (sizeof(Entry) + (named ? sizeof(NamedValue) : sizeof(Value)));
    }
    static Items* Make(bool named, size_t capacity)
    {
        return Make(::operator new(SizeOf(named, capacity)), named, capacity);
    }
    static Items* Make(void* place, bool named, size_t capacity);
    static void Destroy(Items* items) noexcept;
    static Items* Copy(const Items& other);

    static const Items* Of(const Value& value) { return value.m_type >= arrayValue ? value.m_items : nullptr; }
    static std::string_view TextOf(const Value& text) { return {text.TextBytes(), text.TextLength()}; }
    static const Name& NameOf(const Entry& entry) { return reinterpret_cast<const NamedValue*>(entry.value)->name; }

    size_t PlaceSize() const { return named ? sizeof(NamedValue) : sizeof(Value); }
    Entry* begin() { return entries; }
    Entry* end() { return entries + count; }
    const Entry* begin() const { return entries; }
    const Entry* end() const { return entries + count; }

    // The first entry that is not before the key; `found` when it has the key.
    Entry* Find(uint64_t index, bool& found) const;
    Entry* Find(const char* name, uint64_t order, bool& found) const;
    Value& Insert(Entry* position, uint64_t order);  // null, without a name yet
    void Erase(Entry* first, Entry* last);
    Value& At(const char* name, size_t length);  // created when missing

private:
    void* Place();
    explicit Items(bool hasNames) : named(hasNames) {}
};

// Orders two names of which the first eight bytes are known.
inline int CompareNames(uint64_t order, const char* name, uint64_t otherOrder, const char* otherName)
{
    if (order != otherOrder) return order < otherOrder ? -1 : 1;
    return (order & 0xff) == 0 ? 0 : strcmp(name + 8, otherName + 8);
}

}  // namespace Qorlix::Json
