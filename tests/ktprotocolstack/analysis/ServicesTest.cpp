/*
 * Checks analysis services ranging from algorithm packs and scene schemes to phone push, feature
 * databases and object tracking. Tables cover plain requests, and the longer tests look at
 * defaults, limits and odd values, often receiving twice into one object to show that old data is
 * gone. Subscribe plays the start of an attach request, from the sent text through the answer with
 * its SID to the first notice. The tracker tests differ: there a size-tagged record is copied,
 * handed over by pointer and freed again, and its owner must keep it alive while the tracker uses
 * it.
 */
#include "ktprotocolstack/analysis/AlgoPackManager.h"
#include "ktprotocolstack/analysis/CustomSnap.h"
#include "ktprotocolstack/analysis/DevIntelliTracker.h"
#include "ktprotocolstack/analysis/ExternalSensorManager.h"
#include "ktprotocolstack/analysis/FeatureDBManager.h"
#include "ktprotocolstack/analysis/IntelliScheme.h"
#include "ktprotocolstack/analysis/IntelliSnapshot.h"
#include "ktprotocolstack/analysis/IntelliVideoFusion.h"
#include "ktprotocolstack/analysis/MobilePusher.h"
#include "ktprotocolstack/analysis/ObjectStructlize.h"
#include "ktprotocolstack/analysis/RecallInfo.h"
#include "ktprotocolstack/analysis/RemoteEventManager.h"
#include "ktprotocolstack/analysis/SceneCaps.h"
#include "tests/Copies.h"
#include "tests/Echo.h"
#include "tests/ktprotocolstack/NamedCodecs.h"
#include "tests/ktprotocolstack/Repeated.h"
#include "tests/ktprotocolstack/Requests.h"

using namespace kt;
using namespace kt::analysis;

TEST(AnalysisServices, ComeBack)
{
    Echo::ExpectAll<SchemeInfoList, SetSchemeInput, AlgoPackObject, AlgoPackImportSubscribe, AlgoPackImportResultList,
                    IntelliTrackerSceneLimitParam, IntelliTrackerState, ManualSnapInput, PigTemperInfo>();
    Echo::ExpectAll<SceneCapsChannel, SceneCapsQuery, ExternalSensorFindCondition, ExternalSensorData,
                    RecallInfoMessage, RecallAlgorithmCheckInput, RecallAlgorithmCheckOutput>();
    Echo::ExpectAll<MobilePushRegisterGroup, MobilePushEnable, MobilePushRegisterId, MobilePushNotifyCfgQuery,
                    RemoteEventListQuery>();
    Echo::ExpectAll<StructlizePersonSummary, StructlizeVehicleSummary, StructlizeDetectPicOutput, StructlizeFoundObject,
                    StructlizeFindState>();
    Echo::ExpectAll<FeatureDbStateBlock, FeatureTaskList, RepositoryShardList, FeatureIdList, FeatureRetrievalResult>();
}

