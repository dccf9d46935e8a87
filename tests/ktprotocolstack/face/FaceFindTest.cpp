#include "ktprotocolstack/face/FaceFind.h"

#include "tests/Copies.h"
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
    EXPECT_EQ(sent["condition"], Parse(R"({"Range":[null,"PasserbyDB"],"Emotion":["*"]})"));
    for (const char* key : {"person", "ObjectType", "SmallID"}) EXPECT_FALSE(sent.isMember(key)) << key;

    condition.bRealUTC = 1;
    condition.stuStartTimeRealUTC = {2023, 6, 1, 12, 30, 0};
    condition.stuBirthdayRange[0] = {1990, 5, 7, 0, 0, 0};
    condition.emEmotions[1] = 99;
    condition.byAge[1] = 30;
    start.in.stuOptions.nQueryMode = 1;
    start.in.bPersonEx = 1;
    start.in.stuPersonEx.szUUID[0] = 'u';
    sent = SentParams(start);
    EXPECT_EQ(sent["condition"]["StartTimeRealUTC"].asString(), "2023-06-01T12:30:00Z");
    EXPECT_FALSE(sent["condition"].isMember("StartTime"));
    EXPECT_EQ(sent["condition"]["BirthdayRange"], Parse(R"(["1990-05-07",""])"));
    EXPECT_EQ(sent["condition"]["Emotion"], Parse(R"(["Smile",""])"));
    EXPECT_EQ(sent["options"]["QueryMode"], Value(0));
    EXPECT_EQ(sent["condition"]["Age"], Parse("[0,30]"));
    EXPECT_EQ(sent["person"], Parse(R"({"UUID":"u"})"));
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
    EXPECT_EQ(Receive(start, R"({"result":1,"params":{"token":6}})"), 0);
    EXPECT_EQ(start.out.nToken, 6u);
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
    ASSERT_EQ(page.candidates.size(), 24u);
    EXPECT_EQ(page.nFound, 25);
    page.in.stuPage.nBeginNumber = 25;
    EXPECT_EQ(Receive(page, answer), 0);
    EXPECT_EQ(page.candidates.size(), 48u);
    const FoundFace& face = page.candidates.back();
    EXPECT_STREQ(face.stuCandidate.stuPerson.szComment, "guest");
    EXPECT_STREQ(face.stuCandidate.stuPerson.stuImages[0].szFilePath.get(), "/a.jpg");
    EXPECT_EQ(face.stuCandidateEx.bySimilarity, 90);
    EXPECT_EQ(face.stuCandidateEx.stuPerson.pstuPasserbyInfo->dwOccurrenceNumber, 3u);
    EXPECT_NE(Receive(page, R"({"result":true,"params":{}})"), 0);
    EXPECT_EQ(page.candidates.size(), 48u);
    page.in.stuPage.nToken = 9;
    EXPECT_NE(Receive(page, R"({"result":false})"), 0);
    EXPECT_TRUE(page.candidates.empty());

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
    strcpy(found[1].stuCandidate.stuPerson.szName, "n");
    EXPECT_EQ(Receive(ex, R"({"result":true,"params":{"results":{"candidates":[{"Person":{"UID":"u"}},null]}}})"), 0);
    EXPECT_STREQ(found[0].stuCandidate.stuPerson.szUID, "u");
    EXPECT_TRUE(found[0].nSimilarity2 == 0 && found[1].stuCandidate.stuPerson.szName[0] == 0);
    EXPECT_FALSE(SentParams(ex)["condition"].isMember("PictureID"));
}

