#include "ktprotocolstack/devices/OnlineUpgrade.h"

namespace kt::devices {

void Fields(Io& io, UpgradeProxyParam& r)
{
    io("way", r.nWay).At("proxy")("IP", r.szIP)("Port", r.nPort);
}

void Fields(Io& io, OnlineUpgradePackageInfo& r)
{
    static constexpr const char* kStates[] = {"", "None", "Regular", "Emergency", "Automatic"};
    static constexpr const char* kTypes[] = {"",    "all", "ptz",  "web",       "logo",      "custom",
                                             "gui", "pd",  "data", "ptz_power", "ptz_light", "ptz_heater"};
    Io info = io.At("info");
    info("State", Names{r.emState, kStates})("PackageType", Names{r.emPackageType, kTypes});
    info("OldVersion", r.szOldVersion)("NewVersion", r.szNewVersion)("Attention", r.szAttention);
    info("PackageUrl", r.szPackageUrl)("PackageId", r.szPackageId)("CheckSum", r.szCheckSum);
    info("BuildTime", r.szBuildTime);
}

void Fields(Io& io, OnlineUpgradeParam& r)
{
    io("NewVersion", r.szNewVersion)("way", r.nWay).At("proxy")("IP", r.szIP)("Port", r.nPort);
    io.At("info")("PackageUrl", r.szPackageUrl)("PackageId", r.szPackageId)("CheckSum", r.szCheckSum);
}

void Fields(Io& io, OnlineUpgradeState& r)
{
    static constexpr const char* kStates[] = {"",          "Noupgrade", "Preparing", "Downloading", "DownloadFailed",
                                              "Upgrading", "Invalid",   "Failed",    "Succeeded"};
    io("State", Names{r.emState, kStates})("Progress", r.nProgress);
}

void Fields(Io& io, OnlineUpgradeFlag& r)
{
    io("flag", r.bFlag);
}

}  // namespace kt::devices
