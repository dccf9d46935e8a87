#include "Utils/EnumText.h"

#include <algorithm>

namespace Qorlix::Utils {
namespace {

template <class Entry, class Wanted>
int Find(std::span<Entry> table, const Wanted& wanted, int otherwise)
{
    const auto found = std::find(table.begin(), table.end(), wanted);
    return found == table.end() ? otherwise : static_cast<int>(found - table.begin());
}

}  // namespace

int ConvertStringToEnum(const Json::Value& value, std::span<const char* const> names, bool notFoundAsZero)
{
    return Find(names, value.asString(), notFoundAsZero ? 0 : static_cast<int>(names.size()));
}

int ConvertJsonToEnumOrDefault(const Json::Value& value, std::span<const char* const> names, int otherwise)
{
    return Find(names, value.asString(), otherwise);
}

int ConvertNumberToEnum(const Json::Value& value, std::span<const int> numbers, bool notFoundAsZero)
{
    return Find(numbers, value.asInt(), notFoundAsZero ? 0 : static_cast<int>(numbers.size()));
}

std::string ConvertEnumToString(int position, std::span<const char* const> names, bool zeroAsEmpty)
{
    if (position < 0 || static_cast<size_t>(position) >= names.size() || (zeroAsEmpty && position == 0)) return "";
    return names[position];
}

int32_t GetJsonEnumMask(const Json::Value& list, std::span<const char* const> names, bool notFoundAsZero, bool allBits)
{
    uint32_t mask = 0;
    for (uint32_t i = 0; list.isArray() && i < list.size(); ++i) {
        const size_t position = size_t(ConvertStringToEnum(list[i], names, notFoundAsZero));
        if (allBits)
            mask |= 1u << position % 32;
        else if (position != 0 && position != names.size())
            mask |= 1u << (position - notFoundAsZero) % 32;
    }
    return int32_t(mask);
}

int GetJsonIntInRange(const Json::Value& value, int minimum, int maximum, int otherwise)
{
    const int number = value.asInt();
    return value.isInt() && minimum <= number && number <= maximum ? number : otherwise;
}

}  // namespace Qorlix::Utils
