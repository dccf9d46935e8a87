// What an indoor monitor shows.
#pragma once

#include "ktprotocolstack/base/Request.h"

namespace kt::face {

struct ZRNMonitorParam
{
    uint32_t dwSize = sizeof(ZRNMonitorParam);
    uint32_t nIndex;
    int32_t nType;
    int32_t nReserved;
};
static_assert(sizeof(ZRNMonitorParam) == 16);
void Fields(Io& io, ZRNMonitorParam& param);

using CStartZRNMonitor = Request<"ZRNMonitor.startMonitor", ZRNMonitorParam, None, Answer::Result>;
using CStopZRNMonitor = Request<"ZRNMonitor.stopMonitor", ZRNMonitorParam, None, Answer::Result>;

}  // namespace kt::face