TEST(AnalysisServices, SendAndRead)
{
    // For importByUrl an empty template list is sent as null, and so are the Objects of a template
    // that has none. IrInPoint carries 4294967295, the largest unsigned 32-bit value, which a
    // signed 32-bit number could not hold. The external sensor search tells found 1 with two
    // readings, and its last text has just the first.
    ExpectRequests({
        {Try<CReqGetSchemeInfo>, "intelliScheme.getSchemeInfo", R"({"schemeID":1})",
         R"({"Infos":[{"schemeID":2,"schemeName":"n","schemeState":true}]})"},
        {Try<CReqSetScheme>, "intelliScheme.setScheme", R"({"enable":true,"schemeID":1,"transactionID":2})"},
        {Try<CImportByUrl>, "AlgoPackManager.importByUrl",
         R"({"AlgoPackName":"","AlgoSolution":"OD_OC_Solution","AlgoTemplateCfg":null,"CheckSum":"","Url":"u"})",
         R"({"TaskID":5})"},
        {Try<CImportByUrl>, "AlgoPackManager.importByUrl",
         R"({"AlgoPackName":"","AlgoSolution":"","AlgoTemplateCfg":[)"
         R"({"AlgoID":"a","Name":"","Objects":null,"Type":"","UserData":{"AlarmId":3}},)"
         R"({"AlgoID":"b","Name":"","Objects":[{"Key":1,"Label":""},{"Attribute":[{"AttrID":4,"AttrName":"","AttrMap":)"
         R"([{"Key":5,"Value":"v"}]},{"AttrID":6,"AttrName":""}],"Key":2,"Label":"l"}],"Type":"","UserData":)"
         R"({"AlarmId":0}}],"CheckSum":"","Url":""})",
         R"({"TaskID":5})"},
        {Try<CCancelImport>, "AlgoPackManage.cancelImport", R"({"TaskID":5})"},
        {Try<CDetachImportResult>, "AlgoPackManager.detachImportResult", R"({"SID":5})"},

        {Try<CDetachIntelliTrackerDetail>, "devIntelliTracker.detachDetail", R"({"proc":3})"},
        {Try<CIntelliVideoFusionConvertPointIr2Vis>, "IntelliVideoFusion.convertPointIr2Vis",
         R"({"IrInPoint":[4294967295,5]})", R"({"VisOutPoint":[1,2,3]})"},
        {Try<CIntelliVideoFusionConvertPointVis2Ir>, "IntelliVideoFusion.convertPointVis2Ir", R"({"VisInPoint":[4,5]})",
         R"({"IrOutPoint":[1,2]})"},

        {Try<CReqManualSnapByEvent>, "IntelliSnapshot.manualSnapByEvent",
         R"({"Channel":1,"Info":{"EventCode":"ShopSignAbnormal","PresetID":2,"Times":3}})"},
        {Try<CDetachReqCustomSnapPic>, "CustomSnap.detachProc", R"({"Channel":1,"SID":7,"proc":3})"},
        {Try<CReqStartFindExternalSensor>, "ExternalSensorManager.startFind",
         R"({"condition":{"EndTime":"2023-06-02 00:00:00","Granularity":"Day","Index":1,"RecordHour":2,)"
         R"("StartTime":"2023-06-01 00:00:00","VideoChannel":3}})",
         R"({"token":5,"totalCount":6})"},
        {Try<CReqDoFindExternalSensor>, "ExternalSensorManager.doFind", R"({"begin":1,"count":2,"token":5})",
         R"({"found":1,"info":[{"Data":1.5,"Index":2},{}]})", R"({"info":[{"Data":1.5,"Index":2}]})"},
        {Try<CReqStopFindExternalSensor>, "ExternalSensorManager.stopFind", R"({"token":5})"},

        {Try<CCheckRecallAlgorithmData>, "RecallInfo.checkAlgorithmData", R"({"UserIDList":["a","b"]})",
         R"({"FaceFeatureDataList":[{"UserID":"a","EigenValue":["e"],"FeatureCompareResult":[4]}]})"},
        {Try<CDetachRecallInfo>, "RecallInfo.detach", R"({"SID":-5})"},
        {Try<CDetachReqFeatureDBState>, "featureDBManager.detachState", R"({"SID":7})"},

        {Try<CReqObjectStructlizeDetectPic>, "ObjectStructlize.detectPic", R"({"imageinfo":{"Height":2,"Width":1}})",
         R"({"objectinfo":[{"Point":[1,2],"Summary":{"person":{"Sex":"Female"},"vehicle":{"PlateCategory":"Police",)"
         R"("Tag":[[1,2,3,4]],"VehicleDirection":"Tail"}}}]})"},
        {Try<CReqObjectStructlizeDoDBFind>, "ObjectStructlize.doDBFind",
         R"({"condition":{"NeedData":3,"beginNumber":1,"count":2,"token":5}})",
         R"({"results":{"found":1,"objectinfo":[{"Channel":3,"Image":[{"Similarity":4}]}]}})"},
        {Try<CReqObjectStructlizeStopDBFind>, "ObjectStructlize.stopDBFind", R"({"token":5})"},
    });
    CReqObjectStructlizeDoDBFind find;
    // The table above sends a NeedData of 3 unchanged; 5 is not passed on and becomes 0.
    find.in.nNeedData = 5;
    EXPECT_EQ(Parse(TextOf(find))["params"]["condition"]["NeedData"].asInt(), 0);
    // A true result is not enough here, because the answer must also bring results.
    EXPECT_NE(Receive(find, R"({"result":true,"params":{}})"), 0);
    CReqDoFindExternalSensor readings;
    // found promises two readings, so an answer in which info is absent or is not an array is
    // refused.
    for (const char* wrong : {R"({"found":2})", R"({"found":2,"info":5})"})
        EXPECT_NE(Receive(readings, R"({"result":true,"params":)" + std::string(wrong) + "}"), 0) << wrong;
    // Fewer readings than found says are accepted, since two of three pass. With found 0 the info
    // may be absent, and the readings of the answer before are cleared.
    EXPECT_EQ(Receive(readings, R"({"result":true,"params":{"found":3,"info":[{},{}]}})"), 0);
    EXPECT_EQ(Receive(readings, R"({"result":true,"params":{"found":0}})"), 0);
    EXPECT_EQ(readings.out.nFound, 0);
    EXPECT_TRUE(readings.out.readings.empty());
}

