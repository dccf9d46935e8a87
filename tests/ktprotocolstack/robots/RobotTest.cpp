/*
 * Checks how robot requests and records become JSON text and how answers and notifications are
 * read back, using literal text in place of a robot. Tests either fill a request's in member and
 * look at the text from TextOf or Sent, or pass text to Receive and look at its return value,
 * where 0 means accepted, and at the out member. Subscriptions run through Hears, which feeds
 * notifications through Notified. Several tests give one request object a series of messages on
 * purpose, because what out keeps or loses between them is part of what is checked.
 */
#include "ktprotocolstack/robots/Console.h"
#include "ktprotocolstack/robots/Robot.h"
#include "ktprotocolstack/robots/RobotChargingStation.h"
#include "ktprotocolstack/robots/RobotFactoryTester.h"
#include "ktprotocolstack/robots/RobotMapManager.h"
#include "ktprotocolstack/robots/RobotMediaFileManager.h"
#include "ktprotocolstack/robots/RobotSlam.h"
#include "tests/Echo.h"
#include "tests/ktprotocolstack/Edited.h"
#include "tests/ktprotocolstack/NamedCodecs.h"

using namespace kt;
using namespace kt::robots;

TEST(Robot, ListsKeepTheirMembers)
{
    Echo::ExpectAll<RobotTaskFailedList, RobotTaskIdParam, RobotTaskPathParam, RobotTaskResumeParam, RobotTaskStateList,
                    RobotTaskAckParam, RobotPathPlanNotice, RobotTargetInfo, RobotActionAckParam>();
    Echo::ExpectAll<RobotCapsInfo, RobotSystemInfo, RobotStateNotice, RobotStateInfo, RobotBlockInfo, RobotNetDevice,
                    RobotEnvInfo, RobotArmPoseInfo, RobotControlParam, RobotWorkModeParam, RobotUploadFileParam,
                    RobotLightControlParam, RobotConfirmInElevatorParam, RobotDownloadServerUrlParam,
                    RobotFileUrlParam>();
    Echo::ExpectAll<RobotWorkModeInfo, RobotShelfStateInfo, RobotRollerStateInfo, RobotTipperStateInfo,
                    RobotForkStateInfo, RobotLockersStateInfo, RobotDevStateInfo, RobotPalletInfo,
                    RobotPalletInfoResult, RobotLocationInfo, RobotQRCalibParam, RobotCalibQRInfo>();
    Echo::ExpectAll<RobotMapParam, RobotMapVersion, RobotIssuedMap, RobotCurrentMapInfo, RobotChargingInfo,
                    RobotChargingDockAck, RobotChargingStateInfo, RobotChargingModeInfo, RobotChargingPowerInfo,
                    RobotRawDataInfo, RobotLidarBarrierInfo, RobotPointCloudParam, RobotPointCloudResult,
                    RobotMediaFileCaps, RobotAddFileParam, RobotDeleteFileParam, RobotPreventFallingInfo,
                    RobotControlLightParam, RobotUsbListInfo, RobotKeyInfo>();
}

// One task as it is sent, and as robots report it.
static const char* const kTask = R"({"ID":"1","Name":"n","Source":"Local","Type":2,"Priority":3,"StartPoint":"a",
    "EndPoint":"b","WayPoints":[{"Type":1,"ExecTime":2,"DestPoint":"c","Position":[3,-4],"LinearVelocity":5,
    "DestAngle":6,"AngleVelocity":7,"ShelfAngle":8,"FreePlan":true,"BodyAngleType":9,"Attribute":10}],
    "Actions":[{"Arm":[{"Cmd":"movePtz","Async":1,"Param0":2,"Param1":3,"Param2":4,"Param3":5,"Param4":"p",
    "FailureHandle":2,"NeedACK":1,"ID":"x","Timeout":6}]}],
    "Timing":{"Enable":true,"StartDate":"2024-05-07","Time":"08:09:10","Week":[1,0,1,0,0,0,1],
    "EndDate":"2024-06-07","MonthDay":3},"Timeout":4,"NeedACK":1,"EndPosition":{"Position":[1,2],"Angle":90},
    "Area":"z"})";

