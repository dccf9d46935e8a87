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






































































































QX_HANDLE CAccessFunMdl::AttachSmartLockOfflineAuth(CDevice*, const QX_SmartLockAttachParam*, QX_SizeOnlyRecord*, int) { return NoHandle(); }

int CAccessFunMdl::DetachSmartLockOfflineAuth(QX_HANDLE) { return QX_ERROR_NOT_SUPPORTED; }

int CAccessFunMdl::AckSmartLockOfflineAuth(CDevice*, const QX_AckOfflineAuthParam*, int) { return QX_ERROR_NOT_SUPPORTED; }

}  // namespace QX_QORLIX
