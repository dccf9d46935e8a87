#include "ktprotocolstack/smartevents/Notice.h"

namespace kt::smartevents {

void Fields(Io& io, NET_IMAGE_INFO_EX3& image)
{
    io("Type", image.emType)("Offset", image.dwOffset)("Length", image.dwLength);
    io("Path", image.szPath)("EncryptKey", image.szEncryptKey)("EncryptLKey", image.szEncryptLKey);
    io("EncryptFlag", image.nEncryptFlag);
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
