#include "ktprotocolstack/system/WlanManager.h"

namespace kt::system {

constexpr const char* kModes[] = {"", "Client", "AP", "WPS"};
constexpr const char* kEncryptions[] = {"", "AUTO"};

void Fields(Io& io, WlanCaps& r)
{
    io("Wifi", ListOf<Names>(r.nModeCount, r.emWifiModes, kModes))("IgnoreNetCardToConn", r.bIgnoreNetCardToConn);
}

void Fields(Io& io, WlanConfigInfo& r)
{
    io("SSID", r.szSSID)("BSSID", r.szBSSID)("Channel", r.nChannel)("Encryption", Names{r.emEncryption, kEncryptions});
    io("KeyID", r.nKeyID)("Keys", r.szKeys);
}

}  // namespace kt::system