TEST(AnalysisServices, SchemesTellTheirMode)
{
    CReqGetSchemeInfo get;
    EXPECT_EQ(Receive(get, R"({"result":true,"params":{"Infos":[{},{"masterSlaveMode":0},{"masterSlaveMode":1}]}})"),
              0);
    // Mode 0 means nothing was told. A told 0 becomes 2 and a told 1 becomes 3, so a caller can
    // tell a silent device from one that answers 0.
    EXPECT_EQ(get.out.stuSchemes[0].nMasterSlaveMode, 0);
    EXPECT_EQ(get.out.stuSchemes[1].nMasterSlaveMode, 2);
    EXPECT_EQ(get.out.stuSchemes[2].nMasterSlaveMode, 3);
}

TEST(AnalysisServices, SearchObjectsByCondition)
{
    CReqObjectStructlizeAttachStartDBFind find;
    StructlizeVehicleCondition& vehicle = find.in.stuVehicle;
    // Each condition goes out as an operator with its values. Category 4 becomes "==" with its
    // name, and the colour 255, 0, 16 becomes #ff0010, without the fourth number. The drop range
    // {1, 2, 3} is sent as "<>" with 2 and 3; the leading 1 is not part of the text.
    vehicle.emPlateCategory = 4;
    vehicle.stuPlateColor = {255, 0, 16, 0};
    vehicle.stuDrop = {1, 2, 3};
    find.in.stuPerson.emEmotion = 2;
    Value condition = Parse(TextOf(find))["params"]["condition"];
    // Comparing the compact text catches surplus keys as well as wrong values.
    EXPECT_EQ(condition.toCompactString(),  // and nothing that was not asked for
              Parse(R"({"Summary":{"person":{"Emotion":["==","Smile"]},"vehicle":{"PlateCategory":["==","Police"],
                        "PlateColor":["==","#ff0010"],"Drop":["<>",2,3]}}})")
                  .toCompactString());

    vehicle.emPlateCategory = 30;  // known in answers only
    // With the shield asked for and just the upper end set, the lower end is sent as 0.
    vehicle.byFindShield = 1;
    vehicle.nSunShieldTo = 4;
    condition = Parse(TextOf(find))["params"]["condition"]["Summary"]["vehicle"];
    EXPECT_TRUE(Holds(condition, Parse(R"({"SunShield":["<>",0,4]})")));
    EXPECT_EQ(Receive(find, R"({"result":true,"params":{"token":5,"totalCount":6}})"), 0);
    EXPECT_EQ(find.out.nToken, 5u);

    // The alpha starts at 9 because the text has no such part, and reading must leave it alone.
    // Hex 10 gives a blue of 16. The text with four digits is refused, and the colour read before
    // it stays as it was.
    Color color{0, 0, 0, 9};
    EXPECT_TRUE(ParseColorText("#ff0010", &color));
    EXPECT_FALSE(ParseColorText("#0102", &color));
    EXPECT_TRUE(color.nRed == 255 && color.nGreen == 0 && color.nBlue == 16 && color.nAlpha == 9);
}

template <class R>
static void Subscribe(R& request, const char* params, const std::string& method, const std::string& notice)
{
    // Session and id go in first, because proc in the params depends on them.
    request.SetRequestInfo(RequestInfo{.session = 6, .id = 3});
    EXPECT_EQ(Parse(TextOf(request))["params"], Parse(std::string("[") + params + "]")[0]) << method;
    EXPECT_EQ(Receive(request, R"({"result":true,"params":{"SID":7}})"), 0) << method;
    // The SID matches but the method does not, so the notice must be refused before the right one
    // is taken.
    EXPECT_NE(Receive(request, R"({"method":"client.other","params":{"SID":7}})"), 0) << method;
    EXPECT_EQ(Receive(request, R"({"method":")" + method + R"(","params":)" + notice + "}"), 0) << method;
}

