/*
 * Scans back from the end of a text for a UTF-8 lead byte and zeroes its sequence if bytes are
 * missing.
 */
#include "Json/Utf8.h"

#include <algorithm>
#include <bit>
#include <cstring>

namespace Qorlix::Json {

int TrimIncompleteUtf8Tail(char* text, int len)
{
    if (!text || len < 0) return -1;
    if (strnlen(text, len) < static_cast<size_t>(len)) return 0;
    const size_t n = len ? len : strlen(text);
    for (size_t i = 0; i < std::min<size_t>(n, 8); ++i) {
        const auto lead = static_cast<unsigned char>(text[n - 1 - i]);
        if (lead < 0xc0) continue;
        const size_t announced = lead == 0xff ? 8 : std::countl_one(lead) - 1;
        // After a tail of E2 82, announced is 2 and i is 1, so both bytes are zeroed.
        if (i < announced) memset(text + n - 1 - i, 0, i + 1);
        return static_cast<int>(i);
    }
    return 8;
}

}  // namespace Qorlix::Json
