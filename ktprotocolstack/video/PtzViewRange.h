// Points the field of view at a place, or fits it to an object.
#pragma once

#include "ktprotocolstack/base/Request.h"

namespace kt::video {

struct ViewRangeGpsParam
{
    // The one member with an initialiser: without {} or explicit values the other numbers are
    // indeterminate. Fields doesn't map it, so it isn't part of the message.
    uint32_t dwSize = sizeof(ViewRangeGpsParam);
    int32_t nChannel;
    double dbLongitude;
    double dbLatitude;
};
void Fields(Io& io, ViewRangeGpsParam& param);

struct ViewRangeObjectParam
{
    uint32_t dwSize = sizeof(ViewRangeObjectParam);
    int32_t nChannel;
    int32_t nDistance;
    int32_t nWidth;
    int32_t nScreenRatio;
};
void Fields(Io& io, ViewRangeObjectParam& param);

using CReqSetViewRangeByGPS = Request<"PtzViewRange.setViewRangeByGPS", ViewRangeGpsParam, None, Answer::Result>;
using CReqSetViewRangeByObject =
    Request<"PtzViewRange.setViewRangeByObject", ViewRangeObjectParam, None, Answer::Result>;

// Named gets its names from this table alone, so their order is part of the type: don't sort or
// insert without checking stored values.
inline constexpr const char* kLightSwitchModes[] = {"", "On", "Off", "Auto"};
using LightSwitchMode = Named<kLightSwitchModes>;

inline constexpr const char* kLightLevels[] = {"", "High", "Medium", "Low"};
using LightLevel = Named<kLightLevels>;

struct LightModeSetting
{
    LightSwitchMode emMode;
    LightLevel emLight;
    Original original;
};
void Fields(Io& io, LightModeSetting& setting);
// Packing and parsing share one Fields, so a key changed there changes both directions.
inline constexpr auto PackLightMode = &PackRecord<LightModeSetting>;
inline constexpr auto ParseLightMode = &ParseRecord<LightModeSetting>;

}  // namespace kt::video
