#include "Json/Original.h"

#include <algorithm>
#include <functional>
#include <utility>

#include "Json/Fields.h"

namespace Qorlix::Json {
namespace {

struct Step
{
    const char* member;  // null: an element
    uint32_t index = 0;
};

bool IsNothing(const Value& value)
{
    if (value.type() >= arrayValue) return std::all_of(value.begin(), value.end(), IsNothing);
    return value.isString() ? value == Value("") : !value.asBool();
}

// The original of another record of the same type. Some lists ask whether there is one.
Original& OriginalIn(const KeptRecord& kept, void* record)
{
    const ptrdiff_t offset = reinterpret_cast<char*>(&kept.original) - static_cast<char*>(kept.record);
    return *reinterpret_cast<Original*>(static_cast<char*>(record) + offset);
}

// What a device told of a record, with what has changed in it since.
class Changes
{
public:
    // `untold` gives what the record writes when nothing was told of it.
    Changes(std::function<Value()> untold, std::vector<Pass::Kept>& kept)
        : m_readNothing(std::move(untold)), m_kept(kept)
    {
        std::sort(kept.begin(), kept.end(), [](const auto& a, const auto& b) { return a.written < b.written; });
    }

    // `now` is what the record writes, and `before` what it wrote when it had just been read from `original`.
    Value Merge(const Value& original, const Value& before, const Value& now)
    {
        const Pass::Kept* const kept = Find(now);
        if (kept && (!kept->isNew || m_inList)) return now;
        const bool isToldEmpty = original.isNull() && &original != &Value::null;
        if (now.type() == objectValue && !(now == before && isToldEmpty)) return Members(original, before, now);
        if (now == before) return !now.isNull() && IsOtherForm(original, now) ? now : original;
        if (now.isNull() && before.type() == objectValue && IsLists(before)) return Members(original, before, now);
        if (now.type() == arrayValue || (now.isNull() && before.type() == arrayValue))
            return List(original, before, now);
        return now;
    }

private:
    const Pass::Kept* Find(const Value& value) const
    {
        const auto at =
            std::lower_bound(m_kept.begin(), m_kept.end(), &value,
                             [](const Pass::Kept& kept, const Value* written) { return kept.written < written; });
        return at != m_kept.end() && at->written == &value ? &*at : nullptr;
    }

    Value Members(const Value& original, const Value& before, const Value& now)
    {
        const Value& told = original.type() == objectValue ? original : Value::null;
        const Value& was = before.type() == objectValue ? before : Value::null;
        Value all(objectValue);
        for (auto at = now.begin(); at != now.end(); ++at) {
            const char* const name = at.memberName();
            m_path.push_back({name});
            const Value& toldHere = Find(told, name);
            if (&toldHere != &Value::null || !(*at == was[name]) || IsToldElsewhere(*at))
                all[name] = Merge(toldHere, was[name], *at);
            m_path.pop_back();
        }
        for (auto at = told.begin(); at != told.end(); ++at) {
            const char* const name = at.memberName();
            if (&Find(now, name) != &Value::null) continue;
            if (!was.isMember(name))
                all[name] = *at;
            else if (IsLists(was[name]))
                all[name] = Merge(*at, was[name], Value::null);
        }
        return all;
    }

    // A list that had elements, or a record of such lists alone. When nothing is written of it any more, it was
    // emptied.
    static bool IsLists(const Value& before)
    {
        if (before.type() < arrayValue || before.size() == 0) return false;
        return before.type() == arrayValue || std::all_of(before.begin(), before.end(), &IsLists);
    }

    // Some members are told in another form than they are sent in, such as a text for an object, or elsewhere.
    static bool IsOtherForm(const Value& original, const Value& now)
    {
        if (original.isNull()) return &original == &Value::null;
        if (original.type() != now.type()) return original.type() >= arrayValue || now.type() >= arrayValue;
        for (uint32_t i = 0; now.type() == arrayValue && i < now.size() && i < original.size(); ++i) {
            if (!now[i].isNull() && IsOtherForm(std::as_const(original)[i], now[i])) return true;
        }
        return false;
    }

    // Letter case alone makes no other member: what is read as "id" may be sent as "ID".
    static const Value& Find(const Value& members, const char* name)
    {
        if (const Value& exactly = members[name]; &exactly != &Value::null) return exactly;
        for (auto at = members.begin(); at != members.end(); ++at) {
            if (IsSameText(at.memberName(), name, true)) return *at;
        }
        return Value::null;
    }

