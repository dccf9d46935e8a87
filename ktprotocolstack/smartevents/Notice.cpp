#include "ktprotocolstack/smartevents/Notice.h"

namespace kt::smartevents {
namespace {

constexpr const char* kImageTypes[] = {"",
                                       "SceneImage",
                                       "GlobalScene",
                                       "ThumImage",
                                       "FaceSceneImage",
                                       "FaceImage",
                                       "HumanImage",
                                       "AlongWithFaceHumanImage",
                                       "AlongWithFaceHumanSceneImage",
                                       "ParkingImage",
                                       "BinarizedPlate",
                                       "DepositImageInfo",
                                       "ImageInfo"};
constexpr const char* kAlgorithms[] = {"", "AES256-OFB", "SM1-OFB", "SM4-OFB"};

}  // namespace

void Fields(Io& io, NET_IMAGE_INFO_EX3& image)
{
    io("Type", Names{image.emType, kImageTypes})("Offset", image.dwOffset)("Length", image.dwLength);
    io("Path", image.szPath)("EncryptKey", image.szEncryptKey)("EncryptLKey", image.szEncryptLKey);
    io("EncryptFlag", image.nEncryptFlag);
}

void Fields(Io& io, RelatedVideo& video)
{
    io("VideoPath", video.szVideoPath);
}

void Fields(Io& io, PictureEncryptInfo& encryption)
{
    io("Algorithm", Names{encryption.emAlgorithm, kAlgorithms})("Key", encryption.szKey)("IV", encryption.szIV);
}

}  // namespace kt::smartevents
