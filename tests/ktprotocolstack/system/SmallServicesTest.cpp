#include "ktprotocolstack/system/Andora360.h"
#include "ktprotocolstack/system/CourseChannelManager.h"
#include "ktprotocolstack/system/CourseRecordManager.h"
#include "ktprotocolstack/system/DeviceOnlineState.h"
#include "ktprotocolstack/system/DiscoverySearch.h"
#include "ktprotocolstack/system/ScenicSpot.h"
#include "ktprotocolstack/system/Schedule.h"
#include "ktprotocolstack/system/SleepingControl.h"
#include "ktprotocolstack/system/StreamApp.h"
#include "ktprotocolstack/system/TokenManager.h"
#include "ktprotocolstack/system/UpgradeVerify.h"
#include "ktprotocolstack/system/WlanManager.h"
#include "tests/Copies.h"
#include "tests/Echo.h"
#include "tests/ktprotocolstack/NamedCodecs.h"
#include "tests/ktprotocolstack/Requests.h"

using namespace kt;
using namespace kt::system;

TEST(SmallServices, SendAndRead)
{
    Echo::ExpectAll<DeviceOnlineState, DeviceName, GroupName, GroupQuery>();
    const std::string ssid(32, 's');
    const std::string wlan =
        R"({"SSID":")" + ssid + R"(","BSSID":"b","Channel":3,"Encryption":"AUTO","KeyID":1,"Keys":["k","","",""]})";
    const char* logic = R"({"logic":[[1,2],[3,4]]})";
    const char* real = R"({"real":[5,6]})";
    ExpectRequests({
        {Try<CReqWlanManagerGetCaps>, "WlanManager.getCaps", "null",
         R"({"Wifi":["AP","Client","x"],"IgnoreNetCardToConn":true})",
         R"({"Wifi":["AP","Client",""],"IgnoreNetCardToConn":true})"},
        {Try<CSleepingControlGetCaps>, "SleepingControl.getCaps", R"({"channel":3})",
         R"({"caps":{"Support":true,"SleepingControlStrategy":2}})"},
        {Try<CSleepingControlGetCaps>, "SleepingControl.getCaps", R"({"channel":3})",
         R"({"caps":{"Support":1,"SleepingControlStrategy":true}})",
         R"({"caps":{"Support":false,"SleepingControlStrategy":0}})"},
        {Try<CReqMakeToken>, "TokenManager.makeToken", R"({"uuid":"u","keepLiveTime":60})", R"({"token":5})"},
        {Try<CReqVerifyUpgradeVerify>, "UpgradeVerify.verify", R"({"Data":"d"})"},
        {Try<CReqGetUpgradeVerifyCurrentData>, "UpgradeVerify.getCurrentData", "null",
         R"({"VerifyInfo":{"Data":"d","PublicKeyVersion":"1"}})"},
        {Try<ReqSetCourseRecordMode>, "CourseRecordManager.setMode", R"({"recordMode":"Normal","classroomId":3})"},
        {Try<ReqGetCourseRecordMode>, "CourseRecordManager.getMode", R"({"classroomId":3})",
         R"({"recordMode":"Course"})"},
        {Try<ReqGetRealPreviewChannel>, "CourseChannelManager.getRealChannel", logic, real},
        {Try<ReqGetDefultRealChannel>, "CourseChannelManager.getDefaultRealChannel", R"({"logic":null})", real},
        {Try<ReqSetAndora360MediaMode>, "Andora360.setMediaMode", R"({"mode":"Live"})"},
        {Try<CReqGetRtspUrlInstance>, "StreamApp.factory.instance"},
        {Try<CReqGetRtspUrl>, "StreamApp.getStreamURLList", R"({"channels":[3]})",
         R"({"channels":[{"channel":3,"URLList":["u","v"]}]})"},
        {Try<CReqGetRtspUrlDestroy>, "StreamApp.destroy"},
    });
    CReqSetWlanConfigInfo setWlan;  // a name may fill its field
    Read(Parse(wlan), setWlan.in);
    std::memcpy(setWlan.in.szSSID, ssid.data(), ssid.size());
    EXPECT_EQ(Parse(TextOf(setWlan))["params"], Parse(wlan));
    ReqSetAndora360MediaMode mode;
    mode.in.emMode = 3;
    EXPECT_EQ(Sent(mode), "Andora360.setMediaMode null");
}

