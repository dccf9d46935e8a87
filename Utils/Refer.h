// Objects that several owners share: the last holder deletes them.
#pragma once

#include <cstdint>
#include <memory>
#include <utility>

#include "Utils/Thread.h"

namespace KTTools {

class CRefCount
{
public:
    bool AddRef() { return LockedIncrement(&m_count) > 0; }
    bool Release() { return LockedDecrement(&m_count) == 0; }  // true: that was the last reference

private:
    CLockedCounter m_count;
};

// Starts without a reference: the first holder adds it.
class IReferable
{
public:
    IReferable() = default;
    virtual ~IReferable() = default;
    IReferable(const IReferable&) = delete;
    IReferable& operator=(const IReferable&) = delete;

    bool AddRef() { return m_refCount.AddRef(); }
    void Release()
    {
        if (m_refCount.Release()) delete this;
    }

private:
    CRefCount m_refCount;
};

// Belongs to one thread at a time; threads share an object by a holder each.
template <class T>
class CRefHolder
{
public:
    CRefHolder(T* object = nullptr) : m_object(object)
    {
        if (m_object) m_object->AddRef();
    }
    CRefHolder(const CRefHolder& other) : CRefHolder(other.m_object) {}
    CRefHolder(CRefHolder&& other) noexcept : m_object(std::exchange(other.m_object, nullptr)) {}
    ~CRefHolder()
    {
        if (m_object) m_object->Release();
    }

    CRefHolder& operator=(CRefHolder other) noexcept
    {
        std::swap(m_object, other.m_object);
        return *this;
    }
    CRefHolder& Reset(T* object = nullptr) { return *this = CRefHolder(object); }

    T* Get() const { return m_object; }
    T* operator->() const { return m_object; }
    bool IsNull() const { return !m_object; }

private:
    T* m_object;
};

class CAutoBuffer : public IReferable
{
public:
    // Null for a size of 0 or less, or when memory is short. Without copy the buffer takes data over (made by new[]).
    static CAutoBuffer* CreateBuffer(int size, const uint8_t* data, bool copy = true);

    bool CopyData(int size, const uint8_t* data);  // a zero byte follows the copy; null data: no bytes, but that length
    bool AttachData(int size, uint8_t* data);      // null data: zeroed bytes of its own

    uint8_t* GetBuf() const { return m_data.get(); }
    uint32_t GetLength() const { return m_length; }

private:
    bool Take(int size, std::unique_ptr<uint8_t[]> data);

    std::unique_ptr<uint8_t[]> m_data;
    uint32_t m_length = 0;
};

}  // namespace KTTools
