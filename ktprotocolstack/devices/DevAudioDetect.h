// The sounds that a device recognises, and how loud they are.
#pragma once

#include "ktprotocolstack/base/Channel.h"
#include "ktprotocolstack/base/Names.h"

namespace kt::devices {

struct AudioDetectCaps
{
    uint32_t dwSize = sizeof(AudioDetectCaps);
    BOOL bVolumeDetect;
    BOOL bAnomalyDetect;
    uint32_t nAnomalySensitiveRange[2];
    BOOL bMutationDetect;
    uint32_t nMutationThresholdRange[2];
    BOOL bInfantCryDetect;
    BOOL bIntensityDetect;
    uint32_t nIntensityDecibelGateRange[2];
    BOOL bSmartSoundSupport;
    int32_t nSmartSoundTypeNum;
    Sound emSmartSoundTypes[32];
    int32_t nConflictIntelliNum;
    char szConflictIntelli[32][32];
};
void Fields(Io& io, AudioDetectCaps& r);

struct AttachSoundDataParam
{
    uint32_t dwSize = sizeof(AttachSoundDataParam);
    char szSource[32];
};
void Fields(Io& io, AttachSoundDataParam& r);

struct SoundDataInfo
{
    uint32_t nChannel;
    uint32_t nSoundVolume;
    char szSource[32];
};
void Fields(Io& io, SoundDataInfo& r);

using CReqDevAudioDetectInstance = Instance<"devAudioDetect.factory.instance", ServiceChannel>;
using CReqDevAudioDetectDestroy = Request<"devAudioDetect.destroy">;
using CReqDevAudioDetect = Request<"devAudioDetect.getCaps", None, AudioDetectCaps>;
using CAttachSoundData = Attach<"devAudioDetect.attachSoundData", "devAudioDetect.notifySoundData", SoundDataInfo,
                                AttachSoundDataParam, Proc::None, From<"Data">>;
using CDetachSoundData = Detach<"devAudioDetect.detachSoundData">;

}  // namespace kt::devices