TEST(DeviceOnlineState, HasOnlyWhatIsTold)
{
    DeviceOnlineState state{};
    EXPECT_FALSE(ParseDeviceStateResult(Parse("{}"), &state));
    ExpectPacks(PackNameParams, R"({"name":"n"})");
    ExpectPacks(PackGroupParams, R"({"group":"g"})");
    ExpectParses(ParseGroupNameResult, R"({"groupname":"g"})");
    Read(Parse(R"({"Status":{"Power":{"PowerType":2}}})"), state);
    EXPECT_EQ(state.nPowerType, 2);
    EXPECT_EQ(state.nTamper, -1);
}

TEST(ScenicSpot, SendsAndReads)
{
    ExpectRequests({
        {Try<CReqScenicSpotGetCaps>, "ScenicSpot.getCaps", R"({"channel":3})",
         R"({"caps":{"Enable":true,"TotalNum":5,"RegionNum":6,"SyncToChannels":[1,2]}})"},
        {Try<CReqScenicSpotTurnToPoint>, "ScenicSpot.turnToPoint", R"({"channel":3,"Index":4})"},
    });
    CReqScenicSpotGetPointinfos get;
    get.in = {0, 3, 0, 10};
    EXPECT_EQ(Sent(get), R"(ScenicSpot.getPointInfos { "channel" : 3, "limit" : 10, "offset" : 0 })");
    for (int i = 0; i < 2; ++i) {
        EXPECT_EQ(Receive(get, R"({"result":true,"params":{"total":5,"PointInfos":[{"Index":4,"Postion":[1,2,3],
                                  "ShapType":2,"Polygon":[[1,2],[3],[5,6]]}]}})"),
                  0);
    }
    const ScenicPointInfo& point = get.out.stuPoints[0];
    EXPECT_EQ(get.out.nCount, 1);
    EXPECT_EQ(point.nPosition[1], 3);
    EXPECT_EQ(point.nPosition[2], 2);
    EXPECT_EQ(point.nShapeType, -1);
    EXPECT_EQ(point.nPolygonCount, 2u);
    EXPECT_EQ(point.stuPolygon[2].nY, 6);

    CReqScenicSpotSetPointinfo set;
    set.in.stuPoint = point;
    set.in.nSyncCount = 1;
    const Value sent = Parse(TextOf(set))["params"];
    EXPECT_EQ(sent["Position"], Parse("[1,3,2]"));
    EXPECT_EQ(sent["ShapType"], Value(2));
    EXPECT_EQ(sent["SyncToChannels"], Parse("[0]"));
    EXPECT_EQ(Receive(set, R"({"result":true,"params":{"SyncToChannels":[7]}})"), 0);
    EXPECT_EQ(set.out.nSyncToChannels[0], 7);
    EXPECT_EQ(Receive(set, R"({"result":true})"), 0);
    EXPECT_EQ(set.out.nCount, 0);
}

