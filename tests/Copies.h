// Versioned copies, all of a file at once: ExpectCopies(CopyArmParam, CopyArmResult).
// A complete record is copied completely, one that is cut short is neither read nor written beyond its end, and the
// target keeps its size. Records that point to a caller's arrays need a test of their own for those.
#pragma once

#include <gtest/gtest.h>
#include <sanitizer/asan_interface.h>

#include <cstring>
#include <memory>
#include <span>
#include <typeinfo>

#include "Utils/Members.h"
#include "Utils/Record.h"
#include "tests/Echo.h"

// One copy function with its record type erased, so that ExpectCopy need not be a template.
struct CopyCase
{
    const char* name;
    size_t size;
    void* (*make)();
    // Has to match make, since only these two know the real type to create and delete.
    void (*release)(void* record);
    Qorlix::Utils::RecordList list;  // null: the record has none
    // Kept under a neutral function type; call casts it back to its real one, as calling it
    // through any other is undefined.
    void (*copy)();
    void (*call)(void (*copy)(), const void* from, void* to);
};

inline void ExpectCopy(const CopyCase& row)
{
    using namespace Qorlix;
    SCOPED_TRACE(row.name);
    const auto make = [&] { return std::unique_ptr<void, void (*)(void*)>(row.make(), row.release); };
    const auto bytes = [&](const void* record) { return std::string(static_cast<const char*>(record), row.size); };
    const auto text = [&](const void* record) {
        Json::Value written;
        Utils::PackByList(record, written, row.list);
        return written.toCompactString();
    };
    const auto from = make(), whole = make();
    if (row.list) {
        Echo echo;
        Json::Io io(echo);
        row.list(io, from.get());
    }
    row.call(row.copy, from.get(), whole.get());
    if (row.list) {
        // Compares the listed members as JSON text, so padding or unlisted bytes cannot make it
        // fail.
        EXPECT_EQ(text(whole.get()), text(from.get()));
    }

    // The sizes tried are none, the size field alone, about half and just short of all. A record
    // of 200 bytes is cut at 0, 4, 96 and 192.
    for (const size_t cut : {size_t(0), size_t(4), row.size / 16 * 8, (row.size - 1) / 8 * 8}) {
        const uint32_t size = uint32_t(cut);
        // The size field has to stay readable even when it says 0, so at least 4 bytes are left
        // open.
        const size_t end = std::max<size_t>(cut, sizeof size);
        const auto to = make();
        char* const older = static_cast<char*>(to.get());
        std::memcpy(older, &size, sizeof size);
        // Has to be taken before the poisoning, because bytes reads the whole record; for the same
        // reason the comparison waits until the poison is lifted.
        const std::string before = bytes(older);
        ASAN_POISON_MEMORY_REGION(older + end, row.size - end);
        // The short record is the target first and the source next. Any access behind its end is
        // then reported by AddressSanitizer; without it the macros do nothing, and only the
        // comparison below notices stray writes.
        row.call(row.copy, from.get(), older);
        row.call(row.copy, older, whole.get());
        ASAN_UNPOISON_MEMORY_REGION(older + end, row.size - end);
        EXPECT_TRUE(bytes(older).substr(end) == before.substr(end)) << "written behind " << cut;
        EXPECT_EQ(std::memcmp(older, &size, sizeof size), 0) << "its size has changed";
    }
    // Nothing is compared here: the copy only has to survive a null source and a null target.
    row.call(row.copy, nullptr, whole.get());
    row.call(row.copy, from.get(), nullptr);
}

