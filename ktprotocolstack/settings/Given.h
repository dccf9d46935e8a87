// What a table gives: most records keep the value of what it lacks.
#pragma once

#include "ktprotocolstack/base/Request.h"

namespace kt::settings {

// Whether the table has the member, be it null; always true when writing.
inline bool Has(const Io& io, const char* key)
{
    return !io.reads || io.Probing() || io.In().isMember(key);
}

// The same, but null does not count.
inline bool Gives(const Io& io, const char* key)
{
    return io.Has(key);
}

}  // namespace kt::settings
