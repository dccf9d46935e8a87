// What robots are to do, and how far they are.
#pragma once

#include <vector>

#include "ktprotocolstack/base/Time.h"
#include "ktprotocolstack/robots/RobotForms.h"

namespace kt::robots {

// ---- tasks ----

struct RobotPosition
{
    // Written in this order as the two elements of an array, without names.
    int32_t nX, nY;
};
void Convert(Io& at, RobotPosition& position);  // the first two numbers; those that are missing are 0
// Gives the shared parser a plain name, so that a caller need not spell out the record type.
inline constexpr auto GetRobotPosition = &ParseRecord<RobotPosition>;

// One point of a route. It is stored inline in arrays of 100 in RobotTaskInfo, RobotTaskPathParam
// and RobotTaskResumeItem, so each byte added here counts a hundredfold in those.
struct RobotWayPoint
{
    int32_t nType;
    uint32_t nExecTime;
    char szDestPoint[64];
    RobotPosition stuPosition;
    uint32_t nLinearVelocity;
    uint32_t nDestAngle;
    uint32_t nAngleVelocity;
    uint32_t nShelfAngle;
    BOOL bFreePlan;
    uint32_t nBodyAngleType;
    uint32_t nAttribute;
    // Filler that is not sent or read. A new int32_t can take its 4 bytes from here, 492 becoming
    // 488, so that the record keeps its size; the new member then needs a line in Fields.
    uint8_t byReserved[492];
    Original original;
};
void Fields(Io& io, RobotWayPoint& r);
inline constexpr auto PackRobotWayPoint = &PackRecord<RobotWayPoint>;

// The place in this table is the number that RobotActionCommandType holds: 1 is Run and 4 is Lift.
// New names belong at the end, since one put in between would shift the number of each name after
// it. The names themselves go over the wire, so their spelling has to match what robots use.
inline constexpr const char* kRobotActionCommandTypes[] = {"",
                                                           "Run",
                                                           "Stop",
                                                           "Turn",
                                                           "Lift",
                                                           "Roll",
                                                           "CheckLoad",
                                                           "Pend",
                                                           "Dock",
                                                           "NotifyPathEnd",
                                                           "DockToPlatform",
                                                           "FeedMaterial",
                                                           "Elevator",
                                                           "CloudTerrace",
                                                           "ColorCamera",
                                                           "InfraCamera",
                                                           "CheckShelfLabel",
                                                           "AdjustShelf",
                                                           "ResetElevator",
                                                           "RunCmdVel",
                                                           "TurnOnOff",
                                                           "Putter",
                                                           "SwitchCamera",
                                                           "movePtz",
                                                           "Goto",
                                                           "Tipper",
                                                           "TurnShelf",
                                                           "ControlElevator",
                                                           "AETest",
                                                           "TEVTest",
                                                           "ChangeLaser",
                                                           "ButtPallet",
                                                           "Hook",
                                                           "PDTest",
                                                           "UpdateUDG",
                                                           "LaserDock",
                                                           "Fork",
                                                           "TakeGoods",
                                                           "SetLoadModel",
                                                           "DockV2",
                                                           "DetectShelf",
                                                           "RecordAudio",
                                                           "SetPalletAngle",
                                                           "StartAudioPlay",
                                                           "StopAudioPlay",
                                                           "UVCamera",
                                                           "ControlZoom",
                                                           "ControlFocus",
                                                           "RecordVideo",
                                                           "CheckLoadHeight",
                                                           "DepthCamera",
                                                           "Decibel",
                                                           "HookV2"};
using RobotActionCommandType = Named<kRobotActionCommandTypes>;

// One step for a device. What the parameters mean is not decided here: they are passed on as
// numbers, whatever the command.
struct RobotActionCommand
{
    RobotActionCommandType emCmd;
    int32_t nAsync;
    int32_t nParam0;
    int32_t nParam1;
    int32_t nParam2;
    int32_t nNeedACK;  // 1: yes, anything else: no
    // Stands after nNeedACK and not next to nParam2, so the number parameters cannot be walked
    // through as an array. On the wire it follows Param2.
    int32_t nParam3;
    char szID[64];
    int32_t nTimeout;
    // A text, unlike the other four parameters; up to 63 characters and the terminator.
    char szParam4[64];
    int32_t nFailureHandle;
    uint8_t byReserved[440];
    Original original;
};
void Fields(Io& io, RobotActionCommand& r);
inline constexpr auto PackRobotActionCommand = &PackRecord<RobotActionCommand>;

// Used as member names on the wire, not as values. Reading tries them in this order from entry 1,
// so if an action held both Arm and Camera, the Arm commands would be kept. Changing the order
// changes both that choice and the stored numbers.
inline constexpr const char* kRobotDeviceKinds[] = {"",       "Robot",        "Arm",      "Camera", "Roller",
                                                    "Screen", "Thermography", "MRCamera", "CarAC",  "CarAP",
                                                    "Dock",   "Sort",         "PDD",      "Fork",   "TugController"};
using RobotDeviceKind = Named<kRobotDeviceKinds>;

// Holds the commands for one kind of device. A task that needs two kinds, such as Robot and Arm,
// takes two actions, as there is a single emDeviceKind for all the commands.
struct RobotAction
{
    RobotDeviceKind emDeviceKind;
    // Tells how many entries of stuCommands are in use, 8 at most.
    int32_t nCommandCount;
    RobotActionCommand stuCommands[8];
    uint8_t byReserved[256];
    Original original;
};
void Fields(Io& io, RobotAction& r);

struct RobotDate
{
    int32_t nYear, nMonth, nDay;
};
// Goes over the wire as one date text, not as three numbers.
void Convert(Io& at, RobotDate& date);

struct RobotTaskTiming
{
    int32_t nEnable;  // 1: yes, anything else: no
    RobotDate stuStartDate;
    TimeOfDay stuTime;
    // Seven numbers without a count, so all of them are sent and each has to be set.
    int32_t nWeek[7];
    RobotDate stuEndDate;
    int32_t nMonthDay;
    uint8_t byReserved[112];
    Original original;
};
void Fields(Io& io, RobotTaskTiming& r);
inline constexpr auto PackRobotTaskTiming = &PackRecord<RobotTaskTiming>;

struct RobotTaskEndPosition
{
    RobotPosition stuPosition;
    // Unsigned in memory but signed when written, so a negative angle is stored as its unsigned
    // counterpart.
    uint32_t nAngle;
    uint8_t byReserved[52];
};
void Fields(Io& io, RobotTaskEndPosition& r);

// Server is 1 and Local is 2.
inline constexpr const char* kRobotTaskSources[] = {"", "Server", "Local"};
using RobotTaskSource = Named<kRobotTaskSources>;

// A whole task with its lists inline, however few entries are in use. The way points alone take at
// least 100 times 600 bytes, about 60 KB, and the actions with up to 8 commands each come on top.
// Create it on the heap where the stack is small, and pass it by reference.
struct RobotTaskInfo
{
    char szID[64];
    char szName[32];
    RobotTaskSource emSource;
    int32_t nType;
    int32_t nPriority;
    char szStartPoint[64];
    char szEndPoint[64];
    // Tells how many way points are in use, 100 at most; it must be set even when there are none.
    int32_t nWayPointCount;
    RobotWayPoint stuWayPoints[100];
    // Not on the wire. It holds a place in the layout: without it nActionCount and all the members
    // after it would move.
    int32_t nReserved;
    // Tells how many actions are in use, 12 at most.
    int32_t nActionCount;
    RobotAction stuActions[12];
    RobotTaskTiming stuTiming;
    int32_t nTimeout;
    int32_t nNeedACK;  // 1: yes, anything else: no
    RobotTaskEndPosition stuEndPosition;
    char szArea[32];
    uint8_t byReserved[476];
    // When this is set, RobotTaskUpdateParam sends the task without adding empty lists to it.
    Original original;
};
void Fields(Io& io, RobotTaskInfo& r);
inline constexpr auto ParseRobotTaskInfo = &ParseRecord<RobotTaskInfo>;
inline constexpr auto PackRobotTaskInfo = &PackRecord<RobotTaskInfo>;

// Carries up to five tasks in one call, which makes it more than 300 KB.
struct RobotTaskList
{
    uint32_t dwSize = sizeof(RobotTaskList);
    int32_t nTaskCount;
    RobotTaskInfo stuTasks[5];
};
void Fields(Io& io, RobotTaskList& r);

// Has the members of RobotTaskList but is a type of its own, so that overloading picks the Fields
// that looks for Info and can fail, not the one that uses Task.
struct RobotTaskAnswer : RobotTaskList
{
};
bool Fields(Io& io, RobotTaskAnswer& r);

struct RobotTaskFailedItem
{
    char szTaskID[64];
    char szError[256];
    uint8_t byReserved[512];
};
void Fields(Io& io, RobotTaskFailedItem& r);

// Names the tasks that an order failed for, with the error of each. Its five entries match the
// five tasks or ids that one order can carry. The list may be missing from an answer.
struct RobotTaskFailedList
{
    uint32_t dwSize = sizeof(RobotTaskFailedList);
    int32_t nFailedCount;
    RobotTaskFailedItem stuItems[5];
};
void Fields(Io& io, RobotTaskFailedList& r);

// Used by the queries for task details and states. It may go out without an id, unlike
// RobotTaskChoice below.
struct RobotTaskIdParam
{
    uint32_t dwSize = sizeof(RobotTaskIdParam);
    int32_t nTaskCount;
    // Five ids of up to 63 characters and a terminator each.
    char szTaskIDs[5][64];
};
void Fields(Io& io, RobotTaskIdParam& r);

// A type of its own, so that cancelTask and pauseTask get the Fields that insists on an id, while
// the queries keep the one that does not.
struct RobotTaskChoice : RobotTaskIdParam  // the tasks that an order is for
{
};
bool Fields(Io& io, RobotTaskChoice& r);  // false without an id

struct RobotTaskUpdateParam  // the whole task: one without way points or actions loses those that it had
{
    uint32_t dwSize = sizeof(RobotTaskUpdateParam);
    // Sent next to the task, which has an id of its own in stuTask.szID; the caller fills in both.
    char szTaskID[64];
    RobotTaskInfo stuTask;
};
void Fields(Io& io, RobotTaskUpdateParam& r);

// Append is 1 and modify is 2; the names are sent in lower case as they stand here.
inline constexpr const char* kRobotPathUpdateTypes[] = {"", "append", "modify"};
using RobotPathUpdateType = Named<kRobotPathUpdateTypes>;

// Sends way points without the rest of the task, so a route can be changed without building a
// whole RobotTaskInfo.
struct RobotTaskPathParam
{
    uint32_t dwSize = sizeof(RobotTaskPathParam);
    char szTaskID[64];
    RobotPathUpdateType emType;
    int32_t nWayPointCount;
    RobotWayPoint stuWayPoints[100];
};
void Fields(Io& io, RobotTaskPathParam& r);

// Each task to resume brings its own way points, up to 100.
struct RobotTaskResumeItem
{
    char szTaskID[64];
    int32_t nWayPointCount;
    RobotWayPoint stuWayPoints[100];
    uint8_t byReserved[1024];
};
void Fields(Io& io, RobotTaskResumeItem& r);

// Has a Convert and no Fields because there is no object with named members around the items. Five
// items with 100 way points each make it more than 300 KB.
struct RobotTaskResumeParam
{
    uint32_t dwSize = sizeof(RobotTaskResumeParam);
    int32_t nCount;
    RobotTaskResumeItem stuItems[5];
};
bool Convert(Io& at, RobotTaskResumeParam& r);  // the parameters are the list itself; false: it is empty

// Numbered by place, from Queued as 1 to WaitingACK as 7. New states belong at the end, so that
// stored numbers keep their meaning.
inline constexpr const char* kRobotTaskStateTypes[] = {"",       "Queued", "Running",  "Finished",
                                                       "Failed", "Paused", "Canceled", "WaitingACK"};
using RobotTaskStateType = Named<kRobotTaskStateTypes>;

// The names are matched with what robots send, so the spelling has to stay exactly as it is. The
// number follows the place: Timeout is 1 and ExcuteFailed is 2.
inline constexpr const char* kRobotTaskFailReasons[] = {"",
                                                        "Timeout",
                                                        "ExcuteFailed",
                                                        "NotLoad",
                                                        "NotUnLoad",
                                                        "WaypointWrong",
                                                        "SportManagerCallNavFailed",
                                                        "EndpointUnexpected",
                                                        "PauseTimeout",
                                                        "UsModuleError",
                                                        "NavServicesCallFailed",
                                                        "PathPlanCallFailed",
                                                        "PathWrong",
                                                        "ActionCallFailed",
                                                        "ActionTimeout",
                                                        "ActionParamError",
                                                        "ActionHardwareCallFailed",
                                                        "ActionExecuteFailed",
                                                        "Exception",
                                                        "RoadBlocked",
                                                        "CollisionOcurred",
                                                        "NavYawException",
                                                        "NavDerailment",
                                                        "EmergencyStop",
                                                        "NavRunCmdNoResponse",
                                                        "DevFault",
                                                        "InManualIntervention",
                                                        "CameraAbnormal",
                                                        "NewTaskWhenRunning",
                                                        "CallQRCodeModuleFailed",
                                                        "IMUUnstable",
                                                        "EncoderIMUstable",
                                                        "NeedAdjustShelf",
                                                        "NeedAdjustShelfYaw",
                                                        "DmCameraFault",
                                                        "FailedToOpenDoor"};
using RobotTaskFailReason = Named<kRobotTaskFailReasons>;

// Numbered differently from the task states: Finished is 2 here and 3 there, Failed is 3 here and
// 4 there. Compare the two by name, not by number.
inline constexpr const char* kRobotTaskSliceStates[] = {"", "Running", "Finished", "Failed"};
using RobotTaskSliceState = Named<kRobotTaskSliceStates>;

// Shared by the answer to getState and by the reports that robots send unasked, so a change here
// affects both.
struct RobotTaskState
{
    char szTaskID[64];
    RobotTaskStateType emState;
    RobotTaskFailReason emReason;
    // This and szSliceID come from a nested SliceState object, apart from the state of the task as
    // a whole.
    RobotTaskSliceState emSliceState;
    char szSliceID[64];
    int32_t nTaskProgress;
    int32_t nRemainTime;
    int32_t nErrorNumber;  // -1: not known
    uint8_t byReserved[440];
};
void Fields(Io& io, RobotTaskState& r);
inline constexpr auto ParseRobotTaskState = &ParseRecord<RobotTaskState>;

// Has room for five states, as many as the ids that a query can name. Reports use
// RobotTaskStateNotice instead, which has no such limit.
struct RobotTaskStateList
{
    uint32_t dwSize = sizeof(RobotTaskStateList);
    int32_t nStateCount;
    RobotTaskState stuStates[5];
};
bool Fields(Io& io, RobotTaskStateList& r);

// Fields compares with the name NewTask to decide whether a new id goes along, so renaming that
// entry here alone would silently stop the id from being sent.
inline constexpr const char* kRobotTaskAckTypes[] = {"", "OK", "NewTask", "Redo"};
using RobotTaskAckType = Named<kRobotTaskAckTypes>;

struct RobotTaskAckParam
{
    uint32_t dwSize = sizeof(RobotTaskAckParam);
    char szTaskID[64];
    RobotTaskAckType emACK;
    char szNewTaskId[576];  // sent with "NewTask"
};
void Fields(Io& io, RobotTaskAckParam& r);

struct RobotTaskGroupInfo
{
    char szGroupID[64];
    int32_t nGroupType;
    int32_t nPriority;
    // Belongs to the group; each task in it also has a timing of its own.
    RobotTaskTiming stuTiming;
    int32_t nTimeout;
    uint8_t byReserved[252];
};
void Fields(Io& io, RobotTaskGroupInfo& r);

// Keeps its tasks in a vector, so they lie outside the record and their number is not fixed. The
// vector also means that the record must be copied as an object, not byte by byte.
struct RobotTaskGroupParam
{
    uint32_t dwSize = sizeof(RobotTaskGroupParam);
    RobotTaskGroupInfo stuGroupInfo;
    std::vector<RobotTaskInfo> tasks;
};
void Fields(Io& io, RobotTaskGroupParam& r);

// Adds tasks to the group named by szTaskGroupID. With an empty vector Fields returns false before
// it writes anything.
struct RobotTaskToGroupParam
{
    uint32_t dwSize = sizeof(RobotTaskToGroupParam);
    char szTaskGroupID[64];
    char szTaskID[64];
    std::vector<RobotTaskInfo> tasks;  // at least one
};
bool Fields(Io& io, RobotTaskToGroupParam& r);

// The counterpart of RobotTaskFailedList for groups: it grows with the answer, as a group may have
// more than five tasks.
struct RobotTaskFailedBuffer
{
    uint32_t dwSize = sizeof(RobotTaskFailedBuffer);
    std::vector<RobotTaskFailedItem> items;
};
void Fields(Io& io, RobotTaskFailedBuffer& r);

// Wraps the id because a plain char array cannot be the element of a vector. On the wire there is
// no trace of the wrapper, just the string.
struct RobotTaskIdItem
{
    char szTaskID[64];
    uint8_t byReserved[32];
};
void Convert(Io& at, RobotTaskIdItem& item);

struct RobotTaskIdBuffer
{
    uint32_t dwSize = sizeof(RobotTaskIdBuffer);
    std::vector<RobotTaskIdItem> ids;
};
void Fields(Io& io, RobotTaskIdBuffer& r);

// Serves both deleteTaskGroup and cancelTaskGroup; the method alone tells which of the two
// happens.
struct RobotTaskGroupIdParam
{
    uint32_t dwSize = sizeof(RobotTaskGroupIdParam);
    char szTaskGroupID[64];
};
bool Fields(Io& io, RobotTaskGroupIdParam& r);  // false without an id

using CReqRobot_AddTask = Request<"RobotTaskManager.addTask", RobotTaskList, RobotTaskFailedList, Answer::Boolean>;
using CReqRobot_UpdateTask = Request<"RobotTaskManager.updateTask", RobotTaskUpdateParam>;
using CReqRobot_UpdateTaskPath = Request<"RobotTaskManager.updatePath", RobotTaskPathParam>;
using CReqRobot_ResumeTask =
    Request<"RobotTaskManager.resumeTask", RobotTaskResumeParam, RobotTaskFailedList, Answer::Boolean>;
using CReqRobot_GetCurTask = StrictQuery<"RobotTaskManager.getCurrTask", None, RobotTaskIdBuffer>;
using CReqRobot_GetTaskInfo = StrictQuery<"RobotTaskManager.getTaskInfo", RobotTaskIdParam, RobotTaskAnswer>;
using CReqRobot_GetTaskState = StrictQuery<"RobotTaskManager.getState", RobotTaskIdParam, RobotTaskStateList>;
using CReqRobot_CancelTask =
    Request<"RobotTaskManager.cancelTask", RobotTaskChoice, RobotTaskFailedList, Answer::Boolean>;
using CReqRobot_PauseTask =
    Request<"RobotTaskManager.pauseTask", RobotTaskChoice, RobotTaskFailedList, Answer::Boolean>;
using CReqRobot_AckTaskState = Request<"RobotTaskManager.ackTaskState", RobotTaskAckParam>;
using CReqRobot_AddTaskGroup =
    Request<"RobotTaskManager.addTaskGroup", RobotTaskGroupParam, RobotTaskFailedBuffer, Answer::Boolean>;
using CReqRobot_AddTaskToGroup =
    Request<"RobotTaskManager.addTaskToGroup", RobotTaskToGroupParam, RobotTaskFailedBuffer, Answer::Boolean>;
using CReqRobot_DeleteTaskGroup = Request<"RobotTaskManager.deleteTaskGroup", RobotTaskGroupIdParam>;
using CReqRobot_CancelTaskGroup = Request<"RobotTaskManager.cancelTaskGroup", RobotTaskGroupIdParam>;

// ---- reports ----

struct RobotTaskStateNotice
{
    // Holds at least one state once Fields has returned true.
    std::vector<RobotTaskState> states;
    char szSerialNumber[32];
    uint8_t byReserved[480];
};
bool Fields(Io& io, RobotTaskStateNotice& r);

// Not to be mixed with RobotTaskStateType: 1 is Start here but Queued there.
inline constexpr const char* kRobotActionStateTypes[] = {"", "Start", "Finished", "Failed"};
using RobotActionStateType = Named<kRobotActionStateTypes>;

// ExcuteFailed is 1 here and 2 among the reasons of tasks, so a number from one table must not be
// looked up in the other.
inline constexpr const char* kRobotActionFailReasons[] = {"", "ExcuteFailed"};
using RobotActionFailReason = Named<kRobotActionFailReasons>;

struct RobotActionState
{
    char szID[64];
    RobotActionStateType emState;
    RobotActionFailReason emReason;
    // Ties the action to its task; szID is the id of the action itself.
    char szTaskId[64];
    // Kept as text, not as a RobotActionCommandType, so an unknown command is kept by its name.
    // The longest names in that table, such as ControlElevator, have 15 characters and just fit
    // with the terminator; a longer one would need more room here.
    char szCMD[16];
    uint8_t byReserved[944];
};
void Fields(Io& io, RobotActionState& r);

struct RobotActionStateNotice
{
    std::vector<RobotActionState> states;
    char szSerialNumber[32];
    uint8_t byReserved[480];
};
bool Fields(Io& io, RobotActionStateNotice& r);

struct RobotPathPlanNotice
{
    // Tells how many positions are in use, 1024 at most; it may be 0, since a report with an empty
    // array is accepted.
    int32_t nPositionCount;
    RobotPosition stuPositions[1024];
    char szSerialNumber[32];
    uint8_t byReserved[476];
};
bool Fields(Io& io, RobotPathPlanNotice& r);

// Names its members much as RobotMediaFileInfo does, but in another order and with a wider range
// of types, so copy between them member by member.
struct RobotTargetInfo
{
    char szTargetID[64];
    char szTaskID[64];
    DateTime stuTaskEndTime;
    char szTargetViewID[64];
    char szTargetAnalyseResult[128];
    char szTargetStatus[32];
    int32_t nTargetRect[4];
    char szSerialNumber[32];
    // To be given back in CReqRobotConfirmReport, whose ReportID has the same 32 bytes.
    char szReportID[32];
    int32_t nTargetType;
    uint8_t byReserved[424];
};
void Fields(Io& io, RobotTargetInfo& r);

// Goes out with the attach request itself, so the choice to confirm reports is made once, when
// attaching.
struct RobotTargetClient
{
    char szClientID[32];  // when set, each report must be confirmed
};
void Fields(Io& io, RobotTargetClient& r);

// Differs from RobotTaskAckType in its second entry: 2 is NOK here and NewTask there.
inline constexpr const char* kRobotActionAckTypes[] = {"", "OK", "NOK", "Redo"};
using RobotActionAckType = Named<kRobotActionAckTypes>;

// Answers for one action by its id, without the id of the task it belongs to.
struct RobotActionAckParam
{
    uint32_t dwSize = sizeof(RobotActionAckParam);
    char szID[64];
    RobotActionAckType emACK;
    uint8_t byReserved[1024];
};
void Fields(Io& io, RobotActionAckParam& r);

using CReqRobotTaskManagerAttach =
    Attach<"RobotTaskManager.attach", "client.notifyRobotTask", RobotTaskStateNotice, None>;
using CReqRobotActionManagerAttach =
    Attach<"RobotTaskManager.attachAction", "client.notifyActionState", RobotActionStateNotice, None>;
using CReqRobotPathPlanManagerAttach =
    Attach<"RobotTaskManager.attachPathPlan", "client.notifyPathPlan", RobotPathPlanNotice, None, ReadsBad>;
using CReqRobotAttachTargetInfo =
    Attach<"RobotTaskManager.attachTargetInfo", "client.notifyTargetInfo", RobotTargetInfo, RobotTargetClient>;
using CReqRobot_AckActionState = Request<"RobotTaskManager.ackAction", RobotActionAckParam>;

// A class and not an alias because proc needs the id of the request itself, which the single
// ReportID member does not carry.
class CReqRobotConfirmReport : public Request<"RobotTaskManager.confirmReport", Member<"ReportID", char[32]>>
{
protected:
    bool PackParams(Value& root) override;  // adds the request's id as "proc"
};

}  // namespace kt::robots
