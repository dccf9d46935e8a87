// Operations that nobody has built yet. Delete the line of yours, and leave the empty lines: then nobody meets a
// conflict.
// clang-format off
#include "frontend/ConfigFunMdl.h"
#include "frontend/QueryLogFunMdl.h"
#include "frontend/AlarmFunMdl.h"
#include "frontend/UserMgrFunMdl.h"
#include "frontend/ControlFunMdl.h"
#include "frontend/TalkFunMdl.h"
#include "frontend/FileManagerMdl.h"
#include "frontend/AccessFunMdl.h"
#include "frontend/LastError.h"

namespace QX_QORLIX {

namespace {
[[maybe_unused]] QX_HANDLE NoHandle() { CLastError::SetLastError(QX_ERROR_NOT_SUPPORTED); return 0; }
}
























































QX_HANDLE CQueryLogFunMdl::QueryLog(CDevice*, const QX_LogQueryCondition*, int) { return NoHandle(); }

int CQueryLogFunMdl::GetNextLog(QX_HANDLE, const QX_LogNextParam*, QX_LogNextResult*, int) { return QX_ERROR_NOT_SUPPORTED; }

int CQueryLogFunMdl::QueryLogCount(QX_HANDLE, QX_LogCountInfo*, int) { return QX_ERROR_NOT_SUPPORTED; }

int CQueryLogFunMdl::StopQueryLog(QX_HANDLE) { return QX_ERROR_NOT_SUPPORTED; }































QX_HANDLE CFileManagerMdl::StartUpLoadFile(CDevice*, const QX_UploadFileParam*, int) { return NoHandle(); }

QX_HANDLE CFileManagerMdl::StartDownLoadFile(CDevice*, const QX_DownloadFileParam*, int) { return NoHandle(); }

int CFileManagerMdl::StopUpLoadFile(QX_HANDLE) { return QX_ERROR_NOT_SUPPORTED; }

int CFileManagerMdl::StopDownLoadFile(QX_HANDLE) { return QX_ERROR_NOT_SUPPORTED; }

int CFileManagerMdl::GetFileList(CDevice*, const QX_FileDirectoryParam*, QX_FileNameList*, int) { return QX_ERROR_NOT_SUPPORTED; }

int CFileManagerMdl::RemoveRemoteFiles(CDevice*, const QX_RemoveFilesParam*, QX_SizeOnlyRecord*, int) { return QX_ERROR_NOT_SUPPORTED; }

QX_HANDLE CAccessFunMdl::FindRecordSet(CDevice*, const QX_FindRecordParam*, QX_SizeOnlyRecord*, int) { return NoHandle(); }

int CAccessFunMdl::FindNextRecordSet(QX_HANDLE, const QX_FindNextRecordParam*, QX_FindNextRecordResult*, int) { return QX_ERROR_NOT_SUPPORTED; }

int CAccessFunMdl::QueryRecordSetSize(QX_HANDLE, QX_RecordSetSizeInfo*, int) { return QX_ERROR_NOT_SUPPORTED; }

int CAccessFunMdl::FindCloseRecordSet(QX_HANDLE) { return QX_ERROR_NOT_SUPPORTED; }

int CAccessFunMdl::InsertAccessControlCards(CDevice*, int, const QX_AccessCardInfo*, int32_t*, int) { return QX_ERROR_NOT_SUPPORTED; }

int CAccessFunMdl::ClearRepeatEnter(CDevice*, const char*, int) { return QX_ERROR_NOT_SUPPORTED; }

QX_HANDLE CAccessFunMdl::AttachSmartLockOfflineAuth(CDevice*, const QX_SmartLockAttachParam*, QX_SizeOnlyRecord*, int) { return NoHandle(); }

int CAccessFunMdl::DetachSmartLockOfflineAuth(QX_HANDLE) { return QX_ERROR_NOT_SUPPORTED; }

int CAccessFunMdl::AckSmartLockOfflineAuth(CDevice*, const QX_AckOfflineAuthParam*, int) { return QX_ERROR_NOT_SUPPORTED; }

}  // namespace QX_QORLIX
