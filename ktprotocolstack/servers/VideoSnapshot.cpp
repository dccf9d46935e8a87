#include "ktprotocolstack/servers/VideoSnapshot.h"

namespace kt::servers {

void Fields(Io& io, VideoSnapshotGetPicParam& r)
{
    static constexpr const char* kStreams[] = {"main", "extra1"};
    Io condition = io.At("condition");
    condition("Channel", r.nChannel)("StreamType", Names{r.emStreamType, kStreams, 0, ElseFirst})("Time", r.stuTime);
}

}  // namespace kt::servers
