// Records that grow: each begins with dwSize, its size as the side that made it knows it, and later versions only add
// members at the end. Each function copies what both sides know, but not dwSize.
#pragma once

#include <bit>
#include <concepts>
#include <cstddef>
#include <cstdint>
#include <cstring>
#include <type_traits>
#include <vector>

#include "Json/Original.h"
#include "Utils/Members.h"

namespace Qorlix::Utils {

template <class T>
concept VersionedRecord = requires(T& record) {
    { (record.dwSize) } -> std::same_as<uint32_t&>;
};

template <VersionedRecord T>
bool CheckDwSize(const T* record)
{
    return record && record->dwSize >= sizeof(uint32_t);
}

// Copies every member that ends within both sizes, also those of nested records. One that a size cuts in two is left
// out: it must not become half a text or half an address. Of an array the complete elements are copied. A nested record
// with a dwSize ends there; if that is 0, it is complete, and the target's is set to the source's.
void CopyMembers(const void* from, uint32_t fromSize, void* to, uint32_t toSize, const RecordLayout& layout);

// For records that have only one version. dwSize 0: the whole record.
void CopyRecord(const void* from, void* to, const RecordLayout& layout);
template <VersionedRecord T>
void CopyRecord(const T* from, T* to)
{
    static_assert(offsetof(T, dwSize) == 0);
    CopyRecord(from, to, LayoutOf<T>::kValue);
}

// The same, but false when one of the records has no size.
bool ConvertRecord(const void* from, void* to, const RecordLayout& layout);
template <VersionedRecord T>
bool ParamConvert(const T* from, T* to)
{
    static_assert(offsetof(T, dwSize) == 0);
    return ConvertRecord(from, to, LayoutOf<T>::kValue);
}

// For a caller's buffer of records, which all have the caller's size.
int GetStructCount(const void* pStructBuff, uint32_t size);  // or a negative error code
bool CheckStructArray(const void* pStructBuff, int nCnt);    // whether their sizes are valid and equal

struct CopiedField
{
    using Function = void (*)();

    uint32_t offset;
    uint32_t size;
    uint32_t piece = 0;  // the size of each text or nested record; 0: plain data
    Function copy = nullptr;
    void (*call)(Function copy, const void* from, void* to) = nullptr;  // only nested records
    bool entries = false;
    void (*assign)(const void* from, void* to) = nullptr;  // only members that own memory
};

bool CopyFieldList(const void* from, void* to, const CopiedField* fields, size_t count);

// Refuses the members of another record; those of a base will do.
template <class T>
struct CopiedFieldOf : CopiedField
{
    template <class Member, class Owner>
    CopiedFieldOf(Member Owner::* member)
        : CopiedField{static_cast<uint32_t>(std::bit_cast<ptrdiff_t, Member T::*>(member)), sizeof(Member)}
    {
        using Piece = std::remove_all_extents_t<Member>;
        static_assert(!VersionedRecord<Piece>, "This member has a dwSize of its own: use Nested");
        if constexpr (!std::is_trivially_copyable_v<Piece>) assign = &AssignMember<Member>;
        if constexpr (std::is_array_v<Member> && std::is_same_v<Piece, char>) {
            piece = std::extent_v<Member, std::rank_v<Member> - 1>;
        }
    }
    template <class Base>
    CopiedFieldOf(const CopiedFieldOf<Base>& field) : CopiedField(field)
    {
        static_assert(std::is_base_of_v<Base, T>);
    }
    explicit CopiedFieldOf(const CopiedField& field) : CopiedField(field) {}
};

// A member that is a versioned record, or an array of them, with the function that copies one.
template <class T, class Member, class Record = std::remove_all_extents_t<Member>>
CopiedFieldOf<T> Nested(Member T::* member,
                        void (*copy)(const std::type_identity_t<Record>*, std::type_identity_t<Record>*))
{
    static_assert(VersionedRecord<Record>);
    return CopiedFieldOf<T>(CopiedField{static_cast<uint32_t>(std::bit_cast<ptrdiff_t>(member)), sizeof(Member),
                                        sizeof(Record), reinterpret_cast<CopiedField::Function>(copy),
                                        [](CopiedField::Function function, const void* from, void* to) {
                                            reinterpret_cast<void (*)(const Record*, Record*)>(function)(
                                                static_cast<const Record*>(from), static_cast<Record*>(to));
                                        }});
}

// The array at the end of a list: in each record the first entry's size is the distance between entries. It is copied
// only if both records hold all entries.
template <class T, class Record, size_t N>
CopiedFieldOf<T> Entries(Record (T::*member)[N],
                         void (*copy)(const std::type_identity_t<Record>*, std::type_identity_t<Record>*))
{
    CopiedFieldOf<T> field = Nested(member, copy);
    field.entries = true;
    return field;
}

// CopyFields(from, to, &T::szName, &T::nPort, Nested(&T::stuTime, CopyTime)): copies each member whose end both sizes
// reach; nothing when a record is null, or its size 0 or negative as an int. Copied texts always end with a 0; members
// that own memory are copied by value, the record's original always. False: nothing was copied, or there was no memory
// for all.
template <VersionedRecord T, class... Fields>
bool CopyFields(const T* from, T* to, Fields... fields)
{
    if constexpr (std::is_standard_layout_v<T>) static_assert(offsetof(T, dwSize) == 0);
    const auto copy = [&](auto... all) {
        const CopiedFieldOf<T> list[] = {all...};
        static_assert(sizeof *list == sizeof(CopiedField));
        return CopyFieldList(from, to, list, sizeof...(all));
    };
    if constexpr (Json::KeepsOriginal<T>)
        return copy(fields..., &T::original);
    else
        return copy(fields...);
}

// Into a caller's array, where the first element's dwSize is the distance between elements; none can be larger.
// copy(i, element) fills one. Returns how many had room; without a first dwSize nothing is filled.
template <class Copy>
int CopyToArray(size_t count, void* array, int room, Copy copy)
{
    if (!array || room <= 0) return 0;
    const int filled = count < size_t(room) ? int(count) : room;
    uint32_t step = 0;
    if (filled > 0) std::memcpy(&step, array, sizeof(step));
    if (step < sizeof(step)) return filled;
    char* element = static_cast<char*>(array);
    for (int i = 0; i < filled; ++i, element += step) {
        uint32_t size;
        std::memcpy(&size, element, sizeof(size));
        if (size > step) std::memcpy(element, &step, sizeof(step));
        copy(i, static_cast<void*>(element));
        std::memcpy(element, &size, sizeof(size));
    }
    return filled;
}

// CopyToArray(request.out.items, pOut->pItems, pOut->nMaxNum, CopyLogItemInfo)
template <VersionedRecord T>
int CopyToArray(const std::vector<T>& records, T* array, int room,
                void (*copy)(const std::type_identity_t<T>*, std::type_identity_t<T>*))
{
    return CopyToArray(records.size(), array, room,
                       [&](int i, void* element) { copy(&records[size_t(i)], static_cast<T*>(element)); });
}

}  // namespace Qorlix::Utils
