#include "Utils/Thread.h"

#include <dlfcn.h>

#include <algorithm>
#include <chrono>
#include <csignal>
#include <memory>

#include "Utils/Guarded.h"

namespace KTTools {

int COSEvent::Create(bool manualReset, bool signalled)
{
    std::lock_guard lock(m_mutex);
    m_created = true;
    m_manualReset = manualReset;
    m_signals = signalled ? 1 : 0;
    return 0;
}

bool COSEvent::Signal()
{
    // Notified under the lock: whoever waits may destroy the event as soon as its wait has returned.
    std::lock_guard lock(m_mutex);
    if (!m_created) return false;
    ++m_signals;
    m_changed.notify_one();
    return true;
}

bool COSEvent::Reset()
{
    std::lock_guard lock(m_mutex);
    m_signals = 0;
    return m_created;
}

int COSEvent::Wait(uint32_t timeoutMs)
{
    std::unique_lock lock(m_mutex);
    auto ready = [this] { return m_signals > 0 || !m_created; };
    if (timeoutMs == kForever) {
        m_changed.wait(lock, ready);
    } else if (timeoutMs > 0) {
        m_changed.wait_for(lock, std::chrono::milliseconds(std::max(timeoutMs / 10, 1u) * 10), ready);
    }
    if (!m_created || m_signals == 0) return -1;
    if (m_manualReset) {
        m_changed.notify_one();  // the signal stays, so the next one may go on too
    } else {
        --m_signals;
    }
    return 0;
}

void COSEvent::Close()
{
    std::lock_guard lock(m_mutex);
    m_created = false;
    m_signals = 0;
    m_changed.notify_all();
}

// The signals that a new thread blocks. The application's are for its own threads; those of a fault must reach their
// handler on any thread, and profilers need SIGPROF.
static sigset_t ThreadSignals()
{
    sigset_t blocked;
    sigfillset(&blocked);
    for (int open : {SIGSEGV, SIGBUS, SIGFPE, SIGILL, SIGTRAP, SIGSYS, SIGABRT, SIGPROF}) sigdelset(&blocked, open);
    return blocked;
}

int COSThread::Create(std::function<void()> routine)
{
    Close();
    auto start = std::make_unique<std::function<void()>>(std::move(routine));
    auto run = [](void* argument) -> void* {
        std::unique_ptr<std::function<void()>> start(static_cast<std::function<void()>*>(argument));
        Guarded("A thread", *start);
        return nullptr;
    };
    sigset_t callers;
    const sigset_t blocked = ThreadSignals();
    pthread_sigmask(SIG_SETMASK, &blocked, &callers);
    const int error = pthread_create(&m_id, nullptr, run, start.get());
    pthread_sigmask(SIG_SETMASK, &callers, nullptr);
    if (error != 0) return -1;
    start.release();
    m_created = true;
    m_joined = false;
    return 0;
}

int COSThread::Join()
{
    if (!m_created) return -1;
    if (!m_joined && !IsCurrentThread(m_id)) m_joined = pthread_join(m_id, nullptr) == 0;
    return 0;
}

bool COSThread::Terminate()
{
    return m_created && !m_joined && pthread_cancel(m_id) == 0;
}

void COSThread::Close()
{
    if (m_created && !m_joined) pthread_detach(m_id);
    m_created = false;
}

bool IsCurrentThread(unsigned long threadId)
{
    return pthread_equal(threadId, pthread_self()) != 0;
}

unsigned long CurrentThreadId()
{
    return pthread_self();
}

void InitRecursiveMutex(pthread_mutex_t* mutex)
{
    pthread_mutexattr_t attributes;
    pthread_mutexattr_init(&attributes);
    pthread_mutexattr_settype(&attributes, PTHREAD_MUTEX_RECURSIVE);
    pthread_mutex_init(mutex, &attributes);
    pthread_mutexattr_destroy(&attributes);
}

int DestroyMutex(pthread_mutex_t* mutex)
{
    return pthread_mutex_destroy(mutex);
}

void LockMutex(pthread_mutex_t* mutex)
{
    pthread_mutex_lock(mutex);
}

void UnlockMutex(pthread_mutex_t* mutex)
{
    pthread_mutex_unlock(mutex);
}

void InitPlainMutex(pthread_mutex_t* mutex)
{
    pthread_mutex_init(mutex, nullptr);
}

void DestroyPlainMutex(pthread_mutex_t* mutex)
{
    pthread_mutex_destroy(mutex);
}

int LockPlainMutex(pthread_mutex_t* mutex)
{
    return pthread_mutex_lock(mutex);
}

int UnlockPlainMutex(pthread_mutex_t* mutex)
{
    return pthread_mutex_unlock(mutex);
}

void CMutexLock::Unlock()
{
    if (!m_locked) return;
    m_locked = false;
    UnlockMutex(m_mutex);
}

void CReadWriteMutex::LockRead()
{
    std::unique_lock lock(m_mutex);
    m_released.wait(lock, [this] { return !m_writing; });
    ++m_readers;
}

void CReadWriteMutex::UnlockRead()
{
    std::lock_guard lock(m_mutex);
    if (--m_readers == 0) m_released.notify_all();
}

void CReadWriteMutex::LockWrite()
{
    std::unique_lock lock(m_mutex);
    m_released.wait(lock, [this] { return !m_writing && m_readers == 0; });
    m_writing = true;
}

void CReadWriteMutex::UnlockWrite()
{
    std::lock_guard lock(m_mutex);
    m_writing = false;
    m_released.notify_all();
}

CReadWriteMutexLock::CReadWriteMutexLock(CReadWriteMutex* mutex, bool write, bool lockNow)
    : m_mutex(mutex), m_write(write)
{
    if (lockNow) Lock(write);
}

CReadWriteMutexLock::~CReadWriteMutexLock()
{
    if (m_locked) Unlock();
}

void CReadWriteMutexLock::Lock(bool write)
{
    m_write = write;
    write ? m_mutex->LockWrite() : m_mutex->LockRead();
    m_locked = true;
}

void CReadWriteMutexLock::Unlock()
{
    m_locked = false;
    m_write ? m_mutex->UnlockWrite() : m_mutex->UnlockRead();
}

CLockedCounter& CLockedCounter::Set(int value)
{
    m_value = value;
    return *this;
}

int LockedAdd(int delta, CLockedCounter* counter)
{
    return static_cast<int>(static_cast<unsigned>(counter->m_value.fetch_add(delta)) + static_cast<unsigned>(delta));
}

int LockedSubtract(int delta, CLockedCounter* counter)
{
    return LockedAdd(-delta, counter);
}

int LockedIncrement(CLockedCounter* counter)
{
    return LockedAdd(1, counter);
}

int LockedDecrement(CLockedCounter* counter)
{
    return LockedAdd(-1, counter);
}

uint32_t GetMillisecondTicks()
{
    using namespace std::chrono;
    return static_cast<uint32_t>(duration_cast<milliseconds>(steady_clock::now().time_since_epoch()).count());
}

void* OpenLibrary(const char* path)
{
    return dlopen(path, RTLD_LAZY);
}

void* GetLibrarySymbol(void* library, const char* name)
{
    return dlsym(library, name);
}

bool CloseLibrary(void* library)
{
    return library && dlclose(library) == 0;
}

}  // namespace KTTools
