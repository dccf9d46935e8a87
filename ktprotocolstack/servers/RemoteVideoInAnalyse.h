// The scenes that a device can analyse in the video of a remote channel.
#pragma once

#include "ktprotocolstack/base/Request.h"
#include "ktprotocolstack/base/SceneNames.h"

namespace kt::servers {

struct RemoteVideoInAnalyseCaps
{
    uint32_t dwSize = sizeof(RemoteVideoInAnalyseCaps);
    int32_t nSceneNum;
    SceneClassEx emScenes[32];
};
void Fields(Io& io, RemoteVideoInAnalyseCaps& r);

using CReqRemoteVideoInAnalyse =
    Request<"RemoteVideoInAnalyse.getCaps", Member<"channel", int32_t>, RemoteVideoInAnalyseCaps, Answer::Params>;

}  // namespace kt::servers
