// Files of a device: lists, transfers, removal.
#pragma once

#include "api/Qorlix.h"
#include "frontend/FunMdl.h"

namespace QX_QORLIX {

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
};

}  // namespace QX_QORLIX
