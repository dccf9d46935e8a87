// Upgrades that a device fetches from a server by itself.
#pragma once

#include "ktprotocolstack/base/Request.h"

namespace kt::devices {

struct UpgradeProxyParam
{
    uint32_t dwSize;
    uint32_t nWay;
    char szIP[40];
    uint32_t nPort;
};
void Fields(Io& io, UpgradeProxyParam& r);

struct OnlineUpgradePackageInfo
{
    uint32_t dwSize;
    int32_t emState;
    int32_t emPackageType;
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
    uint32_t dwSize;
    char szNewVersion[64];
    uint32_t nWay;
    char szIP[40];
    uint32_t nPort;
    char szPackageUrl[256];
    char szPackageId[64];
    char szCheckSum[64];
};
void Fields(Io& io, OnlineUpgradeParam& r);

struct OnlineUpgradeState
{
    uint32_t dwSize;
    int32_t emState;
    uint32_t nProgress;
};
void Fields(Io& io, OnlineUpgradeState& r);

struct OnlineUpgradeFlag
{
    uint32_t dwSize;
    BOOL bFlag;
};
void Fields(Io& io, OnlineUpgradeFlag& r);

}  // namespace kt::devices
