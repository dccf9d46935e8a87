// An enumeration that is sent by name. Its table is in the header, beside the records that use it:
//
//     inline constexpr const char* kOutputTypes[] = {"", "Siren", "AlarmOut"};
//     using OutputType = Named<kOutputTypes>;
//
//     request.in.emType = "Siren";              // a name that the table lacks does not compile
//     if (request.out.emType.Is("AlarmOut"))    // also: case OutputType("Siren"):
//
// A value is its position in the table, or the number beside its name.
#pragma once

#include <cstddef>
#include <cstdint>
#include <string>

namespace Qorlix::Json {

struct NamedNumber
{
    const char* name;
    int32_t number;
};

enum NamesOption : unsigned
{
    NoCase = 1,           // letter case does not matter
    ZeroIsEmpty = 2,      // position 0 is written as ""
    ElseSize = 4,         // what is not in the table reads as the table's size
    ElseKeep = 8,         // what is not in the table leaves the field as it was
    ElseNothing = 16,     // a number that is not in the table writes no member
    ElseFirst = 32,       // ... writes the first name rather than ""
    UnknownIsFirst = 64,  // NameBits: what is not in the table has the first name's bit
};

bool IsSameText(const char* name, const char* text, bool noCase);  // whatever the locale

// A table of names or of names with numbers, with its rules.
struct NameTable
{
    template <size_t N>
    constexpr NameTable(const char* const (&table)[N], int32_t otherwise, unsigned options)
        : names(table), size(N), otherwise(options & ElseSize ? int32_t(N) : otherwise), options(options)
    {
    }
    template <size_t N>
    constexpr NameTable(const NamedNumber (&table)[N], int32_t otherwise, unsigned options)
        : pairs(table), size(N), otherwise(otherwise), options(options)
    {
    }

    int32_t NumberOf(const char* name, int32_t unknown) const;  // null is ""
    const char* NameOf(int64_t number) const;                   // null: not in the table
    const char* TextOf(int64_t number) const;                   // what is written for it

    const char* const* names = nullptr;
    const NamedNumber* pairs = nullptr;
    size_t size;
    int32_t otherwise;
    unsigned options;
};

void TheTableHasNoSuchName();  // never defined: a wrong name does not compile, and the message has this one

consteval bool IsSameName(const char* one, const char* other)
{
    while (*one && *one == *other) ++one, ++other;
    return *one == *other;
}
template <size_t N>
consteval int32_t FindName(const char* const (&table)[N], const char* name)
{
    for (size_t i = 0; i < N; ++i) {
        if (IsSameName(table[i], name)) return int32_t(i);
    }
    return TheTableHasNoSuchName(), 0;
}
template <size_t N>
consteval int32_t FindName(const NamedNumber (&table)[N], const char* name)
{
    for (const NamedNumber& row : table) {
        if (IsSameName(row.name, name)) return row.number;
    }
    return TheTableHasNoSuchName(), 0;
}

// A name that is not in the table reads as `otherwise`. If that is -1, no member is written for it.
template <const auto& table, int32_t otherwise = 0, unsigned options = 0, class Stored = int32_t>
struct Named
{
    using Byte = Named<table, otherwise, options, uint8_t>;  // for members of one byte
    static constexpr auto& kNames = table;
    static constexpr NameTable kTable{table, otherwise, options};

    Stored value;

    Named() = default;
    constexpr Named(int32_t number) : value(Stored(number)) {}
    template <size_t N>
    consteval Named(const char (&name)[N]) : value(Stored(FindName(table, name)))
    {
    }
    constexpr operator Stored() const { return value; }

    constexpr bool Is(Named other) const { return value == other.value; }
    const char* Name() const { return kTable.TextOf(value); }
    static Named FromName(const char* name) { return kTable.NumberOf(name, kTable.otherwise); }
    static Named FromName(const std::string& name) { return FromName(name.c_str()); }
};

}  // namespace Qorlix::Json
