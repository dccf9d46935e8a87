#include "ktprotocolstack/access/AccessControl.h"

#include "ktprotocolstack/access/AccessControlManager.h"
#include "tests/Copies.h"
#include "tests/Echo.h"
#include "tests/ktprotocolstack/NamedCodecs.h"
#include "tests/ktprotocolstack/Requests.h"

using namespace kt;
using namespace kt::access;

TEST(AccessControl, ComesBack)
{
    Echo::ExpectAll<OpenDoorParam, DoorStatusInfo, CallLiftExParam, FingerprintCaptureParam, ASGStateInfo,
                    FaceEducationInfo, FaceHealthCodeInfo, FaceIDCardInfo, FaceBusStationInfo, FaceWorkerInfo,
                    FaceMatchExtension, FaceHSJCInfo, FaceVaccineInfo, FaceTravelInfo, FaceVisitorInfo,
                    OpenDoorFaceParam, ConsumeResultParam, IssueAuthorityParam, CaptureNewCardParam, CaptureCmdParam,
                    AppointmentInfoParam, InputResultParam, ArrearsTermInfo>();
    Echo::ExpectAll<AccessControlManagerCaps, SubControllerParam, SubControllerModifyParam, SubControllerAddInfo,
                    SubControllerAddrList, SubControllerFailedAddrs, SubControllerRemoveInfo, SubControllerStateList,
                    SubControllerInfoList, SubControllerLogParam, SetRepeatEnterRouteParam, SetABLockRouteParam,
                    RouteIndexParam, ClearRepeatEnterParam, QRCodeDecodeParam, HandFootCheckInfo>();
}

TEST(AccessControl, SendsAndReads)
{
    ExpectRequests({
        {Try<CReqAccessControlInstance>, "accessControl.factory.instance", R"({"Channel":3})"},
        {Try<CReqAccessControlDestroy>, "accessControl.destroy"},
        {Try<CReqAccessControlOpenDoor>, "accessControl.openDoor",
         R"({"DoorIndex":1,"UserID":"u","Type":"Card","Direction":2,"RemoteCheckCode":-2,"ShortNumber":"9"})"},
        {Try<CReqAccessControlOpenDoor>, "accessControl.openDoor",
         R"({"DoorIndex":0,"UserID":"","Type":"","ShortNumber":""})"},
        {Try<CReqAccessControlCloseDoor>, "accessControl.closeDoor"},
        {Try<CReqAccessControlGetDoorStatus>, "accessControl.getDoorStatus", "null",
         R"({"Info":{"status":"openalways"}})", R"({"Info":{"status":"OpenAlways"}})"},
        {Try<CReqAccessControlResetPassword>, "accessControl.resetPassword",
         R"({"user":"u","newPassword":"p","type":"Alarm"})"},
        {Try<CReqAccessControlCallLift>, "accessControl.callLift", R"({"SrcFloor":"1","DestFloor":"2"})"},
        {Try<CReqAccessControlCallLiftEx>, "accessControl.callLiftEx",
         R"({"SrcFloor":"1","DestFloor":"2","CallLiftCmd":0,"UserID":"u","CallLiftNo":[4,5],"LiftCaller":6})"},
        {Try<CReqCaptureFingerPrint>, "accessControl.captureFingerprint", R"({"info":{"ReaderID":"r","UserID":"u"}})"},
        {Try<CReqAccessControlSetDoorWorkMode>, "accessControl.setDoorWorkMode", R"({"mode":"ShutLock"})"},
        {Try<CReqAccessControlSetDoorWorkMode>, "accessControl.setDoorWorkMode"},
        {Try<CReqGetASGState>, "accessControl.getASGState", "null",
         R"({"InfraredStateMask":[1,2,3,4,5,6,7,8],"DoorWingState":4,"CanState":"1","BatteryState":2})",
         R"({"InfraredStateMask":[1,2,3,4,5,6],"DoorWingState":0,"CanState":null,"BatteryState":2})"},
        {Try<CReqAccessControlConsumeResult>, "accessControl.consumeResult",
         R"({"UserID":"u","RemainAmount":4294967295,"ConsumeFlag":true,"ErrorCode":-1,"ConsumptionAmount":2,)"
         R"("ExcessConsumption":false,"RemainingTimes":3,"TransactionSerialNumber":"t"})"},
        {Try<CReqAccessControlIssueAuthority>, "accessControl.authorityIssued", R"({"RoomNo":"1","CitizenID":"2"})"},
        {Try<CReqAccessControlCaptureNewCard>, "accessControl.captureNewCard", R"({"allowTime":5})"},
        {Try<CReqAccessControlCaptureCmd>, "accessControl.captureCmd", R"({"UserID":"u","type":1})"},
        {Try<CReqAccessControlReturnAppointmentInfo>, "accessControl.returnAppointmentInfo",
         R"({"Result":2,"CitizenID":"c","Name":"n","IntervieweeName":"i","UniqueID":7})"},
        {Try<CReqAccessControlInputResult>, "accessControl.inputResult",
         R"({"Result":0,"CitizenID":"c","DataType":1,"SpecShowColor":0})"},
    });
    CReqAccessControlResetPassword reset;
    reset.in.passwordType = 3;
    EXPECT_EQ(TextOf(reset), "");
    CReqAccessControlCallLiftEx lift;
    lift.in.callLiftNoCount = -1;
    EXPECT_EQ(Parse(TextOf(lift))["params"]["CallLiftNo"].size(), 16u);
    CReqAccessControlInstance instance;
    EXPECT_EQ(Receive(instance, R"({"result":17})"), 0);
    EXPECT_EQ(instance.GetObject(), 17u);
    EXPECT_NE(Receive(instance, R"({"result":0})"), 0);
}

