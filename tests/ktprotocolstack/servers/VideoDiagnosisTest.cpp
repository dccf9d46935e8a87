/*
 * Checks video diagnosis, video analysis and number statistics requests, together with the helpers
 * for date texts, fixed text fields and sized records. Several request classes serve many calls: a
 * number picks the method, the parameters sent and the way the answer is read, while the object
 * keeps values such as the search token between calls. COperation adds a family number on top,
 * which chooses the request class. The tests set these numbers first, then compare the text sent
 * or the record filled, often reusing one object so that leftover data would show.
 */
#include "ktprotocolstack/servers/DateTimeText.h"
#include "ktprotocolstack/servers/DevVideoAnalyse.h"
#include "ktprotocolstack/servers/LocalRemoteList.h"
#include "ktprotocolstack/servers/NumberStat.h"
#include "ktprotocolstack/servers/Operation.h"
#include "ktprotocolstack/servers/ValueRecords.h"
#include "ktprotocolstack/servers/VideoDiagnosis.h"
#include "ktprotocolstack/traffic/TrafficFluxStat.h"
#include "tests/Copies.h"
#include "tests/Echo.h"
#include "tests/ktprotocolstack/NamedCodecs.h"
#include "tests/ktprotocolstack/servers/Operations.h"

using namespace kt;
using namespace kt::servers;

TEST(VideoDiagnosis, ComesBack)
{
    Echo::ExpectAll<DiagnosisValueDetail, DiagnosisStateDetail, DiagnosisSignalDetail, DiagnosisPtzMovingDetail,
                    DiagnosisAlgorithmTypeDetail, DiagnosisFindCondition, DiagnosisFindStartInfo, DiagnosisFindParam,
                    VideoDiagnosisPlatformInfo, DiagnosisProjectPlan, DiagnosisTask, DiagnosisProjectName,
                    DiagnosisProjectCount, NumberStatItem, LocalRemoteList, CalibrateScreenPointsParam,
                    CalibrateMetricLengthParam, InternalOption, ModuleStateParam>();
}

