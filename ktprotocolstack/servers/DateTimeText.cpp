#include "ktprotocolstack/servers/DateTimeText.h"

#include <cstdio>
#include <cstring>

namespace kt::servers {

bool ParseDateTimeText(DateTime* out, const char* text)
{
    return out && text && GetJsonTime(Value(text), *out);
}

std::string FormatDateTimeText(const DateTime& time)
{
    char text[128];
    snprintf(text, sizeof text, "%.4d-%.2d-%.2d %.2d:%.2d:%.2d", time.nYear, time.nMonth, time.nDay, time.nHour,
             time.nMinute, time.nSecond);
    return text;
}

void SetJsonFixedText(Value& out, const char* data, int length)
{
    if (data && length >= 0) WithinAllowance([&] { out = std::string(data, strnlen(data, size_t(length))); });
}

void AllocTextBuffer(TextBuffer* buffer, int size)
{
    if (!buffer) return;
    buffer->szText.Release();
    buffer->nLength = 0;
    if (size <= 0 || !WithinAllowance([&] { buffer->szText.Make(size_t(size)); })) return;
    buffer->dwSize = sizeof *buffer;
    buffer->nLength = uint32_t(size);
}

}  // namespace kt::servers
