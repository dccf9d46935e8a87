// Checks all records that keep their original, that is, those that are read, changed and sent back:
// - what was not changed goes back as the device had it, also what the library does not know;
// - a member that was changed is sent, and nothing else differs; a list that was emptied is sent as [];
// - what is 0 or empty now is sent, too;
// - what was lent to the record and then taken back empties nothing;
// - a second answer that tells less leaves nothing of the first.
// list_kept.py finds the records in a domain's headers.
#pragma once

#include <gtest/gtest.h>

#include <memory>
#include <type_traits>
#include <vector>

#include "Utils/HeldRecord.h"
#include "ktprotocolstack/base/Request.h"

struct KeptRecordKind
{
    const char* name;
    const Qorlix::Utils::RecordKind& kind;
    void (*copy)(const void* from, void* to);  // null: it cannot be copied
    bool (*parse)(const Qorlix::Json::Value& value, void* record);
    void (*list)(Qorlix::Json::Io& io, void* record);  // without its original
    // Null for a record that has nothing of the application's.
    std::vector<std::shared_ptr<void>> (*lend)(void* record) = nullptr;
    void (*takeBack)(void* record) = nullptr;
};

void ExpectKept(const std::vector<KeptRecordKind>& records);

// Sets all pointers and numbers that a record has of the application's.
template <class T>
void SetCallers(T& record, void* block, int room)
{
    Qorlix::Json::ForEachCallers<T>([&](auto member) {
        auto& all = record.*member;
        using Member = std::remove_all_extents_t<std::remove_reference_t<decltype(all)>>;
        for (size_t i = 0; i < sizeof all / sizeof(Member); ++i) {
            Member& one = reinterpret_cast<Member*>(&all)[i];
            if constexpr (std::is_pointer_v<Member>) one = static_cast<Member>(block);
            if constexpr (std::is_integral_v<Member>) one = Member(room);
        }
    });
}

template <class T>
KeptRecordKind Kept(const char* name)
{
    KeptRecordKind row{name, Qorlix::Utils::kRecordKind<T>, nullptr,
                       [](const Qorlix::Json::Value& value, void* record) {
                           return Qorlix::Utils::ParseRecord(value, static_cast<T*>(record));
                       },
                       [](Qorlix::Json::Io& io, void* record) { Fields(io, *static_cast<T*>(record)); }};
    if constexpr (std::is_copy_assignable_v<T>)
        row.copy = [](const void* from, void* to) { *static_cast<T*>(to) = *static_cast<const T*>(from); };
    if constexpr (Qorlix::Json::NamesCallers<T>) {
        row.lend = [](void* any) {
            T& record = *static_cast<T*>(any);
            SetCallers(record, any, 8);
            const auto all = Qorlix::Json::LentTo(record);
            Qorlix::Json::Lender<T> lender(record, all);
            lender.LendAsThen(record);
            return std::move(lender.blocks);
        };
        row.takeBack = [](void* any) { SetCallers(*static_cast<T*>(any), nullptr, 8); };
    }
    return row;
}
