#include "ktprotocolstack/devices/DevAudioDetect.h"

#include "ktprotocolstack/base/Names.h"

namespace kt::devices {

void Fields(Io& io, AudioDetectCaps& r)
{
    Io caps = io.At("caps");
    caps("VolumeDetect", r.bVolumeDetect)("AnomalyDetect", r.bAnomalyDetect);
    caps.IfArray("AnomalySensitiveRange", r.nAnomalySensitiveRange)("MutationDetect", r.bMutationDetect);
    caps.IfArray("MutationThreoldRange", r.nMutationThresholdRange)("InfantCryDetect", r.bInfantCryDetect);
    caps("IntensityDetect", r.bIntensityDetect).IfArray("IntensityDecibelGateRange", r.nIntensityDecibelGateRange);
    Io smart = caps.At("SmartSoundDetect");
    smart("Support", r.bSmartSoundSupport);
    if (r.bSmartSoundSupport) smart("Types", List{r.nSmartSoundTypeNum, r.emSmartSoundTypes});
    smart.At("Conflict")("Intelli", List{r.nConflictIntelliNum, r.szConflictIntelli});
}

void Fields(Io& io, AttachSoundDataParam& r)
{
    io("Source", r.szSource);
}

void Fields(Io& io, SoundDataInfo& r)
{
    io.IfString("Source", r.szSource).IfPresent("Channel", r.nChannel).IfPresent("SoundVolume", r.nSoundVolume);
}

}  // namespace kt::devices
