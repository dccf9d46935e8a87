#include "ktprotocolstack/records/RecordManager.h"

#include "tests/Copies.h"
#include "tests/Echo.h"
#include "tests/ktprotocolstack/Requests.h"

using namespace kt;
using namespace kt::records;

TEST(RecordManager, SendsAndReads)
{
    Echo::ExpectAll<ChannelRecordState, RecordStateNotify, RecordFileDeleteCondition, ExamRecordingPlan>();
    const char* condition =
        R"({"Condition":{"Channels":[1,2],"VideoStream":"ExtraX","StartTime":"2024-01-02 03:04:05",)"
        R"("EndTime":"2024-01-03 03:04:05"}})";
    ExpectRequests({
        {Try<CReqRecordManagerInstance>, "recordManager.factory.instance"},
        {Try<CReqRecordManagerDestroy>, "recordManager.destroy"},
        {Try<CReqRecordGetWholeState>, "recordManager.getWholeState", "null", R"({"state":2})"},
        {Try<CReqGetRecordState>, "recordManager.getState", R"({"channel":3})", R"({"state":true})"},
        {Try<CReqRecordManagerDetach>, "recordManager.detachState", R"({"proc":3})"},
        {Try<CReqRecordManagerDeleteFile>, "recordManager.deleteFile", condition},
        {Try<CReqRecordManagerSetExamRecordingPlans>, "recordManager.setExamRecordingPlans",
         R"({"plans":[{"Name":"n","Number":"5","CameraIP":["a","b"],"StartTime":"2024-01-02 03:04:05",)"
         R"("EndTime":"2024-01-03 03:04:05"}]})"},
    });
    CReqRecordManagerSetExamRecordingPlans none;
    EXPECT_EQ(Sent(none), R"(recordManager.setExamRecordingPlans { "plans" : [  ] })");
}

// Nobody's recordings are deleted because of a wrong count or a blank condition.
TEST(RecordManager, DeletesOnlyWhatIsNamed)
{
    CReqRecordManagerDeleteFile remove;
    EXPECT_EQ(TextOf(remove), "");
    remove.in.nChannelCount = 1;
    EXPECT_NE(TextOf(remove), "");
    remove.in.nChannelCount = 100;
    EXPECT_EQ(Parse(TextOf(remove))["params"]["Condition"]["Channels"].size(), 64u);
    remove.in.nChannelCount = -1;
    EXPECT_EQ(TextOf(remove), "");
}

TEST(RecordManager, TellsStates)
{
    CReqRecordState all;
    EXPECT_EQ(Receive(all, R"({"result":true,"params":{"state":[{"Main":{"State":1}},{"Extra1":{"State":2},)"
                           R"("Other":{"State":5}},null]}})"),
              0);
    ASSERT_EQ(all.out.value.size(), 3u);
    EXPECT_EQ(all.out.value[1].nExtra1State, 2);
    EXPECT_TRUE(all.out.value[1].IsRecording());
    EXPECT_FALSE(all.out.value[2].IsRecording());

    CReqRecordManagerAttach attach;
    attach.SetRequestInfo({1, 5, 9});
    EXPECT_EQ(Sent(attach), R"(recordManager.attachState { "proc" : 5 })");
    EXPECT_EQ(Receive(attach, R"({"result":true})"), 0);
    EXPECT_EQ(Receive(attach, R"({"method":"client.notifyRecordState","params":[{"channel":3,"state":true,)"
                              R"("streamType":"Extra2"},null]})"),
              0);
    ASSERT_EQ(attach.out.size(), 2u);
    EXPECT_EQ(attach.out[0].emStreamType, 3);
    EXPECT_EQ(attach.out[1].nChannel, 0);
    EXPECT_NE(Receive(attach, R"({"method":"client.notifyRecordChange","params":[]})"), 0);
    EXPECT_EQ(Receive(attach, R"({"method":"client.notifyRecordState"})"), QX_ERROR_ANSWER);
    EXPECT_EQ(Receive(all, R"({"result":true,"params":{}})"), 0);
    EXPECT_TRUE(all.out.value.empty());
}

TEST(RecordManager, CopiesBetweenVersions)
{
    ExpectCopies(CopyChannelRecordState);
}
