// Article surveillance: what its services share, the lists of device channels.
#pragma once

#include <algorithm>

#include "ktprotocolstack/access/SidAttach.h"

namespace kt::access {

inline constexpr uint32_t kMostEASChannels = 64;  // of any list of device channels

template <size_t reserved>
struct EASChannel
{
    int32_t nDeviceChannel;
    uint8_t byReserved[reserved];
};
template <size_t reserved>
void Fields(Io& io, EASChannel<reserved>& r)
{
    io("DeviceChannel", r.nDeviceChannel);
}

template <class Channel>
struct EASChannels
{
    uint32_t dwSize = sizeof(EASChannels);
    int32_t nChannelNum;
    Channel stuChannel[kMostEASChannels];
};
template <class Channel>
void Fields(Io& io, EASChannels<Channel>& r)
{
    io("Info", List{r.nChannelNum, r.stuChannel});
}

using EASChannelQueryParam = EASChannels<EASChannel<128>>;

template <class Channel>
struct EASAttachChannels
{
    uint32_t dwSize = sizeof(EASAttachChannels);
    uint64_t qwReserved1;
    uint64_t qwReserved2;
    int32_t nChannelNum;
    Channel stuChannel[kMostEASChannels];
};
template <class Channel>
void Fields(Io& io, EASAttachChannels<Channel>& r)
{
    io("Info", List{r.nChannelNum, r.stuChannel});
}

using EASAttachChannelParam = EASAttachChannels<EASChannel<124>>;

// What a record keeps in arrays beside its entries.
template <class Use>
void BesideEASChannels(Io& io, int32_t count, Use use)
{
    for (uint32_t i = 0; i < std::min(uint32_t(count), kMostEASChannels); ++i) {
        Io list = io.At("Info"), entry = list.Element(i);
        use(entry, i);
    }
}

}  // namespace kt::access
