// Smoke detectors.
#pragma once

#include "ktprotocolstack/base/Names.h"
#include "ktprotocolstack/base/Request.h"

namespace kt::face {

struct SmokeChannelParam
{
    uint32_t dwSize = sizeof(SmokeChannelParam);
    int32_t nChannel;
};
static_assert(sizeof(SmokeChannelParam) == 8);
void Fields(Io& io, SmokeChannelParam& param);

using SmokeErasureMode = int32_t;  // one above the device's number, 0: not sent

struct SmokeErasureParam
{
    uint32_t dwSize = sizeof(SmokeErasureParam);
    int32_t nChannel;
    SmokeErasureMode emErasureMode;
};
static_assert(sizeof(SmokeErasureParam) == 12);
void Fields(Io& io, SmokeErasureParam& param);

struct SmokeDataInfo
{
    uint32_t dwSize = sizeof(SmokeDataInfo);
    float fTemperature;
    TemperatureScale emTemperatureUnit;
    int32_t nHumidity;
    int32_t nCO;
    float fCH4;
};
static_assert(sizeof(SmokeDataInfo) == 24);
void Fields(Io& io, SmokeDataInfo& data);

struct SmokeDataResult
{
    SmokeDataInfo stuData;
};
bool Fields(Io& io, SmokeDataResult& result);

using CSmokeRemoteReboot = Request<"Smoke.remoteReboot", SmokeChannelParam>;
using CSmokeRemoteErasure = Request<"Smoke.remoteErasure", SmokeErasureParam>;
using CGetSmokeData = Request<"Smoke.getSmokeData", SmokeChannelParam, SmokeDataResult>;

}  // namespace kt::face
