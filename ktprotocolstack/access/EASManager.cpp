#include "ktprotocolstack/access/EASManager.h"

namespace kt::access {

void Fields(Io& io, EASDetectChannelInfo& r)
{
    io("Name", r.szName)("DetectChannel", r.nDetectChannel)("DetectChannelState", r.nDetectChannelState);
}

void Fields(Io& io, EASChannelInfo& r)
{
    io("DeviceChannel", r.nDeviceChannel)("ChannelState", r.nChannelState)("Name", r.szName)("SN", r.szSN);
    io("DetectChannelInfo", List{r.nDetectChannelNum, r.stuDetectChannel});
}

void Fields(Io& io, EASCapsInfo& r)
{
    io("SupportEASManager", r.bSupportEASManager);
}

void Fields(Io& io, EASDeviceChannelInfo& r)
{
    io("Info", AtMost{r.stuChannelInfo, kMostEASChannels});
}

void Fields(Io& io, EASDeviceCaps& r)
{
    io("DeviceChannel", r.nDeviceChannel);
    Io caps = io.At("Caps"), sound = caps("SupportLedColor", r.bSupportLedColor).At("SoundCaps");
    sound("ToneNum", r.nToneNum)("VolumeMin", r.nVolumeMin)("VolumeMax", r.nVolumeMax);
}

void Fields(Io& io, EASDeviceCapsInfo& r)
{
    io("Info", List{r.nChannelNum, r.stuCaps});
    BesideEASChannels(io, r.nChannelNum, [&r](Io& entry, uint32_t i) {
        EASAlarmInfoCaps& caps = r.stuAlarmInfoCaps[i];
        entry.At("Caps")("AlarmInfoCaps", List{caps.nAlarmInfoCapsNum, caps.emAlarmInfoCaps});
    });
}

void Fields(Io& io, EASChannelNotifyInfo& r)
{
    io("Info", AtMost{r.stuChannelInfo, kMostEASChannels});
}

}  // namespace kt::access
