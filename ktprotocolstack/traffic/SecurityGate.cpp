#include "ktprotocolstack/traffic/SecurityGate.h"

namespace kt::traffic {

void Fields(Io& io, SecurityGateClassifyCount& r)
{
    io("ObjectType", r.objectType)("InCount", r.inCount)("OutCount", r.outCount);
}

void Fields(Io& io, SecurityGateCounts& r)
{
    io("InNormalCount", r.inNormalCount)("InAlarmCount", r.inAlarmCount)("OutNormalCount", r.outNormalCount);
    io("OutAlarmCount", r.outAlarmCount)("TempNormalCount", r.tempNormalCount)("TempAlarmCount", r.tempAlarmCount);
}

void Fields(Io& io, SecurityGateTimeoutParam& r)
{
    io("Timeout", r.timeout);
}

}  // namespace kt::traffic
