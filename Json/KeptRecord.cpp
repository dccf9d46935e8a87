// How a record with an original is read and written.
#include <optional>
#include <utility>

#include "Json/Fields.h"

namespace Qorlix::Json {
namespace {

using Way = Pass::Way;

// The original of another record of the same type.
Original& OriginalIn(const KeptRecord& kept, const void* record)
{
    const ptrdiff_t offset = reinterpret_cast<char*>(&kept.original) - static_cast<char*>(kept.record);
    return *reinterpret_cast<Original*>(const_cast<char*>(static_cast<const char*>(record)) + offset);
}

// The record as it was when it had just been read.
class RecordAsRead
{
public:
    explicit RecordAsRead(const KeptRecord& kept) : m_record(kept.make(), kept.release)
    {
        const void* const lent = kept.original.LentTo(kept.make);
        if (lent) m_blocks[0] = kept.lend(get(), lent, kept.record, false);
        Pass again{.way = Way::Again, .document = {std::shared_ptr<void>(), kept.original.get()}};
        Io in = Io::Reader(*kept.original, &again);
        kept.list(in, get());
        if (lent) m_blocks[1] = kept.lend(get(), lent, kept.record, true);
        OriginalIn(kept, get()) = kept.original;
    }
    char* get() const { return static_cast<char*>(m_record.get()); }

private:
    const Allowance::Loan m_loan;
    std::vector<std::shared_ptr<void>> m_blocks[2];
    const std::unique_ptr<void, void (*)(void*)> m_record;
};

void Put(Value& text, Io& at, bool isSettled)
{
    Value& out = at.Out();
    if (text.type() == objectValue && out.type() == objectValue) {  // a list may add to what another one has written
        for (auto member = text.begin(); member != text.end(); ++member) out[member.memberName()].swap(*member);
    } else {
        out.swap(text);
    }
    if (isSettled) out.setNote(Note::Settled);
}

bool WriteChanges(Io& at, const KeptRecord& kept)
{
    const Value& told = *kept.original;
    const bool isOutermost = !at.IsWhole();
    const std::shared_ptr<const Value> last = isOutermost ? kept.original.LastText() : nullptr;
    const Value* const held = isOutermost ? last.get() : at.Held();
    const RecordAsRead asItWas(kept);
    const char* const record = static_cast<const char*>(kept.record);
    Pass asRead{
        .way = Way::AsRead, .record = asItWas.get(), .other = record, .size = kept.size, .told = &told, .held = held};
    Pass asIs{
        .way = Way::AsIs, .record = record, .other = asItWas.get(), .size = kept.size, .told = &told, .held = held};
    Value before, now;
    Io first = Io::Writer(before, &asRead), second = Io::Writer(now, &asIs);
    kept.list(first, asItWas.get());
    if (!kept.list(second, kept.record)) return false;
    if (now.isNull() && before.type() == objectValue) now = Value(objectValue);  // all that it sent is gone
    const bool isNew = told.isNull() && !(before == now);  // null is no record of which anything could stay
    const bool isMoved = !isOutermost && at.Told() && at.Told() != &told;
    const Was was = isNew ? Was{.held = held} : Was{&told, &before, held, isMoved};
    Value text = Changed(was, now).value_or(told);
    if (isOutermost && !(text == *held)) kept.original.SetLastText(text);
    Put(text, at, !isOutermost);
    return true;
}

// Whether a record without an original stands in the place of one that was told, or was put on the heap, where those
// that were read have one. Else nothing was told of it.
bool IsNew(const KeptRecord& kept, const Pass& pass)
{
    if (!pass.other) return false;
    const ptrdiff_t offset = static_cast<char*>(kept.record) - pass.record;
    const bool isOnHeap = offset < 0 || size_t(offset) >= pass.size;
    return isOnHeap || OriginalIn(kept, pass.other + offset);
}

bool Read(Io& at, const KeptRecord& kept)
{
    Pass* const pass = at.InPass();
    if (&at.In() == &Value::null || at.Probing() || (pass && pass->way == Way::Forgets)) {
        kept.original = nullptr;
        return kept.list(at, kept.record);
    }
    std::shared_ptr<const void> lent = kept.lentTo ? kept.lentTo(kept.record) : nullptr;
    if (pass && pass->document) {
        const bool accepted = pass->way == Way::Again || kept.list(at, kept.record);
        kept.original = Original({pass->document, &at.In()}, std::move(lent), kept.make);
        return accepted;
    }
    Pass reading{.document = std::make_shared<const Value>(at.In())};
    Io in = Io::Reader(*reading.document, &reading);
    const bool accepted = kept.list(in, kept.record);
    kept.original = at.In().isNull() ? nullptr : Original(reading.document, std::move(lent), kept.make);
    return accepted;
}

}  // namespace

bool ConvertKept(Io& at, const KeptRecord& kept)
{
    if (at.reads) return Read(at, kept);
    const Way way = at.InPass() ? at.InPass()->way : Way::Plain;
    if (way == Way::AsRead && kept.original) {
        at.Out() = *kept.original;
        return true;
    }
    if (way != Way::Forgets && kept.original) return WriteChanges(at, kept);
    const bool accepted = kept.list(at, kept.record);
    if (way == Way::AsIs && at.Written() && IsNew(kept, *at.InPass())) at.Out().setNote(Note::New);
    return accepted;
}

}  // namespace Qorlix::Json
