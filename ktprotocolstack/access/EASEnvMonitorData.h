// Article surveillance: the signal and the noise that the gates measure.
#pragma once

#include <vector>

#include "ktprotocolstack/access/EASChannels.h"

namespace kt::access {

struct EASEnvMonitorBlock
{
    int32_t nDataNum;
    uint32_t nSignal[256];
    uint32_t nNoise[256];
    uint32_t nSnr[256];
    uint32_t nAmp[256];
    uint32_t nRms[256];
    uint32_t nStd[256];
    uint8_t byReserved[256];
};
void Fields(Io& io, EASEnvMonitorBlock& r);

struct EASEnvMonitorChannel
{
    uint32_t nDeviceChannel;
    uint32_t nSamplingFrequency;
    uint32_t nUploadFrequency;
    std::vector<EASEnvMonitorBlock> stuEnvMonitorData;
    uint8_t byReserved[256];
};
void Fields(Io& io, EASEnvMonitorChannel& r);

struct EASEnvMonitorNotifyInfo
{
    std::vector<EASEnvMonitorChannel> stuChannel;
    uint8_t byReserved[256];
};
void Fields(Io& io, EASEnvMonitorNotifyInfo& r);

using CAttachEASEnvMonitorData = SidAttach<"EASEnvMonitorData.attachEnvMonitorData", "client.notifyEASEnvMonitorData",
                                           EASEnvMonitorNotifyInfo, EASAttachChannelParam>;
using CDetachEASEnvMonitorData = Detach<"EASEnvMonitorData.detachEnvMonitorData">;

}  // namespace kt::access
