#include "ktprotocolstack/face/Speak.h"

namespace kt::face {
namespace {

constexpr const char* kOutputs[] = {"MicOut", "Speaker"};
constexpr const char* kItemTypes[] = {"", "Phrase", "File", "PlateNumber", "Money", "Date", "Time", "Empty"};
constexpr const char* kNices[] = {"", "Front", "Back", "Emergency"};
constexpr const char* kFileActions[] = {"Update", "Add", "Del"};
constexpr NamedNumber kCompressions[] = {
    {"", 0},         {"PCM", 1}, {"G.711A", 2}, {"AMR", 3},    {"G.711Mu", 4}, {"G.726", 5},         {"G.723.53", 6},
    {"G.723.63", 7}, {"AAC", 8}, {"OGG", 9},    {"G.729", 10}, {"MPEG2", 11},  {"MPEG2-Layer2", 12}, {"G.722.1", 13},
    {"ADPCM", 21},   {"MP3", 22}};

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
    io("Type", Names{item.emType, kItemTypes})("Detail", item.szDetail)("Times", item.nTimes);
    io("Nice", Names{item.emNice, kNices});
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
    if (io.reads && io.In()["Status"].isNull() && !io.Probing())
        Read(Value("OK"), status.szStatus);
    else
        io("Status", status.szStatus);
}

void Fields(Io& io, SpeakFileItem& item)
{
    io("Path", item.szPath)("Action", Names{item.emAction, kFileActions})("SaveFlag", FlagOne{item.nSaveFlag});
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
    io.At("formats")("Frequency", info.nFrequency)("Depth", info.nDepth)("Compression",
                                                                         Names{info.emCompression, kCompressions});
}

}  // namespace kt::face
