#include "ktprotocolstack/smartevents/Notice.h"

#include "Utils/Log.h"

namespace kt::smartevents {

void Fields(Io& io, EventImageInfo& image)
{
    io("Type", image.emType)("Offset", image.dwOffset)("Length", image.dwLength)("Path", image.szPath);
}

void ParseEventImageList(const Value& list, EventImageInfo* items, int capacity, int* count)
{
    if (!items || capacity < 0 || !count) return LOG_ERROR("Parameters invalid");
    *count = 0;
    Read(list, List{*count, items, capacity, 0});
}

void Fields(Io& io, NET_IMAGE_INFO_EX3& image)
{
    Fields(io, static_cast<EventImageInfo&>(image));
    io("EncryptKey", image.szEncryptKey)("EncryptLKey", image.szEncryptLKey)("EncryptFlag", image.nEncryptFlag);
}

void Fields(Io& io, RelatedVideo& video)
{
    io("VideoPath", video.szVideoPath);
}

void Fields(Io& io, PictureEncryptInfo& encryption)
{
    io("Algorithm", encryption.emAlgorithm)("Key", encryption.szKey)("IV", encryption.szIV);
}

}  // namespace kt::smartevents
