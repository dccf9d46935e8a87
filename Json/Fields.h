// Field lists: a record names its members once, in a plain function `void Fields(Io& io, Record& record)`
// beside it; the same list reads, writes and is tested (tests/Echo.h).
#pragma once

#include <cstddef>
#include <cstdint>
#include <memory>
#include <string>
#include <tuple>
#include <type_traits>
#include <utility>
#include <vector>

#include "Json/Allowance.h"
#include "Json/Callers.h"
#include "Json/Changes.h"
#include "Json/Named.h"
#include "Json/Original.h"
#include "Json/Owned.h"
#include "Json/Value.h"

namespace Qorlix::Json {

// A flag that travels as true or false, 4 bytes wide. Records of the C interface hold plain integers
// instead: their lists say Flag.
struct BOOL
{
    int32_t value;

    BOOL() = default;
    constexpr BOOL(int32_t n) : value(n) {}
    constexpr operator int32_t() const { return value; }
};

// An integer member of any width; what the wrappers below hold on to.
class AnyInt
{
public:
    template <class T, class = std::enable_if_t<std::is_integral_v<T> || std::is_enum_v<T>>>
    AnyInt(T& field) : m_field(&field), m_size(sizeof(T)), m_signed(std::is_signed_v<T> || std::is_enum_v<T>)
    {
    }
    AnyInt(BOOL& field) : AnyInt(field.value) {}
    template <const auto& table, int32_t otherwise, unsigned options, class Stored>
    AnyInt(Named<table, otherwise, options, Stored>& field) : AnyInt(field.value)
    {
    }

    int64_t Get() const;
    void Set(int64_t value) const;
    void* Address() const { return m_field; }
    size_t Size() const { return m_size; }
    bool IsSigned() const { return m_signed; }

private:
    void* m_field;
    uint8_t m_size;
    bool m_signed;
};

// Stands in for a device in tests: it gives each field a value of its own and is told where the fields lie.
class Probe
{
public:
    virtual ~Probe() = default;
    virtual int64_t Number(void* field, size_t size, int64_t lowest, int64_t highest) = 0;
    virtual std::string Text(void* field, size_t size) = 0;
};

// What a list or a conversion says: those that return nothing accept.
template <class Run>
bool Verdict(Run run)
{
    if constexpr (std::is_void_v<decltype(run())>)
        return run(), true;
    else
        return bool(run());
}

// What the places of one document know of the record that is read or written there.
struct Pass
{
    enum class Way : uint8_t
    {
        Plain,
        Adds,     // reading leaves what the record has, unless it is told anew
        Forgets,  // as if there were no originals
        Again,    // reads a record as it was read once; those within it do so themselves
        AsRead,   // writes that one,
        AsIs,     // and the record as it is now, to compare them
    };

    Way way = Way::Plain;
    std::shared_ptr<const Value> document{};  // that is being read
    const char* record = nullptr;             // that is being written,
    const char* other = nullptr;              // and the other one of the two
    size_t size = 0;
    const Value* told = nullptr;  // what the device told of it
    const Value* held = nullptr;  // what the device has in its place
};

// One place in a document and the direction of travel. Members are created only when something is written.
class Io
{
public:
    const bool reads;

    static Io Reader(const Value& source, Pass* pass = nullptr) { return Io(&source, nullptr, pass); }
    static Io Writer(Value& target, Pass* pass = nullptr) { return Io(nullptr, &target, pass); }
    explicit Io(Probe& probe) : reads(true), m_in(&Value::null), m_probe(&probe) {}

    // The member `key`, converted as the field's type or wrapper says.
    template <class T>
    Io& operator()(const char* key, T&& field)
    {
        Io at(*this, key);
        Convert(at, field);
        return *this;
    }

    // The same; false when the field is a record whose list returns false.
    template <class T>
    bool Accepts(const char* key, T&& field)
    {
        Io at(*this, key);
        if constexpr (std::is_same_v<decltype(Convert(at, field)), bool>) return Convert(at, field);
        Convert(at, field);
        return true;
    }

