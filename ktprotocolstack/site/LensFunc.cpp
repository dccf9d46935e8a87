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
    static constexpr const char* kModes[] = {"", "Manual", "Auto"};
    Io caps = io.At("Caps");
    caps.IfPresent("DepthField", r.depthField).At("AngleAdjust").IfPresent("Support", PlusOne{r.angleAdjustSupport});
    caps.At("AngleAdjust").IfPresent("MaxVelocity", r.maxVelocity);
    if (io.reads && !io.Probing() && caps.In()["SceneCorrection"].isNull()) return;
    caps.At("SceneCorrection")("Support", r.sceneCorrectionSupport)("Modes",
                                                                    ListOf<Names>(r.modeCount, r.modes, kModes));
}

void Fields(Io& io, LensDepthFieldStatusInfo& r)
{
    static constexpr const char* kStates[] = {"", "Normal", "AutoDepthField"};
    Io status = io.At("status");
    status.IfPresent("Status", Names{r.status, kStates}).IfPresent("DepthField", r.depthField);
    status.IfPresent("TotalDepthFieldSteps", r.totalDepthFieldSteps);
}

}  // namespace kt::site