template <class Result, class T>
CopyCase CopyCaseOf(Result (*copy)(const T*, T*))
{
    CopyCase row{typeid(T).name(),
                 sizeof(T),
                 []() -> void* { return Qorlix::Utils::MakeRecord<T>().release(); },
                 [](void* record) { delete static_cast<T*>(record); },
                 nullptr,
                 reinterpret_cast<void (*)()>(copy),
                 [](void (*function)(), const void* from, void* to) {
                     // Naming copy within decltype does not evaluate it, so the lambda captures
                     // nothing and still converts to a plain function pointer.
                     reinterpret_cast<decltype(copy)>(function)(static_cast<const T*>(from), static_cast<T*>(to));
                 }};
    // Types without a Fields function keep a null list, and ExpectCopy then skips the comparison
    // of texts.
    if constexpr (requires(Qorlix::Json::Io& io, T& record) { Fields(io, record); })
        row.list = &Qorlix::Utils::RunOwnList<T>;
    return row;
}

template <class... Copies>
void ExpectCopies(Copies... copies)
{
    // Needs at least one copy function, as an empty braced list has no type to loop over.
    for (const CopyCase& row : {CopyCaseOf(copies)...}) ExpectCopy(row);
}

// Gives the record, and those within it, their sizes.
inline void SetSizes(void* record, const Qorlix::Utils::RecordLayout& layout)
{
    if (layout.versioned) std::memcpy(record, &layout.size, sizeof layout.size);
    for (const auto& member : std::span(layout.members, layout.count)) {
        // Walks arrays of records piece by piece: three of 40 bytes are visited at 0, 40 and 80.
        // Members that are no records end the loop at once.
        for (uint32_t at = 0; member.inner && at < member.size; at += member.piece)
            SetSizes(static_cast<char*>(record) + member.offset + at, *member.inner);
    }
}

// Every member before `end` is copied if both records reach its own end, and only then.
template <class T>
void ExpectMembers(void (*copy)(const T*, T*), size_t end = sizeof(T))
{
    SCOPED_TRACE(typeid(T).name());
    const auto& layout = Qorlix::Utils::LayoutOf<T>::kValue;
    // make_unique zeroes the members that have no default, which is what lets a 0 below mean "not
    // copied".
    const auto filled = std::make_unique<T>(), empty = std::make_unique<T>();
    std::memset(static_cast<void*>(filled.get()), 'x', sizeof(T));
    // Has to follow the memset, which has overwritten the sizes too.
    SetSizes(filled.get(), layout);
    SetSizes(empty.get(), layout);
    // The first member is the size itself, which the test sets on its own.
    for (const auto& member : std::span(layout.members, layout.count).subspan(1)) {
        const uint32_t last = member.offset + member.size;
        // Stopping here instead of skipping relies on the members being listed by rising offset.
        if (last > end) break;
        // Of a text the last byte is always 0; a record within may have members that are not copied.
        const uint32_t at =
            member.inner ? member.offset + member.inner->members[1].offset : std::max(member.offset, last - 2);
        // One byte too short, then just enough: for a member that ends at 72, size 71 must leave
        // it 0 and size 72 must bring the 'x'.
        for (const uint32_t size : {last - 1, last}) {
            for (const bool shortSource : {false, true}) {
                // Fresh records for each round, as the one before has changed a size and perhaps
                // the target.
                const auto from = std::make_unique<T>(*filled), to = std::make_unique<T>(*empty);
                T* const older = shortSource ? from.get() : to.get();
                older->dwSize = size;
                // Rounded up to the 8 bytes AddressSanitizer keeps track of as one: with size 71
                // the poison starts at 72.
                char* const behind = reinterpret_cast<char*>(older) + (size + 7) / 8 * 8;
                char* const rest = reinterpret_cast<char*>(older) + sizeof(T);
                if (behind < rest) ASAN_POISON_MEMORY_REGION(behind, rest - behind);
                copy(from.get(), to.get());
                if (behind < rest) ASAN_UNPOISON_MEMORY_REGION(behind, rest - behind);
                EXPECT_EQ(reinterpret_cast<const char*>(to.get())[at], size == last ? 'x' : 0)
                    << "the member at " << member.offset << " with size " << size;
            }
        }
    }
}
