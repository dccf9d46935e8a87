#include "ktprotocolstack/system/WlanManager.h"

namespace kt::system {

void Fields(Io& io, WlanCaps& r)
{
    io("Wifi", List{r.nModeCount, r.emWifiModes})("IgnoreNetCardToConn", r.bIgnoreNetCardToConn);
}

void Fields(Io& io, WlanConfigInfo& r)
{
    io("SSID", r.szSSID)("BSSID", r.szBSSID)("Channel", r.nChannel)("Encryption", r.emEncryption);
    io("KeyID", r.nKeyID)("Keys", r.szKeys);
}

}  // namespace kt::system
