#include "Utils/Time.h"

#include <chrono>
#include <cstdio>
#include <cstdlib>
#include <ctime>

namespace Qorlix::Utils {
namespace {

// Reads the last number first; when a mark is missing, the rest is read again for each number before it.
void ReadFromEnd(std::string text, char mark, uint32_t& first, uint32_t& second, uint32_t& third)
{
    for (uint32_t* number : {&third, &second, &first}) {
        const size_t at = text.rfind(mark);
        *number = atoi(text.c_str() + (at == std::string::npos ? 0 : at + 1));
        if (at != std::string::npos) text.resize(at);
    }
}

QX_NetTime Unpack(const PackedDateTime& t)
{
    if (t.nHour == 24) return {t.nYear + 2000u, t.nMonth, t.nDay, 23, 59, 59};
    return {t.nYear + 2000u, t.nMonth, t.nDay, t.nHour, t.nMinute, t.nSecond};
}

int64_t LocalSeconds(const QX_NetTime& t)
{
    return MakeLocalTimestamp(t.nYear, t.nMonth, t.nDay, t.nHour, t.nMinute, t.nSecond);
}

}  // namespace

bool AreNetTimesSet(const QX_NetTime& a, const QX_NetTime& b)
{
    return a.nYear && a.nMonth && a.nDay && b.nYear && b.nMonth && b.nDay;
}

bool AreDateTimeExSet(const QX_DateTimeEx& a, const QX_DateTimeEx& b)
{
    return a.nYear && a.nMonth && a.nDay && b.nYear && b.nMonth && b.nDay;
}

int DaysInMonth(unsigned int year, unsigned int month)
{
    constexpr int kDays[] = {0, 31, 28, 31, 30, 31, 30, 31, 31, 30, 31, 30, 31};
    if (month > 12) return 0;
    return kDays[month] + (month == 2 && (year % 400 == 0 || (year % 4 == 0 && year % 100 != 0)));
}

QX_NetTime AddSecondsToNetTime(const QX_NetTime& t, unsigned int seconds)
{
    // A device may send any numbers, and with some the loop below would take seconds.
    if (t.nMonth > 12 || t.nDay > 31) return t;
    QX_NetTime result{t.nYear, t.nMonth};
    const unsigned int second = t.nSecond + seconds;
    const unsigned int minute = t.nMinute + second / 60;
    const unsigned int hour = t.nHour + minute / 60;
    result.nSecond = second % 60;
    result.nMinute = minute % 60;
    result.nHour = hour % 24;
    result.nDay = t.nDay + hour / 24;
    unsigned int days = DaysInMonth(result.nYear, result.nMonth);
    while (result.nDay > days) {
        result.nDay -= days;
        if (++result.nMonth > 12) {
            ++result.nYear;
            result.nMonth -= 12;
        }
        days = DaysInMonth(result.nYear, result.nMonth);
    }
    return result;
}

int SecondsBetweenNetTimes(const QX_NetTime& a, const QX_NetTime& b)
{
    return static_cast<int>(LocalSeconds(b) - LocalSeconds(a));
}

int64_t MakeLocalTimestamp(int year, int month, int day, int hour, int minute, int second)
{
    tm local{};
    local.tm_year = year - 1900;
    local.tm_mon = month - 1;
    local.tm_mday = day;
    local.tm_hour = hour;
    local.tm_min = minute;
    local.tm_sec = second;
    local.tm_isdst = -1;
    return mktime(&local);
}

int64_t ConvertTimeToUtcSeconds(const QX_TimeInfo* time)
{
    if (!time) return 0;
    return MakeLocalTimestamp(time->nYear, time->nMonth, time->nDay, time->nHour, time->nMinute, time->nSecond);
}

// gmtime_r takes a lock that all threads share.
bool SplitUtcSeconds(int64_t seconds, CalendarTime* out)
{
    using namespace std::chrono;
    constexpr sys_seconds kFirst = sys_days{year{1} / 1 / 1}, kEnd = sys_days{year{10000} / 1 / 1};
    const sys_seconds time{std::chrono::seconds{seconds}};
    if (time < kFirst || time >= kEnd) return false;
    const sys_days day = floor<days>(time);
    const year_month_day date{day};
    const int second = static_cast<int>((time - day).count());
    *out = {static_cast<int>(date.year()),
            static_cast<int>(static_cast<unsigned>(date.month())),
            static_cast<int>(static_cast<unsigned>(date.day())),
            second / 3600,
            second / 60 % 60,
            second % 60};
    return true;
}

QX_DateTimeEx GetCurrentUtcDateTime()
{
    timespec now{};
    clock_gettime(CLOCK_REALTIME, &now);
    tm utc{};
    gmtime_r(&now.tv_sec, &utc);
    return {utc.tm_year + 1900,
            utc.tm_mon + 1,
            utc.tm_mday,
            utc.tm_hour,
            utc.tm_min,
            utc.tm_sec,
            static_cast<int>(now.tv_nsec / 1000000)};
}

int ParseNetTimeText(const char* text, int len, QX_NetTime* out)
{
    if (!text || len <= 0 || !out) return -1;
    const std::string whole = text;
    const size_t blank = whole.rfind(' ');
    ReadFromEnd(whole.substr(0, blank), '-', out->nYear, out->nMonth, out->nDay);
    ReadFromEnd(whole.substr(blank + 1), ':', out->nHour, out->nMinute, out->nSecond);
    return 0;
}

std::string FormatNetTime(const QX_NetTime& t)
{
    char text[80];
    snprintf(text, sizeof text, "%u-%u-%u %u:%u:%u", t.nYear, t.nMonth, t.nDay, t.nHour, t.nMinute, t.nSecond);
    return text;
}

int ParsePackedTimeText(const char* text, int len, PackedDateTime* out)
{
    if (!text || len <= 0 || !out) return -1;
    QX_NetTime t;
    if (sscanf(text, "%u-%u-%u %u:%u:%u", &t.nYear, &t.nMonth, &t.nDay, &t.nHour, &t.nMinute, &t.nSecond) < 6)
        return -1;
    if (t.nYear < 2000) t.nYear += 2000;
    PackNetTime(t, out);
    return 0;
}

int ParseTimeRangeText(const char* text, int len, unsigned char* out)
{
    if (!text || len <= 0 || !out) return -1;
    int n[6];
    if (sscanf(text, "%d:%d:%d-%d:%d:%d", &n[0], &n[1], &n[2], &n[3], &n[4], &n[5]) < 6) return -1;
    for (const int number : n) *++out = static_cast<unsigned char>(number);
    return 0;
}

void PackNetTime(const QX_NetTime& t, PackedDateTime* out)
{
    out->nSecond = t.nSecond & 63;
    out->nMinute = t.nMinute & 63;
    out->nHour = t.nHour & 31;
    out->nDay = t.nDay & 31;
    out->nMonth = t.nMonth & 15;
    out->nYear = (t.nYear - 2000) & 63;
}

bool IsPackedTimeNotBefore(const PackedDateTime& a, const PackedDateTime& b)
{
    return Unpack(a) >= Unpack(b);
}

}  // namespace Qorlix::Utils
