#include "ktprotocolstack/devices/ICR.h"

namespace kt::devices {

void Fields(Io& io, ICRState& r)
{
    io.At("info")("State", Default{r.nState, -1}).IfPresent("Type", r.emType);
}

}  // namespace kt::devices
