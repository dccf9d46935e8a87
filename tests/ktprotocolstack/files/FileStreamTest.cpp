#include "ktprotocolstack/files/FileStream.h"

#include "tests/Copies.h"
#include "tests/Echo.h"
#include "tests/ktprotocolstack/Requests.h"

using namespace kt;
using namespace kt::files;

namespace {

TEST(FileStream, Requests)
{
    Echo::ExpectAll<FileStreamTagInfo, FoundTag, MotionMatchResult>();
    const char* const tags = R"({"tags":[{"Time":"2023-06-01 12:30:00","Context":"a","Type":"alarm","Duration":5}]})";
    ExpectRequests({
        {Try<CReqFileStreamMotionMatch>, "fileStream.motionMatch", R"({"region":[[1,2],[3,4]]})",
         R"({"timeSections":[{"StartTime":"2023-06-01 12:30:00","EndTime":"2023-06-01 12:31:00"}]})"},
        {Try<CReqFileStreamDestroy>, "fileStream.destroy"},
        {Try<CReqFileStreamMotionMatchDestroy>, "fileStream.destroy"},
        {Try<CReqFileStreamSetTags>, "fileStream.setTags",
         R"({"tags":[{"ChannelName":"c","Context":"a","Duration":5,"Time":"2023-06-01 12:30:00","UserName":"b"}]})"},
        {Try<CReqFileStreamClearTags>, "fileStream.clearTags",
         R"({"tags":[{"ChannelName":"c","Context":"a","Time":"2023-06-01 12:30:00","UserName":"b"}]})"},
        {Try<CReqFileStreamGetTags>, "fileStream.getTags", "null", tags},
        {Try<CReqFileStreamFilterTags>, "fileStream.filterTags",
         R"({"filter":{"ChannelName":"c","Context":"a","UserName":"b"}})",
         R"({"tags":[{"Context":"a","Type":"alarm"}]})"},
        {Try<CReqFileStreamFindTags>, "fileStream.findTags", R"({"count":10,"offset":5,"token":7})",
         R"({"token":7,"total":1,"tags":[{"Context":"a","SubTag":[{"SubTagName":"b"}]}]})"},
    });
    ExpectCopies(CopyFileStreamOpenParam, CopyFileStreamOpenResult, CopyMotionMatchParam, CopyMotionMatchResult,
                 CopyMotionFrame, CopyFrameInfo, CopyFrameInfoParam, CopyFrameInfoResult);
    CReqFileStreamGetTags all;
    EXPECT_EQ(Receive(all, R"({"params":{"tags":[{}]}})"), 0);
    EXPECT_NE(Receive(all, R"({"result":false,"params":{"tags":[{}]}})"), 0);
    EXPECT_TRUE(all.out.value.empty());
    CReqFileStreamFilterTags some;
    EXPECT_EQ(Receive(some, R"({"result":true,"params":{"tags":[{"Duration":5}]}})"), 0);
    EXPECT_EQ(some.out.value.at(0).nDuration, 0);
    CReqFileStreamClearTags clear;
    EXPECT_EQ(TextOf(clear), "");
    CReqFileStreamSetTags set;
    EXPECT_EQ(SentParams(set), Parse(R"({"tags":[]})"));
    CReqFileStreamFindTags find;
    find.in.bCondition = 1;
    EXPECT_EQ(Parse(TextOf(find))["params"], Parse(R"({"condition":{"Context":""},"count":0,"offset":0})"));
}

TEST(FileStream, Opens)
{
    CReqFileStreamFactory open;
    open.in.stuCondition.byRecordType = 255;
    open.in.stuCondition.byStreamType = 7;
    Value sent = Parse(TextOf(open))["params"]["condition"];
    EXPECT_EQ(sent["RecordType"].asString() + sent["StreamType"].asString(), "All");
    EXPECT_EQ(sent["Type"].asString(), "kav");
    EXPECT_TRUE(sent.isMember("StartTime"));
    open.in.bRealUTC = 1;
    open.in.stuStartTimeRealUTC = {2023, 6, 1, 12, 30, 0};
    sent = Parse(TextOf(open))["params"]["condition"];
    EXPECT_EQ(sent["StartTimeRealUTC"].asString(), "2023-06-01T12:30:00Z");
    EXPECT_FALSE(sent.isMember("StartTime"));
    open.in.emOpenType = kOpenByName;
    EXPECT_EQ(Parse(TextOf(open))["params"], Parse(R"({"filename":""})"));
    EXPECT_EQ(Receive(open, R"({"result":9})"), 0);
    EXPECT_EQ(open.GetObject(), 9u);
    EXPECT_NE(Receive(open, R"({"result":0})"), 0);

    CReqFileStreamMotionMatchInstance match;
    match.in.stuCondition.nDisk = match.in.nRegionNum = 2;
    sent = SentParams(match);
    EXPECT_EQ(sent.getMemberNames(), std::vector<std::string>{"condition"});
    EXPECT_EQ(sent["condition"]["Disk"].asInt(), 2);
    match.in.emOpenType = kOpenByName;
    EXPECT_EQ(SentParams(match), Parse(R"({"filename":""})"));
}

TEST(FileStream, Frames)
{
    CReqFileStreamGetFrameInfo frames;
    EXPECT_FALSE(Parse(TextOf(frames))["params"]["condition"].isMember("type"));
    frames.in.value = {6, 10};
    EXPECT_EQ(Parse(TextOf(frames))["params"], Parse(R"({"condition":{"count":10,"type":["Human","Vehicle"]}})"));
    EXPECT_EQ(Receive(frames, R"({"result":true,"params":{"infos":[{"Channel":2,"StreamType":"EXTRA2",
        "MotionFrame":{"Pts":"2023-06-01 12:30:00","MotionResult":[5],"MotionResultHuman":[0,2147483648]}},{}]}})"),
              0);
    ASSERT_EQ(frames.out.value.size(), 2u);
    const FrameInfo& frame = frames.out.value[0];
    EXPECT_EQ(frame.emStreamType, 2);
    const MotionFrame& motion = *frame.pstuMotionFrame;
    EXPECT_EQ(motion.stuPts.nMinute, 30);
    EXPECT_EQ(motion.stuAny.nRowNum, 18);
    for (const auto& [column, cell] : {std::pair{0, 1}, {1, 0}, {2, 1}, {3, 0}})
        EXPECT_EQ(motion.stuAny.byCells[0][column], cell);
    EXPECT_EQ(motion.stuHuman.byCells[1][31], 1);
    EXPECT_FALSE(frames.out.value[1].pstuMotionFrame);
    EXPECT_NE(Receive(frames, R"({"result":false})"), 0);
    EXPECT_TRUE(frames.out.value.empty());
}

}  // namespace