TEST(Schedule, SendsAndReads)
{
    Echo::ExpectAll<ScheduleList, ScheduleIdList, ScheduleRecordList, ScheduleTypeQuery>();
    ExpectCodecs(ParseScheduleIdList, PackScheduleIdList, R"({"ID":[1,2]})");
    ScheduleIdList ids{};
    EXPECT_TRUE(ParseScheduleIdList(Parse(R"({"ID":[-1]})"), &ids));
    EXPECT_EQ(ids.nIDs[0], 0);
    ids = {};
    Value none;
    EXPECT_FALSE(PackScheduleIdList(&ids, none));
    ExpectPacks(PackScheduleType, R"({"Type":"ALL"})");
    ExpectPacksAmongOthers(PackScheduleList, R"({"ScheduleList":[{"Name":"n","Type":"Week"}]})");
    ExpectParses(ParseSchedule, R"({"ID":5,"Name":"n","Type":"Day"})");
    ExpectParses(ParseScheduleList, R"({"ScheduleList":[{"ID":5}]})");
    const auto changes = std::make_unique<ScheduleUpdateList>();
    changes->nCount = 2;
    Value both;
    EXPECT_TRUE(PackScheduleIdsAndList(changes.get(), both));
    EXPECT_EQ(both["ID"].size(), 2u);
    EXPECT_EQ(both["ScheduleList"].size(), 2u);
    const auto item = std::make_unique<ScheduleItem>();
    item->stuDays[6][5] = {1, 8, 0, 0, 17, 30, 0};
    Value sent;
    EXPECT_TRUE(PackSchedule(sent, item.get()));
    EXPECT_EQ(sent["Days"][6u][5u].asString(), "1 08:00:00-17:30:00");
    EXPECT_EQ(sent["Days"][0u][0u].asString(), "0 00:00:00-00:00:00");
}

TEST(DiscoverySearch, BuildsPackets)
{
    std::vector<char> packet;
    DiscoverySearchBuilder::BuildSearchPacket(packet, 0x1FF);
    const std::string text = DiscoverySearchBuilder::BuildSearchText();
    EXPECT_EQ(Parse(text), Parse(R"({"method":"KTDiscover.search","params":{"mac":"","uni":1}})"));
    ASSERT_EQ(packet.size(), 32 + text.size());
    EXPECT_EQ(std::string(packet.data(), 8), std::string("\x20\0\0\0KTIP", 8));
    EXPECT_EQ(uint8_t(packet[16]), text.size());
    EXPECT_EQ(packet[24], packet[16]);
    EXPECT_EQ(uint8_t(packet[28]), 0xFF);
    EXPECT_EQ(std::string(packet.data() + 32, text.size()), text);
    DiscoverySearchBuilder::FrameSearchPacket(std::string(2000, 'x'), packet, 0);
    EXPECT_EQ(packet.size(), 2032u);
    DiscoverySearchBuilder::BuildLegacySearchPacket(packet);
    EXPECT_EQ(packet.size(), 32u);
    EXPECT_EQ(uint8_t(packet[0]), 0xA3);
}

TEST(Course, ReadsARefusalAndCopies)
{
    ReqGetRealPreviewChannel request;
    EXPECT_NE(Receive(request, R"({"result":false,"params":{"real":[5]}})"), 0);
    EXPECT_EQ(request.out.nChannels[0], 5);
    void (*const copyQuery)(const CourseRecordModeQuery*, CourseRecordModeQuery*) = CopyCourseRecordModeValue;
    void (*const copyMode)(const CourseRecordMode*, CourseRecordMode*) = CopyCourseRecordModeValue;
    ExpectCopies(CopyCourseLogicChannelList, CopyCourseRealChannelList, CopyCourseRecordModeSetting, copyQuery,
                 copyMode);
}

TEST(StreamApp, ForgetsTheAddressesOfAnotherDevice)
{
    CReqGetRtspUrl request;
    EXPECT_EQ(Receive(request, R"({"result":1,"params":{"channels":[{"URLList":["u"]}]}})"), 0);
    EXPECT_EQ(request.out.nCount, 1);
    EXPECT_EQ(Receive(request, R"({"result":true})"), 0);
    EXPECT_EQ(request.out.nCount, 0);
    CReqGetRtspUrlInstance instance;
    EXPECT_EQ(Receive(instance, R"({"result":0,"error":{"code":285409281}})"), QX_ERROR_PARAMETER);
}
