#include "QXProtocolStack/Speak.h"

#include "QXProtocolStack/Texts.h"
#include "Utils/ParamConvert.h"

using namespace Qorlix::Json;

static constexpr const char* kFileActions[] = {"Update", "Add", "Del"};

void Fields(Io& io, QX_SpeakFileInfo& file)
{
    io("Path", file.szPath);
    io("Action", Names{file.emAction, kFileActions});
    io("SaveFlag", FlagOne{file.bSave});
}

void Fields(Io& io, QX_SpeakFileList& files)
{
    io("info", List{files.nFileNum, files.stuFiles});
}

void InitRecord(QX_SpeakFileList& files)
{
    files.dwSize = sizeof(files);
    for (QX_SpeakFileInfo& file : files.stuFiles) file.dwSize = sizeof(file);
}

namespace QX_QORLIX {

void Fields(Io& io, AudioFormatProperty& property)
{
    io("BitRate", property.nBitRate);
    io("SampleBit", property.nSampleBit);
    io("SampleRate", property.nSampleRate);
}

void Fields(Io& io, AudioFormatCaps& format)
{
    io("Format", Names{format.emFormat, kAudioCompressions});
    io("Property", List{format.nPropertyNum, format.stuProperties});
}

void Fields(Io& io, SpeakCapsInfo& caps)
{
    io("SupportedAudioFormat", List{caps.nFormatNum, caps.stuFormats});
}

void Fields(Io& io, PlayStatus& status)
{
    io.IfPresent("Status", status.szStatus);
}

int CReqControlPlayAudio::ParseResult(Value& root)
{
    const Value& answer = root;
    ReadOut(answer["params"]);
    return answer["result"].asBool() ? 0 : -1;
}

void CopyAudioFormatProperty(const AudioFormatProperty* from, AudioFormatProperty* to)
{
    using T = AudioFormatProperty;
    CopyFields(from, to, &T::nBitRate, &T::nSampleBit, &T::nSampleRate);
}

void CopyAudioFormatCaps(const AudioFormatCaps* from, AudioFormatCaps* to)
{
    using T = AudioFormatCaps;
    CopyFields(from, to, &T::emFormat, &T::nPropertyNum, Entries(&T::stuProperties, CopyAudioFormatProperty));
}

void CopySpeakCapsInfo(const SpeakCapsInfo* from, SpeakCapsInfo* to)
{
    using T = SpeakCapsInfo;
    CopyFields(from, to, &T::nFormatNum, Entries(&T::stuFormats, CopyAudioFormatCaps));
}

void CopySpeakFileInfo(const QX_SpeakFileInfo* from, QX_SpeakFileInfo* to)
{
    using T = QX_SpeakFileInfo;
    CopyFields(from, to, &T::szPath, &T::emAction, &T::bSave);
}

void CopySpeakFileList(const QX_SpeakFileList* from, QX_SpeakFileList* to)
{
    using T = QX_SpeakFileList;
    CopyFields(from, to, &T::nFileNum, Entries(&T::stuFiles, CopySpeakFileInfo));
}

}  // namespace QX_QORLIX
