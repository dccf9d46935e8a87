#include "ktprotocolstack/servers/VideoSnapshot.h"

namespace kt::servers {

void Fields(Io& io, VideoSnapshotGetPicParam& r)
{
    Io condition = io.At("condition");
    condition("Channel", r.nChannel)("StreamType", r.emStreamType)("Time", r.stuTime);
}

}  // namespace kt::servers