TEST(Robot, TakesTasks)
{
    // The same kTask text is nested in each wrapper, so a member added to kTask is at once
    // expected from adding, updating, grouping and reading tasks. These strings must outlive the
    // table below, which takes only their c_str() pointers.
    const std::string task = kTask, one = R"({"TaskID":["1","2"]})",
                      failed = R"({"FailedList":[{"TaskID":"1","Error":"no"}]})", list = R"({"Task":[)" + task + "]}",
                      update = R"({"TaskID":"1","Task":)" + task + "}", info = R"({"Info":[)" + task + "]}",
                      group = R"({"TaskGroupInfo":{"GroupID":"g","GroupType":1,"Priority":2,"Timing":{"Enable":false,
                          "StartDate":"2024-01-01","Time":"00:00:00","Week":[0,0,0,0,0,0,0],"EndDate":"2024-01-02",
                          "MonthDay":0},"Timeout":5},"Task":[)" +
                              task + "]}",
                      toGroup = R"({"TaskGroupID":"g","TaskID":"1","Task":[)" + task + "]}";
    // A row gives the method, the params to send, the params of the answer and, where reading
    // changes them, the text expected afterwards. In the IdList row the entry true is no string
    // and becomes an empty one, so "3" keeps its place as third. In the getState row ErrorNumber
    // 25097 survives, 30000 is written back as null, and a state without the member gets 0.
    ExpectRequests({
        {Try<CReqRobot_AddTask>, "RobotTaskManager.addTask", list.c_str(), failed.c_str()},
        {Try<CReqRobot_UpdateTask>, "RobotTaskManager.updateTask", update.c_str()},
        {Try<CReqRobot_UpdateTaskPath>, "RobotTaskManager.updatePath",
         R"({"TaskID":"1","Type":"modify","WayPoints":[]})"},
        {Try<CReqRobot_ResumeTask>, "RobotTaskManager.resumeTask", R"([{"TaskID":"1"},{"TaskID":"2"}])",
         failed.c_str()},
        {Try<CReqRobot_GetCurTask>, "RobotTaskManager.getCurrTask", "null", R"({"IdList":["1",true,"3"]})",
         R"({"IdList":["1","","3"]})"},
        {Try<CReqRobot_GetTaskInfo>, "RobotTaskManager.getTaskInfo", one.c_str(), info.c_str()},
        {Try<CReqRobot_GetTaskState>, "RobotTaskManager.getState", one.c_str(),
         R"({"States":[{"TaskID":"1","State":"Paused","Reason":"RoadBlocked","SliceState":{"State":"Failed",
             "SliceID":"s"},"TaskProgress":50,"RemainTime":3,"ErrorNumber":25097},{"ErrorNumber":30000},{}]})",
         R"({"States":[{"TaskID":"1","State":"Paused","Reason":"RoadBlocked","SliceState":{"State":"Failed",
             "SliceID":"s"},"TaskProgress":50,"RemainTime":3,"ErrorNumber":25097},{"ErrorNumber":null},
             {"ErrorNumber":0}]})"},
        {Try<CReqRobot_CancelTask>, "RobotTaskManager.cancelTask", one.c_str(), failed.c_str()},
        {Try<CReqRobot_PauseTask>, "RobotTaskManager.pauseTask", one.c_str(), failed.c_str()},
        {Try<CReqRobot_AddTaskGroup>, "RobotTaskManager.addTaskGroup", group.c_str(), failed.c_str()},
        {Try<CReqRobot_AddTaskToGroup>, "RobotTaskManager.addTaskToGroup", toGroup.c_str(), failed.c_str()},
        {Try<CReqRobot_DeleteTaskGroup>, "RobotTaskManager.deleteTaskGroup", R"({"TaskGroupID":"g"})"},
        {Try<CReqRobot_CancelTaskGroup>, "RobotTaskManager.cancelTaskGroup", R"({"TaskGroupID":"g"})"},
        {Try<CReqRobot_AckActionState>, "RobotTaskManager.ackAction", R"({"ACK":{"ID":"1","ACK":"NOK"}})"},
    });

    // The count is capped when the text is built: nTaskCount says 7, yet five tasks are written.
    const auto add = std::make_unique<CReqRobot_AddTask>();
    add->in.nTaskCount = 7;
    EXPECT_EQ(Parse(TextOf(*add))["params"]["Task"].size(), 5u);
    // With no tasks the request still goes out, but its params are null and not an object with an
    // empty Task list.
    add->in.nTaskCount = 0;
    EXPECT_EQ(Sent(*add), "RobotTaskManager.addTask null");
    // Adding to a group behaves differently from adding tasks: a request with nothing filled in
    // gives no text at all.
    EXPECT_EQ(TextOf(*std::make_unique<CReqRobot_AddTaskToGroup>()), "");

    // A refusal comes with what failed.
    CReqRobot_CancelTask cancel;
    // The failed list is read even though the call returns an error, so a caller can find out
    // which tasks were refused. The nonzero return must therefore not be taken to mean that out is
    // empty.
    EXPECT_NE(Receive(cancel, R"({"result":false,"params":{"FailedList":[{"TaskID":"9"}]}})"), 0);
    EXPECT_EQ(cancel.out.nFailedCount, 1);
    // A result of 1 does not count as true for this request, while CReqRobotSelfCheck accepts it.
    // The next line shows that a true result is not enough either: Info has to be a list, and an
    // object in its place is refused.
    EXPECT_NE(Receive(cancel, R"({"result":1,"params":{}})"), 0);
    EXPECT_NE(Receive(*std::make_unique<CReqRobot_GetTaskInfo>(), R"({"result":true,"params":{"Info":{}}})"), 0);

    // The acknowledgement decides the shape of Data: with "OK" it is null, and with "NewTask" it
    // is an object holding NewTaskId, which is written even though the test sets no id.
    CReqRobot_AckTaskState ack;
    ack.in.emACK = "OK";
    EXPECT_TRUE(Parse(TextOf(ack))["params"]["ACK"]["Data"].isNull());
    ack.in.emACK = "NewTask";
    EXPECT_FALSE(Parse(TextOf(ack))["params"]["ACK"]["Data"]["NewTaskId"].isNull());

    // An action is stored as one device kind with one command list, though the JSON could name
    // several. Given Fork with one command and Robot with two, the record ends up with kind 1 and
    // two commands, so Robot is the one taken, although Fork comes first in the text.
    const auto record = std::make_unique<RobotAction>();
    Read(Parse(R"({"Fork":[{}],"Robot":[{},{}]})"), *record);
    EXPECT_EQ(record->emDeviceKind, 1);
    EXPECT_EQ(record->nCommandCount, 2);
    // Fork is a number here and not a list. The kind still changes to 13, but the command count
    // stays at the 2 left from the previous read, so reading into a used record does not clear its
    // commands in this case.
    Read(Parse(R"({"Fork":3})"), *record);
    EXPECT_EQ(record->emDeviceKind, 13);
    EXPECT_EQ(record->nCommandCount, 2);
    // Both original members are cleared before writing, which leaves the writer just the fields of
    // the record to go by. The edited command then shows up under Fork, the kind read last.
    record->original = record->stuCommands[0].original = nullptr;
    record->stuCommands[0].nNeedACK = 2;
    Value written;
    Write(written, *record);
    // NeedACK was set to 2 and is written as 0, whereas the 1 in kTask is kept. Comparing compact
    // text also makes sure that it is the number 0 and not false.
    EXPECT_EQ(written["Fork"][0]["NeedACK"].toCompactString(), Parse("0").toCompactString());
}

