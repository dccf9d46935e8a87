// Pictures that show where people were during a period. The later requests go to the instance that the first one opens.
#pragma once

#include "ktprotocolstack/base/Time.h"

namespace kt::site {

inline constexpr NamedNumber kHeatMapDataTypes[] = {{"Graydata", 1}, {"Sourcedata", 2}, {"", 1}};  // not given: grey
using HeatMapDataType = Named<kHeatMapDataTypes>;

struct HeatMapPicParam
{
    uint32_t dwSize = sizeof(HeatMapPicParam);
    QX_DateTimeEx startTime;
    QX_DateTimeEx endTime;
    uint32_t planId;  // 0: none
    HeatMapDataType type;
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
    HeatMapDataType type;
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

struct HeatMapChannelParam
{
    uint32_t dwSize = sizeof(HeatMapChannelParam);
    int32_t channel;
};
void Fields(Io& io, HeatMapChannelParam& r);

using CReqQueryHeatMapInstance = Instance<"HeatMap.factory.instance", Member<"channel", int32_t>>;
using CReqQueryHeatMap = Request<"HeatMap.getPicByTime", HeatMapPicParam, HeatMapPicInfo, Answer::Always>;
using CReqQueryHeatMapDestroy = Request<"HeatMap.destroy">;

inline constexpr auto PackHeatMapChannel = &PackRecord<HeatMapChannelParam>;
inline constexpr auto ParseHeatMapCaps = &ParseRecord<HeatMapCapsInfo>;

}  // namespace kt::site