    // The same; false as well, with nothing read, when the device sends no such member.
    template <class T>
    bool Needs(const char* key, T&& field)
    {
        return Has(key) && Accepts(key, field);
    }

    // What an order acts on. False when that names nothing, no id and no element: devices would take it for everything.
    template <class T>
    bool Targets(const char* key, T&& field)
    {
        return Accepts(key, field) && (reads || !IsBlank(std::as_const(Out())[key]));
    }

    // The same, but the field keeps its value when the device sends no such member, or one of another type.
    template <class T>
    Io& IfPresent(const char* key, T&& field)
    {
        return If(&Value::isNull, false, key, field);
    }
    template <class T>
    Io& IfString(const char* key, T&& field)
    {
        return If(&Value::isString, true, key, field);
    }
    template <class T>
    Io& IfInt(const char* key, T&& field)  // a signed integer alone
    {
        return If(&Value::isInt, true, key, field);
    }
    template <class T>
    Io& IfIntegral(const char* key, T&& field)  // any integer, or a boolean
    {
        return If(&Value::isIntegral, true, key, field);
    }
    template <class T>
    Io& IfBool(const char* key, T&& field)
    {
        return If(&Value::isBool, true, key, field);
    }
    template <class T>
    Io& IfArray(const char* key, T&& field)  // a missing list is an empty one
    {
        return If(&Value::isArray, true, key, field);
    }

    // Always read, but a new record sends it only when the field, or that of the wrapper, is neither 0 nor empty.
    template <class T>
    Io& IfSet(const char* key, T&& field)
    {
        if (reads) return (*this)(key, field);
        const bool isBlank = IsZero(field);
        if (isBlank && !IsWhole()) return *this;
        Io at(*this, key);
        Convert(at, field);
        if (isBlank && at.m_out) at.m_out->setNote(Note::Blank);
        return *this;
    }

    // For what a record need not have: read when the device sends it, written when it is neither 0 nor empty.
    template <class T>
    Io& Optional(const char* key, T&& field)
    {
        return reads ? IfPresent(key, field) : IfSet(key, field);
    }

    // Whether the application has changed one of these members since the record was read; false for a new record.
    template <class... T>
    bool IsChanged(const T&... fields) const
    {
        return (IsOther(fields) || ...);
    }
    // Of two members for one value, both of which reading fills: whether the first is sent. That is the changed one; if
    // both were changed, the one that is not empty. Else `otherwise` decides, in a new record a flag of the caller's.
    // Several members for one value: Prefers(std::tie(r.nDoorsEx, r.doorsEx), std::tie(r.nDoors, r.doors)).
    template <class T, class U>
    bool Prefers(const T& first, const U& other, bool otherwise = true) const
    {
        const bool isFirstNew = IsOther(first), isOtherNew = IsOther(other);
        if (isFirstNew != isOtherNew) return isFirstNew;
        if (!isFirstNew) return HasOther(first) || otherwise;  // both are as they were told
        const bool isFirstEmpty = IsEmptyNow(first), isOtherEmpty = IsEmptyNow(other);
        return isFirstEmpty == isOtherEmpty ? otherwise : isOtherEmpty;
    }

    // Whether a member is 0 or empty in the application's record, also while that is compared with the one that was
    // read.
    template <class T>
    bool IsEmptyNow(const T& field) const
    {
        const void* const other = m_pass && m_pass->way == Pass::Way::AsRead ? Counterpart(&field) : nullptr;
        return IsZero(other ? *static_cast<const T*>(other) : field);
    }
    template <class T, class... More>
    bool IsEmptyNow(const std::tuple<T&, More&...>& counted) const
    {
        return IsEmptyNow(std::get<0>(counted));
    }

    // Whether the application had lent these blocks when the record was read, and has taken all of them back.
    template <class T, size_t N>
    bool IsTakenBack(T* const (&blocks)[N]) const
    {
        const void* const other = Counterpart(&blocks);
        return other && IsEmptyNow(blocks) && !(IsZero(blocks) && IsZero(other, sizeof blocks));
    }

