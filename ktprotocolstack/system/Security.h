// The settings of services that need an account, as tables, and the device's public keys.
#pragma once

#include <vector>

#include "ktprotocolstack/base/Request.h"

namespace kt::system {

inline constexpr const char* kSecureNASConfigProtocols[] = {"", "FTP", "SMB", "NFS", "ISCSI", "Cloud"};
using SecureNASConfigProtocol = Named<kSecureNASConfigProtocols>;

struct SecureNASConfig
{
    static constexpr const char* kTable = "NAS";

    BOOL bEnable;
    char szName[128];
    char szAddress[64];
    uint16_t nPort;
    char szDirectory[240];
    char szUserName[64];
    char szPassword[64];
    int32_t nInterval;
    BOOL bAnonymity;
    SecureNASConfigProtocol emProtocol;
};
void Fields(Io& io, SecureNASConfig& config);

struct SecurePPPoEConfig
{
    static constexpr const char* kTable = "PPPoE";

    BOOL bEnable;
    char szUserName[128];
    char szPassword[128];
};
void Fields(Io& io, SecurePPPoEConfig& config);

struct SecureEmailConfig
{
    static constexpr const char* kTable = "Email";

    BOOL bEnable;
    char szAddress[256];  // of the mail server
    uint16_t nPort;
    char szSendAddress[128];
    char szUserName[64];
    char szPassword[64];
    char szTitle[64];
    int32_t nReceiverCount;
    char szReceivers[128][128];
    BOOL bSslEnable;
    BOOL bTlsEnable;
    uint16_t nSendInterv;
    BOOL bAnonymous;
    BOOL bAttachEnable;
    BOOL bHealthReportEnable;  // this and the next are only read
    int32_t nHealthReportInterval;
};
void Fields(Io& io, SecureEmailConfig& config);

struct SecureDDNSEntry
{
    static constexpr const char* kTable = "DDNS";

    BOOL bEnable;
    char szProtocol[32];
    char szAddress[256];
    int32_t nPort;
    char szHostName[256];
    char szUserName[64];
    char szPassword[32];
    char szName[32];
    int32_t nKeepAlive;  // seconds
    BOOL bDefaultHostNameEnable;
    char szDefaultHostName[60];
    char szEmailAddress[64];
};
void Fields(Io& io, SecureDDNSEntry& entry);

template <class Entry>
struct SecureTableName
{
};
template <class Entry>
void Fields(Io& io, SecureTableName<Entry>&)
{
    if (!io.reads) io.Out()["name"] = Entry::kTable;
}

template <class Entry>
struct SecureTable
{
    std::vector<Entry> entries;
};
template <class Entry>
bool Fields(Io& io, SecureTable<Entry>& table)
{
    if (!io.reads) io.Out()["name"] = Entry::kTable;
    const Value& value = io.In()["table"];
    if (io.reads && value.type() == objectValue) {  // a single entry
        table.entries = std::vector<Entry>(1);
        Read(value, table.entries[0]);
    } else {
        io("table", table.entries);
    }
    if (io.reads) return !io.In().isNull();
    if (!table.entries.empty()) return true;
    io.Out()["table"] = Value(arrayValue);
    return std::is_same_v<Entry, SecureDDNSEntry>;  // no other table can be emptied
}

// CConfigGetSecureReq<SecureNASConfig>
template <class Entry>
using CConfigGetSecureReq = Request<"Security.getConfig", SecureTableName<Entry>, SecureTable<Entry>, Answer::Always>;
template <class Entry>
using CConfigSetSecureReq = Request<"Security.setConfig", SecureTable<Entry>, None, Answer::Result>;

struct DevicePublicKeyInfo
{
    char szAsymmetric[32];  // the algorithm of the next
    char szPub[1024];
    char szCipher[10][32];
    char szAESPadding[5][32];
    char szAsymmetricEx[16][32];
    char szSuggestedAsymmetric[32];
    char szPubSM[16384];
    int32_t nAsymmetricExCount;
};
void Fields(Io& io, DevicePublicKeyInfo& info);

using CReqGetEncryptInfo = Request<"Security.getEncryptInfo", None, DevicePublicKeyInfo>;

}  // namespace kt::system
