// The zones that drones keep out of.
#pragma once

#include "ktprotocolstack/robots/UavFrame.h"

namespace kt::robots {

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

using CReqFenceSetPoints = UavRequest<"uavNoFlyZones.set", std::vector<NET_UAV_FENCE_POINT>>;
using CReqFenceFetchPoints = UavRequest<"uavNoFlyZones.get", std::vector<NET_UAV_FENCE_FETCH>, NET_UAV_FENCE_POINT>;
using CReqNotifyUAVFencePoint = UavNotification<"client.notifyNoFlyZones", NET_UAV_FENCE_POINT>;
using CReqFenceDetachPoint = Detach<"uavNoFlyZones.detach", Answer::Default, ProcAlways>;

}  // namespace kt::robots
