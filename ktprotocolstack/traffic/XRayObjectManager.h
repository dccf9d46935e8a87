// The objects that a scanner can be told to look for.
#pragma once

#include "ktprotocolstack/base/Request.h"

namespace kt::traffic {

struct XRayObjectCapsItem
{
    char type[64];
    char name[64];
    int32_t model;  // 0 or 1, -1: another
    uint8_t byReserved[1020];
};
void Fields(Io& io, XRayObjectCapsItem& r);

struct XRayObjectManagerCaps
{
    uint32_t dwSize = sizeof(XRayObjectManagerCaps);
    int32_t count;
    XRayObjectCapsItem objects[128];
    int32_t supportXRayCustomItem;  // 0 or 1, -1: another
};
static_assert(sizeof(XRayObjectManagerCaps) == 147468);
void Fields(Io& io, XRayObjectManagerCaps& r);

using CReqGetXRayObjectManagerCaps = Request<"XRayObjectManager.getCaps", None, XRayObjectManagerCaps>;

}  // namespace kt::traffic
