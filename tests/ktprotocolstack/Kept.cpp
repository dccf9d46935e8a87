#include "tests/ktprotocolstack/Kept.h"

#include <gtest/gtest.h>

#include <algorithm>
#include <cstring>
#include <memory>
#include <set>
#include <string>

using namespace Qorlix::Json;

namespace {

// Gives samples, and learns where the members are.
class Samples : public Probe
{
public:
    struct Member
    {
        char* at;
        size_t size;
        int64_t lowest, highest;  // both 0: the length of a list
        std::string text;         // of a text
    };
    std::vector<Member> members;

private:
    int64_t Number(void* field, size_t size, int64_t lowest, int64_t highest) override
    {
        members.push_back({static_cast<char*>(field), size, lowest, highest, ""});
        return lowest + int64_t(uint64_t(++m_last) % (uint64_t(highest - lowest) + 1));
    }
    std::string Text(void* field, size_t size) override
    {
        members.push_back({static_cast<char*>(field), size, 0, 0, std::to_string(++m_last)});
        return members.back().text;
    }

    int64_t m_last = 0;
};

std::string TextOf(const Value& value)
{
    std::string text = value.toCompactString();
    while (!text.empty() && text.back() == '\n') text.pop_back();
    return text.size() > 150 ? text.substr(0, 150) + "..." : text;
}

// What a newer device has besides: a member in each object.
Value WithNews(const Value& value)
{
    Value all(value.type());
    if (value.type() < arrayValue) return value;
    if (value.type() == arrayValue) {
        for (const Value& element : value) all.append(WithNews(element));
        return all;
    }
    for (const std::string& name : value.getMemberNames()) all[name] = WithNews(value[name]);
    all["Unheard"]["of"][0] = 1;
    return all;
}

// Other names and longer texts in place of those that are known, and longer lists; those within others are not so long.
Value Newer(const Value& value, uint32_t times = 50)
{
    Value all(value.type());
    if (value.isString()) {
        const std::string text = value.asString();
        const bool isFree =
            text.find_first_not_of("0123456789") == text.npos || text.find_first_of("0123456789") == text.npos;
        return isFree && !text.empty() ? Value("New" + text + std::string(300, 'x')) : value;
    }
    if (value.type() < arrayValue) return value;
    if (value.type() == objectValue) {
        for (const std::string& name : value.getMemberNames()) all[name] = Newer(value[name], times);
        return all;
    }
    for (uint32_t i = 0; i < value.size() * times && i < 2000; ++i)
        all.append(Newer(value[i % value.size()], times / 7 + 1));
    return all;
}

// Devices expect these members as the library writes them, whatever they have told.
constexpr std::string_view kExpected[] = {
    "kt::records::RegisterUserStateRecord VideoTalkState",
    "kt::settings::CFG_TRUST_LIST_INFO Type",
};

class Keeper
{
public:
    explicit Keeper(const KeptRecordKind& record) : m_record(record) {}

    void Run()
    {
        SCOPED_TRACE(m_record.name);
        const Held sample = New();
        Samples samples;
        Io in(samples);
        m_record.kind.convert(in, sample.get());
        const Value sampled = Plain(sample.get());
        const Held settled = Read(sampled);
        if (!settled) return;
        const Value plain = Plain(settled.get());
        if (plain.type() != objectValue) return;
        for (const Value& told : {WithNews(plain), Newer(plain), Newer(WithNews(plain))}) {
            if (const Held read = Read(told)) Compare(told, told, told, Sent(*read), "");
        }
        const char* const base = static_cast<char*>(sample.get());
        ChangeEach(WithNews(plain), samples, base);
        EmptyEach(plain);
        for (const Value& told : {WithNews(plain), Lean(WithNews(plain)), Value(objectValue)})
            TakeEachBack(told, samples, base);
        TellLess(WithNews(plain));
        TakeBlocksBack();
        if (!m_faults.empty()) ADD_FAILURE() << m_record.name << m_faults;
    }

private:
    struct Held
    {
        std::shared_ptr<void> record;
        void* get() const { return record.get(); }
        explicit operator bool() const { return bool(record); }
        const Held& operator*() const { return *this; }
    };
    Held New() const { return {{m_record.kind.make(), m_record.kind.release}}; }

    Held Read(const Value& told) const  // none: the record refuses
    {
        const Held read = New();
        Io in = Io::Reader(told);
        if (!m_record.kind.convert(in, read.get())) return {};
        return m_record.copy ? Copy(read) : read;
    }
    Held Copy(const Held& record) const
    {
        const Held copy = New();
        m_record.copy(record.get(), copy.get());
        return copy;
    }
    Value Sent(const Held& record) const
    {
        Value sent;
        Io out = Io::Writer(sent);
        m_record.kind.convert(out, record.get());
        return sent;
    }
    // What the record has by itself.
    Value Plain(void* record) const
    {
        Value sent;
        Pass forgets{.way = Pass::Way::Forgets};
        Io out = Io::Writer(sent, &forgets);
        m_record.kind.convert(out, record);
        return sent;
    }