TEST(AnalysisServices, TakeNotices)
{
    CAttachImportResult import;
    Subscribe(import, R"({"TaskID":[]})", "client.notifyAlgoPackResult",
              R"({"Infos":[{"FailedCode":65535},{"FailedCode":7},{"FailedCode":12},{},{"FailedCode":"7"}]})");
    // A told 65535 becomes 11 and a 7 stays 7. The 12, the absent code and the 7 written as text
    // all end as -1.
    const int codes[] = {11, 7, -1, -1, -1};
    for (int i = 0; i < 5; ++i) EXPECT_EQ(import.out.stuResults[i].nFailedCode, codes[i]) << i;

    CAttachIntelliTrackerDetail tracker;
    // The word stop is stored as the number 2, while stopType is already a number and is taken as
    // told.
    Subscribe(tracker, R"({"proc":3})", "client.notifyTrackerState", R"({"state":"stop","info":{"stopType":6}})");
    EXPECT_EQ(tracker.out.emState, 2);
    EXPECT_EQ(tracker.out.nStopType, 6);

    CReqAttachCustomSnapPic snap;
    const char* const method = "client.notifyCustomSnapData";
    // One pig with three temperatures. The same request is subscribed twice more below, so what
    // this notice leaves behind is put to the test.
    Subscribe(snap, R"({"Channel":0,"proc":3})", method,
              R"({"DataInfo":{"PicType":"PigTemper","Detail":{"PigInfo":[{"ID":4,"Temper":[1,2,3]}]}}})");
    EXPECT_EQ(snap.out.stuDetail.nPigNum, 1u);
    EXPECT_EQ(snap.out.stuDetail.stuPigs[0].fTemper[2], 3);
    Subscribe(snap, R"({"Channel":0,"proc":3})", method,
              R"({"DataInfo":{"PicType":"PigTemper","Detail":{"PigInfo":[{"Temper":[1,2]}]}}})");
    // This notice tells two temperatures. The third must be 0 and not the 3 left by the notice
    // before.
    EXPECT_EQ(snap.out.stuDetail.stuPigs[0].fTemper[2], 0);
    // A picture type without pigs must reset the count, or the earlier pig would still seem
    // present.
    Subscribe(snap, R"({"Channel":0,"proc":3})", method, R"({"DataInfo":{"PicType":"Other"}})");
    EXPECT_EQ(snap.out.stuDetail.nPigNum, 0u);
    // Without method and result the text is still accepted, and its SID 4 replaces 7.
    EXPECT_EQ(Receive(snap, R"({"params":{"SID":4}})"), 0);
    EXPECT_EQ(snap.GetSID(), 4u);
    CustomSnapData data{};
    const char* const text = R"({"method":"client.notifyCustomSnapData","params":{"DataInfo":{"Channel":2}}})";
    EXPECT_TRUE(ParseCustomSnapNotification(&data, text));
    // A null target and a text without a method both give false. The failed read leaves data
    // alone, so the channel is still 2 afterwards.
    EXPECT_FALSE(ParseCustomSnapNotification(nullptr, text) || ParseCustomSnapNotification(&data, "{}"));
    EXPECT_EQ(data.nChannel, 2);

    CReqObjectStructlizeAttachFindState find;
    find.SetRequestInfo(RequestInfo{.session = 6, .id = 3});
    // Here proc is the session, 6, unlike the 3 in the subscriptions above. Tokens that were not
    // set go out as null.
    EXPECT_EQ(SentParams(find), Parse(R"({"proc":6,"tokens":null})"));
    EXPECT_EQ(
        Receive(
            find,
            R"({"method":"client.notifyStructlizeFindState","params":{"state":[{"Token":1,"Progress":50},{"Token":2}]}})"),
        0);
    // A notice of another service returns 0 here, where the requests run through Subscribe refuse
    // it. It changes nothing, and neither does the refused notice without params: both states are
    // still there below.
    EXPECT_EQ(Receive(find, R"({"method":"client.other","params":{}})"), 0);
    EXPECT_NE(Receive(find, R"({"method":"client.notifyStructlizeFindState"})"), 0);
    ASSERT_EQ(find.out.size(), 2u);
    EXPECT_EQ(find.out[0].nProgress, 50);

    CReqAttachFeatureDBState features;
    Subscribe(features, "null", "client.notifyState",
              R"({"TaskStates":[{"RepositoryType":7,"State":"Finish","Code":2},{"RepositoryType":"2","Code":1}]})");
    // A repository type of 7 is not accepted, nor is 2 written as text, and both become -1. Finish
    // is stored as 3. A Code of 2 is read as 0, while a Code of 1 is kept.
    EXPECT_EQ(features.out.stuTasks[0].emRepositoryType, -1);
    EXPECT_EQ(features.out.stuTasks[0].emState, 3);
    EXPECT_EQ(features.out.stuTasks[0].nCode, 0);
    EXPECT_EQ(features.out.stuTasks[1].emRepositoryType, -1);
    EXPECT_EQ(features.out.stuTasks[1].nCode, 1);

    CAttachRecallInfo recall;
    Subscribe(recall, "null", "client.notifyRecallInfo",
              R"({"Info":{"Code":"0123456789012345678901234567890123456789","Message":"m"}})");
    EXPECT_EQ(recall.GetResultState(), 1);
    // Forty characters are told and the first 30 are kept, with the terminator in place.
    EXPECT_STREQ(recall.out.szCode, "012345678901234567890123456789");
}

