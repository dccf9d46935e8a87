#include "ktprotocolstack/site/LensFunc.h"

namespace kt::site {

void Fields(Io& io, LensFocusRelParam& r)
{
    io("Channel", r.channel).At("CmdInfo")("Zoom", r.zoom)("Focus", r.focus)("Action", r.action);
}

void Fields(Io& io, LensTypeParam& r)
{
    io("Channel", Unsigned{r.channel});
}

void Fields(Io& io, LensTypeInfo& r)
{
    io.At("Info")("Type", r.type);
}

void Fields(Io& io, LensAngleAdjustParam& r)
{
    io("Channel", r.channel)("Direction", PlusOne{r.direction})("Velocity", r.velocity);
}

void Fields(Io& io, LensDepthFieldParam& r)
{
    io("Channel", r.channel)("DepthField", r.depthField);
}

void Fields(Io& io, LensDepthFieldSpeedParam& r)
{
    io("Channel", r.channel)("DepthFieldSpeed", r.depthFieldSpeed);
}

void Fields(Io& io, LensStepParam& r)
{
    io("Channel", r.channel)("Type", r.type)("Direction", r.direction)("Step", r.step)("Mode", r.mode);
}

void Fields(Io& io, LensCapsInfo& r)
{
    Io caps = io.At("Caps");
    caps.IfPresent("DepthField", r.depthField)
        .At("AngleAdjust")
        .IfPresent("Support", UnsignedPlusOne{r.angleAdjustSupport});
    caps.At("AngleAdjust").IfPresent("MaxVelocity", r.maxVelocity);
    if (!caps.Has("SceneCorrection")) return;
    caps.At("SceneCorrection")("Support", r.sceneCorrectionSupport)("Modes", List{r.modeCount, r.modes});
}

void Fields(Io& io, LensDepthFieldStatusInfo& r)
{
    Io status = io.At("status");
    status.IfPresent("Status", r.status).IfPresent("DepthField", r.depthField);
    status.IfPresent("TotalDepthFieldSteps", r.totalDepthFieldSteps);
}

void Fields(Io& io, LensChannelParam& r)
{
    io("Channel", r.channel);
}

bool PackLensChannelUInt(const LensChannelParam* lens, Value& params)
{
    if (lens) params["Channel"] = uint32_t(lens->channel);
    return lens;
}

}  // namespace kt::site
