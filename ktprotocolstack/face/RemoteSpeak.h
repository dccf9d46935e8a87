// Files that a device plays on its loudspeakers.
#pragma once

#include "ktprotocolstack/base/Request.h"

namespace kt::face::RemoteSpeak {

struct RemoteSpeakCapsParam
{
    uint32_t dwSize = sizeof(RemoteSpeakCapsParam);
    int32_t nChannelNum;
    int32_t anChannels[128];
};
void Fields(Io& io, RemoteSpeakCapsParam& param);

inline constexpr const char* kRemoteSpeakAudioFormats[] = {"",      "PCM",   "ADPCM", "G.711a", "G.711Mu",
                                                           "G.726", "G.729", "MPEG2", "AMR"};
using RemoteSpeakAudioFormat = Named<kRemoteSpeakAudioFormats>;

struct RemoteSpeakFormat
{
    RemoteSpeakAudioFormat emFormat;
    uint8_t byReserved[1020];
};
void Fields(Io& io, RemoteSpeakFormat& format);

struct RemoteSpeakPlayPath
{
    char szPath[256];
    BOOL bSupportUpload;
    int32_t nMaxFileUploadNum;
    int32_t nMaxUploadFileSize;
    uint8_t byReserved[756];
};
void Fields(Io& io, RemoteSpeakPlayPath& path);

struct RemoteSpeakCaps
{
    RemoteSpeakFormat stuFormats[32];
    int32_t nFormatNum;
    int32_t nPathNum;
    RemoteSpeakPlayPath stuPaths[8];
    uint8_t byReserved[1032];
};
void Fields(Io& io, RemoteSpeakCaps& caps);

struct RemoteSpeakCapsResult
{
    static constexpr bool kCallers = true;

    uint32_t dwSize = sizeof(RemoteSpeakCapsResult);
    int32_t nRetCapsNum;
    RemoteSpeakCaps* pstuCaps;  // allocated by the caller
    void* pReserved;
    int32_t nMaxCapsNum;
};
bool Fields(Io& io, RemoteSpeakCapsResult& result);

struct RemoteSpeakPlayParam
{
    uint32_t dwSize = sizeof(RemoteSpeakPlayParam);
    uint32_t nChannel;
    char szPath[256];
};
static_assert(sizeof(RemoteSpeakPlayParam) == 264);
void Fields(Io& io, RemoteSpeakPlayParam& param);

inline constexpr const char* kRemoteSpeakPlayStatuses[] = {"", "OK", "Busy", "Error", "FtpNotValid"};
using RemoteSpeakPlayStatus = Named<kRemoteSpeakPlayStatuses>;

struct RemoteSpeakPlayResult
{
    uint32_t dwSize = sizeof(RemoteSpeakPlayResult);
    RemoteSpeakPlayStatus emStatus;
};
static_assert(sizeof(RemoteSpeakPlayResult) == 8);
void Fields(Io& io, RemoteSpeakPlayResult& result);

using GetCaps = Request<"RemoteSpeak.getCaps", RemoteSpeakCapsParam, RemoteSpeakCapsResult, Answer::Always>;
using CStartPlay = Request<"RemoteSpeak.startPlay", RemoteSpeakPlayParam, RemoteSpeakPlayResult>;

}  // namespace kt::face::RemoteSpeak
