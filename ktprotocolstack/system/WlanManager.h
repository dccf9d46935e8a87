// The wireless network that a device joins.
#pragma once

#include "ktprotocolstack/base/Request.h"

namespace kt::system {

struct WlanCaps
{
    uint32_t dwSize;
    BOOL bIgnoreNetCardToConn;
    int32_t emWifiModes[8];  // 1 "Client", 2 "AP", 3 "WPS"
    int32_t nModeCount;
};
void Fields(Io& io, WlanCaps& caps);

struct WlanConfigInfo
{
    uint32_t dwSize;
    char szBSSID[20];
    char szSSID[32];
    int32_t nChannel;
    int32_t nKeyID;
    int32_t emEncryption;  // 1 "AUTO"
    char szKeys[4][128];
};
void Fields(Io& io, WlanConfigInfo& info);

using CReqWlanManagerGetCaps = Request<"WlanManager.getCaps", None, WlanCaps>;
using CReqSetWlanConfigInfo = Request<"WlanManager.setWlanConfigInfo", WlanConfigInfo>;

}  // namespace kt::system
