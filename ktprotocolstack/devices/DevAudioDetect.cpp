#include "ktprotocolstack/devices/DevAudioDetect.h"

#include "Utils/ParamConvert.h"

namespace kt::devices {

void Fields(Io& io, AudioDetectCaps& r)
{
    Io caps = io.At("caps");
    caps("VolumeDetect", r.bVolumeDetect)("AnomalyDetect", r.bAnomalyDetect);
    caps.IfArray("AnomalySensitiveRange", r.nAnomalySensitiveRange)("MutationDetect", r.bMutationDetect);
    caps.IfArray("MutationThreoldRange", r.nMutationThresholdRange)("InfantCryDetect", r.bInfantCryDetect);
    caps("IntensityDetect", r.bIntensityDetect).IfArray("IntensityDecibelGateRange", r.nIntensityDecibelGateRange);
    if (!caps.Has("SmartSoundDetect")) return;
    Io smart = caps.At("SmartSoundDetect");
    smart("Support", r.bSmartSoundSupport);
    if (r.bSmartSoundSupport) smart("Types", List{r.nSmartSoundTypeNum, r.emSmartSoundTypes});
    if (smart.Has("Conflict")) smart.At("Conflict")("Intelli", List{r.nConflictIntelliNum, r.szConflictIntelli});
}

void Fields(Io& io, AttachSoundDataParam& r)
{
    io("Source", r.szSource);
}

void Fields(Io& io, SoundDataInfo& r)
{
    io.IfString("Source", r.szSource).IfPresent("Channel", r.nChannel).IfPresent("SoundVolume", r.nSoundVolume);
}

void CopyAudioDetectCaps(const AudioDetectCaps* from, AudioDetectCaps* to)
{
    using T = AudioDetectCaps;
    CopyFields(from, to, &T::bVolumeDetect, &T::bAnomalyDetect, &T::nAnomalySensitiveRange, &T::bMutationDetect,
               &T::nMutationThresholdRange, &T::bInfantCryDetect, &T::bIntensityDetect, &T::nIntensityDecibelGateRange,
               &T::bSmartSoundSupport, &T::nSmartSoundTypeNum, &T::emSmartSoundTypes, &T::nConflictIntelliNum,
               &T::szConflictIntelli);
}

void Fields(Io& io, AudioDetectParam& r)
{
    io("channel", r.nChannel);
}

void CopyAudioDetectParam(const AudioDetectParam* from, AudioDetectParam* to)
{
    using T = AudioDetectParam;
    CopyFields(from, to, &T::nChannel);
}

}  // namespace kt::devices
