#include "TPLayer/CircleBuffer.h"

#include <algorithm>
#include <cstring>

namespace KTTools {

simpleCircleBuffer::simpleCircleBuffer(int size, bool useHeap)
    : m_allocMode(useHeap ? NET_TOOL::kAllocFromHeap : NET_TOOL::kAllocFromPool), m_innerBuf(Allocate(size))
{
    if (m_innerBuf) m_capacity = size;
}

simpleCircleBuffer::Storage simpleCircleBuffer::Allocate(int size) const
{
    return Storage(static_cast<char*>(NET_TOOL::AllocByMode(m_allocMode, size)), Free{m_allocMode});
}

bool simpleCircleBuffer::writeData(const void* src, int len)
{
    if (len < 1 || len > freeSpace()) return false;
    int writePos = int((int64_t(m_readPos) + m_dataLength) % m_capacity);
    int tail = std::min(len, m_capacity - writePos);
    memcpy(m_innerBuf.get() + writePos, src, tail);
    memcpy(m_innerBuf.get(), static_cast<const char*>(src) + tail, len - tail);
    m_dataLength += len;
    return true;
}

int simpleCircleBuffer::readData(void* dst, int len)
{
    len = peekData(dst, len);
    if (len < 1) return len;
    m_readPos = int((int64_t(m_readPos) + len) % m_capacity);
    m_dataLength -= len;
    return len;
}

int simpleCircleBuffer::peekData(void* dst, int len) const
{
    if (len < 1 || isEmpty()) return -1;
    len = std::min(len, m_dataLength);
    int tail = std::min(len, m_capacity - m_readPos);
    memcpy(dst, m_innerBuf.get() + m_readPos, tail);
    memcpy(static_cast<char*>(dst) + tail, m_innerBuf.get(), len - tail);
    return len;
}

bool simpleCircleBuffer::clear()
{
    if (!m_innerBuf) return false;
    m_readPos = m_dataLength = 0;
    return true;
}

bool simpleCircleBuffer::resetBuffer(int size)
{
    if (size < 1 || !clear()) return false;
    m_innerBuf.reset();  // first, so that the new storage may use its place
    m_innerBuf = Allocate(size);
    m_capacity = m_innerBuf ? size : 1;
    return m_innerBuf != nullptr;
}

bool simpleCircleBuffer::resize(int newCapacity)
{
    if (newCapacity <= 1 || !m_innerBuf) return false;
    Storage storage = Allocate(newCapacity);
    if (!storage) return false;
    m_dataLength = std::max(peekData(storage.get(), newCapacity), 0);
    m_readPos = 0;
    m_innerBuf = std::move(storage);
    m_capacity = newCapacity;
    return true;
}

}  // namespace KTTools
