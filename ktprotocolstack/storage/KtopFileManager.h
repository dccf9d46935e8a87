// Files for the applications that are installed on a device.
#pragma once

#include <string>

#include "ktprotocolstack/base/Request.h"

namespace kt::storage {

struct Upload2AppStartParam
{
    uint32_t dwSize = sizeof(Upload2AppStartParam);
    char szAppName[128];
    int64_t llFileSize;
    char szMd5Sum[32];  // full
};
void Fields(Io& io, Upload2AppStartParam& param);

struct Upload2AppDataParam
{
    uint32_t dwSize = sizeof(Upload2AppDataParam);
    char szToken[64];
    int64_t llOffset;
    int64_t llLength;
    uint8_t abyReserved[8];
};
void Fields(Io& io, Upload2AppDataParam& param);

struct UploadStateResult
{
    uint32_t dwSize = sizeof(UploadStateResult);
    char szType[64];
    char szUuid[64];
    char szState[64];
    int32_t nProgress;
};
void Fields(Io& io, UploadStateResult& result);

using UploadToken = Member<"token", std::string>;

using CReqKtopFileManagerStartUpload2App =
    Request<"KtopFileManager.startUpload2App", Upload2AppStartParam, UploadToken>;
using CReqKtopFileManagerStopUpload2App = Request<"KtopFileManager.stopUpload2App", UploadToken>;
using CReqKtopFileManagerDoUpload2App = Request<"KtopFileManager.doUpload2App", Upload2AppDataParam>;
using CReqKtopFileManagerGetUploadState =
    Request<"KtopFileManager.getUploadState", UploadToken, Member<"state", UploadStateResult>>;

}  // namespace kt::storage