    // Some members are read under one name and sent under another.
    bool IsToldElsewhere(const Value& unchanged)
    {
        if (IsNothing(unchanged)) return false;
        if (!m_untold) m_untold = std::make_unique<Value>(m_readNothing());
        const Value* untold = m_untold.get();
        for (const Step& step : m_path) untold = step.member ? &(*untold)[step.member] : &(*untold)[step.index];
        return !(*untold == unchanged);
    }

    Value List(const Value& original, const Value& before, const Value& now)
    {
        const bool wasInList = std::exchange(m_inList, true);
        Value all = now.size() == 0                             ? Value(arrayValue)
                    : Find(now[0]) || Find(now[now.size() - 1]) ? Records(original, before, now)
                    : IsSet(original, before)                   ? Set(original, before, now)
                                                                : Elements(original, before, now);
        m_inList = wasInList;
        return all;
    }

    // Each element has merged its own original.
    Value Records(const Value& original, const Value& before, const Value& now)
    {
        Value all(arrayValue);
        const uint32_t size = SizeOf(original, before, now);
        for (uint32_t i = 0; i < size; ++i) all.append(now[i]);
        // Those for which the record had no room. `before` has the others, but for the empty ones that it passes over.
        uint32_t next = 0;
        for (uint32_t i = 0; i < before.size() && next < Told(original); ++i) {
            while (next < Told(original) && !(original[next] == before[i])) ++next;
            ++next;
        }
        for (; next < Told(original); ++next) all.append(original[next]);
        return all;
    }

    // Texts, numbers and lists, which do not say which of them they were: what was removed or added is where the list
    // differs.
    Value Elements(const Value& original, const Value& before, const Value& now)
    {
        const uint32_t size = SizeOf(original, before, now), common = std::min(before.size(), now.size());
        uint32_t first = 0, last = 0;
        while (first < common && now[first] == before[first]) ++first;
        while (last < common - first && now[now.size() - 1 - last] == before[before.size() - 1 - last]) ++last;
        Value all(arrayValue);
        const std::vector<uint32_t> places = Places(original, before);
        for (uint32_t i = 0; i < size; ++i) {
            const bool counts = now.size() == before.size() || i < first || i >= now.size() - last;
            const uint32_t was = i < first ? i : i + before.size() - now.size();
            m_path.push_back({nullptr, i});
            all.append(counts && places[was] < Told(original) ? Merge(original[places[was]], before[was], now[i])
                                                              : now[i]);
            m_path.pop_back();
        }
        for (uint32_t i = 0; i < Told(original); ++i) {
            if (!std::binary_search(places.begin(), places.end(), i)) all.append(original[i]);
        }
        return all;
    }

    // Where each element stood in the device's list. Of lists, a record may pass over those that it does not know.
    static std::vector<uint32_t> Places(const Value& original, const Value& before)
    {
        std::vector<uint32_t> places(before.size());
        uint32_t next = 0;
        for (uint32_t i = 0; i < before.size(); ++i) {
            const bool passesOver = Told(original) > before.size() && before[i].type() == arrayValue;
            uint32_t place = passesOver ? next : Told(original);
            while (place < Told(original) && !(original[place] == before[i])) ++place;
            places[i] = place < Told(original) ? place : next;
            next = places[i] + 1;
        }
        return places;
    }

    // Some records have a device's names or numbers in an order of their own, or only those that they know.
    static bool IsSet(const Value& original, const Value& before)
    {
        if (Told(original) < before.size()) return false;
        std::vector<bool> found(original.size());
        bool inOrder = true;
        for (uint32_t i = 0; i < before.size(); ++i) {
            if (before[i].type() >= arrayValue) return false;
            uint32_t place = original[i] == before[i] && !found[i] ? i : 0;
            while (place < original.size() && (found[place] || !(original[place] == before[i]))) ++place;
            if (place == original.size()) return false;
            found[place] = true;
            inOrder &= place == i;
        }
        return !inOrder;
    }
    static Value Set(const Value& original, const Value& before, const Value& now)
    {
        Value all(arrayValue);
        for (uint32_t i = 0; i < Told(original); ++i) {
            const Value& told = original[i];
            if (PlaceOf(told, now) < now.size() || PlaceOf(told, before) == before.size()) all.append(told);
        }
        for (uint32_t i = 0; i < now.size(); ++i) {
            if (PlaceOf(now[i], before) == before.size()) all.append(now[i]);
        }
        return all;
    }
    static uint32_t PlaceOf(const Value& element, const Value& list)  // its size: nowhere
    {
        uint32_t place = 0;
        while (place < list.size() && !(list[place] == element)) ++place;
        return place;
    }

