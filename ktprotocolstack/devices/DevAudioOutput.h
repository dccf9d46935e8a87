// A device's audio channels: how many there are, how loud they play, and from which source.
#pragma once

#include <vector>

#include "ktprotocolstack/base/Names.h"
#include "ktprotocolstack/base/Request.h"
#include "ktprotocolstack/storage/RemoteDeviceParam.h"

namespace kt::devices {

struct AudioOutputVolume
{
    uint32_t dwSize = sizeof(AudioOutputVolume);
    int32_t nChannel;
    int32_t nVolume;
};
void Fields(Io& io, AudioOutputVolume& volume);

struct AudioOutputEnable
{
    uint32_t dwSize = sizeof(AudioOutputEnable);
    int32_t nChannel;
    BOOL bEnable;
};
void Fields(Io& io, AudioOutputEnable& enable);

struct AudioSourceDevIdBinding
{
    uint32_t dwSize = sizeof(AudioSourceDevIdBinding);
    int32_t nChannel;
    char szDevice[32];
    VideoStream emVideoStream;
    uint32_t nVideoChannel;
};
void Fields(Io& io, AudioSourceDevIdBinding& binding);

struct AudioSourceEncrypt
{
    EncryptLevel emLevel;
    EncryptAlgorithm emAlgorithm;
    KeyExchange emExchange;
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
    storage::VideoInputServiceType emServiceType;
};
void Fields(Io& io, AudioSourceVideoInput& input);

inline constexpr const char* kAudioSourceDefinitions[] = {"", "Standard", "High"};
using AudioSourceDefinition = Named<kAudioSourceDefinitions>;

inline constexpr const char* kAudioSourceProtocols[] = {"", "Kelto", "Kelto2", "Kelto3", "Private", "General"};
using AudioSourceProtocol = Named<kAudioSourceProtocols>;

struct AudioSourceRemoteDevice
{
    BOOL bEnable;
    AudioSourceDefinition emDefinition;
    AudioSourceProtocol emProtocolType;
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
    uint32_t dwSize = sizeof(AudioSourceDeviceBinding);
    int32_t nChannel;
    BOOL bEnable;
    VideoStream emVideoStream;
    uint32_t nVideoChannel;
    uint32_t nInterval;
    AudioSourceRemoteDevice stuDeviceInfo;
};
void Fields(Io& io, AudioSourceDeviceBinding& binding);

struct AudioSourceClearBinding
{
    uint32_t dwSize = sizeof(AudioSourceClearBinding);
    int32_t nChannel;
};
void Fields(Io& io, AudioSourceClearBinding& binding);

struct AudioChannelCount
{
    uint32_t dwSize = sizeof(AudioChannelCount);
    uint32_t nChannels;
};
void Fields(Io& io, AudioChannelCount& r);

using CReqGetAudioInputChannel = Request<"devAudioInput.factory.getCollect", None, AudioChannelCount, Answer::Params>;
using CReqGetAudioOutputChannel = Request<"devAudioOutput.factory.getCollect", None, AudioChannelCount, Answer::Params>;
using CReqSetChannelAudioVolume = Request<"devAudioOutput.setVolume", AudioOutputVolume>;
using CReqSetChannelAudioEnable = Request<"devAudioOutput.setAudioOutput", AudioOutputEnable>;
using CReqBindAudioSourceDevIDInfo = Request<"devAudioOutput.bindSource", AudioSourceDevIdBinding>;
using CReqBindAudioSourceDeviceInfo = Request<"devAudioOutput.bindSource", AudioSourceDeviceBinding>;
using CReqClearBindAudioSourceDevInfo = Request<"devAudioOutput.bindSource", AudioSourceClearBinding>;

struct AudioOutputCapsParam
{
    uint32_t dwSize = sizeof(AudioOutputCapsParam);
    int32_t nChannel;
};
void Fields(Io& io, AudioOutputCapsParam& r);

struct AudioOutputCaps
{
    uint32_t dwSize = sizeof(AudioOutputCaps);
    uint32_t nLineOut;
    uint32_t nSpeaker;
};
bool Fields(Io& io, AudioOutputCaps& r);  // false: the answer has none

namespace devAudioOutput {
using CReqGetCaps = Request<"devAudioOutput.getCaps", AudioOutputCapsParam, AudioOutputCaps>;
}

}  // namespace kt::devices
