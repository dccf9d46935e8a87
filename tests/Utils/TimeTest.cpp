/*
 * Checks calendar arithmetic, reading and writing of times as text, the packed 32-bit form and the
 * conversion from UTC seconds. At turns a text into a time and reports a text that cannot be read,
 * so the tables can be written as plain dates. Tests that depend on the time zone use a fixture
 * that switches the process to Berlin and back, while the others must hold in any zone.
 */
#include "Utils/Time.h"

#include <gtest/gtest.h>

#include <cstdlib>
#include <cstring>
#include <ctime>

using namespace Qorlix::Utils;

namespace {

QX_NetTime At(const char* text)
{
    QX_NetTime t{};
    EXPECT_EQ(ParseNetTimeText(text, 1, &t), 0);
    return t;
}

class TimeInBerlin : public testing::Test
{
protected:
    void SetUp() override { Set("Europe/Berlin"); }
    // An empty TZ counts as none and is removed. The old value was saved when the fixture was
    // built, before SetUp replaced it.
    void TearDown() override { Set(m_before.empty() ? nullptr : m_before.c_str()); }

private:
    static void Set(const char* zone)
    {
        zone ? setenv("TZ", zone, 1) : unsetenv("TZ");
        // The C library keeps the zone it has read, so the changed variable has to be announced.
        tzset();
    }
    const std::string m_before = getenv("TZ") ? getenv("TZ") : "";
};

}  // namespace

TEST(NetTime, OrdersByDateFirst)
{
    EXPECT_GT(At("2024-03-01 00:00:00"), At("2024-02-29 23:59:59"));
    EXPECT_GT(At("2024-03-01 10:00:01"), At("2024-03-01 10:00:00"));
    EXPECT_FALSE(At("2024-03-01 10:00:00") > At("2024-3-1 10:0:0"));
    EXPECT_GE(At("2024-03-01 10:00:00"), At("2024-3-1 10:0:0"));
    EXPECT_EQ(At("2024-03-01 10:00:00"), At("2024-3-1 10:0:0"));
    EXPECT_TRUE(AreNetTimesSet(At("2024-03-01 00:00:00"), At("2024-03-02 00:00:00")));
    // A time without a date counts as not set, even with an hour in it.
    EXPECT_FALSE(AreNetTimesSet(At("2024-03-01 00:00:00"), At("0-0-0 10:00:00")));
    EXPECT_TRUE(AreDateTimeExSet(GetCurrentUtcDateTime(), GetCurrentUtcDateTime()));
    EXPECT_FALSE(AreDateTimeExSet(GetCurrentUtcDateTime(), {}));
}

TEST(NetTime, AddsSeconds)
{
    // The steps cross the end of a month, a year and February: 2000 is a leap year and takes 29
    // days, 1900 is not and takes 28. Thirty days from January 31 pass over the whole of February
    // 2023 and reach March 2.
    const struct
    {
        const char* from;
        unsigned int seconds;
        const char* to;
    } cases[] = {
        {"2023-12-31 23:59:59", 1, "2024-1-1 0:0:0"},          {"2024-02-28 23:00:00", 3600, "2024-2-29 0:0:0"},
        {"2023-02-28 12:00:00", 86400, "2023-3-1 12:0:0"},     {"2023-01-31 00:00:00", 30 * 86400, "2023-3-2 0:0:0"},
        {"2000-02-01 00:00:00", 29 * 86400, "2000-3-1 0:0:0"}, {"1900-02-01 00:00:00", 28 * 86400, "1900-3-1 0:0:0"},
        {"2023-01-31 01:02:03", 0, "2023-1-31 1:2:3"},
    };
    for (const auto& c : cases) EXPECT_EQ(FormatNetTime(AddSecondsToNetTime(At(c.from), c.seconds)), c.to);
    // Months and days outside the calendar, even huge ones, come back unchanged; they must not be
    // used to look up the length of a month.
    for (const QX_NetTime& none : {QX_NetTime{2024, 13, 1}, QX_NetTime{2024, 0xFFFFFFF0, 1}, QX_NetTime{2024, 1, ~0u}})
        EXPECT_EQ(AddSecondsToNetTime(none, 1), none);
    EXPECT_EQ(DaysInMonth(2024, 13), 0);
}

TEST(NetTime, ReadsTextWithoutABlankTwice)
{
    EXPECT_EQ(FormatNetTime(At("2023-01-05T10:20:30")), "2023-1-5 2023:20:30");
    QX_NetTime t;
    EXPECT_EQ(ParseNetTimeText("2023-1-5 1:2:3", 0, &t), -1);
}

