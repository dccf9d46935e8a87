// Microphones that separate voices from noise.
#pragma once

#include "ktprotocolstack/base/Request.h"

namespace kt::site {

struct AiPickUpChannelParam
{
    uint32_t dwSize = sizeof(AiPickUpChannelParam);
    int32_t channel;
};
void Fields(Io& io, AiPickUpChannelParam& r);

struct AiPickUpWorkStateInfo
{
    uint32_t dwSize = sizeof(AiPickUpWorkStateInfo);
    int32_t state;
};
void Fields(Io& io, AiPickUpWorkStateInfo& r);

struct AiPickUpDeviceInfo
{
    uint32_t dwSize = sizeof(AiPickUpDeviceInfo);
    int32_t cpuMainVer;
    int32_t cpuExtraVer;
    int32_t cpuAiVer;
    char mac[32];
    char ip[32];
};
static_assert(sizeof(AiPickUpDeviceInfo) == 80);
void Fields(Io& io, AiPickUpDeviceInfo& r);

using CReqGetAiPickUpWorkState =
    Request<"AiPickUp.getWorkState", AiPickUpChannelParam, AiPickUpWorkStateInfo, Answer::Always>;
using CReqGetAiPickUpDeviceInfo =
    Request<"AiPickUp.getDeviceInfo", AiPickUpChannelParam, AiPickUpDeviceInfo, Answer::Always>;

}  // namespace kt::site
