#include "ktprotocolstack/face/Speak.h"

namespace kt::face {
namespace {

constexpr const char* kOutputs[] = {"MicOut", "Speaker"};

}  // namespace

bool Fields(Io& io, SpeakSelectPlayParam& param)
{
    io("path", param.pszPath)("type", NameBits{param.dwType, kOutputs});
    return param.pszPath != nullptr;
}

void Fields(Io& io, SpeakStartPlayParam& param)
{
    io("path", param.szPath);
}

void Fields(Io& io, SpeakPlayItem& item)
{
    io("Type", item.emType)("Detail", item.szDetail)("Times", item.nTimes);
    io("Nice", item.emNice);
}

void Fields(Io& io, SpeakStartPlayExParam& param)
{
    io("info", List{param.nCount, param.stuItems});
    if (io.reads)
        param.nListRepeatTimes = io.In()["info"][0]["ListRepeatTimes"].asUInt();
    else if (param.nCount != 0 && param.nListRepeatTimes != 0)
        io.Out()["info"][0]["ListRepeatTimes"] = param.nListRepeatTimes;
}

void Fields(Io& io, SpeakPlayStatus& status)
{
    if (!io.Has("Status"))
        Read(Value("OK"), status.szStatus);
    else
        io("Status", status.szStatus);
}

void Fields(Io& io, SpeakFileItem& item)
{
    io("Path", item.szPath)("Action", item.emAction)("SaveFlag", FlagOne{item.nSaveFlag});
}

void Fields(Io& io, SpeakUpdateFilesParam& param)
{
    io("info", List{param.nCount, param.stuFiles});
}

void Fields(Io& io, SpeakStartChannelParam& param)
{
    io("channels", List{param.nChannelCount, param.nChannels, NegativeIsNone});
}

void Fields(Io& io, SpeakStartChannelInfo& info)
{
    io("token", info.nToken);
    io.At("formats")("Frequency", info.nFrequency)("Depth", info.nDepth)("Compression", info.emCompression);
}

}  // namespace kt::face
