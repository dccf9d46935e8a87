#include "ktprotocolstack/devices/TrafficParking.h"

namespace kt::devices {

void Fields(Io& io, ParkingSpaceStatusInfo& r)
{
    io("Lane", r.nLane)("CustomParkNo", r.szCustomParkNo)("Status", r.emStatus);
    io("SpaceType", Range{r.nSpaceType, 0, 1, -1});
}

void Fields(Io& io, ParkingAreaStatus& r)
{
    io("Name", r.szName)("Count", r.nCount)("SpaceType", Range{r.nSpaceType, 0, 1, -1})("RemainCnt", r.nRemainCnt);
}

void Fields(Io& io, ParkingSpaceStatusResult& r)
{
    io("status", List{r.nRetSpaces, r.pstuSpaces, r.nMaxSpaces, 0})("sceneType", r.emSceneType);
    io("statisticsMode", r.emStatisticsMode)("areaStatus", List{r.nAreaNum, r.stuAreas});
}

}  // namespace kt::devices
