// A span of a day with its flags, as older programs hold it, and its three texts.
#pragma once

#include "ktprotocolstack/base/Request.h"

namespace kt::tables {

struct CFG_TIME_SECTION_LEGACY
{
    int32_t nFlags;
    int32_t nBeginHour, nBeginMinute, nBeginSecond;
    int32_t nEndHour, nEndMinute, nEndSecond;
};

// The readers give false for a text that breaks off, and keep the numbers before the fault.

// 1 08:00:00-18:30:00
bool Convert(Io& at, CFG_TIME_SECTION_LEGACY& section);
bool PackTimeSection(const CFG_TIME_SECTION_LEGACY* section, Value& text);
bool ParseTimeSection(CFG_TIME_SECTION_LEGACY* section, const char* text);

// The same where the flags have another order in the text than in the record. They are read only from a whole text.
struct Remapped
{
    CFG_TIME_SECTION_LEGACY& section;
};
bool Convert(Io& at, const Remapped& remapped);
bool PackTimeSectionRemapped(const CFG_TIME_SECTION_LEGACY* section, Value& text);
bool ParseTimeSectionRemapped(CFG_TIME_SECTION_LEGACY* section, const char* text);

// 08:00:00-18:30:00
bool PackTimeSectionTimes(const CFG_TIME_SECTION_LEGACY* section, Value& text);
bool ParseTimeSectionTimes(CFG_TIME_SECTION_LEGACY* section, const char* text);

}  // namespace kt::tables
