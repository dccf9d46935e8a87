// The older records of what a device itself connects to: servers, mail, storage in the network, other devices.
#pragma once

#include "ktprotocolstack/tables/TimeSection.h"

namespace kt::tables {

struct CFG_DDNS_LEGACY_SERVER
{
    uint32_t dwReserved;
    uint32_t dwEnable;
    char szProtocol[32];
    char szAddress[256];
    int32_t nPort;
    char szHostName[256];
    char szUserName[64];
    char szPassword[64];
    uint32_t dwKeepAliveSeconds;
    uint8_t byDefaultHostNameEnable;
    char szDefaultHostName[60];
    uint8_t abyReserved1[3];
    char szEmailAddress[64];
    uint8_t abyReserved2[128];
};
void Fields(Io& io, CFG_DDNS_LEGACY_SERVER& server);

struct CFG_DDNS_LEGACY
{
    uint32_t dwReserved;
    uint32_t nServerCount;
    CFG_DDNS_LEGACY_SERVER stuServers[10];
};

struct CFG_NTP_LEGACY
{
    uint32_t dwEnable;
    int32_t nPort;
    char szServerIP[32];
    char szServerDomain[128];
    int32_t nAddressType;  // 0: szServerIP, 1: szServerDomain
    int32_t nUpdatePeriod;
    int32_t nTimeZone;
};
inline void StartLike(const CFG_NTP_LEGACY& record, CFG_NTP_LEGACY& fresh)
{
    fresh.nAddressType = record.nAddressType;
}

struct CFG_NAS_LEGACY_SCHEDULE
{
    CFG_TIME_SECTION_LEGACY stuTimeSection;
    int32_t nSwitch1;  // the flags of the section
    int32_t nSwitch2;
    int32_t nSwitch3;
    uint8_t abyReserved[16];
};

inline constexpr const char* kNasProtocols[] = {"FTP", "SMB", "NFS", "ISCSI"};
using NasProtocol = Named<kNasProtocols, 0, ElseKeep | ElseFirst>;

struct CFG_NAS_LEGACY  // also of "RemoteStorageLimit", which has the lengths and the schedule
{
    uint32_t dwReserved;
    uint32_t dwEnable;
    char szAddress[16];
    uint16_t wPort;
    char szDirectory[240];
    char szUserName[64];
    char szPassword[64];
    int32_t nFileLength;
    int32_t nInterval;
    CFG_NAS_LEGACY_SCHEDULE stuSchedule[16][7][2];  // channels, days, segments
    NasProtocol::Byte byProtocol;
    uint8_t abyReserved2[263];
    char szSubDirectory[128];
};

struct CFG_EMAIL_LEGACY
{
    char szAddress[256];
    uint8_t abyReserved1[256];
    uint16_t wPort;
    uint8_t abyReserved2[4];
    char szSendAddress[128];
    char szUserName[64];
    char szPassword[64];
    char szReceivers[3][128];
    char szTitle[64];
    uint8_t byEnable;
    uint8_t byEncryption;  // 0: none, 1: SSL, 2: TLS
    uint16_t wSendInterval;
    uint8_t byAnonymous;
    uint8_t byAttachEnable;
};

struct CFG_ALARMSERVER_LEGACY
{
    uint8_t byEnable;
    uint16_t wPort;
    char szAddress[16];
    int32_t nReportEnable;
    int32_t nReportDay;  // 0: none, 1: every day, from 2 on a day of the week
    int32_t nReportHour;
};

inline constexpr const char* kLegacyDeviceProtocols[] = {"Kelto",    "KeltoII",   "KeltoVMRB",
                                                         "KeltoZEP", "KeltoRtsp", "TS"};
using LegacyDeviceProtocol = Named<kLegacyDeviceProtocols, 0, NoCase | ElseFirst>;

inline constexpr const char* kLegacyDeviceClasses[] = {"IPC"};
using LegacyDeviceClass = Named<kLegacyDeviceClasses, 0, NoCase | ElseKeep | ElseFirst>;

struct CFG_REMOTEDEVICE_LEGACY_DEVICE
{
    char szProtocolType[32];  // as it was read, like the class; sent while nProtocolType is still the same
    uint16_t wPort;
    uint8_t bEnable;
    uint8_t byReserved2;
    char szUserName[64];
    char szPassword[64];
    uint8_t abyReserved3[12];
    LegacyDeviceProtocol nProtocolType;
    char szName[32];
    uint8_t abyReserved4[33];
    char szAddress[64];
    uint8_t abyReserved5[2];
    LegacyDeviceClass::Byte byDeviceClass;
    char szDeviceClass[32];
    char szKey[64];  // of the device in the table; a new one gets "uuid:" and a free number
};
void Fields(Io& io, CFG_REMOTEDEVICE_LEGACY_DEVICE& device);

struct CFG_REMOTEDEVICE_LEGACY
{
    int32_t nCount;
    CFG_REMOTEDEVICE_LEGACY_DEVICE stuDevice[32];
};
void StartLike(const CFG_REMOTEDEVICE_LEGACY& record, CFG_REMOTEDEVICE_LEGACY& fresh);

}  // namespace kt::tables
