#include "ktprotocolstack/base/SplitMode.h"

#include <strings.h>

#include <algorithm>
#include <climits>
#include <cstdlib>
#include <cstring>
#include <iterator>

namespace kt {
namespace {

constexpr NamedNumber kSpecial[] = {{"Split3", 10}, {"Split3B", 11}, {"Split4A", 4001}};
constexpr NamedNumber kSeries[] = {{"Split", 0}, {"PIP", 1000}, {"Free", 2000}, {"CompositeSplit", 3000}};

}  // namespace

int32_t ConvertStringToSplitMode(const std::string& text)
{
    for (const NamedNumber& special : kSpecial) {
        if (text == special.name) return special.number;
    }
    for (const NamedNumber& series : kSeries) {
        const size_t length = strlen(series.name);
        if (strncasecmp(text.c_str(), series.name, length) != 0) continue;
        const long number = strtol(text.c_str() + length, nullptr, 10);
        const bool fits = number >= INT_MIN && number <= INT_MAX - series.number;
        return fits ? int32_t(number + series.number) : 1;
    }
    return 1;
}

std::string ConvertSplitModeToString(int32_t mode)
{
    if (mode < 0) return "";
    for (const NamedNumber& special : kSpecial) {
        if (mode == special.number) return special.name;
    }
    const NamedNumber& series = kSeries[std::min<size_t>(mode / 1000, std::size(kSeries) - 1)];
    return mode == series.number ? series.name : series.name + std::to_string(mode - series.number);
}

bool GetSplitModeName(int32_t mode, std::string& name)
{
    name = ConvertSplitModeToString(mode);
    return !name.empty();
}

bool ParseSplitModeName(const char* text, int32_t* mode)
{
    if (text) *mode = ConvertStringToSplitMode(text);
    return text != nullptr;
}

void Convert(Io& at, const SplitMode& split)
{
    if (at.Sample(split.mode, 12, 999)) return;
    if (at.reads)
        split.mode = ConvertStringToSplitMode(at.In().asString());
    else
        at.Out() = ConvertSplitModeToString(split.mode);
}

}  // namespace kt
