/*
 * Ties tasks, the answers about them and the reports of their progress to names on the wire. A
 * task is nested: RobotTaskInfo takes in way points, actions and timing, and an action takes in
 * its commands. The same functions send and read, and io.reads splits the places where the two
 * differ. Those that return bool give false when there is nothing to act on or a list that must be
 * there is missing. Values that are not objects with named members, such as a position or a date,
 * have a Convert instead of a Fields.
 */
#include "ktprotocolstack/robots/RobotTaskManager.h"

#include <algorithm>

namespace kt::robots {

// ---- tasks ----

void Convert(Io& at, RobotPosition& position)
{
    // A position travels as an array, so 3 and 7 become [3, 7]; only the order tells the two
    // numbers apart.
    Io x = at.Element(0), y = at.Element(1);
    Convert(x, position.nX);
    Convert(y, position.nY);
}

void Fields(Io& io, RobotWayPoint& r)
{
    io("Type", r.nType)("ExecTime", r.nExecTime)("DestPoint", r.szDestPoint)("Position", r.stuPosition);
    io("LinearVelocity", r.nLinearVelocity)("DestAngle", r.nDestAngle)("AngleVelocity", r.nAngleVelocity);
    io("ShelfAngle", r.nShelfAngle)("FreePlan", r.bFreePlan)("BodyAngleType", r.nBodyAngleType);
    io("Attribute", r.nAttribute);
}

void Fields(Io& io, RobotActionCommand& r)
{
    io("Cmd", r.emCmd)("Async", r.nAsync);
    io("Param0", r.nParam0)("Param1", r.nParam1)("Param2", r.nParam2)("Param3", r.nParam3);
    io("NeedACK", OnlyOne{r.nNeedACK})("ID", r.szID)("Timeout", r.nTimeout);
    io("Param4", r.szParam4)("FailureHandle", r.nFailureHandle);
}

void Fields(Io& io, RobotAction& r)  // {"Arm": [commands]}
{
    // The kind is the name of the member, not a value, so reading has to try the known names.
    // Entry 0 is no kind and is skipped. For the example above the search stops at entry 2,
    // emDeviceKind becomes 2, and its Name() then finds the list.
    if (io.reads) {
        const auto sent = [&](const char* kind) { return io.Has(kind); };
        const auto kind = std::find_if(std::begin(kRobotDeviceKinds) + 1, std::end(kRobotDeviceKinds), sent);
        // An unknown kind leaves the action as it was, with no commands read.
        if (kind == std::end(kRobotDeviceKinds)) return;
        r.emDeviceKind = int32_t(kind - kRobotDeviceKinds);
    }
    io.IfArray(r.emDeviceKind.Name(), List{r.nCommandCount, r.stuCommands});
}

void Convert(Io& at, RobotDate& date)
{
    // TimeText works on a DateTime, so the date passes through a local one with its time at zero.
    // When reading, the result has to be copied back or it would be lost.
    DateTime time{date.nYear, date.nMonth, date.nDay, 0, 0, 0};
    Convert(at, TimeText{time, Date});
    if (at.reads) date = {time.nYear, time.nMonth, time.nDay};
}

void Fields(Io& io, RobotTaskTiming& r)
{
    io("Enable", FlagOne{r.nEnable})("StartDate", r.stuStartDate)("Time", r.stuTime)("Week", r.nWeek);
    io("EndDate", r.stuEndDate)("MonthDay", r.nMonthDay);
}

void Fields(Io& io, RobotTaskEndPosition& r)
{
    io("Position", r.stuPosition);
    // nAngle is unsigned, but is written as a signed number: 4294967206 goes out as -90.
    if (io.reads)
        io("Angle", r.nAngle);
    else
        io("Angle", Signed{r.nAngle});
}

void Fields(Io& io, RobotTaskInfo& r)
{
    io("ID", r.szID)("Name", r.szName)("Source", r.emSource)("Type", r.nType);
    io("Priority", r.nPriority)("StartPoint", r.szStartPoint)("EndPoint", r.szEndPoint);
    // Both lists may be left out of a written task, which is why RobotTaskUpdateParam looks for
    // them afterwards.
    io.IfArray("WayPoints", List{r.nWayPointCount, r.stuWayPoints});
    io.IfArray("Actions", List{r.nActionCount, r.stuActions});
    io("Timing", r.stuTiming)("Timeout", r.nTimeout)("NeedACK", OnlyOne{r.nNeedACK});
    io.IfPresent("EndPosition", r.stuEndPosition)("Area", r.szArea);
}

void Fields(Io& io, RobotTaskList& r)
{
    io("Task", List{r.nTaskCount, r.stuTasks});
}

bool Fields(Io& io, RobotTaskAnswer& r)
{
    // Only the presence of the array is checked, so an empty one still counts as an answer with no
    // tasks.
    if (!io.Has("Info", arrayValue)) return false;
    io("Info", List{r.nTaskCount, r.stuTasks});
    return true;
}

void Fields(Io& io, RobotTaskFailedItem& r)
{
    io("TaskID", r.szTaskID)("Error", r.szError);
}

void Fields(Io& io, RobotTaskFailedList& r)
{
    io.IfArray("FailedList", List{r.nFailedCount, r.stuItems});
}

void Fields(Io& io, RobotTaskIdParam& r)
{
    io("TaskID", List{r.nTaskCount, r.szTaskIDs});
}

bool Fields(Io& io, RobotTaskChoice& r)
{
    // The same list as in RobotTaskIdParam, but an order without an id gives false, while a query
    // may go without.
    return io.Targets("TaskID", List{r.nTaskCount, r.szTaskIDs});
}

void Fields(Io& io, RobotTaskUpdateParam& r)
{
    io("TaskID", r.szTaskID)("Task", r.stuTask);
    if (io.reads || r.stuTask.original) return;
    // Has to follow the writing of Task, so that just the missing lists are added. A task with
    // three way points and no actions keeps its way points and gets an empty Actions array.
    Value& task = io.Out()["Task"];
    for (const char* list : {"WayPoints", "Actions"}) {
        if (!task.isMember(list)) task[list] = Value(arrayValue);
    }
}

void Fields(Io& io, RobotTaskPathParam& r)
{
    io("TaskID", r.szTaskID)("Type", r.emType);
    // With no way points an empty array is written, so that the member is still there.
    io("WayPoints", List{r.nWayPointCount, r.stuWayPoints, ArrayWhenEmpty});
}

void Fields(Io& io, RobotTaskResumeItem& r)
{
    io("TaskID", r.szTaskID)("WayPoints", List{r.nWayPointCount, r.stuWayPoints});
}

bool Convert(Io& at, RobotTaskResumeParam& r)
{
    Convert(at, List{r.nCount, r.stuItems});
    // An empty list is accepted when reading and refused when writing.
    return at.reads || r.nCount > 0;
}

void Fields(Io& io, RobotTaskState& r)
{
    io("TaskID", r.szTaskID)("State", r.emState)("Reason", r.emReason);
    io.At("SliceState")("State", r.emSliceState)("SliceID", r.szSliceID);
    io("TaskProgress", r.nTaskProgress)("RemainTime", r.nRemainTime);
    // IfPresent does not touch a number that is missing, so without this a record used again would
    // keep its former error. A number outside the range, such as 30000, becomes -1.
    if (io.reads) r.nErrorNumber = 0;
    io.IfPresent("ErrorNumber", Range{r.nErrorNumber, 0, 25097, -1});
}

bool Fields(Io& io, RobotTaskStateList& r)
{
    if (!io.Has("States", arrayValue)) return false;
    io("States", List{r.nStateCount, r.stuStates});
    return true;
}

void Fields(Io& io, RobotTaskAckParam& r)
{
    // ACK names both the outer object and the member in it that holds the kind of answer.
    Io ack = io.At("ACK");
    ack("TaskID", r.szTaskID)("ACK", r.emACK);
    // For the other kinds szNewTaskId is not sent, even when it is filled.
    if (r.emACK.Is("NewTask")) ack.At("Data")("NewTaskId", r.szNewTaskId);
}

void Fields(Io& io, RobotTaskGroupInfo& r)
{
    io("GroupID", r.szGroupID)("GroupType", r.nGroupType)("Priority", r.nPriority)("Timing", r.stuTiming);
    io("Timeout", r.nTimeout);
}

void Fields(Io& io, RobotTaskGroupParam& r)
{
    io("TaskGroupInfo", r.stuGroupInfo)("Task", r.tasks);
}

bool Fields(Io& io, RobotTaskToGroupParam& r)
{
    // Checked before anything is written, so a refused request leaves no half-filled parameters.
    if (!io.reads && r.tasks.empty()) return false;
    io("TaskGroupID", r.szTaskGroupID)("TaskID", r.szTaskID)("Task", r.tasks);
    return true;
}

void Fields(Io& io, RobotTaskFailedBuffer& r)
{
    io("FailedList", r.items);
}

void Convert(Io& at, RobotTaskIdItem& item)
{
    // Each id is a bare string in the list, not an object with a TaskID.
    Convert(at, item.szTaskID);
}

void Fields(Io& io, RobotTaskIdBuffer& r)
{
    io("IdList", r.ids);
}

// ---- reports ----

// Without a state it is no report.
template <class T>
static bool States(Io& io, T& r)
{
    // Done before the check below, so the serial number may be set even when the result is false.
    io.IfPresent("SerialNumber", r.szSerialNumber);
    // An empty array is refused here, whereas RobotTaskStateList accepts it.
    if (!io.HasElements("States", 1)) return false;
    io("States", r.states);
    return true;
}

bool Fields(Io& io, RobotTaskStateNotice& r)
{
    return States(io, r);
}

void Fields(Io& io, RobotActionState& r)
{
    io("ID", r.szID)("State", r.emState)("Reason", r.emReason);
    io("TaskId", r.szTaskId)("CMD", r.szCMD);
}

bool Fields(Io& io, RobotActionStateNotice& r)
{
    return States(io, r);
}

bool Fields(Io& io, RobotPathPlanNotice& r)
{
    io.IfPresent("SerialNumber", r.szSerialNumber);
    // Unlike the states above, the positions may be an empty array.
    if (!io.Has("Positions", arrayValue)) return false;
    io("Positions", List{r.nPositionCount, r.stuPositions});
    return true;
}

void Fields(Io& io, RobotTargetInfo& r)
{
    io("TargetID", r.szTargetID)("TaskID", r.szTaskID)("TaskEndTime", r.stuTaskEndTime);
    io("TargetViewID", r.szTargetViewID)("TargetAnalyseResult", r.szTargetAnalyseResult);
    io("TargetStatus", r.szTargetStatus)("TargetRect", r.nTargetRect)("SerialNumber", r.szSerialNumber);
    // Types 8 and 9 are kept here, while RobotMediaFileInfo reads them as 0.
    io("ReportID", r.szReportID)("TargetType", Range{r.nTargetType, 0, 9, 0});
}

void Fields(Io& io, RobotTargetClient& r)
{
    io.Optional("ClientID", r.szClientID);
    // Announced only along with a client id, as the reports are then to be confirmed with
    // CReqRobotConfirmReport.
    if (!io.reads && r.szClientID[0]) io.Out()["Support"] = "Ack";
}

void Fields(Io& io, RobotActionAckParam& r)
{
    io.At("ACK")("ID", r.szID)("ACK", r.emACK);
}

bool CReqRobotConfirmReport::PackParams(Value& root)
{
    root["params"]["proc"] = GetId();
    // The result of the base is passed on, so a failure to pack the report id still reaches the
    // caller.
    return Request::PackParams(root);
}

bool Fields(Io& io, RobotTaskGroupIdParam& r)
{
    return io.Targets("TaskGroupID", r.szTaskGroupID);
}

}  // namespace kt::robots