// Persons are kept by assignment, and sent back when the search is gone.
TEST(FaceFind, KeepsPersonsLongerThanTheSearch)
{
    const std::string person = R"({"UID":"7","Name":"Ann","Comment":"a guest","GroupName":"visitors","IDEX":"long",
        "AllowFloors":"3","AppointmentEndTime":"2024-06-01 18:00:00","CustomResidentsInfo":{"House":[{"HouseNo":"12"}]}})";
    CReqModifyFaceRecognitionDB modify;
    {
        CReqDoFindFaceDB page;
        ASSERT_EQ(Receive(page, R"({"result":true,"params":{"results":{"candidates":[{"Person":)" + person + "}]}}}"),
                  0);
        modify.in.stuPerson = page.candidates.front().stuCandidate.stuPerson;
        modify.in.stuPersonEx = page.candidates.front().stuCandidateEx.stuPerson;
    }
    Value told = Parse(person);
    told["Name"] = "Eve";
    strcpy(modify.in.stuPerson.szName, "Eve");
    strcpy(modify.in.stuPersonEx.szName, "Eve");
    EXPECT_EQ(SentParams(modify)["person"], told);
    modify.in.nUseExtended = 1;
    EXPECT_EQ(SentParams(modify)["person"], told);

    const PersonInfoEx before = modify.in.stuPersonEx;
    modify.in.stuPersonEx.pstuExtraInfo->stuAppointmentEndTime.nHour = 20;
    told["AppointmentEndTime"] = "2024-06-01 20:00:00";
    EXPECT_EQ(SentParams(modify)["person"], told);
    EXPECT_EQ(before.pstuExtraInfo->stuAppointmentEndTime.nHour, 18);

    PersonExtraInfo mine = *before.pstuExtraInfo;  // the application's own room stays its own
    modify.in.stuPersonEx.pstuExtraInfo = &mine;
    modify.in.stuPersonEx = PersonInfoEx(modify.in.stuPersonEx);
    EXPECT_EQ(modify.in.stuPersonEx.pstuExtraInfo, &mine);
    EXPECT_STREQ(modify.in.stuPersonEx.pstuResidentsInfo->stuHouses[0].szHouseNo, "12");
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
    CReqFaceFindState state;
    EXPECT_TRUE(Parse(TextOf(state)).isMember("object"));
    state.SetRequestInfo({9, 1, 2});
    EXPECT_EQ(SentParams(state)["tokens"], Value());
    state.in.tokens = {4};
    const Value sent = Parse(TextOf(state));
    EXPECT_EQ(sent["params"], Parse(R"({"proc":)" + std::to_string(sent["session"].asUInt()) + R"(,"tokens":[4]})"));
    EXPECT_EQ(Receive(state, R"({"result":true})"), 0);
    EXPECT_EQ(Receive(state, R"({"method":"client.notifyFaceFindState","params":{}})"), 0);
    EXPECT_NE(Receive(state, R"({"method":"client.notifyEventStream","params":{}})"), 0);
    EXPECT_EQ(state.GetResultState(), 1);  // no state has come yet
    EXPECT_EQ(Receive(state, R"({"method":"client.notifyFaceFindState","params":{"state":[
        {"Token":4,"Progress":50,"CurrentCount":7}]}})"),
              0);
    ASSERT_EQ(state.out.value.size(), 1u);
    EXPECT_EQ(state.out.value[0].nCurrentCount, 7);
    EXPECT_EQ(state.GetResultState(), 2);
    EXPECT_EQ(Receive(state, R"({"method":"client.notifyFaceFindState","params":{}})"), 0);
    EXPECT_TRUE(state.out.value.empty());
    EXPECT_EQ(state.GetResultState(), 2);
    EXPECT_EQ(Receive(state, R"({"result":false,"error":{"code":285409281}})"), QX_ERROR_ANSWER);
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
    const HistoryDetail<HistoryFaceCandidate>& detail = attach.GetResult()->stuDetails[0];
    ASSERT_EQ(detail.nCandidateNum, 1);
    const auto& person = detail.stuCandidates[0].stuPerson;
    EXPECT_STREQ(person.szUID, "5");
    EXPECT_EQ(person.nEye, 1);
    EXPECT_EQ(person.nMouth, 0);
    EXPECT_EQ(person.emSex, 2);
    EXPECT_EQ(person.nAttractive, -1);
    EXPECT_EQ(person.stuImages[0].nLength, 4);

    EXPECT_EQ(Receive(attach, R"({"method":"client.notifyFindHistoryResult","params":{"SID":8,
        "Detail":[{"Candidates":[{"Person":{"Image":[{"Width":3,"IsDetected":1}]}}]}]}})"),
              0);
    EXPECT_EQ(attach.GetSID(), 8u);
    EXPECT_EQ(person.stuImages[0].nLength, 0);
    EXPECT_EQ(person.stuImages[0].bIsDetected, 0);

    CReqResultOfHumanHistoryByPicAttach other;
    EXPECT_EQ(Receive(other, R"({"params":{"SID":9}})"), 0);
    EXPECT_EQ(other.GetSID(), 9u);
    HumanHistoryResultReader humans;
    EXPECT_TRUE(humans.Parse(R"({"method":"client.notifyFindHistoryResult","params":{"Detail":[{"Candidates":[
        {"TimeRealUTC":"2023-06-01T12:30:00Z","Human":{"Age":30}}]}]}})"));
    EXPECT_EQ(humans.GetResult()->stuDetails[0].stuCandidates[0].bTimeRealUTC, 1);
    EXPECT_EQ(humans.GetResult()->stuDetails[0].stuCandidates[0].stuHuman.dwAge, 30u);
    for (const char* text : {"", "x", "{}", R"({"method":"client.notifyEventStream"})"})
        EXPECT_FALSE(humans.Parse(text));

    Allowance::SetSize(1000);  // a reader without its record refuses, and makes it once there is memory
    VehicleHistoryResultReader vehicles;
    const char* const vehicle = R"({"method":"client.notifyFindHistoryResult","params":{"Detail":[{"Candidates":[
        {"TrafficCar":{"PlateNumber":"AB 12"}}]}]}})";
    EXPECT_FALSE(vehicles.Parse(vehicle));
    EXPECT_EQ(vehicles.GetResult(), nullptr);
    Allowance::SetSize(Allowance::kUsual);
    ASSERT_TRUE(vehicles.Parse(vehicle));
    EXPECT_STREQ(vehicles.GetResult()->stuDetails[0].stuCandidates[0].stuVehicle.szPlateNumber, "AB 12");

    CReqResultOfHistoryByPicDetach detach;
    detach.in = {7, 3};
    EXPECT_EQ(Sent(detach), R"(faceRecognitionServer.detachFindResultHistory { "SID" : 7, "Token" : 3 })");
}

