#include "ktprotocolstack/analysis/DevIntelliTracker.h"

#include <algorithm>
#include "ktprotocolstack/base/NamesOrFirst.h"

namespace kt::analysis {

constexpr const char* kLimitTypes[] = {"Top", "Bottom", "Left", "Right"};
constexpr const char* kStates[] = {"", "start", "stop"};

void Fields(Io& io, IntelliTrackerSceneParam& param)
{
    io("scene", param.nScene);
}

void Fields(Io& io, IntelliTrackerSceneLimitParam& param)
{
    io("scene", param.nScene)("type", NamesOrFirst{param.emLimitType, kLimitTypes});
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
    io("state", Names{state.emState, kStates}).At("info")("stopType", Range{state.nStopType, 1, 6, 0});
}

}  // namespace kt::analysis
