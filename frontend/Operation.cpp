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

static void Destroy(CDevice* device, const std::string& service, unsigned login, unsigned id)
{
    // In a later login the number may belong to another instance.
    if (id == 0 || login != device->GetLoginCount()) return;
    KTTools::Guarded("Closing an instance", [&] {
        IPDU destroy((service + ".destroy").c_str());
        Stamp(device, destroy, id);
        CManager::Instance().GetDeviceFunMdl()->SendOnly(device, destroy);
    });
}

void DestroyWhenLate(CDevice* device, IPDU& open, const std::string& service)
{
    const unsigned login = device->GetLoginCount();
    // The session holds this until the answer comes, so this must not hold the session.
    open.whenLate = [=, &last = device->LastInstance(service)](const RequestInfo&, const char* text, int length) {
        InstanceRequest opened("");
        if (opened.Deserialize(text, length) == QX_OK && last != CDevice::InstanceKey(login, opened.GetObject()))
            Destroy(device, service, login, opened.GetObject());
    };
}

RemoteInstance::RemoteInstance(CDevice* device, const char* service, IPDU& open, int waitTime)
    : m_device(device), m_service(service), m_login(device->GetLoginCount())
{
    Open(open, waitTime);
}

RemoteInstance::RemoteInstance(CDevice* device, const char* service, int waitTime)
    : m_device(device), m_service(service), m_login(device->GetLoginCount())
{
    InstanceRequest open((m_service + ".factory.instance").c_str());
    Open(open, waitTime);
}

void RemoteInstance::Open(IPDU& open, int waitTime)
{
    DestroyWhenLate(m_device, open, m_service);
    m_status = RunRequest(m_device, open, waitTime);
    if (m_status != QX_OK) return;
    m_id = open.GetObject();
    m_device->LastInstance(m_service) = CDevice::InstanceKey(m_login, m_id);
}

RemoteInstance::~RemoteInstance()
{
    uint64_t mine = CDevice::InstanceKey(m_login, m_id);
    if (m_id != 0) m_device->LastInstance(m_service).compare_exchange_strong(mine, 0);
    Destroy(m_device, m_service, m_login, m_id);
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
