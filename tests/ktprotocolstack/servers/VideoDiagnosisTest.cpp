#include "ktprotocolstack/servers/DevVideoAnalyse.h"
#include "ktprotocolstack/servers/LocalRemoteList.h"
#include "ktprotocolstack/servers/NumberStat.h"
#include "ktprotocolstack/servers/Operation.h"
#include "ktprotocolstack/servers/VideoDiagnosis.h"
#include "ktprotocolstack/traffic/TrafficFluxStat.h"
#include "tests/Echo.h"
#include "tests/ktprotocolstack/Requests.h"

using namespace kt;
using namespace kt::servers;

TEST(VideoDiagnosis, ComesBack)
{
    Echo::ExpectAll<DiagnosisDetail, DiagnosisResultInfo, DiagnosisSubscription, DiagnosisFindCondition,
                    DiagnosisFindStartInfo, DiagnosisFindParam, VideoDiagnosisPlatformInfo, DiagnosisProjectPlan,
                    DiagnosisTask, DiagnosisProjectName, DiagnosisProjectCount, NumberStatItem, LocalRemoteList,
                    CalibrateScreenPointsParam, CalibrateMetricLengthParam, InternalOption, ModuleStateParam>();
}

TEST(VideoDiagnosis, SendsAndReads)
{
    using D = CReqVideoDiagnosis;
    using M = CReqVideoDiagnosisManager;
    using A = CReqVideoAnalyse;
    const char* const condition = R"({"condition":{"Device":"d","StartTime":"2023-06-01 12:30:00",
        "EndTime":"2023-06-02 12:30:00","VideoChannel":1,"Detection":["VideoDelay"],"Project":"p",
        "CollectivityState":["Failed"]}})";
    const char* const options = R"({"options":[{"Index":1,"Key":"k","Value":2,"MinValue":0,"MaxValue":9}]})";
    ExpectRequests({
        {Try<D::Attach>, "videoDiagnosisServer.attach", R"({"object":1,"proc":2})"},
        {Try<D::Detach>, "videoDiagnosisServer.detach", R"({"object":1,"proc":2})"},
        {Try<D::StartFind>, "videoDiagnosisServer.startFind", condition, R"({"token":3,"totalCount":4})"},
        {Try<D::StartFind>, "videoDiagnosisServer.startFind",
         R"({"condition":{"Device":null,"StartTime":"2023-06-01 12:30:00","EndTime":"2023-06-02 12:30:00",
            "VideoChannel":1,"Detection":null,"Project":""}})"},
        {Try<D::DoFind>, "videoDiagnosisServer.doFind", R"({"token":3,"count":10,"beginNumber":0})", R"({"found":0})"},
        {Try<D::StopFind>, "videoDiagnosisServer.stopFind", R"({"token":3})"},
        {Try<M::Attach>, "videoDiagnosisServerManager.attach", R"({"object":1,"proc":2})"},
        {Try<M::Detach>, "videoDiagnosisServerManager.detach", R"({"object":1,"proc":2})"},
        {Try<M::StartFind>, "videoDiagnosisServerManager.startFind", condition, R"({"token":3,"totalCount":4})"},
        {Try<M::DoFind>, "videoDiagnosisServerManager.doFind", R"({"token":3,"count":10,"beginNumber":0})", "{}"},
        {Try<M::StopFind>, "videoDiagnosisServerManager.stopFind", R"({"token":3})"},
        {Try<CReqGetVideoDiagnosisPlatform>, "videoDiagnosisServerManager.getPlatform", "null",
         R"({"Info":{"Type":4,"Port":80}})", R"({"Info":{"Type":0,"Port":80}})"},
        {Try<CReqSetVideoDiagnosisPlatform>, "videoDiagnosisServerManager.setPlatform",
         R"({"Info":{"Type":2,"IP":"i","Port":80,"UserName":"u","PassWord":"p"}})"},
        {Try<CReqVideoAnalyseInstance>, "devVideoAnalyse.factory.instance", R"({"channel":1,"service":""})"},
        {Try<CReqVideoAnalyseDestroy>, "devVideoAnalyse.destroy"},
        {Try<A::TestCalibrateWithScreenPoints>, "devVideoAnalyse.testCalibrateWithScreenPoints",
         R"({"type":"Vertical","start":[1,2],"end":[3,4]})", R"({"length":1.5})"},
        {Try<A::TestCalibrateWithMetricLength>, "devVideoAnalyse.testCalibrateWithMetricLength",
         R"({"type":"Horizontal","length":1.5,"start":[1,2],"direction":[3,4]})", R"({"end":[5,6]})"},
        {Try<A::GetInternalOptions>, "devVideoAnalyse.getInternalOptions", "null", options},
        {Try<A::TuneInternalOptions>, "devVideoAnalyse.tuneInternalOptions", options},
        {Try<A::ResetInternalOptions>, "devVideoAnalyse.resetInternalOptions"},
        {Try<A::SetModuleState>, "devVideoAnalyse.setModuleState", R"({"state":1,"index":2})"},
    });
    A::ResetInternalOptions reset;
    EXPECT_EQ(Receive(reset, R"({"result":-1})"), QX_ERROR_ANSWER);
    EXPECT_EQ(Receive(reset, R"({"result":0})"), 0);

    A::SetPtzPresetStatus preset;
    preset.in.value = {2700, 900, 64, 3, 1, 2, 5, 6, 0.5f, 1};
    const Value status = Parse(TextOf(preset))["params"]["presetStatus"];
    EXPECT_EQ(status["Postion"], Parse("[-0.5,-0.5,0.5]"));
    EXPECT_EQ(status["MoveStatus"].asString() + status["Action"].asString(), "UnknownScan");
    preset.in.value.nPan = 4000;
    EXPECT_TRUE(Parse(TextOf(preset))["params"]["presetStatus"]["Postion"][0u].isInt());

    CReqStartRealTimeProject start;
    EXPECT_EQ(TextOf(start), "");
    start.in.strProject = R"({"a":[1]})";
    EXPECT_EQ(Parse(TextOf(start))["params"]["projectInfo"], Parse(R"({"a":[1]})"));
    start.in.strProject = "{";
    EXPECT_TRUE(Parse(TextOf(start))["params"].isNull());
    CReqStopRealTimeProject stop;
    stop.in.strProjects = " a , b,";
    EXPECT_EQ(Parse(TextOf(stop))["params"]["projectInfo"],
              Parse(R"([{"Project":"a"},{"Project":"b"},{"Project":""}])"));
}

