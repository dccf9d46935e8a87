#include "ktprotocolstack/files/MediaFileFind.h"

#include "ktprotocolstack/files/EventFiles.h"
#include "ktprotocolstack/files/FaceFiles.h"
#include "ktprotocolstack/files/MediaFileFindNext.h"
#include "ktprotocolstack/files/SceneFiles.h"
#include "ktprotocolstack/files/TrafficFiles.h"
#include "tests/Copies.h"
#include "tests/Echo.h"
#include "tests/ktprotocolstack/Requests.h"

using namespace kt;
using namespace kt::files;

namespace {

template <class R>
Value Condition(R& search)
{
    return Parse(TextOf(search))["params"]["condition"];
}

TEST(MediaFileFind, Finder)
{
    ExpectRequests({
        {Try<CReqMediaFileFindInstance>, "mediaFileFind.factory.create"},
        {Try<CReqMediaFileFindDestroy>, "mediaFileFind.destroy"},
        {Try<CReqGetTotalFileCount>, "mediaFileFind.getCount", "null", R"({"count":5})"},
        {Try<CReqSetFindingJumpOption>, "mediaFileFind.setQueryResultOptions", R"({"options":{"offset":-1}})"},
    });
    CReqMediaFileFindInstance instance;
    instance.bAssistDevice = true;
    EXPECT_EQ(Parse(TextOf(instance))["subClassID"].asString(), "AssistDevice");
}

// One file that was found; both it and the condition have the same times.
template <class R>
void Finds(const std::string& condition, const std::string& info)
{
    const std::string times = R"(,"EndTime":"2023-06-02 00:00:00","StartTime":"2023-06-01 00:00:00"})";
    const std::string params = R"({"condition":{)" + condition + times + "}";
    const std::string answer = R"({"found":1,"infos":[{)" + info + "}]}";
    Try<R>({Try<R>, "mediaFileFind.findFile", params.c_str(), answer.c_str()});
}

TEST(MediaFileFind, Conditions)
{
    const std::string rules = R"("Channel":2,"Types":["kav"],"Events":["*","CrossLineDetection"])";
    Finds<CReqIvsEventFileSearch>(rules + R"(,"Flags":["Event","Card"],"VideoStream":"Extra1","DB":{"IVS":{
        "Action":"Cross","ObjectType":["Human"],"Rule":"*"}})",
                                  R"("Channel":2,"Type":"kav","Events":["CrossLineDetection"],"Length":5,
        "Summary":{"IVS":{"Action":"Cross","ObjectType":"Human","Rule":"CrossLineDetection","Center":[3,4]}})");
    Finds<CReqAnalyseObjectFileSearch>(rules + R"(,"Flags":["Event"],"DB":{"AnalyseObject":{"Type":"Plate"}})",
                                       R"("Summary":{"AnalyseObject":{"Type":"Plate"}})");
    Finds<CReqPoliceFileSearch>(R"("Channel":2,"Types":["zov"],"VideoStream":"Main","DB":{"Police":{"CrimeTag":2,
        "CrimeType":1,"Policeman":"A","SN":"5"}})",
                                R"("Type":"zov","Disk":3,"Summary":{"Police":{"Comment":"x","CrimeTag":2}})");
    Finds<CReqPoliceOfficerFileSearch>(R"("DB":{"PoliceRecordFilter":{"PoliceCarID":"7"}})",
                                       R"("FilePath":"/a","FileState":"Complete","Flags":["Card"])");
    Finds<CReqXRayFileSearch>(R"("Channel":2,"DB":{"XRayDetection":{"Inside":["Unknow","Knife"]}})",
                              R"("Summary":{"XRayDetection":{"Grade":2,"Inside":["Gun"],"OriginalPath":"/a"}})");
    Finds<CReqXRayFileSearch>(R"("Channel":2,"DB":{"XRayDetection":{"Grade":[1,2]}})", R"("FilePath":"/a")");
    Finds<CReqFaceRecognitionFileSearch>(R"("Channel":2,"Types":["jpg"],"DB":{"FaceRecognitionRecordFilter":{
        "AlarmType":"BlackList","EndTime":"2023-06-02 00:00:00","GroupID":["3"],"MachineAddress":"x",
        "StartTime":"2023-06-01 00:00:00"}})",
                                         R"("FilePath":"/a","ObjectUrl":["/b"])");
    Finds<CReqFaceDetectionFileSearch>(R"("Channel":2,"Types":["jpg"],"Events":["FaceDetection"],
        "DB":{"FaceDetectionRecord Filter":{"Beard":1,"Emotion":["Smile"],"Glasses":2,"ImageType":"Small",
        "IsStranger":1,"Mask":0,"Sex":"Woman"}})",
                                       R"("Channel":2,"Disk":1,"PicIndex":4)");
    Finds<CReqHumanTraitFileSearch>(R"("Channel":2,"Types":["jpg"],"Events":["HumanTrait"],
        "DB":{"HumanTraitRecordFilter":{"HumanAttributes":{"Age":[20,30],"CoatColor":["Red"],"CoatType":[1],
        "HasBag":0,"HasHat":2,"HasUmbrella":1,"Sex":"Male"}}})",
                                    R"("Channel":2,"Length":7)");
    Finds<CReqClassroomBehaviorFileSearch>(R"("DB":{"ClassroomBehavior":{"Action":["*","Turn"]}})", R"("Channel":2)");
    Finds<CReqNonMotorFileSearch>(R"("Channel":2,"Events":["*"],"DB":{"NonMotorRecordFilter":{"Category":"Bicycle",
        "Color":"Cyan","NumOfCycling":2,"NumOfCyclingCmp":"greater"}})",
                                  R"("FilePath":"/a")");
    Finds<CReqDoorControlFileSearch>(R"("Channel":2,"Types":["jpg",""],"DB":{"DoorControlRecordFilter":{
        "Method":0,"State":1}})",
                                     R"("Disk":1,"Repeat":2)");
    Finds<CReqSmokeFireFileSearch>(rules + R"(,"DB":{"SmokeFire":{"Rule":"x"}})", R"("Type":"kav")");
    Finds<CReqFireControlMonitorFileSearch>(rules + R"(,"DB":{"FireControlMonitor":null})", R"("Type":"jpg")");
    Finds<CReqFireLaneFileSearch>(rules + R"(,"DB":{"FireLaneDetectionFilter":{"ObjectType":["Unknown","Box"]}})",
                                  R"("SummaryNew":{"Value":{"ObjectType":"Box","BoundingBox":[1,2,3,4]}})");
    Finds<CReqNonMotorEntryingFileSearch>(rules + R"(,"DB":{"NonMotorEntryingFilter":{"ObjectType":["NonMotor"]}})",
                                          R"("SummaryNew":{"Value":{"ObjectType":"NonMotor"}})");
    Finds<CReqWorkClothesFileSearch>(rules + R"(,"DB":{"WorkClothesDetection":{"Clothes":{"ClothesColor":["Other"]},
        "Helmet":{"HasHelmet":[1,2],"HelmetColor":["Red"]}}})",
                                     R"("SummaryNew":{"Value":{"Helmet":{"HelmetColor":"Red","HasHelmet":1}}})");
    Finds<CReqSmartKitchenFileSearch>(R"("Channel":2,"DB":{"SmartKitchenClothesDetection":{
        "ChefClothes":{"ChefClothesColor":["","White",""],"HasChefClothes":[0,1,2]},"ChefHat":{"HasChefHat":[1,2,3]}}})",
                                      R"("SummaryNew":{"Key":"SmartKitchenClothesDetection","Value":{"HasMask":2}})");
    Finds<CReqSmdRecordFileSearch>(
        R"("Channel":2,"VideoStream":"ExtraX","DB":{"SMDRecordFilter":{
        "SmdType":["smdTypeVehicle"]}})",
        R"("VideoStream":"Extra2","Disk":44,"Summary":{"SMDRecordFilter":{"SmdType":"smdTypeHuman"}})");
    Finds<CReqMobileEnforceFileSearch>(R"("Channel":2,"RegistID":["a"],"SerialNo":["b"],"Types":["audio"],
        "uploadFlag":0)",
                                       R"("FileType":"mp3","UniqueID":"5","CollectTime":"2023-06-01 12:00:00")");
    Finds<CReqWaterConservancyFileSearch>(R"("Channel":2,"DB":{"WaterConservancySearch":{
        "EventType":"SewageDetection","WaterColor":"*"}})",
                                          R"("SummaryNew":{"Key":"WaterConservancySearch","Value":{"WaterColor":"Green",
        "WaterStatus":3,"ImageInfo":{"Length":4}}})");
    Finds<CReqBreakRuleBuildingFileSearch>(R"("Channel":2,"DB":{"BreakRuleBuildingSearch":null})",
                                           R"("SummaryNew":{"Key":"BreakRuleBuildingSearch",
        "Value":{"GlobalSceneFilePath":"/a"}})");
    Finds<CReqBoatFileSearch>(R"("Channel":2,"DB":{"BoatSearch":{"Action":"Inside","Direction":"RightToLeft",
        "Rule":["FishingDetection"]}})",
                              R"("SummaryNew":{"Key":"BoatSearch","Value":{"Action":"inside"}})");
    Finds<CReqRadarRegionFileSearch>(R"("Channel":2,"DB":{"RadarRegionDetectionFilter":null})", R"("Channel":2)");
    Finds<CReqExamInfoFileSearch>(R"("Channel":2,"ExamInfo":{"Number":"5"})", R"("ExamInfo":{"Name":"A"})");
    Finds<CReqSnapshotWithMarkFileSearch>(
        R"("DB":{"SnapshotWithMarkFilter":{}})",
        R"("SummaryNew":{"Key":"SnapshotWithMarkFilter","Value":{"Position":[3,4]}})");
}

