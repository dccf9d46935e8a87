// Some packets have binary data behind their text: Deserialize gets both, in one piece, as QX_TransmitInfo gives them.
#pragma once

#include <cstdint>
#include <string_view>
#include <vector>

namespace kt {

using ByteList = std::vector<uint8_t>;

// The `size` bytes behind the text; a zero that ends the packet may be counted in `len`. False: there are not so many.
bool FindBinaryPart(const char* buf, int len, int64_t size, std::string_view* out);
bool TakeBinaryPart(const char* buf, int len, int64_t size, ByteList* out);

}  // namespace kt
