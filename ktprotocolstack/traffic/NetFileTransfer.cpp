#include "ktprotocolstack/traffic/NetFileTransfer.h"

namespace kt::traffic {
namespace {

struct TransferError  // 1 is none
{
    int32_t& field;
    int32_t highest = 7;
};
void Convert(Io& at, const TransferError& error)
{
    if (at.Sample(error.field, 2, error.highest)) return;
    Qorlix::Json::Convert(at, Range{error.field, 0, error.highest, -1});
    if (at.reads && error.field == 1) error.field = -1;
}

void Urls(Io& io, TransferUrls& urls)
{
    io("URLList", List{urls.count, urls.urls});
}

template <class Task>
List<Task> Tasks(uint32_t& count, Task* tasks)
{
    return {count, tasks, count, ArrayWhenEmpty};
}

}  // namespace

void Fields(Io& io, FaceLibDownloadProgressInfo& r)
{
    io("FaceLibVersion", r.faceLibVersion)("TotalDownloadCount", r.totalDownloadCount);
    io("SuccessDownloadCount", r.successDownloadCount)("ErrorCode", TransferError{r.errorCode})("GroupID", r.groupID);
    io("FaceUUID", List{r.faceUuidCount, r.faceUuids});
}

void Fields(Io& io, FaceLibModelProgressInfo& r)
{
    io("FaceLibVersion", r.faceLibVersion)("TotalModelCount", r.totalModelCount)("GroupID", r.groupID);
    io("SuccessModelCount", r.successModelCount)("ErrorCode", Default{r.errorCode, -1});
    io("FaceUUID", List{r.faceUuidCount, r.faceUuids});
}

void Fields(Io& io, PlateNumberLibDownloadProgressInfo& r)
{
    io("PlateNumberLibVersion", r.plateNumberLibVersion)("TotalDownloadCount", r.totalDownloadCount);
    io("SuccessDownloadCount", r.successDownloadCount)("ErrorCode", TransferError{r.errorCode});
}

void Fields(Io& io, FileUploadResultItem& r)
{
    io("FileUrl", r.fileUrl)("Code", TransferError{r.code, 8});
}

void Fields(Io& io, FileUploadResultInfo& r)
{
    io("UploadResult", List{r.count, r.results});
}

void Fields(Io& io, FtpPicDownloadStateItem& r)
{
    io("TaskId", r.taskId)("FileUrl", r.fileUrl)("ErrorCode", TransferError{r.errorCode});
}

void Fields(Io& io, FtpPicDownloadStateInfo& r)
{
    if (io.Has("UrlList", arrayValue)) io("UrlList", OwnedList<FtpPicDownloadStateItem>{r.count, r.items, UINT32_MAX});
}

// ---- records for requests that have no class here ----

void Fields(Io& io, FaceLibDownloadTask& r)
{
    Urls(io, r.urls);
    io("ID", r.id)("FaceUUID", r.faceUuid);
}

void Fields(Io& io, FaceLibDownloadTaskParam& r)
{
    io("FaceLibVersion", r.faceLibVersion)("PacketTotal", r.packetTotal)("PacketIndex", r.packetIndex);
    io("TaskInfo", Tasks(r.taskCount, r.tasks))("GroupID", r.groupID);
}

void Fields(Io& io, PlateNumberLibDownloadTask& r)
{
    Urls(io, r.urls);
}

void Fields(Io& io, PlateNumberLibDownloadTaskParam& r)
{
    io("PlateNumberLibVersion", r.plateNumberLibVersion)("PacketTotal", r.packetTotal)("PacketIndex", r.packetIndex);
    io("TaskInfo", Tasks(r.taskCount, r.tasks));
}

void Fields(Io& io, PicFileDownloadTask& r)
{
    io("TaskId", r.taskId);
    Urls(io, r.urls);
}

void Fields(Io& io, PicFileDownloadTaskParam& r)
{
    io("PacketTotal", r.packetTotal)("PacketIndex", r.packetIndex)("DelayTime", r.delayTime);
    io("TaskInfo", Tasks(r.taskCount, r.tasks));
}

void Fields(Io& io, FtpServerInfo& r)
{
    io("IP", r.ip)("UserName", r.userName)("Password", r.password).IfSet("Directory", r.directory);
    io("Port", r.port)("Timeout", r.timeout)("Protocol", r.protocol);
}

void Fields(Io& io, FtpServerListParam& r)
{
    io("FTPServers", List{r.serverCount, r.servers});
}

void Fields(Io& io, FaceLibDownloadStateItem& r)
{
    io("GroupID", r.groupID)("FaceLibVersion", r.faceLibVersion)("TotalDownloadCount", r.totalDownloadCount);
    io("SuccessDownloadCount", r.successDownloadCount);
}

void Fields(Io& io, FaceLibDownloadStateInfo& r)
{
    Io info = io.At("Info");
    info.IfPresent("FaceLibVersion", r.faceLibVersion)("TotalDownloadCount", r.totalDownloadCount);
    info("SuccessDownloadCount", r.successDownloadCount)("GroupID", r.groupID);
    info("FaceLibInfoEx", List{r.libCount, r.libs});
}

void Fields(Io& io, PlateNumberLibStateInfo& r)
{
    io.At("Info").IfPresent("PlateNumberLibVersion", r.plateNumberLibVersion);
}

void Fields(Io& io, NetFileTransferCapsInfo& r)
{
    Io caps = io.At("caps");
    caps("SupportFaceLibDownload", r.supportFaceLibDownload);
    caps("SupportPlateNumberLibDownload", r.supportPlateNumberLibDownload);
    caps("SupportDownloadFaceLibByGroupID", r.supportDownloadFaceLibByGroupID);
}

}  // namespace kt::traffic