    // Another name of a member, or a second reading of a key: read when the device sends it, and never written.
    template <class T>
    Io& Also(const char* key, T&& field)
    {
        return In()[key].isNull() ? *this : (*this)(key, field);
    }

    // Whether the device sent a value here, or such a member: any but null, one of this type, or a list of so many
    // elements. What is written has everything.
    bool Has() const;
    bool Has(const char* key) const;
    bool Has(const char* key, ValueType type) const;
    bool HasElements(const char* key, uint32_t least, uint32_t most = UINT32_MAX) const;

    // The object under `key`; created when writing.
    Io At(const char* key);

    // For wrappers and special cases.
    const Value& In() const { return *m_in; }
    Value& Out();
    Io Element(uint32_t index) { return Io(*this, index); }

    const Value* Written() const { return m_out; }  // null: nothing yet
    Pass* InPass() const { return m_pass; }

    // Whether a record that was read is written, for comparison: then it writes also what a new one leaves out, and as
    // much as it has.
    bool IsWhole() const { return m_pass && m_pass->way >= Pass::Way::AsRead; }
    // Devices expect `key` as it is written, whatever they have told: a constant, another form, or another name.
    Io& Expects(const char* key, const char* told = nullptr);
    // Where IsWhole(): what the device has told here, and what it has by now. Null for nothing.
    const Value* Told() const { return m_told; }
    const Value* Held() const { return m_held; }

    // For conversions of single values, never for a record's list. Sample: true when a probe has filled the field.
    bool Sample(const AnyInt& field, int64_t lowest, int64_t highest) const;
    Probe* Probing() const { return m_probe; }

private:
    Io(const Value* in, Value* out, Pass* pass)
        : reads(in != nullptr),
          m_in(in ? in : &Value::null),
          m_out(out),
          m_pass(pass),
          m_told(pass ? pass->told : nullptr),
          m_held(pass ? pass->held : nullptr)
    {
    }
    Io(Io& parent, const char* key);
    Io(Io& parent, uint32_t index);

    template <class T>
    Io& If(bool (Value::*test)() const, bool wanted, const char* key, T& field)
    {
        Io at(*this, key);
        if (!reads || m_probe || (at.In().*test)() == wanted) Convert(at, field);
        return *this;
    }
    static bool IsBlank(const Value& sent);

    // Whether a field, or that of a wrapper, is 0 or empty.
    template <class T>
    static bool IsZero(const T& field)
    {
        constexpr bool isText = std::is_array_v<T> && std::is_same_v<std::remove_extent_t<T>, char>;
        if constexpr (requires { field.field.Get(); })
            return field.field.Get() == 0;
        else if constexpr (requires { field.empty(); })
            return field.empty();
        else
            return IsZero(&field, isText ? 1 : sizeof field);
    }
    template <class T, class... More>
    static bool IsZero(const std::tuple<T&, More&...>& counted)
    {
        return IsZero(std::get<0>(counted));
    }
    static bool IsZero(const void* field, size_t size);

    // The same member of the record as it was when it was read, or as it is now: of the one that is not in hand. So
    // both answer alike, and a list takes the same branch. Null for a new record, and on the heap.
    const void* Counterpart(const void* field) const;
    template <class T>
    bool HasOther(const T& field) const
    {
        return Counterpart(&field);
    }
    template <class T, class... More>
    bool HasOther(const std::tuple<T&, More&...>& counted) const
    {
        return Counterpart(&std::get<0>(counted));
    }
    template <class T>
    bool IsOther(const T& field) const;
    template <class... T>
    bool IsOther(const std::tuple<T&...>& fields) const
    {
        return std::apply([this](const T&... field) { return (IsOther(field) || ...); }, fields);
    }

