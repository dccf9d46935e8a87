// To whom a device reports its alarms, how it reaches them, and whom it trusts.
#pragma once

#include "ktprotocolstack/base/Request.h"

namespace kt::settings {

struct CFG_EVENT_LINK_INFO
{
    BOOL bMMSEnable;
    BOOL bNeedReport;
    int32_t nDestinationNum;
    uint8_t byDestination[8];  // numbers of the alarm servers to report to
    BOOL bPersonAlarmEnable;
    int32_t nAlarmOutChannels[256];
    int32_t nAlarmOutChannelNum;
    BOOL bVoiceEnable;
    Original original;
};
void Fields(Io& io, CFG_EVENT_LINK_INFO& r);
inline constexpr auto ParseEventLinkConfig = &ParseRecord<CFG_EVENT_LINK_INFO>;
inline constexpr auto PackEventLinkConfig = &PackRecord<CFG_EVENT_LINK_INFO>;

struct CFG_SERVER_INFO
{
    char szName[128];
    char szNumber[32];
    Original original;
};
void Fields(Io& io, CFG_SERVER_INFO& r);

struct CFG_SERVER_LIST_INFO
{
    BOOL bEnable;
    int32_t nServerNum;
    CFG_SERVER_INFO stuServers[8];
    Original original;
};
void Fields(Io& io, CFG_SERVER_LIST_INFO& r);
inline constexpr auto ParseServerListConfig = &ParseRecord<CFG_SERVER_LIST_INFO>;
inline constexpr auto PackServerListConfig = &PackRecord<CFG_SERVER_LIST_INFO>;

struct CFG_PERIODIC_REPORT_INFO
{
    BOOL bEnable;
    int32_t nPeriod;
    int32_t nAlarmServerNum;
    int32_t nAlarmServers[8];
    Original original;
};
void Fields(Io& io, CFG_PERIODIC_REPORT_INFO& r);
inline constexpr auto ParsePeriodicReportConfig = &ParseRecord<CFG_PERIODIC_REPORT_INFO>;
inline constexpr auto PackPeriodicReportConfig = &PackRecord<CFG_PERIODIC_REPORT_INFO>;

struct CFG_CODE_LIST_INFO
{
    BOOL bEnable;
    int32_t nCodeNum;
    char szCodes[10][32];
    Original original;
};
void Fields(Io& io, CFG_CODE_LIST_INFO& r);
inline constexpr auto ParseCodeListConfig = &ParseRecord<CFG_CODE_LIST_INFO>;
inline constexpr auto PackCodeListConfig = &PackRecord<CFG_CODE_LIST_INFO>;

struct CFG_TRUST_LIST_INFO
{
    BOOL bEnable;
    int32_t nTrustListNum;
    char szTrustList[1024][96];
    Original original;
};
void Fields(Io& io, CFG_TRUST_LIST_INFO& r);
inline constexpr auto ParseTrustListConfig = &ParseRecord<CFG_TRUST_LIST_INFO>;
inline constexpr auto PackTrustListConfig = &PackRecord<CFG_TRUST_LIST_INFO>;

struct CFG_SERVER_ACCESS_INFO
{
    BOOL bEnable;
    char szServerIP[128];
    int32_t nServerPort;
    char szDeviceID[32];
    char szUserName[32];
    Original original;
};
void Fields(Io& io, CFG_SERVER_ACCESS_INFO& r);
inline constexpr auto ParseServerAccessConfig = &ParseRecord<CFG_SERVER_ACCESS_INFO>;
inline constexpr auto PackServerAccessConfig = &PackRecord<CFG_SERVER_ACCESS_INFO>;

int ParseEnableConfig(const Value& table, int32_t* enable);
int PackEnableConfig(const int32_t* enable, Value& table);

}  // namespace kt::settings
