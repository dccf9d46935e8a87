#include "Utils/Refer.h"

#include <gtest/gtest.h>

#include <cstring>
#include <thread>
#include <vector>

using namespace KTTools;

namespace {

struct Counted : IReferable
{
    explicit Counted(int* deleted) : deleted(deleted) {}
    ~Counted() override { ++*deleted; }
    int* deleted;
};

}  // namespace

TEST(RefHolder, LastHolderDeletes)
{
    int deleted = 0;
    {
        CRefHolder<Counted> first(new Counted(&deleted));
        {
            CRefHolder<Counted> copy(first);
            first.Reset(copy.Get());
            CRefHolder<Counted> moved(std::move(copy));
            EXPECT_TRUE(copy.IsNull());
            moved = first;
        }
        EXPECT_EQ(0, deleted);
        first = new Counted(&deleted);
        EXPECT_EQ(1, deleted);
        first.Reset();
        EXPECT_EQ(2, deleted);
        EXPECT_TRUE(first.IsNull());
    }
    EXPECT_EQ(2, deleted);
}

TEST(RefHolder, ThreadsShareByAHolderEach)
{
    int deleted = 0;
    {
        CRefHolder<Counted> shared(new Counted(&deleted));
        std::vector<std::thread> threads;
        for (int i = 0; i < 4; ++i) {
            threads.emplace_back([own = shared] {
                for (int n = 0; n < 5000; ++n) CRefHolder<Counted> copy(own);
            });
        }
        for (auto& thread : threads) thread.join();
        threads.clear();
        EXPECT_EQ(0, deleted);
    }
    EXPECT_EQ(1, deleted);
}

TEST(AutoBuffer, CopiesWithATerminator)
{
    auto bytes = reinterpret_cast<const uint8_t*>("hello, world");
    CRefHolder<CAutoBuffer> buffer(CAutoBuffer::CreateBuffer(5, bytes));
    ASSERT_FALSE(buffer.IsNull());
    EXPECT_EQ(5u, buffer->GetLength());
    EXPECT_STREQ("hello", reinterpret_cast<char*>(buffer->GetBuf()));
    EXPECT_TRUE(buffer->CopyData(3, buffer->GetBuf() + 1));
    EXPECT_STREQ("ell", reinterpret_cast<char*>(buffer->GetBuf()));

    for (int size : {0, -1}) EXPECT_EQ(nullptr, CAutoBuffer::CreateBuffer(size, bytes));
}

TEST(AutoBuffer, TakesOverOrMakesItsBytes)
{
    auto bytes = new uint8_t[2]{7, 8};
    CRefHolder<CAutoBuffer> buffer(CAutoBuffer::CreateBuffer(2, bytes, false));
    EXPECT_EQ(bytes, buffer->GetBuf());
    EXPECT_TRUE(buffer->AttachData(4, nullptr));
    EXPECT_EQ(4u, buffer->GetLength());
    EXPECT_EQ(0, memcmp(buffer->GetBuf(), "\0\0\0\0", 4));
    EXPECT_TRUE(buffer->CopyData(9, nullptr));
    EXPECT_EQ(nullptr, buffer->GetBuf());
    EXPECT_EQ(9u, buffer->GetLength());
    EXPECT_FALSE(buffer->CopyData(-1, buffer->GetBuf()));
    EXPECT_EQ(0u, buffer->GetLength());
}
