// Dates and times in field lists. The record's type chooses the text:
//
//     io("Time", r.stuTime)                   DateTime and QX_NetTime: 2023-06-01 12:30:00
//                                             DateTimeMs: 2023-06-01 12:30:00.500; TimeOfDay: 12:30:00
//                                             QX_TimeSection: 1 08:00:00-18:00:00; QX_WeekSchedule: rows of these
//     io("Time", TimeText{r.stuTime, Iso})    another text, for any of the time records
//     io("UTC", Utc{r.stuUTC})                seconds since 1970
//
// Any other text leaves the time unchanged; one that breaks off fills the numbers before the error.
#pragma once

#include <compare>
#include <cstddef>
#include <cstdint>

#include "Json/Fields.h"
#include "Utils/Time.h"
#include "api/QorlixTypes.h"
#include "ktprotocolstack/base/Request.h"

namespace kt {

struct DateTime
{
    int32_t nYear, nMonth, nDay, nHour, nMinute, nSecond;

    auto operator<=>(const DateTime&) const = default;
};

struct DateTimeMs
{
    int32_t nYear, nMonth, nDay, nHour, nMinute, nSecond, nMillisecond;

    auto operator<=>(const DateTimeMs&) const = default;
};

struct TimeOfDay
{
    int32_t nHour, nMinute, nSecond;

    auto operator<=>(const TimeOfDay&) const = default;
};

// All time records hold the same numbers from the year on: these, QX_NetTime, QX_TimeInfo and QX_DateTimeEx.
class AnyTime
{
public:
    template <class T>
        requires requires(const T& time) { time.nYear, time.nSecond; }
    AnyTime(const T& time)
        : m_first(const_cast<char*>(reinterpret_cast<const char*>(&time)) + offsetof(T, nYear)),
          m_numbers((sizeof(T) - offsetof(T, nYear)) / sizeof(int32_t))
    {
    }

