#include "ktprotocolstack/devices/DecodeManager.h"

namespace kt::devices {

void Fields(Io& io, DecodeVideoInfo& r)
{
    io("Enable", r.bEnable)("State", r.emState)("Netflow", r.nNetflow)("Bitrate", r.nBitrate);
    io("Frame", r.nFrame);
    if (io.reads)
        r.emResolution = GetResolutionType(io.In()["Resolution"].asString().c_str());
    else
        io.Out()["Resolution"] = GetResolutionName(r.emResolution);
}

bool Fields(Io& io, DecodeVideoInfoResult& r)
{
    if (!r.pstuInfos || r.nMaxInfos < 1) return false;
    io("info", List{r.nRetInfos, r.pstuInfos, r.nMaxInfos, 0});
    return true;
}

}  // namespace kt::devices
