// The devices around an X-ray machine.
#pragma once

#include "ktprotocolstack/base/Request.h"

namespace kt::traffic {

struct XRayPeripheralDevice
{
    char IP[64];
    int32_t type;  // 0 to 2
};
void Fields(Io& io, XRayPeripheralDevice& r);

struct XRayPeripheralDeviceList
{
    uint32_t dwSize = sizeof(XRayPeripheralDeviceList);
    int32_t count;
    XRayPeripheralDevice devices[256];
};
void Fields(Io& io, XRayPeripheralDeviceList& r);

inline constexpr auto ParseXRayPeripheralDeviceList = &ParseRecord<XRayPeripheralDeviceList>;

using CReqXRayAttachPeripheralDevList =
    Attach<"XRayPeripheral.attachDeviceList", "", None, None, Proc::None, AnyAnswer, SignedSid>;
using CReqXRayDetachPeripheralDevList = Detach<"XRayPeripheral.detachDeviceList", Answer::Default, SignedSid>;

}  // namespace kt::traffic
