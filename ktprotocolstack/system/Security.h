// The settings of services that need an account, as tables, and the device's public keys.
#pragma once

#include <string>
#include <vector>

#include "ktprotocolstack/base/Request.h"

namespace kt::system {

inline constexpr const char* kNASProtocols[] = {"", "FTP", "SMB", "NFS", "ISCSI", "Cloud"};
using NASProtocol = Named<kNASProtocols>;

struct SecureNASConfig
{
    uint32_t dwSize = sizeof(SecureNASConfig);
    BOOL bEnable;
    char szName[128];
    char szAddress[64];
    uint16_t nPort;
    char szDirectory[240];
    char szUserName[64];
    char szPassword[64];
    int32_t nInterval;
    BOOL bAnonymity;
    NASProtocol emProtocol;
    Original original;
};
void Fields(Io& io, SecureNASConfig& config);

struct SecurePPPoEConfig
{
    uint32_t dwSize = sizeof(SecurePPPoEConfig);
    BOOL bEnable;
    char szUserName[128];
    char szPassword[128];
    Original original;
};
void Fields(Io& io, SecurePPPoEConfig& config);

struct SecureEmailConfig
{
    uint32_t dwSize = sizeof(SecureEmailConfig);
    BOOL bEnable;
    char szAddress[256];  // of the mail server
    uint16_t nPort;
    char szSendAddress[128];
    char szUserName[64];
    char szPassword[64];
    char szTitle[64];
    char szReceiver[128];  // never read; when it is set, it is the only one that is sent
    std::vector<std::string> receivers;
    int32_t nReceiverCount;  // as read
    BOOL bSslEnable;
    BOOL bTlsEnable;
    uint16_t nSendInterv;
    BOOL bAnonymous;
    BOOL bAttachEnable;
    BOOL bHealthReportEnable;  // this and the next are only read: the device keeps its own
    int32_t nHealthReportInterval;
    Original original;
};
void Fields(Io& io, SecureEmailConfig& config);

struct SecureDDNSEntry
{
    int32_t nReserved;
    BOOL bEnable;
    char szProtocol[32];
    char szAddress[256];
    int32_t nPort;
    char szHostName[256];
    char szUserName[64];
    char szPassword[128];
    char szName[32];
    int32_t nKeepAlive;  // seconds
    BOOL bDefaultHostNameEnable;
    char szDefaultHostName[60];
    char szEmailAddress[64];
    Original original;
};
void Fields(Io& io, SecureDDNSEntry& entry);

struct SecureDDNSConfig
{
    uint32_t dwSize = sizeof(SecureDDNSConfig);
    int32_t nCount;  // how many the device has, which may be more than are here
    SecureDDNSEntry stuEntries[32];
};

enum SecureConfigType : int32_t
{
    SecureConfigNAS = 1700,
    SecureConfigPPPoE = 1701,
    SecureConfigEmail = 1702,
    SecureConfigDDNS = 1703,
};

struct SecureTableQuery
{
    SecureConfigType emType = SecureConfigNAS;
};
void Fields(Io& io, SecureTableQuery& query);

struct SecureTable : SecureTableQuery  // its type says which of these is used
{
    std::vector<SecureNASConfig> nas;
    std::vector<SecurePPPoEConfig> pppoe;
    std::vector<SecureEmailConfig> email;
    SecureDDNSConfig stuDDNS;
    Original original;
};
// False for an unknown type. A table that was not read is not sent without entries, but for that of DDNS.
bool Fields(Io& io, SecureTable& table);

class CConfigGetSecureReq : public Request<"Security.getConfig", SecureTableQuery, SecureTable, Answer::Always>
{
public:
    void SetTableType(int type) { in.emType = SecureConfigType(type); }

protected:
    bool ParseResult(const Value& answer) override;
};

class CConfigSetSecureReq : public Request<"Security.setConfig", SecureTable, None, Answer::Result>
{
public:
    void SetTableType(int type) { in.emType = SecureConfigType(type); }
};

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
