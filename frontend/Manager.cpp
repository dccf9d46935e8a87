#include "frontend/Manager.h"

#include <pthread.h>

#include <algorithm>
#include <cstring>

#include "QXProtocolStack/ConfigManager.h"
#include "QXProtocolStack/System.h"
#include "Utils/Guarded.h"
#include "Utils/Log.h"
#include "Utils/OpensslLoader.h"
#include "frontend/AccessFunMdl.h"
#include "frontend/AlarmFunMdl.h"
#include "frontend/ConfigFunMdl.h"
#include "frontend/ControlFunMdl.h"
#include "frontend/DeviceFunMdl.h"
#include "frontend/FileManagerMdl.h"
#include "frontend/Include/Gate.h"
#include "frontend/Include/Operation.h"
#include "frontend/LastError.h"
#include "frontend/MatrixFunMdl.h"
#include "frontend/QueryLogFunMdl.h"
#include "frontend/RealPlayFunMdl.h"
#include "frontend/RenderManagerMdl.h"
#include "frontend/TalkFunMdl.h"
#include "frontend/UserMgrFunMdl.h"

namespace QX_QORLIX {

static constexpr char kConfigNames[] = "";
static constexpr uint32_t kExitTime = 2000;

using KTTools::Guarded;

// Callbacks end when this guard is destroyed: the next to go are the application's objects from before QX_Startup,
// which they may use. The sessions end last, because exit handlers may still use them.
struct ExitGuard
{
    ExitGuard()
    {
        pthread_atfork(nullptr, nullptr,
                       [] { CManager::s_forked = CManager::Instance().m_state != CManager::State::Stopped; });
        s_made = true;
    }
    ~ExitGuard()
    {
        if (!CManager::IsForked()) Guarded("Ending callbacks at exit", [] { Gate::CloseAll(kExitTime); });
    }
    // A library's destructor functions run after all exit handlers; what is registered at run time does not.
    [[gnu::destructor]] static void Last()
    {
        if (s_made && !CManager::IsForked()) Guarded("Stopping at exit", [] { CManager::Instance().StopAtExit(); });
    }
    static inline bool s_made = false;
};

CManager& CManager::Instance()
{
    static CManager* const instance = new CManager;
    return *instance;
}

CManager::CManager()
{
    std::apply(
        [this](auto&... module) {
            ((module = std::make_unique<typename std::remove_reference_t<decltype(module)>::element_type>(this)), ...);
        },
        m_modules);
    m_quitEvent.Create(true, false);
    m_playEvent.Create(false, false);
    m_exitEvent.Create(true, false);
}

// Every module is asked, also after one has failed.
template <class Function>
bool CManager::ForEachModule(Function&& succeeds)
{
    bool all = true;
    const auto ask = [&](IFunMdl& module) {
        if (!Guarded("A module", [&] { all &= succeeds(module); })) all = false;
    };
    std::apply([&](auto&... module) { (ask(*module), ...); }, m_modules);
    return all;
}

int CManager::Startup(int threads)
{
    static const ExitGuard guard;
    std::unique_lock lock(m_stateMutex);
    if (m_state == State::Changing && Gate::InCallback()) return LOG_FAIL(QX_ERROR_STARTUP, "The library is stopping");
    m_stateChanged.wait(lock, [this] { return m_state != State::Changing; });
    if (m_state == State::Started) {
        ++m_starts;
        return QX_OK;
    }
    m_state = State::Changing;
    lock.unlock();

    bool started = false;
    Guarded("Starting", [&] { started = Start(threads); });
    if (!started) Stop();

    lock.lock();
    m_state = started ? State::Started : State::Stopped;
    m_starts = started ? 1 : 0;
    m_stateChanged.notify_all();
    return started ? QX_OK : QX_ERROR_STARTUP;
}

int CManager::Cleanup()
{
    // The clean-up would wait for the callback that calls it.
    if (Gate::InCallback()) return LOG_FAIL(QX_ERROR_CLEANUP, "QX_Cleanup does not work inside a callback");
    std::unique_lock lock(m_stateMutex);
    m_stateChanged.wait(lock, [this] { return m_state != State::Changing; });
    if (m_state == State::Stopped || --m_starts > 0) return QX_OK;
    m_state = State::Changing;
    lock.unlock();

    const bool clean = Stop();

    lock.lock();
    m_state = State::Stopped;
    m_stateChanged.notify_all();
    return clean ? QX_OK : QX_ERROR_CLEANUP;
}

bool CManager::Start(int threads)
{
    NET_TOOL::UpdateCachedMillisecondTicks();  // it has stood still since the last clean-up
    m_quit = false;
    m_quitEvent.Reset();
    if (!OpensslMgr::Instance()->LoadSystemLibraries()) LOG_WARN("There is no OpenSSL: SM ciphers and TLS will fail");
    const int sessionThreads = threads < 1 ? 2 : std::min(threads, 2);
    if (m_engine.Start(threads) != 0 || m_sessionEngine.Start(sessionThreads) != 0)
        return LOG_FAIL(false, "The network threads cannot be started");
    bool initialised = true;
    if (!ForEachModule([&](IFunMdl& module) { return initialised = initialised && module.Init() >= 0; }))
        return LOG_FAIL(false, "A module cannot be started");

    if (!m_dispatcher.Start() || !m_closer.Start()) return LOG_FAIL(false, "A thread cannot be started");
    const auto run = [this](KTTools::COSThread& thread, void (CManager::*routine)()) {
        return thread.Create([=, this] { (this->*routine)(); }) == 0;
    };
    return (run(m_keepAliveThread, &CManager::KeepAlive) && run(m_tickThread, &CManager::Tick) &&
            run(m_playThread, &CManager::RunPlayTasks)) ||
           LOG_FAIL(false, "A thread cannot be started");
}

static void End(KTTools::COSThread& thread)
{
    thread.Join();
    thread.Close();
}

bool CManager::Stop()
{
    Guarded("Ending logins", [this] { GetDeviceFunMdl()->BeginCleanup(); });
    m_quit = true;
    m_playEvent.Signal();
    End(m_playThread);
    m_dispatcher.Stop();
    m_closer.Stop();
    const bool clean = ForEachModule([](IFunMdl& module) { return module.Cleanup() >= 0; });
    // Not before the last call has ended: it may wait until a dead link is noticed.
    m_quitEvent.Signal();
    End(m_keepAliveThread);
    End(m_tickThread);
    m_engine.Stop();
    m_sessionEngine.Stop();
    return clean;
}

// The sessions end with the process.
void CManager::StopAtExit()
{
    {
        const std::lock_guard lock(m_stateMutex);
        if (m_state != State::Started) return;
        m_state = State::Stopped;
        m_starts = 0;
    }
    // A callback that has ended the process never returns, and others may wait for something that is gone: the stop
    // has a thread of its own, and is left behind when it takes too long.
    KTTools::COSThread stopper;
    const auto stop = [this, inCallback = Gate::InCallback()] {
        GetRealPlayFunMdl()->EndRecordings();
        if (!inCallback) {
            GetDeviceFunMdl()->Abandon();
            Stop();
        }
        m_exitEvent.Signal();
    };
    if (stopper.Create(stop) == 0 && m_exitEvent.Wait(kExitTime) == 0) stopper.Join();
}

void CManager::KeepAlive()
{
    while (m_quitEvent.Wait(1000) != 0) {
        Guarded("Keeping the sessions alive", [this] { GetDeviceFunMdl()->HeartbeatAll(); });
        Guarded("Keeping the live views alive", [this] { GetRealPlayFunMdl()->KeepAliveAll(); });
        Guarded("Closing talks", [this] { GetTalkFunMdl()->CloseLeftOver(); });
    }
}

void CManager::Tick()
{
    do {
        NET_TOOL::UpdateCachedMillisecondTicks();
    } while (m_quitEvent.Wait(10) != 0);
}

void CManager::RunPlayTasks()
{
    while (!m_quit) {
        m_playEvent.Wait(KTTools::COSEvent::kForever);
        for (bool more = true; more && !m_quit; m_quitEvent.Wait(10))
            Guarded("Starting live views", [&] { more = GetRealPlayFunMdl()->RunAsyncTasks(); });
    }
}

int CManager::ReleaseDevice(CDevice* device)
{
    return ForEachModule([=](IFunMdl& module) { return module.ReleaseDevice(device) >= 0; }) ? QX_OK : QX_ERROR_CLEANUP;
}

bool CManager::RestoreDevice(CDevice* device)
{
    return ForEachModule([=](IFunMdl& module) { return module.RestoreDevice(device); });
}

int CManager::GetNextRequestId()
{
    uint32_t last = m_lastRequestId;
    uint32_t next;
    do {
        next = last >= 0x7ffffff0 ? 1 : last + 1;
    } while (!m_lastRequestId.compare_exchange_weak(last, next));
    return int(next);
}

int CManager::CheckConfig(CDevice* device, const char* name, int waitTime)
{
    if (!device || !name) return QX_ERROR_NOT_SUPPORTED;
    const unsigned login = device->GetLoginCount();
    CDevice::Names names = device->GetNames(kConfigNames);
    if (!names) {
        std::vector<std::string> told;
        if (const int status = GetConfigMemberNames(device, &told, waitTime)) return status;
        if (told.empty()) return QX_ERROR_NOT_SUPPORTED;
        names = device->SetNames(kConfigNames, std::move(told), login);
    }
    return std::find(names->begin(), names->end(), name) != names->end() ? QX_OK : QX_ERROR_NOT_SUPPORTED;
}

int CManager::GetConfigMemberNames(CDevice* device, std::vector<std::string>* names, int waitTime)
{
    names->clear();
    if (!device) return QX_ERROR_HANDLE;
    IfSupported<CReqConfigGetMemberNames> request;  // without a name: those of all configurations
    if (const int offered = CheckOffered(device, request, waitTime)) return offered;
    const int status = RunRequest(device, request, waitTime);
    if (status == QX_OK) *names = std::move(request.out.value);
    return status;
}

int CManager::IsMethodSupported(CDevice* device, const char* listMethod, const char* method, int waitTime)
{
    if (!device || !listMethod || !method) {
        CLastError::SetLastError(QX_ERROR_PARAMETER);
        return 0;
    }
    CReqListMethod request(listMethod);
    if (RunRequest(device, request, waitTime) != QX_OK) return 0;
    if (std::ranges::find(request.out.value, method) != request.out.value.end()) return 1;
    CLastError::SetLastError(QX_ERROR_NOT_SUPPORTED);
    return 0;
}

int CManager::LogOpen(const QX_LogSettings* settings)
{
    if (!settings || settings->dwSize == 0) return LOG_FAIL(QX_ERROR_PARAMETER, "Invalid params!");
    if (settings->dwSize < sizeof(QX_LogSettings)) return LOG_FAIL(QX_ERROR_PARAMETER, "Basic log info is null!");
    const bool hasPath = settings->bFilePath == 1;
    if (hasPath && !settings->szFilePath[0]) return LOG_FAIL(QX_ERROR_PARAMETER, "Log path is null!");
    if (settings->bFileNum == 1 && settings->nFileNum == 0)
        return LOG_FAIL(QX_ERROR_PARAMETER, "Log file number is 0!");
    if (settings->bFileSize == 1 && settings->nFileSize == 0)
        return LOG_FAIL(QX_ERROR_PARAMETER, "Log file size is 0!");
    if (settings->bOutput == 1 && settings->emOutput > QX_LOG_TO_SCREEN)
        return LOG_FAIL(QX_ERROR_PARAMETER, "Log print strategy error!");

    KTTools::LogSettings log;
    const std::string path =
        hasPath ? std::string(settings->szFilePath, strnlen(settings->szFilePath, sizeof(settings->szFilePath) - 1))
                : "./sdk_log/sdk_log.log";
    path.copy(log.szLogPath, sizeof(log.szLogPath) - 1);
    log.nFileCount = settings->bFileNum == 1 ? int32_t(settings->nFileNum) : 10;
    log.nFileSizeKB = settings->bFileSize == 1 ? int32_t(settings->nFileSize) : 10240;
    log.nOutputMode = settings->bOutput == 1 && settings->emOutput == QX_LOG_TO_SCREEN ? 2 : 1;
    if (KTTools::OpenSdkLog(&log) != 0) return LOG_FAIL(QX_ERROR_LOG_FILE, "Failed to set log info file!");
    return QX_OK;
}

int CManager::LogClose()
{
    KTTools::CloseSdkLog();
    return QX_OK;
}

unsigned CManager::GetStatiscFlux(QX_HANDLE session, QX_HANDLE play)
{
    const SessionCall device = GetDeviceFunMdl()->CheckDevice(session);
    if (!device) {
        CLastError::SetLastError(QX_ERROR_HANDLE);
        return 0xFFFFFFFF;
    }
    return play != 0 ? GetRealPlayFunMdl()->GetStatiscFlux(device.Get(), play) : device->TakeReceivedBytes();
}

void CManager::SetDrawCallback(QX_DrawCallback callback, uint64_t user)
{
    const std::lock_guard lock(m_hookMutex);
    m_drawHook = {callback, user};
}

void CManager::SetDecodeCallback(QX_DecodeCallback callback, uint64_t user, uint64_t user2)
{
    const std::lock_guard lock(m_hookMutex);
    m_decodeHook = {callback, user, user2};
}

CManager::DrawHook CManager::GetDrawHook() const
{
    const std::lock_guard lock(m_hookMutex);
    return m_drawHook;
}

CManager::DecodeHook CManager::GetDecodeHook() const
{
    const std::lock_guard lock(m_hookMutex);
    return m_decodeHook;
}

}  // namespace QX_QORLIX
