// The files of devices behind a recorder's channels. The bytes of an uploaded file travel beside its requests.
#pragma once

#include <string>
#include <vector>

#include "ktprotocolstack/base/Names.h"
#include "ktprotocolstack/base/Time.h"

namespace kt::system {

using RemoteUploadStatus = Named<kUploadSteps>;

struct RemoteUploadFileParam
{
    char szFileName[128];
    char szPath[256];
    uint32_t nFileLength;
    int32_t nChannel;
    RemoteUploadStatus emStatus;
};
void Fields(Io& io, RemoteUploadFileParam& param);

struct RemotePreUploadParam
{
    uint32_t dwSize = sizeof(RemotePreUploadParam);
    int32_t nChannel;
    uint32_t nFileLength;
    char szReserved[256];
    char szFileName[128];
    char szFolder[260];
};
void Fields(Io& io, RemotePreUploadParam& param);  // only writes

struct RemotePreUploadResult
{
    uint32_t dwSize = sizeof(RemotePreUploadResult);
    BOOL bContinue2Upload;
    int32_t nReason;  // 0 to 8
};
bool Fields(Io& io, RemotePreUploadResult& result);

struct RemoteListParam
{
    uint32_t dwSize = sizeof(RemoteListParam);
    int32_t nChannel;
    char szPath[256];
};
void Fields(Io& io, RemoteListParam& param);

struct RemoteFileInfo
{
    char szPath[256];
    uint32_t nSize;
};
void Fields(Io& io, RemoteFileInfo& info);

struct RemoteRenameParam
{
    uint32_t dwSize = sizeof(RemoteRenameParam);
    int32_t nChannel;
    char szOldName[128];
    char szNewName[128];
};
void Fields(Io& io, RemoteRenameParam& param);

struct RemoteRemoveFilesParam
{
    uint32_t dwSize = sizeof(RemoteRemoveFilesParam);
    int32_t nChannel;
    std::vector<std::string> names;
};
bool Fields(Io& io, RemoteRemoveFilesParam& param);  // false: it names no file

namespace RemoteFileManager {

using UploadFile = Request<"RemoteFileManager.uploadFile", RemoteUploadFileParam, None, Answer::Result>;
using PreUploadFile = Request<"RemoteFileManager.preUploadFile", RemotePreUploadParam, RemotePreUploadResult>;
using List =
    Request<"RemoteFileManager.list", RemoteListParam, Member<"FileInfo", std::vector<RemoteFileInfo>>, Answer::Params>;
using Rename = Request<"RemoteFileManager.rename", RemoteRenameParam, None, Answer::Result>;
using RemoveFiles = Request<"RemoteFileManager.removeFiles", RemoteRemoveFilesParam, None, Answer::Result>;

}  // namespace RemoteFileManager

}  // namespace kt::system
