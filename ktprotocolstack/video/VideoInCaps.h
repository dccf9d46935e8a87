// What a video input can do, one kind of settings at a time:
//     request.SetRequestInfo(info, "VideoInZoom");  // a CReqDevVideoInGetCapsEx; its answer fills request.caps.stuZoom
// Ranges are the lowest and the highest value.
#pragma once

#include "ktprotocolstack/base/Names.h"
#include "ktprotocolstack/base/SceneNames.h"
#include "ktprotocolstack/video/DevVideoInput.h"

namespace kt::video {

inline constexpr NamedNumber kFishEyeMountModes[] = {{"CeilMode", 1}, {"WallMode", 2}, {"FloorMode", 3}};
using FishEyeMountMode = Named<kFishEyeMountModes, 0, ElseKeep>;

inline constexpr const char* kFishEyeCalibrateModes[] = {"",         "Original",       "Config",
                                                         "Panorama", "DoublePanorama", "OriginalPlusThreeEPtzRegion",
                                                         "Single",   "FourEPtzRegion", "Normal"};
using FishEyeCalibrateMode = Named<kFishEyeCalibrateModes, 0, ElseKeep>;

inline constexpr const char* kFishEyeProcessTypes[] = {"", "Chip", "Plugin",
                                                       "ChipAndPlugin "};  // devices send the blank
using FishEyeProcessType = Named<kFishEyeProcessTypes>;

struct VideoInFishEyeCaps
{
    uint32_t dwSize = sizeof(VideoInFishEyeCaps);
    int32_t nMountModeNum;
    FishEyeMountMode emMountModes[4];
    int32_t nCalibrateModeNum;
    FishEyeCalibrateMode emCalibrateModes[16];
    int32_t nEptzCmdNum;
    FishEyeEptzCommand emEptzCmds[64];
    FishEyeProcessType emType;
};
void Fields(Io& io, VideoInFishEyeCaps& r);
inline constexpr auto ParseVideoInFishEyeCaps = &ParseRecord<VideoInFishEyeCaps>;
void CopyVideoInFishEyeCaps(const VideoInFishEyeCaps* from, VideoInFishEyeCaps* to);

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
inline constexpr auto ParseVideoImageControlCaps = &ParseRecord<VideoImageControlCaps>;
void CopyVideoImageControlCaps(const VideoImageControlCaps* from, VideoImageControlCaps* to);

struct VideoInZoomCaps
{
    uint32_t dwSize = sizeof(VideoInZoomCaps);
    BOOL bSupport;
    int32_t nSpeedRange[2];
    BOOL bDigitalZoomSupport;
    int32_t nZoomLimitRange[2];
};
void Fields(Io& io, VideoInZoomCaps& r);
inline constexpr auto ParseVideoInZoomCaps = &ParseRecord<VideoInZoomCaps>;
void CopyVideoInZoomCaps(const VideoInZoomCaps* from, VideoInZoomCaps* to);

inline constexpr const char* kFocusModes[] = {"", "Assist", "Auto", "SemiAuto", "Manual"};
using FocusMode = Named<kFocusModes>;

inline constexpr const char* kFocusTraceModes[] = {"", "AutoTrace"};
using FocusTraceMode = Named<kFocusTraceModes>;

using FocusLimitSelection = ManualOrAuto;

struct VideoInFocusCaps
{
    uint32_t dwSize = sizeof(VideoInFocusCaps);
    BOOL bSupport;
    int32_t nModeNum;
    FocusMode emModes[8];
    int32_t nLimitSelectNum;
    FocusLimitSelection emLimitSelects[8];
    BOOL bSupportFocusRegion;
    BOOL bSensitivity;
    BOOL bIRCorrection;
    BOOL bFocusLimit;
    int32_t nTraceNum;
    FocusTraceMode emTraces[8];
    int32_t nLimitRangeNum;
    int32_t nLimitRange[16];
};
void Fields(Io& io, VideoInFocusCaps& r);
inline constexpr auto ParseVideoInFocusCaps = &ParseRecord<VideoInFocusCaps>;
void CopyVideoInFocusCaps(const VideoInFocusCaps* from, VideoInFocusCaps* to);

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
void CopyVideoInModeCaps(const VideoInModeCaps* from, VideoInModeCaps* to);

// ---- exposure and noise ----

struct ShutterList
{
    int32_t nCount;
    int32_t nValues[16];
};
void Convert(Io& at, ShutterList& list);

struct ExposureSpeedCaps
{
    ShutterList stuManual;
    ShutterList stuManual50Hz;
    ShutterList stuManual60Hz;
    ShutterList stuShutterPAL;
    ShutterList stuShutterNTSC;
};
void Fields(Io& io, ExposureSpeedCaps& r);

struct ExposureSlowSpeedCaps
{
    ShutterList stuPal;
    ShutterList stuNtsc;
};
void Fields(Io& io, ExposureSlowSpeedCaps& r);

inline constexpr const char* kExposureModes[] = {"Auto", "LowNoise",    "LowMotionBlur", "",       "Manual",
                                                 "Iris", "ManualFixed", "Gain",          "Shutter"};
using ExposureMode = Named<kExposureModes, 0, ElseSize>;

inline constexpr const char* kAntiFlickerModes[] = {"Outdoor", "50Hz", "60Hz"};
using AntiFlickerMode = Named<kAntiFlickerModes, 0, ElseSize>;

struct VideoInExposureCaps
{
    uint32_t dwSize = sizeof(VideoInExposureCaps);
    BOOL bSupport;
    int32_t nModeNum;
    ExposureMode emModes[8];
    BOOL bAntiFlickerSupport;
    int32_t nAntiFlickerNum;
    AntiFlickerMode emAntiFlickerModes[8];
    int32_t nCompensation[2];
    BOOL bSupportGainUpperLimit;
    int32_t nGain[2];
    BOOL bSupportSlowAutoExposure;
    int32_t nSlowAutoExposure[2];
    BOOL bSlowShutter;
    float fValue1[2];
    float fValue2[2];
    ExposureSpeedCaps stuSpeed;
    ExposureSlowSpeedCaps stuSlowSpeed;
    BOOL bIrisAuto;
    int32_t nIris[2];
    BOOL bSupportIrisRange;
    BOOL bDoubleExposure;
    BOOL bRecoveryTime;
};
void Fields(Io& io, VideoInExposureCaps& r);
inline constexpr auto ParseVideoInExposureCaps = &ParseRecord<VideoInExposureCaps>;
void CopyVideoInExposureCaps(const VideoInExposureCaps* from, VideoInExposureCaps* to);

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
inline constexpr auto ParseVideoInDenoiseCaps = &ParseRecord<VideoInDenoiseCaps>;
void CopyVideoInDenoiseCaps(const VideoInDenoiseCaps* from, VideoInDenoiseCaps* to);

// ---- lighting ----

inline constexpr const char* kLightingModes[] = {"",    "Manual",          "ZoomPrio",   "Timing",  "Auto",
                                                 "Off", "ExclusiveManual", "SmartLight", "Linking", "DuskToDawn"};
using LightingMode = Named<kLightingModes>;

struct LightingModesComplex
{
    int32_t nInfraredModeNum;
    LightingMode emInfraredModes[3];
    int32_t nWhiteModeNum;
    LightingMode emWhiteModes[3];
    int32_t nLaserModeNum;
    LightingMode emLaserModes[3];
    int32_t nAIMixModeNum;
    LightingMode emAIMixModes[8];
};
void Fields(Io& io, LightingModesComplex& r);

inline constexpr const char* kLightingLightTypes[] = {"",           "InfraredLight", "WhiteLight",
                                                      "LaserLight", "AIMixLight",    "PilotLight"};
using LightingLightType = Named<kLightingLightTypes>;

struct LightTypeComplexDetail
{
    int32_t nNearLightNum;
    LightingLightType emNearLights[4];
    int32_t nMiddleLightNum;
    LightingLightType emMiddleLights[4];
    int32_t nFarLightNum;
    LightingLightType emFarLights[4];
};
void Fields(Io& io, LightTypeComplexDetail& r);

inline constexpr const char* kLinkingEvents[] = {"", "MotionDetect", "Mask", "Alarm", "All"};
using LinkingEvent = Named<kLinkingEvents>;

using IntelliScene = SceneClassEx;

struct LinkingAbility
{
    int32_t nEventNum;
    LinkingEvent emEvents[10];
    int32_t nSceneNum;
    IntelliScene emScenes[40];
};
void Fields(Io& io, LinkingAbility& r);

struct LinkingLightCaps  // light that events and scenes switch on
{
    BOOL bSupport;
    LinkingAbility stuAbility;
    int32_t nLightTypeNum;
    LightingLightType emLightTypes[3];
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
    int32_t nLightTypeNum;
    LightingLightType emLightTypes[3];
    int32_t nNearLightNumber;
    int32_t nMiddleLightNumber;
    int32_t nFarLightNumber;
    LightingMode emDefaultMode;
    int32_t nModeNum;
    LightingMode emModes[20];
    LightingModesComplex stuModesComplex;
    LightTypeComplexDetail stuLightTypeDetail;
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
    BOOL bModesComplex;  // whether stuModesComplex was sent
};
void Fields(Io& io, LightingControlCaps& r);
inline constexpr auto ParseLightingControlCaps = &ParseRecord<LightingControlCaps>;
void CopyLightingControlCaps(const LightingControlCaps* from, LightingControlCaps* to);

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
inline constexpr auto ParseVideoInDefogCaps = &ParseRecord<VideoInDefogCaps>;

inline constexpr const char* kMixLightingSchemes[] = {"",       "MixMode", "WhiteMode", "NormalMode", "InfraredMode",
                                                      "AIMode", "Off"};
using MixLightingScheme = Named<kMixLightingSchemes>;

struct LightingMixSolutionCaps
{
    uint32_t dwSize = sizeof(LightingMixSolutionCaps);
    BOOL bSupport;
    int32_t nSchemeNum;
    MixLightingScheme emSchemes[8];
    int32_t nSwitchDelay[2];
};
void Fields(Io& io, LightingMixSolutionCaps& r);
inline constexpr auto ParseLightingMixSolutionCaps = &ParseRecord<LightingMixSolutionCaps>;
void CopyLightingMixSolutionCaps(const LightingMixSolutionCaps* from, LightingMixSolutionCaps* to);

// ---- picture ----

inline constexpr const char* kBacklightWorkModes[] = {"", "Off", "Backlight", "WideDynamic", "GlareInhibition", "SSA"};
using BacklightWorkMode = Named<kBacklightWorkModes>;

inline constexpr const char* kBacklightRegionModes[] = {"", "Default", "Region"};
using BacklightRegionMode = Named<kBacklightRegionModes>;

inline constexpr const char* kSsaIntensityModes[] = {"", "Disable", "AutoIntensity", "ManualIntensity"};
using SsaIntensityMode = Named<kSsaIntensityModes>;

inline constexpr const char* kGlareInhibitionModes[] = {"", "Default", "Fpga"};
using GlareInhibitionMode = Named<kGlareInhibitionModes>;

struct VideoInBacklightCaps
{
    uint32_t dwSize = sizeof(VideoInBacklightCaps);
    BOOL bSupport;
    int32_t nModeNum;
    BacklightWorkMode emModes[8];
    int32_t nRegionModeNum;
    BacklightRegionMode emRegionModes[8];
    int32_t nWideDynamicRange;
    int32_t nSsaIntensityNum;
    SsaIntensityMode emSsaIntensityModes[8];
    int32_t nGlareNum;
    GlareInhibitionMode emGlareModes[8];
};
void Fields(Io& io, VideoInBacklightCaps& r);
inline constexpr auto ParseVideoInBacklightCaps = &ParseRecord<VideoInBacklightCaps>;
void CopyVideoInBacklightCaps(const VideoInBacklightCaps* from, VideoInBacklightCaps* to);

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
inline constexpr auto ParseVideoInWhiteBalanceCaps = &ParseRecord<VideoInWhiteBalanceCaps>;
void CopyVideoInWhiteBalanceCaps(const VideoInWhiteBalanceCaps* from, VideoInWhiteBalanceCaps* to);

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
inline constexpr auto ParseVideoInDayNightCaps = &ParseRecord<VideoInDayNightCaps>;
void CopyVideoInDayNightCaps(const VideoInDayNightCaps* from, VideoInDayNightCaps* to);

using SharpnessMode = AutoOrManual;

struct VideoInSharpnessCaps
{
    uint32_t dwSize = sizeof(VideoInSharpnessCaps);
    BOOL bSupport;
    int32_t nModeNum;
    SharpnessMode emModes[8];
    int32_t nSharpness[2];
    BOOL bRestrainSupport;
    int32_t nRestrainLevel[2];
};
void Fields(Io& io, VideoInSharpnessCaps& r);
inline constexpr auto ParseVideoInSharpnessCaps = &ParseRecord<VideoInSharpnessCaps>;
void CopyVideoInSharpnessCaps(const VideoInSharpnessCaps* from, VideoInSharpnessCaps* to);

inline constexpr const char* kColorStyles[] = {"", "Gentle", "Standard", "Flamboyant"};
using ColorStyle = Named<kColorStyles>;

struct ColorStyleCaps
{
    BOOL bSupport;
    int32_t nStyleNum;
    ColorStyle emStyles[8];
};
void Fields(Io& io, ColorStyleCaps& r);

struct ColorGrayScaleCaps
{
    BOOL bSupport;
    int32_t nRangeNum;
    int32_t nRanges[8][2];
};
void Fields(Io& io, ColorGrayScaleCaps& r);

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
    ColorStyleCaps stuStyle;
    ColorGrayScaleCaps stuGrayScale;
};
void Fields(Io& io, VideoInColorCaps& r);
inline constexpr auto ParseVideoInColorCaps = &ParseRecord<VideoInColorCaps>;
void CopyVideoInColorCaps(const VideoInColorCaps* from, VideoInColorCaps* to);

