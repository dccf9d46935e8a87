#include "Utils/TextFields.h"
#include "ktprotocolstack/servers/RemoteVideoInAnalyse.h"
#include "ktprotocolstack/servers/SnapManager.h"
#include "ktprotocolstack/servers/TagManager.h"
#include "ktprotocolstack/servers/TemperCustom.h"
#include "ktprotocolstack/servers/VideoJoinServer.h"
#include "ktprotocolstack/servers/VideoSnapshot.h"
#include "ktprotocolstack/servers/WorkSuitCompareServer.h"
#include "tests/Copies.h"
#include "tests/Echo.h"
#include "tests/ktprotocolstack/NamedCodecs.h"
#include "tests/ktprotocolstack/Requests.h"

using namespace kt;
using namespace kt::servers;

TEST(SmallServers, ComesBack)
{
    Echo::ExpectAll<
        VideoJoinStatusInfo, VideoJoinPointGroup, VideoJoinCalibrateInfo, TagFindParam, TagFindToken, TagDoFindParam,
        TagInfo, TagStartParam, SubTagSetParam, TagStateInfo, AdaptiveTempRaiseResult, EnvTempParam, BlackBodyRectParam,
        BlackBodyCaliParam, WorkSuitCompareGroupInfo, CreateWorkSuitCompareGroupParam, ModifyWorkSuitCompareGroupParam,
        SetWorkSuitCompareGroupToChannelParam, WorkSuitItem, MultiAppendWorkSuitResult, DeleteWorkSuitBySourceUIDParam,
        DeleteWorkSuitBySourceUIDResult, SnapConfirmUploadParam, SnapManagerCaps, SnapStoragePictureParam,
        SnapAckUploadInfo, SnapFromRecordParam, SnapFromRecordResult, SnapUploadFilter, SnapTaskInfo, SnapTaskIdResult,
        VideoSnapshotGetPicParam, RemoteVideoInAnalyseCaps>();
}

