// Pictures that show where people were during a period. The later requests go to the instance that the first one opens.
#pragma once

#include "ktprotocolstack/base/Time.h"

namespace kt::site {

inline constexpr NamedNumber kDataTypes[] = {{"Graydata", 1}, {"Sourcedata", 2}, {"", 1}};
using DataType = Named<kDataTypes>;

struct HeatMapPicParam
{
    uint32_t dwSize = sizeof(HeatMapPicParam);
    QX_DateTimeEx startTime;
    QX_DateTimeEx endTime;
    uint32_t planId;  // 0: none
    DataType type;
    int32_t ptzPresetId;
};
void Fields(Io& io, HeatMapPicParam& r);

struct HeatMapPicInfo
{
    uint32_t dwSize = sizeof(HeatMapPicInfo);
    int32_t width;
    int32_t height;
    int32_t average;
    uint32_t planId;
    DataType type;
    uint32_t max;
    uint32_t min;
    uint32_t ptzPresetId;
};
void Fields(Io& io, HeatMapPicInfo& r);

struct HeatMapCapsInfo
{
    uint32_t dwSize = sizeof(HeatMapCapsInfo);
    BOOL supportSourcedata;
};
void Fields(Io& io, HeatMapCapsInfo& r);

using CReqQueryHeatMapInstance = Instance<"HeatMap.factory.instance", Member<"channel", int32_t>>;
using CReqQueryHeatMap = Request<"HeatMap.getPicByTime", HeatMapPicParam, HeatMapPicInfo, Answer::Always>;
using CReqQueryHeatMapDestroy = Request<"HeatMap.destroy">;

}  // namespace kt::site
