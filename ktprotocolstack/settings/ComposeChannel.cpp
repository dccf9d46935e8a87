#include "ktprotocolstack/settings/ComposeChannel.h"

#include <algorithm>

#include "ktprotocolstack/base/SplitMode.h"

namespace kt::settings {

void Fields(Io& io, ComposeChannelParam& param)
{
    io("ComposeChannel", param.ComposeChannel);
}

void Fields(Io& io, ComposeWindowId& window)
{
    io("WindowId", window.WindowId)("UniqueChannel", window.UniqueChannel);
}

void Fields(Io& io, ComposeChannelWindowIds& channel)
{
    io("ComposeChannel", channel.ComposeChannel)("Windows", List{channel.count, channel.windows});
}

void Fields(Io& io, ComposeWindow& window)
{
    io("Channel", window.Channel)("Audio", window.Audio)("Position", window.Position);
}

void Fields(Io& io, ComposeChannelLayout& layout)
{
    io("ComposeChannel", Default{layout.ComposeChannel, -1});  // 0 is a channel, and what was read names none
    Fields(io, static_cast<ComposeChannelLayoutInfo&>(layout));
}

void Fields(Io& io, ComposeChannelLayoutInfo& layout)
{
    io("Split", SplitMode{layout.Split}).IfArray("Windows", List{layout.count, layout.windows, ArrayWhenEmpty});
}

bool PackSplitCombinations(const SplitCombinationList* list, Value& params)
{
    if (!list->entries) return false;
    for (int i = 0; i < list->count; ++i) {
        const SplitCombinationEntry& entry = list->entries[i];
        std::string name;
        if (!GetSplitModeName(entry.mode, name)) return false;
        for (int j = 0; entry.combinations && j < entry.count; ++j) {
            const SplitCombination& combination = entry.combinations[j];
            for (int k = 0; combination.values && k < combination.count; ++k)
                params[name][j]["Combination"][k] = combination.values[k];
        }
    }
    return true;
}

bool ParseSplitCombinations(const Value& params, SplitCombinationList* list)
{
    if (list->capacity <= 0 || !list->entries || !params.isObject()) return false;
    const auto fitting = [](const Value& value, int32_t capacity) {
        return int32_t(std::min<int64_t>(value.size(), std::max(capacity, 0)));
    };
    list->count = fitting(params, list->capacity);
    SplitCombinationEntry* entry = list->entries;
    for (auto mode = params.begin(); entry != list->entries + list->count; ++mode, ++entry) {
        entry->mode = ConvertStringToSplitMode(mode.memberName());
        entry->count = fitting(*mode, entry->capacity);
        if (!entry->combinations || !mode->isArray()) continue;
        for (int j = 0; j < entry->count; ++j) {
            const Value& windows = (*mode)[j]["Combination"];
            SplitCombination& combination = entry->combinations[j];
            if (!windows.isArray()) continue;
            combination.count = combination.values ? fitting(windows, combination.capacity) : 0;
            for (int k = 0; k < combination.count; ++k) combination.values[k] = windows[k].asInt();
        }
    }
    return true;
}

}  // namespace kt::settings
