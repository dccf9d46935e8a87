#include "frontend/DeviceFunMdl.h"

#include <algorithm>
#include <cstring>
#include <tuple>

#include "QXProtocolStack/SelfTest.h"
#include "QXProtocolStack/System.h"
#include "Utils/KeyMaterial.h"
#include "Utils/Log.h"
#include "Utils/ParamConvert.h"
#include "frontend/ConfigFunMdl.h"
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
    if (!m_teller.Start() || m_loginThread.Create([this] { RunLogins(); }) != 0)
        return LOG_FAIL(-1, "The login thread cannot be started");
    m_closing = false;
    m_open = true;
    return QX_OK;
}

void CDeviceFunMdl::BeginCleanup()
{
    m_open = false;
    ++m_run;
    for (const auto& [handle, device] : m_unlisted.TakeAll()) device->Close();
}

int CDeviceFunMdl::Cleanup()
{
    m_open = false;
    StopLogins();
    int status = QX_OK;
    m_closing = true;  // for all sessions at once: no new call begins while this waits for one of them
    for (const auto& device : m_devices.All()) device->WaitForCalls();
    std::vector<std::shared_ptr<CDevice>> leaving;
    for (const auto& device : m_devices.All()) {
        if (!BeginLogout(device->handle)) continue;
        const bool together = KTTools::Guarded("Logging out together", [&] { leaving.push_back(device); });
        if (!together && EndLogouts({&device, 1}) != QX_OK) status = QX_ERROR_CLEANUP;
    }
    if (EndLogouts(leaving) != QX_OK) status = QX_ERROR_CLEANUP;
    SetNotice(nullptr, 0);
    std::unique_lock lock(m_logoutsMutex);
    m_logoutEnded.wait(lock, [this] { return m_logouts.All().empty(); });  // log-outs on other threads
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
    // A log-out that began in between does not wait for this call.
    if (call && (m_closing || !IsListed(session))) return {};
    return call;
}

void CDeviceFunMdl::HeartbeatAll()
{
    const auto step = [this](const std::shared_ptr<CDevice>& device) {
        device->TellApplication();
        if (device->IsConnected())
            device->GetSocket().KeepAlive();
        else
            Reconnect(device);
        device->EndLateOperates();
    };
    // Calls may still wait on these sessions, until the link is found to be dead.
    const auto watch = [](const std::shared_ptr<CDevice>& device) {
        device->GetSocket().KeepAlive();
        device->EndLateOperates();
    };
    const auto forAll = [](const HandleList<CDevice>& list, const auto& work) {
        for (const auto& device : list.All()) KTTools::Guarded("Keeping a session alive", [&] { work(device); });
    };
    forAll(m_devices, step);
    forAll(m_logouts, watch);
    forAll(m_unlisted, watch);
}

void CDeviceFunMdl::PostCloseDevice(const CTcpSocket* connection, int flag, CDevice* device)
{
    if (!connection || flag != 0 || !device) return;
    const auto close = [this, session = device->handle] {
        if (const auto listed = m_devices.Find(session)) listed->CloseSubConnections();
    };
    m_manager->GetCloser().Post(close, true);
}

void CDeviceFunMdl::SetNetworkParam(const QX_NetworkParam* param)
{
    if (!param) return;
    QX_NetworkParam given{sizeof(given)};
    ParamConvert(param, &given);
    const std::lock_guard lock(m_paramMutex);
    for (int32_t QX_NetworkParam::* value :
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

int CDeviceFunMdl::ListMethods(CDevice* device, std::vector<std::string>* names, const char* listMethod, int waitTime)
{
    if (!device || !names || !listMethod) return QX_ERROR_PARAMETER;
    names->clear();
    CReqGetAllMethodList request(listMethod);
    const int status = RunRequest(device, request, waitTime);
    if (status == QX_OK) *names = std::move(request.out.value);
    return status;
}

int CDeviceFunMdl::AskMethod(CDevice* device, const char* method, int waitTime)
{
    const std::string service(method, strcspn(method, "."));
    const unsigned login = device->GetLoginCount();
    CDevice::Names names = device->GetNames(service);
    if (!names) {
        IfSupported<CReqGetAllMethodList> request((service + ".listMethod").c_str());
        if (const int status = RunRequest(device, request, waitTime)) return status;
        // Only a list that the device has sent is remembered.
        names = device->SetNames(service, std::move(request.out.value), login);
    }
    return std::find(names->begin(), names->end(), method) != names->end() ? QX_OK : QX_ERROR_NOT_SUPPORTED;
}

int CDeviceFunMdl::CheckMethod(CDevice* device, const char* method, int waitTime)
{
    if (!device || !method) return QX_ERROR_NOT_SUPPORTED;
    const int listed = AskMethod(device, method, waitTime);
    if (listed == QX_OK || IsUnanswered(listed)) return listed;
    const int old = CheckOldDoorStation(device, waitTime);
    return old == QX_OK || IsUnanswered(old) ? old : listed;
}

// Door stations built until August 2015 do not list all their methods. QX_OK: this is one.
int CDeviceFunMdl::CheckOldDoorStation(CDevice* device, int waitTime)
{
    static constexpr char kKey[] = "?old door station";
    const unsigned login = device->GetLoginCount();
    if (const CDevice::Names known = device->GetNames(kKey)) return known->empty() ? QX_ERROR_NOT_SUPPORTED : QX_OK;

    CConfigFunMdl& config = *m_manager->GetConfigFunMdl();
    std::string type;
    if (const int status = config.GetDeviceType(device, &type, waitTime)) return status;
    bool old = false;
    if (type.find("ZRQ") != std::string::npos) {
        QX_TimeInfo built{sizeof(built)};
        if (const int status = config.GetSoftwareVersion(device, nullptr, &built, nullptr, waitTime)) return status;
        old = built.nYear > 0 &&
              std::tuple<int, int, int>(built.nYear, built.nMonth, built.nDay) <= std::tuple(2015, 8, 1);
    }
    device->SetNames(kKey, std::vector<std::string>(old ? 1 : 0), login);
    return old ? QX_OK : QX_ERROR_NOT_SUPPORTED;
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
    Stamp(device, request);
    const Terms terms{
        waitTime, {in.pInBinary, size_t(in.nInBinaryLength)}, in.bSecure != 0, size_t(out.nOutBufferSize)};
    const int status = ExchangeWithBinary(device, request, terms);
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
    CReqAccessAppHelperDevSeflTest request;
    CopyDevSelfTestParam(pIn, &request.in);
    const int status = RunRequestWithBinary(device, request, waitTime);
    if (status == QX_OK) CopyDevSelfTestResult(&request.out, pOut);
    return status;
}

int CDeviceFunMdl::SetSecureTransmitKeyLength(const QX_SecureKeyLengthParam* pIn, QX_SizeOnlyRecord* pOut)
{
    if (!IsGiven(pIn) || !IsGiven(pOut)) return QX_ERROR_PARAMETER;
    QX_SecureKeyLengthParam in{sizeof(in)};
    CopyFields(pIn, &in, &QX_SecureKeyLengthParam::emKeyLength);
    switch (in.emKeyLength) {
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
