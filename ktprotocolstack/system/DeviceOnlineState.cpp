#include "ktprotocolstack/system/DeviceOnlineState.h"

namespace kt::system {

void Fields(Io& io, DeviceSimInfo& r)
{
    io.IfPresent("Index", r.nIndex)("Status", r.emStatus);
}

bool Fields(Io& io, DeviceOnlineState& r)
{
    Io status = io.At("Status");
    if (!status.Has()) return false;
    Io power = status.At("Power"), net = status.At("Net");
    if (power.Has()) power("BatteryPercent", r.nBatteryPercent)("PowerType", Range{r.nPowerType, 0, 2, -1});
    if (net.Has()) {
        net("WifiIntensity", r.nWifiIntensity)("WifiSignal", r.nWifiSignal)("CellulSignal", r.nCellulSignal);
        net("CellulIntensity", r.nCellulIntensity)("3Gflux", r.n3Gflux)("3GfluxByTime", r.n3GfluxByTime);
        net("EthState", r.emEthState)("WifiState", r.emWifiState);
        net("CellularState", r.emCellularState).IfPresent("SimInfo", List{r.nSimCount, r.stuSims});
    }
    status.At("System")("Version", r.szVersion);
    status.At("Basic")("Tamper", Range{r.nTamper, 0, 1, -1});
    return true;
}

void Fields(Io& io, DeviceName& r)
{
    io("name", r.szName);
}

void Fields(Io& io, GroupName& r)
{
    io.IfPresent("groupname", r.szGroupName);
}

void Fields(Io& io, GroupQuery& r)
{
    io("group", r.szGroup);
}

}  // namespace kt::system
