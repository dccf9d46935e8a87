#include "ktprotocolstack/face/Speak.h"

#include "Utils/ParamConvert.h"

namespace kt::face {
bool Fields(Io& io, SpeakSelectPlayParam& param)
{
    io("path", param.pszPath)("type", NameBits{param.dwType, kSpeakOutputs});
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

bool Fields(Io& io, SpeakStartChannelParam& param)
{
    return io.Targets("channels", List{param.nChannelCount, param.nChannels, NegativeIsNone});
}

void Fields(Io& io, SpeakStartChannelInfo& info)
{
    io("token", info.nToken);
    io.At("formats")("Frequency", info.nFrequency)("Depth", info.nDepth)("Compression", info.emCompression);
}

void Fields(Io& io, SpeakPlateNotInDB& plate)
{
    io("PlateNotInDB", plate.szPlateNotInDB);
}

void CopySpeakSelectPlayParam(const SpeakSelectPlayParam* from, SpeakSelectPlayParam* to)
{
    using T = SpeakSelectPlayParam;
    CopyFields(from, to, &T::pszPath, &T::dwType);
}

void CopySpeakStartPlayParam(const SpeakStartPlayParam* from, SpeakStartPlayParam* to)
{
    CopyFields(from, to, &SpeakStartPlayParam::szPath);
}

void CopySpeakPlayItem(const SpeakPlayItem* from, SpeakPlayItem* to)
{
    using T = SpeakPlayItem;
    CopyFields(from, to, &T::emType, &T::szDetail, &T::nTimes, &T::emNice);
}

void CopySpeakStartPlayExParam(const SpeakStartPlayExParam* from, SpeakStartPlayExParam* to)
{
    using T = SpeakStartPlayExParam;
    CopyFields(from, to, &T::nCount, Entries(&T::stuItems, CopySpeakPlayItem), &T::nListRepeatTimes);
}

void CopySpeakFileItem(const SpeakFileItem* from, SpeakFileItem* to)
{
    using T = SpeakFileItem;
    CopyFields(from, to, &T::szPath, &T::emAction, &T::nSaveFlag);
}

void CopySpeakUpdateFilesParam(const SpeakUpdateFilesParam* from, SpeakUpdateFilesParam* to)
{
    using T = SpeakUpdateFilesParam;
    CopyFields(from, to, &T::nCount, Entries(&T::stuFiles, CopySpeakFileItem));
}

void CopySpeakStartChannelParam(const SpeakStartChannelParam* from, SpeakStartChannelParam* to)
{
    using T = SpeakStartChannelParam;
    CopyFields(from, to, &T::nChannelCount, &T::nChannels, &T::byReserved);
}

void CopySpeakStartChannelInfo(const SpeakStartChannelInfo* from, SpeakStartChannelInfo* to)
{
    using T = SpeakStartChannelInfo;
    CopyFields(from, to, &T::nToken, &T::nFrequency, &T::nDepth, &T::emCompression);
}

}  // namespace kt::face
