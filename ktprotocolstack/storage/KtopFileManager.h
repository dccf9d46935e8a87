// Files for the applications that are installed on a device.
#pragma once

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

struct Upload2AppTokenParam
{
    uint32_t dwSize = sizeof(Upload2AppTokenParam);
    char szToken[64];
};
bool Fields(Io& io, Upload2AppTokenParam& param);  // false: it names no upload
using Upload2AppStartResult = Upload2AppTokenParam;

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

using CReqKtopFileManagerStartUpload2App =
    Request<"KtopFileManager.startUpload2App", Upload2AppStartParam, Upload2AppStartResult>;
using CReqKtopFileManagerStopUpload2App = Request<"KtopFileManager.stopUpload2App", Upload2AppTokenParam>;
using CReqKtopFileManagerDoUpload2App = Request<"KtopFileManager.doUpload2App", Upload2AppDataParam>;
using CReqKtopFileManagerGetUploadState =
    Request<"KtopFileManager.getUploadState", Upload2AppTokenParam, UploadStateResult>;

}  // namespace kt::storage