    void Get(int32_t* numbers, size_t count) const;
    void Set(const int32_t* numbers, size_t count) const;
    void* Address() const { return m_first; }

private:
    char* m_first;
    size_t m_numbers;
};

enum TimeForm : uint8_t
{
    Standard,      // 2023-06-01 12:30:00
    Compact,       // 20230601 123000
    Slashed,       // 2023/06/01 12:30:00
    Iso,           // 2023-06-01T12:30:00Z
    Dashed,        // 2023-06-01-12-30-00
    Milliseconds,  // 2023-06-01 12:30:00.500; .5 are 5 milliseconds
    Date,          // 2023-06-01
};

struct TimeText
{
    AnyTime time;
    TimeForm form;
};
bool Convert(Io& at, const TimeText& text);  // false: nothing, or not all of it, could be read

// 2023-6-1 12:30:0, read with whatever digits stand around the signs; parts that are missing repeat what is left.
struct LooseTime
{
    AnyTime time;
};
void Convert(Io& at, const LooseTime& loose);

// Seconds since 1970. The record holds UTC, in both directions.
inline constexpr bool AnyYear = true;
struct Utc
{
    AnyTime time;
    bool anyYear = false;  // also before 1970 and beyond 2106, where a number of 32 unsigned bits does not reach
};
void Convert(Io& at, const Utc& utc);

// {"UTC": seconds, "UTCMS": milliseconds}; the seconds may lie before 1970.
struct TimeStamp
{
    QX_DateTimeEx& time;
};
void Fields(Io& io, const TimeStamp& stamp);

// Seconds since 1970, while the record holds the time of this machine's zone.
struct LocalTime
{
    AnyTime time;
};
void Convert(Io& at, const LocalTime& local);

// [2023, 6, 1, 12, 30, 0]
struct TimeNumbers
{
    AnyTime time;
};
void Convert(Io& at, const TimeNumbers& time);

// 08:00:00-17:30:00
struct TimeRange
{
    TimeOfDay &begin, &end;
};
bool Convert(Io& at, const TimeRange& range);

// The word in which recorded frames carry their time; only written: 23-06-01 12:30:00
struct PackedTime
{
    const uint32_t& word;
};
void Convert(Io& at, const PackedTime& time);

inline bool Convert(Io& at, DateTime& time)
{
    return Convert(at, TimeText{time, Standard});
}
inline bool Convert(Io& at, DateTimeMs& time)
{
    return Convert(at, TimeText{time, Milliseconds});
}
bool Convert(Io& at, TimeOfDay& time);

// ---- seconds since 1970 ----

template <class Time>
Time* ConvertUtcToDateTime(Time* out, int64_t seconds)  // zeroes beyond the year 9999
{
    *out = Time{};
    ConvertUtcSecondsToTime(seconds, 0, out);
    return out;
}
inline QX_DateTimeEx* ConvertUtcToDateTimeEx(QX_DateTimeEx* out, int64_t seconds)
{
    return ConvertUtcToDateTime(out, seconds);
}
uint32_t ConvertDateTimeToUtc(const AnyTime& local);       // 0 before 1970
uint32_t ConvertUtcDateTimeToSeconds(const AnyTime& utc);  // the same

// ---- single values ----

inline bool GetJsonTime(const Value& value, const AnyTime& time, TimeForm form = Standard)
{
    Io io = Io::Reader(value);
    return Convert(io, TimeText{time, form});
}
inline bool GetJsonTimeCompact(const Value& value, const AnyTime& time)
{
    return GetJsonTime(value, time, Compact);
}
inline bool GetJsonTimeSlashed(const Value& value, const AnyTime& time)
{
    return GetJsonTime(value, time, Slashed);
}
inline bool GetJsonTimeIso(const Value& value, const AnyTime& time)
{
    return GetJsonTime(value, time, Iso);
}
inline bool GetJsonTimeMs(const Value& value, const AnyTime& time)
{
    return GetJsonTime(value, time, Milliseconds);
}
inline bool GetJsonDate(const Value& value, const AnyTime& date)
{
    return GetJsonTime(value, date, Date);
}
bool GetJsonTimeOfDay(const Value& value, TimeOfDay* time);
bool GetJsonTimeRange(const Value& value, TimeOfDay* begin, TimeOfDay* end);

inline void SetJsonTime(Value& value, const AnyTime& time, TimeForm form = Standard)
{
    Io io = Io::Writer(value);
    Convert(io, TimeText{time, form});
}
inline void SetJsonTimeCompact(Value& value, const AnyTime& time)
{
    SetJsonTime(value, time, Compact);
}
inline void SetJsonTimeIso(Value& value, const AnyTime& time)
{
    SetJsonTime(value, time, Iso);
}
inline void SetJsonTimeMs(Value& value, const AnyTime& time)
{
    SetJsonTime(value, time, Milliseconds);
}
inline void SetJsonDate(Value& value, const AnyTime& date)
{
    SetJsonTime(value, date, Date);
}
inline void SetJsonTimeDashed(Value& value, const AnyTime& time)
{
    SetJsonTime(value, time, Dashed);
}
void SetJsonTimeOfDay(Value& value, const TimeOfDay& time);
void SetJsonTimeRange(Value& value, const TimeOfDay& begin, const TimeOfDay& end);
void SetJsonPackedTime(Value& value, uint32_t word);

// ---- schedules ----

bool ScanTimeSection(const char* text, QX_TimeSection* out);
bool GetJsonTimeSection(const Value& value, QX_TimeSection* section);
void SetJsonTimeSection(Value& value, const QX_TimeSection& section);

// A caller's array of `count` sections; false without one. What is missing or no section leaves its place as it was.
bool GetJsonTimeSectionList(const Value& value, QX_TimeSection* table, int count);
bool SetJsonTimeSectionList(Value& value, const QX_TimeSection* table, int count);

// The same for records that begin with a section.
struct TimeSectionEntry
{
    QX_TimeSection stuSection;
    uint8_t byOthers[80];  // not touched
};
static_assert(sizeof(TimeSectionEntry) == 108);
bool GetJsonTimeSectionTable(const Value& value, TimeSectionEntry* table, int count);
bool SetJsonTimeSectionTable(Value& value, const TimeSectionEntry* table, int count);

// Rows of time sections, one after the other. Lists say io("TimeSection", r.stuSections) instead. False: no rows, or
// a text that is no section ends the reading.
bool GetJsonTimeSchedule(const Value& value, QX_TimeSection* table, int maxRows, int sectionsPerRow, int* rowsRead);
bool SetJsonTimeSchedule(Value& value, const QX_TimeSection* table, int rows, int sectionsPerRow);

bool GetJsonWeekSchedule(const Value& value, QX_WeekSchedule* schedule);  // false with less than seven days
void SetJsonWeekSchedule(Value& value, const QX_WeekSchedule& schedule);

}  // namespace kt

bool Convert(Qorlix::Json::Io& at, QX_NetTime& time);
bool Convert(Qorlix::Json::Io& at, QX_TimeSection& section);
void Convert(Qorlix::Json::Io& at, QX_WeekSchedule& schedule);
