#include "ktprotocolstack/devices/RadarAdaptor.h"

#include "ktprotocolstack/devices/DevVideoDetect.h"
#include "ktprotocolstack/devices/WaterRadar.h"
#include "tests/Echo.h"
#include "tests/ktprotocolstack/NamedCodecs.h"
#include "tests/ktprotocolstack/Requests.h"

using namespace kt;
using namespace kt::devices;

static_assert(std::is_same_v<SmartMotionType, kt::RadarObjectType>);  // whichever header comes first

TEST(RadarAdaptor, SendsAndReads)
{
    Echo::ExpectAll<RadarCapsEx, RadarLinkSDStateList, RadarLinkSDAddList, RadarLinkSDDelList, RadarTrackInfoList,
                    RadarAlarmPointInfo, MiniRadarPointInfo, RadarRFIDCardInfo, RadarAISInfo>();
    ExpectRequests({
        {Try<CReqRadarStartUpgrade>, "radarAdaptor.startUpgrade"},
        {Try<CReqRadarGetCaps>, "radarAdaptor.getCaps", R"({"Channel":3})",
         R"({"AreaSubType":3,"RadarType":5,"DetectionAngle":7})",
         R"({"AreaSubType":0,"RadarType":5,"DetectionAngle":7})"},
        {Try<CReqRadarGetCapsEx>, "radarAdaptor.getCapsEx", R"({"Channel":3,"RadarIP":"r"})",
         R"({"Capacity":{"Support":true,"List":[1,2]},"RadarProtoType":{"Support":true,"List":["a"]},"Angle":5})"},
        {Try<CReqRadarGetStatus>, "radarAdaptor.getStatus", R"({"Channel":3})", R"({"State":"Abnormal"})"},
        {Try<CReqRadarCalculateRealSize>, "radarAdaptor.calculateRealSize",
         R"({"Channel":3,"Distance":0.5,"PixelLine":[[1,2],[3,4]]})", R"({"realMap":[640,480]})"},
        {Try<CReqRadarSetCalibration>, "radarAdaptor.setRadarCalibration",
         R"({"AlarmPixelPoint":[1,2],"InstallHeigt":0.5})"},
        {Try<CReqRadarLinkSDState>, "radarAdaptor.getLinkSDState", R"({"channel":3,"SDLinkIP":["a","b"]})",
         R"({"Info":[{"SDLinkIP":"a"},{"State":0}]})", R"({"Info":[{"SDLinkIP":"a","State":null},{"State":0}]})"},
        {Try<CReqRadarAddLinkSD>, "radarAdaptor.addRadarLinkSD",
         R"({"Channel":3,"Devices":[{"SDLinkIP":"a","UserName":"u","PassWord":"p","Port":5}]})",
         R"({"Info":[{"ErrorCode":3},{"ErrorCode":4}]})", R"({"Info":[{"ErrorCode":3},{"ErrorCode":null}]})"},
        {Try<CReqRadarDelLinkSD>, "radarAdaptor.delRadarLinkSD", R"({"Channel":3,"Devices":[{"SDLinkIP":"a"}]})"},
        {Try<CReqRadarManualLocate>, "radarAdaptor.manualLocate", R"({"Channel":3,"LocatePoint":[-1,2]})"},
        {Try<CReqRadarAdaptorManualTrack>, "radarAdaptor.manualTrack",
         R"({"SDIP":"a","TrackID":1,"Time":2,"Action":3,"Coordinate":[4,5],"AlarmType":6,"Speed":7,"Azimuth":8})",
         R"({"SDIP":"a","EventID":5})"},
        {Try<CReqSetRadarTrackInfo>, "radarAdaptor.setTrackInfo", R"({"Info":[{"TrackID":1,"AISMatch":2}]})"},
        {Try<CReqRadarAdaptorGetRFIDMode>, "radarAdaptor.getRFIDMode", "null", R"({"Mode":2})"},
        {Try<CReqRadarAdaptorSetRFIDMode>, "radarAdaptor.setRFIDMode", R"({"Mode":2})"},
        {Try<CReqSetRadarSetDevicePower>, "radarAdaptor.setDevicePower", R"({"Type":2})"},
        {Try<CReqSetRadarAlgData>, "radarAdaptor.setAlgData", R"({"Action":2})"},
        {Try<CReqRadarRFIDCardInfoDetach>, "radarAdaptor.detachRFIDCardInfo", R"({"proc":1,"SID":2,"Channel":3})"},
        {Try<CReqRadarAISInfoDetach>, "radarAdaptor.detachAISInfo", R"({"proc":1,"SID":2})"},
        {Try<CReqGetWaterRadarCaps>, "WaterRadar.getCaps", "null", R"({"Support":true})"},
        {Try<CReqGetWaterRadarObjectInfo>, "WaterRadar.getObjectInfo", "null", R"({"WaterLevel":0.5})"},
    });
    ExpectPacks(PackRadarProc, R"({"proc":4294967295})");
    ExpectPacks(PackRadarSID, R"({"SID":5})");
    CReqRadarAISInfoDetach detach;
    EXPECT_EQ(Sent(detach), R"(radarAdaptor.detachAISInfo { "SID" : 0, "proc" : 0 })");
    CReqRadarGetCaps caps;
    CReqRadarGetCapsEx more;
    const char* answer = R"({"result":true,"params":{"DetectionRange":4,"Angle":5}})";
    EXPECT_EQ(Receive(caps, answer) | Receive(more, answer), 0);
    EXPECT_TRUE(!caps.out.bExtended && caps.out.nDetectionRange == 4 && caps.out.nAngle == 0);
    EXPECT_TRUE(more.out.bExtended && more.out.nDetectionRange == 4 && more.out.nAngle == 5);
    CReqRadarCalculateRealSize size;
    EXPECT_EQ(Receive(size, R"({"result":1})"), QX_ERROR_ANSWER);
    CReqRadarAdaptorMapBuilding build;
    build.in.nCount = 1;
    build.in.stuRadars[0] = {"r", 5};
    EXPECT_EQ(Sent(build), R"(radarAdaptor.mapBuilding { "Info" : [ { "Action" : 5 } ], "RadarIP" : [ "r" ] })");
    EXPECT_EQ(Receive(build, R"({"result":true,"params":{"Info":[{"RadarIP":"r"}]}})"), 0);
    EXPECT_EQ(build.out.stuStates[0].nState, -1);
}

