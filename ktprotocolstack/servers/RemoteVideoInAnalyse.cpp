#include "ktprotocolstack/servers/RemoteVideoInAnalyse.h"

#include "ktprotocolstack/base/SceneNames.h"

namespace kt::servers {

void Fields(Io& io, RemoteVideoInAnalyseCaps& r)
{
    io.At("caps")("SupportedScene", List{r.nSceneNum, r.emScenes});
}

}  // namespace kt::servers
