// What the services of a security gate have in common.
#pragma once

#include "ktprotocolstack/base/Time.h"

namespace kt::traffic {

struct SecurityGateTimeoutParam
{
    uint32_t dwSize = sizeof(SecurityGateTimeoutParam);
    uint32_t timeout;  // passed to the device as it is
};
void Fields(Io& io, SecurityGateTimeoutParam& r);

struct SecurityGateClassifyCount
{
    uint32_t objectType;
    uint32_t inCount;
    uint32_t outCount;
    uint8_t byReserved[244];
};
void Fields(Io& io, SecurityGateClassifyCount& r);

struct SecurityGateCounts
{
    uint32_t inNormalCount;
    uint32_t inAlarmCount;
    uint32_t outNormalCount;
    uint32_t outAlarmCount;
    uint32_t tempNormalCount;
    uint32_t tempAlarmCount;
};
void Fields(Io& io, SecurityGateCounts& r);

template <Literal method, Literal notification, class Notice, Literal member = "">
using SecurityGateAttach = Attach<method, notification, Notice, None, Proc::None, From<member>, TakesSid>;

}  // namespace kt::traffic
