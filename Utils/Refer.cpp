#include "Utils/Refer.h"

#include <cstring>
#include <new>

namespace KTTools {

CAutoBuffer* CAutoBuffer::CreateBuffer(int size, const uint8_t* data, bool copy)
{
    if (size <= 0) return nullptr;
    std::unique_ptr<CAutoBuffer> buffer(new (std::nothrow) CAutoBuffer);
    if (!buffer) return nullptr;
    bool filled = copy ? buffer->CopyData(size, data) : buffer->AttachData(size, const_cast<uint8_t*>(data));
    return filled ? buffer.release() : nullptr;
}

bool CAutoBuffer::CopyData(int size, const uint8_t* data)
{
    if (size < 0 || !data) return Take(size, nullptr);
    std::unique_ptr<uint8_t[]> copy(new (std::nothrow) uint8_t[static_cast<size_t>(size) + 1]);
    if (!copy) return Take(-1, nullptr);
    memcpy(copy.get(), data, size);
    copy[size] = 0;
    return Take(size, std::move(copy));
}

bool CAutoBuffer::AttachData(int size, uint8_t* data)
{
    if (data || size < 0) return Take(size, std::unique_ptr<uint8_t[]>(data));
    std::unique_ptr<uint8_t[]> zeros(new (std::nothrow) uint8_t[size]());
    if (!zeros) return Take(-1, nullptr);
    return Take(size, std::move(zeros));
}

// A negative size is a failure and leaves the buffer empty.
bool CAutoBuffer::Take(int size, std::unique_ptr<uint8_t[]> data)
{
    m_data = std::move(data);
    m_length = size < 0 ? 0 : size;
    return size >= 0;
}

}  // namespace KTTools
