#include "frontend/Include/OpenService.h"

#include "Utils/Guarded.h"
#include "frontend/Manager.h"

namespace QX_QORLIX {

SessionCall OpenService::Use() const
{
    if (instance.IsForgotten()) return {};
    return CManager::Instance().GetDeviceFunMdl()->CheckDevice(device->handle);
}

int OpenService::AskForMore(IPDU& request, int waitTime)
{
    if (const int gap = m_gap) return gap;
    int status = QX_ERROR_MEMORY;
    KTTools::Guarded("Asking for more", [&] { status = RunRequest(device.get(), request, waitTime, instance.Id()); });
    // After these the device has sent nothing, and the next request brings what this one should have.
    const bool isRefused = status == QX_ERROR_FAILED;
    const bool isUnsent = status == QX_ERROR_SEND || status == QX_ERROR_ENCRYPT;
    if (status != QX_OK && !isRefused && !isUnsent) m_gap = status;
    return status;
}

}  // namespace QX_QORLIX