    const Value* m_in;
    Value* m_out = nullptr;
    Io* m_parent = nullptr;
    const char* m_key = nullptr;
    uint32_t m_index = 0;
    Probe* m_probe = nullptr;
    Pass* m_pass = nullptr;
    const Value *m_told = nullptr, *m_held = nullptr;
};

// ---- conversions by type ----

void ConvertInt(Io& at, const AnyInt& field);
void ConvertText(Io& at, char* text, size_t size);  // emptied first, cut to size - 1; written up to the field's end
void Convert(Io& at, BOOL& field);
void Convert(Io& at, bool& field);
void Convert(Io& at, float& field);
void Convert(Io& at, double& field);
void Convert(Io& at, std::string& field);
void Convert(Io& at, const char*& field);  // a caller's text: written when there is one, never read
void Convert(Io& at, Value& field);        // any value, unchanged

template <class T>
std::enable_if_t<(std::is_integral_v<T> && !std::is_same_v<T, bool>) || std::is_enum_v<T>> Convert(Io& at, T& field)
{
    ConvertInt(at, field);
}

template <size_t N>
void Convert(Io& at, char (&text)[N])
{
    ConvertText(at, text, N);
}

// The record begins anew, but for its size and what is the caller's; records of the caller's begin anew themselves.
template <class T>
void Renew(T& record)
{
    if constexpr (std::is_array_v<T>) {
        for (auto& element : record) Renew(element);
    } else if constexpr (NamesCallers<T>) {
        const auto fresh = std::make_unique<T>();
        if constexpr (requires { record.dwSize; }) fresh->dwSize = record.dwSize;
        ForEachCallers<T>([&](auto member) {
            if constexpr (requires { Fields(std::declval<Io&>(), *(record.*member)); }) {
                if (record.*member) Renew(*(record.*member));
            }
            if constexpr (NamesCallers<std::remove_cvref_t<decltype(record.*member)>>) Renew(record.*member);
            std::swap((*fresh).*member, record.*member);
        });
        record = std::move(*fresh);
    } else {
        uint32_t size = 0;
        if constexpr (requires { record.dwSize; }) size = record.dwSize;
        if (size != 0 && size < sizeof(T)) return;  // of an older version, which may end there
        std::destroy_at(&record);
        std::construct_at(&record);
        if constexpr (requires { record.dwSize; }) record.dwSize = size;
    }
}

// A record with an original, whatever its type.
struct KeptRecord
{
    void* record;
    Original& original;
    size_t size;
    bool (*list)(Io& io, void* record);  // false: it refuses
    void* (*make)();
    void (*release)(void* record);
    // Null without Callers(): what is lent to it now, and lending that, or what is lent since, to another one.
    std::shared_ptr<const void> (*lentTo)(const void* record) = nullptr;
    std::vector<std::shared_ptr<void>> (*lend)(void* fresh, const void* then, const void* now, bool since) = nullptr;
};
bool ConvertKept(Io& at, const KeptRecord& kept);

template <class T>
bool ConvertWithOriginal(Io& at, T& record)
{
    KeptRecord kept{&record,
                    record.original,
                    sizeof(T),
                    [](Io& io, void* any) { return Verdict([&] { return Fields(io, *static_cast<T*>(any)); }); },
                    []() -> void* {
                        T* const fresh = new T();
                        if constexpr (requires { fresh->dwSize; }) fresh->dwSize = sizeof(T);
                        return fresh;
                    },
                    [](void* any) { delete static_cast<T*>(any); }};
    if constexpr (NamesCallers<T>) {
        using Lent = typename Lender<T>::Lent;
        kept.lentTo = [](const void* any) -> std::shared_ptr<const void> {
            return std::make_shared<Lent>(LentTo(*static_cast<const T*>(any)));
        };
        kept.lend = [](void* fresh, const void* then, const void* now, bool since) {
            Lender<T> lender(*static_cast<T*>(fresh), *static_cast<const Lent*>(then));
            const T& record = *static_cast<const T*>(now);
            since ? lender.LendSince(record) : lender.LendAsThen(record);
            return std::move(lender.blocks);
        };
    }
    return ConvertKept(at, kept);
}

// A record by its own list, and by its original if it keeps one.
template <class T>
auto ConvertMembers(Io& at, T& record) -> decltype(Fields(at, record))
{
    if constexpr (KeepsOriginal<T>)
        return decltype(Fields(at, record))(ConvertWithOriginal(at, record));
    else
        return Fields(at, record);
}

// Reading gives a versioned one its size when it has none.
template <class T>
auto Convert(Io& at, T& record) -> decltype(Fields(at, record))
{
    if constexpr (requires { record.dwSize; }) {
        if (at.reads && record.dwSize == 0) record.dwSize = sizeof(T);
    }
    return ConvertMembers(at, record);
}

using ElementConverter = void (*)(Io& at, void* element, const void* context);

template <class T>
void ConvertElement(Io& at, void* element, const void*)
{
    Convert(at, *static_cast<T*>(element));
}
template <class T>
void RenewElement(void* element)
{
    Renew(*static_cast<T*>(element));
}

// ---- wrappers: what the type cannot say ----

void ConvertName(Io& at, const AnyInt& field, const NameTable& table);

template <const auto& table, int32_t otherwise, unsigned options, class Stored>
void Convert(Io& at, Named<table, otherwise, options, Stored>& field)
{
    ConvertName(at, field, field.kTable);
}

// A name by other rules than those of the member's type: Names{r.emType, -1, NoCase}. With a table: for members of the
// C interface, and where one service has names of its own for a shared enumeration.
struct Names
{
    template <class T, class Row, size_t N>
    Names(T& field, const Row (&table)[N], int32_t otherwise = 0, unsigned options = 0)
        : field(field), table(table, otherwise, options)
    {
    }
    template <class T>
    Names(T& field, int32_t otherwise, unsigned options = 0) : Names(field, T::kNames, otherwise, options)
    {
    }