TEST(Robot, OffersItsReadersAndWriters)
{
    // Parts of the parsed kTask serve as samples for the smaller writers, so these stay in step
    // with the whole task when its text is edited.
    const Value task = Parse(kTask);
    ExpectCodecs(ParseRobotTaskInfo, PackRobotTaskInfo, kTask);
    ExpectPacks(PackRobotWayPoint, task["WayPoints"][0].toCompactString());
    ExpectPacks(PackRobotActionCommand, task["Actions"][0]["Arm"][0].toCompactString());
    ExpectPacks(PackRobotTaskTiming, task["Timing"].toCompactString());
    // 4000000000 is larger than a signed 32-bit integer can hold (2147483647), so this fails if
    // proc is ever packed as a signed int.
    ExpectPacks(PackProc, R"({"proc":4000000000})");
    // A position with a single number is still read: the missing second coordinate becomes 0.
    ExpectParses(GetRobotPosition, "[3]", "[3,0]");
    ExpectParses(ParseRobotTaskState, R"({"TaskID":"1","State":"WaitingACK","Reason":"FailedToOpenDoor"})");
}

TEST(Robot, TellsWhyItsCheckFailed)
{
    CReqRobotSelfCheck check;
    // The result may be the number 1 here and still count as success, with bResult set to true.
    EXPECT_EQ(Receive(check, R"({"result":1,"params":{"Reason":"fine"}})"), 0);
    EXPECT_TRUE(check.out.bResult);
    EXPECT_STREQ(check.out.szReason, "fine");
    // A failed check returns an error and still fills out: bResult turns false and the reason is
    // replaced, so "wheel" is found where "fine" was before.
    EXPECT_NE(Receive(check, R"({"result":false,"params":{"Reason":"wheel"}})"), 0);
    EXPECT_FALSE(check.out.bResult);
    EXPECT_STREQ(check.out.szReason, "wheel");
}

// Feeds one notification to the request and returns its out member as compact JSON, or the word
// "refused" if Receive fails. Since method and params are pasted into the message unescaped,
// params must be valid JSON text; "null" serves for a notification without parameters. The request
// keeps its state, so repeated calls show how one report follows another.
template <class R>
static std::string Notified(R& request, const std::string& method, const std::string& params)
{
    const int result = Receive(request, R"({"method":")" + method + R"(","params":)" + params + "}");
    Value seen;
    Write(seen, request.out);
    return result == 0 ? seen.toCompactString() : "refused";
}

// Gives a name to the last argument of Hears, for subscriptions that also accept a notification
// whose params are null.
constexpr bool kAlsoBare = true;

// Subscribes, hears a notification, and takes neither another's nor, unless said, one without parameters.
template <class R>
static void Hears(const char* method, const char* sent, const char* notification, const char* params,
                  bool alsoBare = false)
{
    const auto request = std::make_unique<R>();
    // The id set here is what requests send as proc, hence the {"proc":7} that callers expect.
    // Requests that carry no proc expect "null" instead.
    request->SetRequestInfo(RequestInfo{.id = 7});
    const Value text = Parse(TextOf(*request));
    EXPECT_EQ(text["method"].asString(), method);
    EXPECT_EQ(text["params"].toCompactString(), Parse(sent).toCompactString()) << method;
    // The answer to the subscription delivers the SID and must not count as a notification.
    // IsNotified is therefore checked once before the first report and once after it.
    EXPECT_EQ(Receive(*request, R"({"result":true,"params":{"SID":5}})"), 0);
    EXPECT_EQ(request->GetSID(), 5u);
    EXPECT_FALSE(request->IsNotified());
    const std::string heard = Notified(*request, notification, params);
    EXPECT_TRUE(request->IsNotified());
    // "refused" is not JSON, so the checks below, which parse the text, are skipped. The failure
    // names the method because many subscriptions share this code.
    if (heard == "refused") {
        ADD_FAILURE() << method;
        return;
    }
    // The report has been read into out and written again by now, so a member that either
    // direction loses is noticed here.
    EXPECT_TRUE(Holds(Parse(heard), Parse(params))) << method << heard;
    // The params are the ones accepted a moment ago, so only the method name can be the cause of
    // this refusal.
    EXPECT_EQ(Notified(*request, "client.notifyOther", params), "refused") << method;
    // This works in both directions: a subscription that accepts null params without being marked
    // kAlsoBare fails just as one that is marked and refuses them.
    EXPECT_EQ(Notified(*request, notification, "null") != "refused", alsoBare) << method;
    // Even after notifications have arrived, a plain answer is still judged by its result, and
    // false gives an error.
    EXPECT_NE(Receive(*request, R"({"result":false})"), 0);
}

