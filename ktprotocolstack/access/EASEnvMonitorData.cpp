#include "ktprotocolstack/access/EASEnvMonitorData.h"

namespace kt::access {

void Fields(Io& io, EASEnvMonitorBlock& r)
{
    io("Signal", List{r.nDataNum, r.nSignal})("Noise", r.nNoise)("Snr", r.nSnr)("Amp", r.nAmp)("Rms", r.nRms);
    io("Std", r.nStd);
}

void Fields(Io& io, EASEnvMonitorChannel& r)
{
    io("DeviceChannel", r.nDeviceChannel)("SamplingFrequency", r.nSamplingFrequency);
    io("UploadFrequency", r.nUploadFrequency)("EnvMonitorData", AtMost{r.stuEnvMonitorData, 64});
}

void Fields(Io& io, EASEnvMonitorNotifyInfo& r)
{
    io("Info", AtMost{r.stuChannel, kMostEASChannels});
}

}  // namespace kt::access
