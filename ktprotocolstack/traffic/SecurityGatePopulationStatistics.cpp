#include "ktprotocolstack/traffic/SecurityGatePopulationStatistics.h"

namespace kt::traffic {

void Fields(Io& io, SecurityGatePopulationInfo& r)
{
    io("PassPopulation", r.passPopulation)("MetalAlarmPopulation", r.metalAlarmPopulation);
    io("ReversePassPopulation", r.reversePassPopulation)("ReverseMetalAlarmPopulation", r.reverseMetalAlarmPopulation);
    io("TempNormalPopulation", r.tempNormalPopulation)("TempAlarmPopulation", r.tempAlarmPopulation);
}

void Fields(Io& io, SecurityGateOverrunAlarmParam& r)
{
    io.At("OverrunAlarmInfo")("MaxPopulation", r.maxPopulation);
}

}  // namespace kt::traffic
