// Pictures and videos that a device uploads to a cloud storage.
#pragma once

#include "ktprotocolstack/base/Time.h"

namespace kt::storage {

struct CloudUploadPictureParam
{
    uint32_t dwSize = sizeof(CloudUploadPictureParam);
    int32_t nChannel;
    int32_t nServerType;
    int32_t nType;
    char szFileName[256];
    char szAccessKeyId[64];
    char szAccessKeySecret[64];
    char szBucketName[32];
    char szFileKey[256];
    char szEndpoint[64];
    uint32_t dwFileLength;
    uint8_t byReserved[12];
};
static_assert(sizeof(CloudUploadPictureParam) == 768);
void Fields(Io& io, CloudUploadPictureParam& r);

struct CloudUploadPictureResult
{
    uint32_t dwSize = sizeof(CloudUploadPictureResult);
    char szFileName[256];
    char szUrl[2048];
    uint8_t byReserved[4];
};
static_assert(sizeof(CloudUploadPictureResult) == 2312);
void Fields(Io& io, CloudUploadPictureResult& r);

struct CloudUploadVideoParam
{
    uint32_t dwSize = sizeof(CloudUploadVideoParam);
    int32_t nChannel;
    int32_t nServerType;
    int32_t nAction;
    int32_t nStrategy;
    char szAccessKeyId[64];
    char szAccessKeySecret[64];
    char szBucketName[32];
    char szFileKey[256];
    char szEndpoint[64];
};
static_assert(sizeof(CloudUploadVideoParam) == 500);
void Fields(Io& io, CloudUploadVideoParam& r);

struct CloudUploadStateInfo
{
    char szPictureName[256];
    BOOL bPictureState;
    char szPictureUrl[2048];
    char szVideoName[256];
    uint32_t dwVideoChannel;
    DateTime stuVideoStartTime;
    DateTime stuVideoEndTime;
    BOOL bVideoState;
};
void Fields(Io& io, CloudUploadStateInfo& r);

struct CloudUploadCaps
{
    uint32_t dwSize = sizeof(CloudUploadCaps);
    BOOL bSupportAsyncUpload;
};
void Fields(Io& io, CloudUploadCaps& r);
inline constexpr auto ReadCloudUploadCaps = &ParseRecord<CloudUploadCaps>;

struct CloudUploadProcParam
{
    uint32_t dwSize = sizeof(CloudUploadProcParam);
    int32_t nProc;
};
void Fields(Io& io, CloudUploadProcParam& r);
inline constexpr auto PackCloudUploadProc = &PackRecord<CloudUploadProcParam>;

using CReqCloudUploadPicture =
    Request<"CloudUpload.UploadPicture", CloudUploadPictureParam, CloudUploadPictureResult, Answer::Details>;
using CReqCloudUploadVideo = Request<"CloudUpload.UploadVideo", CloudUploadVideoParam, None, Answer::Result>;
using CReqCloudUploadState =
    Attach<"CloudUpload.attachState", "client.notifyCloudUploadState", CloudUploadStateInfo, None>;

}  // namespace kt::storage
