// Files that a device plays on its loudspeakers.
#pragma once

#include "ktprotocolstack/base/Request.h"

namespace kt::face::RemoteSpeak {

struct RemoteSpeakCapsParam
{
    uint32_t dwSize;
    int32_t nChannelNum;
    int32_t anChannels[128];
};
void Fields(Io& io, RemoteSpeakCapsParam& param);

struct RemoteSpeakFormat
{
    int32_t emFormat;  // kFormats in RemoteSpeak.cpp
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
    uint32_t dwSize;
    int32_t nRetCapsNum;
    RemoteSpeakCaps* pstuCaps;  // the caller's
    void* pReserved;
    int32_t nMaxCapsNum;
};
bool Fields(Io& io, RemoteSpeakCapsResult& result);

struct RemoteSpeakPlayParam
{
    uint32_t dwSize;
    uint32_t nChannel;
    char szPath[256];
};
static_assert(sizeof(RemoteSpeakPlayParam) == 264);
void Fields(Io& io, RemoteSpeakPlayParam& param);

struct RemoteSpeakPlayResult
{
    uint32_t dwSize;
    int32_t emStatus;  // 1: playing, 2: busy, 3: error, 4: no valid file server
};
static_assert(sizeof(RemoteSpeakPlayResult) == 8);
void Fields(Io& io, RemoteSpeakPlayResult& result);

using GetCaps = Request<"RemoteSpeak.getCaps", RemoteSpeakCapsParam, RemoteSpeakCapsResult, Answer::Always>;
using CStartPlay = Request<"RemoteSpeak.startPlay", RemoteSpeakPlayParam, RemoteSpeakPlayResult>;

}  // namespace kt::face::RemoteSpeak
