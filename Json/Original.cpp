#include "Json/Original.h"

namespace Qorlix::Json {

Original OriginalOf(const Value& told)
{
    return told.isNull() ? nullptr : std::make_shared<const Value>(told);
}

Value WithChanges(const Value& original, const Value& before, const Value& now)
{
    if (now == before) return original;
    if (now.type() != before.type() || now.type() < arrayValue) return now;
    if (now.type() == arrayValue) {
        if (now.size() != before.size()) return now;
        // A record may write a longer list than the device sent: the rest of it only as far as it was changed.
        const uint32_t told = original.isArray() ? original.size() : 0;
        uint32_t size = now.size();
        while (size > told && now[size - 1] == before[size - 1]) --size;
        Value all = original;
        for (uint32_t i = 0; i < size; ++i) all[i] = i < told ? WithChanges(original[i], before[i], now[i]) : now[i];
        return all;
    }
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

}  // namespace Qorlix::Json
