// Files on the device: directories, attributes, transfer and listing.
#pragma once

#include <string>
#include <vector>

#include "ktprotocolstack/base/Names.h"
#include "ktprotocolstack/base/Time.h"

namespace kt::files {

using CReqFileManagerInstance = Instance<"FileManager.factory.instance">;
using CReqFileManagerDestroy = Request<"FileManager.destroy">;

// ---- directories and attributes ----

struct RenameFileParam
{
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
    char szFileName[128];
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
void Fields(Io& io, RemoveMediaFilesParam& param);

struct BeingStoredVideo
{
    char szVideoFileName[256];
};
void Fields(Io& io, BeingStoredVideo& video);

struct RemoveMediaFilesResult  // what the device is still storing
{
    uint32_t dwSize = sizeof(RemoveMediaFilesResult);
    uint32_t nVideoNum;
    BeingStoredVideo stuVideos[128];
};
void Fields(Io& io, RemoveMediaFilesResult& result);

using CReqFileManagerCreate = Request<"FileManager.createDirectory", Member<"name", std::string>>;
using CReqFileManagerRename = Request<"FileManager.rename", RenameFileParam>;
using CReqFileManagerSetAttribute = Request<"FileManager.setAttribute", FileAttributeParam>;
using CReqFileManagerRemove = Request<"FileManager.removeFiles", Member<"fileName", std::vector<std::string>>>;
using CFileManagerMediaFileInfo = Request<"FileManager.getMediaFileInfo", MediaFileInfoParam, MediaFileInfoResult>;
using CRemoveMediaFilesInfo = Request<"FileManager.removeMediaFiles", RemoveMediaFilesParam, RemoveMediaFilesResult>;

// ---- transfer ----

inline constexpr int32_t kErrorLocalFile = int32_t(0x800001fe);  // the local file cannot be written

struct DownloadFileParam
{
    std::string fileName;   // on the device
    std::string localPath;  // where it is saved, unless there is a buffer
    char* pstFileBuf;       // the caller's
    uint32_t nBufferSize;
};
bool Fields(Io& io, DownloadFileParam& param);

// The file's bytes follow the answer's text. in.pstFileBuf or the local file receives them.
class CReqFileManagerDownload : public Request<"FileManager.downloadFile", DownloadFileParam>
{
public:
    uint32_t nFileLength = 0;

protected:
    int OnPacket(const char* buf, int len) override;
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
    std::string fileName;
    uint32_t nFileLength;
    const char* pszPath;  // the caller's; may be null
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
};
void Fields(Io& io, ExFileInfoResult& result);

enum TransferState : int32_t
{
    kTransferPreparing = 1,
    kTransferLoading,
    kTransferSucceeded,
    kTransferFailed,
    kTransferCancelled,
};

inline constexpr const char* kTransferStateKinds[] = {"", "Preparing", "Loading", "Succeeded", "Failed", "Cancelled"};
using TransferStateKind = Named<kTransferStateKinds>;

struct FileTransferState  // only written
{
    uint32_t dwSize = sizeof(FileTransferState);
    uint32_t nProgress;
    uint8_t byReserved[256];
    char szUniqueID[128];
    char szFilePath[256];
    TransferStateKind emState;  // TransferState
    uint32_t nErrorCode;
};
void Fields(Io& io, FileTransferState& state);

using CReqFileManagerDownloadPiece = Request<"FileManager.downloadPiece", DownloadPieceParam, DownloadPieceResult>;
using ReqFileManagerPreUpload = Request<"FileManager.preUploadFile", PreUploadParam, PreUploadResult, Answer::Params>;
using CReqFileManagerUpload = Request<"FileManager.uploadFile", UploadFileParam>;
using CGetExFileInfoByPath = Request<"FileManager.getExFileInfoByPath", ExFileInfoParam, ExFileInfoResult>;

// ---- listing: at once, or in pages of one search ----

struct RemoteFileEntry
{
    uint32_t dwSize = sizeof(RemoteFileEntry);
    int32_t emType;  // 0: file, 1: directory
    char szPath[260];
    DateTime stuCreateTime;
    DateTime stuModifyTime;
    int64_t nFileSize;
    char szFileType[64];
};
void Fields(Io& io, RemoteFileEntry& entry);

inline constexpr const char* kConditionKinds[] = {"", "Voice"};
using ConditionKind = Named<kConditionKinds>;

struct ListCondition
{
    ConditionKind emCondition;
};
void Fields(Io& io, ListCondition& condition);

inline constexpr const char* kElementTypes[] = {"", "File", "Directory"};
using ElementType = Named<kElementTypes>;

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
    ElementType emType;
    uint8_t byReserved[2044];
};
void Fields(Io& io, ListElementInfo& element);

struct DoListParam
{
    uint32_t nToken;
    uint32_t nCount;  // at most
};
void Fields(Io& io, DoListParam& param);

struct ListPage
{
    std::vector<ListElementInfo> elements;
};
bool Fields(Io& io, ListPage& page);  // false: there is no list, not even an empty one

// Devices may list without saying that they do.
using CFileManagerList = Request<"FileManager.list", Member<"path", std::string>,
                                 Member<"elementInfo", std::vector<RemoteFileEntry>>, Answer::Always>;
using CFileManagerFileNames = Request<"FileManager.getFileNames", Member<"directory", std::string>,
                                      Member<"fileInfo", std::vector<Member<"fileName", std::string>>>, Answer::Always>;
using CFileManagerListCond =
    Request<"FileManager.listCondition", ListCondition, Member<"fileList", std::vector<std::string>>, Answer::Always>;
using CFileManagerStartList = Request<"FileManager.startList", Member<"path", std::string>, Member<"token", uint32_t>>;
using CFileManagerDoList = Request<"FileManager.doList", DoListParam, ListPage>;
using CFileManagerStopList = Request<"FileManager.stopList", Member<"token", uint32_t>>;

}  // namespace kt::files
