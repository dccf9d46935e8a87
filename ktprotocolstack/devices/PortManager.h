// Sets the ports of a network switch.
#pragma once

#include <vector>

#include "ktprotocolstack/base/Request.h"
#include "ktprotocolstack/devices/Names.h"

namespace kt::devices {

struct PortCfgInfo  // what is -1, or begins as 0 or empty and stays so, is not changed
{
    char szPortDescribe[64];
    uint32_t nPortID;
    int32_t nDuplexState = -1;
    int32_t nFlowCfg = -1;
    int32_t nPoEStatus = -1;
    int32_t nEnableCfg = -1;
    uint32_t nSpeedCfg;
    DuplexSetting emDuplexModeCfg;
    int32_t nLongDistanceCfg = -1;
    int32_t nPDAliveCfg = -1;
};
void Fields(Io& io, PortCfgInfo& info);

struct PortStatisticsClearQuery
{
    uint32_t dwSize = sizeof(PortStatisticsClearQuery);
    uint32_t nPortID;
};
void Fields(Io& io, PortStatisticsClearQuery& query);

using CReqClearPortStatisticsInfo =
    Request<"PortManager.clearPortStatisticsInfo", PortStatisticsClearQuery, None, Answer::Result>;
using CReqPortManagerSetPortInfo =
    Request<"PortManager.setPortInfo", Member<"Info", std::vector<PortCfgInfo>>, None, Answer::Result>;

}  // namespace kt::devices
