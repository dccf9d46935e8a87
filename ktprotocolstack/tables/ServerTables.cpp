#include "ktprotocolstack/tables/ServerTables.h"

#include <algorithm>
#include <climits>
#include <cstdio>
#include <cstring>
#include <span>
#include <string>
#include <vector>

#include "Utils/Text.h"
#include "Utils/TextFields.h"
#include "ktprotocolstack/tables/GeneralTables.h"
#include "ktprotocolstack/tables/TableRow.h"

namespace kt::tables {

// One service has another name in tables.
struct DdnsProtocol
{
    char (&name)[32];
};

static void Convert(Io& at, const DdnsProtocol& protocol)
{
    char name[32];
    std::memcpy(name, protocol.name, sizeof name);
    if (at.reads) Convert(at, name);
    if (CompareStringNoCaseN(name, "KELTO DDNS", sizeof name) == 0) strncpy(name, "KTDDNS", sizeof name);
    if (at.reads)
        std::memcpy(protocol.name, name, sizeof name);
    else
        Convert(at, name);
}

void Fields(Io& io, CFG_DDNS_LEGACY_SERVER& r)
{
    if (io.reads && io.In().isNull()) return;
    io.IfPresent("Enable", FlagOne{r.dwEnable}).IfPresent("Address", r.szAddress).IfPresent("Port", r.nPort);
    io.IfPresent("UserName", r.szUserName).IfPresent("Password", r.szPassword);
    io.IfPresent("HostName", r.szHostName).IfPresent("EmailAddress", r.szEmailAddress);
    uint32_t minutes = r.dwKeepAliveSeconds / 60;
    io.IfPresent("KeepAlive", Signed{minutes});
    if (io.reads && !io.In()["KeepAlive"].isNull()) r.dwKeepAliveSeconds = minutes * 60;
    io.IfPresent("Protocol", DdnsProtocol{r.szProtocol});
    Io host = io.At("DefaultHostName");
    host("Enable", FlagOne{r.byDefaultHostNameEnable})("HostName", r.szDefaultHostName);
}

static void Ddns(Io& io, CFG_DDNS_LEGACY& r)
{
    Convert(io, List{r.nServerCount, r.stuServers, ArrayWhenEmpty});
}

static void Ntp(Io& io, CFG_NTP_LEGACY& r)
{
    io.IfPresent("Enable", Flag{r.dwEnable});
    io.IfInt("TimeZone", r.nTimeZone).IfInt("Port", r.nPort).IfInt("UpdatePeriod", r.nUpdatePeriod);
    if (r.nAddressType == 1)
        io.IfString("Address", r.szServerDomain);
    else if (io.reads || r.nAddressType == 0)
        io.IfString("Address", r.szServerIP);
    else
        io.Out()["Address"] = "";
}

// ---- storage in the network: a table that may be an object or a list with one ----

static void Nas(Io& io, CFG_NAS_LEGACY& r)
{
    const bool object = io.reads && io.In().isObject();
    Io at = object ? io : io.Element(0);
    at.IfPresent("Enable", FlagOne{r.dwEnable}).IfPresent("Address", r.szAddress).IfPresent("Port", r.wPort);
    at.IfPresent("UserName", r.szUserName).IfPresent("Password", r.szPassword).IfPresent("Directory", r.szDirectory);
    at.IfPresent("SubDirectory", r.szSubDirectory);
    at.IfPresent("Protocol", r.byProtocol);
    if (object) at.IfPresent("FileLength", r.nFileLength).IfPresent("Interval", r.nInterval);
}

static constexpr const char* kNasTexts[][2] = {{"Enable", "En"},
                                               {"Address", "Address"},
                                               {"Password", "Password"},
                                               {"UserName", "UserName"},
                                               {"Directory", "Directory"}};

static void PackNasText(const Value& document, Value& table)
{
    const Value& legacy = document["NAS"];
    Value& nas = table[0];
    for (const auto& [key, old] : kNasTexts) CopyPresent(legacy, old, nas, key);
    CopyPresent(legacy, "Port", nas, "Port");
    const Value& protocol = legacy["Protocol"];
    if (protocol.isInt() && protocol.asInt64() >= 0 && protocol.asInt64() < int64_t(std::size(kNasProtocols)))
        nas["Protocol"] = kNasProtocols[protocol.asInt()];
}

static void ParseNasText(const Value& table, Value& document)
{
    const Value& nas = table.isObject() ? table : table[0];
    Within(document, "NAS", [&](Value& legacy) {
        for (const auto& [key, old] : kNasTexts) CopyPresent(nas, key, legacy, old);
        if (!nas["Port"].isNull()) legacy["Port"] = nas["Port"].asUInt();
        const auto protocol = std::find(std::begin(kNasProtocols), std::end(kNasProtocols), nas["Protocol"].asString());
        if (protocol != std::end(kNasProtocols)) legacy["Protocol"] = int32_t(protocol - kNasProtocols);
        if (!table.isObject()) return;
        CopyPresent(nas, "FileLength", legacy, "FileLen");
        CopyPresent(nas, "Interval", legacy, "Interval");
    });
}

// ---- reports ----

static void Email(Io& io, CFG_EMAIL_LEGACY& r)
{
    BOOL ssl = r.byEncryption == 1, tls = r.byEncryption == 2;
    io("SslEnable", ssl)("TlsEnable", tls);
    if (io.reads) r.byEncryption = ssl ? 1 : tls ? 2 : 0;
    io.IfPresent("Enable", FlagOne{r.byEnable}).IfPresent("Address", r.szAddress).IfPresent("Port", Signed{r.wPort});
    io.IfPresent("UserName", r.szUserName).IfPresent("Password", r.szPassword);
    io.IfPresent("Anonymous", FlagOne{r.byAnonymous}).IfPresent("SendAddress", r.szSendAddress);
    io.IfPresent("Title", r.szTitle).IfPresent("AttachEnable", FlagOne{r.byAttachEnable});
    io.IfPresent("SendInterv", Signed{r.wSendInterval});
    if (io.reads && !io.In()["Receivers"].isNull() && io.In()["Receivers"].isArray()) {
        std::memset(r.szReceivers, 0, sizeof r.szReceivers);
        io("Receivers", r.szReceivers);
    }
    if (io.reads) return;
    Value receivers(arrayValue);
    for (const auto& receiver : r.szReceivers) {
        if (receiver[0]) receivers.append(std::string(FieldText(receiver)));
    }
    io.Out()["Receivers"].swap(receivers);
}

static void PackHealthText(const Value& document, Value& table)
{
    const Value& legacy = document["HealthMail"];
    if (!legacy["En"].isNull()) table["HealthReport"]["Enable"] = legacy["En"].asInt() == 1;
    if (!legacy["Interval"].isNull())
        table["HealthReport"]["Interval"] = int32_t(uint32_t(legacy["Interval"].asInt()) * 60);
}

static void ParseHealthText(const Value& table, Value& document)
{
    const Value& report = table["HealthReport"];
    if (!report["Enable"].isNull()) document["HealthMail"]["En"] = int32_t(report["Enable"].asBool());
    if (!report["Interval"].isNull()) document["HealthMail"]["Interval"] = report["Interval"].asInt() / 60;
}

static void AlarmServer(Io& io, CFG_ALARMSERVER_LEGACY& r)
{
    io.IfPresent("Enable", FlagOne{r.byEnable}).IfPresent("Address", r.szAddress).IfPresent("Port", Signed{r.wPort});
    if (!io.reads) {
        const int32_t day = r.nReportEnable == 0 ? 0 : r.nReportDay;
        if (day >= 0 && day <= 8) io.Out()["ReportWeekDay"] = RebootDayFromLegacy(day);
        io.Out()["ReportTime"] = std::to_string(r.nReportHour) + ":0:0";
        return;
    }
    if (!io.In()["ReportWeekDay"].isNull()) {
        r.nReportDay = RebootDayToLegacy(io.In()["ReportWeekDay"].asInt());
        r.nReportEnable = io.In()["ReportWeekDay"].asInt() != -1;
    }
    int hour, minute, second;
    const char* const time = io.In()["ReportTime"].asCString();
    if (time && sscanf(time, "%d:%d:%d", &hour, &minute, &second) == 3) r.nReportHour = hour;
}

// ---- other devices: a member "uuid:0" and so on for each ----

template <class Name>
struct Spelled  // a name that need not be in the table
{
    Name& name;
    char (&text)[32];
};
template <class Name>
Spelled(Name&, char (&)[32]) -> Spelled<Name>;
template <class Name>
static void Convert(Io& at, const Spelled<Name>& spelled)
{
    const bool same = spelled.text[0] && Name::FromName(spelled.text) == spelled.name;
    if (at.reads || !same) Convert(at, spelled.name);
    if (at.reads || same) Convert(at, spelled.text);
}

void Fields(Io& io, CFG_REMOTEDEVICE_LEGACY_DEVICE& r)
{
    io.IfPresent("Enable", Flag{r.bEnable}).IfPresent("Address", r.szAddress).IfPresent("Port", Signed{r.wPort});
    io.IfPresent("ProtocolType", Spelled{r.nProtocolType, r.szProtocolType});
    io.IfPresent("UserName", r.szUserName).IfPresent("Password", r.szPassword).IfPresent("Name", r.szName);
    io.IfPresent("DeviceClass", Spelled{r.byDeviceClass, r.szDeviceClass});
}

void StartLike(const CFG_REMOTEDEVICE_LEGACY& record, CFG_REMOTEDEVICE_LEGACY& fresh)
{
    fresh.nCount = record.nCount;
    for (size_t i = 0; i < std::size(fresh.stuDevice); ++i)
        std::memcpy(fresh.stuDevice[i].szKey, record.stuDevice[i].szKey, sizeof record.stuDevice[i].szKey);
}

static void RemoteDevice(Io& io, CFG_REMOTEDEVICE_LEGACY& r)
{
    constexpr int32_t kMost = std::size(decltype(r.stuDevice){});
    std::vector<std::string> names;
    if (io.reads) {
        names = io.In().getMemberNames();
        const auto number = [](const std::string& name) {
            int position;
            return sscanf(name.c_str(), "uuid:%d", &position) == 1 ? position : INT_MAX;
        };
        std::stable_sort(names.begin(), names.end(),
                         [&](const std::string& a, const std::string& b) { return number(a) < number(b); });
        r.nCount = int32_t(std::min<size_t>(names.size(), kMost));
    }
    const std::span devices(r.stuDevice, size_t(std::clamp(r.nCount, 0, kMost)));
    const auto isTaken = [](const std::string& name, std::span<const CFG_REMOTEDEVICE_LEGACY_DEVICE> others) {
        return std::ranges::any_of(others, [&](const auto& other) { return name == FieldText(other.szKey); });
    };
    int32_t next = 0;
    for (size_t i = 0; i < devices.size(); ++i) {
        CFG_REMOTEDEVICE_LEGACY_DEVICE& device = devices[i];
        std::string name = io.reads ? names[i] : std::string(FieldText(device.szKey));
        if (!io.reads && (name.empty() || isTaken(name, devices.first(i)))) {
            do name = "uuid:" + std::to_string(next++);
            while (isTaken(name, devices));
        }
        Io at = io.At(name.c_str());
        Fields(at, device);
        if (io.reads) StoreText(name.size() < sizeof device.szKey ? name : "", device.szKey);
    }
}

static constexpr TableRow kRows[] = {
    {"NAS", Record<&Nas>, Text<&PackNasText>, Text<&ParseNasText>},
    {"DDNS", Record<&Ddns>},
    {"Email", Record<&Email>},
    {"AlarmServer", Record<&AlarmServer>},
    {"NTP", Record<&Ntp>},
    {"RemoteDevice", Record<&RemoteDevice>},
    {"HealthMail", nullptr, Text<&PackHealthText>, Text<&ParseHealthText>},
};

std::span<const TableRow> ServerTables()
{
    return kRows;
}

}  // namespace kt::tables
