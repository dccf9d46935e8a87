// The wiper of a camera.
#pragma once

#include "ktprotocolstack/base/Request.h"

namespace kt::video {

struct RainBrushMoveParam
{
    uint32_t dwSize = sizeof(RainBrushMoveParam);
    int32_t nChannel;
    uint32_t dwInterval;
};
inline void Fields(Io& io, RainBrushMoveParam& param)
{
    io("channel", param.nChannel)("interval", param.dwInterval);
}

using CReqRainBrushMoveContinuously = Request<"rainBrush.moveContinuously", RainBrushMoveParam>;
using CReqRainBrushMoveOnce = Request<"rainBrush.moveOnce", Member<"channel", int32_t>>;
using CReqRainBrushStopMove = Request<"rainBrush.stopMove", Member<"channel", int32_t>>;

}  // namespace kt::video
