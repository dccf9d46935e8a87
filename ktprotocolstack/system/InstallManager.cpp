#include "ktprotocolstack/system/InstallManager.h"

#include "ktprotocolstack/base/Counted.h"

#include "ktprotocolstack/base/Names.h"

namespace kt::system {

void Fields(Io& io, InstalledAppInfo& r)
{
    io("AppID", r.nAppID)("AppName", r.szAppName)("Extend", r.szExtend)("Version", r.szVersion);
    io("RunState", r.emRunState)("DebugState", r.emDebugState);
    Io caps = io.At("Caps");
    caps("ShowDebug", r.bShowDebug)("ShowPerformance", r.bShowPerformance)("ShowWebConsole", r.bShowWebConsole);
}

void Fields(Io& io, InstalledAppList& r)
{
    io("ListInfo", Counted{r.nCount, r.stuApps});
}

bool Fields(Io& io, AppControlParam& r)
{
    io("appid", r.nAppid)("appname", r.szAppname);
    return io.reads || r.nAppid != 0 || r.szAppname[0];
}

void Fields(Io& io, AppUpgradeCustomData& r)
{
    io("AppName", r.szAppName)("Uri", r.szUri)("Version", r.szVersion)("Md5Sum", r.szMd5Sum);
}

void Fields(Io& io, AppCommandParam& r)
{
    io("Type", r.emType)("Uuid", r.szUuid);
    if (!io.reads && r.emType.Is("UpgradeCustom") && r.pData) io("Data", *r.pData);
}

void Fields(Io& io, AppCommandResult& r)
{
    io("Type", r.emType);
}

void Fields(Io& io, AppPlatformInfo& r)
{
    io("Platform", r.szPlatform);
    io.At("Version")("KtopOs", r.szOsVersion)("KtopSdk", r.szSdkVersion)("SocSdk", r.szSocSdkVersion);
    Io memory = io.At("Memory");
    memory.At("System")("Total", r.nSystemTotal)("Free", r.nSystemFree);
    memory.At("Intelli")("Total", r.nIntelliTotal)("Free", r.nIntelliFree);
    io.At("Flash")("Total", r.nFlashTotal)("Free", r.nFlashFree);
    io.At("WorkCaps")("Total", r.dbWorkCapsTotal)("Free", r.dbWorkCapsFree);
    io.At("Network")("Spec", r.nNetworkSpec)("Type", r.emNetworkType);
}

void Fields(Io& io, InstallAppCaps& r)
{
    io("AppName", r.szAppName)("Class", List{r.nClassCount, r.szClasses});
}

void Fields(Io& io, InstallAppCapsList& r)
{
    io("ListCap", Counted{r.nCount, r.stuCaps});
}

void Fields(Io& io, InstallManagerSupport& r)
{
    io("Support", r.bSupport);
}

}  // namespace kt::system
