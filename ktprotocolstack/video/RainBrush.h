// The wiper of a camera.
#pragma once

#include <optional>

#include "ktprotocolstack/base/Request.h"

namespace kt::video {

// For continuous movement, the one command that takes an interval.
struct RainBrushMoveParam
{
    // Neither mapped by Fields nor named in the copy function.
    uint32_t dwSize = sizeof(RainBrushMoveParam);
    int32_t nChannel;
    uint32_t dwInterval;
};
void Fields(Io& io, RainBrushMoveParam& r);
bool Fields(Io& io, std::optional<RainBrushMoveParam>& r);  // false: there is none
// Goes by a list of members, so a new member has to be added there as well as in Fields.
void CopyRainBrushMoveParam(const RainBrushMoveParam* from, RainBrushMoveParam* to);

// Shared by moveOnce and stopMove: a key added to its Fields appears in both requests.
struct RainBrushChannelParam
{
    uint32_t dwSize = sizeof(RainBrushChannelParam);
    int32_t nChannel;
};
void Fields(Io& io, RainBrushChannelParam& r);
void Fields(Io& io, std::optional<RainBrushChannelParam>& r);  // without one there are no parameters
void CopyRainBrushChannelParam(const RainBrushChannelParam* from, RainBrushChannelParam* to);

using CReqRainBrushMoveContinuously = Request<"rainBrush.moveContinuously", std::optional<RainBrushMoveParam>>;
using CReqRainBrushMoveOnce = Request<"rainBrush.moveOnce", std::optional<RainBrushChannelParam>>;
using CReqRainBrushStopMove = Request<"rainBrush.stopMove", std::optional<RainBrushChannelParam>>;

}  // namespace kt::video
