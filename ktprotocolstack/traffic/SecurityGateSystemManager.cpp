#include "ktprotocolstack/traffic/SecurityGateSystemManager.h"

namespace kt::traffic {

void Fields(Io& io, SecurityGateSystemConfig& r)
{
    io("Frequency", r.frequency)("DetectType", Range{r.detectType, 0, 2, -1});
    io("CountType", Range{r.countType, 0, 2, -1})("InfraredTriggerEnable", r.infraredTriggerEnable);
    io("AutoSetFreqEnable", r.autoSetFreqEnable)("InfraredMode", Range{r.infraredMode, 0, 3, -1});
    io("DigitalFilterType", Range{r.digitalFilterType, 0, 3, -1});
}

void Fields(Io& io, SecurityGateSystemCaps& r)
{
    io("FrequencyMin", r.frequencyMin)("FrequencyMax", r.frequencyMax)("SupportDetectType", r.supportDetectType);
    io("SupportInfraredMode", r.supportInfraredMode)("SupportAutoSetFreqEnable", r.supportAutoSetFreqEnable);
    io("SupportAutoSearchFreq", r.supportAutoSearchFreq)("SupportDigitalFilterType", r.supportDigitalFilterType);
}

void Fields(Io& io, SecurityGateAutoSearchFreqResult& r)
{
    io("Frequency", r.frequency);
}

}  // namespace kt::traffic
