// What a notification of events says once for all its events: the group of pictures they belong to, where the pictures
// lie in the binary part behind the text, and where the device keeps its files.
#pragma once

#include "ktprotocolstack/base/Names.h"
#include "ktprotocolstack/base/Pictures.h"
#include "ktprotocolstack/base/Time.h"

namespace kt::smartevents {

inline constexpr const char* kEventGroupTags[] = {"", "ATMBeforePaste", "ATMAfterPaste"};
using EventGroupTag = Named<kEventGroupTags, 0, NoCase>;

inline constexpr const char* kTransferModes[] = {"Realtime", "Offline", "OfflineOver", "OfflineBreak"};
using TransferMode = Named<kTransferModes, -1, NoCase | ElseKeep>;

inline constexpr const char* kPictureFlags[] = {"*", "Timing", "Manual", "Marked", "Event", "Mosaic", "Cutout", "Task"};

struct EventGroupInfo
{
    uint8_t byCountInGroup;
    uint8_t byIndexInGroup;
    EventGroupTag::Byte byPasteState;
    uint8_t byPictureType;
    QX_DateTimeEx stuTime;
    uint32_t dwGroupID;
};

inline constexpr const char* kEventImageTypes[] = {"",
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
using EventImageType = Named<kEventImageTypes>;

struct EventImageInfo
{
    EventImageType emType;
    uint32_t dwOffset;
    uint32_t dwLength;
    int32_t nEncryptFlag;  // always 0, except in the next record
    char szPath[256];
};
void Fields(Io& io, EventImageInfo& image);
void ParseEventImageList(const Value& list, EventImageInfo* items, int capacity, int* count);

struct NET_IMAGE_INFO_EX3 : EventImageInfo  // with the keys that the device keeps the picture under
{
    char szEncryptKey[128];
    char szEncryptLKey[256];
    uint8_t byReserved[768];
};
static_assert(sizeof(NET_IMAGE_INFO_EX3) == 1424);
void Fields(Io& io, NET_IMAGE_INFO_EX3& image);

using PictureInfo = ImageInfo;  // the picture of one member of an event
inline constexpr auto ParseEventPictureInfo = &ParseRecord<PictureInfo>;

struct RelatedVideo
{
    char szVideoPath[256];
    uint8_t byReserved[128];
};
void Fields(Io& io, RelatedVideo& video);

struct RealPictureNotifyInfo
{
    char szFilePath[260];
    int32_t nRepeat;
    char szRecordFile[128];
    char szFTPPath[256];
    char szVideoPath[256];
    char szCameraID[64];
    NET_IMAGE_INFO_EX3 stuImages[32];
    int32_t nImageNum;
    int32_t nRelatedVideoNum;
    RelatedVideo stuRelatedVideos[16];
};

struct PictureEncryptInfo
{
    PictureCipher emAlgorithm;
    char szKey[128];  // Base64, like the next
    char szIV[128];
    uint8_t byReserved[512];
};
void Fields(Io& io, PictureEncryptInfo& encryption);

struct Resolution
{
    uint16_t wWidth;
    uint16_t wHeight;
};

}  // namespace kt::smartevents
