// Article surveillance: the gates' power supply.
#pragma once

#include "ktprotocolstack/access/EASChannels.h"

namespace kt::access {

using EASSystemStatusParam = EASChannels<EASChannel<124>>;

struct EASSystemStatus
{
    uint32_t nDeviceChannel;
    uint32_t nPowerFrequency;
    uint32_t nPowerVoltage;
    uint8_t byReserved[120];
};
void Fields(Io& io, EASSystemStatus& r);

struct EASSystemStatusInfo
{
    uint32_t dwSize = sizeof(EASSystemStatusInfo);
    int32_t nChannelNum;
    EASSystemStatus stuStatus[kMostEASChannels];
};
void Fields(Io& io, EASSystemStatusInfo& r);

using CGetEASSystemStatus =
    Request<"EASSystemStatus.getSystemStatus", EASSystemStatusParam, EASSystemStatusInfo, Answer::Always>;

}  // namespace kt::access