TEST(MediaFileFind, Records)
{
    Echo::ExpectAll<MediaFileInfo, IvsEventFileInfo, AnalyseObjectFileInfo, PoliceFileInfo, VideoSynopsisTaskInfo,
                    FaceDetectionFileInfo, MEDIAFILE_HUMAN_TRAIT_INFO, MEDIAFILE_FACEBODY_ANALYSE_INFO,
                    TemperatureFaceDetection, TemperatureFaceRecognition, NET_MEDIA_CLASSROOM_BEHAVIOR_INFO,
                    MediaFileTrafficInfo, MEDIAFILE_NONMOTOR_INFO, TrafficViolationFileInfo, XRayFileInfo,
                    MEDIAFILE_DOORCONTROL_RECORD_INFO, MEDIAFILE_SMOKE_FIRE_INFO, MEDIAFILE_WORK_CLOTHES_DETECTION_INFO,
                    MEDIAFILE_SMART_KITCHEN_CLOTHES_DETECTION_INFO, MEDIAFILE_WATER_CONSERVANCY_SEARCH_INFO,
                    MEDIAFILE_BOAT_SEARCH_INFO, MEDIAFILE_MOBILE_ENFORCE_INFO, CityTrafficCarInfo>();
}

TEST(MediaFileFind, Answers)
{
    CReqFireLaneFileSearch search;
    EXPECT_EQ(search.GetResultState(), -1);
    EXPECT_EQ(Receive(search, R"({"result":true,"params":{"found":4}})"), 0);
    EXPECT_EQ(search.GetResultState(), 0);
    EXPECT_FALSE(search.out.nResult || search.out.bFindEnd);
    EXPECT_EQ(Receive(search, R"({"result":true,"params":{"found":2,"infos":[{"Channel":1},null,{}]}})"), 0);
    EXPECT_EQ(search.GetResultState(), 1);
    ASSERT_EQ(search.out.nInfoCount, 2);
    EXPECT_EQ(search.out.pInfos[0].nChannel, 1);
    EXPECT_EQ(search.out.pInfos[0].nFileType, 1);  // a picture unless it says something else
    EXPECT_EQ(search.out.pInfos[1].dwSize + search.out.pInfos[1].nFileType, 0u);
    EXPECT_EQ(search.out.nInfosSize, 2 * sizeof(MEDIAFILE_FIRE_LANE_DETECTION_INFO));
    EXPECT_EQ(Receive(search, R"({"result":true,"params":{"found":0,"infos":[{}]}})"), 0);
    EXPECT_EQ(search.out.nInfoCount, 0);
    EXPECT_NE(Receive(search, "x"), 0);

    CReqHumanTraitFileSearch people;
    CReqSnapshotWithMarkFileSearch marked;
    EXPECT_EQ(Receive(marked, R"({"result":true,"params":{"found":0,"infos":[{}]}})"), 0);
    EXPECT_EQ(Receive(people, R"({"result":true,"params":{"found":0,"infos":[{}]}})"), 0);
    EXPECT_EQ(marked.out.nInfoCount + people.out.nInfoCount, 0);

    CReqIvsEventFileSearch events;  // all files count
    events.SetRequestInfo({1, 2, 77});
    EXPECT_EQ(Receive(events, R"({"result":1,"params":{"this":7}})"), 0);
    EXPECT_EQ(events.GetResultState(), 0);
    EXPECT_EQ(events.out.nToken, 7u);
    EXPECT_EQ(events.GetObject(), 77u);
    EXPECT_EQ(Receive(events, R"({"result":true,"params":{"found":2,"infos":[{},{},{}]}})"), 0);
    EXPECT_EQ(events.out.nInfoCount, 2);
    EXPECT_EQ(Receive(events, R"({"result":true,"params":{"found":10,"infos":[{},{},{}]}})"), 0);
    EXPECT_EQ(events.out.nInfoCount, 3);
    EXPECT_EQ(Receive(events, R"({"result":true,"params":{"found":0}})"), 0);
    EXPECT_TRUE(events.out.bFindEnd);
    EXPECT_NE(Receive(events, R"({"result":true,"params":{"found":3,"infos":[]}})"), 0);

    std::string nulls = "null";
    for (int i = 1; i < 2000; ++i) nulls += ",null";
    CReqFaceRecognitionFileSearch faces;
    EXPECT_NE(Receive(faces, R"({"result":true,"params":{"found":2000,"infos":[)" + nulls + "]}}"), 0);
    EXPECT_FALSE(faces.out.pInfos);
}

