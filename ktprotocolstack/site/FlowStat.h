// Statistics of flows that a channel counts.
#pragma once

#include "ktprotocolstack/base/Request.h"

namespace kt::site {

inline constexpr const char* kFlowStatCapsClasses[] = {"", "IntelliParking"};
using FlowStatCapsClass = Named<kFlowStatCapsClasses>;

struct FlowStatCapsParam
{
    uint32_t dwSize = sizeof(FlowStatCapsParam);
    int32_t channel;
    FlowStatCapsClass flowClass;
};
static_assert(sizeof(FlowStatCapsParam) == 12);
void Fields(Io& io, FlowStatCapsParam& r);

struct FlowStatClearOSDParam
{
    uint32_t dwSize = sizeof(FlowStatClearOSDParam);
    int32_t channel;
    FlowStatCapsClass flowClass;
};
static_assert(sizeof(FlowStatClearOSDParam) == 12);
void Fields(Io& io, FlowStatClearOSDParam& r);

struct FlowStatCapsInfo
{
    uint32_t dwSize = sizeof(FlowStatCapsInfo);
    uint32_t support;
};
void Fields(Io& io, FlowStatCapsInfo& r);

using CReqFlowStatGetCaps = Request<"FlowStat.getCaps", FlowStatCapsParam, FlowStatCapsInfo>;
using CReqFlowStatClearOSD = Request<"FlowStat.clearOSD", FlowStatClearOSDParam, None, Answer::Result>;

}  // namespace kt::site
