#include "ktprotocolstack/tables/TimeSection.h"

#include <bit>

#include "ktprotocolstack/base/Time.h"

namespace kt::tables {

using Section = CFG_TIME_SECTION_LEGACY;

static constexpr int32_t kFlagBits[][2] = {{0x1, 0x2}, {0x2, 0x4}, {0x4, 0x1}, {0x8, 0x10}};  // record, text

bool Convert(Io& at, Section& section)
{
    auto numbers = std::bit_cast<QX_TimeSection>(section);
    const bool whole = ::Convert(at, numbers);
    if (at.reads) section = std::bit_cast<Section>(numbers);
    return whole;
}

bool Convert(Io& at, const Remapped& remapped)
{
    Section section = remapped.section;
    const auto remap = [&](int from, int to) {
        int32_t flags = 0;
        for (const auto& bits : kFlagBits) flags |= section.nFlags & bits[from] ? bits[to] : 0;
        return flags;
    };
    if (!at.reads) section.nFlags = remap(0, 1);
    const bool whole = Convert(at, section);
    if (!at.reads) return whole;
    section.nFlags = whole ? remap(1, 0) : remapped.section.nFlags;
    remapped.section = section;
    return whole;
}

static bool ListRemapped(Io& at, void* section)
{
    return Convert(at, Remapped{*static_cast<Section*>(section)});
}

static bool ListTimes(Io& at, void* section)
{
    Section& r = *static_cast<Section*>(section);
    TimeOfDay begin{r.nBeginHour, r.nBeginMinute, r.nBeginSecond}, end{r.nEndHour, r.nEndMinute, r.nEndSecond};
    const bool whole = Convert(at, TimeRange{begin, end});
    if (at.reads) r = {r.nFlags, begin.nHour, begin.nMinute, begin.nSecond, end.nHour, end.nMinute, end.nSecond};
    return whole;
}

bool PackTimeSection(const Section* section, Value& text)
{
    return PackRecord(section, text);
}

bool ParseTimeSection(Section* section, const char* text)
{
    return text && ParseRecord(text, section);
}

bool PackTimeSectionRemapped(const Section* section, Value& text)
{
    return PackByList(section, text, &ListRemapped);
}

bool ParseTimeSectionRemapped(Section* section, const char* text)
{
    return text && ParseByList(text, section, &ListRemapped);
}

bool PackTimeSectionTimes(const Section* section, Value& text)
{
    return PackByList(section, text, &ListTimes);
}

bool ParseTimeSectionTimes(Section* section, const char* text)
{
    return text && ParseByList(text, section, &ListTimes);
}

}  // namespace kt::tables
