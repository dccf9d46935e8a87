// Objects that records hold twice.
#pragma once

#include "ktprotocolstack/smartevents/EventRows.h"

namespace kt::smartevents {

// A second reading of an object, with what only the newer records hold.
inline void ReadMore(Io& io, const char* key, Owned<EventObjectEx>& object)
{
    io.Also(key, OnHeap{object});
}

}  // namespace kt::smartevents
