// How thermal cameras make their pictures.
#pragma once

#include "ktprotocolstack/base/Caps.h"
#include "ktprotocolstack/base/Geometry.h"
#include "ktprotocolstack/base/Names.h"

namespace kt::system {

struct ThermoGainAutoSwitch
{
    int32_t nLowToHigh;
    int32_t nLHROI;
    int32_t nHighToLow;
    int32_t nHLROI;
    Original original;
};
void Fields(Io& io, ThermoGainAutoSwitch& gain);

inline constexpr const char* kThermoRegionTypes[] = {"",           "Full Screen", "Sky",        "Ground", "Horizontal",
                                                     "Center 75%", "Center 50%",  "Center 25%", "Custom"};
using ThermoRegionType = Named<kThermoRegionTypes>;

struct ThermoOptimizedRegion
{
    BOOL bEnable;
    ThermoRegionType emType;
    int32_t nRegionCount;
    Rect stuRegions[80];
    Original original;
};
void Fields(Io& io, ThermoOptimizedRegion& region);

inline constexpr const char* kThermoPalettes[] = {
    "",       "White Hot", "Black Hot", "Ironbow2", "IceFire",   "Fusion", "Rainbow", "Globow", "Ironbow1", "Sepia",
    "Color1", "Color2",    "Rain",      "Red Hot",  "Green Hot", "Spring", "Summer",  "Winter", "Autumn",   "Alarm"};
using ThermoPalette = Named<kThermoPalettes>;

struct ThermoPicture
{
    int32_t nEZoom;
    int32_t nThermographyGamma;
    ThermoPalette emColorization;
    int32_t nSmartOptimizer;
    ThermoOptimizedRegion stuOptimizedRegion;
    int32_t nAgc;
    int32_t nAgcMaxGain;
    int32_t nAgcPlateau;
};
void Fields(Io& io, ThermoPicture& picture);

struct ThermoPresetInfo
{
    int32_t nBrightness;  // this and the next: INT32_MIN is not sent
    int32_t nSharpness;
    ThermoPicture stuPicture;
    Original original;
};
void Fields(Io& io, ThermoPresetInfo& preset);

inline constexpr const char* kThermoGainModes[] = {"", "HighTemperature", "LowTemperature", "Auto"};
using ThermoGainMode = Named<kThermoGainModes>;

struct ThermoExPreset
{
    ThermoPicture stuPicture;
    ThermoGainMode emMode;
    ThermoGainAutoSwitch stuAuto;
    int32_t nHighTempAgc;
    int32_t nHighTempAgcMaxGain;
    int32_t nHighTempAgcPlateau;
    int32_t nBaseBrightness;
    int32_t nStretchIntensity;
    uint32_t nContrastRect[4];
    Original original;
};
void Fields(Io& io, ThermoExPreset& preset);

struct ThermoExPresetList  // an array
{
    int32_t nCount;
    ThermoExPreset stuPresets[16];
};
bool Convert(Io& at, ThermoExPresetList& list);

struct ThermoCaps
{
    uint32_t dwSize = sizeof(ThermoCaps);
    uint32_t nPresetModes;         // a bit for each ThermoSceneMode; bit 0 for names that are not known
    uint32_t nPresetColorization;  // the same for each ThermoPalette
    uint32_t nPresetROIModes;      // the same for each ThermoRegionType
    FloatRangeCaps stuBrightness;
    FloatRangeCaps stuSharpness;
    FloatRangeCaps stuEZoom;
    FloatRangeCaps stuThermographyGamma;
    FloatRangeCaps stuSmartOptimizer;
    IntRangeCaps stuFFCPeriod;
};
void Fields(Io& io, ThermoCaps& caps);  // the bits are only read

struct ThermoSystemInfo
{
    uint32_t dwSize = sizeof(ThermoSystemInfo);
    char szSerialNumber[64];
    char szSoftwareVersion[64];
    char szFirmwareVersion[64];
    char szLibVersion[64];
};
void Fields(Io& io, ThermoSystemInfo& info);

inline constexpr const char* kThermoSceneModes[] = {"", "Default", "Indoor", "Outdoor"};
using ThermoSceneMode = Named<kThermoSceneModes>;

struct ThermoChannelValue  // each of its writers sends one member
{
    uint32_t dwSize = sizeof(ThermoChannelValue);
    int32_t nChannel;
    int32_t nValue;  // a ThermoSceneMode, or a flag
};
bool PackThermoSceneMode(const ThermoChannelValue* record, Value& params);
bool PackThermoEnable(const ThermoChannelValue* record, Value& params);
bool PackThermoChannel(const ThermoChannelValue* record, Value& params);
bool PackThermoNameAll(const void* unused, Value& params);

struct ThermoLinkVideo
{
    uint32_t dwSize = sizeof(ThermoLinkVideo);
    int32_t nChannels[2];
    double dbSpeed;
};
void Fields(Io& io, ThermoLinkVideo& link);

struct ThermoFFCMode
{
    AutoOrManual emMode;
    int32_t nPeriod;
    Original original;
};
void Fields(Io& io, ThermoFFCMode& mode);

struct ThermoModeRate
{
    uint32_t nMode;
    uint32_t nRate;
    Original original;
};
void Fields(Io& io, ThermoModeRate& rate);

struct ThermoLCEState
{
    uint32_t nLCEValue;
    uint32_t nHistGramValue;
    Original original;
};
void Fields(Io& io, ThermoLCEState& state);

struct ThermoPresetInfoAnswer
{
    uint32_t dwSize = sizeof(ThermoPresetInfoAnswer);
    ThermoPresetInfo stuPreset;
};
void Fields(Io& io, ThermoPresetInfoAnswer& answer);

struct ThermoOptimizedRegionAnswer
{
    uint32_t dwSize = sizeof(ThermoOptimizedRegionAnswer);
    ThermoOptimizedRegion stuOptimizedRegion;
};
void Fields(Io& io, ThermoOptimizedRegionAnswer& r);

inline constexpr auto ParseThermoGainAutoSwitch = &ParseRecord<ThermoGainAutoSwitch>;
inline constexpr auto PackThermoGainAutoSwitch = &PackRecord<ThermoGainAutoSwitch>;
inline constexpr auto ParseThermoPresetInfo = &ParseRecord<ThermoPresetInfo>;
inline constexpr auto PackThermoPresetInfo = &PackRecord<ThermoPresetInfo>;
inline constexpr auto ParseThermoOptimizedRegion = &ParseRecord<ThermoOptimizedRegion>;
inline constexpr auto PackThermoOptimizedRegion = &PackRecord<ThermoOptimizedRegion>;
inline constexpr auto ParseThermoPresetInfoAnswer = &ParseRecord<ThermoPresetInfoAnswer>;
inline constexpr auto ParseThermoOptimizedRegionAnswer = &ParseRecord<ThermoOptimizedRegionAnswer>;
inline constexpr auto ParseThermoSystemInfo = &ParseRecord<ThermoSystemInfo>;
inline constexpr auto ParseThermoCaps = &ParseRecord<ThermoCaps>;
inline constexpr auto ParseThermoExPresets = &ParseRecord<ThermoExPresetList>;
inline constexpr auto PackThermoExPresets = &PackRecord<ThermoExPresetList>;
inline constexpr auto PackThermoLinkVideo = &PackRecord<ThermoLinkVideo>;
inline constexpr auto ParseThermoFFCMode = &ParseRecord<ThermoFFCMode>;
inline constexpr auto PackThermoFFCMode = &PackRecord<ThermoFFCMode>;
inline constexpr auto ParseThermoModeRate = &ParseRecord<ThermoModeRate>;
inline constexpr auto PackThermoModeRate = &PackRecord<ThermoModeRate>;
inline constexpr auto ParseThermoLCE = &ParseRecord<ThermoLCEState>;
inline constexpr auto PackThermoLCE = &PackRecord<ThermoLCEState>;

}  // namespace kt::system