// Runs each subscription through Hears with its own method, notification name and sample report,
// then looks at single subscriptions for what Hears cannot show: values that change while being
// read, and what a second report does to the first.
TEST(Robot, Reports)
{
    const char* const proc = R"({"proc":7})";
    Hears<CReqRobotTaskManagerAttach>("RobotTaskManager.attach", proc, "client.notifyRobotTask",
                                      R"({"SerialNumber":"s","States":[{"TaskID":"1","State":"Queued"},{}]})");
    Hears<CReqRobotActionManagerAttach>(
        "RobotTaskManager.attachAction", proc, "client.notifyActionState",
        R"({"States":[{"ID":"1","State":"Failed","Reason":"ExcuteFailed","TaskId":"t","CMD":"c"}]})");
    Hears<CReqRobotPathPlanManagerAttach>("RobotTaskManager.attachPathPlan", proc, "client.notifyPathPlan",
                                          R"({"Positions":[[1,2],[3,4]]})");
    Hears<CReqRobotAttachTargetInfo>(
        "RobotTaskManager.attachTargetInfo", proc, "client.notifyTargetInfo",
        R"({"TargetID":"1","TaskEndTime":"2024-05-07 08:09:10","TargetRect":[1,2,3,4],"TargetType":7})", kAlsoBare);
    Hears<CReqRobotStateAttach>("Robot.attachState", proc, "client.notifyRobotState",
                                R"({"State":{"State":"InTask","Position":[1,2],"Temperature":{"Motor":3.5}}})",
                                kAlsoBare);
    Hears<CReqRobotWorkModeAttach>("Robot.attachWorkMode", proc, "client.notifyRobotWorkMode", R"({"Mode":3})",
                                   kAlsoBare);
    Hears<CReqRobotShelfStateAttach>("Robot.attachShelfState", proc, "client.notifyShelfState",
                                     R"({"shelfState":{"Angle":1,"State":1},"SerialNumber":"s"})", kAlsoBare);
    Hears<CReqRobotRollerStateManagerAttach>("Robot.attachRollerState", proc, "client.notifyRollerState",
                                             R"({"rollerState":{"LoadState":2}})");
    Hears<CReqRobotTipperStateManagerAttach>("Robot.attachTipperState", proc, "client.notifyTipperState",
                                             R"({"TipperState":1})");
    Hears<CReqRobotForkStateAttach>("Robot.attachForkState", proc, "client.notifyForkState",
                                    R"({"ForkState":{"Hight":1,"Length":2,"Angle":3}})");
    Hears<CReqRobotLockersStateAttach>("Robot.attachLockersState", proc, "client.notifyLockersState",
                                       R"({"State":{"LoadStatus":[{"ID":1,"Load":2}]}})");
    Hears<CReqRobotDevStateAttach>("Robot.attachDevState", proc, "client.notifyRobotDevState",
                                   R"({"State":{"MotorStatus":{"Speed":[1,2,3,4]},"LaserStatus":{"Connected":true}}})");
    Hears<CReqPalletInfoAttach>("Robot.attachPalletInfo", "null", "client.notifyPalletInfo", R"({"angle":3})");
    Hears<CReqAttachLocation>("MountedRobot.attachLocation", "null", "client.notifyLocation",
                              R"({"SID":5,"Location":{"X":1,"Y":2,"Angle":3}})", kAlsoBare);
    Hears<CReqAttachQRCalib>("Robot.attachCalibQRInfo", "null", "client.notifyCalibQRInfo",
                             R"({"CalibQRInfo":{"Id":"q","X":1,"Y":2,"Angle":3}})", kAlsoBare);
    Hears<CReqRobotChargingManagerAttach>("RobotChargingStation.attachState", proc, "client.notifyRobotChargingState",
                                          R"({"State":"Docked","ErrorCode":5})");
    Hears<CReqRobotChargingModeManagerAttach>("RobotChargingStation.attachMode", proc, "client.notifyRobotChargingMode",
                                              R"({"Mode":"Manual"})");
    Hears<CReqRobotChargingPowerManagerAttach>("RobotChargingStation.attachPowerState", proc,
                                               "client.notifyRobotChargingPower",
                                               R"({"PowerOutput":{"Voltage":24.5,"Current":1.5}})");
    Hears<CReqRobotRawDataAttach>("RobotSlam.attachRawData", proc, "client.notifyRawData",
                                  R"({"time":5,"odom":[1,2,3],"lidar":[1,2]})", kAlsoBare);
    Hears<CReqRobotLidarBarrierAttach>("RobotSlam.attachLidarBarrier", proc, "client.notifyLidarBarrier",
                                       R"({"Position":[1,2],"Angle":3,"lidarBarrierPositions":[[4,5]]})", kAlsoBare);
    Hears<CReqUploadStateAttach>("RobotMediaFileManager.attachUploadState", "null", "client.notifyUploadState",
                                 R"({"fileInfo":{"fileName":"f","fileDescription":{"taskID":"t"}},"state":3})",
                                 kAlsoBare);
    Hears<CReqRobotKeyInfoManagerAttach>("RobotFactoryTester.attachKeyInfo", proc, "client.notifyKeyInfo",
                                         R"({"keyInfo":{"KeyId":1,"Action":2}})");

    // A new report replaces the old one as a whole: two states become one, and the serial number
    // "s" is emptied because the second report has none. The third, with an empty list, is refused
    // and leaves the single state of the second in place.
    CReqRobotTaskManagerAttach tasks;
    Notified(tasks, "client.notifyRobotTask", R"({"SerialNumber":"s","States":[{},{}]})");
    Notified(tasks, "client.notifyRobotTask", R"({"States":[{"TaskID":"1"}]})");
    EXPECT_EQ(Notified(tasks, "client.notifyRobotTask", R"({"States":[]})"), "refused");
    EXPECT_EQ(tasks.out.states.size(), 1u);
    EXPECT_STREQ(tasks.out.szSerialNumber, "");

    // Motor speeds are stored in another order than they are sent: the third number arrives at
    // index 0 and the first at index 2. Code that uses nMotorSpeeds must not assume the order of
    // the message. The row for this subscription above still expects [1,2,3,4] when the record is
    // written again.
    CReqRobotDevStateAttach motors;
    Notified(motors, "client.notifyRobotDevState", R"({"State":{"MotorStatus":{"Speed":[1,2,3,4]}}})");
    EXPECT_EQ(motors.out.nMotorSpeeds[0], 3);
    EXPECT_EQ(motors.out.nMotorSpeeds[2], 1);

    // Covers the odd inputs of both states. The text "x" is read as 0 and true as 1, while the
    // number 3 for TipperState gives -1, and so does a LoadState that is absent. The serial number
    // of the first report is gone after the second.
    CReqRobotTipperStateManagerAttach tipper;
    Notified(tipper, "client.notifyTipperState", R"({"TipperState":"x","LoadState":true,"SerialNumber":"s"})");
    EXPECT_EQ(tipper.out.nTipperState, 0);
    EXPECT_EQ(tipper.out.nLoadState, 1);
    Notified(tipper, "client.notifyTipperState", R"({"TipperState":3})");
    EXPECT_STREQ(tipper.out.szSerialNumber, "");
    EXPECT_EQ(tipper.out.nTipperState, -1);
    EXPECT_EQ(tipper.out.nLoadState, -1);

    // Without a State the report is refused, yet its ErrorCode has already been stored. A refusal
    // thus does not promise that out is untouched.
    CReqRobotChargingManagerAttach charging;
    EXPECT_EQ(Notified(charging, "client.notifyRobotChargingState", R"({"ErrorCode":5})"), "refused");
    EXPECT_EQ(charging.out.nErrorCode, 5u);

    // In a report the member is spelled TargetType with a capital, unlike the targetType that
    // CReqUploadFile sends. A state of 7 is read as 0, whereas the row above gets its 3 back.
    CReqUploadStateAttach upload;
    Notified(upload, "client.notifyUploadState", R"({"fileInfo":{"fileDescription":{"TargetType":5}},"state":7})");
    EXPECT_EQ(upload.out.stuFileInfo.nTargetType, 5);
    EXPECT_EQ(upload.out.nState, 0);

    // Nothing of the last report in the next.
    CReqRobotStateAttach state;
    Notified(state, "client.notifyRobotState", R"({"State":{"Position":[1,2,90]}})");
    EXPECT_EQ(state.out.stuState.stuPosition.nY, 2);
    Notified(state, "client.notifyRobotState", R"({"State":{}})");
    EXPECT_EQ(state.out.stuState.stuPosition.nY, 0);

    // The second report has no TargetRect, so the last corner value goes from 4 back to 0 and does
    // not linger from the earlier target.
    CReqRobotAttachTargetInfo targets;
    Notified(targets, "client.notifyTargetInfo", R"({"TargetRect":[1,2,3,4]})");
    Notified(targets, "client.notifyTargetInfo", R"({"TargetID":"2"})");
    EXPECT_EQ(targets.out.nTargetRect[3], 0);
    // With a client id the request sends ClientID and also Support, which the test never sets.
    // Without one, the Hears row above expects proc alone. Here proc is 0 because no
    // SetRequestInfo came first.
    std::snprintf(targets.in.szClientID, sizeof(targets.in.szClientID), "me");
    EXPECT_EQ(Sent(targets),
              R"(RobotTaskManager.attachTargetInfo { "ClientID" : "me", "Support" : "Ack", "proc" : 0 })");
    // An empty ReportID does not hold this request back: it is sent as an empty string, next to
    // the proc taken from the request id.
    CReqRobotConfirmReport confirm;
    confirm.SetRequestInfo(RequestInfo{.id = 7});
    EXPECT_EQ(Sent(confirm), R"(RobotTaskManager.confirmReport { "ReportID" : "", "proc" : 7 })");
}

