#include "frontend/Include/OpenService.h"

#include "frontend/Manager.h"

namespace QX_QORLIX {

SessionCall OpenService::Use() const
{
    if (instance.IsForgotten()) return {};
    return CManager::Instance().GetDeviceFunMdl()->CheckDevice(device->handle);
}

}  // namespace QX_QORLIX