TEST(AnalysisServices, PushToPhones)
{
    CReqGetMobilePusherNotifycationCfg get;
    get.in.emGetMode = 2;
    // An unset RegisterID and AppID are sent as empty text and not left out.
    EXPECT_EQ(Parse(TextOf(get))["params"], Parse(R"({"GetMode":"Single","RegisterID":"","AppID":""})"));
    const std::string subscribes =
        R"([{"Code":"FaceComparision","CustomFilter":{"RegisterGroup":[{"Index":1,"Group":["g"]}]},"Indexs":[4,5],)"
        R"("IndexsExt":["x","y"],"CallNoAnswered":{"Number":"1"}},)"
        R"({"Code":"FaceComparisionEx","CustomFilter":{"RegisterGroup":[{}]}}])";
    EXPECT_EQ(Receive(get, R"({"result":true,"params":{"name":"MobilePushNotificationCfg","table":{"b":3,"a":{)"
                           R"("ServerType":"Android","PushServerMain":{"Port":9},"Subscribes":)" +
                               subscribes + "}}}}"),
              0);
    EXPECT_EQ(get.out.emName, 2);
    // The table is an object and not an array. The entry a comes first although b is told before
    // it, and b still takes a place even though it is a bare number.
    ASSERT_EQ(get.out.configs.size(), 2u);
    const MobilePushConfig& phone = get.out.configs[0];
    EXPECT_EQ(phone.emServerType, 2);
    EXPECT_EQ(phone.nPushServerMainPort, 9);
    ASSERT_EQ(phone.subscribes.size(), 2u);
    EXPECT_STREQ(phone.subscribes[0].stuFaceFilter.groups.at(0).szGroups[0], "g");
    // The second subscription tells one empty group, and no group results from it. What was told
    // is not lost, though, for it is sent back unchanged further down.
    EXPECT_TRUE(phone.subscribes[1].stuFaceFilter.groups.empty());

    // Writing uses another type than reading, so the subscriptions are copied over and then
    // altered.
    const auto param = std::make_unique<MobilePushConfigParam>();
    param->subscribes = phone.subscribes;
    // Two indexes were told, and the raised count governs both lists. Indexs goes out with 40
    // entries, but IndexsExt stops at 32.
    param->subscribes[0].nIndexNum = 40;
    // Both user names are filled and bLongUser decides between them: short is sent while it is 0,
    // long once it is 1.
    std::strcpy(param->szUser, "short");
    std::strcpy(param->szLongUser, "long");
    Value sent;
    EXPECT_TRUE(PackMobilePushConfig(param.get(), sent));
    // The push times stay out until bAllEventPushTime is set, and then go out as seven entries.
    EXPECT_FALSE(sent.isMember("AllEventPushTime"));
    EXPECT_EQ(sent["Subscribes"][0]["Indexs"].size(), 40u);
    EXPECT_EQ(sent["Subscribes"][0]["IndexsExt"].size(), 32u);
    EXPECT_EQ(sent["Subscribes"][0]["CustomFilter"]["RegisterGroup"][0]["Index"].asInt(), 1);
    EXPECT_EQ(sent["Subscribes"][1], Parse(subscribes)[1]);
    EXPECT_EQ(sent["User"].asString(), "short");
    param->bAllEventPushTime = param->bLongUser = 1;
    // The groups have no fixed limit at this size: all 300 are written.
    param->subscribes[0].stuFaceFilter.groups.resize(300);
    EXPECT_TRUE(PackMobilePushConfig(param.get(), sent));
    EXPECT_EQ(sent["AllEventPushTime"].size(), 7u);
    EXPECT_EQ(sent["User"].asString(), "long");
    EXPECT_EQ(sent["Subscribes"][0]["CustomFilter"]["RegisterGroup"].size(), 300u);

    // A configuration with keys that this test never touches, to be read, changed in one place and
    // written again.
    const Value told = Parse(
        R"({"RegisterID":"r","PushGatewayType":"New","Since":5,"Subscribes":[{"Code":"a"}],"User":"u","PushServerAddr":"a",
                                   "PushServerPort":6,"AllEventPushTime":[["1 08:00:00-09:00:00"]]})");
    const auto read = std::make_unique<MobilePushConfig>();
    ASSERT_TRUE(ParseMobilePushConfig(told, read.get()));
    const auto changed = std::make_unique<MobilePushConfigParam>();
    // Assigns just the part that the read and the written type have in common, their
    // MobilePushPhone base.
    static_cast<MobilePushPhone&>(*changed) = *read;
    changed->subscribes.clear();
    // The inner assignment empties sent before it is passed on. Keys from the packs above would
    // otherwise spoil the comparison.
    EXPECT_TRUE(PackMobilePushConfig(changed.get(), sent = Value()));
    // The expected text is the told one with an empty subscription list. Everything else, Since
    // included, has to survive reading and writing.
    Value without = told;
    without["Subscribes"] = Value();
    without["Subscribes"] = Value(arrayValue);
    EXPECT_EQ(sent, without);

    MobilePushCaps caps{};
    EXPECT_TRUE(ParseMobilePushCaps(Parse(R"({"newChannelSubEvent":2,"enablePush":true})"), &caps));
    // The number is a set of bits: 2 is binary 10, so entry 0 is off and entry 1 is on.
    EXPECT_TRUE(caps.bEnablePush && !caps.bNewChannelSubEvent[0] && caps.bNewChannelSubEvent[1]);

    CReqGetMobilePusherEventList events;
    // Info is a list of channels, each a list of events. The first channel has two events, the
    // second 1100 empty ones, which are all kept.
    EXPECT_EQ(Receive(events, R"({"result":true,"params":{"Info":[[{"Code":"FaceComparision","CustomCaps":{}},)"
                              R"({"Code":"FaceComparision"}],)" +
                                  Repeated("{}", 1100) + "]}}"),
              0);
    ASSERT_EQ(events.out.channels.size(), 2u);
    // An empty CustomCaps means that pushing by group is not supported. Without CustomCaps the
    // device has said nothing about it, and the two cases must stay apart.
    EXPECT_EQ(events.out.channels[0].events.at(0).emPushByGroup, PushByGroup::NotSupported);
    EXPECT_EQ(events.out.channels[0].events.at(1).emPushByGroup, PushByGroup::NotTold);
    EXPECT_EQ(events.out.channels[1].events.size(), 1100u);
}

