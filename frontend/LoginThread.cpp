// Logins that nobody waits for: those of QX_StartLogin, and those of sessions whose link was lost. One thread takes
// each of them a step further when it is due; another one reports their results to the application.
#include <algorithm>
#include <chrono>

#include "QXProtocolStack/Alarm.h"
#include "QXProtocolStack/Login.h"
#include "QXProtocolStack/MagicBox.h"
#include "Utils/Guarded.h"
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

using Clock = COperate::Clock;
using std::chrono::milliseconds;

static constexpr milliseconds kStepTime{10};
static constexpr milliseconds kStateTime{5000};
static constexpr milliseconds kRefusedTime{4000};  // before a refused session tries again
static constexpr milliseconds kLongestRefusedTime{300000};
static constexpr milliseconds kRestoreTime{1000};
static constexpr milliseconds kKeepAliveTime{1000};

// The numbers by which the log names the stages of a login.
static constexpr int kFirstAnswer = 1, kSecondSend = 2, kSecondAnswer = 3;

struct CDeviceFunMdl::LoginTask : Handled, std::enable_shared_from_this<LoginTask>
{
    enum State
    {
        Connect,
        Redirect,
        FirstStage,
        SecondStage,
        Query,
        Restore,
        Failed,
        Ended  // until its result is reported
    };

    std::shared_ptr<CDevice> device;
    bool again = false;       // the session was logged in before
    bool redirected = false;  // to the port that the device has named since then

    QX_LoginResultCallback callback = nullptr;
    uint64_t user = 0;
    int taskId = 0;
    unsigned run = 0;
    QX_LoginResult result{sizeof(QX_LoginResult)};
    bool success = false;
    Gate telling{handle};  // the result is reported through it: a stop that comes too late waits here

    State state = Connect;
    Clock::time_point started = Clock::now();  // when `state` began
    Clock::time_point due = Clock::now();      // when the next step is
    milliseconds refusedTime = kRefusedTime;
    CReqLogin request;
    int32_t sessionId = 0;
    size_t query = 0;
    std::atomic<bool> queried{false};
    std::atomic<bool> unanswered{false};

    void Enter(State next, milliseconds wait = kStepTime)
    {
        state = next;
        started = Clock::now();
        due = started + wait;
    }
    void GiveUp()  // asking further questions
    {
        unanswered = true;
        queried = true;
    }
    bool IsOver(milliseconds time) const { return Clock::now() - started > time; }
};

void CDeviceFunMdl::RunLogins()
{
    std::unique_lock lock(m_loginsMutex);
    while (!m_loginsStop) {
        const auto now = Clock::now();
        auto next = Clock::time_point::max();
        std::vector<std::shared_ptr<LoginTask>> due;
        for (const auto& task : m_logins) {
            if (task->due > now)
                next = std::min(next, task->due);
            else if (!KTTools::Guarded("A step of a login", [&] { due.push_back(task); }))
                next = now + kStepTime;
        }
        if (due.empty()) {
            if (next == Clock::time_point::max())
                m_loginsChanged.wait(lock);
            else
                m_loginsChanged.wait_until(lock, next);
            continue;
        }
        lock.unlock();
        for (auto& task : due) {
            const auto step = [&] {
                if (StepLogin(*task)) EndLogin(task);
            };
            if (!KTTools::Guarded("A step of a login", step)) {
                task->due = Clock::now() + kStepTime;
                // No memory: the step is repeated. But not these, as the device answers each only once.
                if (task->state >= LoginTask::Redirect && task->state <= LoginTask::SecondStage)
                    FailLogin(*task, task->again ? QX_LOGIN_NOT_CONNECTED : QX_LOGIN_NO_MEMORY);
            }
            task.reset();
        }
        lock.lock();
    }
}