    AnyInt field;
    NameTable table;
};
inline void Convert(Io& at, const Names& names)
{
    ConvertName(at, names.field, names.table);
}

// Names from a table, or a single one, as bits: the first name is bit 0. With ZeroIsEmpty the table begins with "",
// which has no bit. Names that are not in the table are ignored, or with UnknownIsFirst taken for the first.
struct NameBits
{
    template <class T, size_t N>
    NameBits(T& field, const char* const (&table)[N], unsigned options = 0)
        : field(field),
          names(table + (options & ZeroIsEmpty ? 1 : 0)),
          size(N - (options & ZeroIsEmpty ? 1 : 0)),
          options(options)
    {
        static_assert(N <= sizeof(T) * 8 + 1);
    }

    AnyInt field;
    const char* const* names;
    size_t size;
    unsigned options;
};
void Convert(Io& at, const NameBits& bits);

// An integer between two bounds; anything else reads as `otherwise`. If that is -1, and `lowest` is not negative, no
// member is written for it.
struct Range
{
    AnyInt field;
    int32_t lowest, highest, otherwise;
};
void Convert(Io& at, const Range& range);

// The position of the device's number in a table. An integer that is not there reads as 0; outside the table -1 is
// sent.
struct Numbers
{
    template <class T, size_t N>
    Numbers(T& field, const int32_t (&table)[N]) : field(field), table(table), size(N)
    {
    }

