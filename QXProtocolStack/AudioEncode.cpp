#include "QXProtocolStack/AudioEncode.h"

#include "QXProtocolStack/CopiedParts.h"
#include "QXProtocolStack/Texts.h"

void Fields(Qorlix::Json::Io& io, QX_AudioFormatInfo& format)
{
    io("Compression", Qorlix::Json::Names{format.emCompression, QX_QORLIX::kAudioCompressions});
    io("Frequency", format.nFrequency);
    io("Depth", format.nDepth);
    io("PacketPeriod", format.nPacketPeriod);
}

namespace QX_QORLIX {

void Fields(Io& io, AudioEncoder& encoder)
{
    io("channel", encoder.nChannel);
    io.Out()["stream"] = ConvertStreamTypeToString(encoder.nStreamType);
}

void CopyAudioFormatInfo(const QX_AudioFormatInfo* from, QX_AudioFormatInfo* to)
{
    using T = QX_AudioFormatInfo;
    CopyFields(from, to, &T::emCompression, &T::nFrequency, &T::nDepth, &T::nPacketPeriod, ElementOf<0>(&T::nReserved),
               ElementOf<1>(&T::nReserved));
}

void CopyAudioFormatList(const QX_AudioFormatList* from, QX_AudioFormatList* to)
{
    using T = QX_AudioFormatList;
    CopyFields(from, to, &T::nFormatNum, Entries(&T::stuFormats, CopyAudioFormatInfo));
}

}  // namespace QX_QORLIX
