#include "Json/Writer.h"

#include <emmintrin.h>

#include <algorithm>
#include <array>
#include <bit>
#include <charconv>
#include <cmath>
#include <cstring>

#include "Json/Items.h"

namespace Qorlix::Json {
namespace {

// Appends to a string through plain pointers; the string has its final length once this is gone.
class Output
{
public:
    Output(std::string& text) : m_text(text), m_start(text.size()), m_at(text.data() + m_start), m_end(m_at) {}
    ~Output() { m_text.resize(m_at - m_text.data()); }

    // Makes room for so many further characters.
    char* Room(size_t size)
    {
        if (static_cast<size_t>(m_end - m_at) < size) Grow(size);
        return m_at;
    }
    void Advance(char* end) { m_at = end; }

    template <size_t N>
    void Add(const char (&literal)[N])
    {
        memcpy(Room(N - 1), literal, N - 1);
        m_at += N - 1;
    }

private:
    void Grow(size_t size)
    {
        // In step with what was added here: the styled writer adds each number of a long text on its own.
        const size_t used = m_at - m_text.data();
        m_text.resize(used + std::max(used - m_start, size + 256));
        m_at = m_text.data() + used;
        m_end = m_text.data() + m_text.size();
    }

    std::string& m_text;
    const size_t m_start;
    char* m_at;
    char* m_end;
};

constexpr auto kEscapes = [] {
    std::array<char, 256> escapes{};
    escapes['"'] = '"';
    escapes['\\'] = '\\';
    escapes['/'] = '/';
    escapes['\b'] = 'b';
    escapes['\f'] = 'f';
    escapes['\n'] = 'n';
    escapes['\r'] = 'r';
    escapes['\t'] = 't';
    return escapes;
}();

void AddQuoted(Output& out, std::string_view text)
{
    constexpr size_t kPiece = 1024;
    const __m128i quote = _mm_set1_epi8('"'), backslash = _mm_set1_epi8('\\'), slash = _mm_set1_epi8('/');
    const __m128i control = _mm_set1_epi8('\r');
    const char* from = text.data();
    const char* const textEnd = from + text.size();
    char* to = out.Room(2 * std::min(text.size(), kPiece) + 2);
    *to++ = '"';
    for (;;) {
        const char* const end = from + std::min<size_t>(textEnd - from, kPiece);
        while (from < end) {
            if (end - from >= 16) {
                const __m128i bytes = _mm_loadu_si128(reinterpret_cast<const __m128i*>(from));
                _mm_storeu_si128(reinterpret_cast<__m128i*>(to), bytes);
                const __m128i special = _mm_or_si128(
                    _mm_or_si128(_mm_cmpeq_epi8(bytes, quote), _mm_cmpeq_epi8(bytes, backslash)),
                    _mm_or_si128(_mm_cmpeq_epi8(bytes, slash), _mm_cmpeq_epi8(_mm_min_epu8(bytes, control), bytes)));
                const unsigned found = _mm_movemask_epi8(special);
                const int plain = found ? std::countr_zero(found) : 16;
                from += plain;
                to += plain;
                if (!found) continue;
            }
            const char escape = kEscapes[static_cast<unsigned char>(*from)];
            if (escape) *to++ = '\\';
            *to++ = escape ? escape : *from;
            ++from;
        }
        if (from == textEnd) break;
        out.Advance(to);
        to = out.Room(2 * kPiece + 1);
    }
    *to++ = '"';
    out.Advance(to);
}

template <class T>
void AddInteger(Output& out, T value)
{
    char* to = out.Room(24);
    out.Advance(std::to_chars(to, to + 24, value).ptr);
}

constexpr int kDigits = 16;
constexpr uint64_t kPowers[] = {1ull,
                                10ull,
                                100ull,
                                1000ull,
                                10000ull,
                                100000ull,
                                1000000ull,
                                10000000ull,
                                100000000ull,
                                1000000000ull,
                                10000000000ull,
                                100000000000ull,
                                1000000000000ull,
                                10000000000000ull,
                                100000000000000ull,
                                1000000000000000ull,
                                10000000000000000ull,
                                100000000000000000ull,
                                1000000000000000000ull,
                                10000000000000000000ull};

// The first 16 digits of a number from 0.0001 to below 10^16, exactly rounded; false outside that range.
bool FirstDigits(double value, uint64_t& digits, int& exponent)
{
    if (!(value >= 1e-4 && value < 1e16)) return false;
    const uint64_t bits = std::bit_cast<uint64_t>(value);
    const int binary = static_cast<int>(bits >> 52) - 1023;
    const uint64_t mantissa = (bits & ((1ull << 52) - 1)) | 1ull << 52;
    const int shift = 52 - binary;
    exponent = std::max(-4, binary * 1233 >> 12);  // the decimal exponent, or one less
    for (; exponent < kDigits; ++exponent) {
        auto scaled = static_cast<unsigned __int128>(mantissa) * kPowers[kDigits - 1 - exponent];
        if (shift <= 0) {
            scaled <<= -shift;
        } else {
            const auto half = static_cast<unsigned __int128>(1) << (shift - 1);
            const auto rest = scaled & (2 * half - 1);
            scaled >>= shift;
            if (rest > half || (rest == half && (scaled & 1))) ++scaled;
        }
        digits = static_cast<uint64_t>(scaled);
        if (digits < kPowers[kDigits]) return digits >= kPowers[kDigits - 1];
    }
    return false;
}

void AddDouble(Output& out, double value)
{
    char* to = out.Room(64);
    if (std::signbit(value)) *to++ = '-';
    value = std::fabs(value);
    uint64_t number = 0;
    int exponent = 0;
    char digits[32];
    if (!std::isfinite(value)) {
        memcpy(to, std::isnan(value) ? "nan" : "inf", 3);
        return out.Advance(to + 3);
    }
    if (FirstDigits(value, number, exponent)) {
        std::to_chars(digits, digits + kDigits, number);
    } else {
        char* end = std::to_chars(to, to + 48, value, std::chars_format::scientific, kDigits - 1).ptr;
        const char* sign = std::find(to, end, 'e') + 1;
        std::from_chars(sign + 1, end, exponent);
        if (*sign == '-') exponent = -exponent;
        if (exponent < -4 || exponent >= kDigits) return out.Advance(end);
        digits[0] = to[0];
        memcpy(digits + 1, to + 2, kDigits - 1);
    }
    int before = 0;
    if (exponent >= 0) {
        before = exponent + 1;
        memcpy(to, digits, before);
        to += before;
        *to++ = '.';
    } else {
        memcpy(to, "0.0000", 6);
        to += 1 - exponent;
    }
    memcpy(to, digits + before, kDigits - before);
    out.Advance(to + kDigits - before);
}

void AddValue(Output& out, const Value& value)
{
    switch (value.type()) {
        case nullValue:
            return out.Add("null");
        case intValue:
            return AddInteger(out, value.asInt64());
        case uintValue:
            return AddInteger(out, value.asUInt64());
        case realValue:
            return AddDouble(out, value.asDouble());
        case stringValue:
            return AddQuoted(out, Items::TextOf(value));
        case booleanValue:
            return value.asBool() ? out.Add("true") : out.Add("false");
        case arrayValue: {
            out.Add("[ ");
            uint64_t index = 0;
            if (const Items* items = Items::Of(value)) {
                for (const auto& entry : *items) {
                    for (; index < entry.order; ++index) index ? out.Add(", null") : out.Add("null");
                    if (index++) out.Add(", ");
                    AddValue(out, *entry.value);
                }
            }
            return out.Add(" ]");
        }
        case objectValue: {
            out.Add("{ ");
            if (const Items* items = Items::Of(value)) {
                for (const auto& entry : *items) {
                    if (&entry != items->entries) out.Add(", ");
                    AddQuoted(out, Items::NameOf(entry).View());
                    out.Add(" : ");
                    AddValue(out, *entry.value);
                }
            }
            return out.Add(" }");
        }
    }
}

// Line ends of every kind become "\n".
std::string normalizeEOL(const std::string& text)
{
    std::string result;
    for (size_t i = 0; i < text.size(); ++i) {
        if (text[i] != '\r') {
            result += text[i];
        } else if (i + 1 == text.size() || text[i + 1] != '\n') {
            result += '\n';
        }
    }
    return result;
}

constexpr size_t kRightMargin = 74;
constexpr size_t kIndentSize = 3;

bool IsFilledContainer(const Value& value)
{
    return value.type() >= arrayValue && value.size() > 0;
}

}  // namespace

void valueToString(std::string& out, Value::Int value)
{
    valueToString(out, Value::Int64{value});
}

void valueToString(std::string& out, Value::UInt value)
{
    valueToString(out, Value::UInt64{value});
}

void valueToString(std::string& out, Value::Int64 value)
{
    Output output(out);
    AddInteger(output, value);
}

void valueToString(std::string& out, Value::UInt64 value)
{
    Output output(out);
    AddInteger(output, value);
}

void valueToString(std::string& out, double value)
{
    Output output(out);
    AddDouble(output, value);
}

void valueToString(std::string& out, bool value)
{
    out += value ? "true" : "false";
}

void valueToQuotedString(std::string& out, const char* text)
{
    Output output(out);
    AddQuoted(output, text ? std::string_view(text) : std::string_view());
}

bool CompactWriter::write(const Value& root)
{
    m_document->clear();
    writeValue(root);
    *m_document += '\n';
    return true;
}

void CompactWriter::writeValue(const Value& value)
{
    Output output(*m_document);
    AddValue(output, value);
}

bool StyledWriter::write(const Value& root)
{
    m_document->clear();
    m_indent.clear();
    writeCommentBeforeValue(root);
    writeValue(root);
    writeCommentAfterValueOnSameLine(root);
    *m_document += '\n';
    return true;
}

void StyledWriter::writeValue(const Value& value)
{
    if (value.type() == arrayValue) return writeArrayValue(value);
    if (value.type() != objectValue) return CompactWriter(*m_document).writeValue(value);
    if (value.size() == 0) {
        *m_document += "{}";
        return;
    }
    writeWithIndent("{");
    m_indent.append(kIndentSize, ' ');
    for (auto member = value.begin(); member != value.end();) {
        const Value& child = *member;
        writeCommentBeforeValue(child);
        writeIndent();
        valueToQuotedString(*m_document, member.memberName());
        *m_document += " : ";
        writeValue(child);
        if (++member != value.end()) *m_document += ',';
        writeCommentAfterValueOnSameLine(child);
    }
    m_indent.resize(m_indent.size() - kIndentSize);
    writeWithIndent("}");
}

void StyledWriter::writeArrayValue(const Value& value)
{
    const Value::UInt size = value.size();
    if (size == 0) {
        *m_document += "[]";
        return;
    }
    if (size < (kRightMargin + 2) / 3 && std::none_of(value.begin(), value.end(), IsFilledContainer)) {
        std::string line = "[ ";
        for (Value::UInt i = 0; i < size; ++i) {
            if (i > 0) line += ", ";
            StyledWriter(line).writeValue(value[i]);
        }
        line += " ]";
        if (line.size() < kRightMargin) {
            *m_document += line;
            return;
        }
    }
    writeWithIndent("[");
    m_indent.append(kIndentSize, ' ');
    for (Value::UInt i = 0; i < size; ++i) {
        const Value& child = value[i];
        writeCommentBeforeValue(child);
        writeIndent();
        writeValue(child);
        if (i + 1 < size) *m_document += ',';
        writeCommentAfterValueOnSameLine(child);
    }
    m_indent.resize(m_indent.size() - kIndentSize);
    writeWithIndent("]");
}

void StyledWriter::writeIndent()
{
    if (!m_document->empty()) {
        if (m_document->back() == ' ') return;  // already in place
        if (m_document->back() != '\n') *m_document += '\n';
    }
    m_document->append(m_indent, 0, kRightMargin);  // deep nesting would make the text hundreds of times as long
}

void StyledWriter::writeWithIndent(const char* text)
{
    writeIndent();
    *m_document += text;
}

void StyledWriter::writeCommentBeforeValue(const Value& value)
{
    if (value.hasComment(commentBefore)) *m_document += normalizeEOL(value.getComment(commentBefore)) + '\n';
}

void StyledWriter::writeCommentAfterValueOnSameLine(const Value& value)
{
    if (value.hasComment(commentAfterOnSameLine)) {
        *m_document += ' ' + normalizeEOL(value.getComment(commentAfterOnSameLine));
    }
    if (value.hasComment(commentAfter)) *m_document += '\n' + normalizeEOL(value.getComment(commentAfter)) + '\n';
}

}  // namespace Qorlix::Json