TEST(FaceFind, ShorterForms)
{
    FaceFindCondition condition{};
    condition.nRangeNum = 2;
    condition.byRanges[0] = "AlarmDB";
    condition.bRealUTC = condition.nUIDNum = 1;
    condition.byAge[0] = 20;
    condition.stuEndTime.nYear = 2024;
    condition.emType = "All";
    Value multi, recog, sent;
    EXPECT_TRUE(PackMultiFindCondition(multi, &condition) && PackRecogFindCondition(recog, &condition));
    using Keys = std::vector<std::string>;
    EXPECT_EQ(multi.getMemberNames(), (Keys{"Age", "EndTime", "Range", "type"}));
    EXPECT_EQ(recog.getMemberNames(), (Keys{"EndTime", "Range", "Type"}));
    EXPECT_EQ(multi["Range"], Parse(R"(["AlarmDB",""])"));

    FaceFindOptions options{};
    options.nAreaNum = uint32_t(-1);
    options.nQueryMode = 1;
    EXPECT_TRUE(PackRecogFindOptions(sent, &options));
    EXPECT_EQ(sent.getMemberNames(), (Keys{"Accuracy", "Important", "MaxCandidate", "Mode", "Similarity"}));

    FaceTokenParam token{};
    EXPECT_TRUE(ParseFindToken(Parse(R"({"token":5})"), &token) && ParseFindToken(Parse("{}"), &token));
    EXPECT_EQ(token.nToken, 5u);
}

TEST(FaceFind, Copies)
{
    ExpectCopies(CopyFaceFindFilterParam, CopyFaceFindOptionParam, CopyStartFaceFindParam, CopyMultiFindFaceParam,
                 CopyStartMultiPersonFindParam, CopyFaceDbFindResult, CopyFaceDbDoFindOutput, CopySearchImageInfoParam,
                 CopyMatchTwoFaceParam, CopyMatchTwoFaceResult, CopyFaceFindStateAttachParam,
                 CopyFaceRecognitionRecordListInfo, CopyFaceRecognitionRecordListInfoEx, CopyFaceFindExtraRecord);

    const auto from = MakeRecord<FaceDbFindResult>(), to = MakeRecord<FaceDbFindResult>();
    from->nCandidateNum = 1;
    from->nCandidateExNum = 25;
    from->stuCandidates[1].nChannel = from->stuCandidatesEx[19].nChannel = 3;
    CopyFaceDbFindResult(from.get(), to.get());
    EXPECT_EQ(to->stuCandidates[1].nChannel, 0);
    EXPECT_EQ(to->stuCandidatesEx[19].nChannel, 3);
}

template <class Record>
void ExpectListCopy(void (*copy)(const FaceRecogRecordList<Record>*, FaceRecogRecordList<Record>*))
{
    std::vector<Record> found(2), kept(1);
    found[0].nCandidateNum = 60;
    found[0].stuCandidates[49].stuPerson.stuImages[0].szFilePath.Set("/a");
    FaceRecogRecordList<Record> from{.pstuRecords = found.data(), .nCount = 2},
        to{.pstuRecords = kept.data(), .nMaxNum = 1};
    copy(&from, &to);
    EXPECT_EQ(to.nCount, 2);
    from.nMaxNum = 2;
    copy(&to, &from);  // reads no more than the list holds
    found.clear();
    EXPECT_STREQ(kept[0].stuCandidates[49].stuPerson.stuImages[0].szFilePath.get(), "/a");
}

TEST(FaceFind, CopiesListsOfRecognitions)
{
    ExpectListCopy(CopyFaceRecognitionRecordListInfo);
    ExpectListCopy(CopyFaceRecognitionRecordListInfoEx);
}

}  // namespace
