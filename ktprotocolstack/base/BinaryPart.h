// Some answers have binary data after their text, and one more byte at the end.
#pragma once

#include <cstdint>
#include <vector>

namespace kt {

using ByteList = std::vector<uint8_t>;

// False: no such number of bytes was received.
inline bool TakeBinaryPart(const char* buf, int len, int64_t size, ByteList* out)
{
    out->clear();
    if (size < 0 || size >= len) return false;
    const char* const end = buf + len - 1;
    out->assign(end - size, end);
    return true;
}

}  // namespace kt
