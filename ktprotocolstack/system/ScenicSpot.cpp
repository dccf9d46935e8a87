#include "ktprotocolstack/system/ScenicSpot.h"

#include <utility>

namespace kt::system {

void Fields(Io& io, ScenicPointInfo& r)
{
    io.IfPresent("Index", r.nIndex).IfPresent("Enable", r.bEnable).IfPresent("TitleAttribute", r.bTitleAttribute);
    io.IfPresent("Point", r.nPoint).IfPresent("TitleName", r.szTitleName).IfPresent("TitleType", r.nTitleType);
    io("ShapType", Lenient{Range{r.nShapeType, 0, 1, -1}});
    io("Polygon", Points{r.nPolygonCount, r.stuPolygon, InPlace});
    // Devices answer with another name, and in another order, than they expect.
    io.IfPresent(io.reads ? "Postion" : "Position", r.nPosition);
    io.Expects("Position", "Postion");
    if (io.reads && !io.In()["Postion"].isNull()) std::swap(r.nPosition[1], r.nPosition[2]);
}

void Fields(Io& io, ScenicPointQuery& r)
{
    io("channel", r.nChannel)("offset", r.nOffset)("limit", r.nLimit);
}

void Fields(Io& io, ScenicPointList& r)
{
    io.IfPresent("total", r.nTotal)("PointInfos", List{r.nCount, r.stuPoints});
}

void Fields(Io& io, ScenicPointSetParam& r)
{
    io("channel", r.nChannel)("SyncToChannels", List{r.nSyncCount, r.nSyncToChannels});
    Convert(io, r.stuPoint);
}

void Fields(Io& io, ScenicPointSetResult& r)
{
    if (io.Has("SyncToChannels", arrayValue)) io("SyncToChannels", List{r.nCount, r.nSyncToChannels});
}

void Fields(Io& io, ScenicSpotCaps& r)
{
    Io caps = io.At("caps");
    caps.IfPresent("Enable", r.bEnable).IfPresent("TotalNum", r.nTotalNum).IfPresent("RegionNum", r.nRegionNum);
    caps("SyncToChannels", List{r.nSyncCount, r.nSyncToChannels});
}

void Fields(Io& io, ScenicTurnParam& r)
{
    io("channel", r.nChannel)("Index", r.nIndex);
}

void Fields(Io& io, ScenicSpotCapsQuery& r)
{
    io("channel", r.nChannel);
}

}  // namespace kt::system
