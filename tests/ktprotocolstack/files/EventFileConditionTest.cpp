/*
 * Checks how search conditions for event files are turned into JSON, when they are refused, and
 * how they are copied. One EventObjectCondition is filled step by step and packed in two ways: as
 * itself and as the EventFileCondition it converts to. The two share most members but differ in
 * how they send events, so the same data must give different text.
 */
#include "ktprotocolstack/files/EventFileCondition.h"

#include <gtest/gtest.h>

#include <cstring>

#include "ktprotocolstack/base/Request.h"
#include "tests/Copies.h"
#include "tests/Json/Parse.h"

using namespace kt;
using namespace kt::files;

namespace {

// The template argument picks the packing function. A false result becomes the word "refused",
// which keeps success and failure comparable in one string.
template <class Condition>
std::string Packed(const Condition& condition)
{
    Value value;
    return PackRecord(&condition, value) ? value.toCompactString() : "refused";
}

// Passes the expected text through the parser and writer too, so its spacing cannot cause a
// mismatch.
std::string Json(const std::string& text)
{
    return Parse(text).toCompactString();
}

}  // namespace

TEST(EventFileCondition, IsWritten)
{
    const auto condition = MakeRecord<EventObjectCondition>();
    // With kAnyTime no time members are written, and without flags the list falls back to "*".
    condition->emTimeType = kAnyTime;
    EXPECT_EQ(Packed<EventFileCondition>(*condition), Json(R"({"Channel":0,"Flags":["*"]})"));

    condition->nMediaType = 2;
    condition->emTimeType = kRealUtcTime;
    condition->stuStartTimeRealUTC = condition->stuEndTimeRealUTC = {2024, 1, 2, 3, 4, 5};
    condition->byVideoStream = 5;
    condition->nFlagNum = 2;
    condition->nFlags[0] = 3;
    condition->nFlags[1] = 14;
    condition->stuCard.emType = 1;
    condition->stuCard.nFieldNum = 1;
    strcpy(condition->stuCard.szField[0], "field");
    condition->nEventNum = 3;
    condition->nEventCodes[0] = 1;
    condition->nEventCodes[1] = 2;
    // Codes 1 and 2 become "*" and "CrossLineDetection", and the negative code becomes "All".
    condition->nEventCodes[2] = -5;
    // The text is split at each semicolon, so the trailing one yields a third, empty entry.
    condition->pszDirs = "/a;/b;";
    condition->nUserNum = 1;
    strcpy(condition->szUsers[0], "admin");
    condition->emOrder = 3;
    condition->emCombination = kNotCombined;
    const std::string common =
        R"("Types":["kav"],"Channel":0,"StartTimeRealUTC":"2024-01-02T03:04:05Z",)"
        R"("EndTimeRealUTC":"2024-01-02T03:04:05Z","VideoStream":"ExtraX","Flags":["Event","Card"],)"
        R"("Card":{"Type":"Field","Field":["field"]},"Dirs":["/a","/b",""],"Users":["admin"],"Order":"",)"
        R"("Combination":false)";
    EXPECT_EQ(Packed<EventFileCondition>(*condition),
              Json("{" + common + R"(,"Events":["*","CrossLineDetection","All"]})"));
    // Packed as itself, the condition ignores the plain event codes; its events come from
    // stuEventsEx, and with a count of 0 no member is written.
    EXPECT_EQ(Packed(*condition), Json("{" + common + "}"));
    condition->nEventExNum = 1;
    // Code 2 with two object types: 1 becomes "Human" and 9 becomes "Unknown".
    condition->stuEventsEx[0] = {2, {1, 9}, 2, {}};
    EXPECT_EQ(Packed(*condition),
              Json("{" + common + R"(,"EventsEx":[{"Code":"CrossLineDetection","ObjectType":["Human","Unknown"]}]})"));
}

TEST(EventFileCondition, IsRefused)
{
    const auto condition = MakeRecord<EventObjectCondition>();
    condition->nFlagNum = -1;
    EXPECT_EQ(Packed<EventFileCondition>(*condition), "refused");
    condition->nFlagNum = 0;
    condition->nEventNum = -1;
    EXPECT_EQ(Packed<EventFileCondition>(*condition), "refused");
    // The same -1 that was just refused does no harm here, because this form does not use the
    // plain event count.
    EXPECT_NE(Packed(*condition), "refused");
    condition->nEventNum = 0;
    // A record that declares a size of 0 is refused even though its counts are valid again.
    condition->dwSize = 0;
    EXPECT_EQ(Packed<EventFileCondition>(*condition), "refused");
}

TEST(EventFileCondition, IsCopied)
{
    ExpectCopies(CopyTradeFilterParam, CopyEventFileFindParam);
    EventFileCondition from{}, to{};
    from.stuCard.nTrade = from.stuEventsEx[15].nCode = 3;
    // A negative count copies no events, though the card still comes across. With 20 the entry at
    // index 15 is copied, and the count itself arrives unchanged as 20, so a reader of the copy
    // must still limit it.
    from.nEventExNum = -1;
    CopyEventFileFindParam(&from, &to);
    EXPECT_EQ(to.stuCard.nTrade, 3);
    EXPECT_EQ(to.stuEventsEx[15].nCode, 0);
    from.nEventExNum = 20;
    CopyEventFileFindParam(&from, &to);
    EXPECT_EQ(to.stuEventsEx[15].nCode, 3);
    EXPECT_EQ(to.nEventExNum, 20);
}
