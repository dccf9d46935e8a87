#include "QXProtocolStack/FileManager.h"

#include <new>

#include "Utils/Log.h"
#include "Utils/ParamConvert.h"

void Fields(Qorlix::Json::Io& io, QX_UploadFileParam& file)
{
    io("fileName", file.szFileName);
    io("fileLength", file.nFileLength);
}

void Fields(Qorlix::Json::Io& io, QX_DownloadFileParam& file)
{
    io("fileName", file.szFileName);
}

void Fields(Qorlix::Json::Io& io, QX_FileDirectoryParam& directory)
{
    io("directory", directory.szDirectory);
}

void Fields(Qorlix::Json::Io& io, QX_FileNameInfo& file)
{
    io("fileName", file.szFileName);
}

void Fields(Qorlix::Json::Io& io, QX_RemoveFilesParam& files)
{
    Qorlix::Json::Value& names = io.Out()["fileName"];
    for (int32_t i = 0; files.ppszFileNames && i < files.nFileNum; ++i) {
        names[i] = files.ppszFileNames[i] ? files.ppszFileNames[i] : "";
    }
}

namespace QX_QORLIX {

void Fields(Io& io, FileManagerCapsInfo& caps)
{
    io.At("caps")("MaxUploadFileSize", caps.nMaxUploadFileSize);
}

void Fields(Io& io, FileNames& names)
{
    io("fileInfo", AtMost{names.files, UINT32_MAX, SkipsNull});
}

int CReqFileManagerDownloadFile::ParseResult(Value& root)
{
    const int status = Request::ParseResult(root);
    out.value = std::as_const(root)["params"]["fileLength"].asInt64();  // a refusal may have it too
    return status;
}

int CReqFileManagerDownloadFile::ParseResultWithBinary(Value& root, const char* bin, int binLen)
{
    const int status = ParseResult(root);
    if (status != 0) return status;
    // As a real number, which no length wraps around.
    const double length = std::as_const(root)["params"]["fileLength"].asDouble();
    if (binLen < length)
        return LOG_FAIL(QX_ERROR_ANSWER, "Of the file's %.0f bytes the device has sent %d", length, binLen);
    try {
        m_file.assign(bin, size_t(binLen));
    } catch (const std::bad_alloc&) {
        return QX_ERROR_MEMORY;
    }
    return 0;
}

void CopyFileManagerCapsInfo(const FileManagerCapsInfo* from, FileManagerCapsInfo* to)
{
    using T = FileManagerCapsInfo;
    CopyFields(from, to, &T::nMaxUploadFileSize);
}

void CopyUploadFileParam(const QX_UploadFileParam* from, QX_UploadFileParam* to)
{
    using T = QX_UploadFileParam;
    CopyFields(from, to, &T::szFileName, &T::nFileLength, &T::pFileData, &T::cbProgress, &T::dwProgressUser,
               &T::nReserved);
}

void CopyDownloadFileParam(const QX_DownloadFileParam* from, QX_DownloadFileParam* to)
{
    using T = QX_DownloadFileParam;
    CopyFields(from, to, &T::szFileName, &T::cbProgress, &T::dwProgressUser, &T::cbData, &T::dwDataUser, &T::nReserved);
}

void CopyFileDirectoryParam(const QX_FileDirectoryParam* from, QX_FileDirectoryParam* to)
{
    using T = QX_FileDirectoryParam;
    CopyFields(from, to, &T::szDirectory);
}

void CopyFileNameInfo(const QX_FileNameInfo* from, QX_FileNameInfo* to)
{
    using T = QX_FileNameInfo;
    CopyFields(from, to, &T::szFileName);
}

void CopyFileNameList(const QX_FileNameList* from, QX_FileNameList* to)
{
    using T = QX_FileNameList;
    CopyFields(from, to, &T::pFiles, &T::nMaxNum, &T::nReturnedNum);
}

void CopyRemoveFilesParam(const QX_RemoveFilesParam* from, QX_RemoveFilesParam* to)
{
    using T = QX_RemoveFilesParam;
    CopyFields(from, to, &T::ppszFileNames, &T::nFileNum);
}

}  // namespace QX_QORLIX
