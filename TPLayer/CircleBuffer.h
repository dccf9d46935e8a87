// A ring of bytes. Belongs to one owner: it takes no lock.
#pragma once

#include <memory>

#include "TPLayer/MemPool.h"

namespace KTTools {

// Holds one byte less than its capacity. Lengths of 0 or less are refused everywhere.
class simpleCircleBuffer
{
public:
    simpleCircleBuffer(int size, bool useHeap);

    bool writeData(const void* src, int len);  // all or nothing
    int readData(void* dst, int len);          // the number of bytes, at most len; -1: empty
    int peekData(void* dst, int len) const;    // the same, and they stay
    bool clear();
    bool resetBuffer(int size);    // drops the data
    bool resize(int newCapacity);  // keeps the first bytes, as many as fit

    int dataLength() const { return m_dataLength; }
    int maxDataLength() const { return m_capacity - 1; }
    int freeSpace() const { return maxDataLength() - m_dataLength; }  // below 0 when resize left no room
    bool isEmpty() const { return m_dataLength == 0; }
    bool isFull() const { return freeSpace() <= 0; }

private:
    struct Free
    {
        int mode;
        void operator()(char* storage) const { NET_TOOL::FreeByMode(mode, storage); }
    };
    using Storage = std::unique_ptr<char, Free>;

    Storage Allocate(int size) const;

    int m_allocMode;
    int m_readPos = 0;
    int m_dataLength = 0;
    int m_capacity = 1;  // 1 while there is no storage
    Storage m_innerBuf;
};

}  // namespace KTTools
