// The missions of drones: their waypoints, and how far these are on their way.
#pragma once

#include "ktprotocolstack/robots/UavService.h"

namespace kt::robots {

struct NET_UAV_WAYPOINT
{
    static constexpr UavMessage kMessage = UAV_MISSION_ITEM::kMessage;
    static constexpr char kDamagedText[] = "Failed to parse Item.";

    int32_t nCurrent;
    int32_t nAutoContinue;
    int32_t nSeq;
    UavCommandType nType = UavCommandType::Unknown;  // a mission with such a step is not sent
    UAV_COMMAND_PARAM stParam;
    int32_t nReserved[2] = {};
    UAV_MISSION_ITEM stuTold{};  // as it was read, with its frame of coordinates and what stParam does not hold
};
void Layout(UavPayload& at, NET_UAV_WAYPOINT& r);

int32_t ParseWaypointCount(const Value& value);

using CReqReadUAVMission = UavRequest<"uavMission.readWaypoints", None, NET_UAV_WAYPOINT, Answer::Any>;
using CReqWriteUAVMission = UavRequest<"uavMission.writeWaypoints", std::vector<NET_UAV_WAYPOINT>, None, Answer::Any>;

inline constexpr const char* kUavWaypointTypes[] = {"", "WP_UPLOAD", "WP_DOWNLOAD"};
using EM_UAV_WAYPOINT_TYPE = Named<kUavWaypointTypes>;

inline constexpr const char* kUavWaypointStates[] = {"", "Begin", "Underway", "Success", "Fail"};
using EM_UAV_WAYPOINT_STATE = Named<kUavWaypointStates>;

struct NET_UAV_WAYPOINT_EVENT
{
    EM_UAV_WAYPOINT_TYPE emType;
    EM_UAV_WAYPOINT_STATE emState;
    int32_t nCount;
    int32_t nIndex;
};
void Fields(Io& io, NET_UAV_WAYPOINT_EVENT& r);

class CReqNotifyUAVMission : public Notification<"client.notifyWaypointEvent", NET_UAV_WAYPOINT_EVENT>
{
protected:
    bool ParseResult(const Value& packet) override;
};

using CReqRallyDetachPoint = Detach<"uavMission.detach", Answer::Default, ProcAlways>;

}  // namespace kt::robots