    template <class Do>
    void ForEach(const Samples& samples, const char* base, Do work)
    {
        const size_t step = samples.members.size() / 300 + 1;
        for (size_t i = 0; i < samples.members.size(); i += step) {
            const Samples::Member& member = samples.members[i];
            if (member.at < base || member.at >= base + m_record.kind.size) continue;  // on the heap
            if (!member.text.empty() && member.text != member.at) continue;            // likewise
            m_isCount = member.highest == 0 && member.text.empty();
            work(member, member.at - base);
        }
    }
    // Also with what a new record leaves out.
    Value Whole(void* record) const
    {
        Value all;
        Pass whole{.way = Pass::Way::AsRead};
        Io out = Io::Writer(all, &whole);
        m_record.list(out, record);
        return all;
    }

    void ChangeEach(const Value& told, const Samples& samples, const char* base)
    {
        ForEach(samples, base, [&](const Samples::Member& member, ptrdiff_t offset) {
            const Held read = Read(told);
            const Value was = Plain(read.get());
            Change(static_cast<char*>(read.get()) + offset, member);
            const Value now = Plain(read.get()), sent = Sent(read);
            // Of two members for one value the record by itself sends the other one.
            if (!(was == now) || Differences(told, sent) > 1) Compare(told, was, now, sent, "");
        });
    }
    using Path = std::vector<std::string>;
    static const Value* At(const Value* document, const Path& path)
    {
        for (const std::string& name : path) document = MemberOf(document, name.c_str());
        return document;
    }
    // Each member that was told becomes 0 or empty, also a list on the heap. It must be sent, or nobody could take away
    // a limit, or the last element.
    void EmptyEach(const Value& told, const Path& path = {})
    {
        const Value& value = *At(&told, path);
        if (value.type() == objectValue) {
            for (const std::string& name : value.getMemberNames()) {
                Path next = path;
                next.push_back(name);
                EmptyEach(told, next);
            }
            return;
        }
        // Names and dates have no empty text.
        if (value.isString() && value.asString().find_first_not_of("0123456789") != std::string::npos) return;
        Value now = told, *at = &now;
        std::string place;
        for (const std::string& name : path) {
            at = &(*at)[name];
            place += (place.empty() ? "" : ".") + name;
        }
        *at = Value(value.type());
        const Held read = Read(told);
        Io in = Io::Reader(now);
        m_record.list(in, read.get());
        const Value sent = Sent(read);
        if (!At(&sent, path)) Report(place, TextOf(value) + " cannot be taken away");
    }
    // A change is sent and then taken back, each time with a copy of the application's record. A device, which keeps
    // what it is not told, must have again what it told.
    void TakeEachBack(const Value& told, const Samples& samples, const char* base)
    {
        const Held own = Read(told);
        if (!own || !m_record.copy) return;
        const Value was = Whole(own.get());
        ForEach(samples, base, [&](const Samples::Member& member, ptrdiff_t offset) {
            char* const at = static_cast<char*>(own.get()) + offset;
            const std::string bytes(at, member.size);
            Value device = told;
            Change(at, member);
            Take(device, Sent(Copy(own)));
            std::memcpy(at, bytes.data(), bytes.size());
            Take(device, Sent(Copy(own)));
            ExpectBack(told, was, device, "");
        });
    }
    static void Take(Value& device, const Value& sent)
    {
        if (device.type() != objectValue || sent.type() != objectValue) {
            device = Value();
            device = sent;
            return;
        }
        for (const std::string& name : sent.getMemberNames()) Take(device[name], sent[name]);
    }
    // Devices do not tell theirs, so an empty one changes nothing.
    static bool IsPassword(const std::string& path) { return strcasestr(path.c_str(), "password"); }
    static bool IsNothing(const Value& value)
    {
        if (value.type() >= arrayValue) return std::all_of(value.begin(), value.end(), IsNothing);
        return value.isString() ? value == Value("") : value.asDouble() == 0;
    }
    // What it had not told is now as the record has it when nothing was told. Some members have no text for that.
    void ExpectBack(const Value& told, const Value& was, const Value& device, const std::string& path)
    {
        if (device.type() == objectValue && (told.isNull() || told.type() == objectValue)) {
            for (const std::string& name : device.getMemberNames())
                ExpectBack(told[name], was.type() == objectValue ? was[name] : Value::null, device[name],
                           path.empty() ? name : path + "." + name);
        } else if (told.isNull() && IsPassword(path)) {
            if (device == Value("")) Report(path, "is deleted, though it was not told");
        } else if (!(device == told) && !(told.isNull() && (was.isNull() || device == was || IsNothing(device)))) {
            Report(path, "was " + TextOf(told) + ", and stays " + TextOf(device) + " when a change is taken back");
        }
    }
    static void Change(char* at, const Samples::Member& member)
    {
        if (!member.text.empty()) return void(std::memcpy(at, "x", 2));
        int64_t number = 0;
        if (member.size > sizeof number) return void(++*at);  // a time: the next year
        std::memcpy(&number, at, member.size);
        number = member.highest == 0 ? 0 : number != member.highest ? member.highest : number - 1;
        std::memcpy(at, &number, member.size);
    }

