// What a table gives: most records keep the value of what it lacks.
#pragma once

#include "ktprotocolstack/base/Request.h"

namespace kt::settings {

// As io.Has, but a member that is null counts too.
inline bool IsMember(const Io& io, const char* key)
{
    return io.Has(key) || io.In().isMember(key);
}

}  // namespace kt::settings