TEST(SmallServers, SendsAndReads)
{
    const char* const points = R"({"mode":"Manual","pointGroups":[{"pointSet":
        {"channelID":[3,4],"pointPair":[[[10,20],[30,40]]]}}]})";
    ExpectRequests({
        {Try<CReqVideoJoinServerInstance>, "VideoJoinServer.factory.instance"},
        {Try<CReqVideoJoinServerDestroy>, "VideoJoinServer.destroy"},
        {Try<CReqVideoJoinServerGetJoinStatus>, "VideoJoinServer.getJoinStatus", "null", R"({"JoinStatus":"Doing"})"},
        {Try<CReqVideoJoinServerGetCalibratePoints>, "VideoJoinServer.getCalibratePoints", "null", points},
        {Try<CReqVideoJoinServerCalibrate>, "VideoJoinServer.calibrate", points},
        {Try<CReqVideoJoinServerCalibrate>, "VideoJoinServer.calibrate", R"({"mode":"Auto"})"},
        {Try<CReqTagManagerStartFind>, "TagManager.startFind", R"({"condition":{"channel":1,"context":"c"}})",
         R"({"token":4,"totalCount":5})"},
        {Try<CReqTagManagerStartFind>, "TagManager.startFind",
         R"({"condition":{"channel":1,"startTime":"2023-06-01 12:30:00","endTime":"2023-06-02 12:30:00"}})"},
        {Try<CReqTagManagerStartFind>, "TagManager.startFind",
         R"({"condition":{"channel":1,"endTime":"2023-06-02 12:30:00"}})"},
        {Try<CReqTagManagerGetCaps>, "TagManager.getCaps", "null", R"({"maxCount":9})"},
        {Try<CReqTagManagerDoFind>, "TagManager.doFind", R"({"condition":{"token":4,"beginNumber":0,"count":5}})",
         "{}"},
        {Try<CReqTagManagerStopFind>, "TagManager.stopFind", R"({"token":4})"},
        {Try<CReqTagManagerStartTag>, "TagManager.startTag", R"({"channel":1,"context":"c"})"},
        {Try<CReqTagManagerStopTag>, "TagManager.stopTag", R"({"channel":1})"},
        {Try<CReqTagManagerGetTagState>, "TagManager.getTagState", "null", R"({"state":1})"},
        {Try<CReqTagManagerSetSubTag>, "TagManager.setSubTag", R"({"channel":1,"subTagName":"s"})"},
        {Try<CReqTemperCustomGetAdaptiveTempRaise>, "TemperCustom.getAdaptiveTempRaise", R"({"channel":1})",
         R"({"AdaptiveRaiseTemp":-3,"EnvTemp":20})"},
        {Try<CReqTemperCustomSetEnvTemp>, "TemperCustom.setEnvTemp", R"({"info":{"EnvironmentTemp":-10}})"},
        {Try<CReqTemperCustomClickDrawRectCustom>, "TemperCustom.oneClickBlackDrawRectCustom",
         R"({"Channel":1,"Mode":2})"},
        {Try<CReqTemperCustomClickCaliCustom>, "TemperCustom.oneClickBlackCaliCustom",
         R"({"Channel":1,"Mode":2,"EnvTemp":-3})"},
        {Try<CReqTemperCustomClickAbortCustom>, "TemperCustom.blackClickAbortCustom", R"({"Channel":1})"},
        {Try<CReqTemperCustomGetCaliProgressCustom>, "TemperCustom.getBlackCaliProgressCustom", R"({"Channel":1})",
         R"({"progress":50})"},
        {Try<CReqCreateWorkSuitCompareGroup>, "WorkSuitCompareServer.createGroup",
         R"({"Group":{"GroupName":"n","GroupType":"BlockListDB","GroupDetail":"d"}})", R"({"GroupID":"7"})"},
        {Try<CReqDeleteWorkSuitCompareGroup>, "WorkSuitCompareServer.deleteGroup", R"({"GroupID":"7"})"},
        {Try<CReqFindWorkSuitCompareGroup>, "WorkSuitCompareServer.findGroup", R"({"GroupID":""})", "{}"},
        {Try<CReqModifyWorkSuitCompareGroup>, "WorkSuitCompareServer.modifyGroup",
         R"({"Group":{"GroupID":"7","GroupName":"n","GroupDetail":"d","Similarity":80}})"},
        {Try<CReqSetWorkSuitCompareGroupToChannel>, "WorkSuitCompareServer.setGroup",
         R"({"Channel":1,"GroupList":[{"GroupID":"7"},{"GroupID":"8","Similary":80}]})"},
        {Try<CReqGetWorkSuitCompareGroupAppendToken>, "WorkSuitCompareServer.getAppendToken", "null", R"({"Token":3})"},
        {Try<CReqMultiAppendToWorkSuitCompareGroup>, "WorkSuitCompareServer.multiAppend",
         R"({"Info":{"Token":3,"State":true},"WorkSuit":[{"GroupID":"7","GroupName":"n","SourceFileName":"f",
            "SourceUID":"u","Image":{"FilePath":"p","Offset":1,"Length":2,"Width":3,"Height":4}}]})",
         R"({"ErrCode":[0,7,"x"]})", R"({"ErrCode":[0,null,null]})"},
        {Try<CReqDeleteWorkSuitBySourceUID>, "WorkSuitCompareServer.deleteBySourceUID",
         R"({"GroupID":"7","SourceUID":["a","b"]})", R"({"ErrCode":[2,3]})", R"({"ErrCode":[2,null]})"},
        {Try<CReqSnapManagerInstance>, "snapManager.factory.instance"},
        {Try<CReqSnapManagerDestroy>, "snapManager.destroy"},
        {Try<CReqSnapManagerConfirmUpload>, "snapManager.confirmUpload", R"({"result":true,"filePath":"p"})"},
        {Try<CReqSnapManagerGetCaps>, "snapManager.getCaps", "null",
         R"({"caps":{"SupportPicLocalURL":true,"TransferOffline":{"MaxOfflines":5},
            "SupportEncryptNotify":{"Enable":true,"AlgorithmList":["SM4-OFB"]}}})"},
        {Try<CReqGetCustomInfoCaps>, "snapManager.getCustomInfoCaps", "null", R"({"SupportXRaySubscribeRule":true})"},
        {Try<CReqSnapManagerStoragePicture>, "snapManager.storagePicture", R"({"channel":1,"storageWholePic":true})"},
        {Try<CReqSnapManagerAckUpload>, "snapManager.ackUpload",
         R"({"result":true,"PicID":[7,9],"ClientID":"c","ClientIP":"i","EventUUID":"u"})"},
        {Try<CReqSnapManagerSnapFromRecord>, "snapManager.snapfromRec",
         R"({"Channel":1,"Time":"2023-06-01 12:30:00","Type":2,"Size":3})",
         R"({"Time":"2023-06-01 12:30:01","ImageSize":4})"},
        {Try<CReqVideoSnapshotGetPic>, "VideoSnapshot.getPic",
         R"({"condition":{"Channel":1,"StreamType":"extra1","Time":"2023-06-01 12:30:00"}})"},
        {Try<CReqRemoteVideoInAnalyse>, "RemoteVideoInAnalyse.getCaps", R"({"channel":1})",
         R"({"caps":{"SupportedScene":["Traffic","?","TrafficMaintenance"]}})",
         R"({"caps":{"SupportedScene":["Traffic","","TrafficMaintenance"]}})"},
    });
    CReqVideoSnapshotGetPic snapshot;
    snapshot.in.emStreamType = 2;
    EXPECT_EQ(Parse(TextOf(snapshot))["params"]["condition"]["StreamType"].asString(), "main");
    CReqTagManagerStartTag tag;
    StoreText(std::string(200, 'x'), tag.in.szContextEx);
    tag.in.bUseContextEx = 1;
    EXPECT_EQ(Parse(TextOf(tag))["params"]["context"].asString().size(), 200u);
}

