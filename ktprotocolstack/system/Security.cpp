#include "ktprotocolstack/system/Security.h"

#include <strings.h>

#include <algorithm>
#include <cstring>

namespace kt::system {
namespace {

struct DDNSProtocol  // has two names
{
    char (&name)[32];
};
void Convert(Io& at, const DDNSProtocol& protocol)
{
    char name[32];
    std::memcpy(name, protocol.name, sizeof name);
    Qorlix::Json::Convert(at, at.reads ? protocol.name : name);
    char* const known = at.reads ? protocol.name : name;
    if (strncasecmp(known, "KELTO DDNS", sizeof name) != 0) return;
    strcpy(known, "KTDDNS");
    if (!at.reads) at.Out() = known;
}

struct Minutes  // of seconds
{
    int32_t& seconds;
};
void Convert(Io& at, const Minutes& time)
{
    int32_t minutes = time.seconds / 60;
    Qorlix::Json::Convert(at, minutes);
    if (at.reads) time.seconds = int32_t(std::clamp<int64_t>(int64_t(minutes) * 60, INT32_MIN, INT32_MAX));
}

constexpr NamedNumber kTableNames[] = {
    {"NAS", SecureConfigNAS}, {"PPPoE", SecureConfigPPPoE}, {"Email", SecureConfigEmail}, {"DDNS", SecureConfigDDNS}};

// A device sends a list of entries, or one alone. An empty list is sent only in place of one that was read.
template <class Entry>
bool ConvertTable(Io& table, std::vector<Entry>& entries)
{
    if (!table.reads) {
        Convert(table, AtMost{entries, UINT32_MAX, ArrayWhenEmpty});
        return !entries.empty() || table.IsWhole();
    }
    if (table.In().type() == objectValue)
        Convert(table, Append(entries));
    else
        Convert(table, entries);
    return true;
}

bool ConvertTable(Io& table, SecureDDNSConfig& config)
{
    const List entries{config.nCount, config.stuEntries, NegativeIsNone | ArrayWhenEmpty};
    if (!table.reads) {
        Convert(table, entries);
    } else if (table.In().type() == objectValue) {
        config = {.nCount = 1};
        Convert(table, config.stuEntries[0]);
    } else if (table.In().isArray()) {
        config = {};
        Convert(table, entries);
        config.nCount = int32_t(table.In().size());
    }
    return true;
}

}  // namespace

void Fields(Io& io, SecureNASConfig& r)
{
    io("Enable", FlagOne{r.bEnable})("Anonymity", FlagOne{r.bAnonymity})("Port", r.nPort)("Interval", r.nInterval);
    io("Name", r.szName)("Address", r.szAddress)("Password", r.szPassword)("UserName", r.szUserName);
    io("Directory", r.szDirectory)("Protocol", r.emProtocol);
}

void Fields(Io& io, SecurePPPoEConfig& r)
{
    io("Enable", FlagOne{r.bEnable})("UserName", r.szUserName)("Password", r.szPassword);
}

void Fields(Io& io, SecureEmailConfig& r)
{
    io("Enable", FlagOne{r.bEnable})("SslEnable", FlagOne{r.bSslEnable})("TlsEnable", FlagOne{r.bTlsEnable});
    io("Anonymous", FlagOne{r.bAnonymous})("AttachEnable", FlagOne{r.bAttachEnable})("Port", Signed{r.nPort});
    io("SendInterv", Signed{r.nSendInterv})("Address", r.szAddress)("UserName", r.szUserName)("Password", r.szPassword);
    io("SendAddress", r.szSendAddress)("Title", r.szTitle);
    if (io.reads || !r.szReceiver[0]) {
        io("Receivers", TextsAtMost{r.receivers, 128, sizeof r.szReceiver - 1});
    } else {
        Io receivers = io.At("Receivers"), first = receivers.Element(0);
        Convert(first, r.szReceiver);
    }
    if (io.reads) r.nReceiverCount = int32_t(CountElements(io.At("Receivers"), INT32_MAX, 0));
    if (io.reads) io.At("HealthReport")("Enable", r.bHealthReportEnable)("Interval", r.nHealthReportInterval);
}

void Fields(Io& io, SecureDDNSEntry& r)
{
    io("Enable", FlagOne{r.bEnable})("Port", r.nPort)("KeepAlive", Minutes{r.nKeepAlive})("Name", r.szName);
    io("Address", r.szAddress)("UserName", r.szUserName)("Password", r.szPassword)("HostName", r.szHostName);
    io("EmailAddress", r.szEmailAddress)("Protocol", DDNSProtocol{r.szProtocol});
    Io host = io.At("DefaultHostName");
    host("Enable", FlagOne{r.bDefaultHostNameEnable});
    if (r.bDefaultHostNameEnable == 1 || (!io.reads && r.original))
        host("HostName", r.szDefaultHostName);
    else if (!io.reads)
        host.Out()["HostName"] = "";
}

void Fields(Io& io, SecureTableQuery& r)
{
    io("name", Names{r.emType, kTableNames});
}

static bool ConvertTable(Io table, SecureTable& r)
{
    switch (r.emType) {
        case SecureConfigNAS:
            return ConvertTable(table, r.nas);
        case SecureConfigPPPoE:
            return ConvertTable(table, r.pppoe);
        case SecureConfigEmail:
            return ConvertTable(table, r.email);
        case SecureConfigDDNS:
            return ConvertTable(table, r.stuDDNS);
    }
    return false;
}

bool Fields(Io& io, SecureTable& r)
{
    if (!io.Has()) return false;
    Fields(io, static_cast<SecureTableQuery&>(r));
    const bool accepted = ConvertTable(io.At("table"), r);
    io.Expects("table");  // a list, also of those that tell one entry alone
    return accepted;
}

bool CConfigGetSecureReq::ParseResult(const Value& answer)
{
    Value named = answer;  // by its type the table is read, and sent back
    if (!answer["params"].isNull()) Write(named["params"], in);
    return Request::ParseResult(named);
}

void Fields(Io& io, DevicePublicKeyInfo& r)
{
    io("asymmetric", r.szAsymmetric)("asymmetricEx", List{r.nAsymmetricExCount, r.szAsymmetricEx})("pub", r.szPub);
    io("suggestedAsymmetric", r.szSuggestedAsymmetric)("cipher", r.szCipher)("AESPadding", r.szAESPadding);
    io.At("pubEx")("SM", r.szPubSM);
}

}  // namespace kt::system
