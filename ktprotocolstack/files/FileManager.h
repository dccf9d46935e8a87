// Files on the device: directories, attributes, transfer and listing.
#pragma once

#include <memory>
#include <string>
#include <vector>

#include "ktprotocolstack/base/Names.h"
#include "ktprotocolstack/base/Time.h"

namespace kt::files {

using CReqFileManagerInstance = Instance<"FileManager.factory.instance">;
using CReqFileManagerDestroy = Request<"FileManager.destroy">;

// ---- directories and attributes ----

struct CreateDirectoryParam
{
    uint32_t dwSize = sizeof(CreateDirectoryParam);
    std::string name;
    uint32_t dwReserved;
};
void Fields(Io& io, CreateDirectoryParam& param);

struct RemoveFilesParam
{
    uint32_t dwSize = sizeof(RemoveFilesParam);
    std::vector<std::string> names;
};
bool Fields(Io& io, RemoveFilesParam& param);  // false: no file

struct RenameFileParam
{
    uint32_t dwSize = sizeof(RenameFileParam);
    std::string oldName;
    std::string newName;
};
bool Fields(Io& io, RenameFileParam& param);  // false: one of them is empty

inline constexpr const char* kFileAttributeActions[] = {"", "Mark"};
using FileAttributeAction = Named<kFileAttributeActions>;

struct FileAttributeParam
{
    uint32_t dwSize = sizeof(FileAttributeParam);
    uint32_t nDisk;
    uint32_t nPartition;
    uint32_t nCluster;
    FileAttributeAction emAction;
    char szValue[64];
};
void Fields(Io& io, FileAttributeParam& param);

struct MediaFileInfoParam
{
    uint32_t dwSize = sizeof(MediaFileInfoParam);
    uint32_t dwReserved;
    char szFilePath[640];
};
void Fields(Io& io, MediaFileInfoParam& param);

struct MediaFileInfoResult
{
    uint32_t dwSize = sizeof(MediaFileInfoResult);
    uint32_t nDuration;
    uint8_t byReserved[2044];
};
void Fields(Io& io, MediaFileInfoResult& result);

struct MediaFileItem
{
    char szFileName[260];
    uint32_t nPicId;
    uint32_t nChannelNum;
    int32_t nChannels[256];
    uint8_t byReserved[128];
};
void Fields(Io& io, MediaFileItem& item);

struct RemoveMediaFilesParam
{
    uint32_t dwSize = sizeof(RemoveMediaFilesParam);
    uint32_t nFileNum;
    MediaFileItem stuFiles[256];
    DateTime stuStartTime;
    DateTime stuEndTime;
};
bool Fields(Io& io, RemoveMediaFilesParam& param);  // false: neither a file nor a time

struct BeingStoredVideo
{
    char szVideoFileName[260];
};
void Fields(Io& io, BeingStoredVideo& video);

struct RemoveMediaFilesResult  // what the device is still storing
{
    uint32_t dwSize = sizeof(RemoveMediaFilesResult);
    uint32_t nVideoNum;
    BeingStoredVideo stuVideos[128];
};
void Fields(Io& io, RemoveMediaFilesResult& result);

using CReqFileManagerCreate = Request<"FileManager.createDirectory", CreateDirectoryParam>;
using CReqFileManagerRename = Request<"FileManager.rename", RenameFileParam>;
using CReqFileManagerSetAttribute = Request<"FileManager.setAttribute", FileAttributeParam>;
using CReqFileManagerRemove = Request<"FileManager.removeFiles", RemoveFilesParam>;
using CFileManagerMediaFileInfo = Request<"FileManager.getMediaFileInfo", MediaFileInfoParam, MediaFileInfoResult>;
using CRemoveMediaFilesInfo = Request<"FileManager.removeMediaFiles", RemoveMediaFilesParam, RemoveMediaFilesResult>;

// ---- transfer ----

inline constexpr int32_t kErrorLocalFile = int32_t(0x800001fe);  // the local file cannot be written

struct DownloadFileParam
{
    uint32_t dwSize = sizeof(DownloadFileParam);
    std::string fileName;   // on the device
    std::string localPath;  // where it is saved, unless there is a buffer
};
bool Fields(Io& io, DownloadFileParam& param);  // false: no name

struct DownloadFileResult
{
    static constexpr bool kCallers = true;

