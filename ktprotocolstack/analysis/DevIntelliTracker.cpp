#include "ktprotocolstack/analysis/DevIntelliTracker.h"

#include <algorithm>

namespace kt::analysis {

void Fields(Io& io, IntelliTrackerSceneParam& param)
{
    io("scene", param.nScene);
}

void Fields(Io& io, IntelliTrackerSceneLimitParam& param)
{
    io("scene", param.nScene)("type", param.emLimitType);
}

void Fields(Io& io, IntelliTrackerObjectParam& param)
{
    Io object = io.At("object");
    int32_t id = std::max(param.nObjectID, -1);
    object("ObjectID", id)("BoundingBox", param.stuBoundingBox);
    if (io.reads) param.nObjectID = id;
    object("TrackTimeOut", param.nTrackTimeOut)("StaticTimeOut", param.nStaticTimeOut);
}

void Fields(Io& io, IntelliTrackerState& state)
{
    io("state", state.emState).At("info")("stopType", Range{state.nStopType, 1, 6, 0});
}

}  // namespace kt::analysis