// Whoever takes a task off the list ends it: a login can be stopped until its result is reported.
void CDeviceFunMdl::EndLogin(const std::shared_ptr<LoginTask>& task)
{
    const Wanted same = [task](const LoginTask& one) { return &one == task.get(); };
    if (task->again) {
        // If the link was lost again after the last step, no new task has begun for it: this one was still listed.
        if (RemoveLogin(same) && !task->device->IsConnected()) Reconnect(task->device);
        return;
    }
    m_teller.Post([=, this] {
        task->telling.Call([&] {
            if (RemoveLogin(same, &m_ending)) FinishLogin(task);
        });
        const std::lock_guard lock(m_loginsMutex);
        m_ending.reset();
    });
    task->Enter(LoginTask::Ended, kKeepAliveTime);
}

bool CDeviceFunMdl::AddLogin(std::shared_ptr<LoginTask> task)
{
    const std::lock_guard lock(m_loginsMutex);
    if (m_loginsStop) return false;
    m_logins.push_back(std::move(task));
    m_loginsChanged.notify_all();
    return true;
}

bool CDeviceFunMdl::RemoveLogin(const Wanted& wanted, std::shared_ptr<LoginTask>* out)
{
    const std::lock_guard lock(m_loginsMutex);
    const auto found = std::find_if(m_logins.begin(), m_logins.end(), [&](const auto& task) { return wanted(*task); });
    if (found == m_logins.end()) return false;
    if (out) *out = std::move(*found);
    m_logins.erase(found);
    return true;
}

void CDeviceFunMdl::StopLogins()
{
    {
        const std::lock_guard lock(m_loginsMutex);
        m_loginsStop = true;
        m_loginsChanged.notify_all();
    }
    m_loginThread.Join();
    m_loginThread.Close();
    m_teller.Stop();
    std::vector<std::shared_ptr<LoginTask>> tasks;
    {
        const std::lock_guard lock(m_loginsMutex);
        tasks.swap(m_logins);
    }
    for (const auto& task : tasks)
        if (!task->again) task->device->Close();
}

// ---- The steps ----

bool CDeviceFunMdl::StepLogin(LoginTask& task)
{
    if (task.again && !IsListed(task.device->handle)) return true;  // logged out
    switch (task.state) {
        case LoginTask::Connect:
            return StepLink(task);
        case LoginTask::Redirect:
        case LoginTask::FirstStage:
        case LoginTask::SecondStage:
            return StepAnswer(task);
        case LoginTask::Query:
            task.due = Clock::now() + kStepTime;
            task.device->EndLateOperates();
            if (!task.queried) return false;
            if (!task.device->IsConnected()) return FailLogin(task, QX_LOGIN_NOT_CONNECTED);
            if (task.unanswered) return FailLogin(task, QX_LOGIN_NO_ANSWER);
            return task.success = true;
        case LoginTask::Restore:
            if (!task.device->IsConnected()) {
                task.redirected = false;
                task.Enter(LoginTask::Connect, {});
                return false;
            }
            if (m_manager->RestoreDevice(task.device.get())) {
                task.device->SetRestored();
                return true;
            }
            // Soon at first: most devices answer at once.
            task.due = Clock::now() + std::clamp<Clock::duration>(Clock::now() - task.started, kStepTime, kRestoreTime);
            return false;
        case LoginTask::Failed:
            return true;
        case LoginTask::Ended:
            // Earlier results may keep the application busy for longer than the device waits for a keep-alive.
            task.device->GetSocket().KeepAlive();
            task.due = Clock::now() + kKeepAliveTime;
            return false;
    }
    return true;
}

