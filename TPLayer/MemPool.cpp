/*
 * Hands out memory blocks from arrays that are cut into equal pieces. AllocByMode and FreeByMode
 * choose between the heap and GlobalMemPools, which passes a request to the MemPoolManager of its
 * size class. The manager keeps its arrays in three lists, full, partly used and free, and moves
 * an array between them whenever a block is taken or given back. Its mutex covers the lists and
 * the arrays in them. SetSizes must come before Init, and Init before the first block is taken.
 */
#include "TPLayer/MemPool.h"

#include <algorithm>
#include <cstddef>
#include <cstdint>
#include <new>
#include <vector>

#include "Utils/Log.h"

namespace NET_TOOL {
namespace {

// Stands at the front of a block; the caller's pointer begins right after it.
struct BlockHeader
{
    MemBlockPool* m_pOwnPool;
    void* m_pMemBuf;
};

// There is no gap between blocks, so their size must keep what a caller puts there aligned.
constexpr size_t kAlignment = alignof(std::max_align_t);
// The caller's bytes start behind the header, so its size must keep the alignment too.
static_assert(sizeof(BlockHeader) % kAlignment == 0);

size_t BlockSize(int size)
{
    // Rounds up. With a header of 16 bytes and an alignment of 16, a request for 100 needs 116 and
    // gets 128.
    return (sizeof(BlockHeader) + size + kAlignment - 1) / kAlignment * kAlignment;
}

}  // namespace

// One array of equal blocks, with a flag for each block in use. It has no lock of its own:
// MemPoolManager calls it with the mutex held.
class MemBlockPool
{
public:
    // Null when memory is short.
    static std::unique_ptr<MemBlockPool> Create(size_t blockSize, int blockCount)
    {
        std::unique_ptr<char[]> memory(new (std::nothrow) char[blockSize * blockCount]());
        if (!memory) return nullptr;
        return std::unique_ptr<MemBlockPool>(new MemBlockPool(blockSize, blockCount, std::move(memory)));
    }

    size_t BlockSize() const { return m_blockSize; }
    bool IsFull() const { return m_used == m_inUse.size(); }
    bool IsEmpty() const { return m_used == 0; }

    void* Take()  // must not be full
    {
        // In a full array the search would end past the last flag, and the write below would go
        // there.
        size_t index = std::find(m_inUse.begin(), m_inUse.end(), false) - m_inUse.begin();
        m_inUse[index] = true;
        ++m_used;
        char* block = m_memory.get() + index * m_blockSize;
        *reinterpret_cast<BlockHeader*>(block) = {this, block};
        return block + sizeof(BlockHeader);
    }

    // The number of the block whose usable bytes start at ptr, or -1. Compared as numbers: ptr may come from anywhere.
    int Find(const void* ptr) const
    {
        // Unsigned arithmetic: an address before the array wraps to a huge offset, so one
        // comparison refuses both sides. With blocks of 128 bytes and a header of 16, array start
        // + 144 gives offset 128, block 1; start + 148 gives 132, which is no multiple, and so -1.
        auto offset =
            reinterpret_cast<uintptr_t>(ptr) - sizeof(BlockHeader) - reinterpret_cast<uintptr_t>(m_memory.get());
        return offset < m_blockSize * m_inUse.size() && offset % m_blockSize == 0 ? int(offset / m_blockSize) : -1;
    }

    bool GiveBack(int index)
    {
        // The block has already come back.
        if (!m_inUse[index]) return false;
        auto header = reinterpret_cast<const BlockHeader*>(m_memory.get() + index * m_blockSize);
        // A block that fails here stays marked as in use, so it is not handed out again.
        if (!header->m_pMemBuf || !header->m_pOwnPool)  // overwritten by the neighbour
            return LOG_FAIL(false, "parameter invalid, m_pMemBuf=NULL or m_pOwnPool=NULL");
        m_inUse[index] = false;
        --m_used;
        return true;
    }

private:
    MemBlockPool(size_t blockSize, int blockCount, std::unique_ptr<char[]> memory)
        : m_blockSize(blockSize), m_inUse(blockCount), m_memory(std::move(memory))
    {
    }

