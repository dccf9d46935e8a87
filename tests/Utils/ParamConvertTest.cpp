#include "Utils/ParamConvert.h"

#include <gtest/gtest.h>

#include "tests/Copies.h"

#include <cstring>

#include "api/QorlixErrors.h"
#include "api/QorlixTypes.h"

using namespace Qorlix::Utils;

namespace {

struct Inner
{
    uint32_t dwSize;
    int nFirst;
    int nSecond;
};

#ifndef __clang__  // which warns of such a record
struct Misplaced
{
    int nFirst;
    QX_Int64Align4 nSecond;
    int nThird;
    int nFourth;
    int64_t nFifth;
};
static_assert(!FindsPlaces<Misplaced>());
#endif

struct Outer
{
    uint32_t dwSize;
    char szName[4];
    Inner stuInner[2];
    char szUsers[2][4];
    QX_Int64Align4 nTotal;
    int nNumbers[3];
};

void CopyInner(const Inner* from, Inner* to)
{
    CopyFields(from, to, &Inner::nFirst, &Inner::nSecond);
}

void CopyOuter(const Outer* from, Outer* to)
{
    CopyFields(from, to, &Outer::szName, Nested(&Outer::stuInner, CopyInner), &Outer::szUsers, &Outer::nTotal,
               &Outer::nNumbers);
}

Outer Filled()
{
    return {sizeof(Outer), {'a', 'b', 'c', 'd'}, {{12, 1, 2}, {12, 3, 4}}, {"xyz", {'u', 'v', 'w', 'x'}}, 5, {6, 7, 8}};
}

Outer Empty()
{
    return {sizeof(Outer), "", {{12, 0, 0}, {12, 0, 0}}, {}, 0, {}};
}

}  // namespace

TEST(ParamConvert, CopiesTheCommonPart)
{
    const struct
    {
        uint32_t from, to;
        bool valid;
        int first, second;
    } cases[] = {{12, 12, true, 1, 2}, {12, 8, true, 1, 0}, {8, 12, true, 1, 0},  {11, 12, true, 1, 0},
                 {12, 7, true, 0, 0},  {4, 12, true, 0, 0}, {3, 12, false, 0, 0}, {12, 0, false, 0, 0}};
    for (const auto& c : cases) {
        const Inner from{c.from, 1, 2};
        Inner to{c.to, 0, 0};
        EXPECT_EQ(ParamConvert(&from, &to), c.valid);
        EXPECT_EQ(to.dwSize, c.to);
        EXPECT_EQ(to.nFirst, c.first);
        EXPECT_EQ(to.nSecond, c.second);
    }
}

namespace {

struct Everything
{
    uint32_t dwSize;
    char szTexts[2][4];
    int16_t nNumbers[3];
    struct
    {
        int32_t nFrom, nTo;
    } stuSections[2];
    Inner stuInner[2];
    const char* pszText;
};
const Everything kFilled{sizeof(Everything), {"abc", {'d', 'e', 'f', 'g'}}, {1, 2, 3},
                         {{1, 2}, {3, 4}},   {{12, 5, 6}, {8, 7, 8}},       "text"};

}  // namespace

// What a size cuts in two is not there: no half text, no half address.
TEST(CopyRecord, TakesWhatIsWhole)
{
    for (uint32_t size = 0; size <= sizeof(Everything); ++size) {
        for (const bool shortSource : {false, true}) {
            SCOPED_TRACE(size);
            Everything from = kFilled, to{sizeof(to)};
            (shortSource ? from : to).dwSize = size;
            CopyRecord(&from, &to);
            EXPECT_EQ(to.dwSize, shortSource ? sizeof(to) : size);
            const auto has = [&](size_t end) { return size == 0 || size >= end; };
            using T = Everything;
            EXPECT_STREQ(to.szTexts[0], has(8) ? "abc" : "");
            EXPECT_EQ(std::string(to.szTexts[1], 4), has(12) ? "defg" : std::string(4, 0));  // as it is
            for (int i = 0; i < 3; ++i) EXPECT_EQ(to.nNumbers[i], has(14 + 2 * i) ? 1 + i : 0);
            for (int i = 0; i < 2; ++i) {
                const size_t begin = offsetof(T, stuSections) + 8 * i;
                EXPECT_EQ(to.stuSections[i].nFrom, has(begin + 4) ? 1 + 2 * i : 0);
                EXPECT_EQ(to.stuSections[i].nTo, has(begin + 8) ? 2 + 2 * i : 0);
            }
            const size_t inner = offsetof(T, stuInner);
            EXPECT_EQ(to.stuInner[0].nSecond, has(inner + 12) ? 6 : 0);
            EXPECT_EQ(to.stuInner[1].nFirst, has(inner + 20) ? 7 : 0);
            EXPECT_EQ(to.stuInner[1].nSecond, 0);  // behind its own size
            EXPECT_EQ(to.pszText, has(sizeof(T)) ? kFilled.pszText : nullptr);
        }
    }
}

TEST(CopyRecord, RecordsWithinGoByTheirOwnSize)
{
    Everything from = kFilled, to{sizeof(to)};
    from.stuInner[0].dwSize = 0;  // whole
    to.stuInner[1].dwSize = 12;
    CopyRecord(&from, &to);
    EXPECT_EQ(to.stuInner[0].nSecond, 6);
    EXPECT_EQ(to.stuInner[1].nFirst, 7);
    EXPECT_EQ(to.stuInner[1].dwSize, 12u);
    to.stuInner[0] = {8};
    CopyRecord(&kFilled, &to);
    EXPECT_EQ(to.stuInner[0].nFirst, 5);
    EXPECT_EQ(to.stuInner[0].nSecond, 0);
}