bool CDeviceFunMdl::StepLink(LoginTask& task)
{
    CDevice& device = *task.device;
    CTcpSocket& socket = device.GetSocket();
    // After a restart the device may name another port than before.
    const bool asks = task.again && device.IsRedirected() && !task.redirected;
    if (asks && !socket.IsConnected()) socket.SetServerAddress(device.GetIp().c_str(), device.GetPort());
    const milliseconds wait(socket.IsConnected() ? 0 : socket.Step());
    if (socket.IsConnected())
        return !SendStage(task, asks ? LoginRedirect : LoginFirst) && FailLogin(task, QX_LOGIN_UNKNOWN_REASON);
    task.due = Clock::now() + wait;
    const bool triesOn = task.again && !task.redirected;
    if (triesOn || !task.IsOver(std::max(kStateTime, milliseconds(GetNetworkParam().nConnectTime)))) return false;
    return FailLogin(task, task.again ? QX_LOGIN_NOT_CONNECTED : QX_LOGIN_CONNECT_TIMEOUT);
}

bool CDeviceFunMdl::SendStage(LoginTask& task, int stage)
{
    CDevice& device = *task.device;
    const std::string localAddress = device.GetLocalAddress(), password = device.GetPassword();
    LoginRequestInfo info{};
    info.pszLocalAddress = localAddress.c_str();
    info.pszUserName = device.GetUserName().c_str();
    info.pszPassword = password.c_str();
    info.emStage = stage;
    if (stage == LoginSecond) {
        info.stuChallenge = task.request.GetAnswer()->stuChallenge;
        info.nSession = task.sessionId;
    }
    task.request.SetLoginInfo(&info);
    int length = 0;
    const std::unique_ptr<char[]> packet(task.request.Serialize(&length));
    // The request must not keep these pointers.
    info.pszLocalAddress = info.pszUserName = info.pszPassword = "";
    task.request.SetLoginInfo(&info);
    if (!packet) {
        if (stage == LoginFirst)
            LOG_INFO("[first send]Serialize error\n");
        else
            LOG_INFO("[%d]second send Serialize error\n", kSecondSend);
        return false;
    }
    device.GetSocket().ExpectAnswer();
    device.GetSocket().Send(0, packet.get(), length);
    static constexpr LoginTask::State kStates[] = {LoginTask::Redirect, LoginTask::FirstStage, LoginTask::SecondStage};
    task.Enter(kStates[stage]);
    return true;
}

bool CDeviceFunMdl::StepAnswer(LoginTask& task)
{
    CDevice& device = *task.device;
    std::string text;
    const CTcpSocket::Wait wait = device.GetSocket().WaitForAnswer(0, &text);
    if (wait == CTcpSocket::Wait::Nothing) {
        task.due = Clock::now() + kStepTime;
        const milliseconds time = task.again ? milliseconds(GetNetworkParam().nWaitTime) : kStateTime;
        if (!task.IsOver(time)) return false;
        if (task.again) LOG_ERROR("Reconnect device timeout(%d)", int(time.count()));
    }
    if (wait != CTcpSocket::Wait::Answer) {
        const bool lost = wait == CTcpSocket::Wait::Lost;
        return FailLogin(task, lost ? QX_LOGIN_NOT_CONNECTED : QX_LOGIN_NO_ANSWER);
    }
    const bool first = task.state == LoginTask::FirstStage;
    if (task.request.Deserialize(text.c_str(), int(text.size())) != QX_OK) {
        if (first)
            LOG_INFO("[%d]first ack Deserialize error\n", kFirstAnswer);
        else
            LOG_INFO("[%d]second ack Deserialize error\n", kSecondAnswer);
        return FailLogin(task, QX_LOGIN_BAD_ANSWER);
    }
    const LoginAnswer& answer = *task.request.GetAnswer();
    if (task.state == LoginTask::Redirect) {
        if (!answer.bResult) return FailLogin(task, QX_LOGIN_NOT_REDIRECTED);
        device.GetSocket().Redirect(answer.nRedirectPort);
        task.redirected = true;
        task.Enter(LoginTask::Connect, {});
        return false;
    }
    // The first answer names the session; the second one need not repeat it.
    if (first || task.sessionId == 0) task.sessionId = answer.nSession;
    if (first && !answer.bResult && answer.emReason == kLoginChallenged) {
        LOG_INFO("[%d]get session:%d\n", kFirstAnswer, task.sessionId);
        return !SendStage(task, LoginSecond) && FailLogin(task, QX_LOGIN_UNKNOWN_REASON);
    }
    if (!answer.bResult) {
        if (first)
            LOG_INFO("[%d]result shouldn't be true\n", kFirstAnswer);
        else
            LOG_INFO("[%d]second ack bResult error\n", kSecondAnswer);
        return FailLogin(task, answer.emReason);
    }
    Accept(device, answer, task.sessionId, task.again);
    if (task.again) {
        LOG_INFO("[%d]reconnection done\n", kSecondAnswer);
        task.refusedTime = kRefusedTime;
        task.Enter(LoginTask::Restore, {});
    } else {
        task.Enter(LoginTask::Query);
        QueryNext(task.shared_from_this());
    }
    return false;
}

