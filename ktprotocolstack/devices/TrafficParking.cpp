#include "ktprotocolstack/devices/TrafficParking.h"

namespace kt::devices {

void Fields(Io& io, ParkingSpaceStatusInfo& r)
{
    static constexpr const char* kStates[] = {"", "Park", "NoPark"};
    io("Lane", r.nLane)("CustomParkNo", r.szCustomParkNo)("Status", Names{r.emStatus, kStates});
    io("SpaceType", Range{r.nSpaceType, 0, 1, -1});
}

void Fields(Io& io, ParkingAreaStatus& r)
{
    io("Name", r.szName)("Count", r.nCount)("SpaceType", Range{r.nSpaceType, 0, 1, -1})("RemainCnt", r.nRemainCnt);
}

void Fields(Io& io, ParkingSpaceStatusResult& r)
{
    static constexpr const char* kScenes[] = {"", "ParkingSpace", "ParkingStatistics"};
    static constexpr const char* kModes[] = {"", "AreaMode", "SpaceMode"};
    io("status", List{r.nRetSpaces, r.pstuSpaces, r.nMaxSpaces, 0})("sceneType", Names{r.emSceneType, kScenes});
    io("statisticsMode", Names{r.emStatisticsMode, kModes})("areaStatus", List{r.nAreaNum, r.stuAreas});
}

}  // namespace kt::devices