    AnyInt field;
    const int32_t* table;
    size_t size;
};
void Convert(Io& at, const Numbers& numbers);

// Range and Numbers accept only signed integers. Lenient{Range{…}} tests what asInt makes of any value that was sent,
// so that 3.0 and true are accepted.
template <class Wrapper>
struct Lenient
{
    Wrapper wrapper;
};
template <class Wrapper>
Lenient(Wrapper) -> Lenient<Wrapper>;
template <class Wrapper>
void Convert(Io& at, const Lenient<Wrapper>& lenient)
{
    if (at.In().isNull()) return Convert(at, lenient.wrapper);
    const Value number(at.In().asInt());
    Io read = Io::Reader(number);
    Convert(read, lenient.wrapper);
}

// A number with a value of its own for a missing member. If that is -1, no member is written for it.
struct Default
{
    AnyInt field;
    int64_t missing;
};
void Convert(Io& at, const Default& number);

struct PlusOne  // one above the device's number, for records in which 0 means not known
{
    AnyInt field;
};
void Convert(Io& at, const PlusOne& number);

struct UnsignedPlusOne  // the same, of a number that is read as unsigned: -1 is read as 0
{
    AnyInt field;
};
void Convert(Io& at, const UnsignedPlusOne& number);

struct Flag  // sent as true when not 0
{
    AnyInt field;
};
void Convert(Io& at, const Flag& flag);

struct FlagOne  // sent as true only for 1
{
    AnyInt field;
};
void Convert(Io& at, const FlagOne& flag);

struct OneOrZero  // sent as the number 1 when not 0, else as 0
{
    AnyInt field;
};
void Convert(Io& at, const OneOrZero& flag);

struct OnlyOne  // travels as the number 1, or as 0 for every other number
{
    AnyInt field;
};
void Convert(Io& at, const OnlyOne& number);

struct IsOne  // read as 1 only for the number 1
{
    AnyInt field;
};
void Convert(Io& at, const IsOne& flag);

struct Signed  // an unsigned field that travels signed
{
    AnyInt field;
};
void Convert(Io& at, const Signed& number);

struct Unsigned  // a signed field that travels unsigned
{
    AnyInt field;
};
void Convert(Io& at, const Unsigned& number);

struct Buffer  // a caller's text buffer with its room
{
    char* text;
    int64_t room;
};
void Convert(Io& at, const Buffer& buffer);

// A record through a list of another name: io("Object", As<&ParseObjectBrief>(event.stuObject));
template <auto list, class T>
struct AsList
{
    T& record;
};
template <auto list, class T>
AsList<list, T> As(T& record)
{
    return {record};
}
template <auto list, class T>
void Convert(Io& at, const AsList<list, T>& field)
{
    list(at, field.record);
}

enum ListOption : unsigned
{
    NullWhenEmpty = 1,   // an empty list is written as null; without this there is no member
    ArrayWhenEmpty = 2,  // ... as []; nothing stays of a list that the document already had
    NegativeIsNone = 4,  // a negative count writes nothing; without this it writes the whole array
    OnlyWritten = 8,     // elements at the end that write nothing have no place; without this they are null
    SkipsNull = 16,      // AtMost: elements that are null are passed over; without this they have their place
    OnlyObjects = 32,    // ... and so is all that is no object
    CountsNull = 64,     // a caller's array that is null: what its room would have taken is still counted
    ReadsAll = 128,      // elements that the device does not send are read as missing ones
};

struct AnyList
{
    const AnyInt* count;  // null: an array without a count
    void* first;
    size_t capacity, stride;
    ElementConverter convert;
    unsigned options;
    const void* context;                     // handed to `convert`
    void (*renew)(void* element) = nullptr;  // only those that the caller may have used before
};
void ConvertList(Io& at, const AnyList& list);

// An array with the member that counts its elements; never more than the array holds, in either direction.
template <class T>
struct List
{
    template <class Count, size_t N>
    List(Count& count, T (&array)[N], unsigned options = 0) : count(count), first(array), capacity(N), options(options)
    {
    }
    // A caller's array behind a pointer, with its room.
    template <class Count>
    List(Count& count, T* array, int64_t room, unsigned options)
        : count(count),
          first(array),
          capacity((array || options & CountsNull) && room > 0 ? size_t(room) : 0),
          options(options),
          isCallers(true)
    {
    }

