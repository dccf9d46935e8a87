// Calendar arithmetic and the text forms of QX_NetTime, a date and time without a time zone.
#pragma once

#include <compare>
#include <cstdint>
#include <string>

#include "Utils/Record.h"
#include "api/QorlixTypes.h"

// Date first, then the time of day. No member is checked for its range.
constexpr std::strong_ordering operator<=>(const QX_NetTime& a, const QX_NetTime& b)
{
    const auto date = [](const QX_NetTime& t) { return static_cast<int>(t.nYear * 10000 + t.nMonth * 100 + t.nDay); };
    const auto time = [](const QX_NetTime& t) {
        return static_cast<int>(t.nHour * 10000 + t.nMinute * 100 + t.nSecond);
    };
    return date(a) != date(b) ? date(a) <=> date(b) : time(a) <=> time(b);
}

constexpr bool operator==(const QX_NetTime& a, const QX_NetTime& b)
{
    return a <=> b == 0;
}

namespace Qorlix::Utils {

// The form in which recorded frames carry their time.
struct PackedDateTime
{
    uint32_t nSecond : 6;
    uint32_t nMinute : 6;
    uint32_t nHour : 5;
    uint32_t nDay : 5;
    uint32_t nMonth : 4;
    uint32_t nYear : 6;  // less 2000
};
static_assert(sizeof(PackedDateTime) == 4);

// Whether both have a date.
bool AreNetTimesSet(const QX_NetTime& a, const QX_NetTime& b);
bool AreDateTimeExSet(const QX_DateTimeEx& a, const QX_DateTimeEx& b);

int DaysInMonth(unsigned int year, unsigned int month);  // 0: no such month
QX_NetTime AddSecondsToNetTime(const QX_NetTime& t, unsigned int seconds);

// These take the times as local ones of this machine, with daylight saving when it is in force.
int SecondsBetweenNetTimes(const QX_NetTime& a, const QX_NetTime& b);                        // b - a
int64_t MakeLocalTimestamp(int year, int month, int day, int hour, int minute, int second);  // since 1970

QX_DateTimeEx GetCurrentUtcDateTime();
int64_t ConvertTimeToUtcSeconds(const QX_TimeInfo* time);  // a local time; 0 for null

struct CalendarTime
{
    int32_t nYear, nMonth, nDay, nHour, nMinute, nSecond;
};
bool SplitUtcSeconds(int64_t seconds, CalendarTime* out);  // false beyond the years 1 to 9999

// Seconds since 1970 as a date and time in UTC, in any of the time records. False: the record stays as it was.
template <class Time>
bool ConvertUtcSecondsToTime(int64_t seconds, int millisecond, Time* out)
{
    CalendarTime split;
    if (!out || !SplitUtcSeconds(seconds, &split)) return false;
    *out = Time{};
    InitRecord(*out);
    out->nYear = split.nYear;
    out->nMonth = split.nMonth;
    out->nDay = split.nDay;
    out->nHour = split.nHour;
    out->nMinute = split.nMinute;
    out->nSecond = split.nSecond;
    if constexpr (requires { out->nMillisecond; }) out->nMillisecond = millisecond;
    if constexpr (requires { out->nUTC; }) out->nUTC = static_cast<int32_t>(seconds);
    return true;
}

// Readers give 0, or -1. len only has to be positive: the text ends at its zero byte.
int ParseNetTimeText(const char* text, int len, QX_NetTime* out);         // 2024-6-30 7:08:09
std::string FormatNetTime(const QX_NetTime& t);                           // 2024-6-30 7:8:9
int ParsePackedTimeText(const char* text, int len, PackedDateTime* out);  // 2024-6-30 7:08:09, or 24-6-30 7:08:09
int ParseTimeRangeText(const char* text, int len, unsigned char* out);    // 08:00:00-17:30:00 into the bytes 1 to 6

void PackNetTime(const QX_NetTime& t, PackedDateTime* out);
bool IsPackedTimeNotBefore(const PackedDateTime& a, const PackedDateTime& b);  // hour 24 is the end of the day

}  // namespace Qorlix::Utils