    static uint32_t Told(const Value& original) { return original.type() == arrayValue ? original.size() : 0; }
    // A record may write a longer list than the device told: the rest of it only as far as it was changed.
    static uint32_t SizeOf(const Value& original, const Value& before, const Value& now)
    {
        uint32_t size = now.size();
        if (size != before.size()) return size;
        while (size > Told(original) && now[size - 1] == before[size - 1]) --size;
        return size;
    }

    const std::function<Value()> m_readNothing;
    const std::vector<Pass::Kept>& m_kept;
    std::unique_ptr<Value> m_untold;
    std::vector<Step> m_path;  // to the value in hand
    bool m_inList = false;
};

// What `list` writes of the record.
bool Write(Value& value, const KeptRecord& kept, void* record, Pass& pass)
{
    Io out = Io::Writer(value, &pass);
    return kept.list(out, record);
}

// What the record writes when nothing was told of it.
Value WriteUntold(const KeptRecord& kept)
{
    const std::unique_ptr<void, void (*)(void*)> record(kept.make(), kept.release);
    const std::shared_ptr<void> room = kept.giveRoom(record.get(), kept.record);
    const Original nothing = std::make_shared<Value>(objectValue);
    Io in = Io::Reader(*nothing);
    kept.list(in, record.get());
    OriginalIn(kept, record.get()) = nothing;
    Value untold;
    Io out = Io::Writer(untold);
    kept.list(out, record.get());
    return untold;
}

bool WriteChanges(Io& at, const KeptRecord& kept)
{
    using Record = std::unique_ptr<void, void (*)(void*)>;
    const Record asRead(kept.make(), kept.release);
    const std::shared_ptr<void> room = kept.giveRoom(asRead.get(), kept.record);
    Pass reading{.document = kept.original};
    Io in = Io::Reader(*kept.original, &reading);
    kept.list(in, asRead.get());
    OriginalIn(kept, asRead.get()) = kept.original;
    const char *const record = static_cast<const char*>(kept.record), *const was = static_cast<char*>(asRead.get());
    // Of two members for one value both write the same.
    Pass verbatim{.way = Pass::Way::Verbatim, .record = was, .other = record, .size = kept.size};
    Pass changes{.record = record, .other = was, .size = kept.size};
    Value before, now;
    Write(before, kept, asRead.get(), verbatim);
    if (!Write(now, kept, kept.record, changes)) return false;
    if (now.isNull() && before.type() == objectValue) now = Value(objectValue);  // its members were removed
    Value all = Changes([&] { return WriteUntold(kept); }, changes.kept).Merge(*kept.original, before, now);
    Value& out = at.Out();
    if (all.type() != objectValue || out.type() != objectValue) {
        out.swap(all);
        return true;
    }
    for (auto member = all.begin(); member != all.end(); ++member) out[member.memberName()].swap(*member);
    return true;
}

}  // namespace

Value WithChanges(const Value& told, const Value& before, const Value& now, const Value& untold)
{
    std::vector<Pass::Kept> none;
    return Changes([&] { return untold; }, none).Merge(told, before, now);
}

Original OriginalOf(const Value& told)
{
    return told.isNull() ? nullptr : std::make_shared<const Value>(told);
}

bool ConvertKept(Io& at, const KeptRecord& kept)
{
    Pass* const pass = at.InPass();
    if (at.reads) {
        const bool forgets = at.Probing() || at.In().isNull() || (pass && pass->way == Pass::Way::Forgets);
        if (forgets || (pass && pass->document)) {
            const bool accepted = kept.list(at, kept.record);
            kept.original = forgets ? nullptr : Original(pass->document, &at.In());
            return accepted;
        }
        Pass reading{.document = OriginalOf(at.In())};
        Io in = Io::Reader(*reading.document, &reading);
        const bool accepted = kept.list(in, kept.record);
        kept.original = reading.document;
        return accepted;
    }
    if (pass && pass->way == Pass::Way::Forgets) return kept.list(at, kept.record);
    if (pass && pass->way == Pass::Way::Verbatim) {
        if (!kept.original) return kept.list(at, kept.record);
        at.Out() = *kept.original;
        return true;
    }
    const bool accepted = kept.original ? WriteChanges(at, kept) : kept.list(at, kept.record);
    if (pass && at.Written()) pass->kept.push_back({at.Written(), !kept.original});
    return accepted;
}

}  // namespace Qorlix::Json
