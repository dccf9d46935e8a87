// Cameras with a passive infrared sensor (PIR): where it detects warmth, and what happens then.
#pragma once

#include "ktprotocolstack/base/Request.h"
#include "ktprotocolstack/base/Time.h"

namespace kt::settings {

struct CFG_PIR_DETECT_WINDOW
{
    int32_t nId;
    char szName[128];
    uint32_t nThreshold;
    uint32_t nSensitive;
    int32_t nRegionRow;
    int32_t nRegionCol;        // 22 after reading
    uint8_t byRegion[32][32];  // rows of columns; 1: detects
    uint8_t byReserved[512];
    Original original;
};
void Fields(Io& io, CFG_PIR_DETECT_WINDOW& r);

inline constexpr const char* kPirLightLinks[] = {"", "Filcker", "KeepLighting"};
using PirLightLink = Named<kPirLightLinks>;

struct CFG_LIGHTING_LINK_INFO
{
    BOOL bEnable;
    PirLightLink emLightLinkType;
    uint32_t nFilckerIntevalTime;
    uint32_t nLightDuration;
    QX_TimeSection stuWhiteLightTimeSection[8][6];
    uint8_t byReserved[512];
};
void Fields(Io& io, CFG_LIGHTING_LINK_INFO& r);

struct CFG_PIR_DETECT_INFO
{
    BOOL bEnable;
    int32_t nDetectWindowNum;
    CFG_PIR_DETECT_WINDOW stuDetectWindow[4];
    BOOL bRecordEnable;
    BOOL bAlarmOutEnable;
    BOOL bSnapshotEnable;
    BOOL bMailEnable;
    BOOL bAlarmBellEnable;
    BOOL bLogEnable;
    int32_t nRecordChannelNum;
    int32_t nRecordChannels[64];
    int32_t nRecordLatch;
    int32_t nAlarmOutChannelNum;
    int32_t nAlarmOutChannels[32];
    int32_t nAlarmOutLatch;
    int32_t nSnapshotChannelNum;
    int32_t nSnapshotChannels[32];
    int32_t nAlarmBellLatch;
    int32_t nDejitter;
    CFG_LIGHTING_LINK_INFO stuLightingLink;
    QX_WeekSchedule stuTimeSection;
    uint8_t byReserved[512];
    Original original;
};
void Fields(Io& io, CFG_PIR_DETECT_INFO& r);
inline constexpr auto ParsePirDetectConfig = &ParseRecord<CFG_PIR_DETECT_INFO>;
inline constexpr auto PackPirDetectConfig = &PackRecord<CFG_PIR_DETECT_INFO>;

struct PirDetectGetParam
{
    uint32_t dwSize = sizeof(PirDetectGetParam);
    int32_t nChannel;
};
void Fields(Io& io, PirDetectGetParam& r);
inline constexpr auto PackPirDetectGetParams = &PackRecord<PirDetectGetParam>;

struct PirDetectGetInfo
{
    uint32_t dwSize = sizeof(PirDetectGetInfo);
    CFG_PIR_DETECT_INFO stuConfig;
    int32_t nConfigExNum;
    CFG_PIR_DETECT_INFO stuConfigEx[10];
};
void Fields(Io& io, PirDetectGetInfo& r);
inline constexpr auto ParsePirDetectGetResult = &ParseRecord<PirDetectGetInfo>;

struct PirDetectSetParam
{
    uint32_t dwSize = sizeof(PirDetectSetParam);
    int32_t nChannel;
    CFG_PIR_DETECT_INFO stuConfig;
    int32_t nConfigExNum;
    CFG_PIR_DETECT_INFO stuConfigEx[10];
};
void Fields(Io& io, PirDetectSetParam& r);
inline constexpr auto PackPirDetectSetParams = &PackRecord<PirDetectSetParam>;
inline int ParsePirDetectSetResult()  // the answer has nothing to read
{
    return 1;
}

}  // namespace kt::settings