TEST(VideoDiagnosis, ReadsWhatWasFound)
{
    CReqVideoDiagnosis::Attach notice;
    const std::string result = R"({"Project":")" + std::string(300, 'x') + R"(","ResultType":"?","FrameRate":"25",
        "BackPicAddress":["1",null,"3","4","5","6","7","8","9"],"Detail":{"videodelay":{"Signal":3},
        "VideoBlurDetection":{"Value":7,"State":"WARNING"},"PTZMoving":{"Up":"NotMove"},"Else":{"Value":1}}})";
    EXPECT_EQ(Receive(notice, R"({"params":{"result":)" + result + "}}"), 0);
    const DiagnosisResultInfo& info = notice.out.value;
    EXPECT_EQ(strlen(info.szProject), 259u);
    EXPECT_TRUE(info.emResultType == 2 && info.emFailedCause == 12 && info.nFrameRate == 0 && info.nBackPicNum == 8);
    ASSERT_EQ(info.stuDetails.size(), 4u);  // in the order of their names
    EXPECT_EQ(info.stuDetails[0].emType, 0);
    EXPECT_TRUE(info.stuDetails[1].emType == 13 && info.stuDetails[1].emUp == 3);
    EXPECT_TRUE(info.stuDetails[2].emType == 10 && info.stuDetails[2].nValue == 7 && info.stuDetails[2].emState == 2);
    EXPECT_TRUE(info.stuDetails[3].emType == 12 && info.stuDetails[3].nSignal == 3);

    CReqVideoDiagnosis::DoFind find;
    EXPECT_EQ(Receive(find, R"({"result":true,"params":{"found":5,"results":[)" + result +
                                R"(,{"CollectivityState":"SUCCESSED","FailedCause":"x"}]}})"),
              0);
    ASSERT_EQ(find.out.stuResults.size(), 2u);
    EXPECT_TRUE(find.out.stuResults[1].bSuccess && find.out.stuResults[1].emFailedCause == 0);
}

