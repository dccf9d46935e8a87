// Which parking spaces are taken.
#pragma once

#include "ktprotocolstack/base/Names.h"
#include "ktprotocolstack/base/Request.h"

namespace kt::devices {

using ParkingSpaceState = SpaceOccupancy;

struct ParkingSpaceStatusInfo
{
    int32_t nLane;
    ParkingSpaceState emStatus;
    char szCustomParkNo[32];
    int32_t nSpaceType;  // 0 or 1, -1: not known
};
void Fields(Io& io, ParkingSpaceStatusInfo& r);

struct ParkingAreaStatus
{
    char szName[32];
    uint32_t nCount;
    int32_t nSpaceType;  // 0 or 1, -1: not known
    int32_t nRemainCnt;
};
void Fields(Io& io, ParkingAreaStatus& r);

inline constexpr const char* kParkingSceneTypes[] = {"", "ParkingSpace", "ParkingStatistics"};
using ParkingSceneType = Named<kParkingSceneTypes>;

using ParkingStatisticsMode = StatisticsMode;

struct ParkingSpaceStatusResult
{
    static constexpr bool kCallers = true;

    uint32_t dwSize = sizeof(ParkingSpaceStatusResult);
    ParkingSpaceStatusInfo* pstuSpaces;  // allocated by the caller
    uint32_t nMaxSpaces;
    int32_t nRetSpaces;
    ParkingSceneType emSceneType;
    ParkingStatisticsMode emStatisticsMode;
    ParkingAreaStatus stuAreas[10];
    int32_t nAreaNum;
};
void Fields(Io& io, ParkingSpaceStatusResult& r);

using CReqGetAllParkingSpaceStatus = Request<"trafficParking.getAllParkingSpaceStatus", None, ParkingSpaceStatusResult>;

}  // namespace kt::devices