TEST(Robot, Answers)
{
    // Rows follow the same layout as the task table. Requests that ask for something without
    // arguments send null params and not an empty object. Spelling is part of what is compared,
    // such as the capital in RobotMapManager.IssueMaps, so names have to be changed here and in
    // the request together. The row for setDownloadServerUrl shows that an empty URL is sent along
    // with its version.
    ExpectRequests({
        {Try<CReqRobotGetCaps>, "Robot.getCaps", "null",
         R"({"caps":{"WheelEncoder":{"Threshold":[10,20],"ValuePerRound":[1,2]},"SafetyCaps":{"TOFCount":[3,0,0,0]},
             "PeripheralDevice":{"Roller":[{"Id":1,"PutterList":[5],"RollerLift":{"enable":true,"Id":4}}]},
             "SupportAlgorithmClassCap":{"Algorithms":[4098,0]},"MapManagement":{"mapDistribution":1}}})"},
        {Try<CReqRobotGetSystemInfo>, "Robot.getSystemInfo", "null",
         R"({"Processorinfo":{"Model":"m"},"Memory":4096,"DeviceInfo":{"Dimension":[1,2,3]}})"},
        {Try<CReqRobotGetState>, "Robot.getState", "null",
         R"({"State":{"State":"Fault","BatteryOutput":{"Voltage":1.5}},"SelfCheckingInfo":{"Equipment":2}})"},
        {Try<CReqRobotSelfCheck>, "Robot.selfCheck", "null", R"({"Reason":"fine"})"},
        {Try<CReqRobotGetBlockInfo>, "Robot.getBlockInfo", "null", R"({"BlockInfos":[[1,2],[3,4]]})"},
        {Try<CReqRobot_GetNetDevices>, "Robot.getNetDevices", "null", R"({"Devices":[{"Name":"n","Port":80}]})"},
        {Try<CReqRobotGetEnvInfo>, "Robot.getEnvInfo", "null", R"({"Humiture":1.5})"},
        {Try<CReqRobotGetArmPoseInfo>, "Robot.getArmPoseInfo", "null", R"({"rz":1.5})"},
        {Try<CReqRobotControlRobot>, "Robot.control"},
        {Try<CReqRobotSetWorkMode>, "Robot.setWorkMode", R"({"Mode":2})"},
        {Try<CReqRobotGetWorkMode>, "Robot.getWorkMode", "null", R"({"Mode":2})"},
        {Try<CReqRobotLeaveWorkMode>, "Robot.leaveWorkMode", R"({"Mode":2})"},
        {Try<CReqRobotUploadFile>, "RobotDebug.uploadFile", R"({"localFileName":"f","url":"u"})"},
        {Try<CReqLightControl>, "Robot.lightControl", R"({"LightType":1,"Operation":"Flicker"})"},
        {Try<CReqRobotConfirmInElevator>, "Robot.confirmInElevator", R"({"State":1,"ID":"e"})"},
        {Try<CReqRobotSetUploadServerURL>, "Robot.setUploadServerUrl", R"({"URL":"u"})"},
        {Try<CReqRobotSetDownloadServerURL>, "Robot.setDownloadServerUrl", R"({"URL":"","Version":1})"},
        {Try<CReqRobotSetLoadModelUrl>, "Robot.setLoadModelUrl", R"({"Size":1,"URL":"u","Md5":"m"})"},
        {Try<CReqSetSecurityConfigUrl>, "Robot.setSecurityConfigUrl", R"({"Size":1,"URL":"u","Md5":"m"})"},
        {Try<CReqGetShelfState>, "Robot.getShelfState", "null", R"({"shelfState":{"State":1,"ID":"i"}})"},
        {Try<CReqGetPalletInfo>, "Robot.getPalletInfo", "null", R"({"palletInfo":{"angle":3}})"},
        {Try<CReqDetachPalletInfo>, "Robot.detachPalletInfo", R"({"SID":3})"},
        {Try<CReqDetachLocation>, "MountedRobot.detachLocation", R"({"SID":3})"},
        {Try<CReqSetQRCalibParam>, "Robot.setQRClibParam", R"({"Direction":1,"Id":"i"})"},
        {Try<CReqDetachQRCalib>, "Robot.detachCalibQRInfo", R"({"SID":3})"},
        {Try<CReqRobotAddMap>, "RobotMapManager.addMap", R"({"Name":"n","Size":1,"Version":"v"})"},
        {Try<CReqRobotRemoveMap>, "RobotMapManager.removeMap", R"({"Name":"n"})"},
        {Try<CReqRobotGetMapVersions>, "RobotMapManager.getMapVersions", "null",
         R"({"Versions":[{"Name":"a","Version":"1"},{"Name":"b","Version":"2"}]})"},
        {Try<CReqRobotIssuedMaps>, "RobotMapManager.IssueMaps",
         R"({"Maps":[{"Name":"a","Version":"1","URL":"u","Message":"m","Size":1,"Md5":"5"}]})"},
        {Try<CReqRobotQueryLocalMap>, "RobotMapManager.queryLocalMap"},
        {Try<CReqRobotUploadLocalMap>, "RobotMapManager.uploadLocalMap", R"({"url":"u"})"},
        {Try<CReqRobotDeleteLocalMap>, "RobotMapManager.deleteLocalMap"},
        {Try<CReqRobotGetCurrentMap>, "RobotMapManager.getCurrentMap", "null",
         R"({"Infos":[{"Name":"a","Version":"12345678"}]})"},
        {Try<CReqRobotGetChargingInfo>, "RobotChargingStation.getChargingInfo", "null",
         R"({"State":"InCharging","Mode":"Auto","PowerOutput":{"Voltage":24.5}})"},
        {Try<CReqRobotACKChargingDock>, "RobotChargingStation.ackChargingDock", R"({"Ack":"OK"})"},
        {Try<CReqRobotFinishCharging>, "RobotChargingStation.finishCharging"},
        {Try<CReqNotifyChargingArrive>, "RobotChargingStation.notifyChargingArrive"},
        {Try<CReqRobotAssignZone>, "RobotSlam.assignZone", R"({"ZoneName":"z"})"},
        {Try<CReqGetPointCloudData>, "RobotSlam.getPointCloudData",
         R"({"Angle":90,"Position":[10,20],"Range":{"Height":200,"Width":300}})",
         R"({"Result":1,"PointCloudPositions":[[1,2]],"Position":[3,4],"Angle":5})"},
        {Try<CReqRobotGetMediaFileCaps>, "RobotMediaFileManager.getCaps", "null", R"({"caps":{"MaxPageSize":5}})"},
        {Try<CReqRobotAddFile>, "RobotMediaFileManager.addFile",
         R"({"fileList":[{"fileType":1,"url":"u","localFileName":"l","purposeDir":"p"}]})"},
        {Try<CReqRobotDeleteFile>, "RobotMediaFileManager.deleteFile",
         R"({"FileName":["a","b"],"purposeDir":"p","fileType":1})"},
        {Try<CReqSetUploadUrl>, "RobotMediaFileManager.setUrl", R"({"url":"u"})"},
        {Try<CReqDetachUploadState>, "RobotMediaFileManager.detachUploadState", R"({"proc":3})"},
        {Try<CReqRobotGetPreventFallingInfo>, "RobotFactoryTester.getPreventFallingInfo", "null",
         R"({"value":[1,2,3]})"},
        {Try<CReqRobotControlLight>, "RobotFactoryTester.controlLight", R"({"mask":1,"color":2,"intervalTime":3})"},
        {Try<CReqRobotControlVoice>, "RobotFactoryTester.controlVoice", R"({"voiceId":3})"},
        {Try<CReqRobotGetUSBList>, "RobotFactoryTester.getUsbList", "null", R"({"infos":[{"Vid":1,"Pid":2}]})"},
        {Try<CReqDetachConsoleAsyncResult>, "console.detachAsyncResult", R"({"proc":3,"cmd":"c"})"},
    });

    // The target type is sent with a small first letter inside fileDescription, the counterpart of
    // the capitalised member read from upload reports.
    CReqUploadFile upload;
    upload.in.stuFileInfo.nTargetType = 5;
    EXPECT_EQ(Parse(TextOf(upload))["params"]["fileInfo"]["fileDescription"]["targetType"].asInt(), 5);

    // The same pair is given to both kinds of move parameters because they store it differently:
    // from [5,9], index 0 holds 9 in stuMoveParams but 5 in stuLoadMoveParams. Treating the two
    // alike would swap the limits in one of them.
    const auto caps = std::make_unique<CReqRobotGetCaps>();
    const std::string pairs = R"("VelocityThreshold":[5,9])";
    EXPECT_EQ(Receive(*caps, R"({"result":true,"params":{"caps":{"MoveParams":{)" + pairs + R"(},"LoadMoveParams":{)" +
                                 pairs + R"(},"PeripheralDevice":{"Putter":[1,2,3,4,5,6,7,8,9]}}}})"),
              0);
    EXPECT_EQ(caps->out.stuMoveParams.nVelocityThreshold[0], 9);
    EXPECT_EQ(caps->out.stuLoadMoveParams.nVelocityThreshold[0], 5);
    // Nine putters are offered and eight are kept; the surplus does not make the answer fail.
    EXPECT_EQ(caps->out.stuPeripheralDevice.nPutterCount, 8);
    // For capabilities a true result needs params as well, otherwise the answer is an error.
    EXPECT_NE(Receive(*caps, R"({"result":true})"), 0);
}

