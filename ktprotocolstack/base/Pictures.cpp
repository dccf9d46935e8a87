#include "ktprotocolstack/base/Pictures.h"

namespace kt {
namespace {

template <class Image>
void FrameFields(Io& io, Image& image)
{
    io.IfPresent("Offset", image.dwOffset).IfPresent("Length", image.dwLength);
    if constexpr (requires { image.dwWidth; })
        io.IfPresent("Width", image.dwWidth).IfPresent("Height", image.dwHeight);
    else
        io.IfPresent("Width", image.wWidth).IfPresent("Height", image.wHeight);
}

}  // namespace

void Fields(Io& io, PersonImageInfo& image)
{
    FrameFields(io, image);
    if (!io.reads) io("IsDetected", image.bIsDetected);  // sent as a number, but received as a boolean
    if (const Value& detected = io.In()["IsDetected"]; detected.isBool()) image.bIsDetected = detected.asBool();
    if (io.reads) io.IfString("FilePath", image.szFilePath)("IndexInData", Default{image.dwIndexInData, -1});
}

void Fields(Io& io, PersonImageInfoEx& image)
{
    FrameFields(io, image);
    io.IfPresent("PictureID", image.szPictureID).IfBool("IsDetected", Flag{image.bIsDetected});
    io.Optional("PicOperate", PlusOne{image.nPicOperate});
    if (io.reads)
        io.IfString("FilePath", image.szFilePath)
            .IfPresent("FeatureState", image.nFeatureState)
            .IfPresent("FeatureErrCode", image.nFeatureErrCode);
}

void Fields(Io& io, SceneImageInfo& image)
{
    FrameFields(io, image);
    io.IfPresent("FilePath", image.szFilePath).IfBool("IsDetected", Flag{image.bIsDetected});
}

void Fields(Io& io, FaceImageInfo& image)
{
    io.IfPresent("Offset", image.nOffset)
        .IfPresent("Length", image.nLength)
        .IfPresent("Width", image.nWidth)
        .IfPresent("Height", image.nHeight);
    io.IfPresent("FilePath", image.szFilePath).IfBool("IsDetected", Flag{image.bIsDetected});
}

void Fields(Io& io, ObjectImageInfo& image)
{
    io.IfPresent("Length", image.dwLength)
        .IfPresent("Width", image.dwWidth)
        .IfPresent("Height", image.dwHeight)
        .IfPresent("FilePath", image.szFilePath);
}

void Fields(Io& io, HumanImageInfo& image)
{
    io.IfPresent("Length", image.dwLength)
        .IfPresent("Width", image.dwWidth)
        .IfPresent("Height", image.dwHeight)
        .IfPresent("FilePath", image.szFilePath);
}

void Fields(Io& io, ImageInfo& image)
{
    FrameFields(io, image);
    io.IfPresent("FilePath", image.szFilePath)("IndexInData", Default{image.dwIndexInData, -1});
}

void Fields(Io& io, ImageInfoWithId& image)
{
    Fields(io, image.stuImage);
    io.IfPresent("ImageID", image.szImageID);
}

void Fields(Io& io, ImageBlock& image)
{
    FrameFields(io, image);
    io("IndexInData", Default{image.dwIndexInData, -1});
}

}  // namespace kt
