// Points the field of view at a place, or fits it to an object.
#pragma once

#include "ktprotocolstack/base/Request.h"

namespace kt::video {

struct ViewRangeGpsParam
{
    uint32_t dwSize;
    int32_t nChannel;
    double dbLongitude;
    double dbLatitude;
};
void Fields(Io& io, ViewRangeGpsParam& param);

struct ViewRangeObjectParam
{
    uint32_t dwSize;
    int32_t nChannel;
    int32_t nDistance;
    int32_t nWidth;
    int32_t nScreenRatio;
};
void Fields(Io& io, ViewRangeObjectParam& param);

using CReqSetViewRangeByGPS = Request<"PtzViewRange.setViewRangeByGPS", ViewRangeGpsParam, None, Answer::Result>;
using CReqSetViewRangeByObject =
    Request<"PtzViewRange.setViewRangeByObject", ViewRangeObjectParam, None, Answer::Result>;

struct LightModeSetting
{
    int32_t emMode;   // 1: on, off, automatic
    int32_t emLight;  // 1: high, medium, low
};
void Fields(Io& io, LightModeSetting& setting);

}  // namespace kt::video
