/*
 * Ties the parameters of the wiper commands to their message keys and copies them between structs.
 * The overloads for optional parameters lead to the plain ones, so the keys stand in one place.
 */
#include "ktprotocolstack/video/RainBrush.h"

#include "Utils/ParamConvert.h"

namespace kt::video {

void Fields(Io& io, RainBrushMoveParam& r)
{
    io("channel", r.nChannel)("interval", r.dwInterval);
}

bool Fields(Io& io, std::optional<RainBrushMoveParam>& r)
{
    // An empty optional adds no keys, and the false reports that.
    if (r) Fields(io, *r);
    return r.has_value();
}

void Fields(Io& io, RainBrushChannelParam& r)
{
    io("channel", r.nChannel);
}

void Fields(Io& io, std::optional<RainBrushChannelParam>& r)
{
    if (r) Fields(io, *r);
}

void CopyRainBrushMoveParam(const RainBrushMoveParam* from, RainBrushMoveParam* to)
{
    using T = RainBrushMoveParam;
    CopyFields(from, to, &T::nChannel, &T::dwInterval);
}

void CopyRainBrushChannelParam(const RainBrushChannelParam* from, RainBrushChannelParam* to)
{
    CopyFields(from, to, &RainBrushChannelParam::nChannel);
}

}  // namespace kt::video
