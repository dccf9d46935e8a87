// Keys and pointers of a device.
#pragma once

#include "ktprotocolstack/base/Request.h"

namespace kt::devices {

struct HumanInputMessage
{
    uint32_t nType;
    uint32_t nMessage;
    uint32_t nParam1;
    uint32_t nParam2;
};
void Fields(Io& io, HumanInputMessage& message);

using CAttachHook =
    Attach<"HumanInput.attachHook", "client.notifyHumanInput", HumanInputMessage, None, Proc::None, TakesSid>;
using CDetachHook = Request<"HumanInput.detachHook", Member<"SID", uint32_t>>;

}  // namespace kt::devices
