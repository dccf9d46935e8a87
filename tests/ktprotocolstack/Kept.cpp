#include "tests/ktprotocolstack/Kept.h"

#include <algorithm>
#include <cstring>
#include <memory>
#include <set>

using namespace Qorlix::Json;

namespace {

constexpr char kMark[] = "#";  // the number of an object, among its members

// What is looked up and is not there, by the object's number; while somebody listens.
std::set<std::pair<int, std::string>>* g_asked = nullptr;

using Record = std::unique_ptr<void, void (*)(void*)>;

class Samples : public Probe
{
    int64_t Number(void*, size_t, int64_t lowest, int64_t highest) override
    {
        return lowest + int64_t(uint64_t(++m_last) % (uint64_t(highest - lowest) + 1));
    }
    std::string Text(void*, size_t) override { return std::to_string(++m_last); }

    int64_t m_last = 0;
};

GivenBack GiveRecordBack(const KeptCase& row, const Value& told)
{
    const Record read(row.kind->make(), row.kind->release);
    Io in = Io::Reader(told);
    row.kind->convert(in, read.get());
    GivenBack back;
    back.record.assign(static_cast<const char*>(read.get()), row.kind->size);
    const Record copy(row.copy ? row.copy(read.get()) : nullptr, row.kind->release);
    Io out = Io::Writer(back.written);
    row.kind->convert(out, copy ? copy.get() : read.get());
    return back;
}

// An address says only that there is something.
void HideAddresses(std::string& bytes)
{
    for (size_t at = 0; at + 8 <= bytes.size(); at += 8) {
        uint64_t word;
        std::memcpy(&word, &bytes[at], sizeof word);
        if (word >> 32 >= 0x5500 && word >> 32 < 0x8000) std::memset(&bytes[at], 1, sizeof word);
    }
}

bool IsNumber(const Value& value)
{
    return value.type() >= intValue && value.type() <= realValue;
}

bool IsNothing(const Value& value)
{
    return value.isNull() || (value.type() == stringValue && value.asString().empty()) ||
           (value.type() != stringValue && value.type() < arrayValue && value.asDouble() == 0) ||
           (value.type() >= arrayValue && value.size() == 0);
}

bool IsSame(const Value& one, const Value& other)
{
    if (one.isBool() != other.isBool()) return !one.isNull() && !other.isNull() && one.asBool() == other.asBool();
    return one == other || (IsNumber(one) && IsNumber(other) && one.asDouble() == other.asDouble());
}

void Overlay(Value& value, const Value& other)
{
    if (other.type() != objectValue) return void(value = other);
    for (const std::string& name : other.getMemberNames()) Overlay(value[name], other[name]);
}

// Two objects of a long list are enough.
Value Shortened(const Value& value)
{
    Value copy(value.type());
    if (value.type() == objectValue) {
        for (const std::string& name : value.getMemberNames()) copy[name] = Shortened(value[name]);
    } else if (value.type() == arrayValue) {
        const uint32_t size = value[0].type() == objectValue && value.size() > 4 ? 2 : value.size();
        for (uint32_t i = 0; i < size; ++i) copy[i] = Shortened(value[i]);
    } else {
        copy = value;
    }
    return copy;
}

std::string TextOf(const Value& value)
{
    std::string text = value.toCompactString();
    if (text.ends_with('\n')) text.pop_back();
    return text.size() > 60 ? text.substr(0, 60) + "..." : text;
}

class Keeper
{
public:
    explicit Keeper(const KeptCase& row) : m_row(row), m_used(row.exceptions.size()) {}

    void Run()
    {
        if (!m_row.sample || !m_row.giveBack) {
            const Record sample(m_row.kind->make(), m_row.kind->release);
            Samples samples;
            Io in(samples);
            m_row.kind->convert(in, sample.get());
            Io out = Io::Writer(m_told);
            m_row.kind->convert(out, sample.get());
        }
        if (m_row.sample) Overlay(m_told, Parse(m_row.sample));
        m_told = Shortened(m_told);
        const Record fresh(m_row.kind->make(), m_row.kind->release);
        Io out = Io::Writer(m_untouched);
        m_row.kind->convert(out, fresh.get());
        Learn();
        Compare(m_told, GiveBack().written, "");
        Vary(m_told, "", {});
        for (size_t i = 0; i < m_used.size(); ++i) {
            if (!m_used[i]) m_faults += std::string("\n  ") + m_row.exceptions[i].member + " needs no exception";
        }
        if (!m_faults.empty()) ADD_FAILURE() << m_row.name << m_faults;
    }

private:
    GivenBack GiveBack() const { return (m_row.giveBack ? m_row.giveBack : &GiveRecordBack)(m_row, m_told); }

    void Mark(Value& at)
    {
        if (at.type() == objectValue) {
            for (const std::string& name : at.getMemberNames()) Mark(at[name]);
            at[kMark] = int(m_objects.size());
            m_objects.push_back(&at);
        } else if (at.type() == arrayValue && at.size() > 0) {
            for (uint32_t i = 0; i < at.size(); ++i) Mark(at[i]);
        }
    }

    // Gives each member that is looked up the kind of value that changes the record.
    void Learn()
    {
        if (m_told.isNull()) m_told = Value(objectValue);
        std::set<std::pair<Value*, std::string>> known;
        for (int round = 0; round < 8; ++round) {
            m_objects.clear();
            Mark(m_told);
            std::set<std::pair<int, std::string>> asked;
            g_asked = &asked;
            GivenBack before = GiveBack();
            g_asked = nullptr;
            HideAddresses(before.record);
            bool found = false;
            for (const auto& [object, key] : asked) {
                if (known.emplace(m_objects[object], key).second) found |= Guess((*m_objects[object])[key], before);
            }
            if (!found) return;
        }
    }

