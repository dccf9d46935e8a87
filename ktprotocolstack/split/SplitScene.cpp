#include "ktprotocolstack/split/SplitScene.h"

namespace kt::split {

void Fields(Io& io, SplitTourStatusInfo& r)
{
    io("window", r.nWindow)("status", r.emStatus)("source", r.stuSource);
}

}  // namespace kt::split
