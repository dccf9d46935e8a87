// Files of a device: lists, transfers, removal.
#pragma once

#include "api/Qorlix.h"
#include "frontend/Device.h"
#include "frontend/FunMdl.h"
#include "frontend/Include/HandleList.h"

namespace QX_QORLIX {

struct FileManagerCapsInfo;

class CFileManagerMdl : public IFunMdl
{
public:
    using IFunMdl::IFunMdl;

    QX_HANDLE StartUpLoadFile(CDevice* device, const QX_UploadFileParam* pIn, int nWaitTime);
    QX_HANDLE StartDownLoadFile(CDevice* device, const QX_DownloadFileParam* pIn, int nWaitTime);
    int StopUpLoadFile(QX_HANDLE hTransfer);
    int StopDownLoadFile(QX_HANDLE hTransfer);
    int GetFileList(CDevice* device, const QX_FileDirectoryParam* pIn, QX_FileNameList* pOut, int nWaitTime);
    int RemoveRemoteFiles(CDevice* device, const QX_RemoveFilesParam* pIn, QX_SizeOnlyRecord* pOut, int nWaitTime);
    int GetCaps(CDevice* device, FileManagerCapsInfo* pCaps, int nWaitTime);

    // For a device that goes on sending after its answer: a handler for the notifications of a download's instance,
    // which gives their binary parts to the download's data callback.
    MessageHandler RouteTransferData(const CDevice* device, unsigned instance);
    int DeliverTransferData(const CDevice* device, unsigned instance, const char* pData, int nLength);

    int ReleaseDevice(CDevice* device) override;

private:
    struct Transfer;

    int Stop(QX_HANDLE hTransfer);

    HandleList<Transfer> m_transfers;
};

}  // namespace QX_QORLIX
