// Screens with a device of their own inside: their files, advertisements and debugging access.
#pragma once

#include <string>

#include "ktprotocolstack/base/Request.h"

namespace kt::storage {

struct AioFileNotifyInfo
{
    int32_t emStatus;  // 1: begins, 2: uploading, 3: ends
    int32_t emType;    // 1: the system, 2: an application
    int32_t nLength;
};
void Fields(Io& io, AioFileNotifyInfo& info);

struct AioAdvertParam
{
    uint32_t dwSize = sizeof(AioAdvertParam);
    int32_t emAction;  // 1: start, 2: stop; 0 is not sent, like the next
    uint32_t dwSpeed;
    int32_t emPosition;  // 1: top, middle, bottom
};
void Fields(Io& io, AioAdvertParam& param);

struct AioUploadParam
{
    std::string strFile;  // not sent, but must be there
    uint32_t dwLength;
    int32_t emStatus;  // those of AioFileNotifyInfo; 0 is not sent
    int32_t emType;
};
bool Fields(Io& io, AioUploadParam& param);

using CReqNotifyAIOFile = Notification<"client.notifyAIOFile", Member<"info", AioFileNotifyInfo>>;
using CReqAIOManagerAttachFileproc = Attach<"AIOManager.attachFileproc", "", None, None, Proc::Session, AnyAnswer>;
using CReqAIOManagerDetachFileproc = Attach<"AIOManager.detachFileproc", "", None, None, Proc::Session, AnyAnswer>;
using CReqAIOManagerControlAndroidAdb = Request<"AIOManager.androidAdb", Member<"Enable", BOOL>>;
using CReqAIOManagerScreen = Request<"AIOManager.screen", None, Member<"name", std::string>>;
using CReqAIOManagersetAdvert = Request<"AIOManager.setAdvert", AioAdvertParam>;
using CReqAIOManagerUpload = Request<"AIOManager.uploadFile", AioUploadParam>;

}  // namespace kt::storage
