/*
 * Checks events, threads, locks, counters, ticks and library loading, mostly by letting two
 * threads meet. Events carry the order between threads: one side waits, the other signals, and a
 * join at the end makes results in plain variables readable. Where a hang would be the failure,
 * some waits have a long limit and others none. Time is checked against steady_clock, with bounds
 * loose enough for a busy machine.
 */
#include "Utils/Thread.h"

#include <gtest/gtest.h>

#include <algorithm>
#include <chrono>
#include <thread>
#include <vector>

using namespace KTTools;
using std::chrono::milliseconds;
using std::chrono::steady_clock;

namespace {

long MillisecondsSince(steady_clock::time_point start)
{
    return std::chrono::duration_cast<milliseconds>(steady_clock::now() - start).count();
}

}  // namespace

TEST(Event, CountsItsSignals)
{
    COSEvent event;
    EXPECT_FALSE(event.Signal());
    EXPECT_FALSE(event.Reset());
    // Without Create there is nothing to wait for, so even a wait without limit has to return at
    // once.
    EXPECT_EQ(-1, event.Wait(COSEvent::kForever));

    ASSERT_EQ(0, event.Create(false, false));
    event.Signal();
    event.Signal();
    // Two signals let two waits through: an event that resets itself keeps a count, not just a
    // flag.
    EXPECT_EQ(0, event.Wait(0));
    EXPECT_EQ(0, event.Wait(5));
    EXPECT_EQ(-1, event.Wait(0));
}

TEST(Event, ManualOneStaysSignalledUntilReset)
{
    COSEvent event;
    event.Create(true, true);
    // Both threads pass on the one initial signal, because a wait does not use up a manual event.
    std::thread other([&] { EXPECT_EQ(0, event.Wait(COSEvent::kForever)); });
    EXPECT_EQ(0, event.Wait(COSEvent::kForever));
    EXPECT_EQ(0, event.Wait(0));
    other.join();
    EXPECT_TRUE(event.Reset());
    EXPECT_EQ(-1, event.Wait(0));
}

TEST(Event, LimitCountsInStepsOfTenMilliseconds)
{
    COSEvent event;
    event.Create(false, false);
    auto start = steady_clock::now();
    EXPECT_EQ(-1, event.Wait(5));
    // A limit of 5 is rounded up to one full step of ten. For 25 only the two steps it surely
    // contains are asked for. There is no upper bound, since the machine may delay the thread.
    EXPECT_GE(MillisecondsSince(start), 10);
    start = steady_clock::now();
    EXPECT_EQ(-1, event.Wait(25));
    EXPECT_GE(MillisecondsSince(start), 20);
}

TEST(Event, HandsOverWithoutDelay)
{
    COSEvent there, back;
    there.Create(false, false);
    back.Create(false, false);
    std::thread other([&] {
        for (int i = 0; i < 1000; ++i) {
            EXPECT_EQ(0, there.Wait(60000));
            back.Signal();
        }
    });
    // On a busy machine any of them may be slow, but not all.
    long quickest = 60000;
    for (int i = 0; i < 1000; ++i) {
        const auto start = steady_clock::now();
        there.Signal();
        EXPECT_EQ(0, back.Wait(60000));
        quickest = std::min(quickest, MillisecondsSince(start));
    }
    other.join();
    // Below one step of the timed wait, which shows that a signal wakes the waiter and is not
    // merely noticed at the next step.
    EXPECT_LT(quickest, 10);
}

// What a request does: the event lives only as long as its wait.
TEST(Event, MayGoAsSoonAsTheWaitReturns)
{
    for (int i = 0; i < 500; ++i) {
        auto event = std::make_unique<COSEvent>();
        event->Create(false, false);
        std::thread other([raw = event.get()] { raw->Signal(); });
        EXPECT_EQ(0, event->Wait(COSEvent::kForever));
        // The other thread may still be inside Signal here, so Signal must not touch the event any
        // more once the waiter can leave.
        event.reset();
        other.join();
    }
}

