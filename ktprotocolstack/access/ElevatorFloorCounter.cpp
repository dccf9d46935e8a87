#include "ktprotocolstack/access/ElevatorFloorCounter.h"

namespace kt::access {

void Fields(Io& io, ElevatorWorkInfoParam& r)
{
    io("Channel", r.nChannel);
}

void Fields(Io& io, ElevatorWorkInfo& r)
{
    io.IfPresent("ElevatorFloor", r.szElevatorFloor).IfPresent("ElevatorWorkState", r.nElevatorWorkState);
    io.IfPresent("ElevatorWorkSpeed", r.nElevatorWorkSpeed).IfBool("IsCheckFloor", r.bIsCheckFloor);
}

}  // namespace kt::access
