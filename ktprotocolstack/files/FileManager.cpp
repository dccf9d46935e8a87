#include "ktprotocolstack/files/FileManager.h"

#include <cstdio>
#include <cstring>

#include "Utils/Log.h"
#include "Utils/ParamConvert.h"
#include "Utils/Thread.h"
#include "ktprotocolstack/base/BinaryPart.h"
#include "ktprotocolstack/base/Names.h"
#include "ktprotocolstack/base/Packet.h"

namespace kt::files {
namespace {

int SaveFile(const std::string& path, const char* bytes, size_t length)
{
    FILE* const file = fopen(path.c_str(), "wbe");
    if (!file) return LOG_FAIL(kErrorLocalFile, "Cannot open %s", path.c_str());
    bool written = false;
    const auto write = [&] {
        written = fwrite(bytes, 1, length, file) == length;
        written &= fclose(file) == 0;  // a full disk may show only here
    };
    // On the application's thread a limit for file sizes would end the process by a signal.
    KTTools::COSThread thread;
    if (thread.Create(write) == 0)
        thread.Join();
    else
        fclose(file);
    return written ? 0 : LOG_FAIL(kErrorLocalFile, "Cannot write %s", path.c_str());
}

}  // namespace

void Fields(Io& io, CreateDirectoryParam& param)
{
    io("name", param.name);
}

bool Fields(Io& io, RemoveFilesParam& param)
{
    return io.Targets("fileName", param.names);
}

bool Fields(Io& io, RenameFileParam& param)
{
    io("oldName", param.oldName)("newName", param.newName);
    return !param.oldName.empty() && !param.newName.empty();
}

void Fields(Io& io, FileAttributeParam& param)
{
    io.At("file")("Disk", param.nDisk)("Partition", param.nPartition)("Cluster", param.nCluster);
    io.At("property")("Action", param.emAction)("Value", param.szValue);
}

void Fields(Io& io, MediaFileInfoParam& param)
{
    io("filePath", param.szFilePath);
}

void Fields(Io& io, MediaFileInfoResult& result)
{
    io.At("fileInfo")("Duration", result.nDuration);
}

void Fields(Io& io, MediaFileItem& item)
{
    io("fileName", item.szFileName)("picId", item.nPicId)("channels", List{item.nChannelNum, item.nChannels});
}

bool Fields(Io& io, RemoveMediaFilesParam& param)
{
    io("fileInfo", List{param.nFileNum, param.stuFiles});
    io.IfSet("startTime", param.stuStartTime).IfSet("endTime", param.stuEndTime);
    return io.reads || io.Written();
}

void Fields(Io& io, BeingStoredVideo& video)
{
    io("videoFileName", video.szVideoFileName);
}

void Fields(Io& io, RemoveMediaFilesResult& result)
{
    io("beingStoredVideo", List{result.nVideoNum, result.stuVideos});
}

bool Fields(Io& io, DownloadFileParam& param)
{
    io("fileName", param.fileName);
    return !param.fileName.empty();
}

void Fields(Io& io, DownloadFileResult& result)
{
    io("fileLength", Signed{result.nFileLength});
}

bool CReqFileManagerDownload::PackParams(Value& root)
{
    return (HasBuffer() || !in.localPath.empty()) && Request::PackParams(root);
}

int CReqFileManagerDownload::OnPacket(const char* buf, int len)
{
    errorCode = TakeFile(buf, len);
    resultState = errorCode == 0;
    return errorCode;
}

int CReqFileManagerDownload::TakeFile(const char* buf, int len)
{
    Value root;
    const Value& answer = root;
    if (len <= 0 || !ReadPacket(buf, len, root) || !answer["result"].asBool()) return QX_ERROR_ANSWER;
    Read(answer["params"], out);
    if (HasBuffer() && out.nBufferSize < out.nFileLength) {
        return LOG_FAIL(QX_ERROR_PARAMETER, "The length of pstFileBuf is not enough, and expectant length is %d.",
                        int(out.nFileLength));
    }
    std::string_view file;
    if (!FindBinaryPart(buf, len, out.nFileLength, &file)) return QX_ERROR_ANSWER;
    if (!HasBuffer()) return SaveFile(in.localPath, file.data(), file.size());
    std::memcpy(out.pstFileBuf, file.data(), file.size());
    return 0;
}

bool Fields(Io& io, DownloadPieceParam& param)
{
    io("fileName", param.szFileName)("offset", param.nOffset)("needLength", param.nNeedLength);
    return param.szFileName[0] != 0;
}

void Fields(Io& io, DownloadPieceResult& result)
{
    io("fileLength", result.nFileLength)("packetLength", result.nPacketLength);
}

void Fields(Io& io, PreUploadParam& param)
{
    io("fileLength", param.nFileLength)("filePath", param.filePath);
}

void Fields(Io& io, PreUploadResult& result)
{
    io.IfPresent("Continue2Upload", Flag{result.bContinue});
    io.At("Details")("Reason", Lenient{Range{result.nReason, 0, 8, 0}});
}

bool Fields(Io& io, UploadFileParam& param)
{
    io("fileName", param.fileName)("fileLength", param.nFileLength)("Path", param.pszPath);
    io.IfSet("Status", param.emStatus);
    return !param.fileName.empty();
}

void Fields(Io& io, ExFileInfoParam& param)
{
    io("path", param.szPath);
}

void Fields(Io& io, ExFileInfoResult& result)
{
    Io info = io.At("fileInfos");
    info.IfPresent("startTime", result.stuStartTime).IfPresent("endTime", result.stuEndTime);
    info.IfPresent("state", result.emState)("progress", result.nProgress);
    info("currentSlice", result.nCurrentSlice)("fileLength", result.nFileLength)("reason", result.nReason);
}

void Fields(Io& io, FileTransferState& state)
{
    io("FilePath", state.szFilePath)("UniqueID", state.szUniqueID)("Progress", state.nProgress);
    io("State", state.emState);
    if (state.emState.Is("Failed")) io("errorCode", state.nErrorCode);
}

void Fields(Io& io, RemoteFileEntry& entry)
{
    ListElementType type = ListElementType::FromName(io.In()["type"].asString());
    if (!io.reads) {
        type = entry.emType == kRemoteDirectory ? ListElementType("Directory") : ListElementType("File");
        io("type", type);
    }
    if (type.Is("File")) {
        entry.emType = kRemoteFile;
        Io file = io.At("file");
        file("Size", entry.nFileSize)("FileType", entry.szFileType)("path", entry.szPath);
        file("CreateTime", entry.stuCreateTime)("ModifyTime", entry.stuModifyTime);
    } else if (type.Is("Directory")) {
        entry.emType = kRemoteDirectory;
        io.At("directory")("path", entry.szPath)("CreateTime", entry.stuCreateTime);
    }
}

CReqResRemoteFile::CReqResRemoteFile(const char* method, const char* listKey, EntryReader read)
    : IREQ(method, 0), m_listKey(listKey), m_read(read)
{
}

void CReqResRemoteFile::SetMaxFileCount(int count)
{
    if (count < 1)
        LOG_ERROR("CReqResRemoteFile::SetMaxFileCount(%d)", count);
    else
        m_maxCount = uint32_t(count);
}

bool CReqResRemoteFile::PackPath(Value& root, const char* key) const
{
    if (in.pszPath) root["params"][key] = in.pszPath;
    return in.pszPath != nullptr;
}

bool CReqResRemoteFile::ParseResult(const Value& answer)
{
    const Value& list = answer["params"][m_listKey];
    std::vector<RemoteFileEntry> entries(ListSize<RemoteFileEntry>(list, m_maxCount));
    for (uint32_t i = 0; i < entries.size(); ++i) m_read(list[i], entries[i]);
    out = std::move(entries);
    return true;
}

CFileManagerList::CFileManagerList()
    : CReqResRemoteFile("FileManager.list", "elementInfo",
                        [](const Value& element, RemoteFileEntry& entry) { Read(element, entry); })
{
}

bool CFileManagerList::PackParams(Value& root)
{
    return PackPath(root, "path");
}

CFileManagerFileNames::CFileManagerFileNames()
    : CReqResRemoteFile("FileManager.getFileNames", "fileInfo",
                        [](const Value& file, RemoteFileEntry& entry) { Read(file["fileName"], entry.szPath); })
{
}

bool CFileManagerFileNames::PackParams(Value& root)
{
    return PackPath(root, "directory");
}

CFileManagerListCond::CFileManagerListCond()
    : CReqResRemoteFile("FileManager.listCondition", "fileList",
                        [](const Value& path, RemoteFileEntry& entry) { Read(path, entry.szPath); })
{
}

bool CFileManagerListCond::PackParams(Value& root)
{
    root["params"]["condition"] = in.emCondition.Name();
    return true;
}

std::unique_ptr<CReqResRemoteFile> CreateRemoteFileListRequest(const tagKT_IN_LIST_REMOTE_FILE& in)
{
    if (!RemoteFileCondition::kTable.NameOf(in.emCondition)) return LOG_FAIL(nullptr, "remote file condition invalid");
    std::unique_ptr<CReqResRemoteFile> request;
    WithinAllowance([&] {
        if (in.emCondition != 0)
            request = std::make_unique<CFileManagerListCond>();
        else if (in.bNamesOnly)
            request = std::make_unique<CFileManagerFileNames>();
        else
            request = std::make_unique<CFileManagerList>();
    });
    return request;
}

void Fields(Io& io, StartListParam& param)
{
    io("path", param.szPath);
}

void Fields(Io& io, ListElementInfo& element)
{
    io("type", element.emType);
    Io file = io.At("file"), directory = io.At("directory");
    file("CreateTime", element.stuFile.stuCreateTime)("ModifyTime", element.stuFile.stuModifyTime);
    file("Size", element.stuFile.nSize)("path", element.stuFile.szPath)("FileType", element.stuFile.szFileType);
    directory("CreateTime", element.stuDirectory.stuCreateTime)("path", element.stuDirectory.szPath);
}

void Fields(Io& io, DoListParam& param)
{
    io("token", param.nToken)("count", param.nCount);
}

bool CFileManagerDoList::ParseResult(const Value& answer)
{
    const Value& list = answer["params"]["elementInfo"];
    if (!answer["result"].asBool() || list.isNull()) return false;
    std::vector<ListElementInfo> page;
    Read(list, page);
    out.value = std::move(page);
    return true;
}

void CopyCreateDirectoryParam(const CreateDirectoryParam* from, CreateDirectoryParam* to)
{
    using T = CreateDirectoryParam;
    CopyFields(from, to, &T::name, &T::dwReserved);
}

void CopyRenameFileParam(const RenameFileParam* from, RenameFileParam* to)
{
    using T = RenameFileParam;
    CopyFields(from, to, &T::oldName, &T::newName);
}

void CopyRemoveFilesParam(const RemoveFilesParam* from, RemoveFilesParam* to)
{
    CopyFields(from, to, &RemoveFilesParam::names);
}

void CopyFileAttributeParam(const FileAttributeParam* from, FileAttributeParam* to)
{
    using T = FileAttributeParam;
    CopyFields(from, to, &T::nDisk, &T::nPartition, &T::nCluster, &T::emAction, &T::szValue);
}

void CopyDownloadFileParam(const DownloadFileParam* from, DownloadFileParam* to)
{
    using T = DownloadFileParam;
    CopyFields(from, to, &T::fileName, &T::localPath);
}

void CopyDownloadFileResult(const DownloadFileResult* from, DownloadFileResult* to)
{
    using T = DownloadFileResult;
    CopyFields(from, to, &T::nBufferSize, &T::pstFileBuf, &T::nFileLength);
}

void CopyDownloadPieceParam(const DownloadPieceParam* from, DownloadPieceParam* to)
{
    using T = DownloadPieceParam;
    CopyFields(from, to, &T::szFileName, &T::nOffset, &T::nNeedLength);
}

void CopyDownloadPieceResult(const DownloadPieceResult* from, DownloadPieceResult* to)
{
    using T = DownloadPieceResult;
    CopyFields(from, to, &T::nFileLength, &T::nPacketLength, &T::pReserved, &T::dwReserved);
}

void CopyUploadFileParam(const UploadFileParam* from, UploadFileParam* to)
{
    using T = UploadFileParam;
    CopyFields(from, to, &T::fileName, &T::nFileLength, &T::pReserved, &T::pszPath, &T::emStatus);
}

}  // namespace kt::files
