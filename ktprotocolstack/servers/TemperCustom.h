// Calibrates the temperatures of a thermal camera against a black body.
#pragma once

#include "ktprotocolstack/base/Request.h"

namespace kt::servers {

struct TemperChannelParam
{
    uint32_t dwSize = sizeof(TemperChannelParam);
    uint32_t nChannel;
};
void Fields(Io& io, TemperChannelParam& r);

struct AdaptiveTempRaiseParam : TemperChannelParam  // sent as "channel", not "Channel"
{
};
void Fields(Io& io, AdaptiveTempRaiseParam& r);

struct AdaptiveTempRaiseResult
{
    uint32_t dwSize = sizeof(AdaptiveTempRaiseResult);
    int32_t nAdaptiveRaiseTemp;
    int32_t nEnvTemp;
};
void Fields(Io& io, AdaptiveTempRaiseResult& r);

struct EnvTempParam
{
    uint32_t dwSize = sizeof(EnvTempParam);
    int32_t nEnvironmentTemp;
};
void Fields(Io& io, EnvTempParam& r);

struct BlackBodyRectParam
{
    uint32_t dwSize = sizeof(BlackBodyRectParam);
    uint32_t nChannel;
    uint32_t nMode;
};
void Fields(Io& io, BlackBodyRectParam& r);

struct BlackBodyCaliParam
{
    uint32_t dwSize = sizeof(BlackBodyCaliParam);
    uint32_t nChannel;
    uint32_t nMode;
    int32_t nEnvTemp;
};
void Fields(Io& io, BlackBodyCaliParam& r);

struct BlackBodyCaliProgress
{
    uint32_t dwSize = sizeof(BlackBodyCaliProgress);
    uint32_t nProgress;
};
void Fields(Io& io, BlackBodyCaliProgress& r);

using CReqTemperCustomGetAdaptiveTempRaise =
    Request<"TemperCustom.getAdaptiveTempRaise", AdaptiveTempRaiseParam, AdaptiveTempRaiseResult>;
using CReqTemperCustomSetEnvTemp = Request<"TemperCustom.setEnvTemp", EnvTempParam, None, Answer::Result>;
using CReqTemperCustomClickDrawRectCustom =
    Request<"TemperCustom.oneClickBlackDrawRectCustom", BlackBodyRectParam, None, Answer::Result>;
using CReqTemperCustomClickCaliCustom =
    Request<"TemperCustom.oneClickBlackCaliCustom", BlackBodyCaliParam, None, Answer::Result>;
using CReqTemperCustomClickAbortCustom =
    Request<"TemperCustom.blackClickAbortCustom", TemperChannelParam, None, Answer::Result>;
using CReqTemperCustomGetCaliProgressCustom =
    Request<"TemperCustom.getBlackCaliProgressCustom", TemperChannelParam, BlackBodyCaliProgress>;

}  // namespace kt::servers
