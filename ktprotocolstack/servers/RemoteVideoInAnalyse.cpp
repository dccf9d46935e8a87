#include "ktprotocolstack/servers/RemoteVideoInAnalyse.h"

#include "ktprotocolstack/base/SceneNames.h"

namespace kt::servers {

void Fields(Io& io, RemoteVideoInAnalyseCaps& r)
{
    io.At("caps")("SupportedScene", ListOf<Names>(r.nSceneNum, r.emScenes, kSceneClassesEx));
}

}  // namespace kt::servers
