/*
 * Asks a camera for one kind of video input capability, chosen by name, and reads the answer into
 * the matching member of VideoInCapsEx. The name given to SetRequestInfo selects a row of kKinds;
 * ParseResult uses the row to find the record and the function that fills it, and GetCapsBuf uses
 * it again to hand out the record's address. The name must therefore stay the same from sending to
 * fetching. The Fields functions map the keys of the records, and the Copy functions carry members
 * from one struct to another.
 */
#include "ktprotocolstack/video/VideoInCaps.h"

#include <algorithm>

#include "Utils/ParamConvert.h"

namespace kt::video {

void Fields(Io& io, VideoInFishEyeCaps& r)
{
    // Each list fills a count and an array together, so read the array only up to its count.
    io.IfPresent("MountMode", List{r.nMountModeNum, r.emMountModes});
    io.IfPresent("CalibrateMode", List{r.nCalibrateModeNum, r.emCalibrateModes});
    io.IfPresent("EPtzCmd", List{r.nEptzCmdNum, r.emEptzCmds});
    io.IfPresent("Type", r.emType);
}

void Fields(Io& io, VideoImageControlCaps& r)
{
    io.IfPresent("Support", r.bSupport)
        .IfPresent("Mirror", r.bMirror)
        .IfPresent("Flip", r.bFlip)
        .IfPresent("Rotate90", r.bRotate90)
        .IfPresent("Freeze", r.bFreeze);
    io.IfPresent("Stable", r.nStable);
}

void Fields(Io& io, VideoInZoomCaps& r)
{
    io.IfPresent("Support", r.bSupport)
        .IfPresent("SpeedRange", r.nSpeedRange)
        .IfPresent("DigitalZoomSupport", r.bDigitalZoomSupport);
    io.IfPresent("ZoomLimitRange", r.nZoomLimitRange);
}

void Fields(Io& io, VideoInFocusCaps& r)
{
    io.IfPresent("Support", r.bSupport).IfPresent("Modes", List{r.nModeNum, r.emModes});
    io.IfPresent("FocusLimitSelectMode", List{r.nLimitSelectNum, r.emLimitSelects});
    io.IfPresent("SupportFocusRegion", r.bSupportFocusRegion)
        .IfPresent("Sensitivity", r.bSensitivity)
        .IfPresent("IRCorrection", r.bIRCorrection);
    io.IfPresent("FocusLimit", r.bFocusLimit).IfPresent("Focus", List{r.nTraceNum, r.emTraces});
    io.IfPresent("FocusLimitRange", List{r.nLimitRangeNum, r.nLimitRange});
    // A device that doesn't send its focus limits gets five usual ones, and the count becomes 5.
    // This happens only when a focus record arrived at all: if the answer has none, ParseResult
    // doesn't come here and the list stays empty.
    if (!io.Has("FocusLimitRange")) {
        constexpr int32_t usual[] = {100, 1000, 2000, 3000, 5000};
        r.nLimitRangeNum = std::size(usual);
        // Needs room for five values in nLimitRange; a longer list of usual values must still fit
        // there.
        std::copy(std::begin(usual), std::end(usual), r.nLimitRange);
    }
}

void Fields(Io& io, VideoInRawFrameTypeCaps& r)
{
    io("List", List{r.nTypeNum, r.szTypes});
}

void Fields(Io& io, VideoInModeCaps& r)
{
    io.IfPresent("SwitchByDayNight", r.bSwitchByDayNight);
}

// ---- exposure and noise ----

void Convert(Io& at, ShutterList& list)
{
    // A shutter list is a bare array in the message, not an object with keys, so it has a Convert
    // and no Fields. The call goes to the overload for List, not back to this one.
    Convert(at, List{list.nCount, list.nValues});
}

void Fields(Io& io, ExposureSpeedCaps& r)
{
    io.IfPresent("Manual", r.stuManual)
        .IfPresent("Manual50Hz", r.stuManual50Hz)
        .IfPresent("Manual60Hz", r.stuManual60Hz);
    // These two are ShutterList records, read through the Convert above.
    io.IfPresent("ShutterPAL", r.stuShutterPAL).IfPresent("ShutterNTSC", r.stuShutterNTSC);
}

void Fields(Io& io, ExposureSlowSpeedCaps& r)
{
    io.IfPresent("Pal", r.stuPal).IfPresent("Ntsc", r.stuNtsc);
}

void Fields(Io& io, VideoInExposureCaps& r)
{
    io.IfPresent("Support", r.bSupport).IfPresent("Modes", List{r.nModeNum, r.emModes});
    // "AntiFlicker" has a "Support" of its own; reading it through flicker keeps it apart from the
    // "Support" of the exposure, which goes to bSupport.
    Io flicker = io.At("AntiFlicker");
    flicker.IfPresent("Support", r.bAntiFlickerSupport);
    flicker.IfPresent("SupportList", List{r.nAntiFlickerNum, r.emAntiFlickerModes});
    io.IfPresent("Compensation", r.nCompensation)
        .IfPresent("SupportGainUpperLimit", r.bSupportGainUpperLimit)
        .IfPresent("Gain", r.nGain);
    io.IfPresent("SupportSlowAutoExposure", r.bSupportSlowAutoExposure)
        .IfPresent("SlowAutoExposure", r.nSlowAutoExposure);
    io.IfPresent("SlowShutter", r.bSlowShutter).IfPresent("Value1", r.fValue1).IfPresent("Value2", r.fValue2);
    io.IfPresent("Speed", r.stuSpeed).IfPresent("SlowSpeed", r.stuSlowSpeed);
    io.IfPresent("IrisAuto", r.bIrisAuto).IfPresent("Iris", r.nIris).IfPresent("SupportIrisRange", r.bSupportIrisRange);
    io.IfPresent("DoubleExposure", r.bDoubleExposure).IfPresent("RecoveryTime", r.bRecoveryTime);
}

void Fields(Io& io, Denoise2DCaps& r)
{
    io.IfPresent("Support", r.bSupport).IfPresent("MaxRAWLevel", r.nMaxRawLevel);
    // The range is looked at only when the device sent "Support". What counts is that the key is
    // there, not whether its value is true.
    if (io.Has("Support")) io.IfPresent("LevelRange", r.nLevelRange);
}

// A group is itself an array, so "DenoiseGroup" is a list of lists. For [[1,2],[3]] nGroupNum
// becomes 2, and the groups get the nValueNum 2 and 1.
void Convert(Io& at, DenoiseGroup& group)
{
    Convert(at, List{group.nValueNum, group.nValues});
}

void Fields(Io& io, Denoise3DCaps& r)
{
    io.IfPresent("Support", r.bSupport).IfPresent("SupportTypes", List{r.nTypeNum, r.emTypes});
    io.IfPresent("LevelRange", r.nLevelRange).IfPresent("DenoiseGroup", List{r.nGroupNum, r.stuGroups});
    // At steps into "3DAutoType", so the rest of the chain belongs to that object. A key of the
    // outer record added at the end of this line would be looked for in the wrong place.
    io.IfPresent("DenoiseScheme", r.nDenoiseScheme).At("3DAutoType").IfPresent("AutoLevel", r.nAutoLevel);
}

void Fields(Io& io, DenoiseAlgorithmCaps& r)
{
    io.IfPresent("Support", r.bSupport).IfPresent("SupportTypes", List{r.nTypeNum, r.emTypes});
    io.IfPresent("TnfLevelRange", r.nTnfLevelRange).IfPresent("SnfLevelRange", r.nSnfLevelRange);
}

void Fields(Io& io, VideoInDenoiseCaps& r)
{
    io.IfPresent("Support", r.bSupport)
        .IfPresent("2D", r.stu2D)
        .IfPresent("3D", r.stu3D)
        .IfPresent("DenoiseAlgorithm1", r.stuAlgorithm);
}

// ---- lighting ----

void Fields(Io& io, LightingModesComplex& r)
{
    // One list of modes for each kind of light; bModesComplex in LightingControlCaps tells whether
    // the device sent this record.
    io.IfPresent("InfraredLight", List{r.nInfraredModeNum, r.emInfraredModes});
    io.IfPresent("WhiteLight", List{r.nWhiteModeNum, r.emWhiteModes});
    io.IfPresent("LaserLight", List{r.nLaserModeNum, r.emLaserModes});
    io.IfPresent("AIMixLight", List{r.nAIMixModeNum, r.emAIMixModes});
}

void Fields(Io& io, LightTypeComplexDetail& r)
{
    io.IfPresent("NearLight", List{r.nNearLightNum, r.emNearLights});
    io.IfPresent("MiddleLight", List{r.nMiddleLightNum, r.emMiddleLights});
    io.IfPresent("FarLight", List{r.nFarLightNum, r.emFarLights});
}

void Fields(Io& io, LinkingAbility& r)
{
    io.IfPresent("SupportEvents", List{r.nEventNum, r.emEvents});
    io.IfPresent("SupportIntelliScence", List{r.nSceneNum, r.emScenes});
}

void Fields(Io& io, LinkingLightCaps& r)
{
    io.IfPresent("Support", r.bSupport).IfPresent("Ability", r.stuAbility);
    io.IfPresent("LightType", List{r.nLightTypeNum, r.emLightTypes});
}

void Fields(Io& io, LightingRangeCaps& r)
{
    io.IfPresent("Support", r.bSupport).IfPresent("Range", r.nRange);
}

void Fields(Io& io, LightingControlCaps& r)
{
    io.IfPresent("Support", r.bSupport).IfPresent("ConfigVersion", Lenient{Range{r.nConfigVersion, 1, 2, 0}});
    // The light type is shifted up by one so that 0 stays free for unknown: 0, 1 and 2 from the
    // device become 1, 2 and 3, and 7 becomes 0. Without the key, nLightType keeps its value.
    if (const Value& type = io.In()["LightType"]; !type.isNull())
        r.nLightType = type.asUInt() <= 2 ? int32_t(type.asUInt()) + 1 : 0;
    // The list behind nLightTypeNum comes from "LightTypeComplex" and is independent of the single
    // nLightType above.
    io.IfPresent("LightTypeComplex", List{r.nLightTypeNum, r.emLightTypes})
        .IfPresent("NearLightNumber", r.nNearLightNumber);
    io.IfPresent("MiddleLightNumber", r.nMiddleLightNumber).IfPresent("FarLightNumber", r.nFarLightNumber);
    io.IfPresent("DefaultMode", r.emDefaultMode);
    io.IfPresent("Modes", List{r.nModeNum, r.emModes});
    // Records that the key was sent, even if the object in it is empty. Nothing here sets the flag
    // back to false, so it relies on starting from a cleared record, as ParseResult provides.
    if (!io.In()["ModesComplex"].isNull()) r.bModesComplex = true;
    io.IfPresent("ModesComplex", r.stuModesComplex).IfPresent("LightTypeComplexDetail", r.stuLightTypeDetail);
    Io linking = io.At("LinkingDetail");
    // The keys must keep this spelling, since they have to match the message.
    linking.IfPresent("FilckerLighting", r.stuFlickerLighting).IfPresent("KeepLighting", r.stuKeepLighting);
    // The same object is opened a second time: the first pass filled stuFlickerLighting, this one
    // takes the interval and the number of times, which are members of LightingControlCaps itself.
    linking.At("FilckerLighting")
        .IfPresent("FilckerIntevalTime", r.nFlickerInterval)
        .IfPresent("FilckerTimes", r.nFlickerTimes);
    io.IfPresent("Power", r.nPower).IfPresent("AngleControl", r.nAngleControl);
    io.IfPresent("Correction", r.stuCorrection).IfPresent("Sensitivity", r.stuSensitivity);
    io.IfPresent("SupportLaserLightMove", r.bSupportLaserLightMove)
        .IfPresent("LightingTimeSectionNum", r.nLightingTimeSectionNum);
    io.IfPresent("SupportByTime", r.bSupportByTime);
}

void Fields(Io& io, VideoInDefogCaps& r)
{
    io("Support", r.bSupport)("SupportCamDefog", r.bSupportCamDefog);
    io("Modes", List{r.nModeNum, r.emModes});
    // This "Support" is the one inside "LightIntensity", not the one read first.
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
    io.IfPresent("Support", r.bSupport).IfPresent("Modes", List{r.nModeNum, r.emModes});
    io.IfPresent("BacklightMode", List{r.nRegionModeNum, r.emRegionModes});
    io.IfPresent("WideDynamicRange", r.nWideDynamicRange);
    io.IfPresent("SSAIntensity", List{r.nSsaIntensityNum, r.emSsaIntensityModes});
    // Tested only when reading; writing takes the other branch and uses the list form.
    if (io.reads && io.In()["GlareInhibition"].isString()) {  // a single one is sent without a list
        // A single name is stored as a list of one, so callers can go by nGlareNum in both cases:
        // "X" gives the count 1 and the mode in emGlareModes[0].
        r.nGlareNum = 1;
        io.IfPresent("GlareInhibition", r.emGlareModes[0]);
    } else {
        io.IfArray("GlareInhibition", List{r.nGlareNum, r.emGlareModes});
    }
}

void Fields(Io& io, VideoInWhiteBalanceCaps& r)
{
    io.IfPresent("Support", r.bSupport).IfPresent("Modes", List{r.nModeNum, r.emModes});
}

void Fields(Io& io, VideoInDayNightCaps& r)
{
    io.IfPresent("Support", r.bSupport).IfPresent("Type", List{r.nTypeNum, r.emTypes});
    io.IfPresent("Modes", List{r.nModeNum, r.emModes});
    io.IfPresent("SensitivityRange", r.nSensitivityRange).IfPresent("DelayRange", r.nDelayRange);
}

void Fields(Io& io, VideoInSharpnessCaps& r)
{
    io.IfPresent("Support", r.bSupport).IfPresent("Modes", List{r.nModeNum, r.emModes});
    // After At the chain is inside "Restrain", so the "Support" that follows goes to
    // bRestrainSupport and doesn't overwrite bSupport.
    io.IfPresent("Sharpness", r.nSharpness)
        .At("Restrain")
        .IfPresent("Support", r.bRestrainSupport)
        .IfPresent("Level", r.nRestrainLevel);
}

void Fields(Io& io, ColorStyleCaps& r)
{
    io.IfPresent("Support", r.bSupport).IfPresent("SupportList", List{r.nStyleNum, r.emStyles});
}

void Fields(Io& io, ColorGrayScaleCaps& r)
{
    io.IfPresent("Support", r.bSupport).IfPresent("Value", List{r.nRangeNum, r.nRanges});
}

void Fields(Io& io, VideoInColorCaps& r)
{
    io.IfPresent("Support", r.bSupport)
        .IfPresent("Brightness", r.bBrightness)
        .IfPresent("Contrast", r.bContrast)
        .IfPresent("Saturation", r.bSaturation);
    io.IfPresent("Hue", r.bHue).IfPresent("Gamma", r.bGamma).IfPresent("ChromaSuppress", r.bChromaSuppress);
    // Style and gray scale are records with their own "Support", mapped by the two Fields above.
    io.IfPresent("Style", r.stuStyle).IfPresent("GrayScale", r.stuGrayScale);
}

// ---- the request ----

namespace {

// One row for each kind of capability. The pointer from record has lost its type, so list must be
// the function made for that same type; build rows with Kind, which takes both from one member.
struct CapsKind
{
    // Serves both as the name asked for and as the key under "caps" in the answer.
    const char* name;
    // Gives the address of this kind's record inside the struct passed in; nothing is allocated.
    void* (*record)(VideoInCapsEx& all);
    // Fills the record found by the function above.
    RecordList list;
};

template <auto member>
constexpr CapsKind Kind(const char* name)
{
    using Caps = std::remove_reference_t<decltype(std::declval<VideoInCapsEx&>().*member)>;
    // The member is a template argument, so the lambda captures nothing and can become the plain
    // function pointer that CapsKind holds.
    return {name, [](VideoInCapsEx& all) -> void* { return &(all.*member); }, &RunOwnList<Caps>};
}

// To support another kind, add a member to VideoInCapsEx, a Fields for its type and a row here. A
// kind without a row can still be asked for, but its answer isn't stored.
constexpr CapsKind kKinds[] = {
    Kind<&VideoInCapsEx::stuFishEye>("VideoInFishEye"),
    Kind<&VideoInCapsEx::stuImageControl>("VideoImageControl"),
    Kind<&VideoInCapsEx::stuExposure>("VideoInExposure"),
    Kind<&VideoInCapsEx::stuDenoise>("VideoInDenoise"),
    Kind<&VideoInCapsEx::stuBacklight>("VideoInBacklight"),
    Kind<&VideoInCapsEx::stuWhiteBalance>("VideoInWhiteBalance"),
    Kind<&VideoInCapsEx::stuDayNight>("VideoInDayNight"),
    Kind<&VideoInCapsEx::stuZoom>("VideoInZoom"),
    Kind<&VideoInCapsEx::stuFocus>("VideoInFocus"),
    Kind<&VideoInCapsEx::stuSharpness>("VideoInSharpness"),
    Kind<&VideoInCapsEx::stuColor>("VideoInColor"),
    Kind<&VideoInCapsEx::stuRawFrameType>("VideoInRawFrameType"),
    Kind<&VideoInCapsEx::stuLightingControl>("LightingControl"),
    Kind<&VideoInCapsEx::stuDefog>("VideoInDefog"),
    Kind<&VideoInCapsEx::stuLightingMixSolution>("LightingMixSolution"),
    Kind<&VideoInCapsEx::stuMode>("VideoInMode"),
};

// Returns nullptr for a name that isn't in the table, which both callers have to check. The
// comparison is exact, including case.
const CapsKind* FindKind(const std::string& name)
{
    const auto kind =
        std::find_if(std::begin(kKinds), std::end(kKinds), [&](const CapsKind& row) { return name == row.name; });
    // Points into the constant table, so the result stays valid and isn't to be freed.
    return kind == std::end(kKinds) ? nullptr : kind;
}

}  // namespace

// The name is kept in in.value, which is sent and later decides how the answer is read. Don't
// change it while a request is under way, or the answer is looked for under the wrong key.
void CReqDevVideoInGetCapsEx::SetRequestInfo(const RequestInfo& info, const std::string& name)
{
    SetRequestInfo(info);
    in.value = name;
}

// Returns the address of the record for the requested name, or nullptr for an unknown one. The
// memory is part of this request: don't free it or use it after the request is gone. The caller
// must cast to the type that belongs to the name.
void* CReqDevVideoInGetCapsEx::GetCapsBuf()
{
    const CapsKind* const kind = FindKind(in.value);
    return kind ? kind->record(caps) : nullptr;
}

// Returns false when the base class rejects the answer or the record can't be parsed. An unknown
// name, or an answer without that kind, counts as success and leaves caps empty, so true alone
// doesn't mean that the device sent something.
bool CReqDevVideoInGetCapsEx::ParseResult(const Value& answer)
{
    if (!Request::ParseResult(answer)) return false;
    // Done after the base check, so a rejected answer leaves the earlier caps in place. It is
    // needed because absent keys leave members as they are; without it, values of an earlier
    // answer would show through.
    caps = {};
    const CapsKind* const kind = FindKind(in.value);
    // Looks only under the requested name; other kinds in the same answer are ignored.
    const Value& sent = answer["params"]["caps"][in.value];
    // The order of the tests matters: the row is used only once it is known to exist, and the
    // parser runs only when there is something to parse.
    return !kind || sent.isNull() || ParseByList(sent, kind->record(caps), kind->list);
}

// ---- copies ----

void CopyVideoInFishEyeCaps(const VideoInFishEyeCaps* from, VideoInFishEyeCaps* to)
{
    using T = VideoInFishEyeCaps;
    // Counts and arrays are named in pairs; leaving one out would give the target a count that
    // doesn't fit its array. The other lists below follow the same rule.
    CopyFields(from, to, &T::nMountModeNum, &T::emMountModes, &T::nCalibrateModeNum, &T::emCalibrateModes,
               &T::nEptzCmdNum, &T::emEptzCmds, &T::emType);
}

void CopyVideoImageControlCaps(const VideoImageControlCaps* from, VideoImageControlCaps* to)
{
    using T = VideoImageControlCaps;
    CopyFields(from, to, &T::bSupport, &T::bMirror, &T::bFlip, &T::bRotate90, &T::bFreeze, &T::nStable);
}

void CopyVideoInExposureCaps(const VideoInExposureCaps* from, VideoInExposureCaps* to)
{
    using T = VideoInExposureCaps;
    // A member added to the exposure caps must be named here too; Fields would fill it, but the
    // copy would lack it.
    CopyFields(from, to, &T::bSupport, &T::nModeNum, &T::emModes, &T::bAntiFlickerSupport, &T::nAntiFlickerNum,
               &T::emAntiFlickerModes, &T::nCompensation, &T::bSupportGainUpperLimit, &T::nGain,
               &T::bSupportSlowAutoExposure, &T::nSlowAutoExposure, &T::bSlowShutter, &T::fValue1, &T::fValue2,
               &T::stuSpeed, &T::stuSlowSpeed, &T::bIrisAuto, &T::nIris, &T::bSupportIrisRange, &T::bDoubleExposure,
               &T::bRecoveryTime);
}

void CopyVideoInDenoiseCaps(const VideoInDenoiseCaps* from, VideoInDenoiseCaps* to)
{
    using T = VideoInDenoiseCaps;
    // The 2D, 3D and algorithm records are named whole and not member by member.
    CopyFields(from, to, &T::bSupport, &T::stu2D, &T::stu3D, &T::stuAlgorithm);
}

void CopyVideoInBacklightCaps(const VideoInBacklightCaps* from, VideoInBacklightCaps* to)
{
    using T = VideoInBacklightCaps;
    // nGlareNum is copied with the modes, so a single mode read from a string arrives as a list of
    // one here too.
    CopyFields(from, to, &T::bSupport, &T::nModeNum, &T::emModes, &T::nRegionModeNum, &T::emRegionModes,
               &T::nWideDynamicRange, &T::nSsaIntensityNum, &T::emSsaIntensityModes, &T::nGlareNum, &T::emGlareModes);
}

void CopyVideoInWhiteBalanceCaps(const VideoInWhiteBalanceCaps* from, VideoInWhiteBalanceCaps* to)
{
    using T = VideoInWhiteBalanceCaps;
    CopyFields(from, to, &T::bSupport, &T::nModeNum, &T::emModes);
}

void CopyVideoInDayNightCaps(const VideoInDayNightCaps* from, VideoInDayNightCaps* to)
{
    using T = VideoInDayNightCaps;
    CopyFields(from, to, &T::bSupport, &T::nTypeNum, &T::emTypes, &T::nModeNum, &T::emModes, &T::nSensitivityRange,
               &T::nDelayRange);
}

void CopyVideoInZoomCaps(const VideoInZoomCaps* from, VideoInZoomCaps* to)
{
    using T = VideoInZoomCaps;
    CopyFields(from, to, &T::bSupport, &T::nSpeedRange, &T::bDigitalZoomSupport, &T::nZoomLimitRange);
}

void CopyVideoInFocusCaps(const VideoInFocusCaps* from, VideoInFocusCaps* to)
{
    using T = VideoInFocusCaps;
    // The limits include the five usual values if Fields filled them in; the target can't tell
    // them from limits that were sent.
    CopyFields(from, to, &T::bSupport, &T::nModeNum, &T::emModes, &T::nLimitSelectNum, &T::emLimitSelects,
               &T::bSupportFocusRegion, &T::bSensitivity, &T::bIRCorrection, &T::bFocusLimit, &T::nTraceNum,
               &T::emTraces, &T::nLimitRangeNum, &T::nLimitRange);
}

void CopyVideoInSharpnessCaps(const VideoInSharpnessCaps* from, VideoInSharpnessCaps* to)
{
    using T = VideoInSharpnessCaps;
    CopyFields(from, to, &T::bSupport, &T::nModeNum, &T::emModes, &T::nSharpness, &T::bRestrainSupport,
               &T::nRestrainLevel);
}

void CopyVideoInColorCaps(const VideoInColorCaps* from, VideoInColorCaps* to)
{
    using T = VideoInColorCaps;
    CopyFields(from, to, &T::bSupport, &T::bBrightness, &T::bContrast, &T::bSaturation, &T::bHue, &T::bGamma,
               &T::bChromaSuppress, &T::stuStyle, &T::stuGrayScale);
}

void CopyLightingControlCaps(const LightingControlCaps* from, LightingControlCaps* to)
{
    using T = LightingControlCaps;
    // bModesComplex comes last but matters as much as the rest: it tells an empty stuModesComplex
    // that was sent from one that wasn't.
    CopyFields(from, to, &T::bSupport, &T::nConfigVersion, &T::nLightType, &T::nLightTypeNum, &T::emLightTypes,
               &T::nNearLightNumber, &T::nMiddleLightNumber, &T::nFarLightNumber, &T::emDefaultMode, &T::nModeNum,
               &T::emModes, &T::stuModesComplex, &T::stuLightTypeDetail, &T::stuFlickerLighting, &T::nFlickerInterval,
               &T::nFlickerTimes, &T::stuKeepLighting, &T::nPower, &T::nAngleControl, &T::stuCorrection,
               &T::stuSensitivity, &T::bSupportLaserLightMove, &T::nLightingTimeSectionNum, &T::bSupportByTime,
               &T::bModesComplex);
}

void CopyLightingMixSolutionCaps(const LightingMixSolutionCaps* from, LightingMixSolutionCaps* to)
{
    using T = LightingMixSolutionCaps;
    CopyFields(from, to, &T::bSupport, &T::nSchemeNum, &T::emSchemes, &T::nSwitchDelay);
}

void CopyVideoInModeCaps(const VideoInModeCaps* from, VideoInModeCaps* to)
{
    CopyFields(from, to, &VideoInModeCaps::bSwitchByDayNight);
}

}  // namespace kt::video
