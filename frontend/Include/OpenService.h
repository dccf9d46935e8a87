// Base of what keeps a service of the device open between the calls for one handle: searches, transfers ...
#pragma once

#include <memory>
#include <utility>

#include "frontend/DeviceFunMdl.h"
#include "frontend/Include/HandleList.h"
#include "frontend/Include/Operation.h"

namespace QX_QORLIX {

class OpenService : public Handled
{
public:
    // As RemoteInstance: OpenService(device, "log", waitTime), OpenService(device, "RecordFinder", create, waitTime)
    template <class... Open>
    explicit OpenService(CDevice* device, Open&&... open)
        : device(device->Share()), instance(device, std::forward<Open>(open)...)
    {
    }

    // The session for one call. Empty after its log-out, and when the device has forgotten the instance.
    SessionCall Use() const;

    bool BelongsTo(const CDevice* other) const { return device.get() == other; }

    const std::shared_ptr<CDevice> device;
    const RemoteInstance instance;  // closed when nobody uses it any more
};

}  // namespace QX_QORLIX
