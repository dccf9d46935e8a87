#include "ktprotocolstack/wall/OSDManager.h"

namespace kt::wall {

void Fields(Io& io, OSDTextParam& r)
{
    io("Type", r.nType)("Channel", List{r.nChannelNum, r.nChannels, NegativeIsNone})("Text", r.szText)("Duration",
                                                                                                       r.nDuration);
}

}  // namespace kt::wall
