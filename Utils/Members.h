// The members of a plain record, found by the compiler: LayoutOf<Record>::kValue says where each of them is.
#pragma once

#include <array>
#include <cstddef>
#include <cstdint>
#include <type_traits>
#include <utility>

namespace Qorlix::Utils {

struct RecordLayout;

struct MemberPlace
{
    uint32_t offset;
    uint32_t size;
    uint32_t piece;             // a text, or an element of another array; a member that is no array is one piece
    const RecordLayout* inner;  // of pieces that have members themselves; otherwise null
    void (*assign)(const void* from, void* to);  // only members that own memory
};

template <class Member>
void AssignMember(const void* from, void* to)
{
    using Piece = std::remove_all_extents_t<Member>;
    for (size_t i = 0; i * sizeof(Piece) < sizeof(Member); ++i)
        static_cast<Piece*>(to)[i] = static_cast<const Piece*>(from)[i];
}

struct RecordLayout
{
    const MemberPlace* members;
    size_t count;
    uint32_t size;
    bool versioned;  // begins with a dwSize
    bool plain;      // owns no memory
};

template <class T>
struct LayoutOf;

// ---- how many members there are ----

struct AnyValue  // a nested record takes it for its own first member
{
    template <class T>
        requires(!std::is_class_v<T>)
    constexpr operator T() const;
};

struct AnyObject
{
    template <class T>
    constexpr operator T() const;
};

template <class T, class... Known>
constexpr size_t CountMembers()
{
    if constexpr (requires { T{{Known{}}..., {AnyValue{}}}; })
        return CountMembers<T, Known..., AnyValue>();
    else if constexpr (requires { T{{Known{}}..., {AnyObject{}}}; })
        return CountMembers<T, Known..., AnyObject>();
    else
        return sizeof...(Known);
}

// ---- their types and places ----

template <class... Members>
struct MemberTypes
{
    std::array<const void*, sizeof...(Members)> addresses;

    static constexpr auto Places()
    {
        std::array<MemberPlace, sizeof...(Members)> places{};
        size_t i = 0, end = 0;
        ((places[i] = Behind<Members>(end), end = places[i].offset + places[i].size, ++i), ...);
        return places;
    }

private:
    template <class Member>
    static constexpr MemberPlace Behind(size_t end)
    {
        using Element = std::remove_all_extents_t<Member>;
        constexpr size_t kAlignment = alignof(Member);
        MemberPlace place{uint32_t((end + kAlignment - 1) / kAlignment * kAlignment), sizeof(Member), sizeof(Element),
                          nullptr, nullptr};
        if constexpr (std::is_array_v<Member> && sizeof(Element) == 1)
            place.piece = std::extent_v<Member, std::rank_v<Member> - 1>;
        if constexpr (std::is_class_v<Element> && std::is_aggregate_v<Element>)
            place.inner = &LayoutOf<Element>::kValue;
        else if constexpr (!std::is_trivially_copyable_v<Element>)
            place.assign = &AssignMember<Member>;
        return place;
    }
};

// Does not compile for a record that has a base, or more members than there are rows.
template <class T>
constexpr auto MemberTypesOf(const T& record)
{
    constexpr auto types = []<class... M>(const M&... members) { return MemberTypes<M...>{{&members...}}; };
    constexpr size_t kCount = CountMembers<T>();
#define QX_ROW(count, ...)                  \
    if constexpr (kCount == (count)) {      \
        const auto& [__VA_ARGS__] = record; \
        return types(__VA_ARGS__);          \
    }
#define QX_TEN_ROWS(before, ...)                              \
    QX_ROW(before + 1, __VA_ARGS__ a)                         \
    QX_ROW(before + 2, __VA_ARGS__ a, b)                      \
    QX_ROW(before + 3, __VA_ARGS__ a, b, c)                   \
    QX_ROW(before + 4, __VA_ARGS__ a, b, c, d)                \
    QX_ROW(before + 5, __VA_ARGS__ a, b, c, d, e)             \
    QX_ROW(before + 6, __VA_ARGS__ a, b, c, d, e, f)          \
    QX_ROW(before + 7, __VA_ARGS__ a, b, c, d, e, f, g)       \
    QX_ROW(before + 8, __VA_ARGS__ a, b, c, d, e, f, g, h)    \
    QX_ROW(before + 9, __VA_ARGS__ a, b, c, d, e, f, g, h, i) \
    QX_ROW(before + 10, __VA_ARGS__ a, b, c, d, e, f, g, h, i, j)
#define QX_TEN(x) x##0, x##1, x##2, x##3, x##4, x##5, x##6, x##7, x##8, x##9,
    QX_TEN_ROWS(0)
    QX_TEN_ROWS(10, QX_TEN(k))
    QX_TEN_ROWS(20, QX_TEN(k) QX_TEN(l))
    QX_TEN_ROWS(30, QX_TEN(k) QX_TEN(l) QX_TEN(m))
    QX_TEN_ROWS(40, QX_TEN(k) QX_TEN(l) QX_TEN(m) QX_TEN(n))
    QX_TEN_ROWS(50, QX_TEN(k) QX_TEN(l) QX_TEN(m) QX_TEN(n) QX_TEN(o))
    QX_TEN_ROWS(60, QX_TEN(k) QX_TEN(l) QX_TEN(m) QX_TEN(n) QX_TEN(o) QX_TEN(p))
    QX_TEN_ROWS(70, QX_TEN(k) QX_TEN(l) QX_TEN(m) QX_TEN(n) QX_TEN(o) QX_TEN(p) QX_TEN(q))
    QX_TEN_ROWS(80, QX_TEN(k) QX_TEN(l) QX_TEN(m) QX_TEN(n) QX_TEN(o) QX_TEN(p) QX_TEN(q) QX_TEN(r))
    QX_TEN_ROWS(90, QX_TEN(k) QX_TEN(l) QX_TEN(m) QX_TEN(n) QX_TEN(o) QX_TEN(p) QX_TEN(q) QX_TEN(r) QX_TEN(s))
#undef QX_TEN
#undef QX_TEN_ROWS
#undef QX_ROW
}

// A record that is never made: only the addresses of its members are used.
template <class T>
struct Sample
{
    union Record
    {
        Record();
        ~Record();
        T record;
        char bytes[sizeof(T)];
    };
    static const Record kRecord;
};

template <class T>
concept HasSize = requires(T& record) { record.dwSize; };

#ifdef __clang__
#pragma clang diagnostic push
#pragma clang diagnostic ignored "-Wundefined-var-template"
#endif
// An "aligned" that belongs to a member's type is lost where the type is found, and the place is then wrong.
template <class T>
constexpr bool FindsPlaces()
{
    constexpr auto places = decltype(MemberTypesOf(std::declval<const T&>()))::Places();
    const auto& sample = Sample<T>::kRecord;
    const auto addresses = MemberTypesOf(sample.record).addresses;
    for (size_t i = 0; i < places.size(); ++i) {
        const uint32_t offset = places[i].offset;
        if (offset >= sizeof(T) || addresses[i] != static_cast<const void*>(&sample.bytes[offset])) return false;
    }
    return true;
}
#ifdef __clang__
#pragma clang diagnostic pop
#endif

template <class T>
struct LayoutOf
{
    static_assert(FindsPlaces<T>(), "A member stands elsewhere");
    static constexpr auto kMembers = decltype(MemberTypesOf(std::declval<const T&>()))::Places();
    static constexpr RecordLayout kValue{kMembers.data(), kMembers.size(), sizeof(T), HasSize<T>,
                                         std::is_trivially_copyable_v<T>};
};

}  // namespace Qorlix::Utils