TEST(AccessControl, OpensForAFace)
{
    CReqOpenDoorFace open;
    FaceIDCardInfo card{};
    FaceHealthCodeInfo health{};
    FaceVaccineInfo vaccine{};
    FaceMatchExtension extension{};
    uint8_t picture[] = {1, 2, 3};
    open.in.idCardInfo = &card;
    open.in.healthCode = &health;
    open.in.vaccineInfo = &vaccine;
    open.in.images = {0, 3, nullptr, picture};
    health.epidemicAreaCount = 12;
    vaccine.intensifyFlag = 3;
    Value params = Parse(TextOf(open))["params"], match = params["MatchInfo"];
    EXPECT_EQ(params["ImageInfo"], Parse(R"({"LibImage":null,"SnapImage":"AQID"})"));
    EXPECT_TRUE(match.isMember("IDCardInfo") && match["IDCardInfo"].isNull());
    EXPECT_EQ(match["HealthCode"]["EpidemicAreaExperience"].size(), 10u);
    EXPECT_EQ(match["HealthCode"]["QueryTime"].asString(), "0000-00-00-00-00-00");
    EXPECT_FALSE(match["VaccineInfo"].isMember("VaccineIntensifyFlag"));
    EXPECT_FALSE(match.isMember("CustomEducationInfo"));

    card = {1, "", 3, 8};
    open.in.useExtension = 1;
    EXPECT_EQ(TextOf(open), "");
    open.in.extension = &extension;
    strcpy(extension.userName, "long");
    for (const int flags : {2, 3}) {
        open.protocolFlags = flags;
        match = Parse(TextOf(open))["params"]["MatchInfo"];
        EXPECT_EQ(match["IDCardInfo"]["Type"].asInt(), 0);
        EXPECT_EQ(match["IDCardInfo"]["Sex"].asInt(), 9);
        EXPECT_EQ(match["IDCardInfo"].isMember("ArgFS"), flags == 3);
        EXPECT_EQ(match["UserName"].asString(), "long");
        EXPECT_EQ(match["CustomEducationInfo"], Parse(R"({"VoiceTTSMessage":""})"));
    }
    open.in.userType = -1;
    EXPECT_EQ(TextOf(open), "");
}

