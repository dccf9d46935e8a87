// Takes what is written where there is no place for it.
#pragma once

#include <pthread.h>

#include <memory>
#include <new>

#include "Json/Value.h"

namespace Qorlix::Json {

// Each thread has its own, for each class that asks. No thread_local: where there is no memory to register its
// destructor, the C library ends the process.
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