    uint32_t dwSize = sizeof(DownloadFileResult);
    uint32_t nBufferSize;
    char* pstFileBuf;      // allocated by the caller
    uint32_t nFileLength;  // set even if the buffer is too small
};
void Fields(Io& io, DownloadFileResult& result);

// The file's bytes follow the answer's text. out.pstFileBuf or the local file receives them; without either nothing is
// sent.
class CReqFileManagerDownload : public Request<"FileManager.downloadFile", DownloadFileParam, DownloadFileResult>
{
protected:
    bool PackParams(Value& root) override;
    int OnPacket(const char* buf, int len) override;

private:
    bool HasBuffer() const { return out.pstFileBuf && out.nBufferSize > 0; }
    int TakeFile(const char* buf, int len);
};

struct DownloadPieceParam
{
    uint32_t dwSize = sizeof(DownloadPieceParam);
    char szFileName[260];
    uint32_t nOffset;
    uint32_t nNeedLength;
};
bool Fields(Io& io, DownloadPieceParam& param);

struct DownloadPieceResult
{
    uint32_t dwSize = sizeof(DownloadPieceResult);
    int32_t nFileLength;
    int32_t nPacketLength;
    void* pReserved;
    uint32_t dwReserved;
};
void Fields(Io& io, DownloadPieceResult& result);

struct PreUploadParam
{
    std::string filePath;
    uint32_t nFileLength;
};
void Fields(Io& io, PreUploadParam& param);

struct PreUploadResult
{
    uint32_t dwSize = sizeof(PreUploadResult);
    int32_t bContinue;
    int32_t nReason;  // 0 to 8
};
void Fields(Io& io, PreUploadResult& result);

struct UploadFileParam
{
    uint32_t dwSize = sizeof(UploadFileParam);
    std::string fileName;
    uint32_t nFileLength;
    void* pReserved;
    const char* pszPath;  // allocated by the caller; may be null
    UploadStep emStatus;
};
bool Fields(Io& io, UploadFileParam& param);

struct ExFileInfoParam
{
    uint32_t dwSize = sizeof(ExFileInfoParam);
    char szPath[256];
};
void Fields(Io& io, ExFileInfoParam& param);

inline constexpr const char* kUploadStates[] = {"", "Uploading", "Paused", "Succeeded"};
using UploadState = Named<kUploadStates>;

struct ExFileInfoResult
{
    uint32_t dwSize = sizeof(ExFileInfoResult);
    UploadState emState;
    DateTimeMs stuStartTime;
    uint32_t dwReserved[2];
    DateTimeMs stuEndTime;
    uint32_t dwReserved2[2];
    uint32_t nProgress;
    uint32_t nCurrentSlice;
    uint64_t nFileLength;
    int32_t nReason;
    uint32_t dwReserved3;
};
void Fields(Io& io, ExFileInfoResult& result);

inline constexpr const char* kTransferStates[] = {"", "Preparing", "Loading", "Succeeded", "Failed", "Cancelled"};
using TransferState = Named<kTransferStates>;

struct FileTransferState  // only written
{
    uint32_t dwSize = sizeof(FileTransferState);
    uint32_t nProgress;
    uint8_t byReserved[256];
    char szUniqueID[128];
    char szFilePath[256];
    TransferState emState;
    uint32_t nErrorCode;
};
void Fields(Io& io, FileTransferState& state);
inline constexpr auto PackFileTransferState = &PackRecord<FileTransferState>;

using CReqFileManagerDownloadPiece = Request<"FileManager.downloadPiece", DownloadPieceParam, DownloadPieceResult>;
using ReqFileManagerPreUpload = Request<"FileManager.preUploadFile", PreUploadParam, PreUploadResult, Answer::Params>;
using CReqFileManagerUpload = Request<"FileManager.uploadFile", UploadFileParam>;
using CGetExFileInfoByPath = Request<"FileManager.getExFileInfoByPath", ExFileInfoParam, ExFileInfoResult>;

// ---- listing: at once, or in pages of one search ----

enum RemoteFileType : int32_t
{
    kRemoteFile,
    kRemoteDirectory,
};

struct RemoteFileEntry
{
    uint32_t dwSize = sizeof(RemoteFileEntry);
    RemoteFileType emType;
    char szPath[260];
    DateTime stuCreateTime;
    DateTime stuModifyTime;
    int64_t nFileSize;
    char szFileType[64];
};
void Fields(Io& io, RemoteFileEntry& entry);

inline constexpr const char* kRemoteFileConditions[] = {"", "Voice"};
using RemoteFileCondition = Named<kRemoteFileConditions>;

struct tagKT_IN_LIST_REMOTE_FILE
{
    uint32_t dwSize = sizeof(tagKT_IN_LIST_REMOTE_FILE);
    const char* pszPath;  // allocated by the caller; a listing by condition has none
    BOOL bNamesOnly;
    RemoteFileCondition emCondition;
};

// The listings that take one answer. Devices may send the list without a "result".
class CReqResRemoteFile : public IREQ
{
public:
    void SetMaxFileCount(int count);  // until it is called, there is room for none

