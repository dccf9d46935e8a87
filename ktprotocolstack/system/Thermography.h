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
};
void Fields(Io& io, ThermoGainAutoSwitch& gain);

inline constexpr const char* kRegionTypes[] = {"",           "Full Screen", "Sky",        "Ground", "Horizontal",
                                               "Center 75%", "Center 50%",  "Center 25%", "Custom"};
using RegionType = Named<kRegionTypes>;

struct ThermoOptimizedRegion
{
    BOOL bEnable;
    RegionType emType;
    int32_t nRegionCount;
    Rect stuRegions[80];
};
void Fields(Io& io, ThermoOptimizedRegion& region);

inline constexpr const char* kThermoPictureColorizations[] = {
    "",       "White Hot", "Black Hot", "Ironbow2", "IceFire",   "Fusion", "Rainbow", "Globow", "Ironbow1", "Sepia",
    "Color1", "Color2",    "Rain",      "Red Hot",  "Green Hot", "Spring", "Summer",  "Winter", "Autumn",   "Alarm"};
using ThermoPictureColorization = Named<kThermoPictureColorizations>;

struct ThermoPicture
{
    int32_t nEZoom;
    int32_t nThermographyGamma;
    ThermoPictureColorization emColorization;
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
};
void Fields(Io& io, ThermoPresetInfo& preset);

inline constexpr const char* kGainModes[] = {"", "HighTemperature", "LowTemperature", "Auto"};
using GainMode = Named<kGainModes>;

struct ThermoExPreset
{
    ThermoPicture stuPicture;
    GainMode emMode;
    ThermoGainAutoSwitch stuAuto;
    int32_t nHighTempAgc;
    int32_t nHighTempAgcMaxGain;
    int32_t nHighTempAgcPlateau;
    int32_t nBaseBrightness;
    int32_t nStretchIntensity;
    uint32_t nContrastRect[4];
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
    uint32_t nPresetModes;  // bits: 2 "Default", 4 "Indoor", 8 "Outdoor", 1 others
    uint32_t nPresetColorization;
    uint32_t nPresetROIModes;
    FloatRangeCaps stuBrightness;
    FloatRangeCaps stuSharpness;
    FloatRangeCaps stuEZoom;
    FloatRangeCaps stuThermographyGamma;
    FloatRangeCaps stuSmartOptimizer;
    IntRangeCaps stuFFCPeriod;
};
void Fields(Io& io, ThermoCaps& caps);

struct ThermoSystemInfo
{
    uint32_t dwSize = sizeof(ThermoSystemInfo);
    char szSerialNumber[64];
    char szSoftwareVersion[64];
    char szFirmwareVersion[64];
    char szLibVersion[64];
};
void Fields(Io& io, ThermoSystemInfo& info);

inline constexpr const char* kSceneModes[] = {"", "Default", "Indoor", "Outdoor"};
using SceneMode = Named<kSceneModes>;

struct ThermoSceneMode
{
    uint32_t dwSize = sizeof(ThermoSceneMode);
    int32_t nChannel;  // not sent with the mode
    SceneMode emMode;
};
void Fields(Io& io, ThermoSceneMode& mode);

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
};
void Fields(Io& io, ThermoFFCMode& mode);

struct ThermoModeRate
{
    uint32_t nMode;
    uint32_t nRate;
};
void Fields(Io& io, ThermoModeRate& rate);

struct ThermoLCEState
{
    uint32_t nLCEValue;
    uint32_t nHistGramValue;
};
void Fields(Io& io, ThermoLCEState& state);

using ThermoPresetInfoAnswer = Member<"presetInfo", ThermoPresetInfo>;
using ThermoOptimizedRegionAnswer = Member<"optimizedRegion", ThermoOptimizedRegion>;
using ThermoEnable = Member<"enable", BOOL>;
using ThermoChannel = Member<"channel", int32_t>;

}  // namespace kt::system
