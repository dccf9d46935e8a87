// Making records, zeroed and with their size in the first member where they have one, and reading them whole.
#pragma once

#include <memory>
#include <type_traits>

#include "Json/Fields.h"

namespace Qorlix::Utils {

struct None  // where a request sends or reads nothing
{
};

// Records of the catalogue say `dwSize = sizeof(…)` themselves. Those of the C interface cannot: where they hold
// records with a size of their own, there is an overload beside their field list.
template <class T>
void InitRecord(T& record)
{
    if constexpr (requires { record.dwSize; }) record.dwSize = sizeof(T);
}

// A record that points to the caller's arrays says `static constexpr bool kCallers = true;`. Its members are kept when
// an answer is read into it; other records begin anew.
template <class T>
concept CallersRecord = T::kCallers;

// Those of the C interface are the caller's as well, with the sizes and buffers within them.
template <class T>
concept CRecord = std::is_trivially_default_constructible_v<T> && requires(T& record) { record.dwSize; };

template <class T>
void BeginAnew(const Json::Io& at, T& record)
{
    const bool adds = at.InPass() && at.InPass()->way == Json::Pass::Way::Adds;
    if constexpr (!CallersRecord<T> && !CRecord<T>) {
        if (at.reads && !at.Probing() && !adds) Json::Renew(record);
    }
}

// On the heap: many records are far too large for a stack.
template <class T>
std::unique_ptr<T> MakeRecord()
{
    auto record = std::make_unique<T>();
    InitRecord(*record);
    return record;
}

bool RunWithinAllowance(void (*work)(void*), void* context);

// Does the work for one packet, with one allowance of memory. False: it needed more, or there was no memory, which is
// logged. Inside the work of another call it throws instead, so that the whole packet is given up.
template <class Work>
bool WithinAllowance(Work work)
{
    return RunWithinAllowance([](void* context) { (*static_cast<Work*>(context))(); }, &work);
}

// Named readers and writers of records that are sent within other texts:
//     inline constexpr auto ParseImageInfo = &ParseRecord<ImageInfo>;
//     inline constexpr auto PackFeatureIdList = &PackRecord<FeatureIdList>;
// False without a record, when its list refuses, or without memory. They leave nothing of what the record had but its
// dwSize and what is the caller's.
using RecordList = bool (*)(Json::Io& at, void* record);
bool ParseByList(const Json::Value& value, void* record, RecordList list);
bool PackByList(const void* record, Json::Value& value, RecordList list);

template <class T>
bool RunOwnList(Json::Io& at, void* record)
{
    T& typed = *static_cast<T*>(record);
    BeginAnew(at, typed);
    if constexpr (requires { typed.dwSize, Fields(at, typed); })
        return Json::Verdict([&] { return Json::ConvertMembers(at, typed); });
    else
        return Json::Converts(at, typed);
}
template <class T>
bool ParseRecord(const Json::Value& value, T* record)
{
    return ParseByList(value, record, &RunOwnList<T>);
}
template <class T>
bool PackRecord(const T* record, Json::Value& value)
{
    return PackByList(record, value, &RunOwnList<T>);
}

// Variants: a reader that refuses a null value and leaves the record unchanged; one that also sets its dwSize; a writer
// that takes its arguments in the other order.
template <class T>
bool ParsePresentRecord(const Json::Value& value, T* record)
{
    return !value.isNull() && ParseRecord(value, record);
}
template <class T>
bool ParseFreshRecord(const Json::Value& value, T* record)
{
    if (!record) return false;
    std::destroy_at(record);
    InitRecord(*std::construct_at(record));
    return ParseRecord(value, record);
}
template <class T>
bool WriteRecord(Json::Value& value, const T* record)
{
    return PackRecord(record, value);
}

}  // namespace Qorlix::Utils
