#include "ktprotocolstack/events/WifiEvents.h"

#include "ktprotocolstack/base/Names.h"
#include "ktprotocolstack/events/EventRows.h"

namespace kt::events {
namespace {

template <class Record>
bool HasList(const StreamItem& item, const Record&)
{
    return item.data["DevInfo"].isArray() && item.data["BasicInfo"].type() != arrayValue;
}

}  // namespace

void Fields(Io& io, WifiDevice& r)
{
    io("Mac", r.szMac)("LinkQuality", r.nLinkQuality)("EnterTime", TimeText{r.stuEnterTime, Milliseconds});
    io("LeaveTime", TimeText{r.stuLeaveTime, Milliseconds})("SearchedCount", r.nSearchedCount)("SSID", r.szSSID);
    io("UTC", Utc{r.stuUTC})("DevType", r.emDevType)("Channel", r.nChannel);
    io("Authentication", Names{r.emAuthentication, 0});
    io("DataEncryption", r.emDataEncryption)("APMac", r.szAPMac)("APChannel", r.nAPChannel);
    io("APSSID", r.szAPSSID)("APEncryption", r.emAPEncryption);
    io("RSSIQuality", r.nRSSIQuality)("Manufacturer", r.szManufacturer);
    io("MacHistorySSID", List{r.nMacHistorySSIDNum, r.szMacHistorySSID});
}

void Fields(Io& io, AroudWifiSearchEventInfo& r)
{
    io("DevInfo", List{r.nDevInfoNum, r.stuDevInfo});
    Io basicInfo = io.At("BasicInfo");
    basicInfo("PeriodUTC", r.nPeriodUTC)("DeviceSum", r.nDeviceSum)("CurDeviceCount", r.nCurDeviceCount);
    if (io.reads) r.bGPS = io.Has("GPS");
    if (!r.bGPS) return;
    io.At("GPS")("PositioningResult", r.emPositioningResult);
    if (r.emPositioningResult == 2) io.At("GPS")("Longitude", r.nLongitude)("Latitude", r.nLatitude)("Speed", r.nSpeed);
}

void Fields(Io& io, VirtualIdentity& r)
{
    io("EnterTime", TimeText{r.stuEnterTime, Milliseconds})("SrcMac", r.szSrcMac)("DstMac", r.szDstMac);
    io("Protocol", r.nProtocol)("Url", r.szUrl)("Domain", r.szDomain)("Title", r.szTitle)("UsrName", r.szUsrName);
    io("Password", r.szPassword)("PhoneNum", r.szPhoneNum)("Imei", r.szImei)("Imsi", r.szImsi);
    io("Latitude", r.szLatitude)("Longitude", r.szLongitude)("SrcIp", r.szSrcIp)("DstIp", r.szDstIp);
    io("SrcPort", r.nSrcPort)("DstPort", r.nDstPort)("SiteNum", r.szSiteNum)("DevNum", r.szDevNum);
    io("UsrID", r.szUsrID)("IDFA", r.szIDFA);
}

void Fields(Io& io, AroudWifiVirtualInfoEventInfo& r)
{
    io("DevInfo", List{r.nDevInfoNum, r.stuDevInfo});
}

static constexpr EventRow kRows[] = {
    EventOf<AroudWifiSearchEventInfo, &HasList<AroudWifiSearchEventInfo>>("AroudWifiSearch"),
    EventOf<AroudWifiVirtualInfoEventInfo, &HasList<AroudWifiVirtualInfoEventInfo>>("AroudWifiVirtualInfo"),
};
const std::span<const EventRow> kWifiEvents = kRows;

}  // namespace kt::events
