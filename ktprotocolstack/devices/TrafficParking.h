// Which parking spaces are taken.
#pragma once

#include "ktprotocolstack/base/Request.h"

namespace kt::devices {

struct ParkingSpaceStatusInfo
{
    int32_t nLane;
    int32_t emStatus;  // 1: taken, 2: free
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

struct ParkingSpaceStatusResult
{
    uint32_t dwSize;
    ParkingSpaceStatusInfo* pstuSpaces;  // the caller's
    uint32_t nMaxSpaces;
    int32_t nRetSpaces;
    int32_t emSceneType;
    int32_t emStatisticsMode;
    ParkingAreaStatus stuAreas[10];
    int32_t nAreaNum;
};
void Fields(Io& io, ParkingSpaceStatusResult& r);

using CReqGetAllParkingSpaceStatus = Request<"trafficParking.getAllParkingSpaceStatus", None, ParkingSpaceStatusResult>;

}  // namespace kt::devices
