#include "ktprotocolstack/face/FaceFind.h"

#include "tests/Echo.h"
#include "tests/ktprotocolstack/Requests.h"

using namespace kt;
using namespace kt::face;

namespace {

TEST(FaceFind, Records)
{
    Echo::ExpectAll<FaceFindCondition, FaceFindOptions, StartMultiFaceFindExResult, SearchImageInfoParam,
                    MatchTwoFaceParam, MatchTwoFaceResult, FaceFindStateItem, HistoryFaceCandidate,
                    HistoryHumanCandidate, HistoryVehicleCandidate>();
}

TEST(FaceFind, Requests)
{
    ExpectRequests({
        {Try<CReqStopFindFaceDB>, "faceRecognitionServer.stopFind", R"({"token":5})"},
        {Try<CReqFaceRecognitionServerSetSearchImageInfo>, "faceRecognitionServer.setSearchImageInfo",
         R"({"channel":1,"filePath":"/a.jpg"})"},
        {Try<CReqFaceRecognitionMatchTwoImage>, "faceRecognitionServer.matchTwoFace",
         R"({"imageinfo":[{"Height":4,"Length":2,"Offset":1,"Width":3},{"Height":8,"Length":6,"Offset":5,"Width":7}]})",
         R"({"similarity":87})"},
    });
    CReqFaceRecognitionMatchTwoImage match;
    EXPECT_NE(Receive(match, R"({"result":true})"), 0);
}

TEST(FaceFind, Conditions)
{
    CReqStartFindFaceDB start;
    FaceFindCondition& condition = start.in.stuCondition;
    condition.nRangeNum = 8;
    condition.byRanges[1] = 5;
    condition.nEmotionNum = 2;
    condition.emEmotions[0] = 2;
    start.in.nObjectType = -1;
    Value sent = SentParams(start);
    EXPECT_EQ(sent["condition"]["BirthdayRange"], Parse(R"(["",""])"));
    EXPECT_EQ(sent["condition"]["Range"], Parse(R"([null,"PasserbyDB"])"));
    EXPECT_EQ(sent["condition"]["Emotion"], Parse(R"(["*"])"));
    EXPECT_EQ(sent["condition"]["Age"], Parse("[0,0]"));
    EXPECT_TRUE(sent["condition"].isMember("StartTime"));
    for (const char* key : {"person", "ObjectType", "SmallID"}) EXPECT_FALSE(sent.isMember(key)) << key;

    condition.bRealUTC = 1;
    condition.stuStartTimeRealUTC = {2023, 6, 1, 12, 30, 0};
    condition.stuBirthdayRange[0] = {1990, 5, 7, 0, 0, 0};
    condition.emEmotions[1] = 99;
    start.in.stuOptions.nQueryMode = 1;
    start.in.bPersonEx = 1;
    sent = SentParams(start);
    EXPECT_EQ(sent["condition"]["StartTimeRealUTC"].asString(), "2023-06-01T12:30:00Z");
    EXPECT_FALSE(sent["condition"].isMember("StartTime"));
    EXPECT_EQ(sent["condition"]["BirthdayRange"], Parse(R"(["1990-05-07",""])"));
    EXPECT_EQ(sent["condition"]["Emotion"], Parse(R"(["Smile",""])"));
    EXPECT_EQ(sent["options"]["QueryMode"], Value(0));
    EXPECT_TRUE(sent["person"].isMember("UUID"));
}

TEST(FaceFind, ListsOfTheCaller)
{
    int32_t channels[] = {3, -1};
    CReqStartMultiFindFace multi;
    multi.in.nChannelNum = 2;
    multi.in.nProcessType = -1;
    EXPECT_FALSE(SentParams(multi).isMember("channel"));
    multi.in.pnChannels = channels;
    EXPECT_EQ(SentParams(multi)["channel"], Parse("[3,-1]"));
    EXPECT_FALSE(SentParams(multi).isMember("ProcessType"));

    CReqStartMultiPersonFindFace person;
    person.in.pnTaskIDs = channels;
    person.in.nTaskIDNum = 1;
    EXPECT_EQ(SentParams(person)["TaskID"], Parse("[3]"));

    CReqStartMultiFindFaceRecord record;
    record.in.bPerson = 2;
    EXPECT_FALSE(SentParams(record).isMember("Person"));
    record.in.bPerson = 1;
    record.in.stuPerson.byType = 3;
    record.nPersonTypeFlags = 1;
    EXPECT_EQ(SentParams(record)["Person"]["Type"].asString(), "ArgXT");
}

TEST(FaceFind, TokensOfRefusedSearches)
{
    const char* const refusal = R"({"result":false,"params":{"token":5,"totalCount":1}})";
    CReqStartFindFaceDB start;
    EXPECT_NE(Receive(start, refusal), 0);
    EXPECT_EQ(start.out.nToken, 5u);
    CReqStartMultiPersonFindFace person;
    EXPECT_NE(Receive(person, refusal), 0);
    EXPECT_EQ(person.out.nToken, 0u);

    CReqStartMultiFindFaceEx ex;
    EXPECT_EQ(Receive(ex, R"({"result":true,"params":{"token":5,"countDetail":[{"PictureID":1,"count":2}]}})"), 0);
    EXPECT_EQ(ex.out.stuCountDetails[0].nCount, 2u);
}

TEST(FaceFind, FacePages)
{
    CReqDoFindFaceDB page;
    page.in.nNeedData = 7;
    EXPECT_EQ(SentParams(page)["condition"]["NeedData"], Value(0));
    std::string candidates = "null";
    for (int i = 1; i < 25; ++i)
        candidates += R"(,{"Similarity":90,"Person":{"Comment":"guest","Image":[{"FilePath":"/a.jpg"}],
                           "CustomPasserbyInfo":{"OccurrenceNumber":3}}})";
    const std::string answer = R"({"result":true,"params":{"results":{"found":25,"candidates":[)" + candidates + "]}}}";
    EXPECT_EQ(Receive(page, answer), 0);
    ASSERT_EQ(page.candidates.size(), 19u);
    EXPECT_EQ(page.nFound, 25);
    const FoundFace& face = page.candidates.back();
    EXPECT_STREQ(face.stuCandidate.stuPerson.szComment, "guest");
    EXPECT_STREQ(face.stuCandidate.stuPerson.stuImages[0].szFilePath.get(), "/a.jpg");
    EXPECT_EQ(face.stuCandidateEx.bySimilarity, 90);
    EXPECT_EQ(face.stuCandidateEx.stuPerson.pstuPasserbyInfo->dwOccurrenceNumber, 3u);
    EXPECT_NE(Receive(page, R"({"result":true,"params":{}})"), 0);

    CReqDoFindFaceDBEx ex;
    const auto found = std::make_unique<FaceCandidateWithObjects[]>(2);
    ex.out.pstuCandidates = found.get();
    for (int room : {-1, 2}) {
        ex.out.nMaxNum = room;
        EXPECT_EQ(Receive(ex, R"({"result":true,"params":{"results":{"found":3,
                                  "candidates":[{"Similarity2":1},null,{"Similarity2":3}]}}})"),
                  0);
        EXPECT_EQ(ex.out.nRetNum, std::max(room, 0));
        EXPECT_EQ(found[0].nSimilarity2, room > 0);
    }
    EXPECT_FALSE(SentParams(ex)["condition"].isMember("PictureID"));
}

