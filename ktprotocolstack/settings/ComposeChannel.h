// Channels that are composed of windows, and how windows divide the outputs of a video wall.
#pragma once

#include "ktprotocolstack/base/Geometry.h"
#include "ktprotocolstack/base/Request.h"
#include "ktprotocolstack/base/Versioned.h"

namespace kt::settings {

struct ComposeChannelParam
{
    uint32_t dwSize = sizeof(ComposeChannelParam);
    int32_t ComposeChannel;
};
void Fields(Io& io, ComposeChannelParam& param);
inline constexpr auto PackComposeChannel = &PackRecord<ComposeChannelParam>;

struct ComposeWindowId
{
    int32_t WindowId;
    int32_t UniqueChannel;
    uint8_t byReserved[128];
};
void Fields(Io& io, ComposeWindowId& window);

struct ComposeChannelWindowIds
{
    uint32_t dwSize = sizeof(ComposeChannelWindowIds);
    int32_t ComposeChannel;
    int32_t count;
    ComposeWindowId windows[36];
};
void Fields(Io& io, ComposeChannelWindowIds& channel);
inline constexpr auto PackComposeChannelWindowIds = &PackRecord<ComposeChannelWindowIds>;

struct ComposeWindow
{
    int32_t Channel;
    BOOL Audio;
    LongRect Position;
    Original original;
};
void Fields(Io& io, ComposeWindow& window);

struct ComposeChannelLayoutInfo
{
    uint32_t dwSize = sizeof(ComposeChannelLayoutInfo);
    int32_t Split;
    int32_t count;
    ComposeWindow windows[36];
    Original original;
};
void Fields(Io& io, ComposeChannelLayoutInfo& layout);
inline constexpr auto ParseComposeChannelLayout = &ParseRecord<ComposeChannelLayoutInfo>;

struct ComposeChannelLayout : Sized<ComposeChannelLayout, ComposeChannelLayoutInfo>
{
    // What was read, for a change: its windows and layouts that have no number here are sent back.
    void Take(const ComposeChannelLayoutInfo& info)
    {
        static_cast<ComposeChannelLayoutInfo&>(*this) = info;
        dwSize = sizeof *this;
    }

    int32_t ComposeChannel;
};
void Fields(Io& io, ComposeChannelLayout& layout);
inline constexpr auto PackComposeChannelLayout = &PackRecord<ComposeChannelLayout>;

// Which windows may be combined in each split mode. The caller allocates the arrays: `capacity` is their room, `count`
// the number of entries.
struct SplitCombination
{
    static constexpr auto Callers() { return std::tuple{&SplitCombination::values, &SplitCombination::capacity}; }

    int32_t capacity;
    int32_t count;
    int32_t* values;
};

struct SplitCombinationEntry
{
    static constexpr auto Callers()
    {
        return std::tuple{&SplitCombinationEntry::combinations, &SplitCombinationEntry::capacity};
    }

    int32_t mode;
    int32_t capacity;
    int32_t count;
    SplitCombination* combinations;
};

struct SplitCombinationList
{
    int32_t capacity;
    int32_t count;
    SplitCombinationEntry* entries;
};

bool PackSplitCombinations(const SplitCombinationList* list, Value& params);   // false: no entries, or a mode
bool ParseSplitCombinations(const Value& params, SplitCombinationList* list);  // false: no room, or no object

}  // namespace kt::settings