TEST(AccessControlManager, SendsAndReads)
{
    ExpectRequests({
        {Try<CReqAccessControlCaps>, "accessControlManager.getCaps", "null", R"({"caps":{"SupportCallLiftEx":true}})"},
        {Try<ReqAccessCTLManagerAddDeivce>, "accessControlManager.addDevice", R"({"devAddrs":5,"name":"n"})",
         R"({"FaiedCode":3})"},
        {Try<ReqAccessCTLManagerModifyDeivce>, "accessControlManager.modifyDevice", R"({"devAddr":5,"name":"n"})"},
        {Try<ReqAccessCTLManagerRemoveDeivce>, "accessControlManager.removeDevice", R"({"devAddrs":[5,6]})",
         R"({"devInfo":[{"DevAddr":5,"FaiedCode":1}]})"},
        {Try<ReqAccessCTLManagerGetInfo>, "accessControlManager.getSubControllerInfo", R"({"devAddrs":[5]})",
         R"({"devInfo":[{"DevAddr":5,"Name":"n","AccessProperty":"unidirect","DeviceType":"t","VerSion":"1",)"
         R"("DoorToReadID":[{"Door":1,"ReaderID":["a","b"]}]}]})"},
        {Try<ReqAccessCTLManagerGetState>, "accessControlManager.getSubControllerStates", "null",
         R"({"devStates":[{"DevAddr":5,"State":1}]})"},
        {Try<ReqAccessCTLManagerSyncOfflineLog>, "accessControlManager.syncOfflineLog", R"({"devAddrs":5})"},
        {Try<ReqAccessCTLManagerSyncTime>, "accessControlManager.syncSubControllerTime", R"({"devAddrs":[5]})",
         R"({"errorDevAddrs":[5]})"},
        {Try<ReqAccessCTLManagerSetRepeatEnterRoute>, "accessControlManager.setRepeatEnterRoute",
         R"({"index":1,"routeInfo":{"TimeSections":2,"Flag":1,"Name":"n",)"
         R"("PointInfo":[{"ReaderID":["a"]},null,{"ReaderID":["b"]}]}})"},
        {Try<ReqAccessCTLManagerGetRepeatEnterRoute>, "accessControlManager.getRepeatEnterRoute", R"({"index":1})",
         R"({"routeInfo":{"TimeSections":2,"Flag":true,"Name":"n","PointInfo":[{"ReaderID":["a"]}]}})"},
        {Try<ReqAccessCTLManagerSetABLockRoute>, "accessControlManager.setABLockRoute",
         R"({"index":1,"routeInfo":{"TimeSections":2,"Flag":0,"Name":"n","PointInfo":[{"Doors":[1,2]}]}})"},
        {Try<ReqAccessCTLManagerGetABLockRoute>, "accessControlManager.getABLockRoute", R"({"index":1})",
         R"({"routeInfo":{"PointInfo":[{"Doors":[1,2]}]}})"},
        {Try<CReqClearRepeatEnter>, "accessControlManager.clearRepeatEnter", R"({"CardNo":"5"})"},
        {Try<ReqAccessCTLManagerSetQRDecodeInfo>, "accessControlManager.setQRCodeDecodeInfo",
         R"({"cipher":"AES-256","key":"k"})"},
    });
    CReqAccessControlCaps caps;
    EXPECT_EQ(Receive(caps, R"({"result":true,"params":{}})"), QX_ERROR_ANSWER);
    ReqAccessCTLManagerGetLogState log;
    EXPECT_EQ(Sent(log), R"(accessControlManager.getLogStatus { "devAddrs" : 0 })");
    EXPECT_EQ(Receive(log, R"({"result":true})"), 0);
    EXPECT_TRUE(log.out.logState);
    ReqAccessCTLManagerRemoveDeivce remove;
    remove.in.count = -1;
    EXPECT_EQ(TextOf(remove), "");

    ReqAccessCTLManagerSetABLockRoute set;
    EXPECT_EQ(Parse(TextOf(set))["params"]["routeInfo"]["PointInfo"], Value(arrayValue));
    set.in.stuRoute.pointCount = 40;
    set.in.stuRoute.points[1].doorCount = 1;
    EXPECT_EQ(Parse(TextOf(set))["params"]["routeInfo"]["PointInfo"], Parse(R"([null,{"Doors":[0]}])"));

    // A route keeps all its doors.
    ReqAccessCTLManagerGetABLockRoute route;
    Value answer = Parse(R"({"result":true})");
    for (int i = 0; i < 200; ++i) answer["params"]["routeInfo"]["PointInfo"][0]["Doors"][i] = i;
    EXPECT_EQ(Receive(route, answer.toCompactString()), 0);
    EXPECT_EQ(route.out.stuRoute.points[0].doorCount, 128);
    set.in.stuRoute = route.out.stuRoute;
    set.in.stuRoute.points[0].doorCount = 0;
    EXPECT_EQ(Parse(TextOf(set))["params"]["routeInfo"]["PointInfo"], Parse(R"([{"Doors":[]}])"));
}