TEST(RadarAdaptor, ReportsTargets)
{
    CReqRadarAlarmPointInfoAttach points;
    points.SetRequestInfo({0x10, 0x3, 0});
    points.in.value = 2;
    EXPECT_EQ(Sent(points), R"(radarAdaptor.attachAlarmPointInfo { "Channel" : 2, "proc" : 3 })");
    EXPECT_EQ(Receive(points, R"({"result":true})"), 0);
    const std::string notice = R"({"method":"client.notifyAlarmPointInfo","params":{"Channel":2,"RealUTC":2208988800)";
    EXPECT_EQ(Receive(points, notice + R"(,"info":[{"PointType":64,"ObjectType":16,"TrackerIP":16777343},{}]}})"), 0);
    EXPECT_STREQ(points.out.stuPoints[0].szTrackerIP, "127.0.0.1");
    EXPECT_EQ(Receive(points, notice + R"(,"info":[{"PointType":1,"ObjectType":10}]}})"), 0);
    EXPECT_EQ(points.out.nCount, 1);
    EXPECT_EQ(points.out.stuPoints[0].emPointType, 0);
    EXPECT_EQ(points.out.stuPoints[0].nPointTypeValue, 1);
    EXPECT_EQ(points.out.stuPoints[0].emObjectType, 0);
    EXPECT_STREQ(points.out.stuPoints[0].szTrackerIP, "");
    EXPECT_EQ(points.out.stuRealUTC.nYear, 2040);
    EXPECT_EQ(Receive(points, notice + R"(,"Rule":[{"Id":4}]}})"), QX_ERROR_ANSWER);
    EXPECT_EQ(points.out.stuRules[0].nId, 4);
    EXPECT_EQ(points.out.nCount, 0);

    CReqMiniRadarAlarmPointInfoAttach people;
    EXPECT_EQ(Sent(people), "radarAdaptor.attachMiniRadarPointInfo null");
    EXPECT_EQ(Receive(people, R"({"method":"client.notifyMiniRadarPointInfo","params":{"Info":[{"XPos":[1,2]}]}})"), 0);
    EXPECT_EQ(people.out.stuTargets[0].nXPosCount, 2);

    CReqRadarRFIDCardInfoAttach cards;
    cards.SetRequestInfo({0x10, 0x3, 0});
    EXPECT_EQ(Sent(cards), R"(radarAdaptor.attachRFIDCardInfo { "Channel" : 0, "proc" : 19 })");
    CReqRadarRFIDCardInfoNotify card;
    const std::string cardNotice = R"({"method":"client.notifyRFIDCardInfo","params":{)";
    EXPECT_EQ(Receive(card, cardNotice + R"("info":[{"CardID":"c","CardAction":3}]}})"), 0);
    EXPECT_STREQ(card.out.stuCards[0].szCardID, "c");
    EXPECT_EQ(card.out.stuCards[0].nCardAction, 0);
    EXPECT_EQ(Receive(card, cardNotice + R"("Channel":6}})"), QX_ERROR_ANSWER);
    EXPECT_EQ(card.out.nChannel, 6);
    EXPECT_EQ(card.out.nCount, 0);

    CReqRadarAISInfoAttach ships;
    EXPECT_EQ(Sent(ships), R"(radarAdaptor.attachAISInfo { "proc" : 0 })");
    CReqRadarAISInfoNotify ship;
    EXPECT_EQ(Receive(ship, R"({"method":"client.notifyAISInfo","params":{"Data":[7,8]}})"), 0);
    EXPECT_EQ(ship.out.nData[1], 8u);
    EXPECT_EQ(Receive(ship, R"({"method":"client.notifyOther","params":{}})"), QX_ERROR_ANSWER);
}
