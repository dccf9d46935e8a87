// The document model of every request and answer. Nothing here throws on a type mismatch: reading a wrong type
// gives 0, false or an empty text, a missing member reads as Value::null, and writing access creates what it names.
#pragma once

#include <concepts>
#include <cstddef>
#include <cstdint>
#include <iterator>
#include <string>
#include <utility>
#include <vector>

namespace Qorlix::Json {

enum ValueType : uint8_t
{
    nullValue,
    intValue,
    uintValue,
    realValue,
    stringValue,
    booleanValue,
    arrayValue,
    objectValue,
};

enum CommentPlacement
{
    commentBefore,
    commentAfterOnSameLine,
    commentAfter
};

// A text that outlives every value made from it: it is borrowed, not copied.
class StaticString
{
public:
    constexpr explicit StaticString(const char* text) : m_text(text) {}
    constexpr const char* c_str() const { return m_text; }

private:
    const char* m_text;
};

class ValueIterator;
class ValueConstIterator;
enum class Note : uint8_t;  // Json/Changes.h

class Value
{
public:
    using Int = int32_t;
    using UInt = uint32_t;
    using Int64 = int64_t;
    using UInt64 = uint64_t;
    using Members = std::vector<std::string>;

    static const Value& null;  // what reading access returns for what is not there: compare addresses

    constexpr Value(ValueType type = nullValue) : m_int(0), m_type(type) {}
    constexpr Value(Int value) : m_int(value), m_type(intValue) {}
    constexpr Value(Int64 value) : m_int(value), m_type(intValue) {}
    constexpr Value(UInt value) : m_uint(value), m_type(uintValue) {}
    constexpr Value(UInt64 value) : m_uint(value), m_type(uintValue) {}
    constexpr Value(double value) : m_real(value), m_type(realValue) {}
    constexpr Value(bool value) : m_uint(value), m_type(booleanValue) {}
    Value(const char* text);  // null: a string without text
    Value(const std::string& text);
    Value(const StaticString& text);
    Value(const void*) = delete;  // other pointers would become a bool
    Value(const Value& other);
    Value(Value&& other) noexcept;
    ~Value()
    {
        if (HoldsMemory()) Release();
    }

    // Works in place: members and elements that both sides have stay where they are, so references to them hold.
    // The value keeps its comments unless the other one has the same type and comments of its own.
    // An empty array assigned to an array leaves null.
    Value& operator=(const Value& other);
    Value& operator=(Value&& other);
    void swap(Value& other) noexcept;  // comments stay
    void clear();                      // becomes null
    void resize(UInt newSize);         // 0 leaves null
    Value& append(const Value& value);
    Value& append(Value&& value);

    ValueType type() const { return m_type; }
    bool isNull() const { return m_type == nullValue; }
    bool isBool() const { return m_type == booleanValue; }
    bool isInt() const { return m_type == intValue; }
    bool isUInt() const { return m_type == uintValue; }
    bool isIntegral() const { return isInt() || isUInt() || isBool(); }
    bool isDouble() const { return m_type == realValue; }
    bool isNumeric() const { return isIntegral() || isDouble(); }
    bool isString() const { return m_type == stringValue; }
    bool isArray() const { return isNull() || m_type == arrayValue; }    // true for null
    bool isObject() const { return isNull() || m_type == objectValue; }  // true for null
    bool isConvertibleTo(ValueType other) const;

    const char* asCString() const;  // null unless this is a string with text
    std::string asString() const;   // numbers give an empty text
    Int asInt() const;              // texts give 0
    UInt asUInt() const;
    Int64 asInt64() const;
    UInt64 asUInt64() const;
    double asDouble() const;
    float asFloat() const { return static_cast<float>(asDouble()); }
    bool asBool() const;

    UInt size() const;  // largest index + 1, or the number of members
    bool isValidIndex(UInt index) const { return index < size(); }

    // Writing access: a value of another type becomes an empty container first, a missing entry is created as null.
    // References stay valid while further entries are added. A negative index writes to nowhere.
    Value& operator[](int index);
    Value& operator[](UInt index) { return (*this)[static_cast<int>(index)]; }
    Value& operator[](const char* name);
    Value& operator[](const std::string& name);
    Value& operator[](const StaticString& name) { return (*this)[name.c_str()]; }

    // Reading access never changes the value: Value::null when there is no such entry.
    const Value& operator[](int index) const;
    const Value& operator[](UInt index) const { return (*this)[static_cast<int>(index)]; }
    const Value& operator[](const char* name) const;
    const Value& operator[](const std::string& name) const;
    const Value& operator[](const StaticString& name) const { return (*this)[name.c_str()]; }

    // Indexes of any other integer type.
    template <std::integral T>
    Value& operator[](T index)
    {
        return (*this)[std::in_range<int>(index) ? static_cast<int>(index) : -1];
    }
    template <std::integral T>
    const Value& operator[](T index) const
    {
        return (*this)[std::in_range<int>(index) ? static_cast<int>(index) : -1];
    }

    Value get(const char* name, const Value& defaultValue) const;
    Value get(const std::string& name, const Value& defaultValue) const;
    Value get(UInt index, const Value& defaultValue) const;
    bool isMember(const char* name) const { return &(*this)[name] != &null; }
    bool isMember(const std::string& name) const { return &(*this)[name] != &null; }
    Members getMemberNames() const;  // in byte order, as all iteration and writing

    bool operator==(const Value& other) const;
    bool operator<(const Value& other) const;
    bool operator<=(const Value& other) const { return !(other < *this); }
    bool operator>=(const Value& other) const { return !(*this < other); }
    bool operator>(const Value& other) const { return other < *this; }

    void setComment(const std::string& text, CommentPlacement placement);
    bool hasComment(CommentPlacement placement) const;
    std::string getComment(CommentPlacement placement) const;

