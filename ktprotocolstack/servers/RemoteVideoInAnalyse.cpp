#include "ktprotocolstack/servers/RemoteVideoInAnalyse.h"

namespace kt::servers {

void Fields(Io& io, RemoteVideoInAnalyseCaps& r)
{
    if (io.Has("caps")) io.At("caps")("SupportedScene", List{r.nSceneNum, r.emScenes});
}

void Fields(Io& io, RemoteVideoInAnalyseCapsParam& r)
{
    io("channel", r.nChannel);
}

}  // namespace kt::servers
