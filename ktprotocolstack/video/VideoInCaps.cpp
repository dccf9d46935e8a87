#include "ktprotocolstack/video/VideoInCaps.h"

#include <algorithm>

#include "ktprotocolstack/base/SceneNames.h"
#include "ktprotocolstack/video/DevVideoInput.h"

namespace kt::video {

constexpr const char* kExposureModes[] = {"Auto", "LowNoise",    "LowMotionBlur", "",       "Manual",
                                          "Iris", "ManualFixed", "Gain",          "Shutter"};
constexpr const char* kAntiFlickerModes[] = {"Outdoor", "50Hz", "60Hz"};

void Fields(Io& io, VideoInFishEyeCaps& r)
{
    io("MountMode", List{r.nMountModeNum, r.emMountModes});
    io("CalibrateMode", List{r.nCalibrateModeNum, r.emCalibrateModes});
    io("EPtzCmd", ListOf<Names>(r.nEptzCmdNum, r.emEptzCmds, 0));
    io("Type", r.emType);
}

void Fields(Io& io, VideoImageControlCaps& r)
{
    io("Support", r.bSupport)("Mirror", r.bMirror)("Flip", r.bFlip)("Rotate90", r.bRotate90)("Freeze", r.bFreeze);
    io("Stable", r.nStable);
}

void Fields(Io& io, VideoInZoomCaps& r)
{
    io("Support", r.bSupport)("SpeedRange", r.nSpeedRange)("DigitalZoomSupport", r.bDigitalZoomSupport);
    io("ZoomLimitRange", r.nZoomLimitRange);
}

void Fields(Io& io, VideoInFocusCaps& r)
{
    io("Support", r.bSupport)("Modes", List{r.nModeNum, r.emModes});
    io("FocusLimitSelectMode", List{r.nLimitSelectNum, r.emLimitSelects});
    io("SupportFocusRegion", r.bSupportFocusRegion)("Sensitivity", r.bSensitivity)("IRCorrection", r.bIRCorrection);
    io("FocusLimit", r.bFocusLimit)("Focus", List{r.nTraceNum, r.emTraces});
    io("FocusLimitRange", List{r.nLimitRangeNum, r.nLimitRange});
    if (!io.Has("FocusLimitRange")) {
        constexpr int32_t usual[] = {100, 1000, 2000, 3000, 5000};
        r.nLimitRangeNum = std::size(usual);
        std::copy(std::begin(usual), std::end(usual), r.nLimitRange);
    }
}

void Fields(Io& io, VideoInRawFrameTypeCaps& r)
{
    io("List", List{r.nTypeNum, r.szTypes});
}

void Fields(Io& io, VideoInModeCaps& r)
{
    io("SwitchByDayNight", r.bSwitchByDayNight);
}

// ---- exposure and noise ----

void Convert(Io& at, ShutterList& list)
{
    Convert(at, List{list.nCount, list.nValues});
}

void Fields(Io& io, VideoInExposureCaps& r)
{
    constexpr unsigned size = ElseSize;
    io("Support", r.bSupport)("Modes", ListOf<Names>(r.nModeNum, r.emModes, kExposureModes, 0, size));
    Io flicker = io.At("AntiFlicker");
    flicker("Support", r.bAntiFlickerSupport);
    flicker("SupportList", ListOf<Names>(r.nAntiFlickerNum, r.emAntiFlickerModes, kAntiFlickerModes, 0, size));
    io("Compensation", r.nCompensation)("SupportGainUpperLimit", r.bSupportGainUpperLimit)("Gain", r.nGain);
    io("SupportSlowAutoExposure", r.bSupportSlowAutoExposure)("SlowAutoExposure", r.nSlowAutoExposure);
    io("SlowShutter", r.bSlowShutter)("Value1", r.fValue1)("Value2", r.fValue2);
    Io speed = io.At("Speed");
    speed("Manual", r.stuManual)("Manual50Hz", r.stuManual50Hz)("Manual60Hz", r.stuManual60Hz);
    speed("ShutterPAL", r.stuShutterPAL)("ShutterNTSC", r.stuShutterNTSC);
    io.At("SlowSpeed")("Pal", r.stuSlowPal)("Ntsc", r.stuSlowNtsc);
    io("IrisAuto", r.bIrisAuto)("Iris", r.nIris)("SupportIrisRange", r.bSupportIrisRange);
    io("DoubleExposure", r.bDoubleExposure)("RecoveryTime", r.bRecoveryTime);
}

void Fields(Io& io, Denoise2DCaps& r)
{
    io("Support", r.bSupport)("MaxRAWLevel", r.nMaxRawLevel);
    if (io.Has("Support")) io("LevelRange", r.nLevelRange);
}

void Convert(Io& at, DenoiseGroup& group)
{
    Convert(at, List{group.nValueNum, group.nValues});
}

void Fields(Io& io, Denoise3DCaps& r)
{
    io("Support", r.bSupport)("SupportTypes", List{r.nTypeNum, r.emTypes});
    io("LevelRange", r.nLevelRange)("DenoiseGroup", List{r.nGroupNum, r.stuGroups});
    io("DenoiseScheme", r.nDenoiseScheme).At("3DAutoType")("AutoLevel", r.nAutoLevel);
}

void Fields(Io& io, DenoiseAlgorithmCaps& r)
{
    io("Support", r.bSupport)("SupportTypes", List{r.nTypeNum, r.emTypes});
    io("TnfLevelRange", r.nTnfLevelRange)("SnfLevelRange", r.nSnfLevelRange);
}

void Fields(Io& io, VideoInDenoiseCaps& r)
{
    io("Support", r.bSupport)("2D", r.stu2D)("3D", r.stu3D)("DenoiseAlgorithm1", r.stuAlgorithm);
}

// ---- lighting ----

void Convert(Io& at, LightModeList& list)
{
    Convert(at, List{list.nCount, list.emModes});
}

void Convert(Io& at, LightTypeList& list)
{
    Convert(at, List{list.nCount, list.emTypes});
}

void Fields(Io& io, LinkingLightCaps& r)
{
    io("Support", r.bSupport)("LightType", r.stuLightTypes);
    Io ability = io.At("Ability");
    ability("SupportEvents", List{r.nEventNum, r.emEvents});
    ability("SupportIntelliScence", List{r.nSceneNum, r.emScenes});
}

void Fields(Io& io, LightingRangeCaps& r)
{
    io("Support", r.bSupport)("Range", r.nRange);
}

void Fields(Io& io, LightingControlCaps& r)
{
    io("Support", r.bSupport)("ConfigVersion", Range{r.nConfigVersion, 1, 2, 0});
    if (io.reads && !io.Probing()) {
        const Value& type = io.In()["LightType"];
        r.nLightType = !type.isNull() && type.asUInt() <= 2 ? type.asInt() + 1 : 0;
    }
    io("LightTypeComplex", r.stuLightTypes)("NearLightNumber", r.nNearLightNumber);
    io("MiddleLightNumber", r.nMiddleLightNumber)("FarLightNumber", r.nFarLightNumber);
    io("DefaultMode", r.emDefaultMode);
    io("Modes", List{r.nModeNum, r.emModes});
    if (io.reads) r.bModesComplex = !io.In()["ModesComplex"].isNull();
    Io modes = io.At("ModesComplex");
    modes("InfraredLight", r.stuInfraredModes)("WhiteLight", r.stuWhiteModes)("LaserLight", r.stuLaserModes);
    modes("AIMixLight", r.stuAIMixModes);
    Io details = io.At("LightTypeComplexDetail");
    details("NearLight", r.stuNearLights)("MiddleLight", r.stuMiddleLights)("FarLight", r.stuFarLights);
    Io linking = io.At("LinkingDetail");
    linking("FilckerLighting", r.stuFlickerLighting)("KeepLighting", r.stuKeepLighting);
    linking.At("FilckerLighting")("FilckerIntevalTime", r.nFlickerInterval)("FilckerTimes", r.nFlickerTimes);
    io("Power", r.nPower)("AngleControl", r.nAngleControl);
    io("Correction", r.stuCorrection)("Sensitivity", r.stuSensitivity);
    io("SupportLaserLightMove", r.bSupportLaserLightMove)("LightingTimeSectionNum", r.nLightingTimeSectionNum);
    io("SupportByTime", r.bSupportByTime);
}

void Fields(Io& io, VideoInDefogCaps& r)
{
    io("Support", r.bSupport)("SupportCamDefog", r.bSupportCamDefog);
    io("Modes", List{r.nModeNum, r.emModes});
    io.At("LightIntensity")("Support", r.bLightIntensitySupport);
}

void Fields(Io& io, LightingMixSolutionCaps& r)
{
    io("Support", r.bSupport)("LightingScheme", List{r.nSchemeNum, r.emSchemes});
    io("AIMixLightSwitchDelayRange", r.nSwitchDelay);
}

// ---- picture ----

void Fields(Io& io, VideoInBacklightCaps& r)
{
    io("Support", r.bSupport)("Modes", List{r.nModeNum, r.emModes});
    io("BacklightMode", List{r.nRegionModeNum, r.emRegionModes});
    io("WideDynamicRange", r.nWideDynamicRange);
    io("SSAIntensity", List{r.nSsaIntensityNum, r.emSsaIntensityModes});
    if (io.reads && io.In()["GlareInhibition"].isString()) {  // a single one stands alone
        r.nGlareNum = 1;
        io("GlareInhibition", r.emGlareModes[0]);
    } else {
        io("GlareInhibition", List{r.nGlareNum, r.emGlareModes});
    }
}

void Fields(Io& io, VideoInWhiteBalanceCaps& r)
{
    io("Support", r.bSupport)("Modes", List{r.nModeNum, r.emModes});
}

void Fields(Io& io, VideoInDayNightCaps& r)
{
    io("Support", r.bSupport)("Type", List{r.nTypeNum, r.emTypes});
    io("Modes", List{r.nModeNum, r.emModes});
    io("SensitivityRange", r.nSensitivityRange)("DelayRange", r.nDelayRange);
}

void Fields(Io& io, VideoInSharpnessCaps& r)
{
    io("Support", r.bSupport)("Modes", List{r.nModeNum, r.emModes});
    io("Sharpness", r.nSharpness).At("Restrain")("Support", r.bRestrainSupport)("Level", r.nRestrainLevel);
}

void Fields(Io& io, VideoInColorCaps& r)
{
    io("Support", r.bSupport)("Brightness", r.bBrightness)("Contrast", r.bContrast)("Saturation", r.bSaturation);
    io("Hue", r.bHue)("Gamma", r.bGamma)("ChromaSuppress", r.bChromaSuppress);
    io.At("Style")("Support", r.bStyleSupport)("SupportList", List{r.nStyleNum, r.emStyles});
    io.At("GrayScale")("Support", r.bGrayScaleSupport)("Value", List{r.nGrayScaleNum, r.nGrayScales});
}

}  // namespace kt::video
