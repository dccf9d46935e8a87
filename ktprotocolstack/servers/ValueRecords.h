// Copies between versions of records that hold a few 32-bit values behind their dwSize, whatever they mean.
#pragma once

#include <cstddef>

namespace kt::servers {

// Into a complete record: only the source's size counts. False without a record.
bool CopySingleValueRecord(const void* source, void* destination);
bool CopyTripleValueRecord(const void* source, void* destination);

void CopyValueRecord(const void* source, void* destination, size_t values);  // here both sizes do

}  // namespace kt::servers
