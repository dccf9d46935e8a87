// Upgrades that a device fetches from a server by itself.
#pragma once

#include "ktprotocolstack/base/Request.h"

namespace kt::devices {

struct UpgradeProxyParam
{
    uint32_t dwSize = sizeof(UpgradeProxyParam);
    uint32_t nWay;
    char szIP[40];
    uint32_t nPort;
};
void Fields(Io& io, UpgradeProxyParam& r);

inline constexpr const char* kOnlineUpgradePackageStates[] = {"", "None", "Regular", "Emergency", "Automatic"};
using OnlineUpgradePackageState = Named<kOnlineUpgradePackageStates>;

inline constexpr const char* kOnlineUpgradePackageTypes[] = {
    "", "all", "ptz", "web", "logo", "custom", "gui", "pd", "data", "ptz_power", "ptz_light", "ptz_heater"};
using OnlineUpgradePackageType = Named<kOnlineUpgradePackageTypes>;

struct OnlineUpgradePackageInfo
{
    uint32_t dwSize = sizeof(OnlineUpgradePackageInfo);
    OnlineUpgradePackageState emState;
    OnlineUpgradePackageType emPackageType;
    char szOldVersion[64];
    char szNewVersion[64];
    char szAttention[2048];
    char szPackageUrl[256];
    char szPackageId[64];
    char szCheckSum[64];
    char szBuildTime[32];
};
void Fields(Io& io, OnlineUpgradePackageInfo& r);

struct OnlineUpgradeParam
{
    uint32_t dwSize = sizeof(OnlineUpgradeParam);
    char szNewVersion[64];
    uint32_t nWay;
    char szIP[40];
    uint32_t nPort;
    char szPackageUrl[256];
    char szPackageId[64];
    char szCheckSum[64];
};
void Fields(Io& io, OnlineUpgradeParam& r);

inline constexpr const char* kOnlineUpgradeStages[] = {
    "", "Noupgrade", "Preparing", "Downloading", "DownloadFailed", "Upgrading", "Invalid", "Failed", "Succeeded"};
using OnlineUpgradeStage = Named<kOnlineUpgradeStages>;

struct OnlineUpgradeState
{
    uint32_t dwSize = sizeof(OnlineUpgradeState);
    OnlineUpgradeStage emState;
    uint32_t nProgress;
};
void Fields(Io& io, OnlineUpgradeState& r);

struct OnlineUpgradeFlag
{
    uint32_t dwSize = sizeof(OnlineUpgradeFlag);
    BOOL bFlag;
    Original original;
};
void Fields(Io& io, OnlineUpgradeFlag& r);

inline constexpr auto PackUpgradeProxyParam = &PackRecord<UpgradeProxyParam>;
inline constexpr auto ParseOnlineUpgradePackageInfo = &ParseRecord<OnlineUpgradePackageInfo>;
inline constexpr auto PackOnlineUpgradeParam = &PackRecord<OnlineUpgradeParam>;
inline constexpr auto ParseOnlineUpgradeState = &ParseRecord<OnlineUpgradeState>;
inline constexpr auto ParseOnlineUpgradeFlag = &ParseRecord<OnlineUpgradeFlag>;
inline constexpr auto PackOnlineUpgradeFlag = &PackRecord<OnlineUpgradeFlag>;

}  // namespace kt::devices
