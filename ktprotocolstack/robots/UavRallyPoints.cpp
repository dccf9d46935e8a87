#include "ktprotocolstack/robots/UavRallyPoints.h"

namespace kt::robots {

void Layout(UavPayload& at, NET_UAV_RALLY_POINT& r)
{
    at(0, r.nLatitude)(4, r.nLongitude)(8, r.nAltitude)(10, r.nBreakAltitude)(12, r.nLandDirection);
    at(14, r.nTargetSystem)(15, r.nTargetComponent)(16, r.nIndex)(17, r.nPointCount)(18, r.nFlags);
}

void Layout(UavPayload& at, NET_UAV_RALLY_FETCH& r)
{
    at(0, r.nTargetSystem)(1, r.nTargetComponent)(2, r.nIndex);
}

}  // namespace kt::robots
