// What a decoder's output shows, with the sources of its windows; and tours, on which it changes them by itself.
#pragma once

#include "ktprotocolstack/base/Names.h"
#include "ktprotocolstack/split/CompositeScreen.h"
#include "ktprotocolstack/split/SplitAddress.h"

namespace kt::split {

struct SplitTourStatusInfo
{
    int32_t nWindow;
    TourState emStatus;
    WindowSourceInfo stuSource;
};
void Fields(Io& io, SplitTourStatusInfo& status);

using CReqSplitGetSceneEx = ForOutput<Request<"split.getScene", None, Member<"infos", CompositeScreenInfo>>>;
using CReqSplitAttachTour = ForOutput<Attach<"split.attachTour", "client.notifySplitTourStatus", SplitTourStatusInfo,
                                             None, Proc::IdXorSession, From<"info">>>;
using CReqSplitDetachTour =
    ForOutput<Request<"split.detachTour", Member<"proc", uint32_t>>>;  // that of the subscription

}  // namespace kt::split
