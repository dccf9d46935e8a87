// The library's one global object: its modules, its threads, and what they share.
#pragma once

#include <atomic>
#include <condition_variable>
#include <cstdint>
#include <memory>
#include <mutex>
#include <string>
#include <tuple>
#include <vector>

#include "TPLayer/TPEngine.h"
#include "Utils/Thread.h"
#include "api/Qorlix.h"
#include "frontend/Include/TaskThread.h"

namespace QX_QORLIX {

class CDevice;
class IFunMdl;
class CDeviceFunMdl;
class CConfigFunMdl;
class CRealPlayFunMdl;
class CMatrixFunMdl;
class CQueryLogFunMdl;
class CAlarmFunMdl;
class CUserMgrFunMdl;
class CControlFunMdl;
class CRenderManagerMdl;
class CTalkFunMdl;
class CFileManagerMdl;
class CAccessFunMdl;

class CManager
{
public:
    static CManager& Instance();  // never destroyed: an application may exit while its threads are still here

    // Calls are counted; the first start-up and the last clean-up do the work.
    int Startup(int threads);
    int Cleanup();

    // In the child of a process in which the library ran. The threads are not there, and the sockets are the parent's:
    // nothing may be touched.
    static bool IsForked() { return s_forked; }

    int ReleaseDevice(CDevice* device);
    bool RestoreDevice(CDevice* device);  // true: no module has anything left to attach

    // For every request a new one. 0 is never used.
    int GetNextRequestId();
    void SetLastRequestId(int id) { m_lastRequestId = uint32_t(id); }

    // Sockets are refused while the library is not started. On the threads of the first engine the application may be
    // called; the second one serves the sessions, so that answers arrive all the same.
    NET_TOOL::TPEngine* GetEngine() { return &m_engine; }
    NET_TOOL::TPEngine* GetSessionEngine() { return &m_sessionEngine; }

    template <class Module>
    Module* GetModule() const
    {
        return std::get<std::unique_ptr<Module>>(m_modules).get();
    }
    CDeviceFunMdl* GetDeviceFunMdl() const { return GetModule<CDeviceFunMdl>(); }
    CConfigFunMdl* GetConfigFunMdl() const { return GetModule<CConfigFunMdl>(); }
    CRealPlayFunMdl* GetRealPlayFunMdl() const { return GetModule<CRealPlayFunMdl>(); }
    CMatrixFunMdl* GetMatrixFunMdl() const { return GetModule<CMatrixFunMdl>(); }
    CQueryLogFunMdl* GetQueryLogFunMdl() const { return GetModule<CQueryLogFunMdl>(); }
    CAlarmFunMdl* GetAlarmFunMdl() const { return GetModule<CAlarmFunMdl>(); }
    CUserMgrFunMdl* GetUserMgrFunMdl() const { return GetModule<CUserMgrFunMdl>(); }
    CControlFunMdl* GetControlFunMdl() const { return GetModule<CControlFunMdl>(); }
    CRenderManagerMdl* GetRenderManagerMdl() const { return GetModule<CRenderManagerMdl>(); }
    CTalkFunMdl* GetTalkFunMdl() const { return GetModule<CTalkFunMdl>(); }
    CFileManagerMdl* GetFileManagerMdl() const { return GetModule<CFileManagerMdl>(); }
    CAccessFunMdl* GetAccessFunMdl() const { return GetModule<CAccessFunMdl>(); }

    // Calls the application: for lost sessions (urgent), events and other messages of devices. Its tasks may wait for
    // answers.
    TaskThread& GetDispatcher() { return m_dispatcher; }
    // Ends what cannot be ended where that was asked for, such as inside its own callback. All its tasks are urgent.
    TaskThread& GetCloser() { return m_closer; }
    // CRealPlayFunMdl has a task to run.
    void WakePlayThread() { m_playEvent.Signal(); }

    // Whether the device has a configuration of this name: QX_OK, QX_ERROR_NOT_SUPPORTED, or the error when it
    // does not answer. It is asked once per login.
    int CheckConfig(CDevice* device, const char* name, int waitTime);
    int GetConfigMemberNames(CDevice* device, std::vector<std::string>* names, int waitTime);
    // Asks the device every time, with `listMethod`: 1 or 0. Last error QX_ERROR_NOT_SUPPORTED: `method` is not listed.
    int IsMethodSupported(CDevice* device, const char* listMethod, const char* method, int waitTime);

    int LogOpen(const QX_LogSettings* settings);
    int LogClose();
    unsigned GetStatiscFlux(QX_HANDLE session, QX_HANDLE play);

    struct DrawHook
    {
        QX_DrawCallback callback = nullptr;
        uint64_t user = 0;
    };
    struct DecodeHook
    {
        QX_DecodeCallback callback = nullptr;
        uint64_t user = 0;
        uint64_t user2 = 0;
    };
    void SetDrawCallback(QX_DrawCallback callback, uint64_t user);
    void SetDecodeCallback(QX_DecodeCallback callback, uint64_t user, uint64_t user2);
    DrawHook GetDrawHook() const;
    DecodeHook GetDecodeHook() const;

private:
    friend struct ExitGuard;

    enum class State
    {
        Stopped,
        Changing,
        Started
    };

    CManager();
    ~CManager() = delete;

    template <class Function>
    bool ForEachModule(Function&& succeeds);
    bool Start(int threads);
    bool Stop();
    void StopAtExit();

    void KeepAlive();
    void Tick();
    void RunPlayTasks();

    static inline bool s_forked = false;

    // In the order in which they start and stop.
    std::tuple<std::unique_ptr<CDeviceFunMdl>, std::unique_ptr<CConfigFunMdl>, std::unique_ptr<CRealPlayFunMdl>,
               std::unique_ptr<CMatrixFunMdl>, std::unique_ptr<CQueryLogFunMdl>, std::unique_ptr<CAlarmFunMdl>,
               std::unique_ptr<CUserMgrFunMdl>, std::unique_ptr<CControlFunMdl>, std::unique_ptr<CRenderManagerMdl>,
               std::unique_ptr<CTalkFunMdl>, std::unique_ptr<CFileManagerMdl>, std::unique_ptr<CAccessFunMdl>>
        m_modules;

    NET_TOOL::TPEngine m_engine;
    NET_TOOL::TPEngine m_sessionEngine;
    TaskThread m_dispatcher;
    TaskThread m_closer;
    std::mutex m_stateMutex;  // short: a callback may ask for a start-up while a clean-up waits for it
    std::condition_variable m_stateChanged;
    State m_state = State::Stopped;
    int m_starts = 0;
    std::atomic<uint32_t> m_lastRequestId{0};

    std::atomic<bool> m_quit{false};
    KTTools::COSEvent m_quitEvent;
    KTTools::COSEvent m_playEvent;
    KTTools::COSEvent m_exitEvent;  // the stop at exit is done
    KTTools::COSThread m_keepAliveThread;
    KTTools::COSThread m_tickThread;
    KTTools::COSThread m_playThread;

    mutable std::mutex m_hookMutex;
    DrawHook m_drawHook;
    DecodeHook m_decodeHook;
};

}  // namespace QX_QORLIX