    // What its writer knows of this value. It goes where the value is moved; a copy has none, and no text shows it.
    Note note() const { return m_note; }
    void setNote(Note note) { m_note = note; }

    std::string toStyledString() const;
    std::string toCompactString() const;  // one line and its "\n"

    // Entries in order. Adding or removing entries invalidates iterators.
    ValueIterator begin();
    ValueIterator end();
    ValueConstIterator begin() const;
    ValueConstIterator end() const;

private:
    friend class ValueIteratorBase;
    friend class Reader;
    friend struct Items;

    enum class Text : uint8_t
    {
        None,
        Inside,
        Owned,
        Borrowed
    };
    struct Comments;
    struct Far
    {
        const char* text;
        size_t length;
        Comments* comments;  // only when m_commented
    };
    // An entry of an array or object: its index, or the first bytes of its name as a number that orders like them.
    struct Entry
    {
        uint64_t order;
        Value* value;
    };

    bool HoldsMemory() const { return m_type >= arrayValue || m_text == Text::Owned || m_commented; }
    void Release() noexcept;
    void ReleasePayload() noexcept;
    void TakePayload(Value& other) noexcept;
    void TakeComments(Value& other) noexcept;
    void Merge(Value&& other);
    void MakeRoomForComments();
    void SetText(const char* text, size_t length);
    const char* TextBytes() const { return m_text == Text::Inside ? m_inside : m_far.text; }
    size_t TextLength() const { return m_text == Text::Inside ? m_length : m_text == Text::None ? 0 : m_far.length; }
    size_t Stored() const;
    const Entry* Entries() const;

    union
    {
        Int64 m_int;
        UInt64 m_uint;
        double m_real;
        struct Items* m_items;  // null while empty
        Far m_far;
        char m_inside[sizeof(Far)];  // short texts; without the place of the comments once there are some
    };
    ValueType m_type;
    Text m_text = Text::None;
    bool m_commented = false;
    uint8_t m_length = 0;
    Note m_note{};
};

void printValue(const Value& value);  // the styled text, to standard output

class ValueIteratorBase
{
public:
    using iterator_category = std::bidirectional_iterator_tag;
    using value_type = Value;
    using difference_type = ptrdiff_t;

    Value key() const;               // the index, or the name
    Value::UInt index() const;       // 4294967295 for a member
    const char* memberName() const;  // empty for an element
    bool operator==(const ValueIteratorBase& other) const { return m_entry == other.m_entry; }

protected:
    friend class Value;
    ValueIteratorBase() = default;
    ValueIteratorBase(const Value& container, size_t position)
        : m_entry(container.Entries() + position), m_named(container.type() == objectValue)
    {
    }
    Value& Current() const { return *m_entry->value; }

    const Value::Entry* m_entry = nullptr;
    bool m_named = false;
};

template <class Self, class Target>
class ValueIteratorOf : public ValueIteratorBase
{
public:
    using reference = Target&;
    using pointer = Target*;

    Target& operator*() const { return Current(); }
    Target* operator->() const { return &Current(); }
    Self& operator++() { return ++m_entry, static_cast<Self&>(*this); }
    Self& operator--() { return --m_entry, static_cast<Self&>(*this); }
    Self operator++(int)
    {
        Self old = static_cast<Self&>(*this);
        ++m_entry;
        return old;
    }
    Self operator--(int)
    {
        Self old = static_cast<Self&>(*this);
        --m_entry;
        return old;
    }

protected:
    using ValueIteratorBase::ValueIteratorBase;
    ValueIteratorOf() = default;
    explicit ValueIteratorOf(const ValueIteratorBase& other) : ValueIteratorBase(other) {}
};

class ValueIterator : public ValueIteratorOf<ValueIterator, Value>
{
public:
    ValueIterator() = default;

private:
    friend class Value;
    using ValueIteratorOf::ValueIteratorOf;
};

class ValueConstIterator : public ValueIteratorOf<ValueConstIterator, const Value>
{
public:
    ValueConstIterator() = default;
    ValueConstIterator(const ValueIterator& other) : ValueIteratorOf(other) {}

private:
    friend class Value;
    using ValueIteratorOf::ValueIteratorOf;
};

inline ValueIterator Value::begin()
{
    return {*this, 0};
}
inline ValueIterator Value::end()
{
    return {*this, Stored()};
}
inline ValueConstIterator Value::begin() const
{
    return {*this, 0};
}
inline ValueConstIterator Value::end() const
{
    return {*this, Stored()};
}

// One step of a path that is given beside its text.
class PathArgument
{
public:
    PathArgument() = default;
    PathArgument(Value::UInt index) : m_kind(Kind::Index), m_index(index) {}
    PathArgument(int index) : PathArgument(static_cast<Value::UInt>(index)) {}
    PathArgument(const char* key) : m_kind(Kind::Key), m_key(key) {}
    PathArgument(const std::string& key) : m_kind(Kind::Key), m_key(key) {}

private:
    friend class Path;
    enum class Kind
    {
        None,
        Index,
        Key
    };
    Kind m_kind = Kind::None;
    Value::UInt m_index = 0;
    std::string m_key;
};

// Steps through nested values, such as "table[2].name"; "%" and "[%]" stand for the next argument.
class Path
{
public:
    Path(const std::string& path, const PathArgument& a1 = {}, const PathArgument& a2 = {}, const PathArgument& a3 = {},
         const PathArgument& a4 = {}, const PathArgument& a5 = {});

    const Value& resolve(const Value& root) const;
    Value resolve(const Value& root, const Value& defaultValue) const;
    Value& make(Value& root) const;  // creates what is missing

private:
    std::vector<PathArgument> m_steps;
};

}  // namespace Qorlix::Json
