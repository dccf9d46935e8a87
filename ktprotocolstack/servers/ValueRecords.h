// Copies between versions of records that hold a few 32-bit values behind their dwSize, whatever they mean.
#pragma once

#include <cstddef>

namespace kt::servers {

// The destination must be complete: only the source's dwSize is used. False without a record.
bool CopySingleValueRecord(const void* source, void* destination);
bool CopyTripleValueRecord(const void* source, void* destination);

void CopyValueRecord(const void* source, void* destination, size_t values);  // uses both dwSize

}  // namespace kt::servers
