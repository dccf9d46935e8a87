#include "ktprotocolstack/face/RemoteSpeak.h"

namespace kt::face::RemoteSpeak {
namespace {

constexpr const char* kFormats[] = {"", "PCM", "ADPCM", "G.711a", "G.711Mu", "G.726", "G.729", "MPEG2", "AMR"};
constexpr const char* kStatuses[] = {"", "OK", "Busy", "Error", "FtpNotValid"};

}  // namespace

void Fields(Io& io, RemoteSpeakCapsParam& param)
{
    io("Channels", List{param.nChannelNum, param.anChannels});
}

void Fields(Io& io, RemoteSpeakFormat& format)
{
    io("Format", Names{format.emFormat, kFormats});
}

void Fields(Io& io, RemoteSpeakPlayPath& path)
{
    io("Path", path.szPath)("SupportUpload", path.bSupportUpload)("MaxFileUploadNum", path.nMaxFileUploadNum);
    io("MaxUploadFileSize", path.nMaxUploadFileSize);
}

void Fields(Io& io, RemoteSpeakCaps& caps)
{
    io("SupportedAudioFormat", List{caps.nFormatNum, caps.stuFormats});
    io("AudioPlayPath", List{caps.nPathNum, caps.stuPaths});
}

bool Fields(Io& io, RemoteSpeakCapsResult& result)
{
    io("Caps", List{result.nRetCapsNum, result.pstuCaps, result.nMaxCapsNum, 0});
    return result.pstuCaps != nullptr;
}

void Fields(Io& io, RemoteSpeakPlayParam& param)
{
    io("Channel", param.nChannel)("Path", param.szPath);
}

void Fields(Io& io, RemoteSpeakPlayResult& result)
{
    io("Status", Names{result.emStatus, kStatuses});
}

}  // namespace kt::face::RemoteSpeak
