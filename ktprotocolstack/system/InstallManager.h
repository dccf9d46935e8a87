// The applications that are installed on a device.
#pragma once

#include "ktprotocolstack/base/Names.h"
#include "ktprotocolstack/base/Request.h"

namespace kt::system {

inline constexpr const char* kAppRunStates[] = {"", "running", "stop", "error"};
using AppRunState = Named<kAppRunStates>;

inline constexpr const char* kAppDebugStates[] = {"", "enable", "disable"};
using AppDebugState = Named<kAppDebugStates>;

struct InstalledAppInfo
{
    char szAppName[128];
    char szVersion[64];
    char szExtend[64];
    uint32_t nAppID;
    AppDebugState emDebugState;
    AppRunState emRunState;
    BOOL bShowWebConsole;
    BOOL bShowPerformance;
    BOOL bShowDebug;
};
void Fields(Io& io, InstalledAppInfo& info);

struct InstalledAppList
{
    uint32_t dwSize = sizeof(InstalledAppList);
    int32_t nCount;
    std::vector<InstalledAppInfo> stuApps;
};
void Fields(Io& io, InstalledAppList& list);

struct AppControlParam
{
    uint32_t dwSize = sizeof(AppControlParam);
    uint32_t nAppid;
    char szAppname[128];
};
bool Fields(Io& io, AppControlParam& param);  // false: it names no application

struct AppUpgradeCustomData
{
    char szAppName[128];
    char szUri[256];
    char szVersion[32];
    char szMd5Sum[64];
};
void Fields(Io& io, AppUpgradeCustomData& data);

struct AppCommandParam
{
    uint32_t dwSize = sizeof(AppCommandParam);
    AppCommand emType;
    AppUpgradeCustomData* pData;  // or null
    char szUuid[64];
};
void Fields(Io& io, AppCommandParam& param);

struct AppCommandResult
{
    uint32_t dwSize = sizeof(AppCommandResult);
    AppCommand emType;
};
void Fields(Io& io, AppCommandResult& result);

struct AppPlatformInfo
{
    uint32_t dwSize = sizeof(AppPlatformInfo);
    char szPlatform[32];
    char szOsVersion[32];
    char szSdkVersion[32];
    char szSocSdkVersion[32];
    uint64_t nSystemTotal;
    uint64_t nSystemFree;
    uint64_t nIntelliTotal;
    uint64_t nIntelliFree;
    uint64_t nFlashTotal;
    uint64_t nFlashFree;
    double dbWorkCapsTotal;
    double dbWorkCapsFree;
    NetworkType emNetworkType;
    int32_t nNetworkSpec;
};
void Fields(Io& io, AppPlatformInfo& info);

struct InstallAppCaps
{
    char szAppName[128];
    char szClasses[128][32];
    int32_t nClassCount;
};
void Fields(Io& io, InstallAppCaps& caps);

struct InstallAppCapsList
{
    uint32_t dwSize = sizeof(InstallAppCapsList);
    int32_t nCount;
    std::vector<InstallAppCaps> stuCaps;
};
void Fields(Io& io, InstallAppCapsList& list);

struct InstallManagerSupport
{
    uint32_t dwSize = sizeof(InstallManagerSupport);
    BOOL bSupport;
};
void Fields(Io& io, InstallManagerSupport& r);

using CReqGetInstalledAppInfo = Request<"installManager.getInstallProcInfo", None, InstalledAppList, Answer::Params>;
using CReqStartApp = Request<"installManager.start", AppControlParam, None, Answer::Result>;
using CReqStopApp = Request<"installManager.stop", AppControlParam, None, Answer::Result>;
using CReqRemoveApp = Request<"installManager.remove", AppControlParam, None, Answer::Result>;

// The answer must be one to the same command.
class CReqSendCmdToApp : public Request<"installManager.sendCmd2App", AppCommandParam, AppCommandResult, Answer::Params>
{
protected:
    bool ParseResult(const Value& answer) override { return Request::ParseResult(answer) && out.emType == in.emType; }
};

inline constexpr auto ParseInstallManagerSupport = &ParseRecord<InstallManagerSupport>;
inline constexpr auto ParseAppPlatformInfo = &ParseRecord<AppPlatformInfo>;
inline constexpr auto ParseInstallAppCapsList = &ParseRecord<InstallAppCapsList>;

}  // namespace kt::system
