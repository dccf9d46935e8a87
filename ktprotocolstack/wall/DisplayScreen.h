// Display screens that play programmes: when they are open, their picture, how they are split, and their state.
//
// The Pack… functions fill the "params" of a request, the Parse… functions read those of an answer.
#pragma once

#include <vector>

#include "ktprotocolstack/base/Geometry.h"
#include "ktprotocolstack/base/Time.h"

namespace kt::wall {

// These are one above the device's number; 0: not set, and not sent.
using ScreenConfigStatus = int32_t;  // 1 or 2
using ScreenDateType = int32_t;      // 1 to 3

struct ScreenOpenPeriodInfo
{
    BOOL bEnable;
    ScreenDateType emDateType;
    uint32_t nPlayDateCount;
    int32_t nPlayDates[32];
    TimeOfDay stuOpen;
    TimeOfDay stuClose;
    Original original;
};
void Fields(Io& io, ScreenOpenPeriodInfo& info);

struct ChildScreenInfo
{
    char szScreenId[64];
    Rect rcRect;
    int32_t nBright;
    Original original;
};
void Fields(Io& io, ChildScreenInfo& info);

struct SunTimeInfo  // both 0: 6 and 18 are sent
{
    int32_t nSunrise;
    int32_t nSunset;
    Original original;
};
void Fields(Io& io, SunTimeInfo& info);

struct AutoBrightInfo
{
    BOOL bEnable;
    int32_t nLightBright;
    int32_t nDarkBright;
    SunTimeInfo stuSunTimes[12];  // month by month
};
void Fields(Io& io, AutoBrightInfo& info);

struct ScreenConfigInfo
{
    uint32_t dwSize = sizeof(ScreenConfigInfo);
    char szID[64];
    ScreenConfigStatus emStatus;
    BOOL bIsForeverOpen;
    uint32_t nOpenPeriodCount;
    ScreenOpenPeriodInfo stuOpenPeriods[8];
    int32_t nBright;
    int32_t nContrast;
    int32_t nSaturation;
    int32_t nVolume;
    int32_t nWidth;
    int32_t nHeight;
    uint32_t nChildScreenCount;
    ChildScreenInfo stuChildScreens[16];
    AutoBrightInfo stuAutoBright;
    Original original;
};
void Fields(Io& io, ScreenConfigInfo& info);
inline constexpr auto ParseScreenConfig = &ParseRecord<ScreenConfigInfo>;

// ---- what devices are asked, and answer ----

struct ScreenIdParam
{
    uint32_t dwSize = sizeof(ScreenIdParam);
    char szScreenID[64];
};
void Fields(Io& io, ScreenIdParam& param);
inline constexpr auto PackScreenId = &PackRecord<ScreenIdParam>;

struct ScreenConfigRecordInfo
{
    uint32_t dwSize = sizeof(ScreenConfigRecordInfo);
    ScreenConfigInfo stuConfig;
};
void Fields(Io& io, ScreenConfigRecordInfo& info);
inline constexpr auto ParseScreenConfigAnswer = &ParseRecord<ScreenConfigRecordInfo>;

struct ScreenConfigListInfo
{
    uint32_t dwSize = sizeof(ScreenConfigListInfo);
    std::vector<ScreenConfigInfo> configs;
};
void Fields(Io& io, ScreenConfigListInfo& info);
using ScreenConfigListParam = ScreenConfigListInfo;
inline constexpr auto PackScreenConfigList = &PackRecord<ScreenConfigListParam>;
inline constexpr auto ParseScreenConfigList = &ParseRecord<ScreenConfigListInfo>;

inline constexpr const char* kScreenStateCodes[] = {"100", "010", "001"};
using ScreenStateCode = Named<kScreenStateCodes>;

struct ScreenStatusParam
{
    uint32_t dwSize = sizeof(ScreenStatusParam);
    char szScreenId[64];
    uint32_t nScreenCount;
    ScreenStateCode emStates[170];  // of its units
};
void Fields(Io& io, ScreenStatusParam& param);  // only writes
inline constexpr auto PackScreenStatus = &PackRecord<ScreenStatusParam>;

}  // namespace kt::wall
