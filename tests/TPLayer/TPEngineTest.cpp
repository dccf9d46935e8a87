#include "TPLayer/TPEngine.h"

#include "TPLayer/TPTCPClient.h"
#include "tests/TPLayer/Peers.h"

using namespace NET_TOOL;

namespace {

struct Driver : IIODriver
{
    std::function<void()> handle;
    std::atomic<int> calls{0};
    int HandleEvent(const epoll_event*) override
    {
        ++calls;
        if (handle) handle();
        return 0;
    }
};

struct Pair  // readable until it is closed
{
    int ends[2];
    Pair()
    {
        EXPECT_EQ(socketpair(AF_UNIX, SOCK_STREAM | SOCK_NONBLOCK, 0, ends), 0);
        EXPECT_EQ(write(ends[1], "x", 1), 1);
    }
    ~Pair()
    {
        close(ends[0]);
        close(ends[1]);
    }
};

}  // namespace

TEST(TPEngine, SpreadsSocketsOverItsLoops)
{
    TPEngine engine;
    EXPECT_EQ(engine.GetLeastLoadedMultiplexer(), nullptr);
    for (int round = 0; round < 2; ++round) {
        ASSERT_EQ(engine.Start(2), 0);
        ASSERT_EQ(engine.Start(5), 0);
        Driver driver;
        const auto first = engine.GetLeastLoadedMultiplexer();
        std::shared_ptr<TPMultiplexer> second;
        for (int i = 0; i < 3; ++i) {
            Pair pair;
            const auto loop = engine.GetLeastLoadedMultiplexer();
            if (i == 1) second = loop;
            EXPECT_EQ(loop == first, i != 1) << i;
            EXPECT_EQ(loop->Add(pair.ends[0], &driver), 0);
            EXPECT_EQ(loop->Remove(pair.ends[0], &driver), 0);
        }
        EXPECT_EQ(first->Count(), 3);
        EXPECT_EQ(engine.GetLeastLoadedMultiplexer(), second);
        engine.Stop();
        EXPECT_EQ(engine.GetLeastLoadedMultiplexer(), nullptr);
        engine.Stop();
    }
}

TEST(TPEngine, DoesNotStartWithoutDescriptors)
{
    rlimit before;
    getrlimit(RLIMIT_NOFILE, &before);
    const int next = dup(0);
    close(next);
    rlimit few = before;
    few.rlim_cur = next + 4;  // one loop and half of the second
    setrlimit(RLIMIT_NOFILE, &few);
    TPEngine engine;
    EXPECT_EQ(engine.Start(2), -1);
    EXPECT_EQ(engine.GetLeastLoadedMultiplexer(), nullptr);
    setrlimit(RLIMIT_NOFILE, &before);
    EXPECT_EQ(engine.Start(2), 0);
}

TEST(TPMultiplexer, KeepsTheDriverWhileNothingIsWatched)
{
    TPEngine engine;
    ASSERT_EQ(engine.Start(1), 0);
    const auto loop = engine.GetLeastLoadedMultiplexer();
    Pair pair;
    Driver driver;
    const int fd = pair.ends[0];
    EXPECT_EQ(loop->Modify(fd, EVENT_WRITE), -1);  // nobody would take its events
    EXPECT_EQ(loop->Remove(fd, &driver), -1);
    EXPECT_EQ(loop->Add(-1, &driver), -1);
    EXPECT_EQ(loop->Add(fd, nullptr), -1);

    driver.handle = [&] { EXPECT_EQ(loop->Modify(fd, 0), 0); };
    EXPECT_EQ(loop->Add(fd, &driver), 0);
    EXPECT_EQ(loop->Add(fd, &driver), -1);
    EXPECT_TRUE(Eventually([&] { return driver.calls == 1; }));
    EXPECT_TRUE(ComesToRest());
    EXPECT_EQ(driver.calls, 1);
    EXPECT_EQ(loop->Modify(fd, EVENT_READ), 0);
    EXPECT_TRUE(Eventually([&] { return driver.calls == 2; }));
    WaitForDriver(&driver);  // which switches its events off
    EXPECT_EQ(loop->Remove(fd, &driver), 0);
}

