#include "ktprotocolstack/robots/UavMission.h"

#include "Utils/Log.h"

#include <algorithm>

namespace kt::robots {

static bool ReadWaypoint(UavPayload& at, NET_UAV_WAYPOINT& r)
{
    UAV_MISSION_ITEM item{};
    Layout(at, item);
    UAV_COMMAND_LONG form{{}, item.nCommand, item.nTargetSystem, item.nTargetComponent, 0};
    std::ranges::copy(item.fParam, form.fParam);
    const std::optional<CUAVCommand> command = CreateUAVCommandByLong(form);
    if (!command) return false;
    r = {item.nCurrent, item.nAutoContinue, item.nSeq, command->GetType(), command->GetParam()};
    return true;
}

static bool WriteWaypoint(UavPayload& at, const NET_UAV_WAYPOINT& r)
{
    const std::optional<CUAVCommand> command = CreateUAVCommandByParam(r.nType, r.stParam);
    if (!command) return false;
    UAV_MISSION_ITEM item = MakeMissionItem(command->Pack());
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
