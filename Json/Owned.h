// A heap member of a record: it is deleted with the record, which cannot be copied by mistake.
#pragma once

#include <cstddef>
#include <memory>

#include "Json/Allowance.h"

namespace Qorlix::Json {

template <class T>
class Owned
{
public:
    // An array of zeroed elements in place of what was there; none for size 0. Uses the packet's allowance.
    T* Make(size_t size = 1)
    {
        Allowance::Draw(size, sizeof(T));
        m_first.reset(size ? new T[size]() : nullptr);
        return get();
    }
    void Release() { m_first.reset(); }

    T* get() const { return m_first.get(); }
    T& operator[](size_t index) const { return m_first[index]; }
    T& operator*() const { return m_first[0]; }
    T* operator->() const { return get(); }
    explicit operator bool() const { return bool(m_first); }

private:
    std::unique_ptr<T[]> m_first;
};

static_assert(sizeof(Owned<int>) == sizeof(void*), "takes the place of a pointer in a record");

}  // namespace Qorlix::Json
