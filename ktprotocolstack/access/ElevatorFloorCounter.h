// Where a lift is and how fast it goes.
#pragma once

#include "ktprotocolstack/base/Request.h"

namespace kt::access {

struct ElevatorWorkInfoParam
{
    uint32_t dwSize = sizeof(ElevatorWorkInfoParam);
    int32_t nChannel;
    uint8_t byReserved[256];
};
static_assert(sizeof(ElevatorWorkInfoParam) == 264);
void Fields(Io& io, ElevatorWorkInfoParam& r);

struct ElevatorWorkInfo
{
    uint32_t dwSize = sizeof(ElevatorWorkInfo);
    uint32_t nElevatorWorkState;
    char szElevatorFloor[32];
    uint32_t nElevatorWorkSpeed;
    BOOL bIsCheckFloor;
    uint8_t byReserved[256];
};
static_assert(sizeof(ElevatorWorkInfo) == 304);
void Fields(Io& io, ElevatorWorkInfo& r);

using CReqElevatorGetElevatorWorkInfo =
    Request<"ElevatorFloorCounter.getElevatorWorkInfo", ElevatorWorkInfoParam, ElevatorWorkInfo, Answer::Result>;

}  // namespace kt::access