    // The kind of value that comes back, or else the one that changes the record most.
    bool Guess(Value& member, const GivenBack& before)
    {
        const int number = int(m_objects.size());
        Value object(objectValue), objects, numbers, texts, best;
        object[kMark] = number;
        objects[0] = object;
        numbers[0] = 2;
        texts[0] = "two";
        size_t most = 0;
        int least = INT32_MAX;
        for (const Value& guess :
             {object, objects, Value(2), Value("two"), Value("2024-02-03 05:06:07"), texts, numbers}) {
            member = guess;
            std::set<std::pair<int, std::string>> asked;
            g_asked = &asked;
            GivenBack after = GiveBack();
            g_asked = nullptr;
            if (asked.lower_bound({number, ""}) != asked.end()) {
                m_objects.push_back(nullptr);  // the number is taken
                return true;
            }
            HideAddresses(after.record);
            if (guess == object || guess == objects) continue;
            size_t changed = 0;
            for (size_t i = 0; i < after.record.size(); ++i) changed += after.record[i] != before.record[i];
            const int lost = Compare(m_told, after.written, "", false);
            if (changed == 0 || std::pair(-lost, changed) <= std::pair(-least, most)) continue;
            least = lost, most = changed, best = guess;
        }
        member = best;
        return most > 0;
    }

    // How many values do not come back.
    int Compare(const Value& had, const Value& sent, const std::string& path, bool reports = true)
    {
        int lost = 0;
        if (had.type() == objectValue) {
            for (const std::string& name : had.getMemberNames()) {
                if (name != kMark)
                    lost += Compare(had[name], sent[name], path.empty() ? name : path + "." + name, reports);
            }
        } else if (had.type() == arrayValue) {
            for (uint32_t i = 0; i < had.size(); ++i) lost += Compare(had[i], sent[i], path, reports);
        } else if (!had.isNull() && !IsSame(had, sent)) {
            if (reports) Report(path, TextOf(had) + (sent.isNull() ? " is gone" : " becomes " + TextOf(sent)));
            return 1;
        }
        return lost;
    }

    // Changes each value in turn. `way` leads to it; the name of an element is empty.
    void Vary(Value& at, const std::string& path, const std::vector<std::string>& way)
    {
        if (at.type() == objectValue || at.type() == arrayValue) {
            std::vector<std::string> next = way;
            next.emplace_back();
            if (at.type() == arrayValue) {
                if (at.size() > 0) Vary(at[0], path, next);
                return;
            }
            for (const std::string& name : at.getMemberNames()) {
                next.back() = name;
                if (name != kMark) Vary(at[name], path.empty() ? name : path + "." + name, next);
            }
            return;
        }
        if (at.isNull()) return;
        const Value told = at;
        const auto sent = [&](const Value& all) {
            const Value* value = &all;
            for (const std::string& name : way) value = name.empty() ? &(*value)[0] : &(*value)[name];
            return *value;
        };
        at = Value();
        const Value untold = sent(GiveBack().written);
        if (!IsNothing(untold) && untold.type() != stringValue && !IsSame(untold, sent(m_untouched)))
            Report(path, "is not told, and " + TextOf(untold) + " is sent");
        if (told.type() == booleanValue) {
            at = !told.asBool();
            Compare(m_told, GiveBack().written, "");
        } else if (IsNumber(told)) {
            at = 99;
            const Value back = sent(GiveBack().written);
            if (back.asInt() < 0 && !IsSame(back, at)) Report(path, "99 becomes " + TextOf(back));
        } else {
            for (const size_t length : {8, 20, 40, 70, 130, 260}) {
                const std::string text = "Other" + std::string(length - 5, 'x');
                at = text;
                const GivenBack back = GiveBack();
                const Value other = sent(back.written);
                if (other == at) continue;
                if (back.record.find(text) != std::string::npos)
                    Report(path,
                           "the record holds " + std::to_string(length) + " characters and sends " + TextOf(other));
                else if (other != untold && !IsNothing(other) && !text.starts_with(other.asString()))
                    Report(path, "another name becomes " + TextOf(other));
                break;
            }
        }
        at = told;
    }

    void Report(const std::string& path, const std::string& what)
    {
        for (size_t i = 0; i < m_used.size(); ++i) {
            const std::string excepted = m_row.exceptions[i].member;
            if (path == excepted || path.starts_with(excepted + ".")) {
                m_used[i] = true;
                return;
            }
        }
        if (m_known.insert(path).second) m_faults += "\n  " + path + ": " + what;
    }

    const KeptCase& m_row;
    std::vector<bool> m_used;
    std::vector<Value*> m_objects;
    Value m_told, m_untouched;
    std::set<std::string> m_known;
    std::string m_faults;
};

}  // namespace

void FullAnswer::operator()(kt::IPDU& request) const
{
    Value answer;
    answer["result"] = true;
    answer["params"] = m_params;
    EXPECT_EQ(Receive(request, answer.toCompactString()), 0);
}

void ExpectKept(const std::vector<KeptCase>& rows)
{
    for (const KeptCase& row : rows) Keeper(row).Run();
}

// const Value& Value::operator[](const char*) const
const Value& FindMember(const Value* object, const char* key) asm("__real__ZNK6Qorlix4Json5ValueixEPKc");
const Value& WatchMember(const Value* object, const char* key) asm("__wrap__ZNK6Qorlix4Json5ValueixEPKc");

const Value& WatchMember(const Value* object, const char* key)
{
    const Value& found = FindMember(object, key);
    if (g_asked && &found == &Value::null) {
        const Value& mark = FindMember(object, kMark);
        if (mark.isInt()) g_asked->emplace(mark.asInt(), key);
    }
    return found;
}