TEST(CopyFields, CopiesWhatBothSizesReach)
{
    const Outer from = Filled();
    Outer to = Empty();
    CopyOuter(&from, &to);
    EXPECT_STREQ(to.szName, "abc");
    EXPECT_EQ(to.stuInner[1].nSecond, 4);
    EXPECT_STREQ(to.szUsers[0], "xyz");
    EXPECT_STREQ(to.szUsers[1], "uvw");
    EXPECT_EQ(to.nTotal, 5);
    EXPECT_EQ(to.nNumbers[2], 8);

    for (const bool shortSource : {false, true}) {
        Outer older = Filled(), target = Empty();
        (shortSource ? older : target).dwSize = offsetof(Outer, nNumbers) + 8;
        CopyOuter(&older, &target);
        EXPECT_EQ(target.nTotal, 5);
        EXPECT_EQ(target.nNumbers[0], 0);

        (shortSource ? older : target).dwSize = offsetof(Outer, stuInner) + 20;
        target = Empty();
        if (!shortSource) target.dwSize = offsetof(Outer, stuInner) + 20;
        CopyOuter(&older, &target);
        EXPECT_EQ(target.stuInner[0].nSecond, 2);
        EXPECT_EQ(target.stuInner[1].nFirst, 0);
    }
}

TEST(CopyFields, ShorterNestedRecords)
{
    Outer from = Filled(), to = Empty();
    from.stuInner[1].dwSize = 8;
    to.stuInner[0].dwSize = 0;
    from.dwSize = offsetof(Outer, stuInner) + 20;  // just what the second one uses
    CopyOuter(&from, &to);
    EXPECT_EQ(to.stuInner[0].nFirst, 0);
    EXPECT_EQ(to.stuInner[1].nFirst, 3);
    EXPECT_EQ(to.stuInner[1].nSecond, 0);
    EXPECT_EQ(to.stuInner[1].dwSize, 12u);
}

TEST(CopyFields, EntriesOfOtherSizes)
{
    struct List
    {
        uint32_t dwSize;
        Inner stuEntries[3];
    };
    struct LongerList
    {
        uint32_t dwSize;
        struct
        {
            Inner stuInner;
            int nLater;
        } stuEntries[3];
    };
    const auto copy = [](const void* from, void* to) {
        CopyFields(static_cast<const List*>(from), static_cast<List*>(to), Entries(&List::stuEntries, CopyInner));
    };
    const List from{sizeof(List), {{12, 1, 2}, {12, 3, 4}, {12, 5, 6}}};
    LongerList longer{sizeof(LongerList), {{{16, 0, 0}, 9}, {{16, 0, 0}, 9}, {{16, 0, 0}, 9}}};
    copy(&from, &longer);
    EXPECT_EQ(longer.stuEntries[2].stuInner.nSecond, 6);
    EXPECT_EQ(longer.stuEntries[2].nLater, 9);
    List back{sizeof(List), {{12, 0, 0}, {12, 0, 0}, {12, 0, 0}}};
    copy(&longer, &back);
    EXPECT_EQ(back.stuEntries[1].nFirst, 3);

    for (const uint32_t size : {4u, uint32_t(sizeof(LongerList)) - 1}) {
        longer = {size, {{{16, 0, 0}, 9}}};
        copy(&from, &longer);
        EXPECT_EQ(longer.stuEntries[0].stuInner.nFirst, 0);
    }
}

TEST(CopyFields, NothingWithoutARecordOrSize)
{
    Outer from = Filled(), to = Empty();
    CopyOuter(nullptr, &to);
    CopyOuter(&from, nullptr);
    from.dwSize = 0;
    CopyOuter(&from, &to);
    EXPECT_STREQ(to.szName, "");
}

TEST(StructArray, CountsAndChecks)
{
    uint32_t buffer[30]{};
    EXPECT_EQ(GetStructCount(buffer, 3), QX_ERROR_PARAMETER);
    EXPECT_EQ(GetStructCount(buffer, 100), QX_ERROR_RECORD_SIZE);
    buffer[0] = buffer[10] = buffer[20] = 40;
    EXPECT_EQ(GetStructCount(buffer, 100), 2);
    EXPECT_EQ(GetStructCount(buffer, 30), QX_ERROR_PARAMETER);
    EXPECT_TRUE(CheckStructArray(buffer, 3));
    buffer[20] = 44;
    EXPECT_TRUE(CheckStructArray(buffer, 2));
    EXPECT_FALSE(CheckStructArray(buffer, 3));
    EXPECT_FALSE(CheckStructArray(buffer, 0));
    EXPECT_FALSE(CheckStructArray(nullptr, 1));
    buffer[0] = 1;
    EXPECT_FALSE(CheckStructArray(buffer, 1));
}

namespace {
struct Roster
{
    uint32_t dwSize = sizeof(Roster);
    std::string title;
    std::vector<std::string> names;
};
void Fields(Qorlix::Json::Io& io, Roster& roster)
{
    io("title", roster.title)("names", roster.names);
}
void CopyRoster(const Roster* from, Roster* to)
{
    Qorlix::Utils::CopyFields(from, to, &Roster::title, &Roster::names);
}
}  // namespace

TEST(CopyFields, TakesMembersThatOwnMemory)
{
    ExpectCopies(CopyRoster);
    Roster from{0x80000000, "night"}, to;
    CopyRoster(&from, &to);
    EXPECT_EQ(to.title, "");
}
