// The sounds that a device recognises, and how loud they are.
#pragma once

#include "ktprotocolstack/base/Names.h"

namespace kt::devices {

using SmartSoundType = Sound;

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
    SmartSoundType emSmartSoundTypes[32];
    int32_t nConflictIntelliNum;
    char szConflictIntelli[32][32];
};
void Fields(Io& io, AudioDetectCaps& r);
void CopyAudioDetectCaps(const AudioDetectCaps* from, AudioDetectCaps* to);

struct AudioDetectParam
{
    uint32_t dwSize = sizeof(AudioDetectParam);
    int32_t nChannel = -1;
};
void Fields(Io& io, AudioDetectParam& r);
void CopyAudioDetectParam(const AudioDetectParam* from, AudioDetectParam* to);

struct AttachSoundDataParam
{
    uint32_t dwSize = sizeof(AttachSoundDataParam);
    char szSource[32];
};
void Fields(Io& io, AttachSoundDataParam& r);

struct SoundDataInfo
{
    uint32_t dwSize = sizeof(SoundDataInfo);
    uint32_t nChannel;
    uint32_t nSoundVolume;
    char szSource[32];
};
void Fields(Io& io, SoundDataInfo& r);

using CReqDevAudioDetectInstance = Instance<"devAudioDetect.factory.instance", AudioDetectParam>;
using CReqDevAudioDetectDestroy = Request<"devAudioDetect.destroy">;
using CReqDevAudioDetect = Request<"devAudioDetect.getCaps", None, AudioDetectCaps, Answer::Result>;
using CAttachSoundData = Attach<"devAudioDetect.attachSoundData", "devAudioDetect.notifySoundData", SoundDataInfo,
                                AttachSoundDataParam, Proc::None, From<"Data">, TakesSid>;
using CDetachSoundData = Detach<"devAudioDetect.detachSoundData">;

}  // namespace kt::devices
