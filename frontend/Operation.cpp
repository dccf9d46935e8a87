#include "frontend/Include/Operation.h"

#include "Utils/Log.h"
#include "frontend/DeviceFunMdl.h"
#include "frontend/Manager.h"

namespace QX_QORLIX {

bool IsOffered(CDevice* device, const IPDU& request, int waitTime)
{
    return CManager::Instance().GetDeviceFunMdl()->IsMethodSupported(device, request.GetMethod(), waitTime);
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

RemoteInstance::RemoteInstance(CDevice* device, const char* service, IPDU& open, int waitTime)
    : m_device(device), m_destroy(std::string(service) + ".destroy"), m_status(RunRequest(device, open, waitTime))
{
    if (m_status == QX_OK) m_id = open.GetObject();
}

RemoteInstance::RemoteInstance(CDevice* device, const char* service, int waitTime)
    : m_device(device), m_destroy(std::string(service) + ".destroy")
{
    InstanceRequest open((std::string(service) + ".factory.instance").c_str());
    m_status = RunRequest(device, open, waitTime);
    if (m_status == QX_OK) m_id = open.GetObject();
}

RemoteInstance::~RemoteInstance()
{
    if (m_id == 0) return;
    IPDU destroy(m_destroy.c_str());
    Stamp(m_device, destroy, m_id);
    CManager::Instance().GetDeviceFunMdl()->SendOnly(m_device, destroy);
}

unsigned RemoteInstance::Keep()
{
    return std::exchange(m_id, 0);
}

}  // namespace QX_QORLIX
