#include "ktprotocolstack/system/IntervideoManager.h"

namespace kt::system {

void Fields(Io& io, IntervideoProtocolSelect& r)
{
    io("Name", r.emProtocol);
}

void Fields(Io& io, IntervideoProtocolInfo& r)
{
    io.At("info").IfPresent("Gb28181", r.szGb28181);
}

}  // namespace kt::system