TEST(FaceFind, BadAnswers)
{
    ExpectSturdy<CReqDoFindFaceDB>(R"({"result":true,"params":{"results":{"found":1,"candidates":[{"Person":{
        "Image":[{"FilePath":"/a"}],"Comment":"x"}}]}}})");
    ExpectSturdy<CReqFindFaceRecognitionGroup>(
        R"({"result":true,"params":{"GroupList":[{"channels":[1],"similarity":[2],"FeatureState":[1,2,3,4]}]}})");
}

TEST(FaceFind, RecordPages)
{
    CReqDoFindFaceRecognitionRecord page;
    const auto find = [&](int found, const std::string& records) {
        return Receive(page, R"({"result":true,"params":{"results":{"found":)" + std::to_string(found) +
                                 R"(,"recognition":[)" + records + "]}}}");
    };
    const std::string record = R"({"Channel":2,"Object":{"Image":{"FilePath":"/o.jpg","Length":4}},
        "Candidates":[{"Person":{"Name":"A","Image":[{"FilePath":"/a.jpg","Length":9}]}}]})";
    for (int i = 0; i < 2; ++i) {  // the second answer takes the place of the first
        EXPECT_EQ(find(10, record + "," + record), 0);
        ASSERT_EQ(page.out.nCount, 2);
        const FaceRecogRecord& found = page.out.stuResults[1];
        EXPECT_EQ(found.nChannel, 2);
        EXPECT_STREQ(found.stuObjectImage.szFilePath, "/o.jpg");
        EXPECT_STREQ(found.stuCandidates[0].stuPerson.szName, "A");
        EXPECT_EQ(found.stuCandidateImages[0].stuImages[0].nLength, 9);
    }
    EXPECT_EQ(find(-1, "{},{}"), 0);
    EXPECT_EQ(page.out.nCount, 0);
    std::string nulls = "null";
    for (int i = 1; i < 6000; ++i) nulls += ",null";
    EXPECT_NE(find(6000, nulls), 0);
    EXPECT_EQ(page.out.nCount, 0);
}

