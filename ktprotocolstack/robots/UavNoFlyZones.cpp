#include "ktprotocolstack/robots/UavNoFlyZones.h"

namespace kt::robots {

void Layout(UavPayload& at, NET_UAV_FENCE_POINT& r)
{
    at(0, r.fValues)(16, r.wValues)(20, r.nPointCount)(22, r.byValues);
}

void Layout(UavPayload& at, NET_UAV_FENCE_FETCH& r)
{
    at(0, r.wValue)(2, r.byValues);
}

}  // namespace kt::robots
