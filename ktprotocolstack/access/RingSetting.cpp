#include "ktprotocolstack/access/RingSetting.h"

namespace kt::access {

void Fields(Io& io, RingSetting& r)
{
    io("SilenceEnable", r.bSilenceEnable)("RingVolume", r.nRingVolume)("RingFile", r.szRingFile);
}

bool Fields(Io& io, RingFileList& r)
{
    return io.Has("list", arrayValue) && io.Accepts("list", List{r.nRingFileNum, r.szRingFile});
}

}  // namespace kt::access