TEST(MediaFileFind, EventFiles)
{
    CReqEventFileSearch search;
    search.in.nEventNum = search.in.nEventExNum = 1;
    search.in.nEventCodes[0] = 1;
    EXPECT_EQ(Condition(search)["Events"], Parse(R"(["*"])"));
    search.in.nFlagNum = -1;
    EXPECT_EQ(TextOf(search), "");
    CReqEventObjectFileSearch objects;
    objects.in.nEventExNum = 1;
    EXPECT_TRUE(Condition(objects).isMember("EventsEx"));

    const char* const answer = R"({"result":true,"params":{"found":2,"infos":[
        {"Type":"kav","StartTime":"2023-06-01 10:00:00","EndTime":"2023-06-01 10:00:00","Length":20},
        {"Type":"kav","StartTime":"2023-06-01 10:00:00","EndTime":"2023-06-01 13:00:00","Length":20,"CutLength":10,
         "HighLength":1,"SummaryNew":[{"Key":"a","Value":5}]}]}})";
    EXPECT_EQ(Receive(search, answer), 0);
    EXPECT_EQ(search.out.nInfoCount, 2);
    search.clip = {true, {2023, 6, 1, 9, 0, 0}, {2023, 6, 1, 12, 0, 0}};
    EXPECT_EQ(Receive(search, answer), 0);
    ASSERT_EQ(search.out.nInfoCount, 1);
    const MediaFileInfo& file = search.out.pInfos[0];
    EXPECT_EQ(file.stuEndTime.nHour, 12u);
    EXPECT_EQ(file.nLength, 10u);
    EXPECT_EQ(file.nLength64, (uint64_t(1) << 32) + 10);
    EXPECT_STREQ(file.stuSummary[0].szValue, "5\n");
    search.clip = {true, {}, {}};
    EXPECT_EQ(Receive(search, answer), 0);
    ASSERT_EQ(search.out.nInfoCount, 2);
    EXPECT_EQ(search.out.pInfos[1].stuEndTime.nHour, 13u);
    EXPECT_EQ(search.out.pInfos[1].nLength, 10u);
}

// As the example atop the header has it.
TEST(MediaFileFind, WholeSearch)
{
    const std::string path(250, 'a'),
        page = R"({"result":true,"params":{"found":1,"infos":[{"FilePath":")" + path +
               R"(","StartTime":"2024-06-01 10:00:00","EndTime":"2024-06-01 11:00:00"}]}})";
    Value sent;
    const auto ask = [&](IREQ& request, const std::string& answer) {
        sent = Parse(TextOf(request));
        return Receive(request, answer);
    };
    CReqMediaFileFindInstance create;
    ASSERT_EQ(ask(create, R"({"result":7})"), 0);
    for (const uint32_t token : {0u, 9u}) {
        CReqEventFileSearch search;
        search.SetRequestInfo({0, 0, create.GetObject()});
        ASSERT_EQ(ask(search, token ? R"({"result":true,"params":{"this":9}})" : R"({"result":true})"), 0);
        EXPECT_EQ(sent["object"], Value(7));
        CMediaFileFindNext next;
        next.SetRequestInfo({0, 0, search.out.nToken ? search.out.nToken : create.GetObject()});
        ASSERT_EQ(ask(next, page), 0);
        EXPECT_EQ(sent["object"].asUInt(), token ? token : 7);
        EXPECT_FALSE(next.bDone);
        ASSERT_EQ(ask(next, R"({"result":true,"params":{"found":0}})"), 0);
        EXPECT_TRUE(next.bDone);
        ASSERT_EQ(next.context.lstEntries.size(), 1u);
        EXPECT_EQ(next.context.lstEntries.front().szFilePath, path);
    }
    CReqSmokeFireFileSearch others;  // read the pages of their own kind
    EXPECT_EQ(Receive(others, page), 0);
    EXPECT_EQ(others.out.nInfoCount, 1);
}

