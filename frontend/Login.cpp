// Login while the caller waits, and log-out.
#include "QXProtocolStack/Login.h"

#include <algorithm>
#include <cstring>
#include <ctime>

#include "QXProtocolStack/Texts.h"
#include "Utils/Log.h"
#include "Utils/Text.h"
#include "frontend/DeviceFunMdl.h"
#include "frontend/Include/Gate.h"
#include "frontend/Include/Operation.h"
#include "frontend/LastError.h"
#include "frontend/Manager.h"
#include "frontend/Operate.h"
#include "frontend/TcpSocket.h"

namespace QX_QORLIX {

static constexpr int kLogoutWaitTime = 50;

// The transport would cut a longer or larger one, and reach something else.
bool CDeviceFunMdl::IsAddress(const char* address, int port)
{
    return address && *address && strnlen(address, 128) < 128 && port > 0 && port <= 0xffff;
}

std::unique_ptr<CTcpSocket> CDeviceFunMdl::OpenConnection(const char* address, int port, const QX_NetworkParam& param)
{
    if (!m_open || !IsAddress(address, port)) return nullptr;
    auto socket = std::make_unique<CTcpSocket>(m_manager->GetSessionEngine(), param.nPacketBufferSize);
    for (int attempt = 0; attempt < param.nConnectTryNum; ++attempt)
        if (socket->Connect(address, port, param.nConnectTime) >= 0) return socket;
    return nullptr;
}

// Sends one stage and reads its answer: QX_OK, or the error with the reason that belongs to it.
static int RunStage(CTcpSocket& socket, CReqLogin& request, const LoginRequestInfo& info, int waitTime, int32_t& reason)
{
    request.SetLoginInfo(&info);
    int length = 0;
    const std::unique_ptr<char[]> packet(request.Serialize(&length));
    if (!packet) {
        reason = QX_LOGIN_UNKNOWN_REASON;
        return LOG_FAIL(QX_ERROR_NOT_SUPPORTED, "The device asks for a kind of password that is not known");
    }
    socket.ExpectAnswer();
    socket.Send(0, packet.get(), length);
    std::string answer;
    if (socket.WaitForAnswer(waitTime, &answer) != CTcpSocket::Wait::Answer) {
        reason = QX_LOGIN_NO_ANSWER;
        return QX_ERROR_LOGIN_TIMEOUT;
    }
    if (request.Deserialize(answer.c_str(), int(answer.size())) != QX_OK) {
        reason = QX_LOGIN_BAD_ANSWER;
        return QX_ERROR_ANSWER;
    }
    return QX_OK;
}

int CDeviceFunMdl::LoginDevice(const QX_LoginParam& in, QX_LoginResult& result, std::shared_ptr<CDevice>& device)
{
    const QX_NetworkParam param = GetNetworkParam();
    CReqLogin request;
    LoginRequestInfo info{};
    info.nLoginTime = int32_t(time(nullptr));

    const auto notConnected = [&] {
        result.emReason = QX_LOGIN_NOT_CONNECTED;
        return QX_ERROR_CONNECT;
    };
    auto socket = OpenConnection(in.pszAddress, in.nPort, param);
    if (!socket) return notConnected();

    if (!in.bSkipRedirect) {
        info.emStage = LoginRedirect;
        if (const int error = RunStage(*socket, request, info, param.nWaitTime, result.emReason)) return error;
        if (!request.GetAnswer()->bResult) {
            result.emReason = QX_LOGIN_NOT_REDIRECTED;
            return QX_ERROR_REDIRECT;
        }
        socket = OpenConnection(in.pszAddress, request.GetAnswer()->nRedirectPort, param);
        if (!socket) return notConnected();
    }

    const std::string localAddress = socket->GetLocalText();
    CopyStringToBuffer(localAddress, result.szLocalAddress, sizeof(result.szLocalAddress));
    info.pszLocalAddress = localAddress.c_str();
    info.pszUserName = in.pszUserName ? in.pszUserName : "";
    info.pszPassword = in.pszPassword ? in.pszPassword : "";
    info.emStage = LoginFirst;
    if (const int error = RunStage(*socket, request, info, param.nWaitTime, result.emReason)) return error;
    if (!request.GetAnswer()->bResult && request.GetAnswer()->emReason == kLoginChallenged) {
        info.emStage = LoginSecond;
        info.stuChallenge = request.GetAnswer()->stuChallenge;
        info.nSession = request.GetAnswer()->nSession;
        if (const int error = RunStage(*socket, request, info, param.nWaitTime, result.emReason)) return error;
    }
    if (!request.GetAnswer()->bResult) return result.emReason = request.GetAnswer()->emReason;
    result.emReason = QX_LOGIN_OK;

    device = std::make_shared<CDevice>(std::move(socket), in.pszAddress, in.nPort, in.pszUserName, in.pszPassword);
    device->SetAutoReconnect(in.bAutoReconnect != 0);
    Accept(*device, *request.GetAnswer(), false);
    QueryDeviceInfo(device.get(), result, param.nLoginQueryTime);
    device->SetLoginResult(result);
    return QX_OK;
}

// The device has accepted the login: the session works from here on.
void CDeviceFunMdl::Accept(CDevice& device, const LoginAnswer& answer, bool again)
{
    device.SetLogin(unsigned(answer.nSession), answer.stuChallenge);
    device.MakeSessionKey();

    int interval, silence;
    {
        const std::lock_guard lock(m_paramMutex);
        interval = m_keepAliveSeconds;
        silence = m_silenceSeconds;
    }
    CReqKeepLive keepAlive;
    keepAlive.SetKeepAliveInfo(answer.nSession, m_manager->GetNextRequestId(), interval);
    int length = 0;
    const std::unique_ptr<char[]> packet(keepAlive.Serialize(&length));
    CTcpSocket& socket = device.GetSocket();
    socket.SetHeartbeat(packet.get(), length, interval, silence);
    socket.SetAutoReconnect(device.IsAutoReconnect());
    socket.SetDevice(device.weak_from_this());
    device.SetOnline(again);
}

void CDeviceFunMdl::QueryDeviceInfo(CDevice* device, QX_LoginResult& result, int waitTime)
{
    const auto ask = [&](const char* method, int time, unsigned object, auto&& take) {
        JsonReqRes request(method);
        if (RunRequest(device, request, time, object) == QX_OK) take(std::as_const(request.GetResultParams()));
    };
    if (IsMethodSupported(device, "devVideoInput.factory.getCollect", waitTime)) {
        ask("devVideoInput.factory.getCollect", waitTime, 0, [&](const Value& params) {
            result.bVideoInputNum = TRUE;
            result.nVideoInputNum = params["channels"].asInt();
        });
    }
    ask("magicBox.getDeviceClass", waitTime, 0, [&](const Value& params) {
        result.emDeviceClass = ConvertStringToDeviceClass(params["type"].asString().c_str());
    });
    ask("magicBox.getDeviceType", waitTime, 0, [&](const Value& params) {
        CopyStringToBuffer(params["type"].asString(), result.szDeviceType, sizeof(result.szDeviceType));
    });
    const RemoteInstance alarm(device, "alarm");
    ask("alarm.getInSlots", 0, alarm.Id(),
        [&](const Value& params) { result.nAlarmInputNum = params["inputs"].asInt(); });
    ask("alarm.getOutSlots", 0, alarm.Id(),
        [&](const Value& params) { result.nAlarmOutputNum = params["outputs"].asInt(); });
}

// From here on the handle works. False: the library is being stopped.
bool CDeviceFunMdl::Enlist(const std::shared_ptr<CDevice>& device)
{
    m_devices.Add(device);
    if (!m_open) {
        if (m_devices.Take(device->handle)) device->Close();
        return false;
    }
    // The link may have fallen while nobody knew the session.
    if (!device->IsConnected()) {
        device->TellApplication();
        Reconnect(device);
    }
    return true;
}

QX_HANDLE CDeviceFunMdl::Login(const QX_LoginParam* pIn, QX_LoginResult* pOut)
{
    if (!pIn || !pOut) {
        CLastError::SetLastError(QX_ERROR_PARAMETER);
        return 0;
    }
    QX_LoginParam in{sizeof(in)};
    CopyLoginParam(pIn, &in);
    QX_LoginResult result{sizeof(result)};
    std::shared_ptr<CDevice> device;
    int error = LoginDevice(in, result, device);
    if (error == QX_OK) {
        // Before the session can be lost.
        SetNotice(in.cbDisconnect, in.dwUser);
        if (!Enlist(device)) {
            result.emReason = QX_LOGIN_NOT_CONNECTED;
            error = QX_ERROR_CONNECT;
        }
    }
    CopyLoginResult(&result, pOut);
    if (error == QX_OK) return device->handle;
    LOG_ERROR("Login to %s:%d failed: 0x%08x, reason %d", in.pszAddress ? in.pszAddress : "", in.nPort, unsigned(error),
              result.emReason);
    CLastError::SetLastError(error);
    return 0;
}

int CDeviceFunMdl::Logout(QX_HANDLE session)
{
    const std::shared_ptr<CDevice> device = BeginLogout(session);
    if (!device) {
        // Another thread may be logging it out. That may wait for this callback, which then does its share.
        std::unique_lock lock(m_logoutsMutex);
        if (!Gate::InCallback()) m_logoutEnded.wait(lock, [=, this] { return !m_logouts.contains(session); });
        const auto found = m_logouts.find(session);
        const std::shared_ptr<CDevice> leaving = found != m_logouts.end() ? found->second : nullptr;
        lock.unlock();
        if (leaving) Silence(*leaving);
        Gate::WaitFor(session);
        return QX_ERROR_HANDLE;
    }
    if (!Gate::InCallback()) {
        device->WaitForCalls();
        return EndLogout(device);
    }
    // The callback may run inside a call on this session, or another one may wait for it: the rest follows when the
    // last call has ended. The application hears nothing more from the session already.
    const int status = Silence(*device);
    device->SetOffline();
    const auto end = [this, device] { EndLogout(device); };
    const auto later = [this, end] {
        if (!m_manager->GetCloser().Post(end, true)) end();
    };
    if (!KTTools::Guarded("Putting off a log-out", [&] { device->WhenCallsEnded(later); })) end();
    return status;
}

std::shared_ptr<CDevice> CDeviceFunMdl::BeginLogout(QX_HANDLE session)
{
    const std::lock_guard lock(m_logoutsMutex);
    if (!IsListed(session)) return nullptr;
    std::shared_ptr<CDevice>& leaving = m_logouts[session];
    if ((leaving = m_devices.Take(session))) return leaving;
    m_logouts.erase(session);
    return nullptr;
}

// Ends what belongs to the session, and waits for its callbacks.
int CDeviceFunMdl::Silence(CDevice& device)
{
    device.GetGate().Close();
    const int status = m_manager->ReleaseDevice(&device);
    Gate::WaitFor(device.handle);
    return status;
}

int CDeviceFunMdl::EndLogout(const std::shared_ptr<CDevice>& device)
{
    StopReconnect(device.get());
    const int status = Silence(*device);
    KTTools::Guarded("Saying good-bye", [&] { SayGoodBye(*device); });
    KTTools::Guarded("Closing a session", [&] { device->Close(); });

    const std::lock_guard lock(m_logoutsMutex);
    m_logouts.erase(device->handle);
    m_logoutEnded.notify_all();
    return status;
}

// Closing resets the connection: the device reads the good-bye first, which its answer shows.
void CDeviceFunMdl::SayGoodBye(CDevice& device)
{
    if (!device.GetSocket().IsConnected()) return;
    CReqLogout request;
    Stamp(&device, request);
    int length = 0;
    const std::unique_ptr<char[]> packet(request.Serialize(&length));
    const auto answer = std::make_shared<COperate>();
    device.AddOperate(request.GetId(), answer);
    if (packet && device.GetSocket().Send(0, packet.get(), length) >= 0) answer->Wait(kLogoutWaitTime);
}

}  // namespace QX_QORLIX
