/*
 * Moves values between JSON and the members of records, in the direction that an Io gives. Reading
 * follows references down the document; writing creates a member, and those above it, when Out()
 * asks for it. A probe can stand in for the document and supply samples. Arrays and vectors go
 * through ConvertList, which calls a converter for each element. While a record that was read is
 * compared, the same code writes it in two passes, and the notes it leaves on values steer
 * Changed().
 */
#include "Json/Fields.h"

#include <strings.h>

#include <algorithm>
#include <cstring>

#include "Json/Nowhere.h"
#include "Json/PlainLocale.h"
#include "Json/Utf8.h"

namespace Qorlix::Json {

// Widens by the field's own sign: a byte of 0xFF gives -1 or 255. An unsigned field of 8 bytes
// comes out negative from 2^63 on, so code that needs the unsigned value casts it back.
int64_t AnyInt::Get() const
{
    switch (m_size) {
        case 1:
            return m_signed ? int64_t(*static_cast<int8_t*>(m_field)) : int64_t(*static_cast<uint8_t*>(m_field));
        case 2:
            return m_signed ? int64_t(*static_cast<int16_t*>(m_field)) : int64_t(*static_cast<uint16_t*>(m_field));
        case 4:
            return m_signed ? int64_t(*static_cast<int32_t*>(m_field)) : int64_t(*static_cast<uint32_t*>(m_field));
        default:
            return *static_cast<int64_t*>(m_field);
    }
}

// Nothing tests the range: 300 put into a field of one byte leaves 44.
void AnyInt::Set(int64_t value) const
{
    std::memcpy(m_field, &value, m_size);  // little-endian: the low bytes come first
}

// The parent and the text of the key are kept by pointer, so both must outlive this place.
Io::Io(Io& parent, const char* key)
    : reads(parent.reads),
      m_in(reads ? &parent.In()[key] : &Value::null),
      m_parent(&parent),
      m_key(key),
      m_probe(parent.m_probe),
      m_pass(parent.m_pass),
      m_told(MemberOf(parent.m_told, key)),
      m_held(MemberOf(parent.m_held, key))
{
}

// An element gets neither Told() nor Held(), unlike a member, so Expects() does nothing on it.
Io::Io(Io& parent, uint32_t index)
    : reads(parent.reads),
      m_in(reads ? &parent.In()[index] : &Value::null),
      m_parent(&parent),
      m_index(index),
      m_probe(parent.m_probe),
      m_pass(parent.m_pass)
{
}

Value& Io::Out()
{
    if (reads) return Nowhere<Io>();  // by a list that is meant to be written only
    // The parent's Out() runs first and does the same, so the whole path appears with the first
    // value written below it. The pointer is then kept for later calls.
    if (!m_out) m_out = m_key ? &m_parent->Out()[m_key] : &m_parent->Out()[m_index];
    return *m_out;
}

Io Io::At(const char* key)
{
    Io at = reads ? Io(&In()[key], nullptr, m_pass) : Io(nullptr, &Out()[key], m_pass);
    at.m_probe = m_probe;
    // The constructor took what the pass knows of the whole record; a place one level down needs
    // the member of it.
    at.m_told = MemberOf(m_told, key);
    at.m_held = MemberOf(m_held, key);
    return at;
}

// Acts only while a record that was read is compared, and both passes must come through here. In
// the first, an empty member under the old name makes ChangedObject take that name for known, so
// it drops what was told there. In the second, Settled makes Changed() send `key` just as it is
// written, even if it equals what was there.
Io& Io::Expects(const char* key, const char* told)
{
    if (!IsWhole() || !MemberOf(m_told, told ? told : key)) return *this;
    const Value* const sent = MemberOf(m_out, key);
    const bool isSent = sent && sent->note() != Note::Blank;  // else what was told stays
    if (m_pass->way == Pass::Way::AsRead) {
        if (told) Out()[told];  // as if it had been sent: so it is not any more
    } else if (isSent) {
        Out()[key].setNote(Note::Settled);
    } else if (told) {
        // Nothing goes out under `key`, so the old name has to stay. The first pass has marked it
        // as known, and without this copy ChangedObject would leave it out.
        Out()[told] = *MemberOf(m_told, told);
    }
    return *this;
}

bool Io::Has() const
{
    // Under a probe everything counts as sent, so that a list also takes the branches that depend
    // on a member.
    return !reads || m_probe || !In().isNull();
}

bool Io::Has(const char* key) const
{
    return !reads || m_probe || !In()[key].isNull();
}

bool Io::Has(const char* key, ValueType type) const
{
    return !reads || m_probe || In()[key].type() == type;
}

bool Io::HasElements(const char* key, uint32_t least, uint32_t most) const
{
    if (!reads || m_probe) return true;
    const Value& list = In()[key];
    return list.type() == arrayValue && list.size() >= least && list.size() <= most;
}

bool Io::Sample(const AnyInt& field, int64_t lowest, int64_t highest) const
{
    if (m_probe) field.Set(m_probe->Number(field.Address(), field.Size(), lowest, highest));
    return m_probe != nullptr;
}

bool Io::IsBlank(const Value& sent)
{
    // The number 0 and false are not blank: an order for channel 0 names something. An empty list
    // is blank, and so is one that holds only null or empty texts.
    if (sent.type() < arrayValue) return sent.isNull() || (sent.isString() && sent == Value(""));
    return std::all_of(sent.begin(), sent.end(), &Io::IsBlank);
}

const void* Io::Counterpart(const void* field) const
{
    const char* const at = static_cast<const char*>(field);
    const bool within = m_pass && m_pass->other && at >= m_pass->record && at < m_pass->record + m_pass->size;
    // Turns the address into an offset and applies it to the other record. Members on the heap lie
    // outside the record's bytes and have no counterpart.
    return within ? m_pass->other + (at - m_pass->record) : nullptr;
}

bool Io::IsZero(const void* field, size_t size)
{
    const char* const bytes = static_cast<const char*>(field);
    return std::all_of(bytes, bytes + size, [](char byte) { return byte == 0; });
}

namespace {

void SetNumber(Io& at, const AnyInt& field, bool isSigned)
{
    if (isSigned)
        at.Out() = Value(Value::Int64(field.Get()));
    else
        at.Out() = Value(Value::UInt64(field.Size() == 4 ? uint32_t(field.Get()) : uint64_t(field.Get())));
}

// Stays in the lower half of the field's range, up to 127 for one byte, so that a sample means the
// same whether the field is taken as signed or unsigned.
bool Sampled(Io& at, const AnyInt& field)
{
    return at.Sample(field, 0, (uint64_t(1) << (field.Size() * 8 - 1)) - 1);
}

// Whether a member holds the -1 that stands for what is not known or was not told. The device keeps its own then.
bool IsUnknown(const AnyInt& field, int64_t otherwise)
{
    // All ones in the field's width, as Get() returns them: 65535 for an unsigned field of 2
    // bytes, but 64 ones for a signed one, whose -1 is widened with its sign.
    const uint64_t none = UINT64_MAX >> (field.IsSigned() ? 0 : 64 - 8 * field.Size());
    return otherwise == -1 && uint64_t(field.Get()) == none;
}

bool IsSkipped(const Value& element, unsigned options)
{
    return options & OnlyObjects ? element.type() != objectValue : options & SkipsNull && element.isNull();
}

}  // namespace

// Most names differ in their first letter.
bool IsSameText(const char* name, const char* text, bool noCase)
{
    if (!noCase) return *name == *text && strcmp(name, text) == 0;
    // Upper and lower case of a letter differ only in bit 0x20, as 0x41 and 0x61 do for A and a.
    // Other pairs may pass too; strcasecmp decides on them. This test spares most names the change
    // of locale.
    if (((*name ^ *text) & ~0x20) != 0) return false;
    const PlainLocale plain;
    return strcasecmp(name, text) == 0;
}

void ConvertInt(Io& at, const AnyInt& field)
{
    if (Sampled(at, field)) return;
    if (!at.reads) return SetNumber(at, field, field.IsSigned());
    const Value& value = at.In();
    if (field.Size() == 8)
        field.Set(field.IsSigned() ? value.asInt64() : int64_t(value.asUInt64()));
    else
        field.Set(field.IsSigned() ? int64_t(value.asInt()) : int64_t(value.asUInt()));
}

void ConvertText(Io& at, char* text, size_t size)
{
    if (!at.reads) {
        at.Out() = std::string(text, strnlen(text, size));
        return;
    }
    // Without this, size - 1 below would wrap to a huge length.
    if (size == 0) return;
    std::memset(text, 0, size);
    if (at.Probing()) {
        const std::string sample = at.Probing()->Text(text, size);
        std::memcpy(text, sample.data(), std::min(sample.size(), size - 1));
    } else if (const char* value = at.In().asCString()) {
        const size_t length = strnlen(value, size - 1);
        std::memcpy(text, value, length);
        // Only a text that was cut has a byte left here. With a size of 4, the bytes 61 62 C3 A9
        // are cut to 61 62 C3, and the lone C3 is half a character.
        if (value[length]) TrimIncompleteUtf8Tail(text, int(length));
    }
}

void Convert(Io& at, BOOL& field)
{
    Convert(at, Flag{field});
}

void Convert(Io& at, bool& field)
{
    if (at.Sample(field, 1, 1)) return;
    if (at.reads)
        field = at.In().asBool();
    else
        at.Out() = field;
}

void Convert(Io& at, float& field)
{
    if (at.Probing())
        field = float(at.Probing()->Number(&field, sizeof(field), 0, 1 << 20));
    else if (at.reads)
        field = at.In().asFloat();
    else
        at.Out() = double(field);
}

void Convert(Io& at, double& field)
{
    if (at.Probing())
        field = double(at.Probing()->Number(&field, sizeof(field), 0, 1 << 30));
    else if (at.reads)
        field = at.In().asDouble();
    else
        at.Out() = field;
}

void Convert(Io& at, std::string& field)
{
    if (at.Probing())
        field = at.Probing()->Text(&field, sizeof(field));
    else if (at.reads)
        field = at.In().asString();
    else
        at.Out() = field;
}

void Convert(Io& at, const char*& field)
{
    if (!at.reads && field) at.Out() = field;
}

void Convert(Io& at, Value& field)
{
    if (at.reads)
        field = at.In();
    else
        at.Out() = field;
}

int32_t NameTable::NumberOf(const char* name, int32_t unknown) const
{
    // A null text is looked up as an empty one, so a table with an empty name gives that row's
    // number and not `unknown`.
    if (!name) name = "";
    for (size_t i = 0; i < size; ++i) {
        if (IsSameText(names ? names[i] : pairs[i].name, name, options & NoCase))
            return names ? int32_t(i) : pairs[i].number;
    }
    return unknown;
}

const char* NameTable::NameOf(int64_t number) const
{
    // With ZeroIsEmpty the first row is not taken for a name, so a caller can tell by null that
    // there is none.
    const size_t first = options & ZeroIsEmpty ? 1 : 0;
    if (names) return number >= int64_t(first) && number < int64_t(size) ? names[number] : nullptr;
    for (size_t i = first; i < size; ++i) {
        if (pairs[i].number == number) return pairs[i].name;
    }
    return nullptr;
}

const char* NameTable::TextOf(int64_t number) const
{
    if (const char* name = NameOf(number)) return name;
    return !(options & ElseFirst) ? "" : names ? names[0] : pairs[0].name;
}

void ConvertName(Io& at, const AnyInt& field, const NameTable& table)
{
    if (at.Probing()) {
        // The sample is the number of the last row, one that has a name in the table.
        const int32_t last = table.names ? int32_t(table.size) - 1 : table.pairs[table.size - 1].number;
        at.Sample(field, last, last);
    } else if (at.reads) {
        const Value& in = at.In();
        // A boolean is looked up by its JSON spelling, so a table can name both of its values.
        const char* text = in.isBool() ? in.asBool() ? "true" : "false" : in.asCString();
        field.Set(table.NumberOf(text, table.options & ElseKeep ? int32_t(field.Get()) : table.otherwise));
    } else if (table.NameOf(field.Get()) || !(table.options & ElseNothing || IsUnknown(field, table.otherwise))) {
        // A number without a name gets here too, unless ElseNothing is set or it is the unknown
        // -1. TextOf then gives an empty text, or the first name with ElseFirst.
        at.Out() = table.TextOf(field.Get());
    }
}

void Convert(Io& at, const NameBits& bits)
{
    if (at.Sample(bits.field, 1, (int64_t(1) << std::min<size_t>(bits.size, 31)) - 1)) return;
    // Writing starts from the field's bits. In() is null then, so the loop over names runs zero
    // times and leaves them as they are.
    uint64_t found = at.reads ? 0 : uint64_t(bits.field.Get());
    const Value& in = at.In();
    const uint32_t count = in.isString() ? 1 : in.isArray() ? in.size() : 0;
    for (uint32_t k = 0; k < count; ++k) {
        const std::string name = (in.isString() ? in : in[k]).asString();
        bool known = false;
        for (size_t i = 0; i < bits.size; ++i) {
            if (!IsSameText(bits.names[i], name.c_str(), bits.options & NoCase)) continue;
            found |= uint64_t(1) << i;
            known = true;
        }
        if (!known && bits.options & UnknownIsFirst) found |= 1;
    }
    if (at.reads) return bits.field.Set(int64_t(found));
    // A record whose bits were all cleared must still write [], or the change would look like a
    // missing member. A new record without bits writes none.
    if (at.IsWhole()) at.Out() = Value(arrayValue);
    for (size_t i = 0; i < bits.size; ++i) {
        if (found >> i & 1) at.Out().append(bits.names[i]);
    }
}

void Convert(Io& at, const Range& range)
{
    if (at.Sample(range.field, range.lowest, range.highest)) return;
    if (!at.reads) {
        // If the bounds admit negative numbers, -1 is an ordinary value and is sent.
        if (range.lowest < 0 || !IsUnknown(range.field, range.otherwise))
            SetNumber(at, range.field, range.field.IsSigned());
        return;
    }
    const int32_t value = at.In().asInt();
    // With bounds 0 to 100 and -1 for anything else, 150 is read as -1, and writing that leaves
    // the member out.
    range.field.Set(at.In().isInt() && value >= range.lowest && value <= range.highest ? value : range.otherwise);
}

void Convert(Io& at, const Numbers& numbers)
{
    const int64_t last = int64_t(numbers.size) - 1;
    if (at.Sample(numbers.field, last, last)) return;
    if (!at.reads) {
        const int64_t position = numbers.field.Get();
        at.Out() = position >= 0 && position <= last ? numbers.table[position] : -1;
        return;
    }
    size_t position = 0;
    while (position < numbers.size && !(at.In().isInt() && at.In().asInt() == numbers.table[position])) ++position;
    // With the table 5, 10, 15 the number 10 is read as position 1, and 7, which ends the search
    // at 3, as 0.
    numbers.field.Set(position < numbers.size ? int64_t(position) : 0);
}

void Convert(Io& at, const Default& number)
{
    // Only a missing member takes this branch. The test for -1 further down concerns writing
    // alone: what a field holds before it is read says nothing.
    if (at.reads && !at.Probing() && at.In().isNull())
        number.field.Set(number.missing);
    else if (at.reads || !IsUnknown(number.field, number.missing))
        ConvertInt(at, number.field);
}

// A device's 0 is kept as 1. The sum is formed in 64 bits, so 2147483647 does not overflow before
// Set() cuts it to the field.
void Convert(Io& at, const PlusOne& number)
{
    if (at.Sample(number.field, 1, 100)) return;
    if (at.reads)
        number.field.Set(int64_t(at.In().asInt()) + 1);
    else if (number.field.Size() == 4 && number.field.IsSigned())
        at.Out() = int32_t(number.field.Get() - 1);  // wraps, as it does when read
    else
        at.Out() = Value(Value::Int64(number.field.Get() - 1));
}

void Convert(Io& at, const UnsignedPlusOne& number)
{
    // In() is null for a missing member, but also when writing and under a probe, so PlusOne
    // handles all three.
    if (at.In().isNull()) return Convert(at, PlusOne{number.field});
    number.field.Set(int64_t(at.In().asUInt()) + 1);
}

void Convert(Io& at, const Flag& flag)
{
    if (at.Sample(flag.field, 1, 1)) return;
    if (at.reads)
        flag.field.Set(at.In().asBool());
    else
        at.Out() = flag.field.Get() != 0;
}

void Convert(Io& at, const FlagOne& flag)
{
    if (at.reads)
        Convert(at, Flag{flag.field});
    else
        at.Out() = flag.field.Get() == 1;
}

void Convert(Io& at, const OneOrZero& flag)
{
    if (at.reads)
        Convert(at, Flag{flag.field});
    else
        at.Out() = int32_t(flag.field.Get() != 0);
}

void Convert(Io& at, const OnlyOne& number)
{
    if (at.reads)
        Convert(at, IsOne{number.field});
    else
        at.Out() = int32_t(number.field.Get() == 1);
}

void Convert(Io& at, const IsOne& flag)
{
    // Under a probe this goes on through FlagOne to Flag, which takes the sample.
    if (at.reads && !at.Probing())
        flag.field.Set(at.In().asInt() == 1);
    else
        Convert(at, FlagOne{flag.field});
}

void Convert(Io& at, const Signed& number)
{
    if (Sampled(at, number.field)) return;
    // A field of 4 bytes that holds 4294967295 goes out as -1; without the cast it would go out as
    // the large number.
    if (at.reads)
        number.field.Set(number.field.Size() == 8 ? at.In().asInt64() : at.In().asInt());
    else
        at.Out() = Value(Value::Int64(number.field.Size() == 4 ? int32_t(number.field.Get()) : number.field.Get()));
}

void Convert(Io& at, const Unsigned& number)
{
    if (Sampled(at, number.field)) return;
    if (at.reads)
        number.field.Set(int64_t(number.field.Size() == 8 ? at.In().asUInt64() : at.In().asUInt()));
    else
        SetNumber(at, number.field, false);
}

void Convert(Io& at, const Buffer& buffer)
{
    // The room is tested before the cast, since a negative one would become a huge size. Without a
    // buffer no member is written.
    if (buffer.text && buffer.room > 0) ConvertText(at, buffer.text, size_t(buffer.room));
}

void Convert(Io& at, const AtMost<std::string>& text)
{
    if (at.reads || at.IsWhole() || text.all.size() <= text.most) return Convert(at, text.all);
    std::string cut = text.all.substr(0, text.most);
    TrimIncompleteUtf8Tail(cut.data(), int(cut.size()));
    // The trim gets only a pointer and cannot shorten the string itself, so the text is taken up
    // to its first zero byte.
    at.Out() = cut.c_str();
}

void Convert(Io& at, const TextsAtMost& texts)
{
    // A plain function pointer cannot capture, so the longest length travels as the context.
    const ElementConverter convert = [](Io& element, void* text, const void* longest) {
        Convert(element, AtMost{*static_cast<std::string*>(text), *static_cast<const uint32_t*>(longest)});
    };
    ConvertVector(at, AtMost{texts.all, texts.most, texts.options}, convert, &texts.longest);
}

uint32_t CountElements(const Io& at, uint32_t most, unsigned options)
{
    if (at.Probing()) return std::min(most, 2u);
    const Value& list = at.In();
    const uint32_t size = list.isArray() ? list.size() : 0;
    if (!(options & (SkipsNull | OnlyObjects))) return std::min(most, size);
    uint32_t count = 0;
    // Counts by the same rule by which ConvertList passes over elements, so a vector of this size
    // is filled exactly: [null, {}, null, {}] gives 2 with SkipsNull.
    for (uint32_t i = 0; i < size && count < most; ++i) count += !IsSkipped(list[i], options);
    return count;
}

void ConvertList(Io& at, const AnyList& list)
{
    char* const first = static_cast<char*>(list.first);
    // From here `size` is narrowed from the capacity: by the device's list when reading, by the
    // count when writing. It never grows, so no element beyond the array is touched.
    size_t size = list.capacity;
    if (at.reads) {
        if (!at.Probing() && !(list.options & ReadsAll))
            size = std::min<size_t>(size, at.In().isArray() ? at.In().size() : 0);
        if (at.Probing() && list.count) {
            size = std::min<size_t>(size, 3);
            // The answer is not used. The call tells the probe where the count lies; its value is
            // set below.
            at.Probing()->Number(list.count->Address(), list.count->Size(), 0, 0);
        }
        // Comes before the return for a null array, so that with CountsNull the caller learns how
        // many elements its room would have taken.
        if (list.count) list.count->Set(int64_t(size));
    } else if (list.count) {
        const int64_t count = list.count->Get();
        if (count >= 0)
            size = std::min(size, size_t(count));
        else if (list.options & NegativeIsNone)
            size = 0;
    }
    if (!first && size > 0) return;  // by CountsNull
    if (!at.reads) {
        // A negative count under NegativeIsNone means no list at all, which is not the same as an
        // empty one.
        const bool isNone = size == 0 && !(list.options & NegativeIsNone && list.count && list.count->Get() < 0);
        if (list.options & NullWhenEmpty && size == 0) at.Out() = Value();
        if (list.options & ArrayWhenEmpty || (isNone && at.IsWhole())) {
            Value none(arrayValue);
            at.Out().swap(none);  // assigning it to a list would leave null
        }
        // A new record would have no member here. The note lets Changed() treat this [] as no
        // change when the record had written nothing here before.
        if (isNone && !(list.options & (NullWhenEmpty | ArrayWhenEmpty)) && at.IsWhole()) at.Out().setNote(Note::Blank);
    }
    const bool skips = list.options & (SkipsNull | OnlyObjects) && !at.In().isNull();
    // `i` counts the record's elements and `next` the device's. They part where one is skipped:
    // for [null, A, B] with SkipsNull, A is element 1 there and goes to place 0 here.
    uint32_t next = 0;
    for (size_t i = 0; i < size; ++i) {
        while (skips && next < at.In().size() && IsSkipped(at.In()[next], list.options)) ++next;
        Io element = at.Element(next++);
        if (at.reads && list.renew && !at.Probing()) list.renew(first + i * list.stride);
        list.convert(element, first + i * list.stride, list.context);
        // Gives an element a place even if its converter wrote nothing, so that a list of three
        // elements goes out with three.
        if (!at.reads && !(list.options & OnlyWritten)) element.Out();
    }
}

}  // namespace Qorlix::Json
