// The scenes that channels can analyse, and what each detects of objects.
#pragma once

#include <vector>
#include "ktprotocolstack/base/Request.h"
#include "ktprotocolstack/base/SceneNames.h"

namespace kt::analysis {

struct SceneObjectKindCaps
{
    BOOL bSupported;
    BOOL bFeatureExtract;
    BOOL bAttributeExtract;
};
void Fields(Io& io, SceneObjectKindCaps& caps);

struct SceneObjectDetectCaps : SceneObjectKindCaps
{
    SceneObjectKindCaps stuHumanTrait;
    SceneObjectKindCaps stuVehicle;
    SceneObjectKindCaps stuNonMotor;
};
void Fields(Io& io, SceneObjectDetectCaps& caps);

using SceneClassType = SceneClass;

struct SceneCaps
{
    SceneClassType emType;
    SceneObjectDetectCaps stuObjectDetect;
};
void Fields(Io& io, SceneCaps& caps);

struct SceneCapsChannel
{
    int32_t nChannel;
    int32_t nSceneNum;
    SceneCaps stuScenes[32];
};
void Fields(Io& io, SceneCapsChannel& channel);

struct SceneCapsQuery
{
    uint32_t dwSize = sizeof(SceneCapsQuery);
    int32_t nChannelNum;
    uint32_t nChannels[1024];
};
void Fields(Io& io, SceneCapsQuery& query);

struct SceneCapsResult
{
    uint32_t dwSize = sizeof(SceneCapsResult);
    std::vector<SceneCapsChannel> channels;
};
void Fields(Io& io, SceneCapsResult& result);

inline constexpr auto PackSceneCapsChannels = &PackRecord<SceneCapsQuery>;
inline constexpr auto ParseSceneCaps = &ParseRecord<SceneCapsResult>;

}  // namespace kt::analysis
