#include "ktprotocolstack/traffic/SecurityGateKeyManager.h"

namespace kt::traffic {

void Fields(Io& io, SecurityGateKeyCodeInfo& r)
{
    io("KeyCode", Range{r.keyCode, 0, 9, -1});
}

}  // namespace kt::traffic
