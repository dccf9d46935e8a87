#include "frontend/Message.h"

#include <algorithm>
#include <cstring>
#include <new>
#include <utility>

#include "Json/Reader.h"

namespace QX_QORLIX {

static constexpr uint32_t kLargestBody = 51199 - sizeof(KTIPHeader);
static constexpr int kLegacyBlock = 32;
static constexpr size_t kReserve = 64 * 1024;
// Read into a document, a text takes up to thirty times its size.
static constexpr uint32_t kLongestText = 32 << 20;

const KTIPHeader* HeaderOf(const char* packet, int length, KTIPHeader* header)
{
    if (length < int(sizeof(*header))) return nullptr;
    std::memcpy(header, packet, sizeof(*header));
    const bool good = std::memcmp(header->szMagic, "KTIP", 4) == 0 && header->nHeaderLength >= sizeof(*header) &&
                      header->nHeaderLength <= uint32_t(length);
    return good ? header : nullptr;
}

int CutPacket(const char* data, int length)
{
    KTIPHeader header;
    if (length < int(sizeof(header))) return 0;
    std::memcpy(&header, data, sizeof(header));
    if (static_cast<unsigned char>(*data) == 0xB0 && std::memcmp(header.szMagic, "KTIP", 4) != 0) return kLegacyBlock;
    if (header.nBodyLength > kLargestBody) return -1;
    const int size = int(sizeof(header) + header.nBodyLength);
    return size <= length ? size : 0;
}

namespace {

// Walks through a JSON text without building its values. Whoever gets the text finds the faults inside them.
class Skimmer
{
public:
    explicit Skimmer(std::string_view text) : m_text(text) {}

    bool IsObject() { return Peek() == '{'; }

    // `member(name)` reads the value and says whether to go on. True: the object's end was reached.
    template <class Function>
    bool ReadObject(Function&& member)
    {
        if (!Take('{')) return false;
        if (Take('}')) return true;
        do {
            std::string_view name;
            if (Peek() != '"' || !ReadValue(name) || !Take(':') || !member(name.substr(1, name.size() - 2)))
                return false;
        } while (Take(','));
        return Take('}');
    }

    // Its text. False: the text ends inside it.
    bool ReadValue(std::string_view& value)
    {
        Peek();
        const size_t start = m_at;
        int depth = 0;
        do {
            const char c = Peek();
            if (c == '"') {
                for (++m_at; m_at < m_text.size() && m_text[m_at] != '"';) m_at += m_text[m_at] == '\\' ? 2 : 1;
                ++m_at;
            } else if (depth == 0 && c != '{' && c != '[') {
                m_at = m_text.find_first_of(",} \t\r\n/", m_at);
            } else {
                depth += (c == '{' || c == '[') - (c == '}' || c == ']');
                ++m_at;
            }
            if (m_at >= m_text.size()) return false;
        } while (depth > 0);
        value = m_text.substr(start, m_at - start);
        return !value.empty();
    }

private:
    // What comes behind blanks and comments.
    char Peek()
    {
        while (m_at < m_text.size()) {
            const char c = m_text[m_at];
            if (c == ' ' || c == '\t' || c == '\r' || c == '\n')
                ++m_at;
            else if (c == '/' && m_text.substr(m_at, 2) == "//")
                m_at = std::min(m_text.find_first_of("\r\n", m_at), m_text.size());
            else if (c == '/' && m_text.substr(m_at, 2) == "/*")
                m_at = std::min(m_text.find("*/", m_at + 2), m_text.size() - 2) + 2;
            else
                return c;
        }
        return 0;
    }
    bool Take(char wanted)
    {
        if (Peek() != wanted) return false;
        ++m_at;
        return true;
    }

    const std::string_view m_text;
    size_t m_at = 0;
};

uint32_t ToNumber(std::string_view text)
{
    Value number;
    const bool plain = text[0] != '{' && text[0] != '[' && text[0] != '"';
    return plain && Reader().parse(text.data(), text.data() + text.size(), number) ? number.asUInt() : 0;
}

}  // namespace

std::optional<RouteKey> FindRoute(std::string_view text)
{
    constexpr std::string_view kNull = "null";
    std::string_view method, sid = kNull, callback = kNull, result = kNull, other;
    // Events are many, and need not be read further than this.
    const auto notifies = [&] { return sid != kNull && method.starts_with("\"client.notify"); };
    Skimmer skimmer(text);
    const auto parameter = [&](std::string_view name) {
        return skimmer.ReadValue(name == "SID" ? sid : other) && !notifies();
    };
    const bool whole = skimmer.ReadObject([&](std::string_view name) {
        if (name == "params" && skimmer.IsObject()) return skimmer.ReadObject(parameter);
        return skimmer.ReadValue(name == "method"     ? method
                                 : name == "callback" ? callback
                                 : name == "result"   ? result
                                                      : other);
    });
    if (result != kNull || !(whole || notifies())) return {};
    if (sid != kNull) return RouteKey(RouteKind::Sid, ToNumber(sid));
    if (callback != kNull) return RouteKey(RouteKind::Callback, ToNumber(callback));
    return {};
}

int CMessage::Add(const char* packet, int length)
{
    KTIPHeader header;
    if (!HeaderOf(packet, length, &header)) return QX_ERROR_ANSWER;
    const size_t body = size_t(length) - header.nHeaderLength;
    const uint64_t total = uint64_t(header.nJsonLength) + header.nBinaryLength;
    const int64_t expected = std::exchange(m_next, 0);
    if (total > m_largest || header.nJsonLength > kLongestText) return QX_ERROR_MEMORY;
    if (int32_t(header.nFragment) < 0 || body > total) return QX_ERROR_ANSWER;
    if (header.nFragment != 0 && expected == 0) return 0;  // the rest of a message whose beginning was not heard
    if (header.nFragment == 0) m_data.clear();
    if ((header.nFragment != 0 && header.nFragment != expected) || m_data.size() + body > total) return QX_ERROR_ANSWER;
    try {
        // What the header announces may never come.
        if (header.nFragment == 0) m_data.reserve(std::min(size_t(total), kReserve));
        m_data.append(packet + header.nHeaderLength, body);
    } catch (const std::bad_alloc&) {
        return QX_ERROR_MEMORY;
    }
    m_jsonLength = int(header.nJsonLength);
    m_binaryLength = int(header.nBinaryLength);
    if (m_data.size() == total) return 1;
    m_next = int64_t(header.nFragment) + 1;
    return 0;
}

std::string CMessage::TakeData()
{
    return std::exchange(m_data, {});
}

}  // namespace QX_QORLIX