TEST(AccessControlManager, FillsTheCallersCapabilities)
{
    AccessControlManagerCaps caps;
    memset(&caps, 7, sizeof caps);
    const int32_t old = caps.channelCount;
    int size = 0;
    const char* const good =
        R"({"result":true,"params":{"caps":{"CustomPasswordEncryption":0,"SupportFastImport":2,)"
        R"("SupportFastCheck":1.0,"SupportESD":1,"OnlySingleDoorAuth":true,"AsynAuth":2,"SupportFingerPrint":5,)"
        R"("SupportLiftControlTypes":["Local485","x"]}}})";
    EXPECT_EQ(ParseAccessControlManagerCaps(good, &caps, 327, &size), 0);
    EXPECT_EQ(ParseAccessControlManagerCaps(R"({"result":false})", &caps, sizeof caps, &size), 0);
    EXPECT_EQ(ParseAccessControlManagerCaps("{", &caps, sizeof caps, &size), 0);
    EXPECT_EQ(ParseAccessControlManagerCaps(nullptr, &caps, sizeof caps, &size), 0);
    EXPECT_EQ(caps.fastImport, old);
    EXPECT_EQ(ParseAccessControlManagerCaps(good, &caps, sizeof caps, &size), 1);
    EXPECT_EQ(size, 328);
    EXPECT_EQ(caps.customPasswordEncryption, 1);
    EXPECT_EQ(caps.fingerPrintSupport, 0);
    EXPECT_EQ(caps.fastImport, -1);
    EXPECT_EQ(caps.fastCheck, 1);
    EXPECT_EQ(caps.asynAuth, 0);
    EXPECT_EQ(caps.esd + caps.onlySingleDoorAuth + caps.channelCount, 0);
    EXPECT_EQ(caps.liftControlTypeCount, 2);
    EXPECT_EQ(caps.liftControlTypes[0], 1);
    EXPECT_EQ(caps.liftControlTypes[1], 0);
}

TEST(AccessControl, HasCopiesReadersAndWriters)
{
    ExpectCopies(CopyOpenDoorParam, CopyDoorStatusInfo, CopyCloseDoorParam);
    ExpectCodecs(ParseArrearsTermInfo, PackArrearsTermInfo, R"({"Enable":true,"PreArrearsTerm":1,"ArrearsTerm":2})");
    ExpectCodecs(ParseHandFootCheckInfo, PackHandFootCheckInfo,
                 R"({"StartCheckMode":1,"Hand":{"HighValue":2,"LowValue":3},"LeftFoot":{"HighValue":4,"LowValue":5},)"
                 R"("RightFoot":{"HighValue":6,"LowValue":7}})");
    const HandFootCheckInfo check{UINT32_MAX};
    Value sent;
    PackHandFootCheckInfo(&check, sent);
    EXPECT_EQ(sent["StartCheckMode"].asInt64(), -1);

    CReqAccessControlReturnAppointmentInfo appointment;
    appointment.in.result = INT32_MIN;
    EXPECT_EQ(SentParams(appointment)["Result"].asInt64(), INT32_MAX);
}

// One request asks door after door.
TEST(AccessControl, TellsNothingOfTheDoorBefore)
{
    CReqAccessControlGetDoorStatus door;
    EXPECT_NE(Receive(door, R"({"error":{"code":1},"params":{"Info":{"status":"CloseAlways"}}})"), 0);
    QX_DoorStatusInfo copy{sizeof copy};
    CopyDoorStatusInfo(&door.out, &copy);
    EXPECT_EQ(copy.emState, DoorStatus("CloseAlways"));
    EXPECT_EQ(Receive(door, R"({"result":1})"), 0);
    EXPECT_EQ(door.out.emState, 0);

    CReqGetASGState gate;
    EXPECT_EQ(Receive(gate, R"({"result":true,"params":{"BatteryState":-1}})"), 0);
    EXPECT_EQ(gate.out.batteryState, 1);
    EXPECT_EQ(Receive(gate, R"({"result":true,"params":{}})"), 0);
    EXPECT_EQ(gate.out.batteryState, 0);
}
