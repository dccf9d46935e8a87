#include "Utils/StrParser.h"

#include <algorithm>
#include <cassert>
#include <charconv>
#include <cstdio>
#include <cstring>
#include <string_view>
#include <type_traits>

#include "Utils/Text.h"

namespace Qorlix::Utils {
namespace {

bool IsDigit(char c)
{
    return c >= '0' && c <= '9';
}

bool IsSpace(char c)
{
    return c == ' ' || (c >= '\t' && c <= '\r');
}

bool IsAddressChar(char c)
{
    return HexDigitValue(c) >= 0 || c == ':' || c == '.' || c == '%';
}

char Upper(char c)
{
    return c >= 'a' && c <= 'z' ? static_cast<char>(c - 'a' + 'A') : c;
}

}  // namespace

void CStrParser::Attach(const char* text)
{
    assert(text);
    Attach(text, static_cast<unsigned int>(strlen(text)));
}

void CStrParser::Attach(const char* text, unsigned int length)
{
    assert(text);
    m_text.assign(text, length);
    Reset();
}

int CStrParser::SetPos(int pos)
{
    return m_pos = std::max(0, std::min(pos, GetLength() - 1));
}

void CStrParser::Reset()
{
    m_pos = m_status = 0;
}

int CStrParser::GetCurChar() const
{
    return static_cast<unsigned char>(*Rest());
}

int CStrParser::GetPrevChar() const
{
    return m_pos ? static_cast<unsigned char>(m_text[m_pos - 1]) : 0;
}

int CStrParser::CountLines() const
{
    return static_cast<int>(std::count(m_text.begin(), m_text.end(), '\n'));
}

int CStrParser::GetLineEnd() const
{
    const size_t end = m_text.find('\n', m_pos);
    return end == std::string::npos ? GetLength() - 1 : static_cast<int>(end);
}

int CStrParser::Found(const char* match)
{
    if (!match) return -1;
    return m_pos = static_cast<int>(match - m_text.data());
}

int CStrParser::FindString(const char* s, int from, int to)
{
    return Found(SearchText(m_text.data() + from, to - from, s, static_cast<int>(strlen(s))));
}

int CStrParser::FindStringNoCase(const char* s, int from, int to)
{
    return Found(SearchNoCase(m_text.data() + from, to - from, s, static_cast<int>(strlen(s))));
}

int CStrParser::CompareAtPos(const char* s) const
{
    const size_t n = strlen(s);
    return static_cast<size_t>(Left()) < n ? -1 : strncmp(Rest(), s, n);
}

int CStrParser::CompareAtPosNoCase(const char* s) const
{
    const int n = static_cast<int>(strlen(s));
    return Left() < n ? -1 : CompareStringNoCaseN(Rest(), s, n);
}

void CStrParser::Copy(int from, int n, char* dst, int dstLen) const
{
    if (!dst || dstLen <= 0) return;
    const size_t copied = strnlen(m_text.c_str() + from, std::min(n, dstLen - 1));
    memcpy(dst, m_text.c_str() + from, copied);
    dst[copied] = 0;
}

// The number of bytes from there on that match.
template <class Matches>
int CStrParser::Run(int from, Matches matches) const
{
    return static_cast<int>(std::find_if_not(m_text.begin() + from, m_text.end(), matches) - m_text.begin()) - from;
}

int CStrParser::ConsumeChar(char c)
{
    return Left() > 0 && *Rest() == c ? ++m_pos : -1;
}

int CStrParser::ConsumeToken(char* dst, int dstLen)
{
    return ConsumeBytes(Run(m_pos, IsTokenChar), dst, dstLen);
}

int CStrParser::ConsumeBytes(int n, char* dst, int dstLen)
{
    n = std::clamp(n, 0, Left());
    Copy(m_pos, n, dst, dstLen);
    m_pos += n;
    return n;
}

int CStrParser::ConsumeUntilAny(const char* delims, char* dst, int dstLen)
{
    const int start = m_pos;
    const int n = Run(start, [&](char c) { return std::string_view(delims).find(c) == std::string_view::npos; });
    m_pos = std::min(start + n + 1, GetLength());
    if (n > 0) Copy(start, n, dst, dstLen);
    return n;
}

int CStrParser::ConsumeHost(char* buf, int bufLen)
{
    if (!buf || bufLen <= 6 || Left() <= 0) return -1;
    memset(buf, 0, bufLen);
    int a, b, c, d;
    if (sscanf(Rest(), "%d.%d.%d.%d", &a, &b, &c, &d) == 4) {
        FormatToBuffer(buf, bufLen, "%d.%d.%d.%d", a, b, c, d);
        m_pos += Run(m_pos, [](char digit) { return IsDigit(digit) || digit == '.'; });
    } else if (*Rest() == '[') {
        const int n = Run(m_pos + 1, IsAddressChar);
        if (Rest()[n + 1] != ']') return -1;
        Copy(m_pos + 1, n, buf, bufLen);
        m_pos += n + 2;
    } else {
        int n = Run(m_pos, IsAddressChar);
        if (!memchr(Rest(), ':', n)) n = Run(m_pos, [](char name) { return IsTokenChar(name) && name != ':'; });
        ConsumeBytes(n, buf, bufLen);
    }
    return *buf ? static_cast<int>(strlen(buf)) : -1;
}

// Where the number at the cursor ends; a trailing point is no part of it. -1: no number.
int CStrParser::FindNumberEnd() const
{
    const int first = m_pos + (*Rest() == '-');
    const int digits = Run(first, IsDigit);
    if (digits == 0) return -1;
    const int end = first + digits;
    const int fraction = m_text[end] == '.' ? Run(end + 1, IsDigit) : 0;
    return fraction ? end + 1 + fraction : end;
}

template <class Number>
Number CStrParser::ConsumeNumber(Number otherwise)
{
    m_status = -1;
    const int end = FindNumberEnd();
    if (end < 0) return otherwise;
    // A negative text is a valid unsigned number: it wraps.
    const bool wraps = std::is_unsigned_v<Number> && *Rest() == '-';
    Number number{};
    if (std::from_chars(Rest() + wraps, m_text.data() + end, number).ec != std::errc()) return otherwise;
    m_status = 0;
    m_pos = end;
    return wraps ? Number{} - number : number;
}

int CStrParser::ConsumeInt()
{
    return ConsumeNumber(-1);
}

unsigned int CStrParser::ConsumeUInt()
{
    return ConsumeNumber(0u);
}

double CStrParser::ConsumeDouble()
{
    return ConsumeNumber(-1.0);
}

unsigned int CStrParser::ConsumeHex()
{
    m_status = Left() > 0 ? 0 : -1;
    unsigned int value = 0;
    for (int digit; (digit = HexDigitValue(*Rest())) >= 0; ++m_pos) value = value << 4 | digit;
    return value;
}

template <class Matches>
int CStrParser::SkipTo(Matches matches)
{
    const int n = Run(m_pos, [&](char c) { return !matches(c); });
    if (n == Left()) return -1;
    m_pos += n;
    return n;
}

int CStrParser::SkipToDigit()
{
    return SkipTo(IsDigit);
}

int CStrParser::SkipToHexDigit()
{
    return SkipTo([](char c) { return HexDigitValue(c) >= 0; });
}

int CStrParser::SkipToChar(char c)
{
    return SkipTo([c](char at) { return at == c; });
}

int CStrParser::SkipToCharInLine(char c)
{
    const int start = m_pos;
    const int n = SkipTo([c](char at) { return at == c || at == '\n'; });
    if (n < 0 || *Rest() == c) return n;
    m_pos = start;
    return -1;
}

int CStrParser::SkipToClass(const int* table)
{
    return table ? SkipTo([table](char c) { return table[static_cast<unsigned char>(c)] != 0; }) : -1;
}

int CStrParser::SkipToClassInLine(const int* table)
{
    return table ? SkipTo([table](char c) { return c == '\n' || table[static_cast<unsigned char>(c)] != 0; }) : -1;
}

int CStrParser::SkipSpaces()
{
    const int n = Run(m_pos, IsSpace);
    m_pos += n;
    return n;
}

int CStrParser::SkipSpacesInLine()
{
    const int n = std::min(Run(m_pos, [](char c) { return IsSpace(c) && c != '\r' && c != '\n'; }),
                           std::max(0, GetLineEnd() - m_pos));
    m_pos += n;
    return n;
}

int CStrParser::SkipLine()
{
    const int n = SkipToChar('\n');
    if (n < 0) return -1;
    if (Left() == 1) return m_pos;
    ++m_pos;
    return n + 1;
}

int CStrParser::SkipPastChar(char c)
{
    const int n = SkipToChar(c);
    if (n < 0 || Left() == 1) return n;
    ++m_pos;
    return n + 1;
}

bool IsTokenChar(char c)
{
    return c > 32 && c < 127;
}

bool CharEqualNoCase(char a, char b)
{
    return Upper(a) == Upper(b);
}

const char* SearchText(const char* data, int dataLen, const char* s, int sLen)
{
    if (!data || !s || dataLen <= 0 || sLen <= 0) return nullptr;
    return static_cast<const char*>(memmem(data, dataLen, s, sLen));
}

const char* SearchNoCase(const char* data, int dataLen, const char* s, int sLen)
{
    if (!data || !s || dataLen <= 0 || sLen <= 0) return nullptr;
    const char* end = data + dataLen;
    const char* found = std::search(data, end, s, s + sLen, CharEqualNoCase);
    return found == end ? nullptr : found;
}

}  // namespace Qorlix::Utils
