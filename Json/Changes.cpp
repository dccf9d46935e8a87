#include "Json/Changes.h"

#include <algorithm>
#include <cstring>
#include <map>
#include <string>
#include <utility>
#include <vector>

namespace Qorlix::Json {
namespace {

const Value& ListAt(const Value* value)
{
    return value && value->type() == arrayValue ? *value : Value::null;
}

// What was not told stays out, unless the device may have got it since.
std::optional<Value> AsItWas(const Was& was, const Value& now)
{
    if (was.told) return *was.told;
    return was.held ? std::optional(now) : std::nullopt;
}

// Devices do not tell their passwords, and applications empty the field of a new one. So an empty one changes nothing.
bool IsUntoldPassword(const Was& was, const char* name, const Value& now)
{
    return !was.told && was.before && now == Value("") && strcasestr(name, "password");
}

std::optional<Value> ChangedObject(const Was& was, const Value& now)
{
    Value all(objectValue);
    for (auto at = now.begin(); at != now.end(); ++at) {
        const char* const name = at.memberName();
        if (IsUntoldPassword(was[name], name, *at)) continue;
        if (std::optional<Value> sent = Changed(was[name], *at)) all[name].swap(*sent);
    }
    if (!was.told || was.told->isNull()) {
        if (all.size() > 0 || (now.size() == 0 && !was.before)) return all;
        return was.told ? std::optional(*was.told) : std::nullopt;  // nothing has changed
    }
    // What the record does not know goes back. What it knows, and sends no more, stays out.
    for (auto at = was.told->begin(); at != was.told->end(); ++at) {
        const char* const name = at.memberName();
        if (!MemberOf(&now, name) && !MemberOf(was.before, name)) all[name] = *at;
    }
    return all;
}

constexpr uint32_t kNowhere = UINT32_MAX;

// Which element of another list each element of a list is.
class Places
{
public:
    // One that is equal. Where both lists are in the same order, the others follow each other; there objects do so even
    // if one equals another, since a list may hold the same twice.
    Places(const Value& list, const Value& other, bool inOrder)
        : m_places(list.size(), kNowhere), m_isTaken(other.size())
    {
        const auto isObject = [](const Value& value) { return value.type() == objectValue; };
        if (!inOrder || std::none_of(list.begin(), list.end(), isObject)) TakeEqual(list, other);
        for (uint32_t i = 0, next = 0; inOrder && i < list.size(); ++i) {
            if (m_places[i] != kNowhere) continue;
            while (next < other.size() && m_isTaken[next]) ++next;
            if (next < other.size()) Take(i, next);
        }
    }

    uint32_t operator[](uint32_t i) const { return m_places[i]; }
    bool IsTaken(uint32_t i) const { return m_isTaken[i]; }

private:
    void TakeEqual(const Value& list, const Value& other)
    {
        for (uint32_t i = 0; i < std::min(list.size(), other.size()); ++i)
            if (list[i] == other[i]) Take(i, i);
        std::multimap<std::string, uint32_t> rest;  // by their text: both lists may be long, and differ in all
        for (uint32_t i = 0; i < other.size(); ++i)
            if (!m_isTaken[i]) rest.emplace(other[i].toCompactString(), i);
        for (uint32_t i = 0; i < list.size() && !rest.empty(); ++i) {
            if (m_places[i] != kNowhere) continue;
            const auto equal = rest.find(list[i].toCompactString());
            if (equal == rest.end()) continue;
            Take(i, equal->second);
            rest.erase(equal);
        }
    }
    void Take(uint32_t i, uint32_t place)
    {
        m_places[i] = place;
        m_isTaken[place] = true;
    }

    std::vector<uint32_t> m_places;
    std::vector<bool> m_isTaken;
};

std::optional<Value> ChangedList(const Was& was, const Value& now)
{
    const Value &told = ListAt(was.told), &before = was.before ? ListAt(was.before) : told;
    if (now.size() == 0) return now;
    const Places source(before, told, true), places(now, before, now.size() == before.size());
    // A record may write a longer list than the device told: then only as far as something has changed. A list of which
    // nothing was told, such as a point, goes out whole.
    uint32_t size = now.size();
    while (told.size() > 0 && size > 0 && places[size - 1] == size - 1 && source[size - 1] == kNowhere &&
           now[size - 1] == before[size - 1])
        --size;
    Value all(arrayValue);
    uint32_t next = 0;
    // Those that the record had no room for, or does not know, keep their order, unless an earlier change removed them.
    std::optional<Places> sent;
    if (was.held && was.held != was.told && !was.isMoved) sent.emplace(told, *was.held, false);
    const auto addUnknown = [&](uint32_t end) {
        for (; next < std::min(end, told.size()); ++next)
            if (!source.IsTaken(next) && (!sent || (*sent)[next] != kNowhere)) all.append(told[next]);
    };
    for (uint32_t i = 0; i < size; ++i) {
        const uint32_t place = places[i], from = place == kNowhere ? kNowhere : source[place];
        if (from != kNowhere) addUnknown(from);
        const Was element = from == kNowhere ? Was() : Was{.told = &told[from], .before = &before[place]};
        all.append(Changed(element, now[i]).value_or(now[i]));
    }
    addUnknown(told.size());
    return all;
}

}  // namespace

std::optional<Value> Changed(const Was& place, const Value& now)
{
    if (now.note() == Note::Settled) return now;
    const bool replacesAnother = now.note() == Note::New && place.told;
    const Was was = replacesAnother ? Was{.held = place.held, .isMoved = true} : place;
    const bool isOtherForm = was.told && !was.told->isNull() && was.told->type() != now.type();
    if (now.type() == objectValue && !isOtherForm) return ChangedObject(was, now);
    if (was.before ? *was.before == now : now.note() == Note::Blank) return AsItWas(was, now);
    if (now.type() == arrayValue && !isOtherForm) return ChangedList(was, now);
    return now.isNull() && ListAt(was.before).size() > 0 ? Value(arrayValue) : now;  // it was emptied
}

Was Was::operator[](const char* name) const
{
    return {MemberOf(told, name), MemberOf(before, name), MemberOf(held, name), isMoved};
}

const Value* MemberOf(const Value* object, const char* name)
{
    if (!object || object->type() != objectValue) return nullptr;
    const Value& member = (*object)[name];
    return &member == &Value::null ? nullptr : &member;
}

}  // namespace Qorlix::Json
