#include "ktprotocolstack/traffic/TrafficRadar.h"

namespace kt::traffic {

void Fields(Io& io, TrafficRadarObjectInfo& r)
{
    io("ID", r.id)("VerticalPos", r.verticalPos)("HorizontalPos", r.horizontalPos)("ObjectLen", r.objectLen);
}

void Fields(Io& io, TrafficRadarObjectsInfo& r)
{
    io("objects", List{r.retCount, r.objects, r.maxCount, 0});
}

void Fields(Io& io, TrafficRadarObjectExInfo& r)
{
    io("ID", r.id)("BelongId", r.belongId)("ObjectType", Range{r.objectType, 0, 62, -1})("RadarObjAtt", r.radarObjAtt);
    io("RadarObjSource", r.radarObjSource)("VideoObjAtt", r.videoObjAtt)("VerticalPos", r.verticalPos);
    io("HorizontalPos", r.horizontalPos)("ObjectLen", r.objectLen)("SpeedX", r.speedX)("SpeedY", r.speedY);
}

void Fields(Io& io, TrafficRadarObjectsExInfo& r)
{
    io("objectNum", r.objectNum)("objects", List{r.retCount, r.objects, r.maxCount, 0});
}

}  // namespace kt::traffic