    const size_t m_blockSize;
    size_t m_used = 0;
    std::vector<bool> m_inUse;
    std::unique_ptr<char[]> m_memory;
};

// Defined here because destroying the lists needs the complete MemBlockPool, which the header only
// declares.
MemPoolManager::MemPoolManager() = default;
MemPoolManager::~MemPoolManager() = default;

bool MemPoolManager::Init(int nNewPoolNum, int nBlockSize, int nBlockNum)
{
    std::lock_guard lock(m_mutex);
    // The block count doubles as the mark of a finished Init. It is set last, so Init can be tried
    // again after a failure.
    if (m_blocksPerPool > 0) return LOG_FAIL(false, "mempool has been inited");
    if (nBlockSize < 1 || nBlockNum <= 1) return LOG_FAIL(false, "nBlockSize=%d nBlockNum=%d", nBlockSize, nBlockNum);
    for (int i = 0; i < nNewPoolNum; ++i) {
        auto pool = MemBlockPool::Create(BlockSize(nBlockSize), nBlockNum);
        if (!pool) {
            m_free.clear();
            return false;
        }
        m_free.push_back(std::move(pool));
    }
    m_blocksPerPool = nBlockNum;
    return true;
}

void* MemPoolManager::Alloc(int size)
{
    if (size < 1) return LOG_FAIL(nullptr, "parameter invalid, nBlockSize=%d", size);
    std::lock_guard lock(m_mutex);
    if (m_blocksPerPool == 0) return nullptr;
    size_t blockSize = BlockSize(size);
    // Partly used arrays come first, so that free ones stay empty. The first array with large
    // enough blocks serves, even if they are much larger than the request.
    for (Pools* pools : {&m_partial, &m_free}) {
        if (void* ptr = AllocFrom(*pools, blockSize)) return ptr;
    }
    // The new blocks are sized for this request, not for the size given to Init.
    auto pool = MemBlockPool::Create(blockSize, m_blocksPerPool);
    if (!pool) return nullptr;
    m_free.push_back(std::move(pool));
    // Finds the new array: had an older free one been large enough, the loop above would have used
    // it.
    return AllocFrom(m_free, blockSize);
}

bool MemPoolManager::Free(void* ptr)
{
    if (!ptr) return LOG_FAIL(false, "parameter invalid, pMemBuf=NULL");
    std::lock_guard lock(m_mutex);
    // Looked up by its address: when a block comes back twice, its array and the header may be gone.
    for (Pools* pools : {&m_partial, &m_full}) {
        // Free arrays are not searched, as none of their blocks is in use; a pointer into one ends
        // in false.
        for (auto pool = pools->begin(); pool != pools->end(); ++pool) {
            int index = (*pool)->Find(ptr);
            if (index < 0) continue;
            if (!(*pool)->GiveBack(index)) return false;
            // An array that has just become empty goes to the end of m_free. The trimming that
            // follows drops from the front, so this one survives.
            Sort(*pools, pool);
            while (m_free.size() > 1) m_free.pop_front();
            return true;
        }
    }
    return false;
}

void* MemPoolManager::AllocFrom(Pools& pools, size_t blockSize)
{
    auto pool = std::find_if(pools.begin(), pools.end(), [&](auto& p) { return p->BlockSize() >= blockSize; });
    if (pool == pools.end()) return nullptr;
    void* ptr = (*pool)->Take();
    Sort(pools, pool);
    return ptr;
}

void MemPoolManager::Sort(Pools& pools, Pools::iterator pool)
{
    Pools& target = (*pool)->IsFull() ? m_full : (*pool)->IsEmpty() ? m_free : m_partial;
    // splice relinks the list node: nothing is allocated, and the array stays where it is in
    // memory.
    if (&target != &pools) target.splice(target.end(), pools, pool);
}

GlobalMemPools& GlobalMemPools::Instance()
{
    static GlobalMemPools& pools = *new GlobalMemPools;  // never destroyed: threads may outlast exit
    return pools;
}

bool GlobalMemPools::SetSizes(const MemPoolSizes& sizes)
{
    // A size of 0 would look to Init like sizes that were not set.
    if (std::any_of(sizes.begin(), sizes.end(), [](int size) { return size < 1; })) return false;
    m_sizes = sizes;
    return true;
}

bool GlobalMemPools::Init()
{
    // Arrays to begin with and blocks in each array, by class. The first three classes get their
    // first array when a block is asked for.
    static constexpr struct
    {
        int pools, blocks;
    } kClasses[] = {{0, 2}, {0, 2}, {0, 10}, {1, 10}};

    // Refuses without sizes, and while the managers exist; after Cleanup it can run again.
    if (m_sizes[0] == 0 || m_classes[0]) return false;
    for (size_t i = 0; i < m_classes.size(); ++i) {
        m_classes[i] = std::make_unique<MemPoolManager>();
        if (m_classes[i]->Init(kClasses[i].pools, m_sizes[i], kClasses[i].blocks)) continue;
        // All four classes or none: those already built go as well.
        Cleanup();
        return false;
    }
    return true;
}

void GlobalMemPools::Cleanup()
{
    for (auto& manager : m_classes) manager.reset();
}

void* GlobalMemPools::Alloc(int sizeClass, int size)
{
    MemPoolManager* manager = Class(sizeClass);
    // A size above that of the class is served too, from an array with larger blocks.
    return manager ? manager->Alloc(size > 0 ? size : m_sizes[sizeClass - 1]) : nullptr;
}

bool GlobalMemPools::Free(int sizeClass, void* ptr)
{
    // Looks in this class alone, so a block returned under another class is refused.
    MemPoolManager* manager = Class(sizeClass);
    return manager && manager->Free(ptr);
}

MemPoolManager* GlobalMemPools::Class(int sizeClass) const
{
    return sizeClass >= 1 && sizeClass <= 4 ? m_classes[sizeClass - 1].get() : nullptr;
}

void* AllocByMode(int mode, int size)
{
    if (size < 1) return nullptr;
    // FreeByMode must get the same mode: its delete[] matches this new[], and a pool block is no
    // allocation of its own.
    if (mode == kAllocFromHeap) return new (std::nothrow) char[size];
    return mode == kAllocFromPool ? GlobalMemPools::Instance().Alloc(4, size) : nullptr;
}

bool FreeByMode(int mode, void* ptr)
{
    if (!ptr) return false;
    if (mode == kAllocFromPool) return GlobalMemPools::Instance().Free(4, ptr);
    if (mode != kAllocFromHeap) return false;
    delete[] static_cast<char*>(ptr);
    return true;
}

}  // namespace NET_TOOL
