// The wireless network that a device joins.
#pragma once

#include "ktprotocolstack/base/Request.h"

namespace kt::system {

inline constexpr const char* kWifiModes[] = {"", "Client", "AP", "WPS"};
using WifiMode = Named<kWifiModes>;

struct WlanCaps
{
    uint32_t dwSize = sizeof(WlanCaps);
    BOOL bIgnoreNetCardToConn;
    WifiMode emWifiModes[8];
    int32_t nModeCount;
};
void Fields(Io& io, WlanCaps& caps);

inline constexpr const char* kWlanManagerEncryptions[] = {"", "AUTO"};
using WlanManagerEncryption = Named<kWlanManagerEncryptions>;

struct WlanConfigInfo
{
    uint32_t dwSize = sizeof(WlanConfigInfo);
    char szBSSID[20];
    char szSSID[32];
    int32_t nChannel;
    int32_t nKeyID;
    WlanManagerEncryption emEncryption;
    char szKeys[4][128];
};
void Fields(Io& io, WlanConfigInfo& info);

using CReqWlanManagerGetCaps = Request<"WlanManager.getCaps", None, WlanCaps>;
using CReqSetWlanConfigInfo = Request<"WlanManager.setWlanConfigInfo", WlanConfigInfo>;

}  // namespace kt::system
