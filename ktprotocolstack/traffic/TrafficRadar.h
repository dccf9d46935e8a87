// What a traffic radar follows. The requests go to the instance that the first one opens.
#pragma once

#include "ktprotocolstack/base/Request.h"

namespace kt::traffic {

struct TrafficRadarObjectInfo
{
    uint32_t id;
    uint32_t verticalPos;
    uint32_t horizontalPos;
    uint32_t objectLen;
    uint8_t byReserved[16];
};
void Fields(Io& io, TrafficRadarObjectInfo& r);

struct TrafficRadarObjectsInfo
{
    static constexpr bool kCallers = true;

    uint32_t dwSize = sizeof(TrafficRadarObjectsInfo);
    int32_t maxCount;
    TrafficRadarObjectInfo* objects;  // allocated by the caller
    int32_t retCount;
};
static_assert(sizeof(TrafficRadarObjectsInfo) == 24);
void Fields(Io& io, TrafficRadarObjectsInfo& r);

struct TrafficRadarObjectExInfo
{
    uint32_t id;
    uint32_t belongId;
    int32_t objectType;  // 0 to 62, -1: another
    uint32_t radarObjAtt;
    uint32_t radarObjSource;
    uint32_t videoObjAtt;
    uint32_t verticalPos;
    uint32_t horizontalPos;
    uint32_t objectLen;
    double speedX;
    double speedY;
    uint8_t byReserved[80];
};
void Fields(Io& io, TrafficRadarObjectExInfo& r);

struct TrafficRadarObjectsExInfo
{
    static constexpr bool kCallers = true;

    uint32_t dwSize = sizeof(TrafficRadarObjectsExInfo);
    int32_t objectNum;
    int32_t maxCount;
    int32_t retCount;
    TrafficRadarObjectExInfo* objects;  // allocated by the caller
};
static_assert(sizeof(TrafficRadarObjectsExInfo) == 24);
void Fields(Io& io, TrafficRadarObjectsExInfo& r);

using CReqTrafficRadarFactoryInstance = Instance<"trafficRadar.factory.instance", Member<"channel", int32_t>>;
using CReqTrafficRadarGetObject = Request<"trafficRadar.getObject", None, TrafficRadarObjectsInfo>;
using CReqTrafficRadarGetObjectEx = Request<"trafficRadar.getObjectEx", None, TrafficRadarObjectsExInfo>;
using CReqTrafficRadarDestory = Request<"trafficRadar.destroy">;

}  // namespace kt::traffic
