// Statistics of flows that a channel counts.
#pragma once

#include "ktprotocolstack/base/Request.h"

namespace kt::site {

struct FlowStatCapsParam
{
    uint32_t dwSize;
    int32_t channel;
    int32_t flowClass;  // 1: "IntelliParking"
};
static_assert(sizeof(FlowStatCapsParam) == 12);
void Fields(Io& io, FlowStatCapsParam& r);

struct FlowStatClearOSDParam
{
    uint32_t dwSize;
    int32_t channel;
    int32_t flowClass;
};
static_assert(sizeof(FlowStatClearOSDParam) == 12);
void Fields(Io& io, FlowStatClearOSDParam& r);

struct FlowStatCapsInfo
{
    uint32_t dwSize;
    uint32_t support;
};
void Fields(Io& io, FlowStatCapsInfo& r);

using CReqFlowStatGetCaps = Request<"FlowStat.getCaps", FlowStatCapsParam, FlowStatCapsInfo>;
using CReqFlowStatClearOSD = Request<"FlowStat.clearOSD", FlowStatClearOSDParam, None, Answer::Result>;

}  // namespace kt::site
