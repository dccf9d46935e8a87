// The hottest and the coldest spot in the picture of a thermal camera, and the temperatures inside it.
#pragma once

#include "ktprotocolstack/base/Geometry.h"

namespace kt::devices {

struct HotColdSpotInfo
{
    uint32_t dwSize = sizeof(HotColdSpotInfo);
    ShortPoint stuHotPoint;
    ShortPoint stuColdPoint;
    float fHotSpotValue;
    float fColdSpotValue;
    int32_t nTemperatureUnit;
};
void Fields(Io& io, HotColdSpotInfo& info);

struct ThermoReceptorParam
{
    uint32_t dwSize = sizeof(ThermoReceptorParam);
    int32_t nHourseTemp;
    int32_t nTECTemp;
    int32_t nBoardTemp;
};
void Fields(Io& io, ThermoReceptorParam& param);

struct TemperChannelQuery
{
    uint32_t dwSize = sizeof(TemperChannelQuery);
    int32_t nChannel;
};
void Fields(Io& io, TemperChannelQuery& r);

struct ThermoReceptorQuery
{
    uint32_t dwSize = sizeof(ThermoReceptorQuery);
    int32_t nChannel;
};
void Fields(Io& io, ThermoReceptorQuery& r);

using ReqRadiometryGetCurrentHotColdSpotInfo =
    Request<"TemperCorrection.getCurrentHotColdSpot", TemperChannelQuery, HotColdSpotInfo, Answer::Boolean>;
using CReqGetThermoReceptorParam =
    Request<"TemperCorrection.getThermoReceptorParam", ThermoReceptorQuery, ThermoReceptorParam, Answer::Boolean>;

}  // namespace kt::devices
