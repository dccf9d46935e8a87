#include "ktprotocolstack/analysis/SceneCaps.h"

#include "ktprotocolstack/base/SceneNames.h"

namespace kt::analysis {

void Fields(Io& io, SceneObjectKindCaps& caps)
{
    if (io.reads) caps.bSupported = 1;  // what the device names, it supports
    io("FeatureExtract", caps.bFeatureExtract)("AttributeExtract", caps.bAttributeExtract);
}

void Fields(Io& io, SceneObjectDetectCaps& caps)
{
    Fields(io, static_cast<SceneObjectKindCaps&>(caps));
    io.IfPresent("HumanTrait", caps.stuHumanTrait).IfPresent("Vehicle", caps.stuVehicle);
    io.IfPresent("NonMotor", caps.stuNonMotor);
}

void Fields(Io& io, SceneCaps& caps)
{
    io("Type", caps.emType).IfPresent("ObjectDetect", caps.stuObjectDetect);
}

void Fields(Io& io, SceneCapsChannel& channel)
{
    io("channel", channel.nChannel)("Scenes", List{channel.nSceneNum, channel.stuScenes});
}

void Fields(Io& io, SceneCapsQuery& query)
{
    io("channels", List{query.nChannelNum, query.nChannels});
}

void Fields(Io& io, SceneCapsResult& result)
{
    io("info", result.channels);
}

}  // namespace kt::analysis
