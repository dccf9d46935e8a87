#include "ktprotocolstack/settings/AlarmServers.h"

namespace kt::settings {

void Fields(Io& io, CFG_EVENT_LINK_INFO& r)
{
    Io link = io.At("EventLink");
    link("MMSEnable", r.bMMSEnable)("PersonAlarmEnable", r.bPersonAlarmEnable)("VoiceEnable", r.bVoiceEnable);
    link("AlarmOutChannels", List{r.nAlarmOutChannelNum, r.nAlarmOutChannels, NegativeIsNone});
    Io server = link.At("PSTNAlarmServer");
    server("NeedReport", r.bNeedReport).IfArray("Destination", List{r.nDestinationNum, r.byDestination});
}

void Fields(Io& io, CFG_SERVER_INFO& r)
{
    io("Name", r.szName)("Number", r.szNumber);
}

void Fields(Io& io, CFG_SERVER_LIST_INFO& r)
{
    io("Enable", r.bEnable).IfArray("Servers", List{r.nServerNum, r.stuServers, ArrayWhenEmpty});
}

void Fields(Io& io, CFG_PERIODIC_REPORT_INFO& r)
{
    io("Enable", r.bEnable)("Period", r.nPeriod);
    io("AlarmServer", List{r.nAlarmServerNum, r.nAlarmServers, NullWhenEmpty});
}

void Fields(Io& io, CFG_CODE_LIST_INFO& r)
{
    io("Enable", r.bEnable).IfArray("Code", List{r.nCodeNum, r.szCodes, ArrayWhenEmpty});
}

void Fields(Io& io, CFG_TRUST_LIST_INFO& r)
{
    io("Enable", r.bEnable);
    if (!io.reads) io.Out()["Type"] = "TrustList";
    // A device that bans addresses goes on with that while there is nobody to trust: else it would lock everybody out.
    if (r.nTrustListNum > 0 && io.IsChanged(r.bEnable, r.nTrustListNum, r.szTrustList)) io.Expects("Type");
    io.IfArray("TrustList", List{r.nTrustListNum, r.szTrustList, NegativeIsNone | ArrayWhenEmpty});
}

void Fields(Io& io, CFG_SERVER_ACCESS_INFO& r)
{
    io("Enable", r.bEnable)("ServerPort", r.nServerPort)("ServerIP", r.szServerIP);
    io("DeviceID", r.szDeviceID)("UserName", r.szUserName);
}

int ParseEnableConfig(const Value& table, int32_t* enable)
{
    if (!enable) return 0;
    *enable = table["Enable"].asBool();
    return 1;
}

int PackEnableConfig(const int32_t* enable, Value& table)
{
    if (!enable) return 0;
    table["Enable"] = *enable != 0;
    return 1;
}

}  // namespace kt::settings
