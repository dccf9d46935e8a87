// Orders to delete what meets a condition: devices take a blank one for everything.
#pragma once

#include "ktprotocolstack/base/Request.h"

namespace kt {

// What counts is the text that is sent, so every member does. `blank` has what says nothing by itself.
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
