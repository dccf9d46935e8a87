#include "frontend/Include/Gate.h"

#include <gtest/gtest.h>

#include <atomic>
#include <thread>

#include "frontend/Include/HandleList.h"

using namespace QX_QORLIX;

TEST(Gate, NothingIsCalledAfterClose)
{
    Gate gate(1);
    std::atomic<bool> inside = false, closed = false, calledAfterClose = false;
    std::thread caller([&] {
        while (gate.Call([&] {
            inside = true;
            if (closed) calledAfterClose = true;
        })) {
        }
    });
    while (!inside) std::this_thread::yield();
    gate.Close();
    closed = true;
    caller.join();
    EXPECT_FALSE(calledAfterClose);
    EXPECT_FALSE(gate.Call([] {}));
}

TEST(Gate, TwoCallbacksCloseEachOther)
{
    Gate first(1), second(2);
    std::atomic<int> inside = 0;
    const auto run = [&](Gate& own, Gate& other) {
        own.Call([&] {
            ++inside;
            while (inside < 2) std::this_thread::yield();
            own.Close();
            other.Close();
        });
    };
    std::thread one([&] { run(first, second); });
    std::thread two([&] { run(second, first); });
    one.join();
    two.join();
    EXPECT_TRUE(first.IsClosed() && second.IsClosed());
    EXPECT_FALSE(Gate::InCallback());
}

// Each closes the next one's gate: one of them must go on, and no more than one.
TEST(Gate, ACircleOfCallbacksIsBrokenOnce)
{
    Gate gates[3] = {Gate(1), Gate(2), Gate(3)};
    std::atomic<int> arrived = 0, early = 0;
    std::atomic<bool> inside[3] = {};
    const auto run = [&](int own) {
        gates[own].Call([&] {
            inside[own] = true;
            for (++arrived; arrived < 3;) std::this_thread::yield();
            gates[(own + 1) % 3].Close();
            early += inside[(own + 1) % 3];
            inside[own] = false;
        });
    };
    std::thread threads[] = {std::thread(run, 0), std::thread(run, 1), std::thread(run, 2)};
    for (std::thread& thread : threads) thread.join();
    EXPECT_EQ(early, 1);
}

TEST(HandleList, EachHandleIsTakenOnceAndNeverReused)
{
    struct Item : Handled
    {
        int session = 0;
    };
    HandleList<Item> list;
    Gate open(1);
    const auto add = [&](int session) {
        auto item = std::make_shared<Item>();
        item->session = session;
        return list.Add(item, open);
    };
    const QX_HANDLE one = add(1), two = add(2), three = add(1);
    EXPECT_EQ(list.Find(two)->session, 2);
    EXPECT_EQ(list.TakeIf([](const Item& item) { return item.session == 1; }).size(), 2u);
    EXPECT_FALSE(list.Find(one) || list.Take(three));
    EXPECT_TRUE(list.Take(two));
    EXPECT_FALSE(list.Take(two));
    EXPECT_NE(add(2), two);
    open.Close();
    EXPECT_EQ(add(2), 0);
    EXPECT_EQ(CLastError::GetLastError(), QX_ERROR_HANDLE);
    EXPECT_EQ(list.TakeAll().size(), 1u);
}
