// Packets for every request class of the catalogue: no crash, no exception, no more memory than the allowance.
//
// This target learns what packets hold. Each object that it sends carries the number of its place, and the
// linker shows it every member that is looked up (--wrap); so each class's packets grow by the keys that it asks for.
// The first input begins with a round through all classes; after that an input chooses a class and its packets.
#include <malloc.h>

#include <algorithm>
#include <cstdio>
#include <cstdlib>
#include <cstring>
#include <deque>
#include <map>
#include <memory>
#include <random>
#include <string>

#include "fuzz/catalogue/Classes.h"

using namespace Qorlix::Json;

extern const char* const kSamples[];
const char* const kSamples[] = {"any bytes will do", "they only choose", nullptr};

namespace {

struct Place
{
    std::map<std::string, uint32_t> members;
    int depth = 0;  // below the packet
    int tries = 0;
    int lists = 0;  // around the object that has the members
};

struct Class
{
    const char* name;
    MakeRequest make;
    Words texts;
    const Surroundings& file;
    std::deque<Place> places{1};
};

std::deque<Class>& Classes()
{
    static auto& all = *new std::deque<Class>;
    return all;
}

constexpr int kMostLists = 3, kDeepest = 10;

struct
{
    Class* asking = nullptr;  // while it reads a packet
    int64_t held = 0, peak = 0;
    int64_t failAfter = -1;  // so many allocations
} g_run;

class Choices : public Probe
{
public:
    Choices(const uint8_t* data, size_t size, uint32_t seed) : m_data(data), m_end(data + size), m_random(seed) {}

    size_t Below(size_t limit) { return (m_data < m_end && limit <= 256 ? *m_data++ : m_random()) % limit; }
    template <class List>
    auto Of(const List& list)
    {
        return list[Below(std::size(list))];
    }

    int64_t Number(void*, size_t, int64_t lowest, int64_t highest) override
    {
        return std::min(highest, lowest + int64_t(Below(8)));
    }
    std::string Text(void*, size_t) override { return "1"; }

private:
    const uint8_t *m_data, *m_end;
    std::minstd_rand m_random;
};

class PacketWriter
{
public:
    // One value in `rarity` is not what the class seems to expect.
    PacketWriter(Class& target, Choices& choices, size_t rarity) : m_class(target), m_choices(choices), m_rarity(rarity)
    {
    }

    std::string Write()
    {
        m_notification = m_choices.Below(m_class.places[0].members.contains("method") ? 3 : 8) < 2;
        Object(0, 0);
        if (m_choices.Below(2)) m_text += std::string("\n\0binary part", 13);
        return m_text;
    }

private:
    bool Odd() { return m_choices.Below(m_rarity) == 0; }

    void Object(uint32_t place, int lists)
    {
        m_text += "{\"#\":" + std::to_string(place * (kMostLists + 1) + lists);
        for (const auto& [key, member] : m_class.places[place].members) {
            const bool envelope = place == 0 && !Odd();
            if (envelope && (key == "error" || key == (m_notification ? "result" : "method"))) continue;
            if (Odd() || m_text.size() > 60000) continue;
            m_text += ",\"" + key + "\":";
            if (envelope && key == "result")
                m_text += "true";
            else if (envelope && key == "method")
                Word(true);
            else
                Any(member, 0);
        }
        m_text += '}';
    }

    void Any(uint32_t place, int lists)
    {
        Place& known = m_class.places[place];
        const bool expected = !known.members.empty() && !Odd();
        // A young place may turn out to be an object, or a list of them.
        const size_t kinds = known.members.empty() && ++known.tries < 24 ? (lists ? 2 : 5) : 8;
        const size_t kind = !expected ? m_choices.Below(kinds) : lists < known.lists ? 1 : 0;
        if (kind == 0 || (known.depth == 1 && lists == 0 && known.members.empty() && m_choices.Below(2)))
            return Object(place, lists);
        if (kind > 1 || lists == kMostLists) return kind == 2 ? Word(false) : Scalar();
        const bool isLong = m_text.size() < 30000 && Odd() && m_choices.Below(2);
        m_text += '[';
        Any(place, lists + 1);
        for (size_t i = m_choices.Below(expected ? 2 : 5); i > 0; --i) m_text += ',', Any(place, lists + 1);
        for (size_t i = isLong ? 2500 : 0; i > 0; --i) m_text += ",{},1";
        m_text += ']';
    }