TEST(AnalysisServices, ScenesAndFeatures)
{
    SceneCapsResult scenes{};
    EXPECT_TRUE(
        ParseSceneCaps(Parse(R"({"info":[{"channel":1,"Scenes":[{"Type":"Normal"},{"Type":"Indoor","ObjectDetect":)"
                             R"({"HumanTrait":{"FeatureExtract":false}}}]}]})"),
                       &scenes));
    // Points into scenes, so it holds just as long as the channel list is not changed.
    const SceneCaps* const scene = scenes.channels.at(0).stuScenes;
    EXPECT_EQ(scene[0].emType, 7);
    // Support follows from an object being there. Normal has no ObjectDetect and so no support,
    // while HumanTrait counts as supported although the feature inside it is false.
    EXPECT_FALSE(scene[0].stuObjectDetect.bSupported);
    EXPECT_EQ(scene[1].emType, 0);
    EXPECT_TRUE(scene[1].stuObjectDetect.stuHumanTrait.bSupported);
    EXPECT_FALSE(scene[1].stuObjectDetect.stuVehicle.bSupported);

    const auto retrieval = std::make_unique<FeatureRetrievalRequest>();
    retrieval->nMessageNum = 1;
    // Two feature entries are counted but one has text. The null pointer of the other must leave
    // its FeatureData key out.
    retrieval->stuMessages[0].nFeatureDataNum = 2;
    retrieval->stuMessages[0].stuFeatureData[0].pszFeatureData = "f";
    Value params;
    EXPECT_TRUE(PackFeatureRetrieval(retrieval.get(), params));
    // Refers into params and is read before params is packed again below, which replaces
    // FeaturelList.
    const Value& data = params["FeaturelList"]["RetrievalMessages"][0]["FeatureDataInfo"];
    EXPECT_EQ(data[0]["FeatureData"].asString(), "f");
    EXPECT_FALSE(data[1].isMember("FeatureData"));
    const auto records = std::make_unique<FeatureRecordList>();
    records->nNum = 1;
    // 5000000000 is above 4294967295, the 32-bit limit, so the time must be written with 64 bits.
    records->stuList[0].nCapTime = 5000000000;
    EXPECT_TRUE(PackFeatureRecordList(records.get(), params));
    EXPECT_EQ(params["FeaturelList"][0]["CapTime"].asUInt64(), 5000000000u);

    const auto results = std::make_unique<FeatureRetrievalResults>();
    ParseFeatureRetrievalResults(Parse(R"({"results":[{"RetrievalSingleResults":[{"Similarity":9}]}]})"),
                                 results.get());
    EXPECT_EQ(results->nResultNum, 1);
    EXPECT_EQ(results->stuResults[0].stuSingleResults[0].nSimilarity, 9);
    // An answer without results sets the count back to 0, even though the record still holds the
    // one from before.
    ParseFeatureRetrievalResults(Parse("{}"), results.get());
    EXPECT_EQ(results->nResultNum, 0);
}

