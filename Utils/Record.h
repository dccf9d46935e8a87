// Making records: zeroed, with their size in the first member where they have one.
#pragma once

#include <memory>

namespace Qorlix::Utils {

struct None  // where a request sends or reads nothing
{
};

// Overloaded for records that hold records with a size of their own; they stand beside the record's field list.
template <class T>
void InitRecord(T& record)
{
    if constexpr (requires { record.dwSize; }) record.dwSize = sizeof(T);
}

// On the heap: many records are far too large for a stack.
template <class T>
std::unique_ptr<T> MakeRecord()
{
    auto record = std::make_unique<T>();
    InitRecord(*record);
    return record;
}

}  // namespace Qorlix::Utils
