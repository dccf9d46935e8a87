#include "ktprotocolstack/split/SplitScene.h"

namespace kt::split {

void Fields(Io& io, SplitTourStatusInfo& r)
{
    io("window", r.nWindow)("status", Names{r.emStatus, kTourStates})("source", r.stuSource);
}

}  // namespace kt::split