TEST(AnalysisServices, HaveNamedReadersAndWriters)
{
    ExpectParses(ParseMobilePushConfig, R"({"User":"u","PushGatewayType":"AndroidGCM"})");
    ExpectPacks(PackPushNotificationEnable, R"({"PushNotificationEnable":true})");
    ExpectPacks(PackMobilePushRegisterId, R"({"RegisterID":"r","AppID":"a"})");
    ExpectPacks(PackSceneCapsChannels, R"({"channels":[1,2]})");
    ExpectPacksAmongOthers(PackFeatureTaskList,
                           R"({"FeaturelList":[{"Pfurl":"p","RepositoryInfo":[{"ShardID":"s"}]}]})");
    ExpectPacks(PackRepositoryShardList,
                R"({"FeaturelList":[{"RepositoryType":1,"RepositoryID":"r","ShardID":["s"]}]})");
    ExpectPacks(PackFeatureIdList, R"({"FeaturelList":[{"RepositoryID":"r","FeatureID":"f","ShardID":"s"}]})");
}

TEST(IntelliTracker, SendsTheOperationOfItsRecord)
{
    IntelliTrackerSceneParam scene{.nScene = 1};
    // The limit type can be given by name or by number. The 9 has no name and is sent as Top.
    IntelliTrackerSceneLimitParam left{.nScene = 1, .emLimitType = "Left"}, other{.nScene = 1, .emLimitType = 9};
    // The record begins with its own size. Its object ID of -5 is sent as -1.
    IntelliTrackerObjectParam object{sizeof object, -5, {1, 2, 3, 4}, 6, 5};
    // The rows follow the numbers of the operations, counted up from 0 in the loop, so a row may
    // not be moved or left out. The size is that of the params in bytes, and start and stop have
    // none.
    const struct
    {
        const char* method;
        void* params;
        uint32_t size;
        const char* sent;
    } cases[] = {
        {"markScene", &scene, 8, R"({"scene":1})"},
        {"gotoScene", &scene, 8, R"({"scene":1})"},
        {"markSceneLimit", &left, 12, R"({"scene":1,"type":"Left"})"},
        {"gotoSceneLimit", &other, 12, R"({"scene":1,"type":"Top"})"},
        {"markSceneMaxZoom", &scene, 8, R"({"scene":1})"},
        {"trackObject", &object, 32,
         R"({"object":{"BoundingBox":[1,2,3,4],"ObjectID":-1,"StaticTimeOut":5,"TrackTimeOut":6}})"},
        {"start", nullptr, 0, "null"},
        {"stop", nullptr, 0, "null"},
    };
    CReqIntelliTracker tracker;
    tracker.SetRequestInfo({.session = 6, .id = 3});
    // With no request set there is nothing to send, and the text is empty.
    EXPECT_EQ(TextOf(tracker), "");
    int32_t operation = 0;
    for (const auto& row : cases) {
        IntelliTrackerRequest request{sizeof request, 0, IntelliTrackerOperation(operation++), row.params, row.size, 0};
        IntelliTrackerRequest copy{};
        EXPECT_TRUE(CopyIntelliTrackerRequest(&request, &copy));
        // The tracker reads the copy through this pointer whenever its text is asked for, so the
        // copy must outlive that use.
        tracker.SetRequest(&copy);
        EXPECT_EQ(Parse(TextOf(tracker)),
                  Parse(std::string(R"({"id":3,"session":6,"object":0,"method":"devIntelliTracker.)") + row.method +
                        R"(","params":)" + row.sent + "}"));
        EXPECT_TRUE(FreeIntelliTrackerRequest(&copy));
        // Freeing took the params away, so operations that need them now give empty text. Those
        // without params still give theirs.
        EXPECT_EQ(TextOf(tracker).empty(), row.params != nullptr) << row.method;
        // Four bytes are too few for any of the params above, and the tracker sends nothing
        // instead of reading a short record.
        request.nParamsSize = 4;
        tracker.SetRequest(&request);
        EXPECT_EQ(TextOf(tracker).empty(), row.params != nullptr) << row.method;
        // The eight operations are numbered 0 to 7, so 8 is the first number without a meaning and
        // gives no text.
        request.emOperation = IntelliTrackerOperation(8);
        EXPECT_EQ(TextOf(tracker), "");
    }

    for (const auto& [text, result] :
         {std::pair{R"({"result":true})", true}, {"{}", true}, {R"({"result":false})", false}}) {
        // Here 1 means that the text was read, the reverse of the other requests, where 0 is
        // success. Whether the device agreed is told by GetResult, and an absent result counts as
        // agreement.
        EXPECT_EQ(Receive(tracker, text), 1) << text;
        EXPECT_EQ(tracker.GetResult(), result) << text;
    }
    EXPECT_EQ(Receive(tracker, "{"), 0);
    EXPECT_EQ(tracker.Deserialize(nullptr, 0), 0);

    // Room for three letters and the terminator, so Bottom is cut to Bot and still ends properly.
    char name[4];
    EXPECT_TRUE(GetTrackerLimitTypeName("Bottom", name, sizeof name));
    EXPECT_STREQ(name, "Bot");
    EXPECT_FALSE(GetTrackerLimitTypeName("Top", nullptr, 4));
}