TEST(Thread, JoinsOnce)
{
    COSThread thread;
    EXPECT_EQ(-1, thread.Join());
    EXPECT_FALSE(thread.Terminate());

    bool ran = false;
    int joinedItself = -1;
    COSEvent created;
    created.Create(false, false);
    ASSERT_EQ(0, thread.Create([&] {
        // Holds the thread back until Create has returned, so that it does not use the thread
        // object while that is still being filled in.
        created.Wait(COSEvent::kForever);
        // A thread that waited for its own end would never finish, so this has to return at once.
        joinedItself = thread.Join();
        ran = true;
    }));
    created.Signal();
    EXPECT_EQ(0, thread.Join());
    EXPECT_TRUE(ran);
    EXPECT_EQ(0, joinedItself);
    // Joining again still succeeds, because the object remembers its thread until Close.
    EXPECT_EQ(0, thread.Join());
    EXPECT_FALSE(thread.Terminate());
    thread.Close();
    EXPECT_EQ(-1, thread.Join());
}

TEST(Thread, RunsOnWhenForgotten)
{
    COSEvent done;
    done.Create(false, false);
    // The thread object is gone at the end of this statement while its function may not have
    // started yet, so the function has to be kept elsewhere.
    COSThread().Create([&] { done.Signal(); });
    EXPECT_EQ(0, done.Wait(COSEvent::kForever));
}

TEST(Locks, ScopedLockUnlocksOnce)
{
    pthread_mutex_t mutex;
    InitRecursiveMutex(&mutex);
    LockMutex(&mutex);
    {
        CMutexLock lock(&mutex);
        lock.Unlock();
        lock.Unlock();
    }
    // Tried from another thread, because a recursive mutex would let its owner in again. Had the
    // second Unlock released anything, the lock taken before the guard would be gone and this
    // attempt would succeed.
    std::thread([&] { EXPECT_NE(0, pthread_mutex_trylock(&mutex)); }).join();
    UnlockMutex(&mutex);
    EXPECT_EQ(0, DestroyMutex(&mutex));
}

TEST(Locks, ReadersShareAndWritersWait)
{
    CReadWriteMutex mutex;
    mutex.LockRead();
    CReadWriteMutexLock nested(&mutex, false);

    std::atomic<bool> written = false;
    std::thread writer([&] {
        CReadWriteMutexLock lock(&mutex, true);
        written = true;
    });
    // Gives the writer time to queue up. If it is slower than that, the checks still hold but the
    // reader below passes nobody.
    std::this_thread::sleep_for(milliseconds(20));
    std::thread([&] { CReadWriteMutexLock reader(&mutex, false); }).join();  // passes the writer that waits
    nested.Unlock();
    EXPECT_FALSE(written);
    std::thread([&] { mutex.UnlockRead(); }).join();  // the last one out need not be the first one in
    writer.join();
    EXPECT_TRUE(written);
}

TEST(Locks, GuardIsTakenAgainInItsMode)
{
    CReadWriteMutex mutex;
    int value = 0;
    auto add = [&] {
        for (int i = 0; i < 2000; ++i) {
            CReadWriteMutexLock lock(&mutex, true, false);
            // The guard was built without locking, and its mode is still to write. In read mode
            // both threads could add at once and the sum would fall short of 4000.
            lock.Relock();
            ++value;
            lock.Unlock();
            lock.Lock(false);
            EXPECT_GT(value, 0);
        }
    };
    std::thread other(add);
    add();
    other.join();
    EXPECT_EQ(4000, value);
}

TEST(Counter, ReturnsTheValueAfterTheChange)
{
    CLockedCounter counter;
    EXPECT_EQ(5, LockedAdd(5, &counter));
    EXPECT_EQ(3, LockedSubtract(2, &counter));
    // Set hands back the counter itself, so its address can be passed on.
    EXPECT_EQ(-1, LockedDecrement(&counter.Set(0)));
    EXPECT_EQ(0, LockedIncrement(&counter));
}

TEST(Ticks, AreMilliseconds)
{
    const auto before = steady_clock::now();
    uint32_t start = GetMillisecondTicks();
    std::this_thread::sleep_for(milliseconds(50));
    // Unsigned subtraction gives the right span even if the tick count wraps to 0 in between.
    uint32_t passed = GetMillisecondTicks() - start;
    EXPECT_GE(passed, 49u);
    EXPECT_LE(passed, MillisecondsSince(before) + 1u);
}

TEST(Library, FindsSymbols)
{
    void* library = OpenLibrary("libc.so.6");
    ASSERT_NE(nullptr, library);
    EXPECT_NE(nullptr, GetLibrarySymbol(library, "getpid"));
    EXPECT_EQ(nullptr, GetLibrarySymbol(library, "no such symbol"));
    EXPECT_TRUE(CloseLibrary(library));
    EXPECT_EQ(nullptr, OpenLibrary("/no/such/library.so"));
}