    tagKT_IN_LIST_REMOTE_FILE in{};
    std::vector<RemoteFileEntry> out;

protected:
    using EntryReader = void (*)(const Value& element, RemoteFileEntry& entry);

    CReqResRemoteFile(const char* method, const char* listKey, EntryReader read);
    bool PackPath(Value& root, const char* key) const;  // false: there is none
    bool ParseResult(const Value& answer) override;

private:
    const char* const m_listKey;
    const EntryReader m_read;
    uint32_t m_maxCount = 0;
};

class CFileManagerList : public CReqResRemoteFile
{
public:
    CFileManagerList();

protected:
    bool PackParams(Value& root) override;
};

class CFileManagerFileNames : public CReqResRemoteFile  // gives only paths, like the next
{
public:
    CFileManagerFileNames();

protected:
    bool PackParams(Value& root) override;
};

class CFileManagerListCond : public CReqResRemoteFile
{
public:
    CFileManagerListCond();

protected:
    bool PackParams(Value& root) override;
};

// Chooses the listing; the caller then fills its `in`. Null: no such condition, or no memory.
std::unique_ptr<CReqResRemoteFile> CreateRemoteFileListRequest(const tagKT_IN_LIST_REMOTE_FILE& in);

struct StartListParam
{
    uint32_t dwSize = sizeof(StartListParam);
    uint32_t dwReserved;
    char szPath[600];
};
void Fields(Io& io, StartListParam& param);

inline constexpr const char* kListElementTypes[] = {"", "File", "Directory"};
using ListElementType = Named<kListElementTypes>;

struct ListElementInfo
{
    struct
    {
        DateTime stuCreateTime;
        DateTime stuModifyTime;
        uint64_t nSize;
        char szPath[600];
        char szFileType[32];
        uint8_t byReserved[2048];
    } stuFile;
    struct
    {
        DateTime stuCreateTime;
        char szPath[600];
        uint8_t byReserved[2048];
    } stuDirectory;
    ListElementType emType;
    uint8_t byReserved[2044];
};
void Fields(Io& io, ListElementInfo& element);

struct DoListParam
{
    uint32_t dwSize = sizeof(DoListParam);
    uint32_t nToken;
    uint32_t nCount;  // at most
};
void Fields(Io& io, DoListParam& param);

using CFileManagerStartList = Request<"FileManager.startList", StartListParam, Member<"token", uint32_t>>;

// An answer without a list, not even an empty one, is a bad one.
class CFileManagerDoList
    : public Request<"FileManager.doList", DoListParam, Member<"elementInfo", std::vector<ListElementInfo>>>
{
protected:
    bool ParseResult(const Value& answer) override;
};

using CFileManagerStopList = Request<"FileManager.stopList", Member<"token", uint32_t>>;

// ---- between versions of a record ----

void CopyCreateDirectoryParam(const CreateDirectoryParam* from, CreateDirectoryParam* to);
void CopyRenameFileParam(const RenameFileParam* from, RenameFileParam* to);
void CopyRemoveFilesParam(const RemoveFilesParam* from, RemoveFilesParam* to);
void CopyFileAttributeParam(const FileAttributeParam* from, FileAttributeParam* to);
void CopyDownloadFileParam(const DownloadFileParam* from, DownloadFileParam* to);
void CopyDownloadFileResult(const DownloadFileResult* from, DownloadFileResult* to);
void CopyDownloadPieceParam(const DownloadPieceParam* from, DownloadPieceParam* to);
void CopyDownloadPieceResult(const DownloadPieceResult* from, DownloadPieceResult* to);
void CopyUploadFileParam(const UploadFileParam* from, UploadFileParam* to);

}  // namespace kt::files
