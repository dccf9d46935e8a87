#include "ktprotocolstack/devices/ICR.h"

namespace kt::devices {

void Fields(Io& io, ICRState& r)
{
    static constexpr const char* kTypes[] = {"", "Normal", "IR", "CPL"};
    io.At("info")("State", Default{r.nState, -1}).IfPresent("Type", Names{r.emType, kTypes});
}

}  // namespace kt::devices
