#include "ktprotocolstack/system/IntervideoManager.h"

namespace kt::system {

constexpr const char* kProtocols[] = {"", "Gb28181"};

void Fields(Io& io, IntervideoProtocolSelect& r)
{
    io("Name", Names{r.emProtocol, kProtocols});
}

void Fields(Io& io, IntervideoProtocolInfo& r)
{
    io.At("info").IfPresent("Gb28181", r.szGb28181);
}

}  // namespace kt::system
