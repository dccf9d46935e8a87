// What a video input can do, one kind of settings at a time:
//     CReqDevVideoInGetCapsEx<"VideoInZoom", VideoInZoomCaps> request;  // request.out.value
// or, shorter, CReqVideoInZoomCaps. Ranges are the lowest and the highest value.
#pragma once

#include "ktprotocolstack/base/Names.h"
#include "ktprotocolstack/base/Says.h"
#include "ktprotocolstack/base/SceneNames.h"
#include "ktprotocolstack/video/DevVideoInput.h"

namespace kt::video {

template <Literal kind, class Caps>
using CReqDevVideoInGetCapsEx =
    Request<"devVideoInput.getCapsEx", Says<"Name", kind>, Member<"caps", Member<kind, Caps>>, Answer::Result>;

inline constexpr const char* kMountModes[] = {"", "CeilMode", "WallMode", "FloorMode"};
using MountMode = Named<kMountModes>;

inline constexpr const char* kCalibrateModes[] = {"",         "Original",       "Config",
                                                  "Panorama", "DoublePanorama", "OriginalPlusThreeEPtzRegion",
                                                  "Single",   "FourEPtzRegion", "Normal"};
using CalibrateMode = Named<kCalibrateModes>;

inline constexpr const char* kFishEyeTypes[] = {"", "Chip", "Plugin", "ChipAndPlugin "};  // devices send the blank
using FishEyeType = Named<kFishEyeTypes>;

struct VideoInFishEyeCaps
{
    uint32_t dwSize = sizeof(VideoInFishEyeCaps);
    int32_t nMountModeNum;
    MountMode emMountModes[4];
    int32_t nCalibrateModeNum;
    CalibrateMode emCalibrateModes[16];
    int32_t nEptzCmdNum;
    FishEyeCommand emEptzCmds[64];  // FishEyeEptzParam::emCmd
    FishEyeType emType;
};
void Fields(Io& io, VideoInFishEyeCaps& r);

struct VideoImageControlCaps
{
    uint32_t dwSize = sizeof(VideoImageControlCaps);
    BOOL bSupport;
    BOOL bMirror;
    BOOL bFlip;
    BOOL bRotate90;
    BOOL bFreeze;
    int32_t nStable;
};
void Fields(Io& io, VideoImageControlCaps& r);

struct VideoInZoomCaps
{
    uint32_t dwSize = sizeof(VideoInZoomCaps);
    BOOL bSupport;
    int32_t nSpeedRange[2];
    BOOL bDigitalZoomSupport;
    int32_t nZoomLimitRange[2];
};
void Fields(Io& io, VideoInZoomCaps& r);

inline constexpr const char* kFocusModes[] = {"", "Assist", "Auto", "SemiAuto", "Manual"};
using FocusMode = Named<kFocusModes>;

inline constexpr const char* kFocusTraces[] = {"", "AutoTrace"};
using FocusTrace = Named<kFocusTraces>;

struct VideoInFocusCaps
{
    uint32_t dwSize = sizeof(VideoInFocusCaps);
    BOOL bSupport;
    int32_t nModeNum;
    FocusMode emModes[8];
    int32_t nLimitSelectNum;
    ManualOrAuto emLimitSelects[8];
    BOOL bSupportFocusRegion;
    BOOL bSensitivity;
    BOOL bIRCorrection;
    BOOL bFocusLimit;
    int32_t nTraceNum;
    FocusTrace emTraces[8];
    int32_t nLimitRangeNum;
    int32_t nLimitRange[16];
};
void Fields(Io& io, VideoInFocusCaps& r);

struct VideoInRawFrameTypeCaps
{
    uint32_t dwSize = sizeof(VideoInRawFrameTypeCaps);
    int32_t nTypeNum;
    char szTypes[16][8];
};
void Fields(Io& io, VideoInRawFrameTypeCaps& r);

struct VideoInModeCaps
{
    uint32_t dwSize = sizeof(VideoInModeCaps);
    BOOL bSwitchByDayNight;
};
void Fields(Io& io, VideoInModeCaps& r);

// ---- exposure and noise ----

struct ShutterList
{
    int32_t nCount;
    int32_t nValues[16];
};
void Convert(Io& at, ShutterList& list);

struct VideoInExposureCaps
{
    uint32_t dwSize = sizeof(VideoInExposureCaps);
    BOOL bSupport;
    int32_t nModeNum;
    int32_t emModes[8];  // 0: automatic, low noise, low motion blur, (none), manual …; 9: unknown
    BOOL bAntiFlickerSupport;
    int32_t nAntiFlickerNum;
    int32_t emAntiFlickerModes[8];  // 0: outdoors, 50 Hz, 60 Hz; 3: unknown
    int32_t nCompensation[2];
    BOOL bSupportGainUpperLimit;
    int32_t nGain[2];
    BOOL bSupportSlowAutoExposure;
    int32_t nSlowAutoExposure[2];
    BOOL bSlowShutter;
    float fValue1[2];
    float fValue2[2];
    ShutterList stuManual;
    ShutterList stuManual50Hz;
    ShutterList stuManual60Hz;
    ShutterList stuShutterPAL;
    ShutterList stuShutterNTSC;
    ShutterList stuSlowPal;
    ShutterList stuSlowNtsc;
    BOOL bIrisAuto;
    int32_t nIris[2];
    BOOL bSupportIrisRange;
    BOOL bDoubleExposure;
    BOOL bRecoveryTime;
};
void Fields(Io& io, VideoInExposureCaps& r);

struct Denoise2DCaps
{
    BOOL bSupport;
    int32_t nLevelRange[2];  // only with bSupport
    int32_t nMaxRawLevel;
};
void Fields(Io& io, Denoise2DCaps& r);

struct DenoiseGroup
{
    int32_t nValueNum;
    int32_t nValues[8];
};
void Convert(Io& at, DenoiseGroup& group);

inline constexpr const char* kDenoiseModes[] = {"", "Off", "Auto", "Manul"};
using DenoiseMode = Named<kDenoiseModes>;

struct Denoise3DCaps
{
    BOOL bSupport;
    int32_t nTypeNum;
    DenoiseMode emTypes[8];
    int32_t nLevelRange[2];
    int32_t nAutoLevel[2];
    int32_t nGroupNum;
    DenoiseGroup stuGroups[2];
    int32_t nDenoiseScheme;
};
void Fields(Io& io, Denoise3DCaps& r);

struct DenoiseAlgorithmCaps
{
    BOOL bSupport;
    int32_t nTnfLevelRange[2];
    int32_t nSnfLevelRange[2];
    int32_t nTypeNum;
    DenoiseMode emTypes[8];
};
void Fields(Io& io, DenoiseAlgorithmCaps& r);

struct VideoInDenoiseCaps
{
    uint32_t dwSize = sizeof(VideoInDenoiseCaps);
    BOOL bSupport;
    Denoise2DCaps stu2D;
    Denoise3DCaps stu3D;
    DenoiseAlgorithmCaps stuAlgorithm;
};
void Fields(Io& io, VideoInDenoiseCaps& r);

// ---- lighting ----

inline constexpr const char* kLightingModes[] = {"",    "Manual",          "ZoomPrio",   "Timing",  "Auto",
                                                 "Off", "ExclusiveManual", "SmartLight", "Linking", "DuskToDawn"};
using LightingMode = Named<kLightingModes>;

struct LightModeList  // 1: manual, by zoom, by time, automatic, off …
{
    int32_t nCount;
    LightingMode emModes[8];
};
void Convert(Io& at, LightModeList& list);

inline constexpr const char* kListLightTypes[] = {"",           "InfraredLight", "WhiteLight",
                                                  "LaserLight", "AIMixLight",    "PilotLight"};
using ListLightType = Named<kListLightTypes>;

struct LightTypeList  // 1: infrared, white, laser, mixed, pilot light
{
    int32_t nCount;
    ListLightType emTypes[4];
};
void Convert(Io& at, LightTypeList& list);

inline constexpr const char* kLinkingEvents[] = {"", "MotionDetect", "Mask", "Alarm", "All"};
using LinkingEvent = Named<kLinkingEvents>;

struct LinkingLightCaps  // light that events and scenes switch on
{
    BOOL bSupport;
    int32_t nEventNum;
    LinkingEvent emEvents[10];
    int32_t nSceneNum;
    SceneClassEx emScenes[40];
    LightTypeList stuLightTypes;
};
void Fields(Io& io, LinkingLightCaps& r);

struct LightingRangeCaps
{
    BOOL bSupport;
    int32_t nRange;
};
void Fields(Io& io, LightingRangeCaps& r);

struct LightingControlCaps
{
    uint32_t dwSize = sizeof(LightingControlCaps);
    BOOL bSupport;
    int32_t nConfigVersion;  // 1 or 2; 0: another
    int32_t nLightType;      // one above the device's number
    LightTypeList stuLightTypes;
    int32_t nNearLightNumber;
    int32_t nMiddleLightNumber;
    int32_t nFarLightNumber;
    LightingMode emDefaultMode;
    int32_t nModeNum;
    LightingMode emModes[20];
    BOOL bModesComplex;  // whether the next four were sent
    LightModeList stuInfraredModes;
    LightModeList stuWhiteModes;
    LightModeList stuLaserModes;
    LightModeList stuAIMixModes;
    LightTypeList stuNearLights;
    LightTypeList stuMiddleLights;
    LightTypeList stuFarLights;
    LinkingLightCaps stuFlickerLighting;
    int32_t nFlickerInterval[2];
    int32_t nFlickerTimes[2];
    LinkingLightCaps stuKeepLighting;
    int32_t nPower[3];
    int32_t nAngleControl[3];
    LightingRangeCaps stuCorrection;
    LightingRangeCaps stuSensitivity;
    BOOL bSupportLaserLightMove;
    int32_t nLightingTimeSectionNum;
    BOOL bSupportByTime;
};
void Fields(Io& io, LightingControlCaps& r);

inline constexpr const char* kDefogModes[] = {"", "Off", "Manual", "Auto"};
using DefogMode = Named<kDefogModes>;

struct VideoInDefogCaps
{
    uint32_t dwSize = sizeof(VideoInDefogCaps);
    BOOL bSupport;
    BOOL bSupportCamDefog;
    int32_t nModeNum;
    DefogMode emModes[8];
    BOOL bLightIntensitySupport;
};
void Fields(Io& io, VideoInDefogCaps& r);

inline constexpr const char* kLightingSchemes[] = {"",       "MixMode", "WhiteMode", "NormalMode", "InfraredMode",
                                                   "AIMode", "Off"};
using LightingScheme = Named<kLightingSchemes>;

struct LightingMixSolutionCaps
{
    uint32_t dwSize = sizeof(LightingMixSolutionCaps);
    BOOL bSupport;
    int32_t nSchemeNum;
    LightingScheme emSchemes[8];
    int32_t nSwitchDelay[2];
};
void Fields(Io& io, LightingMixSolutionCaps& r);

// ---- picture ----

inline constexpr const char* kBacklightModes[] = {"", "Off", "Backlight", "WideDynamic", "GlareInhibition", "SSA"};
using BacklightMode = Named<kBacklightModes>;

inline constexpr const char* kRegionModes[] = {"", "Default", "Region"};
using RegionMode = Named<kRegionModes>;

inline constexpr const char* kSsaModes[] = {"", "Disable", "AutoIntensity", "ManualIntensity"};
using SsaMode = Named<kSsaModes>;

inline constexpr const char* kGlareModes[] = {"", "Default", "Fpga"};
using GlareMode = Named<kGlareModes>;

struct VideoInBacklightCaps
{
    uint32_t dwSize = sizeof(VideoInBacklightCaps);
    BOOL bSupport;
    int32_t nModeNum;
    BacklightMode emModes[8];
    int32_t nRegionModeNum;
    RegionMode emRegionModes[8];
    int32_t nWideDynamicRange;
    int32_t nSsaIntensityNum;
    SsaMode emSsaIntensityModes[8];
    int32_t nGlareNum;
    GlareMode emGlareModes[8];
};
void Fields(Io& io, VideoInBacklightCaps& r);

inline constexpr const char* kWhiteBalanceModes[] = {"",
                                                     "Disable",
                                                     "Auto",
                                                     "Sunny",
                                                     "Cloudy",
                                                     "Home",
                                                     "Office",
                                                     "Night",
                                                     "Custom",
                                                     "HighColorTemperature",
                                                     "LowColorTemperature",
                                                     "AutoColorTemperature",
                                                     "CustomColorTemperature",
                                                     "Indoor",
                                                     "Outdoor",
                                                     "ATW",
                                                     "Manual",
                                                     "AutoOutdoor",
                                                     "SodiumAuto",
                                                     "Sodium",
                                                     "ManualDatum",
                                                     "PartWhiteBalance",
                                                     "Natural",
                                                     "StreetLamp"};
using WhiteBalanceMode = Named<kWhiteBalanceModes>;

struct VideoInWhiteBalanceCaps
{
    uint32_t dwSize = sizeof(VideoInWhiteBalanceCaps);
    BOOL bSupport;
    int32_t nModeNum;
    WhiteBalanceMode emModes[16];
};
void Fields(Io& io, VideoInWhiteBalanceCaps& r);

struct VideoInDayNightCaps
{
    uint32_t dwSize = sizeof(VideoInDayNightCaps);
    BOOL bSupport;
    int32_t nTypeNum;
    DayNightType emTypes[8];
    int32_t nModeNum;
    DayNightMode emModes[8];
    int32_t nSensitivityRange[2];
    int32_t nDelayRange[2];
};
void Fields(Io& io, VideoInDayNightCaps& r);

struct VideoInSharpnessCaps
{
    uint32_t dwSize = sizeof(VideoInSharpnessCaps);
    BOOL bSupport;
    int32_t nModeNum;
    AutoOrManual emModes[8];
    int32_t nSharpness[2];
    BOOL bRestrainSupport;
    int32_t nRestrainLevel[2];
};
void Fields(Io& io, VideoInSharpnessCaps& r);

inline constexpr const char* kColorStyles[] = {"", "Gentle", "Standard", "Flamboyant"};
using ColorStyle = Named<kColorStyles>;

struct VideoInColorCaps
{
    uint32_t dwSize = sizeof(VideoInColorCaps);
    BOOL bSupport;
    BOOL bBrightness;
    BOOL bContrast;
    BOOL bSaturation;
    BOOL bHue;
    BOOL bGamma;
    BOOL bChromaSuppress;
    BOOL bStyleSupport;
    int32_t nStyleNum;
    ColorStyle emStyles[8];
    BOOL bGrayScaleSupport;
    int32_t nGrayScaleNum;
    int32_t nGrayScales[8][2];
};
void Fields(Io& io, VideoInColorCaps& r);

using CReqVideoInFishEyeCaps = CReqDevVideoInGetCapsEx<"VideoInFishEye", VideoInFishEyeCaps>;
using CReqVideoImageControlCaps = CReqDevVideoInGetCapsEx<"VideoImageControl", VideoImageControlCaps>;
using CReqVideoInExposureCaps = CReqDevVideoInGetCapsEx<"VideoInExposure", VideoInExposureCaps>;
using CReqVideoInDenoiseCaps = CReqDevVideoInGetCapsEx<"VideoInDenoise", VideoInDenoiseCaps>;
using CReqVideoInBacklightCaps = CReqDevVideoInGetCapsEx<"VideoInBacklight", VideoInBacklightCaps>;
using CReqVideoInWhiteBalanceCaps = CReqDevVideoInGetCapsEx<"VideoInWhiteBalance", VideoInWhiteBalanceCaps>;
using CReqVideoInDayNightCaps = CReqDevVideoInGetCapsEx<"VideoInDayNight", VideoInDayNightCaps>;
using CReqVideoInZoomCaps = CReqDevVideoInGetCapsEx<"VideoInZoom", VideoInZoomCaps>;
using CReqVideoInFocusCaps = CReqDevVideoInGetCapsEx<"VideoInFocus", VideoInFocusCaps>;
using CReqVideoInSharpnessCaps = CReqDevVideoInGetCapsEx<"VideoInSharpness", VideoInSharpnessCaps>;
using CReqVideoInColorCaps = CReqDevVideoInGetCapsEx<"VideoInColor", VideoInColorCaps>;
using CReqVideoInRawFrameTypeCaps = CReqDevVideoInGetCapsEx<"VideoInRawFrameType", VideoInRawFrameTypeCaps>;
using CReqLightingControlCaps = CReqDevVideoInGetCapsEx<"LightingControl", LightingControlCaps>;
using CReqVideoInDefogCaps = CReqDevVideoInGetCapsEx<"VideoInDefog", VideoInDefogCaps>;
using CReqLightingMixSolutionCaps = CReqDevVideoInGetCapsEx<"LightingMixSolution", LightingMixSolutionCaps>;
using CReqVideoInModeCaps = CReqDevVideoInGetCapsEx<"VideoInMode", VideoInModeCaps>;

}  // namespace kt::video
