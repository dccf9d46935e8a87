// Cameras that follow objects by themselves: their scenes, with limits of movement and zoom, and their tracking.
#pragma once

#include "ktprotocolstack/base/Geometry.h"
#include "ktprotocolstack/base/Names.h"

namespace kt::analysis {

struct IntelliTrackerSceneParam
{
    uint32_t dwSize = sizeof(IntelliTrackerSceneParam);
    int32_t nScene;
};
static_assert(sizeof(IntelliTrackerSceneParam) == 8);
void Fields(Io& io, IntelliTrackerSceneParam& param);

inline constexpr const char* kLimitTypes[] = {"Top", "Bottom", "Left", "Right"};
using LimitType = Named<kLimitTypes, 0, ElseFirst>;

struct IntelliTrackerSceneLimitParam
{
    uint32_t dwSize = sizeof(IntelliTrackerSceneLimitParam);
    int32_t nScene;
    LimitType emLimitType;
};
static_assert(sizeof(IntelliTrackerSceneLimitParam) == 12);
void Fields(Io& io, IntelliTrackerSceneLimitParam& param);

struct IntelliTrackerObjectParam
{
    uint32_t dwSize = sizeof(IntelliTrackerObjectParam);
    int32_t nObjectID;  // below 0: none
    Rect stuBoundingBox;
    int32_t nTrackTimeOut;
    int32_t nStaticTimeOut;
};
static_assert(sizeof(IntelliTrackerObjectParam) == 32);
void Fields(Io& io, IntelliTrackerObjectParam& param);

struct IntelliTrackerState
{
    TourState emState;
    int32_t nStopType;  // 1 to 6, 0 for another
};
void Fields(Io& io, IntelliTrackerState& state);

template <Literal method, class In = None>
using CReqIntelliTracker = Request<method, In, None, Answer::Default, ObjectAlways>;

using CReqIntelliTrackerMarkScene = CReqIntelliTracker<"devIntelliTracker.markScene", IntelliTrackerSceneParam>;
using CReqIntelliTrackerGotoScene = CReqIntelliTracker<"devIntelliTracker.gotoScene", IntelliTrackerSceneParam>;
using CReqIntelliTrackerMarkSceneLimit =
    CReqIntelliTracker<"devIntelliTracker.markSceneLimit", IntelliTrackerSceneLimitParam>;
using CReqIntelliTrackerGotoSceneLimit =
    CReqIntelliTracker<"devIntelliTracker.gotoSceneLimit", IntelliTrackerSceneLimitParam>;
using CReqIntelliTrackerMarkSceneMaxZoom =
    CReqIntelliTracker<"devIntelliTracker.markSceneMaxZoom", IntelliTrackerSceneParam>;
using CReqIntelliTrackerTrackObject = CReqIntelliTracker<"devIntelliTracker.trackObject", IntelliTrackerObjectParam>;
using CReqIntelliTrackerStart = CReqIntelliTracker<"devIntelliTracker.start">;
using CReqIntelliTrackerStop = CReqIntelliTracker<"devIntelliTracker.stop">;

using CAttachIntelliTrackerDetail =
    Attach<"devIntelliTracker.attachDetail", "client.notifyTrackerState", IntelliTrackerState>;
using CDetachIntelliTrackerDetail = Request<"devIntelliTracker.detachDetail", Member<"proc", uint32_t>>;

}  // namespace kt::analysis
