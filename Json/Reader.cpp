/*
 * Turns JSON text into a tree of values. One parser template serves two callers: Reader::parse
 * gets values that own their memory and hands them to the caller's root, while Document::parse
 * cuts longer texts and containers from blocks that live as long as the document. Values under
 * construction stand on a stack of slots; when a container ends, its slots are moved into one
 * block and leave the stack. The first failure is noted with its place and ends the reading, yet
 * containers begun so far are still built, so a partial tree comes out.
 */
#include "Json/Reader.h"

#include <emmintrin.h>

#include <algorithm>
#include <bit>
#include <charconv>
#include <cstdlib>
#include <cstring>

#include "Json/Items.h"
#include "Json/PlainLocale.h"

namespace Qorlix::Json {
namespace {

// A digit in an array takes a hundred times its text's memory: a hostile message must not take all there is.
constexpr size_t kMaxValues = 4'000'000;

bool IsDigit(char c)
{
    return c >= '0' && c <= '9';
}

bool IsNumberPart(char c)
{
    return IsDigit(c) || c == '.' || c == 'e' || c == 'E' || c == '+' || c == '-';
}

bool HasLineEnd(const char* begin, const char* end)
{
    return std::any_of(begin, end, [](char c) { return c == '\r' || c == '\n'; });
}

// The first byte tells the length, each further one carries six bits. U+20AC gives e2 82 ac: 0xe0
// | 2, 0x80 | 2, 0x80 | 0x2c.
void AppendUtf8(std::string& text, uint32_t code)
{
    if (code < 0x80) {
        text += static_cast<char>(code);
        return;
    }
    if (code < 0x800) {
        text += static_cast<char>(0xc0 | code >> 6);
    } else {
        if (code < 0x10000) {
            text += static_cast<char>(0xe0 | code >> 12);
        } else {
            text += static_cast<char>(0xf0 | code >> 18);
            text += static_cast<char>(0x80 | (code >> 12 & 0x3f));
        }
        text += static_cast<char>(0x80 | (code >> 6 & 0x3f));
    }
    text += static_cast<char>(0x80 | (code & 0x3f));
}

// As sscanf reads it, but always with "." as the decimal point. Whatever follows the number is ignored.
bool ToDouble(const char* begin, const char* end, double& value)
{
    const auto [last, error] = std::from_chars(begin, end, value);
    if (error == std::errc::invalid_argument) return false;
    // from_chars leaves the value untouched here, so strtod decides: 1e999 becomes infinite,
    // 1e-999 becomes 0. It needs the plain locale for its decimal point, and a string of its own
    // because it reads up to a NUL.
    if (error == std::errc::result_out_of_range) {  // infinite or 0
        const PlainLocale plain;
        value = strtod(std::string(begin, last).c_str(), nullptr);
    }
    return true;
}

}  // namespace

// Blocks that are cut from one end to the other, and never given back singly.
struct Document::Memory
{
    static constexpr size_t kFirst = 32 << 10, kKept = 16 << 20;

    ~Memory() { free(slots); }
    // Sizes are rounded up to 16, so that each piece begins as well aligned as its block: 1 takes
    // 16 bytes, 17 take 32.
    void* Take(size_t size)
    {
        size = (size + 15) / 16 * 16;
        if (size_t(end - at) < size) Grow(size);
        return std::exchange(at, at + size);
    }
    // Blocks double, from 32 KiB to 64 KiB and so on, unless one request needs more. Earlier
    // blocks stay, since values point into them; what was left of the last one is not used.
    void Grow(size_t least)
    {
        const size_t size = std::max(least, last ? 2 * last : kFirst);
        blocks.push_back(std::make_unique_for_overwrite<char[]>(size));
        last = size;
        at = blocks.back().get();
        end = at + size;
    }
    bool Reset()  // false: too large to be kept
    {
        if (last + room * sizeof(NamedValue) > kKept) return false;
        // The last block is the largest, so it alone is kept and cut anew from its start. Whatever
        // was taken before is void from here on.
        if (blocks.size() > 1) blocks.erase(blocks.begin(), blocks.end() - 1);
        at = end - last;
        return true;
    }

