// Blocks of memory carved from large arrays, for buffers that come and go with the traffic.
#pragma once

#include <array>
#include <list>
#include <memory>
#include <mutex>

namespace NET_TOOL {

class MemBlockPool;

class MemPoolManager
{
public:
    MemPoolManager();
    ~MemPoolManager();

    bool Init(int nNewPoolNum, int nBlockSize, int nBlockNum);  // once: arrays to begin with, and blocks in each array
    void* Alloc(int size);                                      // adds an array when no free block is large enough
    bool Free(void* ptr);                                       // keeps one empty array at most

private:
    using Pools = std::list<std::unique_ptr<MemBlockPool>>;

    void* AllocFrom(Pools& pools, size_t blockSize);
    void Sort(Pools& pools, Pools::iterator pool);

    std::mutex m_mutex;
    int m_blocksPerPool = 0;  // 0: not initialised
    Pools m_full;
    Pools m_partial;
    Pools m_free;
};

using MemPoolSizes = std::array<int, 4>;

// One manager for each of four sizes. The set-up calls must not overlap the others.
class GlobalMemPools
{
public:
    static GlobalMemPools& Instance();

    bool SetSizes(const MemPoolSizes& sizes);
    bool Init();
    void Cleanup();  // frees the blocks in use as well

    void* Alloc(int sizeClass, int size);  // class 1 to 4; size 0 or less: that of the class
    bool Free(int sizeClass, void* ptr);

private:
    MemPoolManager* Class(int sizeClass) const;

    MemPoolSizes m_sizes = {};
    std::array<std::unique_ptr<MemPoolManager>, 4> m_classes;
};

constexpr int kAllocFromHeap = 0;
constexpr int kAllocFromPool = 1;  // class 4 of the global pools

void* AllocByMode(int mode, int size);
bool FreeByMode(int mode, void* ptr);

}  // namespace NET_TOOL
