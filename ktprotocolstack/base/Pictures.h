// Where pictures lie: in the binary part behind a packet's JSON text, or in a file of the device. The places are as the
// device says them: compare them with the length of the binary part.
#pragma once

#include "ktprotocolstack/base/Align4.h"

namespace kt {

struct PersonImageInfo
{
    uint32_t dwOffset;
    uint32_t dwLength;
    uint16_t wWidth;
    uint16_t wHeight;
    uint32_t dwReserved;
    OwnedText szFilePath;
    uint8_t bIsDetected;
    uint8_t byReserved[2];
    uint8_t byQulityScore;  // only of event objects
    int32_t nFilePathLength;
    int32_t nReserved;
    uint32_t dwIndexInData;  // 0xFFFFFFFF: not given
    Original original;
};
void Fields(Io& io, PersonImageInfo& image);

struct PersonImageInfoEx
{
    uint32_t dwOffset;
    uint32_t dwLength;
    uint32_t dwWidth;
    uint32_t dwHeight;
    int32_t bIsDetected;
    int32_t nFilePathLength;
    OwnedText szFilePath;
    char szPictureID[32];
    int32_t nFeatureState;
    int32_t nFeatureErrCode;
    int32_t nPicOperate;  // one above the device's number, 0: not given
    uint8_t byReserved[20];
    Original original;
};
void Fields(Io& io, PersonImageInfoEx& image);

struct SceneImageInfo
{
    uint32_t dwOffset;
    uint32_t dwLength;
    uint16_t wWidth;
    uint16_t wHeight;
    char szFilePath[64];
    uint8_t bIsDetected;
    uint8_t byReserved[3];
};
static_assert(sizeof(SceneImageInfo) == 80);
void Fields(Io& io, SceneImageInfo& image);

struct FaceImageInfo
{
    int32_t nOffset;
    int32_t nLength;
    int32_t nWidth;
    int32_t nHeight;
    int32_t bIsDetected;
    char szFilePath[256];
};
void Fields(Io& io, FaceImageInfo& image);

struct ObjectImageInfo
{
    uint32_t dwLength;
    uint32_t dwWidth;
    uint32_t dwHeight;
    uint32_t dwReserved;
    char szFilePath[256];
    uint8_t byReserved[256];
};
static_assert(sizeof(ObjectImageInfo) == 528);
void Fields(Io& io, ObjectImageInfo& image);

struct HumanImageInfo
{
    uint32_t dwLength;
    uint32_t dwWidth;
    uint32_t dwHeight;
    char szFilePath[260];
};
void Fields(Io& io, HumanImageInfo& image);

struct ImageInfo
{
    uint32_t dwOffset;
    uint32_t dwLength;
    uint32_t dwWidth;
    uint32_t dwHeight;
    char szFilePath[260];
    uint32_t dwIndexInData;  // 0xFFFFFFFF: not given
};
void Fields(Io& io, ImageInfo& image);

struct ImageInfoWithId
{
    ImageInfo stuImage;
    char szImageID[42];
};
void Fields(Io& io, ImageInfoWithId& image);

struct ImageBlock
{
    uint32_t dwOffset;
    uint32_t dwLength;
    uint32_t dwWidth;
    uint32_t dwHeight;
    uint32_t dwIndexInData;  // 0xFFFFFFFF: not given
};
void Fields(Io& io, ImageBlock& image);

inline constexpr auto ParsePersonImageInfo = &ParseRecord<PersonImageInfo>;
inline constexpr auto ParsePersonImageInfoEx = &ParseRecord<PersonImageInfoEx>;
inline constexpr auto ParseSceneImageInfo = &ParseRecord<SceneImageInfo>;
inline constexpr auto ParseObjectImageInfo = &ParseRecord<ObjectImageInfo>;
inline constexpr auto ParseHumanImageInfo = &ParseRecord<HumanImageInfo>;
inline constexpr auto ParseFaceImageInfo = &ParseRecord<FaceImageInfo>;
inline constexpr auto ParseImageInfo = &ParseRecord<ImageInfo>;
inline constexpr auto ParseImageInfoWithId = &ParseRecord<ImageInfoWithId>;
inline constexpr auto ParseImageBlock = &ParseRecord<ImageBlock>;

}  // namespace kt