TEST(MediaFileFind, TimesThatAreNotSetDoNotLimit)
{
    const QX_NetTime from{2024, 6, 1, 10, 0, 0}, middle{2024, 6, 1, 10, 30, 0}, to{2024, 6, 1, 11, 0, 0}, none{};
    RecordFileInfo record{};
    record.startTime = from;
    record.endTime = to;
    struct Case
    {
        QX_NetTime start, end;
        QX_NetTime firstStart, firstEnd;  // of what is found
    };
    for (const Case& c :
         {Case{none, none, from, to}, Case{middle, none, middle, to}, Case{none, middle, from, middle},
          Case{{2024, 7, 1, 0, 0, 0}, none, none, none}, Case{none, {2024, 5, 1, 0, 0, 0}, none, none}}) {
        CMediaFileFindNext next;
        next.context.bClip = true;
        next.context.stuStartTime = c.start;
        next.context.stuEndTime = c.end;
        EXPECT_EQ(Receive(next, R"({"result":true,"params":{"found":1,"infos":[
            {"StartTime":"2024-06-01 10:00:00","EndTime":"2024-06-01 11:00:00"}]}})"),
                  0);
        ASSERT_EQ(next.context.lstEntries.size(), c.firstEnd == none ? 0u : 1u);
        ASSERT_TRUE(next.ParseBinaryRecordFiles(&record, sizeof record, nullptr));
        ASSERT_EQ(next.context.lstEntries.size(), c.firstEnd == none ? 0u : 2u);
        if (c.firstEnd == none) continue;
        EXPECT_EQ(next.context.lstEntries.front().stuInfo.startTime, c.firstStart);
        EXPECT_EQ(next.context.lstEntries.front().stuInfo.endTime, c.firstEnd);
    }
}

TEST(MediaFileFind, NextPages)
{
    CMediaFileFindNext next;
    auto& files = next.context.lstEntries;
    next.SetRequestInfo({1, 2, 3});
    const Value sent = Parse(TextOf(next));
    EXPECT_EQ(sent["params"]["this"], sent["object"]);
    EXPECT_EQ(sent["params"]["count"].asInt(), 32);
    next.context.stuStartTime = {2023, 6, 1, 0, 0, 0};
    next.context.stuEndTime = {2023, 6, 2, 0, 0, 0};
    for (const char* broken : {R"({"result":false,"error":{"code":1}})", R"({"params":null})", R"({"result":0})",
                               R"({"result":0,"error":{"code":1},"params":{"found":0}})"}) {
        EXPECT_NE(Receive(next, broken), 0) << broken;
        EXPECT_FALSE(next.bDone) << broken;
    }
    EXPECT_EQ(Receive(next, R"({"result":1,"params":{"found":1,"infos":[{"FilePath":"/a",
        "StartTime":"2023-06-01 10:00:00","EndTime":"2023-06-01 11:00:00"}]}})"),
              0);
    EXPECT_FALSE(next.bDone);
    EXPECT_EQ(Parse(TextOf(next))["params"]["this"], sent["params"]["this"]);
    ASSERT_EQ(files.size(), 1u);

    std::string infos;  // of a full page one file ends where the search begins
    for (int i = 0; i < 32; ++i) {
        infos += std::string(i ? "," : "") + R"({"StartTime":"2023-05-31 10:00:00","EndTime":"2023-06-01 0)" +
                 (i ? '1' : '0') + R"(:00:00"})";
    }
    next.context.bClip = true;
    files.clear();
    EXPECT_EQ(Receive(next, R"({"result":true,"params":{"found":32,"infos":[)" + infos + "]}}"), 0);
    EXPECT_FALSE(next.bDone);
    EXPECT_EQ(files.size(), 31u);
    next.context.bClip = false;
    files.resize(1);

    std::vector<RecordFileInfo> records(16);
    for (RecordFileInfo& record : records) record.startTime = record.endTime = {2023, 6, 1, 23, 59, 59};
    records[0].nRecordFileType = 2;
    records[1].endTime = {2023, 6, 1, 20, 0, 0};
    records[2].startTime = records[2].endTime = {2023, 7, 1, 0, 0, 0};
    QX_NetTime nextStart{};
    next.ParseBinaryRecordFiles(records.data(), int(records.size() * sizeof(RecordFileInfo)), &nextStart);
    EXPECT_FALSE(next.bDone);
    EXPECT_EQ(files.size(), 15u);
    EXPECT_EQ(std::next(files.begin())->nEventCodes[0], 284u);
    EXPECT_EQ(nextStart.nDay, 2u);
    next.ParseBinaryRecordFiles(records.data(), 2 * sizeof(RecordFileInfo), &nextStart);
    EXPECT_TRUE(next.bDone);
    for (const uint32_t finder : {3u, 4u}) {  // the next search, of the same finder and of another
        next.SetRequestInfo({2, 2, finder});
        EXPECT_TRUE(!next.bDone && files.empty());
        files.resize(1);
        next.SetRequestInfo({3, 2, finder});  // the next page
        EXPECT_EQ(files.size(), 1u);
        next.bDone = true;
    }
}

TEST(MediaFileFind, HandsResultsOver)
{
    FindResultOwner owner;
    MediaFileFindContext context{.nTag1 = 1, .nTag6 = 6};
    context.lstEntries.resize(2);
    context.lstEntries.back().nEventNum = 3;
    EXPECT_FALSE(CMediaFileFindNext::PostFindResult(&context, 0));
    context.pOwner = &owner;
    EXPECT_TRUE(CMediaFileFindNext::PostFindResult(&context, 9));
    Allowance::SetSize(sizeof(RecordFileInfoEx));
    EXPECT_TRUE(CMediaFileFindNext::PostFindResult(&context, 0));
    Allowance::SetSize(Allowance::kUsual);

    for (int i = 0; i < 2; ++i) EXPECT_EQ(owner.posted.Wait(10), 0);
    ASSERT_EQ(owner.messages.size(), 2u);
    EXPECT_EQ(owner.messages.front().nType, 5);
    const AsyncFindResult &whole = *owner.messages.front().pResult, &failed = *owner.messages.back().pResult;
    EXPECT_EQ(whole.nError, 9);
    EXPECT_EQ(whole.nTag1 + whole.nTag6, 7u);
    ASSERT_EQ(whole.nEntryCount, 2);
    EXPECT_EQ(whole.pEntryArray[1].nEventNum, 3);
    EXPECT_EQ(failed.nError, 1);
    EXPECT_EQ(failed.nEntryCount, 0);
}

