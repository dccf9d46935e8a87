#include "ktprotocolstack/robots/UavMission.h"

#include "Utils/Log.h"

#include <algorithm>

namespace kt::robots {

static std::optional<CUAVCommand> CommandOf(const UAV_MISSION_ITEM& item)
{
    UAV_COMMAND_LONG form{{}, item.nCommand, item.nTargetSystem, item.nTargetComponent, 0};
    std::ranges::copy(item.fParam, form.fParam);
    return CreateUAVCommandByLong(form);
}

static bool ReadWaypoint(UavPayload& at, NET_UAV_WAYPOINT& r)
{
    UAV_MISSION_ITEM item{};
    Layout(at, item);
    const std::optional<CUAVCommand> command = CommandOf(item);
    if (!command) return false;
    r = {item.nCurrent, item.nAutoContinue, item.nSeq, command->GetType(), command->GetParam(), {}, item};
    return true;
}

// Sends back the parameters of a waypoint as they were read, except those that were changed since.
static void KeepAsTold(const UAV_MISSION_ITEM& told, UAV_MISSION_ITEM& item)
{
    const std::optional<CUAVCommand> command = CommandOf(told);
    if (!command || told.nCommand != item.nCommand) return;
    const UAV_COMMAND_LONG before = command->Pack();
    for (size_t i = 0; i < std::size(item.fParam); ++i) {
        if (item.fParam[i] == before.fParam[i]) item.fParam[i] = told.fParam[i];
    }
    item.nFrame = told.nFrame;
}

static bool WriteWaypoint(UavPayload& at, const NET_UAV_WAYPOINT& r)
{
    const std::optional<CUAVCommand> command = CreateUAVCommandByParam(r.nType, r.stParam);
    if (!command) return false;
    UAV_MISSION_ITEM item = MakeMissionItem(command->Pack());
    KeepAsTold(r.stuTold, item);
    item.nSeq = r.nSeq;
    item.nCurrent = r.nCurrent;
    item.nAutoContinue = r.nAutoContinue;
    Layout(at, item);
    return true;
}

void Layout(UavPayload& at, NET_UAV_WAYPOINT& r)
{
    at.refused = !(at.reads ? ReadWaypoint(at, r) : WriteWaypoint(at, r));
}

int32_t ParseWaypointCount(const Value& value)
{
    return value["count"].asInt();
}

void Fields(Io& io, NET_UAV_WAYPOINT_EVENT& r)
{
    io("Type", r.emType)("State", r.emState);
    io("Count", r.nCount)("Index", r.nIndex);
}

bool CReqNotifyUAVMission::ParseResult(const Value& packet)
{
    if (packet["method"].asString() != GetMethod()) return LOG_FAIL(false, "the method is error.");
    return AttachRequest::ParseResult(packet);
}

}  // namespace kt::robots
