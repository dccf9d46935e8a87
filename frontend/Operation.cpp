#include "frontend/Include/Operation.h"

#include "Utils/Guarded.h"
#include "Utils/Log.h"
#include "frontend/DeviceFunMdl.h"
#include "frontend/LastError.h"
#include "frontend/Manager.h"

namespace QX_QORLIX {

int CheckOffered(CDevice* device, const IPDU& request, int waitTime)
{
    return CManager::Instance().GetDeviceFunMdl()->CheckMethod(device, request.GetMethod(), waitTime);
}

void Stamp(CDevice* device, IPDU& request, unsigned object)
{
    const RequestInfo info{device->GetSessionId(), uint32_t(CManager::Instance().GetNextRequestId()), object};
    request.SetRequestInfo(&info);
}

int RunRequest(CDevice* device, IPDU& request, int waitTime, unsigned object)
{
    Stamp(device, request, object);
    return CManager::Instance().GetDeviceFunMdl()->SendAndWait(device, request, waitTime);
}

int RunRequestWithBinary(CDevice* device, IPDU& request, int waitTime, unsigned object, const char* binary,
                         int binaryLength, bool secure)
{
    Stamp(device, request, object);
    return CManager::Instance().GetDeviceFunMdl()->SendAndWaitWithBinary(device, request, waitTime, binary,
                                                                         binaryLength, secure);
}

int CheckRecords(const void* pIn, const void* pOut)
{
    if (pIn && pOut) return QX_OK;
    return LOG_FAIL(QX_ERROR_PARAMETER, "Parameter is null, Inparam = %p, Outparam = %p", pIn, pOut);
}

QX_HANDLE NoHandle(int error)
{
    CLastError::SetLastError(error);
    return 0;
}

RemoteInstance::RemoteInstance(CDevice* device, const char* service, IPDU& open, int waitTime)
    : m_device(device),
      m_destroy(std::string(service) + ".destroy"),
      m_login(device->GetLoginCount()),
      m_status(RunRequest(device, open, waitTime))
{
    if (m_status == QX_OK) m_id = open.GetObject();
}

RemoteInstance::RemoteInstance(CDevice* device, const char* service, int waitTime)
    : m_device(device), m_destroy(std::string(service) + ".destroy"), m_login(device->GetLoginCount())
{
    InstanceRequest open((std::string(service) + ".factory.instance").c_str());
    m_status = RunRequest(device, open, waitTime);
    if (m_status == QX_OK) m_id = open.GetObject();
}

RemoteInstance::~RemoteInstance()
{
    // The number may be somebody else's in the next login.
    if (m_id == 0 || IsForgotten()) return;
    KTTools::Guarded("Closing an instance", [this] {
        IPDU destroy(m_destroy.c_str());
        Stamp(m_device, destroy, m_id);
        CManager::Instance().GetDeviceFunMdl()->SendOnly(m_device, destroy);
    });
}

bool RemoteInstance::IsForgotten() const
{
    return m_login != m_device->GetLoginCount();
}

unsigned RemoteInstance::Keep()
{
    return std::exchange(m_id, 0);
}

}  // namespace QX_QORLIX
