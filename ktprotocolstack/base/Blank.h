// For requests that delete what meets a condition: with a blank condition, devices delete everything.
#pragma once

#include "ktprotocolstack/base/Request.h"

namespace kt {

// True when `condition` sends the same text as `blank`, which names nothing to delete.
template <class T>
bool IsBlank(T& condition, T& blank, void (*list)(Io& io, T& condition))
{
    Value said, nothing;
    Io saying = Io::Writer(said), blankly = Io::Writer(nothing);
    list(saying, condition);
    list(blankly, blank);
    return said == nothing;
}

}  // namespace kt
