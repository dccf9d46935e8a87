// The places to which drones return instead of home.
#pragma once

#include "ktprotocolstack/robots/UavFrame.h"

namespace kt::robots {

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

using CReqSetRallyPoints = UavRequest<"uavRallyPoints.set", std::vector<NET_UAV_RALLY_POINT>>;
using CReqGetRallyPoints = UavRequest<"uavRallyPoints.get", std::vector<NET_UAV_RALLY_FETCH>, NET_UAV_RALLY_POINT>;
using CReqNotifyUAVRallyPoint = UavNotification<"client.notifyRallyPoints", NET_UAV_RALLY_POINT>;

}  // namespace kt::robots