// Reads two answers into one request, the second poorer than the first in different ways: a
// shorter list, an empty ArmCap, an algorithm section without its list, and no ChargingCaps at
// all. Each has to fall back to zero, so that [3] after [1,2,3,4] leaves 3 at index 0 and 0 at
// index 1.
TEST(Robot, KeepsNothingOfAnEarlierAnswer)
{
    CReqRobotGetCaps caps;
    Receive(caps, R"({"result":true,"params":{"caps":{"SafetyCaps":{"UltraSonicCount":[1,2,3,4]},"ArmCap":{"Mask":5},
        "ChargingCaps":{"Type":2},"SupportAlgorithmClassCap":{"Algorithms":[4098]}}}})");
    Receive(caps, R"({"result":true,"params":{"caps":{"SafetyCaps":{"UltraSonicCount":[3]},"ArmCap":{},
        "SupportAlgorithmClassCap":{}}}})");
    EXPECT_EQ(caps.out.stuSafetyCaps.nUltraSonicCount[0], 3);
    EXPECT_EQ(caps.out.stuSafetyCaps.nUltraSonicCount[1], 0);
    EXPECT_EQ(caps.out.stuArmCap.nMask, 0u);
    EXPECT_EQ(caps.out.nAlgorithmCount, 0);
    EXPECT_EQ(caps.out.stuChargingCaps.nType, 0);
}

