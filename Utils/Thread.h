// Threads, events and locks.
#pragma once

#include <pthread.h>

#include <atomic>
#include <condition_variable>
#include <cstdint>
#include <functional>
#include <mutex>

namespace KTTools {

// Signals are counted: two Signal calls let two waits through.
class COSEvent
{
public:
    static constexpr uint32_t kForever = 0xFFFFFFFF;

    COSEvent() = default;
    ~COSEvent() { Close(); }
    COSEvent(const COSEvent&) = delete;
    COSEvent& operator=(const COSEvent&) = delete;

    int Create(bool manualReset, bool signalled);  // 0; must run before use
    bool Signal();
    bool Reset();  // false: not created
    // 0: signalled, -1: time is up or not created. The limit is rounded down to whole steps of 10 ms, but at least one.
    int Wait(uint32_t timeoutMs);
    void Close();  // a thread that waits gets -1

private:
    std::mutex m_mutex;
    std::condition_variable m_changed;
    uint32_t m_signals = 0;
    bool m_created = false;
    bool m_manualReset = false;
};

// Every thread of the library is one: it takes no signal that is meant for the application.
// Belongs to one owner, who stops it in this order: signal the event that it polls, Join, Close.
class COSThread
{
public:
    COSThread() = default;
    ~COSThread() { Close(); }
    COSThread(const COSThread&) = delete;
    COSThread& operator=(const COSThread&) = delete;

    int Create(std::function<void()> routine);  // 0, or -1 when the thread cannot be started
    // Waits until the thread has ended, however long that takes: 0, or -1 when it was never created.
    // On the thread itself it returns at once.
    int Join();
    bool Terminate();  // asks the thread to end at its next cancellation point; false: not running
    void Close();      // forgets the thread, which runs on when it was not joined

private:
    pthread_t m_id = {};
    bool m_created = false;
    bool m_joined = false;
};

bool IsCurrentThread(unsigned long threadId);
unsigned long CurrentThreadId();

void InitRecursiveMutex(pthread_mutex_t* mutex);
int DestroyMutex(pthread_mutex_t* mutex);
void LockMutex(pthread_mutex_t* mutex);
void UnlockMutex(pthread_mutex_t* mutex);

void InitPlainMutex(pthread_mutex_t* mutex);
void DestroyPlainMutex(pthread_mutex_t* mutex);
int LockPlainMutex(pthread_mutex_t* mutex);
int UnlockPlainMutex(pthread_mutex_t* mutex);

class CMutexLock
{
public:
    explicit CMutexLock(pthread_mutex_t* mutex) : m_mutex(mutex) { LockMutex(m_mutex); }
    ~CMutexLock() { Unlock(); }
    CMutexLock(const CMutexLock&) = delete;
    CMutexLock& operator=(const CMutexLock&) = delete;

    void Unlock();

private:
    pthread_mutex_t* m_mutex;
    bool m_locked = true;
};

// One thread may hold it for reading several times, and any thread may release it. Readers go first: a writer waits
// until none is inside. Asking for the other mode while holding it waits for ever.
class CReadWriteMutex
{
public:
    CReadWriteMutex() = default;
    CReadWriteMutex(const CReadWriteMutex&) = delete;
    CReadWriteMutex& operator=(const CReadWriteMutex&) = delete;

    void LockRead();
    void UnlockRead();
    void LockWrite();
    void UnlockWrite();

private:
    std::mutex m_mutex;
    std::condition_variable m_released;
    int m_readers = 0;
    bool m_writing = false;
};

class CReadWriteMutexLock
{
public:
    CReadWriteMutexLock(CReadWriteMutex* mutex, bool write, bool lockNow = true);
    ~CReadWriteMutexLock();
    CReadWriteMutexLock(const CReadWriteMutexLock&) = delete;
    CReadWriteMutexLock& operator=(const CReadWriteMutexLock&) = delete;

    void Lock(bool write);
    void Relock() { Lock(m_write); }
    void Unlock();  // only while it is held

private:
    CReadWriteMutex* m_mutex;
    bool m_write;
    bool m_locked = false;
};

class CLockedCounter
{
public:
    CLockedCounter& Set(int value);

private:
    friend int LockedAdd(int delta, CLockedCounter* counter);
    std::atomic<int> m_value{0};
};

// Each returns the value after the change.
int LockedAdd(int delta, CLockedCounter* counter);
int LockedSubtract(int delta, CLockedCounter* counter);
int LockedIncrement(CLockedCounter* counter);
int LockedDecrement(CLockedCounter* counter);

uint32_t GetMillisecondTicks();  // from any origin; wraps after 49.7 days: compare differences

void* OpenLibrary(const char* path);
void* GetLibrarySymbol(void* library, const char* name);
bool CloseLibrary(void* library);

}  // namespace KTTools
