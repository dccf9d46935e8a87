#include "ktprotocolstack/base/Time.h"

#include <algorithm>
#include <climits>
#include <cstdio>
#include <cstring>
#include <ctime>
#include <iterator>

namespace kt {
namespace {

constexpr size_t kMost = 7;  // numbers in a text

struct Format
{
    const char* text;  // for reading and writing alike
    size_t numbers;
};
constexpr Format kFormats[] = {
    {"%04d-%02d-%02d %02d:%02d:%02d", 6},
    {"%04d%02d%02d %02d%02d%02d", 6},
    {"%04d/%02d/%02d %02d:%02d:%02d", 6},
    {"%04d-%02d-%02dT%02d:%02d:%02dZ", 6},
    {"%04d-%02d-%02d-%02d-%02d-%02d", 6},
    {"%04d-%02d-%02d %02d:%02d:%02d.%d", 7},
    {"%04d-%02d-%02d", 3},
};
constexpr Format kTimeOfDay = {"%02d:%02d:%02d", 3};
constexpr Format kTimeRange = {"%02d:%02d:%02d-%02d:%02d:%02d", 6};
constexpr Format kSection = {"%d %02d:%02d:%02d-%02d:%02d:%02d", 7};
constexpr Format kListedSection = {"%d %d:%d:%d-%d:%d:%d", 7};  // only read

bool Scan(const char* text, const Format& format, int32_t* n)
{
    return text && size_t(sscanf(text, format.text, n, n + 1, n + 2, n + 3, n + 4, n + 5, n + 6)) == format.numbers;
}

bool ConvertNumbers(Io& at, const Format& format, int32_t* n)
{
    if (at.Probing()) return true;
    if (at.reads) return Scan(at.In().asCString(), format, n);
    char text[128];
    snprintf(text, sizeof text, format.text, n[0], n[1], n[2], n[3], n[4], n[5], n[6]);
    at.Out() = text;
    return true;
}

// The numbers are in a copy, but a probe must learn where they are in the record.
void Sample(Io& at, void* record, int32_t* numbers, size_t count)
{
    if (!at.Probing()) return;
    for (size_t i = 0; i < count; ++i)
        numbers[i] = int32_t(at.Probing()->Number(static_cast<int32_t*>(record) + i, sizeof *numbers, 1, 99));
}

uint32_t Seconds(const AnyTime& time, time_t (*convert)(tm*))
{
    int32_t n[6];
    time.Get(n, std::size(n));
    tm split{};
    split.tm_year = n[0] - 1900;
    split.tm_mon = n[1] - 1;
    split.tm_mday = n[2];
    split.tm_hour = n[3];
    split.tm_min = n[4];
    split.tm_sec = n[5];
    split.tm_isdst = -1;
    return uint32_t(std::max<time_t>(convert(&split), 0));
}

template <class Split>
void ConvertSeconds(Io& at, const AnyTime& time, time_t (*toSeconds)(tm*), Split toTime)
{
    if (!at.reads) {
        at.Out() = Seconds(time, toSeconds);
        return;
    }
    const int64_t seconds = at.Probing() ? at.Probing()->Number(time.Address(), 6 * sizeof(int32_t), 0, INT_MAX)
                                         : int64_t(at.In().asUInt());
    // A real number has its milliseconds after the point.
    const double fraction = seconds != 0 ? at.In().asDouble() - double(seconds) : 0;
    const int32_t millisecond = fraction > 0 && fraction < 1 ? int32_t(fraction * 1000) : 0;
    const DateTime split = toTime(seconds);
    const int32_t numbers[] = {split.nYear, split.nMonth,     split.nDay, split.nHour, split.nMinute, split.nSecond,
                               millisecond, int32_t(seconds), 0};
    time.Set(numbers, std::size(numbers));
}

bool ScanSection(const char* text, const Format& format, QX_TimeSection* out)
{
    int32_t n[kMost];
    std::memcpy(n, out, sizeof n);
    const bool whole = Scan(text, format, n);
    std::memcpy(out, n, sizeof n);
    return whole;
}

}  // namespace

void AnyTime::Get(int32_t* numbers, size_t count) const
{
    const size_t held = std::min(count, m_numbers);
    std::memcpy(numbers, m_first, held * sizeof *numbers);
    std::fill(numbers + held, numbers + count, 0);
}

void AnyTime::Set(const int32_t* numbers, size_t count) const
{
    std::memcpy(m_first, numbers, std::min(count, m_numbers) * sizeof *numbers);
}

bool Convert(Io& at, const TimeText& text)
{
    const Format& format = kFormats[text.form];
    int32_t numbers[kMost];
    text.time.Get(numbers, kMost);
    Sample(at, text.time.Address(), numbers, format.numbers);
    const bool whole = ConvertNumbers(at, format, numbers);
    if (at.reads) text.time.Set(numbers, format.numbers);
    return whole;
}

void Convert(Io& at, const Utc& utc)
{
    if (utc.anyYear && !at.In().isNull()) {
        QX_DateTimeEx time;
        ConvertUtcToDateTimeEx(&time, at.In().asInt64());
        int32_t numbers[9];
        AnyTime(time).Get(numbers, std::size(numbers));
        utc.time.Set(numbers, std::size(numbers));
        return;
    }
    ConvertSeconds(at, utc.time, timegm, [](int64_t seconds) {
        DateTime time;
        return *ConvertUtcToDateTime(&time, seconds);
    });
}

void Convert(Io& at, const LooseTime& loose)
{
    QX_NetTime split;
    int32_t numbers[6];
    loose.time.Get(numbers, std::size(numbers));
    Sample(at, loose.time.Address(), numbers, std::size(numbers));
    std::memcpy(&split, numbers, sizeof split);
    if (!at.reads) {
        at.Out() = FormatNetTime(split);
        return;
    }
    const std::string text = at.In().asString();
    if (at.Probing() || ParseNetTimeText(text.c_str(), int(text.size()), &split) == 0) {
        std::memcpy(numbers, &split, sizeof split);
        loose.time.Set(numbers, std::size(numbers));
    }
}

void Fields(Io& io, const TimeStamp& stamp)
{
    io.IfPresent("UTC", Utc{stamp.time, AnyYear}).IfPresent("UTCMS", stamp.time.nMillisecond);
}

void Convert(Io& at, const LocalTime& local)
{
    ConvertSeconds(at, local.time, mktime, [](int64_t seconds) {
        tm split{};
        localtime_r(&seconds, &split);
        return DateTime{split.tm_year + 1900, split.tm_mon + 1, split.tm_mday,
                        split.tm_hour,        split.tm_min,     split.tm_sec};
    });
}

void Convert(Io& at, const TimeNumbers& time)
{
    int32_t numbers[6];
    time.time.Get(numbers, std::size(numbers));
    Sample(at, time.time.Address(), numbers, std::size(numbers));
    if (!at.reads) {
        Convert(at, numbers);
    } else if (at.Probing() || (at.In().isArray() && at.In().size() >= std::size(numbers))) {
        if (!at.Probing()) Convert(at, numbers);
        time.time.Set(numbers, std::size(numbers));
    }
}

bool Convert(Io& at, TimeOfDay& time)
{
    int32_t numbers[kMost] = {time.nHour, time.nMinute, time.nSecond};
    Sample(at, &time, numbers, 3);
    const bool whole = ConvertNumbers(at, kTimeOfDay, numbers);
    if (at.reads) time = {numbers[0], numbers[1], numbers[2]};
    return whole;
}

bool Convert(Io& at, const TimeRange& range)
{
    int32_t n[kMost] = {range.begin.nHour, range.begin.nMinute, range.begin.nSecond,
                        range.end.nHour,   range.end.nMinute,   range.end.nSecond};
    Sample(at, &range.begin, n, 3);
    Sample(at, &range.end, n + 3, 3);
    const bool whole = ConvertNumbers(at, kTimeRange, n);
    if (at.reads) {
        range.begin = {n[0], n[1], n[2]};
        range.end = {n[3], n[4], n[5]};
    }
    return whole;
}

void Convert(Io& at, const PackedTime& time)
{
    if (at.reads) return;
    PackedDateTime split;
    std::memcpy(&split, &time.word, sizeof split);
    char text[64];
    snprintf(text, sizeof text, "%d-%02d-%02d %02d:%02d:%02d", split.nYear, split.nMonth, split.nDay, split.nHour,
             split.nMinute, split.nSecond);
    at.Out() = text;
}

uint32_t ConvertDateTimeToUtc(const AnyTime& local)
{
    return Seconds(local, mktime);
}

uint32_t ConvertUtcDateTimeToSeconds(const AnyTime& utc)
{
    return Seconds(utc, timegm);
}

bool GetJsonTimeOfDay(const Value& value, TimeOfDay* time)
{
    return ParseRecord(value, time);
}

bool GetJsonTimeRange(const Value& value, TimeOfDay* begin, TimeOfDay* end)
{
    Io io = Io::Reader(value);
    return Convert(io, TimeRange{*begin, *end});
}

void SetJsonTimeOfDay(Value& value, const TimeOfDay& time)
{
    Write(value, time);
}

void SetJsonTimeRange(Value& value, const TimeOfDay& begin, const TimeOfDay& end)
{
    TimeOfDay first = begin, last = end;
    Write(value, TimeRange{first, last});
}

void SetJsonPackedTime(Value& value, uint32_t word)
{
    Write(value, PackedTime{word});
}

bool ScanTimeSection(const char* text, QX_TimeSection* out)
{
    return ScanSection(text, kSection, out);
}

bool GetJsonTimeSection(const Value& value, QX_TimeSection* section)
{
    return ScanTimeSection(value.asCString(), section);
}

void SetJsonTimeSection(Value& value, const QX_TimeSection& section)
{
    Write(value, section);
}

bool GetJsonTimeSectionList(const Value& value, QX_TimeSection* table, int count)
{
    if (!table || count <= 0) return false;
    for (int i = 0; i < count; ++i) ScanSection(value[i].asCString(), kListedSection, &table[i]);
    return true;
}

bool SetJsonTimeSectionList(Value& value, const QX_TimeSection* table, int count)
{
    if (!table || count <= 0) return false;
    for (int i = 0; i < count; ++i) SetJsonTimeSection(value[i], table[i]);
    return true;
}

bool GetJsonTimeSectionTable(const Value& value, TimeSectionEntry* table, int count)
{
    if (!table || count <= 0) return false;
    for (int i = 0; i < count; ++i) ScanSection(value[i].asCString(), kListedSection, &table[i].stuSection);
    return true;
}

bool SetJsonTimeSectionTable(Value& value, const TimeSectionEntry* table, int count)
{
    if (!table || count <= 0) return false;
    for (int i = 0; i < count; ++i) SetJsonTimeSection(value[i], table[i].stuSection);
    return true;
}

bool GetJsonTimeSchedule(const Value& value, QX_TimeSection* table, int maxRows, int sectionsPerRow, int* rowsRead)
{
    if (!table || maxRows <= 0 || sectionsPerRow <= 0 || !value.isArray() || value.size() == 0) return false;
    const int rows = int(std::min<unsigned>(maxRows, value.size()));
    if (rowsRead) *rowsRead = rows;
    for (int row = 0; row < rows; ++row) {
        const Value& texts = value[row];
        const int sections = texts.isArray() ? int(std::min<unsigned>(sectionsPerRow, texts.size())) : 0;
        for (int i = 0; i < sections; ++i) {
            if (!ScanSection(texts[i].asCString(), kListedSection, table + row * sectionsPerRow + i)) return false;
        }
    }
    return true;
}

bool SetJsonTimeSchedule(Value& value, const QX_TimeSection* table, int rows, int sectionsPerRow)
{
    if (!table || rows <= 0 || sectionsPerRow <= 0) return false;
    for (int row = 0; row < rows; ++row) {
        for (int i = 0; i < sectionsPerRow; ++i) SetJsonTimeSection(value[row][i], table[row * sectionsPerRow + i]);
    }
    return true;
}

bool GetJsonWeekSchedule(const Value& value, QX_WeekSchedule* schedule)
{
    constexpr int kRows = std::size(decltype(schedule->stuSections){}), kDays = 7;
    *schedule = {};
    int rows = 0;
    const bool whole =
        GetJsonTimeSchedule(value, schedule->stuSections[0], kRows, int(std::size(schedule->stuSections[0])), &rows);
    schedule->bHoliday = whole && rows == kRows;
    return whole && rows >= kDays;
}

void SetJsonWeekSchedule(Value& value, const QX_WeekSchedule& schedule)
{
    SetJsonTimeSchedule(value, schedule.stuSections[0], schedule.bHoliday ? 8 : 7,
                        int(std::size(schedule.stuSections[0])));
}

}  // namespace kt

using Qorlix::Json::Io;

bool Convert(Io& at, QX_NetTime& time)
{
    return Convert(at, kt::TimeText{time, kt::Standard});
}

bool Convert(Io& at, QX_TimeSection& section)
{
    int32_t numbers[7];
    static_assert(sizeof numbers == sizeof section);
    std::memcpy(numbers, &section, sizeof numbers);
    kt::Sample(at, &section, numbers, std::size(numbers));
    const bool whole = kt::ConvertNumbers(at, kt::kSection, numbers);
    if (at.reads) std::memcpy(&section, numbers, sizeof numbers);
    return whole;
}

void Convert(Io& at, QX_WeekSchedule& schedule)
{
    if (at.Probing()) {
        schedule.bHoliday = 1;
        Convert(at, schedule.stuSections);
    } else if (at.reads) {
        kt::GetJsonWeekSchedule(at.In(), &schedule);
    } else {
        kt::SetJsonWeekSchedule(at.Out(), schedule);
    }
}