TEST(VideoDiagnosis, SendsAndReads)
{
    const char* const condition = R"({"condition":{"Device":"d","StartTime":"2023-06-01 12:30:00",
        "EndTime":"2023-06-02 12:30:00","VideoChannel":1,"Detection":["VideoDelay"],"Project":"p",
        "CollectivityState":["Failed"]}})";
    CReqVideoDiagnosis diagnosis;
    diagnosis.serviceObject = 1;
    diagnosis.proc = 2;
    diagnosis.token = 3;
    const struct
    {
        std::string name;
        // Operation numbers differ between the two services although the methods are the same. The
        // rest of a search follows from its start number: 0xe0004 starts, 0xe0006 fetches a page
        // and 0xe0008 stops.
        uint32_t attach, detach, start;
    } services[] = {{"videoDiagnosisServer", 0xe0002, 0xe0012, 0xe0004},
                    {"videoDiagnosisServerManager", 0xe0010, 0xe0014, 0xe000a}};
    for (const auto& [name, attach, detach, start] : services) {
        ExpectSends<None>(diagnosis, attach, name + ".attach", R"({"object":1,"proc":2})");
        ExpectSends<None>(diagnosis, detach, name + ".detach", R"({"object":1,"proc":2})");
        ExpectSends<DiagnosisFindCondition>(diagnosis, start, name + ".startFind", condition);
        // A sparse condition still names Device and Detection, as null, but leaves out Project and
        // CollectivityState.
        ExpectSends<DiagnosisFindCondition>(diagnosis, start, name + ".startFind", R"({"condition":{"Device":null,
            "StartTime":"2023-06-01 12:30:00","EndTime":"2023-06-02 12:30:00","VideoChannel":1,
            "Detection":null}})");
        // With no condition record at all the member is still sent, as null.
        ExpectSends<None>(diagnosis, start, name + ".startFind", R"({"condition":null})");
        ExpectSends<DiagnosisFindParam>(diagnosis, start + 2, name + ".doFind",
                                        R"({"token":3,"count":10,"beginNumber":0})");
        ExpectSends<None>(diagnosis, start + 4, name + ".stopFind", R"({"token":3})");
    }
    // The service object stands at the top level of the message, beside the method, and not just
    // among the parameters.
    EXPECT_TRUE(Parse(TextOf(diagnosis)).isMember("object"));

    ExpectRequests({
        {Try<CReqGetVideoDiagnosisPlatform>, "videoDiagnosisServerManager.getPlatform", "null",
         R"({"Info":{"Type":4,"Port":80}})"},
        {Try<CReqSetVideoDiagnosisPlatform>, "videoDiagnosisServerManager.setPlatform",
         R"({"Info":{"Type":2,"IP":"i","Port":80,"UserName":"u","PassWord":"p"}})"},
        {Try<CReqVideoAnalyseInstance>, "devVideoAnalyse.factory.instance", R"({"channel":1,"service":""})"},
        {Try<CReqVideoAnalyseDestroy>, "devVideoAnalyse.destroy"},
    });
    ExpectPacks(PackDiagnosisProjectPlan,
                R"({"Project":"p","Task":"t","StartTime":"2023-06-01 12:30:00","IsCycle":true})");
    ExpectPacks(PackDiagnosisProjectName, R"({"Project":"p"})");
    ExpectPacks(PackDiagnosisTask, R"({"Project":"p","Task":"t","Device":"d","VideoChannel":1})");
    ExpectParses(ParseDiagnosisProjectCount, R"({"Count":3})");
    ExpectParses(ParseLocalRemoteList, R"({"local":[1],"remote":[2,3]})");
    ExpectCopies(CopyRealTimeProjectParam);

    CReqStartRealTimeProject start;
    EXPECT_EQ(TextOf(start), "");
    start.in.pszText = R"({"a":[1]})";
    EXPECT_EQ(Parse(TextOf(start))["params"]["projectInfo"], Parse(R"({"a":[1]})"));
    // Text that is not valid JSON does not stop the request; it goes out with null parameters.
    start.in.pszText = "{";
    EXPECT_TRUE(Parse(TextOf(start))["params"].isNull());
    CReqStopRealTimeProject stop;
    stop.in.pszText = "";
    EXPECT_EQ(TextOf(stop), "");
    // The names are split at commas and trimmed, and the empty piece after the last comma is
    // dropped, which leaves two projects.
    stop.in.pszText = " a , b,";
    EXPECT_EQ(Parse(TextOf(stop))["params"]["projectInfo"], Parse(R"([{"Project":"a"},{"Project":"b"}])"));
}