    std::vector<std::unique_ptr<char[]>> blocks;
    size_t last = 0;
    char* at = nullptr;
    char* end = nullptr;
    NamedValue* slots = nullptr;  // of the parser
    size_t room = 0;
};

// Values are read into a stack of slots. A container that ends takes its slots into one block of the right size.
template <bool together>
struct Reader::Parser
{
    Parser(Reader& owner, const char* begin, const char* end, bool collect, Document::Memory* place = nullptr)
        : reader(owner), at(begin), stop(end), collectComments(collect), memory(place)
    {
        if (!together || !memory->slots) return;
        // The parser alone holds the slots while it runs: Grow may move them, and ~Memory would
        // then free the old address. The destructor gives them back.
        slots = std::exchange(memory->slots, nullptr);
        room = memory->room;
    }
    ~Parser()
    {
        // Only values that own their memory are destroyed one by one. After a normal parse just
        // the root's slot is left; after an exception there may be many.
        if constexpr (!together) Drop(0);
        if (slots == reinterpret_cast<NamedValue*>(firstSlots)) return;
        if constexpr (together) {
            memory->slots = slots;
            memory->room = room;
        } else {
            free(slots);
        }
    }

    bool ReadValue(size_t slot, int depth);
    bool ReadObject(size_t slot, int depth);
    bool ReadArray(size_t slot, int depth);
    bool ReadNumber(Value& value);
    bool ReadString(std::string_view& text, const char* messageWithoutEnd);
    bool Decode(const char* token, const char* end);
    bool ReadUnicode(const char* token, const char*& from, const char* end, uint32_t& code);
    void BuildObject(Value& object, size_t first);
    void BuildArray(Value& array, size_t first);
    static void Deliver(Value& target, Value& from, bool assigned);
    void SetText(Value& value, std::string_view text);
    Items* Make(bool named, size_t size)
    {
        if constexpr (together) return Items::Make(memory->Take(Items::SizeOf(named, size)), named, size);
        return Items::Make(named, size);
    }

    void SkipBlanks()
    {
        while (at < stop && (*at == ' ' || *at == '\t' || *at == '\r' || *at == '\n')) ++at;
    }
    void SkipBlanksAndComments()
    {
        for (SkipBlanks(); at < stop && *at == '/' && ReadComment(); SkipBlanks()) {
        }
    }
    bool ReadComment();
    // A NUL stands for the end of the text, so callers can compare without checking the bounds
    // first.
    char Next() const { return at < stop ? *at : '\0'; }
    // The place is turned into words at once, so the errors do not need the text later. The result
    // is false for callers to return directly.
    bool Fail(const char* token, const std::string& message, const char* detail = nullptr)
    {
        reader.m_errors.push_back({reader.getLocationLineAndColumn(token), message,
                                   detail ? reader.getLocationLineAndColumn(detail) : std::string()});
        return false;
    }

    // The reference holds until the next Push, which may move all slots. That is why slots are
    // passed on by index.
    NamedValue& Push()
    {
        if (count == room) Grow();
        NamedValue* slot = slots + count++;
        new (&slot->value) Value;
        slot->name.Unset();
        return *slot;
    }
    void Grow();
    void Drop(size_t first)
    {
        while (count > first) {
            slots[--count].name.Release();
            slots[count].value.~Value();
        }
    }

    Reader& reader;
    const char* at;
    const char* const stop;
    const bool collectComments;
    Document::Memory* const memory;  // of what is never released singly
    bool assigned = true;            // false once a value failed before anything was put into its slot

    NamedValue* slots = reinterpret_cast<NamedValue*>(firstSlots);
    size_t count = 0;
    size_t room = kFirstSlots;
    size_t values = 0;

