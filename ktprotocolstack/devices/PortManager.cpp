#include "ktprotocolstack/devices/PortManager.h"

namespace kt::devices {

void Fields(Io& io, PortCfgInfo& r)
{
    const std::pair<const char*, int32_t&> changes[] = {{"DuplexState", r.nDuplexState},
                                                        {"FlowCfg", r.nFlowCfg},
                                                        {"PoEStatus", r.nPoEStatus},
                                                        {"EnableCfg", r.nEnableCfg},
                                                        {"LongDistanceCfg", r.nLongDistanceCfg},
                                                        {"PDAliveCfg", r.nPDAliveCfg}};
    io("PortID", r.nPortID);
    Io port = io.At("PortCfgInfo");
    port("PortDescribe", r.szPortDescribe)("SpeedCfg", r.nSpeedCfg);
    for (const auto& [key, field] : changes) {
        if (io.reads || field != -1) port(key, Default{field, -1});
    }
    if (io.reads || r.emDuplexModeCfg) port("DuplexModeCfg", r.emDuplexModeCfg);
}

void Fields(Io& io, PortStatisticsClearQuery& r)
{
    io.At("Info")("PortID", r.nPortID);
}

}  // namespace kt::devices
