// What a notification of events says once for all its events: the group of pictures they belong to, where the pictures
// lie in the binary part behind the text, and where the device keeps its files.
#pragma once

#include "ktprotocolstack/base/Pictures.h"
#include "ktprotocolstack/base/Time.h"

namespace kt::smartevents {

struct EventGroupInfo
{
    uint8_t byCountInGroup;
    uint8_t byIndexInGroup;
    uint8_t byPasteState;  // 1: before something was stuck to a cash machine, 2: after it
    uint8_t byPictureType;
    QX_DateTimeEx stuTime;
    uint32_t dwGroupID;
};

struct NET_IMAGE_INFO_EX3
{
    int32_t emType;  // kImageTypes
    uint32_t dwOffset;
    uint32_t dwLength;
    int32_t nEncryptFlag;
    char szPath[256];
    char szEncryptKey[128];
    char szEncryptLKey[256];
    uint8_t byReserved[768];
};
static_assert(sizeof(NET_IMAGE_INFO_EX3) == 1424);
void Fields(Io& io, NET_IMAGE_INFO_EX3& image);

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
    int32_t emAlgorithm;  // 1: AES256-OFB, 2: SM1-OFB, 3: SM4-OFB
    char szKey[128];      // Base64, like the next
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
