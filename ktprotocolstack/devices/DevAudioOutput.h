// A device's audio channels: how many there are, how loud they play, and from which source.
#pragma once

#include <vector>

#include "ktprotocolstack/base/Request.h"

namespace kt::devices {

struct AudioOutputVolume
{
    uint32_t dwSize;
    int32_t nChannel;
    int32_t nVolume;
};
void Fields(Io& io, AudioOutputVolume& volume);

struct AudioOutputEnable
{
    uint32_t dwSize;
    int32_t nChannel;
    BOOL bEnable;
};
void Fields(Io& io, AudioOutputEnable& enable);

struct AudioSourceDevIdBinding
{
    uint32_t dwSize;
    int32_t nChannel;
    char szDevice[32];
    int32_t emVideoStream;  // 1 "Main", 2 "Extra1", 3 "Extra2", 4 "Extra3", 5 "Auto", 6 "Preview", 7 "None"
    uint32_t nVideoChannel;
};
void Fields(Io& io, AudioSourceDevIdBinding& binding);

struct AudioSourceEncrypt
{
    int32_t emLevel;      // 1 "None", 2 "IFrame256", 3 "IFrameWhole", 4 "IAXFrame"
    int32_t emAlgorithm;  // 1 "AES", 2 "DES", 3 "3DES"
    int32_t emExchange;   // 1 "Mikey", 2 "PSK", 3 "PK", 4 "DH"
    BOOL bUnvarnished;
    char szPSK[1032];
};
void Fields(Io& io, AudioSourceEncrypt& encrypt);

struct AudioSourceVideoInput
{
    char szName[32];
    char szCaption[32];
    char szControlID[64];
    char szMainStreamUrl[256];
    char szExtraStreamUrl[256];
    char szOptionalMainUrls[8][256];
    int32_t nOptionalMainUrlCount;
    char szOptionalExtraUrls[8][256];
    int32_t nOptionalExtraUrlCount;
    AudioSourceEncrypt stuEncrypt;
    int32_t emServiceType;  // 1 "TCP", 2 "UDP", 3 "MCAST", 4 "AUTO"
};
void Fields(Io& io, AudioSourceVideoInput& input);

struct AudioSourceRemoteDevice
{
    BOOL bEnable;
    int32_t emDefinition;    // 1 "Standard", 2 "High"
    int32_t emProtocolType;  // 1 "Kelto", 2 "Kelto2", 3 "Kelto3", 4 "Private", 5 "General"
    uint32_t nPort;
    char szAddress[40];
    char szUserName[64];
    char szPassword[64];
    char szName[128];
    uint32_t nVideoInputChannels;
    uint32_t nAudioInputChannels;
    uint32_t nHttpPort;
    uint32_t nRtspPort;
    char szDeviceClass[32];
    char szDeviceType[32];
    char szHint[32];
    std::vector<AudioSourceVideoInput> videoInputs;
};
void Fields(Io& io, AudioSourceRemoteDevice& device);

struct AudioSourceDeviceBinding
{
    int32_t nChannel;
    BOOL bEnable;
    int32_t emVideoStream;
    uint32_t nVideoChannel;
    uint32_t nInterval;
    AudioSourceRemoteDevice stuDeviceInfo;
};
void Fields(Io& io, AudioSourceDeviceBinding& binding);

struct AudioSourceClearBinding
{
    uint32_t dwSize;
    int32_t nChannel;
};
void Fields(Io& io, AudioSourceClearBinding& binding);

using AudioChannelCount = Member<"channels", uint32_t>;

using CReqGetAudioInputChannel = Request<"devAudioInput.factory.getCollect", None, AudioChannelCount, Answer::Params>;
using CReqGetAudioOutputChannel = Request<"devAudioOutput.factory.getCollect", None, AudioChannelCount, Answer::Params>;
using CReqSetChannelAudioVolume = Request<"devAudioOutput.setVolume", AudioOutputVolume>;
using CReqSetChannelAudioEnable = Request<"devAudioOutput.setAudioOutput", AudioOutputEnable>;
using CReqBindAudioSourceDevIDInfo = Request<"devAudioOutput.bindSource", AudioSourceDevIdBinding>;
using CReqBindAudioSourceDeviceInfo = Request<"devAudioOutput.bindSource", AudioSourceDeviceBinding>;
using CReqClearBindAudioSourceDevInfo = Request<"devAudioOutput.bindSource", AudioSourceClearBinding>;

}  // namespace kt::devices
