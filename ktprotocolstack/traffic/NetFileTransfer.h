// Files that a device fetches and sends by itself: face and plate libraries, pictures, uploads.
#pragma once

#include "ktprotocolstack/base/Request.h"

namespace kt::traffic {

// ---- progress; error codes are those of the device, -1: none or another ----

struct FaceLibDownloadProgressInfo
{
    char faceLibVersion[32];
    uint32_t totalDownloadCount;
    uint32_t successDownloadCount;
    int32_t errorCode;
    char groupID[64];
    int32_t faceUuidCount;
    char faceUuids[10][64];
    uint8_t byReserved[316];
};
void Fields(Io& io, FaceLibDownloadProgressInfo& r);

struct FaceLibModelProgressInfo
{
    char faceLibVersion[32];
    uint32_t totalModelCount;
    uint32_t successModelCount;
    char groupID[64];
    int32_t errorCode;
    int32_t faceUuidCount;
    char faceUuids[10][64];
    uint8_t byReserved[1024];
};
void Fields(Io& io, FaceLibModelProgressInfo& r);

struct PlateNumberLibDownloadProgressInfo
{
    char plateNumberLibVersion[32];
    uint32_t totalDownloadCount;
    uint32_t successDownloadCount;
    int32_t errorCode;
    uint8_t byReserved[1020];
};
void Fields(Io& io, PlateNumberLibDownloadProgressInfo& r);

struct FileUploadResultItem
{
    char fileUrl[256];
    int32_t code;
    uint8_t byReserved[1020];
};
void Fields(Io& io, FileUploadResultItem& r);

struct FileUploadResultInfo
{
    int32_t count;
    FileUploadResultItem results[4];
    uint8_t byReserved[1024];
};
void Fields(Io& io, FileUploadResultInfo& r);

struct FtpPicDownloadStateItem
{
    int32_t errorCode;
    uint32_t taskId;
    char fileUrl[256];
    uint8_t byReserved[256];
};
void Fields(Io& io, FtpPicDownloadStateItem& r);

struct FtpPicDownloadStateInfo
{
    Owned<FtpPicDownloadStateItem> items;  // until the next notification that has a list
    int32_t count;
    uint8_t byReserved[1020];
};
void Fields(Io& io, FtpPicDownloadStateInfo& r);

template <Literal method, Literal notification, class Notice, auto... ways>
using TransferAttach = Attach<method, notification, Notice, None, Proc::None, TakesSid, ways...>;

using CReqAttachFaceDataBaseDownLoadResult =
    TransferAttach<"NetFileTransfer.attachFaceLibDownloadResult", "client.notifyDownloadFaceLibProgress",
                   FaceLibDownloadProgressInfo>;
using CReqAttachFaceDataBaseModelResult = TransferAttach<"NetFileTransfer.attachFaceLibModelResult",
                                                         "client.notifyFaceLibModelProgress", FaceLibModelProgressInfo>;
using CReqAttachPlateNumberDbDownloadResult =
    TransferAttach<"NetFileTransfer.attachPlateNumberLibDownloadResult", "client.notifyDownloadPlateNumberLibProgress",
                   PlateNumberLibDownloadProgressInfo>;
using CReqAttachFileUploadResult =
    TransferAttach<"NetFileTransfer.attachFileUploadResult", "client.notifyFileUploadResult", FileUploadResultInfo>;
using CReqAttachPicFileDownloadResult = TransferAttach<"NetFileTransfer.attachPicFileDownloadResult",
                                                       "client.notifyFtpPicDownloadState", FtpPicDownloadStateInfo>;
using CDetachReqFaceDataBaseDownLoadResult = Detach<"NetFileTransfer.detachFaceLibDownloadResult">;
using CDetachReqFaceDataBaseModelResult = Detach<"NetFileTransfer.detachFaceLibModelResult">;
using CDetachReqPlateNumberDbDownloadResult = Detach<"NetFileTransfer.detachPlateNumberLibDownloadResult">;
using CDetachReqFileUploadResult = Detach<"NetFileTransfer.detachFileUploadResult">;
using CDetachReqPicFileDownloadResult = Detach<"NetFileTransfer.detachPicFileDownloadResult">;

// ---- records for requests that have no class here ----

struct TransferUrls
{
    uint32_t count;
    char urls[4][256];
};

struct FaceLibDownloadTask
{
    TransferUrls urls;
    char id[32];
    char faceUuid[2080];
};
void Fields(Io& io, FaceLibDownloadTask& r);

struct FaceLibDownloadTaskParam
{
    uint32_t dwSize = sizeof(FaceLibDownloadTaskParam);
    uint32_t reserved1;
    char faceLibVersion[32];
    uint32_t reserved2;
    uint32_t taskCount;
    FaceLibDownloadTask* tasks;  // allocated by the caller, as in the next ones
    uint32_t packetTotal;
    uint32_t packetIndex;
    char groupID[64];
};
void Fields(Io& io, FaceLibDownloadTaskParam& r);

struct PlateNumberLibDownloadTask
{
    TransferUrls urls;
    uint8_t byReserved[1020];
};
void Fields(Io& io, PlateNumberLibDownloadTask& r);

struct PlateNumberLibDownloadTaskParam
{
    uint32_t dwSize = sizeof(PlateNumberLibDownloadTaskParam);
    uint32_t taskCount;
    PlateNumberLibDownloadTask* tasks;
    char plateNumberLibVersion[32];
    uint32_t packetTotal;
    uint32_t packetIndex;
};
void Fields(Io& io, PlateNumberLibDownloadTaskParam& r);

struct PicFileDownloadTask
{
    uint32_t taskId;
    TransferUrls urls;
    uint8_t byReserved[1024];
};
void Fields(Io& io, PicFileDownloadTask& r);

struct PicFileDownloadTaskParam
{
    uint32_t dwSize = sizeof(PicFileDownloadTaskParam);
    uint32_t packetTotal;
    uint32_t packetIndex;
    uint32_t delayTime;
    PicFileDownloadTask* tasks;
    uint32_t taskCount;
};
void Fields(Io& io, PicFileDownloadTaskParam& r);

inline constexpr const char* kFtpProtocols[] = {"ftps"};
using FtpProtocol = Named<kFtpProtocols, -1>;

struct FtpServerInfo
{
    char ip[32];
    char userName[32];
    char password[32];
    uint32_t port;
    FtpProtocol protocol;
    uint32_t timeout;
    char directory[1148];
};
void Fields(Io& io, FtpServerInfo& r);

struct FtpServerListParam
{
    uint32_t dwSize = sizeof(FtpServerListParam);
    uint32_t serverCount;
    FtpServerInfo servers[4];
};
void Fields(Io& io, FtpServerListParam& r);

struct FaceLibDownloadStateItem
{
    char groupID[64];
    char faceLibVersion[32];
    uint32_t totalDownloadCount;
    uint32_t successDownloadCount;
    uint8_t byReserved[1024];
};
static_assert(sizeof(FaceLibDownloadStateItem) == 1128);
void Fields(Io& io, FaceLibDownloadStateItem& r);

struct FaceLibDownloadStateInfo
{
    uint32_t dwSize = sizeof(FaceLibDownloadStateInfo);
    char faceLibVersion[32];
    uint32_t totalDownloadCount;
    uint32_t successDownloadCount;
    char groupID[64];
    int32_t libCount;
    FaceLibDownloadStateItem libs[8];
};
void Fields(Io& io, FaceLibDownloadStateInfo& r);

struct PlateNumberLibStateInfo
{
    uint32_t dwSize = sizeof(PlateNumberLibStateInfo);
    char plateNumberLibVersion[32];
};
void Fields(Io& io, PlateNumberLibStateInfo& r);

struct NetFileTransferCapsInfo
{
    uint32_t dwSize = sizeof(NetFileTransferCapsInfo);
    BOOL supportFaceLibDownload;
    BOOL supportPlateNumberLibDownload;
    BOOL supportDownloadFaceLibByGroupID;
};
void Fields(Io& io, NetFileTransferCapsInfo& r);

inline constexpr auto PackFaceLibDownloadTasks = &PackRecord<FaceLibDownloadTaskParam>;
inline constexpr auto PackPlateNumberLibDownloadTasks = &PackRecord<PlateNumberLibDownloadTaskParam>;
inline constexpr auto PackPicFileDownloadTasks = &PackRecord<PicFileDownloadTaskParam>;
inline constexpr auto PackFtpServerList = &PackRecord<FtpServerListParam>;
inline constexpr auto ParseFaceLibDownloadState = &ParseRecord<FaceLibDownloadStateInfo>;
inline constexpr auto ParsePlateNumberLibState = &ParseRecord<PlateNumberLibStateInfo>;
inline constexpr auto ParseNetFileTransferCaps = &ParseRecord<NetFileTransferCapsInfo>;

}  // namespace kt::traffic
