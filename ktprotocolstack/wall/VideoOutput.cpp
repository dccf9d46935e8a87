/*
 * Maps what a display device accepts as advertisements between JSON and records. The Fields
 * function of the whole capabilities hands the video, audio and picture parts to their own, and
 * lists pass their count along with their array.
 */
#include "ktprotocolstack/wall/VideoOutput.h"

namespace kt::wall {
namespace {

// Video and picture records have no common base, so this relies on both naming these four members
// alike. They are placed directly in the caller's object, not in one of their own.
template <class Caps>
void ListSizes(Io& io, Caps& r)
{
    io("MinWidth", r.nMinWidth)("MaxWidth", r.nMaxWidth)("MinHeight", r.nMinHeight)("MaxHeight", r.nMaxHeight);
}

}  // namespace

void Fields(Io& io, AdvertisementVideoCaps& r)
{
    io("Support", r.bSupport)("StreamType", List{r.nStreamTypeNum, r.emStreamTypes});
    ListSizes(io, r);
}

void Fields(Io& io, AdvertisementAudioFormat& r)
{
    io("Compression", r.emCompression)("Frequency", r.nFrequency);
    io("Depth", Range{r.nDepth, 8, 24, 0})("PacketPeriod", r.nPacketPeriod);
}

void Fields(Io& io, AdvertisementAudioCaps& r)
{
    io("Support", r.bSupport)("Formats", List{r.nFormatNum, r.stuFormats});
}

void Fields(Io& io, AdvertisementPictureCaps& r)
{
    io("Support", r.bSupport)("Types", List{r.nTypeNum, r.emTypes});
    ListSizes(io, r);
    io("OnePicMaxSize", r.nOnePicMaxSize)("MaxPicNums", r.nMaxPicNums);
}

void Fields(Io& io, AdvertisementCapsInfo& r)
{
    io("Support", r.bSupport);
    io("FileStorageType", List{r.nFileStorageTypeNum, r.emFileStorageTypes});
    // The path lies one level deeper in JSON than in the record, which holds it flat.
    io.At("LocalStorage")("Path", r.szLocalPath);
    io("Video", r.stuVideo)("Audio", r.stuAudio)("Picture", r.stuPicture);
    io("OneAVFileMaxSize", r.nOneAVFileMaxSize)("MaxAVFileNums", r.nMaxAVFileNums);
}

void Fields(Io& io, AdvertisementSustainParam& r)
{
    io("Sustain", r.nSustain);
}

}  // namespace kt::wall
