// The scenes that a device can analyse in the video of a remote channel.
#pragma once

#include "ktprotocolstack/base/Request.h"
#include "ktprotocolstack/base/SceneNames.h"

namespace kt::servers {

struct RemoteVideoInAnalyseCapsParam
{
    uint32_t dwSize = sizeof(RemoteVideoInAnalyseCapsParam);
    int32_t nChannel;
};
void Fields(Io& io, RemoteVideoInAnalyseCapsParam& r);

using AnalyseSceneType = SceneClassEx;

struct RemoteVideoInAnalyseCaps
{
    uint32_t dwSize = sizeof(RemoteVideoInAnalyseCaps);
    int32_t nSceneNum;
    AnalyseSceneType emScenes[32];
};
void Fields(Io& io, RemoteVideoInAnalyseCaps& r);

using CReqRemoteVideoInAnalyse =
    Request<"RemoteVideoInAnalyse.getCaps", RemoteVideoInAnalyseCapsParam, RemoteVideoInAnalyseCaps, Answer::Params>;

}  // namespace kt::servers