// A new login ends with the reason; a lost session tries again.
bool CDeviceFunMdl::FailLogin(LoginTask& task, int reason)
{
    LOG_ERROR("Login to %s:%d failed: reason %d", task.device->GetIp().c_str(), task.device->GetPort(), reason);
    if (!task.again) {
        task.result.emReason = reason;
        task.state = LoginTask::Failed;
        return true;
    }
    if (reason == QX_LOGIN_NO_ANSWER || reason == QX_LOGIN_NOT_CONNECTED) {
        task.device->GetSocket().Disconnect();
        task.redirected = false;
        task.Enter(LoginTask::Connect, {});
        return false;
    }
    task.Enter(LoginTask::Connect, task.refusedTime);
    // A password that is refused again and again locks the account. Other reasons pass, such as too many sessions.
    if (reason == QX_LOGIN_WRONG_PASSWORD || reason == kLoginUnknownUser)
        task.refusedTime = std::min(task.refusedTime * 2, kLongestRefusedTime);
    return false;
}

// A refused question leaves its part of the result empty; one without an answer ends the login.
template <class Request, class Take>
void CDeviceFunMdl::Query(const std::shared_ptr<LoginTask>& task, Take take)
{
    CDevice* const device = task->device.get();
    auto request = std::make_unique<Request>();
    Stamp(device, *request);
    SendWithCallback(device, std::move(request), int(kStateTime.count()), [=, this](int status, IPDU& answered) {
        if (status == QX_OK) take(static_cast<Request&>(answered).out);
        if (IsUnanswered(status))
            task->GiveUp();
        else
            QueryNext(task);
    });
}

// Asks what the result of a login says about the device, one question after the other.
void CDeviceFunMdl::QueryNext(const std::shared_ptr<LoginTask>& task)
{
    QX_LoginResult& result = task->result;
    const auto ask = [&] {
        switch (task->query++) {
            case 0:
                return Query<CReqGetDeviceClass>(task,
                                                 [&](const auto& out) { result.emDeviceClass = out.emDeviceClass; });
            case 1:
                return Query<CReqGetDeviceType>(task, [&](const auto& out) {
                    CopyStringToBuffer(out.value, result.szDeviceType, sizeof(result.szDeviceType));
                });
            case 2:
                return Query<CReqAlarmGetInSlots>(task, [&](const auto& out) { result.nAlarmInputNum = out.value; });
            case 3:
                return Query<CReqAlarmGetOutSlots>(task, [&](const auto& out) { result.nAlarmOutputNum = out.value; });
            default:
                task->queried = true;
        }
    };
    if (!KTTools::Guarded("A question of a login", ask)) task->GiveUp();
}