// ---- the request ----

struct VideoInCapsEx  // with the name of each kind
{
    VideoInFishEyeCaps stuFishEye;                   // "VideoInFishEye"
    VideoImageControlCaps stuImageControl;           // "VideoImageControl"
    VideoInExposureCaps stuExposure;                 // "VideoInExposure"
    VideoInDenoiseCaps stuDenoise;                   // "VideoInDenoise"
    VideoInBacklightCaps stuBacklight;               // "VideoInBacklight"
    VideoInWhiteBalanceCaps stuWhiteBalance;         // "VideoInWhiteBalance"
    VideoInDayNightCaps stuDayNight;                 // "VideoInDayNight"
    VideoInZoomCaps stuZoom;                         // "VideoInZoom"
    VideoInFocusCaps stuFocus;                       // "VideoInFocus"
    VideoInSharpnessCaps stuSharpness;               // "VideoInSharpness"
    VideoInColorCaps stuColor;                       // "VideoInColor"
    VideoInRawFrameTypeCaps stuRawFrameType;         // "VideoInRawFrameType"
    LightingControlCaps stuLightingControl;          // "LightingControl"
    VideoInDefogCaps stuDefog;                       // "VideoInDefog"
    LightingMixSolutionCaps stuLightingMixSolution;  // "LightingMixSolution"
    VideoInModeCaps stuMode;                         // "VideoInMode"
};

class CReqDevVideoInGetCapsEx
    : public Request<"devVideoInput.getCapsEx", Member<"Name", std::string>, None, Answer::Result>
{
public:
    using Request::SetRequestInfo;
    void SetRequestInfo(const RequestInfo& info, const std::string& name);
    void* GetCapsBuf();  // the member of `caps` that was asked for; null for a name that is no kind

    VideoInCapsEx caps{};

protected:
    bool ParseResult(const Value& answer) override;
};

}  // namespace kt::video
