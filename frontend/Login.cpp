// Login while the caller waits, and log-out.
#include "QXProtocolStack/Login.h"

#include <ctime>
#include <tuple>

#include "Utils/Log.h"
#include "Utils/Text.h"
#include "frontend/AlarmFunMdl.h"
#include "frontend/ConfigFunMdl.h"
#include "frontend/DeviceFunMdl.h"
#include "frontend/Include/Gate.h"
#include "frontend/Include/Operation.h"
#include "frontend/Manager.h"
#include "frontend/Operate.h"
#include "frontend/RealPlayFunMdl.h"
#include "frontend/TcpSocket.h"

namespace QX_QORLIX {

static constexpr std::chrono::milliseconds kLogoutWaitTime{50};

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

int CDeviceFunMdl::LoginDevice(CDevice& device, const QX_LoginParam& in, unsigned run, QX_LoginResult& result)
{
    const QX_NetworkParam param = GetNetworkParam();
    CReqLogin request;
    LoginRequestInfo info{};
    info.nLoginTime = int32_t(time(nullptr));

    CTcpSocket& socket = device.GetSocket();
    ConnectParam connect{device.GetIp(), in.nPort, param.nPacketBufferSize, param.nConnectTime, param.nConnectTryNum};
    socket.SetConnectTime(param.nConnectTime);  // also for a lost link
    const Patience running = [=, this] { return IsRunning(run); };
    const auto notConnected = [&] {
        result.emReason = QX_LOGIN_NOT_CONNECTED;
        return QX_ERROR_CONNECT;
    };
    if (!running() || !connect.Connect(socket, running)) return notConnected();

    if (!in.bSkipRedirect) {
        info.emStage = LoginRedirect;
        if (const int error = RunStage(socket, request, info, param.nWaitTime, result.emReason)) return error;
        if (!request.GetAnswer()->bResult) {
            result.emReason = QX_LOGIN_NOT_REDIRECTED;
            return QX_ERROR_REDIRECT;
        }
        connect.port = request.GetAnswer()->nRedirectPort;
        socket.Disconnect();
        if (!connect.Connect(socket, running)) return notConnected();
    }

    const std::string localAddress = socket.GetLocalText();
    CopyStringToBuffer(localAddress, result.szLocalAddress, sizeof(result.szLocalAddress));
    info.pszLocalAddress = localAddress.c_str();
    info.pszUserName = in.pszUserName ? in.pszUserName : "";
    info.pszPassword = in.pszPassword ? in.pszPassword : "";
    info.emStage = LoginFirst;
    if (const int error = RunStage(socket, request, info, param.nWaitTime, result.emReason)) return error;
    if (!request.GetAnswer()->bResult && request.GetAnswer()->emReason == kLoginChallenged) {
        info.emStage = LoginSecond;
        info.stuChallenge = request.GetAnswer()->stuChallenge;
        info.nSession = request.GetAnswer()->nSession;
        if (const int error = RunStage(socket, request, info, param.nWaitTime, result.emReason)) return error;
    }
    if (!request.GetAnswer()->bResult) return result.emReason = request.GetAnswer()->emReason;
    result.emReason = QX_LOGIN_OK;

    device.SetAutoReconnect(in.bAutoReconnect != 0);
    device.SetRedirected(!in.bSkipRedirect);
    const LoginAnswer& answer = *request.GetAnswer();
    Accept(device, answer, answer.nSession != 0 ? answer.nSession : info.nSession, false);
    if (running()) QueryDeviceInfo(&device, result, param.nLoginQueryTime);
    device.SetLoginResult(result);
    return QX_OK;
}

// The device has accepted the login: the session works from here on.
void CDeviceFunMdl::Accept(CDevice& device, const LoginAnswer& answer, int32_t sessionId, bool again)
{
    device.SetLogin(unsigned(sessionId), answer.stuChallenge);

    int interval, silence;
    {
        const std::lock_guard lock(m_paramMutex);
        interval = m_keepAliveSeconds;
        silence = m_silenceSeconds;
    }
    CReqKeepLive keepAlive;
    const int keepAliveId = m_manager->GetNextRequestId();
    keepAlive.SetKeepAliveInfo(sessionId, keepAliveId, interval);
    device.SetKeepAliveId(unsigned(keepAliveId));
    int length = 0;
    const std::unique_ptr<char[]> packet(keepAlive.Serialize(&length));
    CTcpSocket& socket = device.GetSocket();
    // Without it the device would end the session after a while.
    if (socket.SetHeartbeat(packet.get(), length, interval, silence) != 0) throw std::bad_alloc();
    socket.SetAutoReconnect(device.IsAutoReconnect());
    socket.SetDevice(device.weak_from_this());
    device.SetOnline(again);
}

// What the device does not report stays empty.
void CDeviceFunMdl::QueryDeviceInfo(CDevice* device, QX_LoginResult& result, int waitTime)
{
    CConfigFunMdl& config = *m_manager->GetConfigFunMdl();
    result.bVideoInputNum = IsMethodSupported(device, "devVideoInput.factory.getCollect", waitTime) &&
                            config.GetVideoInputCount(device, &result.nVideoInputNum, waitTime) == QX_OK;
    config.GetDeviceClassAndType(device, &result.emDeviceClass, result.szDeviceType, sizeof(result.szDeviceType),
                                 waitTime);
    m_manager->GetAlarmFunMdl()->GetAlarmSlotCounts(device, &result.nAlarmInputNum, &result.nAlarmOutputNum);
}

// From here on the handle works. False: the library was stopped since the login began.
bool CDeviceFunMdl::Enlist(const std::shared_ptr<CDevice>& device, unsigned run)
{
    m_devices.AddUnbound(device);
    if (!IsRunning(run)) {
        if (m_devices.Take(device->handle)) device->Close();
        return false;
    }
    // The link may have been lost before the session was listed, when nobody watched it.
    if (!device->IsConnected()) {
        device->TellApplication();
        Reconnect(device);
    }
    return true;
}

QX_HANDLE CDeviceFunMdl::Login(const QX_LoginParam* pIn, QX_LoginResult* pOut)
{
    if (!pIn || !pOut) return NoHandle(QX_ERROR_PARAMETER);
    QX_LoginParam in{sizeof(in)};
    CopyLoginParam(pIn, &in);
    QX_LoginResult result{sizeof(result)};
    const unsigned run = m_run;
    const auto device = std::make_shared<CDevice>(
        std::make_unique<CTcpSocket>(m_manager->GetSessionEngine(), GetNetworkParam().nPacketBufferSize), in.pszAddress,
        in.nPort, in.pszUserName, in.pszPassword);
    // From here on a clean-up finds and closes it, which ends whatever the login waits for.
    m_unlisted.AddUnbound(device);
    int error = QX_OK;
    if (!KTTools::Guarded("Logging in", [&] { error = LoginDevice(*device, in, run, result); })) {
        result.emReason = QX_LOGIN_NO_MEMORY;
        error = QX_ERROR_MEMORY;
    }
    m_unlisted.Take(device->handle);
    if (error == QX_OK) {
        // Before the session can be lost, and never after the clean-up that forgets it.
        const std::lock_guard lock(m_paramMutex);
        if (IsRunning(run)) m_notice = {in.cbDisconnect, in.dwUser};
    }
    if (error == QX_OK ? !Enlist(device, run) : !IsRunning(run)) {
        result.emReason = QX_LOGIN_NOT_CONNECTED;
        error = QX_ERROR_CONNECT;
    }
    CopyLoginResult(&result, pOut);
    if (error == QX_OK) return device->handle;
    LOG_ERROR("Login to %s:%d failed: 0x%08x, reason %d", in.pszAddress ? in.pszAddress : "", in.nPort, unsigned(error),
              result.emReason);
    return NoHandle(error);
}

void CDeviceFunMdl::ChangePassword(const CDevice& session, const std::string& password)
{
    const auto account = [](const CDevice& device) {
        return std::tuple(device.GetIp(), device.GetPort(), device.GetUserName());
    };
    for (const auto& device : m_devices.All()) {
        if (account(*device) != account(session)) continue;
        device->SetPassword(password);
        m_manager->GetRealPlayFunMdl()->SetPassword(*device);
    }
}

int CDeviceFunMdl::Logout(QX_HANDLE session)
{
    std::shared_ptr<CDevice> device = BeginLogout(session);
    if (!device) {
        if (StopLogin(session)) return QX_OK;
        device = BeginLogout(session);  // its QX_StartLogin may have ended just now
    }
    if (!device) {
        // Another thread may be logging it out, and wait for this callback: that part of the log-out is then done here.
        std::unique_lock lock(m_logoutsMutex);
        if (!Gate::InCallback()) m_logoutEnded.wait(lock, [=, this] { return !m_logouts.Find(session); });
        const std::shared_ptr<CDevice> leaving = m_logouts.Find(session);
        lock.unlock();
        if (leaving) Silence(*leaving);
        Gate::WaitFor(session);
        return QX_ERROR_HANDLE;
    }
    if (!Gate::InCallback()) {
        device->WaitForCalls();
        return EndLogouts({&device, 1});
    }
    // The callback may run inside a call on this session, or a call on another thread may wait for it: the rest follows
    // when the last call has ended. From now on the session reports nothing to the application.
    const int status = Silence(*device);
    device->SetOffline();
    const auto end = [this, device] { EndLogouts({&device, 1}); };
    const auto later = [this, end, device] {
        CloseSessions({&device, 1});  // before the end, which waits for this callback
        if (!m_manager->GetCloser().TryPost(end)) end();
    };
    if (!KTTools::Guarded("Putting off a log-out", [&] { device->WhenCallsEnded(later); })) end();
    return status;
}

std::shared_ptr<CDevice> CDeviceFunMdl::BeginLogout(QX_HANDLE session)
{
    const std::lock_guard lock(m_logoutsMutex);
    auto entry = m_devices.TakeEntry(session);
    if (!entry) return nullptr;
    const std::shared_ptr<CDevice> device = entry.mapped();
    m_logouts.PutBack(std::move(entry));
    return device;
}

// Ends what belongs to the session, and waits for its callbacks.
int CDeviceFunMdl::Silence(CDevice& device)
{
    device.GetGate().Close();
    const int status = m_manager->ReleaseDevice(&device);
    Gate::WaitFor(device.handle);
    return status;
}

int CDeviceFunMdl::EndLogouts(Devices devices)
{
    int status = QX_OK;
    for (const auto& device : devices) {
        StopReconnect(device.get());
        if (const int error = Silence(*device)) status = error;
    }
    CloseSessions(devices);

    const std::lock_guard lock(m_logoutsMutex);
    for (const auto& device : devices) m_logouts.Take(device->handle);
    m_logoutEnded.notify_all();
    return status;
}

// Closing resets a connection. So wait for the answer, which shows that the device has read the good-bye.
void CDeviceFunMdl::CloseSessions(Devices devices)
{
    std::vector<std::shared_ptr<COperate>> answers;
    for (const auto& device : devices)
        KTTools::Guarded("Saying good-bye", [&] { answers.push_back(SayGoodBye(*device)); });
    const auto end = COperate::Clock::now() + kLogoutWaitTime;
    for (const auto& answer : answers) {
        const auto rest = std::chrono::ceil<std::chrono::milliseconds>(end - COperate::Clock::now());
        if (answer) answer->Wait(std::max(0, int(rest.count())));
    }
    for (const auto& device : devices) KTTools::Guarded("Closing a session", [&] { device->Close(); });
}

// Null: it was not sent.
std::shared_ptr<COperate> CDeviceFunMdl::SayGoodBye(CDevice& device)
{
    if (!device.GetSocket().IsConnected()) return nullptr;
    CReqLogout request;
    Stamp(&device, request);
    int length = 0;
    const std::unique_ptr<char[]> packet(request.Serialize(&length));
    auto answer = std::make_shared<COperate>();
    device.AddOperate(request.GetId(), answer);
    return packet && device.GetSocket().Send(0, packet.get(), length) >= 0 ? answer : nullptr;
}

}  // namespace QX_QORLIX
