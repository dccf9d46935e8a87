// What the codecs of joined texts (fields separated by "&&", "::" or ":") share.
#pragma once

#include <algorithm>
#include <cstdlib>
#include <cstring>
#include <string>
#include <string_view>
#include <vector>

#include "Utils/Text.h"

namespace Qorlix::Utils {

// Always one piece more than there are separators.
inline std::vector<std::string_view> SplitText(std::string_view text, std::string_view separator)
{
    std::vector<std::string_view> pieces;
    for (size_t end; (end = text.find(separator)) != text.npos; text.remove_prefix(end + separator.size())) {
        pieces.push_back(text.substr(0, end));
    }
    pieces.push_back(text);
    return pieces;
}

// A field need not have a terminator.
template <size_t N>
std::string_view FieldText(const char (&field)[N])
{
    return {field, strnlen(field, N)};
}

template <size_t N>
void StoreText(std::string_view text, char (&field)[N])
{
    CopyTextToBuffer(std::string(text).c_str(), field, int(N));
}

// Whether the short field of two holds no more than its room took of the long one, as after reading.
template <size_t N, size_t M>
bool IsCut(const char (&text)[N], const char (&longText)[M])
{
    static_assert(N < M);
    if (strnlen(longText, M) < N) return false;
    char cut[N] = {};
    memcpy(cut, longText, N - 1);
    TrimIncompleteUtf8Tail(cut, N - 1);
    return strncmp(text, cut, N) == 0;
}

// All or nothing, without a terminator: 0, or -1 when the text is longer than the room.
inline int DeliverText(const std::string& text, char* out, int room, int* outLen)
{
    if (room < 0 || text.size() > size_t(room)) return -1;
    memcpy(out, text.data(), text.size());
    *outLen = int(text.size());
    return 0;
}

}  // namespace Qorlix::Utils
