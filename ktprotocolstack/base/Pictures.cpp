#include "ktprotocolstack/base/Pictures.h"

namespace kt {
namespace {

template <class Image>
void FrameFields(Io& io, Image& image)
{
    io("Offset", image.dwOffset)("Length", image.dwLength);
    if constexpr (requires { image.dwWidth; })
        io("Width", image.dwWidth)("Height", image.dwHeight);
    else
        io("Width", image.wWidth)("Height", image.wHeight);
}

}  // namespace

void Fields(Io& io, PersonImageInfo& image)
{
    FrameFields(io, image);
    if (!io.reads) io("IsDetected", image.bIsDetected);  // sent as a number, told as a boolean
    if (const Value& detected = io.In()["IsDetected"]; detected.isBool()) image.bIsDetected = detected.asBool();
    if (io.reads) io("FilePath", image.szFilePath)("IndexInData", Default{image.dwIndexInData, -1});
}

void Fields(Io& io, PersonImageInfoEx& image)
{
    FrameFields(io, image);
    io("PictureID", image.szPictureID).IfBool("IsDetected", Flag{image.bIsDetected});
    io.Optional("PicOperate", PlusOne{image.nPicOperate});
    if (io.reads)
        io("FilePath", image.szFilePath)("FeatureState", image.nFeatureState)("FeatureErrCode", image.nFeatureErrCode);
}

void Fields(Io& io, SceneImageInfo& image)
{
    FrameFields(io, image);
    io("FilePath", image.szFilePath)("IsDetected", Flag{image.bIsDetected});
}

void Fields(Io& io, FaceImageInfo& image)
{
    io("Offset", image.nOffset)("Length", image.nLength)("Width", image.nWidth)("Height", image.nHeight);
    io("FilePath", image.szFilePath)("IsDetected", Flag{image.bIsDetected});
}

void Fields(Io& io, ObjectImageInfo& image)
{
    io("Length", image.dwLength)("Width", image.dwWidth)("Height", image.dwHeight)("FilePath", image.szFilePath);
}

void Fields(Io& io, HumanImageInfo& image)
{
    io("Length", image.dwLength)("Width", image.dwWidth)("Height", image.dwHeight)("FilePath", image.szFilePath);
}

void Fields(Io& io, ImageInfo& image)
{
    FrameFields(io, image);
    io("FilePath", image.szFilePath)("IndexInData", Default{image.dwIndexInData, -1});
}

void Fields(Io& io, ImageInfoWithId& image)
{
    Fields(io, image.stuImage);
    io("ImageID", image.szImageID);
}

void Fields(Io& io, ImageBlock& image)
{
    FrameFields(io, image);
    io("IndexInData", Default{image.dwIndexInData, -1});
}

}  // namespace kt
