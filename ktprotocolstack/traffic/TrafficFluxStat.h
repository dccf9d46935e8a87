// Counts of traffic: as they are made, and searched for afterwards.
#pragma once

#include "ktprotocolstack/base/CRequest.h"
#include "ktprotocolstack/base/TrafficFlow.h"

namespace kt::traffic {

struct TrafficFluxNotifyInfo
{
    uint8_t byReserved1[176];
    int32_t count;
    TrafficFlowInfo flows[8];
    uint8_t byReserved2[4];
};
static_assert(sizeof(TrafficFluxNotifyInfo) == 14584);
void Fields(Io& io, TrafficFluxNotifyInfo& r);

struct TrafficFluxStatCapsInfo
{
    uint32_t dwSize = sizeof(TrafficFluxStatCapsInfo);
    int32_t supportRealFlowStatCaps;
    uint32_t supportPeriodFlowStatCaps;
};
void Fields(Io& io, TrafficFluxStatCapsInfo& r);
inline constexpr auto ParseTrafficFluxStatCaps = &ParseRecord<TrafficFluxStatCapsInfo>;

// Reads the packets of a subscription and of a search; whoever uses it writes the requests. A notification gives a
// TrafficFluxNotifyInfo among the results.
class CReqTrafficFluxStat : public CRequest
{
public:
    enum Operation : uint32_t  // for requestType
    {
        Subscribe = 0xC0002,
        StartFind = 0xC0004,
        DoFind = 0xC0006,
        StopFind = 0xC0009,
    };

    char* Serialize(int* length) override;

    uint32_t token = 0;
    uint32_t totalCount = 0;
    std::vector<TrafficFlowInfo> found;

protected:
    int OnPacket(const char* text, int length) override;  // 1: taken, 0: not
};

// "Clear" 1, "Jammed" 2, "Slowed" 3, any other text 0.
int ConvertRoadConditionState(const std::string& text);

}  // namespace kt::traffic
