// Screens with a device of their own inside: their files, advertisements and debugging access.
#pragma once

#include <string>

#include "ktprotocolstack/base/Names.h"

namespace kt::storage {

// A value without a name, such as 0, is not sent; a name that is not known leaves the field as it was.
using AioFileStatus = Named<kUploadSteps, 0, ZeroIsEmpty | ElseNothing | ElseKeep>;

inline constexpr NamedNumber kAioFileTypes[] = {{"upSystem", 1}, {"upApp", 2}};
using AioFileType = Named<kAioFileTypes, 0, ElseNothing | ElseKeep>;

inline constexpr NamedNumber kAioAdvertActions[] = {{"start", 1}, {"stop", 2}};
using AioAdvertAction = Named<kAioAdvertActions, 0, ElseNothing | ElseKeep>;

inline constexpr NamedNumber kAioAdvertPositions[] = {{"top", 1}, {"middle", 2}, {"bottom", 3}};
using AioAdvertPosition = Named<kAioAdvertPositions, 0, ElseNothing | ElseKeep>;

struct AioFileNotifyInfo
{
    uint32_t dwReserved;  // not read
    AioFileStatus emStatus;
    AioFileType emType;
    int32_t nLength;
};
void Fields(Io& io, AioFileNotifyInfo& r);

struct AioAdbParam
{
    uint32_t dwSize = sizeof(AioAdbParam);
    BOOL bEnable;
};
void Fields(Io& io, AioAdbParam& r);

struct AioScreenInfo
{
    uint32_t dwSize = sizeof(AioScreenInfo);
    char szName[256];
};
void Fields(Io& io, AioScreenInfo& r);
void CopyAioScreenInfo(const AioScreenInfo* from, AioScreenInfo* to);

struct AioAdvertParam
{
    uint32_t dwSize = sizeof(AioAdvertParam);
    AioAdvertAction emAction;
    uint32_t dwSpeed;
    AioAdvertPosition emPosition;
};
void Fields(Io& io, AioAdvertParam& r);
void CopyAioAdvertParam(const AioAdvertParam* from, AioAdvertParam* to);

struct AioUploadParam
{
    uint32_t dwSize = sizeof(AioUploadParam);
    std::string strFile;  // not sent, but must be there
    uint32_t dwLength;
    AioFileType emType;
    void* pReserved1;  // for the caller's own use, like the next; not sent
    void* pReserved2;
    AioFileStatus emStatus;
};
bool Fields(Io& io, AioUploadParam& r);
void CopyAioUploadParam(const AioUploadParam* from, AioUploadParam* to);

using CReqNotifyAIOFile = Notification<"client.notifyAIOFile", AioFileNotifyInfo, From<"info">>;
using CReqAIOManagerAttachFileproc = Attach<"AIOManager.attachFileproc", "", None, None, Proc::Session, AnyAnswer>;
using CReqAIOManagerDetachFileproc = DetachProc<"AIOManager.detachFileproc", Proc::Session>;
using CReqAIOManagerControlAndroidAdb = Request<"AIOManager.androidAdb", AioAdbParam>;
using CReqAIOManagerScreen = Request<"AIOManager.screen", None, AioScreenInfo>;
using CReqAIOManagersetAdvert = Request<"AIOManager.setAdvert", AioAdvertParam>;
using CReqAIOManagerUpload = Request<"AIOManager.uploadFile", AioUploadParam>;

}  // namespace kt::storage
