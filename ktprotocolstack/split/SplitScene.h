// What a decoder's output shows, with the sources of its windows; and tours, on which it changes them by itself.
#pragma once

#include "ktprotocolstack/split/CompositeScreen.h"
#include "ktprotocolstack/split/Names.h"
#include "ktprotocolstack/split/Split.h"

namespace kt::split {

// Convert in both directions between the number of a stream type and its name. The text is owned
// by the caller.
bool GetSplitStreamTypeName(int32_t type, std::string& name);
bool ParseSplitStreamTypeName(const char* text, int32_t* type);  // false for null

// Read from the same split.getScene as SplitScene, and from the same "infos", but into the record
// of a composite screen. Choose CReqSplitGetSceneEx for this one and CReqSplitGetScene for the
// other.
struct SplitCompositeSceneInfo
{
    uint32_t dwSize = sizeof(SplitCompositeSceneInfo);
    CompositeScreenInfo stuScene;
};
void Fields(Io& io, SplitCompositeSceneInfo& record);
void CopySplitCompositeSceneInfo(const SplitCompositeSceneInfo* from, SplitCompositeSceneInfo* to);

struct SplitAttachTourParam
{
    uint32_t dwSize = sizeof(SplitAttachTourParam);
    int32_t nChannel;
    int64_t lReserved[3];
};
void CopySplitAttachTourParam(const SplitAttachTourParam* from, SplitAttachTourParam* to);
// Packs nothing: lReserved stays with the caller, and the channel is left to ForOutput.
inline void Fields(Io&, SplitAttachTourParam&) {}

struct SplitTourStatusInfo
{
    uint32_t dwSize = sizeof(SplitTourStatusInfo);
    int32_t nWindow;
    SplitTourStatus emStatus;
    // Filled only when the notice has a "source", so a handler must not count on it for every
    // status.
    WindowSourceInfo stuSource;
};
void Fields(Io& io, SplitTourStatusInfo& status);

using CReqSplitGetSceneEx = ForOutput<Request<"split.getScene", SplitGetSceneParam, SplitCompositeSceneInfo>>;
using CReqSplitAttachTour =
    ForOutput<Attach<"split.attachTour", "", None, SplitAttachTourParam, Proc::IdXorSession, AnyAnswer>>;
using CReqSplitNotifySplitTour =
    Notification<"client.notifySplitTourStatus", SplitTourStatusInfo, From<"info">, Needs<"info">>;
using CReqSplitDetachTour =
    ForOutput<Request<"split.detachTour", Member<"proc", uint32_t>>>;  // the subscription's GetProc

}  // namespace kt::split