TEST(Robot, LosesTheActionsThatATaskHasNoLonger)
{
    const auto update = std::make_unique<CReqRobot_UpdateTask>();
    // Nothing is filled in, yet both lists are present as arrays and not left out. A list that is
    // absent could not be told from one that is meant to be unchanged.
    const Value task = SentParams(*update)["Task"];
    EXPECT_TRUE(task["WayPoints"].isArray() && task["Actions"].isArray());
}

TEST(Robot, IsGivenNoOrderThatNamesNothing)
{
    // These requests act on tasks, groups, maps or files that they have to name. Left as
    // constructed they name none, and that must be refused, unlike CReqRobot_AddTask, which is
    // still sent with null params.
    ExpectRefused<CReqRobot_CancelTask, CReqRobot_PauseTask, CReqRobot_CancelTaskGroup, CReqRobot_DeleteTaskGroup,
                  CReqRobotRemoveMap, CReqRobotDeleteFile, CReqRobot_ResumeTask>();
}

TEST(Robot, ReadsListsOnlyFromATrueResult)
{
    CReqRobot_GetCurTask current;
    EXPECT_EQ(Receive(current, R"({"result":true,"params":{"IdList":["1"]}})"), 0);
    EXPECT_NE(Receive(current, R"({"result":false})"), 0);
    // This answer carries an empty list but has 1 for a result. Had it been read, ids would now be
    // empty; the size of 1 below shows that neither refused answer touched the list from the
    // first.
    EXPECT_NE(Receive(current, R"({"result":1,"params":{"IdList":[]}})"), 0);
    EXPECT_EQ(current.out.ids.size(), 1u);
}

