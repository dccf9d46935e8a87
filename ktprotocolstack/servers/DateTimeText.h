// Times and texts of fixed or of allocated fields, one at a time.
#pragma once

#include <string>

#include "ktprotocolstack/base/Time.h"

namespace kt::servers {

// 2021-03-05 07:08:09. False: incomplete or wrong; the numbers before the fault are stored.
bool ParseDateTimeText(DateTime* out, const char* text);
std::string FormatDateTimeText(const DateTime& time);

void SetJsonFixedText(Value& out, const char* data, int length);  // the field need not have a terminator

struct TextBuffer
{
    uint32_t dwSize;  // 0 until it is allocated
    Owned<char> szText;
    uint32_t nLength;  // with the terminator
};
static_assert(sizeof(TextBuffer) == 24);
void AllocTextBuffer(TextBuffer* buffer, int size);  // zeroed; without memory it has no text and no length

}  // namespace kt::servers
