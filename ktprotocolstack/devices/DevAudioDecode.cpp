#include "ktprotocolstack/devices/DevAudioDecode.h"

namespace kt::devices {

void Fields(Io& io, AudioDecodeCapsParam& r)
{
    io("channel", r.nChannel)("sourceType", r.nSourceType);
}

void Fields(Io& io, AudioDecodeFormat& r)
{
    io("Compression", r.emCompression)("Frequency", r.nFrequency)("Depth", r.nDepth);
    io("PacketPeriod", r.nPacketPeriod);
}

bool Fields(Io& io, AudioDecodeCaps& r)
{
    if (io.reads && !io.In()["formats"].isArray()) return false;
    io("formats", List{r.nFormatNum, r.stuFormats});
    return true;
}

void Fields(Io& io, AudioMatrixOutputItem& r)
{
    io("Matrix", r.nMatrix)("Output", List{r.nOutputNum, r.nOutputs, ArrayWhenEmpty | NegativeIsNone});
}

void Fields(Io& io, AudioMatrixOutputConfig& r)
{
    io("enable", r.bEnable)("list", List{r.nItemNum, r.stuItems, ArrayWhenEmpty | NegativeIsNone});
}

}  // namespace kt::devices