TEST_F(TimeInBerlin, KnowsDaylightSaving)
{
    // Noon in July is 10:00 UTC, two hours apart, while 1:00 in January is midnight UTC, one hour
    // apart.
    EXPECT_EQ(MakeLocalTimestamp(2024, 7, 1, 12, 0, 0), 1719828000);
    EXPECT_EQ(MakeLocalTimestamp(2024, 1, 1, 1, 0, 0), 1704067200);
    // The clock jumps from 2:00 to 3:00 that night, so three hours on the dial are only 7200
    // seconds.
    EXPECT_EQ(SecondsBetweenNetTimes(At("2024-03-31 01:00:00"), At("2024-03-31 04:00:00")), 7200);
    const QX_TimeInfo noon{sizeof(noon), 2024, 7, 1, 12, 0, 0, 0};
    EXPECT_EQ(ConvertTimeToUtcSeconds(&noon), 1719828000);
}

TEST(PackedDateTime, FitsTheFrameHeader)
{
    PackedDateTime packed;
    PackNetTime(At("2024-6-30 23:59:58"), &packed);
    uint32_t word;
    memcpy(&word, &packed, 4);
    // From the top: 6 bits for the years since 2000, 4 for the month, 5 for the day, 5 for the
    // hour and 6 each for minute and second. Changing the order or width of a field breaks this
    // word.
    EXPECT_EQ(word, 24u << 26 | 6u << 22 | 30u << 17 | 23u << 12 | 59u << 6 | 58u);

    PackedDateTime end = packed, last = packed;
    end.nHour = 24;
    last.nSecond = 59;
    EXPECT_TRUE(IsPackedTimeNotBefore(end, last));
    // Hour 24 stands for the end of the day: it equals 23:59:59, whatever its minutes and seconds
    // say, and is later than 23:59:58.
    EXPECT_TRUE(IsPackedTimeNotBefore(last, end));
    EXPECT_FALSE(IsPackedTimeNotBefore(packed, end));

    EXPECT_EQ(ParsePackedTimeText("2031-6-30 1:2", 1, &packed), -1);
    // A text without seconds fails and must not leave a half-written time, so the old year is
    // still there.
    EXPECT_EQ(packed.nYear, 24u);
    for (const char* text : {"2031-6-30 1:2:3", "31-6-30 1:2:3"}) {
        EXPECT_EQ(ParsePackedTimeText(text, 1, &packed), 0);
        EXPECT_EQ(packed.nYear, 31u);
        EXPECT_EQ(packed.nSecond, 3u);
    }
}

TEST(TimeRange, FillsBytes1To6)
{
    unsigned char range[8] = {9, 9, 9, 9, 9, 9, 9, 9};
    EXPECT_EQ(ParseTimeRangeText("08:00-17:30", 11, range), -1);
    EXPECT_EQ(range[1], 9);
    EXPECT_EQ(ParseTimeRangeText("08:00:00-17:30:05", 17, range), 0);
    // The nines at both ends show that bytes 0 and 7 are not written.
    const unsigned char expected[8] = {9, 8, 0, 0, 17, 30, 5, 9};
    EXPECT_EQ(memcmp(range, expected, 8), 0);
}

TEST_F(TimeInBerlin, SplitsUtcSeconds)
{
    QX_TimeInfo time{};
    // The largest value of 32 unsigned bits. The 5 is passed through into the last field, and the
    // Berlin zone must not shift the hour.
    EXPECT_TRUE(ConvertUtcSecondsToTime(4294967295, 5, &time));
    const QX_TimeInfo last{32, 2106, 2, 7, 6, 28, 15, 5};
    EXPECT_EQ(memcmp(&time, &last, sizeof(time)), 0);
    QX_DateTimeEx before{};
    // One second before 1970 belongs to the previous day, so the division into days has to round
    // down and not towards zero.
    EXPECT_TRUE(ConvertUtcSecondsToTime(-1, 0, &before));
    const QX_DateTimeEx expected{1969, 12, 31, 23, 59, 59, 0, -1};
    EXPECT_EQ(memcmp(&before, &expected, sizeof(before)), 0);
    EXPECT_FALSE(ConvertUtcSecondsToTime(INT64_MAX, 0, &before));
    EXPECT_FALSE(ConvertUtcSecondsToTime(INT64_MIN, 0, &before));
    // Goes from the 1870s to the 2250s in steps of about 88 days, with gmtime_r as the measure.
    // That covers 2000 with its leap day and 1900 and 2100 without one, and the uneven step also
    // varies the time of day.
    for (int64_t seconds = -3000000007; seconds < 9000000000; seconds += 7654321) {
        const time_t wanted = seconds;
        tm split{};
        gmtime_r(&wanted, &split);
        ConvertUtcSecondsToTime(seconds, 0, &time);
        ASSERT_EQ(time.nYear * 10000 + time.nMonth * 100 + time.nDay,
                  (split.tm_year + 1900) * 10000 + (split.tm_mon + 1) * 100 + split.tm_mday);
        ASSERT_EQ((time.nHour * 60 + time.nMinute) * 60 + time.nSecond,
                  (split.tm_hour * 60 + split.tm_min) * 60 + split.tm_sec);
    }
    // The cast picks one of the overloads, which a bare nullptr could not.
    EXPECT_FALSE(ConvertUtcSecondsToTime(0, 0, static_cast<QX_TimeInfo*>(nullptr)));
}
