// A value for writing access that fails: what is written to it is ignored.
#pragma once

#include <pthread.h>

#include <memory>
#include <new>

#include "Json/Value.h"

namespace Qorlix::Json {

// Each thread has its own for each `Owner`. Not thread_local: without memory to register its destructor, the C library
// ends the process.
template <class Owner>
Value& Nowhere()
{
    static const pthread_key_t key = [] {
        pthread_key_t made;
        if (pthread_key_create(&made, [](void* value) { delete static_cast<Value*>(value); }) != 0)
            throw std::bad_alloc();
        return made;
    }();
    if (void* const value = pthread_getspecific(key)) return *static_cast<Value*>(value);
    auto value = std::make_unique<Value>();
    if (pthread_setspecific(key, value.get()) != 0) throw std::bad_alloc();
    return *value.release();
}

}  // namespace Qorlix::Json