TEST(MediaFileFind, FacesWithBodies)
{
    CReqFaceBodyDetectFileSearch detect;
    detect.in.nFlagNum = 2;
    detect.in.nFlags[0] = 2;
    detect.in.nFlags[1] = "Card";
    detect.in.stuFaceAttributes.nBeard = 1;
    detect.in.stuHumanAttributes.emCoatColor = 12;
    const Value sent = Condition(detect), &filter = sent["DB"]["FaceBodyDetectRecordFilter"];
    EXPECT_EQ(sent["Flags"], Parse(R"(["Marked","Card"])"));
    EXPECT_EQ(sent["Card"]["Type"].asString(), "Card");
    Value face, human;
    PackFaceAttributeFilter(face, detect.in.stuFaceAttributes);
    PackHumanAttributeFilter(human, detect.in.stuHumanAttributes);
    EXPECT_TRUE(face == filter["FaceAttributes"] && human == filter["HumanAttributes"]);
    EXPECT_EQ(filter["FaceAttributes"]["Beard"], Value(0));
    EXPECT_FALSE(filter["FaceAttributes"].isMember("Mask"));
    EXPECT_EQ(filter["HumanAttributes"]["CoatColor"].asString(), "Darkorange");

    EXPECT_EQ(Receive(detect, R"({"result":true,"params":{"found":1,"infos":[{}]}})"), 0);
    EXPECT_EQ(detect.out.pInfos[0].stuFaceImage.stuImage.dwIndexInData, 0u);

    CReqFaceBodyAnalyseFileSearch analyse;
    analyse.in.emCertificateType = 3;
    EXPECT_EQ(Condition(analyse)["DB"]["FaceBodyAnalyseRecordFilter"], Parse(R"({"CertificateType":"Military"})"));
    analyse.clip = {true, {2023, 6, 1, 0, 0, 0}, {2023, 6, 2, 0, 0, 0}};
    EXPECT_EQ(Receive(analyse, R"({"result":true,"params":{"found":2,"infos":[
        {"Type":"kav","StartTime":"2023-06-01 10:00:00","EndTime":"2023-06-01 10:00:00","SummaryNew":{"Value":{
         "Candidates":[{"Person":{"Image":[{"FilePath":"/a"}]}}]}}},
        {"Type":"jpg","StartTime":"2023-06-01 10:00:00","EndTime":"2023-06-01 10:00:00","SummaryNew":{"Value":{
         "FaceAttributes":{"Beard":0},"Candidates":[{"Similarity":90}]}}}]}})"),
              0);
    ASSERT_EQ(analyse.out.nInfoCount, 1);
    const MEDIAFILE_FACEBODY_ANALYSE_INFO& file = analyse.out.pInfos[0];
    EXPECT_EQ(file.stuFaceAttributes.nBeard, 1);
    EXPECT_EQ(file.stuCandidates[0].bySimilarity, 90);
    EXPECT_FALSE(file.stuCandidates[0].stuPerson.stuImages[0].szFilePath);
}

TEST(MediaFileFind, Faces)
{
    CReqFaceRecognitionFileSearch search;
    search.in.bPersonEnable = 1;
    search.in.stuPerson.byType = 3;
    search.nPersonTypeFlags = 1;
    EXPECT_EQ(Condition(search)["DB"]["FaceRecognitionRecordFilter"]["Person"]["Type"].asString(), "ArgXT");
    EXPECT_EQ(Receive(search, R"({"result":true,"params":{"found":2,"infos":[{"FilePath":"/a","SummaryNew":[
        {"Key":"FaceRecognitionRecord","RecNo":5,"Value":{"Center":[3,4],"Object":{"Sex":"Woman","Glasses":2,"Eye":0,
         "Image":{"Length":9,"FilePath":"/o"}},"Candidates":[{"Similarity":80,"Person":{"Comment":"guest",
         "Image":[{"FilePath":"/p","Length":3}]}}]}}]},{"FilePath":"/b","SummaryNew":[{"Key":"x"}]}]}})"),
              0);
    ASSERT_EQ(search.out.nInfoCount, 2);
    const FaceRecognitionFileInfo& file = search.out.pInfos[0];
    EXPECT_EQ(file.nRecNo, 5);
    EXPECT_EQ(file.stuFace.nObjectImageLength, 9);
    EXPECT_EQ(file.nCenter.nY, 4);
    EXPECT_EQ(file.stuFace.emSex, 2);
    EXPECT_EQ(file.stuFace.emGlasses, 1);
    EXPECT_EQ(file.stuFace.emEye, 1);
    EXPECT_EQ(file.nAngle[2], 999);
    EXPECT_STREQ(file.stuObjectImage.szFilePath, "/o");
    ASSERT_EQ(file.nCandidateNum, 1);
    EXPECT_STREQ(file.stuCandidates[0].stuPerson.szComment, "guest");
    EXPECT_EQ(file.stuCandidatesEx[0].bySimilarity, 80);
    EXPECT_EQ(file.stuCandidateImages[0].stuImages[0].nLength, 3);
    EXPECT_STREQ(search.out.pInfos[1].szFilePath, "");
    EXPECT_EQ(search.out.pInfos[1].dwSize, 0u);
    EXPECT_EQ(file.stuFace.nAttractive, 0);

    const auto kept = MakeRecord<FaceRecognitionFileInfo>();  // outlives the page
    CopyFaceRecognitionFileInfo(&file, kept.get());
    const FaceCandidate guest = file.stuCandidates[0];
    EXPECT_EQ(Receive(search, R"({"result":true,"params":{"found":1,"infos":[{}]}})"), 0);
    EXPECT_EQ(search.out.pInfos[0].nAngle[0], 0);
    EXPECT_STREQ(kept->stuCandidates[0].stuPerson.szComment, "guest");
    EXPECT_STREQ(guest.stuPerson.szComment, "guest");
    EXPECT_STREQ(kept->stuCandidates[0].stuPerson.stuImages[0].szFilePath.get(), "/p");
    EXPECT_STREQ(kept->stuObjectImage.szFilePath, "/o");
    EXPECT_EQ(kept->stuCandidateImages[0].stuImages[0].nLength, 3);

    CReqFaceDetectionFileSearch detection;
    EXPECT_EQ(Condition(detection)["DB"]["FaceDetectionRecord Filter"], Value());
    detection.in.bObjectEnable = 1;
    detection.in.stuObject.nObjectID = 5;
    detection.in.nChannelNum = 300;
    detection.in.nEmotionNum = 2;
    detection.in.emEmotions[1] = 2;
    const Value sent = Condition(detection), &filter = sent["DB"]["FaceDetectionRecord Filter"];
    EXPECT_EQ(sent["Channels"].size(), 256u);
    EXPECT_EQ(filter["Emotion"], Parse(R"(["*","Smile"])"));
    EXPECT_EQ(filter["ObjectID"].asInt(), 5);
    EXPECT_EQ(Receive(detection, R"({"result":true,"params":{"found":1,"infos":[{"Flags":["Cutout"],"ObjectUrl":["/u"],
        "SummaryNew":[{"Key":"FaceDetectionRecord","Value":{"ImageType":"Small","ImageInfo":{"Length":4},
        "TimeStamp":[{"UTC":1,"UTCMS":2},{},{}],"Angle":[10]}}]}]}})"),
              0);
    const FaceDetectionFileInfo& face = detection.out.pInfos[0];
    EXPECT_EQ(face.byPictureType, 2);
    EXPECT_EQ(face.nImageLength, 4);
    EXPECT_EQ(face.nTimeStampNum, 2);
    EXPECT_EQ(face.stuTimeStamps[0].nMillisecond, 2);
    EXPECT_EQ(face.emMask, 1);
    EXPECT_EQ(face.nAngle[1], 0);
    EXPECT_STREQ(face.szObjectUrl, "/u");

    CReqHumanTraitFileSearch traits;
    traits.in.emSex = "Male";
    EXPECT_EQ(Condition(traits)["DB"]["HumanTraitRecordFilter"]["HumanAttributes"], Parse(R"({"Sex":"Male"})"));
    traits.in.nCoatColorNum = 3;
    traits.in.emCoatColors[1] = 5;
    traits.in.nCoatTypeNum = 2;
    traits.in.nCoatTypes[0] = 7;
    traits.in.nHasHat = 3;
    const Value human = Condition(traits)["DB"]["HumanTraitRecordFilter"]["HumanAttributes"];
    EXPECT_EQ(human["CoatColor"], Parse(R"(["Red"])"));
    EXPECT_EQ(human["CoatType"].toCompactString(), Parse("[null,0]").toCompactString());
    EXPECT_FALSE(human.isMember("HasHat"));
    HumanTraitAttributes found{};
    Read(Parse(R"({"CoatType":258,"TrousersType":9,"Sex":"Woman"})"), found);
    EXPECT_EQ(found.nCoatType, 2);
    EXPECT_EQ(found.nTrousersType, 0);
    EXPECT_EQ(found.emSex, 2);
}

