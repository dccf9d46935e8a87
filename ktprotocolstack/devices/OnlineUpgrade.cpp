#include "ktprotocolstack/devices/OnlineUpgrade.h"

namespace kt::devices {

void Fields(Io& io, UpgradeProxyParam& r)
{
    io("way", r.nWay).At("proxy")("IP", r.szIP)("Port", r.nPort);
}

void Fields(Io& io, OnlineUpgradePackageInfo& r)
{
    Io info = io.At("info");
    info("State", r.emState)("PackageType", r.emPackageType);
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
    io("State", r.emState)("Progress", r.nProgress);
}

void Fields(Io& io, OnlineUpgradeFlag& r)
{
    io("flag", r.bFlag);
}

}  // namespace kt::devices