    void Word(bool method)
    {
        Words words = m_choices.Below(8) ? m_class.texts : Words();
        const auto isOther = [&](const char* word) { return method != (strcasestr(word, "notify") != nullptr); };
        std::erase_if(words, isOther);
        if (words.empty() && (method || m_choices.Below(2))) words = m_class.file.texts, std::erase_if(words, isOther);
        const Words& all = words.empty() ? m_class.file.domain : words;
        m_text += std::string("\"") + m_choices.Of(all) + '"';
    }

    void Scalar()
    {
        static constexpr const char* kValues[] = {"1",
                                                  "2",
                                                  "3",
                                                  "70",
                                                  "true",
                                                  "0",
                                                  "-1",
                                                  "null",
                                                  "false",
                                                  "[]",
                                                  "\"\"",
                                                  "2.5",
                                                  "1e300",
                                                  "-1e300",
                                                  "2147483647",
                                                  "-2147483648",
                                                  "4294967295",
                                                  "9223372036854775807",
                                                  "\"2024-02-30 25:61:00\"",
                                                  "\"QUJDRA==\"",
                                                  "\"%s%n|1.2:-3\""};
        m_text += Odd() && m_choices.Below(4) == 0 ? '"' + std::string(3000, 'x') + '"' : m_choices.Of(kValues);
    }

    Class& m_class;
    Choices& m_choices;
    const size_t m_rarity;
    bool m_notification = false;
    std::string m_text;
};

// What was asked for may tell how an answer is read.
struct Asking : kt::RecordRequest
{
    static void Fill(kt::IPDU& request, Probe& probe)
    {
        auto* const usual = dynamic_cast<kt::RecordRequest*>(&request);
        if (!usual) return;
        const kt::HeldRecord& in = usual->*&Asking::m_inRecord;
        Io sample(probe);
        if (in.HasMembers()) Convert(sample, in);
    }
};

[[noreturn]] void Fail(const Class& target, const char* what, const std::string& packet)
{
    std::fprintf(stderr, "%s: %s, for %.2000s\n", target.name, what, packet.c_str());
    std::abort();
}

// One request: a packet that is nearly as expected, and worse ones after it. Gives the memory of the request itself.
int64_t Run(Class& target, Choices& choices)
{
    const int64_t unmade = g_run.held;
    const std::unique_ptr<kt::IPDU> request(target.make(int(choices.Below(64))));
    Asking::Fill(*request, choices);
    const int64_t own = g_run.held - unmade;
    if (!target.file.codes.empty() && request->requestType == 0) request->requestType = choices.Of(target.file.codes);
    int length = 0;
    delete[] request->Serialize(&length);

    for (const size_t rarity : {200, 12, 4}) {
        const std::string text = PacketWriter(target, choices, rarity).Write();
        const std::vector<char> packet(text.begin(), text.end());  // reads past its end are found
        const size_t allowance = choices.Below(4) ? 1 << 20 : 32 << 20;
        Allowance::SetSize(allowance);
        const int64_t before = g_run.peak = g_run.held;
        g_run.failAfter = rarity == 12 && choices.Below(4) == 0 ? int64_t(choices.Below(200)) : -1;
        g_run.asking = &target;
        bool thrown = false;
        try {
            request->Deserialize(packet.data(), int(packet.size()));
        } catch (...) {
            thrown = true;
        }
        g_run.asking = nullptr;
        g_run.failAfter = -1;
        Allowance::SetSize(Allowance::kUsual);
        if (thrown) Fail(target, "an exception", text);
        // Beside the allowance there are the document and the fresh record.
        if (g_run.peak - before > int64_t(allowance + 150 * packet.size()) + 2 * own + (2 << 20))
            Fail(target, "too much memory", text);
    }
    return own;
}

void RunAll()
{
    size_t places = 0;
    for (Class& target : Classes()) {
        Choices choices(nullptr, 0, 1);
        for (size_t idle = 0, rounds = 0; idle < 8 + target.places.size() / 16 && rounds < 150; ++rounds) {
            const size_t known = target.places.size();
            rounds += size_t(Run(target, choices) >> 17);  // large records take long to make
            idle = target.places.size() == known ? idle + 1 : 0;
        }
        places += target.places.size();
    }
    std::printf("%zu classes asked for %zu members\n", Classes().size(), places);
    if (places < 5 * Classes().size()) std::abort();  // the packets have not grown
}

}  // namespace

