#include "ktprotocolstack/files/FileManager.h"

#include <cstdio>
#include <cstring>

#include "Json/Reader.h"
#include "Utils/Log.h"
#include "ktprotocolstack/base/Names.h"

namespace kt::files {
namespace {

// Where the text's first object ends.
size_t GetDocumentLength(const char* text)
{
    int depth = 0;
    bool quoted = false;
    for (size_t i = 0; text[i]; ++i) {
        const char c = text[i];
        if (quoted && c == '\\' && text[i + 1]) {
            ++i;
        } else if (c == '"') {
            quoted = !quoted;
        } else if (!quoted && (c == '{' || c == '[')) {
            ++depth;
        } else if (!quoted && (c == '}' || c == ']') && --depth == 0) {
            return i + 1;
        }
    }
    return strlen(text);
}

int SaveFile(const std::string& path, const char* bytes, size_t length)
{
    FILE* const file = fopen(path.c_str(), "wb");
    if (!file) return LOG_FAIL(kErrorLocalFile, "Cannot open %s", path.c_str());
    const bool written = fwrite(bytes, 1, length, file) == length;
    const bool closed = fclose(file) == 0;  // a full disk may show only here
    return written && closed ? 0 : LOG_FAIL(kErrorLocalFile, "Cannot write %s", path.c_str());
}

}  // namespace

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

void Fields(Io& io, RemoveMediaFilesParam& param)
{
    io("fileInfo", List{param.nFileNum, param.stuFiles});
    io("startTime", param.stuStartTime)("endTime", param.stuEndTime);
}

void Fields(Io& io, BeingStoredVideo& video)
{
    io("videoFileName", Buffer{video.szVideoFileName, sizeof MediaFileItem::szFileName});  // as it is sent back
}

void Fields(Io& io, RemoveMediaFilesResult& result)
{
    io("beingStoredVideo", List{result.nVideoNum, result.stuVideos});
}

bool Fields(Io& io, DownloadFileParam& param)
{
    io("fileName", param.fileName);
    return !param.fileName.empty() && (!param.localPath.empty() || (param.pstFileBuf && param.nBufferSize > 0));
}

int CReqFileManagerDownload::OnPacket(const char* buf, int len)
{
    Value root;
    if (!buf || len <= 0) return errorCode = QX_ERROR_ANSWER;
    const std::string text(buf, strnlen(buf, size_t(len)));
    const Value& answer = root;
    if (!Reader().parse(text, root) || !answer["result"].asBool()) return errorCode = QX_ERROR_ANSWER;

    const int64_t fileLength = answer["params"]["fileLength"].asInt();
    const int64_t offset = int64_t(len) - 1 - fileLength;  // a zero byte ends the packet
    const bool complete = fileLength >= 0 && offset >= int64_t(GetDocumentLength(text.c_str()));
    if (in.pstFileBuf && in.nBufferSize > 0) {
        nFileLength = uint32_t(fileLength);
        if (in.nBufferSize < nFileLength) {
            LOG_ERROR("The length of pstFileBuf is not enough, and expectant length is %d.", int(fileLength));
            return errorCode = QX_ERROR_PARAMETER;
        }
        if (!complete) return errorCode = QX_ERROR_ANSWER;
        std::memcpy(in.pstFileBuf, buf + offset, size_t(fileLength));
        return errorCode = 0;
    }
    if (!complete) return errorCode = QX_ERROR_ANSWER;
    nFileLength = uint32_t(fileLength);
    return errorCode = SaveFile(in.localPath, buf + offset, size_t(fileLength));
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
    io.At("Details")("Reason", Range{result.nReason, 0, 8, 0});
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
    if (state.emState == kTransferFailed) io("errorCode", state.nErrorCode);
}

void Fields(Io& io, RemoteFileEntry& entry)
{
    std::string type = kElementTypes[entry.emType == 1 ? 2 : 1];
    io("type", type);
    if (type == kElementTypes[1]) {
        entry.emType = 0;
        Io file = io.At("file");
        file("Size", entry.nFileSize)("FileType", entry.szFileType)("path", entry.szPath);
        file("CreateTime", entry.stuCreateTime)("ModifyTime", entry.stuModifyTime);
    } else if (type == kElementTypes[2]) {
        entry.emType = 1;
        io.At("directory")("path", entry.szPath)("CreateTime", entry.stuCreateTime);
    }
}

void Fields(Io& io, ListCondition& condition)
{
    io("condition", condition.emCondition);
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

bool Fields(Io& io, ListPage& page)
{
    io("elementInfo", page.elements);
    return !io.reads || !io.In()["elementInfo"].isNull();
}

}  // namespace kt::files