TEST(Operation, IsChosenByNumbers)
{
    COperation operation;
    int length = 9;
    EXPECT_EQ(operation.Deserialize(R"({"result":true})", 0), -1);
    EXPECT_EQ(operation.Serialize(&length), nullptr);
    EXPECT_EQ(length, 9);
    operation.nFamily = COperation::VideoDiagnosis;
    operation.nOperation = 0xe0004;
    const char* const answer = R"({"result":true,"params":{"token":7}})";
    for (int i = 0; i < 2; ++i) EXPECT_EQ(operation.Deserialize(answer, 0), 1);
    const auto* found = dynamic_cast<CReqVideoDiagnosis::StartFind*>(operation.GetRequest());
    EXPECT_TRUE(found && found->out.nToken == 7);
    const std::unique_ptr<char[]> text(operation.Serialize(&length));
    EXPECT_NE(std::string(text.get()).find("videoDiagnosisServer.startFind"), std::string::npos);

    operation.nFamily = COperation::TrafficFlux;
    operation.nOperation = traffic::CReqTrafficFluxStat::DoFind;
    const char* const page = R"({"result":true,"params":{"found":1,"info":[{}]}})";
    for (int i = 0; i < 2; ++i) EXPECT_EQ(operation.Deserialize(page, 0), 1);
    const auto* flux = dynamic_cast<traffic::CReqTrafficFluxStat*>(operation.GetRequest());
    EXPECT_TRUE(flux && flux->found.size() == 1);
    operation.nOperation = 1;
    EXPECT_EQ(operation.Deserialize(page, 0), 0);
}

TEST(NumberStat, ReadsTheAnswersOfASearch)
{
    CReqNumberStat search;
    EXPECT_EQ(Receive(search, "{}"), 0);
    search.requestType = CReqNumberStat::Started;
    EXPECT_EQ(Receive(search, R"({"result":true,"params":{"token":7,"totalCount":120}})"), 1);
    EXPECT_TRUE(search.GetResultState() == 0 && search.nToken == 7 && search.nTotalCount == 120);
    search.requestType = CReqNumberStat::Page;
    EXPECT_EQ(Receive(search, R"({"result":true,"params":{"found":2000000000,"info":[{"Channel":1}]}})"), 1);
    EXPECT_EQ(search.stuItems.size(), 1024u);
    EXPECT_EQ(Receive(search, R"({"result":false,"params":{"found":3,"info":[
        {"Channel":1,"StartTime":"2020-01-02 03:04:05","HighTempCount":6,"PassedSubtotal":8}]}})"),
              1);
    EXPECT_EQ(search.GetResultState(), 1);
    ASSERT_EQ(search.stuItems.size(), 3u);
    EXPECT_EQ(search.stuItems[0].stuStartTime, (DateTime{2020, 1, 2, 3, 4, 5}));
    EXPECT_EQ(search.stuItems[0].stuTempCounts.nHighTempCount, 6u);

    // An older application's items end behind the end time.
    constexpr uint32_t kOldSize = 88;
    alignas(NumberStatItem) char old[4 * kOldSize];
    memset(old, 0x55, sizeof old);
    for (int i = 0; i < 3; ++i) memcpy(old + i * kOldSize, &kOldSize, sizeof kOldSize);
    NumberStatFindResult output{sizeof output, 0, reinterpret_cast<NumberStatItem*>(old), 3 * kOldSize};
    EXPECT_TRUE(CopyNumberStatResult(search.stuItems, &output));
    EXPECT_EQ(output.nCount, 3);
    EXPECT_TRUE(old[4] == 1 && old[2 * kOldSize + 4] == 0 && old[3 * kOldSize] == 0x55);
    output.nBufferLen = 0;
    EXPECT_FALSE(CopyNumberStatResult(search.stuItems, &output));
    EXPECT_EQ(Receive(search, R"({"result":true,"params":{"found":-1}})"), 1);
    EXPECT_TRUE(search.stuItems.empty());
}