void CDeviceFunMdl::FinishLogin(const std::shared_ptr<LoginTask>& task)
{
    constexpr int kClassWord = 68;
    const std::shared_ptr<CDevice> device = task->device;
    QX_LoginResult& result = task->result;
    result.nClassWord = kClassWord;
    if (task->success) {
        device->SetLoginResult(result);
        result.emReason = QX_LOGIN_NO_MEMORY;
        const auto enlist = [&] {
            task->success = Enlist(device, task->run);
            result.emReason = task->success ? QX_LOGIN_OK : QX_LOGIN_NOT_CONNECTED;
        };
        if (!KTTools::Guarded("Listing a session", enlist)) task->success = false;
    }
    if (!task->success) result = {.dwSize = sizeof(result), .emReason = result.emReason, .nClassWord = kClassWord};
    if (task->callback) {
        device->GetGate().Call([&] {
            task->callback(device->handle, device->GetIp().c_str(), device->GetPort(), task->success, &task->result,
                           task->user);
        });
    }
    if (!task->success) device->Close();
}

// ---- What starts and stops them ----

QX_HANDLE CDeviceFunMdl::StartLogin(const QX_StartLoginParam* pIn, QX_SizeOnlyRecord* pOut)
{
    if (!IsGiven(pIn) || !IsGiven(pOut)) return NoHandle(QX_ERROR_PARAMETER);
    QX_StartLoginParam in{sizeof(in)};
    CopyStartLoginParam(pIn, &in);
    if (!m_open || !IsAddress(in.pszAddress, in.nPort)) return NoHandle(QX_ERROR_CONNECT);
    auto socket = std::make_unique<CTcpSocket>(m_manager->GetSessionEngine(), GetNetworkParam().nPacketBufferSize);
    socket->SetConnectTime(GetNetworkParam().nConnectTime);
    socket->PrepareConnect(in.pszAddress, in.nPort);
    const auto task = std::make_shared<LoginTask>();
    task->device =
        std::make_shared<CDevice>(std::move(socket), in.pszAddress, in.nPort, in.pszUserName, in.pszPassword);
    task->device->SetAutoReconnect(true);
    task->callback = in.cbLoginResult;
    task->user = in.dwLoginResultUser;
    task->taskId = in.nTaskID;
    task->run = m_run;
    const QX_HANDLE handle = task->device->handle;
    SetNotice(in.cbDisconnect, in.dwUser);
    if (AddLogin(task)) return handle;
    return NoHandle(QX_ERROR_CONNECT);
}

bool CDeviceFunMdl::CancelLogin(const Wanted& wanted)
{
    std::shared_ptr<LoginTask> task;
    if (!RemoveLogin([&](const LoginTask& one) { return !one.again && wanted(one); }, &task)) {
        // Its result may be on its way to the application: wait until that callback has returned.
        {
            const std::lock_guard lock(m_loginsMutex);
            if (m_ending && wanted(*m_ending)) task = m_ending;
        }
        if (task) task->telling.Close();
        CLastError::SetLastError(QX_ERROR_HANDLE);
        return false;
    }
    task->device->Close();
    return true;
}

bool CDeviceFunMdl::StopLogin(QX_HANDLE session)
{
    return CancelLogin([=](const LoginTask& task) { return task.device->handle == session; });
}

bool CDeviceFunMdl::CancelLoginTask(int taskId)
{
    return CancelLogin([=](const LoginTask& task) { return task.taskId == taskId; });
}

void CDeviceFunMdl::StopReconnect(const CDevice* device)
{
    RemoveLogin([=](const LoginTask& task) { return task.device.get() == device; });
}

void CDeviceFunMdl::Reconnect(const std::shared_ptr<CDevice>& device)
{
    if (!device->IsAutoReconnect() || !IsListed(device->handle)) return;
    KTTools::Guarded("Beginning to log in again", [&] {
        const std::lock_guard lock(m_loginsMutex);
        if (m_loginsStop || device->IsConnected()) return;
        for (const auto& task : m_logins)
            if (task->device == device) return;  // this task will notice the loss
        const auto task = std::make_shared<LoginTask>();
        task->device = device;
        task->again = true;
        m_logins.push_back(task);
        m_loginsChanged.notify_all();
    });
}

}  // namespace QX_QORLIX