TEST(VideoAnalyse, SendsAndReads)
{
    // One object makes all these calls; the number passed along selects the method and must match
    // the record type given.
    CReqVideoAnalyse request;
    const std::string analyser = "devVideoAnalyse.";
    const char* const options = R"({"options":[{"Index":1,"Key":"k","Value":2,"MinValue":0,"MaxValue":9}]})";
    ExpectSends<CalibrateScreenPointsParam>(request, 0xf0002, analyser + "testCalibrateWithScreenPoints",
                                            R"({"type":"Vertical","start":[1,2],"end":[3,4]})");
    ExpectSends<CalibrateMetricLengthParam>(request, 0xf0003, analyser + "testCalibrateWithMetricLength",
                                            R"({"type":"Horizontal","length":1.5,"start":[1,2],"direction":[3,4]})");
    ExpectSends<None>(request, 0xf0004, analyser + "getInternalOptions", "null");
    ExpectSends<InternalOptionsParam>(request, 0xf0005, analyser + "tuneInternalOptions", options);
    ExpectSends<None>(request, 0xf0006, analyser + "resetInternalOptions", "null");
    ExpectSends<ModuleStateParam>(request, 0xf0007, analyser + "setModuleState", R"({"state":1,"index":2})");
    EXPECT_EQ(TextOf(request), "");

    // The expected position is -0.5 for 2700, -0.5 for 900 and 0.5 for 64, so large pan values
    // wrap round to the negative side.
    PtzPresetStatusParam preset{.stuStatus = {2700, 900, 64, 3, 1, 2, 5, 6, 0.5f, 1}};
    const Value status = SentFor(request, 0xf0008, preset)["params"]["presetStatus"];
    EXPECT_EQ(status["Postion"], Parse("[-0.5,-0.5,0.5]"));
    // Joining both names checks them in one comparison.
    EXPECT_EQ(status["MoveStatus"].asString() + status["Action"].asString(), "UnknownScan");
    // A pan of 4000 must give a whole number, so it is not scaled to a fraction like 2700 was.
    preset.stuStatus.nPan = 4000;
    EXPECT_TRUE(SentFor(request, 0xf0008, preset)["params"]["presetStatus"]["Postion"][0u].isInt());

    CalibrateScreenPointsResult length{};
    CalibrateMetricLengthResult end{};
    // The caller's limit of one option holds although the answer below lists two.
    InternalOptionsInfo told{.nMaxCount = 1};
    None none;
    EXPECT_EQ(Answered(request, 0xf0002, length, R"({"length":1.5})"), 1);
    EXPECT_EQ(Answered(request, 0xf0003, end, R"({"end":[5,6,7]})"), 1);
    EXPECT_EQ(Answered(request, 0xf0004, told, R"({"options":[{"Key":"k"},{}]})"), 1);
    EXPECT_TRUE(length.dbLength == 1.5 && end.stuEnd.nY == 6 && told.stuOptions.size() == 1);
    // The result of this call is a number in which 0 means success: -1 is read as 0 and 0 as 1.
    // The answer counts as handled in both cases.
    EXPECT_TRUE(Answered(request, 0xf0006, none, "null", "-1") == 1 && request.GetResult() == 0);
    EXPECT_TRUE(Answered(request, 0xf0006, none, "null", "0") == 1 && request.GetResult() == 1);
    // Setting the module state accepts an answer with a null result, while 0xf0008 has no answer
    // to read and returns 0.
    EXPECT_TRUE(Answered(request, 0xf0007, none, "null", "null") == 1 &&
                Answered(request, 0xf0008, none, "null", "null") == 0);

    CReqVideoAnalyseInstance instance;
    // A negative channel is refused and leaves the 4 set before it in place.
    EXPECT_TRUE(instance.SetChannel(4) && !instance.SetChannel(-1) && instance.in.nChannel == 4);
}

