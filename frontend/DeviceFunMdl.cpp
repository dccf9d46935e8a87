#include "frontend/DeviceFunMdl.h"

#include <algorithm>
#include <cstring>

#include "QXProtocolStack/System.h"
#include "Utils/KeyMaterial.h"
#include "Utils/Log.h"
#include "Utils/ParamConvert.h"
#include "frontend/Include/Operation.h"
#include "frontend/LastError.h"
#include "frontend/Manager.h"
#include "frontend/TcpSocket.h"

namespace QX_QORLIX {

SessionCall::SessionCall(std::shared_ptr<CDevice> device) : m_device(std::move(device))
{
    if (m_device) m_device->BeginCall();
}

SessionCall::~SessionCall()
{
    if (m_device) KTTools::Guarded("Ending a call", [this] { m_device->EndCall(); });
}

CDeviceFunMdl::CDeviceFunMdl(CManager* manager) : IFunMdl(manager) {}

CDeviceFunMdl::~CDeviceFunMdl() = default;

int CDeviceFunMdl::Init()
{
    m_loginsStop = false;
    if (m_loginThread.Create([this] { RunLogins(); }) != 0) return LOG_FAIL(-1, "The login thread cannot be started");
    m_open = true;
    return QX_OK;
}

int CDeviceFunMdl::Cleanup()
{
    m_open = false;
    StopLogins();
    int status = QX_OK;
    std::vector<std::shared_ptr<CDevice>> taken = m_devices.All();
    // All at once: no new call begins on one while another is waited for.
    std::erase_if(taken, [this](const auto& device) { return !BeginLogout(device->handle); });
    for (const auto& device : taken) {
        device->WaitForCalls();
        if (EndLogout(device) != QX_OK) status = QX_ERROR_CLEANUP;
    }
    SetNotice(nullptr, 0);
    std::unique_lock lock(m_logoutsMutex);
    m_logoutEnded.wait(lock, [this] { return m_logouts.empty(); });  // those of other threads
    return status;
}

void CDeviceFunMdl::Abandon()
{
    m_open = false;
    for (const auto& device : m_devices.All()) device->Close();
    StopLogins();
}

SessionCall CDeviceFunMdl::CheckDevice(QX_HANDLE session)
{
    SessionCall call(m_devices.Find(session));
    // A log-out that came in between has not seen the call.
    if (call && !IsListed(session)) return {};
    return call;
}

void CDeviceFunMdl::HeartbeatAll()
{
    for (const auto& device : m_devices.All()) {
        if (device->IsConnected()) device->GetSocket().Step();
        device->EndLateOperates();
    }
}

void CDeviceFunMdl::SetNetworkParam(const QX_NetworkParam* param)
{
    if (!param) return;
    QX_NetworkParam given{sizeof(given)};
    ParamConvert(param, &given);
    const std::lock_guard lock(m_paramMutex);
    for (int32_t QX_NetworkParam::*value :
         {&QX_NetworkParam::nWaitTime, &QX_NetworkParam::nConnectTime, &QX_NetworkParam::nConnectTryNum,
          &QX_NetworkParam::nLoginQueryTime, &QX_NetworkParam::nPacketBufferSize}) {
        if (given.*value > 0) m_param.*value = given.*value;
    }
}

QX_NetworkParam CDeviceFunMdl::GetNetworkParam() const
{
    const std::lock_guard lock(m_paramMutex);
    return m_param;
}

void CDeviceFunMdl::SetKeepAlive(int interval, int timeout)
{
    const std::lock_guard lock(m_paramMutex);
    m_keepAliveSeconds = interval;
    m_silenceSeconds = timeout;
}

void CDeviceFunMdl::SetNotice(QX_DisconnectCallback callback, uint64_t user)
{
    const std::lock_guard lock(m_paramMutex);
    m_notice = {callback, user};
}

void CDeviceFunMdl::CallDisconnect(CDevice& device, bool connected)
{
    Notice notice;
    {
        const std::lock_guard lock(m_paramMutex);
        notice = m_notice;
    }
    if (!notice.callback) return;
    device.GetGate().Call(
        [&] { notice.callback(device.handle, connected, device.GetIp().c_str(), device.GetPort(), notice.user); });
}

// ---- What a device offers ----

int CDeviceFunMdl::AskMethod(CDevice* device, const char* method, int waitTime)
{
    const std::string service(method, strcspn(method, "."));
    CDevice::Names names = device->GetNames(service);
    if (!names) {
        CReqGetAllMethodList request((service + ".listMethod").c_str());
        const int status = RunRequest(device, request, waitTime);
        // A refusal is an answer; what cannot be read is none.
        if (status != QX_OK) return status == QX_ERROR_FAILED ? QX_ERROR_NOT_SUPPORTED : status;
        // Only what the device has told is remembered.
        device->SetNames(service, std::move(request.out.value));
        names = device->GetNames(service);
    }
    return std::find(names->begin(), names->end(), method) != names->end() ? QX_OK : QX_ERROR_NOT_SUPPORTED;
}

int CDeviceFunMdl::CheckMethod(CDevice* device, const char* method, int waitTime)
{
    if (!device || !method) return QX_ERROR_NOT_SUPPORTED;
    const int status = AskMethod(device, method, waitTime);
    return status == QX_OK || IsOldDoorStation(device, waitTime) ? QX_OK : status;
}

// Door stations built until August 2015 do not list all their methods.
bool CDeviceFunMdl::IsOldDoorStation(CDevice* device, int waitTime)
{
    static constexpr char kKey[] = "?old door station";
    if (const CDevice::Names known = device->GetNames(kKey)) return !known->empty();

    JsonReqRes type("magicBox.getDeviceType");
    if (RunRequest(device, type, waitTime) != QX_OK) return false;
    bool old = false;
    if (std::as_const(type.GetResultParams())["type"].asString().find("ZRQ") != std::string::npos) {
        const RemoteInstance instance(device, "magicBox", waitTime);
        JsonReqRes version("magicBox.getSoftwareVersion");
        if (RunRequest(device, version, waitTime, instance.Id()) != QX_OK) return false;
        const std::string date = std::as_const(version.GetResultParams())["version"]["BuildDate"].asString();
        int year = 0, month = 0, day = 0;
        old = sscanf(date.c_str(), "%4d-%2d-%2d", &year, &month, &day) == 3 &&
              (year * 100 + month) * 100 + day <= 20150801;
    }
    device->SetNames(kKey, std::vector<std::string>(old ? 1 : 0));
    return old;
}

// ---- Requests of the application's own ----

int CDeviceFunMdl::TransmitInfo(CDevice* device, const QX_TransmitInParam* pIn, QX_TransmitOutParam* pOut, int waitTime)
{
    if (!device || !pIn || !pOut) return QX_ERROR_PARAMETER;
    QX_TransmitInParam in{sizeof(in)};
    QX_TransmitOutParam out{sizeof(out)};
    CopyTransmitInParam(pIn, &in);
    CopyTransmitOutParam(pOut, &out);
    if (!in.pInJsonBuffer || !out.pOutBuffer) {
        return LOG_FAIL(QX_ERROR_PARAMETER, "Invalid Param. pInJsonBuffer:%p, pOutBuffer:%p",
                        static_cast<const void*>(in.pInJsonBuffer), static_cast<void*>(out.pOutBuffer));
    }
    if (in.nInJsonBufferSize < 1 || out.nOutBufferSize < 1) {
        return LOG_FAIL(QX_ERROR_PARAMETER, "Invalid Param. nInJsonBufferSize:%d, nOutBufferSize:%d",
                        in.nInJsonBufferSize, out.nOutBufferSize);
    }
    if (in.nInBinaryLength < 0 || (in.nInBinaryLength > 0 && !in.pInBinary)) return QX_ERROR_PARAMETER;

    CReqTransmit request;
    request.SetParams(&in, &out);
    const int status =
        RunRequestWithBinary(device, request, waitTime, 0, in.pInBinary, in.nInBinaryLength, in.bSecure != 0);
    CopyTransmitOutParam(request.GetOutParam(), pOut);
    return status;
}

int CDeviceFunMdl::GetDevSelfTest(CDevice* device, const QX_DevSelfTestParam* pIn, QX_DevSelfTestResult* pOut,
                                  int waitTime)
{
    if (!device || !pIn || !pOut) {
        return LOG_FAIL(QX_ERROR_PARAMETER, "Illegal param.device:%p, pInParam:%p, pOutParam:%p",
                        static_cast<void*>(device), static_cast<const void*>(pIn), static_cast<void*>(pOut));
    }
    QX_DevSelfTestParam in{sizeof(in)};
    ParamConvert(pIn, &in);
    Value params;
    params["selfTestItem"] = in.nSelfTestItem;
    JsonReqRes request("AccessAppHelper.devSelfTest");
    request.SetParams(params);
    const int status = RunRequest(device, request, waitTime);
    if (status != QX_OK) return status;
    const QX_DevSelfTestResult out{sizeof(out), std::as_const(request.GetResultParams())["selfTestResult"].asUInt()};
    ParamConvert(&out, pOut);
    return QX_OK;
}

int CDeviceFunMdl::SetSecureTransmitKeyLength(const QX_SecureKeyLengthParam* pIn, QX_SizeOnlyRecord* pOut)
{
    if (!pIn || pIn->dwSize < sizeof(*pIn) || !pOut || pOut->dwSize == 0) return QX_ERROR_PARAMETER;
    switch (pIn->emKeyLength) {
        case QX_SECURE_KEY_DEFAULT:
        case QX_SECURE_KEY_128:
            m_keyLengthChoice = KeyLength16;
            return QX_OK;
        case QX_SECURE_KEY_192:
            m_keyLengthChoice = KeyLength24;
            return QX_OK;
        case QX_SECURE_KEY_256:
            m_keyLengthChoice = KeyLength32;
            return QX_OK;
        default:
            return QX_ERROR_PARAMETER;
    }
}

}  // namespace QX_QORLIX