TEST(MediaFileFind, Temperatures)
{
    CReqBodyTemperatureFileSearch search;
    search.in.stuFilter.emTempType = -1;
    EXPECT_EQ(Condition(search)["DB"]["AnatomyTempDetectFilter"], Parse(R"({"Person":null})"));
    EXPECT_EQ(Receive(search, R"({"result":true,"params":{"found":2,"infos":[
        {"ObjectUrl":["/a","/b"],"SummaryNew":[{"Value":{"TempType":4,"SubType":"FaceDetection","Glasses":3}}]},
        {"SummaryNew":[{"Value":{"TempType":2,"SubType":"FaceRecognition","Object":{"Glasses":3},
         "Candidates":[{"Similarity":80,"Person":{"Image":[{"FilePath":"/p"}]}}]}}]}]}})"),
              0);
    const BodyTemperatureFileInfo &detected = search.out.pInfos[0], &recognised = search.out.pInfos[1];
    EXPECT_EQ(detected.emTempType, 0);
    EXPECT_EQ(detected.stuFaceDetection.emGlasses, 3);
    EXPECT_STREQ(detected.szSecondObjectUrl, "/b");
    EXPECT_EQ(recognised.emTempType, 2);
    EXPECT_EQ(recognised.stuFaceRecognition.stuObject.emGlasses, 0);
    EXPECT_EQ(recognised.stuFaceRecognition.stuObject.nAttractive, -1);
    EXPECT_EQ(recognised.stuFaceRecognition.stuCandidates[0].nSimilarity, 80);
}

TEST(MediaFileFind, Cars)
{
    CReqTrafficCarFileSearch search;
    MediaFileFindParam& in = search.in;
    in.byFlagSelector = 255;
    in.nFlagMask = 0x22;
    in.nRuleType = 24;
    in.nBreakingMask = 0x1F;
    const std::string dirs = std::string(300, 'x') + ";b;";
    in.pszDirs = dirs.c_str();
    std::strcpy(in.szPlateNumber, "AB 12");
    const Value sent = Condition(search), &car = sent["DB"]["TrafficCar"];
    EXPECT_EQ(sent["Flags"], Parse(R"(["Manual","BlackPlate"])"));
    EXPECT_EQ(sent["Dirs"].size(), 3u);
    EXPECT_EQ(sent["Dirs"][0].asString().size(), 259u);
    EXPECT_EQ(sent["Dirs"][1].asString(), "b");
    EXPECT_FALSE(sent.isMember("StartTime"));
    EXPECT_EQ(car["Event"], Parse(R"(["||","TrafficGate"])"));
    EXPECT_EQ(car["Breaking"], Parse(R"(["||","Retrograde","Overline","Overspeed","Underpeed","RunRedLight"])"));
    EXPECT_EQ(car["PlateNumber"], Parse(R"(["==","AB 12"])"));
    for (const char* key : {"GroupID", "Lane", "Direction"}) EXPECT_FALSE(car.isMember(key)) << key;

    const char* const answer = R"({"result":true,"params":{"found":1,"infos":[{"Type":"ZOV","Flags":["Cutout"],
        "PicIndex":3,"Length":5,"HighLength":1,"Summary":{"TrafficCar":{"PlateNumber":"AB 12","Event":"TrafficGate",
        "Breaking":["overline","?"],"Lane":-1,"GroupID":-1,"Calling":0,"SafeBelt":"WithSafeBelt","Category":"Taxi","ClientID2":"7"}}}]}})";
    EXPECT_EQ(Receive(search, answer), 0);
    const TrafficCarFileInfo& file = search.out.pInfos[0];
    EXPECT_EQ(file.byFileType, 2);
    EXPECT_EQ(file.byPictureType, 2);
    EXPECT_EQ(file.byRepeat, 3);
    EXPECT_EQ(file.nLength64, (uint64_t(1) << 32) + 5);
    EXPECT_EQ(file.nEvents[0], 24);
    EXPECT_EQ(file.nBreakingMask, 2u);
    EXPECT_EQ(file.nDirection, 8);
    EXPECT_EQ(file.byLane, 255);
    EXPECT_EQ(file.nGroupID, 0xFFFFFFFF);
    const std::string withCar = R"({"Summary":{"TrafficCar":{}}})";
    for (const auto& [infos, count] : {std::pair{withCar + ",{}", 2}, {withCar + ",{},{}", 0}, {"{}," + withCar, 0}}) {
        EXPECT_EQ(Receive(search, R"({"result":2,"params":{"infos":[)" + infos + "]}}"), 0);
        EXPECT_EQ(search.out.nInfoCount, count) << infos;
    }
    CReqTrafficCarFileSearchEx ex;
    ex.in.stuCondition = in;
    EXPECT_EQ(Condition(ex), sent);
    Value root;
    EXPECT_FALSE(WriteMediaFileCondition(root, nullptr) || !root.isNull());
    EXPECT_TRUE(WriteMediaFileCondition(root, &in));
    EXPECT_EQ(root["params"]["condition"]["Flags"], sent["Flags"]);
    EXPECT_EQ(Receive(ex, answer), 0);
    EXPECT_STREQ(ex.out.pInfos[0].stuFile.szPlateNumber, "AB 12");
    EXPECT_EQ(ex.out.pInfos[0].nCalling, 1);
    EXPECT_EQ(ex.out.pInfos[0].emSafeBelt, 2);
    EXPECT_STREQ(ex.out.pInfos[0].stuUploads[1].szClientID, "7");
}