TEST(SmallServers, FillsTheCallersArrays)
{
    std::vector<TagInfo> tags(2);
    CReqTagManagerDoFind find;
    find.out.pstuTags = tags.data();
    const char* const found = R"({"result":true,"params":{"tags":[{"context":"a","subTag":[{"subTagName":"s"}]},
        {"context":"b"},{"context":"c"}]}})";
    find.out.nMaxTags = -1;
    EXPECT_EQ(Receive(find, found), 0);
    EXPECT_EQ(find.out.nRetTags, 0);
    find.out.nMaxTags = 2;
    EXPECT_EQ(Receive(find, found), 0);
    EXPECT_EQ(find.out.nRetTags, 2);
    EXPECT_STREQ(tags[0].stuSubTags[0].szSubTagName, "s");

    TagStateInfo state{.stuStartTime = {2020}};
    CReqTagManagerGetTagState states;
    states.out.pstuTags = &state;
    states.out.nMaxTags = 1;
    EXPECT_EQ(Receive(states, R"({"result":true,"params":{"info":[{"Context":")" + std::string(100, 'x') + R"("}]}})"),
              0);
    EXPECT_TRUE(states.out.nRetTags == 1 && state.stuStartTime.nYear == 0);
    EXPECT_EQ(strlen(state.szContext), 63u);
    EXPECT_EQ(strlen(state.szContextEx), 100u);
    EXPECT_EQ(Receive(states, R"({"result":true,"params":{"info":5}})"), 0);
    EXPECT_EQ(states.out.nRetTags, 0);

    const auto group = std::make_unique<WorkSuitCompareGroupInfo>();
    CReqFindWorkSuitCompareGroup groups;
    groups.out.pstuGroups = group.get();
    groups.out.nMaxGroups = 1;
    EXPECT_EQ(Receive(groups, R"({"result":true,"params":{"GroupList":[{"Channels":[1,2],"Similarity":[80]},{}]}})"),
              0);
    EXPECT_EQ(groups.out.nRetGroups, 1u);
    EXPECT_TRUE(group->nChannelNum == 2 && group->stuChannels[0].nSimilarity == 80 &&
                group->stuChannels[1].nChannel == 2);
    EXPECT_EQ(group->nCutoutPolicy, -1);
    EXPECT_EQ(Receive(groups, R"({"result":true,"params":{"GroupList":5}})"), QX_ERROR_ANSWER);
    groups.out = {.nMaxGroups = 2};
    EXPECT_EQ(Receive(groups, R"({"result":true,"params":{"GroupList":[{},{},{}]}})"), 0);
    EXPECT_EQ(groups.out.nRetGroups, 2u);
}

TEST(SmallServers, KeepNothingOfAnEarlierAnswer)
{
    const auto twice = [](IPDU& request, const std::string& first) {
        for (const std::string& params : {first, std::string("{}")})
            EXPECT_EQ(Receive(request, R"({"result":true,"params":)" + params + "}"), 0);
    };
    CReqTemperCustomGetCaliProgressCustom progress;
    twice(progress, R"({"progress":100})");
    EXPECT_EQ(progress.out.nProgress, 0u);
    CReqVideoJoinServerGetCalibratePoints points;
    twice(points, R"({"pointGroups":[{"pointSet":{"channelID":[3,4]}}]})");
    EXPECT_EQ(points.out.stuGroups[0].nChannelIDs[0], 0);
    CReqDeleteWorkSuitBySourceUID codes;
    twice(codes, R"({"ErrCode":[1]})");
    EXPECT_EQ(codes.out.nErrCodeNum, 0u);
    CReqRemoteVideoInAnalyse scenes;
    twice(scenes, R"({"caps":{"SupportedScene":["Traffic"]}})");
    EXPECT_EQ(scenes.out.nSceneNum, 0);
}

TEST(SmallServers, TakeGroupsFromAChannelAndDeleteOnlyWhatIsNamed)
{
    CReqSetWorkSuitCompareGroupToChannel set;
    EXPECT_EQ(SentParams(set), Parse(R"({"Channel":0,"GroupList":[]})"));
    ExpectRefused<CReqDeleteWorkSuitCompareGroup, CReqDeleteWorkSuitBySourceUID>();
}

TEST(SmallServers, HaveNamedCodecsAndCopies)
{
    ExpectPacks(PackSnapUploadFilter, R"({"filter":{"TargetType":"FTPServer","ClientIP":"i",
        "StartTime":"2023-06-01 12:30:00","EndTime":"2023-06-02 12:30:00"}})");
    ExpectPacks(PackSnapTaskList, R"({"Task":{"InfoList":[{"CameraID":"c","SnapParam":{"Width":1,"Height":2,"format":3},
        "RemoteStream":{"IP":"i","Port":4,"UserName":"u","Password":"p","Protocol":"r","Url":"l"}}]}})");
    ExpectParses(ParseSnapTaskId, R"({"taskId":5})");
    ExpectCopies(CopySnapConfirmUploadParam, CopyVideoJoinStatusInfo, CopyVideoJoinPointGroup,
                 CopyVideoJoinCalibrateInfo);
}
