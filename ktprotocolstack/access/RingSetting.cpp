#include "ktprotocolstack/access/RingSetting.h"

namespace kt::access {

void Fields(Io& io, RingSetting& r)
{
    io("SilenceEnable", r.bSilenceEnable)("RingVolume", r.nRingVolume)("RingFile", r.szRingFile);
}

bool Fields(Io& io, RingFileList& r)
{
    const Value& files = io.In()["list"];
    io("list", List{r.nRingFileNum, r.szRingFile});
    return !io.reads || io.Probing() || (!files.isNull() && files.isArray());
}

}  // namespace kt::access
