// Statistics of flows that a channel counts.
#pragma once

#include "ktprotocolstack/base/Request.h"

namespace kt::site {

inline constexpr const char* kFlowStatClasses[] = {"", "IntelliParking"};
using FlowStatClass = Named<kFlowStatClasses>;

struct FlowStatCapsParam
{
    uint32_t dwSize = sizeof(FlowStatCapsParam);
    int32_t channel;
    FlowStatClass flowClass;
};
static_assert(sizeof(FlowStatCapsParam) == 12);
void Fields(Io& io, FlowStatCapsParam& r);

struct FlowStatClearOSDParam
{
    uint32_t dwSize = sizeof(FlowStatClearOSDParam);
    int32_t channel;
    FlowStatClass flowClass;
};
static_assert(sizeof(FlowStatClearOSDParam) == 12);
void Fields(Io& io, FlowStatClearOSDParam& r);

struct FlowStatCapsInfo
{
    uint32_t dwSize = sizeof(FlowStatCapsInfo);
    uint32_t support;  // only of "IntelliParking"
};
void Fields(Io& io, FlowStatCapsInfo& r);

class CReqFlowStatGetCaps : public Request<"FlowStat.getCaps", FlowStatCapsParam, FlowStatCapsInfo>
{
protected:
    bool ParseResult(const Value& answer) override;
};
using CReqFlowStatClearOSD = Request<"FlowStat.clearOSD", FlowStatClearOSDParam, None, Answer::Result>;

}  // namespace kt::site
