// Which parking spaces are taken.
#pragma once

#include "ktprotocolstack/base/Names.h"
#include "ktprotocolstack/base/Request.h"

namespace kt::devices {

struct ParkingSpaceStatusInfo
{
    int32_t nLane;
    ParkingSpaceStatusState emStatus;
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

inline constexpr const char* kParkingSpaceStatusScenes[] = {"", "ParkingSpace", "ParkingStatistics"};
using ParkingSpaceStatusScene = Named<kParkingSpaceStatusScenes>;

struct ParkingSpaceStatusResult
{
    static constexpr bool kCallers = true;

    uint32_t dwSize = sizeof(ParkingSpaceStatusResult);
    ParkingSpaceStatusInfo* pstuSpaces;  // the caller's
    uint32_t nMaxSpaces;
    int32_t nRetSpaces;
    ParkingSpaceStatusScene emSceneType;
    StatisticsMode emStatisticsMode;
    ParkingAreaStatus stuAreas[10];
    int32_t nAreaNum;
};
void Fields(Io& io, ParkingSpaceStatusResult& r);

using CReqGetAllParkingSpaceStatus = Request<"trafficParking.getAllParkingSpaceStatus", None, ParkingSpaceStatusResult>;

}  // namespace kt::devices
