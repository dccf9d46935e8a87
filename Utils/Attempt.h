#pragma once

#include <exception>
#include <new>

#include "Utils/Record.h"

namespace Qorlix::Utils {

// What `work` returns; false as well when it throws, as ciphers do at a bad key. A lack of memory is logged.
template <class Work>
bool Attempt(Work work)
{
    bool done = false;
    WithinAllowance([&] {
        try {
            done = work();
        } catch (const std::bad_alloc&) {
            throw;
        } catch (const std::exception&) {
        }
    });
    return done;
}

}  // namespace Qorlix::Utils
