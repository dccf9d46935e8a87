#include "ktprotocolstack/wall/VideoOutput.h"

namespace kt::wall {
namespace {

constexpr const char* kStorageTypes[] = {"", "Local", "FTP", "HTTP"};
constexpr const char* kStreamTypes[] = {"", "H264", "H264Private", "H265", "H265Private", "MPEG4", "MPEG4Private"};
constexpr const char* kCompressions[] = {"",      "PCM",   "ADPCM", "G.711A", "G.711Mu",
                                         "G.726", "G.729", "MPEG2", "AMR",    "AAC"};
constexpr const char* kPictureTypes[] = {"", "PNG", "JPG", "BMP"};

template <class Caps>
void ListSizes(Io& io, Caps& r)
{
    io("MinWidth", r.nMinWidth)("MaxWidth", r.nMaxWidth)("MinHeight", r.nMinHeight)("MaxHeight", r.nMaxHeight);
}

}  // namespace

void Fields(Io& io, AdvertisementVideoCaps& r)
{
    io("Support", r.bSupport)("StreamType", ListOf<Names>(r.nStreamTypeNum, r.emStreamTypes, kStreamTypes));
    ListSizes(io, r);
}

void Fields(Io& io, AdvertisementAudioFormat& r)
{
    io("Compression", Names{r.emCompression, kCompressions})("Frequency", r.nFrequency);
    io("Depth", Range{r.nDepth, 8, 24, 0})("PacketPeriod", r.nPacketPeriod);
}

void Fields(Io& io, AdvertisementAudioCaps& r)
{
    io("Support", r.bSupport)("Formats", List{r.nFormatNum, r.stuFormats});
}

void Fields(Io& io, AdvertisementPictureCaps& r)
{
    io("Support", r.bSupport)("Types", ListOf<Names>(r.nTypeNum, r.emTypes, kPictureTypes));
    ListSizes(io, r);
    io("OnePicMaxSize", r.nOnePicMaxSize)("MaxPicNums", r.nMaxPicNums);
}

void Fields(Io& io, AdvertisementCapsInfo& r)
{
    io("Support", r.bSupport);
    io("FileStorageType", ListOf<Names>(r.nFileStorageTypeNum, r.emFileStorageTypes, kStorageTypes));
    io.At("LocalStorage")("Path", r.szLocalPath);
    io("Video", r.stuVideo)("Audio", r.stuAudio)("Picture", r.stuPicture);
    io("OneAVFileMaxSize", r.nOneAVFileMaxSize)("MaxAVFileNums", r.nMaxAVFileNums);
}

}  // namespace kt::wall
