#include "TPLayer/MemPool.h"

#include <gtest/gtest.h>

#include <cstring>
#include <thread>
#include <vector>

#include "TPLayer/CircleBuffer.h"

using namespace NET_TOOL;
using KTTools::simpleCircleBuffer;

namespace {

char* AsBytes(void* ptr)
{
    return static_cast<char*>(ptr);
}

}  // namespace

TEST(MemPool, GrowsByArraysAndGivesThemBack)
{
    MemPoolManager manager;
    EXPECT_EQ(nullptr, manager.Alloc(100));
    EXPECT_FALSE(manager.Init(0, 100, 1));
    EXPECT_FALSE(manager.Init(0, -16, 10));
    ASSERT_TRUE(manager.Init(0, 100, 10));
    EXPECT_FALSE(manager.Init(0, 100, 10));
    for (int size : {0, -5}) EXPECT_EQ(nullptr, manager.Alloc(size));

    std::vector<void*> blocks;
    for (int i = 0; i < 20; ++i) {
        blocks.push_back(manager.Alloc(100));
        ASSERT_NE(nullptr, blocks.back());
        memset(blocks.back(), i, 100);
    }
    ptrdiff_t step = AsBytes(blocks[1]) - AsBytes(blocks[0]);
    EXPECT_GE(step, 116);
    EXPECT_EQ(9 * step, AsBytes(blocks[9]) - AsBytes(blocks[0]));
    for (int i = 0; i < 20; ++i) EXPECT_EQ(i, AsBytes(blocks[i])[99]);

    for (void* block : blocks) EXPECT_TRUE(manager.Free(block));
    // The first array is gone by now, the second one waits for its next use.
    for (void* block : blocks) EXPECT_FALSE(manager.Free(block));
    EXPECT_EQ(blocks[10], manager.Alloc(100));
}

TEST(MemPool, LargerBlocksServeSmallerRequests)
{
    MemPoolManager manager;
    manager.Init(1, 100, 2);
    void* large = manager.Alloc(500);
    void* small = manager.Alloc(100);
    EXPECT_GE(AsBytes(small) - AsBytes(large), 516);
    EXPECT_LT(AsBytes(small) - AsBytes(large), 600);
}

TEST(MemPool, RefusesWhatItDidNotHandOut)
{
    MemPoolManager manager;
    manager.Init(1, 100, 2);
    char* block = AsBytes(manager.Alloc(100));
    EXPECT_FALSE(manager.Free(nullptr));
    EXPECT_FALSE(manager.Free(&manager));
    EXPECT_FALSE(manager.Free(block + 16));
    EXPECT_FALSE(manager.Free(block - 16));
    memset(block - 16, 0, 16);
    EXPECT_FALSE(manager.Free(block));
}

TEST(MemPool, SharedByThreads)
{
    MemPoolManager manager;
    manager.Init(0, 64, 4);
    std::vector<std::thread> threads;
    for (int i = 0; i < 4; ++i) {
        threads.emplace_back([&, i] {
            for (int n = 0; n < 2000; ++n) {
                void *first = manager.Alloc(64), *second = manager.Alloc(30);
                memset(first, i, 64);
                memset(second, i, 30);
                EXPECT_EQ(i, AsBytes(first)[63]);
                EXPECT_TRUE(manager.Free(first) && manager.Free(second));
            }
        });
    }
    for (auto& thread : threads) thread.join();
}

TEST(GlobalMemPools, ServeFourSizes)
{
    GlobalMemPools pools;
    EXPECT_FALSE(pools.Init());
    EXPECT_FALSE(pools.SetSizes({100, 200, 0, 400}));
    ASSERT_TRUE(pools.SetSizes({100, 200, 300, 400}));
    EXPECT_EQ(nullptr, pools.Alloc(4, 100));
    ASSERT_TRUE(pools.Init());
    for (int sizeClass : {0, 5}) {
        EXPECT_EQ(nullptr, pools.Alloc(sizeClass, 100));
        EXPECT_FALSE(pools.Free(sizeClass, &pools));
    }
    void* block = pools.Alloc(4, 0);
    memset(block, 1, 400);
    EXPECT_FALSE(pools.Init());
    EXPECT_FALSE(pools.Free(1, block));
    EXPECT_TRUE(pools.Free(4, block));
    pools.Cleanup();
    EXPECT_EQ(nullptr, pools.Alloc(4, 0));
}

TEST(CircleBuffer, WrapsAround)
{
    simpleCircleBuffer buffer(10, true);
    char out[16] = "";
    EXPECT_EQ(-1, buffer.readData(out, 5));
    EXPECT_FALSE(buffer.writeData("0123456789", 10));
    EXPECT_TRUE(buffer.writeData("012345678", 9));
    EXPECT_TRUE(buffer.isFull());
    EXPECT_FALSE(buffer.writeData("9", 1));
    EXPECT_EQ(4, buffer.readData(out, 4));
    EXPECT_FALSE(buffer.writeData("9", -1));
    EXPECT_TRUE(buffer.writeData("9abc", 4));
    EXPECT_EQ(-1, buffer.peekData(out, -1));
    EXPECT_EQ(9, buffer.peekData(out, 16));
    EXPECT_STREQ("456789abc", out);
    memset(out, 0, sizeof(out));
    EXPECT_EQ(9, buffer.readData(out, 9));
    EXPECT_STREQ("456789abc", out);
    EXPECT_TRUE(buffer.isEmpty());
}

TEST(CircleBuffer, ChangesItsSize)
{
    simpleCircleBuffer buffer(8, true);
    char out[16] = "";
    EXPECT_TRUE(buffer.resize(10));
    EXPECT_TRUE(buffer.isEmpty());
    buffer.writeData("0123456", 7);
    buffer.readData(out, 5);
    buffer.writeData("789ab", 5);
    EXPECT_FALSE(buffer.resize(1));

    ASSERT_TRUE(buffer.resize(4));  // holds "5678", one more than it may take
    EXPECT_EQ(4, buffer.dataLength());
    EXPECT_EQ(-1, buffer.freeSpace());
    EXPECT_TRUE(buffer.isFull());
    EXPECT_EQ(2, buffer.readData(out, 2));
    EXPECT_TRUE(buffer.writeData("x", 1));
    EXPECT_FALSE(buffer.writeData("y", 1));
    memset(out, 0, sizeof(out));
    EXPECT_EQ(3, buffer.readData(out, 16));
    EXPECT_STREQ("78x", out);

    EXPECT_FALSE(buffer.resetBuffer(0));
    EXPECT_TRUE(buffer.resetBuffer(6));
    EXPECT_EQ(5, buffer.freeSpace());
}

TEST(CircleBuffer, IsUselessWithoutStorage)
{
    GlobalMemPools& pools = GlobalMemPools::Instance();
    pools.SetSizes({10, 10, 10, 10});
    pools.Init();
    simpleCircleBuffer buffer(10, false);
    EXPECT_TRUE(buffer.writeData("abc", 3));
    pools.Cleanup();
    EXPECT_FALSE(buffer.resetBuffer(10));
    char out[4];
    EXPECT_EQ(-1, buffer.readData(out, 3));
    EXPECT_EQ(0, buffer.maxDataLength());
    EXPECT_FALSE(buffer.writeData("a", 1));
    EXPECT_FALSE(buffer.clear() || buffer.resize(10) || buffer.resetBuffer(10));
}