    AnyInt count;
    T* first;
    size_t capacity;
    unsigned options;
    bool isCallers = false;
};
template <class T>
void Convert(Io& at, const List<T>& list)
{
    ConvertList(at, {&list.count, list.first, list.capacity, sizeof(T), &ConvertElement<T>, list.options, nullptr,
                     list.isCallers ? &RenewElement<T> : nullptr});
}

// A caller's array with its room and no member that counts: io("FailCodes", Room{r.pFailCodes, r.nMaxNum}); filled as
// far as the device's list reaches.
template <class T>
struct Room
{
    T* array;
    int64_t room;
    unsigned options = 0;
};
template <class T>
Room(T*, int64_t, unsigned = 0) -> Room<T>;
template <class T>
void Convert(Io& at, const Room<T>& caller)
{
    const size_t capacity = caller.array && caller.room > 0 ? size_t(caller.room) : 0;
    ConvertList(at, {nullptr, caller.array, capacity, sizeof(T), &ConvertElement<T>, caller.options, nullptr,
                     &RenewElement<T>});
}

// A list whose elements need a wrapper: io("modes", ListOf<Names>(r.nModes, r.emModes, kModes));
// with options: ListOf<Names, NullWhenEmpty>(...).
template <class Wrapper, class T, class... More>
struct WrappedList
{
    List<T> list;
    std::tuple<const More&...> more;
};
template <class Wrapper, unsigned options = 0, class Count, class T, size_t N, class... More>
WrappedList<Wrapper, T, More...> ListOf(Count& count, T (&array)[N], const More&... more)
{
    return {List<T>(count, array, options), std::tuple<const More&...>(more...)};
}
template <class Wrapper, class T, class... More>
void Convert(Io& at, const WrappedList<Wrapper, T, More...>& wrapped)
{
    const ElementConverter convert = [](Io& element, void* field, const void* context) {
        std::apply([&](const More&... more) { Convert(element, Wrapper{*static_cast<T*>(field), more...}); },
                   *static_cast<const std::tuple<const More&...>*>(context));
    };
    ConvertList(at, {&wrapped.list.count, wrapped.list.first, wrapped.list.capacity, sizeof(T), convert,
                     wrapped.list.options, &wrapped.more});
}

// A list whose elements are converted by code of its own:
// io("areas", Each(r.nAreas, r.areas, [](Io& at, Area& area) { ... }));
template <class Count, class T, size_t N>
struct EachOf
{
    Count& count;
    T (&array)[N];
    void (*convert)(Io&, T&);
    unsigned options;
};
template <class Count, class T, size_t N>
EachOf<Count, T, N> Each(Count& count, T (&array)[N], std::type_identity_t<void (*)(Io&, T&)> convert,
                         unsigned options = 0)
{
    return {count, array, convert, options};
}
template <class Count, class T, size_t N>
void Convert(Io& at, const EachOf<Count, T, N>& each)
{
    const ElementConverter convert = [](Io& element, void* field, const void* context) {
        static_cast<const EachOf<Count, T, N>*>(context)->convert(element, *static_cast<T*>(field));
    };
    const AnyInt count(each.count);
    ConvertList(at, {&count, each.array, N, sizeof(T), convert, each.options, &each});
}

// A list of lists, with the length of each in an array of its own.
template <class Count, class T, size_t N, size_t M>
struct Rows
{
    Count& count;
    int32_t (&lengths)[N];
    T (&rows)[N][M];
};
template <class Count, class T, size_t N, size_t M>
void Convert(Io& at, const Rows<Count, T, N, M>& lists)
{
    const ElementConverter convert = [](Io& element, void* field, const void* context) {
        const auto& all = *static_cast<const Rows<Count, T, N, M>*>(context);
        auto& row = *static_cast<T(*)[M]>(field);
        Convert(element, List<T>(all.lengths[&row - all.rows], row));
    };
    const AnyInt count(lists.count);
    ConvertList(at, {&count, lists.rows, N, sizeof(T[M]), convert, 0, &lists});
}

// An array without a count: read and written whole.
template <class T, size_t N>
std::enable_if_t<!std::is_same_v<T, char>> Convert(Io& at, T (&array)[N])
{
    ConvertList(at, {nullptr, array, N, sizeof(T), &ConvertElement<T>, ReadsAll, nullptr});
}

// The length of the device's list, `most` at the most. Takes the memory of so many records from the packet's allowance.
template <class T>
uint32_t ListSize(const Value& list, uint32_t most = UINT32_MAX)
{
    const uint32_t size = !list.isArray() ? 0 : list.size() < most ? list.size() : most;
    Allowance::Draw(size, sizeof(T));
    return size;
}

// One record more, for lists whose length is not known beforehand. Its growth is taken from the packet's allowance.
template <class T>
T& Append(std::vector<T>& list)
{
    if (list.size() == list.capacity()) {
        const size_t room = list.size() + list.size() / 2 + 1;
        Allowance::Draw(room, sizeof(T));
        list.reserve(room);
    }
    return list.emplace_back();
}

// How many elements a list on the heap gets. Their memory is taken from the packet's allowance when they are made.
uint32_t CountElements(const Io& at, uint32_t most, unsigned options);

// A list on the heap, as long as the device's. A new record sends `most` elements at the most.
template <class T>
struct OwnedList
{
    AnyInt count;
    Owned<T>& array;
    uint32_t most;
    unsigned options = 0;
};
template <class T>
void Convert(Io& at, const OwnedList<T>& list)
{
    const size_t most = at.IsWhole() ? UINT32_MAX : list.most;
    const size_t size = at.reads ? CountElements(at, at.Probing() ? list.most : UINT32_MAX, 0) : list.array ? most : 0;
    if (at.reads) list.array.Make(size);
    ConvertList(at, {&list.count, list.array.get(), size, sizeof(T), &ConvertElement<T>, list.options | NegativeIsNone,
                     nullptr});
}

// A vector or a string that stands for an array: AtMost{r.windows, 256}, and AtMost{r.name, 63} for the 64 bytes of a
// name. It takes all that the device sends; only a new record is sent no further than its limit.
template <class T>
struct AtMost
{
    T& all;
    uint32_t most;
    unsigned options = 0;
};
template <class T>
AtMost(T&, uint32_t, unsigned = 0) -> AtMost<T>;
void Convert(Io& at, const AtMost<std::string>& text);

template <class T>
void ConvertVector(Io& at, const AtMost<std::vector<T>>& list, ElementConverter convert, const void* context)
{
    if (at.reads) {
        const uint32_t size = CountElements(at, at.Probing() ? list.most : UINT32_MAX, list.options);
        Allowance::Draw(size, sizeof(T));
        list.all = std::vector<T>(size);
    }
    const bool whole = list.all.size() < list.most || at.reads || at.IsWhole();
    const size_t size = whole ? list.all.size() : list.most;
    ConvertList(at, {nullptr, list.all.data(), size, sizeof(T), convert, list.options, context});
}
template <class T>
void Convert(Io& at, const AtMost<std::vector<T>>& list)
{
    ConvertVector(at, list, &ConvertElement<T>, nullptr);
}

// As long as the device's list, for what has no limit.
template <class T>
void Convert(Io& at, std::vector<T>& list)
{
    Convert(at, AtMost{list, UINT32_MAX});
}

// So many texts of so many characters.
struct TextsAtMost
{
    std::vector<std::string>& all;
    uint32_t most, longest;
    unsigned options = 0;
};
void Convert(Io& at, const TextsAtMost& texts);

// ---- whole records ----

template <class T>
bool Converts(Io& at, T& field)  // false: its list refuses
{
    if constexpr (std::is_void_v<decltype(Convert(at, field))>)
        return Convert(at, field), true;
    else
        return bool(Convert(at, field));
}

// For use within a packet; the readers of Utils/Record.h also answer for refusals and for memory.
template <class T>
void Read(const Value& value, T&& record)
{
    Io io = Io::Reader(value);
    Convert(io, record);
}

template <class T>
void Write(Value& value, const T& record)
{
    Io io = Io::Writer(value);
    Convert(io, const_cast<T&>(record));  // a list that writes changes nothing
}

template <class T>
bool Io::IsOther(const T& field) const
{
    const T* const other = static_cast<const T*>(Counterpart(&field));
    if (!other) return false;
    if constexpr (std::is_arithmetic_v<T> || std::is_enum_v<T>) {
        return field != *other;
    } else {
        Value texts[2];
        for (const bool isAsRead : {true, false}) {
            Pass pass{.way = isAsRead ? Pass::Way::AsRead : Pass::Way::AsIs};
            Io io = Io::Writer(texts[isAsRead], &pass);
            Convert(io, const_cast<T&>(isAsRead == (m_pass->way == Pass::Way::AsRead) ? field : *other));
        }
        return !(texts[0] == texts[1]);
    }
}

}  // namespace Qorlix::Json
