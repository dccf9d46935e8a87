#include "ktprotocolstack/site/SequencePower.h"

namespace kt::site {

bool Fields(Io& io, SequencePowerInstanceParam& r)
{
    io("DeviceID", r.deviceId);
    return !r.deviceId.empty();
}

void Fields(Io& io, SequencePowerCapsInfo& r)
{
    io.At("caps").IfPresent("channelNum", r.channelNum);
}

}  // namespace kt::site