TEST(MediaFileFind, Violations)
{
    CReqTrafficViolationFileSearch search;
    EXPECT_EQ(Condition(search)["DB"].toCompactString(), Parse(R"({"TrafficIllegal":null})").toCompactString());
    search.in.stuPlateNumber = {kMatchAny, {"a", "b"}, 2, {}};
    search.in.stuEvent = {kMatchAny, {1, 9, 3}, 3, {}};
    search.in.stuType = {kMatchFirst, {1}, 1, {}};
    const Value sent = Condition(search)["DB"]["TrafficIllegal"];
    EXPECT_EQ(sent["PlateNumber"], Parse(R"(["||","a","b"])"));
    EXPECT_EQ(sent["Type"], Parse(R"(["==",0])"));
    const std::string parking = "\xCE\xA5\xB7\xA8\xCD\xA3\xB3\xB5";
    EXPECT_EQ(sent["Event"][1].asString(), parking);
    EXPECT_EQ(TrafficViolationEventFromText("D\xC0\xE0" + parking), 5);
    EXPECT_TRUE(sent["Event"][2].isNull());
    EXPECT_EQ(sent["Event"][3].asString(), "B\xC0\xE0" + parking);
    EXPECT_EQ(Receive(search, R"({"result":true,"params":{"found":1,"infos":[{"Summary":{"TrafficIllegal":{
        "Event":")" + parking + R"(","Type":0,"EventDate":86400}}}]}})"),
              0);
    EXPECT_EQ(search.out.pInfos[0].emEvent, 1);
    EXPECT_EQ(search.out.pInfos[0].nType, 1);
    EXPECT_EQ(search.out.pInfos[0].stuEventDate.nDay, 2u);

    CReqIntelliCityMgrFileSearch city;
    EXPECT_EQ(Condition(city)["DB"]["IntelliCityMgr"].toCompactString(),
              Parse(R"({"Event":null,"PlateNumber":null})").toCompactString());
    city.in.stuFilter.stuEvent = {kMatchFirst, {1, 2}, 2};
    city.in.stuFilter.stuPlateNumber = {kMatchAny, {"a"}, 1};
    EXPECT_EQ(Condition(city)["DB"]["IntelliCityMgr"], Parse(R"({"Event":["==","*"],"PlateNumber":["||","a"]})"));
    EXPECT_EQ(Receive(city, R"({"result":true,"params":{"found":1,"infos":[{"SummaryNew":{"Value":{
        "MosaicPicInfo":[{"MosaicPicPath":"/a","Md5":"x"}],"TrafficCar":{"VehicleLogo":"y"}}}}]}})"),
              0);
    EXPECT_STREQ(city.out.pInfos[0].stuMosaicPicInfo[0].szPicPath, "/a");
    EXPECT_EQ(city.out.pInfos[0].bTrafficCar, 1);
}

TEST(MediaFileFind, BadAnswers)
{
    const auto answer = [](const char* info) {
        return R"({"result":true,"params":{"found":1,"infos":[)" + std::string(info) + "]}}";
    };
    ExpectSturdy<CReqEventFileSearch>(answer(R"({"Events":["x"],"Flags":["Card"],"Length":1,"HighLength":1,
        "SummaryNew":[{"Key":"a","Value":5}],"Synopsis":{"SnapPicPath":"/a"}})"));
    ExpectSturdy<CReqFaceDetectionFileSearch>(answer(R"({"ObjectUrl":["/a"],"Flags":["x"],"SummaryNew":[{
        "Key":"FaceDetectionRecord","Value":{"Sequence":[1],"TimeStamp":[{"UTC":1}],"Angle":[1,2,3]}}]})"));
    ExpectSturdy<CReqTrafficCarFileSearchEx>(answer(R"({"Flags":["x"],"Summary":{"TrafficCar":{"Events":["x"],
        "Event":"x","Breaking":["x"],"Attachment":[{"Type":"x"}],"ExtraPlateNumber":["x"],"UTC":1}}})"));
    ExpectSturdy<CReqIntelliCityMgrFileSearch>(answer(R"({"SummaryNew":{"Value":{"MosaicPicInfo":[{"Md5":"x"}]}}})"));
    ExpectSturdy<CReqRadarRegionFileSearch>(
        answer(R"({"SummaryNew":[{"Key":"RadarRegionDetectionFilter","Value":{"SceneImageEx":[{}]}}]})"));
}

