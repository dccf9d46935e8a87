// For reading tables: most records keep the value of a member that the table lacks.
#pragma once

#include "ktprotocolstack/base/Request.h"

namespace kt::settings {

// Like io.Has, but also true for a member that is null.
inline bool IsMember(const Io& io, const char* key)
{
    return io.Has(key) || io.In().isMember(key);
}

}  // namespace kt::settings