    static int Differences(const Value& told, const Value& sent)
    {
        if (told.type() != objectValue || sent.type() != objectValue) return !(told == sent);
        int count = 0;
        for (const std::string& name : told.getMemberNames()) count += Differences(told[name], sent[name]);
        for (const std::string& name : sent.getMemberNames()) count += !told.isMember(name);
        return count;
    }

    // `was` and `now` are what the record has by itself, before and after the change.
    void Compare(const Value& told, const Value& was, const Value& now, const Value& sent, const std::string& path)
    {
        const auto expected = std::find(std::begin(kExpected), std::end(kExpected), m_record.name + (" " + path));
        if (expected != std::end(kExpected)) return;
        const bool areObjects = told.type() == objectValue && sent.type() == objectValue;
        if (was == now && !areObjects) {
            if (!(sent == told) && !told.isNull()) Report(path, TextOf(told) + " comes back as " + TextOf(sent));
        } else if (was.type() == objectValue && now.type() == objectValue) {
            std::set<std::string> names;
            for (const Value* value : {&told, &was, &now, &sent}) {
                const Value::Members some = value->type() == objectValue ? value->getMemberNames() : Value::Members();
                names.insert(some.begin(), some.end());
            }
            for (const std::string& name : names)
                Compare(told[name], was[name], now[name], sent[name], path.empty() ? name : path + "." + name);
        } else if (m_isCount && was.type() == arrayValue && sent == Value(arrayValue)) {
            return;  // of two lists for one value, the one that the record by itself sends was emptied
        } else if (was.type() == arrayValue && now.type() == arrayValue && was.size() == now.size()) {
            for (uint32_t i = 0; i < now.size(); ++i) Compare(told[i], was[i], now[i], sent[i], path + "[]");
        } else if (was.type() == arrayValue && (now.isNull() || now.size() == 0)) {
            const bool isSwitchedOff = !m_isCount && (sent == told || sent.isNull());  // by a flag, and may stay
            if (!isSwitchedOff && (sent.type() != arrayValue || sent.size() > 0))
                Report(path, "was emptied, and is sent as " + TextOf(sent));
        } else if (now.type() < arrayValue && !now.isNull() && !(sent == now) &&
                   !(now.isIntegral() && sent.isIntegral() && now.asInt() == sent.asInt())) {
            Report(path, "is now " + TextOf(now) + ", and is sent as " + TextOf(sent));
        }
    }

    static Value Lean(const Value& told)
    {
        Value lean(told.type());
        if (told.type() == arrayValue) {
            for (const Value& element : told) lean.append(Lean(element));
        } else if (told.type() == objectValue) {
            for (const std::string& name : told.getMemberNames()) {
                if (told[name].type() >= arrayValue) lean[name] = Lean(told[name]);
            }
        } else {
            return Value();
        }
        return lean;
    }
    void TellLess(const Value& told)
    {
        for (const Value& lean : {Value(objectValue), Lean(told)}) {
            const Held used = New(), fresh = New();
            if (!m_record.parse(told, used.get()) || !m_record.parse(lean, used.get())) continue;
            m_record.parse(lean, fresh.get());
            const Value stays = Plain(used.get()), expected = Plain(fresh.get());
            if (!(stays == expected))
                Report("", "a second answer leaves " + TextOf(stays) + " instead of " + TextOf(expected));
        }
    }

    void TakeBlocksBack()
    {
        if (!m_record.lend) return;
        const Held record = New();
        const auto blocks = m_record.lend(record.get());
        Samples samples;
        Io sampling(samples);
        m_record.kind.convert(sampling, record.get());
        const Value told = WithNews(Plain(record.get()));
        Io in = Io::Reader(told);
        m_record.kind.convert(in, record.get());
        m_record.takeBack(record.get());
        Compare(told, told, told, Sent(record), "");
    }

    void Report(const std::string& path, const std::string& what)
    {
        if (m_known.insert(path).second) m_faults += "\n  " + path + ": " + what;
    }

    const KeptRecordKind& m_record;
    bool m_isCount = false;  // whether the length of a list was changed
    std::set<std::string> m_known;
    std::string m_faults;
};

}  // namespace

void ExpectKept(const std::vector<KeptRecordKind>& records)
{
    for (const KeptRecordKind& record : records) Keeper(record).Run();
}
