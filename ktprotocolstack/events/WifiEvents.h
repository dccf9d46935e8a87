// What WiFi probes find around them.
#pragma once

#include "ktprotocolstack/base/Names.h"
#include "ktprotocolstack/base/Time.h"
#include "ktprotocolstack/events/Names.h"
#include "ktprotocolstack/events/StreamEvent.h"

namespace kt::events {

inline constexpr const char* kWifiDeviceTypes[] = {"", "Station", "AccessPoint"};
using WifiDeviceType = Named<kWifiDeviceTypes>;

struct WifiDevice
{
    char szMac[40];
    int32_t nLinkQuality;
    QX_DateTimeEx stuEnterTime;
    QX_DateTimeEx stuLeaveTime;
    int32_t nSearchedCount;
    char szSSID[24];
    QX_DateTimeEx stuUTC;
    WifiDeviceType emDevType;
    int32_t nChannel;
    WlanAuthentication emAuthentication;
    WlanCipher emDataEncryption;
    char szAPMac[40];
    int32_t nAPChannel;
    char szAPSSID[24];
    WlanCipher emAPEncryption;
    int32_t nRSSIQuality;
    char szManufacturer[32];
    char szMacHistorySSID[5][24];
    int32_t nMacHistorySSIDNum;
    uint8_t byReserved[264];
};
static_assert(sizeof(WifiDevice) == 692);
void Fields(Io& io, WifiDevice& r);

struct VirtualIdentity
{
    QX_DateTimeEx stuEnterTime;
    char szSrcMac[40];
    char szDstMac[40];
    int32_t nProtocol;
    char szUrl[128];
    char szDomain[64];
    char szTitle[64];
    char szUsrName[32];
    char szPassword[32];
    char szPhoneNum[12];
    char szImei[16];
    char szImsi[16];
    char szLatitude[16];
    char szLongitude[16];
    char szSrcIp[40];
    char szDstIp[40];
    uint32_t nSrcPort;
    uint32_t nDstPort;
    char szSiteNum[16];
    char szDevNum[32];
    char szUsrID[32];
    char szIDFA[64];
    uint8_t byReserved[368];
};
static_assert(sizeof(VirtualIdentity) == 1116);
void Fields(Io& io, VirtualIdentity& r);

struct AroudWifiSearchEventInfo : WithIndex
{
    int32_t nDevInfoNum;
    WifiDevice stuDevInfo[1024];
    uint32_t nPeriodUTC;
    int32_t nDeviceSum;
    int32_t nCurDeviceCount;
    uint8_t byReserved[500];
    int32_t bGPS;
    PlusOneUpTo<1> emPositioningResult;
    uint32_t nLongitude;
    uint32_t nLatitude;
    int32_t nSpeed;
    uint8_t byReserved2[488];
};
static_assert(sizeof(AroudWifiSearchEventInfo) == 709636);
void Fields(Io& io, AroudWifiSearchEventInfo& r);

struct AroudWifiVirtualInfoEventInfo : WithIndex
{
    int32_t nDevInfoNum;
    VirtualIdentity stuDevInfo[1024];
    uint8_t byReserved[512];
};
static_assert(sizeof(AroudWifiVirtualInfoEventInfo) == 1143304);
void Fields(Io& io, AroudWifiVirtualInfoEventInfo& r);

}  // namespace kt::events
