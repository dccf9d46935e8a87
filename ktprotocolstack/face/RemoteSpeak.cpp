#include "ktprotocolstack/face/RemoteSpeak.h"

namespace kt::face::RemoteSpeak {

void Fields(Io& io, RemoteSpeakCapsParam& param)
{
    io("Channels", List{param.nChannelNum, param.anChannels});
}

void Fields(Io& io, RemoteSpeakFormat& format)
{
    io("Format", format.emFormat);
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
    io("Status", result.emStatus);
}

}  // namespace kt::face::RemoteSpeak
