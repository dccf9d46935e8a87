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
    io("Anonymous", FlagOne{r.bAnonymous})("AttachEnable", FlagOne{r.bAttachEnable})("Port", r.nPort);
    io("SendInterv", r.nSendInterv)("Address", r.szAddress)("UserName", r.szUserName)("Password", r.szPassword);
    io("SendAddress", r.szSendAddress)("Title", r.szTitle)("Receivers", List{r.nReceiverCount, r.szReceivers});
    if (io.reads) io.At("HealthReport")("Enable", r.bHealthReportEnable)("Interval", r.nHealthReportInterval);
}

void Fields(Io& io, SecureDDNSEntry& r)
{
    io("Enable", FlagOne{r.bEnable})("Port", r.nPort)("KeepAlive", Minutes{r.nKeepAlive})("Name", r.szName);
    io("Address", r.szAddress)("UserName", r.szUserName)("Password", r.szPassword)("HostName", r.szHostName);
    io("EmailAddress", r.szEmailAddress)("Protocol", DDNSProtocol{r.szProtocol});
    Io host = io.At("DefaultHostName");
    host("Enable", FlagOne{r.bDefaultHostNameEnable});
    if (r.bDefaultHostNameEnable == 1)
        host("HostName", r.szDefaultHostName);
    else if (!io.reads)
        host.Out()["HostName"] = "";
}

void Fields(Io& io, DevicePublicKeyInfo& r)
{
    io("asymmetric", r.szAsymmetric)("asymmetricEx", List{r.nAsymmetricExCount, r.szAsymmetricEx})("pub", r.szPub);
    io("suggestedAsymmetric", r.szSuggestedAsymmetric)("cipher", r.szCipher)("AESPadding", r.szAESPadding);
    io.At("pubEx")("SM", r.szPubSM);
}

}  // namespace kt::system
