/*
 * Checks how dates, times of day and weekly schedules pass between JSON, records and counts of
 * seconds. Times gathers the forms in one record, so that a single Fields function can be echoed
 * as a whole. Other tests call the readers directly and look at what a failed read leaves behind,
 * as many of them store parts before they fail. Results in local time depend on the TZ of the
 * process, which the TimeZone helper sets for one test.
 */
#include "ktprotocolstack/base/Time.h"

#include <gtest/gtest.h>

#include <cstdlib>

#include "tests/Echo.h"
#include "tests/ktprotocolstack/base/Through.h"

using namespace kt;

namespace {

struct Times
{
    DateTime stuTime;
    QX_NetTime stuNet;
    DateTimeMs stuMs;
    TimeOfDay stuDay;
    TimeOfDay stuBegin, stuEnd;
    DateTime stuNumbers;
    QX_DateTimeEx stuUTC;
    QX_DateTimeEx stuLocal;
    QX_DateTimeEx stuDate;
    int32_t nSections;
    QX_TimeSection stuSections[4];
    QX_WeekSchedule stuWeek;
};
void Fields(Io& io, Times& r)
{
    io("time", r.stuTime)("net", r.stuNet)("ms", r.stuMs)("day", r.stuDay)("range", TimeRange{r.stuBegin, r.stuEnd});
    io("numbers", TimeNumbers{r.stuNumbers})("utc", Utc{r.stuUTC})("local", LocalTime{r.stuLocal});
    io("date", TimeText{r.stuDate, Date})("sections", List{r.nSections, r.stuSections})("week", r.stuWeek);
}

// Sets the time zone for its own lifetime. TZ belongs to the whole process, so it is removed again
// at the end; a value set before the test is not restored.
class TimeZone
{
public:
    explicit TimeZone(const char* name)
    {
        setenv("TZ", name, 1);
        // Makes the C library take up the changed variable.
        tzset();
    }
    ~TimeZone()
    {
        unsetenv("TZ");
        tzset();
    }
};

}  // namespace

TEST(CatalogueTime, EveryMemberComesBack)
{
    EXPECT_TRUE(Echo::Of<Times>());
}

TEST(CatalogueTime, ReadsAndWritesTexts)
{
    // Each text is read over a time already filled in, so "written" also shows which parts a
    // failed read left: a date alone keeps 04:05:06. Compact goes by width: in "2023-06-01
    // 12:30:00" the pieces are 2023, -0, 6, -0, 1 and 12, which are six numbers and so count as
    // whole. Milliseconds are written without leading zeros: .050 is 50 and becomes .50.
    const struct
    {
        TimeForm form;
        const char* text;
        bool whole;
        const char* written;
    } cases[] = {
        {Standard, "2023-06-01 12:30:05", true, "2023-06-01 12:30:05"},
        {Standard, "2023-6-1 8:5:3 and more", true, "2023-06-01 08:05:03"},
        {Standard, "2023-06-01", false, "2023-06-01 04:05:06"},
        {Standard, "", false, "2001-02-03 04:05:06"},
        {Compact, "20230601 123005", true, "20230601 123005"},
        {Compact, "2023-06-01 12:30:00", true, "20230006 000112"},
        {Slashed, "2023/06/01 12:30:05", true, "2023/06/01 12:30:05"},
        {Iso, "2023-06-01T12:30:05Z", true, "2023-06-01T12:30:05Z"},
        {Dashed, "2023-06-01-12-30-05", true, "2023-06-01-12-30-05"},
        {Milliseconds, "2023-06-01 12:30:05.050", true, "2023-06-01 12:30:05.50"},
        {Milliseconds, "2023-06-01 12:30:05", false, "2023-06-01 12:30:05.7"},
        {Date, "2023-06-01", true, "2023-06-01"},
    };
    for (const auto& row : cases) {
        DateTimeMs time{2001, 2, 3, 4, 5, 6, 7};
        EXPECT_EQ(GetJsonTime(row.text, time, row.form), row.whole) << row.text;
        Value value;
        SetJsonTime(value, time, row.form);
        EXPECT_EQ(value.asString(), row.written) << row.text;
    }
    DateTime time{2001, 2, 3, 4, 5, 6};
    // A number is not taken for a date, even if its digits look like one.
    EXPECT_FALSE(GetJsonTime(20230601, time));

    // From the top: year without century, month, day, then hour from bit 12, minute from bit 6 and
    // second in the lowest six bits.
    const uint32_t packed = 23u << 26 | 6 << 22 | 1 << 17 | 12 << 12 | 30 << 6 | 5;
    Value value;
    Io io = Io::Writer(value);
    Convert(io, PackedTime{packed});
    EXPECT_EQ(value.asString(), "23-06-01 12:30:05");
}