TEST(MediaFileFind, Summaries)
{
    CReqRadarRegionFileSearch radar;
    EXPECT_EQ(Receive(radar, R"({"result":true,"params":{"found":1,"infos":[{"SummaryNew":[{"Key":"x"},
        {"Key":"RadarRegionDetectionFilter","Value":{"SceneImageEx":[{"ImageID":"5"}]}}]}]}})"),
              0);
    EXPECT_EQ(radar.out.pInfos[0].nSceneImageExNum, 1);
    EXPECT_STREQ(radar.out.pInfos[0].stuSceneImageEx[0].stuImage.szImageID, "5");

    CSynopsisFileAnswer synopsis;
    EXPECT_EQ(TextOf(synopsis), "");
    EXPECT_EQ(Receive(synopsis, R"({"result":true,"params":{"infos":[{"SummaryNew":[{"Key":"x","Value":{}},
        {"Key":"videosynopsistask"},{"Key":"VideoSynopsisTask","Value":{"RecNo":5,"VideoSynopsisAnalyseRule":{
        "OutputType":["synopsisvideo"]}}}]}]}})"),
              0);
    ASSERT_EQ(synopsis.out.pInfos[0].nSummaryNum, 1);
    EXPECT_EQ(synopsis.out.pInfos[0].stuSummary[0].nOutputType, 2u);
    CDurationFileAnswer duration;
    EXPECT_EQ(Receive(duration, R"({"result":true,"params":{"found":1,"infos":[{"Duration":60},null]}})"), 0);
    ASSERT_EQ(duration.out.nInfoCount, 2);
    EXPECT_EQ(duration.out.pInfos[0].nDuration, 60u);
    EXPECT_EQ(Receive(duration, R"({"result":true,"params":{"infos":[]}})"), 0);
    EXPECT_EQ(Receive(duration, R"({"result":true,"params":{}})"), 0);
    EXPECT_EQ(duration.GetResultState(), 1);

    Value task = Parse(R"({"Key":"VideoSynopsisTask"})"), tasks;
    task["Value"]["VideoSynopsisAnalyseRule"]["OutputType"][32] = "SynopsisVideo";
    tasks[0] = tasks[1] = task;
    VideoSynopsisTaskInfo slot{.nOutputType = 1};
    int32_t count = -1;
    ReadVideoSynopsisTasks(tasks, "Other", &slot, 1, &count);
    EXPECT_EQ(count, 0);
    ReadVideoSynopsisTasks(tasks, "videosynopsistask", &slot, 1, &count);
    EXPECT_EQ(count, 1);
    EXPECT_EQ(slot.nOutputType, 1u);
}

template <class Search>
bool SendsWithoutSize()
{
    Search search;
    search.in.dwSize = 0;
    return !TextOf(search).empty();
}

TEST(MediaFileFind, RefusesConditionsWithoutSize)
{
    EXPECT_FALSE(SendsWithoutSize<CReqIvsEventFileSearch>());
    EXPECT_FALSE(SendsWithoutSize<CReqAnalyseObjectFileSearch>());
    EXPECT_FALSE(SendsWithoutSize<CReqFaceBodyDetectFileSearch>());
    EXPECT_FALSE(SendsWithoutSize<CReqFaceBodyAnalyseFileSearch>());
}

TEST(MediaFileFind, SingleValues)
{
    EXPECT_EQ(ConvertFileFlagToString(14) + GetRecordFlagText(15) + GetRecordFlagText(-1), "CardTimingTiming");
    EXPECT_EQ(ConvertStringToFileFlag("Event") + ConvertStringToFileFlag("card"), 3);
    EXPECT_EQ(ObjectTypeToText(4) + ObjectTypeToText(5), "*Unknown");
    EXPECT_EQ(RuleTypeToText(1) + RuleTypeToText(24) + RuleTypeToText(-5), "*TrafficGateAll");
    FindImageInfo image{};
    EXPECT_TRUE(ReadFindImageInfo(Parse(R"({"Length":4})"), &image));
    EXPECT_EQ(image.nLength, 4);
    PoliceFileInfo police{};
    Read(Parse(R"({"Partition":-1})"), police);
    EXPECT_EQ(police.byPartition, 255);
    const auto door = MakeRecord<MEDIAFILE_DOORCONTROL_RECORD_INFO>();
    Read(Parse(R"({"SummaryNew":{"Key":"DoorControlRecord","Value":{"State":2}}})"), *door);
    EXPECT_EQ(door->nMethod, 0);
    EXPECT_EQ(door->nState, -1);
}

TEST(MediaFileFind, Copies)
{
    ExpectCopies(CopyQueryResultOptionsParam, CopyImageFileInfo, CopyEventFileInfo, CopyIvsEventFileFindParam,
                 CopyIvsEventFileInfo, CopyAnalyseObjectFileInfo, CopyPoliceFileFindParam, CopyPoliceFileInfo,
                 CopyFaceRecognitionFileFindParam, CopyImageFileGroupInfo, CopyFaceRecognitionFileInfo,
                 CopyFaceObjectStampParam, CopyFaceDetectionFileFindParam, CopyFaceDetectionFileInfo,
                 CopyHumanTraitFileFindParam, CopyHumanTraitFileInfo, CopyFaceBodyDetectFileFindParam,
                 CopyFaceBodyDetectFileInfo, CopyFaceBodyAnalyseFileFindParam, CopyFaceBodyAnalyseFileInfo,
                 CopyAnatomyTempFileFindParam, CopyAnatomyTempFileInfo, CopyXRayFileFindParam, CopyXRayFileInfo,
                 CopyMediaFileFindExParam, CopyMediaFileTrafficInfo, CopyNonMotorFileFindParam, CopyNonMotorFileInfo,
                 CopyTrafficIllegalFileFindParam, CopyTrafficIllegalFileInfo);
    NonMotorCondition from{}, to{};  // a fresh record has its own size, not that of its base
    from.nChannel = from.nHelmet = 2;
    from.emNumOfCyclingCmp = "less";
    CopyNonMotorFileFindParam(&from, &to);
    EXPECT_EQ(to.emNumOfCyclingCmp, 2);
    to = {};
    to.dwSize = sizeof(FileCondition);
    CopyNonMotorFileFindParam(&from, &to);
    EXPECT_EQ(to.nChannel, 2);
    EXPECT_EQ(to.nHelmet, 0);
}

}  // namespace
