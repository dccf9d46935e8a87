// Where exceptions end: none may leave an exported function, a thread of the library or a destructor.
#pragma once

#include <cxxabi.h>

#include <exception>

#include "Utils/Log.h"

namespace KTTools {

// Runs `work`. False: it has thrown, and the log says that `what` has failed.
template <class Work>
bool Guarded(const char* what, Work&& work)
{
    try {
        work();
        return true;
    } catch (const abi::__forced_unwind&) {
        throw;  // the thread is cancelled
    } catch (const std::exception& error) {
        return LOG_FAIL(false, "%s has failed: %s", what, error.what());
    } catch (...) {
        return LOG_FAIL(false, "%s has failed with an exception", what);
    }
}

}  // namespace KTTools
