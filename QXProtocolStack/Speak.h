// The device's loudspeaker, and the audio files that it plays.
#pragma once

#include <string>

#include "QXProtocolStack/Request.h"
#include "api/QorlixTalk.h"

void Fields(Qorlix::Json::Io& io, QX_SpeakFileInfo& file);
void Fields(Qorlix::Json::Io& io, QX_SpeakFileList& files);
void InitRecord(QX_SpeakFileList& files);

namespace QX_QORLIX {

using CReqSpeakInstance = Instance<"speak.factory.instance", NullParams>;
using CReqSpeakDestroy = Request<"speak.destroy", None, None, QX_ERROR_ANSWER>;

struct AudioFormatProperty
{
    uint32_t dwSize;
    int32_t nBitRate;
    int32_t nSampleBit;
    int32_t nSampleRate;
};
static_assert(sizeof(AudioFormatProperty) == 16);

struct AudioFormatCaps
{
    uint32_t dwSize;
    int32_t emFormat;  // QX_AUDIO_...
    int32_t nPropertyNum;
    AudioFormatProperty stuProperties[32];
};
static_assert(sizeof(AudioFormatCaps) == 524);

struct SpeakCapsInfo
{
    uint32_t dwSize;  // 0 when the device reports nothing
    int32_t nFormatNum;
    AudioFormatCaps stuFormats[16];
};
static_assert(sizeof(SpeakCapsInfo) == 8392);
void Fields(Io& io, SpeakCapsInfo& caps);
using CReqSpeakGetCaps = Request<"speak.getCaps", None, Member<"caps", SpeakCapsInfo>>;

struct PlayStatus
{
    char szStatus[64];
};
void Fields(Io& io, PlayStatus& status);

// `in` is the file's path on the device. A refusal has the status too.
class CReqControlPlayAudio : public Request<"speak.startPlay", Member<"path", std::string>, PlayStatus>
{
protected:
    int ParseResult(Value& root) override;
};

using CReqControlStopAudio = Request<"speak.stopPlay">;
using CReqSpeakUpdateFiles = Request<"speak.updateFiles", QX_SpeakFileList>;

void CopyAudioFormatProperty(const AudioFormatProperty* from, AudioFormatProperty* to);
void CopyAudioFormatCaps(const AudioFormatCaps* from, AudioFormatCaps* to);
void CopySpeakCapsInfo(const SpeakCapsInfo* from, SpeakCapsInfo* to);
void CopySpeakFileInfo(const QX_SpeakFileInfo* from, QX_SpeakFileInfo* to);
void CopySpeakFileList(const QX_SpeakFileList* from, QX_SpeakFileList* to);

}  // namespace QX_QORLIX