void AddClass(const char* name, MakeRequest make, std::initializer_list<const char*> texts, const Surroundings& file)
{
    Classes().push_back({name, make, texts, file});
}

// const Value& Value::operator[](const char*) const
const Value& FindMember(const Value* object, const char* key) asm("__real__ZNK6Qorlix4Json5ValueixEPKc");
const Value& WatchMember(const Value* object, const char* key) asm("__wrap__ZNK6Qorlix4Json5ValueixEPKc");

const Value& WatchMember(const Value* object, const char* key)
{
    const Value& found = FindMember(object, key);
    const Value& mark = FindMember(object, "#");
    if (!g_run.asking || &found != &Value::null || !mark.isInt() || std::strpbrk(key, "\"\\")) return found;
    const auto run = std::exchange(g_run, {});  // what is learnt is not the class's memory
    std::deque<Place>& places = run.asking->places;
    Place& place = places[mark.asInt() / (kMostLists + 1)];
    if (place.members.empty()) place.lists = mark.asInt() % (kMostLists + 1);
    if (place.depth < kDeepest && place.members.emplace(key, places.size()).second)
        places.push_back({{}, place.depth + 1});
    g_run = run;
    return found;
}

[[gnu::noinline]] void* operator new(size_t size)
{
    void* const memory = g_run.failAfter >= 0 && g_run.failAfter-- == 0 ? nullptr : std::malloc(size ? size : 1);
    if (!memory) throw std::bad_alloc();
    g_run.peak = std::max(g_run.peak, g_run.held += int64_t(malloc_usable_size(memory)));
    return memory;
}
void* operator new(size_t size, const std::nothrow_t&) noexcept
try {
    return operator new(size);
} catch (const std::bad_alloc&) {
    return nullptr;
}
[[gnu::noinline]] void operator delete(void* memory) noexcept
{
    g_run.held -= int64_t(malloc_usable_size(memory));
    std::free(memory);
}
// The sanitizers have forms of their own that would not lead here.
[[gnu::noinline]] void* operator new[](size_t size)
{
    return operator new(size);
}
void* operator new[](size_t size, const std::nothrow_t& tag) noexcept
{
    return operator new(size, tag);
}
void operator delete(void* memory, size_t) noexcept
{
    operator delete(memory);
}
[[gnu::noinline]] void operator delete[](void* memory) noexcept
{
    operator delete(memory);
}
void operator delete[](void* memory, size_t) noexcept
{
    operator delete(memory);
}

extern "C" int LLVMFuzzerTestOneInput(const uint8_t* data, size_t size)
{
    [[maybe_unused]] static const bool grown = (RunAll(), true);
    uint32_t seed = 1;
    for (size_t i = 0; i < size; ++i) seed = seed * 31 + data[i];
    Choices choices(data, size, seed);
    const size_t high = choices.Below(256);
    Run(Classes()[(high << 8 | choices.Below(256)) % Classes().size()], choices);
    return 0;
}
