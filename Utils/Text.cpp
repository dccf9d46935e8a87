#include "Utils/Text.h"

#include <net/if.h>
#include <strings.h>
#include <sys/ioctl.h>
#include <sys/socket.h>
#include <sys/time.h>
#include <unistd.h>

#include <algorithm>
#include <atomic>
#include <bit>
#include <charconv>
#include <cstdarg>
#include <cstdio>
#include <cstdlib>
#include <cstring>
#include <ctime>

#include "Json/PlainLocale.h"
#include "Utils/Thread.h"

namespace Qorlix::Utils {
namespace {

constexpr const char* kStreamTypes[] = {"",         "Main",   "Extra1", "Extra2",  "Extra3",
                                        "Snapshot", "Object", "Auto",   "Preview", "None"};
constexpr const char* kKnownMacPrefixes[] = {"00:1f:55", "00:40:84"};
constexpr char kModuleName[] = "ktqorlix.dll";
constexpr char kWhiteSpace[] = " \t\r\n";

const char* OrEmpty(const char* text)
{
    return text ? text : "";
}

template <class Number>
Number NextInCycle(std::atomic<Number>& counter, Number last)
{
    Number now = counter, next;
    do {
        next = now >= last ? 1 : now + 1;
    } while (!counter.compare_exchange_weak(now, next));
    return next;
}

void AppendHex(const unsigned char* data, size_t len, bool upper, std::string& out)
{
    out.reserve(out.size() + 2 * len);
    for (size_t i = 0; i < len; ++i) {
        out += NibbleToHexChar(data[i] >> 4, upper);
        out += NibbleToHexChar(data[i] & 15, upper);
    }
}

void PutBytes(unsigned int value, unsigned char* out, int count, int littleEndian)
{
    for (int i = 0; i < count; ++i) out[littleEndian ? i : count - 1 - i] = static_cast<unsigned char>(value >> 8 * i);
}

unsigned int GetBytes(const unsigned char* in, int count, int littleEndian)
{
    unsigned int value = 0;
    for (int i = 0; i < count; ++i) value |= unsigned{in[littleEndian ? i : count - 1 - i]} << 8 * i;
    return value;
}

}  // namespace

int CompareStringNoCase(const char* a, const char* b)
{
    const Json::PlainLocale plain;
    return strcasecmp(OrEmpty(a), OrEmpty(b));
}

int CompareStringNoCaseN(const char* a, const char* b, int n)
{
    const Json::PlainLocale plain;
    return strncasecmp(OrEmpty(a), OrEmpty(b), n);
}

char* ToUpperText(char* text)
{
    for (char* p = text; *p; ++p) {
        if (*p >= 'a' && *p <= 'z') *p -= 'a' - 'A';
    }
    return text;
}

char* ToLowerText(char* text)
{
    for (char* p = text; *p; ++p) {
        if (*p >= 'A' && *p <= 'Z') *p += 'a' - 'A';
    }
    return text;
}

const char* ReverseText(char* text)
{
    if (!text) return "";
    std::reverse(text, text + strlen(text));
    return text;
}

int FormatToBuffer(char* buffer, size_t size, const char* format, ...)
{
    va_list args;
    va_start(args, format);
    const int length = vsnprintf(buffer, size, format, args);
    va_end(args);
    return length;
}

void IntToText(int value, char* out, int base)
{
    char digits[40];
    const char* end = std::to_chars(digits, digits + sizeof digits, value, base).ptr;
    *std::copy<const char*>(digits, end, out) = 0;
}

char* DuplicateText(const char* text)
{
    return strdup(text);
}

std::string FormatDebugLine(const char* format, ...)
{
    timeval now{};
    gettimeofday(&now, nullptr);
    tm local{};
    localtime_r(&now.tv_sec, &local);
    char prefix[63];
    FormatToBuffer(prefix, sizeof prefix, "%04d-%02d-%02d %02d:%02d:%02d.%03d(%lu) ", local.tm_year + 1900,
                   local.tm_mon + 1, local.tm_mday, local.tm_hour, local.tm_min, local.tm_sec,
                   static_cast<int>(now.tv_usec / 1000), KTTools::CurrentThreadId());
    char message[1024];
    va_list args;
    va_start(args, format);
    vsnprintf(message, sizeof message, format, args);
    va_end(args);
    return std::string(prefix) + message;
}

int NextKeyRequestId()
{
    static std::atomic<int> counter{0};
    return NextInCycle(counter, 0x7ffff0);
}

unsigned int NextUniqueId()
{
    static std::atomic<unsigned int> counter{0};
    return NextInCycle(counter, 0xfffffffeu);
}

void CopyTextToBuffer(const char* src, char* dst, int dstLen)
{
    if (!src || !dst || dstLen <= 0) return;
    const size_t n = strnlen(src, dstLen - 1);
    memcpy(dst, src, n);
    memset(dst + n, 0, dstLen - n);
    if (n && src[n]) TrimIncompleteUtf8Tail(dst, static_cast<int>(n));
}

void CopyBytesBounded(const void* src, int srcLen, void* dst, int dstLen)
{
    memcpy(dst, src, std::min(srcLen, dstLen));
}

int CopyTextBounded(const char* src, int srcLen, char* dst, int dstLen)
{
    if (!src || !dst || srcLen <= 0 || dstLen <= 0) return 0;
    const int n = std::min(srcLen, dstLen - 1);
    const size_t used = strnlen(src, n);
    memcpy(dst, src, used);
    memset(dst + used, 0, n - used);
    if (n && used == static_cast<size_t>(n) && n < srcLen && src[n]) TrimIncompleteUtf8Tail(dst, n);
    return n;
}

int CopyBytesLimited(const char* src, int srcLen, char* dst, int dstLen)
{
    if (!src || !dst || srcLen <= 0 || dstLen <= 0) return 0;
    const int n = std::min(srcLen, dstLen - 1);
    memcpy(dst, src, n);
    return n;
}

void CopyStringToBuffer(const std::string& s, char* dst, int dstLen)
{
    CopyTextBounded(s.c_str(), static_cast<int>(std::min<size_t>(s.size(), dstLen)), dst, dstLen);
}

char* CopyBytesTo(char* dst, const void* src, size_t len)
{
    for (size_t i = 0; i < len; ++i) dst[i] = static_cast<const char*>(src)[i];
    return dst;
}

std::string ConvertFromDeviceText(const std::string& text)
{
    return text;
}

std::string ConvertToDeviceText(const std::string& text)
{
    return text;
}

int CutAtSeparator(const char* src, char* token, char* rest, const char* sep, size_t maxLen, int tokenSize)
{
    if (!src || !*src || !token || !rest) return -1000;
    if (rest != src) {
        const size_t n = maxLen ? strnlen(src, maxLen) : strlen(src);
        memcpy(rest, src, n);
        rest[n] = 0;
    }
    const char* found = strstr(rest, sep);
    if (!found) {
        CopyTextToBuffer(src, token, tokenSize);
        *rest = 0;
        return 0;
    }
    if (tokenSize > 0) {
        const size_t n = std::min<size_t>(found - rest, tokenSize - 1);
        memcpy(token, rest, n);
        token[n] = 0;
    }
    found += strlen(sep);
    memmove(rest, found, strlen(found) + 1);
    return 0;
}

size_t TrimWhiteSpace(char* text, size_t n)
{
    if (!text || !*text) return 0;
    n = n ? strnlen(text, n) : strlen(text);
    const size_t leading = std::min(strspn(text, kWhiteSpace), n);
    size_t left = n - leading;
    memmove(text, text + leading, left);
    text[left] = 0;
    while (left && strchr(kWhiteSpace, text[left - 1])) text[--left] = 0;
    return n - left;
}

bool StartsWithText(const char* text, const char* prefix, bool caseSensitive)
{
    if (!text || !prefix || !*text || !*prefix) return false;
    const size_t n = strlen(prefix);
    return (caseSensitive ? strncmp(text, prefix, n) : strncasecmp(text, prefix, n)) == 0;
}

const char* ExtractBetween(const char* text, const char* start, const char* end, char* dst, int dstLen)
{
    if (!text || !start || !end || !dst) return nullptr;
    const char* begin = strstr(text, start);
    if (!begin) return nullptr;
    begin += strlen(start);
    const char* stop = strstr(begin, end);
    if (!stop || dstLen <= 0) return nullptr;
    memset(dst, 0, dstLen);
    if (stop - begin >= dstLen) return nullptr;
    memcpy(dst, begin, stop - begin);
    return begin;
}

const char* FindLastSubstring(const char* text, const char* pattern)
{
    if (!text || !pattern || !*text || !*pattern) return nullptr;
    const char* last = nullptr;
    for (const char* p = text; (p = strstr(p, pattern)); p += strlen(pattern)) last = p;
    return last;
}

int FindModuleName(const char* path)
{
    if (!path || strlen(path) < sizeof kModuleName) return -1;
    const char* found = strstr(path, kModuleName);
    return found ? static_cast<int>(found - path) : -1;
}

bool IsSuccessText(const char* text)
{
    return CompareStringNoCase(text, "Successed") == 0;
}

bool IsKnownMacPrefix(const char* mac, char mark)
{
    return mark == '_' || std::any_of(std::begin(kKnownMacPrefixes), std::end(kKnownMacPrefixes),
                                      [&](const char* prefix) { return StartsWithText(mac, prefix, false); });
}

int GetStreamTypeIndex(const char* name)
{
    for (size_t i = 0; i < std::size(kStreamTypes); ++i) {
        if (CompareStringNoCase(name, kStreamTypes[i]) == 0) return static_cast<int>(i);
    }
    return 0;
}

std::string GetStreamTypeName(unsigned int type)
{
    return type < std::size(kStreamTypes) ? kStreamTypes[type] : "";
}

int HexDigitValue(char c)
{
    if (c >= '0' && c <= '9') return c - '0';
    if (c >= 'a' && c <= 'f') return c - 'a' + 10;
    if (c >= 'A' && c <= 'F') return c - 'A' + 10;
    return -1;
}

char NibbleToHexChar(unsigned char value, bool upper)
{
    if (value > 15) return 0;
    return (upper ? "0123456789ABCDEF" : "0123456789abcdef")[value];
}

bool BytesToHexString(const unsigned char* data, size_t len, bool upper, std::string& out)
{
    if (!data || !len) {
        LOG_WARN("param invalid, from:%p, len:%d", static_cast<const void*>(data), static_cast<int>(len));
        return false;
    }
    out.clear();
    AppendHex(data, len, upper, out);
    return true;
}

void AppendHexLower(const char* data, int len, std::string& out)
{
    if (data && len > 0) AppendHex(reinterpret_cast<const unsigned char*>(data), len, false, out);
}

char* FormatIPv4Text(unsigned int address, char* out, int outSize)
{
    FormatToBuffer(out, outSize, "%u.%u.%u.%u", address & 255, address >> 8 & 255, address >> 16 & 255, address >> 24);
    return out;
}

unsigned int ParseIPv4Text(const char* text)
{
    unsigned int address = atoi(text) & 255;
    int shift = 0;
    while ((text = strchr(text, '.'))) {
        shift = (shift + 8) % 32;
        address |= (unsigned(atoi(++text)) & 255) << shift;
    }
    return address;
}

bool ParseIPv6Text(const char* text, unsigned char* address, unsigned char* mask)
{
    if (!text || !address) return false;
    memset(address, 0, 16);
    const char* end = strchr(text, '/');
    if (end && mask) {
        memset(mask, 0, 16);
        const int prefix = atoi(end + 1);
        if (prefix < 0 || prefix > 128) return false;
        memset(mask, 0xff, prefix / 8);
        if (prefix % 8) mask[prefix / 8] = static_cast<unsigned char>(0xff00 >> prefix % 8);
    }
    if (!end) end = text + strlen(text);

    int count = 0, gap = -1;  // gap: the number of bytes before the "::"
    for (const char* p = text; p < end; ++p) {
        unsigned int group = 0;
        int digits = 0;
        for (; p < end && *p != ':'; ++p, ++digits) {
            const int digit = HexDigitValue(*p);
            if (digit < 0 || digits == 4) return false;
            group = group << 4 | digit;
        }
        if (digits) {
            if (count == 16) return false;
            PutUInt16(static_cast<unsigned short>(group), address + count, 0);
            count += 2;
        }
        if (p + 1 < end && p[1] == ':') {
            if (gap >= 0) return false;
            gap = count;
            ++p;
        }
    }
    if (gap < 0) return count == 16;
    const int tail = count - gap;
    memmove(address + 16 - tail, address + gap, tail);
    memset(address + gap, 0, 16 - count);
    return true;
}

bool FormatIPv6Text(const unsigned char* address, const unsigned char* mask, char* out, int outLen)
{
    if (!out || outLen <= 0) return false;
    memset(out, 0, outLen);
    std::string text;
    for (int i = 0; i < 16; i += 2) {
        if (i) text += ':';
        AppendHex(address + i, 2, false, text);
    }
    if (const size_t run = text.find("0000:"); run != std::string::npos) {
        size_t end = run;
        while (text.compare(end, 5, "0000:") == 0) end += 5;
        if (text.compare(end, 5, "0000") == 0) end += 4;
        text.replace(run, end - run, run ? ":" : "::");
    }
    if (mask) {
        const unsigned char* partial = std::find_if(mask, mask + 16, [](unsigned char byte) { return byte != 0xff; });
        const int bits = partial == mask + 16 ? 0 : std::countl_one(*partial);
        text += '/' + std::to_string(8 * (partial - mask) + bits);
    }
    if (text.size() >= static_cast<size_t>(outLen)) return false;
    memcpy(out, text.data(), text.size());
    return true;
}

int GetEth0MacAddress(unsigned char* mac)
{
    const int fd = socket(AF_INET, SOCK_DGRAM | SOCK_CLOEXEC, 0);
    if (fd < 0) return -1;
    ifreq request{};
    strcpy(request.ifr_name, "eth0");
    const int result = ioctl(fd, SIOCGIFHWADDR, &request);
    close(fd);
    if (result < 0) return -1;
    memcpy(mac, request.ifr_hwaddr.sa_data, 6);
    return 0;
}

bool IsLittleEndianHost()
{
    return std::endian::native == std::endian::little;
}

void PutUInt32(unsigned int value, unsigned char* out, int littleEndian)
{
    PutBytes(value, out, 4, littleEndian);
}

unsigned int GetUInt32(const unsigned char* in, int littleEndian)
{
    return GetBytes(in, 4, littleEndian);
}

void PutUInt16(unsigned short value, unsigned char* out, int littleEndian)
{
    PutBytes(value, out, 2, littleEndian);
}

unsigned short GetUInt16(const unsigned char* in, int littleEndian)
{
    return static_cast<unsigned short>(GetBytes(in, 2, littleEndian));
}

}  // namespace Qorlix::Utils
