// The missions, parameters, rally points and no-fly zones of drones.
#pragma once

#include "ktprotocolstack/robots/UavService.h"

namespace kt::robots {

// ---- missions ----

struct NET_UAV_WAYPOINT
{
    static constexpr UavMessage kMessage = UAV_MISSION_ITEM::kMessage;
    int32_t nCurrent;
    int32_t nAutoContinue;
    int32_t nSeq;
    int32_t nType;  // of the command
    UAV_COMMAND_PARAM stParam;
};
void Layout(UavPayload& at, NET_UAV_WAYPOINT& r);

using CReqReadUAVMission = UavRequest<"uavMission.readWaypoints", None, NET_UAV_WAYPOINT, Answer::Any>;
using CReqWriteUAVMission = UavRequest<"uavMission.writeWaypoints", NET_UAV_WAYPOINT, None, Answer::Any>;

inline constexpr const char* kWaypointEvents[] = {"", "WP_UPLOAD", "WP_DOWNLOAD"};
using WaypointEvent = Named<kWaypointEvents>;

inline constexpr const char* kWaypointStates[] = {"", "Begin", "Underway", "Success", "Fail"};
using WaypointState = Named<kWaypointStates>;

struct NET_UAV_WAYPOINT_EVENT
{
    WaypointEvent emType;
    WaypointState emState;
    int32_t nCount;
    int32_t nIndex;
};
void Fields(Io& io, NET_UAV_WAYPOINT_EVENT& r);

using CReqNotifyUAVMission = Notification<"client.notifyWaypointEvent", NET_UAV_WAYPOINT_EVENT>;

using CReqRallyDetachPoint = Detach<"uavMission.detach">;
using CReqFenceDetachPoint = Detach<"uavNoFlyZones.detach">;

// ---- parameters ----

const char* GetUAVParamName(int position);
int GetUAVParamIndex(const std::string& name);  // -1: not known

struct NET_UAV_PARAM_GET
{
    static constexpr UavMessage kMessage{20, 20};
    int32_t nTargetSystem;
    int32_t nTargetComponent;
    int32_t nParam;  // its place among the names
};
void Layout(UavPayload& at, NET_UAV_PARAM_GET& r);

struct NET_UAV_PARAM_SET
{
    static constexpr UavMessage kMessage{23, 23};
    int32_t nTargetSystem;
    int32_t nTargetComponent;
    int32_t nParam;
    float fValue;
};
void Layout(UavPayload& at, NET_UAV_PARAM_SET& r);

struct NET_UAV_PARAM
{
    static constexpr UavMessage kMessage{22, 25};
    int32_t nParam;  // -1: not known
    float fValue;
};
void Layout(UavPayload& at, NET_UAV_PARAM& r);

using CReqGetUAVParam = UavRequest<"uavParams.get", NET_UAV_PARAM_GET, NET_UAV_PARAM>;
using CReqSetUAVParam = UavRequest<"uavParams.set", NET_UAV_PARAM_SET>;
using CReqNotifyUAVParam = UavNotification<"client.notifyUAVParams", NET_UAV_PARAM, true>;

// ---- places to return to, and zones to keep out of ----

struct NET_UAV_RALLY_POINT
{
    static constexpr UavMessage kMessage{175, 19};
    int32_t nLatitude;  // 10,000,000 is a degree
    int32_t nLongitude;
    int16_t nAltitude;
    int16_t nBreakAltitude;
    uint16_t nLandDirection;
    uint8_t nTargetSystem;
    uint8_t nTargetComponent;
    uint8_t nIndex;
    uint8_t nPointCount;  // set by the request
    uint8_t nFlags;
};
void Layout(UavPayload& at, NET_UAV_RALLY_POINT& r);

struct NET_UAV_RALLY_FETCH
{
    static constexpr UavMessage kMessage{176, 3};
    uint8_t nTargetSystem;
    uint8_t nTargetComponent;
    uint8_t nIndex;
};
void Layout(UavPayload& at, NET_UAV_RALLY_FETCH& r);

struct NET_UAV_FENCE_POINT
{
    static constexpr UavMessage kMessage{160, 27};
    float fValues[4];
    uint16_t wValues[2];
    uint16_t nPointCount;  // set by the request
    uint8_t byValues[5];
};
void Layout(UavPayload& at, NET_UAV_FENCE_POINT& r);

struct NET_UAV_FENCE_FETCH
{
    static constexpr UavMessage kMessage{161, 4};
    uint16_t wValue;
    uint8_t byValues[2];
};
void Layout(UavPayload& at, NET_UAV_FENCE_FETCH& r);

using CReqSetRallyPoints = UavRequest<"uavRallyPoints.set", NET_UAV_RALLY_POINT>;
using CReqGetRallyPoints = UavRequest<"uavRallyPoints.get", NET_UAV_RALLY_FETCH, NET_UAV_RALLY_POINT>;
using CReqNotifyUAVRallyPoint = UavNotification<"client.notifyRallyPoints", NET_UAV_RALLY_POINT>;
using CReqFenceSetPoints = UavRequest<"uavNoFlyZones.set", NET_UAV_FENCE_POINT>;
using CReqFenceFetchPoints = UavRequest<"uavNoFlyZones.get", NET_UAV_FENCE_FETCH, NET_UAV_FENCE_POINT>;
using CReqNotifyUAVFencePoint = UavNotification<"client.notifyNoFlyZones", NET_UAV_FENCE_POINT>;

}  // namespace kt::robots
