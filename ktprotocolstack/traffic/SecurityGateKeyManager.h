// The keys that are pressed on a security gate.
#pragma once

#include "ktprotocolstack/traffic/SecurityGate.h"

namespace kt::traffic {

struct SecurityGateKeyCodeInfo
{
    uint32_t dwSize = sizeof(SecurityGateKeyCodeInfo);
    int32_t keyCode;  // 0 to 9
};
static_assert(sizeof(SecurityGateKeyCodeInfo) == 8);
void Fields(Io& io, SecurityGateKeyCodeInfo& r);

using CAttachSecurityGateKeyCode =
    SecurityGateAttach<"SecurityGateKeyManager.attachKeyCode", "client.notifySecurityGateKeyManager",
                       SecurityGateKeyCodeInfo, "KeyMessage">;
using CDetachSecurityGateKeyCode = Detach<"SecurityGateKeyManager.detachKeyCode">;

}  // namespace kt::traffic