TEST(VideoDiagnosis, ReadsWhatWasFound)
{
    CReqVideoDiagnosis request;
    // The attach request first takes its own answer, with result state 0, and then the
    // notifications that follow, with state 1.
    request.requestType = CReqVideoDiagnosis::Attach;
    EXPECT_TRUE(Receive(request, R"({"result":true})") == 1 && request.GetResultState() == 0);
    // Holds one difficulty per member: a project name too long for its field, an unknown result
    // type, a frame rate given as text, nine picture addresses for eight places, a detail name in
    // lower case, an unknown detail and a null one.
    const std::string result = R"({"Project":")" + std::string(300, 'x') + R"(","ResultType":"?","FrameRate":"25",
        "BackPicAddress":["1",null,"3","4","5","6","7","8","9"],"Detail":{"videodelay":{"Signal":3},
        "VideoBlurDetection":{"Value":7,"State":"WARNING"},"PTZMoving":{"Up":"NotMove"},"Else":{"Value":1},
        "VideoLossDetection":null}})";
    // A success that also carries a failure cause, which must be ignored, and an address longer
    // than both fields that receive it.
    const std::string success = R"({"CollectivityState":"SUCCESSED","FailedCause":"x","ResultAddress":")" +
                                std::string(300, 'a') + R"(","Detail":{"VideoFrozenDetection":{"Duration":4}}})";
    for (const std::string& told : {result, success})
        EXPECT_EQ(Receive(request, R"({"params":{"result":)" + told + "}}"), 1);
    // Takes the queued results out of the request, one for each notification, in the order they
    // came. The list holds the records, so it has to live as long as the references below.
    const std::list<ResultItem> items = request.TakeResults();
    ASSERT_EQ(items.size(), 2u);
    EXPECT_TRUE(items.front().code == 290 && request.GetResultState() == 1);
    const auto& first = *static_cast<RealDiagnosisResult*>(items.front().record.get());
    const DiagnosisResultInfo& info = first.stuResult;
    EXPECT_EQ(strlen(info.szProject), 259u);
    // The frame rate "25" is text and not a number, so it stays 0. Without a stated cause the
    // failure cause becomes 12.
    EXPECT_TRUE(info.emResultType == DiagnosisResultType::Other && info.emFailedCause == 12 && info.nFrameRate == 0 &&
                info.nBackPicNum == 8);
    const auto& details = first.stuDetails;  // in the order of their names
    ASSERT_EQ(details.size(), 5u);
    EXPECT_STREQ(details[0].szTypeName, "Else");
    // The unknown Else and the null VideoLossDetection keep their entries, but with an empty body.
    EXPECT_TRUE(details[0].body.index() == 0 && details[3].body.index() == 0);
    EXPECT_EQ(std::get<DiagnosisPtzMovingDetail>(details[1].body).emUp, 3);
    EXPECT_EQ(std::get<DiagnosisValueDetail>(details[2].body).emState, 2);
    // "videodelay" sorts last because capital letters come before small ones, and its type is
    // still recognised despite the case.
    EXPECT_EQ(std::get<DiagnosisSignalDetail>(details[4].body).nSignal, 3);

    // One channel inherits nothing of another's diagnosis.
    const auto& second = *static_cast<RealDiagnosisResult*>(items.back().record.get());
    ASSERT_EQ(second.stuDetails.size(), 1u);
    EXPECT_EQ(std::get<DiagnosisStateDetail>(second.stuDetails[0].body).nDuration, 4);
    EXPECT_TRUE(second.stuResult.bSuccess && second.stuResult.emFailedCause == 0 && !second.stuResult.szFailedCause[0]);
    // The long address is stored twice, cut to 127 characters in the older field and to 255 in the
    // extended one.
    EXPECT_TRUE(strlen(second.stuResult.szResultAddress) == 127 && strlen(second.stuResult.szResultAddressEx) == 255);
    EXPECT_EQ(Receive(request, R"({"params":{}})"), 1);  // stays queued, and goes with the request

    DiagnosisFindResult page;
    // The opening brace is missing here on purpose, since it is put in front when the answer is
    // built below.
    const std::string both = R"("results":[)" + result + "," + success + "]}";
    // The first round stops at the limit of 1. The second gives 2 and not 3, so a page replaces
    // the entries of the one before.
    for (const uint32_t most : {1u, 5u}) {
        page.nMaxCount = most;
        EXPECT_EQ(Answered(request, CReqVideoDiagnosis::DoFind, page, "{" + both), 1);
        ASSERT_EQ(page.stuEntries.size(), std::min(most, 2u));
    }
    // Entries of a search keep two details, where a notification with the same text yields five.
    ASSERT_EQ(page.stuEntries[0].stuDetails.size(), 2u);
    EXPECT_TRUE(page.stuEntries[0].stuDetails[0].emType.Is("VideoBlurDetection") && request.GetResultState() == 1);
    // A false result still counts as an answer that was read; the failure shows in GetResult.
    EXPECT_TRUE(Answered(request, CReqVideoDiagnosis::StopFind, page, "null", "false") == 1 &&
                request.GetResult() == 0);
    EXPECT_EQ(Answered(request, CReqVideoDiagnosis::Detach, page, "null"), 0);

    DiagnosisState state = 1;
    // A null text leaves the state alone, whereas an unknown text fails and also resets it to 0. A
    // known name is then read as 3.
    EXPECT_TRUE(!ParseDiagnosisState(&state, nullptr) && state == 1);
    EXPECT_TRUE(!ParseDiagnosisState(&state, "?") && state == 0 && ParseDiagnosisState(&state, "abnormal") &&
                state == 3);
}