TEST(TPMultiplexer, RemovalWaitsForTheDriverAlone)
{
    TPEngine engine;
    ASSERT_EQ(engine.Start(1), 0);
    const auto loop = engine.GetLeastLoadedMultiplexer();
    Pair busy, idle;
    Driver slow, other;
    std::atomic<bool> inside{false}, release{false}, removed{false};
    slow.handle = [&] {
        inside = true;
        Eventually([&] { return release.load(); });
    };
    ASSERT_EQ(loop->Add(busy.ends[0], &slow), 0);
    ASSERT_TRUE(Eventually([&] { return inside.load(); }));
    ASSERT_EQ(loop->Add(idle.ends[0], &other), 0);
    ASSERT_EQ(loop->Remove(idle.ends[0], &other), 0);  // not held up by the driver that is running
    EXPECT_EQ(other.calls, 0);
    std::thread remover([&] {
        loop->Remove(busy.ends[0], &slow);
        removed = true;
    });
    std::this_thread::sleep_for(std::chrono::milliseconds(50));
    EXPECT_FALSE(removed);
    release = true;
    remover.join();
}

TEST(TPMultiplexer, HandlersOfTwoLoopsUseEachOthersLoop)
{
    TPEngine engine;
    ASSERT_EQ(engine.Start(2), 0);
    Pair pairs[2], extra[2];
    Driver drivers[2], spare[2];
    std::shared_ptr<TPMultiplexer> loops[2];
    for (int i = 0; i < 2; ++i) {
        loops[i] = engine.GetLeastLoadedMultiplexer();
        drivers[i].handle = [&, i] {
            if (drivers[i].calls > 10000 || !loops[1 - i]) return;
            EXPECT_EQ(loops[1 - i]->Add(extra[i].ends[0], &spare[i]), 0);
            EXPECT_EQ(loops[1 - i]->Remove(extra[i].ends[0], &spare[i]), 0);
        };
        Driver filler;  // so that the next loop is another one
        Pair pair;
        ASSERT_EQ(loops[i]->Add(pair.ends[0], &filler), 0);
        loops[i]->Remove(pair.ends[0], &filler);
    }
    ASSERT_NE(loops[0], loops[1]);
    for (int i = 0; i < 2; ++i) ASSERT_EQ(loops[i]->Add(pairs[i].ends[0], &drivers[i]), 0);
    EXPECT_TRUE(Eventually([&] { return drivers[0].calls > 10000 && drivers[1].calls > 10000; }, 60));
    for (int i = 0; i < 2; ++i) loops[i]->Remove(pairs[i].ends[0], &drivers[i]);
}

TEST(TPMultiplexer, DriversRemoveEachOther)
{
    TPEngine engine;
    ASSERT_EQ(engine.Start(3), 0);
    constexpr int kCount = 3;
    for (int round = 0; round < 300; ++round) {
        Pair pairs[kCount];
        Driver drivers[kCount];
        std::shared_ptr<TPMultiplexer> loops[kCount];
        std::atomic<int> inside{0}, left{0};
        for (int i = 0; i < kCount; ++i) {
            drivers[i].handle = [&, i] {
                if (drivers[i].calls > 1) return;
                ++inside;
                Eventually([&] { return inside == kCount; });
                const int other = (i + 1) % kCount;
                loops[other]->Remove(pairs[other].ends[0], &drivers[other]);
                ++left;
            };
            loops[i] = engine.GetLeastLoadedMultiplexer();
            ASSERT_EQ(loops[i]->Add(pairs[i].ends[0], &drivers[i]), 0);
        }
        ASSERT_TRUE(Eventually([&] { return left == kCount; })) << round;
        for (auto& driver : drivers) WaitForDriver(&driver);
    }
}

TEST(Ticks, AreRefreshedOnRequest)
{
    UpdateCachedMillisecondTicks();
    const uint32_t before = GetCachedMillisecondTicks();
    std::this_thread::sleep_for(std::chrono::milliseconds(50));
    EXPECT_EQ(GetCachedMillisecondTicks(), before);
    UpdateCachedMillisecondTicks();
    EXPECT_GE(GetCachedMillisecondTicks() - before, 40u);
}
