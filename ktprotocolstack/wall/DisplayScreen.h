// Display screens that play programmes: when they are open, their picture, how they are split, and their state.
//
// A screen's configuration is asked for with Member<"ScreenID", …> and answered as Member<"DisplayScreenCfg", …>.
#pragma once

#include <string>
#include <vector>

#include "ktprotocolstack/base/Geometry.h"
#include "ktprotocolstack/base/Time.h"
#include "ktprotocolstack/wall/NamedRecords.h"

namespace kt::wall {

struct ScreenOpenPeriodInfo
{
    BOOL bEnable;
    int32_t emDateType;               // 1 to 3; 0: not set
    std::vector<uint32_t> playDates;  // up to 32
    TimeOfDay stuOpen;
    TimeOfDay stuClose;
};
void Fields(Io& io, ScreenOpenPeriodInfo& period);

struct ChildScreenInfo
{
    char szScreenId[64];
    Rect rcRect;
    uint32_t nBright;
};
void Fields(Io& io, ChildScreenInfo& screen);

struct SunTimeInfo  // both 0: 6 and 18 are sent
{
    uint32_t nSunrise;
    uint32_t nSunset;
};
void Fields(Io& io, SunTimeInfo& times);

struct AutoBrightInfo
{
    BOOL bEnable;
    uint32_t nLightBright;
    uint32_t nDarkBright;
    SunTimeInfo stuSunTimes[12];  // month by month
};
void Fields(Io& io, AutoBrightInfo& bright);

struct ScreenConfigInfo
{
    char szID[64];
    int32_t emStatus;  // 1 or 2; 0: not set
    BOOL bIsForeverOpen;
    std::vector<ScreenOpenPeriodInfo> openPeriods;  // up to 8
    uint32_t nBright;
    uint32_t nContrast;
    uint32_t nSaturation;
    uint32_t nVolume;
    uint32_t nWidth;
    uint32_t nHeight;
    std::vector<ChildScreenInfo> childScreens;  // up to 16
    AutoBrightInfo stuAutoBright;
};
void Fields(Io& io, ScreenConfigInfo& config);

struct ScreenConfigList
{
    std::vector<ScreenConfigInfo> configs;
};
void Fields(Io& io, ScreenConfigList& list);

struct ScreenStatusParam
{
    char szScreenId[64];
    std::vector<int32_t> states;  // of its units, up to 170: 0 "100", 1 "010", 2 "001"
};
void Fields(Io& io, ScreenStatusParam& param);  // only writes

}  // namespace kt::wall
