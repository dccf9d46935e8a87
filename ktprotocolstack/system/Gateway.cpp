#include "ktprotocolstack/system/Gateway.h"

namespace kt::system {

void Fields(Io& io, GatewayChannel& r)
{
    io("channel", r.nChannel);
}

void Fields(Io& io, GatewayChannelList& r)
{
    io("channel", List{r.nCount, r.nChannels});
}

void Fields(Io& io, GatewayChannelCaps& r)
{
    io("isSupportGetWay", IsOne{r.bIsSupportGetWay});
}

void Fields(Io& io, GatewayCaps& r)
{
    io("caps", List{r.nCapsCount, r.stuCaps});
    io("returnCode", List{r.nReturnCodeCount, r.emReturnCodes});
}

void Fields(Io& io, VersionInfo& r)
{
    Io version = io.At("version");
    version("Version", r.szVersion)("BuildDate", r.stuBuildDate)("WebVersion", r.szWebVersion);
    version("SecurityBaseLineVersion", r.szSecurityBaseLineVersion);
}

void Fields(Io& io, DeviceUuid& r)
{
    io("uuid", r.szUuid);
}

}  // namespace kt::system
