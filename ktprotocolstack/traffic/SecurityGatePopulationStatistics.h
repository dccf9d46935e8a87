// How many people pass a security gate.
#pragma once

#include "ktprotocolstack/traffic/SecurityGate.h"

namespace kt::traffic {

struct SecurityGatePopulationInfo
{
    uint32_t dwSize = sizeof(SecurityGatePopulationInfo);
    uint32_t passPopulation;
    uint32_t metalAlarmPopulation;
    uint32_t reversePassPopulation;
    uint32_t reverseMetalAlarmPopulation;
    uint64_t tempNormalPopulation;
    uint64_t tempAlarmPopulation;
};
static_assert(sizeof(SecurityGatePopulationInfo) == 40);
void Fields(Io& io, SecurityGatePopulationInfo& r);

struct SecurityGateOverrunAlarmParam
{
    uint32_t dwSize = sizeof(SecurityGateOverrunAlarmParam);
    uint32_t maxPopulation;
};
void Fields(Io& io, SecurityGateOverrunAlarmParam& r);

using CAttachPopulationStatisticsProc =
    SecurityGateAttach<"SecurityGatePopulationStatistics.attach", "client.notifySecurityGatePopulationStatistics",
                       SecurityGatePopulationInfo>;
using CDetachPopulationStatistics = Detach<"SecurityGatePopulationStatistics.detach">;
using CGetPopulationStatistics =
    Request<"SecurityGatePopulationStatistics.getPopulationStatistics", None, SecurityGatePopulationInfo>;
using CStartPopulationOverrunAlarm = Request<"SecurityGatePopulationStatistics.startPopulationOverrunAlarm",
                                             SecurityGateOverrunAlarmParam, None, Answer::Result>;
using CResetPopulationStatistics =
    Request<"SecurityGatePopulationStatistics.resetPopulationStatistics", None, None, Answer::Result>;

}  // namespace kt::traffic
