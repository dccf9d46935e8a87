/*
 * Decodes two records made up for the test, to check what events inherit from their bases and from
 * the notification. Take turns JSON members into a record through an EventRow, and the tests then
 * read its fields. The fixture's group and notice go into every decoding, so a group set by one
 * event reaches the next one within a test; the order of the Take calls matters.
 */
#include "ktprotocolstack/smartevents/TrafficEvent.h"

#include "tests/ktprotocolstack/smartevents/Decode.h"

namespace kt::smartevents {
namespace {

// Joins several bases with a flagged part and a short list, so that a single row reaches all of
// them.
struct Everything : TrafficEvent, WithGroup, WithCommPaths
{
    BOOL bSceneImage;
    Owned<SCENE_IMAGE_INFO_EX> pstuSceneImage;
    // Counts the points that were accepted, which is not the index of the last one: a refused
    // point keeps its empty place in the array.
    int32_t nPointNum;
    ShortPoint stuPoints[3];
};
void Fields(Io& io, Everything& r)
{
    // The group is handed over as well because the "TrafficCar" part of an event may carry a
    // GroupID of its own, which replaces the one in the record.
    PlateFields(io, r, &r.stuGroup);
    io("SceneImage", Flagged{r.bSceneImage, r.pstuSceneImage});
    io("Points", PairPoints{r.nPointNum, r.stuPoints});
}

struct Zeroed : WithGroupOrZero
{
};

constexpr EventRow kEverything = PlainEventOf<Everything>();
constexpr EventRow kZeroed = PlainEventOf<Zeroed>();

class SmartEvents : public ::testing::Test
{
protected:
    // The cast is unchecked, so Record must be the type the row was made from. The reference
    // points into m_record and ends with the next Take, which replaces that record.
    template <class Record>
    Record& Take(const EventRow& row, const std::string& data)
    {
        m_data = Parse("{" + data + "}");
        // The last two values are the channel and the action; they come back as nChannelID 7 and
        // nAction 2.
        m_record = row.Decode({m_data, m_data, group, *notice, 7, 2});
        return *static_cast<Record*>(m_record.get());
    }

    EventGroupInfo group{};
    std::unique_ptr<RealPictureNotifyInfo> notice = std::make_unique<RealPictureNotifyInfo>();

private:
    Value m_data;
    AnyRecord m_record;
};

TEST_F(SmartEvents, FillTheBasesOfRecords)
{
    notice->nRepeat = 300;
    notice->nImageNum = 2;
    strcpy(notice->stuImages[1].szPath, "/b");
    strcpy(notice->stuImages[1].szEncryptKey, "key");
    strcpy(notice->szFilePath, "/file");
    // Values are bent in different ways here. PTS keeps its fraction in dbPTS and loses it in
    // nPTS; the Count "5" is text and gives 0; CountInGroup has one byte, so 300 becomes 300 - 256
    // = 44. UTCMS goes into both times, and a RealUTC of 0 still counts as sent.
    auto& r = Take<Everything>(kEverything, R"("Name":"Gate","PTS":1234.9,"EventID":-1,"UTC":1000000000,"UTCMS":250,
        "RealUTC":0,"Count":"5","GroupID":-1,"CountInGroup":300)");
    EXPECT_STREQ(r.szName, "Gate");
    EXPECT_EQ(r.nChannelID, 7);
    EXPECT_EQ(r.dbPTS, 1234.9);
    EXPECT_EQ(r.nPTS, 1234);
    EXPECT_EQ(r.dwEventID, 0xFFFFFFFF);
    EXPECT_EQ(r.stuUTC.nYear, 2001);
    EXPECT_EQ(r.stuUTC.nMillisecond, 250);
    EXPECT_EQ(r.stuRealUTC.nYear, 1970);
    EXPECT_EQ(r.stuRealUTC.nMillisecond, 250);
    EXPECT_TRUE(r.bRealUTC);
    EXPECT_EQ(r.nAction, 2);
    EXPECT_EQ(r.nRepeat, 300);
    EXPECT_EQ(r.nSourceIndex, -1);
    EXPECT_EQ(r.dwEventCount, 0u);
    EXPECT_EQ(r.stuGroup.dwGroupID, 0xFFFFFFFF);
    EXPECT_EQ(r.stuGroup.byCountInGroup, 44);
    ASSERT_EQ(r.nImageNum, 2);
    EXPECT_STREQ(r.pstuImages[1].szPath, "/b");
    EXPECT_STREQ(r.pstuImages[1].szEncryptKey, "key");
    EXPECT_STREQ(r.stuCommInfo.szFilePath.get(), "/file");
    EXPECT_FALSE(r.stuCommInfo.szFTPPath);
    EXPECT_FALSE(r.bSceneImage);
    // The part exists even though nothing was sent for it, so it can be read without a look at the
    // flag; its index then marks that there is no picture.
    EXPECT_EQ(r.pstuSceneImage->stuImage.dwIndexInData, 0xFFFFFFFF);

    // A PTS beyond the range of the whole-number field gives 0 there.
    const char* hugePts = R"("PTS":1e300)";
    EXPECT_EQ(Take<Everything>(kEverything, hugePts).nPTS, 0);
}

TEST_F(SmartEvents, KeepTheGroupForTheEventsThatFollow)
{
    // An event without a GroupID takes the 7 of the event before it. Zeroed does not: it gets 0
    // and leaves 0 behind in the shared group, which is why the last event no longer sees the 7.
    EXPECT_EQ(Take<Everything>(kEverything, R"("GroupID":7)").stuGroup.dwGroupID, 7u);
    EXPECT_EQ(Take<Everything>(kEverything, "").stuGroup.dwGroupID, 7u);
    EXPECT_EQ(Take<Zeroed>(kZeroed, "").stuGroup.dwGroupID, 0u);
    EXPECT_EQ(Take<Everything>(kEverything, "").stuGroup.dwGroupID, 0u);
}

TEST_F(SmartEvents, KnowThePlateOfTheCar)
{
    // The car wins over the object: its plate number replaces "old" and its plate type replaces
    // "Normal". "Pale" is not taken as a colour, so the vehicle's flag stays off. The car's group
    // 9 ends in this record alone, while the shared group keeps the event's 1 for those that
    // follow.
    auto& r = Take<Everything>(kEverything, R"("GroupID":1,"Object":{"Text":"old","Category":"Normal"},"TrafficCar":
        {"PlateNumber":"A1","PlateColor":"Blue","VehicleColor":"Pale","PlateType":"Police","GroupID":9})");
    EXPECT_STREQ(r.stuObject.szText, "A1");
    EXPECT_STREQ(r.stuObject.szCategory, "Police");
    EXPECT_EQ(r.stuObject.dwMainColor, 0x0000FF00u);
    EXPECT_TRUE(r.stuObject.bMainColor);
    EXPECT_FALSE(r.stuVehicle.bMainColor);
    EXPECT_EQ(r.stuGroup.dwGroupID, 9u);
    EXPECT_EQ(group.dwGroupID, 1u);
}

TEST_F(SmartEvents, KeepPointsInTheirPlace)
{
    // The array has room for three, so [8,9] is left out. [5,6,7] is no pair and leaves place 1
    // empty, yet [3,4] stays at index 2, and the count is 2.
    auto& r = Take<Everything>(kEverything, R"("Points":[[1,2],[5,6,7],[3,4],[8,9]])");
    EXPECT_EQ(r.nPointNum, 2);
    EXPECT_EQ(r.stuPoints[1].nX, 0);
    EXPECT_EQ(r.stuPoints[2].nX, 3);
}

}  // namespace
}  // namespace kt::smartevents
