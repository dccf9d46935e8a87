// Base of what keeps a service of the device open between the calls for one handle: searches, transfers ...
#pragma once

#include <atomic>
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

    // Asks for the next part of a list. The device goes on behind what it has sent: when an answer is lost, the list
    // has a gap, and from then on this returns the same error.
    int AskForMore(IPDU& request, int waitTime);

    bool BelongsTo(const CDevice* other) const { return device.get() == other; }

    const std::shared_ptr<CDevice> device;
    const RemoteInstance instance;  // closed when nobody uses it any more

private:
    std::atomic<int> m_gap{QX_OK};
};

}  // namespace QX_QORLIX