TEST(Robot, PrintsToItsConsole)
{
    CReqRunConsoleCmdSync run;
    // An empty command is still sent.
    EXPECT_EQ(Sent(run), R"(console.runCmdSync { "command" : "" })");
    EXPECT_EQ(Receive(run, R"({"result":true,"params":{"info":{"Data":["a","b"]}}})"), 0);
    // The synchronous answer joins its lines with a line break between them and none at the end.
    // The asynchronous output further down ends every line with one.
    EXPECT_EQ(run.out.strOutput, "a\nb");
    EXPECT_NE(Receive(run, R"({"result":true})"), 0);

    // Asynchronous output accumulates in strOutput from one notification to the next, where other
    // subscriptions in these tests replace their last report.
    CReqConsoleAsyncResultAttach lines;
    const auto print = [&](const std::string& line) {
        return Notified(lines, "client.notifyConsoleAsyncResult", R"({"info":{"Data":[")" + line + R"("]}})");
    };
    print("x");
    print("y");
    EXPECT_EQ(lines.out.strOutput, "x\ny\n");
    // Each line takes 100001 characters with its line break, and 21 of them exceed the limit of 1
    // << 20, or 1048576. Ten lines make 1000010 and fit, while eleven would make 1100011. Whole
    // lines are dropped from the front, "x" and "y" among them, and the newest, made of 'u', stays
    // last.
    for (int i = 0; i < 21; ++i) print(std::string(100000, char('a' + i)));
    EXPECT_EQ(lines.out.strOutput.size(), 10u * 100001);
    EXPECT_TRUE(lines.out.strOutput.ends_with("u\n"));
    // A single line of 2097152 characters is over the limit by itself, so dropping older lines
    // cannot help. It is cut to 1048575 characters plus its line break, exactly 1 << 20 in all,
    // and everything before it is gone.
    print(std::string(2 << 20, 'z'));
    EXPECT_EQ(lines.out.strOutput, std::string((1 << 20) - 1, 'z') + "\n");
}

TEST(Robot, GivesAnActionToAnotherPart)
{
    // Changing the kind moves the commands to another key: what was read under Arm is written
    // under Camera, and Arm does not appear again. The kind is assigned by name here, while the
    // task test compares it with numbers.
    ExpectSent<RobotAction>(
        R"({"Arm":[{"Cmd":"Run"}]})", [](RobotAction& r) { r.emDeviceKind = "Camera"; },
        R"({"Camera":[{"Cmd":"Run"}]})");
}
