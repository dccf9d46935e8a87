// Snapshots that a device takes, stores and uploads.
#pragma once

#include <vector>

#include "ktprotocolstack/base/Geometry.h"
#include "ktprotocolstack/base/Names.h"
#include "ktprotocolstack/base/Time.h"

namespace kt::servers {

struct SnapConfirmUploadParam
{
    uint32_t dwSize = sizeof(SnapConfirmUploadParam);
    char szFilePath[256];
    BOOL bResult;
};
void Fields(Io& io, SnapConfirmUploadParam& r);
void CopySnapConfirmUploadParam(const SnapConfirmUploadParam* from, SnapConfirmUploadParam* to);

using SnapEncryptAlgorithm = PictureCipher;

struct SnapManagerCaps
{
    uint32_t dwSize = sizeof(SnapManagerCaps);
    BOOL bSupportSnapSchedule;
    BOOL bSupportFtpPathMode;
    BOOL bSupportFtpUpNoplate;
    BOOL bSupportPicLocalURL;
    BOOL bDeviceSnapshot;
    BOOL bTransferOffline;
    uint32_t nMaxOfflines;
    BOOL bEncryptNotify;
    int32_t nAlgorithmNum;
    SnapEncryptAlgorithm emAlgorithms[8];
};
void Fields(Io& io, SnapManagerCaps& r);

struct SnapCustomInfoCaps
{
    uint32_t dwSize = sizeof(SnapCustomInfoCaps);
    BOOL bSupportXRaySubscribeRule;
};
void Fields(Io& io, SnapCustomInfoCaps& r);

struct SnapStoragePictureParam
{
    uint32_t dwSize = sizeof(SnapStoragePictureParam);
    int32_t nChannel;
    BOOL bStorageWholePic;
};
void Fields(Io& io, SnapStoragePictureParam& r);

struct SnapAckUploadInfo
{
    BOOL bResult;
    UIntPair stuPicID;
    char szClientID[64];
    char szClientIP[32];
    char szEventUUID[40];
};
void Fields(Io& io, SnapAckUploadInfo& r);

struct SnapFromRecordParam
{
    uint32_t dwSize = sizeof(SnapFromRecordParam);
    uint32_t nChannel;
    DateTime stuTime;
    int32_t nType;
    int32_t nSize;
};
void Fields(Io& io, SnapFromRecordParam& r);

struct SnapFromRecordResult
{
    uint32_t dwSize = sizeof(SnapFromRecordResult);
    DateTime stuTime;
    uint32_t nImageSize;
};
void Fields(Io& io, SnapFromRecordResult& r);

inline constexpr const char* kSnapTargetTypes[] = {"Client", "FTPServer"};
using SnapTargetType = Named<kSnapTargetTypes>;

struct SnapUploadFilter
{
    uint32_t dwSize = sizeof(SnapUploadFilter);
    SnapTargetType emTargetType;
    char szClientIP[16];
    DateTime stuStartTime;
    DateTime stuEndTime;
};
void Fields(Io& io, SnapUploadFilter& r);

struct SnapTaskInfo
{
    char szCameraID[64];
    struct
    {
        char szIP[64];
        uint32_t nPort;
        char szUserName[64];
        char szPassword[64];
        char szProtocol[32];
        char szUrl[796];
    } stuRemoteStream;
    uint32_t nWidth;
    uint32_t nHeight;
    uint32_t nFormat;
};
void Fields(Io& io, SnapTaskInfo& r);

struct SnapTaskList
{
    uint32_t dwSize = sizeof(SnapTaskList);
    std::vector<SnapTaskInfo> stuTasks;
};
void Fields(Io& io, SnapTaskList& r);

struct SnapTaskIdResult
{
    uint32_t dwSize = sizeof(SnapTaskIdResult);
    uint32_t nTaskID;
};
void Fields(Io& io, SnapTaskIdResult& r);

using CReqSnapManagerInstance = Instance<"snapManager.factory.instance">;
using CReqSnapManagerDestroy = Request<"snapManager.destroy">;
using CReqSnapManagerConfirmUpload = Request<"snapManager.confirmUpload", SnapConfirmUploadParam>;
using CReqSnapManagerGetCaps = Request<"snapManager.getCaps", None, SnapManagerCaps>;
using CReqGetCustomInfoCaps = Request<"snapManager.getCustomInfoCaps", None, SnapCustomInfoCaps>;
using CReqSnapManagerStoragePicture =
    Request<"snapManager.storagePicture", SnapStoragePictureParam, None, Answer::Result>;
using CReqSnapManagerAckUpload = Request<"snapManager.ackUpload", SnapAckUploadInfo>;
using CReqSnapManagerSnapFromRecord =
    Request<"snapManager.snapfromRec", SnapFromRecordParam, SnapFromRecordResult, Answer::Always>;

inline constexpr auto PackSnapUploadFilter = &PackRecord<SnapUploadFilter>;
inline constexpr auto PackSnapTaskList = &PackRecord<SnapTaskList>;
inline constexpr auto ParseSnapTaskId = &ParseRecord<SnapTaskIdResult>;

}  // namespace kt::servers