TEST(CatalogueTime, ConvertsSeconds)
{
    // One hour ahead of UTC and two in summer, so local midnight on the first of July comes 7200
    // seconds before midnight UTC.
    const TimeZone zone("CET-1CEST,M3.5.0,M10.5.0/3");
    const DateTime summer{2023, 7, 1, 0, 0, 0};
    EXPECT_EQ(ConvertUtcDateTimeToSeconds(summer), 1688169600u);
    EXPECT_EQ(ConvertDateTimeToUtc(summer), 1688169600u - 7200);
    // Times before 1970 give 0 instead of wrapping to a large unsigned number.
    EXPECT_EQ(ConvertDateTimeToUtc(DateTime{1960, 1, 1, 0, 0, 0}), 0u);

    // Filled with ones, so that the comparison of bytes finds any member the conversion doesn't
    // set.
    QX_DateTimeEx time{1, 1, 1, 1, 1, 1, 1, 1, 1};
    ConvertUtcToDateTimeEx(&time, 1688169601);
    const QX_DateTimeEx expected{2023, 7, 1, 0, 0, 1, 0, 1688169601, 0};
    EXPECT_EQ(std::memcmp(&time, &expected, sizeof time), 0);

    Times times{};
    // The fraction .25 becomes 250 milliseconds. "numbers" has five of its six, so none of them is
    // stored and the year stays 0.
    Read(Parse(R"({"utc":1688169600.25,"local":1688169600,"numbers":[1,2,3,4,5]})"), times);
    EXPECT_EQ(times.stuUTC.nHour, 0);
    EXPECT_EQ(times.stuUTC.nMillisecond, 250);
    EXPECT_EQ(times.stuUTC.nUTC, 1688169600);
    EXPECT_EQ(times.stuLocal.nHour, 2);
    EXPECT_EQ(times.stuNumbers.nYear, 0);
    Value value;
    Write(value, times);
    EXPECT_EQ(value["utc"].asUInt(), 1688169600u);
    EXPECT_EQ(value["local"].asUInt(), 1688169600u);

    const struct
    {
        int64_t seconds;
        int32_t year, stampYear;
    } cases[] = {{-1, 1970, 1969}, {2200000000, 2039, 2039}, {int64_t(1) << 33, 1970, 2242}, {INT64_MAX, 2106, 0}};
    // Utc keeps 32 bits: -1 becomes 0, 1 << 33 has a lower half of zero and gives 1970, and
    // INT64_MAX has one of all ones and gives 2106. TimeStamp takes the full number, and its year
    // is 0 when the date can't be held.
    for (const auto& row : cases) {
        QX_DateTimeEx stamp{};
        Value sent;
        sent["UTC"] = Value(Value::Int64(row.seconds));
        Read(sent["UTC"], Utc{time});
        Read(sent, TimeStamp{stamp});
        EXPECT_TRUE(time.nYear == row.year && stamp.nYear == row.stampYear)
            << row.seconds << ": " << time.nYear << ", " << stamp.nYear;
    }
}

TEST(CatalogueTime, ReadsSchedules)
{
    QX_TimeSection section{};
    EXPECT_TRUE(ScanTimeSection("1 08:00:00-18:30:00", &section));
    EXPECT_EQ(section.nEndMinute, 30);
    // Fails for want of an end, but the begin has already been stored.
    EXPECT_FALSE(GetJsonTimeSection("0 09:00", &section));
    EXPECT_EQ(section.nBeginHour, 9);
    EXPECT_FALSE(GetJsonTimeSection(true, &section));

    // Only the first two entries are sections; "x" fails if it is reached.
    const std::string day = R"(["1 08:00:00-18:00:00","0 1:2:3-4:5:6","x","x","x","x","x"])";
    const auto rows = [&](int count, const std::string& row) {
        std::string text = "[";
        for (int i = 0; i < count; ++i) text += (i ? "," : "") + row;
        return Parse(text + "]");
    };
    const std::string one = R"(["1 08:00:00-18:00:00"])";
    const struct
    {
        // Seven rows are the weekdays and an eighth is the holiday; a ninth is ignored. With fewer
        // than seven the read fails, yet seven are written.
        int rows;
        bool whole, holiday;
        unsigned written;
    } cases[] = {
        {0, false, false, 7}, {6, false, false, 7}, {7, true, false, 7}, {8, true, true, 8}, {9, true, true, 8}};
    for (const auto& row : cases) {
        // Left uninitialised on purpose of the check: the reader must fill the whole week even
        // when it fails, or the empty section below would hold garbage.
        QX_WeekSchedule week;
        EXPECT_EQ(GetJsonWeekSchedule(rows(row.rows, one), &week), row.whole) << row.rows;
        EXPECT_EQ(week.bHoliday, row.holiday) << row.rows;
        Value value;
        SetJsonWeekSchedule(value, week);
        EXPECT_EQ(value.size(), row.written) << row.rows;
        EXPECT_EQ(value[0][5].asString(), "0 00:00:00-00:00:00");
    }
    QX_TimeSection table[2][2]{};
    int read = 5;
    // Without a list the count is left as it was.
    EXPECT_FALSE(GetJsonTimeSchedule(Parse("{}"), table[0], 2, 2, &read));
    EXPECT_EQ(read, 5);
    // The 5 is no list of sections but still takes up a day, which stays empty, so the real one
    // lands in table[1]. The third entry is beyond the two days asked for.
    EXPECT_TRUE(GetJsonTimeSchedule(Parse("[5," + day + ",0]"), table[0], 2, 2, &read));
    EXPECT_EQ(read, 2);
    EXPECT_EQ(table[0][0].nEndHour, 0);
    EXPECT_EQ(table[1][1].nEndSecond, 6);
    // Three sections a day reach the first "x", so the read fails. The count may be null.
    EXPECT_FALSE(GetJsonTimeSchedule(rows(1, day), table[0], 1, 3, nullptr));
}
