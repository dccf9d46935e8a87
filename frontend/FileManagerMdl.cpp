#include "frontend/FileManagerMdl.h"

#include "QXProtocolStack/FileManager.h"
#include "Utils/ParamConvert.h"
#include "frontend/Include/Gate.h"
#include "frontend/Include/OpenService.h"
#include "frontend/Manager.h"

namespace QX_QORLIX {

static constexpr char kService[] = "FileManager";

struct CFileManagerMdl::Transfer : OpenService
{
    Transfer(CDevice* device, int waitTime) : OpenService(device, kService, waitTime) {}
    Gate gate{handle, device->handle};
    QX_FileTransferDataCallback cbData = nullptr;  // of a download; both are set before it is listed
    uint64_t dwDataUser = 0;
};

QX_HANDLE CFileManagerMdl::StartUpLoadFile(CDevice* device, const QX_UploadFileParam* pIn, int nWaitTime)
{
    CReqFileManagerUploadFile request;
    const QX_UploadFileParam& file = request.in;
    if (const int status = CheckOffered(device, request, nWaitTime)) return NoHandle(status);
    if (!IsGiven(pIn)) return NoHandle(QX_ERROR_PARAMETER);
    CopyUploadFileParam(pIn, &request.in);
    if (!file.szFileName[0] || !file.pFileData || file.nFileLength < 1) return NoHandle(QX_ERROR_PARAMETER);

    const auto transfer = std::make_shared<Transfer>(device, nWaitTime);
    if (!transfer->instance) return NoHandle(transfer->instance.Status());
    Stamp(device, request, transfer->instance.Id());
    const int status =
        m_manager->GetDeviceFunMdl()->SendAndWait(device, request, nWaitTime, file.pFileData, file.nFileLength);
    if (status != QX_OK) return NoHandle(status);

    const QX_HANDLE handle = m_transfers.Add(transfer, device->GetGate());
    if (handle == 0) return 0;
    const int64_t size = file.nFileLength;
    if (file.cbProgress) transfer->gate.Call([&] { file.cbProgress(handle, size, size, 0, file.dwProgressUser); });
    return handle;
}

QX_HANDLE CFileManagerMdl::StartDownLoadFile(CDevice* device, const QX_DownloadFileParam* pIn, int nWaitTime)
{
    CReqFileManagerDownloadFile request;
    const QX_DownloadFileParam& file = request.in;
    if (const int status = CheckOffered(device, request, nWaitTime)) return NoHandle(status);
    if (!IsGiven(pIn)) return NoHandle(QX_ERROR_PARAMETER);
    CopyDownloadFileParam(pIn, &request.in);
    if (!file.szFileName[0]) return NoHandle(QX_ERROR_PARAMETER);

    const auto transfer = std::make_shared<Transfer>(device, nWaitTime);
    if (!transfer->instance) return NoHandle(transfer->instance.Status());
    const int status = RunRequestWithBinary(device, request, nWaitTime, transfer->instance.Id());
    if (status != QX_OK) return NoHandle(status);

    transfer->cbData = file.cbData;
    transfer->dwDataUser = file.dwDataUser;
    // From here on a callback may stop the transfer, and is not called again afterwards.
    const QX_HANDLE handle = m_transfers.Add(transfer, device->GetGate());
    if (handle == 0) return 0;
    const std::string& data = request.GetFile();
    const int size = int(data.size());
    const auto deliver = [&] { file.cbData(handle, data.data(), size, 0, file.dwDataUser); };
    if (file.cbData && !transfer->gate.Call(deliver)) {  // the session has just been logged out
        Stop(handle);
        return NoHandle(QX_ERROR_HANDLE);
    }
    if (file.cbProgress) transfer->gate.Call([&] { file.cbProgress(handle, size, size, 0, file.dwProgressUser); });
    return handle;
}

MessageHandler CFileManagerMdl::RouteTransferData(const CDevice* device, unsigned instance)
{
    return [=, this](const char* message, int jsonLength, int binaryLength) {
        DeliverTransferData(device, instance, message + jsonLength, binaryLength);
    };
}

int CFileManagerMdl::DeliverTransferData(const CDevice* device, unsigned instance, const char* pData, int nLength)
{
    if (!pData || nLength <= 0) return QX_ERROR_FAILED;
    for (const auto& transfer : m_transfers.All()) {
        // Every device, and every login, numbers its instances by itself.
        if (!transfer->BelongsTo(device) || transfer->instance.Id() != instance || transfer->instance.IsForgotten())
            continue;
        if (!transfer->cbData) break;
        transfer->gate.Call([&] { transfer->cbData(transfer->handle, pData, nLength, 0, transfer->dwDataUser); });
        return QX_OK;
    }
    return QX_ERROR_FAILED;
}

int CFileManagerMdl::StopUpLoadFile(QX_HANDLE hTransfer)
{
    return Stop(hTransfer);
}

int CFileManagerMdl::StopDownLoadFile(QX_HANDLE hTransfer)
{
    return Stop(hTransfer);
}

int CFileManagerMdl::Stop(QX_HANDLE hTransfer)
{
    if (const auto transfer = m_transfers.Find(hTransfer)) transfer->gate.Close();
    Gate::WaitFor(hTransfer);
    return m_transfers.Take(hTransfer) ? QX_OK : QX_ERROR_HANDLE;
}

int CFileManagerMdl::ReleaseDevice(CDevice* device)
{
    for (const auto& transfer : m_transfers.All())
        if (transfer->BelongsTo(device)) Stop(transfer->handle);
    return QX_OK;
}

int CFileManagerMdl::GetFileList(CDevice* device, const QX_FileDirectoryParam* pIn, QX_FileNameList* pOut,
                                 int nWaitTime)
{
    CReqFileManagerFileNames request;
    if (const int status = CheckOffered(device, request, nWaitTime)) return status;
    if (!IsGiven(pIn) || !IsGiven(pOut)) return QX_ERROR_PARAMETER;
    CopyFileDirectoryParam(pIn, &request.in);
    QX_FileNameList out{sizeof(out)};
    CopyFileNameList(pOut, &out);
    if (!request.in.szDirectory[0] || !out.pFiles || out.nMaxNum < 1) return QX_ERROR_PARAMETER;

    const RemoteInstance instance(device, kService, nWaitTime);
    if (!instance) return instance.Failure();
    const int status = RunRequest(device, request, nWaitTime, instance.Id());
    const auto& files = request.out.files;
    // Also when they do not fit: the caller learns how much room is needed.
    out.nReturnedNum = int(files.size());
    CopyFields(&out, pOut, &QX_FileNameList::nReturnedNum);
    if (status != QX_OK) return status;
    if (out.nReturnedNum > out.nMaxNum) return QX_ERROR_BUFFER_TOO_SMALL;
    CopyToArray(files, out.pFiles, out.nMaxNum, CopyFileNameInfo);
    return QX_OK;
}

int CFileManagerMdl::RemoveRemoteFiles(CDevice* device, const QX_RemoveFilesParam* pIn, QX_SizeOnlyRecord* pOut,
                                       int nWaitTime)
{
    if (!Holds(pIn, &QX_RemoveFilesParam::nFileNum) || pIn->nFileNum <= 0 || !IsGiven(pOut)) return QX_ERROR_PARAMETER;
    CReqFileManagerRemove request;
    CopyRemoveFilesParam(pIn, &request.in);
    const auto& [size, names, count] = request.in;
    if (!names || std::find(names, names + count, nullptr) != names + count) return QX_ERROR_PARAMETER;
    if (std::none_of(names, names + count, [](const char* name) { return *name; })) return QX_ERROR_PARAMETER;
    if (const int status = CheckOffered(device, request, nWaitTime)) return status;
    const RemoteInstance instance(device, kService, nWaitTime);
    return instance ? RunRequest(device, request, nWaitTime, instance.Id()) : instance.Status();
}

int CFileManagerMdl::GetCaps(CDevice* device, FileManagerCapsInfo* pCaps, int nWaitTime)
{
    if (!pCaps) return QX_ERROR_PARAMETER;
    CReqFileManagerCap request;
    if (const int status = CheckOffered(device, request, nWaitTime)) return status;
    const RemoteInstance instance(device, kService, nWaitTime);
    if (!instance) return instance.Status();
    const int status = RunRequest(device, request, nWaitTime, instance.Id());
    if (status == QX_OK) CopyFileManagerCapsInfo(&request.out, pCaps);
    return status;
}

}  // namespace QX_QORLIX
