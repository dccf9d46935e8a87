// Files on the device. Their contents travel as the binary part of a request or answer.
#pragma once

#include <string>
#include <vector>

#include "QXProtocolStack/Request.h"
#include "api/QorlixFiles.h"

void Fields(Qorlix::Json::Io& io, QX_UploadFileParam& file);
void Fields(Qorlix::Json::Io& io, QX_DownloadFileParam& file);
void Fields(Qorlix::Json::Io& io, QX_FileDirectoryParam& directory);
void Fields(Qorlix::Json::Io& io, QX_FileNameInfo& file);
void Fields(Qorlix::Json::Io& io, QX_RemoveFilesParam& files);

namespace QX_QORLIX {

struct FileManagerCapsInfo
{
    uint32_t dwSize = sizeof(FileManagerCapsInfo);
    int64_t nMaxUploadFileSize;  // bytes, 0: not reported
};
static_assert(sizeof(FileManagerCapsInfo) == 16);
void Fields(Io& io, FileManagerCapsInfo& caps);

struct FileNames
{
    std::vector<QX_FileNameInfo> files;
};
void Fields(Io& io, FileNames& names);

using CReqFileManagerInstance = Instance<"FileManager.factory.instance">;
using CReqFileManagerDestroy = Request<"FileManager.destroy">;
using CReqFileManagerCap = Request<"FileManager.getCaps", None, FileManagerCapsInfo>;
using CReqFileManagerFileNames = Request<"FileManager.getFileNames", QX_FileDirectoryParam, FileNames>;
using CReqFileManagerRemove = Request<"FileManager.removeFiles", QX_RemoveFilesParam>;
using CReqFileManagerUploadFile = Request<"FileManager.uploadFile", QX_UploadFileParam>;

class CReqFileManagerDownloadFile
    : public Request<"FileManager.downloadFile", QX_DownloadFileParam, Member<"fileLength", int64_t>>
{
public:
    const std::string& GetFile() const { return m_file; }

protected:
    int ParseResult(Value& root) override;
    int ParseResultWithBinary(Value& root, const char* bin, int binLen) override;

private:
    std::string m_file;
};

void CopyFileManagerCapsInfo(const FileManagerCapsInfo* from, FileManagerCapsInfo* to);
void CopyUploadFileParam(const QX_UploadFileParam* from, QX_UploadFileParam* to);
void CopyDownloadFileParam(const QX_DownloadFileParam* from, QX_DownloadFileParam* to);
void CopyFileDirectoryParam(const QX_FileDirectoryParam* from, QX_FileDirectoryParam* to);
void CopyFileNameInfo(const QX_FileNameInfo* from, QX_FileNameInfo* to);
void CopyFileNameList(const QX_FileNameList* from, QX_FileNameList* to);
void CopyRemoveFilesParam(const QX_RemoveFilesParam* from, QX_RemoveFilesParam* to);

}  // namespace QX_QORLIX