TEST(IntelliTracker, CopiesWhatAVersionHas)
{
    ExpectCopies(CopyIntelliTrackerRequest);
    // The stated size of 8 covers the size field and the scene but not the limit type. Right
    // therefore lies outside the record and must not be copied.
    IntelliTrackerSceneLimitParam older{8, 5, "Right"};
    IntelliTrackerRequest from{sizeof from, 1, IntelliTrackerOperation::GotoSceneLimit, &older, 8, 2}, to{};
    EXPECT_TRUE(CopyIntelliTrackerRequest(&from, &to));
    const auto* const made = static_cast<IntelliTrackerSceneLimitParam*>(to.pParams);
    ASSERT_NE(made, nullptr);
    // The copy is brought up to the full 12 bytes. The scene 5 is carried over, and the limit type
    // that the older record lacks takes its default, Top.
    EXPECT_TRUE(to.nExtra2 == 2 && to.nParamsSize == 12 && made->nScene == 5 && made->emLimitType.Is("Top"));
    // A second free of the same request must succeed as well, so the first may not leave a
    // dangling pointer behind.
    EXPECT_TRUE(FreeIntelliTrackerRequest(&to) && FreeIntelliTrackerRequest(&to));

    // In the first row the request ends at 12 bytes, before its params pointer. In the second the
    // params size of 12 disagrees with the 8 that the record itself states. Both copies succeed
    // but come without params.
    for (const auto& [size, paramsSize] : {std::pair{12u, 8u}, {28u, 12u}}) {
        from.dwSize = size;
        from.nParamsSize = paramsSize;
        // The target starts with a stale pointer. It has to be replaced by null, or a later free
        // would act on a record that belongs to this test.
        to = {.pParams = &older};
        EXPECT_TRUE(CopyIntelliTrackerRequest(&from, &to));
        EXPECT_TRUE(to.nExtra1 == 1 && to.emOperation == from.emOperation && !to.pParams) << size;
    }
    EXPECT_FALSE(FreeIntelliTrackerRequest(nullptr));
}
