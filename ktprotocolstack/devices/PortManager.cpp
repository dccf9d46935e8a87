#include "ktprotocolstack/devices/PortManager.h"

namespace kt::devices {

void Fields(Io& io, PortCfgInfo& r)
{
    io("PortID", r.nPortID);
    Io port = io.At("PortCfgInfo");
    port.IfSet("PortDescribe", r.szPortDescribe).IfSet("SpeedCfg", r.nSpeedCfg);
    port("DuplexState", Default{r.nDuplexState, -1})("FlowCfg", Default{r.nFlowCfg, -1});
    port("PoEStatus", Default{r.nPoEStatus, -1})("EnableCfg", Default{r.nEnableCfg, -1});
    port("LongDistanceCfg", Default{r.nLongDistanceCfg, -1})("PDAliveCfg", Default{r.nPDAliveCfg, -1});
    if (io.reads || r.emDuplexModeCfg) port("DuplexModeCfg", r.emDuplexModeCfg);
}

void Fields(Io& io, PortStatisticsClearQuery& r)
{
    io.At("Info")("PortID", r.nPortID);
}

}  // namespace kt::devices