TEST(DateTimeText, ReadsWritesAndAllocates)
{
    DateTime time{};
    // Single digits are accepted and the year is taken as written, so 21 becomes 0021 and not
    // 2021.
    EXPECT_TRUE(ParseDateTimeText(&time, "21-1-2 3:4:5"));
    EXPECT_EQ(FormatDateTimeText(time), "0021-01-02 03:04:05");
    // A date without a time fails but has already stored its year, month and day. The time of day
    // stays from the earlier text, hence the mixture compared next.
    EXPECT_FALSE(ParseDateTimeText(&time, "2020-06-07") || ParseDateTimeText(&time, nullptr));
    EXPECT_EQ(time, (DateTime{2020, 6, 7, 3, 4, 5}));

    // The field has no closing zero, so its size has to limit the reading.
    const char field[] = {'a', 'b', 'c'};
    Value text;
    SetJsonFixedText(text, field, sizeof field);
    EXPECT_EQ(text.asString(), "abc");
    TextBuffer buffer{};
    AllocTextBuffer(&buffer, 260);
    // All 260 characters are usable by index, and the last one is zero.
    EXPECT_TRUE(buffer.dwSize == 24 && buffer.nLength == 260 && buffer.szText[259] == 0);
}

TEST(Operation, IsChosenByNumbers)
{
    COperation operation;
    int length = 9;
    // Without a family there is no request to pass the text to: reading returns -1, and writing
    // returns null and leaves the length at 9.
    EXPECT_EQ(operation.Deserialize(R"({"result":true})", 0), -1);
    EXPECT_EQ(operation.Serialize(&length), nullptr);
    EXPECT_EQ(length, 9);
    operation.nFamily = COperation::VideoDiagnosis;
    operation.nOperation = 0xe0004;
    const char* const answer = R"({"result":true,"params":{"token":7}})";
    // The count of 4 must be gone after the answer, which holds a token but no total: the record
    // is cleared and not merged.
    DiagnosisFindStartInfo start{.nTotalCount = 4};
    operation.record = &start;
    EXPECT_EQ(operation.Deserialize(R"({"result":false})", 0), 1);
    EXPECT_EQ(operation.Deserialize(answer, 0), 1);
    EXPECT_EQ(start.nTotalCount, 0u);
    // The token 7 from the start answer has to survive the change of operation, because stopping
    // the search sends it back.
    operation.nOperation = 0xe0008;
    EXPECT_EQ(Sent(operation), R"(videoDiagnosisServer.stopFind { "token" : 7 })");
    // Detaching and an unknown number have no answer to read, so both return 0 rather than an
    // error.
    for (const uint32_t unread : {0xe0012, 1}) {
        operation.nOperation = unread;
        EXPECT_EQ(operation.Deserialize(answer, 0), 0);
    }

    operation.nFamily = COperation::TrafficFlux;
    operation.nOperation = traffic::CReqTrafficFluxStat::DoFind;
    const char* const page = R"({"result":true,"params":{"found":1,"info":[{}]}})";
    // Reading the same page twice must leave one item, as the later page replaces the earlier.
    for (int i = 0; i < 2; ++i) EXPECT_EQ(operation.Deserialize(page, 0), 1);
    const auto* flux = dynamic_cast<traffic::CReqTrafficFluxStat*>(operation.GetRequest());
    EXPECT_TRUE(flux && flux->found.size() == 1);
    operation.nOperation = 1;
    EXPECT_EQ(operation.Deserialize(page, 0), 0);
}