TEST(FaceFind, StatesOfSearches)
{
    int32_t tokens[] = {4};
    CReqFaceFindState state;
    state.SetRequestInfo({9, 1, 2});
    EXPECT_EQ(SentParams(state)["tokens"], Value());
    state.in.pnTokens = tokens;
    state.in.nTokenNum = 1;
    const Value sent = Parse(TextOf(state));
    EXPECT_EQ(sent["params"], Parse(R"({"proc":)" + std::to_string(sent["session"].asUInt()) + R"(,"tokens":[4]})"));
    EXPECT_EQ(Receive(state, R"({"result":true})"), 0);
    EXPECT_EQ(Receive(state, R"({"method":"client.notifyFaceFindState","params":{"state":[
        {"Token":4,"Progress":50,"CurrentCount":7}]}})"),
              0);
    ASSERT_EQ(state.out.value.size(), 1u);
    EXPECT_EQ(state.out.value[0].nCurrentCount, 7);
    EXPECT_EQ(state.GetResultState(), 2);
    EXPECT_NE(Receive(state, R"({"method":"client.notifyEventStream","params":{}})"), 0);
}

TEST(FaceFind, Histories)
{
    CReqResultOfHistoryByPicAttach attach;
    attach.in.nToken = 3;
    EXPECT_EQ(Sent(attach), R"(faceRecognitionServer.attachFindResultHistory { "Token" : 3 })");
    EXPECT_EQ(Receive(attach, R"({"result":true,"params":{"SID":7}})"), 0);
    EXPECT_EQ(attach.GetSID(), 7u);
    EXPECT_EQ(Receive(attach, R"({"method":"client.notifyFindHistoryResult","params":{"SID":7,"Progress":50,
        "Detail":[{"PictureID":2,"Candidates":[{"Similarity":90,"Person":{"UID":"5","Eye":0,"Sex":"Female",
        "Image":[{"Length":4}]}}]}]}})"),
              0);
    const HistoryDetail<HistoryFaceCandidate>& detail = attach.out.stuDetails[0];
    ASSERT_EQ(detail.nCandidateNum, 1);
    const auto& person = detail.stuCandidates[0].stuPerson;
    EXPECT_STREQ(person.szUID, "5");
    EXPECT_EQ(person.nEye, 1);
    EXPECT_EQ(person.nMouth, 0);
    EXPECT_EQ(person.emSex, 2);
    EXPECT_EQ(person.nAttractive, -1);
    EXPECT_EQ(person.stuImages[0].nLength, 4);

    CReqResultOfHumanHistoryByPicAttach humans;
    EXPECT_EQ(Receive(humans, R"({"method":"client.notifyFindHistoryResult","params":{"Detail":[{"Candidates":[
        {"TimeRealUTC":"2023-06-01T12:30:00Z","Human":{"Age":30}}]}]}})"),
              0);
    EXPECT_EQ(humans.out.stuDetails[0].stuCandidates[0].bTimeRealUTC, 1);
    EXPECT_EQ(humans.out.stuDetails[0].stuCandidates[0].stuHuman.dwAge, 30u);
    CReqResultOfVehicleHistoryByPicAttach vehicles;
    EXPECT_EQ(Receive(vehicles, R"({"method":"client.notifyFindHistoryResult","params":{"Detail":[{"Candidates":[
        {"TrafficCar":{"PlateNumber":"AB 12"}}]}]}})"),
              0);
    EXPECT_STREQ(vehicles.out.stuDetails[0].stuCandidates[0].stuVehicle.szPlateNumber, "AB 12");

    CReqResultOfHistoryByPicDetach detach;
    detach.in = {7, 3};
    EXPECT_EQ(Sent(detach), R"(faceRecognitionServer.detachFindResultHistory { "SID" : 7, "Token" : 3 })");
}

}  // namespace
