#include "ktprotocolstack/devices/DevAudioOutput.h"

#include "ktprotocolstack/base/Names.h"

namespace kt::devices {

void Fields(Io& io, AudioOutputVolume& r)
{
    io("Channel", r.nChannel)("Volume", r.nVolume);
}

void Fields(Io& io, AudioOutputEnable& r)
{
    io("Channel", r.nChannel)("Enable", r.bEnable);
}

void Fields(Io& io, AudioSourceDevIdBinding& r)
{
    io("Channel", r.nChannel);
    Io source = io.At("Source");
    source("VideoChannel", r.nVideoChannel)("Device", r.szDevice)("VideoStream", r.emVideoStream);
}

void Fields(Io& io, AudioSourceEncrypt& r)
{
    io("Level", r.emLevel)("Algorithm", r.emAlgorithm)("PSK", r.szPSK);
    io("Exchange", r.emExchange)("Unvarnished", r.bUnvarnished);
}

void Fields(Io& io, AudioSourceVideoInput& r)
{
    io("Name", r.szName)("Caption", r.szCaption)("ControlID", r.szControlID)("MainStreamUrl", r.szMainStreamUrl);
    io("ExtraStreamUrl", r.szExtraStreamUrl)("OptionalMainUrls", List{r.nOptionalMainUrlCount, r.szOptionalMainUrls});
    io("OptionalExtraUrls", List{r.nOptionalExtraUrlCount, r.szOptionalExtraUrls});
    io("ServiceType", r.emServiceType)("Encrypt", r.stuEncrypt);
}

void Fields(Io& io, AudioSourceRemoteDevice& r)
{
    io("Definition", r.emDefinition)("ProtocolType", r.emProtocolType);
    io("Address", r.szAddress)("Port", r.nPort)("UserName", r.szUserName)("Password", r.szPassword)("Name", r.szName);
    io("VideoInputChannels", r.nVideoInputChannels)("AudioInputChannels", r.nAudioInputChannels)("Enable", r.bEnable);
    io("HttpPort", r.nHttpPort)("RtspPort", r.nRtspPort)("DeviceClass", r.szDeviceClass)("DeviceType", r.szDeviceType);
    io("VideoInputs", r.videoInputs)("Hint", r.szHint);
}

void Fields(Io& io, AudioSourceDeviceBinding& r)
{
    io("Channel", r.nChannel);
    Io source = io.At("Source");
    source("Enable", r.bEnable)("VideoChannel", r.nVideoChannel)("VideoStream", r.emVideoStream);
    source("Interval", r.nInterval)("DeviceInfo", r.stuDeviceInfo);
}

void Fields(Io& io, AudioSourceClearBinding& r)
{
    io("Channel", r.nChannel);
    io.At("Source");
}

bool Fields(Io& io, AudioOutputCaps& r)
{
    if (!io.Has("caps")) return false;
    io.At("caps").At("Type")("LineOut", r.nLineOut)("Speaker", r.nSpeaker);
    return true;
}

void Fields(Io& io, AudioOutputCapsParam& r)
{
    io("channel", r.nChannel);
}

void Fields(Io& io, AudioChannelCount& r)
{
    io("channels", r.nChannels);
}

}  // namespace kt::devices