    std::string decoded;
    // Comments that wait for the next value, or for the end of the document.
    std::string pendingComments;
    // Where the last complete value ended, and below it that value's slot: a comment on the same
    // line goes there. Null until a value was read, and unless comments are collected.
    const char* lastValueEnd = nullptr;
    size_t lastValue = 0;

    static constexpr size_t kFirstSlots = 64;
    // Raw bytes inside the parser, so that short documents need no heap for their slots. They must
    // never be freed or given to the memory.
    alignas(NamedValue) char firstSlots[kFirstSlots * sizeof(NamedValue)];
};

// Slots are moved as plain bytes, so a NamedValue must not point into itself. With 64 slots full
// and 8000 bytes left, the new room is max(128, 1000) = 1000; with 10 million bytes left the guess
// stops at 500000. Doubling has no such limit.
template <bool together>
void Reader::Parser<together>::Grow()
{
    // One generous step for long documents: pages are only used when reached, and freeing a large block teaches
    // the allocator to keep the memory of documents of this size instead of returning it after each.
    const size_t wanted = std::max<size_t>(2 * room, std::min<size_t>((stop - at) / 8, 500000));
    const bool first = slots == reinterpret_cast<NamedValue*>(firstSlots);
    void* const larger = realloc(first ? nullptr : static_cast<void*>(slots), wanted * sizeof(NamedValue));
    // A failed realloc leaves the old block in place and `slots` still points to it, so the
    // destructor can clear up.
    if (!larger) throw std::bad_alloc();
    if (first) memcpy(larger, firstSlots, sizeof(firstSlots));
    slots = static_cast<NamedValue*>(larger);
    room = wanted;
}

// Leaves an incomplete comment where it is, for the caller to stumble over.
template <bool together>
bool Reader::Parser<together>::ReadComment()
{
    const char* const begin = at;
    if (stop - at < 2 || (at[1] != '*' && at[1] != '/')) return false;
    const bool isLine = at[1] == '/';
    const char* end;
    if (isLine) {
        end = std::find_if(at + 2, stop, [](char c) { return c == '\r' || c == '\n'; });
        // Takes one character of the line end. Of "\r\n" the "\n" is left for SkipBlanks.
        if (end < stop) ++end;
    } else {
        constexpr std::string_view kEnd = "*/";
        end = std::search(at + 2, stop, kEnd.begin(), kEnd.end());
        if (end == stop) return false;
        end += 2;
    }
    at = end;
    if (!collectComments) return true;
    // A comment belongs to the value before it if both are on one line, also across a comma, as in
    // `1, // one`. A line comment holds its own line end, so only a block comment is checked for
    // breaks inside. All others wait for the next value.
    if (lastValueEnd && !HasLineEnd(lastValueEnd, begin) && (isLine || !HasLineEnd(begin, end))) {
        slots[lastValue].value.setComment(std::string(begin, end), commentAfterOnSameLine);
    } else {
        if (!pendingComments.empty()) pendingComments += '\n';
        pendingComments.append(begin, end);
    }
    return true;
}

// Reads one value into a slot that was pushed for it. `depth` is the number of containers around
// it, 0 for the root. On failure the error has been noted, and `assigned` tells whether the slot
// got a value all the same.
template <bool together>
bool Reader::Parser<together>::ReadValue(size_t slot, int depth)
{
    static const char* const kNoValue = "Syntax error: value, object or array expected.";
    SkipBlanksAndComments();
    if (!pendingComments.empty()) {
        slots[slot].value.setComment(pendingComments, commentBefore);
        pendingComments.clear();
    }
    // Containers and nested values count alike, over the whole document.
    if (++values > kMaxValues) return assigned = Fail(at, "Too many values.");
    Value& value = slots[slot].value;
    // Compares the beginning only; what follows the word is for the caller to judge. The view ends
    // at `stop`, so a text cut off after "tr" fails without reading on.
    const auto literal = [&](std::string_view text, Value::UInt64 payload, ValueType type) {
        if (!std::string_view(at, stop - at).starts_with(text)) return assigned = Fail(at, kNoValue);
        at += text.size();
        value.m_uint = payload;
        value.m_type = type;
        return true;
    };
    bool done;
    switch (const char c = Next()) {
        case '{':
        case '[':
            // Each level is a recursion, so this limit also bounds the use of the stack.
            if (depth == kMaxDepth) return assigned = Fail(at, "Syntax error: nested too deeply.");
            done = c == '{' ? ReadObject(slot, depth + 1) : ReadArray(slot, depth + 1);
            break;
        case '"': {
            std::string_view text;
            done = ReadString(text, kNoValue);
            if (done) SetText(value, text);
            assigned = done;
            break;
        }
        case 't':
            done = literal("true", 1, booleanValue);
            break;
        case 'f':
            done = literal("false", 0, booleanValue);
            break;
        case 'n':
            done = literal("null", 0, nullValue);
            break;
        default:
            // A number begins with a digit or "-"; "+1" and ".5" end here.
            if (!IsDigit(c) && c != '-') return assigned = Fail(at, kNoValue);
            done = assigned = ReadNumber(value);
    }
    if (done && collectComments) {
        lastValueEnd = at;
        lastValue = slot;
    }
    return done;
}

// A long text is copied, since the view lies in the caller's text or in `decoded`, neither of
// which lasts. It is marked as borrowed because the memory owns it, not the value.
template <bool together>
void Reader::Parser<together>::SetText(Value& value, std::string_view text)
{
    if (!together || text.size() < sizeof(value.m_inside)) return value.SetText(text.data(), text.size());
    char* const copy = static_cast<char*>(memory->Take(text.size() + 1));
    memcpy(copy, text.data(), text.size());
    copy[text.size()] = '\0';
    value.m_far = {copy, text.size(), nullptr};
    value.m_type = stringValue;
    value.m_text = Value::Text::Borrowed;
}

// Pushes one slot for each member and builds the object from all slots above `first`. A member
// whose value failed keeps its slot, so `{"a":1,"b":tru` returns false but leaves an object with 1
// and null.
template <bool together>
bool Reader::Parser<together>::ReadObject(size_t slot, int depth)
{
    const size_t first = count;
    bool done = false;
    bool nameless = true;  // a "}" may follow: there was no member yet, or one with an empty name
    ++at;
    for (;;) {
        static const char* const kNoName = "Missing '}' or object member name";
        SkipBlanksAndComments();
        if (nameless && Next() == '}') {
            done = true;
            break;
        }
        std::string_view name;
        if (Next() != '"') {
            Fail(at, kNoName);
            break;
        }
        // Looks for an empty name before the name is read. So `{"":1,}` is accepted, while
        // `{"a":1,}` fails for want of a name.
        nameless = stop - at > 1 && at[1] == '"';
        if (!ReadString(name, kNoName)) break;
        SkipBlanks();
        if (Next() != ':') {
            Fail(at, "Missing ':' after object member name");
            break;
        }
        ++at;
        // The name is stored before the value is read, because ReadValue may overwrite `decoded`,
        // where the name may lie, and may move the slots.
        Name& kept = Push().name;
        if (together && name.size() > Name::kInside)
            kept.SetFar(static_cast<char*>(memory->Take(name.size() + 1)), name.data(), name.size());
        else
            kept.Set(name.data(), name.size());
        if (!ReadValue(count - 1, depth)) break;
        SkipBlanks();
        done = Next() == '}';
        if (done) break;
        if (Next() != ',') {
            Fail(at, "Missing ',' or '}' in object declaration");
            break;
        }
        ++at;
    }
    if (done) ++at;
    // The slot is looked up again by its index, since the members may have moved the stack.
    BuildObject(slots[slot].value, first);
    return done;
}

// Works as ReadObject does, without names. After a comma a value must follow: `[1,]` fails in
// ReadValue, and the slot pushed for the missing element stays as null.
template <bool together>
bool Reader::Parser<together>::ReadArray(size_t slot, int depth)
{
    const size_t first = count;
    ++at;
    SkipBlanks();
    bool done = Next() == ']';
    while (!done) {
        Push();
        if (!ReadValue(count - 1, depth)) break;
        SkipBlanks();
        done = Next() == ']';
        if (done) break;
        if (Next() != ',') {
            Fail(at, "Missing ',' or ']' in array declaration");
            break;
        }
        ++at;
    }
    if (done) ++at;
    BuildArray(slots[slot].value, first);
    return done;
}

template <bool together>
bool Reader::Parser<together>::ReadNumber(Value& value)
{
    const char* const begin = at;
    const bool negative = *at == '-';
    if (negative) ++at;
    uint64_t number = 0;
    bool whole = true;
    for (; at < stop && IsDigit(*at); ++at) {
        // On overflow the number is lost, but the loop runs on to the end of the digits; the whole
        // text is then read as a real. 18446744073709551616 goes this way.
        if (__builtin_mul_overflow(number, 10, &number) || __builtin_add_overflow(number, *at - '0', &number)) {
            whole = false;
        }
    }
    // The lowest signed number, -9223372036854775808, has just this magnitude and still fits; one
    // below it becomes real.
    if (negative && number > uint64_t{1} << 63) whole = false;
    if (whole && (at == stop || !IsNumberPart(*at))) {
        // Unsigned subtraction gives the bits of the negative number without signed overflow: for
        // 5 it is 2^64 - 5, which is -5 as signed. Positive numbers above INT64_MAX keep their
        // value as unsigned.
        value.m_uint = negative ? 0 - number : number;
        value.m_type = negative || number <= INT64_MAX ? intValue : uintValue;
        return true;
    }
    while (at < stop && IsNumberPart(*at)) ++at;
    double real;
    // Reached with a text such as "-e5", in which from_chars finds no digits.
    if (!ToDouble(begin, at, real)) return Fail(begin, std::string("'").append(begin, at) + "' is not a number.");
    value.m_real = real;
    value.m_type = realValue;
    return true;
}

// Texts end at their first NUL, as everywhere in values and names. The view holds until the next call.
template <bool together>
bool Reader::Parser<together>::ReadString(std::string_view& text, const char* messageWithoutEnd)
{
    const char* const token = at;
    const char* end = at + 1;
    const __m128i quote = _mm_set1_epi8('"'), backslash = _mm_set1_epi8('\\'), zero = _mm_setzero_si128();
    // Looks at 16 bytes at once, and only while that many are left, so the load never passes
    // `stop`. The loop below takes the rest singly.
    for (; stop - end >= 16; end += 16) {
        const __m128i bytes = _mm_loadu_si128(reinterpret_cast<const __m128i*>(end));
        const __m128i special = _mm_or_si128(
            _mm_or_si128(_mm_cmpeq_epi8(bytes, quote), _mm_cmpeq_epi8(bytes, backslash)), _mm_cmpeq_epi8(bytes, zero));
        if (const unsigned found = _mm_movemask_epi8(special)) {
            // Bit i of the mask stands for byte i. For `Siren","AlarmOut` bits 5 and 7 are set,
            // and the lowest one moves `end` by 5 to the first quote.
            end += std::countr_zero(found);
            break;
        }
    }
    while (end < stop && *end != '"' && *end != '\\' && *end != '\0') ++end;
    if (end < stop && *end == '"') {
        // Without escapes and NULs the text is not copied: the view points into the document.
        text = {token + 1, static_cast<size_t>(end - token - 1)};
        at = end + 1;
        return true;
    }
    while (end < stop && *end != '"') end += *end == '\\' ? 2 : 1;
    // An escape skips two bytes, so a backslash at the very end carries `end` one past `stop`; a
    // test for equality would miss it.
    if (end >= stop) return Fail(token, messageWithoutEnd);
    if (!Decode(token, end)) return false;
    text = decoded.c_str();
    at = end + 1;
    return true;
}

// Writes the text between the quotes to `decoded`, with its escapes resolved. `token` is the
// opening quote, where errors are placed, and `end` the closing one.
template <bool together>
bool Reader::Parser<together>::Decode(const char* token, const char* end)
{
    decoded.clear();
    for (const char* from = token + 1; from < end;) {
        if (*from != '\\') {
            const char* plain = std::find(from, end, '\\');
            decoded.append(from, plain);
            from = plain;
            continue;
        }
        if (++from == end) return Fail(token, "Empty escape sequence in string");
        switch (const char escape = *from++) {
            case '"':
            case '/':
            case '\\':
                decoded += escape;
                break;
            case 'b':
                decoded += '\b';
                break;
            case 'f':
                decoded += '\f';
                break;
            case 'n':
                decoded += '\n';
                break;
            case 'r':
                decoded += '\r';
                break;
            case 't':
                decoded += '\t';
                break;
            case 'u': {
                uint32_t code;
                if (!ReadUnicode(token, from, end, code)) return false;
                // Two escapes may form one character: d83d and de00 give 0x10000 + (0x3d << 10) +
                // 0x200 = 0x1f600. If the second is no low half, `from` stays before it: it is
                // read again as its own escape, and the first becomes U+FFFD.
                if (code >= 0xd800 && code < 0xdc00 && end - from >= 6 && from[0] == '\\' && from[1] == 'u') {
                    const char* next = from + 2;
                    uint32_t low;
                    if (!ReadUnicode(token, next, end, low)) return false;
                    if (low >= 0xdc00 && low < 0xe000) {
                        code = 0x10000 + ((code - 0xd800) << 10) + (low - 0xdc00);
                        from = next;
                    }
                }
                AppendUtf8(decoded, code >= 0xd800 && code < 0xe000 ? 0xfffd : code);  // half a pair
                break;
            }
            default:
                return Fail(token, "Bad escape sequence in string", from);
        }
    }
    return true;
}

// Moves `from` past the four digits. Decode passes a copy when it only looks ahead, so that it can
// go back.
template <bool together>
bool Reader::Parser<together>::ReadUnicode(const char* token, const char*& from, const char* end, uint32_t& code)
{
    if (end - from < 4) return Fail(token, "Bad unicode escape sequence in string: four digits expected.");
    code = 0;
    for (int i = 0; i < 4; ++i) {
        const char c = *from++;
        // Setting this bit makes capital letters small, so "E9" and "e9" both give 14 * 16 + 9 =
        // 233.
        const int letter = c | 0x20;
        if (IsDigit(c)) {
            code = code * 16 + (c - '0');
        } else if (letter >= 'a' && letter <= 'f') {
            code = code * 16 + (letter - 'a' + 10);
        } else {
            return Fail(token, "Bad unicode escape sequence in string: hexadecimal digit expected.", from);
        }
    }
    return true;
}

// Puts a value that was read on its own where there may be one already, as if it had been read in place.
template <bool together>
void Reader::Parser<together>::Deliver(Value& target, Value& from, bool assigned)
{
    // Comments are taken over even if the value failed, since they may have been read before it.
    for (const auto placement : {commentBefore, commentAfterOnSameLine, commentAfter}) {
        if (from.hasComment(placement)) target.setComment(from.getComment(placement), placement);
    }
    if (!assigned) return;
    // Must be found out before the swap. An empty array that meets an array leaves null:
    // `{"a":[1],"a":[]}` ends with null for "a".
    const bool empties = target.m_type == arrayValue && from.m_type == arrayValue && from.size() == 0;
    target.swap(from);
    if (empties) target.m_type = nullValue;  // it holds no items
}

// Moves the slots above `first` into one block, in their order, with the index as sort key. An
// empty array has no block.
template <bool together>
void Reader::Parser<together>::BuildArray(Value& array, size_t first)
{
    const size_t size = count - first;
    array.m_type = arrayValue;
    array.m_items = size ? Make(false, size) : nullptr;
    for (size_t i = 0; i < size; ++i) {
        Value* place = reinterpret_cast<Value*>(array.m_items->unused) + i;
        // The bytes move and ownership goes with them. So the slots are given up below by lowering
        // `count`, without destructors.
        memcpy(static_cast<void*>(place), &slots[first + i].value, sizeof(Value));
        array.m_items->entries[i] = {i, place};
    }
    if (size) {
        array.m_items->unused = array.m_items->unusedEnd;
        array.m_items->count = static_cast<uint32_t>(size);
    }
    count = first;
    // A container counts as assigned even if something in it failed.
    assigned = true;
}

// Moves the members as BuildArray does, then sorts the entries by name and merges repeated names.
// The members themselves stay in reading order; only the entries that point to them are sorted.
template <bool together>
void Reader::Parser<together>::BuildObject(Value& object, size_t first)
{
    const size_t size = count - first;
    object.m_type = objectValue;
    object.m_items = size ? Make(true, size) : nullptr;
    count = first;
    // Remembers whether the last member got a value, before the flag is set for the object itself.
    // Only the last one can lack it, as a failure ends the reading.
    const bool lastAssigned = std::exchange(assigned, true);
    if (!size) return;

    Items& items = *object.m_items;
    auto* members = reinterpret_cast<NamedValue*>(items.unused);
    memcpy(static_cast<void*>(members), slots + first, size * sizeof(NamedValue));
    items.unused = items.unusedEnd;
    using Entry = Items::Entry;
    const auto compare = [](const Entry& a, const Entry& b) {
        return CompareNames(a.order, Items::NameOf(a).c_str(), b.order, Items::NameOf(b).c_str());
    };
    constexpr size_t kSmall = 32;
    bool repeated = false;
    for (size_t i = 0; i < size; ++i) {
        const Entry entry{members[i].name.Order(), &members[i].value};
        Entry* place = items.entries + i;
        // Up to 32 members are sorted while they are entered. Equal names stop the shift, so they
        // keep their reading order. In larger objects the loop does nothing and the sort below
        // takes over.
        for (; size <= kSmall && place > items.entries; --place) {
            const int compared = compare(place[-1], entry);
            if (compared == 0) repeated = true;
            if (compared <= 0) break;
            *place = place[-1];
        }
        *place = entry;
    }
    if (size > kSmall) {
        std::sort(items.entries, items.entries + size, [&](const Entry& a, const Entry& b) {
            const int compared = compare(a, b);
            // std::sort does not keep the order of equal names, but a lower address means that the
            // member was read earlier.
            return compared != 0 ? compared < 0 : a.value < b.value;
        });
        const auto same = [&](const Entry& a, const Entry& b) { return compare(a, b) == 0; };
        repeated = std::adjacent_find(items.entries, items.entries + size, same) != items.entries + size;
    }
    items.count = static_cast<uint32_t>(size);
    if (!repeated) return;

    // A repeated name reaches the same member: the later value goes onto the earlier one.
    Entry* kept = items.entries;
    // In `{"a":1,"b":2,"a":3}` the entries are a, a, b, and the first "a" takes over 3. A last
    // member that failed gives no value: `{"a":1,"a":tru` keeps 1.
    for (Entry* entry = kept + 1; entry != items.end(); ++entry) {
        if (compare(*kept, *entry) != 0)
            kept = entry;
        else
            Deliver(*kept->value, *entry->value, lastAssigned || entry->value != &members[size - 1].value);
    }
    // Only now, when nothing can fail for want of memory, the later ones go.
    kept = items.entries;
    for (Entry* entry = kept + 1; entry != items.end(); ++entry) {
        if (compare(*kept, *entry) != 0) {
            *++kept = *entry;
            continue;
        }
        if constexpr (together) continue;
        // The cast relies on the value being at the very start of a NamedValue. After the swap
        // this value holds what the earlier member had before.
        reinterpret_cast<NamedValue*>(entry->value)->name.Release();
        entry->value->~Value();
    }
    items.count = static_cast<uint32_t>(kept + 1 - items.entries);
}

bool Reader::parse(const std::string& document, Value& root, bool collectComments)
{
    return parse(document.data(), document.data() + document.size(), root, collectComments);
}

bool Reader::parse(const char* text, const int& length, Value& root, bool collectComments)
{
    // A negative length counts as an empty text, which fails for want of a value.
    return parse(text, text + std::max(length, 0), root, collectComments);
}

// Reads into a slot first and then delivers to `root`, also after a failure. If the root value
// itself could not be read, `root` keeps its value. Text behind the value is not checked.
bool Reader::parse(const char* begin, const char* end, Value& root, bool collectComments)
{
    m_begin = begin;
    m_errors.clear();
    Parser<false> parser(*this, begin, end, collectComments);
    parser.Push();
    const bool done = parser.ReadValue(0, 0);
    if (done && collectComments) {
        // Comments on the line of the root's end are attached by ReadComment; the others are
        // collected here.
        parser.SkipBlanksAndComments();
        if (!parser.pendingComments.empty()) parser.slots[0].value.setComment(parser.pendingComments, commentAfter);
    }
    Parser<false>::Deliver(root, parser.slots[0].value, parser.assigned);
    return done;
}

// Not one for each thread: where there is no memory to register its destructor, the C library ends the process.
std::atomic<Document::Memory*> Document::s_spare{nullptr};

// Taking the spare leaves null behind, so no two documents get the same memory. A second one that
// lives at the same time makes its own.
Document::Document() : m_memory(s_spare.exchange(nullptr))
{
    if (!m_memory) m_memory = std::make_unique<Memory>();
}

Document::~Document()
{
    // Gives the memory to the next document and deletes the spare that was there, so at most one
    // waits. Memory too large to keep is freed with this object. Either way, values of this
    // document must not be used any longer.
    if (m_memory->Reset()) m_memory.reset(s_spare.exchange(m_memory.release()));
}

bool Document::parse(const char* begin, const char* end)
{
    Reader reader;
    // Fail counts lines from here. The messages themselves go away with this local reader.
    reader.m_begin = begin;
    Reader::Parser<true> parser(reader, begin, end, false, m_memory.get());
    parser.Push();
    const bool done = parser.ReadValue(0, 0);
    // The slots return to the memory for the next parse, so the root needs a place of its own. It
    // is set after a failure too, with whatever was read.
    void* const root = m_memory->Take(sizeof(Value));
    memcpy(root, &parser.slots[0].value, sizeof(Value));
    m_root = static_cast<const Value*>(root);
    return done;
}

std::string Reader::getFormatedErrorMessages() const
{
    std::string text;
    for (const ErrorInfo& error : m_errors) {
        text += "* " + error.location + "\n  " + error.message + "\n";
        if (!error.detail.empty()) text += "See " + error.detail + " for detail.\n";
    }
    return text;
}

void Reader::getLocationLineAndColumn(Location location, int& line, int& column) const
{
    const char* lineStart = m_begin;
    line = 1;
    for (const char* at = m_begin; at < location;) {
        const char c = *at++;
        if (c != '\r' && c != '\n') continue;
        if (c == '\r' && at < location && *at == '\n') ++at;
        lineStart = at;
        ++line;
    }
    column = static_cast<int>(location - lineStart) + 1;
}

std::string Reader::getLocationLineAndColumn(Location location) const
{
    int line, column;
    getLocationLineAndColumn(location, line, column);
    return std::string("Line ").append(std::to_string(line)).append(", Column ").append(std::to_string(column));
}

}  // namespace Qorlix::Json
