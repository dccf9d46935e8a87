#include "Json/Original.h"

namespace Qorlix::Json {
namespace {

constexpr uint32_t kNowhere = UINT32_MAX;

// Looks near `expected` first: most elements are there, or have moved a little.
uint32_t PlaceOf(const Value& element, const Value& list, uint32_t expected)
{
    const uint32_t size = list.size();
    for (uint32_t i = 0; i < size; ++i) {
        const uint32_t place = (expected + i) % size;
        if (list[place] == element) return place;
    }
    return kNowhere;
}

// Some records have a device's numbers in an order of their own, or only some of them.
bool IsInOtherOrder(const Value& original, const Value& before)
{
    for (uint32_t i = 0; i < original.size(); ++i) {
        if (original[i].type() < arrayValue && original[i] != before[i] && PlaceOf(original[i], before, i) != kNowhere)
            return true;
    }
    return false;
}

Value ListWithChanges(const Value& original, const Value& before, const Value& now)
{
    if (original.type() == arrayValue && IsInOtherOrder(original, before)) return now;
    const uint32_t told = original.type() == arrayValue ? original.size() : 0;
    const bool sameSize = now.size() == before.size();
    // A record may write a longer list than the device sent: the rest of it only as far as it was changed.
    uint32_t size = now.size();
    while (sameSize && size > told && now[size - 1] == before[size - 1]) --size;
    Value all(arrayValue);
    for (uint32_t i = 0; i < size; ++i) {
        // Equal objects are the same thing, equal numbers or texts only in the same place.
        const bool same = i < before.size() && now[i] == before[i];
        const uint32_t place = same ? i : now[i].type() < arrayValue ? kNowhere : PlaceOf(now[i], before, i);
        if (place < told)
            all[i] = original[place];  // it was not changed, but others may have been removed before it
        else if (place == kNowhere && sameSize && i < told && PlaceOf(before[i], now, i) == kNowhere)
            all[i] = WithChanges(original[i], before[i], now[i]);
        else
            all[i] = now[i];
    }
    for (uint32_t i = before.size(); i < told; ++i) all.append(original[i]);  // the record had no room for these
    return all;
}

}  // namespace

Original OriginalOf(const Value& told)
{
    return told.isNull() ? nullptr : std::make_shared<const Value>(told);
}

Value WithChanges(const Value& original, const Value& before, const Value& now)
{
    if (now == before) return original;
    if (now.type() != before.type() || now.type() < arrayValue) return now;
    if (now.type() == arrayValue) return ListWithChanges(original, before, now);
    Value all(objectValue);
    for (const std::string& name : now.getMemberNames()) {
        if (original.isMember(name) || !(now[name] == before[name]))
            all[name] = WithChanges(original[name], before[name], now[name]);
    }
    for (const std::string& name : original.getMemberNames()) {
        if (!now.isMember(name) && !before.isMember(name)) all[name] = original[name];
    }
    return all;
}

void WriteChanges(Value& out, const Value& original, const Value& before, const Value& now)
{
    const Value all = WithChanges(original, before, now);
    if (all.type() != objectValue || out.type() != objectValue) {
        out = all;
        return;
    }
    for (const std::string& name : all.getMemberNames()) out[name] = all[name];
}

}  // namespace Qorlix::Json