TEST(NumberStat, ReadsTheAnswersOfASearch)
{
    CReqNumberStat search;
    // Nothing is read until a request type says which answer is expected.
    EXPECT_EQ(Receive(search, "{}"), 0);
    search.requestType = CReqNumberStat::Started;
    EXPECT_EQ(Receive(search, R"({"result":true,"params":{"token":7,"totalCount":120}})"), 1);
    EXPECT_TRUE(search.GetResultState() == 0 && search.nToken == 7 && search.nTotalCount == 120);
    search.requestType = CReqNumberStat::Page;
    // The number found is cut to 1024 however large the claim, and it need not match the one item
    // listed.
    EXPECT_EQ(Receive(search, R"({"result":true,"params":{"found":2000000000,"info":[{"Channel":1}]}})"), 1);
    EXPECT_EQ(search.stuPage.nCount, 1024);
    // The page is read even though the result is false, and its count of 3 stands with one item
    // listed.
    EXPECT_EQ(Receive(search, R"({"result":false,"params":{"found":3,"info":[
        {"Channel":1,"StartTime":"2020-01-02 03:04:05","HighTempCount":6,"PassedSubtotal":8}]}})"),
              1);
    EXPECT_EQ(search.GetResultState(), 1);
    ASSERT_EQ(search.stuPage.nCount, 3);
    EXPECT_EQ(search.stuPage.pstuItems[0].stuStartTime, (DateTime{2020, 1, 2, 3, 4, 5}));
    EXPECT_EQ(search.stuPage.pstuItems[0].stuTempCounts.nHighTempCount, 6u);

    const NumberStatFindResult kept = search.stuPage;  // outlives the page

    // An older application's items end behind the end time.
    constexpr uint32_t kOldSize = 88;
    // Room for four old items filled with 0x55, so that untouched bytes can be recognised. The
    // alignment is needed for the cast to NumberStatItem below.
    alignas(NumberStatItem) char old[4 * kOldSize];
    memset(old, 0x55, sizeof old);
    // The second item's size is zeroed and the third's is left as filler; only the first states
    // 88. The copy must therefore step by the first item's size.
    memset(old + kOldSize, 0, sizeof kOldSize);
    memcpy(old, &kOldSize, sizeof kOldSize);
    // The length covers three of the four items, so the fourth marks the end that must not be
    // crossed.
    NumberStatFindResult output{sizeof output, 0, reinterpret_cast<NumberStatItem*>(old), 3 * kOldSize};
    EXPECT_TRUE(CopyNumberStatResult(&search.stuPage, &output));
    EXPECT_EQ(output.nCount, 3);
    // Byte 4 of an item is the start of its channel: 1 for the listed item, 0 for the two that
    // were counted but not listed. The filler behind the third is intact.
    EXPECT_TRUE(old[4] == 1 && old[kOldSize + 4] == 0 && old[2 * kOldSize + 4] == 0 && old[3 * kOldSize] == 0x55);
    output.nBufferLen = 0;
    EXPECT_FALSE(CopyNumberStatResult(&search.stuPage, &output));
    EXPECT_EQ(Receive(search, R"({"result":true,"params":{"found":-1}})"), 1);
    // The copy made earlier still reads its item after the page itself has been overwritten.
    EXPECT_EQ(kept.pstuItems[0].nChannel, 1);
    output.nBufferLen = sizeof old;
    // The page keeps a count of -1 as received, but copying it out succeeds and reports 0 items.
    EXPECT_TRUE(search.stuPage.nCount == -1 && CopyNumberStatResult(&search.stuPage, &output) && output.nCount == 0);

    // The first word is the size in bytes, so 12 covers itself and two values.
    const uint32_t older[] = {12, 1, 2};
    uint32_t whole[] = {0, 9, 9, 9};
    // The single value copy takes the first value and leaves the 9 behind it, although the source
    // has another.
    EXPECT_TRUE(CopySingleValueRecord(older, whole) && whole[1] == 1 && whole[2] == 9);
    // The triple copy takes the two values that the source size covers and leaves the third as it
    // was.
    EXPECT_TRUE(CopyTripleValueRecord(older, whole) && whole[2] == 2 && whole[3] == 9);
}
