/*
 * Keeps a JSON value as a type tag and a union: a number, a short text inside, a pointer to text
 * elsewhere, or an Items container. The comments pointer shares bytes with inside text, so
 * whatever writes text must go by m_commented. Items keeps a table of entries sorted by index or
 * name; the values lie in blocks of their own and stay put when the table grows. Find returns the
 * place where a missing entry belongs, and Insert takes that place. A miss on const access yields
 * Value::null, which callers recognise by its address.
 */
#include "Json/Value.h"

#include <algorithm>
#include <cmath>
#include <cstdio>
#include <cstdlib>
#include <memory>
#include <new>
#include <optional>

#include "Json/Items.h"
#include "Json/Nowhere.h"
#include "Json/Writer.h"

namespace Qorlix::Json {
namespace {

// Never destroyed: threads of the library may still read it while the process ends.
union Lasting
{
    constexpr Lasting() : value() {}
    ~Lasting() {}
    Value value;
};
// Initialised at compile time, so initialisers of other files can already refer to it.
constinit Lasting g_null;

// Leaves room for the terminator and rounds up to 16: length 15 needs 16 bytes, length 16 needs
// 32. Lengths with the same quotient by 16 share a block size, which copy assignment relies on.
constexpr size_t BlockSize(size_t length)
{
    return (length + 16) / 16 * 16;
}

// A double holds 2^63 exactly but not INT64_MAX, so the range checks compare with < against this
// bound.
constexpr double kTwo63 = 9223372036854775808.0;

}  // namespace

constinit const Value& Value::null = g_null.value;

// One slot per CommentPlacement. The optional keeps an empty comment apart from none at all.
struct Value::Comments
{
    std::optional<std::string> texts[3];
};

// ---- Items

Items* Items::Make(void* place, bool named, size_t capacity)
{
    // Header, entry table and value places share one stretch of SizeOf(named, capacity) bytes, in
    // this order. Values are constructed later, one place at a time.
    char* const memory = static_cast<char*>(place);
    Items* items = new (memory) Items(named);
    items->entries = reinterpret_cast<Entry*>(memory + sizeof(Items));
    items->count = 0;
    items->capacity = static_cast<uint32_t>(capacity);
    items->unused = memory + sizeof(Items) + capacity * sizeof(Entry);
    items->unusedEnd = memory + SizeOf(named, capacity);
    items->vacated = nullptr;
    items->blocks = nullptr;
    return items;
}

// Values were built with placement new, so their destructors are called by hand before the memory
// goes. Names are released separately, since ~Value knows nothing of the name stored with it.
void Items::Destroy(Items* items) noexcept
{
    if (!items) return;
    for (Entry& entry : *items) {
        if (items->named) reinterpret_cast<NamedValue*>(entry.value)->name.Release();
        entry.value->~Value();
    }
    // A table that still lies right behind the header is part of the Items block; it needs freeing
    // by itself only after Insert has moved it.
    if (items->entries != reinterpret_cast<Entry*>(items + 1)) ::operator delete(items->entries);
    // The first bytes of a block point to the next one, so the link is read before the block is
    // freed.
    for (void* block = items->blocks; block;) {
        void* next = *static_cast<void**>(block);
        ::operator delete(block);
        block = next;
    }
    ::operator delete(items);
}

Items* Items::Copy(const Items& other)
{
    // The capacity equals the count, so the places below suffice without a check. Should copying a
    // nested value throw, Destroy cleans up the entries counted so far.
    std::unique_ptr<Items, void (*)(Items*)> items(Make(other.named, other.count), Destroy);
    for (const Entry& entry : other) {
        Value* value = new (items->unused) Value(*entry.value);
        items->unused += items->PlaceSize();
        items->entries[items->count++] = {entry.order, value};
        if (other.named) {
            Name& name = reinterpret_cast<NamedValue*>(value)->name;
            // The entry is counted already and its name is still raw memory. Unset makes it fit
            // for Release in case Set throws.
            name.Unset();
            name.Set(NameOf(entry).c_str(), NameOf(entry).Length());
        }
    }
    return items.release();
}

Items::Entry* Items::Find(uint64_t index, bool& found) const
{
    // Without holes, entry i has order i, so the first guess hits. An index past the last order
    // goes to the end; the rest is a binary search. With orders 0, 1, 5, asking for 3 returns the
    // entry of 5, and Insert puts 3 in front of it.
    found = index < count && entries[index].order == index;
    if (found) return entries + index;
    if (count == 0 || entries[count - 1].order < index) return entries + count;
    Entry* first = entries;
    for (size_t left = count; left > 0;) {
        const size_t half = left / 2;
        if (first[half].order < index) {
            first += half + 1;
            left -= half + 1;
        } else {
            left = half;
        }
    }
    // Reading first is valid: the last order is not below index, so the search stops before the
    // end.
    found = first->order == index;
    return first;
}

Items::Entry* Items::Find(const char* name, uint64_t order, bool& found) const
{
    // Binary search by order first and by the full name where orders tie. On a miss the result is
    // the insertion point that keeps the table sorted.
    Entry* first = entries;
    for (size_t left = count; left > 0;) {
        const size_t half = left / 2;
        const Entry& middle = first[half];
        const int compared = CompareNames(middle.order, NameOf(middle).c_str(), order, name);
        if (compared == 0) {
            found = true;
            return first + half;
        }
        if (compared < 0) {
            first += half + 1;
            left -= half + 1;
        } else {
            left = half;
        }
    }
    found = false;
    return first;
}

void* Items::Place()
{
    // Places of erased values are used first. They form a list whose links lie in the places
    // themselves.
    if (vacated) {
        void* place = vacated;
        memcpy(&vacated, place, sizeof(vacated));
        return place;
    }
    if (unused == unusedEnd) {
        // A new block holds as many places as there are entries, at least 8, so the number of
        // blocks grows slowly. The extra pointer in front chains it for Destroy.
        const size_t size = (count < 8 ? 8 : count) * PlaceSize();
        void* block = ::operator new(sizeof(void*) + size);
        memcpy(block, &blocks, sizeof(blocks));
        blocks = block;
        unused = static_cast<char*>(block) + sizeof(void*);
        unusedEnd = unused + size;
    }
    void* place = unused;
    unused += PlaceSize();
    return place;
}

// Adds a null value at a position that Find returned. Only the small Entry records move, so
// references to other values stay valid.
Value& Items::Insert(Entry* position, uint64_t order)
{
    // Growing replaces the table and would leave position dangling, so the offset is kept instead.
    const size_t at = position - entries;
    if (count == capacity) {
        const uint32_t larger = capacity < 8 ? 16 : capacity * 2;
        Entry* moved = static_cast<Entry*>(::operator new(larger * sizeof(Entry)));
        memcpy(moved, entries, count * sizeof(Entry));
        if (entries != reinterpret_cast<Entry*>(this + 1)) ::operator delete(entries);
        entries = moved;
        capacity = larger;
    }
    // Both allocations precede the shift below. If one throws, the entries are still complete and
    // in order.
    Value* value = new (Place()) Value;
    memmove(entries + at + 1, entries + at, (count - at) * sizeof(Entry));
    entries[at] = {order, value};
    ++count;
    return *value;
}

// Destroys the values in the range and closes the gap in the table. Values behind it keep their
// addresses and their orders, so erasing from the middle of an array leaves a hole rather than
// renumbering.
void Items::Erase(Entry* first, Entry* last)
{
    for (Entry* entry = first; entry != last; ++entry) {
        if (named) reinterpret_cast<NamedValue*>(entry->value)->name.Release();
        entry->value->~Value();
        // The dead value's first bytes take the link to the previously vacated place.
        memcpy(static_cast<void*>(entry->value), &vacated, sizeof(vacated));
        vacated = entry->value;
    }
    memmove(first, last, (end() - last) * sizeof(Entry));
    count -= uint32_t(last - first);
}

Value& Items::At(const char* name, size_t length)
{
    bool found;
    const uint64_t order = OrderOf(name, length);
    Entry* entry = Find(name, order, found);
    if (found) return *entry->value;
    // The name is copied before Insert, so no entry enters the table without one. On success the
    // plain assignment hands the copy to the entry; on failure it is released here.
    Name copy;
    copy.Set(name, length);
    try {
        Value& value = Insert(entry, order);
        reinterpret_cast<NamedValue*>(&value)->name = copy;
        return value;
    } catch (...) {
        copy.Release();
        throw;
    }
}

// ---- Making, copying, moving

Value::Value(const char* text) : Value()
{
    // A null pointer gives a string with Text::None, which is distinct from an empty text.
    SetText(text, text ? strlen(text) : 0);
}

Value::Value(const std::string& text) : Value()
{
    // Measured with strlen, so an embedded NUL ends the text.
    SetText(text.c_str(), strlen(text.c_str()));
}

// Borrows the characters without copying, so they must outlive this value and those moved from it.
// A copy gets a text of its own through SetText.
Value::Value(const StaticString& text) : m_far{text.c_str(), 0, nullptr}, m_type(stringValue)
{
    if (!text.c_str()) return;
    m_far.length = strlen(text.c_str());
    m_text = Text::Borrowed;
}

// m_int carries the bits of a number of whichever type; texts and containers are then replaced by
// deep copies.
Value::Value(const Value& other) : m_int(other.m_int), m_type(other.m_type)
{
    if (m_type == stringValue) {
        SetText(other.m_text == Text::None ? nullptr : other.TextBytes(), other.TextLength());
    } else if (m_type >= arrayValue) {
        m_items = other.m_items ? Items::Copy(*other.m_items) : nullptr;
    }
    // Comes after the text, because setComment may have to move an inside text to the heap.
    if (other.m_commented) {
        for (int i = 0; i < 3; ++i) {
            if (const auto& text = other.m_far.comments->texts[i]) setComment(*text, static_cast<CommentPlacement>(i));
        }
    }
}

Value::Value(Value&& other) noexcept
{
    // Takes the bytes whole, comments included. The resets below leave the other value nothing to
    // free, so its destructor cannot release what now belongs here.
    memcpy(static_cast<void*>(this), &other, sizeof(Value));
    other.m_type = nullValue;
    other.m_text = Text::None;
    other.m_commented = false;
    other.m_note = {};
}

void Value::Release() noexcept
{
    ReleasePayload();
    if (m_commented) delete m_far.comments;
}

// Frees text or container and leaves null, but keeps the comments. Text is freed with free because
// SetText gets it from malloc.
void Value::ReleasePayload() noexcept
{
    if (m_type >= arrayValue) Items::Destroy(m_items);
    if (m_text == Text::Owned) free(const_cast<char*>(m_far.text));
    m_type = nullValue;
    m_text = Text::None;
    m_note = {};
}

// For a value that holds nothing but perhaps comments.
void Value::SetText(const char* text, size_t length)
{
    m_type = stringValue;
    m_far.text = nullptr;
    if (!text) return;
    // With comments, the tail of m_inside belongs to their pointer. The comparison is strict to
    // leave a byte for the terminator: if comments begins at byte 16, a text of 15 fits and one of
    // 16 goes to the heap.
    if (length < (m_commented ? offsetof(Far, comments) : sizeof(m_inside))) {
        memcpy(m_inside, text, length);
        m_inside[length] = '\0';
        m_length = static_cast<uint8_t>(length);
        // If malloc returns null, the value stays a string with Text::None, just as for a null
        // pointer.
        m_text = Text::Inside;
    } else if (char* copy = static_cast<char*>(malloc(BlockSize(length)))) {
        memcpy(copy, text, length);
        copy[length] = '\0';
        m_far.text = copy;
        m_far.length = length;
        m_text = Text::Owned;
    }
}

// For a value that holds nothing but perhaps comments; leaves the other one null with its comments.
void Value::TakePayload(Value& other) noexcept
{
    // An inside text may be too long once this value's comments take the tail, so SetText decides
    // anew where it goes. In the other cases only the bytes before the comments pointer are
    // copied, and the pointer here survives.
    if (other.m_text == Text::Inside && m_commented) {
        SetText(other.m_inside, other.m_length);
    } else {
        memcpy(m_inside, other.m_inside, m_commented ? offsetof(Far, comments) : sizeof(m_inside));
        m_type = other.m_type;
        m_text = other.m_text;
        m_length = other.m_length;
    }
    m_note = std::exchange(other.m_note, {});
    other.m_type = nullValue;
    other.m_text = Text::None;
}

void Value::TakeComments(Value& other) noexcept
{
    // Gives this value a Comments object to trade. The old one ends up in the other value, which
    // must have comments itself, and is deleted with it.
    MakeRoomForComments();
    std::swap(m_far.comments, other.m_far.comments);
}

// Exchanges the payloads; comments stay with their values.
void Value::swap(Value& other) noexcept
{
    if (this == &other) return;
    Value held;
    held.TakePayload(*this);
    TakePayload(other);
    other.TakePayload(held);
}

Value& Value::operator=(const Value& other)
{
    if (this == &other) return *this;
    // Equal quotients mean equal blocks: lengths 17 and 30 both have 32 bytes, so the text is
    // overwritten in place without allocating. If the other value has comments, the full path must
    // take them over.
    if (m_type == stringValue && other.m_type == stringValue && m_text == Text::Owned && other.m_text == Text::Owned &&
        m_far.length / 16 == other.m_far.length / 16 && !other.m_commented) {
        memcpy(const_cast<char*>(m_far.text), other.m_far.text, other.m_far.length + 1);
        m_far.length = other.m_far.length;
        m_note = {};
        return *this;
    }
    // The other value may lie inside this one, or this one inside it: work from a copy.
    return *this = Value(other);
}

Value& Value::operator=(Value&& other)
{
    if (this == &other) return *this;
    // Plain scalars on both sides: one word holds the payload and nothing needs freeing. The
    // source keeps its value on this path.
    if (!HoldsMemory() && !other.HoldsMemory() && other.m_text == Text::None) {
        m_int = other.m_int;
        m_type = other.m_type;
        m_text = Text::None;
        m_note = other.m_note;
        return *this;
    }
    // The source may be an element of this container, as in v = std::move(v["a"]). Taking it out
    // first keeps it alive while the old contents are destroyed.
    Value taken(std::move(other));
    const bool sameType = m_type == taken.m_type;
    // Comments are replaced only if the types match and the source has some; otherwise this value
    // keeps its own.
    if (sameType && taken.m_commented) TakeComments(taken);
    if (sameType && m_type >= arrayValue) {
        m_note = taken.m_note;
        Merge(std::move(taken));
    } else {
        // The old payload moves into taken and is freed when that leaves scope.
        swap(taken);
    }
    return *this;
}

// Takes over what a container of the same type holds; entries that both have stay in their places.
void Value::Merge(Value&& other)
{
    if (m_type == arrayValue) {
        const UInt size = other.size();
        if (size == 0) return ReleasePayload();
        if (m_items) {
            bool found;
            // Find returns the first entry at or above size, so everything from there on is cut.
            m_items->Erase(m_items->Find(size, found), m_items->end());
        } else {
            // With no entries here the whole container changes hands, and the loop is left with
            // filling the holes.
            std::swap(m_items, other.m_items);
        }
        for (UInt i = 0; i < size; ++i) {
            Value& element = (*this)[i];  // fills the holes
            if (!other.m_items) continue;
            // Read through const so that a hole in the source is not created there. The shared
            // null must not be moved from, hence the address test.
            const Value& from = std::as_const(other)[i];
            element = &from == &null ? Value() : std::move(const_cast<Value&>(from));
        }
        return;
    }
    if (!m_items || !other.m_items) return std::swap(m_items, other.m_items);
    const auto isKept = [&](const Entry& entry) {
        bool found;
        other.m_items->Find(Items::NameOf(entry).c_str(), entry.order, found);
        return found;
    };
    // Partitioning must be stable, because the kept entries have to remain sorted for Find. When
    // {b, c} is assigned to {a, b, d}, a and d are erased, b is assigned in place and c is
    // inserted.
    m_items->Erase(std::stable_partition(m_items->begin(), m_items->end(), isKept), m_items->end());
    for (const Entry& entry : *other.m_items) {
        const Name& name = Items::NameOf(entry);
        m_items->At(name.c_str(), name.Length()) = std::move(*entry.value);
    }
}

void Value::clear()
{
    // The type returns to nullValue, so a cleared container is no longer an array or object until
    // operator[] makes it one. Comments stay.
    ReleasePayload();
}

void Value::resize(UInt newSize)
{
    if (!isArray()) return;
    if (newSize == 0) return clear();
    // The size follows from the highest index, so after cutting, the last element must exist. With
    // entries 0 and 5, resize(3) erases 5 and adds a null at 2. Growing likewise adds just the
    // last element.
    if (m_type == arrayValue && newSize < size()) {
        bool found;
        m_items->Erase(m_items->Find(newSize, found), m_items->end());
    }
    (*this)[newSize - 1];
}

Value& Value::append(const Value& value)
{
    return append(Value(value));
}

Value& Value::append(Value&& value)
{
    // The argument may lie inside this value, and operator[] destroys the old contents if this is
    // not an array.
    Value taken(std::move(value));
    return (*this)[size()] = std::move(taken);
}

// ---- Conversions

bool Value::isConvertibleTo(ValueType other) const
{
    // A range test on the enum, so it depends on the order of the types. To nullValue, a value
    // converts only if it is zero, false or empty.
    const bool scalar = other >= intValue && other <= booleanValue;
    switch (m_type) {
        case nullValue:
            return true;
        case intValue:
            return other == nullValue ? m_int == 0 : other == uintValue ? m_int >= 0 : scalar;
        case uintValue:
            return other == nullValue ? m_uint == 0 : other == intValue ? m_uint <= INT32_MAX : scalar;
        case realValue:
            if (other == nullValue) return m_real == 0.0;
            // Checks the range and not the fraction: 2.5 passes, and asInt gives 2.
            if (other == intValue) return m_real >= INT32_MIN && m_real <= INT32_MAX;
            if (other == uintValue) return m_real >= 0.0 && m_real <= UINT32_MAX;
            return scalar;
        case booleanValue:
            return other == nullValue ? !m_uint : scalar;
        case stringValue:
            return other == stringValue || (other == nullValue && TextLength() == 0);
        default:
            return other == m_type || (other == nullValue && Stored() == 0);
    }
}

const char* Value::asCString() const
{
    // For Text::Inside the pointer leads into the value itself, so it does not survive moving or
    // changing the value.
    return m_type == stringValue && m_text != Text::None ? TextBytes() : nullptr;
}

std::string Value::asString() const
{
    // Numbers are not formatted; like null and containers they give an empty string.
    if (m_type == booleanValue) return m_uint ? "true" : "false";
    return m_type == stringValue ? std::string(Items::TextOf(*this)) : std::string();
}

Value::Int Value::asInt() const
{
    switch (m_type) {
        case intValue:
        case booleanValue:
            return static_cast<Int>(m_int);
        case uintValue:
            return m_uint <= INT32_MAX ? static_cast<Int>(m_uint) : 0;
        case realValue: {
            // Truncated before the check, so 2147483647.9 still gives INT32_MAX. NaN fails both
            // comparisons and gives 0.
            const double whole = std::trunc(m_real);
            return whole >= INT32_MIN && whole <= INT32_MAX ? static_cast<Int>(whole) : 0;
        }
        default:
            return 0;
    }
}

Value::UInt Value::asUInt() const
{
    // By way of asUInt64 a negative integer becomes 0.
    if (m_type != realValue) return static_cast<UInt>(asUInt64());
    const double whole = std::trunc(m_real);
    return whole >= 0.0 && whole <= UINT32_MAX ? static_cast<UInt>(whole) : 0;
}

Value::Int64 Value::asInt64() const
{
    // Casting a double that the target cannot hold is undefined, so the range is checked first;
    // NaN fails it too.
    if (m_type == realValue) return m_real >= -kTwo63 && m_real < kTwo63 ? static_cast<Int64>(m_real) : 0;
    return m_type == intValue || m_type == uintValue || m_type == booleanValue ? m_int : 0;
}

Value::UInt64 Value::asUInt64() const
{
    if (m_type == realValue) return m_real >= 0.0 && m_real < 2 * kTwo63 ? static_cast<UInt64>(m_real) : 0;
    if (m_type == intValue) return m_int < 0 ? 0 : m_uint;
    return m_type == uintValue || m_type == booleanValue ? m_uint : 0;
}

double Value::asDouble() const
{
    switch (m_type) {
        case intValue:
        case booleanValue:
            return static_cast<double>(m_int);
        case uintValue:
            return static_cast<double>(m_uint);
        case realValue:
            return m_real;
        default:
            return 0.0;
    }
}

bool Value::asBool() const
{
    switch (m_type) {
        case nullValue:
            return false;
        case realValue:
            return m_real != 0.0;
        case stringValue:
            // The length decides, so the text "false" is true.
            return TextLength() > 0;
        case arrayValue:
        case objectValue:
            return Stored() > 0;
        default:
            return m_uint != 0;
    }
}

// ---- Access

size_t Value::Stored() const
{
    // Counts the entries present; holes in an array are not among them.
    return m_type >= arrayValue && m_items ? m_items->count : 0;
}

const Value::Entry* Value::Entries() const
{
    return m_type >= arrayValue && m_items ? m_items->entries : nullptr;
}

Value::UInt Value::size() const
{
    // The table is sorted, so the last order gives the highest index: entries 0 and 5 make a size
    // of 6.
    const size_t stored = Stored();
    return m_type == arrayValue && stored ? static_cast<UInt>(m_items->entries[stored - 1].order + 1)
                                          : static_cast<UInt>(stored);
}

Value& Value::operator[](int index)
{
    // A value of another type is discarded and becomes an empty array; its comments stay.
    if (m_type != arrayValue) {
        ReleasePayload();
        m_type = arrayValue;
        m_items = nullptr;
    }
    if (index < 0) {
        // A negative index gets a scratch value, cleared so that an earlier write to it is not
        // read back.
        Value& nowhere = Nowhere<Value>();
        nowhere.clear();
        return nowhere;
    }
    if (!m_items) m_items = Items::Make(false, 4);
    bool found;
    // An index beyond the end adds one entry and leaves a hole before it, so v[1000] on an empty
    // array stores a single value.
    Entry* entry = m_items->Find(static_cast<uint64_t>(index), found);
    return found ? *entry->value : m_items->Insert(entry, static_cast<uint64_t>(index));
}

const Value& Value::operator[](int index) const
{
    // Reading never creates an entry.
    if (m_type != arrayValue || !m_items || index < 0) return null;
    bool found;
    const Entry* entry = m_items->Find(static_cast<uint64_t>(index), found);
    return found ? *entry->value : null;
}

// Finds or adds a member, turning a value of another type into an object first. The name must not
// be null, since strlen reads it.
Value& Value::operator[](const char* name)
{
    if (m_type != objectValue) {
        ReleasePayload();
        m_type = objectValue;
        m_items = nullptr;
    }
    if (!m_items) m_items = Items::Make(true, 5);
    return m_items->At(name, strlen(name));
}

const Value& Value::operator[](const char* name) const
{
    if (m_type != objectValue || !m_items) return null;
    uint64_t order = 0;
    // Packs the first eight bytes with the first one highest, so comparing numbers compares bytes:
    // "ab" becomes 0x6162000000000000. This must agree with the order under which At stores the
    // name.
    for (int i = 0, shift = 56; i < 8 && name[i]; ++i, shift -= 8) order |= uint64_t(uint8_t(name[i])) << shift;
    constexpr uint32_t kFew = 16;
    if (m_items->count > kFew) {
        bool found;
        const Entry* entry = m_items->Find(name, order, found);
        return found ? *entry->value : null;
    }
    // Few entries are looked at one by one: a search would have to guess at every step.
    for (const Entry& entry : *m_items) {
        if (entry.order != order) continue;
        // A zero low byte means the name ended within seven bytes, so equal orders are equal
        // names. Otherwise both have at least eight, and the rest decides.
        if ((order & 0xff) == 0 || strcmp(Items::NameOf(entry).c_str() + 8, name + 8) == 0) return *entry.value;
    }
    return null;
}

Value& Value::operator[](const std::string& name)
{
    return (*this)[name.c_str()];
}

const Value& Value::operator[](const std::string& name) const
{
    return (*this)[name.c_str()];
}

Value Value::get(const char* name, const Value& defaultValue) const
{
    const Value& found = (*this)[name];
    // The address tells a missing member from a stored null, which is returned as it is.
    return &found == &null ? defaultValue : found;
}

Value Value::get(const std::string& name, const Value& defaultValue) const
{
    return get(name.c_str(), defaultValue);
}

Value Value::get(UInt index, const Value& defaultValue) const
{
    const Value& found = (*this)[index];
    // A hole counts as missing here.
    return &found == &null ? defaultValue : found;
}

Value::Members Value::getMemberNames() const
{
    Members names;
    if (m_type != objectValue) return names;
    names.reserve(Stored());
    // Follows the sorted table, not the order in which members were added.
    for (auto entry = begin(); entry != end(); ++entry) names.emplace_back(entry.memberName());
    return names;
}

// ---- Comparison

bool Value::operator==(const Value& other) const
{
    // A negative m_int read as unsigned lies far above INT32_MAX, so the bound keeps it from
    // equalling a uint.
    if (m_type == intValue && other.m_type == uintValue) return other.m_uint <= INT32_MAX && m_uint == other.m_uint;
    if (m_type == uintValue && other.m_type == intValue) return other == *this;
    if (m_type != other.m_type) return false;
    switch (m_type) {
        case nullValue:
            return true;
        case realValue:
            return m_real == other.m_real;
        case stringValue:
            // A string without text differs from an empty one.
            return (m_text == Text::None) == (other.m_text == Text::None) &&
                   Items::TextOf(*this) == Items::TextOf(other);
        case arrayValue:
        case objectValue: {
            if (Stored() != other.Stored()) return false;
            for (auto a = begin(), b = other.begin(); a != end(); ++a, ++b) {
                // Both tables are sorted, so walking them in step suffices. Comparing orders also
                // tells a hole from a stored null.
                if (a.m_entry->order != b.m_entry->order) return false;
                if (m_type == objectValue && strcmp(a.memberName(), b.memberName()) != 0) return false;
                if (*a != *b) return false;
            }
            return true;
        }
        default:
            return m_uint == other.m_uint;
    }
}

bool Value::operator<(const Value& other) const
{
    if (m_type != other.m_type) return m_type < other.m_type;
    switch (m_type) {
        case nullValue:
            return false;
        case intValue:
            return m_int < other.m_int;
        case realValue:
            return m_real < other.m_real;
        case stringValue:
            // A string without text sorts before those that have one, and two of them are equal.
            if (m_text == Text::None || other.m_text == Text::None)
                return m_text == Text::None && m_text != other.m_text;
            return Items::TextOf(*this) < Items::TextOf(other);
        case arrayValue:
        case objectValue: {
            // The count decides before the contents, so [9] sorts before [1, 2].
            if (Stored() != other.Stored()) return Stored() < other.Stored();
            for (auto a = begin(), b = other.begin(); a != end(); ++a, ++b) {
                if (a.m_entry->order != b.m_entry->order) return a.m_entry->order < b.m_entry->order;
                const int names = m_type == objectValue ? strcmp(a.memberName(), b.memberName()) : 0;
                if (names != 0) return names < 0;
                if (*a < *b) return true;
                if (*b < *a) return false;
            }
            return false;
        }
        default:
            return m_uint < other.m_uint;
    }
}

// ---- Comments and texts

void Value::MakeRoomForComments()
{
    if (m_commented) return;
    // Allocated before anything changes, so a failure leaves the value as it was.
    auto* comments = new Comments;
    m_commented = true;
    // Text that reaches the pointer's bytes, even with its terminator alone, must move out. The
    // flag is set beforehand so that SetText applies the smaller limit, and the text is held aside
    // because SetText overwrites m_inside.
    if (m_text == Text::Inside && m_length >= offsetof(Far, comments)) {
        char held[sizeof(m_inside)];
        memcpy(held, m_inside, sizeof(held));
        m_text = Text::None;
        SetText(held, m_length);
    }
    m_far.comments = comments;
}

void Value::setComment(const std::string& text, CommentPlacement placement)
{
    MakeRoomForComments();
    m_far.comments->texts[placement] = text;
}

bool Value::hasComment(CommentPlacement placement) const
{
    // An empty comment still counts as present; getComment gives an empty string in both cases.
    return m_commented && m_far.comments->texts[placement].has_value();
}

std::string Value::getComment(CommentPlacement placement) const
{
    return hasComment(placement) ? *m_far.comments->texts[placement] : std::string();
}

std::string Value::toStyledString() const
{
    std::string text;
    StyledWriter(text).write(*this);
    return text;
}

std::string Value::toCompactString() const
{
    std::string text;
    CompactWriter(text).write(*this);
    return text;
}

void printValue(const Value& value)
{
    fputs(value.toStyledString().c_str(), stdout);
}

// ---- Iterators and paths

Value ValueIteratorBase::key() const
{
    return m_named ? Value(memberName()) : Value(static_cast<Value::Int64>(m_entry->order));
}

Value::UInt ValueIteratorBase::index() const
{
    return m_named ? UINT32_MAX : static_cast<Value::UInt>(m_entry->order);
}

const char* ValueIteratorBase::memberName() const
{
    // The pointer belongs to the entry's name, so it must not be used after the entry is erased.
    return m_named ? Items::NameOf(*m_entry).c_str() : "";
}

Path::Path(const std::string& path, const PathArgument& a1, const PathArgument& a2, const PathArgument& a3,
           const PathArgument& a4, const PathArgument& a5)
{
    // Splits the path into steps: ".a[2].%" with the key argument "b" gives a, 2, b.
    const PathArgument* const given[] = {&a1, &a2, &a3, &a4, &a5};
    size_t taken = 0;
    // An argument is used only if its kind suits the placeholder. Otherwise that step is dropped
    // and the argument waits for the next one.
    const auto take = [&](PathArgument::Kind kind) {
        if (taken < std::size(given) && given[taken]->m_kind == kind) m_steps.push_back(*given[taken++]);
    };
    for (size_t at = 0; at < path.size();) {
        if (path[at] == '[') {
            ++at;
            if (at < path.size() && path[at] == '%') {
                ++at;
                take(PathArgument::Kind::Index);
            } else {
                Value::UInt index = 0;
                for (; at < path.size() && path[at] >= '0' && path[at] <= '9'; ++at)
                    index = index * 10 + (path[at] - '0');
                m_steps.emplace_back(index);
            }
            ++at;  // the closing bracket
        } else if (path[at] == '%') {
            ++at;
            take(PathArgument::Kind::Key);
        } else if (path[at] == '.') {
            ++at;
        } else {
            // A name runs to the next dot or bracket, so a percent sign within it is an ordinary
            // character.
            const size_t end = std::min(path.find_first_of("[.", at), path.size());
            m_steps.emplace_back(path.substr(at, end - at));
            at = end;
        }
    }
}

const Value& Path::resolve(const Value& root) const
{
    const Value* value = &root;
    for (const PathArgument& step : m_steps) {
        // No check for misses is needed: a missing step gives null, and indexing null gives null
        // again.
        value = step.m_kind == PathArgument::Kind::Index ? &(*value)[step.m_index] : &(*value)[step.m_key];
    }
    return *value;
}

Value Path::resolve(const Value& root, const Value& defaultValue) const
{
    const Value* value = &root;
    for (const PathArgument& step : m_steps) {
        if (step.m_kind == PathArgument::Kind::Index) {
            if (!value->isArray() || !value->isValidIndex(step.m_index)) return defaultValue;
            value = &(*value)[step.m_index];  // a hole is valid and null
        } else {
            value = &(*value)[step.m_key];
            // Tested by address, so a member stored as null is followed or returned and does not
            // bring the default.
            if (value == &Value::null) return defaultValue;
        }
    }
    return *value;
}

Value& Path::make(Value& root) const
{
    Value* value = &root;
    for (const PathArgument& step : m_steps) {
        // Creates what is missing and replaces what has the wrong type: for "a.b", a root of {"a":
        // 1} loses the 1 and a becomes an object.
        value = step.m_kind == PathArgument::Kind::Index ? &(*value)[step.m_index] : &(*value)[step.m_key];
    }
    return *value;
}

}  // namespace Qorlix::Json
